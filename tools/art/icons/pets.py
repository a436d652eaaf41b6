"""The 36 pets, each as an icon and as a puppet. Those on four legs share a sitting cub, birds an egg of a body; the rest are drawn each for itself."""
from art.lib.motifs import *
from art.lib.pen_puppet import PenPuppet
from art.icons.themes import PETAL, pinion, spray, webbed

NIGHT = '#2A1630'
PUPPET_SIZE = 150


def add_pet(name, draw, *args, faces_left=False, **more):
    item(f'Pet_{name}', draw, *args, **more)

    def puppet():
        pen = PenPuppet(PUPPET_SIZE, PUPPET_SIZE, PUPPET_SIZE / 2, PUPPET_SIZE - 62, magnify=3)
        with pen.at(flip=faces_left):
            draw(pen, *args, **more)
        return pen.text()
    output.defer(f'figures/pets/{name}', puppet)


def pet(name, faces_left=False):
    return lambda draw: add_pet(name, draw, faces_left=faces_left)


def side_name(side):
    return 'left' if side < 0 else 'right'


def eyes(a, x, y, apart=17, size=1, iris=None, cheeks=True, on='torso'):
    if isinstance(a, PenPuppet):
        a.piece('eye_closed', on, x, y, hidden=True)
        for side in (-1, 1):
            a.line(curve('-6,2 0,-3 6,2').scale(size).move(x + side * apart, y), NIGHT, 3)
    a.piece('eye_open', on, x, y)
    for side in (-1, 1):
        with a.at(x + side * apart, y, size):
            a.fill(oval(0, 0, 6.4, 8), NIGHT)
            if iris:
                a.fill(oval(0, .6, 5, 6.4), iris)
                a.fill(oval(0, 0, 2.8, 5), NIGHT)
            a.fill(oval(-2.2, -3, 2.6), '#FFFFFF')
            if cheeks:
                a.fill(oval(side * 8, 11, 6, 3.6), '#FF7F90', .6)
    a.piece('face', on)


def smile(a, x, y, size=1):
    a.line(curve('-6,0 0,4 6,0').scale(size).move(x, y), NIGHT, 2.6)


# --- parts of cubs, drawn for the right side of a head of about 80 x 64 around 0,0

def ear(text, lining=.55):
    def draw(a, paper, inner):
        path = shape(text)
        x, y, w, h = path.frame()
        a.cut(path, paper, inside=lambda: a.fill(path.scale(lining, lining, x + w / 2, y + h * .58), tone(inner, BOTTOM)))
    return draw


POINTED = ear('10,-24! 22,-42 38,-50! 42,-30 36,-8!')
TUFTED = ear('10,-24! 22,-42 32,-49! 37,-64! 41,-46 42,-28 36,-8!')
ROUND = ear('18,-28 26,-42 41,-39 44,-24 32,-14')
LARGE = ear('16,-24 26,-50 52,-50 58,-24 36,-8', .66)
LONG = ear('6,-24! 8,-52 22,-74 33,-54 26,-20!')
SIDEWAYS = ear('28,-20! 46,-26 62,-18! 50,-4 32,-4!')
FLOPPY = ear('16,-30! 38,-34 54,-10 52,18 38,8 32,-14!', .4)


def antlers(size, paper='straw', bloom=None):
    def draw(a):
        for _ in a.sides(13, -26, size):
            a.rod('0,0 8,-18 22,-30 24,-46|8,-18 0,-34|20,-28 38,-30', paper, 7)
            if bloom:
                a.put(leaf, 42, -40, .22, 40)
                a.put(blossom, 2, -38, .24, 0, bloom)
    return draw


def horns(paper, text='12,-22 18,-42 32,-56', *widths):
    return lambda a: [a.cut(taper(text, *(widths or (15, 11, 0))), paper) for _ in a.sides()]


def brow(draw, size=.2, *args):
    return lambda a: a.put(draw, 0, -17, size, 0, *args)


def mane(paper, path):
    return lambda a: a.cut(path, paper)


