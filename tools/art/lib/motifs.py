"""Shapes and small objects that many icons share, each about 100 units large around 0,0."""
from art.lib.pen import *

HEART = twin('0,-24! 12,-41 34,-42 49,-22 42,6 20,30 0,46!')
FLAME = shape('6,-56! 14,-32 27,-18 35,-32! 44,-4 43,22 26,44 0,51 -28,43 -43,20 -40,-6 -28,-26! -22,-10 -10,-24')
DROP = twin('0,-52! 16,-24 34,8 28,38 0,50')
LEAF = shape('4,-54! 24,-28 29,4 17,32 0,46! -20,30 -28,0 -18,-30')
BOLT = poly('-8,-54 30,-54 12,-16 38,-16 -20,56 -6,6 -32,6', 3)
MOON = shape('10,-50! -8,-28 -8,2 14,22 48,16! 30,43 -4,50 -38,32 -49,-4 -30,-38')
CLOUD = scallops('-38,24 -36,-8 2,-22 34,-6 40,24 2,26', .52)
ARROW = twin_poly('0,-50 42,0 19,0 19,46', 6)
SHIELD = twin('0,-52! 22,-39 44,-38! 43,-2 28,28 0,52!')
FOX = kit.fox_mark(0, 0, 46)
BURST = poly('0,-54 11,-27 36,-44 28,-14 56,-10 31,8 47,36 17,27 8,55 -7,29 -33,47 -27,17 -56,10 -30,-7 -44,-36 -14,-26', 2)
SWIRL = curve('2,4 -6,-4 4,-15 19,-4 12,19 -14,20 -27,-6 -12,-31 18,-33')
PAW = twin('0,-6 16,2 29,24 20,38 0,33') + both(oval(15, -29, 11, 15)) + both(oval(38, -6, 10, 13))
FLAKE = Path([step for i in range(6) for step in curve('0,0 0,-48|-13,-40 0,-28! 13,-40').turn(i * 60).steps])
TAIL = shape('0,48! -22,30 -30,2 -18,-26 4,-40 10,-58! 28,-36 33,-8 27,14 31,16! 16,34')


def cut_as(path, usual):
    return lambda a, paper=usual: a.cut(path, paper)


def gloss(a, text, width=5):
    a.line(text, '#FFFFFF', width, .85)


def heart(a, paper='rose'):
    a.cut(HEART, paper, shade=(6, 7))
    gloss(a, '-37,-14 -35,-26 -25,-32', 6)


def flame(a, paper='flame', core='lemon'):
    a.cut(FLAME, paper)
    a.fill(FLAME.scale(-.62, .62).move(0, 15), a.down(tone(core, TOP), tone(core, BOTTOM)))
    a.fill(DROP.scale(.36).move(0, 26), '#FFFDF0')


def flake(a, paper='ice'):
    a.rod(FLAKE, paper, 10)
    a.jewel([polar(19, i * 60) for i in range(6)], paper)


def bolt(a, paper='lemon'):
    a.thick(BOLT, 6, 2, paper)
    a.cut(BOLT, paper)


def violet_bolt(a):
    a.cut(BOLT.scale(1.08, 1), 'violet', line=4, inside=lambda: a.fill(poly('0,-46 16,-46 -2,-8 20,-8 -8,30 3,-2 -18,-2', 1), '#FFF8D0'))


ELEMENTS = {'FIRE': ('flame', flame), 'ICE': ('ice', flake), 'LIGHTNING': ('violet', violet_bolt)}


def drop(a, paper='sky'):
    a.cut(DROP, paper, shade=(7, 6))
    gloss(a, '-12,-10 -21,8 -20,22', 6)


def leaf(a, paper='leaf'):
    a.rod('0,30 -1,46 -6,58', paper, 5)
    a.cut(LEAF, paper, inside=lambda: a.line('0,46 1,0 3,-34|0,24 16,6|0,12 -15,-6|1,-4 13,-19', tone(paper, SHADE), 3.5))


def feather(a, paper='flame', eye='lemon'):
    vane = shape('10,-58! 25,-30 24,-8 14,0! 23,2! 14,26 -2,38! -18,22 -23,2! -14,6! -23,-12 -12,-38')
    a.cut(vane, paper, inside=lambda: a.fill(DROP.scale(.36, .55).move(0, 8), tone(eye, TOP)))
    a.rod('-5,58 -2,30 2,-14', 'cream', 3.5)


def cloud(a, paper='snow'):
    a.cut(CLOUD, paper, shade=(4, 9))


