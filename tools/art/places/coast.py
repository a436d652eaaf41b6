"""Draws the coast."""
import cmath
import math

from art.lib.scenery import Drawing, Path, at, box, leaf, limb, points, polygon, sampled, smooth
from art.places.ground import below, far_verge, field, grass_tuft, near_edges, near_verge, wildflowers
from art.places.parts import (INK, arch, billow, cloud_shade, clouds, grain, grass, lamp, lamplight, oats, plumed_grass, publish, sagging, shadow, strata, sunlight,
                              sunnet, window, wood)

# from dark to light: (face, rim)
PALM = [(('#1f6f6b', '#12474e'), ('#3c9a84', '#155059', '#0d3640')), (('#3d9a7b', '#1c6a68'), ('#8fd08f', '#2b8274', '#144f55')),
        (('#79c287', '#318f79'), ('#d5ea9c', '#55ab82', '#1f6f68')), (('#bde08c', '#62b182'), ('#fbf8bd', '#92cd8a', '#3d9079'))]
SAGE = [(('#3f8b80', '#265f64'), ('#74b695', '#2f6f6c', '#1a474f')), (('#6cab8a', '#3f8079'), ('#b5d89b', '#579a83', '#2a6263')),
        (('#a6cd94', '#63a287'), ('#ebf0b4', '#8cc092', '#427f76')), (('#d9e6a5', '#97c493'), ('#fffcd2', '#bfd99b', '#62a184'))]
SHADE, NIGHT = '#0f3f49', '#062a35'   # shadows on leaves, on front leaves
CORAL = ('#ff9a7d', '#f4606a', '#c23a63'), ('#ffd9b8', '#f0656a', '#8a2350')
FOAM = '#fbfff3'


def chalk(d):
    """White rock: face and rim."""
    return d.fade('#fdf6e0', '#d5ddd0', '#86abb6', x1=.1, x2=.9), d.fade('#fffef6', '#c3d3cc', '#4d7f90', x1=.1, x2=.9)


def dune(d, spots):
    grass(d, spots, '#4f9384', '#a9cf95')


# ==================================================================== strips that repeat sideways

def sky():
    d = Drawing(6, 2048, 640, wrap=True)
    d.group('air')
    d.add(box(0, 0, 2048, 640), d.fade((0, '#57b9cd', 1), (.2, '#8fd6d8', 1), (.42, '#d4eedb', 1), (.62, '#fdf3c8', 1), (1, '#ffdfa6', 1), x1=0, x2=0))
    d.group('clouds')
    for x, y, wide, tall, puffs in ((250, 330, 210, 150, 8), (900, 300, 150, 100, 6), (1330, 350, 250, 190, 9), (1840, 300, 130, 80, 6)):
        d.add(billow(d, x + wide * .5, y + 20, wide * .9, tall * .62, puffs - 1), d.fade((0, '#eef7e6', .8), (1, '#fff3cf', 0), x1=0, x2=0))
        d.add(billow(d, x, y, wide, tall, puffs), d.fade((0, '#fffef6', 1), (.55, '#fbf4da', .9), (1, '#ffefc6', 0), x1=.1, x2=.3))
        d.add(billow(d, x - wide * .22, y + 16, wide * .55, tall * .52, puffs - 3), d.fade((0, '#ffffff', .95), (1, '#fff6d8', 0), x1=.1, x2=.3))
    clouds(d, ((600, 190, .8), (1100, 150, .7), (1640, 180, .9)), d.fade((0, '#fffef6', .9), (1, '#fff3cf', 0), x1=0, x2=0),
           d.fade((0, '#ffffff', .4), (1, '#fff3cf', 0), x1=0, x2=0))
    d.group('gulls')
    for x, y, s in ((470, 262, 1.), (520, 236, .7), (560, 270, .6), (1590, 270, .9), (1640, 250, .6)):
        d.add(Path([('M', at(x - 20 * s, y - 6 * s)), ('C', at(x - 12 * s, y - 13 * s), at(x - 4 * s, y - 8 * s), at(x, y)),
                    ('C', at(x + 5 * s, y - 9 * s), at(x + 14 * s, y - 12 * s), at(x + 22 * s, y - 4 * s)),
                    ('C', at(x + 13 * s, y - 7 * s), at(x + 6 * s, y - 3 * s), at(x + 1 * s, y + 5 * s)),
                    ('C', at(x - 5 * s, y - 2 * s), at(x - 12 * s, y - 7 * s), at(x - 20 * s, y - 6 * s)), ('Z',)]), '#5d9aa5', .8)
    return d