def cub(a, fur, light, ears, behind=None, front=None, back=None, marks=None, iris=None, is_shaggy=False, inner='blush', coat=None):
    if back:
        back(a)
    a.piece('torso', None, 0, 50)
    body = twin('0,4 20,8 30,32 26,50 0,53') if not coat else rosette(27, 9, .45).move(0, 27)
    a.cut(body, coat or fur, inside=lambda: coat or a.fill(oval(0, 36, 14, 17), tone(light, TOP)))
    for _ in a.sides(21, 49):
        a.cut(oval(0, 0, 12, 8), fur, shade=(2, 2))
    a.line(both(curve('21,26 15,34 9,33')), tone(coat or fur, INK), 2.6)
    with a.at(0, -12, 1, -7):
        a.piece('crown', 'head')
        if behind:
            behind(a)
        for side in a.sides():
            a.piece(f'ear_{side_name(side)}', 'head', 22, -18)
            ears(a, fur, inner)
        a.piece('head', 'torso', 0, 22)
        head = twin('0,-32 26,-27 38,-6 48,8! 40,11! 43,20! 22,28 0,31') if is_shaggy else twin('0,-32 27,-26 40,2 31,24 0,31')
        a.shadow(head, body, 1, 8)
        a.cut(head, fur, inside=lambda: (marks and marks(a), a.fill(twin('0,2 10,6 19,18 12,30 0,34'), tone(light, TOP))))
        eyes(a, 0, 1, iris=iris, on='head')
        a.fill(twin('0,8 5.5,9 3.5,13 0,15'), NIGHT)
        a.line('-8,18 -4,21 0,17! 4,21 8,18', NIGHT, 2.2)
        if front:
            front(a)


def bushy(fur, tip='cream', size=.74):
    def draw(a):
        a.piece('tail', 'torso', 26, 42)
        a.put(tail, 40, 16, size, 16, fur, tip)
    return draw


def whip(paper, end, *args):
    def draw(a):
        a.piece('tail', 'torso', 20, 44)
        a.rod('20,44 44,38 50,14', paper, 7)
        a.put(end, 51, 4, .3, 0, *args)
    return draw


def winged(wing, size=.72):
    def draw(a):
        for side in a.sides(16, 30, size, 10):
            a.piece(f'wing_{side_name(side)}', 'torso')
            wing(a)
    return draw


def patches(colour, path):
    return lambda a: a.fill(path, colour)


def toadstool(a):
    spots = oval(-18, -40, 6, 5) + oval(8, -50, 7, 5) + oval(22, -33, 6, 4) + oval(-2, -32, 4, 3)
    a.cut(twin('0,-58 26,-48 40,-24! 0,-20'), 'red', inside=lambda: a.fill(spots, '#FFF7E4'))


def headdress(a):
    a.cut(twin('0,-42 32,-36 50,-4 56,34! 30,38! 0,20'), 'gold',
          inside=lambda: a.line('-60,-20 60,-20|-60,0 60,0|-60,20 60,20', tone('blue', BOTTOM), 9))


def forelock(a):
    for turn, paper in ((-70, 'sky'), (-105, 'pink'), (70, 'lemon')):
        a.cut(taper('0,0 4,-16 -6,-34', 8, 17, 0).turn(turn).move(0, -27), paper)
    a.cut(twin('0,-66! 7,-24! 0,-21'), 'gold')


def humps(a):
    a.piece('pack', 'torso')
    a.cut(shape('10,44! 20,10 34,-2 44,12 52,8 60,28 52,48!'), 'straw')
    a.cut(poly('30,18 58,22 56,42 28,40'), 'teal')


