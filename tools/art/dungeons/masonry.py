"""What the dungeons share: materials, walls, arches, timber, crystals, coins, books, fire and cloth."""
import cmath
import math

from art.lib.creature import darker, lighter
from art.lib.scenery import Drawing, Path, at, box, leaf, limb, points, polygon, smooth

SHADE = '#1c1230'
GOLD, BRASS, IRON, OAK, DARK_OAK, BONE = '#f5bd3c', '#cf9440', '#6c6a8c', '#b07a48', '#7a4c36', '#f3e4c4'
WIDTH = 2048


def shape(text, pull=0.):
    """A closed outline from 'x,y x,y ...'; `pull` rounds it."""
    return smooth(points(text), pull=pull) if pull else polygon(*points(text))


def disc(x, y, rx, ry=None):
    ry, k = ry or rx, .5523
    c = at(x, y)
    return Path([('M', c + rx), ('C', c + at(rx, ry * k), c + at(rx * k, ry), c + at(0, ry)), ('C', c + at(-rx * k, ry), c + at(-rx, ry * k), c - rx),
                 ('C', c + at(-rx, -ry * k), c + at(-rx * k, -ry), c + at(0, -ry)), ('C', c + at(rx * k, -ry), c + at(rx, -ry * k), c + rx), ('Z',)])


def slab(d, left, top, right, low, rough=3., cut=8.):
    """A hand-cut block: a box with chipped corners."""
    corners = ((left + cut, top), (right - cut, top), (right, top + cut), (right, low - cut), (right - cut, low), (left + cut, low), (left, low - cut), (left, top + cut))
    return polygon(*(at(x + d.rng.uniform(-rough, rough), y + d.rng.uniform(-rough, rough)) for x, y in corners))


def arch(x, low, wide, tall, pointed=0.):
    half, spring = wide / 2, low - tall + wide / 2 * (1 + pointed)
    top = at(x, low - tall)
    return Path([('M', at(x - half, low)), ('L', at(x - half, spring)), ('C', at(x - half, spring - half * .55), top + at(-half * .55, half * pointed * .8), top),
                 ('C', top + at(half * .55, half * pointed * .8), at(x + half, spring - half * .55), at(x + half, spring)), ('L', at(x + half, low)), ('Z',)])


def solid(d, path, colour, edge=3., drop=6, side=False):
    """A sheet in one material, lit from the upper left; `side` shades it like a cylinder."""
    way = dict(x1=0, x2=1, y2=.08) if side else {}
    face = d.fade(lighter(colour, .08), colour, darker(colour, .13), **way)
    d.sheet(path, face, d.fade(lighter(colour, .16), darker(colour, .1), darker(colour, .27), **way), edge, SHADE if drop else None, drop)


def line(d, path, colour, width, opacity=1.):
    d.add(path, 'none', opacity, stroke=colour, stroke_width=width, stroke_linecap='round', stroke_linejoin='round')


def stroke(text):
    return smooth(points(text), closed=False)


def halo(d, x, y, rx, colour, strong=.6, ry=None):
    d.add(disc(x, y, rx, ry), d.glow((0, colour, strong), (.45, colour, strong * .4), (1, colour, 0)))


def down(d, start, end, *stops):
    return d.fade(*stops, x1=0, y1=start, x2=0, y2=end, page=True)


def gloom(d, start, end, colour=SHADE, strong=.6):
    """Darkens a strip from `end` (clear) to `start`."""
    d.add(box(0, min(start, end), d.width, max(start, end)), down(d, start, end, (0, colour, strong), (1, colour, 0)))


def blocks(d, top, low, wide, tall, colour, joint=.16, spread=.03, rough=2.5):
    """Courses of stone across the whole strip: a wall, or flagstones seen from above."""
    d.add(box(0, top, d.width, low), darker(colour, joint))
    columns, rows = round(d.width / wide), round((low - top) / tall)
    tall = (low - top) / rows
    tones = [[], [], [], []]
    for row in range(rows):
        start = d.rng.uniform(0, wide)
        xs = [start + (i + d.rng.uniform(-.2, .2)) * d.width / columns for i in range(columns)]
        for left, right in zip(xs, xs[1:] + [xs[0] + d.width]):
            shift = d.width if left > d.width else 0
            d.rng.choice(tones).append(slab(d, left - shift + 3, top + row * tall + 3, right - shift - 3, top + (row + 1) * tall - 3, rough, min(9, tall * .14)))
    for stones, tone in zip(tones, (colour, lighter(colour, spread), darker(colour, spread), darker(colour, spread * .4, .16))):
        d.add([s.moved(-1, -2) for s in stones], lighter(colour, .07))
        d.add([s.moved(1, 1) for s in stones], tone)


