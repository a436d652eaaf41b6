"""The Moon Pool: a bathing garden at night, with willows, paper lanterns and Pan's toll booth."""
from art.dungeons.floors import *

STONE, FLOOR, WATER, LOTUS = '#7f8cb8', '#c4d0e8', '#3f78c0', '#ffb4d4'
WILLOW = [(('#2c5f7c', '#1f3f64'), ('#4a88a0', '#254c70', '#182c50')), (('#3f8494', '#2a5c7c'), ('#78b8b8', '#346c88', '#1f4064')), (('#6ab0ac', '#3f8494'), ('#c4ecd8', '#529ca0', '#2a5c7c'))]


def sky():
    d = air('#141848', '#2c3c88', '#7c88c8')
    d.add([star(x, y, r) for x, y, r in scatter(d, 90, 10, 520, 3, 9)], '#fff6d0', .9)
    for x in (340, 1364):
        halo(d, x, 330, 280, '#fff0b8', .6)
        d.add(disc(x, 330, 104), d.fade('#fffbe0', '#ffe49c'))
        d.add([disc(x + u, 330 + v, r) for u, v, r in ((-34, -30, 20), (36, 20, 26), (-20, 50, 12), (40, -50, 10))], '#f0d488', .6)
    return d


def far():
    d = strip(2, 620)
    for y, colour in ((420, '#5c6cb4'), (490, '#44549c'), (550, '#344484')):
        d.add(d.hill(d.wave(y, (2, 34), (3, 26), (7, 10)), 630), down(d, y - 60, 620, colour, lighter(colour, .08)))
    return d


def willow(d, x, y, size):
    solid(d, limb([at(x, y), at(x + 14 * size, y - 130 * size), at(x - 12 * size, y - 260 * size), at(x + 6 * size, y - 380 * size)], [76 * size, 46 * size, 40 * size, 26 * size]), '#55507c', 3, 0, True)
    for dx, dy, rx, tiers in ((-120, -370, 116, [0, 1]), (124, -366, 116, [0, 1]), (0, -440, 150, [1, 2])):
        d.cushion(x + dx * size, y + dy * size, rx * size, rx * .56 * size, tiers, WILLOW, 32)
    for colour, count in (('#346c88', 11), ('#6ab0ac', 9)):
        leaves = []
        for i in range(count):
            u = (i + d.rng.random()) / count * 2 - 1
            top = at(x + u * 220 * size, y - (390 - 50 * u * u) * size)
            leaves += [leaf(top + k * 30j * size, top + at((-1) ** k * 12, k * 30 + 44) * size, 13 * size) for k in range(d.rng.randint(3, 7))]
        d.add(leaves, colour)


def paper_lantern(d, x, y, size=1.):
    halo(d, x, y + 34 * size, 96 * size, '#ffd880', .65)
    d.add(disc(x, y + 34 * size, 28 * size, 31 * size), d.glow('#fffbe0', '#ffd880', '#f09a4c'), stroke='#b8603c', stroke_width=2)
    line(d, disc(x, y + 34 * size, 13 * size, 31 * size), '#d9803c', 1.5, .7)
    d.add([box(x - 12 * size, v, x + 12 * size, v + 7 * size) for v in (y, y + 62 * size)], '#6a3a48')


def lotus(d, x, y, size):
    for turn, colour in ((-1.15, LOTUS), (1.15, LOTUS), (-.55, '#ffd8e8'), (.55, '#ffd8e8'), (0, '#fff4f8')):
        d.add(leaf(at(x, y), at(x, y) + cmath.rect(size, turn - math.pi / 2), size * .55), colour, stroke='#c4689c', stroke_width=2)