STRIPES = both(shape('8,-34! 20,-32! 30,0 26,18! 11,8'))
CHEEK_MARKS = both(poly('44,-8 28,-3 44,0', 0) + poly('44,4 30,8 44,11', 0))
CUBS = {
    'Forest_C': dict(fur='copper', light='cream', ears=TUFTED, back=bushy('copper', size=.9), front=lambda a: a.put(acorn, -6, 48, .3)),
    'Forest_B': dict(fur='straw', light='cream', ears=LONG, inner='leaf',
                     front=mane('leaf', scallops('-20,-24 -10,-34 10,-34 20,-24 0,-20'))),
    'Forest_A': dict(fur='snow', light='snow', ears=ROUND, marks=patches('#8C88B4', STRIPES), front=toadstool, is_shaggy=True,
                     back=bushy('iron', 'snow', .6)),
    'Forest_S': dict(fur='wood', light='cream', ears=SIDEWAYS, behind=antlers(.72),
                     marks=patches('#FFF7E4', both(oval(11, -19, 3.4)) + oval(0, -13, 3))),
    'Forest_SS': dict(fur='bark', light='straw', ears=ROUND, inner='straw', iris='#FFBB3C', is_shaggy=True,
                      front=lambda a: ([a.put(leaf, 12, -34, .3, 62) for _ in a.sides()], a.put(acorn, 0, -36, .26))),
    'Forest_SSS': dict(fur='snow', light='cream', ears=SIDEWAYS, inner='jade', behind=antlers(1, 'gold', 'pink'),
                       front=brow(heart, .2, 'leaf'), iris='#4CC88C',
                       back=bushy('jade', 'lime', .6)),
    'Desert_B': dict(fur='straw', light='cream', ears=LARGE, behind=lambda a: a.put(cactus, 0, -44, .42),
                     back=whip('blush', blossom, 'pink')),
    'Desert_S': dict(fur='straw', light='cream', ears=ear('28,-22! 44,-28 52,-24! 46,-12 34,-8!'), back=humps, inner='copper',
                     front=lambda a: (a.cut(twin('0,-54 24,-44 33,-20! 0,-17'), 'violet'), a.jewel('0,-38 7,-28 0,-19 -7,-28', 'jade'))),
    'Desert_SSS': dict(fur='cream', light='snow', ears=POINTED, behind=headdress, back=winged(pinion('gold')), front=brow(gem, .18, 'jade'),
                       iris='#3CD0B0'),
    'SnowField_B': dict(fur='snow', light='snow', ears=FLOPPY, inner='ice', front=lambda a: a.put(flake, 16, -32, .34)),
    'SnowField_A': dict(fur='snow', light='cream', ears=SIDEWAYS, behind=horns('ice'), front=mane('ice', twin('0,28 9,28! 0,48!'))),
    'SnowField_S': dict(fur='ice', light='snow', ears=TUFTED, inner='blue', is_shaggy=True, marks=patches('#3F78D0', CHEEK_MARKS),
                        iris='#BE84F6',
                        front=brow(crystal, .2, 'blue'), back=bushy('ice', 'blue', .56)),
    'SnowField_SS': dict(fur='iron', light='snow', ears=POINTED, inner='ice', is_shaggy=True, iris='#7FE6FF', front=brow(flake, .2),
                         back=bushy('iron', 'ice', .86),
                         behind=mane('snow', star(50, 38, 10, 2).move(0, 4))),
    'SnowField_SSS': dict(fur='snow', light='ice', ears=ROUND, inner='sky', is_shaggy=True, iris='#4FB4FA',
                          behind=lambda a: a.put(crystals, 0, -42, .56, 0, 'ice'),
                          back=winged(spray(twin_poly('0,-66 13,-46 8,0', 1), 'ice sky', (80, .8), (45, 1))), front=brow(gem, .18, 'blue')),
    'Volcano_B': dict(fur='basalt', light='cream', ears=ROUND, inner='flame', iris='#FFBB3C',
                      marks=patches('#FFF7E4', both(oval(24, 22, 18, 12))),
                      behind=lambda a: a.put(flame, 0, -38, .26)),
    'Volcano_S': dict(fur='cream', light='cream', ears=SIDEWAYS, coat='basalt', behind=mane('basalt', rosette(33, 9, .45).move(0, -10)),
                      front=horns('flame', '14,-26 34,-40 54,-26 52,-4 38,-6', 17, 19, 16, 11, 0)),
    'Volcano_SS': dict(fur='basalt', light='stone', ears=POINTED, inner='flame', iris='#FFD43E', marks=patches('#FF8A2C', CHEEK_MARKS),
                       front=brow(flame),
                       back=whip('basalt', flame)),
    'Volcano_SSS': dict(fur='red', light='lemon', ears=ear('30,-16! 56,-24! 48,-10! 58,-2! 36,8!'), inner='amber', behind=horns('gold'),
                        iris='#FFD43E',
                        back=winged(webbed('flame', 'wine'), .76), front=brow(gem, .18, 'sky')),
    'Sky_C': dict(fur='cream', light='cream', ears=SIDEWAYS, coat='snow', front=lambda a: a.put(cloud, 0, -35, .56)),
    'Sky_SS': dict(fur='snow', light='snow', ears=TUFTED, inner='violet', coat='amber', is_shaggy=True, iris='#FFD43E',
                   back=winged(pinion('blue'), .84),
                   front=lambda a: (a.cut(twin('0,4 11,10 7,22 0,31!'), 'gold'), brow(bolt, .24)(a))),
    'Sky_SSS': dict(fur='snow', light='blush', ears=POINTED, inner='lilac',
                    back=winged(spray(PETAL, 'sky lime lemon pink', (100, .8), (78, .95), (56, 1.05), (36, 1)), .8),
                    front=forelock, iris='#BE84F6'),
}
for name, looks in CUBS.items():
    add_pet(name, cub, **looks)