def planks(d, top, low, tall, colour, joint=.15, long=420):
    """Boards that run along the strip, with their grain and nails."""
    rng, rows = d.rng, round((low - top) / tall)
    tall = (low - top) / rows
    d.add(box(0, top, d.width, low), darker(colour, joint))
    tones, lines, nails, columns = [[], [], []], [], [], round(d.width / long)
    for row in range(rows):
        y, start = top + row * tall, rng.uniform(0, long)
        xs = [start + (i + rng.uniform(-.15, .15)) * d.width / columns for i in range(columns)]
        for left, right in zip(xs, xs[1:] + [xs[0] + d.width]):
            if left > d.width:
                left, right = left - d.width, right - d.width
            rng.choice(tones).append(box(left + 2, y + 2, right - 2, y + tall - 2))
            a = at(rng.uniform(left + 20, right - 200), y + tall * rng.uniform(.3, .7))
            lines.append(leaf(a, a + rng.uniform(90, 190), 4, .01))
            nails += [box(x, y + tall * .42, x + 5, y + tall * .42 + 5) for x in (left + 12, right - 17)]
    for boards, tone in zip(tones, (colour, lighter(colour, .025), darker(colour, .025))):
        d.add(boards, tone)
    d.add(lines, darker(colour, .1), .5)
    d.add(nails, darker(colour, .24), .6)


def rock(d, x, y, rx, ry, colour, drop=6):
    ring = d.ring(x, y, rx, ry, 7, .14)
    solid(d, smooth(ring, pull=.07), colour, 2.5, drop)
    d.add(smooth([at(x, y) + (p - at(x, y)) * .55 - at(rx * .2, ry * .28) for p in ring], pull=.05), lighter(colour, .13), .55)


def pebbles(d, spots, colour):
    stones = [(x, y, r, d.ring(x, y, r * 1.3, r * .85, 6, .14)) for x, y, r in spots]
    d.add([polygon(*(p + at(r * .22, r * .32) for p in ring)) for _, _, r, ring in stones], SHADE, .22)
    d.add([polygon(*ring) for *_, ring in stones], colour)
    d.add([polygon(*(at(x, y) + (p - at(x, y)) * .55 - at(r * .2, r * .24) for p in ring)) for x, y, r, ring in stones], lighter(colour, .14), .8)


def prism(d, x, y, tall, lean, colour, wide=.2):
    """One crystal that grows from x, y; `lean` is in degrees."""
    turn = cmath.rect(tall, math.radians(lean))

    def placed(*corners):
        return polygon(*(at(x, y) + at(u * wide, v) * turn for u, v in corners))
    d.sheet(placed((-.7, 0), (-1, -.72), (0, -1), (1, -.72), (.7, 0)), d.fade(lighter(colour, .1), darker(colour, .08)), darker(colour, .22), 2.5)
    d.add(placed((-.7, 0), (-1, -.72), (0, -1), (-.3, -.68), (-.24, 0)), lighter(colour, .22), .85)
    d.add(placed((.7, 0), (1, -.72), (0, -1), (.42, -.68), (.3, 0)), darker(colour, .16), .7)


def cluster(d, x, y, size, colour, lean=0):
    halo(d, x, y - size * .4 * math.cos(math.radians(lean)), size * .95, lighter(colour, .1), .45)
    for dx, tall, turn in ((-.16, .72, -22), (.18, .78, 19), (0, 1, -2), (-.26, .42, -48), (.28, .46, 46), (.05, .4, 8)):
        prism(d, x + dx * size, y, size * tall, turn + lean + d.rng.uniform(-4, 4), colour)


