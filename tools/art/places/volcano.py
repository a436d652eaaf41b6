"""Draws the volcano."""
import cmath
import math

from art.lib.scenery import Drawing, Path, at, box, leaf, limb, points, polygon, sampled, smooth
from art.places.ground import below, far_verge, field, grass_tuft, near_edges, near_verge, wildflowers
from art.places.parts import INK, arch, billow, grain, grass, lamp, lamplight, plumed_grass, publish, sagging, shadow, strata, sunlight, window

# from dark to light: (face, rim)
WINE = [(('#6b2f4f', '#43223f'), ('#9c4a5f', '#532845', '#331833')), (('#93395a', '#5d2a4c'), ('#c96a70', '#702f50', '#441d3d')),
        (('#bf5568', '#823658'), ('#eda088', '#a0455f', '#5d2848')), (('#e08a7c', '#b5526a'), ('#ffd9b8', '#cf6f74', '#8a3a5a'))]
ASH = [(('#6f6478', '#4a4058'), ('#978a98', '#564a62', '#383046')), (('#94869a', '#665a72'), ('#bfb0b6', '#746680', '#4a4058')), (('#bcabb2', '#8a7a8e'), ('#e6d6d0', '#9c8b9a', '#665a72'))]
BASALT = ('#7d7290', '#51476a', '#2c2540'), ('#c9b9c0', '#463c5c', '#1c1730')
SHADE, NIGHT = '#1f1530', '#140c22'   # shadows on the ground, on front leaves
LAVA = ('#fff0a0', '#ffb03a', '#f4621f', '#b8321f')


def basalt(d):
    return d.fade(*BASALT[0], x1=.1, x2=.85), d.fade(*BASALT[1], x1=.1, x2=.85)


def ashen(d, spots):
    grass(d, spots, '#6b3a56', '#b5606c')


def columns(d, posts, edge=3., shade=True):
    """Pillars of basalt side by side: x, foot, tall, wide; each with a lit face, a dark face and a lid."""
    for x, y, tall, wide in posts:
        w = wide / 2
        lid = [at(x - w, y - tall), at(x - w * .4, y - tall - w * .42), at(x + w * .6, y - tall - w * .36), at(x + w, y - tall + w * .04), at(x + w * .3, y - tall + w * .42), at(x - w * .6, y - tall + w * .38)]
        body = polygon(at(x - w, y - tall), at(x - w, y), at(x - w * .6, y + w * .3), at(x + w * .3, y + w * .34), at(x + w, y), at(x + w, y - tall), *lid[4:])
        face, rim = d.fade('#8f83a0', '#5d5276', '#332b4a', x1=0, x2=.5), d.fade('#c9b9c0', '#463c5c', '#1c1730', x1=0, x2=.7)
        d.sheet(body, face, rim, edge, SHADE if shade and not d.wrap else None, 7, .35)
        d.add(polygon(lid[4], at(x + w * .3, y + w * .34), at(x + w, y), at(x + w, y - tall)), '#241c3c', .5)
        d.add(polygon(lid[5], lid[4], at(x + w * .3, y + w * .34), at(x - w * .6, y + w * .3)), '#241c3c', .16)
        d.add(polygon(*lid), d.fade('#cfc0c4', '#8a7d98'), stroke=rim, stroke_width=edge * .7, stroke_linejoin='round')
        cracks = []
        k = y - tall + d.rng.uniform(30, 60)
        while k < y - 20:
            cracks.append(leaf(at(x - w * .9, k), at(x + d.rng.uniform(-.2, .8) * w, k + d.rng.uniform(4, 9)), 4))
            k += d.rng.uniform(44, 90)
        d.add(cracks, '#1c1730', .5)


def glow(d, x, y, wide, tall=None, strong=.6):
    d.add(d.blob(x, y, wide, tall or wide, 14, 0), d.glow((0, '#ffb04a', strong), (.45, '#ff7a2a', strong * .42), (1, '#ff5a1a', 0)))


# ==================================================================== strips that repeat sideways

def sky():
    d = Drawing(6, 2048, 640, wrap=True)
    d.group('air')
    d.add(box(0, 0, 2048, 640), d.fade((0, '#5a4a72', 1), (.2, '#8a6480', 1), (.42, '#c48a88', 1), (.62, '#f0bb92', 1), (1, '#ffd9a0', 1), x1=0, x2=0))
    d.group('smoke')
    for x, y, wide, tall, puffs, tone in ((300, 190, 300, 110, 9, 0), (860, 150, 260, 90, 8, 0), (1400, 200, 340, 130, 10, 0), (1900, 160, 220, 90, 7, 0), (560, 300, 300, 110, 9, 1), (1150, 330, 280, 100, 8, 1), (1720, 310, 280, 110, 9, 1)):
        top, low = (('#8d7590', '#b58a90'), ('#d9a99c', '#f0c4a0'))[tone]
        d.add(billow(d, x + wide * .3, y + 18, wide, tall * .7, puffs - 1), d.fade((0, top, .5), (1, low, 0), x1=0, x2=0))
        d.add(billow(d, x, y, wide * .9, tall, puffs), d.fade((0, top, .95), (.6, low, .75), (1, '#ffd0a0', 0), x1=.2, x2=.3))
    return d