def moon(a, paper='lemon'):
    a.cut(MOON, paper)


def gold_star(a, paper='gold'):
    a.jewel([polar(25 if i % 2 else 52, i * 36) for i in range(10)], paper, 0)


def sun(a, paper='amber'):
    a.cut(star(58, 36, 10, 3), paper, shade=None)
    a.cut(oval(0, 0, 30), 'lemon')


def burst(a, paper='flame', core='lemon'):
    a.cut(BURST, paper)
    a.fill(BURST.scale(.6).turn(8), tone(core, TOP))
    a.fill(BURST.scale(.3), '#FFFFFF')


def arrow(a, paper='leaf'):
    a.thick(ARROW, 6, 0, paper)
    a.cut(ARROW, paper)


def blossom(a, paper='blush', middle='gold', petals=5):
    a.cut(rosette(28, petals, .95 if petals == 5 else 1.15), paper,
          inside=lambda: [a.line('0,0 0,-30', tone(paper, SHADE), 4) for _ in a.around(petals)])
    a.bead(0, 0, 12, middle)


def crest(a, paper='cream', eyes='#66230F'):
    a.cut(FOX, paper)
    for hole in kit.fox_mark_cuts(0, 0, 46):
        a.fill(hole, eyes)


def tail(a, paper='fox', tip='cream'):
    a.cut(TAIL, paper, inside=lambda: a.fill(poly('-40,-10 -14,-20 -6,-6 6,-20 16,-4 22,-18 44,-8 40,-70 -30,-70', 1), tone(tip, TOP)))


def crown(a, paper='gold', stone='rose'):
    a.cut(twin('0,-36! 10,-12 22,-4 34,-10 48,-26! 44,4 38,30! 0,34'), paper)
    a.cut(twin('0,22 41,17! 39,33! 0,38'), paper, shade=(0, 4))
    for x, y in ((-48, -28), (0, -39), (48, -28)):
        a.bead(x, y, 7, paper)
    a.jewel('0,-8 10,4 0,16 -10,4', stone)


def gem(a, paper='pink'):
    a.edge(poly('-52,-16 -28,-44 28,-44 52,-16 0,50', 0), tone(paper, INK))
    for facet, which in (('-52,-16 -28,-44 28,-44 52,-16 0,50', TOP), ('-28,-44 0,-44 -22,-15', EDGE), ('0,-44 22,-15 -22,-15', EDGE),
                         ('28,-44 52,-16 22,-15', BOTTOM), ('-22,-15 22,-15 0,50', BOTTOM), ('22,-15 52,-16 0,50', SHADE)):
        a.fill(poly(facet, 0), tone(paper, which))


def crystal(a, paper='violet'):
    a.jewel('0,-54 20,-30 17,34 0,46 -17,34 -20,-30', paper, .42)


def crystals(a, paper='violet'):
    a.put(crystal, -26, 16, .66, -30, paper)
    a.put(crystal, 27, 14, .72, 28, paper)
    a.put(crystal, 0, -2, 1, 0, paper)


def coin(a, paper='gold', mark=FOX):
    front = oval(-5, 0, 46, 51)
    a.thick(front, 11, 0, paper)
    with a.within(oval(6, 0, 46, 51)):
        a.line('|'.join(f'20,{y} 60,{y}' for y in range(-44, 48, 9)), tone(paper, INK), 2.5, .5)
    a.cut(front, paper, shade=(3, 4))
    a.fill(oval(-5, 0, 36, 41), tone(paper, SHADE))
    a.fill(oval(-3.5, 2, 34.5, 39), tone(paper, BOTTOM))
    a.carve(mark.scale(.52, .57).move(-5, 0), paper)
    gloss(a, '-43,-16 -35,-33 -22,-44', 4)


def ticket(a, paper, mark, *args):
    stub = Path('M-50 -32 L50 -32 Q55 -32 55 -27 L55 -8 C43 -8 43 8 55 8 L55 27 Q55 32 50 32 L-50 32 Q-55 32 -55 27 L-55 8 C-43 8 -43 -8 -55 -8 '
                'L-55 -27 Q-55 -32 -50 -32 Z')
    with a.at(8, -16, .95, -2):
        a.cut(stub, 'paper')
    with a.at(0, 6, 1, -22):
        a.cut(stub, paper, inside=lambda: [a.fill(oval(31, y, 2.4), tone(paper, INK), .7) for y in range(-23, 30, 9)])
        a.line(box(-40, -24, 62, 48, 5), tone(paper, EDGE), 2, .8)
    a.put(mark, -9, 7, .56, -8, *args)


