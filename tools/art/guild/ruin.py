"""The guild raid's place: a ring of standing stones at dusk, with the guilds' camp around it."""
from art.dungeons.floors import *
from art.places.parts import billow, clouds

STONE, FLOOR, TURF, RUNE = '#8a88a8', '#d9d0c0', '#5f9468', '#8ff0e0'
CLOTHS = '#c8434f', '#3f6fc0', '#2f9c94', '#8a56b8'
MOSS = [(('#4f8a5c', '#2f5f50'), ('#84b86c', '#3f7454', '#24483f')), (('#84b85c', '#4f9058'), ('#d0e888', '#68a458', '#357048'))]


def sky():
    d = air('#2c3478', '#8a68b0', '#ffc48c')
    d.add([star(x, y, r) for x, y, r in scatter(d, 60, 10, 300, 3, 7)], '#fff6d8', .8)
    clouds(d, ((420, 330, 1.1), (1200, 260, .8), (1760, 360, 1.2)), '#f8c8b8', '#b484b4')
    return d


def far():
    d = strip(2, 620)
    for low, colour, height in ((640, '#8a70ac', 340), (660, '#665c9c', 220)):
        for x in range(0, WIDTH, 340):
            top = at(x + d.rng.uniform(-60, 60), low - height * d.rng.uniform(.7, 1.1))
            d.add(polygon(at(x - 330, low), top, at(x + 330, low)), colour)
            d.add(polygon(at(x - 330, low), top, at(top.real - 40, low)), lighter(colour, .04))
    return d


def menhir(d, x, low, wide, tall):
    solid(d, slab(d, x - wide / 2, low - tall, x + wide / 2, low, 7, wide * .2), STONE, side=True)
    middle = low - tall * .55
    halo(d, x, middle, wide * .8, RUNE, .35)
    line(d, [polygon(at(x, middle - 34), at(x + 18, middle), at(x, middle + 34), at(x - 18, middle)), stroke(f'{x},{middle + 34} {x},{middle + 64}')], RUNE, 5)


def tent(d, x, low, size, colour):
    def p(*corners):
        return polygon(*(at(x + u * size, low - v * size) for u, v in corners))
    line(d, stroke(f'{x},{low - size} {x},{low - size * 1.3}'), DARK_OAK, 5)
    d.add(p((0, 1.3), (.3, 1.22), (0, 1.14)), GOLD)
    solid(d, p((-.7, 0), (-.6, .55), (.6, .55), (.7, 0)), BONE, 3, 0)
    d.add(p((-.2, 0), (0, .5), (.2, 0)), '#ffc860')
    solid(d, p((-.74, .5), (0, 1.04), (.74, .5)), colour, 3, 5)
    d.add(p((-.2, .5), (0, 1.04), (.2, .5)), BONE, .85)


def near():
    d = strip(3, 720)
    for x in range(0, WIDTH, 256):
        d.add(billow(d, x, 700, 200, d.rng.uniform(130, 190), 6, .6), '#3c5f70')
    for x, colour in zip((250, 770, 1280, 1790), CLOTHS):
        tent(d, x, 690, 150, colour)
    for x in (0, 512, 1024, 1536):
        for side in (-92, 92):
            menhir(d, x + side, 716, 84, 290)
        solid(d, slab(d, x - 160, 376, x + 160, 440, 6, 16), lighter(STONE, .04))
        bunting(d, at(x + 156, 420), at(x + 356, 420), 44, CLOTHS, 28)
        d.cushion(x - 100, 386, 60, 26, [0, 1], MOSS, 18, .6, SHADE)
    for x in range(130, WIDTH, 256):
        d.cushion(x, 706, 70, 36, [0, 1], MOSS, 22, .9, SHADE)
    return d


def standard(seed, colour):
    d = prop(seed)
    solid(d, limb(points('0,-4 0,-340'), [14, 12]), DARK_OAK, 2.5, 4)
    banner(d, 0, -320, 104, 190, colour)
    rock(d, 0, -16, 40, 22, STONE)
    return stood(d, 120)


def red_standard():
    return standard(4, CLOTHS[0])


def blue_standard():
    return standard(5, CLOTHS[1])


def supplies():
    d = prop(6)
    crate(d, -50, 0, 110)
    barrel(d, 60, 0, .9)
    return stood(d, 240)


def fire_bowl():
    return brazier(IRON, 7)


def ground():
    d = field()
    d.group('floor')
    paved(d, 0, 1280, 14, 12, FLOOR, .12, 7)
    for x in CENTRES:
        medallion(d, x, 330, '#e4dccc', '#7fb0b0', 20)
        d.add(paw(x, MIDDLE, 150), '#b4c4b8')
    d.cracks(22, 100, 1180, '#6c6484', .4)
    d.islands([(d.rng.uniform(0, WIDTH), y + d.rng.uniform(-70, 70), d.rng.uniform(44, 80)) for y in (170, 1110) * 6], *MOSS[1], SHADE)
    for top, low in ((80, 340), (940, 1200)):
        d.tufts(40, top, low, ('#84b85c', '#b4d078'), 28)
        d.pebbles(16, top, low, tones(STONE, .05), '#f0e8e0', '#54486c')
    lit(d, '#fff0d8', '#403c80', .4)
    return d


def verge_far():
    d = dais(STONE)
    d.islands([(x, d.rng.uniform(100, 300), 90) for x in range(60, WIDTH, 230)], *MOSS[0], SHADE)
    return d


def verge_near():
    d = kerb(STONE)
    for y, colour in ((330, TURF), (420, darker(TURF, .1)), (510, darker(TURF, .2))):
        for x in range(0, WIDTH, 256):
            d.add(billow(d, x + y % 130, y + 50, 190, d.rng.uniform(80, 120), 9, .9), colour)
    d.tufts(60, 280, 440, ('#84b85c', '#4f9058'), 34)
    return fade_out(d, darker(TURF, .2))


def build():
    publish_place('guild', sky, far, near, ground, verge_far, verge_near, red_standard, blue_standard, supplies, fire_bowl, light='#7a5058', shafts=.4)