def far():
    d = Drawing(4, 2048, 620, wrap=True)
    rng = d.rng

    def cone(x, foot, wide, tall, mouth, fill, lit, dark, stream=True):
        """A mountain with an open top."""
        w, m = wide / 2, mouth / 2
        left = [at(x - w, foot), at(x - w * .66, foot - tall * .22), at(x - w * .4, foot - tall * .5), at(x - w * .2, foot - tall * .8), at(x - m, foot - tall)]
        right = [at(x + m, foot - tall * .97), at(x + w * .22, foot - tall * .76), at(x + w * .44, foot - tall * .46), at(x + w * .7, foot - tall * .2), at(x + w, foot)]
        rim = [at(x - m * .4, foot - tall * .95), at(x + m * .3, foot - tall * .99)]
        line = Path([*smooth(left, closed=False), *(('L', p) for p in rim), ('L', right[0]), *smooth(right, closed=False)[1:], ('Z',)])
        d.add(line.moved(-3, -2), lit)
        d.add(line, fill)
        d.add(smooth([at(x + m * .5, foot - tall * .94), at(x + w * .2, foot - tall * .7), at(x + w * .42, foot - tall * .44), at(x + w * .68, foot - tall * .19), at(x + w * .96, foot), at(x + w * .3, foot), at(x + w * .2, foot - tall * .4)], pull=.12), dark, .4)
        d.add([leaf(at(x + t * w * .2, foot - tall * .86), at(x + t * w * .8, foot - tall * rng.uniform(.2, .4)), 9, .03 * t) for t in (-.8, -.5, .5, .9)], dark, .35)
        if stream:
            d.add(d.blob(x, foot - tall, mouth * 1.5, mouth, 12, 0), d.glow((0, '#ffb04a', .9), (1, '#ff8a3a', 0)))
            run = [at(x - m * .1, foot - tall * .96), at(x + m * .3, foot - tall * .8), at(x - m * .2, foot - tall * .62), at(x + m * .5, foot - tall * .42), at(x + m * .1, foot - tall * .2), at(x + m * .7, foot)]
            d.add(limb(run, [m * .9, m * .5, m * .44, m * .5, m * .6, m * .9]), d.haze('#ffd070', '#ff8a3a', foot - tall, foot))
            d.add(limb([p - 2 for p in run], [m * .4, m * .2, m * .16, m * .2, m * .24, m * .3]), '#fff3b0', .9)

    d.group('plume')   # of the great one
    for x, y, wide, tall, puffs in ((880, 92, 150, 60, 8), (790, 112, 130, 62, 7), (710, 140, 100, 62, 6), (652, 170, 66, 56, 5)):
        d.add(billow(d, x, y, wide, tall, puffs, .5), d.fade((0, '#9a7a90', .9), (.7, '#d09a94', .7), (1, '#f0b898', 0), x1=.2, x2=.3))
    d.group('cones')
    cone(640, 450, 760, 290, 90, d.haze('#a5788c', '#f0bb98', 160, 450), '#e0a898', '#7d5474')
    cone(1500, 450, 560, 200, 64, d.haze('#b08492', '#f2c09a', 240, 450), '#e6b09c', '#8a5f7c', False)
    cone(1930, 450, 420, 150, 50, d.haze('#b98c96', '#f4c69c', 290, 450), '#ebb8a0', '#94687f')

    d.group('town')   # where the hammers never rest
    edge = d.wave(440, (1, 18), (2, 16), (4, 8))
    wall, roof = d.haze('#8a6478', '#c48a84', 300, 460), d.haze('#6b4a66', '#94687a', 260, 440)
    middle = 1180
    for dx, w, h, kind in ((-160, 44, 40, 0), (-112, 26, 96, 1), (-70, 54, 50, 0), (-20, 30, 130, 1), (30, 60, 64, 0), (84, 26, 110, 1), (126, 50, 44, 0), (170, 24, 74, 1), (208, 44, 34, 0)):
        x = middle + dx
        y = edge(x) + 16
        d.add(polygon(at(x - w * .54, y), at(x - w * (.5 if kind == 0 else .36), y - h), at(x + w * (.5 if kind == 0 else .36), y - h), at(x + w * .54, y)), wall)
        if kind:
            d.add(box(x - w * .48, y - h - 7, x + w * .48, y - h + 3), roof)
            d.add(billow(d, x + 8, y - h - 16, w * .7, w * .8, 4, .4), d.fade((0, '#c9a0a0', .8), (1, '#e0b0a0', .1), x1=0, x2=0))
        else:
            d.add(Path([('M', at(x - w * .64, y - h + 5)), ('C', at(x - w * .5, y - h - w * .5), at(x + w * .5, y - h - w * .5), at(x + w * .64, y - h + 5)), ('Z',)]), roof)
            d.add([box(x - w * .26 + k * w * .3, y - h * .62, x - w * .1 + k * w * .3, y - h * .3) for k in range(2)], '#ffd27a')
    d.add(d.hill(edge, 630), d.haze('#b98288', '#f6cf9f', 410, 620))

    d.group('spires')
    fill, light_ = d.haze('#7d5a74', '#c98f88', 330, 590), '#dba594'
    line = d.wave(515, (1, 14), (3, 14), (5, 6))
    x = 0.
    while x < 2020:
        tall, w = rng.uniform(40, 150), rng.uniform(24, 54)
        spire = polygon(at(x - w * .7, line(x) + 12), at(x - w * .4, line(x) - tall * .5), at(x - w * .16, line(x) - tall), at(x + w * .2, line(x) - tall * .92), at(x + w * .44, line(x) - tall * .4), at(x + w * .8, line(x) + 12))
        d.add(spire.moved(-2.5, -2), light_)
        d.add(spire, fill)
        x += w * rng.uniform(.9, 2.4)
    d.add(d.hill(line, 630), d.haze('#94687a', '#e6b096', 500, 620))
    return d


def near():
    d = Drawing(8, 2048, 720, wrap=True)
    rng, width, floor = d.rng, d.width, d.height

    d.grow_up(110)

    d.group('columns_far')   # pale in the smoke
    for x in range(0, 2048, 62):
        if rng.random() < .62:
            tall, w = rng.uniform(140, 400), rng.uniform(44, 66)
            post = polygon(at(x - w / 2, floor - 60), at(x - w / 2, floor - tall), at(x - w * .1, floor - tall - 16), at(x + w / 2, floor - tall - 4), at(x + w / 2, floor - 60))
            d.add(post, d.fade('#b5909a', '#d9ab9c', x1=0, x2=.3), stroke='#e6bea8', stroke_width=2.5)

    d.group('cliffs')
    for start, heights in ((10, (420, 560, 690, 740, 720, 600, 470)), (980, (300, 440, 560, 620, 540, 400)), (1580, (260, 360, 420, 330))):
        posts = []
        for i, tall in enumerate(heights):
            posts.append((start + i * 58, floor - 40 + (i % 2) * 8, tall + rng.uniform(-20, 20), 66))
        columns(d, sorted(posts, key=lambda p: -p[2]), 3)
    for x, top, wide in ((228, 250, 40), (1150, 330, 34)):   # it finds its way
        run = [at(x, top), at(x + 6, top + 100), at(x - 5, top + 220), at(x + 4, floor - 60)]
        for k in (0, .5, 1):
            p = run[0] + (run[-1] - run[0]) * k
            glow(d, p.real, p.imag, 120, 130, .5)
        d.add(limb(run, [wide * .12, wide, wide * .9, wide * 1.3]), d.fade('#ffcf5a', '#f4721f', x1=0, x2=0), stroke='#b8321f', stroke_width=4)
        d.add(limb([p - wide * .12 for p in run], [wide * .06, wide * .42, wide * .34, wide * .5]), '#fff0a0', .9)

    d.group('trees')
    bark, edge = d.fade('#6b5468', '#3a2c44', x1=0, x2=1), d.fade('#b5909a', '#3a2c44', '#1c1428', x1=0, x2=1)
    for x, top, lean, size in ((600, 250, 30, 1.), (820, 330, -30, .8), (1440, 300, 26, .9), (1900, 270, -36, 1.)):
        foot = at(x, floor - 40)
        crown = at(x + lean, top)
        d.sheet(limb([foot, foot + at(lean * .1, -120), (foot + crown) / 2 + at(-lean * .5, 0), crown], [48 * size, 32 * size, 27 * size, 17 * size]), bark, edge, 3)
        for side in (-1, 1):
            p = foot + (crown - foot) * rng.uniform(.55, .66)
            d.sheet(limb([p + 20j, p + at(side * 40, -40) * size, p + at(side * 100, -70) * size], [19 * size, 13 * size, 7]), bark, edge, 2.5)
        for dx, dy, rx, ry, tiers in ((-90, 30, 96, 60, [0, 1]), (96, 20, 100, 62, [0, 1]), (0, -30, 120, 74, [1, 2]), (-50, -70, 84, 54, [1, 2, 3])):
            d.cushion(crown.real + dx * size, crown.imag + dy * size, rx * size, ry * size, tiers, WINE, 36, .6, SHADE, 8)

    d.group('lamps')
    for a, b, count in ((at(410, 330), at(560, 380), 2), (at(700, 330), at(800, 360), 2), (at(1480, 330), at(1600, 420), 2)):
        string = sagging(a, b, 130)
        links = [string(i / 22) for i in range(23)]
        d.add([d.blob(p.real, p.imag, 5, 3.6, 6) for p in links], 'none', stroke='#2c2540', stroke_width=2.6)
        for i in range(count):
            p = string((i + .5) / count)
            d.add(d.blob(p.real, p.imag + 26, 46, 46, 10, 0), d.glow((0, '#fff0a8', .7), (1, '#ffe48a', 0)))
            lamp(d, p.real, p.imag, .4)

    d.group('rubble')
    line = d.wave(floor - 60, (2, 8), (5, 7), (9, 4))
    d.add(d.hem(lambda x: line(x) - 6, 70, 12, floor + 20), d.fade('#7d6a84', '#3a304c', x1=0, x2=0), stroke='#b9a5ac', stroke_width=4)
    x = 0.
    while x < width - 60:
        r = rng.uniform(36, 80)
        if rng.random() < .5:
            stone = d.ring(x, line(x) + 12, r * .8, r * .52, 7, .12)
            face, rim = basalt(d)
            d.sheet(smooth(stone, pull=.08), face, rim, 3, SHADE, 6)
        else:
            d.cushion(x, line(x) + rng.uniform(4, 16), r, r * rng.uniform(.42, .6), rng.choice([[0, 1], [0, 1, 2]]), WINE if rng.random() < .6 else ASH, 30, .4, SHADE, 7)
        x += r * rng.uniform(1.2, 2.2)
    for colour, tall in (('#6b3a56', 54), ('#b5606c', 38)):
        d.add([d.tuft(x + rng.uniform(-20, 20), line(x) + rng.uniform(22, 44), rng.uniform(.7, 1.2) * tall, 24, 5, 5) for x in range(20, 2040, 96)], colour)
    return d


