"""The map of the six errand regions and their temples."""
from art.lib.pen import _samples
from art.sky_island.props import *

WIDE, TALL = 1100, 1900
SEPIA = '#8A5A34'
COAST = ('330,290 470,250 560,300 680,240 840,270 950,380 930,540 980,680 950,840 990,1000 960,1140 1000,1300 940,1480 800,1540 680,1610 520,1640 '
         '340,1630 190,1550 150,1400 200,1270 150,1180 250,1130 236,1060 176,1010 230,920 280,860 190,780 140,640 170,480 220,360')


def tiny_tree(a, x, y, size, paper):
    with a.at(x, y, size):
        a.fill(oval(5, 1, 22, 6), '#22603E', .3)
        a.fill(box(-4, -16, 8, 18, 2), tone('bark', BOTTOM))
        a.flat(rosette(19, 7, .4).move(0, -30), paper)
        a.fill(rosette(9, 5, .5).move(-6, -36), tone(paper, EDGE), .6)


def tiny_pine(a, x, y, size):
    with a.at(x, y, size):
        a.flat(twin_poly('0,-58 14,-36 8,-36 21,-16 13,-16 26,2', 2), 'teal')
        a.fill(twin_poly('0,-57 12,-38 4,-41 0,-36', 1), '#FFFFFF')


def mountain(a, x, y, size, paper, cap=None):
    with a.at(x, y, size):
        outline = poly('-70,0 -30,-62 -18,-58 4,-104 36,-52 46,-54 74,0 4,10', 5)
        a.flat(outline, paper, 3)
        a.fill(poly('4,-103 36,-52 46,-53 73,0 16,8 22,-30 2,-52', 3), tone(paper, SHADE), .85)
        if cap:
            a.fill(poly('4,-104 29,-63 16,-68 6,-54 -4,-68 -16,-62', 3), cap)


def palm(a, x, y, size):
    with a.at(x, y, size):
        a.rod('0,0 6,-26 2,-52', 'wood', 6)
        for turn in (-110, 110, -60, 60, 0):
            a.flat(shape('0,0! 10,-18 0,-38! -8,-18').turn(turn).move(2, -52), 'leaf', 1.8)


def cottage(a, x, y, paper):
    a.flat(box(x - 16, y - 22, 32, 22, 2), 'cream')
    a.flat(poly(f'{x - 22},{y - 20} {x},{y - 42} {x + 22},{y - 20}'), paper)
    a.fill(arch(x, y, 9, 14), tone('bark', BOTTOM))


def dashes(a, text, colour, long=11):
    """A dotted trail along a curve."""
    out, last, is_drawn = [], None, True
    start = None
    for letter, p in curve(text).steps:
        if letter == 'M':
            last = start = p[0]
            continue
        controls = [start, *p] if letter == 'C' else [start, start, p[0], p[0]]
        for i in range(1, 81):
            t = i / 80
            weights = (1 - t) ** 3, 3 * t * (1 - t) ** 2, 3 * t * t * (1 - t), t ** 3
            at = tuple(sum(w * q[axis] for w, q in zip(weights, controls)) for axis in (0, 1))
            if math.dist(at, last) >= long:
                if is_drawn:
                    out += [('M', [last]), ('L', [at])]
                last, is_drawn = at, not is_drawn
        start = p[-1]
    a.line(Path(out), colour, 5)


def sea(a):
    a.fill(box(0, 0, WIDE, TALL), a.glow(('#9AE4E4', .3), ('#5CBCD4', .75), '#3C8CC0', r=.72))
    a.line('|'.join([f'{x},0 {x},{TALL}' for x in range(110, WIDE, 220)] + [f'0,{y} {WIDE},{y}' for y in range(70, TALL, 220)]), '#FFFFFF', 2, .18)
    a.line('|'.join(f'{x - 20},{y} {x - 10},{y - 7}! {x},{y} {x + 10},{y - 7}! {x + 20},{y}' for x, y in a.strew(110, 20, 20, WIDE - 20, TALL - 20)), '#FFFFFF', 3, .55)
    with a.at(190, 1730):
        a.line(oval(0, 0, 58), '#FFFDF4', 4)
        a.put(lambda a: a.jewel([polar(14 if i % 2 else 56, 45 + i * 45) for i in range(8)], 'paper', 0))
        a.jewel([polar(18 if i % 2 else 86, i * 45) for i in range(8)], 'gold', 0)
        a.bead(0, 0, 9, 'red')
    with a.at(850, 1690):
        a.cut(shape('-70,10! -56,-30 -6,-40 40,-12 62,-22 60,-48! 78,-36 98,-44! 84,-12 60,12!'), 'blue', inside=lambda: a.fill(oval(-30, 14, 46, 14), '#DDF6FF'))
        a.fill(oval(-40, -12, 4), '#141F5C')
        a.line('-24,-46 -26,-66 -40,-72|-24,-46 -20,-68 -6,-74|-86,14 -40,18 20,14 80,17', '#FFFFFF', 4)


