"""The Gem Mine: plum rock, pit props and lamps, with pink gems in every crack."""
from art.dungeons.floors import *
from art.places.parts import lamp

ROCK, FLOOR, GEM, TEAL = '#6a5580', '#d4b8a4', '#f25ca8', '#4cd0c4'


def sky():
    return air('#1a1230', '#33244c', '#5a4470')


def far():
    return cave_roof(2, ('#4f3d6c', '#443460'), (GEM,))


def timber(d, a, b, wide=38):
    solid(d, limb([a, (a + b) / 2 + d.rng.uniform(-3, 3), b], [wide] * 3), OAK, 3, 9, abs((b - a).imag) > abs((b - a).real))
    d.add([leaf(a + (b - a) * t + k, a + (b - a) * (t + .25) + k, 4) for t, k in ((.1, -6), (.45, 7), (.66, -4))], darker(OAK, .2), .6)


def near():
    d = strip(3, 720)
    cliff(d, 20, 720, ROCK)
    gloom(d, 0, 420, '#1a1230', .6)
    for x in (400, 1420):   # side galleries
        for i, tone in enumerate(('#2c1f44', '#221838', '#171028')):
            d.add(arch(x + i * 10, 720 - i * 26, 290 - i * 74, 380 - i * 86), tone)
        d.add([disc(x + u, 580, 7, 9) for u in (6, 34)], '#ffe68c')
        for side in (-1, 1):
            timber(d, at(x + side * 172, 712), at(x + side * 156, 320))
            timber(d, at(x + side * 156, 420), at(x + side * 80, 330), 24)
        timber(d, at(x - 204, 318), at(x + 204, 312), 44)
        d.add([disc(x + s * 156, 316, 6) for s in (-1, 1)], '#3c3050')
        halo(d, x - 60, 400, 130, '#ffd070', .7)
        lamp(d, x - 60, 340, .8)
    timber(d, at(720, 470), at(1110, 462), 26)
    for x in (760, 1070):
        timber(d, at(x, 712), at(x, 470), 26)
    for x in (880, 950):
        timber(d, at(x, 712), at(x + 10, 430), 13)
    d.add([limb([at(884, y), at(956, y)], [10, 10]) for y in range(490, 700, 42)], lighter(OAK, .05), stroke=darker(OAK, .22), stroke_width=2)
    barrel(d, 790, 452, .7)
    crate(d, 1040, 450, 76)
    d.group('glow')
    for x, y, size, colour, lean in ((70, 520, 130, GEM, 14), (700, 300, 100, TEAL, 20), (1170, 340, 120, GEM, -16), (1760, 420, 150, GEM, 8), (1930, 280, 90, TEAL, -20), (1160, 712, 130, TEAL, 0), (1850, 714, 170, GEM, 0), (650, 714, 120, GEM, 0)):
        cluster(d, x, y, size, colour, lean)
        rock(d, x, y + 8, size * .4, size * .15, ROCK)
    return d


def gems():
    d = prop(4)
    cluster(d, 0, -26, 290, GEM)
    for x, r in ((-70, 52), (66, 58), (0, 40)):
        rock(d, x, -r * .5, r, r * .58, ROCK)
    d.add([star(-30, -250, 26), star(70, -170, 17)], '#ffffff')
    return stood(d, 300)


def teal_gems():
    d = prop(9)
    cluster(d, 0, -18, 170, TEAL)
    for x, r in ((-46, 38), (40, 42)):
        rock(d, x, -r * .5, r, r * .58, ROCK)
    return stood(d, 200)


def ore_cart():
    d = prop(5)
    for x, tall, lean, colour in ((-64, 96, -24, GEM), (60, 104, 22, TEAL), (-14, 130, -6, GEM), (24, 86, 12, GEM)):
        prism(d, x, -140, tall, lean, colour, .3)
    solid(d, shape('-120,-160 120,-160 96,-40 -96,-40'), IRON)
    solid(d, slab(d, -130, -172, 130, -148, 1, 5), lighter(IRON, .1))
    d.add([disc(x, y, 5) for x in (-84, -28, 28, 84) for y in (-132, -62)], lighter(IRON, .24))
    for x in (-58, 58):
        solid(d, disc(x, -32, 33), darker(IRON, .12))
        solid(d, disc(x, -32, 13), BRASS, 2, 0)
    return stood(d, 290)