SOOT = '#4a3850'   # shadows on ash
PEBBLES = '#7d6c88', '#665878', '#94809a'


def vents_in_ground(d, spots):
    """Plates of crust on glowing lava: x, y, width."""
    for x, y, wide in spots:
        plates = d.cluster(x, y, wide * 1.5, 19)
        glow(d, x, y, wide * 2.8, wide * 1.7, .55)
        beds = [d.blob(p.real, p.imag + 3, 25, 20, 6) for p in plates]
        d.add(beds, '#5d1f3a', stroke='#5d1f3a', stroke_width=7)
        d.add(beds, '#ff9a30')
        d.flagstones(plates, 18, ('#5d4a68', '#6f5a76', '#514060'), '#a8707a', '#d8431f')


def ground():
    d = field()
    d.group('ash')
    d.base('#ab929a', '#d3b8ae', '#ecd6c4', '#fff0dc')
    d.streaks(44, 380, 900, '#7d6478', .24)
    d.cracks(16, 400, 880, '#7d6478', .32)
    d.trails(((240, 830, -.4, 8), (1180, 460, .3, 8)), d.claw(6.5), '#7d6478', .4)
    for x, y, radius in ((560, 490, 150), (1080, 820, 140), (1800, 780, 120), (1660, 450, 90)):   # the tops of buried columns
        d.flagstones(d.cluster(x, y, radius, 30), 31, ('#c3aeb2', '#b5a2ac', '#d0bcba'), '#ecdcd2', SOOT)

    d.group('old_lava')
    far_edge, farther = d.wave(335, (1, 26), (2, 44), (3, 32), (5, 16), (8, 8)), d.wave(170, (1, 20), (2, 26), (4, 22), (7, 9))
    near_edge, nearer = d.wave(940, (1, 24), (2, 40), (3, 32), (5, 16)), d.wave(1100, (1, 20), (3, 30), (4, 16), (7, 8))
    d.bank(far_edge, ((42, '#5a4560', .22), (22, '#6b5874', .9)))
    d.terrace(far_edge, 'far', d.down(160, 410, '#a08c9c', '#c6b0b2'), '#ecd9d0', SHADE, size=80, depth=11, drop=8)
    d.terrace(farther, 'far', d.down(30, 230, '#85738c', '#ab97a2'), '#d9c3c0', SHADE, size=86, depth=11, drop=14)
    d.terrace(near_edge, 'near', d.down(870, 1130, '#cbb3b2', '#a08a9a'), '#f3e0d4', SHADE, size=86, depth=12, drop=18, strength=.2)
    d.terrace(nearer, 'near', d.down(1050, 1270, '#b09aa4', '#8d768c'), '#e3cdc8', SHADE, size=90, depth=12, drop=18, strength=.2)
    d.islands(((130, 480, 48), (740, 840, 46), (1400, 830, 42), (420, 230, 56), (1380, 220, 52), (620, 1050, 56), (1560, 1050, 52)),
              ('#dba098', '#b5707c'), ('#ffd9c0', '#bf7a80', '#7d4462'), SOOT)

    d.group('growth')
    for top, low in ((90, below(far_edge, -40)), (below(near_edge, 40), 1200)):
        d.cracks(16, top, low, '#3a2c48', .34, 36)
        d.tufts(32, top, low, ('#7d4462', '#d08c88'))
        d.blossoms(4, top, low, '#fbeee6', '#b5526a', SHADE)
    d.pebbles(52, 140, 1160, PEBBLES, '#d9c6c8', SOOT)
    d.litter(36, 140, 1160, ('#bf5568', '#93395a', '#e08a7c'), '#43223f', 20)
    d.group('glow')
    vents_in_ground(d, ((140, 220, 38), (900, 230, 44), (1800, 225, 38), (260, 1060, 44), (1120, 1060, 40), (1940, 1050, 36)))
    return d


def verge_far():
    d = far_verge()
    bank, shore = d.wave(440, (1, 14), (2, 18), (3, 14), (5, 10), (8, 5)), d.wave(282, (1, 20), (2, 22), (3, 14), (5, 8))
    back = d.wave(105, (1, 18), (2, 22), (4, 14))
    d.group('ledge')
    d.bank(bank, ((58, '#5a4560', .26), (40, '#3a2c48', .42), (28, '#3a2f4e', 1), (14, '#5a4c6a', 1)))
    d.terrace(bank, 'far', d.down(270, 490, '#6b5c7a', '#a08d9a'), '#d9c3c0', SHADE, size=80, depth=11, drop=4)
    d.cracks(14, below(shore, 80), below(bank, -60), '#241a38', .4, 26)
    d.group('river')
    for drop, strength in ((70, .2), (46, .3), (26, .4)):
        d.add(d.surf(below(shore, drop), 200, 12, -20), '#ff7a2a', strength)
    d.add(d.hem(below(shore, 12), 70, 10, -20), '#5d1f3a')
    d.add(d.hem(shore, 70, 10, -20), d.down(120, 300, '#f4621f', '#ff9a30', '#ffc850'))
    d.streaks(34, 160, below(shore, -16), '#fff0a0', .7, (80, 220), (7, 14))
    crust = [d.ring(p.real, p.imag, r * 1.4, r * .42, 7, .16) for p in d.spots(28, below(back, 60), below(shore, -18)) for r in [d.rng.uniform(22, 56)]]
    d.add([smooth([p + 5j for p in ring], pull=.06) for ring in crust], '#b8321f')
    d.add([smooth(ring, pull=.06) for ring in crust], d.fade('#6b4a60', '#33243f', x1=0, x2=0), stroke='#8a4a52', stroke_width=2.5)
    d.bank(back, ((30, '#5d1f3a', .8), (14, '#2c2038', 1)))
    d.terrace(back, 'far', d.down(-60, 140, '#33284a', '#453a5c', '#6f6080'), '#a8929c', SHADE, size=90, depth=14, drop=4)
    d.group('growth')
    d.pebbles(14, 370, 410, PEBBLES, '#d9c6c8', SOOT)
    d.tufts(22, below(shore, 70), below(bank, -14), ('#5d3a58', '#b5687a'))
    return d