def land(a):
    coast = smooth(*[(x + a.dice.uniform(-11, 11), y + a.dice.uniform(-11, 11)) for x, y in _along(shape(COAST), 30)])
    for width, alpha in ((96, .16), (56, .25), (24, .7)):
        a.line(coast, '#FFFFFF', width, alpha)
    a.cut(coast.move(0, 18), 'cliff', shade=False, light=False)

    def regions():
        for paper, text in (('turf', '60,1160 330,1130 520,1000 500,800 620,760 640,1100 600,1300 660,1480 640,1700 100,1700'),
                            ('dune', '590,1190 720,1110 1060,1090 1060,1600 700,1620 620,1440'),
                            ('jade', '290,800 480,740 560,900 540,1100 400,1170 400,1000 370,880'),
                            ('lilac', '570,780 760,720 1060,720 1060,1110 760,1130 600,1080 550,930'),
                            ('snow', '80,200 560,200 570,480 590,700 440,800 260,810 80,780'),
                            ('basalt', '580,200 1060,200 1060,720 800,750 620,730 556,520')):
            patch = smooth(*[(x + a.dice.uniform(-14, 14), y + a.dice.uniform(-14, 14)) for x, y in _along(shape(text), 44)])
            a.line(patch, tone(paper, EDGE), 8, .7)
            a.fill(patch, a.down(tone(paper, EDGE if paper == 'basalt' else TOP), tone(paper, TOP if paper == 'basalt' else BOTTOM), x2=.4))
        river = taper('470,730 500,830 470,950 520,1080 560,1200 540,1330 590,1470 570,1660', 6, 14, 18, 22, 24, 26, 30, 44)
        a.flat(river, 'lagoon', 2.5)
    a.cut(coast, 'straw', shade=False, inside=regions)
    dashes(a, '400,1440 520,1400 640,1350 770,1320|380,1400 330,1260 350,1130 310,1020|320,980 400,860 370,740 350,610|'
              '780,1280 850,1160 800,1040 745,940|730,900 660,790 700,660 760,560|380,600 520,620 640,590 740,560', '#A8402C')
    with a.at(548, 1390, .6, -18):
        a.cut(box(-56, -20, 112, 40, 6), 'wood', inside=lambda: a.line('|'.join(f'{x},-20 {x},20' for x in range(-40, 41, 16)), tone('wood', SHADE), 3))
    # Pan's cocoa: a spill and the ring of his cup.
    a.fill(smooth(*blob(a, 470, 1230, 50, 32, 9, .22)) + oval(418, 1268, 8) + oval(530, 1196, 5), '#7C4424', .82)
    a.fill(arc(78, -40, 250, 0, 7, 4, 9, 5, 8, 3, 0).move(486, 1222), '#7C4424', .4)
    gloss(a, '446,1220 458,1212 474,1210', 3)


def _along(path, gap):
    out = []
    for at in _samples(path):
        if not out or math.dist(at, out[-1]) > gap:
            out.append(at)
    return out