def lamp_post():
    d = prop(6)
    timber(d, at(0, -8), at(4, -380), 28)
    timber(d, at(-24, -356), at(124, -362), 22)
    timber(d, at(4, -290), at(66, -354), 15)
    halo(d, 100, -280, 120, '#ffd070', .7)
    lamp(d, 100, -344, .95)
    rock(d, -26, -16, 32, 20, ROCK)
    rock(d, 26, -10, 24, 15, ROCK)
    return stood(d, 130)


def supplies():
    d = prop(7)
    barrel(d, -70, -8, 1.15)
    crate(d, 56, 0, 116)
    solid(d, limb(points('150,-4 112,-190'), [12, 11]), OAK, 2.5)
    solid(d, shape('36,-150 76,-192 116,-204 160,-208 200,-190 156,-188 116,-180 78,-172', .1), '#aab4cc', 2.5)
    return stood(d, 330)


def boulders():
    d = prop(8)
    for x, y, r in ((10, -80, 104), (-84, -36, 60), (96, -30, 50)):
        rock(d, x, y, r, r * .72, lighter(ROCK, .04))
    for x, y, lean in ((-10, -120, -14), (20, -116, 20), (96, -50, 24)):
        prism(d, x, y, 58, lean, GEM, .28)
    return stood(d, 320)


def rails(d, y):
    sleepers = [slab(d, x, y - 70, x + 34, y + 70, 3, 4) for x in range(0, WIDTH, 85)][:-1]
    d.add([s.moved(3, 6) for s in sleepers], SHADE, .2)
    d.add(sleepers, '#b98e68', stroke='#96705c', stroke_width=2)
    for v in (y - 44, y + 34):
        d.add(box(0, v + 6, WIDTH, v + 17), SHADE, .25)
        d.add(box(0, v, WIDTH, v + 11), '#8c84a4')
        d.add(box(0, v, WIDTH, v + 4), '#e0dcec')


def ground():
    d = field()
    d.group('floor')
    d.base('#b0929c', '#cdb0a4', '#e0c8b0', '#fff0d8')
    d.streaks(44, 330, 960, '#9a7880', .22)
    d.cracks(12, 340, 960, '#7d5c74', .3)
    for side, y in (('far', 270), ('near', 1010)):
        d.terrace(d.wave(y, (2, 36), (3, 26), (7, 10)), side, '#a68ca4', '#d0b8c0', SHADE, size=90, depth=12)
    for x, y in ((300, 840), (1160, 400), (1700, 860), (700, 170), (1500, 1120)):
        d.flagstones(d.cluster(x, y, 100, 30), 30, ('#c4acb4', '#b9a0b0', '#d0bcbc'), '#e8d8d0', '#6a5074')
    rails(d, MIDDLE - 100)   # the wagon runs at z = 2
    d.pools(((820, 900, 76), (1900, 340, 60)), '#b094a4', '#6a5580', ('#5c88b0', '#8cd8d8'), '#ffffff')
    for top, low in ((80, 420), (720, 1200)):
        d.pebbles(30, top, low, ('#a08cac', '#8c789c', '#b8a4b8'), '#e8dce4', '#4f3860')
        chips(d, 8, top, low, (GEM, GEM, TEAL))
    lit(d, '#ffe8c0', '#33244c', .3)
    return d


def verge_far():
    d = rocky_far(ROCK)
    chips(d, 9, 120, 400, (GEM, TEAL))
    return d


def verge_near():
    d = rocky_near(ROCK)
    chips(d, 9, 100, 380, (GEM, TEAL))
    return fade_out(d, '#1a1230')


def sprout():
    d = prop(11)
    for x, tall, lean in ((-16, 44, -26), (16, 50, 22), (0, 66, -2)):
        prism(d, x, 0, tall, lean, GEM, .24)
    return stood(d, 80)


def build():
    publish_place('mine', sky, far, near, ground, verge_far, verge_near, gems, teal_gems, ore_cart, lamp_post, supplies, boulders, sprout, light='#6a4040', shafts=.3)
