"""Draws the first picture that a player sees: the valley at dawn and the rock from which the hero looks at it.

Writes content/art/splash/valley.svg and rock.svg, both 720 x 1280. The hero stands on the rock at 236, 1010.
"""
import cmath
import math

from art.lib.scenery import Drawing, Path, at, box, flower, leaf, limb, points, polygon, smooth
from art.places.parts import billow, frond, lamp

NIGHT = '#0a0c2a'
# from dark to light: (face, rim)
WOOD = [(('#2c4a78', '#1d2f5c'), ('#5a7fa5', '#233a68', '#152148')), (('#3f6a8c', '#2a4874'), ('#8fb0b8', '#33567e', '#1d2f5c')), (('#6f9aa0', '#3f6a8c'), ('#f0c8a0', '#5a8698', '#2c4a78'))]
NEAR = [(('#1d3a5a', '#101f40'), ('#3f6a80', '#152a4a', '#0b1530')), (('#2a5568', '#173250'), ('#7fa898', '#22465e', '#10203f')), (('#4f8578', '#265468'), ('#f6d8a0', '#3f7274', '#1a3a58'))]


def valley():
    d = Drawing(12, 720, 1280)
    rng = d.rng

    def haze(top, low, start, end):
        return d.fade((0, top, 1), (1, low, 1), x1=0, y1=start, x2=0, y2=end, page=True)

    def land(line, fill, rim=None):
        """A sheet from an edge down to the foot of the picture."""
        path = Path([('M', at(-20, 1300)), ('L', line[0]), *smooth(line, closed=False)[1:], ('L', at(740, 1300)), ('Z',)])
        if rim:
            d.add(path.moved(-2, -3), rim)
        d.add(path, fill)

    d.group('sky')
    d.add(box(0, 0, 720, 1280), haze('#141a52', '#ffd896', 0, 760))
    d.add(box(0, 0, 720, 800), d.fade((0, '#141a52', 1), (.3, '#3a3a8c', 1), (.56, '#8a5aa0', 1), (.76, '#ea8a8c', 1), (.92, '#ffc68a', 1), (1, '#ffe3a5', 1), x1=0, x2=0))
    d.add([d.blob(rng.uniform(0, 720), 470 * rng.random() ** 1.5, r, r, 6, 0) for r in (rng.uniform(.8, 2.4) for _ in range(90))], '#fff6dc', .8)
    for x, y, s in ((90, 96, 1.), (640, 150, .8), (560, 60, .7), (210, 210, .6)):
        d.add(Path([('M', at(x, y - 15 * s)), *(('C', at(x, y), at(x, y), p) for p in (at(x + 15 * s, y), at(x, y + 15 * s), at(x - 15 * s, y), at(x, y - 15 * s))), ('Z',)]), '#fff6dc')
    d.group('sun')
    d.add(d.blob(430, 700, 520, 460, 18, 0), d.glow((0, '#fff3c0', .95), (.2, '#ffe09a', .6), (.55, '#ffb88a', .24), (1, '#ff9a8a', 0)))
    for a in range(-170, -9, 20):
        t = math.radians(a)
        side = cmath.rect(1, t + math.pi / 2)
        far_ = at(430, 700) + cmath.rect(760, t)
        d.add(polygon(at(430, 700), far_ - side * 62, far_ + side * 62), d.fade((0, '#fff0b8', .34), (1, '#ffd0a0', 0), x1=430, y1=700, x2=far_.real, y2=far_.imag, page=True))
    d.add(d.blob(430, 700, 66, 66, 18, 0), '#fffbe6')
    d.group('clouds')
    for x, y, wide, tall, puffs, top, low in ((90, 560, 210, 70, 8, '#7a5a9c', '#f0a08c'), (690, 520, 190, 74, 8, '#8a609e', '#f4a88e'), (560, 610, 150, 44, 7, '#e08a8c', '#ffd09a'), (220, 640, 170, 44, 7, '#e8948c', '#ffd8a0')):
        d.add(billow(d, x + 20, y + 12, wide, tall * .7, puffs - 1), d.fade((0, top, .6), (1, low, 0), x1=0, x2=0))
        d.add(billow(d, x, y, wide * .86, tall, puffs), d.fade((0, top, .95), (.7, low, .85), (1, '#ffe0b0', 0), x1=.3, x2=.4))

    d.group('peaks')   # the snow country
    for x, foot, wide, tall in ((60, 760, 300, 200), (190, 770, 220, 130), (-20, 770, 240, 130)):
        top, w = at(x, foot - tall), wide / 2
        d.add(polygon(at(x - w, foot), at(x - w * .5, foot - tall * .5), top, at(x + w * .46, foot - tall * .46), at(x + w, foot)), haze('#7a72b8', '#d99aa5', 560, 770))
        d.add(polygon(top, at(x + w * .46, foot - tall * .46), at(x + w, foot), at(x + w * .2, foot), at(x + w * .04, foot - tall * .5)), '#ffc8a0', .5)
        d.add(polygon(top, at(x + w * .28, foot - tall * .68), at(x + w * .14, foot - tall * .58), at(x + w * .02, foot - tall * .7), at(x - w * .14, foot - tall * .54), at(x - w * .3, foot - tall * .68)), '#fff0e6')
    d.group('volcano')
    cone = smooth(points('520,780 580,700 622,610 640,566 652,572 668,562 690,620 730,700 780,780'), pull=.12)
    d.add(billow(d, 690, 520, 80, 70, 6, .5), d.fade((0, '#6a4a80', .9), (1, '#d9808a', .3), x1=0, x2=0))
    d.add(billow(d, 650, 552, 40, 44, 5, .5), d.fade((0, '#8a5a88', .9), (1, '#e08a8a', .5), x1=0, x2=0))
    d.add(cone, haze('#6a4a86', '#d98a94', 560, 780))
    d.add(limb(points('654,568 660,610 648,650 664,700 656,760'), [18, 9, 8, 9, 14]), '#ff9a4a')
    d.group('sea')
    d.add(box(0, 752, 720, 860), haze('#ffd896', '#d98a94', 752, 850))
    d.add([leaf(at(x, y), at(x + w, y), 4) for x, y, w in ((rng.gauss(400, 120), rng.uniform(758, 800), rng.uniform(30, 110)) for _ in range(22))], '#fff6dc', .85)

    d.group('crest')   # the town that gave the valley its name
    land(points('-20,800 80,790 180,806 270,786 340,730 400,704 452,706 510,742 580,790 660,800 740,786'), haze('#6a5a9c', '#b8809c', 700, 900), '#ffd0a0')
    wall, roof = haze('#f3b8a0', '#b98aa8', 560, 740), haze('#7a4a80', '#5a3f7c', 540, 720)
    for x, y, w, h, gable in ((430, 716, 30, 128, 50), (398, 716, 24, 84, 34), (464, 722, 26, 76, 36), (372, 722, 28, 48, 28), (490, 732, 30, 46, 30), (344, 738, 28, 34, 26), (520, 754, 28, 32, 24), (446, 726, 30, 40, 24), (414, 724, 26, 36, 24)):
        d.add(box(x - w / 2, y - h, x + w / 2, y + 12), wall)
        d.add(box(x - w / 2, y - h, x - w * .1, y + 12), '#6a4a8c', .5)
        top, a, b = at(x, y - h - gable), at(x - w * .7, y - h + 3), at(x + w * .7, y - h + 3)
        d.add(Path([('M', a), ('C', a + at(w * .3, -gable * .2), top + at(-w * .1, gable * .4), top), ('C', top + at(w * .1, gable * .4), b + at(-w * .3, -gable * .2), b), ('Z',)]), roof)
        d.add([d.blob(x + k * w * .16, y - h + 14 + i * 22, 2.8, 4, 6) for i in range(max(1, h // 26)) for k in (-1, 1)][::2 if h < 60 else 1], '#fff0a5')
    d.add(leaf(at(430, 538), at(462, 544), 9, .1), '#ffd26a')
    d.add(box(429, 526, 431, 556), '#5a3f7c')

    d.group('hills')
    land(points('-20,868 60,846 150,858 240,830 330,838 430,866 520,846 620,822 740,846'), haze('#4f5a9c', '#a878a0', 820, 980), '#f0b0a0')
    for x, y, t in ((rng.uniform(0, 720), 0, rng.uniform(26, 52)) for _ in range(34)):
        y = 858 + 14 * math.sin(x / 90) + rng.uniform(0, 26)
        d.add(polygon(at(x, y - t), at(x - t * .22, y), at(x + t * .22, y)), '#46508e')
        d.add(polygon(at(x, y - t), at(x + t * .22, y), at(x + t * .04, y)), '#d99a9c', .6)
    river = Path([('M', at(420, 852)), ('C', at(380, 880), at(520, 890), at(470, 920)), ('C', at(420, 950), at(300, 950), at(350, 1000)), ('C', at(390, 1040), at(560, 1050), at(600, 1120)),
                  ('L', at(430, 1120)), ('C', at(430, 1070), at(250, 1040), at(270, 990)), ('C', at(290, 930), at(430, 930), at(440, 905)), ('C', at(450, 888), at(370, 880), at(408, 852)), ('Z',)])
    land(points('-20,930 80,900 190,926 300,900 420,930 540,906 640,888 740,916'), haze('#3a5088', '#5f6a9c', 890, 1090), '#c99a9c')
    d.add(river, haze('#ffe0a5', '#c98aa0', 850, 1080))
    d.add([leaf(at(x, y), at(x + w, y + 1), 4) for x, y, w in ((420, 900, 40), (330, 966, 60), (300, 1000, 50), (400, 1050, 80), (470, 1084, 70))], '#fff6dc', .8)

    d.group('wood')
    for row, (y, r, tiers) in enumerate(((960, 44, [0, 1]), (1010, 56, [0, 1, 2]), (1080, 70, [0, 1, 2]))):
        for x in (*range(-10, 230 - row * 10, int(r * 1.2)), *range(610 - row * 66, 760, int(r * 1.1))):
            d.cushion(x + rng.uniform(-8, 8), y + rng.uniform(-12, 12), r, r * .8, tiers, WOOD, 20 + row * 3, .7, NIGHT, 6)
    d.group('windows')   # somebody is up already
    for x, y in ((644, 1000), (676, 1040), (60, 1010)):
        d.add(d.blob(x, y, 26, 26, 10, 0), d.glow((0, '#fff0a0', .9), (1, '#ffe08a', 0)))
        d.add(d.blob(x, y, 4.6, 6, 8, 0), '#fffbe0')
    d.group('mist')
    d.add([leaf(at(x - w / 2, y), at(x + w / 2, y), w * .1) for x, y, w in ((160, 900, 420), (560, 940, 460), (260, 1050, 420), (620, 1090, 360))], '#ffd8c0', .2)
    return d


def rock():
    """Where the hero stands; a frame of leaves before it."""
    d = Drawing(7, 720, 1280)
    face, rim = d.fade('#6a6aa0', '#3a3a74', '#1a1c48', x1=.2, x2=.6), d.fade('#ffcf9c', '#4a4a86', '#14163c', x1=.1, x2=.6)
    d.group('rock')
    outline = '-30,1300 -30,1010 60,1000 200,1006 320,1004 400,1020 430,1050 410,1090 440,1130 420,1180 470,1230 480,1300'
    d.add(smooth([p + at(14, 16) for p in points(outline)], pull=.1), NIGHT, .4)
    d.add(smooth(points(outline), pull=.1), face, stroke=rim, stroke_width=4)
    d.add([smooth(points(t), pull=.1) for t in ('330,1040 420,1046 400,1090 430,1130 410,1180 460,1240 380,1240 350,1160 320,1110',)], '#a08ac0', .32)
    d.add([leaf(at(x, y), at(x + w, y + b), 7) for x, y, w, b in ((40, 1090, 120, 6), (200, 1120, 100, -4), (120, 1170, 130, 4), (290, 1190, 90, 6), (30, 1230, 120, -4), (240, 1250, 120, 4))], '#14163c', .5)
    d.group('grass')
    turf = '-30,1000 40,984 120,990 200,984 290,990 360,992 410,1008 430,1030 400,1040 350,1030 300,1046 240,1032 180,1048 120,1032 60,1050 -30,1036'
    d.add(d.leafy([p + at(5, 12) for p in points(turf)], 24, 12, .7), NIGHT, .4)
    d.add(d.leafy(points(turf), 24, 12, .7), d.fade('#7fb08c', '#2f6a70', x1=.3, x2=.5), stroke=d.fade('#ffe3a5', '#4f8a7c', '#1d4a5c'), stroke_width=3)
    for small, colour in ((1, '#2f6a70'), (.76, '#a5c890')):
        d.add([d.tuft(x, y, tall * small, tall * .6, 6) for x, y, tall in ((20, 1000, 44), (96, 1002, 34), (360, 1010, 40), (410, 1030, 34), (150, 1006, 26))], colour)
    d.group('mushrooms')
    for x, y, s in ((64, 1008, 1.), (94, 1014, .62)):
        d.add(smooth([at(x, y) + q * s for q in points('-9,0 -7,-34 7,-34 10,0 0,3')]), d.fade('#fff0d8', '#b98a9c'), stroke='#6a4a70', stroke_width=2)
        cap = smooth([at(x, y) + q * s for q in points('-32,-30 -26,-54 0,-66 28,-52 32,-30 0,-26')])
        d.add(cap, d.fade('#ff8a6a', '#d9364a', '#8a1f44', x1=.7, x2=.2), stroke='#5a1434', stroke_width=2.5)
        d.add([d.blob(x + a * s, y + b * s, r * s, r * s * .8, 8) for a, b, r in ((-13, -46, 5.5), (6, -54, 6), (17, -40, 4.5), (-4, -36, 4))], '#fff3dc')
    d.group('lantern')
    d.add(limb(points('392,1030 390,980 396,936 420,924'), [12, 10, 9, 6]), d.fade('#8a6a80', '#3a2f5c', x1=1, x2=0), stroke='#1a1438', stroke_width=3)
    d.add(d.blob(424, 968, 84, 84, 14, 0), d.glow((0, '#ffe99a', .8), (.4, '#ffdc80', .34), (1, '#ffd070', 0)))
    lamp(d, 424, 926, .62)
    d.group('flowers')
    spots = [(at(x, y), r) for x, y, r in ((140, 1022, 10), (176, 1030, 9), (300, 1024, 10), (270, 1032, 8), (350, 1030, 9), (20, 1024, 9))]
    d.add([flower(p.real, p.imag, r, i) for i, (p, r) in enumerate(spots)], '#fff3e6')
    d.add([d.blob(p.real, p.imag, r * .3, r * .3, 5) for p, r in spots], '#ffc65a')

    d.group('leaves')   # they pass close to the eye
    for tip, lift, width, count, upper, lower, rib in (('470,1090', 90, 54, 14, '#1a3a58', '#101f40', '#3f6a80'), ('760,1010', 70, 56, 14, '#1a3a58', '#101f40', '#3f6a80'), ('610,960', 30, 58, 15, '#265468', '#152f4c', '#7fa898'),
                                                       ('420,1200', 130, 52, 14, '#3f7274', '#1f465c', '#f6d8a0'), ('800,1160', 120, 52, 14, '#265468', '#152f4c', '#7fa898')):
        tip = points(tip)[0]
        up, low, stalk = frond(d, at(620 + (tip.real - 620) * .08, 1320), tip, lift, width, count)
        d.add([p.moved(6, 10) for p in up + low], NIGHT, .4)
        d.add(low, lower)
        d.add(up, upper)
        d.add(stalk, rib)
    for x, y, rx, ry, tiers in ((40, 1290, 130, 74, [0, 1]), (200, 1310, 130, 66, [0, 1, 2]), (380, 1320, 120, 60, [0, 1])):
        outline = [at(p.real, p.imag) for p in d.ring(x, y, rx, ry, 11, .06)]
        for k, tier in enumerate(tiers):
            shape = d.leafy([at(x, y) + (p - at(x, y)) * (1 - k * .25) + at(rx * .08, -ry * .16) * k for p in outline], 30, 16)
            f, r = NEAR[tier]
            d.add(shape.moved(5, 8), NIGHT, .35)
            d.add(shape, d.fade(*f, x1=.7, x2=.2), stroke=d.fade(*r, x1=.8, x2=.3), stroke_width=3)
    return d


def build():
    for piece in (valley, rock):
        piece().write(f'art/splash/{piece.__name__}')