def verge_near():
    d = near_verge()
    first, second, third = near_edges(d)
    d.group('ledges')
    d.terrace(first, 'near', d.down(10, 230, '#8d788c', '#65506f'), '#d3bcbc', SHADE, size=90, depth=12, drop=20)
    d.terrace(second, 'near', d.down(170, 400, '#6f4463', '#452a4f'), '#b5707c', SHADE, size=90, depth=12, drop=20)
    d.terrace(third, 'near', d.down(340, 520, '#38244a', '#180f28'), '#7d4a68', SHADE, size=90, depth=12, drop=20)
    d.group('growth')
    d.tufts(30, below(first, 40), below(second, -34), ('#5d3252', '#c47a80'), 36)
    d.tufts(24, below(second, 40), below(third, -44), ('#8f4a62', '#4a2a50'), 42)
    d.tufts(14, below(third, 50), 530, ('#5d2f58',), 46)
    d.blossoms(3, 110, 160, '#fbeee6', '#b5526a', SHADE)
    d.group('glow')
    vents_in_ground(d, ((300, 280, 66), (1000, 130, 48), (1540, 290, 74)))
    return d


def tuft():
    return grass_tuft('#5d3252', '#93485f', '#d08c88')


def flowers():
    return wildflowers('#5d3252', '#a0566a', '#fbeee6', '#b59aa0', '#b5526a')


# ==================================================================== props: foot at the bottom centre

def iron(d):
    return d.fade('#a9a0b8', '#665c7c', '#2f2745', x1=.05, x2=.9, y2=.5), d.fade('#f3e6dc', '#5d5272', '#1c1730', x1=.05, x2=.9, y2=.5)


def cinders(d, spots):
    face, rim = basalt(d)
    for x, y, r in spots:
        d.sheet(smooth(d.ring(x, y, r * 1.3, r * .85, 6, .14), pull=.08), face, rim, 2.5, SHADE, 4)


def home_helmet():
    """The war is over. The helmet was too good to melt down."""
    d = Drawing(31, digits=1)
    face, rim = iron(d)
    brass, bright = d.fade('#ffe2a0', '#c98f3f', '#6b3f3a', x1=0, x2=1, y2=.3), d.fade('#fff6d0', '#a8682f', '#4a2633', x1=0, x2=1, y2=.3)
    d.group('plume')   # wine-red once, a tree now
    for x, y, rx, ry, tiers in ((480, 150, 90, 62, [0, 1]), (420, 90, 110, 66, [0, 1, 2]), (330, 60, 100, 56, [1, 2, 3]), (526, 232, 66, 50, [0, 1])):
        d.cushion(x, y, rx, ry, tiers, WINE, 28, .7, SHADE)
    d.group('chimney')
    d.sheet(limb(points('190,250 186,190 188,130'), [44, 40, 40]), face, rim, 3, INK, 7)
    d.sheet(smooth(points('160,120 188,108 216,120 218,138 188,146 158,138'), pull=.1), face, rim, 3)
    for x, y, w in ((200, 70, 32), (226, 20, 44)):
        d.add(billow(d, x, y + w * .5, w, w * .8, 5, .5), d.fade((0, '#f3dcd0', .85), (1, '#d9b5b0', .25), x1=.2, x2=.4))
    d.group('dome')
    d.sheet(smooth(points('96,560 92,420 130,280 220,190 330,160 440,190 530,280 568,420 564,560 330,600'), pull=.15), face, rim, 4, INK, 11)
    d.add(smooth(points('470,220 540,320 560,430 556,552 470,570 490,430 480,320'), pull=.14), '#1c1730', .34)
    d.add(smooth(points('150,300 210,226 280,196 220,260 176,340 158,430 144,500 134,400'), pull=.14), '#f3e6dc', .6)
    d.sheet(limb(points('336,152 340,260 338,380 334,440'), [42, 40, 38, 34]), brass, bright, 3, INK, 7, .4)
    d.add([d.blob(338, y, 7, 7, 9) for y in range(186, 420, 44)], '#fff0c0', stroke='#6b3f3a', stroke_width=2.5)
    d.add([limb([at(x, 552), at(x + (330 - x) * .08, 470)], [3, 3]) for x in (130, 190, 470, 530)], '#1c1730', .5)
    d.add([leaf(at(x, y), at(x + a, y + b), 6) for x, y, a, b in ((196, 430, 60, 26), (206, 452, 40, 20), (430, 300, 30, 46))], '#1c1730', .4)     # it was a real war
    d.group('cheeks')
    for outline in ('80,540 250,566 256,640 232,760 190,836 96,836 70,700', '580,540 410,566 404,640 428,760 470,836 564,836 590,700'):
        d.sheet(smooth(points(outline), pull=.1), face, rim, 4, INK, 10)
    d.sheet(limb(points('70,548 200,584 330,592 460,584 590,548'), [34, 38, 38, 38, 34]), brass, bright, 3.5, INK, 9, .4)
    d.add([d.blob(330 + k * 58, 590 - abs(k) ** 2 * 2.4, 8, 8, 9) for k in range(-4, 5)], '#fff0c0', stroke='#6b3f3a', stroke_width=2.5)
    d.group('glow')
    for x, y, r in ((232, 504, 100), (440, 504, 100), (330, 690, 60)):
        d.add(d.blob(x, y, r, r * .8, 12, 0), d.glow((0, '#ffe99a', .65), (1, '#ffe48a', 0)))
    d.group('windows')   # where eyes looked out, eyes still look out
    for outline in ('160,480 220,466 290,492 306,530 280,540 210,530 168,514', '512,480 452,466 386,492 370,530 396,540 462,530 504,514'):
        shape = smooth(points(outline), pull=.12)
        d.add(shape, d.glow('#fffbe0', '#ffdc7e', '#f0a440'), stroke='#2c2240', stroke_width=9)
        d.add(shape, 'none', stroke=brass, stroke_width=4)
    d.add([box(x, 474, x + 4, 536) for x in (210, 252, 416, 458)], '#4a2f3f')
    d.add(smooth(points('262,536 256,510 266,498 278,510 276,538')), '#4a2f3f')     # somebody's head
    d.add(smooth(points('256,504 258,492 266,500')), '#4a2f3f')
    d.group('door')
    d.sheet(polygon(at(262, 842), at(258, 660), at(300, 606), at(362, 606), at(404, 660), at(398, 842)), d.fade('#8a4a58', '#4a2740'), d.fade('#e0a08a', '#5d2f48', '#2a1430'), 3, INK, 8, .4)
    d.add(polygon(at(282, 842), at(280, 668), at(310, 628), at(352, 628), at(382, 668), at(378, 842)), d.fade('#c96a70', '#8a3a5a', '#5d2848'))
    d.add([box(x, 640, x + 2.6, 842) for x in (302, 322, 342, 360)], '#43203c', .6)
    for y in (690, 790):
        d.add(box(282, y, 380, y + 9), '#4a3f58')
        d.add([d.blob(x, y + 4.5, 3.4, 3.4, 7) for x in (292, 330, 370)], '#d9c3c0')
    d.add(d.blob(366, 746, 7, 7, 8), '#ffe08a', stroke='#6b3f3a', stroke_width=2)
    d.group('lantern')
    d.sheet(limb(points('470,620 500,604 528,612'), [10, 9, 8]), face, rim, 2.5)
    lamp(d, 528, 614, .74)
    d.group('foot')
    d.add(d.blob(330, 850, 96, 11, 12), d.fade('#cfc0c4', '#7d6c88'), stroke='#332b4a', stroke_width=2.5)
    d.cushion(120, 842, 56, 36, [1, 2, 3], WINE, 16, .4, SHADE, 5)
    d.cushion(526, 848, 50, 32, [1, 2], ASH, 15, .4, SHADE, 5)
    cinders(d, ((206, 856, 14), (460, 858, 17), (590, 852, 22)))
    ashen(d, ((70, 860, 40), (170, 862, 30), (424, 862, 32), (566, 862, 38)))
    d.stand(330, 864, 470)
    return d