def star(x, y, r, tips=4, waist=.26, turn=0.):
    return polygon(*(at(x, y) + cmath.rect(r * (waist if i % 2 else 1), turn + math.pi * (i / tips - .5)) for i in range(tips * 2)))


def coins(d, spots, flat=.6):
    d.add([disc(x + 1, y + r * .28, r, r * flat) for x, y, r in spots], '#b06a1c')
    d.add([disc(x, y, r, r * flat) for x, y, r in spots], '#ffd95c', stroke='#d9942a', stroke_width=1.5)


def hoard(d, x, y, wide, tall, count=40, coin=11):
    """A heap of gold coins with a few jewels."""
    rng = d.rng
    outline = [at(x + u * wide, y - v * tall) for u, v in ((-1, 0), (-.66, .28), (-.36, .7), (-.06, 1), (.3, .78), (.62, .32), (1, 0), (0, -.07))]
    solid(d, smooth(outline, pull=.14), GOLD, 3, 5)
    d.add(smooth([at(x + u * wide, y - v * tall) for u, v in ((.1, .9), (.6, .32), (.96, 0), (.1, -.04), (.3, .4))], pull=.12), '#c9761c', .45)
    spots = []
    for _ in range(count):
        v = rng.uniform(0, .88)
        spots.append((x + rng.uniform(-1, 1) * wide * (.88 - v * .82), y - v * tall, coin * rng.uniform(.85, 1.15)))
    coins(d, spots)
    for (u, v, _), colour in zip(spots[::9], ('#f0508c', '#3cc8b4', '#5c8cf0', '#f0508c')):
        d.add(star(u, v - 4, coin * 1.15, 3, .86), colour, stroke=darker(colour, .2), stroke_width=2)
    d.add([star(u + 6, v - 12, coin * 1.5) for u, v, _ in spots[3::13]], '#fffbe0')


def flame(d, x, y, size):
    halo(d, x, y - size * .5, size * 2.6, '#ffc060', .55)
    tongue = points('-.34,-.1 -.44,-.46 -.2,-.8 -.2,-1.16 .06,-.94 .2,-1.4 .44,-.74 .42,-.3 .2,.02 -.1,.04')
    d.add(smooth([at(x, y) + p * size for p in tongue], pull=.14), d.fade('#ff7a2a', '#ffb03a', x1=0, x2=0))
    d.add(smooth([at(x, y) + p * size * .58 for p in tongue], pull=.14), '#fff3b0')


def torch(d, x, y, size=1.):
    def p(text):
        return [at(x, y) + q * size for q in points(text)]
    solid(d, polygon(*p('-9,10 9,10 5,84 -5,84')), DARK_OAK, 2)
    solid(d, polygon(*p('-22,-4 22,-4 13,22 -13,22')), IRON, 2)
    flame(d, x, y - 2 * size, 44 * size)


def candle(d, x, y, tall, size=1.):
    solid(d, box(x - 8 * size, y - tall, x + 8 * size, y), '#fdf0d0', 2, 0, True)
    flame(d, x, y - tall - 2, 17 * size)


def banner(d, x, y, wide, tall, colour, sign=None):
    """A swallow-tailed cloth on a rod; `sign` draws its emblem."""
    half = wide / 2
    solid(d, polygon(at(x - half, y), at(x + half, y), at(x + half, y + tall), at(x, y + tall - half * .6), at(x - half, y + tall)), colour, 2.5, 9, True)
    inner = half - 9
    line(d, Path([('M', at(x - inner, y + 8)), ('L', at(x - inner, y + tall - 16)), ('L', at(x, y + tall - half * .6 - 11)), ('L', at(x + inner, y + tall - 16)), ('L', at(x + inner, y + 8))]), GOLD, 3.5)
    d.add(sign(x, y + tall * .42, half * .56) if sign else star(x, y + tall * .42, half * .6, 5, .48), '#ffe08a')
    solid(d, limb([at(x - half - 12, y), at(x + half + 12, y)], [11, 11]), BRASS, 2, 3)


