"""The Dojo: a yard of boards and straw mats before a hall of paper doors, under plum trees in bloom."""
from art.dungeons.floors import *
from art.lib.scenery import flower
from art.places.parts import clouds

LACQUER, ROOF, PAPER, BOARD, MAT, BLOOM = '#c8483c', '#3f6f88', '#fff4d8', '#d8a870', '#dfdc9c', '#f7b4c8'


def sky():
    d = air('#78b4e4', '#c4dcf0', '#ffe8d0')
    clouds(d, ((200, 200, 1), (980, 130, .8), (1560, 250, 1.2)), '#ffffff', '#f0dcec')
    return d


def far():
    d = strip(2, 620)
    for colour, peaks in (('#b4c4e4', ((200, 330), (760, 430), (1300, 300), (1780, 390))), ('#98b8c8', ((0, 220), (500, 260), (1050, 240), (1540, 200)))):
        for x, tall in peaks:
            d.add(smooth([at(x - 380, 640), at(x - 150, 620 - tall * .5), at(x - 30, 620 - tall), at(x + 50, 630 - tall), at(x + 180, 620 - tall * .46), at(x + 380, 640)], pull=.1), colour)
    return d


def crown(d, x, y, size):
    for u, v, r, tone in ((-.6, .16, .55, -.07), (.6, .2, .5, -.07), (0, -.2, .7, 0), (-.3, -.3, .42, .05)):
        d.add(d.blob(x + u * size, y + v * size, r * size * 1.2, r * size * .8, 11, .08), lighter(BLOOM, tone) if tone >= 0 else darker(BLOOM, -tone))
    d.add([flower(x + d.rng.uniform(-1, 1) * size, y + d.rng.uniform(-.5, .4) * size, size * .09, d.rng.random()) for _ in range(22)], '#fff4f6')


def roof(d, x, y, half, tall):
    solid(d, smooth([at(x - half - 50, y - 34), at(x - half + 30, y - 34), at(x - half + 130, y - tall), at(x + half - 130, y - tall), at(x + half - 30, y - 34), at(x + half + 50, y - 34),
                     at(x + half - 10, y), at(x - half + 10, y)], pull=.04), ROOF, 3, 12)
    line(d, [Path([('M', at(x + k * (half - 140), y - tall + 8)), ('L', at(x + k * (half - 30), y - 6))]) for k in (i / 9 for i in range(-9, 10))], darker(ROOF, .12), 5)
    solid(d, limb([at(x - half + 96, y - tall - 18), at(x - half + 140, y - tall), at(x + half - 140, y - tall), at(x + half - 96, y - tall - 18)], [8, 18, 18, 8]), GOLD, 2.5, 4)


def paper_lantern(d, x, y, size):
    halo(d, x, y, size * 2.4, '#ffc060', .5)
    solid(d, box(x - size * .45, y - size * 1.3, x + size * .45, y + size * 1.3), DARK_OAK, 2, 0)
    solid(d, disc(x, y, size, size * 1.14), '#f0684c', 2.5, 4)
    d.add(disc(x - size * .1, y, size * .5, size * .96), '#ffc880', .7)
    d.add(paw(x, y, size * .5), '#8a2c30')


def hall(d, x):
    solid(d, box(x - 190, 190, x + 190, 320), PAPER)
    d.add([box(x + u - 6, 190, x + u + 6, 320) for u in range(-186, 190, 62)], LACQUER)
    roof(d, x, 216, 270, 110)
    d.add(box(x - 350, 380, x + 350, 720), down(d, 380, 720, '#e8c088', PAPER))
    d.add([*(box(x + u - 2, 400, x + u + 2, 680) for u in range(-350, 351, 35)), *(box(x - 350, y, x + 350, y + 4) for y in range(430, 680, 48))], OAK)
    d.add(box(x - 100, 440, x + 100, 690), down(d, 440, 690, '#4a2434', '#a8603c'))
    banner(d, x, 470, 90, 170, PAPER, None)
    d.add(paw(x, 540, 30), LACQUER)
    for u in (-350, -116, 116, 350):
        solid(d, box(x + u - 16, 380, x + u + 16, 700), LACQUER, 2.5, 8, True)
    solid(d, box(x - 380, 400, x + 380, 426), LACQUER, 2.5, 8)
    roof(d, x, 404, 430, 110)
    solid(d, disc(x, 372, 46), GOLD)
    d.add(paw(x, 370, 28), '#9a5c1c')
    for u in (-232, 232):
        paper_lantern(d, x + u, 478, 30)
    for half, y in ((390, 676), (410, 698)):
        solid(d, box(x - half, y, x + half, y + 24), '#b4b0c0', 2.5, 4)


