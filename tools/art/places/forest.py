"""Draws the forest region."""
import cmath
import math

from art.lib.scenery import Drawing, Path, at, box, leaf, limb, points, polygon, sampled, smooth
from art.places.ground import below, far_verge, field, grass_tuft, near_edges, near_verge, wildflowers
from art.places.parts import (INK, arch, clouds, fern_fronds, frond, grain, grass, lamp, lamplight, moss, publish, sagging, shadow, sprigs, sunlight, treetops,
                              window, wood)

# leaves from dark to light: (face, rim)
GREEN = [(('#3d8354', '#25584a'), ('#62a963', '#28604c', '#17443c')), (('#5fa055', '#35774f'), ('#9dd066', '#4b8f52', '#225a45')),
         (('#8bbf5b', '#4d9453'), ('#d2e87f', '#6fae58', '#327749')), (('#bddb6c', '#77b257'), ('#fbf6b0', '#a8d167', '#549750'))]
HAZEL = [(('#4c7f4a', '#30563f'), ('#74a658', '#30563f', '#1f4034')), (('#6d9a4b', '#43703f'), ('#a8c763', '#5b8a48', '#33603c')),
         (('#9ab457', '#628d46'), ('#dce183', '#86a850', '#4b773d')), (('#c8cf6f', '#8fac52'), ('#fbf3b4', '#b5c765', '#6c9245'))]
BUTTER = [(('#cf9a45', '#a36d3a'), ('#e8ba62', '#a36d3a', '#744731')), (('#ebbd55', '#c98a3e'), ('#fbe08c', '#d79e48', '#98632f')),
          (('#f9d976', '#e3ac4c'), ('#fff4b8', '#eebe5a', '#bd813a')), (('#fff0b0', '#f5cf6a'), ('#fffee6', '#fae08c', '#dda74a'))]
RANGE = [(('#3a7a62', '#22534d'), ('#6aa873', '#24584f', '#174440')), (('#589764', '#33705a'), ('#9fcd7a', '#4b8f62', '#27594e')),
         (('#86bb67', '#4f9060'), ('#dbe98c', '#74b069', '#3d7a58')), (('#c2dc7a', '#78b068'), ('#fffbc4', '#aed474', '#5a9b62'))]
HAZE = [(('#add19a', '#85b98f'), ('#dbe8a8', '#85b98f', '#6fa987')), (('#dde79f', '#9fca90'), ('#fffac0', '#bcd794', '#8abb8c'))]
FRONT = [(('#1d5648', '#0e3133'), ('#4a9a62', '#123c38', '#0a272b')), (('#2c7350', '#164239'), ('#86c366', '#215d49', '#11362f')),
         (('#4c9757', '#215d49'), ('#cfe67c', '#3f8751', '#194940')), (('#93c55e', '#3f8751'), ('#fffbc0', '#82b95e', '#2f6b4a'))]
SHADE, DEEP, NIGHT = '#12382f', '#123c35', '#08211f'    # shadows on leaves, on the ground, on front leaves


# ==================================================================== strips that repeat sideways

def sky():
    d = Drawing(6, 2048, 640, wrap=True)
    d.group('air')
    d.add(box(0, 0, 2048, 640), d.fade((0, '#8fcfc2', 1), (.16, '#d3ebc9', 1), (.36, '#fff2bd', 1), (.8, '#ffdf95', 1), x1=0, x2=0))
    d.group('clouds')
    near = d.fade((0, '#fffef4', 1), (.7, '#fff3cf', .8), (1, '#fff0c4', 0), x1=0, x2=0)
    behind = d.fade((0, '#fff8de', .55), (1, '#fff3cd', 0), x1=0, x2=0)
    clouds(d, ((230, 230, 1.), (640, 330, .7), (1030, 200, 1.2), (1470, 310, .9), (1830, 210, .8)), near, behind)
    return d