def landmarks(a):
    """Leaves room for the temples, which are pins in PopupDispatch.xml."""
    for x, y, size in ((330, 420, 1.3), (460, 400, 1.05), (240, 500, .95), (500, 500, .7)):
        mountain(a, x, y, size, 'blue', '#FFFFFF')
    for x, y in points('200,620 236,660 196,700 250,740 470,570 506,610 470,690 300,770 530,680'):
        tiny_pine(a, x, y, a.dice.uniform(.8, 1.05))
    a.halo(800, 330, 170, '#FFA23C', .55)
    for x, y, size in ((836, 232, .7), (880, 190, .5)):
        a.put(cloud, x, y, size, 0, 'stone')
    a.put(volcano, 800, 350, 1.7)
    for x, y, size in ((660, 400, .8), (890, 500, .7), (900, 680, .66), (620, 510, .5)):
        mountain(a, x, y, size, 'wine')
    for x, y, size in ((850, 590, 1), (632, 668, .8)):
        a.flat(smooth(*blob(a, x, y, 38 * size, 16 * size, 7, .2)), 'flame')
        a.fill(oval(x - 4, y, 18 * size, 6 * size), '#FFF0A0')
    for x, y, size in ((860, 850, 1), (610, 880, .6), (910, 950, .7)):
        mountain(a, x, y, size, 'plum')
    for x, y, size, paper in ((780, 770, .4, 'pink'), (620, 1010, .56, 'sky'), (890, 1050, .6, 'pink'), (690, 1074, .36, 'violet')):
        a.put(crystals, x, y, size, 0, paper)
    a.line('|'.join(f'{x - 44},{y + 6} {x - 8},{y - 12} {x + 10},{y - 8}! {x + 46},{y + 8}' for x, y in points('670,1220 900,1420 720,1470 930,1330 800,1490')), tone('dune', SHADE), 4)
    for x, y, size in ((900, 1230, 1), (944, 1262, .6)):
        with a.at(x, y, size):
            a.flat(poly('-56,0 0,-76 58,-4 14,14', 2), 'dune', 3)
            a.fill(poly('0,-76 58,-4 14,14', 2), tone('dune', SHADE))
    for x, y, size in ((660, 1270, .46), (860, 1440, .52), (690, 1530, .4)):
        a.put(cactus, x, y, size)
    for x, y, size in ((330, 880, 1), (410, 1090, 1.1), (268, 1170, .9)):
        palm(a, x, y, size)
    a.put(shell, 310, 1128, .3, 20)
    with a.at(130, 900):
        a.rod('0,0 0,-74', 'bark', 4)
        a.cut(shape('5,-72! 34,-44 42,-14! 5,-14!'), 'cream')
        a.cut(shape('-5,-60! -5,-14! -34,-14!'), 'fox')
        a.cut(twin('0,-6! 48,-8! 32,14! 0,16'), 'wood')
        a.line('-60,18 -20,22 20,17 60,21', '#FFFFFF', 4)
    woods = points('430,850 440,930 530,900 550,990 450,1020 590,1130 230,1330 270,1300 210,1410 250,1450 220,1500 290,1560 350,1600 480,1590 520,1530 580,1260 620,1570')
    for i, (x, y) in enumerate(sorted(woods, key=lambda at: at[1])):
        tiny_tree(a, x, y, a.dice.uniform(.9, 1.2), 'cherry' if i % 5 == 4 else ('moss', 'leaf')[i % 2])
    cottage(a, 290, 1396, 'red')
    cottage(a, 420, 1576, 'blue')
    tufts(a, a.strew(14, 260, 1290, 520, 1560))
    flowers(a, a.strew(16, 260, 1290, 520, 1560), size=5)


def chart(a):
    sea(a)
    land(a)
    landmarks(a)
    a.fill(box(0, 0, WIDE, TALL), a.glow((SEPIA, .7, 0), (SEPIA, 1, .45), r=.74))


def temple(draw):
    def on_its_ground(a):
        with a.at(90, 156):
            ground_shadow(a, 80, 2)
            draw(a)
    return on_its_ground, 180, 180


def meadow_temple(a):
    a.cut(twin('0,-84! 46,-84! 54,-40 50,0! 0,4'), 'cream')
    lit(a, arch(0, 2, 32, 46))
    for _ in a.sides():
        lit(a, oval(34, -42, 7))
    a.cut(twin('0,-128 40,-112 74,-66! 52,-66! 42,-58 24,-64! 0,-56'), 'leaf', shade=(9, 6))
    flowers(a, [(-30, -92), (14, -104), (40, -80), (-4, -76)], size=6)
    a.borrow('clover', 0, -134, .32)
    for x in (-58, 58):
        foliage(a, x, -6, 18, 13, 'moss', 12, 2.4)


def dune_temple(a):
    for _ in a.sides():
        a.cut(poly('54,0 56,-78 72,-78 76,0'), 'dune')
        a.cut(twin('0,-106! 12,-88 9,-76! 0,-76').move(64, 0), 'jade')
    a.cut(twin('0,-146! 12,-128 40,-106 36,-72! 0,-70'), 'jade', shade=(9, 3))
    a.cut(box(-50, -72, 100, 72, 3), 'dune')
    a.cut(box(-55, -78, 110, 13, 3), 'copper')
    lit(a, twin('0,-56! 18,-38 16,0! 0,0!'))
    a.put(sun, 0, -100, .24)
    steps(a, -2, 30, 2, 'dune', 6)