def near():
    d = strip(3, 720)
    for x, size in ((120, 1.1), (900, 1.), (1560, .86)):
        willow(d, x, 680, size)
    for x, y, r in ((1230, 440, 110), (1130, 540, 96), (1340, 550, 100), (1230, 620, 130)):
        rock(d, x, y, r, r * .7, darker(STONE, .12))
    d.add(limb(points('1232,400 1226,500 1234,600 1230,706'), [46, 66, 76, 96]), down(d, 400, 700, '#e8f8ff', '#78b8ec'), stroke='#d8f0ff', stroke_width=3)
    d.add([leaf(at(1230 + u, v), at(1230 + u * 1.2, v + 90), 6) for u, v in ((-16, 440), (10, 480), (-4, 560), (24, 580), (-26, 590))], '#ffffff', .8)
    for x in range(0, WIDTH, 128):
        if not 1100 < x < 1340:
            d.cushion(x, 690, d.rng.uniform(80, 110), d.rng.uniform(54, 84), d.rng.choice(([0, 1], [0, 1, 2])), WILLOW, 30, .4, SHADE)
    d.add([disc(1230 + u, 704, r, r * .6) for u, r in ((-60, 30), (-20, 38), (26, 36), (64, 26))], '#f0faff')
    d.group('lamps')
    for a, b in ((at(270, 350), at(760, 370)), (at(1680, 400), at(2020, 350))):
        spots = [a + (b - a) * t + 260j * t * (1 - t) for t in (i / 8 for i in range(9))]
        line(d, smooth(spots, closed=False), '#282850', 3)
        for p in spots[1::2]:
            paper_lantern(d, p.real, p.imag, .8)
    d.add([disc(x, y, r) for x, y, r in scatter(d, 40, 380, 680, 2, 4)], '#fff6a0')
    return d


def toll_booth():
    d = prop(4)
    for x in (-110, 110):
        solid(d, box(x - 10, -300, x + 10, -4), DARK_OAK, 2.5, 4, True)
    solid(d, box(-124, -126, 124, 0), OAK)
    d.add([box(x, -122, x + 3, -2) for x in range(-84, 100, 42)], darker(OAK, .18))
    solid(d, slab(d, -140, -144, 140, -120, 1, 4), lighter(OAK, .08))
    hoard(d, -50, -144, 52, 44, 9, 9)
    for i, colour in enumerate(('#fff4e4', '#f0708c', '#fff4e4')):
        solid(d, slab(d, 30, -162 - i * 17, 100, -145 - i * 17, 1, 6), colour, 2, 2)
    solid(d, disc(0, -62, 42), '#3d3a9c', 3)
    d.add(shape('8,-92 -18,-84 -28,-62 -16,-38 10,-32 26,-48 4,-50 -6,-66', .1), '#ffd75a')
    solid(d, shape('-190,-286 -120,-316 -60,-390 0,-404 60,-390 120,-316 190,-286 150,-270 0,-278 -150,-270', .08), '#5560b8')
    line(d, [stroke(f'{k * 22},-392 {k * 44},-322 {k * 66},-280') for k in (-2, -1, 0, 1, 2)], '#343884', 3)
    for x in (-156, 156):
        paper_lantern(d, x, -268, .9)
    return stood(d, 320)


def stone_lantern():
    d = prop(5)
    for text in ('-52,0 -40,-26 40,-26 52,0', '-20,-24 -16,-120 16,-120 20,-24', '-56,-140 -40,-116 40,-116 56,-140', '-38,-140 -38,-206 38,-206 38,-140'):
        solid(d, shape(text), STONE, side=True)
    halo(d, 0, -172, 120, '#ffd880', .7)
    d.add(arch(0, -148, 42, 50), d.glow('#fffbe0', '#ffc860'))
    solid(d, shape('-84,-208 -36,-230 0,-262 36,-230 84,-208 60,-198 -60,-198', .06), STONE)
    solid(d, disc(0, -270, 13), STONE, 2, 0)
    return stood(d, 140)


def willow_tree():
    d = prop(6)
    willow(d, 0, -22, 1.1)
    d.cushion(0, -14, 84, 40, [0, 1, 2], WILLOW, 20, .4)
    return stood(d, 300)


def reeds():
    d = prop(7)
    for colour, tall in (('#346c88', 190), ('#6ab0ac', 140)):
        d.add(d.tuft(0, -4, tall, 90, 9, 15), colour)
    rock(d, -50, -22, 46, 28, STONE)
    d.add(disc(50, -12, 52, 16), '#4db884', stroke='#2a7c64', stroke_width=2.5)
    lotus(d, 50, -14, 62)
    return stood(d, 220)


