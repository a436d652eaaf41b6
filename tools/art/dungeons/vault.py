"""The Sloth's Vault: teal stone, brass and more gold than anyone has the energy to count."""
from art.dungeons.floors import *

WALL, FLOOR, DRAPE = '#3f7f88', '#d8c8a4', '#2f6f78'


def sky():
    return air('#12283c', '#1f4a58', '#39707a')


def far():
    d = strip(2, 620)
    d.add(box(0, 0, WIDTH, 620), down(d, 0, 620, '#1a3a4c', '#3d747c'))
    for x in range(128, WIDTH, 256):
        d.add(arch(x, 620, 200, 520), down(d, 100, 620, '#12283c', '#8a8a58'), stroke='#4d8a8c', stroke_width=9)
        d.add(smooth([at(x - 98, 620), at(x - 50, 470), at(x, d.rng.uniform(380, 430)), at(x + 56, 490), at(x + 98, 620)], pull=.12), '#c4a850')
    return d


def round_door(d, x, y):
    solid(d, disc(x, y, 232), darker(WALL, .06), 4, 12)
    solid(d, disc(x, y, 204), BRASS, 4)
    d.add([disc(x + math.cos(a) * 187, y + math.sin(a) * 187, 7) for a in (i * math.tau / 20 for i in range(20))], '#fff0c0', stroke='#7d4f2c', stroke_width=2)
    solid(d, disc(x, y, 168), '#8fa4b4', 4)
    line(d, disc(x, y, 132), '#5f7490', 5)
    for a in (i * math.tau / 8 + .39 for i in range(8)):
        end = at(x, y) + cmath.rect(112, a)
        solid(d, limb([at(x, y), end], [14, 12]), GOLD, 2.5)
        solid(d, disc(end.real, end.imag, 15), GOLD, 2.5, 4)
    line(d, disc(x, y, 78), '#b87a24', 18)
    line(d, disc(x - 1, y - 1, 78), '#ffd45c', 11)
    solid(d, disc(x, y, 42), GOLD)
    d.add(paw(x, y, 26), '#9a5c1c')
    for v in (-100, 70):
        solid(d, slab(d, x - 256, y + v, x - 150, y + v + 34, 1), BRASS, 2.5)


def near():
    d = strip(3, 720)
    blocks(d, 60, 720, 150, 74, WALL)
    gloom(d, 60, 460, '#12283c', .75)
    round_door(d, 512, 460)
    for x in (1280, 1792):   # deposit boxes, one of them left open
        solid(d, arch(x, 700, 330, 470), darker(WALL, .08), 5, 10)
        d.add(arch(x, 700, 290, 448), '#1a3444')
        halo(d, x, 340, 130, '#ffc850', .7)
        hoard(d, x, 392, 126, 84, 20, 9)
        for row in range(3):
            for column in range(3):
                left, top = x - 140 + column * 94, 396 + row * 92
                solid(d, slab(d, left, top, left + 90, top + 86, .5, 5), BRASS if (row + column) % 2 else '#b9843c', 2.5, 0)
                d.add([disc(left + 45, top + 42, 7), box(left + 42, top + 44, left + 48, top + 62)], '#5a3420')
    for x in (0, 1024, 1536):
        pillar(d, x, 40, 716, 84, '#6aa4a0', GOLD)
    for x in (170, 850):
        banner(d, x, 250, 96, 250, '#8a3a6c', paw)
    d.group('lamps')
    for x in (0, 1024, 1536):
        torch(d, x, 400)
    for x, wide, tall in ((150, 170, 130), (880, 190, 150), (1120, 120, 80), (1540, 170, 96), (1960, 130, 110)):
        hoard(d, x, 716, wide, tall, 30)
    return d


def gold_heap():
    d = prop(4)
    solid(d, limb(points('60,-150 116,-290'), [18, 14]), '#c4d4e4', 2.5)
    solid(d, limb(points('78,-286 142,-260'), [12, 12]), GOLD, 2.5)
    solid(d, limb(points('114,-282 130,-322'), [13, 13]), '#8a3a6c', 2.5)
    hoard(d, 0, 0, 250, 220, 110, 13)
    solid(d, shape('-70,-196 -86,-270 -50,-240 -28,-286 -2,-242 32,-274 22,-196 -24,-188'), GOLD)
    d.add([disc(x, y, 8) for x, y in ((-86, -274), (-28, -290), (32, -278), (-24, -214))], '#f0508c', stroke='#a02458', stroke_width=2)
    return stood(d, 500)


def treasure_chest():
    d = prop(5)
    chest(d, 0, -6, 1.3, '#2f8a8c')
    coins(d, [(x, y, 13) for x, y in ((-130, -2), (-108, 2), (120, 0), (140, -6), (132, -14))])
    return stood(d, 290)