def far():
    d = Drawing(4, 2048, 620, wrap=True)

    def fir(x, y, tall, fill, light=None):
        w, side = tall * .21, []
        for k in (1, 2, 3):
            f = k / 3
            side.append([at(w * .2 * f, tall * .7 * f), at(w * .7 * f, tall * .85 * f), at(w * f, tall * .94 * f), at(w * f * .45, tall * .88 * f)])
        top = at(x, y - tall)
        tree = Path([('M', top)])
        for a, b, tip, inner in side:
            tree += [('C', top + a, top + b, top + tip), ('L', top + inner)]
        tree += [('L', at(x + w * .1, y + 12)), ('L', at(x - w * .1, y + 12))]
        for k, (a, b, tip, inner) in reversed(list(enumerate(side))):
            left = [top - p.conjugate() for p in (inner, tip, b, a)]
            tree += [('L', left[0]), ('L', left[1]), ('C', left[2], left[3], top + at(-w * .05 * k, tall * .22 * k))]
        tree.append(('Z',))
        if light:
            d.add(tree.moved(-2.5, -1), light)
        d.add(tree, fill)

    def crown(x, y, rx, ry, fill, light, size):
        outline = [at(p.real, y + (p.imag - y) * (.9 if p.imag > y else 1)) for p in d.ring(x, y, rx, ry, 11, .07)]
        leaves = d.leafy(outline, size, size * .5, .4)
        d.add(leaves.moved(-2, -3), light)
        d.add(leaves, fill)

    d.group('hills_far')
    fill, edge = d.haze('#b4dccb', '#ffefb8', 90, 400), d.wave(215, (1, 50), (2, 40), (3, 20))
    for _ in range(11):
        x = d.rng.uniform(0, d.width)
        for _ in range(d.rng.randint(3, 6)):
            x = (x + d.rng.uniform(15, 28)) % d.width
            fir(x, edge(x) + 8, d.rng.uniform(34, 64), fill)
    d.add(d.hill(edge, 630), fill)

    d.group('town')   # the hill town of the animal folk
    fill, edge = d.haze('#98ccb2', '#fdeeb2', 170, 470), d.wave(322, (1, 34), (2, 38), (4, 14))
    wall, roof, middle = d.haze('#fff0c4', '#f3dfa8', 100, 330), d.haze('#c98d6a', '#c7a274', 90, 330), 690
    mill = at(middle + 330, edge(middle + 330) + 12)
    d.add(polygon(mill + at(-17, 0), mill + at(-10, -72), mill + at(10, -72), mill + at(17, 0)), wall)
    d.add(Path([('M', mill + at(-14, -70)), ('C', mill + at(-10, -92), mill + at(10, -92), mill + at(14, -70)), ('Z',)]), roof)
    d.add([leaf(mill - 74j, mill - 74j + cmath.rect(54, a), 15, .06) for a in (.5, 2.07, 3.64, 5.21)], '#fff6d2', stroke='#c9b28a', stroke_width=1.5)
    for dx, w, h, gable in ((4, 30, 104, 40), (-52, 34, 40, 26), (50, 32, 52, 28), (100, 36, 34, 26), (-22, 36, 30, 24), (26, 34, 26, 22),
                            (-96, 30, 24, 22), (142, 28, 22, 20)):
        x = middle + dx
        y = edge(x) + 14
        d.add(box(x - w / 2, y - h, x + w / 2, y), wall)
        d.add(box(x + w * .12, y - h, x + w / 2, y), '#b7a984', .55)
        top, a, b = at(x, y - h - gable), at(x - w * .66, y - h + 4), at(x + w * .66, y - h + 4)
        d.add(Path([('M', a), ('C', a + at(w * .3, -gable * .2), top + at(-w * .1, gable * .4), top),
                    ('C', top + at(w * .1, gable * .4), b + at(-w * .3, -gable * .2), b), ('Z',)]), roof)
        d.add([d.blob(x - w * .14, y - h + 13 + k * 24, 3.6, 4.6, 6) for k in range(max(1, h // 26))], '#fffbe0', stroke='#c59f7c', stroke_width=1.4)
    mast = at(middle + 4, edge(middle + 4) - 130)
    d.add(Path([('M', mast), ('L', mast - 24j)]), 'none', stroke='#b9a07c', stroke_width=2)
    d.add(leaf(mast - 22j, mast + at(30, -16), 9, .1), '#f0b45c')

    d.group('hills')
    for _ in range(9):
        x = d.rng.uniform(middle + 420, middle + d.width - 230)
        for _ in range(d.rng.randint(2, 5)):
            x += d.rng.uniform(24, 40)
            fir(x % d.width, edge(x) + 10, d.rng.uniform(66, 120), fill, '#d9ecc8')
    for _ in range(7):
        x = d.rng.uniform(middle + 420, middle + d.width - 230)
        for _ in range(3):
            x, r = x + 46, d.rng.uniform(30, 52)
            crown(x % d.width, edge(x) - r * .5, r, r * .9, fill, '#d9ecc8', 15)
    d.add(d.hill(edge, 630), fill)

    d.group('wood')
    fill, edge, x = d.haze('#7cb995', '#f0ecaa', 290, 560), d.wave(450, (1, 22), (3, 24), (4, 12)), 0.
    while x < d.width - 30:
        if d.rng.random() < .3:
            fir(x, edge(x) + 20, d.rng.uniform(130, 190), fill, '#d6ebb4')
        r = d.rng.uniform(46, 86)
        crown(x, edge(x) - r * .35, r, r * d.rng.uniform(.8, 1.05), fill, '#d6ebb4', 26)
        x += r * d.rng.uniform(.8, 1.5)
    d.add(d.hill(edge, 630), fill)
    return d


def near():
    d = Drawing(8, 2048, 720, wrap=True)
    rng, width, floor = d.rng, d.width, d.height

    d.group('wood_back')   # pale trunks in the haze
    face, rim = d.fade('#d3cf9c', '#a3b78c', x1=0, x2=1, y2=0), d.fade('#fff3bd', '#a3b78c', x1=0, x2=1, y2=0)
    for x in (70, 240, 345, 520, 760, 1000, 1075, 1300, 1400, 1530, 1780, 1850, 1990):
        w, lean, bow = rng.uniform(16, 32), rng.uniform(-26, 26), rng.uniform(-12, 12)
        d.sheet(limb([at(x, floor - 80), at(x + bow, floor - 250), at(x + lean * .6 - bow, floor - 480), at(x + lean, 60)],
                     [w * 1.35, w, w * .85, w * .7]), face, rim)
    d.add(d.hem(d.wave(120, (1, 30), (3, 30), (4, 24), (7, 16)), 54, 30, -20), d.fade(*HAZE[0][0]), stroke=d.fade(*HAZE[0][1]), stroke_width=3)
    x = 0.
    while x < width - 60:
        r = rng.uniform(90, 150)
        d.cushion(x, floor - rng.uniform(110, 160), r, r * .62, [0, 1], HAZE, 38, .8, '#6fae93', 8)
        x += r * 1.8

    d.group('trees')   # at the edge of the clearing
    face, rim = d.fade('#b08660', '#755647', '#45403f', x1=0, x2=1, y2=.05), d.fade('#ffdf9f', '#755647', '#2b2f33', x1=0, x2=1, y2=.05)
    trees = [(150, 80, -34, 26), (402, 46, 34, -18), (868, 92, 30, -30), (1118, 50, -40, 16), (1250, 38, 26, -14), (1640, 84, -30, 28), (1900, 48, 30, -16)]
    dark, light = [], []
    for x, w, lean, bow in trees:
        def trunk(t):
            return at(x + lean * t + bow * math.sin(math.pi * t * 1.6), floor - 64 - t * (floor - 50))
        for side in (-1, 1):
            p = trunk(rng.uniform(.5, .64))
            d.sheet(limb([p + 30j, p + at(side * w * .7, -50), p + at(side * (w * .9 + 30), -120), p + at(side * (w + 60), -200)],
                         [w * .46, w * .36, w * .26, w * .14]), face, rim)
        d.sheet(limb([trunk(t) for t in (0, .08, .2, .4, .6, .8, 1)], [w * s for s in (1.9, 1.3, 1.06, 1, .94, .9, .9)]), face, rim, 3.5)
        for _ in range(7):
            t, aside = rng.uniform(.12, .8), rng.uniform(-.26, .36) * w
            dark.append(leaf(trunk(t) + aside, trunk(t + .1) + aside, w * .07, .03))
        light += [leaf(trunk(t) - w * .36, trunk(t + .13) - w * .36, w * .06, .03) for t in (.22, .52)]
    d.add(dark, '#3a3234', .5)
    d.add(light, '#ffdf9f', .5)

    d.group('lamps')   # on a string from tree to tree
    for a, b, count in ((at(424, 372), at(842, 350), 6), (at(1664, 350), at(1896, 366), 3)):
        string = sagging(a, b, 224)
        d.add(smooth([string(i / 8) for i in range(9)], closed=False), 'none', stroke='#4a4440', stroke_width=3)
        for i in range(count):
            p = string((i + .5) / count)
            d.add(d.blob(p.real, p.imag + 18, 44, 44, 10, 0), d.glow((0, '#fff0a8', .7), (1, '#ffe48a', 0)))
            d.add(d.blob(p.real, p.imag + 18, 10, 13, 10), '#ffe9a0', stroke='#c98f3f', stroke_width=2.5)
            d.add(box(p.real - 5, p.imag + 1, p.real + 5, p.imag + 7), '#7d5a3c')

    d.group('crowns')
    d.add(d.hem(d.wave(60, (1, 24), (2, 30), (3, 22)), 44, 24, -20), d.fade(*RANGE[0][0]), stroke=d.fade(*RANGE[0][1]), stroke_width=3)
    treetops(d, RANGE, SHADE)
    for x, w, lean, _ in trees:
        size = .55 + .45 * w / 80
        for dx, y, rx, ry, tiers in ((-150, 150, 120, 76, [0, 1]), (150, 140, 130, 80, [0, 1, 2]), (10, 95, 170, 88, [0, 1, 2]), (-120, 56, 140, 80, [1, 2, 3])):
            d.cushion(x + lean + dx * size + rng.uniform(-14, 14), y * size + rng.uniform(-12, 12), rx * size, ry * size, tiers, RANGE, 42, .6, SHADE, 8)

    d.group('undergrowth')
    x = 0.
    while x < width - 50:
        r = rng.uniform(80, 140)
        d.cushion(x, floor - rng.uniform(66, 90), r, r * rng.uniform(.46, .66), rng.choice([[0, 1], [0, 1, 2], [0, 1]]), RANGE, 38, .6, SHADE, 8)
        x += r * 1.46
    d.add(d.hem(d.wave(floor - 66, (2, 6), (5, 6), (9, 4)), 44, 22, floor - 44), d.fade('#2f6b54', '#173f3b'))
    d.add(d.hem(d.wave(floor - 34, (2, 5), (5, 5), (9, 4)), 44, 18, floor - 46), '#173f3b')
    x = 30.
    while x < width - 40:
        r = rng.uniform(50, 96)
        d.cushion(x, floor - rng.uniform(38, 48), r, r * rng.uniform(.36, .48), [0] if rng.random() < .6 else [0, 1], RANGE, 31, .5, SHADE, 8)
        x += r * rng.uniform(1.6, 2.3)
    d.add([d.tuft(x, floor - rng.uniform(6, 22), rng.uniform(30, 46), 20, 4, 6) for x in range(20, 2028, 120)], '#2b6450')
    return d


SAND = '#b98f5c'   # marks on the path
FALLEN = '#e8b04c', '#c9803c', '#f2d27a', '#9a6a3a', '#b9c05a'
MOSS = ('#b5d268', '#7cab50'), ('#eef2a0', '#9cc25a', '#557f42')


def ground():
    d = field()
    d.group('clearing')
    d.base('#cdb27e', '#e2cf9f', '#ecdcb2', '#fff7d6')
    d.streaks(40, 380, 900, SAND, .22)
    d.trails(((160, 760, -.35, 8), (880, 500, .3, 7), (1500, 780, -.2, 8)), d.paw(), SAND, .36)
    for x, y, radius in ((520, 520, 130), (1290, 790, 150), (1850, 530, 100)):
        d.flagstones(d.cluster(x, y, radius, 30), 30, ('#dcd3ae', '#d0c8a2', '#e6debc'), '#f6efd4', '#8f6c46')

    d.group('grass')
    far_edge, farther = d.wave(345, (1, 26), (2, 44), (3, 34), (5, 18), (8, 8)), d.wave(175, (1, 20), (2, 26), (4, 26), (7, 10))
    near_edge, nearer = d.wave(925, (1, 24), (2, 40), (3, 36), (5, 20), (8, 7)), d.wave(1095, (1, 20), (3, 30), (4, 20), (7, 9))
    d.bank(far_edge, ((38, '#8f6c46', .2), (20, '#8d623d', .5)))
    d.terrace(far_edge, 'far', d.down(170, 420, '#a3c45c', '#cbdc7a'), '#e6eb9a', '#6b4c30', size=36)
    d.terrace(farther, 'far', d.down(40, 230, '#86b253', '#b4d066'), '#d5e486', DEEP, size=42, strength=.18)
    d.add(d.blades(below(near_edge, -8), 40, 26), '#98b956')
    d.meadow(near_edge, d.down(860, 1120, '#d3df80', '#a9c95f'), 34, 20)
    d.terrace(nearer, 'near', d.down(1050, 1260, '#b9d468', '#93bc56'), '#dde98e', DEEP, size=42, strength=.14)
    d.islands(((170, 470, 62), (800, 800, 70), (1080, 450, 54), (1560, 500, 66), (1780, 830, 58), (380, 850, 46)), *MOSS, '#6b4c30')
    d.islands(((420, 220, 64), (1180, 200, 56), (1700, 250, 60), (620, 1040, 66), (1440, 1030, 60)), *GREEN[2], DEEP)

    d.group('growth')
    d.pebbles(22, below(far_edge, 50), below(far_edge, 130), ('#cdc4a0', '#b9ad8a', '#d9d2b4'), '#f6efd4', '#7d5d3c')
    d.pebbles(20, below(near_edge, -130), below(near_edge, -40), ('#cdc4a0', '#b3b18f', '#d9d2b4'), '#f6efd4', '#7d5d3c')
    for top, low in ((90, below(far_edge, -24)), (below(near_edge, 44), 1210)):
        d.tufts(44, top, low, ('#e3eb96', '#7fae50'))
        d.blossoms(7, top, low, '#fdf6dc', '#f0b94a', '#2f6340')
    d.tufts(14, 440, 860, ('#b4c468',), 24)
    d.toadstools(d.beds(3, 150, 270, (2, 3), 18) + d.beds(3, 1020, 1150, (2, 3), 18), '#e8604a', '#a8253a', '#fff3d8')
    d.litter(84, 100, 1200, FALLEN, '#5a3d22')
    d.dapples(16, 120, 1160, '#fff6b8', .26)
    return d


def verge_far():
    d = far_verge()
    edge = d.wave(440, (1, 14), (2, 20), (3, 14), (5, 10), (8, 5))
    middle, back = d.wave(285, (1, 26), (2, 22), (3, 20), (5, 12), (7, 7)), d.wave(125, (1, 18), (2, 22), (4, 16), (5, 10))
    d.group('bank')
    d.bank(edge, ((50, DEEP, .14), (35, '#4f4a2c', .34), (20, d.down(390, 510, '#54372b', '#8d623d'), 1)))
    d.group('grass')
    d.terrace(edge, 'far', d.down(270, 490, '#6aa04c', '#a5c65c'), '#c9dc78', DEEP, size=40, depth=20)
    d.terrace(middle, 'far', d.down(100, 330, '#437f4b', '#7fb056'), '#93bd60', DEEP, size=46, depth=22, drop=18)
    d.terrace(back, 'far', d.down(-20, 170, '#173f3b', '#24584a', '#4b874f'), '#5b9556', DEEP, size=52, depth=24, drop=20)
    d.group('growth')
    d.tufts(30, below(back, 45), below(middle, -10), ('#66a052', '#4c8a4d'))
    d.tufts(34, below(middle, 50), below(edge, -14), ('#cfe07c', '#86b652'))
    d.blossoms(5, 330, 390, '#fdf6dc', '#f0b94a', '#2f6340')
    d.litter(30, 100, 410, FALLEN, '#3d3a22', 26)
    d.dapples(18, 180, 400, '#fff1a0')
    return d


def verge_near():
    d = near_verge()
    first, second, third = near_edges(d)
    d.group('grass')
    d.add(d.blades(below(first, -9), 48, 22), '#5f9548')
    d.meadow(first, d.down(10, 200, '#8fbb55', '#72a74e'), 42, 16)
    d.meadow(second, d.down(170, 370, '#5c9a4e', '#3f8150'), 54, 13)
    d.meadow(third, d.down(340, 520, '#32704c', '#173f3b'), 66, 15)
    d.group('growth')
    d.tufts(34, below(first, 40), below(second, -36), ('#c3d974', '#5f9a4c'))
    d.tufts(26, below(second, 40), below(third, -44), ('#7db056', '#356f4a'), 38)
    d.tufts(14, below(third, 50), 530, ('#37744b',), 44)
    d.blossoms(6, 110, 320, '#fdf6dc', '#f0b94a', '#2f6340')
    d.litter(26, 80, 400, FALLEN, '#3d3a22', 28)
    return d


def tuft():
    return grass_tuft('#5f9a4c', '#86b652', '#c3d974')


def flowers():
    return wildflowers('#4c8c4b', '#86b652', '#fffaea', '#c9b98a', '#f0b94a')


# ==================================================================== props: foot at the bottom centre

def tree_oak():
    d = Drawing(5, digits=1)
    d.group('crown_back')
    for x, y, rx, ry in ((160, 350, 130, 95), (520, 345, 130, 100), (340, 310, 200, 120), (500, 200, 120, 95), (180, 205, 120, 95)):
        d.cushion(x, y, rx, ry, [0], GREEN, 34)
    d.group('trunk')
    face, rim = wood(d)
    d.sheet(limb(points('322,540 262,455 212,400 150,345'), [56, 40, 28, 16]), face, rim)
    d.sheet(limb(points('352,550 420,470 462,410 510,335'), [56, 38, 28, 14]), face, rim)
    d.sheet(smooth(points('296,300 290,400 284,500 290,590 282,660 254,716 196,752 160,772 222,776 280,764 318,778 362,764 410,778 486,778 520,770 458,744 '
                          '414,700 396,640 392,560 398,480 412,400 396,300')), face, rim, 3.5)
    grain(d, ((312, 640, -4, 110), (334, 720, -6, 90), (372, 700, 2, 120), (306, 740, -22, 60), (352, 600, 6, 80), (330, 500, 0, 70), (380, 540, 6, 90),
              (400, 742, -14, 60), (270, 748, 14, 44)))
    grain(d, ((298, 600, 2, 110), (292, 520, 4, 80)), '#e8b878', 4)
    d.group('hollow')   # somebody lives here
    d.add(d.blob(344, 560, 33, 42, 10), '#5a3a30')
    d.add(d.blob(341, 557, 32, 41, 10), '#d19d66')
    d.add(d.blob(345, 562, 26, 35, 10), '#2c1d2b')
    for x in (335, 357):
        d.add(d.blob(x, 558, 8.5, 9, 8, 0), '#ffe9a0')
        d.add(d.blob(x + 1.5, 559, 4.6, 5.8, 8, 0), '#3a2233')
        d.add(d.blob(x, 556, 2, 2, 6, 0), '#ffffff')
    d.group('crown')
    for x, y, rx, ry, tiers, size in ((540, 318, 132, 85, [1, 2], 34), (330, 272, 160, 92, [1, 2], 34), (448, 180, 140, 105, [1, 2, 3], 34),
                                      (136, 318, 118, 86, [1, 2, 3], 32), (248, 146, 170, 122, [1, 2, 3], 36)):
        d.cushion(x, y, rx, ry, tiers, GREEN, size, shadow=SHADE)
    sprigs(d, 240, 130, 120, 70, 3, 20, '#eef0a0')
    sprigs(d, 130, 310, 70, 40, 2, 17, '#eef0a0')
    d.group('foot')
    d.cushion(214, 766, 46, 30, [1, 2, 3], GREEN, 14, .4, SHADE, 5)
    d.cushion(258, 772, 26, 17, [1, 2], GREEN, 11, .4, SHADE, 4)
    grass(d, ((168, 779, 36), (300, 779, 30), (426, 779, 34), (506, 779, 40)))
    d.stand(340, 780, 300)
    return d


def tree_home():
    d = Drawing(31)
    d.group('crown_back')
    for x, y, rx, ry in ((150, 330, 130, 90), (510, 330, 130, 95), (330, 290, 210, 120), (490, 190, 120, 95), (180, 195, 120, 95)):
        d.cushion(x, y, rx, ry, [0], HAZEL, 34)
    d.group('trunk')
    face, rim = wood(d)
    d.sheet(limb(points('250,560 190,470 150,400 110,340'), [70, 44, 28, 14]), face, rim)
    d.sheet(limb(points('410,540 480,450 520,390 560,330'), [64, 42, 28, 14]), face, rim)
    d.sheet(smooth(points('270,300 250,400 226,490 204,580 196,670 184,750 140,812 84,850 160,854 236,846 300,858 372,850 440,858 520,852 584,848 520,806 '
                          '478,746 464,660 452,570 430,480 416,390 400,300')), face, rim, 3.5)
    grain(d, ((232, 600, 4, 110), (220, 740, 2, 80), (440, 700, 0, 120), (428, 560, -6, 90), (268, 500, 6, 80), (388, 470, -2, 80), (190, 820, 20, 50),
              (500, 826, -24, 54), (452, 800, -8, 60)))
    grain(d, ((216, 660, 4, 110), (246, 480, 8, 80)), '#efc385')
    d.group('door')
    d.sheet(arch(322, 838, 74, 190), d.fade('#a9713f', '#5d3a30'), d.fade('#e3ae6e', '#5d3a30', '#3a2328'), 3, INK, 8, .4)
    d.add(arch(322, 838, 58, 170), d.fade('#4f8a86', '#2d5661'))
    d.add(arch(319, 838, 54, 166), d.fade('#7fb8a4', '#3f7879'))
    d.add([box(x, 690, x + 2, 838) for x in (288, 306, 330, 350)], '#2d5661', .6)
    d.add([box(266, y, 300, y + 7) for y in (716, 794)], '#d8a24a')
    d.add(d.blob(362, 770, 6, 6, 8), '#f3c969')
    d.group('steps')
    for y, w, colour in ((852, 112, '#c4bd98'), (842, 88, '#dcd6b3')):
        d.sheet(d.blob(322, y, w, 11, 12), colour, d.fade('#f6f1d2', '#b4ab86', '#6f6a58'), 2.5, INK, 5)
    d.group('glow')
    for x, y, r in ((356, 520, 90), (250, 622, 62), (321, 728, 44), (150, 520, 70)):
        d.add(d.blob(x, y, r, r, 12, 0), d.glow((0, '#ffe48a', .55), (1, '#ffe48a', 0)))
    d.group('windows')
    for x, y, s in ((356, 520, 1.1), (250, 622, .72), (321, 728, .56)):
        window(d, x, y, s)
    d.add([d.tuft(x, 562, 18, 9, 4, 4) for x in (332, 346, 360, 374, 386)], '#6ba352')
    d.add([d.blob(x, y, 5, 5, 7) for x, y in ((334, 548), (350, 544), (366, 547), (382, 543))], '#fff4dc')
    d.group('crown')
    for x, y, rx, ry, tiers, size in ((520, 300, 130, 80, [1, 2], 34), (330, 262, 150, 80, [1, 2], 34), (440, 170, 150, 105, [1, 2, 3], 34),
                                      (130, 300, 115, 84, [1, 2, 3], 32), (250, 140, 170, 118, [1, 2, 3], 36)):
        d.cushion(x, y, rx, ry, tiers, HAZEL, size, shadow=SHADE)
    d.group('lantern')
    d.add(Path([('M', at(150, 392)), ('L', at(150, 488))]), 'none', stroke='#4a3030', stroke_width=3)
    lamp(d, 150, 488, .62)
    d.group('foot')
    d.cushion(140, 844, 50, 34, [1, 2, 3], HAZEL, 15, .4, SHADE, 5)
    d.cushion(188, 850, 28, 19, [1, 2], HAZEL, 12, .4, SHADE, 4)
    grass(d, ((84, 859, 36), (196, 859, 34), (232, 859, 24), (430, 859, 30), (476, 859, 38), (580, 859, 36)))
    d.stand(322, 860, 430)
    return d


def tree_butterleaf():
    d = Drawing(14)
    d.group('crown_back')
    for x, y, rx, ry in ((150, 260, 105, 80), (350, 250, 110, 85), (250, 170, 130, 95)):
        d.cushion(x, y, rx, ry, [0], BUTTER, 28)
    d.group('trunk')
    face = d.fade('#fbf0d4', '#dcc7a4', '#a58a78', x1=0, x2=1, y2=.05)
    rim = d.fade('#fffbe8', '#c9b08e', '#6d5450', x1=0, x2=1, y2=.1)
    d.sheet(limb(points('250,480 196,380 150,300'), [26, 18, 9]), face, rim)
    d.sheet(limb(points('262,430 310,350 352,270'), [24, 16, 8]), face, rim)
    d.sheet(smooth(points('246,200 238,330 226,450 226,560 234,660 222,722 188,756 240,752 266,758 308,756 280,724 274,660 266,560 268,450 274,330 266,200')),
            face, rim)
    d.add([leaf(at(x, y), at(x + length, y + d.rng.uniform(-3, 3)), 7) for x, y, length in (
        (236, 700, 26), (270, 660, -20), (232, 610, 22), (267, 570, -18), (227, 530, 20), (266, 490, -22), (230, 440, 18), (271, 400, -16), (236, 360, 16))],
        '#5b4347', .85)
    d.group('crown')
    for x, y, rx, ry, tiers, size in ((372, 240, 100, 70, [1, 2], 28), (232, 250, 110, 66, [1, 2], 28), (330, 140, 112, 86, [1, 2, 3], 30),
                                      (118, 232, 92, 68, [1, 2, 3], 27), (190, 116, 124, 92, [1, 2, 3], 30)):
        d.cushion(x, y, rx, ry, tiers, BUTTER, size, shadow='#6b3f2e')
    sprigs(d, 170, 104, 90, 52, 3, 17, '#fffbd8')
    d.add([leaf(at(x, y), at(x + dx, y + dy), 8, .1) for x, y, dx, dy in ((96, 340, 8, 18), (392, 352, -10, 16), (330, 420, 12, 14), (140, 430, -8, 17))], '#f0c75c')
    d.group('foot')
    grass(d, ((196, 759, 34), (300, 759, 38), (250, 759, 22)))
    d.stand(248, 760, 120)
    return d


def tree_fir():
    d = Drawing(9)
    d.group('trunk')
    d.sheet(smooth(points('188,560 186,640 176,690 150,716 206,714 240,718 276,716 244,690 234,640 232,560')), *wood(d, old=True))
    grain(d, ((200, 690, 0, 60), (220, 700, 0, 50)))
    d.group('tiers')   # skirts with hanging tips
    for k, (y, w, h) in enumerate(((560, 196, 170), (462, 172, 160), (366, 146, 150), (276, 116, 140), (192, 86, 130), (112, 56, 104))):
        x, count, tier = 210 + (6 if k % 2 else -4), 11 - k, min(k, 1 + (k > 2))
        left, right, top = at(x - w, y + d.rng.uniform(-4, 8)), at(x + w, y + d.rng.uniform(-4, 8)), at(x + 6, y - h)
        skirt, a = Path([('M', top), ('C', top + at(-w * .2, h * .45), left + at(w * .42, -h * .18), left)]), left
        for i in range(count):
            t = (i + 1) / count
            b = left + (right - left) * t + 1j * math.sin(math.pi * t) * h * .2
            tip = (a + b) / 2 + at((t - .5) * 10, h * .17 * d.rng.uniform(.8, 1.3))
            skirt += [('C', a + at(2, h * .1), tip + at(-8, -6), tip), ('C', tip + at(8, -6), b + at(-2, h * .1), b)]
            a = b
        skirt += [('C', right + at(-w * .42, -h * .18), top + at(w * .2, h * .45), top), ('Z',)]
        face, rim = GREEN[tier]
        d.sheet(skirt, d.fade(*face, x1=.2, x2=.7), d.fade(*rim, x1=.2), 3.5, SHADE, 13, .34)
        d.add(Path([('M', top + at(-3, 10)), ('C', top + at(-w * .22, h * .5), left + at(w * .5, -h * .12), left + at(w * .16, 2)),
                    ('C', left + at(w * .5, h * .02), top + at(-w * .06, h * .62), top + at(-3, 10)), ('Z',)]), d.fade(*GREEN[tier + 1][0], x1=.2, x2=.7), .75)
        grain(d, [(x + w * s, y + h * .02 + math.cos(s * 1.5) * h * .12, -w * s * .25, h * .3) for s in (-.45, -.15, .2, .5)], '#2b6a4c', 7)
    d.group('foot')
    grass(d, ((150, 719, 34), (272, 719, 38), (214, 719, 24)))
    d.stand(210, 720, 180)
    return d


def bush_round():
    d = Drawing(3)
    d.group('leaves')
    d.cushion(96, 160, 86, 70, [0, 1], GREEN, 24, .9)
    for x, y, rx, ry, tiers, size, under in ((232, 160, 80, 66, [0, 1], 24, .9), (160, 120, 104, 92, [1, 2, 3], 26, .9), (70, 190, 58, 44, [1, 2, 3], 20, .8),
                                             (250, 192, 60, 42, [1, 2], 20, .8)):
        d.cushion(x, y, rx, ry, tiers, GREEN, size, under, SHADE)
    d.group('foot')
    grass(d, ((40, 229, 30), (110, 229, 24), (200, 229, 28), (286, 229, 30)))
    d.stand(160, 230, 300)
    return d


def bush_blossom():
    d = Drawing(21)
    d.group('leaves')
    d.cushion(84, 140, 76, 62, [0, 1], HAZEL, 22, .9)
    d.cushion(212, 130, 80, 70, [0, 1, 2], HAZEL, 22, .9, SHADE)
    d.cushion(136, 150, 94, 66, [1, 2, 3], HAZEL, 23, .85, SHADE)
    d.group('blossom')
    places = ((70, 112, 9), (104, 134, 11), (146, 112, 9), (92, 168, 10), (150, 160, 11), (196, 96, 10), (232, 120, 11), (212, 150, 9), (184, 176, 9),
              (58, 150, 8), (250, 158, 8), (124, 186, 8))
    petals = []
    for x, y, r in places:
        turn = d.rng.random()
        for k in range(5):
            p = at(x, y) + cmath.rect(r * .8, k * math.tau / 5 + turn)
            petals.append(d.blob(p.real, p.imag, r * .62, r * .62, 6))
    d.add([p.moved(2, 4) for p in petals], SHADE, .35)
    d.add(petals, '#fff4dc')
    d.add([d.blob(x, y, r * .42, r * .42, 6) for x, y, r in places], '#efb548')
    d.group('foot')
    grass(d, ((40, 209, 28), (140, 209, 24), (262, 209, 30)))
    d.stand(150, 210, 280)
    return d


def toadstool(d, x, y, h, w, lean, spots, thick=1.):
    """The region's accent: nothing else is red."""
    red, edge = d.fade('#ff7a55', '#e2423b', '#a8253a', x1=.15, x2=.8), d.fade('#ffd0a0', '#e2453c', '#6e1a34', x1=.15, x2=.8)
    stem, rim = d.fade('#fff6dc', '#ecd3a6', '#ab8268', x1=0, x2=1, y2=.1), d.fade('#fffdf0', '#d9b98c', '#7a5650', x1=0, x2=1, y2=.1)
    head, ruff = at(x + lean, y - h * .98), at(x + lean * .66, y - h * .66)

    def h_(dx, dy):
        return head + at(dx, dy) * w

    def r_(dx, dy):
        return ruff + at(dx * thick, dy) * w
    s = w * thick
    d.sheet(smooth([at(x - s * .24, y), at(x - s * .2, y - h * .25), at(x + lean - s * .13, y - h * .9), at(x + lean + s * .13, y - h * .9),
                    at(x + s * .19, y - h * .25), at(x + s * .25, y), at(x, y + w * .04)]), stem, rim, 2.5)
    skirt, a = Path([('M', r_(-.15, -.02)), ('C', r_(-.08, -.07), r_(.08, -.07), r_(.15, -.02)), ('C', r_(.17, .05), r_(.2, .08), r_(.24, .12))]), r_(.24, .12)
    for i in range(1, 6):
        b = r_(.24 - .096 * i, .12 + .035 * math.sin(math.pi * i / 5))
        skirt.append(('C', a + at(-.01, .055) * w, b + at(.01, .055) * w, b))
        a = b
    skirt += [('C', r_(-.2, .08), r_(-.17, .05), r_(-.15, -.02)), ('Z',)]
    d.sheet(skirt, d.fade('#fffaea', '#e8cda0'), rim, 2, '#7a4a42', 6, .35)
    d.add(d.blob(head.real, head.imag, w * .47, w * .13, 14, 0), '#c99a76')   # gills
    d.add([leaf(h_(.05 * i, -.02), h_(.088 * i, .1 * math.cos(i * .28)), 2.2) for i in range(-5, 6)], '#8c5a4f', .6)
    d.sheet(Path([('M', h_(-.52, .03)), ('C', h_(-.56, -.3), h_(-.3, -.62), h_(-.02, -.64)), ('C', h_(.3, -.64), h_(.58, -.3), h_(.52, .03)),
                  ('C', h_(.44, .1), h_(.28, -.02), h_(0, -.03)), ('C', h_(-.28, -.02), h_(-.44, .1), h_(-.52, .03)), ('Z',)]), red, edge)
    d.add(Path([('M', h_(-.42, -.1)), ('C', h_(-.42, -.34), h_(-.26, -.53), h_(-.06, -.56)), ('C', h_(-.2, -.46), h_(-.32, -.3), h_(-.42, -.1)), ('Z',)]),
          '#ffc59b', .6)
    for dx, dy, r, flat in spots:
        p = h_(dx, dy)
        d.add(d.blob(p.real + 1.5, p.imag + 2.5, w * r, w * r * flat, 9, .05), '#8c1f34', .45)
        d.add(d.blob(p.real, p.imag, w * r, w * r * flat, 9, .05), '#fff3d8')


def mushrooms():
    d = Drawing(7, digits=1)
    for name, x, y, h, w, lean, spots in (
            ('right', 216, 240, 110, 104, 10, ((-.2, -.4, .085, .75), (.1, -.5, .06, .6), (.12, -.25, .1, .85), (.38, -.2, .055, 1.2), (-.36, -.14, .05, 1.1))),
            ('tall', 118, 242, 176, 158, -8, ((-.22, -.42, .085, .7), (.08, -.53, .055, .55), (.02, -.27, .105, .85), (.31, -.36, .07, .9), (.42, -.1, .045, 1.3),
                                              (-.4, -.13, .06, 1.15), (-.16, -.1, .045, .8), (.22, -.1, .05, .8))),
            ('small', 186, 246, 50, 58, 6, ((-.15, -.38, .1, .7), (.2, -.3, .09, .9))),
            ('smallest', 42, 246, 42, 46, -5, ((-.1, -.4, .1, .7), (.22, -.26, .08, .9)))):
        d.group(name)
        toadstool(d, x, y, h, w, lean, spots)
    d.group('foot')
    grass(d, ((18, 249, 24), (80, 249, 34), (150, 249, 28), (246, 249, 34), (280, 249, 22)))
    d.stand(146, 250, 240)
    return d


def home_toadstool():
    d = Drawing(23)
    d.group('house')
    toadstool(d, 340, 640, 440, 600, 14, ((-.2, -.4, .085, .75), (.1, -.5, .07, .6), (.14, -.25, .1, .85), (.38, -.18, .06, 1.1), (-.38, -.14, .055, 1.1),
                                          (-.08, -.16, .05, .8), (-.04, -.57, .04, .5), (.3, -.38, .045, .9)), thick=1.75)
    d.group('door')
    d.sheet(arch(336, 634, 62, 164), d.fade('#a9713f', '#5d3a30'), d.fade('#e3ae6e', '#5d3a30', '#3a2328'), 3, INK, 8, .4)
    d.add(arch(336, 634, 48, 146), d.fade('#4f8a86', '#2d5661'))
    d.add(arch(333, 634, 45, 143), d.fade('#7fb8a4', '#3f7879'))
    d.add([box(x, 506, x + 2, 634) for x in (308, 326, 344, 360)], '#2d5661', .6)
    d.add(d.blob(368, 574, 6, 6, 8), '#f3c969')
    d.group('glow')
    for x, y, r in ((336, 398, 70), (438, 520, 56), (214, 132, 70)):
        d.add(d.blob(x, y, r, r, 12, 0), d.glow((0, '#ffe48a', .55), (1, '#ffe48a', 0)))
    d.group('windows')
    for x, y, s in ((336, 398, .74), (440, 520, .66), (214, 132, .8)):
        window(d, x, y, s)
    d.group('lantern')
    d.add(Path([('M', at(120, 250)), ('L', at(120, 300))]), 'none', stroke='#4a3030', stroke_width=3)
    lamp(d, 120, 300, .6)
    d.group('foot')
    d.cushion(176, 632, 44, 30, [1, 2, 3], GREEN, 14, .4, SHADE, 5)
    d.cushion(520, 634, 40, 27, [1, 2, 3], GREEN, 13, .4, SHADE, 5)
    grass(d, ((140, 649, 34), (236, 649, 28), (430, 649, 30), (478, 649, 36), (566, 649, 30)))
    d.stand(340, 650, 400)
    return d


def stump():
    d = Drawing(12, digits=1)
    face, rim = wood(d)
    d.group('body')
    d.sheet(smooth(points('66,80 70,130 58,174 22,212 8,226 60,222 104,216 140,228 186,218 232,226 300,226 282,208 250,172 244,126 250,78 160,60')), face, rim, 3.5)
    grain(d, ((92, 196, 2, 80), (120, 206, 0, 60), (150, 200, 4, 84), (186, 204, -2, 70), (214, 190, 2, 86), (236, 200, -10, 50), (60, 208, 16, 34)))
    grain(d, ((80, 176, 4, 70),), '#efc385')
    d.group('rings')
    d.sheet(d.blob(158, 78, 95, 33, 18, .02), '#8a5d3c', rim)
    d.add(d.blob(157, 76, 86, 28.5, 18, .02), d.fade('#ffe9b8', '#e3b77c'))
    for k, (rx, ry) in enumerate(((70, 22.5), (53, 17), (37, 11.5), (21, 6.5), (8, 2.6))):
        d.add(d.blob(154 - k, 75, rx, ry, 14), 'none', stroke='#c08a54', stroke_width=2.4 if k % 2 else 3.2)
    d.add([leaf(at(158, 76), at(236, 84), 3), leaf(at(150, 74), at(120, 55), 3)], '#a8703f', .8)
    d.group('shelves')
    for x, y, w in ((222, 118, 34), (236, 142, 28), (214, 160, 22)):
        d.sheet(Path([('M', at(x - w, y)), ('C', at(x - w * .8, y - w * .5), at(x + w * .7, y - w * .55), at(x + w, y)),
                      ('C', at(x + w * .6, y + w * .3), at(x - w * .6, y + w * .3), at(x - w, y)), ('Z',)]),
                d.fade('#fff0c8', '#dba766'), d.fade('#fffbe4', '#c98f55', '#7d4f3c'), 2.5, INK, 6, .4)
    d.group('sprout')
    d.add(limb(points('112,72 110,50 116,30'), [5, 4.4, 3]), '#6ba352')
    for tip, bend, colour in ((at(70, 14), .14, '#a9d468'), (at(156, 6), -.14, '#86bf58')):
        d.add(leaf(at(116, 32), tip, 17, bend), colour, stroke='#3f7d45', stroke_width=2)
    d.group('foot')
    moss(d, '50,86 68,72 96,78 120,94 116,108 104,104 98,130 86,116 76,142 66,118 54,110')
    moss(d, '16,222 36,202 58,182 72,180 78,196 62,212 44,224', 12)
    grass(d, ((20, 229, 28), (120, 229, 26), (172, 229, 22), (262, 229, 30), (300, 229, 34)))
    d.stand(160, 230, 260)
    return d


def stones():
    d = Drawing(17, digits=1)
    face, rim = d.fade('#d5d3b6', '#98a08a', '#5f6f68', x1=.1, x2=.8), d.fade('#fbf6d8', '#98a08a', '#3c4f50', x1=.1, x2=.8)
    d.group('rocks')
    for outline, lit, dark in (
            ('150,226 142,150 164,82 206,40 252,52 292,104 312,170 318,226', '164,92 206,48 240,58 214,92 176,128 158,146', '262,70 290,108 308,172 312,222 262,222 274,160'),
            ('20,226 26,170 54,128 98,116 140,132 166,180 172,226', '34,172 58,134 98,122 122,130 92,150 54,180', '136,138 162,182 168,222 128,222 138,180'),
            ('186,228 194,196 220,178 256,184 278,206 284,228', '200,198 222,184 244,186 226,198 208,208', '258,190 274,208 280,226 248,226')):
        d.sheet(smooth(points(outline), pull=.11), face, rim, 3.5, '#1f3436', 8, .35)
        d.add(smooth(points(lit), pull=.08), '#ece8c8', .75)
        d.add(smooth(points(dark), pull=.08), '#3f5657', .4)
    d.group('carving')
    spiral = [at(222, 132) + cmath.rect(3.2 + 1.7 * i, i * .51) for i in range(18)]
    d.add(smooth([p + at(1.5, 2) for p in spiral], closed=False), 'none', .8, stroke='#f3efd0', stroke_width=5, stroke_linecap='round')
    d.add(smooth(spiral, closed=False), 'none', stroke='#536866', stroke_width=5, stroke_linecap='round')
    d.group('moss')
    moss(d, '158,88 178,56 206,32 238,36 262,52 256,70 236,62 220,80 200,72 188,96 174,90', 14)
    moss(d, '40,136 66,116 100,106 132,118 130,134 104,132 88,146 66,138 52,152')
    d.group('foot')
    grass(d, ((16, 229, 30), (90, 229, 22), (176, 229, 34), (300, 229, 28), (328, 229, 36)))
    d.stand(168, 230, 300)
    return d


def lantern():
    d = Drawing(19, digits=1)
    face, rim = wood(d)
    d.group('post')
    d.sheet(smooth(points('60,438 66,380 58,300 64,200 58,110 72,50 116,22 160,26 184,50 178,72 166,58 142,46 112,52 90,80 84,130 88,210 82,300 92,380 104,438 82,434')),
            face, rim)
    grain(d, ((74, 400, -2, 90), (80, 280, 2, 90), (70, 190, 0, 70), (78, 110, 6, 40)))
    grain(d, ((67, 330, -2, 80),), '#efc385', 4)
    d.sheet(limb(points('80,170 104,140 130,110 150,62'), [11, 10, 9, 7]), face, rim, 2.5)
    d.group('glow')
    d.add(d.blob(172, 150, 110, 110, 14, 0), d.glow((0, '#ffe99a', .75), (.4, '#ffdc80', .32), (1, '#ffd070', 0)))
    d.group('lamp')
    d.add(Path([('M', at(176, 60)), ('L', at(172, 92))]), 'none', stroke='#4a3030', stroke_width=3.5)
    lamp(d, 172, 96, .92)
    d.group('foot')
    d.add([leaf(at(x, y), at(x + dx, y + dy), 12, .05) for x, y, dx, dy in (
        (72, 230, -24, 6), (86, 250, 24, 4), (66, 272, -24, 8), (84, 300, 26, 6), (70, 322, -26, 8), (88, 344, 24, 8), (72, 206, -20, -2))],
        d.fade('#a9d468', '#4b8f52'), stroke='#2d6244', stroke_width=2)
    moss(d, '48,420 64,400 88,394 108,410 112,434 78,436', 12)
    grass(d, ((40, 439, 34), (84, 439, 24), (124, 439, 36)))
    d.stand(82, 440, 70)
    return d


def signpost():
    d = Drawing(27, digits=1)
    d.group('post')
    d.sheet(smooth(points('128,388 132,300 126,200 130,110 136,52 152,44 166,54 168,120 164,200 170,300 178,388 152,384')), *wood(d))
    grain(d, ((146, 370, -2, 90), (156, 250, 0, 60), (144, 110, 4, 40)))
    d.group('boards')
    for outline in ('46,96 52,70 130,74 226,66 272,98 232,134 130,128 50,134 54,114', '258,164 252,186 258,212 170,214 76,218 34,188 74,158 160,162'):
        d.sheet(smooth(points(outline), pull=.05), d.fade('#e9bd7e', '#b27b4b', '#7d4f3a', x1=.1, x2=.9), d.fade('#fff0c4', '#b27b4b', '#53312e', x1=.1, x2=.9),
                3.5, INK, 9, .4)
    grain(d, ((70, 112, 70, 2), (150, 88, 60, -2), (170, 120, 50, 2), (96, 174, 66, 0), (120, 206, 80, 0), (206, 180, 36, 2)), '#8a5737', 4)
    d.group('carvings')   # a paw on one board, an acorn on the other
    d.add([d.blob(204, 106, 13, 10.5)] + [d.blob(204 + x, 98 + y, 5, 6.2, 8) for x, y in ((-17, -1), (-7, -10), (6, -10), (16, -2))], '#6b3f30')
    d.add([smooth(points('94,192 104,190 114,192 112,204 104,212 96,204')), smooth(points('90,188 96,178 104,175 112,178 118,188 104,187'))], '#6b3f30')
    d.add(limb(points('104,177 105,171 109,167'), [4, 3.6, 3]), '#6b3f30')
    nails = ((146, 86), (148, 116), (150, 176), (148, 202))
    d.add([d.blob(x, y, 3.4, 3.4, 7) for x, y in nails], '#53312e')
    d.add([d.blob(x - 1, y - 1, 1.3, 1.3, 7) for x, y in nails], '#fff0c4')
    d.group('bird')
    d.sheet(smooth(points('128,40 120,24 128,8 144,4 158,10 166,24 184,34 198,34 180,44 160,48 142,48')), d.fade('#a5c8c0', '#5d8f93'),
            d.fade('#f3f6dc', '#5d8f93', '#335a66'), 2.5)
    d.add(smooth(points('128,38 124,26 134,24 146,34 150,46 138,47')), '#fff0cf')
    d.add(smooth(points('148,24 164,26 186,36 164,42 150,36')), '#47767f')
    d.add(smooth(points('122,20 110,23 122,27')), '#efac45')
    d.add(d.blob(133, 17, 4, 4.4, 8), '#2c2433')
    d.add(d.blob(131.8, 15.6, 1.4, 1.4, 7), '#ffffff')
    d.group('foot')
    moss(d, '112,372 128,352 150,346 176,358 190,382 150,386')
    grass(d, ((104, 389, 38), (150, 389, 24), (200, 389, 40)))
    d.stand(152, 390, 90)
    return d


def fern():
    d = Drawing(33, digits=1)
    d.group('fronds')
    for tip, lift, width, upper, lower, rib in (
            ('60,60', 50, 26, '#3f8250', '#2a6146', '#2f6846'), ('282,52', 54, 26, '#3f8250', '#2a6146', '#2f6846'), ('170,14', 10, 26, '#4f944f', '#35744b', '#3a7a4c'),
            ('14,136', 96, 30, '#6fae55', '#458a4d', '#dbe98a'), ('326,130', 96, 30, '#62a352', '#3c7f4b', '#cfe07e'), ('104,34', 40, 30, '#9ccb60', '#5fa053', '#f3f2a6'),
            ('238,30', 40, 30, '#8cc05c', '#53964f', '#e9ee98'), ('40,196', 80, 24, '#86ba58', '#4f934f', '#e9ee98'), ('300,196', 80, 24, '#7cb255', '#488b4d', '#dbe98a')):
        tip = points(tip)[0]
        up, low, stalk = frond(d, at(170 + (tip.real - 170) * .06, 216), tip, lift, width, 15)
        d.add([p.moved(4, 7) for p in up + low], SHADE, .28)
        d.add(low, lower)
        d.add(up, upper)
        d.add(stalk, rib)
    d.stand(170, 220, 200)
    return d


# ==================================================================== front leaves: they pass close to the eye, dark, with a lit edge

def front_fern():
    d = Drawing(3)
    d.group('fronds')
    fern_fronds(d, at(150, 430), .08, (
            ('20,150', 60, 46, 14, '#1d5246', '#123b39', '#2f6f50'), ('320,120', 90, 50, 15, '#1d5246', '#123b39', '#2f6f50'),
            ('180,70', 30, 50, 15, '#2a6b4d', '#184a41', '#6fae5a'), ('440,250', 150, 52, 16, '#3a8053', '#1f5646', '#cfe67c'),
            ('-60,250', 130, 48, 14, '#2a6b4d', '#184a41', '#6fae5a'), ('380,370', 130, 44, 14, '#2f7350', '#194c42', '#a9d468')), NIGHT, (6, 10), .35)
    d.stand(150, 420, 0)
    return d


def front_leaves():
    d = Drawing(3)

    def long_leaf(tip, tier, width, bend):
        foot = at(280 + (tip.real - 280) * .18, 372)
        along = tip - foot
        side = along * 1j / abs(along)
        bow = side * bend * abs(along)

        def edge(q):
            return foot + along * .16 + side * width * q * .85 + bow * .5, foot + along * .62 + side * width * q * .8 + bow * 1.3
        (a, b), (c, e), (f, g) = edge(1), edge(-1), edge(.03)
        face, rim = FRONT[tier]
        d.sheet(Path([('M', foot), ('C', a, b, tip), ('C', e, c, foot), ('Z',)]), d.fade(*face, x1=.2, x2=.7), d.fade(*rim, x1=.2), 3.5, NIGHT, 10, .42)
        d.add(Path([('M', foot), ('C', f, g, tip), ('C', e, c, foot), ('Z',)]), '#0b2b2b', .22)
        for q in (-.6, -.3, 0, .3, .6):
            d.add(Path([('M', foot), ('C', *edge(q), tip)]), 'none', .5 if q else .9, stroke=('#3f8a5b', '#7cb55c', '#c2dc74')[tier], stroke_width=2 if q else 3.4)

    d.group('leaves_back')
    for x, y, width, bend in ((170, 96, 74, -.05), (396, 80, 74, .05), (70, 170, 76, -.12), (500, 160, 76, .12), (280, 60, 72, .02)):
        long_leaf(at(x, y), 0, width, bend)
    d.group('bells')
    for side, x in ((-1, 250), (1, 318)):
        stalk = [at(x, 370), at(x + side * 10, 250), at(x + side * 34, 150), at(x + side * 96, 100), at(x + side * 176, 124)]
        d.add(limb(stalk, [8, 7, 6, 5, 3]), '#86bf58')
        line = sampled(smooth(stalk, closed=False), 10)
        for place, drop, size in ((21, 20, .98), (26, 15, .9), (31, 19, .82), (36, 14, .74), (40, 17, .66)):
            p = line[place]
            end = p + at(side * 5, drop)
            d.add(Path([('M', p), ('C', p + at(side * 5, 4), end - 6j, end)]), 'none', stroke='#86bf58', stroke_width=2.6)

            def bell(text):
                return [end - 2j + q * size for q in points(text)]
            d.sheet(Path([('M', bell('0,0')[0]), *(('C', *bell(curve)) for curve in (
                '-13,0 -17,12 -16,22', '-17,27 -20,29 -23,30', '-16,35 -11,33 -8,29', '-5,36 5,36 8,29', '11,33 16,35 23,30', '20,29 17,27 16,22', '17,12 13,0 0,0')), ('Z',)]),
                d.fade('#fffdf0', '#e9e2bd', '#a9b48f', x1=.1, x2=.9), None, 3, NIGHT, 7, .4)
    d.group('leaves')
    for x, y, tier, width, bend in ((24, 250, 1, 78, -.2), (538, 246, 1, 78, .2), (120, 206, 1, 76, -.1), (446, 202, 1, 76, .1), (206, 168, 2, 72, -.05), (356, 178, 2, 74, .07),
                                    (74, 318, 2, 62, -.2), (492, 316, 2, 62, .2), (284, 214, 2, 70, .02)):
        long_leaf(at(x, y), tier, width, bend)
    d.stand(280, 360, 0)
    return d


def front_branch():
    """Hangs from the upper edge of the view."""
    d = Drawing(6)
    rng, face, rim = d.rng, d.fade('#7d5a45', '#3b2a30'), d.fade('#f0c78a', '#4a3535', '#20181f')

    def broad_leaf(foot, tip, tier, bend=0.):
        along = tip - foot
        side = along * 1j / abs(along)
        width, bow = abs(along) * .56, side * bend * abs(along)

        def p(up, out, bowed):
            return foot + along * up + side * width * out + bow * bowed
        paint, light = FRONT[tier]
        d.sheet(Path([('M', foot), ('C', p(.02, .62, .4), p(.52, .74, 1), p(.8, .2, .7)), ('C', p(.88, .08, .5), p(.95, .03, .2), tip),
                      ('C', p(.93, -.05, .3), p(.84, -.12, .6), p(.76, -.26, .7)), ('C', p(.48, -.74, 1), p(.02, -.62, .4), foot), ('Z',)]),
                d.fade(*paint, x1=.2, x2=.7), d.fade(*light, x1=.2), 3, NIGHT, 7, .4)
        veins = [leaf(foot, p(.93, 0, .2), width * .035 + 1.2, bend * .4)]
        for q in (.14, .29, .44, .59):
            reach = .43 * math.sin(math.pi * (.2 + .62 * q))
            veins += [leaf(p(q, 0, 2.6 * q * (1 - q)), p(q + .15, out * reach, 2.6 * q * (1 - q)), width * .022 + .8, -.06 * out) for out in (-1, 1)]
        d.add(veins, ('#3f8a5b', '#7cb55c', '#c2dc74', '#f3f2a6')[tier], .75)

    def twig(outline, count, size, tiers, width):
        line = points(outline)
        path = sampled(smooth(line, closed=False), 10)
        behind, before = [], []
        for i in range(count):
            place = int((i + .6) / count * (len(path) - 1))
            p, out = path[place], 1 if i % 2 else -1
            turn = cmath.phase(path[min(len(path) - 1, place + 2)] - p) + out * rng.uniform(.6, .95)
            turn += (math.pi / 2 - turn) * .3   # leaves hang
            tip, tier = p + cmath.rect(size * rng.uniform(.85, 1.15) * (1 - .25 * i / count), turn), rng.choice(tiers)
            (before if out > 0 else behind).append((p, tip, tier if out > 0 else max(0, tier - 1), rng.uniform(-.06, .06)))
        for one in behind:
            broad_leaf(*one)
        d.sheet(limb(line, [width * (1 - .75 * i / (len(line) - 1)) for i in range(len(line))]), face, rim, 2.5)
        for one in before:
            broad_leaf(*one)
        end = path[-1] - path[-5]
        broad_leaf(path[-1], path[-1] + end / abs(end) * size * .85, max(tiers))

    d.group('bough')
    twig('560,30 520,100 500,170', 5, 74, [0, 1], 12)
    d.sheet(limb(points('660,-30 560,24 450,48 340,52'), [40, 32, 24, 17]), face, rim, 3.5)
    twig('470,44 430,96 380,140 350,190', 7, 78, [1, 1, 2], 13)
    twig('340,52 270,58 190,82 110,128 70,170', 10, 80, [1, 2, 2, 3], 16)
    twig('300,54 280,100 240,150', 5, 72, [1, 2], 10)
    twig('580,10 600,70 590,130', 5, 76, [0, 1], 12)
    d.width, d.height = 620, 280
    return d


def build():
    publish('forest', sky, far, near, ground, verge_far, verge_near, tuft, flowers,
            tree_oak, tree_home, tree_butterleaf, tree_fir, bush_round, bush_blossom, mushrooms, home_toadstool, stump, stones, lantern, signpost,
            fern, front_fern, front_leaves, front_branch,
            light=sunlight(),
            lamplight=lamplight(), shadow=shadow())
