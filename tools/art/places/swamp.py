"""Draws the swamp."""
import cmath
import math

from art.lib.scenery import Drawing, Path, at, box, leaf, limb, points, polygon, sampled, smooth
from art.places.ground import below, far_verge, field, grass_tuft, near_edges, near_verge, wildflowers
from art.places.parts import INK, arch, clouds, grain, grass, lamplight, moss, publish, sagging, shadow, sunlight, treetops, window

# from dark to light: (face, rim)
OLIVE = [(('#3f6050', '#26404a'), ('#6f8f5c', '#2c4a50', '#1a2f40')), (('#688253', '#3c5c50'), ('#a5b766', '#4a6e55', '#274650')),
         (('#9dac5c', '#5f8054'), ('#dcdc8c', '#83995a', '#466a52')), (('#cfd07c', '#93a55e'), ('#f8f2b8', '#b9c070', '#718c55'))]
MIST = [(('#9fb89c', '#7a9f96'), ('#cbd8ae', '#8aab9a', '#6a918f')), (('#cfdcb4', '#a3c0a4'), ('#f3efc8', '#b9cdaa', '#8fb09c'))]
BEARD = [(('#4f7068', '#2c4a55'), '#7f9c7c'), (('#7d9a7a', '#446a66'), '#b9c894'), (('#b5c695', '#6f9480'), '#eef0c0'),
         (('#3a5c54', '#16293c'), '#7f9c6c'), (('#24424a', '#0f1c30'), '#4f7568')]   # the last two for front leaves
SHADE, NIGHT = '#14283a', '#0c1428'   # shadows on leaves, on front leaves
GLOW = '#fff27a'
WATER = '#2a4f58', '#3f6f6c', '#6f9a85'


def bark(d, pale=False):
    if pale:
        return d.fade('#a9b395', '#84998c', x1=0, x2=1, y2=0), d.fade('#dcdfb4', '#84998c', x1=0, x2=1, y2=0)
    return d.fade('#94836c', '#5f5860', '#33344c', x1=0, x2=1, y2=.08), d.fade('#e0cf9a', '#5f5860', '#20223c', x1=0, x2=1, y2=.12)