def bird(a, paper, light, top, wing=None, bill=twin('0,-5 9,-1 0,10!')):
    a.piece('feet', 'torso', 0, 44)
    for _ in a.sides(14, 48):
        a.cut(shape('-8,-4! 6,-4! 14,7! -10,7!'), 'amber')
    with a.at(turn=-6):
        for side in a.sides(30, 14):
            a.piece(f'wing_{side_name(side)}', 'torso', 0, -6)
            a.put(wing, -6, 4, .66, 14) if wing else a.cut(shape('0,-14! 18,-4 26,16! 4,16!'), paper)
        a.piece('torso', None, 0, 44)
        a.cut(twin('0,-42 28,-31 41,6 32,38 0,48'), paper, shade=(7, 7),
              inside=lambda: a.fill(twin('0,-14! 14,-26 29,-10 29,24 0,46'), tone(light, TOP)))
        eyes(a, 0, -8, 16)
        a.cut(bill.move(0, 2), 'amber')
        top(a)


def mitten(a, paper='red'):
    a.cut(shape('-22,28! -26,8 -44,-8 -38,-22 -24,-14! -20,-42 4,-54 28,-40 32,0 26,28!'), paper,
          inside=lambda: a.line(FLAKE.scale(.36).move(4, -12), '#FFF7E4', 3.4))
    a.cut(box(-28, 24, 60, 26, 9), 'cream', inside=lambda: a.line('-14,26 -14,50|2,26 2,50|18,26 18,50', tone('cream', SHADE), 3))


def bobble_hat(a):
    a.cut(twin('0,-56 20,-48 29,-28! 0,-30'), 'red')
    a.rod('-29,-28 0,-33 29,-28', 'cream', 8)
    a.bead(0, -58, 8, 'cream')
    for _ in a.sides(50, 26, .3, 130):
        mitten(a)


add_pet('SnowField_C', bird, 'night', 'snow', bobble_hat)
add_pet('Volcano_C', bird, 'amber', 'lemon', lambda a: a.put(flame, 0, -50, .32))
add_pet('Sky_B', bird, 'sky', 'snow', lambda a: a.cut(shape('-6,-38! -14,-56! 0,-50! 12,-64! 10,-38!'), 'sky'), pinion('ice'))
add_pet('Sky_A', bird, 'snow', 'snow', lambda a: a.put(cloud, 0, -48, .56, 0, 'sky'), pinion('iron'), shape('-8,-4 8,-4 20,34! -4,8'))


def claw(a, paper):
    a.cut(shape('0,16 -15,4 -13,-14 -3,-24! 0,-4! 11,-20! 17,-2 12,12'), paper)


def crawler(a, paper, top):
    for side in a.sides():
        a.piece(f'limb_{side_name(side)}', 'torso', 24, 20)
        a.rod('26,26 44,30 48,44|18,32 30,40 31,50|28,10 44,4 46,-8', paper, 7)
        a.put(claw, 47, -16, 1, 10, paper)
    a.piece('tail', 'torso', 8, -6)
    top(a)
    a.piece('torso', None, 0, 40)
    a.cut(twin('0,-14 28,-7 39,16 26,37 0,42'), paper)
    eyes(a, 0, 12, 15)
    smile(a, 0, 22)