def flask(a, paper, body=twin('0,-40! 12,-40! 13,-20 36,-2 40,26 24,48 0,52'), level=0):
    a.cut(box(-11, -58, 22, 20, 5), 'wood')
    a.cut(body, 'ice', inside=lambda: a.flat(shape(f'-60,{level}! -20,{level - 5} 20,{level + 3} 60,{level - 3}! 60,70! -60,70!'), paper, 1))
    a.cut(box(-18, -44, 36, 10, 5), 'gold')
    gloss(a, '-20,-4 -29,10 -29,24')


def book(a, paper, mark, *args):
    with a.at(turn=-8):
        a.cut(box(-36, -44, 82, 100, 8), paper, light=None)
        a.cut(poly('-34,40 36,-46 42,-40 42,50 -30,50'), 'cream', line=2, shade=None, light=None)
        a.cut(poly('8,40 24,40 24,64 16,57 8,64', 1), 'gold')
        a.cut(box(-44, -52, 80, 94, 8), paper, inside=lambda: (a.fill(box(-46, -54, 16, 100), tone(paper, SHADE)),
                                                               a.line('-46,-32 -31,-32|-46,22 -31,22', tone('gold', TOP), 5)))
        for y in (-52, 42):
            a.flat(poly(f'17,{y} 36,{y} 36,{y - math.copysign(19, y)}'), 'gold')
        a.put(mark, 3, -5, .5, 0, *args)


def pouch(a, paper='wood', mark=None, *args):
    a.cut(twin('0,-46 12,-52 28,-48! 15,-22!'), paper)
    a.cut(twin('0,-28! 15,-28! 38,-6 48,24 36,47 0,52'), paper, shade=(8, 7))
    a.rod('-18,-26 0,-23 18,-26|12,-24 28,-22 38,-12', 'gold', 6)
    if mark:
        a.put(mark, 0, 17, .48, 0, *args)


def medal(a, paper, mark, *args, ribbon='rose'):
    for _ in a.sides(16, 30, 1, -20):
        a.cut(poly('-13,-10 13,-10 13,36 0,27 -13,36', 2), ribbon)
    a.cut(rosette(41, 12, .42).move(0, -8), 'gold')
    a.cut(oval(0, -8, 33), paper, line=2.5, shade=(-3, -4), light=None)
    a.put(mark, 0, -8, .52, 0, *args)


def bell(a, paper='gold'):
    a.rod(oval(0, -46, 9), paper, 6)
    a.bead(4, 42, 12, 'brass')
    a.cut(twin('0,-42 22,-33 31,-6 35,14 47,31! 0,39'), paper, shade=(9, 4),
          inside=lambda: a.line('-40,14 0,21 40,14', tone(paper, SHADE), 4))
    gloss(a, '-13,-27 -20,-14 -22,2')


def key(a, paper='gold'):
    a.cut(poly('-7,-14 7,-14 7,24 28,24 28,35 19,35 19,42 28,42 28,54 7,54 7,60 -7,60', 2), paper, shade=(3, 3))
    a.cut(rosette(20, 4, .8).move(0, -34) + oval(0, -34, 10), paper, hole=True, shade=(3, 3))
    a.cut(box(-13, -8, 26, 10, 5), paper)


def lantern(a, paper='brass', light='amber'):
    a.rod(oval(0, -46, 14, 13), paper, 5)
    a.cut(twin('0,-22! 24,-22! 33,8 25,38! 0,38!'), light, inside=lambda: a.halo(0, 10, 32, '#FFFFFF'))
    a.put(drop, 0, 12, .32, 0, 'lemon')
    a.rod(both(curve('16,-20 22,8 17,36')), paper, 3)
    a.cut(twin('0,-42 14,-38 34,-19! 0,-15'), paper)
    a.cut(box(-31, 35, 62, 15, 6), paper)


def clock(a, paper='gold'):
    a.cut(box(-11, -58, 22, 16, 4), paper)
    a.thick(oval(0, 4, 48), 6, 1, paper)
    a.cut(oval(0, 4, 48), paper)
    a.cut(oval(0, 4, 36), 'cream', line=2.5, shade=(-3, -4), light=None, inside=lambda: a.fill(poly('0,4 0,-50 60,-30', 0), '#69C8FA'))
    a.line('0,-22 0,4! 20,-7', '#263068', 6)
    a.line('-29,4 -24,4|0,33 0,28|29,4 24,4', '#CFA56B', 4)