def beard(d, line, tall, tier=1, count=None):
    """Moss that hangs from a branch: a curtain with long points."""
    fine = sampled(smooth(line, closed=False), 10)
    long = sum(abs(b - a) for a, b in zip(fine, fine[1:]))
    count = count or max(3, round(long / (tall * .16)))
    knots = [fine[round(i * (len(fine) - 1) / count)] for i in range(count + 1)]
    path = Path([('M', knots[0] - 5j), ('C', *[fine[len(fine) // 3] - 11j, fine[2 * len(fine) // 3] - 11j, knots[-1] - 5j])])
    for i in range(count, 0, -1):
        a, b = knots[i], knots[i - 1]
        t = (i - .5) / count
        tip = (a + b) / 2 + at(d.rng.uniform(-.04, .04) * tall, tall * (.5 + .6 * math.sin(math.pi * t)) * d.rng.uniform(.6, 1.15))
        path.append(('C', a + at(0, tall * .3), tip + at(tall * .03, -tall * .25), tip))
        path.append(('C', tip + at(-tall * .03, -tall * .25), b + at(0, tall * .3), b if i > 1 else knots[0] - 5j))
    path.append(('Z',))
    face, rim = BEARD[tier]
    d.sheet(path, d.fade(*face, x1=.3, x2=.5), rim, 2.5, None if d.wrap else SHADE, 7, .3)
    threads = []
    for i in range(count):
        p = (knots[i] + knots[i + 1]) / 2
        threads.append(leaf(p + 4j, p + at(d.rng.uniform(-3, 3), tall * d.rng.uniform(.24, .44)), 3.4))
    d.add(threads, rim, .55)


def fireflies(d, spots):
    """The region's accent: a light with a small body; x, y, size."""
    for x, y, s in spots:
        d.add(d.blob(x, y, 26 * s, 26 * s, 10, 0), d.glow((0, '#fff59a', .9), (.3, '#fff07a', .4), (1, '#ffe95a', 0)))
        d.add(d.blob(x, y, 4.4 * s, 4.4 * s, 8, 0), '#fffde0')


def reed(d, spots):
    grass(d, spots, '#3f6654', '#9db266')


def jar(d, x, y, s, hangs=True):
    """A glass of fireflies; x, y is where it hangs."""
    def p(text):
        return [at(x, y) + q * s for q in points(text)]
    d.add(d.blob(x, y + 56 * s, 96 * s, 96 * s, 14, 0), d.glow((0, '#fff59a', .8), (.4, '#fff07a', .34), (1, '#ffe95a', 0)))
    if hangs:
        d.add(Path([('M', p('-20,22')[0]), ('C', *p('-16,0 16,0 20,22'))]), 'none', stroke='#6b6458', stroke_width=round(3 * s, 1))
    glass = smooth(p('-20,26 -32,40 -34,80 -24,98 24,98 34,80 32,40 20,26'), pull=.14)
    d.add(glass, d.glow((0, '#fffbd0', .95), (.45, '#f6ec7c', .8), (1, '#a9c07c', .75), y=.55, r=.6), stroke=d.fade('#ffffff', '#8fb09c', '#4a6e66'), stroke_width=round(3.5 * s, 1))
    for a, b, r in ((-10, 56, 5), (9, 44, 4), (12, 74, 5), (-14, 80, 4), (0, 64, 3.4)):
        (q,) = p(f'{a},{b}')
        d.add(d.blob(q.real, q.imag, r * 2.4 * s, r * 2.4 * s, 8, 0), d.glow((0, '#ffffff', 1), (1, '#fff27a', 0)))
        d.add(d.blob(q.real, q.imag, r * s * .8, r * s * .8, 7, 0), '#fffef0')
    d.add(smooth(p('-24,14 24,14 25,28 -25,28'), pull=.06), d.fade('#c9a878', '#7a6258'), stroke='#3f3a48', stroke_width=round(2 * s, 1))
    d.add(leaf(*p('-22,46 -23,84'), 6 * s), '#ffffff', .8)


# ==================================================================== strips that repeat sideways

def sky():
    d = Drawing(6, 2048, 640, wrap=True)
    d.group('air')
    d.add(box(0, 0, 2048, 640), d.fade((0, '#5a8a90', 1), (.2, '#86ab9f', 1), (.44, '#c3cfa6', 1), (.66, '#efe6b0', 1), (1, '#f3dfa0', 1), x1=0, x2=0))
    d.group('sun')   # behind the damp
    d.add(d.blob(1130, 290, 190, 190, 16, 0), d.glow((0, '#fffbe0', .8), (.4, '#fff3c0', .4), (1, '#fff0b0', 0)))
    d.add(d.blob(1130, 290, 58, 58, 14, 0), '#fffce6', .9)
    d.group('clouds')
    veil = d.fade((0, '#f0eecb', .75), (1, '#f0e9bd', .05), x1=0, x2=0)
    d.add([leaf(at(x - w / 2, y), at(x + w / 2, y + d.rng.uniform(-6, 6)), w * .09, d.rng.uniform(-.02, .02)) for x, y, w in (
        (200, 210, 420), (420, 250, 380), (760, 190, 340), (980, 330, 520), (1300, 300, 420), (1560, 210, 420), (1800, 260, 360), (1960, 340, 400), (560, 340, 460))], veil)
    return d


def far():
    d = Drawing(4, 2048, 620, wrap=True)
    rng = d.rng

    def tree(x, foot, tall, fill, light):
        """A drowned giant in the mist: a flared trunk, flat crowns, beards."""
        w = tall * .085
        d.add(smooth([at(x - w * 2.4, foot + 8), at(x - w, foot - tall * .16), at(x - w * .6, foot - tall * .5), at(x - w * .4, foot - tall), at(x + w * .4, foot - tall), at(x + w * .6, foot - tall * .5), at(x + w, foot - tall * .16), at(x + w * 2.4, foot + 8)], pull=.12), fill)
        for k in range(4):
            cx, cy, r = x + rng.uniform(-.3, .3) * tall, foot - tall * rng.uniform(.66, 1.02), tall * rng.uniform(.18, .3)
            d.add(limb([at(x, cy + r * .7), at((x + cx) / 2, cy + r * .2), at(cx, cy)], [w * .6, w * .4, w * .3]), fill)
            crown = d.leafy([at(p.real, cy + (p.imag - cy) * (.34 if p.imag > cy else .6)) for p in d.ring(cx, cy, r, r, 10, .08)], 15, 8, .4)
            d.add(crown.moved(-2, -3), light)
            d.add(crown, fill)
            d.add([leaf(at(cx + t * r, cy + r * .1), at(cx + t * r + rng.uniform(-4, 4), cy + r * rng.uniform(.6, 1.3)), 7) for t in (-.7, -.4, 0, .35, .7)], fill)

    d.group('wood_far')
    fill = d.haze('#a5bda2', '#ece6b4', 200, 440)
    edge = d.wave(400, (1, 12), (3, 10))
    for _ in range(13):
        x = rng.uniform(0, 2048)
        tree(x, edge(x), rng.uniform(110, 190), fill, '#e6e7bc')
    d.add(d.hill(edge, 630), fill)

    d.group('mist_far')
    d.add([leaf(at(x - w / 2, y), at(x + w / 2, y), w * .07) for x, y, w in ((rng.uniform(0, 2048), rng.uniform(390, 440), rng.uniform(260, 480)) for _ in range(9))], '#f6f0cc', .6)

    d.group('village')   # on long legs
    middle, fill = 700, d.haze('#7f9c8c', '#c6cf9f', 250, 470)
    wall, roof = d.haze('#c9bd94', '#d6cf9f', 250, 470), d.haze('#6f8f86', '#8faa8f', 230, 420)
    for dx, y, w, h in ((-170, 400, 50, 34), (-96, 372, 58, 42), (-14, 392, 52, 38), (60, 352, 64, 50), (142, 388, 54, 38), (214, 404, 44, 30)):
        x = middle + dx
        d.add([limb([at(x + k * w * .4, 500), at(x + k * w * .36, y)], [5, 4]) for k in (-1, -.2, .4, 1)], fill)
        d.add(box(x - w * .66, y - 2, x + w * .66, y + 6), fill)
        d.add(box(x - w / 2, y - h, x + w / 2, y), wall)
        d.add(box(x + w * .1, y - h, x + w / 2, y), '#7f9484', .5)
        d.add(Path([('M', at(x - w * .78, y - h + 8)), ('C', at(x - w * .5, y - h - w * .2), at(x - w * .16, y - h - w * .5), at(x, y - h - w * .86)), ('C', at(x + w * .16, y - h - w * .5), at(x + w * .5, y - h - w * .2), at(x + w * .78, y - h + 8)), ('Z',)]), roof)
        d.add(d.blob(x - w * .14, y - h * .5, 5, 6, 8), '#fff3a0')
        d.add(d.blob(x - w * .14, y - h * .5, 22, 22, 10, 0), d.glow((0, '#fff3a0', .6), (1, '#fff3a0', 0)))
    for a, b in ((-150, -110), (-70, -30), (10, 34), (88, 120), (166, 196)):
        p, q = at(middle + a, 398), at(middle + b, 388)
        d.add(smooth([p, (p + q) / 2 + 10j, q], closed=False), 'none', stroke='#8a9f88', stroke_width=4)

    d.group('wood')
    edge = d.wave(462, (1, 14), (3, 12), (5, 6))
    fill = d.haze('#7d9c8a', '#d6d79f', 300, 560)
    for _ in range(12):
        x = rng.uniform(middle + 300, middle + 1740)
        tree(x % 2048, edge(x % 2048), rng.uniform(150, 250), fill, '#cdd8a8')
    d.add(d.hill(edge, 630), fill)
    d.group('water')
    d.add(box(0, 520, 2048, 640), d.haze('#b5c79c', '#5f8c80', 520, 620))
    d.add([leaf(at(x, y), at(x + w, y + 1), 4) for x, y, w in ((rng.uniform(0, 2048), rng.uniform(528, 600), rng.uniform(40, 160)) for _ in range(50))], '#f3f0c6', .6)
    d.group('mist')
    d.add([leaf(at(x - w / 2, y), at(x + w / 2, y), w * .09) for x, y, w in ((rng.uniform(0, 2048), rng.uniform(470, 540), rng.uniform(300, 560)) for _ in range(11))], '#f3efca', .5)
    return d


def near():
    d = Drawing(8, 2048, 720, wrap=True)
    rng, width, floor = d.rng, d.width, d.height

    d.group('wood_back')
    face, rim = bark(d, True)
    for x in (110, 270, 470, 690, 900, 1090, 1360, 1500, 1720, 1980):
        w, lean, bow = rng.uniform(22, 40), rng.uniform(-26, 26), rng.uniform(-14, 14)
        d.sheet(limb([at(x, floor - 60), at(x + bow * .3, floor - 150), at(x + bow, floor - 300), at(x + lean, 40)], [w * 2.4, w * 1.2, w * .8, w * .7]), face, rim)
    for x in range(60, 2048, 170):
        beard(d, [at(x - 60, 46), at(x, 56), at(x + 70, 42)], rng.uniform(150, 240), 2 if rng.random() < .5 else 1, 5)

    d.group('trees')
    face, rim = bark(d)
    trees = [(190, 104, -30, 26), (620, 60, 34, -18), (1010, 116, 24, -26), (1420, 66, -36, 18), (1800, 96, 30, -20)]
    for x, w, lean, bow in trees:
        def trunk(t):
            return at(x + lean * t + bow * math.sin(math.pi * t * 1.5), floor - 52 - t * (floor - 40))
        for side in (-1, 1):
            p = trunk(rng.uniform(.52, .66))
            d.sheet(limb([p + 40j, p + at(side * w * .8, -40), p + at(side * (w + 60), -90), p + at(side * (w + 130), -110)], [w * .5, w * .38, w * .26, w * .14]), face, rim)
        foot = trunk(0)
        roots = [at(-w * 2, 6), at(-w * 1.1, -26), at(-w * .7, -90), at(-w * .52, -200)]
        left = [foot + p for p in roots]
        right = [foot + at(-p.real, p.imag) for p in roots]
        top = [trunk(t) for t in (.5, .75, 1)]
        outline = [*left, *[p - w * .44 for p in top], *[p + w * .44 for p in top[::-1]], *right[::-1]]
        d.sheet(smooth(outline, pull=.13), face, rim, 3.5)
        dark = [leaf(foot + at(k * w, -10), foot + at(k * w * .5, -rng.uniform(110, 230)), w * .1, .03 * k) for k in (-1.3, -.8, -.3, .2, .6, 1.1)]
        dark += [leaf(trunk(t) + k * w, trunk(t + .12) + k * w, w * .07) for t, k in ((.4, -.2), (.5, .2), (.6, 0), (.7, -.24), (.8, .16))]
        d.add(dark, '#22233c', .5)
        d.add([leaf(foot + at(-w * .9, -20), foot + at(-w * .46, -190), w * .07), leaf(trunk(.46) - w * .34, trunk(.66) - w * .34, w * .06)], '#e6d8a0', .55)
        for side in (-1, 1):   # knees that stand in the water
            for k in (2.2, 2.9):
                q = foot + at(side * w * k * rng.uniform(.9, 1.1), 10)
                tall = rng.uniform(34, 66)
                d.sheet(limb([q, q + at(3, -tall * .6), q + at(0, -tall)], [w * .34, w * .24, w * .12]), face, rim, 2.5)
        if w > 90:   # somebody lives here
            h = trunk(.36)
            d.add(d.blob(h.real + 6, h.imag, 26, 34, 10), '#d6c48c')
            d.add(d.blob(h.real + 8, h.imag + 2, 21, 29, 10), '#1d1c34')
            for k in (-8, 10):
                d.add(d.blob(h.real + 7 + k, h.imag - 2, 7, 7.6, 8, 0), GLOW)
                d.add(d.blob(h.real + 8 + k, h.imag - 1, 3.8, 5, 8, 0), '#1d1c34')

    d.group('crowns')
    d.add(d.hem(d.wave(50, (1, 20), (2, 24), (3, 18)), 48, 24, -20), d.fade(*OLIVE[0][0]), stroke=d.fade(*OLIVE[0][1]), stroke_width=3)
    treetops(d, OLIVE, SHADE)
    for x, w, lean, _ in trees:
        size = .6 + .4 * w / 110
        for dx, y, rx, ry, tiers in ((-170, 120, 140, 60, [0, 1]), (180, 112, 150, 62, [0, 1]), (0, 78, 190, 70, [0, 1, 2]), (-130, 36, 150, 60, [1, 2])):
            if dx:
                beard(d, [at(x + lean + dx * size - 70, y * size), at(x + lean + dx * size, y * size + 8), at(x + lean + dx * size + 70, y * size - 4)], rng.uniform(170, 260) * size, rng.choice([0, 1, 1]), 5)
            d.cushion(x + lean + dx * size, y * size + rng.uniform(-8, 8), rx * size, ry * size, tiers, OLIVE, 44, .5, SHADE, 8)

    d.group('lamps')
    for a, b, count in ((at(300, 330), at(580, 350), 4), (at(700, 340), at(930, 320), 3), (at(1490, 350), at(1740, 330), 3)):
        string = sagging(a, b, 200)
        d.add(smooth([string(i / 8) for i in range(9)], closed=False), 'none', stroke='#3f3a48', stroke_width=3)
        for i in range(count):
            p = string((i + .5) / count)
            jar(d, p.real, p.imag - 6, .36)

    d.group('undergrowth')
    d.add(d.surf(lambda x: floor - 16, 120, 9, floor - 60), d.fade('#33564e', '#1c3540', x1=0, x2=0))
    x = 0.
    while x < width - 60:
        r = rng.uniform(70, 120)
        d.cushion(x, floor - rng.uniform(56, 76), r, r * rng.uniform(.4, .54), rng.choice([[0, 1], [0, 1, 2], [0]]), OLIVE, 40, .5, SHADE, 8)
        x += r * 1.7
    for tall, colour in ((150, '#2f4f4c'), (120, '#466650'), (90, '#83995a')):
        d.add([d.tuft(x + rng.uniform(-30, 30), floor - 16, tall * rng.uniform(.6, 1.1), 34, 5, 7) for x in range(30, 2040, 128)], colour)
    fireflies(d, [(rng.uniform(0, width), rng.uniform(240, 640), rng.uniform(.5, 1.1)) for _ in range(22)])
    return d


MUD = '#5f6448'   # shadows on the path


def lily_pads(d, spots, size):
    pads = []
    for p in spots:
        r, a = size * d.rng.uniform(.65, 1.3), d.rng.uniform(0, math.tau)
        ring = [p + at(math.cos(a + t) * r, math.sin(a + t) * r * .56) for t in (.3 + i * (math.tau - .6) / 7 for i in range(8))]
        pads.append(Path([('M', p), ('L', ring[0]), *smooth(ring, closed=False)[1:], ('Z',)]))
    d.add([pad.moved(3, 6) for pad in pads], '#10222f', .4)
    for k, (face, rim) in enumerate((('#83995a', '#cfd07c'), ('#688253', '#a5b766'), ('#9dac5c', '#eae4a0'))):
        d.add(pads[k::3], face, stroke=rim, stroke_width=2.5)
    d.add([leaf(p, p + at(math.cos(a) * size * .7, math.sin(a) * size * .4 - 7), size * .3) for p in spots[::7] for a in (i * math.tau / 8 for i in range(8))],
          '#fffaf0', stroke='#c3c8a8', stroke_width=1.2)
    d.add([d.blob(p.real, p.imag - 4, 4.5, 3.6, 6) for p in spots[::7]], '#e3c46a')


def puddles(d, spots, shore, water):
    d.pools(spots, shore, '#4a5f4c', water, '#e9efc8')
    lily_pads(d, [at(x + math.cos(a) * r * .55, y + math.sin(a) * r * .26) for x, y, r in spots for a in (.3, 2.4, 4.4)], 18)


def ground():
    d = field()
    d.group('path')
    d.base('#a5a877', '#c9c592', '#e0dbac', '#f6f0cc')
    d.streaks(44, 380, 900, '#7f8560', .28)
    d.trails(((260, 460, .35, 7), (1120, 840, -.35, 8)), d.claw(8), '#7f8560', .42)
    for x, y, count in ((700, 800, 7), (1560, 480, 8)):   # what is left of a boardwalk
        for i in range(count):
            p, lean = at(x + i * 38, y + 16 * math.sin(i * .6) + d.rng.uniform(-5, 5)), d.rng.uniform(-5, 5)
            plank = polygon(p + at(-15 + lean, -52), p + at(15 + lean, -54), p + at(16 - lean, 52), p + at(-15 - lean, 54))
            d.add(plank.moved(4, 7), MUD, .4)
            d.add(plank, d.fade('#cdbb8c', '#a59470'), stroke=d.fade('#efe3b0', '#75684f'), stroke_width=2.5, stroke_linejoin='round')
            d.add([leaf(p + at(-4, -36), p + at(-5, 14), 3), leaf(p + at(6, -6), p + at(5, 40), 3)], '#75684f', .5)

    d.group('moss')
    far_edge, farther = d.wave(340, (1, 26), (2, 44), (3, 32), (5, 18), (8, 8)), d.wave(170, (1, 20), (2, 26), (4, 24), (7, 10))
    near_edge, nearer = d.wave(930, (1, 24), (2, 40), (3, 34), (5, 18)), d.wave(1095, (1, 20), (3, 30), (4, 18), (7, 9))
    d.bank(far_edge, ((38, MUD, .22), (20, '#5f5c50', .55)))
    d.terrace(far_edge, 'far', d.down(170, 420, '#9fb067', '#c6cb7c'), '#e6e49c', MUD, size=38)
    d.terrace(farther, 'far', d.down(40, 230, '#7f9a5a', '#a9b86a'), '#d3d688', SHADE, size=42, strength=.18)
    d.add(d.blades(below(near_edge, -8), 42, 26), '#879c5a')
    d.meadow(near_edge, d.down(860, 1120, '#c9ca7e', '#9fae66'), 36, 20)
    d.terrace(nearer, 'near', d.down(1050, 1260, '#aeb96c', '#86995a'), '#d6d88c', SHADE, size=42, strength=.14)
    d.islands(((140, 800, 58), (900, 470, 62), (1340, 480, 44), (1820, 820, 62)), *OLIVE[3], MUD)
    d.islands(((300, 220, 58), (1600, 230, 60), (560, 1050, 60), (1380, 1040, 56)), *OLIVE[2], SHADE)
    puddles(d, ((480, 500, 84), (1380, 800, 92), (2000, 470, 66)), '#efe9bc', ('#5f8a80', '#b5c9a0'))
    puddles(d, ((760, 240, 104), (1230, 215, 76), (180, 1050, 90), (980, 1040, 84), (1760, 1050, 96)), '#d6d88c', ('#3f6f6c', '#8fb094'))

    d.group('growth')
    for top, low in ((90, below(far_edge, -24)), (below(near_edge, 44), 1210)):
        d.tufts(40, top, low, ('#e6e49c', '#6a8a52'), 34)
        d.toadstools(d.beds(4, top, low, (2, 4), 22), '#f3ecc8', '#8a8a68', '#d6cfa8')
    d.pebbles(26, 400, 880, ('#a9b395', '#8f9c88'), '#e9e6c0', MUD)
    d.litter(44, 120, 1180, ('#9dac5c', '#b9a562', '#7d9a6a'), '#3a4438')
    d.group('glow')
    fireflies(d, [(p.real, p.imag, d.rng.uniform(.4, .7)) for p in d.spots(9, 90, 330) + d.spots(9, 950, 1200)])
    return d


def verge_far():
    d = far_verge()
    bank, shore = d.wave(445, (1, 14), (2, 18), (3, 14), (5, 10), (8, 5)), d.wave(325, (1, 20), (2, 22), (3, 16), (5, 8))
    d.group('bank')
    d.bank(bank, ((48, SHADE, .14), (34, '#3a4438', .36), (18, d.down(390, 510, '#33384a', '#6f6a58'), 1)))
    d.terrace(bank, 'far', d.down(290, 490, '#6f8c54', '#a9b868'), '#d3d688', SHADE, size=42, depth=20)
    d.group('water')
    d.add(d.surf(below(shore, 22), 150, 14, -20), '#3a5040', .5)
    d.add(d.surf(below(shore, 8), 150, 14, -20), '#d6d99c', .7)
    d.add(d.surf(shore, 150, 14, -20), d.down(-60, 350, '#1c3540', '#2c5258', '#4a7a72', '#86a888'))
    deep = d.wave(160, (1, 26), (2, 22), (3, 18))
    d.add(d.surf(deep, 190, 22, -20), '#1d3a48', .5)
    d.add(d.surf(below(deep, -100), 190, 22, -20), '#162c3c', .5)
    d.streaks(42, 10, below(shore, -30), '#c6dcb0', .45, (40, 170), (4, 6))
    lily_pads(d, [p for p in d.beds(8, 70, 240, (5, 7), 80) if 20 < p.imag < shore(p.real) - 26], 30)
    d.group('growth')
    d.tufts(26, below(shore, 50), below(bank, -14), ('#dcdc8c', '#5f8050'))
    d.group('glow')
    fireflies(d, [(p.real, p.imag, d.rng.uniform(.4, .8)) for p in d.spots(9, 190, 420)])
    return d


def verge_near():
    d = near_verge()
    first, second, third = near_edges(d)
    d.group('reeds')
    d.add(d.blades(below(first, -9), 50, 24), '#5a7a50')
    d.meadow(first, d.down(10, 210, '#879c5a', '#647d52'), 44, 18)
    d.meadow(second, d.down(170, 370, '#4f6f52', '#2c4a50'), 58, 14)
    d.meadow(third, d.down(340, 520, '#274650', '#14213a'), 70, 15)
    d.group('growth')
    d.tufts(34, below(first, 40), below(second, -36), ('#cfd07c', '#54744f'), 36)
    d.tufts(26, below(second, 40), below(third, -44), ('#83995a', '#3a5f52'), 44)
    d.tufts(14, below(third, 50), 530, ('#335a5c',), 48)
    puddles(d, ((300, 280, 96), (1560, 300, 110)), '#a5b766', ('#1d3a48', '#5a8a80'))
    d.toadstools(d.beds(4, 110, 320), '#f3ecc8', '#8a8a68', '#d6cfa8')
    d.group('glow')
    fireflies(d, [(p.real, p.imag, d.rng.uniform(.4, .8)) for p in d.spots(8, 80, 400)])
    return d


def tuft():
    return grass_tuft('#3f6654', '#74925a', '#c6cb7c')


def flowers():
    return wildflowers('#3f6654', '#83995a', '#fffaf0', '#a9b395', '#e3c46a')


# ==================================================================== props: foot at the bottom centre

def ring_(d, x, y, wide):
    """The still water's answer to whatever stands in it."""
    for grow, strength in ((1.25, .35), (1., .7)):
        d.add(d.blob(x, y, wide * grow, wide * grow * .14, 14, .02), 'none', strength, stroke='#c6dcb0', stroke_width=3)


def hummock(d, x, y, wide, tall=.2):
    """A cushion of moss in the water."""
    ring_(d, x, y + 2, wide * 1.1)
    d.add(d.blob(x + 4, y + 8, wide * 1.02, wide * tall, 14, .03), '#10222f', .45)
    d.add(d.blob(x, y, wide, wide * tall, 14, .03), d.fade('#6f8c54', '#3a5a4c'), stroke='#a5b766', stroke_width=3)
    d.add(d.blob(x - wide * .1, y - 4, wide * .8, wide * tall * .66, 14, .04), d.fade('#b3be6c', '#7f9958'))


def home_boot():
    """A giant lost it. Nobody asked him."""
    d = Drawing(31, digits=1)
    d.group('hummock')
    hummock(d, 330, 792, 310, .13)
    d.group('boot')
    face, rim = d.fade('#b98a5c', '#7f5a50', '#43334a', x1=.05, x2=1, y2=.3), d.fade('#f0d59a', '#7f5a50', '#2a2138', x1=.05, x2=1, y2=.3)
    d.sheet(smooth(points('168,204 300,176 416,190 424,300 420,410 438,486 520,524 600,566 640,640 640,730 600,756 420,764 300,756 180,764 140,740 138,640 160,520 168,400 160,300'), pull=.13), face, rim, 4, INK, 11)
    d.add(smooth(points('420,410 438,486 520,524 600,566 640,640 636,726 560,700 470,640 410,560 396,470'), pull=.13), '#2a2138', .22)
    d.add(smooth(points('186,230 196,330 190,430 176,540 170,640 158,560 178,420 170,300'), pull=.15), '#ffe9b5', .5)
    d.group('sole')
    d.sheet(smooth(points('126,742 180,760 300,752 420,764 600,756 646,730 656,764 640,790 420,796 320,790 300,770 290,796 140,796 120,770'), pull=.07), d.fade('#6b5a5c', '#33344c', x1=0, x2=0), '#20223c', 3, INK, 7)
    d.group('seams')
    for line in ('430,700 446,640 500,592 580,580', '172,560 220,580 250,640 252,740'):
        d.add(smooth(points(line), closed=False), 'none', .7, stroke='#2a2138', stroke_width=5)
        d.add(smooth([p - 7j for p in points(line)], closed=False), 'none', .8, stroke='#f0d59a', stroke_width=2.6)
    d.add(smooth(points('540,560 590,590 612,640 590,680 540,670 516,620'), pull=.14), d.fade('#9dac5c', '#5f8054'), stroke='#3c5c50', stroke_width=3)   # patched with moss
    d.add([limb([at(x, y), at(x + a, y + b)], [4, 4]) for x, y, a, b in ((530, 566, 12, 16), (582, 586, 14, 10), (606, 634, 16, 2), (584, 674, 8, 14), (534, 664, -8, 13), (514, 616, -14, 3))], '#f0d59a')
    d.group('laces')   # they make a good ladder
    for k in range(5):
        y = 250 + k * 46
        d.add([limb(points(f'{392 + k * 2},{y} 420,{y + 20} {462 + k * 12},{y + 26}'), [6, 6, 5]), limb(points(f'{462 + k * 12},{y + 26} 424,{y + 40} {394 + k * 2},{y + 46}'), [6, 6, 5])], d.fade('#f3e3b0', '#c0a878'), stroke='#6b5a5c', stroke_width=1.8)
        d.add([d.blob(392 + k * 2, y, 8, 8, 9), d.blob(392 + k * 2, y + 46, 8, 8, 9)], '#f0c66a', stroke='#4a3a48', stroke_width=2.5)
    d.sheet(smooth(points('420,196 470,180 520,214 560,300 540,330 500,290 470,330 440,310 424,260'), pull=.14), d.fade('#a87a58', '#5d4652'), rim, 3, INK, 7)   # the tongue is a porch roof
    d.group('rim')
    d.sheet(smooth(points('154,200 290,168 428,186 434,216 300,204 160,236'), pull=.1), d.fade('#cf9f6a', '#8a6252'), rim, 3, INK, 7)
    d.group('roof')   # a leaf that was large enough
    for outline, k in (('70,206 130,120 240,60 350,40 470,80 540,160 556,214 500,196 440,210 380,188 310,206 240,186 180,210 120,196', 2), ('140,150 230,80 340,52 440,86 500,150 440,140 380,150 320,130 250,150 190,136', 3)):
        f, r = OLIVE[k]
        d.sheet(smooth(points(outline), pull=.12), d.fade(*f, x1=.2, x2=.7), d.fade(*r, x1=.2), 3.5, SHADE, 10, .36)
    d.add([limb([at(330, 50), at((330 + x) / 2, (50 + y) / 2 - 16), at(x, y)], [6, 5, 2]) for x, y in ((110, 186), (220, 176), (310, 190), (400, 180), (510, 180))], '#f8f2b8', .7)
    d.add(limb(points('330,54 336,20 356,-2'), [12, 10, 8]), d.fade('#9dac5c', '#5f8054'), stroke='#3c5c50', stroke_width=2.5)
    d.group('door')
    d.sheet(arch(352, 758, 70, 190), d.fade('#d9b074', '#7f5a50'), rim, 3, INK, 8, .4)
    d.add(arch(352, 758, 55, 172), '#1d2c3c')
    d.add(arch(350, 758, 52, 168), d.fade('#8fa98c', '#4f7a74', '#33585c'))
    d.add([box(x, 616, x + 2.4, 758) for x in (318, 336, 358, 376)], '#24404a', .6)
    d.add([box(300, y, 332, y + 7) for y in (642, 720)], '#d9b35a')
    d.add(d.blob(388, 694, 6, 6, 8), '#f6e08a', stroke='#6b5a3c', stroke_width=2)
    d.group('glow')
    for x, y, r in ((262, 330, 92), (240, 520, 76), (350, 630, 42)):
        d.add(d.blob(x, y, r, r, 12, 0), d.glow((0, '#ffef9a', .6), (1, '#ffe98a', 0)))
    d.group('windows')
    for x, y, s in ((262, 330, 1.1), (240, 520, .8), (350, 632, .5)):
        d.add(d.blob(x, y, 33 * s, 33 * s, 14, 0), d.fade('#d9b074', '#6b4d4c'), stroke='#2a2138', stroke_width=2)
        d.add(d.blob(x, y, 23 * s, 23 * s, 14, 0), d.glow('#fffde0', '#ffe98a', '#e3b04c'), stroke='#4a3340', stroke_width=2)
        d.add([box(x - 2 * s, y - 23 * s, x + 2 * s, y + 23 * s), box(x - 23 * s, y - 2 * s, x + 23 * s, y + 2 * s)], '#6b4d4c')
    d.group('hook')
    d.sheet(limb(points('160,390 120,380 92,396'), [13, 11, 9]), face, rim, 2.5)
    d.group('lamp')
    jar(d, 94, 396, .7)
    d.group('foot')
    d.cushion(160, 778, 58, 34, [1, 2, 3], OLIVE, 16, .4, SHADE, 5)
    d.cushion(560, 782, 54, 32, [1, 2, 3], OLIVE, 16, .4, SHADE, 5)
    reed(d, ((90, 796, 44), (230, 800, 30), (440, 800, 30), (500, 798, 40), (630, 792, 46)))
    fireflies(d, ((70, 640, .8), (520, 440, .9), (610, 500, .6), (210, 690, .6)))
    d.stand(330, 834, 440)
    return d


def home_stilts():
    """The water comes and goes. The kettle stays where it is."""
    d = Drawing(47, digits=1)
    face, rim = bark(d)
    d.group('stilts')
    for x, lean in ((196, -20), (282, -6), (390, 8), (470, 22)):
        ring_(d, x + lean, 700, 34)
        d.sheet(limb([at(x + lean, 706), at(x + lean * .4, 590), at(x, 470)], [15, 13, 15]), face, rim, 3, INK, 6)
    d.add([limb([at(188, 610), at(396, 520)], [7, 7]), limb([at(476, 616), at(280, 524)], [7, 7])], '#33344c')
    d.group('hut')
    d.sheet(smooth(points('176,470 164,380 184,286 476,286 496,380 484,470'), pull=.1), d.fade('#c9b17c', '#8f7a62', '#4f4a58', x1=0, x2=1, y2=.1), rim, 4, INK, 10)
    d.add([limb([at(x, 466), at(330 + (x - 330) * 1.04, 380), at(x, 296)], [3.5, 4, 3.5]) for x in range(204, 480, 36)], '#4a4250', .5)
    d.group('deck')
    d.sheet(smooth(points('122,470 330,456 540,470 546,496 330,506 116,496'), pull=.08), face, rim, 3.5, INK, 9, .4)
    d.add([leaf(at(x, 486), at(x + 46, 488), 3) for x in range(140, 520, 66)], '#33344c', .5)
    d.group('ladder')
    for x in (300, 356):
        d.sheet(limb([at(x - 12, 704), at(x, 486)], [6, 6]), face, rim, 2, INK, 3)
    d.add([limb([at(290 + k * 1.6, 680 - k * 34), at(346 + k * 1.6, 680 - k * 34)], [5, 5]) for k in range(6)], '#94836c', stroke='#33344c', stroke_width=1.6)
    d.group('door')
    d.sheet(arch(330, 470, 50, 138), d.fade('#d9b074', '#7f5a50'), rim, 3, INK, 7, .4)
    d.add(arch(330, 470, 38, 122), d.fade('#8fa98c', '#4f7a74', '#33585c'))
    d.add(d.blob(354, 416, 5, 5, 8), '#f3c969')
    d.group('glow')
    for x in (230, 430):
        d.add(d.blob(x, 378, 64, 64, 12, 0), d.glow((0, '#fff27a', .5), (1, '#ffe48a', 0)))
    d.group('windows')
    for x in (230, 430):
        window(d, x, 378, .8)
    d.group('roof')   # reeds, and what has taken root in them
    beard(d, points('120,268 240,290 420,290 540,268'), 70, 1)
    for x, y, rx, ry, tiers in ((220, 250, 130, 66, [0, 1]), (446, 250, 130, 66, [0, 1]), (330, 236, 190, 80, [0, 1, 2]), (300, 160, 130, 76, [1, 2, 3]), (400, 186, 96, 56, [1, 2])):
        d.cushion(x, y, rx, ry, tiers, OLIVE, 28, .7, SHADE)
    d.group('lantern')
    jar(d, 528, 288, .66)
    d.stand(330, 716, 400)
    return d


def tree_cypress():
    d = Drawing(5, digits=1)
    d.group('water')
    ring_(d, 330, 778, 250)
    d.group('beards_back')
    for line, tall in (('90,250 170,240 240,250', 150), ('430,230 500,220 590,236', 170)):
        beard(d, points(line), tall, 0, 6)
    d.group('crown_back')
    for x, y, rx, ry in ((170, 220, 150, 60), (490, 210, 150, 62), (330, 160, 200, 70)):
        d.cushion(x, y, rx, ry, [0], OLIVE, 30)
    d.group('trunk')
    face, rim = bark(d)
    d.sheet(limb(points('306,470 230,400 160,340 90,250'), [54, 38, 26, 13]), face, rim)
    d.sheet(limb(points('360,440 440,360 500,300 560,220'), [50, 36, 24, 12]), face, rim)
    for x, tall in ((96, 70), (540, 90), (584, 54), (140, 44)):
        d.sheet(limb([at(x, 780), at(x + 4, 780 - tall * .6), at(x, 780 - tall)], [34, 24, 13]), face, rim, 2.5)
    d.sheet(smooth(points('290,200 282,330 276,450 270,560 248,650 200,722 130,774 210,768 262,740 290,778 326,752 360,780 396,748 440,770 530,776 462,716 412,640 396,560 392,450 390,330 380,200'), pull=.14), face, rim, 3.5)
    grain(d, ((296, 740, 6, 120), (330, 740, 2, 160), (366, 736, -6, 130), (262, 716, 26, 100), (408, 712, -24, 100), (310, 520, 2, 90), (350, 480, 4, 90), (330, 380, 0, 70)), '#20223c')
    grain(d, ((276, 660, 14, 130), (292, 440, 2, 90)), '#e6d8a0', 4)
    d.group('hollow')   # with a candle: somebody waits up
    d.add(d.blob(332, 586, 34, 44, 10), '#3a3648')
    d.add(d.blob(329, 583, 33, 43, 10), '#c9b57c')
    d.add(d.blob(333, 588, 27, 37, 10), d.glow('#ffef9a', '#7d6a4c', '#1d1c34', y=.66, r=.6))
    d.add(box(328, 600, 338, 622), '#fff6dc')
    d.add(leaf(at(333, 602), at(334, 580), 9), '#fff27a')
    d.group('beards')
    for line, tall, tier in (('40,216 110,226 190,216', 190, 1), ('230,190 300,196 370,188', 140, 2), ('450,204 540,212 630,200', 210, 1)):
        beard(d, points(line), tall, tier, 6)
    d.group('crown')
    for x, y, rx, ry, tiers in ((520, 200, 130, 50, [1, 2]), (320, 180, 160, 54, [1, 2]), (130, 216, 124, 50, [1, 2, 3]), (440, 120, 150, 58, [1, 2, 3]), (240, 104, 170, 64, [1, 2, 3])):
        d.cushion(x, y, rx, ry, tiers, OLIVE, 30, .5, SHADE)
    d.group('foot')
    reed(d, ((160, 782, 44), (300, 784, 30), (430, 784, 40), (500, 782, 34)))
    fireflies(d, ((200, 420, .9), (470, 480, .8), (420, 560, .6), (240, 560, .5)))
    d.stand(330, 796, 320)
    return d


def tree_mangrove():
    """Stands on its toes so as not to get wet."""
    d = Drawing(14, digits=1)
    d.group('water')
    ring_(d, 260, 742, 210)
    face, rim = bark(d)
    d.group('roots_back')
    for line in ('250,500 200,560 170,640 176,744', '290,500 340,570 360,650 350,744', '270,520 280,620 262,746'):
        d.sheet(limb(points(line), [26, 20, 16, 13][:len(points(line))]), face, rim, 2.5)
    d.group('roots')
    for line in ('236,490 160,520 100,610 90,746', '300,490 380,520 430,610 444,746', '240,516 214,600 222,744', '292,516 320,600 310,746'):
        d.sheet(limb(points(line), [30, 23, 18, 13]), face, rim, 3, SHADE, 6)
    d.group('crown_back')
    for x, y, rx, ry in ((160, 240, 120, 80), (370, 230, 120, 84), (260, 160, 140, 90)):
        d.cushion(x, y, rx, ry, [0], OLIVE, 27)
    d.group('trunk')
    d.sheet(limb(points('262,450 200,360 150,270'), [34, 22, 11]), face, rim)
    d.sheet(limb(points('272,420 330,330 376,240'), [32, 21, 10]), face, rim)
    d.sheet(smooth(points('244,200 240,320 236,420 220,500 240,540 270,520 300,540 314,500 296,420 288,320 280,200')), face, rim)
    grain(d, ((250, 470, 2, 80), (274, 440, 2, 90), (262, 360, 0, 60)), '#20223c')
    d.group('beards')
    beard(d, points('70,240 120,250 180,244'), 140, 2, 5)
    beard(d, points('350,240 400,246 450,238'), 150, 1, 5)
    d.group('crown')
    for x, y, rx, ry, tiers in ((390, 220, 104, 70, [1, 2]), (250, 230, 116, 64, [1, 2]), (340, 130, 116, 86, [1, 2, 3]), (130, 220, 98, 70, [1, 2, 3]), (200, 110, 130, 92, [1, 2, 3])):
        d.cushion(x, y, rx, ry, tiers, OLIVE, 28, .6, SHADE)
    d.group('snail')   # halfway up, by noon
    d.sheet(smooth(points('196,566 206,548 196,530 180,530 172,546')), d.fade('#d6cfa8', '#9a9a78'), '#4a5a50', 2)
    d.sheet(d.blob(214, 548, 25, 24, 12, .02), d.fade('#c9a878', '#7a5a5c'), '#3a2f45', 2.5, SHADE, 4)
    d.add(smooth([at(214, 548) + cmath.rect(2 + 1.25 * i, i * .6) for i in range(15)], closed=False), 'none', stroke='#4a3340', stroke_width=3)
    d.add([limb(points('182,532 174,518'), [3, 3]), limb(points('190,530 188,514'), [3, 3])], '#9a9a78')
    d.group('foot')
    reed(d, ((130, 748, 40), (270, 750, 30), (400, 748, 40)))
    fireflies(d, ((150, 440, .8), (380, 420, .7), (330, 600, .6)))
    d.stand(262, 760, 260)
    return d


def pitchers():
    """Lamps that catch their own oil: the region's accent."""
    d = Drawing(7, digits=1)
    d.group('glow')
    for x, y, r in ((110, 90, 120), (206, 130, 90), (36, 160, 66)):
        d.add(d.blob(x, y, r, r, 14, 0), d.glow((0, '#fff59a', .55), (.5, '#fff07a', .2), (1, '#ffe95a', 0)))
    d.group('leaves')
    for x, y, w, k in ((10, 200, 22, 0), (270, 190, 22, 0), (60, 150, 20, 0), (240, 130, 20, 0), (20, 236, 18, 1), (290, 232, 18, 1)):
        f, r = OLIVE[k + 1]
        d.sheet(leaf(at(140, 250), at(x, y), w, .12 if x > 140 else -.12), d.fade(*f), d.fade(*r), 2.5, SHADE, 5)
    for name, x, y, tall, w, lean in (('back', 196, 246, 150, 50, 12), ('tall', 116, 248, 204, 62, -8), ('small', 46, 250, 96, 38, -10), ('smallest', 244, 250, 70, 30, 12)):
        d.group(name)
        foot, mouth_ = at(x, y), at(x + lean, y - tall)

        def p(t, out):
            return foot + (mouth_ - foot) * t + out * w
        body = smooth([p(0, -.1), p(.3, -.34), p(.6, -.5), p(.86, -.42), p(1, -.5), p(1.02, 0), p(1, .5), p(.86, .42), p(.6, .5), p(.3, .34), p(0, .1)], pull=.15)
        d.sheet(body, d.fade((0, '#fff6a0', 1), (.35, '#e6dc74', 1), (.7, '#9dac5c', 1), (1, '#4f7050', 1), x1=0, x2=.2), d.fade('#fffbd0', '#a5b766', '#2c4a50', x1=0, x2=.2), 3, SHADE, 7, .3)
        d.add([leaf(p(.2, k * .5), p(.84, k), w * .07, .02) for k in (-.28, 0, .28)], '#5a7a50', .5)
        d.add(d.blob(mouth_.real, mouth_.imag, w * .54, w * .17, 14, 0), d.glow('#fffef0', '#fff27a', '#c9a83c', r=.6), stroke='#f8f2b8', stroke_width=round(w * .1, 1))
        lid = smooth([mouth_ + q * w / 60 for q in points('26,-6 36,-40 10,-66 -30,-60 -44,-34 -20,-30 4,-22')])
        d.sheet(lid, d.fade('#cfd07c', '#6f8c54'), d.fade('#fffbd0', '#3c5c50'), 2.5, SHADE, 5)
    d.group('lights')
    fireflies(d, ((126, 18, .9), (90, 34, .6), (222, 72, .7), (180, 60, .5), (30, 130, .6), (266, 150, .5)))
    d.group('foot')
    reed(d, ((16, 253, 26), (80, 254, 34), (160, 254, 28), (280, 253, 30)))
    d.stand(146, 256, 230)
    return d


def lantern():
    d = Drawing(19, digits=1)
    face, rim = bark(d)
    d.group('water')
    ring_(d, 84, 440, 54)
    d.group('post')
    d.sheet(smooth(points('62,440 72,360 54,280 74,200 58,110 82,46 132,24 178,40 192,66 180,74 162,58 132,52 104,74 92,130 104,210 86,290 102,370 108,440')), face, rim)
    grain(d, ((80, 410, 0, 80), (76, 300, 6, 70), (86, 210, -6, 70)), '#20223c')
    moss(d, '58,250 84,236 104,250 100,276 76,286 60,274', 12, OLIVE[2], SHADE)
    d.group('lamp')
    d.add(Path([('M', at(186, 70)), ('L', at(186, 92))]), 'none', stroke='#3f3a48', stroke_width=3.5)
    jar(d, 186, 86, 1.)
    d.group('foot')
    reed(d, ((50, 444, 38), (118, 444, 44)))
    fireflies(d, ((236, 120, .6), (140, 190, .5)))
    d.stand(84, 452, 70)
    return d


def frog(d, x, y, s):
    def p(text):
        return [at(x, y) + q * s for q in points(text)]
    d.sheet(smooth(p('-34,0 -40,-20 -26,-42 -4,-52 20,-46 38,-22 34,0 10,4 -16,4')), d.fade('#b3c46c', '#5f8a58', '#34604f'), d.fade('#eef0b0', '#264a48'), 2.5, SHADE, 5)
    d.add(smooth(p('-26,-2 -24,-18 -4,-26 18,-18 22,-2')), '#eef0c0')
    d.sheet(smooth(p('-36,4 -30,-14 -14,-10 -12,4')), '#5f8a58', '#264a48', 2)
    d.sheet(smooth(p('12,4 14,-12 30,-14 40,4')), '#5f8a58', '#264a48', 2)
    for k in (-17, 13):
        a, b, c = p(f'{k},-52 {k - 1},-52 {k - 3},-55')
        d.add(d.blob(a.real, a.imag, 11 * s, 11 * s, 10, 0), '#9db266', stroke='#264a48', stroke_width=2)
        d.add(d.blob(b.real, b.imag, 7.4 * s, 7.4 * s, 9, 0), '#fffbe0')
        d.add(d.blob(b.real, b.imag, 4 * s, 5 * s, 8, 0), '#1d1c34')
        d.add(d.blob(c.real, c.imag, 1.6 * s, 1.6 * s, 6, 0), '#ffffff')
    d.add(smooth(p('-20,-30 -4,-24 14,-31'), closed=False), 'none', stroke='#264a48', stroke_width=round(3 * s, 1), stroke_linecap='round')


def signpost():
    d = Drawing(27, digits=1)
    face, rim = bark(d)
    d.group('water')
    ring_(d, 152, 386, 50)
    d.group('post')
    d.sheet(smooth(points('130,390 140,300 122,200 136,110 138,52 154,44 168,56 168,120 156,200 174,300 176,390')), face, rim)
    d.group('boards')
    for outline in ('40,108 44,80 130,78 224,60 276,88 238,126 130,134 48,146 54,124', '262,158 258,182 268,206 172,218 80,226 32,200 72,168 160,166'):
        d.sheet(smooth(points(outline), pull=.05), d.fade('#c9b584', '#85796a', '#4d4a58', x1=.1, x2=.9), d.fade('#f6ecc0', '#6b6458', '#2a2b42', x1=.1, x2=.9), 3.5, INK, 9, .4)
    grain(d, ((66, 122, 70, -6), (150, 94, 60, -8), (96, 186, 66, 0), (120, 212, 80, -4)), '#4d4a58', 4)
    d.group('carvings')   # a lily on one board, a boot on the other
    d.add([leaf(at(204, 104), at(204, 104) + cmath.rect(22, a), 9) for a in (-2.7, -2.1, -1.57, -1.04, -.44)], '#3a3648')
    d.add(smooth(points('84,176 100,174 102,190 118,198 120,208 84,210'), pull=.1), '#3a3648')
    moss(d, '40,84 70,76 96,84 92,98 62,100 44,98', 11, OLIVE[2], SHADE)
    moss(d, '210,160 240,154 262,162 258,176 232,176', 11, OLIVE[2], SHADE)
    d.group('frog')
    frog(d, 152, 42, .82)
    d.group('foot')
    reed(d, ((104, 392, 42), (204, 392, 46), (150, 394, 26)))
    d.stand(152, 400, 90)
    return d


def cattails():
    d = Drawing(33, digits=1)
    d.group('blades')
    for count, tall, spread, colour in ((9, 240, 130, '#33564f'), (8, 200, 116, '#4f7050'), (7, 150, 96, '#83995a'), (5, 110, 70, '#cfd07c')):
        d.add(d.tuft(170, 258, tall, spread, count, 12), colour)
    d.group('heads')
    for x, y, tall in ((84, 60, 66), (132, 14, 74), (196, 6, 72), (250, 50, 66), (290, 104, 54)):
        d.add(limb([at(170 + (x - 170) * .1, 256), at(170 + (x - 170) * .7, 150), at(x, y)], [6, 5, 3]), '#7f9558')
        d.sheet(limb([at(x, y + 12), at(x - (x - 170) * .1, y + 12 + tall)], [17, 19]), d.fade('#b98a5c', '#6b4a48', '#3a2f45', x1=0, x2=1), '#2a2138', 2, SHADE, 5)
        d.add(leaf(at(x - 4, y + 18), at(x - 4 - (x - 170) * .08, y + tall * .8), 4), '#f0d59a', .7)
    fireflies(d, ((110, 120, .7), (230, 100, .6), (280, 40, .5)))
    d.stand(170, 262, 190)
    return d


def bush():
    d = Drawing(3, digits=1)
    d.group('hummock')
    hummock(d, 170, 226, 180, .16)
    d.group('leaves')
    d.cushion(106, 166, 80, 62, [0, 1], OLIVE, 24, .9)
    for x, y, rx, ry, tiers, size, under in ((238, 168, 76, 58, [0, 1], 24, .9), (170, 132, 100, 82, [1, 2, 3], 26, .9), (84, 194, 56, 38, [1, 2, 3], 20, .8), (256, 198, 58, 36, [1, 2], 20, .8)):
        d.cushion(x, y, rx, ry, tiers, OLIVE, size, under, SHADE)
    d.group('foot')
    reed(d, ((44, 232, 46), (124, 236, 34), (210, 236, 30), (300, 232, 50)))
    d.stand(170, 256, 320)
    return d


def stones():
    """Somebody once worshipped frogs here. The frogs remember."""
    d = Drawing(17, digits=1)
    face, rim = d.fade('#b9bf9c', '#748578', '#3a4a58', x1=.1, x2=.85), d.fade('#eef0cc', '#6a7d72', '#1f3040', x1=.1, x2=.85)
    d.group('rocks')
    d.sheet(smooth(points('20,246 24,180 60,140 110,132 150,160 170,246'), pull=.11), face, rim, 3.5, SHADE, 8, .35)
    d.sheet(smooth(points('96,246 92,160 106,90 150,40 214,26 272,56 300,120 306,190 300,246'), pull=.11), face, rim, 3.5, SHADE, 8, .35)
    d.add(smooth(points('262,60 298,124 302,240 250,240 262,150'), pull=.1), '#22384a', .4)
    d.group('carving')   # an idol
    for shift, colour, wide in ((at(1.6, 2.2), '#eef0cc', 5), (0, '#3a4a58', 5)):
        d.add([smooth([p + shift for p in points(t)], closed=False) for t in ('134,188 150,206 196,210 240,206 258,186', '122,140 120,116 138,100 158,106 164,128', '226,128 232,104 254,98 270,114 268,140', '150,160 196,170 244,158')], 'none', .9,
              stroke=colour, stroke_width=wide, stroke_linecap='round')
    for x in (142, 249):
        d.add(d.blob(x, 126, 16, 16, 10, 0), d.glow((0, '#fff59a', .9), (1, '#fff07a', 0)))
        d.add(d.blob(x, 126, 6.5, 7.5, 9, 0), '#fff27a')
    d.group('moss')
    moss(d, '100,92 128,52 170,26 220,20 268,48 280,84 250,70 222,66 204,84 180,64 150,78 130,96 112,104', 14, OLIVE[2], SHADE)
    moss(d, '30,170 58,138 100,126 128,140 112,152 84,150 60,164 44,182', 13, OLIVE[1], SHADE)
    frog(d, 56, 136, .7)
    d.group('foot')
    reed(d, ((16, 249, 34), (90, 250, 24), (176, 250, 34), (250, 250, 24), (322, 249, 40)))
    d.stand(168, 252, 310)
    return d


def punt():
    """It went under years ago and has been a pond since."""
    d = Drawing(12, digits=1)
    face, rim = d.fade('#b9a883', '#85796a', '#43404f', x1=.1, x2=.7), d.fade('#f0e6b8', '#6b6458', '#20223c', x1=.1, x2=.7)
    d.group('inside')
    d.sheet(smooth(points('20,96 90,70 230,62 370,72 432,100 370,124 230,132 80,122'), pull=.13), '#33344c', rim, 3)
    d.add(smooth(points('44,98 100,80 230,74 350,82 408,102 350,116 230,122 96,114'), pull=.13), d.fade('#2c5258', '#86a888', x1=.3, x2=.5))
    for x, y, r in ((140, 98, 30), (210, 106, 26), (290, 94, 30)):
        ring = [at(x, y) + at(math.cos(t) * r, math.sin(t) * r * .34) for t in (.9 + i * (math.tau - .6) / 9 for i in range(10))]
        d.add(Path([('M', at(x, y)), ('L', ring[0]), *smooth(ring, closed=False)[1:], ('Z',)]), d.fade(*OLIVE[2][0]), stroke='#dcdc8c', stroke_width=2.5)
    d.add([leaf(at(212, 102), at(212, 102) + at(math.cos(a) * 30, math.sin(a) * 12 - 16), 11) for a in (i * math.tau / 9 for i in range(9))], '#fffaf0', stroke='#b9bf9c', stroke_width=1.6)
    d.add(d.blob(212, 92, 8, 6, 8), '#e3c46a')
    d.group('side')
    d.sheet(smooth(points('10,92 80,122 230,134 370,124 442,96 428,150 390,178 230,190 70,178 30,150'), pull=.13), face, rim, 3.5, SHADE, 8, .4)
    d.add([smooth(points(t), closed=False) for t in ('24,124 100,148 230,158 360,148 432,122',)], 'none', .7, stroke='#43404f', stroke_width=4)
    d.add([leaf(at(x, y), at(x + w, y + 2), 4) for x, y, w in ((70, 138, 60), (180, 148, 70), (290, 142, 60), (110, 166, 80), (260, 172, 70))], '#43404f', .5)
    moss(d, '24,108 60,116 100,126 120,142 96,150 70,140 48,146 34,130', 13, OLIVE[2], SHADE)
    moss(d, '330,122 380,116 420,104 426,120 400,134 372,130 350,142', 12, OLIVE[1], SHADE)
    frog(d, 356, 116, .86)
    d.group('foot')
    reed(d, ((20, 193, 44), (90, 195, 30), (200, 196, 26), (330, 195, 36), (426, 192, 46)))
    fireflies(d, ((130, 40, .7), (300, 26, .6)))
    d.stand(228, 198, 380)
    return d


# ==================================================================== front leaves: they pass close to the eye, dark, with a lit edge

FRONT = [(('#24424a', '#111f36'), ('#4f7568', '#1b3340', '#0c1628')), (('#3a5c50', '#1b3340'), ('#93a968', '#2c4a48', '#12243a')), (('#66804f', '#2f5048'), ('#eae8a4', '#57744c', '#1f3c44'))]


def front_reeds():
    d = Drawing(3)
    d.group('blades')
    for count, tall, spread, colour in ((10, 370, 230, '#1b3340'), (9, 320, 210, '#24424a'), (8, 250, 180, '#335a4c'), (6, 180, 140, '#66804f')):
        blades = d.tuft(150, 432, tall, spread, count, 24)
        d.add(blades.moved(6, 9), NIGHT, .35)
        d.add(blades, colour)
    d.group('heads')
    for x, y, tall in ((20, 130, 96), (120, 40, 110), (250, 70, 100), (360, 190, 84)):
        d.add(limb([at(150, 432), at(150 + (x - 150) * .66, 250), at(x, y - 20)], [11, 9, 5]), '#4f7050')
        d.sheet(limb([at(x, y), at(x - (x - 150) * .1, y + tall)], [27, 30]), d.fade('#6b4d4c', '#3a2f45', '#1d1c34', x1=0, x2=1), d.fade('#c9a878', '#1d1c34', x1=0, x2=.5), 3, NIGHT, 9, .4)
    fireflies(d, ((80, 250, 1.3), (300, 330, 1.1), (190, 150, .9)))
    d.stand(150, 420, 0)
    return d


def front_arum():
    d = Drawing(3)

    def heart(x, y, size, turn, tier):
        """A leaf like a shield on its stalk."""
        def p(text):
            return [at(x, y) + q * size * cmath.rect(1, turn) for q in points(text)]
        d.add(limb([at(280 + (x - 280) * .2, 384), at(280 + (x - 280) * .6, (y + 384) / 2 + 10), *p('0,-14')], [12, 10, 8]), FRONT[tier][0][0], stroke=FRONT[tier][1][2], stroke_width=2)
        face, rim = FRONT[tier]
        d.sheet(smooth(p('0,-18 26,-50 62,-46 84,-10 72,44 40,94 4,140 -36,96 -70,46 -84,-8 -62,-46 -26,-50'), pull=.15), d.fade(*face, x1=.2, x2=.7), d.fade(*rim, x1=.2), 3.5, NIGHT, 11, .42)
        veins = [limb(p('0,-12 2,50 4,124'), [6 * size, 5 * size, 2])]
        veins += [limb(p(f'0,-10 {k * .5},{b * .4} {k},{b}'), [4 * size, 3.4 * size, 1.6]) for k, b in ((54, -26), (-54, -26), (64, 18), (-64, 18), (46, 62), (-46, 62))]
        d.add(veins, ('#4f7568', '#93a968', '#eae8a4')[tier], .75)
    d.group('leaves')
    for x, y, size, turn, tier in ((150, 80, .92, .3, 0), (410, 76, .92, -.3, 0), (280, 40, .96, 0, 0), (50, 180, .9, .6, 0), (510, 176, .9, -.6, 0)):
        heart(x, y, size, turn, tier)
    d.group('bells')   # pale hoods with a light inside
    for x, y, s in ((216, 96, 1.), (344, 110, 1.1), (96, 176, .86), (470, 170, .86)):
        def p(text):
            return [at(x, y) + q * s for q in points(text)]
        d.add(limb([at(280 + (x - 280) * .3, 384), at(280 + (x - 280) * .74, 260), at(x, y + 50 * s)], [9, 8, 7]), '#66804f')
        d.add(d.blob(x, y + 4, 60 * s, 60 * s, 12, 0), d.glow((0, '#fff59a', .5), (1, '#fff07a', 0)))
        d.sheet(smooth(p('0,66 -22,40 -30,4 -20,-30 6,-62 26,-30 34,0 22,40')), d.fade('#fffdf0', '#e3e6c3', '#93a98c', x1=.1, x2=.9), d.fade('#ffffff', '#7f9c7c'), 3, NIGHT, 8, .4)
        d.add(smooth(p('2,44 -12,20 -12,-10 4,-40 18,-10 16,22')), d.fade('#c6d09c', '#6f8c64'), .8)
        d.add(limb(p('3,38 3,10 4,-18'), [9 * s, 11 * s, 8 * s]), '#fff27a')
    d.group('leaves_front')
    for x, y, size, turn, tier in ((120, 214, .92, .34, 1), (440, 210, .92, -.34, 1), (10, 290, .86, .7, 1), (550, 286, .86, -.7, 1), (212, 220, .96, .1, 2), (352, 226, .96, -.1, 2)):
        heart(x, y, size, turn, tier)
    d.stand(280, 362, 0)
    return d


def front_moss():
    """Hangs from the upper edge of the view."""
    d = Drawing(6)
    d.group('bough')
    face, rim = d.fade('#5f5860', '#2a2b42'), d.fade('#c9b584', '#33344c', '#14152a')
    for line, tall, tier in (('380,30 450,34 530,20', 210, 4), ('120,50 190,44 260,40', 150, 4)):
        beard(d, points(line), tall, tier, 6)
    d.sheet(limb(points('660,-30 560,14 430,34 280,30 120,50 40,84'), [44, 36, 28, 20, 13, 5]), face, rim, 3.5)
    d.sheet(limb(points('300,32 240,66 200,110'), [14, 10, 5]), face, rim, 2.5)
    for line, tall, tier in (('460,36 520,30 590,8', 190, 3), ('290,40 350,42 420,40', 170, 3), ('60,80 110,62 160,54', 120, 3), ('196,108 210,100 230,84', 80, 3)):
        beard(d, points(line), tall, tier, 6)
    moss(d, '330,14 390,12 450,4 500,0 500,22 440,34 380,34 340,32', 15, OLIVE[1], NIGHT)
    d.group('lamp')
    jar(d, 262, 46, .8)
    d.width, d.height = 620, 280
    return d


def build():
    publish('swamp', sky, far, near, ground, verge_far, verge_near, tuft, flowers,
            home_boot, home_stilts, tree_cypress, tree_mangrove, pitchers, lantern, signpost, cattails, bush, stones, punt, front_reeds, front_arum, front_moss,
            light=sunlight(('#f3efb0', '#e3dc94', '#cfd08c', '#b9c48c'), ('#f0eeb8', '#dfe0a0', '#cfd694'), .7),
            lamplight=lamplight('#f6ec7c', '#dce070', '#c0d068'), shadow=shadow('#182238'))
