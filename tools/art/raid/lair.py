"""The Dragon's Lair: a wine-dark cave, warm with crystals and heaped with what he has slept on for centuries."""
from art.dungeons.floors import *
from art.dungeons.vault import gold_heap, treasure_chest

ROCK, FLOOR, EMBER, AMETHYST = '#6a4064', '#c9a49c', '#ff9a3a', '#8a5cb8'

# In the cave's mouth: x, the heights of both upper corners, which lie on its edge, and of the tip.
FANGS = (-120, 405, 353, 476), (-62, 336, 306, 414), (0, 294, 294, 380), (62, 306, 336, 414), (120, 353, 405, 476)


def sky():
    return air('#1c0f28', '#3c1c40', '#7c3444')


def far():
    return cave_roof(2, ('#6a3448', '#4e2844'), (EMBER,))


def near():
    d = strip(3, 720)
    cliff(d, 90, 720, ROCK)
    gloom(d, 90, 460, '#1c0f28', .7)
    for x in (700, 1724):
        halo(d, x, 560, 340, EMBER, .6)
        solid(d, arch(x, 720, 400, 470, .3), darker(ROCK, .1), 5, 10)
        d.add(arch(x, 720, 336, 430, .3), down(d, 290, 720, '#4a1830', '#d8502c', '#ffcf6a'))
        d.add([polygon(at(x + u - 20, left), at(x + u + 20, right), at(x + u, tip)) for u, left, right, tip in FANGS], BONE, stroke='#8a5a5c', stroke_width=3)
        hoard(d, x, 716, 190, 170, 50)
    for x in (130, 900, 1160, 1930):
        cluster(d, x, 620, 150, AMETHYST)
    for x, wide, tall in ((0, 200, 170), (240, 130, 90), (800, 150, 110), (1024, 210, 190), (1260, 120, 80), (1820, 150, 110)):
        hoard(d, x, 716, wide, tall, 36)
    return d


def ribs():
    """An earlier challenger's mount."""
    d = prop(4)
    for x, tall in ((-110, 190), (-44, 250), (26, 270), (96, 220)):
        solid(d, limb([at(x, -6), at(x - 34, -tall * .5), at(x - 6, -tall * .86), at(x + 44, -tall)], [30, 26, 18, 4]), BONE, 2.5)
    for x in range(-140, 150, 46):
        solid(d, disc(x, -14, 27, 19), BONE, 2.5, 4)
    return stood(d, 340)


def nest():
    d = prop(5)
    halo(d, 0, -90, 190, EMBER, .5)
    for x, size, colour in ((-66, .86, '#6ab4e8'), (70, .8, '#a57ae0'), (0, 1.1, '#ec6a4c')):
        solid(d, smooth([at(x, -30) + p * size for p in points('0,-160 44,-116 58,-50 34,-4 -34,-4 -58,-50 -44,-116')]), colour)
        d.add([disc(x + u * size, -30 + v * size, r * size) for u, v, r in ((-18, -104, 11), (20, -74, 14), (-26, -56, 9), (14, -126, 7))], lighter(colour, .16), .9)
    for x in (-124, 124, -66, 66, 0):
        rock(d, x, -22, 44, 30, lighter(ROCK, .1))
    return stood(d, 340)


def crystals():
    d = prop(6)
    cluster(d, 0, -16, 230, AMETHYST)
    for x in (-60, 54):
        rock(d, x, -16, 52, 26, ROCK)
    return stood(d, 240)


def ground():
    d = field()
    d.group('floor')
    d.base('#8c6078', '#b48c90', '#d6b4a4', '#ffe4b8')
    for x, y in ((200, 330), (760, 900), (1150, 420), (1700, 820), (40, 980), (1480, 170), (560, 180), (1000, 720)):
        d.flagstones(d.cluster(x, y, 170, 46), 46, tones(FLOOR), lighter(FLOOR, .1), darker(FLOOR, .2), 6)
    d.cracks(26, 100, 1180, darker(FLOOR, .26), .4)
    for x, y in ((330, 700), (880, 300), (1340, 930), (1880, 480)):
        d.add([leaf(at(x + i * 30, y + i * 8), at(x + i * 30 - 90, y + i * 8 + 130), 13, .06) for i in range(3)], darker(FLOOR, .24), .5)
    lit(d, '#ffe0a8', '#3c1c40', .5)
    coins(d, [(p.real, p.imag, 10) for top, low, count in ((60, 380, 22), (420, 860, 7), (900, 1220, 16)) for p in d.beds(count, top, low, (3, 9), 34)], .9)
    chips(d, 9, 100, 1180, (EMBER, '#f0508c', '#3cc8b4'))
    return d


def verge_far():
    d = rocky_far(ROCK)
    coins(d, [(p.real, p.imag, 10) for p in d.beds(34, 40, 380, (6, 12), 44)], .9)
    return d


def verge_near():
    d = rocky_near(ROCK)
    coins(d, [(p.real, p.imag, 11) for p in d.beds(16, 150, 380, (5, 10), 40)], .9)
    return fade_out(d, '#1c0f28')


def build():
    publish_place('lair', sky, far, near, ground, verge_far, verge_near, ribs, nest, crystals, gold_heap, treasure_chest, light='#8a4a28')
