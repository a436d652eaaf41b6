"""The Crystal Hall: an indigo cave around an old shrine, lit by crystals of all three elements."""
from art.dungeons.floors import *

ROCK, FLOOR, SHRINE = '#464c8c', '#b9bce0', '#8f92c4'
FIRE, ICE, BOLT = '#f2803c', '#58c4f0', '#a870f4'


def sky():
    d = air('#10123a', '#24286c', '#4c58a8')
    for colour, count, low in (('#2c3078', 14, 380), ('#1a1c50', 11, 270)):
        d.add([polygon(at(x - w, -5), at(x - w * .3, tall * .6), at(x, tall), at(x + w * .4, tall * .5), at(x + w, -5)) for x, tall, w in scatter(d, count, 110, low, 50, 100)], colour)
    d.add([star(x, y, r) for x, y, r in scatter(d, 60, 40, 560, 3, 9)], '#c8e8ff', .8)
    return d


def far():
    return cave_roof(2, ('#5560ac', '#444c98'), ('#8fb4f0', '#a894ec', '#d89cb4'))


def near():
    d = strip(3, 720)
    for x, size, colour in ((330, 480, FIRE), (1010, 560, ICE), (1700, 500, BOLT)):
        cluster(d, x, 620, size, colour)
    for x, top in ((0, 190), (670, 150), (1350, 230)):
        pillar(d, x, top, 680, 92, SHRINE, ICE)
        d.add([star(x, y, 20, 4, .6) for y in range(top + 90, 580, 80)], '#d8f4ff', stroke='#58c4f0', stroke_width=3)
        cluster(d, x, top + 2, 90, ICE)
    cliff(d, 540, 720, ROCK, 84)
    for i, x in enumerate(range(140, WIDTH, 293)):
        cluster(d, x, 714, d.rng.uniform(70, 120), (BOLT, ICE, FIRE)[i % 3])
    return d


def outcrop(seed, colour):
    d = prop(seed)
    cluster(d, 0, -22, 260, colour)
    for x, r in ((-64, 48), (60, 52), (0, 36)):
        rock(d, x, -r * .5, r, r * .58, ROCK)
    d.add(star(-24, -226, 24), '#ffffff')
    return stood(d, 280)


def fire_crystals():
    return outcrop(4, FIRE)


def ice_crystals():
    return outcrop(5, ICE)


def bolt_crystals():
    return outcrop(6, BOLT)


def rune_stone():
    d = prop(7)
    solid(d, shape('-70,0 -78,-170 -44,-300 20,-320 64,-250 76,-90 68,0', .06), SHRINE)
    halo(d, 0, -170, 110, '#a8ecff', .5)
    line(d, [shape('0,-264 30,-214 0,-180 -30,-214'), polygon(at(0, -180), at(0, -70)), stroke('-34,-140 0,-112 34,-140'), disc(0, -56, 11)], '#e8fcff', 7)
    rock(d, -62, -16, 36, 22, ROCK)
    prism(d, 66, 0, 84, 20, ICE, .26)
    return stood(d, 210)


def stones():
    d = prop(8)
    for x, y, r in ((0, -54, 74), (-74, -26, 44), (72, -22, 38)):
        rock(d, x, y, r, r * .72, lighter(ROCK, .08))
    prism(d, 34, -6, 70, 14, BOLT, .28)
    return stood(d, 250)


def ground():
    d = field()
    d.group('floor')
    d.base('#8488c0', '#a8acd8', '#c4c8e8', '#f0f4ff')
    for x in CENTRES:
        d.flagstones(d.cluster(x, MIDDLE, 640, 44), 44, tones(FLOOR, .03), '#e4e8fa', '#5c5ca0')
        for colour, width, strength in (('#78d0f8', 20, .35), ('#f0fcff', 6, .9)):
            line(d, [disc(x, MIDDLE, 330), disc(x, MIDDLE, 286), star(x, MIDDLE, 284, 3, .5)], colour, width, strength)
        for i, colour in enumerate((FIRE, ICE, BOLT)):
            p = at(x, MIDDLE) + cmath.rect(300, math.tau * (i / 3 - .25))
            d.add(disc(p.real, p.imag, 46), '#e4e8fa', stroke=colour, stroke_width=7)
            d.add(star(p.real, p.imag, 32, 2, .6), colour)
    d.cracks(14, 120, 1160, '#5054a0', .3)
    for top, low in ((80, 330), (950, 1200)):
        d.pebbles(24, top, low, ('#7c80b8', '#6c70ac', '#9498cc'), '#e0e4fa', '#383870')
        chips(d, 9, top, low, (FIRE, ICE, BOLT))
    lit(d, '#f0f8ff', '#24286c', .36)
    return d


def verge_far():
    d = rocky_far(ROCK)
    chips(d, 10, 120, 400, (FIRE, ICE, BOLT))
    return d


def verge_near():
    d = rocky_near(ROCK)
    chips(d, 10, 100, 380, (FIRE, ICE, BOLT))
    return fade_out(d, '#10123a')


def build():
    publish_place('crystal', sky, far, near, ground, verge_far, verge_near, fire_crystals, ice_crystals, bolt_crystals, rune_stone, stones, light='#38508c', shafts=.7)