def near():
    d = strip(3, 720)
    for x in (512, 1536):
        solid(d, limb([at(x, 600), at(x - 10, 460), at(x + 14, 360)], [40, 30, 18]), DARK_OAK)
        crown(d, x, 370, 170)
    d.add(box(0, 540, WIDTH, 720), down(d, 540, 720, '#e8d4bc', PAPER))
    blocks(d, 660, 720, 90, 30, '#b4b0c0')
    solid(d, box(-20, 516, WIDTH + 20, 552), ROOF, 3, 9)
    for x in CENTRES:
        hall(d, x)
    return d


def gong():
    d = prop(4)
    for x in (-110, 110):
        solid(d, limb([at(x, -4), at(x, -290)], [24, 20]), LACQUER, 2.5, 5, True)
    line(d, [stroke('-30,-280 -30,-240'), stroke('30,-280 30,-240')], BONE, 5)
    solid(d, limb(points('-156,-312 -100,-288 100,-288 156,-312'), [12, 24, 24, 12]), LACQUER, 2.5)
    solid(d, disc(0, -164, 86), BRASS)
    solid(d, disc(0, -164, 62), GOLD, 2.5, 0)
    d.add(paw(0, -166, 36), '#9a5c1c')
    return stood(d, 280)


def plum_tree():
    d = prop(5)
    solid(d, limb(points('0,-4 -16,-110 14,-220 0,-320'), [54, 38, 30, 16]), DARK_OAK, side=True)
    solid(d, limb(points('4,-180 70,-240 110,-310'), [22, 16, 8]), DARK_OAK)
    crown(d, 10, -350, 160)
    return stood(d, 260)


def lantern_post():
    d = prop(6)
    solid(d, limb(points('0,-10 0,-330'), [16, 14]), DARK_OAK, 2.5, 4, True)
    solid(d, limb(points('-20,-316 84,-322'), [13, 11]), DARK_OAK, 2.5)
    paper_lantern(d, 62, -262, 40)
    solid(d, slab(d, -34, -34, 34, 0, 2), '#b4b0c0')
    return stood(d, 110)


def petals(d, count, top, low):
    d.add([leaf(p, p + cmath.rect(15, p.real), 9) for p in d.beds(count, top, low, (3, 7), 56)], BLOOM, .95)


def ground():
    d = field()
    d.group('floor')
    planks(d, 0, 1280, 46, BOARD)
    d.add(box(0, 318, WIDTH, 974), SHADE, .2)
    d.add(box(0, 310, WIDTH, 962), LACQUER)
    for row in range(5):
        top = 326 + row * 124
        for left in range(row % 2 * 128, WIDTH, 256):
            d.add(box(left, top, left + 256, top + 124), '#7c9c6c')
            d.add(box(left + 2, top + 5, left + 254, top + 119), d.rng.choice(tones(MAT)))
            d.add([box(left + 4, top + v, left + 252, top + v + 2) for v in range(16, 116, 13)], darker(MAT, .08), .5)
    for x in CENTRES:
        line(d, disc(x, MIDDLE, 270), '#fffaec', 18, .9)
        d.add(paw(x, MIDDLE, 110), '#fffaec', .7)
    petals(d, 30, 60, 1220)
    lit(d, '#fffbe0', '#8a4c3c', .22)
    return d


def verge_far():
    d = dais('#c4c0cc', trim=LACQUER)
    petals(d, 20, 60, 340)
    return d


def verge_near():
    d = kerb('#b4b0c0')
    petals(d, 16, 170, 380)
    return fade_out(d, '#3c3458')


def build():
    publish_place('dojo', sky, far, near, ground, verge_far, verge_near, gong, plum_tree, lantern_post, light='#8a7038', shafts=.6)
