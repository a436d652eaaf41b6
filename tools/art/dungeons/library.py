"""The Whispering Library: walnut shelves, green lamps, and books that do not stay where they are put."""
from art.dungeons.floors import *

WOOD, FLOOR, RUG = '#7d4c3c', '#d9b88c', '#3f6f8c'
COVERS = ('#b8485c', '#3f7f9c', '#4f9468', '#d99a3c', '#7a58a8', '#e0c89c')


def sky():
    return air('#1c1434', '#33244c', '#553a58')


def far():
    d = strip(2, 620)
    d.add(box(0, 0, WIDTH, 620), down(d, 0, 620, '#281c40', '#5d4058'))
    for y in range(130, 620, 70):
        d.add([box(x, y - d.rng.uniform(34, 54), x + 19, y) for x in range(0, WIDTH, 23) if d.rng.random() < .8], '#9a7088', .1 + y / 2400)
        d.add(box(0, y, WIDTH, y + 9), '#2c1c38', .7)
    d.add([box(x, 0, x + 26, 620) for x in range(0, WIDTH, 256)], '#33223f')
    return d


def shelves(d, left, right, rows):
    spines, bands = [[] for _ in COVERS], []
    for y in rows:
        x = left + 6
        while x < right - 34:
            wide, tall = d.rng.uniform(17, 30), d.rng.uniform(58, 88)
            lean = 16 if d.rng.random() < .08 else 0
            d.rng.choice(spines).append(polygon(at(x, y), at(x + lean, y - tall), at(x + wide + lean, y - tall), at(x + wide, y)))
            if not lean and d.rng.random() < .7:
                bands += [box(x + 3, y - tall * k, x + wide - 3, y - tall * k + 4) for k in (.82, .24)]
            x += wide + 2 + lean * 1.2
    for books, colour in zip(spines, COVERS):
        if books:
            d.add(books, colour, stroke=darker(colour, .2), stroke_width=2)
    d.add(bands, '#ffe8a8', .8)
    for y in rows:
        d.add(box(left, y - 100, right, y - 78), SHADE, .3)
        solid(d, box(left, y, right, y + 14), lighter(WOOD, .08), 2, 0)


def flying_book(d, x, y, size, turn, colour):
    def p(text):
        return [at(x, y) + q * cmath.rect(size, turn) for q in points(text)]
    halo(d, x, y - 10 * size, 90 * size, '#b8f0d0', .4)
    solid(d, polygon(*p('0,16 -62,-14 -54,-26 0,2 54,-26 62,-14')), colour, 2.5, 0)
    for side in (-1, 1):
        for lift, tone in ((0, '#e8d4ac'), (16, '#fff6dc')):
            d.add(smooth(p(f'0,6 {side * 20},{-22 - lift} {side * (54 - lift * .6)},{-30 - lift * 1.3} {side * 54},{-18 - lift * .5} {side * 24},-6'), pull=.08), tone, stroke='#a8845c', stroke_width=1.5)


def near():
    d = strip(3, 720)
    d.add(box(0, 40, WIDTH, 720), darker(WOOD, .2))
    for left, right in ((20, 380), (660, 1030), (1030, 1400), (1680, 2040)):
        shelves(d, left, right, range(190, 660, 114))
    for x in (520, 1540):   # moonlit windows
        solid(d, box(x - 140, 40, x + 140, 720), '#4f5f7c', 0, 0, True)
        solid(d, arch(x, 600, 216, 440, .4), '#a9a4b8', 4, 8)
        d.add(arch(x, 584, 180, 404, .4), down(d, 180, 584, '#28387c', '#78a8d8'))
        d.add([star(x + d.rng.uniform(-70, 70), d.rng.uniform(290, 540), d.rng.uniform(5, 10)) for _ in range(8)], '#fff6d0')
        halo(d, x - 30, 320, 80, '#fff6d0', .7)
        d.add(disc(x - 30, 320, 30), '#fff6d0')
        d.add([box(x - 4, 190, x + 4, 584), *(box(x - 90, y, x + 90, y + 7) for y in (380, 480))], '#3a3454')
        solid(d, slab(d, x - 124, 590, x + 124, 614, 1, 4), '#bab4c4')
        candle(d, x + 64, 590, 44)
    for x in (0, 380, 660, 1030, 1400, 1680):
        pillar(d, x, 40, 716, 40, WOOD, BRASS)
    solid(d, box(-20, 660, WIDTH + 20, 724), WOOD, 3, 0)
    line(d, [box(x + 14, 676, x + 114, 706) for x in range(0, WIDTH, 128)], darker(WOOD, .16), 3)
    for x in (830, 900):
        solid(d, limb([at(x - 50, 716), at(x, 200)], [13, 12]), OAK, 2.5, 10, True)
    d.add([limb([at(830 - (y - 200) * .097, y), at(900 - (y - 200) * .097, y)], [9, 9]) for y in range(240, 700, 52)], lighter(OAK, .06), stroke=darker(OAK, .22), stroke_width=2)
    gloom(d, 40, 380, '#1c1434', .7)
    d.group('glow')
    for x, y, turn, colour in ((240, 400, -.3, 0), (1180, 330, .25, 1), (1290, 450, -.15, 3), (1850, 380, .3, 2)):
        flying_book(d, x, y, 1, turn, COVERS[colour])
    return d