def sacks():
    d = prop(6)
    for x, s, colour in ((-60, 1.15, '#c99a68'), (66, .9, '#dbb07c')):
        def p(text):
            return [at(x, 0) + q * s for q in points(text)]
        solid(d, smooth(p('-20,-128 -42,-168 -10,-158 8,-176 20,-156 44,-164 22,-128'), pull=.08), colour)
        solid(d, smooth(p('-20,-132 22,-132 62,-86 74,-30 46,-2 -46,-2 -74,-32 -60,-88')), colour)
        solid(d, limb(p('-26,-132 0,-126 28,-132'), [10, 10, 10]), '#8a3a6c', 2, 3)
        solid(d, disc(x, -62 * s, 30 * s), GOLD, 2.5, 0)
        d.add(paw(x, -63 * s, 18 * s), '#9a5c1c')
    coins(d, [(x, y, 13) for x, y in ((0, 0), (22, -4), (140, -2), (-150, -2))])
    return stood(d, 310)


def ingots():
    d = prop(7)
    for row, count in enumerate((3, 2, 1)):
        for i in range(count):
            x, y = (i - (count - 1) / 2) * 92, -row * 42
            solid(d, polygon(at(x - 46, y), at(x - 34, y - 36), at(x + 34, y - 36), at(x + 46, y)), GOLD, 2.5, 4)
            d.add(polygon(at(x - 34, y - 36), at(x - 26, y - 50), at(x + 28, y - 50), at(x + 34, y - 36)), '#ffeea0', stroke='#d9942a', stroke_width=2)
    d.add(star(-24, -132, 24), '#fffbe0')
    return stood(d, 300)


def sloth_statue():
    """The founder, at work."""
    d = prop(8)
    solid(d, slab(d, -110, -110, 110, -20, 1), '#6aa4a0', side=True)
    for top, half in ((-134, 130), (-28, 134)):
        solid(d, slab(d, -half, top, half, top + 28, 1), '#7db4ac')
    solid(d, slab(d, -52, -92, 52, -50, 1, 5), BRASS, 2, 3)
    solid(d, shape('-84,-136 -100,-220 -60,-310 0,-330 60,-310 100,-220 84,-136 0,-128', .16), GOLD)
    for side in (-1, 1):
        solid(d, disc(side * 66, -150, 40, 24), GOLD)
    solid(d, disc(0, -222, 52), '#ffdc6c')
    d.add(paw(0, -224, 30), '#b87a24')
    for side in (-1, 1):
        solid(d, limb([at(side * 66, -296), at(side * 96, -236), at(side * 44, -204)], [40, 34, 26]), GOLD, 2.5, 4)
    solid(d, disc(4, -366, 82, 70), GOLD)
    d.add(disc(4, -358, 62, 48), '#ffe89c')
    d.add([leaf(at(4 + s * 12, -372), at(4 + s * 62, -348), 26) for s in (-1, 1)], '#cf8f2c')
    line(d, [stroke('-40,-364 -28,-357 -16,-366'), stroke('24,-366 36,-357 48,-364'), stroke('-14,-332 4,-325 22,-332')], '#7d4718', 4)
    d.add(disc(4, -348, 11, 8), '#7d4718')
    solid(d, shape('-50,-420 0,-470 60,-476 104,-430 92,-424 62,-446 58,-416 4,-428', .1), '#8a3a6c')
    solid(d, disc(102, -418, 15), BONE, 2)
    return stood(d, 300)


def fire_bowl():
    return brazier()


def ground():
    d = field()
    d.group('floor')
    paved(d, 0, 1280, 14, 12, FLOOR)
    for x in CENTRES:
        medallion(d, x, 250, '#e6d6ac', '#d0a650')
        d.add(paw(x, MIDDLE, 104), '#d9b866')
    for y in (170, 1010):
        runner(d, y, 100, '#5a9c9c', '#f0d488')
    d.cracks(9, 300, 980, darker(FLOOR, .2), .35)
    lit(d, '#fff4c8', '#1f4a58')
    coins(d, [(p.real, p.imag, 10) for top, low, count in ((70, 380, 12), (420, 860, 5), (900, 1200, 12)) for p in d.beds(count, top, low, (2, 7), 30)], .9)
    chips(d, 5, 100, 1180, ('#f0508c', '#3cc8b4'))
    return d


def verge_far():
    d = dais(lighter(WALL, .08), trim=GOLD)
    coins(d, [(p.real, p.imag, 10) for p in d.beds(18, 40, 330, (5, 10), 40)], .9)
    return d


def verge_near():
    d = kerb(WALL)
    coins(d, [(p.real, p.imag, 11) for p in d.beds(16, 170, 380, (5, 10), 40)], .9)
    return fade_out(d, '#12283c')


def build():
    publish_place('vault', sky, far, near, ground, verge_far, verge_near, gold_heap, treasure_chest, sacks, ingots, sloth_statue, fire_bowl, light='#8a6a28')