def home_forge():
    """Whoever works here never buys matches."""
    d = Drawing(53, digits=1)
    face, rim = basalt(d)
    metal, edge = iron(d)
    d.group('smoke')
    for x, y, w in ((404, 60, 34), (442, 4, 50)):
        d.add(billow(d, x, y + w * .5, w, w * .8, 5, .5), d.fade((0, '#f3dcd0', .85), (1, '#d9b5b0', .25), x1=.2, x2=.4))
    d.group('chimney')
    d.sheet(smooth(points('318,330 330,110 430,110 446,330'), pull=.04), face, rim, 3.5, INK, 9)
    d.sheet(limb([at(318, 112), at(380, 106), at(442, 112)], [17, 17, 17]), metal, edge, 3, INK, 6)
    d.group('house')
    outline = points('96,650 112,470 150,330 240,290 420,290 510,330 548,470 564,650')
    d.sheet(smooth(outline, pull=.09), face, rim, 4, INK, 11)
    seams = []
    for row, y in enumerate(range(350, 650, 50)):   # rough blocks
        seams.append(limb([at(128 - (y - 350) * .1, y), at(330, y + 5), at(532 + (y - 350) * .1, y)], [2.5, 3, 2.5]))
        seams += [limb([at(x, y), at(x + 2, y + 48)], [2.5, 2.5]) for x in range(176 + row % 2 * 40, 520, 82)]
    d.add(seams, '#1c1730', .4)
    d.add([p.moved(-2, -2.5) for p in seams], '#c9b9c0', .22)
    for y in (322, 566):
        d.sheet(limb([at(116 if y > 400 else 152, y), at(330, y + 12), at(544 if y > 400 else 508, y)], [12, 13, 12]), metal, edge, 2.5, INK, 6, .4)
    d.group('lamp')   # the mouth of the furnace
    glow(d, 246, 560, 190, 170, .7)
    d.add(arch(246, 650, 108, 226), '#2c2540', stroke='#1c1730', stroke_width=4)
    d.add(arch(246, 650, 92, 206), d.glow('#fff6c0', '#ffb03a', '#f4621f', '#b8321f', y=.85, r=.8))
    for x, tall, wide in ((190, 70, 26), (226, 116, 34), (266, 92, 30), (304, 66, 24)):
        d.add(leaf(at(x, 650), at(x + 6, 650 - tall), wide, .06), '#fff0a0', .85)
    d.group('windows')
    for x, y, s in ((448, 440, .95), (246, 372, .6)):
        d.add(d.blob(x, y, 64 * s, 64 * s, 12, 0), d.glow((0, '#ffcf5a', .6), (1, '#ff8a2a', 0)))
        window(d, x, y, s)
    d.group('door')
    d.sheet(arch(452, 650, 46, 122), metal, edge, 3, INK, 7, .4)
    d.add(arch(452, 650, 34, 106), d.fade('#a8455a', '#5d2848'))
    d.add(d.blob(474, 598, 5, 5, 8), '#ffe2a0')
    d.group('foot')
    cinders(d, ((112, 652, 15), (360, 656, 13), (548, 652, 17)))
    ashen(d, ((140, 661, 30), (388, 661, 26), (520, 661, 32)))
    d.stand(330, 662, 440)
    return d


def tree_wine():
    d = Drawing(5, digits=1)
    bark, edge = d.fade('#7d6678', '#4a3a54', '#241a34', x1=0, x2=1, y2=.1), d.fade('#c9a9a8', '#4a3a54', '#160f24', x1=0, x2=1, y2=.12)
    d.group('crown_back')
    for x, y, rx, ry in ((160, 300, 120, 84), (480, 290, 120, 88), (320, 230, 190, 110)):
        d.cushion(x, y, rx, ry, [0], WINE, 32)
    d.group('trunk')
    d.sheet(limb(points('306,520 230,440 180,380 130,310'), [46, 32, 22, 12]), bark, edge)
    d.sheet(limb(points('340,500 410,420 450,360 500,280'), [44, 31, 21, 11]), bark, edge)
    d.sheet(smooth(points('286,280 290,380 276,480 262,560 270,640 236,706 170,750 250,748 310,756 380,750 452,750 396,704 372,640 376,560 366,480 372,380 376,280'), pull=.14), bark, edge, 3.5)
    grain(d, ((300, 700, 4, 110), (336, 720, -4, 120), (356, 660, 4, 90), (300, 540, 2, 90), (336, 480, 4, 80), (268, 724, 16, 50)), '#160f24')
    grain(d, ((284, 640, 2, 110),), '#d9b5b0', 4)
    d.group('crown')
    for x, y, rx, ry, tiers in ((500, 270, 120, 80, [1, 2]), (310, 240, 150, 84, [1, 2]), (420, 150, 130, 98, [1, 2, 3]), (130, 280, 108, 80, [1, 2, 3]), (230, 130, 156, 110, [1, 2, 3])):
        d.cushion(x, y, rx, ry, tiers, WINE, 33, .6, SHADE)
    d.add([leaf(at(x, y), at(x + dx, y + dy), 9, .1) for x, y, dx, dy in ((110, 400, 10, 20), (420, 400, -12, 18), (200, 560, 12, 14), (470, 520, -10, 17))], '#cf6f74')
    d.group('foot')
    cinders(d, ((190, 746, 15), (430, 750, 20)))
    ashen(d, ((160, 756, 36), (270, 758, 28), (380, 758, 32), (470, 756, 38)))
    d.stand(320, 760, 260)
    return d