def sting(a):
    for x, y, r in ((14, -14, 12), (24, -30, 11), (20, -47, 10)):
        a.bead(x, y, r, 'wine')
    a.put(sun, -6, -52, .4)


add_pet('Ocean_C', crawler, 'rose', lambda a: [a.bead(*at, 'ice') for at in ((-8, -26, 11), (12, -42, 8), (-4, -52, 5))])
add_pet('Desert_SS', crawler, 'amber', sting)


def shelled(a, skin, house):
    for x in (-26, 26):
        a.piece(f'limb_{side_name(-x)}', 'torso', x, 24)
        a.cut(box(x - 10, 20, 21, 27, 9), skin)
    a.piece('torso', None, 0, 40)
    house(a)
    a.piece('head', 'torso', -16, 22)
    a.cut(oval(-30, 12, 27, 24), skin)
    eyes(a, -32, 9, 12, .86, on='head')
    smile(a, -32, 20, .8)


def carapace(a, paper, rim):
    a.cut(shape('-34,26! -26,-16 10,-34 44,-16 54,26! 10,33'), paper,
          inside=lambda: a.line('-2,-14 22,-16! 32,4! 18,20! -2,16!|22,-16 28,-30|32,4 54,2|18,20 20,34|-2,-14 -12,-28', tone(paper, SHADE),
                                3.5))
    a.rod('-30,27 10,33 54,26', rim, 7)


def reef(a):
    a.rod('4,-28 0,-46 -12,-56|0,-44 12,-58|30,-22 38,-40 34,-52|38,-38 50,-44', 'rose', 8)
    carapace(a, 'teal', 'cream')


add_pet('Desert_A', shelled, 'lime', lambda a: (carapace(a, 'wood', 'straw'), a.put(blossom, 18, -36, .32, 0, 'pink')), faces_left=True)
add_pet('Ocean_S', shelled, 'jade', reef, faces_left=True)


@pet('Desert_C')
def beetle(a):
    for side in a.sides():
        a.piece(f'limb_{side_name(side)}', 'torso', 22, 14)
        a.rod('30,-4 48,-8 54,4|30,14 48,20 50,34|22,30 34,42 32,52', 'bark', 5)
    a.piece('torso', None, 0, 40)
    a.cut(oval(0, -2, 40, 38), 'teal', inside=lambda: a.line('0,-40 0,10', tone('teal', INK), 3))
    a.piece('head', 'torso', 0, 22)
    a.rod('0,6 0,-18|-10,-30 0,-18! 10,-30', 'straw', 8)
    a.cut(oval(0, 22, 29, 24), 'wood')
    eyes(a, 0, 20, 12, .86, on='head')
    smile(a, 0, 32, .8)


@pet('Volcano_A', faces_left=True)
def snail(a):
    a.piece('tail', 'torso', 20, -26)
    a.put(flame, 20, -42, .36)
    a.piece('ear_right', 'torso', -32, -12)
    a.rod('-40,-14 -48,-38|-24,-14 -20,-40', 'amber', 5)
    a.piece('torso', None, 0, 44)
    a.cut(shape('-34,-22 -10,-6 0,22 58,36! 40,46 -36,46 -54,26 -56,-4'), 'amber')
    a.cut(oval(20, 2, 35), 'basalt', inside=lambda: a.line(SWIRL.scale(.9).move(22, 8), '#FF8A2C', 6))
    eyes(a, -35, 2, 10, .8)
    smile(a, -35, 14, .7)


@pet('Ocean_B', faces_left=True)
def seal(a):
    a.piece('floe', 'torso')
    a.cut(oval(0, 42, 56, 12), 'sky')
    a.piece('tail', 'torso', 40, 28)
    a.cut(shape('34,26! 40,4 36,-12! 48,-4! 60,-12! 56,12 46,34!'), 'steel')
    a.piece('torso', None, 0, 42)
    a.cut(shape('-14,-40 16,-26 26,6 48,24 34,42 -26,42 -46,18 -46,-20'), 'steel', shade=(7, 7))
    a.cut(shape('0,22! 16,30 22,46! 0,42'), 'steel')
    eyes(a, -16, -8)
    a.fill(both(oval(6, 0, 8, 6)).move(-16, 8), '#FFFFFF')
    a.fill(oval(-16, 3, 5, 3.6), NIGHT)