def target(a, paper='rose'):
    a.thick(oval(0, 0, 47, 50), 8, 0, 'wood')
    a.cut(oval(0, 0, 47, 50), paper)
    a.cut(oval(0, 0, 31, 33), 'cream', line=2, light=None)
    a.cut(oval(0, 0, 15, 16), paper, line=2)


def shell(a, paper='blush'):
    a.cut(twin_poly('0,20 24,26 20,48', 4), paper)
    a.cut(scallops('0,44 -48,0 -40,-26 -15,-41 15,-41 40,-26 48,0', .22), paper,
          inside=lambda: a.line(both(curve('2,40 15,-42|4,40 40,-27')), tone(paper, SHADE), 3.5))


def pine(a, paper='moss'):
    a.cut(box(-8, 30, 16, 24, 3), 'bark')
    for y, size in ((14, 1), (-8, .8), (-28, .58)):
        a.cut(twin('0,-40! 20,-4 44,20! 24,20! 16,27 0,22!').scale(size).move(0, y), paper)


def cactus(a, paper='leaf'):
    a.rod('-34,-18 -32,6 -8,14|35,-6 32,18 8,26', paper, 17)
    a.cut(box(-16, -46, 32, 98, (16, 16, 4, 4)), paper, inside=lambda: a.line('-5,-34 -5,50|6,-34 6,50', tone(paper, SHADE), 2.5))
    a.put(blossom, 8, -46, .3, 0, 'pink')


def wave(a, paper='sky'):
    water = shape('-54,42! -46,0 -22,-34 12,-44 40,-28 44,-6! 26,-14 12,-2 20,20 54,24! 48,42!')
    a.cut(water, paper, inside=lambda: a.line('-34,34 -26,2 -8,-18|-14,36 -10,14', tone(paper, EDGE), 4))
    a.cut(scallops('-30,-26 -8,-44 20,-46 42,-30 44,-6 26,-16 8,-24 -10,-24', .36), 'snow')


def volcano(a, paper='basalt'):
    a.put(flame, 0, -32, .52)
    a.cut(twin('0,-14 20,-18! 32,14 56,44! 0,50'), paper,
          inside=lambda: a.flat(shape('-30,-24! 30,-24! 28,4 18,2 14,22 4,20 0,4 -10,12 -18,0 -28,4'), 'flame', 1.5))


def peak(a, paper='blue'):
    for x, y, size in ((26, 12, .72), (-10, 0, 1)):
        with a.at(x, y, size):
            a.cut(poly('0,-50 48,44 -46,44', 7), paper, shade=(14, 0),
                  inside=lambda: a.flat(poly('-40,0 -14,-8 -6,6 6,-8 16,2 40,-6 0,-70', 2), 'snow', 1))


def twister(a, paper='snow'):
    for x, y, width in ((6, 44, 12), (-3, 28, 21), (-4, 9, 30), (3, -11, 40), (0, -33, 50)):
        a.cut(oval(x, y, width, 7 + width * .2).turn(-7, x, y), paper, shade=(3, 6))
    a.fill(oval(0, -35, 34, 7).turn(-7, 0, -33), tone(paper, SHADE))


def acorn(a):
    a.rod('0,-36 3,-48 10,-54', 'bark', 7)
    a.cut(twin('0,-16! 33,-14! 32,18 14,42 0,52!'), 'wood', shade=(8, 5))
    a.cut(twin('0,-40 30,-31 42,-8! 0,-2'), 'bark', inside=lambda: a.line('-30,-30 -14,-4|-12,-40 8,-4|8,-40 28,-6', tone('bark', SHADE), 3))


def tunic(a, paper='wine', trim='gold'):
    a.cut(twin('0,-30 14,-44! 34,-38 56,-8! 40,4! 28,-10! 27,16 38,48! 0,53'), paper)
    a.rod('-14,-43 0,-22! 14,-43', trim, 5)
    a.cut(box(-29, 10, 58, 12, 3), 'bark')
    a.flat(box(-8, 8, 16, 16, 4), trim)


def anvil(a, paper='iron'):
    a.cut(shape('-60,-26! 50,-30! 50,-8! 26,0 22,16 40,30! 40,42! -34,42! -34,30! -16,16 -20,2 -42,-6'), paper,
          inside=lambda: a.fill(box(-62, -32, 120, 13), tone(paper, EDGE), .7))


def rising(a, draw, *args, paper='leaf'):
    """Something with the arrow that says 'more of it'."""
    a.put(draw, -6, -4, 1, 0, *args)
    a.put(arrow, 34, 28, .52, 0, paper)


def borrowed(name):
    return lambda a: a.borrow(name, scale=.9)