def pillars():
    """They ring like bells when the mountain turns over in its sleep."""
    d = Drawing(17, digits=1)
    d.group('pillars')
    columns(d, ((110, 450, 300, 64), (174, 446, 400, 68), (240, 450, 350, 66), (304, 446, 230, 62), (60, 462, 170, 58), (142, 470, 230, 66), (208, 472, 270, 66), (272, 474, 150, 62), (100, 484, 92, 58), (340, 470, 90, 52)))
    d.group('carving')   # a flame
    for shift, colour in ((at(1.6, 2.2), '#e6d6d0'), (0, '#241c3c')):
        d.add(smooth([p + shift for p in points('196,330 182,306 188,280 200,262 206,286 218,276 222,304 212,330')]), 'none', .9, stroke=colour, stroke_width=5, stroke_linejoin='round')
    d.group('bird')
    d.sheet(smooth(points('146,34 158,20 176,16 190,26 200,38 222,46 204,50 182,48 160,50 148,44')), d.fade('#5d5272', '#2c2540'), d.fade('#b5a5c0', '#160f24'), 2.5, SHADE, 4)
    d.add(smooth(points('150,30 132,33 150,40')), '#e0b05a')
    d.add(d.blob(160, 30, 4, 4.4, 8), '#fff0c0')
    d.add(d.blob(159, 30, 2.2, 2.8, 7), '#160f24')
    d.group('foot')
    d.cushion(60, 488, 44, 28, [1, 2, 3], WINE, 15, .4, SHADE, 5)
    cinders(d, ((170, 496, 16), (320, 494, 22), (356, 500, 12)))
    ashen(d, ((24, 503, 34), (130, 504, 26), (250, 504, 32), (380, 503, 32)))
    d.stand(200, 504, 340)
    return d


def vents():
    """The mountain's own candles: the region's accent."""
    d = Drawing(7, digits=1)
    d.group('glow')
    for x, y, r in ((106, 120, 130), (214, 170, 90), (34, 190, 60)):
        glow(d, x, y, r, r, .55)
    face, rim = basalt(d)
    for name, x, y, tall, wide in (('back', 214, 248, 92, 118), ('tall', 106, 250, 150, 172), ('small', 30, 250, 54, 76)):
        d.group(name)
        w, m = wide / 2, wide * .2
        line = [at(x - w, y), at(x - w * .74, y - tall * .2), at(x - w * .48, y - tall * .62), at(x - m, y - tall), at(x - m * .3, y - tall * .94), at(x + m * .4, y - tall * 1.02), at(x + m, y - tall * .96), at(x + w * .5, y - tall * .56), at(x + w * .76, y - tall * .16), at(x + w, y)]
        d.sheet(smooth(line, pull=.1), face, rim, 3, SHADE, 7, .35)
        d.add(smooth([at(x + m, y - tall * .94), at(x + w * .5, y - tall * .55), at(x + w * .96, y), at(x + w * .2, y), at(x + w * .2, y - tall * .4)], pull=.1), '#1c1730', .36)
        d.add(strata(d, line, 24, 4), '#1c1730', .4)
        d.add(d.blob(x, y - tall * .97, m * .94, m * .3, 10), d.glow('#fff6c0', '#ffb03a', '#f4621f'), stroke='#b8321f', stroke_width=2.5)
        runs = [[at(x - m * .4, y - tall * .94), at(x - w * .3, y - tall * .6), at(x - w * .24, y - tall * .3), at(x - w * .5, y - 2)], [at(x + m * .5, y - tall * .94), at(x + w * .26, y - tall * .56), at(x + w * .2, y - tall * .24)]]
        for run in runs[:2 if tall > 80 else 1]:
            d.add(limb(run, [wide * t for t in (.07, .075, .08, .11)[:len(run)]]), d.fade('#ffcf5a', '#f4621f', x1=0, x2=0), stroke='#8a2430', stroke_width=2.5)
            d.add(limb([p - wide * .01 for p in run[:-1]], [wide * .028] * (len(run) - 1)), '#fff3b0', .9)
        flame = smooth([at(x, y - tall * .9) + q * wide / 150 for q in points('-16,0 -24,-26 -10,-48 -12,-76 8,-56 16,-90 26,-48 20,-20 14,0')], pull=.15)
        d.add(flame, d.fade((0, '#ff8a2a', .9), (.6, '#ffc04a', 1), (1, '#fff0a0', 1), x1=0, x2=0), stroke='#f4621f', stroke_width=2)
    d.group('sparks')
    d.add([leaf(at(x, y), at(x + 3, y - 11), 6) for x, y in ((80, 30), (140, 10), (112, -14), (190, 66), (236, 80), (60, 70), (20, 130))], '#ffb03a')
    d.group('foot')
    cinders(d, ((160, 252, 14), (268, 250, 11)))
    ashen(d, ((12, 257, 24), (90, 258, 26), (244, 257, 28)))
    d.stand(130, 258, 260)
    return d


def lantern():
    d = Drawing(19, digits=1)
    face, rim = iron(d)
    d.group('post')
    d.sheet(limb(points('84,440 84,300 82,160 84,40'), [22, 17, 15, 15]), face, rim, 3, INK, 6)
    d.sheet(limb(points('84,56 130,30 176,36 190,62'), [13, 11, 10, 8]), face, rim, 2.5, INK, 5)
    d.sheet(limb(points('84,130 118,112 140,70 132,44'), [10, 8, 7, 6]), face, rim, 2.5)
    for y, w in ((432, 30), (300, 15), (150, 14), (44, 13)):
        d.sheet(smooth([at(84 - w, y - 8), at(84 + w, y - 8), at(84 + w * 1.06, y + 8), at(84 - w * 1.06, y + 8)], pull=.08), face, rim, 2.5)
    d.add(d.blob(84, 26, 10, 12, 9), d.fade('#ffe2a0', '#c98f3f'), stroke='#6b3f3a', stroke_width=2.5)
    d.group('glow')
    d.add(d.blob(190, 146, 112, 112, 14, 0), d.glow((0, '#ffe99a', .75), (.4, '#ffdc80', .32), (1, '#ffd070', 0)))
    d.group('lamp')
    d.add([d.blob(190, y, 4, 6, 7) for y in (70, 80, 90)], 'none', stroke='#2c2540', stroke_width=3)
    lamp(d, 190, 96, .92)
    d.group('foot')
    cinders(d, ((46, 436, 16), (122, 438, 18)))
    ashen(d, ((28, 445, 32), (140, 445, 34)))
    d.stand(84, 446, 80)
    return d


def signpost():
    """Blades that were beaten into directions."""
    d = Drawing(27, digits=1)
    face, rim = iron(d)
    d.group('post')
    d.sheet(limb(points('152,390 154,260 150,130 152,44'), [24, 19, 17, 16]), face, rim, 3, INK, 6)
    d.group('blades')
    for outline, hilt in (('60,80 66,120 120,122 230,120 288,98 230,76 120,76', (52, 98)), ('246,168 240,210 186,212 76,210 18,188 76,166 186,166', (254, 188))):
        d.sheet(smooth(points(outline), pull=.04), d.fade('#d6cbd6', '#8a7f9c', '#4a4160', x1=.1, x2=.9), d.fade('#ffffff', '#665c7c', '#241c3c', x1=.1, x2=.9), 3.5, INK, 9, .4)
        x, y = hilt
        s = 1 if x < 150 else -1
        d.sheet(limb([at(x + s * 6, y - 32), at(x + s * 10, y), at(x + s * 6, y + 32)], [11, 13, 11]), d.fade('#ffe2a0', '#a8682f'), '#4a2633', 2.5, INK, 5)
        d.sheet(limb([at(x, y), at(x - s * 34, y)], [12, 11]), d.fade('#8a4a58', '#4a2740'), '#2a1430', 2.5)
        d.add(d.blob(x - s * 38, y, 9, 9, 9), '#ffe08a', stroke='#4a2633', stroke_width=2.5)
    d.add([leaf(at(90, 86), at(250, 92), 6), leaf(at(210, 176), at(60, 182), 6)], '#ffffff', .7)
    d.group('carvings')   # a flame on one, a hammer on the other
    d.add(smooth(points('200,112 190,100 194,86 202,80 206,92 214,86 216,102 210,112')), '#3a304c')
    d.add([box(92, 178, 126, 190), box(105, 188, 112, 204)], '#3a304c')
    d.add([d.blob(x, y, 4, 4, 7) for x, y in ((152, 86), (152, 110), (152, 176), (152, 200))], '#241c3c')
    d.group('bird')
    d.sheet(smooth(points('128,38 120,24 128,8 144,4 158,10 166,24 184,34 198,34 180,44 160,48 142,48')), d.fade('#6b5f80', '#2c2540'), d.fade('#b5a5c0', '#160f24'), 2.5)
    d.add(smooth(points('122,20 106,24 122,29')), '#e0b05a')
    d.add(d.blob(133, 17, 4.4, 4.8, 8), '#fff0c0')
    d.add(d.blob(132, 17, 2.4, 3, 7), '#160f24')
    d.group('foot')
    cinders(d, ((118, 386, 17), (186, 388, 20), (152, 392, 12)))
    ashen(d, ((94, 395, 36), (214, 395, 38)))
    d.stand(152, 396, 90)
    return d