def paw(x, y, r):
    toes = [disc(x + u * r, y + v * r, r * .22, r * .29) for u, v in ((-.72, -.14), (-.28, -.62), (.28, -.62), (.72, -.14))]
    return [smooth([at(x + u * r, y + v * r) for u, v in ((0, -.12), (.44, .26), (.56, .7), (0, .66), (-.56, .7), (-.44, .26))]), *toes]


def pillar(d, x, top, low, wide, colour, trim=None):
    half = wide / 2
    solid(d, box(x - half, top, x + half, low), colour, 3, 10, True)
    d.add([box(x + k * half - 2, top + 40, x + k * half + 2, low - 44) for k in (-.55, -.1, .4)], darker(colour, .16), .5)
    for y, tall, more in ((top, 22, 18), (top + 22, 14, 8), (low - 44, 16, 8), (low - 28, 28, 18)):
        solid(d, slab(d, x - half - more, y, x + half + more, y + tall, 1, 4), trim if trim and more < 10 else colour, 2.5, 4, True)


def barrel(d, x, y, size, colour=OAK):
    def p(text):
        return [at(x, y) + q * size for q in points(text)]
    solid(d, smooth(p('-40,-118 0,-122 40,-118 54,-60 42,-4 0,4 -42,-4 -54,-60'), pull=.12), colour, 3, 7, True)
    line(d, [smooth(p(f'{k * .76},-112 {k},-60 {k * .78},0'), closed=False) for k in (-30, -8, 14, 36)], darker(colour, .18), 2.5, .7)
    for v, w in ((-92, 50), (-28, 51)):
        d.add(limb(p(f'{-w},{v - 4} 0,{v + 4} {w},{v - 4}'), [10 * size] * 3), d.fade(lighter(IRON, .18), darker(IRON, .1), x1=0, x2=1, y2=0))
    solid(d, disc(x, y - 117 * size, 39 * size, 11 * size), lighter(colour, .05), 3, 0)


def crate(d, x, y, size, colour=OAK):
    left, top, right, rim = x - size / 2, y - size, x + size / 2, size * .13
    solid(d, polygon(at(left, top), at(left + size * .08, top - size * .2), at(right - size * .04, top - size * .2), at(right, top)), lighter(colour, .07), 2.5, 0)
    solid(d, box(left, top, right, y), colour, 3, 7)
    d.add(box(left + rim, top + rim, right - rim, y - rim), darker(colour, .12))
    d.add([box(left + size * k, top + rim, left + size * k + 2.5, y - rim) for k in (.32, .5, .68)], darker(colour, .24))
    solid(d, limb([at(left + rim, y - rim), at(right - rim, top + rim)], [rim, rim]), colour, 2, 3)
    d.add([disc(u, v, size * .025) for u in (left + rim / 2, right - rim / 2) for v in (top + rim / 2, y - rim / 2)], darker(colour, .3))


def chest(d, x, y, size, colour='#b0503c'):
    """An open chest that overflows."""
    def p(text):
        return [at(x, y) + q * size for q in points(text)]
    solid(d, smooth(p('-78,-84 -92,-150 -70,-186 70,-186 92,-150 78,-84'), pull=.08), GOLD)
    d.add(smooth(p('-66,-84 -78,-148 -62,-173 62,-173 78,-148 66,-84'), pull=.08), darker(colour, .2))
    hoard(d, x, y - 82 * size, 82 * size, 56 * size, 16, 10 * size)
    solid(d, polygon(*p('-86,-86 86,-86 78,0 -78,0')), colour)
    line(d, [smooth(p(f'-80,{v} 80,{v}'), closed=False) for v in (-52, -26)], darker(colour, .16), 2.5)
    for text in ('-90,-92 90,-92 88,-74 -88,-74', '-66,-74 -48,-74 -46,2 -62,2', '66,-74 48,-74 46,2 62,2', '-16,-82 16,-82 16,-48 0,-36 -16,-48'):
        solid(d, polygon(*p(text)), GOLD, 2, 3)
    d.add(disc(x, y - 60 * size, 5 * size, 8 * size), '#5a2c28')


def chain(d, a, b, sag, colour=IRON, link=13):
    count = round(abs(b - a) / link / 1.4) + 2
    spots = [a + (b - a) * t + 4j * sag * t * (1 - t) for t in (i / count for i in range(count + 1))]
    line(d, [leaf(p - (q - p) * .2, q + (q - p) * .2, link * .8) for p, q in zip(spots, spots[1:])], colour, link * .27)