def bay_temple(a):
    a.put(boulder, 0, -18, 1.15)
    a.cut(twin('0,-104! 22,-104! 34,-14! 0,-8'), 'snow', shade=(9, 0),
          inside=lambda: a.fill(poly('-40,-76 40,-92 40,-72 -40,-56', 0) + poly('-40,-36 40,-52 40,-32 -40,-16', 0), tone('rose', BOTTOM)))
    a.halo(0, -116, 40, '#FFF6C2')
    lit(a, box(-15, -128, 30, 24, 2))
    a.cut(box(-30, -108, 60, 9, 4), 'teal')
    a.cut(twin('0,-150! 12,-136 25,-127! 0,-125'), 'teal')
    lit(a, arch(0, -9, 18, 26))
    a.put(shell, 52, -8, .42, 18)
    a.put(wave, -54, -10, .42)


def snow_temple(a):
    a.cut(poly('-50,0 -50,-60 0,-116 50,-60 50,0'), 'wood', inside=lambda: a.line('|'.join(f'-52,{y} 52,{y}' for y in range(-84, 0, 14)), tone('wood', SHADE), 2.5))
    lit(a, arch(0, 0, 32, 46))
    a.put(flake, 0, -72, .24)
    a.cut(twin('0,-142! 34,-100 76,-52! 62,-40! 30,-76 0,-110!'), 'blue')
    a.cut(twin('0,-148 38,-110 78,-56 66,-54 54,-70 42,-74 30,-96 16,-104 0,-124'), 'snow')
    for _ in a.sides():
        a.cut(shape('24,6! 36,-10 58,-14 74,6!'), 'snow')


def crater_temple(a):
    a.put(flame, 0, -122, .54)
    a.cut(twin('0,-104! 34,-104! 22,-86! 0,-84'), 'gold')
    a.cut(poly('-38,-86 38,-86 46,-48 -46,-48'), 'basalt')
    a.cut(poly('-58,-52 58,-52 70,2 -70,2'), 'basalt', inside=lambda: a.line('-44,-50 -36,-30! -48,-16! -42,2|46,-50 38,-34! 48,-20', '#FFA23C', 3.5))
    a.cut(box(-62, -58, 124, 11, 3), 'red')
    lit(a, poly('-14,-38 14,-38 20,2 -20,2'), 'basalt', 'flame')
    a.bead(0, -72, 6, 'amber')


def cave_temple(a):
    for x, y, size, turn, paper in ((-34, -104, .56, -22, 'sky'), (36, -100, .52, 24, 'pink'), (0, -114, .68, 0, 'violet')):
        a.put(crystal, x, y, size, turn, paper)
    a.cut(poly('-74,2 -64,-52 -32,-92 24,-96 62,-58 76,2', 12), 'iron', shade=(14, 4))
    lit(a, arch(0, 2, 50, 58), 'iron', 'violet')
    for _ in a.sides():
        pillar(a, 32, -58, 2, 'marble', 12)
    a.cut(twin_poly('0,-70 48,-74 44,-58 0,-58'), 'marble')
    a.put(bell, 0, -38, .26)


def marker(a, paper):
    with a.at(44, 44):
        a.cut(rosette(37, 12, .3), paper)
        a.cut(oval(0, 0, 29), 'cream', line=2, shade=(-2, -3), light=False)


def gauge(a):
    a.line(oval(36, 36, 28), '#FFFFFF', 11)


def magnifier(a, sign):
    with a.at(56, 56):
        a.rod('28,28 56,56', 'wood', 15)
        a.cut(oval(0, 0, 46), 'gold')
        a.cut(oval(0, 0, 35), 'ice', line=2, light=False)
        a.line(sign, tone('blue', INK), 11)


PICTURES = {
    'map': (chart, WIDE, TALL), 'zoom_in': (magnifier, 128, 128, '-19,0 19,0|0,-19 0,19'), 'zoom_out': (magnifier, 128, 128, '-19,0 19,0'),
    'gauge': (gauge, 72, 72), 'marker': (marker, 88, 88, 'brass'),
    **{f'temple_{number}': temple(draw) for number, draw in enumerate((meadow_temple, dune_temple, bay_temple, snow_temple, crater_temple, cave_temple), 1)},
}


def build():
    publish('dispatch', PICTURES)