def bush():
    d = Drawing(3, digits=1)
    d.group('leaves')
    d.cushion(96, 160, 86, 66, [0, 1], WINE, 24, .9)
    for x, y, rx, ry, tiers, size, under in ((232, 160, 80, 62, [0, 1], 24, .9), (160, 124, 100, 86, [1, 2, 3], 26, .9), (70, 190, 58, 42, [1, 2, 3], 20, .8), (250, 192, 60, 40, [1, 2], 20, .8)):
        d.cushion(x, y, rx, ry, tiers, WINE, size, under, SHADE)
    d.group('foot')
    cinders(d, ((150, 226, 14), (310, 224, 18)))
    ashen(d, ((40, 229, 32), (110, 229, 26), (210, 229, 30), (286, 229, 32)))
    d.stand(160, 230, 300)
    return d


def skull():
    """The last dragon. The first innkeeper."""
    d = Drawing(12, digits=1)
    bone, edge = d.fade('#fdf0de', '#dcc3b8', '#8f7888', x1=.1, x2=.8), d.fade('#fffaf0', '#b59aa0', '#4a3850', x1=.1, x2=.8)
    d.group('horns')
    d.sheet(limb(points('300,110 370,90 430,40 440,-20'), [52, 40, 26, 5]), bone, edge, 3.5, SHADE, 8)
    d.sheet(limb(points('270,90 320,50 350,-6 340,-60'), [42, 32, 21, 4]), bone, edge, 3.5, SHADE, 8)
    d.add([leaf(at(x, y), at(x + a, y + b), 6) for x, y, a, b in ((340, 78, 12, 30), (376, 62, 14, 26), (406, 36, 14, 20), (300, 50, 16, 20), (326, 20, 16, 14))], '#8f7888', .6)
    d.group('jaw')
    d.sheet(smooth(points('20,230 40,210 120,214 250,206 330,170 370,180 376,214 330,240 200,248 60,248'), pull=.13), bone, edge, 3.5, SHADE, 7)
    d.add([polygon(at(x - 9, 214), at(x + 9, 213), at(x + 2, 188)) for x in (52, 84, 116, 148, 180)], '#fffaf0', stroke='#8f7888', stroke_width=2.5, stroke_linejoin='round')
    d.group('head')
    d.sheet(smooth(points('8,170 14,130 50,108 110,110 160,86 200,56 270,46 330,70 364,120 360,170 320,196 250,190 200,176 130,182 60,190 20,190'), pull=.14), bone, edge, 3.5, SHADE, 8)
    d.add([polygon(at(x - 10, 184 - (x > 100) * 3), at(x + 10, 183 - (x > 100) * 4), at(x, 212)) for x in (36, 68, 100, 132, 164)], '#fffaf0', stroke='#8f7888', stroke_width=2.5, stroke_linejoin='round')
    d.add(smooth(points('30,138 46,128 56,136 48,148')), '#4a3850')
    d.group('glow')
    d.add(d.blob(248, 122, 74, 74, 12, 0), d.glow((0, '#ffe99a', .7), (1, '#ffe48a', 0)))
    d.group('windows')   # rooms with a view
    d.add(smooth(points('212,128 222,96 252,84 284,98 288,130 262,152 230,150')), d.glow('#fffbe0', '#ffdc7e', '#e08a3a'), stroke='#4a3850', stroke_width=6)
    d.add([box(247, 88, 251, 150), box(216, 118, 286, 122)], '#6b4a50')
    d.add([limb(points(t), [3, 5, 2]) for t in ('300,80 312,108 304,130', '130,112 150,124 172,120')], '#8f7888', .8)
    d.group('foot')
    d.cushion(330, 238, 46, 28, [1, 2, 3], WINE, 15, .4, SHADE, 5)
    cinders(d, ((30, 248, 14), (220, 250, 13)))
    ashen(d, ((14, 253, 32), (120, 254, 26), (260, 254, 30), (390, 253, 36)))
    d.stand(206, 254, 350)
    return d


def anvil():
    """Still warm."""
    d = Drawing(33, digits=1)
    face, rim = iron(d)
    bark, edge = d.fade('#9a7a7c', '#5d4658', '#2f2038', x1=0, x2=1, y2=.1), d.fade('#e0c0b0', '#5d4658', '#1c1228', x1=0, x2=1, y2=.15)
    d.group('block')
    d.sheet(smooth(points('96,140 100,190 84,236 130,242 200,244 270,242 316,236 300,190 304,140'), pull=.12), bark, edge, 3.5, SHADE, 7)
    grain(d, ((130, 228, 2, 70), (170, 232, 0, 60), (214, 230, 2, 74), (260, 228, -2, 60)), '#1c1228')
    d.sheet(d.blob(200, 140, 105, 28, 18, .02), '#5d4658', edge)
    d.add(d.blob(199, 138, 94, 23, 18, .02), d.fade('#e6cab8', '#b5928c'))
    d.group('anvil')
    d.sheet(smooth(points('20,58 80,46 310,46 314,76 270,88 244,104 246,122 286,140 286,150 116,150 116,140 152,122 150,104 110,88 60,80'), pull=.06), face, rim, 3.5, INK, 9, .45)
    d.add(leaf(at(70, 56), at(300, 54), 8), '#ffffff', .7)
    d.group('blade')   # not finished
    glow(d, 190, 40, 120, 60, .7)
    d.sheet(smooth(points('90,44 120,34 270,32 306,38 272,46 120,48'), pull=.05), d.fade('#ffe48a', '#ff8a2a', '#c9402a', x1=0, x2=1, y2=0), '#8a2430', 2.5)
    d.add(leaf(at(116, 40), at(250, 37), 5), '#fffbe0', .9)
    d.group('hammer')
    d.sheet(limb(points('330,236 340,150 344,100'), [13, 12, 11]), bark, edge, 2.5, SHADE, 5)
    d.sheet(smooth(points('306,72 388,66 392,108 310,112'), pull=.05), face, rim, 3, SHADE, 5)
    d.group('foot')
    cinders(d, ((70, 240, 15), (364, 240, 13)))
    ashen(d, ((40, 247, 32), (160, 249, 24), (280, 248, 28), (396, 246, 30)))
    d.stand(206, 250, 330)
    return d