@pet('Ocean_A')
def jelly(a):
    for x in (-24, -8, 8, 24):
        a.piece({-24: 'limb_left', -8: 'ear_left', 8: 'ear_right', 24: 'limb_right'}[x], 'torso', x, 10)
        a.rod(curve('0,10 -5,26 4,40 -2,54').scale(1, 1 - abs(x) / 160).move(x, 0), 'pink' if abs(x) < 10 else 'lilac', 7)
    a.piece('tail', 'torso', 0, -40)
    a.rod('0,-40 4,-56 20,-58', 'lilac', 4)
    a.bead(26, -52, 9, 'lemon')
    a.piece('torso', None, 0, 16)
    a.cut(twin('0,-44 32,-32 44,2 42,16 28,15! 15,22 0,17!'), 'lilac', inside=lambda: a.halo(0, -10, 40, '#FFF59A'))
    eyes(a, 0, -8)
    smile(a, 0, 2)


@pet('Ocean_SS', faces_left=True)
def dolphin(a):
    a.piece('wave', 'torso')
    a.put(wave, 4, 36, .56)
    a.cut(shape('0,-40! 14,-56 30,-58! 26,-34!'), 'blue')
    a.piece('tail', 'torso', 46, 18)
    a.cut(shape('40,18! 26,32 24,48! 42,38! 60,46! 58,28 50,16!'), 'blue')
    a.piece('torso', None, 0, 20)
    a.cut(shape('-58,-4 -46,-14! -36,-36 0,-44 36,-28 52,4 48,26! 28,2 -10,4 -40,6'), 'sky',
          inside=lambda: a.fill(shape('-62,-2! -30,-4 0,-8 30,-4 48,28! -40,20'), '#FFFFFF'))
    a.cut(shape('-10,-4! 8,-4! 12,18! -2,12'), 'blue')
    a.fill(oval(-27, -19, 5.6, 7), NIGHT)
    a.fill(oval(-29, -22, 2.2), '#FFFFFF')
    a.fill(oval(-18, -9, 6, 3.6), '#FF7F90', .6)


@pet('Ocean_SSS', faces_left=True)
def whale(a):
    a.piece('tail', 'torso', -10, -26)
    a.rod('-10,-26 -16,-52 -34,-52|-10,-26 -2,-56 16,-54', 'ice', 7)
    a.piece('torso', None, 0, 40)
    a.cut(shape('-14,-26 22,-12 38,6 42,-8! 28,-26! 46,-22! 62,-32! 56,-6 48,28 12,48 -36,44 -56,16 -46,-14'), 'blue', shade=(6, 7),
          inside=lambda: (a.fill(shape('-60,20! -20,28 16,26 40,44! -30,60'), tone('ice', TOP)),
                          a.line('-36,30 -30,46|-16,32 -12,50|4,32 8,50', tone('sky', TOP), 2.5)))
    a.piece('limb_left', 'torso', 20, 22)
    a.cut(shape('12,24! 28,22! 36,46! 20,40'), 'sky')
    a.piece('crown', 'torso')
    a.put(crown, -12, -28, .4, -6, 'gold', 'sky')
    eyes(a, -18, 8, 19, iris='#7FE6FF')
    smile(a, -18, 16, 1.2)


@pet('Sky_S')
def moth(a):
    for side in a.sides():
        a.piece(f'wing_{side_name(side)}', 'torso', 6, 4)
        a.cut(shape('6,8! 40,12 46,36 30,50 12,34'), 'pink')
        a.cut(shape('6,4! 22,-32 58,-40 58,-6 36,14'), 'violet', inside=lambda: a.put(gold_star, 42, -16, .26, 0, 'lemon'))
        a.put(feather, 14, -40, .3, 22, 'lemon', 'cream')
    a.piece('torso', None, 0, 30)
    a.cut(oval(0, 26, 14, 22), 'lilac')
    a.cut(rosette(24, 10, .3).move(0, -4), 'cream')
    eyes(a, 0, -5, 10, .8)
    smile(a, 0, 6, .6)