def pile(d, x, count, wide=150):
    y = 0
    for i in range(count):
        half, tall, middle, colour = wide / 2 * d.rng.uniform(.8, 1.05), d.rng.uniform(26, 38), x + d.rng.uniform(-13, 13), COVERS[(i * 2 + count + i // 3) % 5]
        solid(d, slab(d, middle - half, y - tall, middle + half, y, 1, 4), colour, 2.5, 4)
        if i % 2:
            d.add(box(middle - half + 12, y - tall + 6, middle + half - 1, y - 6), '#fff0d0')
            d.add([box(middle - half + 20, y - tall * k, middle + half - 6, y - tall * k + 1.5) for k in (.4, .62)], '#c9ab80')
        else:
            d.add([box(middle + half * k, y - tall + 3, middle + half * k + 6, y - 3) for k in (-.76, -.6, .66)], '#ffe08a')
        y -= tall
    return y


def book_tower():
    d = prop(4)
    top = pile(d, -30, 11)
    pile(d, 100, 4, 120)
    flying_book(d, -10, top - 70, 1.2, -.2, COVERS[0])
    return stood(d, 320)


def books():
    d = prop(5)
    candle(d, 0, pile(d, 0, 3), 46, 1.4)
    return stood(d, 190)


def globe():
    d = prop(6)
    solid(d, shape('-70,0 -50,-22 -14,-34 -20,-70 -10,-110 10,-110 20,-70 14,-34 50,-22 70,0', .08), WOOD, side=True)
    solid(d, disc(0, -214, 92), '#58a8c4')
    d.add([shape(t, .14) for t in ('-62,-260 -24,-286 6,-262 -14,-232 -8,-200 -40,-206 -54,-232', '26,-228 62,-244 80,-206 56,-164 30,-150 34,-190', '-56,-180 -28,-168 -30,-144 -50,-154')], '#cfe09c', stroke='#6f9c5c', stroke_width=2.5)
    solid(d, limb([at(0, -214) + cmath.rect(106, a) for a in (-1.25, -.7, -.1, .5, 1.1, 1.7, 1.95)], [13] * 7), BRASS, 2.5)
    return stood(d, 180)


def desk():
    d = prop(7)
    for x in (-124, 124):
        solid(d, limb([at(x, -130), at(x * .96, -60), at(x * 1.04, -4)], [28, 18, 20]), WOOD, 2.5, 4, True)
    solid(d, box(-140, -146, 140, -100), WOOD)
    d.add([disc(x, -122, 6) for x in (-60, 60)], GOLD)
    solid(d, shape('-166,-146 -144,-186 144,-186 166,-146'), lighter(WOOD, .1))
    flying_book(d, -40, -172, 1.25, 0, COVERS[1])
    solid(d, limb(points('96,-166 96,-250'), [9, 7]), BRASS, 2, 3)
    solid(d, disc(96, -166, 26, 8), BRASS, 2, 3)
    halo(d, 96, -226, 110, '#fff0a0', .7)
    solid(d, shape('44,-244 58,-280 96,-290 134,-280 148,-244 96,-240', .1), '#3fae7c')
    return stood(d, 360)


def candelabra():
    d = prop(8)
    solid(d, shape('-54,0 -12,-30 -8,-250 8,-250 12,-30 54,0'), BRASS, side=True)
    for y in (-60, -170):
        solid(d, disc(0, y, 19, 12), BRASS, 2, 3)
    solid(d, limb(points('-66,-270 -50,-226 0,-212 50,-226 66,-270'), [10] * 5), BRASS, 2.5, 3)
    for x, y in ((-66, -272), (66, -272), (0, -256)):
        solid(d, disc(x, y, 21, 7), BRASS, 2, 0)
        candle(d, x, y - 2, 88 if x == 0 else 52, 1.3)
    return stood(d, 130)


def pages(d, count, top, low):
    sheets, writing = [], []
    for p in d.beds(count, top, low, (1, 3), 30):
        turn = cmath.rect(1, d.rng.uniform(-.9, .9))
        sheets.append(polygon(*(p + q * turn for q in points('-17,-22 17,-22 18,22 -16,23'))))
        writing += [leaf(p + at(-11, v) * turn, p + at(12, v) * turn, 2.6) for v in (-12, -4, 4, 12)]
    d.add([s.moved(3, 4) for s in sheets], SHADE, .22)
    d.add(sheets, '#fff6dc', stroke='#cdb48c', stroke_width=1.5)
    d.add(writing, '#7d6478', .7)


def ground():
    d = field()
    d.group('floor')
    paved(d, 0, 1280, 6, 26, FLOOR, .12, 1)
    d.streaks(70, 20, 1260, darker(FLOOR, .12), .4, thick=(3, 5))
    for x in CENTRES:   # a reading rug with a compass rose
        d.add(disc(x + 4, MIDDLE + 8, 300), SHADE, .2)
        d.add(star(x, MIDDLE, 316, 60, .94), '#f4e4bc')
        medallion(d, x, 298, '#a9c8c4', '#6a98a4', 20)
        d.add(star(x, MIDDLE, 140, 4, .3, math.pi / 4), '#8cb4b8')
        d.add(star(x, MIDDLE, 196, 4, .22), '#eee4c0')
        d.add(disc(x, MIDDLE, 26), '#d9b866')
    for y in (130, 1050):
        runner(d, y, 100, '#5c84a0', '#f0dca8')
    d.add([d.blob(p.real, p.imag, r, r * .8, 7, .3) for p in d.beds(5, 280, 1000, (2, 4), 20) for r in (d.rng.uniform(5, 15),)], '#4a4a8c', .5)
    pages(d, 26, 90, 1200)
    lit(d, '#fff0c8', '#3a2040')
    return d


def verge_far():
    d = dais(lighter(WOOD, .1), 6, 8, BRASS)
    pages(d, 10, 100, 320)
    return d


def verge_near():
    d = kerb(lighter(WOOD, .04), 5, 9)
    pages(d, 10, 180, 360)
    return fade_out(d, '#1c1434')


def build():
    publish_place('library', sky, far, near, ground, verge_far, verge_near, book_tower, books, globe, desk, candelabra, light='#4c5878')