def far():
    d = Drawing(4, 2048, 620, wrap=True)
    horizon = 428

    def cliff(left, right, tall, face, shade, grass_, steps=5):
        """A headland of chalk that falls into the sea, green on top."""
        wide, rng = right - left, d.rng
        top = [at(left + wide * t, horizon - tall * (math.sin(math.pi * min(1, t * 1.25 + .12)) ** .7) * rng.uniform(.88, 1.06)) for t in
               (0, .1, .22, .36, .5, .64, .76, .88, 1)]
        top[0], top[-1] = at(left, horizon + 4), at(right, horizon + 4)
        line = smooth(top, closed=False, pull=.13)
        d.add(Path([*line, ('Z',)]), face)
        folds = []
        for _ in range(steps * 2):
            t = rng.uniform(.12, .88)
            p = top[int(t * 8)]
            x = left + wide * t
            folds.append(leaf(at(x, horizon + 2), at(x + rng.uniform(-12, 4), (p.imag + horizon) / 2 + rng.uniform(-14, 10)), rng.uniform(8, 20), .05))
        d.add(folds, shade, .55)
        cap = [p + 2j for p in top[1:-1]]
        back = [p + at(rng.uniform(-3, 3), tall * rng.uniform(.1, .2)) for p in cap[::-1]]
        d.add(Path([*smooth(cap, closed=False, pull=.13), *[('L', back[0])], *smooth(back, closed=False, pull=.16)[1:], ('Z',)]), grass_)
        return top

    d.group('headlands_far')
    for left, right, tall in ((-80, 330, 74), (300, 560, 44), (1010, 1330, 62), (1290, 1500, 36)):
        cliff(left, right, tall, d.haze('#dceedd', '#f6f1d0', 340, 430), '#b9dcd6', d.haze('#b2dbcb', '#cbe5cd', 340, 430), 3)

    d.group('sea')
    d.add(box(0, horizon, 2048, 640), d.fade((0, '#cfeed8', 1), (.16, '#93d8cb', 1), (.42, '#5fc0bd', 1), (.75, '#3fa9ae', 1), x1=0, y1=horizon, x2=0, y2=620, page=True))

    d.group('town')   # the harbour of the animal folk, white houses up a hill
    top = cliff(560, 1040, 150, d.haze('#f4f3dc', '#fdf4d3', 270, 430), '#c3dcd2', d.haze('#9fd0b7', '#c4dfb5', 270, 420), 6)
    wall, roof = d.haze('#fffdf0', '#fbeecb', 230, 430), d.haze('#4fa3ad', '#7cbdb4', 220, 430)
    for x, y, w, h, kind in ((668, 372, 30, 34, 0), (706, 346, 34, 40, 1), (744, 372, 32, 34, 0), (776, 340, 36, 48, 1), (816, 364, 34, 38, 0), (852, 336, 30, 44, 1),
                             (886, 366, 34, 34, 0), (920, 386, 28, 28, 1), (640, 398, 28, 26, 1), (724, 402, 34, 28, 0), (794, 404, 36, 30, 1), (862, 404, 32, 28, 0),
                             (952, 408, 26, 22, 0)):
        d.add(box(x - w / 2, y - h, x + w / 2, y + 4), wall)
        d.add(box(x + w * .14, y - h, x + w / 2, y + 4), '#b9cfc3', .6)
        if kind:
            d.add(Path([('M', at(x - w * .56, y - h + 1)), ('C', at(x - w * .5, y - h - w * .62), at(x + w * .5, y - h - w * .62), at(x + w * .56, y - h + 1)), ('Z',)]), roof)
        else:
            d.add(polygon(at(x - w * .62, y - h + 2), at(x - w * .16, y - h - w * .5), at(x + w * .2, y - h - w * .5), at(x + w * .62, y - h + 2)), roof)
        d.add([d.blob(x - w * .16, y - h + 12 + k * 15, 3.2, 4.4, 6) for k in range(max(1, int(h // 17)))], '#5d97a0', .8)
    # the light above the harbour
    x, y = 806, 300
    d.add(polygon(at(x - 15, y), at(x - 10, y - 84), at(x + 10, y - 84), at(x + 15, y)), wall)
    d.add(polygon(at(x + 3, y), at(x + 3, y - 84), at(x + 10, y - 84), at(x + 15, y)), '#b9cfc3', .6)
    for k in (14, 44):
        d.add(polygon(at(x - 14.5 + k * .06, y - k), at(x + 14.5 - k * .06, y - k), at(x + 13.6 - k * .06, y - k - 14), at(x - 13.6 + k * .06, y - k - 14)), roof)
    d.add(d.blob(x, y - 96, 60, 60, 12, 0), d.glow((0, '#fff3b8', .8), (1, '#fff0b0', 0)))
    d.add(box(x - 13, y - 88, x + 13, y - 84), '#5d97a0')
    d.add(box(x - 7, y - 104, x + 7, y - 88), '#fff6c4')
    d.add(Path([('M', at(x - 11, y - 103)), ('C', at(x - 8, y - 120), at(x + 8, y - 120), at(x + 11, y - 103)), ('Z',)]), roof)
    d.add(box(612, 424, 1000, 432), d.haze('#e8e2c2', '#cfd8bd', 424, 432))

    d.group('glitter')
    shine = []
    for _ in range(90):
        y = horizon + 5 + 130 * d.rng.random() ** 1.5
        wide = 14 + (y - horizon) * .7 * d.rng.uniform(.5, 1.2)
        x = d.rng.uniform(0, 2048)
        shine.append(leaf(at(x, y), at(x + wide, y + d.rng.uniform(-1, 1)), 2 + (y - horizon) * .03, .01))
    d.add(shine, '#effbe2', .7)

    d.group('sails')
    for x, y, s, flag in ((150, 470, 1.25, '#fff8e0'), (420, 446, .66, '#fdf3d0'), (1180, 480, 1.4, '#fff8e0'), (1560, 448, .7, '#fdf3d0'), (1800, 462, 1., '#fff8e0')):
        d.add(leaf(at(x - 52 * s, y + 5 * s), at(x + 56 * s, y + 6 * s), 7 * s), '#eafae6', .6)
        d.add(Path([('M', at(x - 34 * s, y - 12 * s)), ('C', at(x - 26 * s, y + 6 * s), at(x + 22 * s, y + 6 * s), at(x + 36 * s, y - 14 * s)),
                    ('C', at(x + 14 * s, y - 8 * s), at(x - 14 * s, y - 8 * s), at(x - 34 * s, y - 12 * s)), ('Z',)]), '#a98461')
        d.add(box(x - 1.2 * s, y - 84 * s, x + 1.2 * s, y - 8 * s), '#a98461')
        d.add(Path([('M', at(x + 3 * s, y - 82 * s)), ('C', at(x + 26 * s, y - 62 * s), at(x + 40 * s, y - 36 * s), at(x + 38 * s, y - 17 * s)), ('L', at(x + 3 * s, y - 15 * s)), ('Z',)]), flag)
        d.add(Path([('M', at(x - 3 * s, y - 72 * s)), ('C', at(x - 12 * s, y - 46 * s), at(x - 24 * s, y - 28 * s), at(x - 31 * s, y - 18 * s)), ('L', at(x - 3 * s, y - 15 * s)), ('Z',)]), '#cfe6d6')
    return d


def palm(d, foot, tip, lift, width, count, droop=.45):
    """The outline of a palm leaf and its rib: short fingers above, long hanging ones below."""
    top = (foot + tip) / 2 - 1j * lift

    def along(t):
        return foot * (1 - t) ** 2 + top * 2 * t * (1 - t) + tip * t * t

    def fingers(side, reach, hang):
        out = []
        for i in range(count):
            t, u = .07 + .9 * i / count, .07 + .9 * (i + 1) / count
            unit = along(min(1, t + .04)) - along(t - .04)
            unit /= abs(unit)
            out_ = unit * 1j * side
            long = width * reach * math.sin(math.pi * (.2 + .74 * t)) ** .8 * d.rng.uniform(.85, 1.15)
            a, b = along(t) + out_ * width * .05, along(u) + out_ * width * .05
            out.append((a, (a + b) / 2 + (out_ + unit * 1.1) * long * .72 + 1j * hang * long, b))
        return out
    right = 1 if (tip - foot).real > 0 else -1
    upper, lower = fingers(-right, .5, 0), fingers(right, 1, droop)
    path = Path([('M', foot)])
    path.append(('L', upper[0][0]))
    for a, p, b in upper:
        path += [('C', a + (p - a) * .3 + (p - b) * .12, p - (p - a) * .3, p), ('C', p + (b - p) * .5, b + (p - b) * .2, b)]
    end = tip + (tip - along(.94)) * .9 + 1j * width * .1
    path += [('C', along(1), end, end), ('L', lower[-1][2])]
    for a, p, b in reversed(lower):
        path += [('C', b + (p - b) * .2, p + (b - p) * .5, p), ('C', p + (a - p) * .3, a + (p - a) * .25, a)]
    path.append(('Z',))
    rib = limb([along(i / 6) for i in range(7)], [width * .1 * (1 - i / 7.5) for i in range(7)])
    return path, rib


def crown(d, x, y, leaves, size, fingers=13):
    """Palm leaves round a heart: (dx, dy of the tip, lift, tier), drawn in this order."""
    for dx, dy, lift, tier in leaves:
        shape, rib = palm(d, at(x, y), at(x + dx * size, y + dy * size), lift * size, 58 * size, fingers)
        face, rim = PALM[tier]
        d.sheet(shape, d.fade(*face, x1=.2, x2=.7), d.fade(*rim, x1=.2), max(2, 3 * size), SHADE, 9 * size, .3)
        d.add(rib, PALM[min(3, tier + 1)][1][0], .8)


def near():
    d = Drawing(8, 2048, 720, wrap=True)
    rng, width, floor = d.rng, d.width, d.height
    face, rim = chalk(d)

    def stack(outline, folds, cap=None):
        """A chalk rock in the lagoon with its layers and the grass that grows on it."""
        d.sheet(smooth(points(outline), pull=.1), face, rim, 4)
        d.add([smooth(points(f), pull=.12) for f in folds], '#7fa9b4', .42)
        d.add(strata(d, points(outline), 44, 7), '#7fa3ac', .5)
        d.add(strata(d, points(outline), 62, 6), '#ffffff', .9)
        if cap:
            d.sheet(d.leafy(points(cap), 30, 17, .7), d.fade(*PALM[1][0]), d.fade(*PALM[1][1]), 3, SHADE, 9)

    d.group('palms_far')   # pale in the haze
    for x, y, lean, size in ((150, 300, 50, .8), (700, 250, -50, .9), (1010, 330, 40, .7), (1500, 270, 60, .86), (1980, 310, -40, .75)):
        d.sheet(limb([at(x - lean, floor - 60), at(x - lean * .2, floor - 200), at(x, y)], [17 * size, 13 * size, 10 * size]), d.fade('#cbc79f', '#9fb59a', x1=0, x2=1),
                d.fade('#f4eec2', '#8fb09b', x1=0, x2=1), 2)
        for dx, dy, lift in ((-150, 70, 50), (150, 60, 50), (-120, -20, 50), (120, -30, 50), (-60, 110, 40), (80, 110, 40), (10, -90, 20)):
            shape, _ = palm(d, at(x, y), at(x + dx * size, y + dy * size), lift * size, 50 * size, 7)
            d.add(shape, d.fade('#a9d6b4', '#7fbfab'), stroke='#c9e6bd', stroke_width=2)

    d.group('rocks')
    stack('-40,668 -36,470 -10,330 40,240 96,214 150,236 182,320 196,420 236,520 260,668', ('150,250 186,340 196,430 238,530 256,664 190,664 170,520 150,400', '20,330 60,300 70,420 40,520 24,460'),
          '-6,300 30,224 92,196 152,218 184,290 160,300 130,262 96,280 60,262 30,310')
    # the arch
    stack('1076,668 1080,520 1060,380 1080,250 1150,180 1270,168 1390,190 1462,262 1480,380 1470,520 1500,668 1372,668 1380,520 1350,420 1290,376 1222,390 1184,470 1190,668',
          ('1390,200 1460,270 1476,390 1466,530 1494,664 1420,664 1424,520 1404,400 1360,330', '1180,480 1222,392 1290,376 1352,424 1376,500 1340,440 1286,412 1232,430 1198,500',
           '1086,420 1110,400 1120,520 1104,620 1090,560'),
          '1064,280 1090,216 1150,166 1270,150 1392,172 1462,238 1474,300 1440,290 1400,232 1340,252 1280,214 1220,240 1160,210 1120,262 1094,300')
    stack('560,668 566,560 586,470 620,430 664,444 690,520 704,600 730,668', ('660,450 686,520 700,600 724,664 676,664 668,560',), '572,490 596,446 626,416 664,432 686,476 656,470 626,456 600,480')
    stack('1700,668 1704,600 1730,530 1770,510 1800,550 1820,668', ('1770,516 1798,556 1814,664 1776,664',))

    d.group('jetty')   # with lamps on a string
    plank, edge = d.fade('#c79f74', '#8d6a52', x1=0, x2=0), d.fade('#f3d5a2', '#6f4f45', x1=0, x2=0)
    posts = [(x, 430 if i % 2 == 0 else 548) for i, x in enumerate(range(752, 1070, 52))]
    for x, top in posts:
        d.sheet(limb([at(x, 690), at(x + 2, 600), at(x, top)], [15, 14, 13]), plank, edge, 2.5)
    d.sheet(Path([('M', at(716, 566)), ('C', at(840, 560), at(960, 562), at(1092, 570)), ('L', at(1094, 588)), ('C', at(960, 582), at(840, 580), at(714, 584)), ('Z',)]), plank, edge, 2.5, INK, 7)
    d.add([box(x, 565, x + 2.5, 584) for x in range(732, 1090, 22)], '#5d4340', .6)
    for a, b, count in ((at(752, 436), at(856, 436), 3), (at(856, 436), at(960, 436), 3), (at(960, 436), at(1070, 420), 3)):
        string = sagging(a, b, 130)
        d.add(smooth([string(i / 6) for i in range(7)], closed=False), 'none', stroke='#5d4a48', stroke_width=2.6)
        for i in range(count):
            p = string((i + .5) / count)
            d.add(d.blob(p.real, p.imag + 14, 34, 34, 10, 0), d.glow((0, '#fff0a8', .7), (1, '#ffe48a', 0)))
            d.add(d.blob(p.real, p.imag + 14, 8, 10, 9), '#ffefb0', stroke='#c98f3f', stroke_width=2.2)

    d.group('palms')
    trunk, bark = d.fade('#c9a277', '#8f6b52', '#5c4545', x1=0, x2=1, y2=.05), d.fade('#ffe6b0', '#8f6b52', '#3f3036', x1=0, x2=1, y2=.05)
    for x, y, lean, size in ((370, 150, 110, 1.06), (470, 250, -70, .84), (1620, 130, -120, 1.1), (1900, 210, 90, .94)):
        line = [at(x - lean, floor - 50), at(x - lean * .62, floor - 200), at(x - lean * .16, floor - 400 - (y < 200) * 30), at(x, y)]
        d.sheet(limb(line, [40 * size, 27 * size, 22 * size, 18 * size]), trunk, bark, 3)
        path = sampled(smooth(line, closed=False), 9)
        d.add([leaf(p + at(-10 * size, -3), p + at(11 * size, -2), 4.5 * size, -.12) for p in path[2:-2:2]], '#5a3f3c', .5)
        crown(d, x, y, ((-150, 96, 60, 0), (160, 90, 60, 0), (40, 130, 10, 0), (-190, 20, 80, 1), (196, 16, 80, 1), (-70, 120, 40, 1), (-130, -66, 60, 2), (140, -70, 60, 1),
                        (104, 104, 60, 2), (-10, -116, 20, 2), (-104, 66, 80, 3)), size, 9)

    d.group('spit')   # a bar of sand and grass where the lagoon begins
    edge_ = d.wave(floor - 74, (2, 9), (5, 7), (9, 4))
    for drop, size, deep, fill, strength in ((66, 96, 13, '#d9f6e6', .5), (56, 84, 11, FOAM, .9), (46, 84, 9, d.fade('#cfae7d', '#b48f66', x1=0, x2=0), 1)):
        d.add(d.surf(lambda x: edge_(x) + drop, size, deep, floor - 80), fill, strength)
    d.add(d.hill(edge_, floor - 40), d.fade('#f4e3b5', '#dcc08b', x1=0, x2=0))
    x = 0.
    while x < width - 60:
        r = rng.uniform(46, 100)
        d.cushion(x, edge_(x) + rng.uniform(2, 14), r, r * rng.uniform(.36, .55), rng.choice([[0, 1], [0, 1, 2], [1, 2]]), SAGE, 36, .4, SHADE, 7)
        x += r * rng.uniform(1.1, 2.5)
    for colour, tall in (('#4f9384', 54), ('#a9cf95', 40)):
        d.add([d.tuft(x + rng.uniform(-20, 20), edge_(x) + rng.uniform(16, 34), rng.uniform(.7, 1.2) * tall, 26, 5, 5) for x in range(20, 2040, 88)], colour)
    return d


WET = '#8d6a45'   # shadows on sand
PEBBLES = '#e9ead9', '#bcd0cb', '#d6dccb', '#a5c2c2'


def tide_pools(d, spots):
    d.pools(spots, '#fdf0c6', '#b8a273', ('#45b0b2', '#b5ecd8'), FOAM)
    for x, y, r in spots:
        d.flagstones([at(x + math.cos(a) * r * 1.1, y + math.sin(a) * r * .58) for a in (2.4, 2.9, .2, .7)], 15, PEBBLES[:2], '#fdf6e0', '#2b6a70')


def starfish(d, spots):
    for p in spots:
        r = d.rng.uniform(15, 20)
        star = smooth([p + cmath.rect(r if i % 2 == 0 else r * .42, i * math.pi / 5 + p.real) for i in range(10)], pull=.1)
        d.add(star.moved(3, 5), WET, .4)
        d.add(star, '#f4726c', stroke='#b93a5c', stroke_width=2)
        d.add([d.blob(q.real, q.imag, 1.9, 1.9, 4) for q in (p + cmath.rect(r * .45, i * math.tau / 5 + p.real) for i in range(5))], '#ffd9b8')


def scallops(d, spots):
    for p in spots:
        turn = cmath.rect(.85, d.rng.uniform(-1, 1))

        def q(text):
            return [p + point * turn for point in points(text)]
        shell = Path([('M', q('0,14')[0]), ('C', *q('-14,10 -24,-4 -18,-12')), ('C', *q('-12,-22 12,-22 18,-12')), ('C', *q('24,-4 14,10 0,14')), ('Z',)])
        d.add(shell.moved(3, 5), WET, .4)
        d.add(shell, '#fff6e2', stroke='#b9957c', stroke_width=2)
        d.add([Path([('M', q('0,12')[0]), ('L', q(f'{k},-15')[0])]) for k in (-12, -5, 5, 12)], 'none', .7, stroke='#d0a68c', stroke_width=2)


def ground():
    d = field()
    d.group('sand')
    d.base('#e2c592', '#f0dcaa', '#f8ebc2', '#fffbe2')
    d.streaks(44, 360, 940, '#c69f69', .3, (70, 190), (4, 8), 4)
    d.trails(((240, 820, -.4, 9), (1000, 470, .35, 8), (1560, 760, -.15, 8)), d.claw(), '#b98c58', .5, 54)

    d.group('tide')   # lines that the ebb has left
    tide, damp = d.wave(335, (1, 26), (2, 40), (3, 30), (5, 14)), d.wave(190, (1, 20), (2, 24), (4, 20))
    d.terrace(tide, 'far', d.down(160, 400, '#d6c497', '#e3d1a2'), '#fffbe6', WET, 'surf', 130, 22, 8, .16)
    d.terrace(damp, 'far', d.down(40, 250, '#a9d6bc', '#cfdcb4'), FOAM, WET, 'surf', 150, 22, 8, .18)
    d.streaks(30, 80, below(tide, -50), '#fffbe6', .5, (50, 150), (4, 7), 3)
    weed = [leaf(p + at(k * 9, d.rng.uniform(-4, 4)), p + at(k * 9 + d.rng.uniform(18, 40), d.rng.uniform(-14, 16)), 7, d.rng.uniform(-.15, .15))
            for p in d.spots(20, below(tide, 10), below(tide, 50)) for k in range(4)]
    d.add([shape.moved(2, 4) for shape in weed], WET, .3)
    d.add(weed, '#5fa38c', .85)

    d.group('dunes')
    dunes, grassy = d.wave(930, (1, 24), (2, 40), (3, 32), (5, 14)), d.wave(1090, (1, 20), (3, 28), (4, 18))
    d.terrace(dunes, 'near', d.down(870, 1120, '#fbefc4', '#dfdca0'), '#fffbe2', '#b58d5e', 'surf', 190, 16, 16)
    d.add(d.blades(below(grassy, -8), 42, 34), '#9cc398')
    d.meadow(grassy, d.down(1040, 1260, '#d5dea2', '#a9cc98'), 36, 26)
    d.islands(((150, 500, 56), (860, 810, 62), (1720, 820, 54), (1180, 1000, 60), (420, 1010, 52)), *SAGE[3], WET)
    d.group('finds')
    tide_pools(d, ((560, 430, 92), (1330, 790, 84), (1640, 440, 74), (1040, 270, 100), (180, 250, 76), (760, 1030, 80), (1900, 1010, 70)))
    d.pebbles(44, 220, 1040, PEBBLES, '#ffffff', WET)
    starfish(d, d.spots(5, 250, 480) + d.spots(4, 800, 1000))
    scallops(d, d.spots(13, 240, 1020))
    d.tufts(50, below(dunes, 40), 1210, ('#f3f4c0', '#8dbd98'), 34)
    d.blossoms(6, 1060, 1180, '#fffaf0', '#f0c65a', '#2b6a70')
    return d


def verge_far():
    d = far_verge()
    shore = d.wave(425, (1, 14), (2, 16), (3, 12), (5, 8))
    d.group('lagoon')
    for drop, colour, strength in ((44, '#7fbfb0', .35), (16, '#5a9c98', .4), (0, FOAM, 1)):
        d.add(d.surf(below(shore, drop), 118 + drop, 22, -20), colour, strength)
    d.add(d.surf(below(shore, -17), 112, 22, -20), d.down(-60, 450, '#2f9ba6', '#4fb8b5', '#84d6c6', '#c2eed6'))
    deep, deeper = d.wave(210, (1, 30), (2, 24), (3, 18), (5, 10)), d.wave(70, (1, 16), (2, 22), (4, 14))
    for edge, colour, strength in ((below(deep, 60), '#56bdb8', .4), (deep, '#3eabae', .55), (below(deeper, 30), '#2f97a4', .5), (deeper, '#24869a', .6)):
        d.add(d.surf(edge, 190, 26, -20), colour, strength)
    d.add([d.leafy(d.ring(p.real, p.imag, 100, 34, 10, .14), 26, 10, .3) for p in d.spots(8, 60, 310)], '#1f7f8c', .3)   # sea grass
    d.add([p for p in sunnet(d, 20, 380, 88, 52) if p.box()[3] < shore(p.box()[0]) - 40], '#e9fff0', .3)
    d.group('waves')
    d.streaks(26, 20, 200, '#a8e4d4', .6, (50, 170), (5, 8))
    d.streaks(24, 180, 350, FOAM, .7, (50, 170), (5, 8))
    spent = d.surf(below(shore, -62), 170, 16, -20)
    d.add(Path([('M', spent[1][1]), *spent[2:-2]]), 'none', .6, stroke=FOAM, stroke_width=5, stroke_linecap='round')
    return d


def verge_near():
    d = near_verge()
    first, second, third = near_edges(d)
    d.group('dunes')
    d.add(d.blades(below(first, -8), 50, 26), '#6fa78c')
    d.meadow(first, d.down(20, 210, '#a5cb96', '#86b890'), 42, 20)
    d.meadow(second, d.down(170, 370, '#68a891', '#3d8a86'), 54, 15)
    d.meadow(third, d.down(340, 520, '#2c7479', '#134653'), 66, 15)
    d.group('growth')
    d.tufts(36, below(first, 40), below(second, -36), ('#dde9ac', '#6aa78e'), 34)
    d.tufts(30, below(second, 40), below(third, -44), ('#8dc39b', '#357f80'), 40)
    d.tufts(14, below(third, 50), 530, ('#378584',), 44)
    d.blossoms(6, 110, 320, '#fffaf0', '#f0c65a', '#2b6a70')
    tide_pools(d, ((330, 290, 96), (1500, 300, 110)))
    return d


def tuft():
    return grass_tuft('#4f9384', '#86b892', '#dde9ac')


def flowers():
    return wildflowers('#3f8b80', '#8cc092', '#fffaf0', '#a9c3bc', '#f0c65a')


# ==================================================================== props: foot at the bottom centre

def islet(d, x, y, wide, tall=.17):
    """A heap of sand in the lagoon with the foam around it; y is its middle."""
    for grow, down, fill, strength in ((1.2, 4, '#d9f6e6', .45), (1.1, 3, FOAM, .9), (1.02, 1, '#b8966a', 1)):
        d.add(d.blob(x, y + down, wide * grow, wide * grow * tall, 14, .03), fill, strength)
    d.add(d.blob(x, y - 2, wide * .94, wide * .94 * tall, 14, .03), d.fade('#fbecc2', '#e6cc98', '#c9a672'))


def ripple(d, x, y, wide):
    """Foam where something stands in the water: call before and after it."""
    thick = min(11, wide * .2)
    d.add([leaf(at(x - wide, y), at(x + wide * .8, y + 2), thick, -.01), leaf(at(x - wide * .6, y + 8), at(x + wide * 1.15, y + 8), thick * .8, .01),
           leaf(at(x - wide * 1.2, y + 4), at(x - wide * .3, y + 6), thick * .5)], FOAM, .9)


def coral(d, x, y, tall, turn=0., forks=3, thick=None):
    """A tree of coral as one paper shape."""
    face, rim = d.fade(*CORAL[0], x1=.2, x2=.7), d.fade(*CORAL[1], x1=.2, x2=.7)
    branches = []

    def grow(foot, long, angle, wide, left):
        bow = d.rng.uniform(-.16, .16)
        end = foot + cmath.rect(long, angle)
        branches.append(limb([foot, (foot + end) / 2 + cmath.rect(long * bow, angle + 1.57), end], [wide, wide * .84, wide * .74]))
        if left:
            for side in (-1, 1) if d.rng.random() < .75 or left > 1 else (-1, 0, 1):
                grow(end, long * d.rng.uniform(.62, .82), angle + side * d.rng.uniform(.38, .62), wide * .74, left - 1)
    grow(at(x, y), tall * .36, -math.pi / 2 + turn, thick or tall * .12, forks)
    d.add([p.moved(4, 7) for p in branches], '#8a2350', .3)
    d.add(branches, rim, stroke=rim, stroke_width=5, stroke_linejoin='round')
    d.add(branches, face)
    d.add([p.moved(-1.5, -1).each(lambda q: q) for p in branches[::3]], '#ffd2b6', .22)


def shell_carving(d, x, y, size):
    spiral = [at(x, y) + cmath.rect((3.2 + 1.7 * i) * size, i * .51) for i in range(18)]
    d.add(smooth([p + at(1.5, 2) for p in spiral], closed=False), 'none', .9, stroke='#ffffff', stroke_width=5, stroke_linecap='round')
    d.add(smooth(spiral, closed=False), 'none', stroke='#7fa3ac', stroke_width=5, stroke_linecap='round')


def gull(d, x, y, size=1., left=True):
    """Sits and looks at your lunch."""
    def p(text):
        return [at(x, y) + (q if left else -q.conjugate()) * size for q in points(text)]
    d.add([limb(p('-4,-4 -5,14'), [4 * size, 4 * size]), limb(p('9,-4 9,14'), [4 * size, 4 * size])], '#e59a3c')
    d.sheet(smooth(p('-34,-52 -30,-68 -14,-74 0,-64 2,-48 22,-36 46,-28 66,-18 40,-10 14,-2 -10,-2 -28,-16 -32,-36')), d.fade('#ffffff', '#f0eedd', '#b7c9cc'),
            d.fade('#ffffff', '#b7c9cc', '#4d7f90'), 2.5)
    d.add(smooth(p('-6,-36 16,-36 44,-26 70,-16 40,-14 12,-14 -6,-22')), '#7ba9b8')
    d.add(smooth(p('44,-26 72,-15 54,-16')), '#3f5f72')
    d.add(Path([('M', p('-31,-62')[0]), ('C', *p('-44,-62 -54,-58 -56,-50')), ('C', *p('-48,-51 -38,-50 -32,-52')), ('Z',)]), '#efac45', stroke='#a8682f', stroke_width=1.6)
    e, g = p('-20,-61 -21.5,-62.5')
    d.add(d.blob(e.real, e.imag, 4 * size, 4.6 * size, 8), '#2c2433')
    d.add(d.blob(g.real, g.imag, 1.5 * size, 1.5 * size, 7), '#ffffff')


def home_boat():
    """Half a ship, stood upright by somebody with patience."""
    d = Drawing(31, digits=1)
    d.group('islet')
    islet(d, 330, 796, 300, .15)
    d.group('hull')
    face, rim = d.fade('#5fb7b5', '#2f8791', '#1c5566', x1=0, x2=1, y2=.2), d.fade('#c9f0d9', '#2f8791', '#123c4e', x1=0, x2=1, y2=.2)
    d.sheet(smooth(points('300,36 372,74 452,170 510,300 540,440 544,580 526,700 496,780 300,760 200,760')), face, rim, 4, INK, 10)
    for a, b, c, e in (('330,50', '470,190', '520,420', '500,790'), ('320,46', '440,200', '486,430', '470,792')):
        p = points(f'{a} {b} {c} {e}')
        d.add(smooth(p, closed=False), 'none', .6, stroke='#174a5a', stroke_width=4)
        d.add(smooth([q + at(4, 1) for q in p], closed=False), 'none', .45, stroke='#a5e2d2', stroke_width=2.5)
    for x, y, r in ((508, 744, 7), (494, 730, 5.5), (514, 722, 5), (500, 758, 5), (520, 700, 4)):   # barnacles
        d.add(d.blob(x, y, r, r * .9, 8), '#f4ecd2', stroke='#9a8f7c', stroke_width=2)
        d.add(d.blob(x, y, r * .4, r * .4, 6), '#5d6b70')
    d.group('deck')
    wood_, edge = d.fade('#e0b07a', '#a8734c', '#6b4638', x1=0, x2=1, y2=.15), d.fade('#fff0c4', '#a8734c', '#4a2f2e', x1=0, x2=1, y2=.15)
    d.sheet(smooth(points('296,30 350,90 410,200 448,330 462,470 456,610 430,740 414,800 170,800 154,740 130,610 126,470 142,330 182,200 240,90')), wood_, edge, 4, INK, 10)
    inner = smooth(points('296,66 338,120 388,216 422,336 436,470 430,606 406,736 392,800 192,800 178,736 156,606 152,470 168,336 204,216 254,120'))
    d.add(inner, d.fade('#fbf1d3', '#d9d8bd', '#98aeaa', x1=.1, x2=.8))
    d.add(inner, 'none', stroke='#5d4540', stroke_width=4)
    seams = []
    for x, top in ((180, 330), (212, 230), (244, 160), (276, 110), (308, 100), (340, 150), (372, 210), (404, 310)):
        seams.append(leaf(at(x, 796), at(294 + (x - 294) * .62, top), 4, .0))
    d.add(seams, '#5d7478', .6)
    d.add([leaf(at(x, y), at(x + 2, y - h), 4) for x, y, h in ((228, 420, 70), (260, 600, 80), (326, 470, 60), (360, 620, 90), (392, 470, 70), (196, 560, 70))], '#fffdf0', .6)
    d.group('loft')   # what were the benches are now shelves
    for y, left, right in ((300, 166, 428), (500, 142, 446)):
        d.sheet(Path([('M', at(left, y)), ('C', at(left + 60, y + 7), at(right - 60, y + 7), at(right, y)), ('L', at(right + 2, y + 19)), ('C', at(right - 60, y + 28), at(left + 60, y + 28), at(left - 2, y + 19)),
                      ('Z',)]), wood_, edge, 3, INK, 9, .4)
    d.sheet(smooth(points('190,300 186,270 196,262 226,262 236,270 230,300')), d.fade('#fffdf0', '#b7c9c0'), '#5f8c9a', 2.5)   # a pot of sea holly
    d.add([d.tuft(211, 266, 46, 26, 7, 7)], '#3f8b80')
    d.add([d.tuft(211, 266, 36, 20, 5, 6)], '#a6cd94')
    d.add([d.blob(x, y, 6, 6, 7) for x, y in ((196, 234), (212, 222), (228, 236))], '#fffaf0')
    d.group('door')
    d.sheet(arch(282, 792, 72, 196), wood_, edge, 3, INK, 8, .4)
    d.add(arch(282, 792, 57, 178), '#8d6230')
    d.add(arch(280, 792, 54, 174), d.fade('#ffdf8e', '#e3a74a', '#b87838'))
    d.add([box(x, 640, x + 2.4, 792) for x in (248, 268, 292, 312)], '#8d5a2c', .6)
    d.add([box(226, y, 262, y + 7) for y in (668, 752)], '#5d7478')
    d.add(d.blob(322, 722, 6.5, 6.5, 8), '#fff6d0', stroke='#7d5a2c', stroke_width=2)
    d.group('glow')
    for x, y, r in ((296, 404, 100), (296, 214, 60), (282, 664, 40)):
        d.add(d.blob(x, y, r, r, 12, 0), d.glow((0, '#ffe99a', .6), (1, '#ffe48a', 0)))
    d.group('windows')
    for x, y, s in ((296, 404, 1.3), (296, 214, .74), (282, 664, .5)):
        d.add(d.blob(x, y, 34 * s, 34 * s, 14, 0), d.fade('#ffe2a0', '#c98f3f', '#7d4f2c'), stroke='#5d3a30', stroke_width=2)
        d.add(d.blob(x, y, 24 * s, 24 * s, 14, 0), '#5a3427')
        d.add(d.blob(x, y, 22 * s, 22 * s, 14, 0), d.glow('#fffbe0', '#ffdc7e', '#f0a440'))
        d.add([box(x - 2 * s, y - 23 * s, x + 2 * s, y + 23 * s), box(x - 23 * s, y - 2 * s, x + 23 * s, y + 2 * s)], '#7a4c36')
        if s > 1:
            d.add([d.blob(x + 29 * s * math.cos(a), y + 29 * s * math.sin(a), 2.6, 2.6, 6) for a in (.4, 1.2, 2, 2.8, 3.6, 4.4, 5.2, 6)], '#7d4f2c')
    d.group('net')   # hung out to dry
    top, low = points('150,350 110,400 92,470'), points('196,520 150,560 104,560')
    d.add([limb([a, (a + b) / 2 + at(-6, 16), b], [2.4, 2.4, 2.4]) for a, b in zip(points('150,344 136,364 122,386 110,410 100,440'), points('108,590 92,580 80,566 72,548 70,524'))], '#5d4540', .8)
    d.add([limb([a, (a + b) / 2 + at(0, 10), b], [2.4, 2.4, 2.4]) for a, b in zip(points('146,350 140,400 134,450 126,500 116,548'), points('100,440 90,476 80,500 72,530 70,560'))], '#5d4540', .8)
    for x, y in ((108, 594), (80, 574), (66, 532)):
        d.add(d.blob(x, y, 10, 11, 9), d.fade('#fff3c8', '#e3a74a'), stroke='#8d5a2c', stroke_width=2)
    d.group('chimney')
    d.sheet(limb(points('478,300 540,300 548,240 548,190'), [22, 22, 22, 20]), d.fade('#b9c9c4', '#6f8d90', '#3f5f6b', x1=0, x2=1, y2=.1), d.fade('#f6fff6', '#3f5f6b', x1=0, x2=1), 2.5)
    d.sheet(smooth(points('520,186 530,166 548,156 566,166 578,186 548,192')), d.fade('#b9c9c4', '#4f727c'), d.fade('#f6fff6', '#2f4f5c'), 2.5)
    d.group('flag')
    d.add(box(294, -46, 300, 44), '#7d5a48')
    d.sheet(Path([('M', at(300, -44)), ('C', at(326, -58), at(346, -30), at(382, -42)), ('C', at(372, -28), at(370, -18), at(378, -4)), ('C', at(346, 6), at(326, -18), at(300, -4)), ('Z',)]),
            d.fade('#fff3c8', '#efbf62'), d.fade('#fffbe4', '#b87838'), 2.5)
    d.group('lantern')
    d.add(Path([('M', at(440, 330)), ('L', at(440, 352))]), 'none', stroke='#4a3030', stroke_width=3)
    lamp(d, 418, 519, .62)
    d.group('foot')
    d.add(d.blob(284, 800, 90, 10, 12), d.fade('#fffdf0', '#cfd2bd'), stroke='#9a9a88', stroke_width=2)
    d.cushion(150, 792, 56, 36, [1, 2, 3], SAGE, 16, .4, SHADE, 5)
    d.cushion(470, 800, 50, 30, [1, 2], SAGE, 15, .4, SHADE, 5)
    dune(d, ((96, 808, 40), (200, 812, 30), (400, 812, 34), (520, 806, 44), (556, 800, 30)))
    d.stand(330, 842, 420)
    return d


def lighthouse():
    d = Drawing(41, digits=1)
    face, rim = chalk(d)
    d.group('rock')
    ripple(d, 250, 880, 220)
    rock = '30,884 44,820 84,776 110,720 170,696 300,690 372,716 410,766 452,800 474,884'
    d.sheet(smooth(points(rock), pull=.1), face, rim, 3.5)
    d.add([smooth(points(t), pull=.1) for t in ('372,720 410,768 450,804 470,880 400,880 392,810 360,770', '110,724 134,770 120,830 100,880 60,880 80,800')], '#7fa3ac', .45)
    d.add(strata(d, points(rock), 26, 5), '#7fa3ac', .6)
    d.add(strata(d, points(rock), 34, 4), '#ffffff', .9)
    d.group('tower')
    wall = Path([('M', at(164, 720)), ('C', at(186, 560), at(196, 380), at(200, 236)), ('L', at(300, 236)), ('C', at(304, 380), at(316, 560), at(342, 720)), ('C', at(290, 736), at(214, 736), at(164, 720)), ('Z',)])
    d.sheet(wall, d.fade('#fffaf0', '#f2ead2', '#a9bcbc', x1=0, x2=1, y2=.04), d.fade('#fffef6', '#b7c9c4', '#4d7f90', x1=0, x2=1, y2=.04), 4, INK, 10)

    def side(y):
        t = (720 - y) / 484
        return 164 + 36 * t ** .8, 342 - 42 * t ** .8
    for top in (290, 420, 556):
        (a, b), (c, e) = side(top), side(top + 62)
        band = Path([('M', at(a, top)), ('C', at(a + 30, top + 10), at(b - 30, top + 10), at(b, top)), ('L', at(e, top + 62)), ('C', at(e - 34, top + 73), at(c + 34, top + 73), at(c, top + 62)), ('Z',)])
        d.add(band, d.fade('#6cc5bd', '#2f8f98', '#1c5a6b', x1=0, x2=1, y2=.04))
        d.add(Path([('M', at(a + 8, top + 4)), ('L', at(c + 8, top + 66)), ('L', at(c + 18, top + 69)), ('L', at(a + 17, top + 6)), ('Z',)]), '#c9f0d9', .6)
    d.add([leaf(at(x, y), at(x + w, y + 1), 3) for x, y, w in ((216, 400, 26), (270, 386, 22), (200, 520, 30), (284, 536, 24), (190, 660, 30), (280, 640, 30), (236, 250, 24))], '#8fa9aa', .7)
    d.group('gallery')
    wood_, edge = wood(d)
    d.sheet(Path([('M', at(176, 236)), ('C', at(210, 250), at(290, 250), at(324, 236)), ('L', at(312, 262)), ('C', at(284, 272), at(216, 272), at(188, 262)), ('Z',)]), wood_, edge, 3, INK, 10, .4)
    d.group('lamp')
    d.add(d.blob(250, 178, 190, 190, 14, 0), d.glow((0, '#fff0a8', .8), (.35, '#ffe48a', .34), (1, '#ffd870', 0)))
    glass = Path([('M', at(208, 234)), ('L', at(212, 136)), ('L', at(288, 136)), ('L', at(292, 234)), ('C', at(270, 242), at(230, 242), at(208, 234)), ('Z',)])
    d.add(glass, d.glow((0, '#fffef2', 1), (.5, '#ffeb9a', 1), (1, '#f6b24c', 1), y=.55, r=.65), stroke='#a66f35', stroke_width=5)
    d.add([Path([('M', at(x, 136)), ('L', at(x + (x - 250) * .06, 238))]) for x in (232, 268)], 'none', stroke='#a66f35', stroke_width=4)
    d.group('cap')
    roof = Path([('M', at(190, 142)), ('C', at(206, 86), at(234, 64), at(250, 50)), ('C', at(266, 64), at(294, 86), at(310, 142)), ('C', at(280, 156), at(220, 156), at(190, 142)), ('Z',)])
    d.sheet(roof, d.fade('#5fb7b5', '#2a7f8b', '#174a5d', x1=.1, x2=.9), d.fade('#d9f6e6', '#2a7f8b', '#0f3949', x1=.1, x2=.9), 3, INK, 8, .4)
    d.add([Path([('M', at(250, 54)), ('C', at(250 + k * .3, 90), at(250 + k, 110), at(250 + k * 1.15, 148))]) for k in (-32, 2, 34)], 'none', .5, stroke='#174a5d', stroke_width=3)
    d.add(box(248, 8, 252, 54), '#7d5a48')
    d.add(d.blob(250, 50, 9, 8, 9), '#f3c969', stroke='#8d5a2c', stroke_width=2)
    fish = smooth(points('214,14 230,2 252,2 272,12 292,0 288,14 294,28 272,18 250,26 228,24'), pull=.14)
    d.sheet(fish, d.fade('#ffe2a0', '#c98f3f'), '#8d5a2c', 2)
    d.group('rail')
    d.add([Path([('M', at(x, 238 + 8 * math.sin(math.pi * (x - 178) / 144))), ('L', at(x + (x - 250) * .04, 196 + 8 * math.sin(math.pi * (x - 178) / 144)))]) for x in range(180, 324, 20)], 'none',
          stroke='#6b4638', stroke_width=4)
    d.add(Path([('M', at(176, 196)), ('C', at(210, 210), at(290, 210), at(324, 196))]), 'none', stroke='#8a5d3c', stroke_width=6, stroke_linecap='round')
    d.group('windows')
    for x, y, s in ((262, 384, .9), (238, 520, 1.)):
        shape = Path([('M', at(x - 15 * s, y + 24 * s)), ('L', at(x - 15 * s, y - 6 * s)), ('C', at(x - 15 * s, y - 28 * s), at(x + 15 * s, y - 28 * s), at(x + 15 * s, y - 6 * s)), ('L', at(x + 15 * s, y + 24 * s)), ('Z',)])
        d.add(shape, d.glow('#fffbe0', '#ffdc7e', '#f0a440'), stroke='#7d5a48', stroke_width=5)
        d.add(box(x - 1.5, y - 22 * s, x + 1.5, y + 24 * s), '#7d5a48')
    d.group('door')
    door = Path([('M', at(222, 728)), ('L', at(224, 660)), ('C', at(226, 622), at(278, 622), at(280, 660)), ('L', at(282, 728)), ('Z',)])
    d.sheet(door, d.fade('#ffdf8e', '#d99a45', '#a8682f'), '#6b4638', 6, INK, 5, .4)
    d.add([box(x, 644, x + 2.4, 727) for x in (240, 256, 270)], '#8d5a2c', .6)
    d.add(d.blob(272, 694, 4.6, 4.6, 8), '#fff6d0')
    for y, w in ((736, 44), (750, 52), (764, 60)):
        d.add(d.blob(250, y, w, 9, 12), d.fade('#fffdf0', '#c4cfc4'), stroke='#8fa9aa', stroke_width=2)
    d.group('foot')
    for x, y, rx, ry, tiers in ((140, 742, 56, 34, [1, 2, 3]), (366, 760, 54, 32, [1, 2, 3]), (92, 818, 46, 26, [1, 2]), (424, 838, 40, 24, [1, 2])):
        d.cushion(x, y, rx, ry, tiers, SAGE, 16, .4, SHADE, 5)
    dune(d, ((190, 756, 30), (310, 772, 34), (60, 850, 34), (330, 850, 30)))
    coral(d, 180, 872, 70, -.15, 2)
    coral(d, 212, 876, 46, .2, 1)
    ripple(d, 236, 886, 216)
    d.stand(250, 904, 380)
    return d


def trunk(d, spine, widths):
    """A palm's trunk with the rings that its old leaves left."""
    face, rim = d.fade('#d9b183', '#a07a58', '#5f4745', x1=0, x2=1, y2=.05), d.fade('#fff0c4', '#a07a58', '#3f2f35', x1=0, x2=1, y2=.05)
    d.sheet(limb(spine, widths), face, rim, 3, INK, 8)
    path = sampled(smooth(spine, closed=False), 16)
    marks, lit = [], []
    for i in range(3, len(path) - 2, 3):
        k = i / len(path) * (len(widths) - 1)
        w = widths[int(k)] + (widths[int(k) + 1] - widths[int(k)]) * (k % 1)
        along = path[i + 1] - path[i]
        side = along * 1j / abs(along)
        marks.append(leaf(path[i] - side * w * .45, path[i] + side * w * .45, w * .16, .16 if side.real > 0 else -.16))
        lit.append(leaf(path[i] + along * .9 - side * w * .4, path[i] + along * .9 + side * w * .1, w * .08, .14 if side.real > 0 else -.14))
    d.add(marks, '#5a3f3c', .55)
    d.add(lit, '#ffe9b8', .7)


LEAVES = ((-170, 150, 80, 0), (190, 140, 80, 0), (60, 190, 10, 0), (-70, 190, 10, 0), (-250, 50, 110, 1), (256, 40, 110, 0), (-200, -60, 70, 1), (200, -80, 70, 1), (30, -170, 10, 1),
          (150, 120, 80, 1), (-120, 130, 80, 2), (-110, -150, 50, 2), (120, -140, 50, 2), (236, 30, 120, 2), (-216, 30, 120, 3), (20, 130, 60, 3))


def tree_palm():
    d = Drawing(5, digits=1)
    d.group('islet')
    islet(d, 330, 786, 190)
    d.group('trunk')
    trunk(d, points('330,792 318,690 300,560 300,420 326,290 356,210'), [78, 48, 42, 37, 33, 28])
    d.group('crown')
    crown(d, 358, 206, LEAVES, 1.1, 13)
    d.add([d.blob(x + 3, y + 5, 20, 21, 10) for x, y in ((336, 238), (374, 244), (352, 262))], SHADE, .35)
    for x, y in ((336, 236), (376, 242), (354, 258)):
        d.add(d.blob(x, y, 19, 20, 10), d.glow('#c99a68', '#8a5d3c', '#56362f', x=.35, y=.3, r=.8), stroke='#46302e', stroke_width=2.5)
        d.add(d.blob(x - 6, y - 7, 5, 4, 7), '#f3d5a2', .8)
    d.group('foot')
    d.cushion(268, 788, 54, 34, [1, 2, 3], SAGE, 16, .4, SHADE, 5)
    dune(d, ((210, 796, 40), (300, 802, 30), (392, 800, 44), (430, 792, 30)))
    d.stand(330, 826, 260)
    return d


def tree_palms():
    """Two that lean on nobody but each other."""
    d = Drawing(15)
    d.group('islet')
    islet(d, 320, 676, 200)
    d.group('trunks')
    trunk(d, points('342,684 380,590 430,470 470,340 488,250'), [60, 42, 36, 30, 25])
    crown(d, 488, 246, tuple((x * .8, y * .8, lift * .8, max(0, tier - 1)) for x, y, lift, tier in LEAVES), 1., 11)
    trunk(d, points('312,686 280,590 236,470 206,330 196,210'), [64, 44, 38, 32, 27])
    d.group('crown')
    crown(d, 196, 206, tuple((x * .9, y * .9, lift * .9, tier) for x, y, lift, tier in LEAVES), 1., 11)
    d.group('foot')
    d.cushion(390, 684, 56, 34, [1, 2, 3], SAGE, 16, .4, SHADE, 5)
    dune(d, ((210, 690, 44), (270, 696, 30), (340, 696, 36), (450, 688, 38)))
    d.stand(320, 716, 280)
    return d


def rock_arch():
    d = Drawing(17, digits=1)
    face, rim = chalk(d)
    d.group('rock')
    ripple(d, 220, 372, 210)
    outline = '20,376 30,300 58,220 62,150 110,86 190,56 280,64 350,108 384,180 396,270 420,376 300,376 296,300 276,230 226,196 178,220 158,290 150,376'
    d.sheet(smooth(points(outline), pull=.09), face, rim, 3.5, SHADE, 8, .35)
    d.add([smooth(points(t), pull=.1) for t in ('352,112 384,182 396,270 416,370 356,370 352,280 336,200', '150,370 158,290 178,220 226,196 276,230 292,290 268,250 226,222 190,244 176,300 172,370')],
          '#7fa3ac', .5)
    d.add(strata(d, points(outline), 26, 5.5), '#7fa3ac', .6)
    d.add(strata(d, points(outline), 36, 4.5), '#ffffff', .95)
    d.group('carving')
    shell_carving(d, 112, 190, .9)
    d.group('grass')
    d.sheet(d.leafy(points('64,150 104,80 184,44 284,52 356,98 382,160 350,152 318,116 284,128 246,96 204,112 166,92 126,126 96,136'), 20, 11, .7), d.fade(*SAGE[2][0], x1=.2, x2=.7), d.fade(*SAGE[2][1], x1=.2),
            2.5, SHADE, 7)
    d.cushion(180, 70, 70, 34, [2, 3], SAGE, 17, .4, SHADE, 5)
    dune(d, ((120, 92, 34), (244, 66, 40), (320, 100, 30)))
    gull(d, 300, 58, .92)
    d.group('foot')
    coral(d, 340, 366, 84, .1, 2)
    coral(d, 378, 370, 52, .3, 1)
    ripple(d, 88, 374, 90)
    ripple(d, 356, 376, 84)
    d.stand(220, 392, 360)
    return d


def home_castle():
    """Sand, a bucket and a whole summer's patience."""
    d = Drawing(41, digits=1)
    d.group('islet')
    islet(d, 330, 640, 320, .15)
    face, rim = d.fade('#fff0c8', '#ecd09a', '#c39a66', x1=0, x2=1, y2=.15), d.fade('#fffbe4', '#d9b57e', '#8f6a48', x1=0, x2=1, y2=.15)
    red = d.fade(*CORAL[0], x1=.2, x2=.7)

    def tower(x, foot, wide, tall, flag):
        top, half = foot - tall, wide / 2
        mast = at(x, top - 44)
        d.add(limb([mast + 44j, mast - 74j], [3.5, 3]), '#8a5f46')
        d.add(Path([('M', mast - 74j), ('C', mast + at(26, -84), mast + at(40, -62), mast + at(flag, -60)), ('C', mast + at(44, -44), mast + at(24, -52), mast - 40j), ('Z',)]),
              red, stroke='#a8324e', stroke_width=2.5)
        d.sheet(smooth([at(x - half * 1.12, foot), at(x - half, foot - tall * .5), at(x - half * .92, top), at(x + half * .92, top), at(x + half, foot - tall * .5),
                        at(x + half * 1.12, foot), at(x, foot + 10)], pull=.1), face, rim, 3, INK, 8, .3)
        rows = [at(x - half * 1.16, top + 16), at(x - half * 1.2, top - 34)]
        for i in range(4):   # what the rim of the bucket leaves behind
            left = x - half * 1.2 + i * half * .66
            rows += [at(left, top - 34), at(left + half * .42, top - 34), at(left + half * .42, top - 14), at(left + half * .66, top - 14)]
        rows = rows[:-2] + [at(x + half * 1.2, top - 34), at(x + half * 1.16, top + 16)]
        d.sheet(polygon(*rows), face, rim, 3, INK, 7, .3)
        d.add([leaf(at(x - half * .7 + d.rng.uniform(0, wide * .6), y), at(x - half * .5 + d.rng.uniform(wide * .1, wide * .7), y + 3), 4)
               for y in range(int(top + 50), int(foot - 20), 38)], '#b98d5c', .35)

    d.group('towers')
    tower(330, 610, 220, 400, 64)
    tower(150, 636, 150, 230, 52)
    tower(508, 636, 164, 280, 56)
    d.group('wall')
    d.sheet(smooth(points('84,652 110,560 220,548 330,556 440,548 560,560 584,652 330,668'), pull=.12), face, rim, 3, INK, 8, .3)
    for x, r in ((140, 17), (196, 13), (470, 14), (528, 18)):
        d.add([leaf(at(x, 620), at(x, 620) + cmath.rect(r * 1.7, -math.pi / 2 + a), r * .34) for a in (-.9, -.45, 0, .45, .9)], '#fff6ee', stroke='#d98c8a', stroke_width=2)
    d.group('door')
    d.add(arch(330, 652, 50, 128), '#a97c4e')
    d.add(arch(332, 652, 42, 118), d.fade('#7b4a3a', '#4a2a34'))
    d.group('glow')
    for x, y, r in ((330, 330, 76), (506, 450, 60), (150, 490, 54)):
        d.add(d.blob(x, y, r, r, 12, 0), d.glow((0, '#ffe48a', .5), (1, '#ffe48a', 0)))
    d.group('windows')
    for x, y, s in ((330, 330, .9), (506, 450, .74), (150, 490, .66)):
        window(d, x, y, s)
    d.group('foot')
    ripple(d, 200, 676, 90)
    ripple(d, 470, 676, 100)
    d.stand(330, 690, 430)
    return d


def corals():
    """The region's accent: nothing else has its colour."""
    d = Drawing(7, digits=1)
    face, rim = chalk(d)
    d.group('stone')
    for outline in ('16,250 22,214 54,192 100,186 150,194 196,210 262,222 284,250',):
        d.sheet(smooth(points(outline), pull=.12), face, rim, 3)
        d.add(strata(d, points(outline), 16, 4), '#7fa3ac', .6)
    d.group('coral')
    coral(d, 112, 206, 190, -.1, 3, 20)
    coral(d, 212, 226, 120, .22, 2, 15)
    coral(d, 44, 216, 84, -.3, 2, 11)
    d.group('tubes')
    pipe, edge = d.fade('#fff3d8', '#f6c9a0', '#c98a78', x1=0, x2=1, y2=.1), d.fade('#fffbe8', '#d9a585', '#8a5358', x1=0, x2=1, y2=.1)
    for x, y, tall, w, lean in ((158, 226, 66, 26, 4), (186, 234, 44, 22, 8), (134, 236, 36, 20, -4), (250, 240, 34, 18, 6)):
        d.sheet(limb([at(x, y), at(x + lean * .5, y - tall * .5), at(x + lean, y - tall)], [w * .8, w * .86, w]), pipe, edge, 2.5, '#7a4a42', 5, .35)
        d.add(d.blob(x + lean, y - tall - 3, w * .46, w * .22, 10), '#8a4a50')
        d.add(d.blob(x + lean, y - tall - 1, w * .3, w * .12, 10), '#4d2738')
    d.group('foot')
    dune(d, ((20, 249, 22), (90, 250, 28), (272, 249, 26)))
    d.stand(146, 252, 240)
    return d


def boat():
    """Somebody went ashore and took the oars along."""
    d = Drawing(12, digits=1)
    d.group('water')
    ripple(d, 230, 196, 226)
    d.group('hull')
    wood_, edge = d.fade('#e0b07a', '#a8734c', '#6b4638', x1=.1, x2=.8), d.fade('#fff0c4', '#a8734c', '#4a2f2e', x1=.1, x2=.8)
    d.sheet(smooth(points('22,78 90,102 230,108 380,98 440,62 404,84 230,70 70,80'), pull=.12), '#6b4638', '#4a2f2e', 3)
    for x in (130, 240, 340):
        d.sheet(polygon(at(x - 20, 84), at(x + 18, 84), at(x + 26, 102), at(x - 16, 104)), wood_, edge, 2.5, INK, 5, .4)
    d.group('load')
    d.sheet(smooth(points('164,100 160,54 176,44 230,44 246,54 240,102')), d.fade('#e3bd7e', '#a87a45'), d.fade('#fff0c4', '#6b4638'), 2.5, INK, 6, .4)   # a basket of fish
    d.add([leaf(at(x + (x - 203) * .06, y), at(x + (x - 203) * .06 + 12, y + 1), 5, .08) for k, y in enumerate((56, 67, 78, 89)) for x in range(166 + k % 2 * 9, 232, 18)], '#8a5d3c', .7)
    for x, y, turn in ((182, 46, -1.9), (204, 44, -1.5), (226, 46, -1.15)):
        def f(text):
            return [at(x, y) + p * cmath.rect(1, turn) for p in points(text)]
        d.sheet(smooth(f('-8,0 10,-10 26,-7 36,0 50,-11 47,0 50,11 36,2 26,8 10,9')), d.fade('#d9f3ef', '#79b9c4', '#3f8496'), '#2f6a7c', 2.2)
    d.group('side')
    side = smooth(points('14,70 60,94 150,110 240,113 340,106 412,86 450,52 440,108 402,160 340,190 120,192 62,166 28,120'), pull=.13)
    d.sheet(side, d.fade('#5fb7b5', '#2f8791', '#1c5566', x1=.2, x2=.6), d.fade('#e3f9e8', '#2f8791', '#123c4e', x1=.2, x2=.6), 3.5, INK, 8, .4)
    d.add([smooth(points(t), closed=False) for t in ('24,112 90,134 230,142 370,134 440,96', '44,146 110,164 230,170 350,164 418,132')], 'none', .65, stroke='#174a5a', stroke_width=4)
    d.add([smooth(points(t), closed=False) for t in ('24,116 90,138 230,146 370,138 440,100',)], 'none', .6, stroke='#a5e2d2', stroke_width=2.4)
    d.add(smooth(points('8,62 60,84 150,100 240,103 340,96 412,76 456,40 460,54 416,92 340,110 240,117 150,114 60,98 10,76'), pull=.12), wood_, stroke=edge, stroke_width=3)
    d.add([d.blob(x, y, 3.4, 3.4, 7) for x, y in ((60, 92), (150, 108), (240, 111), (340, 104), (410, 86))], '#53312e')
    d.group('rope')
    d.add(smooth(points('30,82 10,110 18,150 6,196'), closed=False), 'none', stroke='#7d5a3c', stroke_width=6)
    d.add(smooth(points('30,82 10,110 18,150 6,196'), closed=False), 'none', stroke='#f0d59a', stroke_width=3)
    gull(d, 384, 66, .8)
    d.group('foam')
    ripple(d, 210, 194, 190)
    d.stand(230, 210, 380)
    return d


def lantern():
    d = Drawing(19, digits=1)
    face, rim = d.fade('#dcc29a', '#a58c72', '#5f5654', x1=0, x2=1, y2=.1), d.fade('#fff6d8', '#a58c72', '#3c393f', x1=0, x2=1, y2=.15)
    d.group('water')
    ripple(d, 84, 436, 62)
    d.group('post')
    d.sheet(limb(points('150,76 190,62 236,66'), [13, 12, 9]), face, rim, 2.5)
    d.sheet(smooth(points('64,440 66,340 60,230 70,130 66,60 78,34 100,30 112,44 108,130 104,230 110,340 112,440')), face, rim)
    d.sheet(limb(points('96,140 130,112 150,74'), [11, 10, 9]), face, rim, 2.5)
    d.sheet(limb(points('88,74 150,66 214,70'), [17, 15, 12]), face, rim, 2.5, INK, 6)
    grain(d, ((80, 400, -2, 90), (94, 280, 2, 90), (80, 200, 0, 70), (92, 120, 4, 50)), '#5f5250')
    grain(d, ((73, 330, -2, 80),), '#fff3cf', 4)
    d.group('rope')
    for y in (232, 244, 256, 268):
        d.add(limb(points(f'58,{y} 84,{y + 8} 112,{y}'), [11, 11, 11]), d.fade('#f7e0a8', '#c9a262'), stroke='#7d5a3c', stroke_width=2)
    d.group('glow')
    d.add(d.blob(206, 146, 112, 112, 14, 0), d.glow((0, '#ffe99a', .75), (.4, '#ffdc80', .32), (1, '#ffd070', 0)))
    d.group('lamp')
    d.add(Path([('M', at(206, 74)), ('L', at(206, 96))]), 'none', stroke='#4a3030', stroke_width=3.5)
    lamp(d, 206, 94, .92)
    d.group('foot')
    d.add([leaf(at(x, y), at(x + dx, y + dy), 11, .05) for x, y, dx, dy in ((66, 400, -28, 14), (70, 414, -20, 22), (108, 392, 30, 16), (110, 410, 22, 22), (88, 420, 4, 24))], d.fade('#74b193', '#2f7f80'),
          stroke='#1c5566', stroke_width=2)
    for x, y, r in ((78, 380, 7), (92, 372, 6), (102, 382, 5)):
        d.add(d.blob(x, y, r, r * .9, 8), '#fdf3da', stroke='#9a8f7c', stroke_width=2)
        d.add(d.blob(x, y, r * .4, r * .4, 6), '#5d6b70')
    ripple(d, 90, 438, 44)
    d.stand(88, 452, 80)
    return d


def signpost():
    """Two oars that point the way."""
    d = Drawing(27, digits=1)
    face, rim = d.fade('#dcc29a', '#a58c72', '#5f5654', x1=0, x2=1, y2=.1), d.fade('#fff6d8', '#a58c72', '#3c393f', x1=0, x2=1, y2=.15)
    d.group('water')
    ripple(d, 152, 386, 56)
    d.group('post')
    d.sheet(smooth(points('130,390 134,300 128,200 132,110 136,60 152,50 166,60 168,120 164,200 170,300 176,390')), face, rim)
    grain(d, ((146, 370, -2, 90), (156, 250, 0, 60), (144, 130, 4, 40)), '#5f5250')
    d.group('oars')
    for outline, blade_, lines in (
            ('30,92 60,86 150,92 176,84 224,68 262,78 278,100 262,122 224,130 176,116 150,106 60,102 30,106', '182,86 226,72 258,82 271,100 258,118 226,125 182,113', ((196, 92, 50, 0), (200, 108, 44, 0))),
            ('272,170 240,164 154,172 128,162 80,150 42,162 26,186 42,208 80,214 128,200 154,188 240,182 272,186', '122,165 80,155 46,166 33,186 46,203 80,208 122,197', ((54, 176, 50, 0), (60, 196, 44, 0)))):
        d.sheet(smooth(points(outline), pull=.12), d.fade('#f3cf95', '#c08a58', '#8a5940', x1=.1, x2=.9), d.fade('#fff6d8', '#b27b4b', '#53312e', x1=.1, x2=.9), 3.5, INK, 9, .4)
        d.add(smooth(points(blade_), pull=.12), d.fade('#fffaf0', '#cfdad0'))
        grain(d, [(x, y, w, 2) for x, y, w, _ in lines], '#8fa9aa', 4)
    d.group('carvings')   # a fish on one, an anchor on the other
    d.add(smooth(points('196,99 208,90 224,89 236,97 250,88 248,99 251,110 236,101 224,109 208,108'), pull=.13), '#2a7f8b')
    d.add(d.blob(208, 97, 2.2, 2.2, 6), '#fffaf0')
    d.add(Path([('M', at(78, 168)), ('L', at(78, 198)), ('M', at(66, 176)), ('L', at(90, 176)), ('M', at(60, 186)), ('C', at(62, 202), at(94, 202), at(96, 186))]), 'none', stroke='#2a7f8b',
          stroke_width=5, stroke_linecap='round')
    d.add(d.blob(78, 165, 4.6, 4.6, 8), 'none', stroke='#2a7f8b', stroke_width=4)
    for y in (92, 172):
        d.add([limb(points(f'126,{y + k} 150,{y + k + 7} 174,{y + k}'), [6, 6, 6]) for k in (0, 8)], d.fade('#f7e0a8', '#c9a262'), stroke='#7d5a3c', stroke_width=1.6)
    d.group('bird')
    gull(d, 152, 48, .72)
    d.group('foot')
    d.add([leaf(at(x, y), at(x + dx, y + dy), 11, .05) for x, y, dx, dy in ((134, 356, -24, 14), (168, 350, 26, 16), (150, 370, 4, 22))], d.fade('#74b193', '#2f7f80'), stroke='#1c5566', stroke_width=2)
    ripple(d, 156, 388, 42)
    d.stand(152, 400, 90)
    return d


def bush_dune():
    d = Drawing(3, digits=1)
    d.group('islet')
    islet(d, 170, 226, 190, .16)
    d.group('leaves')
    d.cushion(106, 166, 80, 66, [0, 1], SAGE, 24, .9)
    for x, y, rx, ry, tiers, size, under in ((238, 168, 76, 60, [0, 1], 24, .9), (170, 132, 100, 84, [1, 2, 3], 26, .9), (84, 194, 56, 40, [1, 2, 3], 20, .8), (256, 198, 58, 38, [1, 2], 20, .8)):
        d.cushion(x, y, rx, ry, tiers, SAGE, size, under, SHADE)
    d.group('foot')
    dune(d, ((44, 232, 40), (124, 236, 34), (210, 236, 30), (300, 232, 44)))
    d.stand(170, 256, 320)
    return d


def bush_rose():
    d = Drawing(21, digits=1)
    d.group('leaves')
    d.cushion(84, 140, 76, 62, [0, 1], PALM, 22, .9)
    d.cushion(212, 130, 80, 70, [0, 1, 2], PALM, 22, .9, SHADE)
    d.cushion(136, 150, 94, 66, [1, 2, 3], PALM, 23, .85, SHADE)
    d.group('blossom')
    places = ((70, 112, 12), (106, 136, 14), (146, 112, 12), (92, 170, 12), (152, 162, 14), (200, 96, 13), (236, 124, 14), (210, 156, 11), (250, 160, 10))
    petals = []
    for x, y, r in places:
        turn = d.rng.random()
        for k in range(5):
            p = at(x, y) + cmath.rect(r * .74, k * math.tau / 5 + turn)
            petals.append(d.blob(p.real, p.imag, r * .66, r * .6, 6))
    d.add([p.moved(2, 4) for p in petals], SHADE, .35)
    d.add(petals, '#fffdf4')
    d.add([d.blob(x, y, r * .36, r * .36, 6) for x, y, r in places], '#f0c65a')
    d.group('foot')
    dune(d, ((40, 209, 28), (140, 209, 24), (262, 209, 30)))
    d.stand(150, 210, 280)
    return d


def driftwood():
    """With a lodger."""
    d = Drawing(12, digits=1)
    face, rim = d.fade('#efdcb8', '#b9a184', '#6f6462', x1=.1, x2=.6), d.fade('#fffbe6', '#b9a184', '#45404a', x1=.1, x2=.6)
    d.group('log')
    d.sheet(limb(points('250,150 286,90 300,40'), [34, 24, 12]), face, rim, 3)
    d.sheet(limb(points('130,150 104,104 66,84'), [30, 20, 9]), face, rim, 3)
    d.sheet(smooth(points('26,226 14,186 26,146 66,130 130,136 220,130 310,118 380,128 404,160 398,200 370,224 200,230')), face, rim, 3.5, INK, 8)
    grain(d, ((96, 160, 120, -4), (140, 190, 130, 2), (250, 150, 90, -6), (230, 210, 110, 0), (300, 180, 70, 4)), '#6f5f5c', 6)
    grain(d, ((110, 146, 100, -3), (270, 136, 80, -4)), '#fffbe6', 4)
    d.group('end')
    d.sheet(d.blob(52, 180, 36, 48, 16, .03), '#a58c72', rim)
    d.add(d.blob(51, 179, 29, 40, 16, .03), d.fade('#fff0cc', '#dcb98a'))
    d.add(d.blob(53, 182, 19, 28, 14, .03), '#3f2a33')   # somebody lives here
    for x in (46, 60):
        d.add(d.blob(x, 178, 6.6, 7.4, 8, 0), '#fff6d8')
        d.add(d.blob(x - 1, 179, 3.6, 4.6, 8, 0), '#2c2433')
        d.add(d.blob(x - 2.4, 176.6, 1.5, 1.5, 6, 0), '#ffffff')
    d.group('rope')
    d.add([limb(points(f'{x},124 {x + 14},170 {x + 4},226'), [9, 9, 9]) for x in (212, 224, 236)], d.fade('#f7e0a8', '#c9a262'), stroke='#7d5a3c', stroke_width=2)
    d.group('foot')
    d.cushion(330, 214, 54, 32, [1, 2, 3], SAGE, 16, .4, SHADE, 5)
    dune(d, ((20, 229, 34), (120, 230, 30), (190, 231, 24), (286, 231, 34), (396, 229, 40)))
    d.stand(210, 232, 380)
    return d


def shells():
    """A conch that still hears the sea, and a letter that hasn't arrived yet."""
    d = Drawing(9, digits=1)
    d.group('conch')
    face, rim = d.fade('#fffaf0', '#f6deb6', '#c08f82', x1=.1, x2=.8), d.fade('#fffef6', '#dcae88', '#7a4a50', x1=.1, x2=.8)
    whorls = ('8,58 22,46 40,48 44,66 34,80 18,76', '28,44 58,30 78,44 78,78 56,96 34,86', '56,28 100,14 128,40 124,92 92,122 60,104', '92,20 150,-4 214,26 262,88 276,156 246,196 196,204 150,190 112,150 88,100')
    for i, outline in enumerate(whorls):
        d.sheet(smooth([p + 12j for p in points(outline)], pull=.16), face, rim, 3, '#8a5358', 7, .35)
    d.add([smooth([p + 12j for p in points(t)], closed=False) for t in ('66,34 92,60 96,104', '112,20 150,70 150,130', '142,8 192,60 204,110', '36,52 52,66 52,86')], 'none', .6, stroke='#dc9f74', stroke_width=7,
          stroke_linecap='round')
    d.add(smooth([p + 12j for p in points('150,104 196,96 244,120 262,160 238,186 196,190 160,166 140,132')], pull=.15), d.fade('#ffc0a0', '#ee6f70', '#a8375c', x1=.2, x2=.8), stroke='#fff6e2', stroke_width=5)
    d.add(smooth([p + 12j for p in points('170,126 206,118 240,140 244,164 214,176 182,162')], pull=.15), '#7d2348', .55)
    d.group('bottle')
    glass = smooth([p + 44 for p in points('250,206 244,176 262,152 296,132 318,112 330,122 318,142 312,172 300,198 276,212')], pull=.14)
    d.sheet(glass, d.fade((0, '#e3fbf0', .9), (1, '#58b0ac', .9)), d.fade('#ffffff', '#2a7f8b'), 3, INK, 6, .3)
    d.add(smooth([p + 44 for p in points('262,196 264,174 288,152 298,160 292,184 276,200')], pull=.12), '#fff3cf', stroke='#c9a262', stroke_width=2)
    d.add(limb(points('366,118 380,102'), [13, 15]), '#c08a58', stroke='#6b4638', stroke_width=2)
    d.add(leaf(at(300, 184), at(334, 142), 6, .06), '#ffffff', .85)
    d.group('foot')
    dune(d, ((50, 211, 30), (130, 217, 26), (268, 217, 26), (372, 211, 34)))
    d.stand(200, 219, 310)
    return d


def sea_oats():
    return plumed_grass(33, ((9, 200, 150, '#2f7f80'), (8, 170, 130, '#4f9c8a'), (7, 130, 110, '#8cc396'), (5, 100, 80, '#dbe6a6')), 12,
                        ((60, 60, 90), (270, 50, 100), (130, 20, 60), (320, 110, 120)), 5, '#b99a5c', '#c99a55', '#f7dc92')


# ==================================================================== front leaves: they pass close to the eye, dark, with a lit edge

FRONT = [(('#12505a', '#082c3b'), ('#2f8a82', '#0d3c49', '#06222f')), (('#1e6d6e', '#0f3f4c'), ('#6fbf92', '#16555f', '#0a2f3c')), (('#3b9580', '#165a63'), ('#cdeaa0', '#2f8276', '#10444f'))]


def front_palm():
    """Hangs from the upper edge of the view."""
    d = Drawing(6)
    d.group('leaves')
    for x, y, lift, tier in ((640, 230, 20, 0), (130, 70, 40, 0), (360, 220, 20, 0), (520, 250, 10, 1), (60, 150, 70, 1), (250, 230, 60, 2), (430, 230, 20, 2)):
        shape, rib = palm(d, at(590, -50), at(x, y), lift, 76, 12, .6)
        face, rim = FRONT[tier]
        d.sheet(shape, d.fade(*face, x1=.2, x2=.7), d.fade(*rim, x1=.2), 3, NIGHT, 10, .4)
        d.add(rib, ('#2f8a82', '#6fbf92', '#cdeaa0')[tier], .9)
    d.width, d.height = 620, 330
    return d


def front_oats():
    d = Drawing(3)
    d.group('blades')
    for count, tall, spread, colour in ((10, 330, 250, '#0f4450'), (9, 290, 230, '#175a62'), (8, 230, 200, '#257472'), (6, 170, 150, '#3f9581')):
        blades = d.tuft(150, 432, tall, spread, count, 24)
        d.add(blades.moved(6, 9), NIGHT, .35)
        d.add(blades, colour)
    d.group('oats')
    for x, y, lift in ((-40, 120, 150), (110, 20, 110), (330, 70, 150), (420, 200, 170)):
        oats(d, at(150, 430), at(x, y), lift, 8, '#7d7a52', '#8a7344', '#e3c878')
    d.stand(150, 420, 0)
    return d


def front_kale():
    d = Drawing(3)

    def broad(tip, tier, width, bend):
        """A thick leaf with a wavy edge."""
        foot = at(280 + (tip.real - 280) * .2, 376)
        along = tip - foot
        side = along * 1j / abs(along)

        def p(t, out):
            return foot + along * t + side * (width * out + bend * abs(along) * math.sin(math.pi * t))
        edge = [p(t, w) for t, w in ((0, .1), (.14, .42), (.26, .6), (.36, .66), (.46, .86), (.56, .8), (.66, .92), (.76, .72), (.86, .66), (.94, .34))]
        back = [p(t, -w) for t, w in ((.94, .34), (.84, .7), (.74, .72), (.64, .94), (.54, .8), (.44, .86), (.34, .62), (.24, .58), (.12, .38), (0, .1))]
        face, rim = FRONT[tier]
        d.sheet(smooth([*edge, p(1, 0), *back]), d.fade(*face, x1=.2, x2=.7), d.fade(*rim, x1=.2), 3.5, NIGHT, 10, .42)
        lines = [limb([p(t, 0) for t in (0, .3, .6, .93)], [width * .12, width * .09, width * .06, 2])]
        lines += [leaf(p(t, 0), p(t + .18, out * .62), width * .045, -.06 * out) for t in (.2, .36, .52, .68) for out in (-1, 1)]
        d.add(lines, ('#3c9a8a', '#8fcfa0', '#f0f6c2')[tier], .8)

    d.group('leaves_back')
    for x, y, width, bend in ((150, 90, 66, -.06), (404, 76, 66, .06), (60, 180, 62, -.1), (506, 170, 62, .1), (278, 50, 64, .02)):
        broad(at(x, y), 0, width, bend)
    d.group('bells')   # bindweed, open to the sun
    for x, y, size in ((214, 92, 1.), (352, 108, 1.1), (86, 150, .9), (462, 140, .84)):
        d.add(limb([at(280 + (x - 280) * .3, 372), at(280 + (x - 280) * .7, 240), at(x, y + 26)], [7, 6, 5]), '#6fbf92')
        ring = [at(x, y) + at(math.cos(a) * 40, math.sin(a) * 25) * size * (1 + .07 * math.cos(5 * a)) for a in (i * math.tau / 20 for i in range(20))]
        d.sheet(smooth(ring),
                d.fade('#fffef6', '#e6ecdd', '#9fbfbf', x1=.1, x2=.9), None, 3, NIGHT, 8, .4)
        d.add([leaf(at(x, y + 3 * size), p * .84 + at(x, y) * .16, 7 * size) for p in ring[::4]], '#c3dcd4', .8)
        d.add(d.blob(x, y + 2 * size, 8 * size, 5 * size, 8), '#f0c65a')
    d.group('leaves')
    for x, y, tier, width, bend in ((20, 262, 1, 64, -.16), (542, 256, 1, 64, .16), (124, 204, 1, 66, -.08), (444, 198, 1, 66, .08), (206, 176, 2, 62, -.04), (360, 182, 2, 64, .06), (84, 322, 2, 52, -.16),
                                    (484, 318, 2, 52, .16), (284, 222, 2, 60, .02)):
        broad(at(x, y), tier, width, bend)
    d.stand(280, 360, 0)
    return d


def build():
    publish('coast', sky, far, near, ground, verge_far, verge_near, tuft, flowers,
            home_boat, home_castle, lighthouse, tree_palm, tree_palms, rock_arch, corals, boat, lantern, signpost, bush_dune, bush_rose, driftwood, shells, sea_oats,
            front_oats, front_kale, front_palm,
            light=sunlight(),
            lamplight=lamplight(), shadow=shadow(), cloud_shade=cloud_shade())