def fireweed():
    return plumed_grass(33, ((9, 190, 150, '#4a2a48'), (8, 160, 130, '#6b3a56'), (7, 126, 110, '#93506a'), (5, 96, 80, '#d98a84')), 11,
                        ((54, 60, 90), (276, 50, 100), (134, 16, 60), (322, 112, 120), (216, 18, 40)), 4.8, '#6b3a56', '#a0455f', '#eda088', SHADE)


# ==================================================================== front leaves: they pass close to the eye, dark, with a lit edge

FRONT = [(('#3f2448', '#1f1230'), ('#7d4668', '#2f1a3c', '#160c24')), (('#5d2a50', '#33183c'), ('#b5606c', '#4a2246', '#241030')), (('#8a3a58', '#4f2246'), ('#f3b898', '#74304f', '#371838'))]


def front_basalt():
    d = Drawing(3)
    d.group('pillars')
    for x, y, tall, wide in ((40, 440, 250, 86), (126, 440, 340, 90), (214, 440, 280, 88), (300, 440, 180, 84), (0, 450, 150, 84), (84, 456, 210, 90), (172, 460, 170, 88), (258, 460, 110, 84), (336, 456, 70, 70)):
        w = wide / 2
        lid = [at(x - w, y - tall), at(x - w * .4, y - tall - w * .42), at(x + w * .6, y - tall - w * .36), at(x + w, y - tall + w * .04), at(x + w * .3, y - tall + w * .42), at(x - w * .6, y - tall + w * .38)]
        d.sheet(polygon(lid[0], at(x - w, y), at(x + w, y), *lid[3:]), d.fade('#4a3f62', '#2a2040', '#140c22', x1=0, x2=.5), d.fade('#8f7f98', '#241a38', x1=0, x2=.6), 3, NIGHT, 9, .4)
        d.add(polygon(lid[4], at(x + w * .3, y), at(x + w, y), lid[3]), '#0f0820', .5)
        d.add(polygon(*lid), d.fade('#b5a0aa', '#5d5074'), stroke='#3a2f50', stroke_width=2.5, stroke_linejoin='round')
        d.add([leaf(at(x - w * .9, y - tall * t), at(x + w * .2, y - tall * t + 8), 5) for t in (.3, .6, .8)], '#0f0820', .5)
    d.stand(170, 430, 0)
    return d


def star_leaf(d, foot, tip, tier, bend=0.):
    """A leaf with five fingers."""
    along = tip - foot
    side = along * 1j / abs(along)
    size = abs(along)

    def p(t, w):
        return foot + along * t + side * size * w + side * size * bend * t
    ring = [p(0, 0), p(.12, .12), p(.02, .4), p(.26, .28), p(.34, .56), p(.5, .26), p(.66, .3), p(1, 0), p(.66, -.3), p(.5, -.26), p(.34, -.56), p(.26, -.28), p(.02, -.4), p(.12, -.12)]
    path = Path([('M', ring[0])])
    middle = p(.34, 0)
    for a, b in zip(ring, ring[1:] + ring[:1]):
        path.append(('C', a + (b - a) * .3 + (a + b - 2 * middle) * .03, a + (b - a) * .7 + (a + b - 2 * middle) * .03, b))
    path.append(('Z',))
    face, rim = FRONT[tier]
    d.sheet(path, d.fade(*face, x1=.2, x2=.7), d.fade(*rim, x1=.2), 3, NIGHT, 8, .4)
    colour = ('#7d4668', '#c96a70', '#ffd9b8')[tier]
    d.add([leaf(p(.06, 0), p(t, w), size * .034) for t, w in ((.92, 0), (.33, .48), (.33, -.48), (.05, .34), (.05, -.34))], colour, .7)


def front_wine():
    """A young tree that has not yet left the ground."""
    d = Drawing(3)
    d.group('stalks')
    spots = ((90, 150, 0), (470, 146, 0), (280, 70, 0), (186, 100, 0), (376, 96, 0), (30, 236, 1), (530, 232, 1), (130, 210, 1), (430, 206, 1), (236, 160, 1), (330, 164, 1), (76, 300, 2), (486, 296, 2), (186, 270, 2), (378, 268, 2), (282, 236, 2))
    d.add([limb([at(280 + (x - 280) * .2, 376), at(280 + (x - 280) * .66, (y + 376) / 2 + 20), at(x, y)], [10, 8, 5]) for x, y, _ in spots], '#4a2246', stroke='#1f1230', stroke_width=2)
    d.group('leaves')
    for x, y, tier in spots:
        out = (x - 280) / 260
        star_leaf(d, at(x, y + 10), at(x + out * 84, y - 96 + abs(out) * 50), tier)
    d.stand(284, 364, 0)
    return d


def front_bough():
    """Hangs from the upper edge of the view."""
    d = Drawing(6)
    rng = d.rng
    bark, edge = d.fade('#5d4658', '#2a1c34'), d.fade('#c9a09a', '#3a2844', '#160c24')

    def twig(outline, count, size, tiers, width):
        line = points(outline)
        path = sampled(smooth(line, closed=False), 10)
        behind, before = [], []
        for i in range(count):
            place, out = int((i + .6) / count * (len(path) - 1)), 1 if i % 2 else -1
            p = path[place]
            turn = cmath.phase(path[min(len(path) - 1, place + 2)] - p) + out * rng.uniform(.6, .95)
            turn += (math.pi / 2 - turn) * .34   # leaves hang
            tip, tier = p + cmath.rect(size * rng.uniform(.85, 1.15), turn), rng.choice(tiers)
            (before if out > 0 else behind).append((p, tip, tier if out > 0 else max(0, tier - 1), rng.uniform(-.06, .06)))
        for one in behind:
            star_leaf(d, *one)
        d.sheet(limb(line, [width * (1 - .75 * i / (len(line) - 1)) for i in range(len(line))]), bark, edge, 2.5)
        for one in before:
            star_leaf(d, *one)
        end = path[-1] - path[-5]
        star_leaf(d, path[-1], path[-1] + end / abs(end) * size * .9, max(tiers))
    d.group('bough')
    twig('560,30 530,90 500,140', 3, 84, [0, 1], 12)
    d.sheet(limb(points('660,-30 560,20 450,44 340,46'), [40, 32, 24, 17]), bark, edge, 3.5)
    twig('470,42 430,90 390,130', 4, 88, [1, 1, 2], 13)
    twig('340,46 270,52 190,76 120,116', 7, 90, [1, 2, 2], 16)
    d.width, d.height = 620, 280
    return d


def build():
    publish('volcano', sky, far, near, ground, verge_far, verge_near, tuft, flowers,
            home_helmet, home_forge, tree_wine, pillars, vents, lantern, signpost, bush, skull, anvil, fireweed, front_basalt, front_wine, front_bough,
            light=sunlight(('#ffcf9a', '#f7a880', '#e08a7a', '#c4748a'), ('#ffdcb0', '#f3b898', '#e0a090'), .55),
            lamplight=lamplight(), shadow=shadow('#1c1230'))
