"""Draws the desert."""
import cmath
import math

from art.lib.scenery import Drawing, Path, at, box, flower, leaf, limb, points, polygon, sampled, smooth
from art.places.ground import below, far_verge, field, grass_tuft, near_edges, near_verge, wildflowers
from art.places.parts import INK, bands, clouds, grain, grass, lamp, lamplight, plumed_grass, publish, sagging, shadow, strata, sunlight

# from dark to light: (face, rim)
CACTUS = [(('#3f7a70', '#274e5a'), ('#6fa98a', '#2c5a60', '#1b3a48')), (('#5f9c7c', '#37706c'), ('#a5cc92', '#4a8576', '#275560')),
          (('#8dbd83', '#4f8c78'), ('#dbe9a4', '#74ab80', '#35706a')), (('#c5d88f', '#7fb181'), ('#fbf6c0', '#a5cb8c', '#4f8c78'))]
SCRUB = [(('#8d6a58', '#5d4055'), ('#b98a5e', '#6d4a58', '#45304c')), (('#b58a58', '#7d5858'), ('#dcb56c', '#946a5a', '#5d4055')),
         (('#d9b566', '#a87c56'), ('#f6e09a', '#c29858', '#7d5858')), (('#f3dc8e', '#cfa25c'), ('#fffbd0', '#e6c274', '#a5784f'))]
ROCK = ('#f7c277', '#dd8b52', '#8f4f60'), ('#ffedb8', '#d07c50', '#5d3358')
SHADE, NIGHT = '#4a2450', '#2a1238'   # shadows on the ground, on front leaves
PINK = ('#ff9cc4', '#f4589a', '#b52f7c'), ('#ffd6e6', '#f0558f', '#8a1f62')


def rock(d):
    return d.fade(*ROCK[0], x1=.1, x2=.85), d.fade(*ROCK[1], x1=.1, x2=.85)


def layered(d, outline, rows, gap=30, pull=.1):
    """A rock with its coloured layers."""
    line = points(outline) if isinstance(outline, str) else outline
    face, rim = rock(d)
    d.sheet(smooth(line, pull=pull), face, rim, 3.5, SHADE, 9, .35)
    layers = bands(line, rows, pull=pull)
    d.add(layers[::2], '#b85f4c', .5)
    d.add(layers[1::2], '#ffe0a0', .5)
    d.add(strata(d, line, gap, 5), '#8f4f60', .5)
    d.add(strata(d, line, gap * 1.5, 4), '#fff0c0', .8)


def dry(d, spots):
    grass(d, spots, '#a5764e', '#eccb7c')


# ==================================================================== strips that repeat sideways

def sky():
    d = Drawing(6, 2048, 640, wrap=True)
    d.group('air')
    d.add(box(0, 0, 2048, 640), d.fade((0, '#86c9d3', 1), (.2, '#b9e0d6', 1), (.42, '#eef0cd', 1), (.62, '#ffe9b4', 1), (1, '#ffc98a', 1), x1=0, x2=0))
    d.group('moon')   # that stayed up late
    d.add(d.blob(1240, 190, 46, 46, 14, 0), '#fffdf0', .55)
    d.add([d.blob(x, y, r, r * .8, 8) for x, y, r in ((1228, 176, 9), (1254, 200, 12), (1232, 208, 6), (1262, 172, 5))], '#cfe6da', .6)
    d.group('clouds')
    veil = d.fade((0, '#fffdf0', .85), (1, '#fff3cf', .1), x1=0, x2=0)
    long = []
    for x, y, wide in ((240, 190, 330), (330, 216, 250), (820, 250, 380), (760, 274, 260), (1420, 230, 300), (1500, 252, 340), (1860, 180, 280)):
        long.append(leaf(at(x - wide / 2, y), at(x + wide / 2, y + d.rng.uniform(-6, 6)), wide * .07, d.rng.uniform(-.02, .02)))
    d.add(long, veil, .9)
    clouds(d, ((560, 330, .8), (1690, 330, .9)), d.fade((0, '#fffdf0', .9), (1, '#fff0cf', 0), x1=0, x2=0), d.fade((0, '#ffffff', .4), (1, '#fff3cf', 0), x1=0, x2=0))
    return d