def lilies(d, count, top, low):
    spots = [(p, d.rng.uniform(24, 42)) for p in d.beds(count, top, low, (2, 3), 44)]
    pads = [smooth([p, *(p + cmath.rect(r, p.real + a) for a in (.3, 1.2, 2.2, 3.1, 4.1, 5.1, 6))], pull=.13) for p, r in spots]
    d.add([pad.moved(3, 6) for pad in pads], SHADE, .25)
    d.add(pads, '#58b890', stroke='#a8e8b8', stroke_width=2.5)
    for p, r in spots[::3]:
        lotus(d, p.real, p.imag + 8, r)


def water(d, edge, side):
    d.terrace(below(edge, 16 if side == 'far' else -16), side, darker(STONE, .02), '#dce4f8', SHADE, 'surf', 90, 14)
    d.terrace(edge, side, WATER, '#b8e4fc', SHADE, 'surf', 120, 14, 0)


def ground():
    d = field()
    d.group('terrace')
    d.base('#94a8d0', '#b4c4e4', '#ccd8f0', '#ffffff')
    for x in CENTRES:
        d.flagstones(d.cluster(x, MIDDLE, 620, 40), 40, tones(FLOOR, .03), '#f0f4ff', '#6874b0', 7)
        medallion(d, x, 250, '#a4c4ec', '#f0e0a8', 24)
        d.add(smooth([at(x, MIDDLE) + q * 130 for q in points('.3,-1 .3,-1 -.5,-.84 -1,-.04 -.6,.8 .3,1 .92,.42 .92,.42 .2,.46 -.26,.04 -.16,-.56')], pull=.13), '#fff4c4')
        d.add([star(x + u, MIDDLE + v, r) for u, v, r in ((60, -40, 30), (112, -4, 16), (96, -96, 14))], '#fff4c4')
    d.pools(((500, 250, 130), (1540, 230, 150), (420, 1030, 150), (1580, 1040, 130), (1000, 150, 100), (-10, 1130, 100)), '#e0e8fa', '#6c7cb4', (WATER, '#8cc8f4'), '#fff6d0')
    d.islands(((150, 220, 60), (800, 1090, 66), (1230, 190, 54), (1260, 1100, 60), (1880, 200, 56)), *WILLOW[2], SHADE)
    for top, low in ((90, 330), (960, 1200)):
        d.tufts(24, top, low, ('#6ab0ac', '#4a90a0'))
        d.blossoms(5, top, low, '#ffe4f0', '#ffd060', '#344484')
    d.litter(30, 200, 1100, (LOTUS, '#fff0f6'), '#6874b0', 16)
    lit(d, '#f8fcff', '#2c3c88', .36)
    return d


def verge_far():
    d = far_verge()
    d.group('pool')
    water(d, d.wave(FAR_WALL - 30, (2, 14), (5, 8)), 'far')
    gloom(d, 0, 360, '#182c60', .7)
    for x in CENTRES:
        halo(d, x, 240, 280, '#fff0b8', .6, 150)
    d.streaks(40, 60, 380, '#e8f4ff', .5, (40, 130), (4, 7), 2)
    lilies(d, 8, 90, 340)
    d.terrace(d.wave(50, (3, 12), (7, 8)), 'far', '#2c5f7c', '#4a88a0', SHADE)
    return d


def verge_near():
    d = near_verge()
    d.group('pool')
    water(d, d.wave(NEAR_WALL + 40, (2, 14), (5, 8)), 'near')
    d.streaks(36, 130, 420, '#e8f4ff', .5, (40, 130), (4, 7), 2)
    lilies(d, 9, 150, 380)
    return fade_out(d, '#182c60')


def build():
    publish_place('moonpool', sky, far, near, ground, verge_far, verge_near, toll_booth, stone_lantern, willow_tree, reeds, light='#404c80', shafts=.8)