def bunting(d, a, b, sag, colours, size=36):
    def along(t):
        return a + (b - a) * t + 4j * sag * t * (1 - t)
    count = round(abs(b - a) / size / 1.15)
    line(d, smooth([along(i / 8) for i in range(9)], closed=False), '#f0dcb4', 3)
    for i, colour in enumerate(colours):
        d.add([polygon(along((k + .08) / count), along((k + .92) / count), along((k + .5) / count) + size * 1.2j) for k in range(i, count, len(colours))], colour,
              stroke=darker(colour, .16), stroke_width=2, stroke_linejoin='round')


def scatter(d, count, top, low, small, large):
    return [(d.rng.uniform(0, d.width), d.rng.uniform(top, low), d.rng.uniform(small, large)) for _ in range(count)]


def strip(seed, height):
    d = Drawing(seed, WIDTH, height, wrap=True)
    d.group('back')
    return d


def prop(seed):
    d = Drawing(seed, digits=1)
    d.group('prop')
    return d


def stood(d, shadow):
    """Finishes a prop that was drawn around x = 0 with its foot on y = 0."""
    d.stand(0, 10, shadow)
    return d


def air(*colours):
    d = strip(1, 640)
    d.add(box(0, 0, WIDTH, 640), down(d, 0, 640, *colours))
    return d


def cave_roof(seed, colours, gems=()):
    """Rows of stalactites and stalagmites, paler with distance."""
    d = strip(seed, 620)
    for i, colour in enumerate(colours):
        floor, spikes, x = d.wave(440 + 50 * i, (2, 16), (5, 9)), [], 0.
        while x < WIDTH - 40:
            wide, tall = d.rng.uniform(36, 74), d.rng.uniform(90, 330 - 50 * i)
            y = floor(x) + 20
            spikes.append(smooth([at(x - wide, y), at(x - wide * .4, y - tall * .4), at(x - 5, y - tall), at(x + 9, y - tall * .96), at(x + wide * .45, y - tall * .36), at(x + wide, y)], pull=.07))
            x += wide * d.rng.uniform(1.3, 3)
        d.add([s.moved(-3, -2) for s in spikes], lighter(colour, .07))
        d.add(spikes, colour)
        d.add(d.hill(floor, 630), colour)
        for k, gem in enumerate(gems):
            u = (k * 690 + i * 410 + 200) % WIDTH
            cluster(d, u, floor(u) + 24, 110 + 20 * i, gem)
    return d


def cliff(d, top, low, colour, size=110):
    """A rock face of boulders across the whole strip."""
    d.add(d.hem(d.wave(top + size * .5, (3, 14), (7, 8)), 120, 20, low), darker(colour, .15))
    y = top + size * .5
    while y < low:
        x = d.rng.uniform(0, size)
        while x < WIDTH:
            r = size * d.rng.uniform(.7, 1.25)
            rock(d, x, y + d.rng.uniform(-18, 18), r, r * .62, d.rng.choice((colour, darker(colour, .035), lighter(colour, .025))), 9)
            x += r * 1.75
        y += size * .86


def brazier(colour=BRASS, seed=3):
    d = prop(seed)
    for side in (-1, 1, 0):
        solid(d, limb([at(side * 16, -150), at(side * 22, -80), at(side * 52, -22), at(side * 62, 0)], [15, 12, 12, 17]), darker(colour, .08), 2.5, 3, True)
    solid(d, disc(0, -84, 32, 9), colour, 2)
    for x, size in ((-30, 56), (30, 60), (0, 92)):
        flame(d, x, -196, size)
    solid(d, shape('-72,-204 0,-196 72,-204 54,-160 0,-140 -54,-160', .1), colour, 3, 4, True)
    solid(d, limb(points('-76,-206 0,-196 76,-206'), [13, 14, 13]), lighter(colour, .06), 2, 3)
    d.add([star(x, -172 - abs(x) * .12, 10, 4, .6) for x in (-34, 0, 34)], darker(colour, .2))
    return stood(d, 170)