def far():
    d = Drawing(4, 2048, 620, wrap=True)
    rng = d.rng

    def mesa(x, foot, wide, tall, fill, lit, dark):
        """A table mountain: steep above, a skirt of rubble below."""
        w, edge = wide / 2, []
        for t, h in ((-1.5, 0), (-1.16, .3), (-1.02, .5), (-.98, .78), (-.92, 1), (-.4, 1.02), (-.1, .98), (.3, 1.03), (.8, .97), (.9, .74), (.98, .5), (1.1, .28), (1.5, 0)):
            edge.append(at(x + w * t + rng.uniform(-5, 5), foot - tall * h))
        line = Path([('M', edge[0]), *(('L', p) for p in edge[1:]), ('Z',)])
        d.add(line.moved(-3, -3), lit)
        d.add(line, fill)
        d.add([leaf(at(x + w * t, foot - tall * h), at(x + w * (t + s), foot - tall * h), 5) for t, h, s in ((-.9, .86, .7), (-.1, .8, .8), (-.94, .6, 1.2), (.3, .62, .6), (-1, .46, .5), (.1, .42, .8))], dark, .45)
        d.add([smooth([at(x + w * t, foot - tall * 1.), at(x + w * (t + .12), foot - tall * .96), at(x + w * (t + .16), foot - tall * .5), at(x + w * (t + .02), foot - tall * .42)], pull=.1) for t in (.34, .66)], dark, .35)

    d.group('mesas_far')
    fill = d.haze('#d5c4cf', '#ffe6b8', 170, 430)
    for x, wide, tall in ((120, 230, 170), (430, 130, 110), (980, 200, 200), (1170, 90, 150), (1560, 280, 130), (1860, 120, 180)):
        mesa(x, 430, wide, tall, fill, '#fff0cf', '#b9a0b8')
    d.add(d.hill(d.wave(400, (1, 12), (3, 10)), 630), fill)

    d.group('town')   # white domes round a spring
    fill = d.haze('#e9b48c', '#ffe0a8', 250, 500)
    for x, wide, tall in ((250, 150, 150), (1360, 210, 170), (1960, 140, 120)):
        mesa(x, 480, wide, tall, fill, '#ffedc0', '#b77f8c')
    edge = d.wave(430, (1, 16), (2, 16), (4, 8))
    wall, dome, middle = d.haze('#fff6dc', '#ffe2ae', 240, 450), d.haze('#c98aa0', '#dba58c', 240, 430), 760
    for dx, w, h, kind in ((-150, 40, 34, 0), (-110, 34, 60, 1), (-66, 44, 44, 0), (-20, 40, 84, 1), (30, 50, 50, 0), (74, 34, 96, 2), (112, 44, 56, 1), (158, 40, 38, 0), (196, 32, 62, 2), (232, 36, 30, 0)):
        x = middle + dx
        y = edge(x) + 14
        d.add(box(x - w / 2, y - h, x + w / 2, y), wall)
        d.add(box(x + w * .12, y - h, x + w / 2, y), '#d9a58c', .5)
        if kind == 0:
            d.add([box(x - w / 2 - 2 + k * (w + 4) / 4, y - h - 6, x - w / 2 - 2 + (k + .6) * (w + 4) / 4, y - h + 2) for k in range(4)], wall)
        else:
            up = w * (.62 if kind == 1 else 1.)
            d.add(Path([('M', at(x - w * .5, y - h + 1)), ('C', at(x - w * .66, y - h - up * .8), at(x - w * .1, y - h - up * .8), at(x, y - h - up * 1.35)),
                        ('C', at(x + w * .1, y - h - up * .8), at(x + w * .66, y - h - up * .8), at(x + w * .5, y - h + 1)), ('Z',)]), dome)
        d.add([d.blob(x - w * .12, y - h + 14 + k * 20, 3.4, 5, 6) for k in range(max(1, int(h // 24)))], '#a5647f', .8)
    for x, tall in ((596, 66), (628, 50), (1010, 60), (1046, 46)):    # palms of the spring
        y = edge(x) + 12
        d.add(limb([at(x, y), at(x + 3, y - tall * .5), at(x + 1, y - tall)], [5, 4, 3]), '#b78a72')
        d.add([leaf(at(x + 1, y - tall), at(x + 1, y - tall) + cmath.rect(tall * .5, a), 9, .14 * math.cos(a)) for a in (-.2, .35, -.8, -1.57, -2.35, 3.35, 2.8)], '#9bb58f')
    d.add(d.hill(edge, 630), d.haze('#f6c98c', '#ffe6b0', 400, 620))

    d.group('caravan')
    y = 470
    dunes = d.wave(478, (1, 20), (2, 14), (3, 10))
    for i in range(5):
        x = 1500 + i * 64
        y = dunes(x) + 3
        d.add(smooth(points(' '.join(f'{x + a},{y + b}' for a, b in ((-18, 0), (-17, -18), (-14, -26), (-6, -36), (2, -27), (12, -28), (18, -42), (27, -44), (28, -38), (22, -34), (18, -20), (14, -16), (14, 0), (10, 0), (8, -14), (-8, -14), (-13, 0)))), pull=.1), '#a5647f')
        d.add(polygon(at(x - 12, y - 30), at(x - 5, y - 40), at(x + 6, y - 30), at(x + 4, y - 20), at(x - 11, y - 20)), '#fff0cf')
    d.group('dunes')
    for edge, top, low, rim in ((dunes, '#f3b877', '#ffdc9c', '#fff0c4'), (d.wave(540, (1, 18), (2, 22), (4, 8)), '#e39b62', '#fcca86', '#ffe6ac')):
        hill = d.hill(edge, 630)
        d.add(hill.moved(0, -4), rim)
        d.add(hill, d.haze(top, low, 470, 620))
        d.add([leaf(at(x, edge(x) + 2), at(x + w, edge(x + w) + rng.uniform(26, 50)), rng.uniform(14, 26), .05) for x, w in ((rng.uniform(0, 2048), rng.uniform(80, 190)) for _ in range(9))], '#b06a70', .22)
    return d


def saguaro(d, x, y, tall, wide, arms, tier=2, bloom=True, edge=3.5):
    """A column with arms: (side, height of the elbow, reach, height of the tip), as parts of the whole height."""
    trunks = []
    for side, low, reach, top in arms:
        a = at(x, y - tall * low)
        b = a + side * wide * reach
        trunks.append(([a + at(0, wide * .16), b + at(-side * wide * .26, wide * .1), b + at(0, -wide * .36), at(b.real + side * wide * .05, y - tall * (low + top) / 2), at(b.real, y - tall * top)], wide * .62, tier))
    trunks.append(([at(x, y), at(x + wide * .05, y - tall * .35), at(x - wide * .04, y - tall * .7), at(x, y - tall)], wide, tier))
    for spine, w, t in trunks:
        face, rim = CACTUS[t]
        widths = [w * (.9 if i == 0 else .98 if i < len(spine) - 1 else .74) for i in range(len(spine))]
        d.sheet(limb(spine, widths), d.fade(*face, x1=0, x2=1, y2=.06), d.fade(*rim, x1=0, x2=1, y2=.06), edge, SHADE if not d.wrap else None, 7, .3)
        path = sampled(smooth(spine, closed=False), 8)
        ribs, spines = [], []
        for k in (-.3, -.08, .15, .35):
            line = []
            for i, p in enumerate(path):
                along = path[min(i + 1, len(path) - 1)] - path[max(i - 1, 0)]
                line.append(p + along * 1j / (abs(along) or 1) * -w * k)
            ribs.append(limb(line[1:], [w * .05] * (len(line) - 1)))
            spines += [leaf(p, p + at(-5, -7) * w / 60, 2.4) for p in line[2:-1:2]]
        d.add(ribs, CACTUS[max(0, t - 1)][0][1], .6)
        d.add(spines, '#fff6cf', .85)
        if bloom:
            p = path[-1]
            blossom(d, [(p.real + dx * w * .3, p.imag - w * (.34 - abs(dx) * .12), w * .3, dx * .5) for dx in (-1, 1, 0)])


def blossom(d, spots):
    """Cactus flowers, the region's accent: x, y, size, lean."""
    face, rim = d.fade(*PINK[0]), d.fade(*PINK[1])
    for x, y, size, lean in spots:
        up = cmath.rect(1, -math.pi / 2 + lean)
        petals = [leaf(at(x, y), at(x, y) + up * cmath.rect(size * long, a), size * .5, .04) for a, long in ((-1.15, .9), (1.15, .9), (-.62, 1.12), (.62, 1.12), (0, 1.24))]
        for p in petals:
            d.add(p, face, stroke=rim, stroke_width=round(max(1, size * .08), 1))
        d.add([leaf(at(x, y) + up * size * .2, at(x, y) + up * cmath.rect(size * .75, a), size * .12) for a in (-.3, 0, .3)], '#ffe38c')


def near():
    d = Drawing(8, 2048, 720, wrap=True)
    rng, width, floor = d.rng, d.width, d.height

    d.group('pillars_far')   # pale in the haze
    for x, w, top in ((120, 60, 250), (330, 90, 180), (700, 70, 230), (1010, 110, 150), (1290, 60, 260), (1500, 90, 210), (1790, 70, 240), (1960, 100, 190)):
        outline = [at(x - w * .8, floor - 60), at(x - w * .5, 500), at(x - w * .56, 380), at(x - w * .4, top + 40), at(x - w * .2, top), at(x + w * .3, top + 6), at(x + w * .46, top + 60), at(x + w * .42, 400), at(x + w * .6, 520), at(x + w, floor - 60)]
        d.add(smooth(outline, pull=.1), d.fade('#f3c99a', '#ffdca4', x1=0, x2=0), stroke='#fff0cc', stroke_width=3)
        d.add(strata(d, outline, 44, 6), '#c98f8c', .45)

    def cliff(outline, rows, folds=(), gap=44):
        face, rim = rock(d)
        line = points(outline)
        d.sheet(smooth(line, pull=.09), face, rim, 4)
        layers = bands(line, rows, 9, .09)
        d.add(layers[::2], '#b85f4c', .45)
        d.add(layers[1::2], '#ffe0a0', .5)
        d.add([smooth(points(f), pull=.1) for f in folds], '#7d3f62', .38)
        d.add(strata(d, line, gap, 7), '#8f4f60', .45)
        d.add(strata(d, line, gap * 1.5, 5), '#fff0c0', .75)

    d.group('cliffs')
    cliff('-60,680 -40,560 -70,420 -30,300 -60,150 -20,-30 190,-30 230,120 196,260 236,380 210,520 260,680', ((30, 66), (110, 132), (210, 260), (300, 316), (400, 450), (500, 522), (570, 610)),
          ('190,-30 226,120 194,260 232,380 206,520 250,676 180,676 150,520 176,380 140,240 170,100',))
    cliff('1050,680 1070,560 1040,440 1064,320 1030,200 1080,100 1190,60 1330,54 1440,96 1500,180 1480,300 1510,420 1490,540 1530,680 1400,680 1396,560 1370,450 1310,390 1240,396 1190,460 1176,560 1180,680',
          ((96, 124), (170, 214), (250, 268), (330, 366)),
          ('1440,100 1496,180 1476,300 1506,420 1486,540 1520,676 1440,676 1430,540 1440,420 1400,300 1430,200', '1180,676 1176,560 1190,460 1240,396 1310,390 1368,450 1392,540 1360,470 1306,420 1246,428 1214,480 1204,560 1206,676'))
    cliff('560,680 580,600 562,500 590,420 566,340 600,250 650,226 716,236 750,310 728,400 756,480 740,580 770,680', ((280, 300), (350, 384), (430, 444), (510, 540)), ('716,240 746,310 724,400 752,480 736,580 760,676 710,676 700,560 712,440 690,340',))
    cliff('1720,680 1730,600 1712,520 1740,440 1800,420 1846,450 1850,530 1838,610 1870,680', ((470, 490), (540, 566), (610, 622)), ('1812,430 1842,452 1846,530 1834,610 1860,676 1810,676 1806,560',))

    d.group('windows')   # of those who like it cool
    for x, y, s in ((70, 210, 1.), (130, 330, .8), (40, 420, .9), (1130, 260, .9), (1420, 330, .8), (650, 380, .7), (1290, 170, .8)):
        d.add(d.blob(x, y - 6 * s, 54 * s, 54 * s, 10, 0), d.glow((0, '#fff0a8', .5), (1, '#ffe48a', 0)))
        arch = Path([('M', at(x - 15 * s, y + 22 * s)), ('L', at(x - 15 * s, y - 6 * s)), ('C', at(x - 15 * s, y - 20 * s), at(x - 6 * s, y - 24 * s), at(x, y - 32 * s)),
                     ('C', at(x + 6 * s, y - 24 * s), at(x + 15 * s, y - 20 * s), at(x + 15 * s, y - 6 * s)), ('L', at(x + 15 * s, y + 22 * s)), ('Z',)])
        d.add(arch, d.fade('#fff3c0', '#ffc060'), stroke='#a05a60', stroke_width=round(6 * s, 1))
        d.add(box(x - 21 * s, y + 22 * s, x + 21 * s, y + 29 * s), '#ffe0a8', stroke='#a05a60', stroke_width=2)

    d.group('lamps')   # and cloths on a line
    for a, b, count in ((at(226, 250), at(590, 300), 7), (at(740, 330), at(1044, 300), 6), (at(1494, 330), at(1736, 460), 5)):
        string = sagging(a, b, 200)
        d.add(smooth([string(i / 8) for i in range(9)], closed=False), 'none', stroke='#5d3a4a', stroke_width=3)
        for i in range(count):
            p = string((i + .5) / count)
            if i % 2:
                d.add(d.blob(p.real, p.imag + 18, 40, 40, 10, 0), d.glow((0, '#fff0a8', .7), (1, '#ffe48a', 0)))
                d.add(d.blob(p.real, p.imag + 18, 10, 13, 10), '#ffe9a0', stroke='#c98f3f', stroke_width=2.5)
            else:
                for side, colour in ((-13, '#fff3d6'), (13, '#a5587c')):
                    q = p + side
                    d.add(Path([('M', q - 11), ('L', q + 11), ('C', q + at(9, 16), q + at(4, 26), q + at(0, 36)), ('C', q + at(-4, 26), q + at(-9, 16), q - 11), ('Z',)]), colour, stroke='#5d3a4a', stroke_width=2)

    d.group('cacti')
    saguaro(d, 420, floor - 46, 330, 56, ((-1, .36, 1.3, .72), (1, .5, 1.25, .84)), 1)
    saguaro(d, 940, floor - 46, 250, 46, ((1, .4, 1.3, .78),), 1)
    saguaro(d, 1620, floor - 46, 390, 60, ((-1, .44, 1.3, .8), (1, .32, 1.3, .66)), 1)

    d.group('scrub')
    edge_ = d.wave(floor - 62, (2, 8), (5, 7), (9, 4))
    d.add(d.hill(lambda x: edge_(x) - 8, floor + 20), d.fade('#e09a58', '#8a4c62', x1=0, x2=0), stroke='#ffd890', stroke_width=4)
    x = 0.
    while x < width - 60:
        r = rng.uniform(40, 92)
        if rng.random() < .38:
            stone = d.ring(x, edge_(x) + 10, r * .8, r * .5, 8, .1)
            face, rim = rock(d)
            d.sheet(smooth(stone, pull=.12), face, rim, 3, SHADE, 6)
            d.add(strata(d, stone, 20, 4), '#8f4f60', .5)
        else:
            d.cushion(x, edge_(x) + rng.uniform(2, 16), r, r * rng.uniform(.4, .6), rng.choice([[0, 1], [0, 1, 2], [1, 2]]), SCRUB if rng.random() < .62 else CACTUS, 30, .4, SHADE, 7)
        x += r * rng.uniform(1., 2.)
    for colour, tall in (('#a5764e', 54), ('#eccb7c', 40)):
        d.add([d.tuft(x + rng.uniform(-20, 20), edge_(x) + rng.uniform(22, 44), rng.uniform(.7, 1.2) * tall, 26, 5, 5) for x in range(20, 2040, 88)], colour)
    return d


CLAY = '#7a3f5c'   # shadows on sand
PEBBLES = '#e0a068', '#cf8a62', '#b87068', '#efbd80'


def ground():
    d = field()
    d.group('riverbed')
    d.base('#e6b174', '#f5d598', '#fdeabb', '#fffbe2')
    d.cracks(34, 380, 900, '#b8745a', .3)
    d.ruts(610, 46, '#c98a5c', .3)
    d.trails(((300, 880, -.5, 7), (1240, 430, .4, 7)), d.claw(5.5), '#c08058', .42, 50)
    for x, y, radius in ((420, 470, 150), (1100, 810, 160), (1740, 490, 130)):   # baked mud
        d.flagstones(d.cluster(x, y, radius, 31), 32, ('#f6d69c', '#efc88c', '#fae2b0'), '#fff3c8', '#b8705a', 5)

    d.group('dunes')
    far_edge, farther = d.wave(335, (1, 28), (2, 44), (3, 30), (5, 12)), d.wave(170, (1, 20), (2, 26), (4, 22))
    near_edge, nearer = d.wave(935, (1, 26), (2, 42), (3, 30), (5, 10)), d.wave(1100, (1, 20), (3, 30), (4, 14))
    d.bank(far_edge, ((40, '#8a4c62', .16), (22, '#d98a58', .8), (11, '#c9745a', .8)))
    d.terrace(far_edge, 'far', d.down(160, 410, '#f0bc76', '#fbdc9a'), '#fff3c4', CLAY, size=90, depth=11, drop=5)
    d.terrace(farther, 'far', d.down(30, 230, '#e5a464', '#f6c983'), '#ffe9b0', CLAY, size=100, depth=11, strength=.2)
    d.terrace(near_edge, 'near', d.down(870, 1130, '#fddf9e', '#eeb571'), '#fff3c8', '#b8625a', 'surf', 230, 14, 18)
    d.terrace(nearer, 'near', d.down(1050, 1270, '#f6c67e', '#e5a060'), '#ffe9b0', '#b8625a', 'surf', 210, 14, 18)
    d.islands(((120, 800, 52), (820, 480, 50), (1500, 820, 56), (640, 230, 58), (1420, 220, 54), (900, 1030, 58), (1850, 1040, 54)), *SCRUB[3], CLAY)

    d.group('growth')
    for top, low in ((80, below(far_edge, -50)), (below(near_edge, 30), 1200)):
        d.streaks(30, top, low, '#b8625a', .2, (60, 190), (4, 8), 4)
        d.tufts(34, top, low, ('#c98a52', '#fff0b8'))
        d.blossoms(4, top, low, '#fffaf0', '#f0b94a', SHADE)
        d.blossoms(2, top, low, '#f77fb0', '#fff0b8', SHADE)
    d.pebbles(56, 140, 1160, PEBBLES, '#fff0c4', CLAY)
    return d


def verge_far():
    d = far_verge()
    ledge = d.wave(432, (1, 14), (2, 18), (3, 14), (5, 10), (8, 5))
    middle, back = d.wave(275, (1, 26), (2, 22), (3, 20), (5, 12), (7, 7)), d.wave(115, (1, 18), (2, 22), (4, 16), (5, 10))
    d.group('ledge')
    d.bank(ledge, ((64, '#8a4c62', .22), (44, CLAY, .36), (32, '#b8625a', 1), (20, '#e2955b', 1), (10, '#c46e59', 1)))
    d.group('terraces')
    d.terrace(ledge, 'far', d.down(280, 490, '#e39f5c', '#f9cf86'), '#fff0bc', SHADE, size=84, depth=11, drop=6)
    d.terrace(middle, 'far', d.down(100, 330, '#b8685c', '#e9a464'), '#ffd896', SHADE, size=84, depth=11, drop=18)
    d.terrace(back, 'far', d.down(-20, 170, '#7d4060', '#9a5262', '#cb7a5c'), '#eba868', SHADE, size=84, depth=11, drop=20)
    d.streaks(50, 20, below(ledge, -70), '#8a4c62', .2, (60, 190), (4, 8), 4)
    d.group('growth')
    d.pebbles(16, 300, 390, PEBBLES, '#fff0c4', CLAY)
    d.tufts(22, below(back, 45), below(middle, -10), ('#a5646a', '#d99a62'))
    d.tufts(30, below(middle, 50), below(ledge, -14), ('#c98a52', '#f6dc90'))
    d.blossoms(3, 330, 380, '#fffaf0', '#f0b94a', SHADE)
    return d


def verge_near():
    d = near_verge()
    first, second, third = near_edges(d)
    d.group('dunes')
    for edge, fill, rim, shade in ((first, d.down(10, 230, '#eaa862', '#d28252'), '#ffe0a0', '#b8625a'),
                                   (second, d.down(170, 400, '#c46f55', '#8f4a62'), '#f0a868', '#6a3058'),
                                   (third, d.down(340, 520, '#713860', '#3b1c4a'), '#a85a68', '#2a1238')):
        d.terrace(edge, 'near', fill, rim, SHADE, 'surf', 250, 12, 20)
        d.streaks(24, below(edge, 24), below(edge, 90), shade, .24, (70, 200), (4, 8), 3)
    d.group('growth')
    d.tufts(30, below(first, 40), below(second, -30), ('#a96848', '#f9e09a'), 36)
    d.tufts(24, below(second, 40), below(third, -44), ('#8f4a5c', '#d08a5c'), 42)
    d.tufts(14, below(third, 50), 530, ('#8a4868',), 46)
    d.blossoms(5, 110, 320, '#fffaf0', '#f0b94a', SHADE)
    return d


def tuft():
    return grass_tuft('#a5764e', '#d9a862', '#f6e09a')


def flowers():
    return wildflowers('#4f8c78', '#8dbd83', '#ff9cc4', '#b52f7c', '#fff0b8')


# ==================================================================== props: foot at the bottom centre

OLIVE = [(('#6f7f52', '#4a4f4c'), ('#98a05c', '#565a4c', '#3a3a44')), (('#98a35a', '#65704f'), ('#c9c873', '#7f8a54', '#505548')),
         (('#c2c268', '#8a9256'), ('#f0e79a', '#a8ad60', '#6b7450')), (('#e9de8a', '#b9b761'), ('#fffbd0', '#d6d07a', '#8f9656'))]


def clay(d, dark=False):
    face = ('#d98a5c', '#a8574a', '#6b3350') if dark else ('#f3ad74', '#cf7450', '#8a4258')
    return d.fade(*face, x1=.05, x2=1, y2=.25), d.fade('#ffe3b0', '#b8625a', '#4f2448', x1=.05, x2=1, y2=.25)


def pebbles(d, spots):
    face, rim = rock(d)
    for x, y, r in spots:
        d.sheet(smooth(d.ring(x, y, r * 1.3, r * .8, 7, .1), pull=.13), face, rim, 2.5, SHADE, 4)


def awning(d, left, right, y, drop, stripes, tall=34):
    """Striped cloth with a scalloped hem, seen from below its front edge."""
    wide = (right - left) / stripes
    for i in range(stripes):
        a, b = left + wide * i, left + wide * (i + 1)
        t, u = left + (right - left) * .1 + wide * .8 * i, left + (right - left) * .1 + wide * .8 * (i + 1)
        face = ('#fff6df', '#e9c79a') if i % 2 else ('#a8588a', '#6b3068')
        d.sheet(Path([('M', at(t, y - drop)), ('L', at(u, y - drop)), ('L', at(b, y)), ('L', at(b, y + tall * .3)), ('C', at(b - wide * .1, y + tall), at(a + wide * .1, y + tall), at(a, y + tall * .3)), ('L', at(a, y)), ('Z',)]),
                d.fade(*face, x1=.2, x2=.6), '#5d2a58', 2, SHADE, 7, .3)
    d.add(Path([('M', at(left, y)), ('L', at(right, y))]), 'none', .5, stroke='#5d2a58', stroke_width=3)


def home_jar():
    """It held oil for a king. Now it holds a family."""
    d = Drawing(31, digits=1)
    d.group('handles')
    face, rim = clay(d, True)
    d.sheet(limb(points('262,214 190,196 132,232 126,306 170,372'), [36, 34, 32, 32, 38]), face, rim, 3.5, INK, 8)
    d.sheet(limb(points('398,214 452,200 488,216'), [36, 34, 28]), face, rim, 3.5, INK, 8)     # the other one broke
    d.add(smooth(points('478,206 492,200 500,216 494,234 482,228'), pull=.08), '#ffdcae')
    d.group('jar')
    body = points('256,180 250,250 206,322 140,410 98,530 98,660 140,780 190,850 470,850 520,780 562,660 562,530 520,410 454,322 410,250 404,180')
    face, rim = clay(d)
    d.sheet(smooth(body, pull=.15), face, rim, 4, INK, 10)
    (low, belt, line1, line2, foot) = bands(body, ((300, 330), (392, 470), (380, 387), (476, 483), (742, 772)), 16, .15)
    d.add([low, belt, foot], d.fade('#8f4a78', '#5a2758', x1=0, x2=1, y2=.1), .9)
    d.add([line1, line2], '#ffeec8', .9)
    zigzag = []   # the painted belt: hills and suns
    for i in range(7):
        x = 148 + i * 52
        y = 445 + 15 * math.sin(math.pi * (x + 26 - 100) / 460)
        zigzag.append(polygon(at(x, y + 20), at(x + 26, y - 24), at(x + 52, y + 20), at(x + 42, y + 20), at(x + 26, y - 8), at(x + 10, y + 20)))
        zigzag.append(d.blob(x + 52, y - 16, 5, 5, 8, 0))
    d.add(zigzag, '#ffeec8', .95)
    d.add(smooth(points('150,420 112,530 112,650 150,770 136,700 128,600 132,500'), pull=.15), '#ffeec0', .6)
    d.add([limb(points(t), [3, 5, 4, 2]) for t in ('398,196 380,250 396,290 376,340', '500,560 520,600 506,640 524,690')], '#5d2a50', .7)
    d.add([limb(points('396,290 420,306 426,326'), [3, 3, 1])], '#5d2a50', .7)
    d.group('neck')
    d.add(d.blob(330, 172, 88, 22, 16, 0), '#3f1c3c')
    lip = Path([('M', at(232, 166)), ('C', at(236, 204), at(424, 204), at(428, 166)), ('L', at(424, 190)), ('C', at(412, 226), at(248, 226), at(236, 190)), ('Z',)])
    d.group('roof')   # straw against the sun
    for y, w, h, tier in ((170, 176, 74, 1), (134, 128, 66, 2), (98, 78, 60, 3)):
        skirt = Path([('M', at(330, y - h)), ('C', at(330 - w * .3, y - h * .6), at(330 - w * .8, y - h * .2), at(330 - w, y))])
        a = at(330 - w, y)
        count = 12 - tier
        for i in range(count):
            t = (i + 1) / count
            b = at(330 - w + 2 * w * t, y + math.sin(math.pi * t) * 22)
            tip = (a + b) / 2 + at((t - .5) * 8, 16 * d.rng.uniform(.7, 1.3))
            skirt += [('L', tip), ('L', b)]
            a = b
        skirt += [('C', at(330 + w * .8, y - h * .2), at(330 + w * .3, y - h * .6), at(330, y - h)), ('Z',)]
        face_, rim_ = SCRUB[tier]
        d.sheet(skirt, d.fade(*face_, x1=.2, x2=.7), d.fade(*rim_, x1=.2), 3, SHADE, 10, .35)
        d.add([leaf(at(330 + w * s * .3, y - h * .7), at(330 + w * s * .86, y + 14 * math.cos(s)), 4, s * .05) for s in (-.8, -.5, -.2, .15, .45, .75)], '#8a5a48', .5)
    d.add(d.blob(330, 36, 11, 12, 9), '#ffe2a0', stroke='#8a5a3c', stroke_width=2.5)
    d.group('door')

    def arch(x, y, w, h):
        return Path([('M', at(x - w, y)), ('L', at(x - w, y - h * .62)), ('C', at(x - w * 1.15, y - h * .86), at(x - w * .3, y - h * .9), at(x, y - h * 1.1)),
                     ('C', at(x + w * .3, y - h * .9), at(x + w * 1.15, y - h * .86), at(x + w, y - h * .62)), ('L', at(x + w, y)), ('Z',)])
    d.sheet(arch(300, 848, 76, 190), d.fade('#ffe0a8', '#d98f5c', '#9a5258'), d.fade('#fff6d8', '#b8625a', '#5d2a50'), 3, INK, 8, .4)
    d.add(arch(300, 848, 56, 164), '#3f1c3c')
    d.add(arch(298, 848, 53, 160), d.fade('#8fb9b4', '#4f7f8c', '#34546f'))
    d.add([box(x, 716, x + 2.6, 848) for x in (268, 286, 310, 328)], '#2c4560', .6)
    d.add([box(246, y, 282, y + 7) for y in (744, 812)], '#f0b95a')
    d.add(d.blob(338, 786, 6.5, 6.5, 8), '#ffe08a', stroke='#7d5a2c', stroke_width=2)
    d.group('glow')
    for x, y, r in ((300, 572, 92), (452, 590, 74), (300, 718, 40)):
        d.add(d.blob(x, y, r, r, 12, 0), d.glow((0, '#ffe99a', .6), (1, '#ffe48a', 0)))
    d.group('windows')
    for x, y, s in ((300, 566, 1.), (452, 590, .78), (298, 730, .34)):
        shape = arch(x, y + 38 * s, 27 * s, 66 * s)
        d.add(shape, d.glow('#fffbe0', '#ffdc7e', '#f0a440'), stroke='#7d3f58', stroke_width=round(7 * s, 1))
        if s > .5:
            d.add([box(x - 2 * s, y - 26 * s, x + 2 * s, y + 38 * s), box(x - 26 * s, y + 4 * s, x + 26 * s, y + 8 * s)], '#7d3f58')
            d.add(polygon(at(x - 38 * s, y + 40 * s), at(x + 38 * s, y + 40 * s), at(x + 33 * s, y + 52 * s), at(x - 33 * s, y + 52 * s)), '#c98a5c', stroke='#6b3350', stroke_width=2)
    d.group('awning')
    d.add([limb([at(200, 850), at(196, 740), at(194, 664)], [9, 8, 8]), limb([at(402, 850), at(406, 740), at(408, 664)], [9, 8, 8])], d.fade('#d9a06a', '#7d4f4a', x1=0, x2=1), stroke='#5d3a3a', stroke_width=2)
    awning(d, 184, 418, 664, 34, 7)
    d.group('lantern')
    d.add(Path([('M', at(132, 306)), ('L', at(132, 392))]), 'none', stroke='#4a3030', stroke_width=3)
    lamp(d, 128, 388, .66)
    d.group('foot')
    for x, y, w in ((300, 856, 96),):
        d.add(d.blob(x, y, w, 11, 12), d.fade('#ffe9bd', '#d99a62'), stroke='#8a4c5a', stroke_width=2.5)
    d.cushion(120, 846, 56, 36, [1, 2, 3], SCRUB, 16, .4, SHADE, 5)
    d.cushion(500, 852, 48, 30, [1, 2, 3], CACTUS, 15, .4, SHADE, 5)
    pebbles(d, ((166, 862, 12), (446, 864, 15), (560, 858, 20)))
    dry(d, ((80, 866, 40), (204, 868, 28), (410, 868, 32), (540, 868, 40), (590, 866, 30)))
    d.stand(330, 870, 450)
    return d


def home_tent():
    """A merchant's tent: cool by day, full of stories by night."""
    d = Drawing(43, digits=1)
    plum, cream = ('#a8588a', '#6b3068'), ('#fff6df', '#e9c79a')
    hub, left, right = at(330, 96), 84, 576
    d.group('ropes')
    for x, foot in ((96, 20), (564, 640)):
        d.add(limb([at(x, 330), at(foot, 650)], [3, 3]), '#8a5a48')
        d.add(limb([at(foot, 636), at(foot, 664)], [7, 6]), '#6b3f4a')
    d.group('pennant')
    d.add(limb([hub + 20j, hub - 62j], [5, 4]), '#8a5a3c')
    d.add(Path([('M', hub - 62j), ('C', hub + at(34, -72), hub + at(52, -44), hub + at(92, -46)), ('C', hub + at(54, -28), hub + at(30, -34), hub - 26j), ('Z',)]),
          d.fade(*PINK[0], x1=.2, x2=.7), stroke='#8a1f62', stroke_width=2.5)
    d.group('walls')   # each strip of cloth from the eaves to the sand
    count = 9
    for i in range(count):
        a, b = (left + 24 + (right - left - 48) * k / count for k in (i, i + 1))
        c, e = (left + (right - left) * k / count for k in (i, i + 1))
        d.sheet(Path([('M', at(a, 320)), ('L', at(b, 320)), ('C', at(b, 440), at(e, 560), at(e, 656)), ('L', at(c, 656)), ('C', at(c, 560), at(a, 440), at(a, 320)), ('Z',)]),
                d.fade(*(cream if i % 2 else plum), x1=.2, x2=.7), '#5d2a58', 2, SHADE, 6, .25)
    d.group('roof')
    for i in range(count):
        a, b = (at(left - 6 + (right - left + 12) * k / count, 326 + 14 * math.sin(math.pi * k / count)) for k in (i, i + 1))
        top = hub + at((i - count / 2 + .5) * 5, 0)
        d.sheet(Path([('M', top), ('C', top + (b - top) * .5 + 26j, b + at(0, -30), b), ('C', b + 42j, a + 42j, a), ('C', a + at(0, -30), top + (a - top) * .5 + 26j, top), ('Z',)]),
                d.fade(*(plum if i % 2 else cream), x1=.2, x2=.7), '#5d2a58', 2, SHADE, 8, .3)
    d.add(d.blob(hub.real, hub.imag, 24, 12, 12), '#f3c969', stroke='#8a5a3c', stroke_width=2.5)
    d.group('glow')
    d.add(d.blob(330, 560, 190, 150, 12, 0), d.glow((0, '#ffe48a', .5), (1, '#ffd070', 0)))
    d.group('lamp')
    d.add(Path([('M', at(330, 380)), ('C', at(300, 460), at(262, 560), at(238, 656)), ('L', at(422, 656)), ('C', at(398, 560), at(360, 460), at(330, 380)), ('Z',)]),
          d.glow('#fff3c4', '#ffc76a', '#c9603f', y=.6), stroke='#5d2a58', stroke_width=3)
    d.group('flaps')
    for side, face in ((-1, plum), (1, cream)):
        def p(dx, y):
            return at(330 + side * dx, y)
        d.sheet(Path([('M', p(0, 376)), ('C', p(26, 470), p(60, 520), p(112, 560)), ('C', p(122, 590), p(124, 620), p(118, 658)), ('L', p(88, 658)), ('C', p(70, 560), p(30, 470), p(0, 376)), ('Z',)]),
                d.fade(*face, x1=.2, x2=.7), '#5d2a58', 2.5, SHADE, 7, .35)
        d.add(limb([p(86, 548), p(126, 566)], [5, 5]), '#f3c969', stroke='#8a5a3c', stroke_width=1.6)
    d.group('foot')
    dry(d, ((110, 667, 34), (210, 667, 26), (452, 667, 30), (548, 667, 36)))
    d.stand(330, 668, 460)
    return d


def tree_acacia():
    d = Drawing(5, digits=1)
    d.group('crown_back')
    for x, y, rx, ry in ((180, 210, 150, 44), (480, 190, 160, 46), (330, 150, 200, 50)):
        d.cushion(x, y, rx, ry, [0], OLIVE, 26)
    d.group('trunk')
    face, rim = d.fade('#c98f62', '#8a5752', '#4f3048', x1=0, x2=1, y2=.1), d.fade('#ffe0a8', '#8a5752', '#3a1f38', x1=0, x2=1, y2=.15)
    d.sheet(limb(points('310,470 240,370 170,290 120,220'), [44, 30, 20, 11]), face, rim)
    d.sheet(limb(points('330,420 420,340 500,270 540,210'), [42, 28, 19, 10]), face, rim)
    d.sheet(limb(points('420,340 440,280 420,200'), [20, 15, 9]), face, rim)
    d.sheet(limb(points('240,370 280,290 270,200'), [20, 15, 9]), face, rim)
    d.sheet(smooth(points('284,440 296,500 272,570 264,640 230,690 180,712 250,712 300,704 340,714 420,712 384,684 356,640 350,570 364,500 350,430')), face, rim, 3.5)
    grain(d, ((300, 640, 10, 90), (322, 690, -6, 90), (336, 600, 4, 80), (290, 690, -14, 50), (320, 520, 4, 60)), '#4a2a42')
    grain(d, ((284, 610, 10, 80),), '#ffd99a', 4)
    d.group('crown')
    for x, y, rx, ry, tiers in ((520, 196, 130, 44, [1, 2]), (300, 196, 150, 42, [1, 2]), (130, 204, 120, 44, [1, 2, 3]), (430, 130, 150, 50, [1, 2, 3]), (250, 118, 160, 54, [1, 2, 3])):
        d.cushion(x, y, rx, ry, tiers, OLIVE, 26, .5, SHADE, 8)
    sprigs_ = []
    for x, y in ((190, 92), (240, 80), (300, 84), (400, 104), (90, 186)):
        sprigs_ += [leaf(at(x, y), at(x, y) + cmath.rect(16, a), 6) for a in (-2.4, -1.57, -.74)]
    d.add(sprigs_, '#fffbd0', .7)
    d.group('nests')   # weavers live here
    for x, y, s in ((170, 262, 1.), (470, 262, .86)):
        d.add(limb([at(x, y - 50 * s), at(x + 2, y - 20 * s)], [3, 3]), '#8a5a48')
        d.sheet(smooth([at(x, y) + q * s for q in points('-4,-26 18,-14 26,10 14,32 -8,36 -24,18 -22,-8')]), d.fade('#f3d58a', '#c98f52'), d.fade('#fff6c8', '#8a5a48'), 2.5, SHADE, 5)
        d.add(d.blob(x + 2, y + 16 * s, 9 * s, 10 * s, 9), '#4a2a42')
        d.add([leaf(at(x - 18 * s, y + k * s), at(x + 18 * s, y + (k + 4) * s), 2.6) for k in (-10, -2, 28)], '#8a5a48', .6)
    d.group('foot')
    pebbles(d, ((214, 708, 13), (400, 710, 17)))
    dry(d, ((170, 716, 36), (260, 718, 28), (360, 718, 32), (440, 716, 40)))
    d.stand(320, 720, 260)
    return d


def tree_cactus():
    d = Drawing(9, digits=1)
    d.group('cactus')
    saguaro(d, 220, 668, 560, 96, ((-1, .34, 1.3, .7), (1, .46, 1.3, .86)), 2)
    d.group('hollow')   # somebody lives here
    d.add(d.blob(222, 330, 24, 29, 10), '#2c5a5c')
    d.add(d.blob(223, 331, 19, 24, 10), '#3a1f38')
    for x in (215, 231):
        d.add(d.blob(x, 328, 6.6, 7.2, 8, 0), '#ffe9a0')
        d.add(d.blob(x + 1, 329, 3.6, 4.4, 8, 0), '#2c1430')
        d.add(d.blob(x - .4, 327, 1.5, 1.5, 6, 0), '#ffffff')
    d.group('foot')
    d.cushion(300, 668, 52, 34, [1, 2, 3], SCRUB, 16, .4, SHADE, 5)
    pebbles(d, ((150, 670, 20), (184, 676, 12)))
    dry(d, ((120, 678, 34), (214, 680, 28), (262, 680, 36), (344, 678, 30)))
    d.stand(220, 682, 190)
    return d


def rock_tower():
    """Stones that somebody piled, or nobody."""
    d = Drawing(17, digits=1)
    d.group('rock')
    layered(d, '40,430 56,340 90,270 150,240 230,246 290,286 316,350 332,430', ((300, 318), (352, 372), (396, 404)), 26)
    d.add(smooth(points('290,290 314,350 328,424 270,424 272,350 256,296'), pull=.1), '#7d3f62', .4)
    layered(d, '96,250 90,200 120,164 186,154 250,170 272,208 262,246 200,262 130,262', ((190, 206),), 24)
    layered(d, '120,166 128,126 166,104 214,110 238,140 226,168 170,176', ((134, 144),), 20)
    layered(d, '150,108 154,76 180,62 206,72 210,98 190,112', (), 16)
    d.group('carving')   # a sun
    ring = [at(116, 336) + cmath.rect(17, i * .45) for i in range(14)]
    for shift, colour in ((at(1.5, 2), '#ffedb8'), (0, '#8f4f60')):
        d.add(smooth([p + shift for p in ring]), 'none', .9, stroke=colour, stroke_width=5)
        d.add([Path([('M', at(116, 336) + cmath.rect(25, a) + shift), ('L', at(116, 336) + cmath.rect(35, a) + shift)]) for a in (i * math.tau / 8 for i in range(8))], 'none', .9, stroke=colour, stroke_width=5, stroke_linecap='round')
    d.group('lizard')
    lizard(d, 226, 226, 1.)
    d.group('foot')
    d.cushion(300, 424, 44, 28, [1, 2, 3], SCRUB, 14, .4, SHADE, 5)
    pebbles(d, ((44, 432, 14), (20, 436, 8)))
    dry(d, ((70, 439, 34), (150, 440, 24), (246, 440, 32), (346, 439, 30)))
    d.stand(184, 440, 310)
    return d


def lizard(d, x, y, s):
    """Has all day."""
    def p(text):
        return [at(x, y) + q * s for q in points(text)]
    d.sheet(limb(p('60,2 34,-8 14,-10 -8,-14 -20,-20'), [3 * s, 9 * s, 17 * s, 17 * s, 12 * s]), d.fade('#8fcdb4', '#4f8f98'), d.fade('#e3f9dc', '#2f5f78'), 2)
    d.add([limb(p('18,-6 24,6 32,8'), [6 * s, 5 * s, 4 * s]), limb(p('-6,-8 -10,4 -2,8'), [6 * s, 5 * s, 4 * s])], '#4f8f98')
    d.sheet(smooth(p('-12,-28 -22,-36 -38,-34 -48,-24 -42,-14 -24,-12 -12,-16')), d.fade('#a5dcc0', '#4f8f98'), d.fade('#e3f9dc', '#2f5f78'), 2)
    e, g = p('-31,-28 -32,-29.4')
    d.add(d.blob(e.real, e.imag, 4.4 * s, 4.8 * s, 8), '#fff6cf')
    d.add(d.blob(e.real - .6, e.imag, 2.8 * s, 3.6 * s, 8), '#2c1430')
    d.add(d.blob(g.real, g.imag, 1.3 * s, 1.3 * s, 6), '#ffffff')


def prickly():
    """Flat pads that flower: the region's accent."""
    d = Drawing(7, digits=1)
    d.group('pads')
    for x, y, long, wide, turn, tier in ((150, 130, 96, 62, .9, 0), (60, 150, 84, 56, -.9, 0), (106, 246, 110, 78, 0, 1), (60, 170, 92, 66, -.62, 2), (150, 166, 104, 70, .5, 2), (106, 144, 112, 68, .05, 1),
                                         (200, 84, 70, 50, .5, 2), (230, 246, 84, 60, .3, 2), (256, 172, 60, 44, .55, 3), (20, 246, 60, 46, -.25, 2)):
        up = cmath.rect(1, turn - math.pi / 2)
        foot = at(x, y)
        outline = [foot + up * (long * t) + up * 1j * wide * w for t, w in ((0, .14), (.3, .42), (.66, .52), (.92, .3), (1.02, 0), (.92, -.3), (.66, -.52), (.3, -.42), (0, -.14))]
        face, rim = CACTUS[tier]
        d.sheet(smooth(outline), d.fade(*face, x1=.15, x2=.75), d.fade(*rim, x1=.15), 3, SHADE, 6, .32)
        spines = []
        for t, w in ((.3, -.16), (.3, .16), (.5, 0), (.5, -.3), (.5, .3), (.72, -.16), (.72, .18), (.86, 0)):
            p = foot + up * long * t + up * 1j * wide * w
            spines += [leaf(p, p + cmath.rect(8, a), 2) for a in (-2.3, -1.5, -.7)]
        d.add(spines, '#fff6cf', .9)
    d.group('bloom')
    blossom(d, ((108, 14, 26, 0), (136, 28, 20, .6), (234, 22, 24, .5), (14, 92, 24, -.7), (196, 78, 18, -.3), (288, 122, 22, .7), (12, 186, 20, -.3), (250, 164, 18, -.2), (36, 78, 17, -.2)))
    d.group('foot')
    pebbles(d, ((180, 246, 13), (66, 250, 9)))
    dry(d, ((20, 254, 26), (140, 255, 24), (212, 255, 28), (284, 254, 30)))
    d.stand(140, 256, 240)
    return d


def lantern():
    d = Drawing(19, digits=1)
    face, rim = d.fade('#d9a070', '#9a6458', '#553048', x1=0, x2=1, y2=.1), d.fade('#ffe9bd', '#9a6458', '#3a1f38', x1=0, x2=1, y2=.15)
    d.group('post')
    d.sheet(smooth(points('62,438 70,360 56,280 74,200 60,120 80,54 130,26 178,36 196,62 184,70 164,56 132,52 104,76 90,130 100,210 82,290 96,370 106,438')), face, rim)
    grain(d, ((78, 410, 0, 80), (74, 300, 6, 70), (84, 210, -6, 70), (74, 120, 8, 44)), '#4a2a42')
    d.group('cloth')   # faded by the sun
    d.sheet(smooth(points('62,170 100,178 104,200 66,194'), pull=.1), d.fade('#b8688f', '#7d3f72'), '#5d2a58', 2.5)
    d.sheet(Path([('M', at(66, 176)), ('C', at(40, 190), at(20, 186), at(4, 214)), ('C', at(22, 214), at(26, 228), at(22, 250)), ('C', at(44, 238), at(62, 220), at(72, 194)), ('Z',)]), d.fade('#c97ba0', '#7d3f72'), '#5d2a58', 2.5, SHADE, 5)
    d.group('glow')
    d.add(d.blob(186, 148, 112, 112, 14, 0), d.glow((0, '#ffe99a', .75), (.4, '#ffdc80', .32), (1, '#ffd070', 0)))
    d.group('lamp')
    d.add(Path([('M', at(188, 66)), ('L', at(186, 96))]), 'none', stroke='#4a3030', stroke_width=3.5)
    lamp(d, 186, 94, .92)
    d.group('foot')
    pebbles(d, ((52, 432, 16), (112, 434, 20), (80, 440, 12)))
    dry(d, ((28, 442, 32), (140, 442, 34)))
    d.stand(84, 444, 80)
    return d


def signpost():
    d = Drawing(27, digits=1)
    face, rim = d.fade('#d9a070', '#9a6458', '#553048', x1=0, x2=1, y2=.1), d.fade('#ffe9bd', '#9a6458', '#3a1f38', x1=0, x2=1, y2=.15)
    d.group('post')
    d.sheet(smooth(points('128,388 136,300 124,200 134,110 136,52 152,44 166,54 168,120 160,200 172,300 178,388 152,384')), face, rim)
    d.group('boards')
    for outline in ('52,100 46,74 130,66 222,74 268,108 224,136 130,134 56,128 62,114', '262,160 250,184 262,212 170,220 74,212 30,186 78,158 160,164'):
        d.sheet(smooth(points(outline), pull=.05), d.fade('#f3c27f', '#c47f52', '#83455a', x1=.1, x2=.9), d.fade('#fff0c4', '#b8705a', '#4f2448', x1=.1, x2=.9), 3.5, INK, 9, .4)
    grain(d, ((70, 112, 70, 2), (150, 88, 60, -2), (170, 124, 50, 2), (96, 174, 66, 0), (120, 206, 80, 0), (206, 180, 36, 2)), '#8a4c52', 4)
    d.group('carvings')   # a sun on one board, a jar on the other
    d.add(d.blob(200, 104, 10, 10, 10, 0), '#6b3350')
    d.add([Path([('M', at(200, 104) + cmath.rect(14, a)), ('L', at(200, 104) + cmath.rect(20, a))]) for a in (i * math.tau / 8 for i in range(8))], 'none', stroke='#6b3350', stroke_width=4, stroke_linecap='round')
    d.add(smooth(points('92,170 112,170 108,178 118,190 110,206 94,206 86,190 96,178')), '#6b3350')
    d.add(smooth(points('88,180 80,182 84,192'), closed=False), 'none', stroke='#6b3350', stroke_width=3)
    d.add(smooth(points('116,180 124,182 120,192'), closed=False), 'none', stroke='#6b3350', stroke_width=3)
    nails = ((146, 86), (148, 120), (150, 176), (148, 204))
    d.add([d.blob(x, y, 3.4, 3.4, 7) for x, y in nails], '#4f2448')
    d.group('lizard')
    lizard(d, 160, 50, 1.05)
    d.group('foot')
    pebbles(d, ((124, 384, 16), (180, 386, 18), (152, 390, 12)))
    dry(d, ((100, 391, 36), (206, 391, 38)))
    d.stand(152, 392, 90)
    return d


def bush_thorn():
    d = Drawing(3, digits=1)
    d.group('leaves')
    d.cushion(96, 160, 86, 66, [0, 1], SCRUB, 24, .9)
    for x, y, rx, ry, tiers, size, under in ((232, 160, 80, 62, [0, 1], 24, .9), (160, 124, 100, 84, [1, 2, 3], 26, .9), (70, 190, 58, 42, [1, 2, 3], 20, .8), (250, 192, 60, 40, [1, 2], 20, .8)):
        d.cushion(x, y, rx, ry, tiers, SCRUB, size, under, SHADE)
    d.group('foot')
    dry(d, ((40, 229, 34), (110, 229, 26), (200, 229, 30), (286, 229, 34)))
    d.stand(160, 230, 300)
    return d


def well():
    """The only thing here that nobody fights over."""
    d = Drawing(12, digits=1)
    wood_, edge = d.fade('#d9a070', '#9a6458', '#553048', x1=0, x2=1, y2=.1), d.fade('#ffe9bd', '#9a6458', '#3a1f38', x1=0, x2=1, y2=.15)
    d.group('frame')
    for x in (70, 290):
        d.sheet(limb(points(f'{x},330 {x + 4},200 {x},96'), [20, 18, 17]), wood_, edge, 3, INK, 6)
    d.sheet(limb(points('52,178 180,172 310,178'), [15, 17, 15]), wood_, edge, 3, INK, 6)
    d.add(Path([('M', at(180, 180)), ('L', at(182, 230))]), 'none', stroke='#6b4638', stroke_width=5)
    d.add([limb(points(f'{x},166 {x + 4},174 {x},184'), [6, 6, 6]) for x in (166, 174, 182, 190)], d.fade('#f7e0a8', '#c9a262'), stroke='#7d5a3c', stroke_width=1.6)
    d.sheet(smooth(points('156,228 208,228 202,272 162,272'), pull=.06), d.fade('#d9a070', '#7d4f4a', x1=0, x2=1), '#4f2448', 3)
    d.add([limb(points(f'{155 + k * .1},{238 + k} 182,{243 + k} {209 - k * .1},{238 + k}'), [5, 5, 5]) for k in (0, 20)], '#ffd98a')
    d.group('roof')
    awning(d, 22, 340, 100, 66, 9, 30)
    d.sheet(limb(points('50,36 180,30 312,36'), [12, 13, 12]), wood_, edge, 2.5)
    d.group('ring')
    face, rim = rock(d)
    d.add(d.blob(180, 270, 128, 30, 16, 0), '#4a2450')
    d.add(d.blob(180, 280, 108, 20, 16, 0), d.fade('#5fb7b5', '#2f7f8c'))
    d.add([leaf(at(120, 282), at(190, 281), 4), leaf(at(196, 288), at(250, 286), 4)], '#e3fbf0', .8)
    for y, count, shift in ((352, 7, 0), (318, 7, .5), (286, 7, 0)):
        for i in range(count):
            t0, t1 = (i + shift) / count, (i + 1 + shift) / count
            x0, x1 = 180 - 140 * math.cos(math.pi * min(1, t0)), 180 - 140 * math.cos(math.pi * min(1, t1))
            if x1 - x0 < 6:
                continue
            drop = 22 * math.sin(math.pi * (t0 + t1) / 2) if t1 <= 1 else 4
            d.sheet(smooth([at(x0 + 2, y - 15 + drop), at((x0 + x1) / 2, y - 17 + drop), at(x1 - 2, y - 15 + drop), at(x1 - 1, y + drop), at(x1 - 3, y + 15 + drop), at(x0 + 3, y + 15 + drop), at(x0 + 1, y + drop)], pull=.13), face, rim, 2.5, SHADE, 5)
    d.group('foot')
    d.cushion(316, 374, 44, 30, [1, 2, 3], CACTUS, 14, .4, SHADE, 5)
    pebbles(d, ((40, 376, 13), (66, 384, 9)))
    dry(d, ((20, 389, 34), (120, 391, 26), (250, 391, 30), (360, 389, 34)))
    d.stand(180, 392, 330)
    return d


def jars():
    d = Drawing(33, digits=1)
    d.group('rug')
    d.sheet(polygon(at(20, 236), at(60, 190), at(330, 186), at(372, 232)), d.fade('#a8588a', '#6b3068'), '#4f2448', 3)
    for inset, colour in ((10, '#ffeec8'), (22, '#f0b95a')):
        d.add(polygon(at(20 + inset * 1.5, 236 - inset * .5), at(60 + inset * .8, 190 + inset * .35), at(330 - inset * .8, 186 + inset * .35), at(372 - inset * 1.5, 232 - inset * .5)), 'none', stroke=colour, stroke_width=4)
    d.add([leaf(at(16 + k * 3.4, 238 - k * 4.2), at(6 + k * 3.4, 242 - k * 4.2), 4) for k in range(11)] + [leaf(at(374 - k * 3.8, 234 - k * 4.2), at(386 - k * 3.8, 238 - k * 4.2), 4) for k in range(11)], '#ffeec8')
    d.group('pots')
    for outline, dark, rows, mouth in (
            ('226,60 232,88 200,124 190,170 212,214 290,214 312,170 302,124 270,88 276,60', False, ((116, 122), (130, 152), (160, 166)), (251, 60, 27, 8)),
            ('84,96 88,116 62,146 58,184 78,218 148,218 168,184 164,146 138,116 142,96', True, ((146, 152), (160, 180)), (113, 96, 31, 8)),
            ('160,150 162,164 146,182 146,204 160,224 206,224 220,204 220,182 204,164 206,150', False, ((184, 200),), (183, 150, 24, 6))):
        line = points(outline)
        face, rim = clay(d, dark)
        d.sheet(smooth(line, pull=.15), face, rim, 3.5, INK, 8, .4)
        painted = bands(line, rows, 8, .15)
        d.add(painted[::2], '#ffeec8', .9)
        d.add(painted[1::2], '#7d3f72', .85)
        x, y, w, h = mouth
        d.add(d.blob(x, y, w + 4, h + 3, 14, 0), d.fade('#ffdcae', '#b8625a'), stroke='#5d2a50', stroke_width=2)
        d.add(d.blob(x, y, w - 5, h - 1, 14, 0), '#3f1c3c')
        d.add(leaf(at(x - w * .9, y + 50), at(x - w * 1.1, y + 96), 8, -.1), '#ffeec8', .6)
    d.group('dates')
    for k in range(9):
        d.add(d.blob(300 + k % 4 * 14 + k // 4 * 6, 214 - k // 4 * 10, 9, 7.5, 8), d.fade('#c9784a', '#7d3a48'), stroke='#4f2448', stroke_width=1.6)
    d.group('foot')
    dry(d, ((14, 243, 30), (196, 245, 22), (380, 243, 34)))
    d.stand(196, 246, 330)
    return d


def grass_feather():
    return plumed_grass(33, ((9, 190, 150, '#8a5752'), (8, 160, 130, '#b07a52'), (7, 126, 110, '#d9a85c'), (5, 96, 80, '#fbe6a0')), 10,
                        ((50, 66, 90), (280, 54, 100), (134, 16, 60), (326, 120, 120), (220, 20, 40)), 4.6, '#b98a5c', '#d9a56a', '#fff0c4', SHADE)


# ==================================================================== front leaves: they pass close to the eye, dark, with a lit edge

FRONT = [(('#46335f', '#2a1742'), ('#85608a', '#382450', '#1f0f34')), (('#5f5a78', '#382550'), ('#b0929c', '#4f3f66', '#271540')), (('#7f8f8c', '#4a4a6c'), ('#f0dca0', '#6b6f80', '#32264f'))]


def front_agave():
    d = Drawing(3)

    def blade_(tip, tier, width, bend):
        """A thick leaf with thorns on its edges."""
        foot = at(200 + (tip.real - 200) * .12, 440)
        along = tip - foot
        side = along * 1j / abs(along)

        def p(t, out):
            return foot + along * t + side * (width * out * (1 - t ** 3) + bend * abs(along) * math.sin(math.pi * t * .8))
        line = [('M', p(0, .5))]
        for out, steps in ((.5, range(1, 9)), (-.5, range(8, 0, -1))):
            for i in steps:
                t = i / 9
                swell = out * (1 + .35 * math.sin(math.pi * t))
                a, b = (t - .03, t + .03) if out > 0 else (t + .03, t - .03)
                line += [('L', p(a, swell)), ('L', p(t + .045, swell * 1.22)), ('L', p(b, swell))]
            if out > 0:
                line += [('L', p(.95, .12)), ('L', p(1.04, 0)), ('L', p(.95, -.12))]
        line += [('L', p(0, -.5)), ('Z',)]
        face, rim = FRONT[tier]
        d.sheet(Path(line), d.fade(*face, x1=.2, x2=.7), d.fade(*rim, x1=.2), 3.5, NIGHT, 11, .42)
        d.add([leaf(p(.04, k), p(.86, k * .5), width * .06) for k in (-.22, .1, .34)], ('#85608a', '#b0929c', '#f0dca0')[tier], .5)
    for x, y, tier, width, bend in ((60, 130, 0, 60, -.04), (330, 110, 0, 60, .04), (200, 40, 0, 62, 0), (-40, 220, 1, 62, -.08), (440, 210, 1, 62, .08), (130, 120, 1, 60, -.03), (280, 130, 1, 60, .04),
                                    (-50, 340, 1, 54, -.12), (450, 330, 1, 54, .12), (60, 250, 2, 56, -.06), (350, 250, 2, 56, .06), (206, 200, 2, 58, .01)):
        if not d.body:
            d.group('leaves')
        blade_(at(x, y), tier, width, bend)
    d.stand(200, 424, 0)
    return d


def front_prickly():
    d = Drawing(3)
    d.group('pads')
    for x, y, long, wide, turn, tier in ((330, 250, 170, 110, .5, 0), (120, 240, 160, 110, -.5, 0), (230, 200, 160, 104, 0, 0), (60, 390, 170, 120, -.7, 1), (420, 390, 180, 120, .7, 1), (150, 390, 190, 130, -.25, 1),
                                         (330, 390, 190, 130, .28, 1), (500, 390, 130, 90, .5, 2), (0, 390, 120, 86, -.4, 2), (240, 400, 170, 124, .02, 2)):
        up = cmath.rect(1, turn - math.pi / 2)
        foot = at(x, y)
        outline = [foot + up * (long * t) + up * 1j * wide * w for t, w in ((0, .14), (.3, .42), (.66, .52), (.92, .3), (1.02, 0), (.92, -.3), (.66, -.52), (.3, -.42), (0, -.14))]
        face, rim = FRONT[tier]
        d.sheet(smooth(outline), d.fade(*face, x1=.15, x2=.75), d.fade(*rim, x1=.15), 3.5, NIGHT, 10, .42)
        spines = []
        for t, w in ((.28, -.14), (.28, .16), (.46, 0), (.46, -.3), (.46, .3), (.66, -.16), (.66, .18), (.84, 0), (.84, -.24), (.84, .24)):
            p = foot + up * long * t + up * 1j * wide * w
            spines += [leaf(p, p + cmath.rect(13, a), 3) for a in (-2.3, -1.5, -.7)]
        d.add(spines, '#ffe9bd', .75)
    d.group('bloom')
    blossom(d, ((232, 34, 34, 0), (36, 112, 30, -.4), (416, 108, 32, .4), (74, 208, 28, -.5), (548, 262, 28, .5), (262, 222, 32, .1), (380, 204, 26, .2)))
    d.stand(240, 370, 0)
    return d


def front_awning():
    """Cloth over the street: it hangs from the upper edge of the view."""
    d = Drawing(6)
    d.group('cloth')

    def low(x):
        return -34 + 150 * math.sin(math.pi / 2 * min(1, max(0, (x + 40) / 660))) ** .9
    wide = 58
    for i in range(12):
        a, b = i * wide - 40, (i + 1) * wide - 40
        face = ('#7d4a7a', '#3f2050') if i % 2 == 0 else ('#e3b98f', '#8f5a70')
        stripe = Path([('M', at(a, -30)), ('L', at(b, -30)), ('L', at(b, low(b))), ('C', at(b - 8, low(b) + 34), at(a + 8, low(a) + 34), at(a, low(a))), ('Z',)])
        d.sheet(stripe, d.fade(*face, x1=.2, x2=.6), d.fade('#f6d9a8', '#6b3a68', x1=.1, x2=.4), 3, NIGHT, 12, .4)
        d.add(leaf(at(a + 12, -20), at(a + 14, low(a) - 6), 9, .02), '#ffeec8' if i % 2 else '#a56a98', .35)
    d.group('tassels')
    for i in range(3, 12, 2):
        x = i * wide - 40
        y = low(x)
        d.add(limb([at(x, y), at(x + 1, y + 16)], [4, 4]), '#f0c66a')
        d.add(d.blob(x + 1, y + 20, 7, 7, 9), '#ffe08a', stroke='#8a5a3c', stroke_width=2)
        d.add([leaf(at(x + 1, y + 24), at(x + 1 + k, y + 50 - abs(k) * .4), 6) for k in (-8, -3, 3, 8)], '#f0b95a', stroke='#8a5a3c', stroke_width=1)
    d.width, d.height = 620, 190
    return d


def build():
    publish('desert', sky, far, near, ground, verge_far, verge_near, tuft, flowers,
            home_jar, home_tent, tree_acacia, tree_cactus, rock_tower, prickly, lantern, signpost, bush_thorn, well, jars, grass_feather,
            front_agave, front_prickly, front_awning,
            light=sunlight(('#ffe0a0', '#ffc878', '#ffb870', '#ffb060'), strong=.8),
            lamplight=lamplight(), shadow=shadow('#3f1f48'))
