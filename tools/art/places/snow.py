"""Draws the snow country."""
import cmath
import math

from art.lib.scenery import Drawing, Path, at, box, leaf, limb, points, polygon, sampled, smooth
from art.places.ground import below, far_verge, field, grass_tuft, near_edges, near_verge, wildflowers
from art.places.parts import INK, arch, billow, cloud_shade, clouds, fern_fronds, grain, grass, lamplight, publish, sagging, shadow, strata, sunlight, window

# from dark to light: (face, rim)
FIR = [(('#37688a', '#26456f'), ('#6a9dba', '#2b5078', '#1b3359')), (('#4c88a3', '#305c85'), ('#9cc9d6', '#3c6f94', '#234570')),
       (('#78b0bd', '#4a7fa0'), ('#d3eeea', '#6598b2', '#35608a')), (('#aed6d3', '#76a9bf'), ('#ffffff', '#9cc4cf', '#4f80a3'))]
FROST = [(('#86a1db', '#6378bf'), ('#b9cdf2', '#6c82c6', '#4a5ba6')), (('#adc4ee', '#8499d8'), ('#e6effc', '#93a8df', '#6072bf')),
         (('#d7e5fa', '#a9bdea'), ('#ffffff', '#bccdf0', '#7f90d0')), (('#ffffff', '#d5e0f7'), ('#ffffff', '#e3eafa', '#9fb0e2'))]
SNOW = ('#ffffff', '#eef0fb', '#bcc6ec'), ('#ffffff', '#d9def5', '#8391cf')
SHADE, NIGHT = '#3a3f8c', '#151a4d'   # shadows on snow, on front leaves
LANTERN = ('#ffd68a', '#ff9a3d', '#e8632b'), ('#ffe9b5', '#f08a35', '#9c3a35')


def wood(d):
    """Timber that has seen many winters."""
    return d.fade('#b98a76', '#85605f', '#4d3a55', x1=0, x2=1, y2=.1), d.fade('#f3d3b4', '#85605f', '#33264a', x1=0, x2=1, y2=.15)


def cap(d, line, thick, lobes=None, drop=6):
    """Snow that lies on something: along a line from left to right, round above, hanging in lobes below."""
    fine = sampled(smooth(line, closed=False), 8)
    total = sum(abs(b - a) for a, b in zip(fine, fine[1:]))
    lobes = lobes or max(2, round(total / (thick * 1.5)))
    steps = [d.rng.uniform(.6, 1.4) for _ in range(lobes)]
    marks, walked, goal = [fine[0]], 0., steps[0] * total / sum(steps)
    for a, b in zip(fine, fine[1:]):
        long = abs(b - a)
        while len(marks) < lobes and walked + long >= goal:
            marks.append(a + (b - a) * ((goal - walked) / (long or 1)))
            goal += steps[len(marks) - 1] * total / sum(steps)
        walked += long
    marks.append(fine[-1])
    count = 5
    top = [fine[round(i * (len(fine) - 1) / count)] - 1j * thick * (.35 + .65 * math.sin(math.pi * i / count) ** .7) * d.rng.uniform(.9, 1.1) for i in range(count + 1)]
    path = Path([('M', fine[0] + at(-thick * .16, thick * .1)), ('C', fine[0] + at(-thick * .3, -thick * .2), top[0] + at(-thick * .1, 0), top[0]), *smooth(top, closed=False)[1:],
                 ('C', top[-1] + at(thick * .1, 0), fine[-1] + at(thick * .3, -thick * .2), fine[-1] + at(thick * .16, thick * .1))])
    for a, b in zip(marks[::-1], marks[-2::-1]):
        low = 1j * thick * d.rng.uniform(.45, 1.05)
        path.append(('C', a + low + (b - a) * .1, b + low - (b - a) * .1, b + at(thick * .05 if b != marks[0] else -thick * .16, thick * .1)))
    path.append(('Z',))
    d.sheet(path, d.fade(*SNOW[0], x1=.2, x2=.6), d.fade(*SNOW[1], x1=.2, x2=.6), max(2, min(3.5, thick * .1)), SHADE if not d.wrap else None, drop, .28)


def frozen(d, spots):
    grass(d, spots, '#7d94d3', '#c3d4f4')


def fir(d, x, y, tall, wide, steps, low=0, light=2, edge=3.5, white=True):
    """A fir with its hanging skirts; snow on each."""
    for k in range(steps):
        part = k / steps
        w, h = wide * (1 - part) ** .85, tall / steps * 1.62
        foot = y - tall * (1 - 1.62 / steps) * part / (1 - 1 / steps) if steps > 1 else y
        count, tier = max(4, 10 - k), min(low + k // 2, light)
        mid = x + (4 if k % 2 else -3) * wide / 100
        left, right, top = at(mid - w, foot + d.rng.uniform(-.02, .03) * tall / steps), at(mid + w, foot + d.rng.uniform(-.02, .03) * tall / steps), at(mid + 2, foot - h)
        skirt, a, marks = Path([('M', top), ('C', top + at(-w * .2, h * .45), left + at(w * .42, -h * .18), left)]), left, [left]
        for i in range(count):
            t = (i + 1) / count
            b = left + (right - left) * t + 1j * math.sin(math.pi * t) * h * .2
            tip = (a + b) / 2 + at((t - .5) * w * .05, h * .17 * d.rng.uniform(.8, 1.3))
            skirt += [('C', a + at(2, h * .1), tip + at(-w * .04, -h * .04), tip), ('C', tip + at(w * .04, -h * .04), b + at(-2, h * .1), b)]
            a = b
        skirt += [('C', right + at(-w * .42, -h * .18), top + at(w * .2, h * .45), top), ('Z',)]
        face, rim = FIR[tier]
        d.sheet(skirt, d.fade(*face, x1=.2, x2=.7), d.fade(*rim, x1=.2), edge, SHADE, h * .09, .34)
        if white:   # lies thicker on the weather side
            lobes, snow = 5, Path([('M', top + at(0, -h * .04)), ('C', top + at(-w * .24, h * .4), left + at(w * .42, -h * .24), left + at(w * .03, -h * .02))])
            a = left + at(w * .03, -h * .02)
            for i in range(lobes):
                t = (i + 1) / lobes
                b = left + (right - left) * (.015 + .8 * t) + 1j * (math.sin(math.pi * t * .8) * h * .1 - h * .1 * t - h * .24 * t * t)
                low_ = 1j * h * d.rng.uniform(.1, .2)
                snow.append(('C', a + low_ + (b - a) * .1, b + low_ - (b - a) * .1, b))
                a = b
            snow += [('C', a + at(-w * .2, -h * .16), top + at(w * .12, h * .4), top + at(0, -h * .04)), ('Z',)]
            d.sheet(snow, d.fade(*SNOW[0], x1=.1, x2=.6), d.fade(*SNOW[1], x1=.1, x2=.6), edge * .7, SHADE if not d.wrap else None, h * .05, .25)


def paper_lantern(d, x, y, s, face=None):
    """A lantern of oiled paper, the region's accent; x, y is where it hangs."""
    def p(text):
        return [at(x, y) + q * s for q in points(text)]
    d.add(smooth(p('-26,24 -38,52 -26,84 0,90 26,84 38,52 26,24 0,18')), d.glow((0, '#fff6d0', 1), (.4, '#ffc465', 1), (1, '#f2702e', 1), y=.55, r=.62), stroke=d.fade(*LANTERN[1]), stroke_width=round(3 * s, 1))
    d.add([Path([('M', p(f'{-a},{b}')[0]), ('C', *p(f'{-a * .5},{b + 6} {a * .5},{b + 6} {a},{b}'))]) for a, b in ((33, 36), (37, 52), (33, 68))], 'none', .5, stroke='#b8482a', stroke_width=round(2.4 * s, 1))
    for b in (18, 86):
        d.add(smooth(p(f'-17,{b - 3} 17,{b - 3} 19,{b + 6} -19,{b + 6}'), pull=.08), '#6b4048', stroke='#3a2440', stroke_width=round(1.6 * s, 1))
    d.add(Path([('M', p('0,-2')[0]), ('L', p('0,15')[0])]), 'none', stroke='#4a3050', stroke_width=round(3 * s, 1))
    d.add([leaf(p('0,92')[0], p(f'{k},116')[0], 4 * s) for k in (-5, 0, 5)], '#f2a04a')


# ==================================================================== strips that repeat sideways

def sky():
    d = Drawing(6, 2048, 640, wrap=True)
    d.group('air')
    d.add(box(0, 0, 2048, 640), d.fade((0, '#8fb4e6', 1), (.22, '#b9ccf1', 1), (.45, '#e3dcf3', 1), (.66, '#fdeadf', 1), (1, '#ffe9c4', 1), x1=0, x2=0))
    d.group('clouds')
    for x, y, wide, tall, puffs in ((330, 330, 250, 110, 9), (1040, 360, 330, 150, 11), (1700, 320, 220, 100, 8)):
        d.add(billow(d, x + wide * .3, y + 16, wide, tall * .7, puffs - 1), d.fade((0, '#e8e2f6', .8), (1, '#fbe9e4', 0), x1=0, x2=0))
        d.add(billow(d, x, y, wide * .86, tall, puffs), d.fade((0, '#ffffff', 1), (.55, '#fbf2f3', .85), (1, '#ffecd8', 0), x1=.1, x2=.3))
    clouds(d, ((660, 190, .9), (1380, 170, .8), (1960, 210, .7)), d.fade((0, '#ffffff', .9), (1, '#fdeee6', 0), x1=0, x2=0), d.fade((0, '#ffffff', .4), (1, '#fdeee6', 0), x1=0, x2=0))
    return d


def far():
    d = Drawing(4, 2048, 620, wrap=True)
    rng = d.rng

    def peak(x, foot, wide, tall, fill, dark, white):
        """A mountain folded from paper: lit left, shaded right, snow above."""
        top, w = at(x, foot - tall), wide / 2
        left = [at(x - w * t, foot - tall * h) for t, h in ((1.3, 0), (.9, .24), (.72, .34), (.5, .56), (.34, .66), (.16, .88))]
        right = [at(x + w * t, foot - tall * h) for t, h in ((.14, .84), (.3, .7), (.46, .5), (.66, .4), (.94, .16), (1.3, 0))]
        ridge = [top, at(x + w * .07, foot - tall * .78), at(x - w * .05, foot - tall * .6), at(x + w * .12, foot - tall * .4), at(x - w * .02, foot - tall * .2), at(x + w * .1, foot)]
        d.add(polygon(*left, top, *right), fill, stroke=white, stroke_width=2.5, stroke_linejoin='round')
        d.add(polygon(*ridge, *right[::-1]), dark, .62)
        snow = [top, *right[:2], at(x + w * .24, foot - tall * .58), at(x + w * .15, foot - tall * .68), at(x + w * .07, foot - tall * .52), at(x - w * .02, foot - tall * .64), at(x - w * .12, foot - tall * .46),
                at(x - w * .22, foot - tall * .6), at(x - w * .36, foot - tall * .5), *left[-2:]]
        d.add(polygon(*snow), white)
        d.add(polygon(top, *right[:2], at(x + w * .24, foot - tall * .58), at(x + w * .15, foot - tall * .68), at(x + w * .07, foot - tall * .52), ridge[2], ridge[1]), dark, .3)

    d.group('peaks_far')
    for x, wide, tall in ((180, 380, 230), (470, 300, 170), (900, 460, 290), (1220, 300, 190), (1560, 440, 260), (1880, 340, 200)):
        peak(x, 440, wide, tall, d.haze('#c3cdf0', '#f6e6ea', 150, 440), '#9aa8de', '#ffffff')
    d.group('peaks')
    for x, wide, tall in ((40, 360, 170), (660, 340, 190), (1060, 380, 160), (1400, 320, 180), (1740, 380, 170)):
        peak(x, 500, wide, tall, d.haze('#a9badf', '#eedfee', 290, 500), '#8092d0', '#fbfaff')

    edge = d.wave(430, (1, 20), (2, 20), (4, 8))
    d.group('village')   # steep roofs keep dry feet
    middle = 1180
    wall = d.haze('#e9c9b8', '#f6ddc6', 300, 450)
    for dx, w, h, kind in ((-170, 40, 26, 0), (-126, 36, 34, 0), (-84, 44, 30, 0), (-38, 34, 44, 0), (4, 26, 110, 1), (46, 42, 36, 0), (92, 36, 44, 0), (134, 44, 28, 0), (180, 34, 30, 0), (218, 38, 22, 0)):
        x = middle + dx
        y = edge(x) + 14
        d.add(box(x - w / 2, y - h, x + w / 2, y), wall)
        d.add(box(x + w * .1, y - h, x + w / 2, y), '#a98fb8', .5)
        peak_ = h + w * (1.05 if kind == 0 else 2.3)
        d.add(polygon(at(x - w * .78, y - h + 7), at(x, y - peak_), at(x + w * .78, y - h + 7)), d.haze('#ffffff', '#eceafa', 250, 430), stroke='#a9b6e4', stroke_width=1.6)
        d.add(polygon(at(x, y - peak_), at(x + w * .78, y - h + 7), at(x + w * .1, y - h + 7)), '#a9b6e4', .5)
        d.add([d.blob(x - w * .16 + k % 2 * w * .34, y - h + 14 + k // 2 * 22, 3.4, 4.4, 6) for k in range(2 if kind == 0 else 6)], '#ffcf7a')
    d.add(d.hill(edge, 630), d.haze('#c9d4f2', '#f7ecec', 400, 620))

    d.group('wood')
    fill, light_ = d.haze('#8fa9d6', '#dcdcf2', 400, 600), '#f6f8ff'
    for line, count, tall in ((edge, 46, 62), (d.wave(505, (1, 16), (3, 18), (4, 10)), 62, 96)):
        for _ in range(count):
            x = rng.uniform(0, 2048)
            if abs(x - middle) < 260 and line is edge:
                continue
            t = tall * rng.uniform(.6, 1.25)
            w, y = t * .24, line(x) + 10
            side = [(0, -t), (.36, -.66), (.2, -.64), (.68, -.34), (.42, -.33), (1, 0)]
            tree = polygon(*[at(x - a * w if i else x, y + (b * t if i else b)) for i, (a, b) in enumerate(side)], *[at(x + a * w, y + b * t) for a, b in side[:0:-1]])
            d.add(tree, fill)
            d.add(polygon(at(x, y - t), at(x - w * .36, y - t * .66), at(x - w * .1, y - t * .72), at(x - w * .68, y - t * .34), at(x - w * .2, y - t * .44), at(x - w, y), at(x - w * .2, y - t * .12), at(x + w * .06, y - t * .6)), light_, .8)
        if line is not edge:
            d.add(d.hill(line, 630), d.haze('#b3c2ea', '#f3e9f2', 490, 620))
    return d


def near():
    d = Drawing(8, 2048, 720, wrap=True)
    rng, width, floor = d.rng, d.width, d.height

    d.group('wood_back')   # pale firs in the haze
    for x, tall in ((40, 330), (280, 300), (540, 380), (990, 340), (1320, 300), (1520, 360), (1790, 330)):
        w = tall * .26
        for k in range(4):
            y, h, r = floor - 70 - tall * .21 * k, tall * .4, w * (1 - k * .22)
            skirt = Path([('M', at(x, y - h)), ('C', at(x - r * .2, y - h * .5), at(x - r * .6, y - h * .1), at(x - r, y)), ('C', at(x - r * .5, y + h * .16), at(x + r * .5, y + h * .16), at(x + r, y)),
                          ('C', at(x + r * .6, y - h * .1), at(x + r * .2, y - h * .5), at(x, y - h)), ('Z',)])
            d.add(skirt, d.fade('#d3def6', '#b3c3ec', x1=.1, x2=.6), stroke='#f6f8ff', stroke_width=3)

    def cliff(outline, folds):
        face, rim = d.fade('#d9e3fa', '#9fb0e4', '#6572bd', x1=.1, x2=.85), d.fade('#ffffff', '#8b9cda', '#4a559f', x1=.1, x2=.85)
        d.sheet(smooth(points(outline), pull=.08), face, rim, 4)
        d.add([smooth(points(f), pull=.08) for f in folds], '#5a66b5', .34)
        d.add(strata(d, points(outline), 50, 7), '#5a66b5', .35)
        d.add(strata(d, points(outline), 62, 6), '#ffffff', .8)
    d.group('cliffs')
    cliff('560,690 570,560 556,420 590,300 640,210 740,170 850,190 920,270 944,400 930,540 960,690', ('850,194 918,272 940,400 926,540 950,686 880,686 870,540 884,400 850,280',))
    cliff('1560,690 1570,590 1600,500 1660,460 1730,480 1770,560 1790,690', ('1730,484 1766,562 1784,686 1730,686 1720,570',))
    d.group('fall')   # it stopped in November
    fall = [(690, 190, 40, 380), (726, 180, 46, 440), (768, 184, 40, 400), (660, 214, 26, 250), (800, 198, 28, 280)]
    for x, y, w, tall in fall:
        d.sheet(limb([at(x, y), at(x + 3, y + tall * .5), at(x - 2, y + tall)], [w, w * .8, 4]), d.fade('#ffffff', '#a5d8f0', '#6f9fdc', x1=.1, x2=.9), d.fade('#ffffff', '#8fc3ea', x1=.1, x2=.9), 2.5)
        d.add([leaf(at(x - w * .2, y + 20), at(x - w * .16, y + tall * .6), 5), leaf(at(x + w * .16, y + 50), at(x + w * .1, y + tall * .7), 4)], '#ffffff', .8)
    cap(d, points('576,330 610,250 660,204 740,176 850,196 908,262'), 40)
    cap(d, points('1600,510 1660,466 1726,482 1764,550'), 26)

    d.group('trees')
    for x, tall, wide, steps in ((150, 690, 190, 6), (420, 560, 150, 5), (1120, 720, 200, 6), (1420, 540, 150, 5), (1900, 640, 176, 6)):
        trunk, bark = wood(d)
        d.sheet(limb([at(x, floor - 40), at(x, floor - 130)], [34, 26]), trunk, bark, 3)
        fir(d, x, floor - 84, tall, wide, steps, 0, 2, 3)

    d.group('lamps')   # of oiled paper, from tree to tree
    for a, b, count in ((at(250, 370), at(380, 420), 2), (at(500, 430), at(640, 330), 3), (at(1250, 380), at(1390, 420), 3), (at(1740, 520), at(1850, 420), 2)):
        string = sagging(a, b, 150)
        d.add(smooth([string(i / 8) for i in range(9)], closed=False), 'none', stroke='#4a3a5c', stroke_width=3)
        for i in range(count):
            p = string((i + .5) / count)
            d.add(d.blob(p.real, p.imag + 24, 50, 50, 10, 0), d.glow((0, '#ffd08a', .75), (1, '#ffb060', 0)))
            paper_lantern(d, p.real, p.imag, .42)

    d.group('drifts')
    for size, drop, fill in ((150, 84, d.fade('#dfe6fa', '#a3b3e6', x1=0, x2=0)), (170, 50, d.fade('#ffffff', '#b5c3ee', x1=0, x2=0))):
        edge_ = d.wave(floor - drop, (2, 8), (5, 7), (9, 4))
        line = d.surf(edge_, size, 22, floor - 24)
        d.add(line.moved(0, -5), '#ffffff', .9)
        d.add(line, fill)
        if drop < 60:
            low = d.wave(floor - 16, (3, 4), (7, 3))
            d.add(d.surf(lambda x: low(x) + 5, 130, 11, floor - 30), SHADE, .3)
            d.add(d.surf(low, 130, 11, floor - 30), '#b5c3ee')
        if drop > 60:
            x = 30.
            while x < width - 60:
                r = rng.uniform(44, 88)
                d.cushion(x, edge_(x) + rng.uniform(2, 14), r, r * rng.uniform(.4, .56), [0, 1], FIR, 30, .4, SHADE, 7)
                cap(d, [at(x - r * .6, edge_(x) - r * .26), at(x - r * .1, edge_(x) - r * .5), at(x + r * .5, edge_(x) - r * .3)], r * .3)
                x += r * rng.uniform(2., 3.6)
    d.add([d.tuft(x + rng.uniform(-20, 20), floor - rng.uniform(10, 26), rng.uniform(24, 44), 22, 5, 5) for x in range(20, 2040, 110)], '#6f83c9')
    return d


PEBBLES = '#a5add6', '#8f98cc', '#bcc0de'
TRODDEN = '#9aa1d6'   # marks in the snow


def frozen_pools(d, spots):
    d.pools(spots, '#ffffff', '#8fa5de', ('#9fd3ee', '#d9f3fa'), '#ffffff')
    for x, y, r in spots:   # a skater's spiral
        curl = [at(x, y) + at(math.cos(t) * r * .5, math.sin(t) * r * .24) * (1 - t / 14) for t in (i * .7 for i in range(16))]
        d.add(smooth(curl, closed=False), 'none', .7, stroke='#7fa9dc', stroke_width=2.5)


def ground():
    d = field()
    d.group('snowfield')
    d.base('#c9cdec', '#e8e2f0', '#fbf1e6', '#fffdf2')
    d.ruts(680, 38, '#a9aedb', .34)
    hare = [d.blob(x, y, a, b, 6) for x, y, a, b in ((20, -9, 10, 4.6), (20, 9, 10, 4.6), (-6, -3, 5, 4), (-18, 3, 5, 4))]
    d.trails(((200, 440, .3, 7), (1240, 880, -.4, 7)), hare, TRODDEN, .5, 76, 0)
    d.trails(((760, 860, -.5, 7), (1640, 450, .25, 6)), d.paw(), TRODDEN, .42)
    d.streaks(44, 380, 900, '#a9b0de', .26, (90, 260), (7, 15))

    d.group('drifts')
    far_edge, farther = d.wave(325, (1, 26), (2, 42), (3, 30), (5, 12)), d.wave(160, (1, 20), (2, 26), (4, 20))
    near_edge, nearer = d.wave(945, (1, 24), (2, 40), (3, 30), (5, 10)), d.wave(1105, (1, 20), (3, 28), (4, 14))
    d.terrace(far_edge, 'far', d.down(150, 410, '#d3dcf6', '#f8f9ff'), '#ffffff', '#6c74bf', 'surf', 140, 26, 22, .34)
    d.terrace(farther, 'far', d.down(30, 230, '#bccaf0', '#e6ecfc'), '#ffffff', SHADE, 'surf', 160, 26, 16, .2)
    d.terrace(near_edge, 'near', d.down(870, 1130, '#fdfdff', '#d3dcf6'), '#ffffff', '#6c74bf', 'surf', 160, 24, 20, .26)
    d.terrace(nearer, 'near', d.down(1050, 1270, '#eef2fd', '#bccaf0'), '#ffffff', SHADE, 'surf', 180, 24, 18, .16)
    d.islands(((140, 810, 56), (900, 470, 58), (1420, 480, 46), (1800, 820, 60), (600, 850, 40)), *SNOW, '#6c74bf', leafy=False)
    frozen_pools(d, ((520, 500, 104), (1130, 800, 96), (1900, 480, 76), (1280, 240, 92), (260, 1040, 88), (1560, 1040, 80)))
    d.islands(((300, 210, 50), (860, 220, 44), (1760, 220, 52), (820, 1050, 52), (1980, 1060, 44)), *FIR[3], SHADE)

    d.group('growth')
    for top, low in ((90, below(far_edge, -30)), (below(near_edge, 40), 1200)):
        d.streaks(18, top, low, '#5a66b5', .12, (80, 230), (9, 18))
        d.tufts(34, top, low, ('#8ea3dc', '#a9c3e6'))
        d.blossoms(5, top, low, '#b58be0', '#fff0b8', SHADE)
    d.pebbles(40, 160, 1140, PEBBLES, '#ffffff', '#5a5fa8')
    return d


def verge_far():
    d = far_verge()
    bank = d.wave(425, (1, 14), (2, 18), (3, 14), (5, 8))
    middle, back = d.wave(270, (1, 26), (2, 22), (3, 18), (5, 10)), d.wave(110, (1, 18), (2, 22), (4, 14))
    d.group('drifts')
    d.add(d.surf(below(bank, 40), 180, 22, -20), '#6c74bf', .24)
    d.terrace(bank, 'far', d.down(280, 490, '#a9bbec', '#e3e9fb'), '#ffffff', SHADE, 'surf', 160, 26, 18)
    d.terrace(middle, 'far', d.down(100, 340, '#8197d6', '#b5c5ef'), '#e9effc', SHADE, 'surf', 180, 26, 16)
    d.terrace(back, 'far', d.down(-20, 180, '#566bb5', '#6a80c6', '#93a8e0'), '#c3d2f4', SHADE, 'surf', 190, 26, 16)
    d.streaks(40, 20, below(bank, -34), '#5a66b5', .16, (80, 230), (9, 20))
    d.group('growth')
    d.tufts(20, below(back, 55), below(middle, -10), ('#5d74c0', '#a5b9ea'))
    d.tufts(26, below(middle, 60), below(bank, -14), ('#8298d6', '#f6f9ff'))
    d.blossoms(3, 340, 390, '#b58be0', '#fff0b8', SHADE)
    return d


def verge_near():
    d = near_verge()
    first, second, third = near_edges(d)
    d.group('drifts')
    d.terrace(first, 'near', d.down(10, 230, '#d3ddf7', '#a5b8e9'), '#ffffff', SHADE, 'surf', 190, 24, 22, .2)
    d.terrace(second, 'near', d.down(170, 400, '#93a8e0', '#6478c2'), '#d3dff7', SHADE, 'surf', 200, 24, 22, .2)
    d.terrace(third, 'near', d.down(340, 520, '#5065b0', '#2a3478'), '#8ba1dd', SHADE, 'surf', 210, 24, 22, .2)
    d.streaks(40, 100, 480, SHADE, .14, (90, 240), (9, 18))
    d.group('growth')
    d.tufts(28, below(first, 40), below(second, -36), ('#8298d6', '#ffffff'), 36)
    d.tufts(24, below(second, 50), below(third, -44), ('#4f64b0', '#b3c5ee'), 42)
    d.tufts(14, below(third, 60), 530, ('#5a70bc',), 46)
    d.blossoms(4, 110, 320, '#b58be0', '#fff0b8', SHADE)
    frozen_pools(d, ((330, 285, 96), (1560, 300, 104)))
    return d


def tuft():
    return grass_tuft('#6f87cc', '#a5b9ea', '#f6f9ff')


def flowers():
    return wildflowers('#4c88a3', '#8fc0c9', '#c39cec', '#7f5ab8', '#fff0b8')


# ==================================================================== props: foot at the bottom centre

def heap(d, x, y, wide, tall):
    """Snow that the wind left round a foot."""
    line = [at(x - wide, y), at(x - wide * .72, y - tall * .6), at(x - wide * .3, y - tall), at(x + wide * .2, y - tall * .86), at(x + wide * .66, y - tall * .5), at(x + wide, y), at(x, y + tall * .1)]
    d.sheet(smooth(line), d.fade(*SNOW[0], x1=.2, x2=.6), d.fade(*SNOW[1], x1=.2, x2=.6), 2.5, SHADE, 5, .25)


def icicles(d, spots):
    d.add([leaf(at(x, y - 6), at(x, y + tall), tall * .24) for x, y, tall in spots], d.fade('#ffffff', '#a5d8f0', '#7fb0e6'), stroke='#7fa3dc', stroke_width=1.4)


def home_clock():
    """A clockmaker built it. It is never late for supper."""
    d = Drawing(31, digits=1)
    timber, bark = wood(d)
    d.group('chimney')
    stone, rim = d.fade('#a9aed6', '#7d84bf', '#545a9c', x1=0, x2=1), d.fade('#eceefc', '#4a5095', x1=0, x2=1)
    d.sheet(smooth(points('440,250 438,130 494,128 496,300'), pull=.03), stone, rim, 3, INK, 8)
    d.add([box(446 + (k % 2) * 18, 150 + k * 26, 468 + (k % 2) * 18, 153 + k * 26) for k in range(4)], '#4a5095', .5)
    cap(d, points('436,130 466,126 496,130'), 20, 3)
    d.group('wall')
    d.sheet(polygon(at(166, 360), at(494, 360), at(506, 800), at(154, 800)), d.fade('#c99880', '#94696a', '#5d4566', x1=0, x2=1, y2=.1), bark, 4, INK, 10)
    d.add([limb([at(x, 800), at(330 + (x - 330) * .95, 380)], [5, 4]) for x in range(184, 500, 34)], '#4d3a55', .5)
    d.add([leaf(at(x, y), at(x + 1, y - h), 4) for x, y, h in ((200, 560, 70), (236, 700, 60), (270, 520, 60), (400, 560, 80), (440, 700, 70), (470, 500, 60))], '#f3d3b4', .55)
    for x in (160, 500):
        d.sheet(limb([at(x, 804), at(x + (330 - x) * .03, 590), at(x + (330 - x) * .05, 372)], [24, 22, 22]), timber, bark, 3, INK, 6)
    d.group('face')   # the clock is the upper window
    d.add(d.blob(330, 440, 150, 150, 14, 0), d.glow((0, '#ffe99a', .55), (1, '#ffe48a', 0)))
    leaves = []   # carved
    for a in range(0, 360, 24):
        t = math.radians(a + 6)
        p = at(330, 440) + cmath.rect(86, t)
        leaves.append(leaf(p, p + cmath.rect(44, t + .5), 19, .08))
    d.add([p.moved(3, 6) for p in leaves], INK, .3)
    d.add(leaves, d.fade('#d9a583', '#83585f'), stroke='#4d3a55', stroke_width=2)
    d.add(d.blob(330, 440, 94, 94, 18, 0), timber, stroke='#4d3a55', stroke_width=3)
    d.group('windows')
    d.add(d.blob(330, 440, 80, 80, 18, 0), d.glow('#fffdf0', '#ffeeb8', '#ffc968'), stroke='#6b4652', stroke_width=4)
    for i in range(12):
        a, b = (cmath.rect(r, i * math.pi / 6) + at(330, 440) for r in (62, 72))
        d.add(Path([('M', a), ('L', b)]), 'none', stroke='#6b4652', stroke_width=7 if i % 3 == 0 else 4, stroke_linecap='round')
    d.add([leaf(at(330, 440), at(330, 384), 9), leaf(at(330, 440), at(374, 462), 10)], '#4d3350')
    d.add(d.blob(330, 440, 7, 7, 9), '#4d3350')
    for x in (212, 448):
        d.add(d.blob(x, 660, 60, 60, 12, 0), d.glow((0, '#ffe99a', .6), (1, '#ffe48a', 0)))
        d.add(polygon(at(x - 32, 620), at(x + 32, 620), at(x + 32, 700), at(x - 32, 700)), d.glow('#fffbe0', '#ffdc7e', '#f0a440'), stroke='#6b4652', stroke_width=8)
        d.add([box(x - 2, 622, x + 2, 698), box(x - 30, 656, x + 30, 660)], '#6b4652')
        for side in (-1, 1):
            d.sheet(polygon(at(x + side * 37, 614), at(x + side * 58, 618), at(x + side * 58, 702), at(x + side * 37, 706)), d.fade('#7fa3d9', '#4a66ab'), '#33467f', 2.5, INK, 4, .3)
            d.add(smooth([at(x + side * 47, 646), at(x + side * 52, 654), at(x + side * 47, 666), at(x + side * 42, 654)]), '#fff3d6')
        cap(d, [at(x - 44, 712), at(x, 714), at(x + 44, 712)], 13, 4, 4)
    d.group('door')

    d.sheet(arch(330, 802, 66, 190), d.fade('#e9c0a0', '#94696a', '#5d4566'), bark, 3, INK, 8, .4)
    d.add(arch(330, 802, 52, 172), '#2c2f6b')
    d.add(arch(328, 802, 49, 168), d.fade('#8fb4e6', '#5574bd', '#3c4f96'))
    d.add([box(x, 660, x + 2.4, 802) for x in (298, 316, 338, 356)], '#2c3f80', .6)
    d.add([box(282, y, 312, y + 7) for y in (688, 766)], '#f0c66a')
    d.add(d.blob(364, 738, 6, 6, 8), '#ffe08a', stroke='#7d5a2c', stroke_width=2)
    d.add(d.blob(328, 676, 16, 16, 10), 'none', stroke='#ffe9b5', stroke_width=3.5)
    d.group('roof')
    for a, b in ((at(330, 108), at(80, 420)), (at(330, 108), at(580, 420))):
        d.sheet(limb([a, (a + b) / 2 + at(0, 8), b], [44, 42, 46]), timber, bark, 3.5, INK, 12, .4)
    d.add([d.blob(330 + s * (30 + k * 34), 146 + k * 43, 8, 8, 8) for s in (-1, 1) for k in range(7)], '#f3d3b4', .8)
    d.sheet(smooth(points('296,128 330,84 364,128 350,168 330,182 310,168')), timber, bark, 3, INK, 6)
    icicles(d, [(92 + k * 24, 430 - k * 27, (30, 46, 24, 38, 26)[k % 5]) for k in range(7)] + [(568 - k * 24, 430 - k * 27, (40, 26, 44, 30, 36)[k % 5]) for k in range(7)])
    cap(d, points('66,408 130,322 216,214 296,118 330,94 364,118 444,214 530,322 594,408'), 58, 15, 10)
    d.group('bird')   # every hour, and whenever somebody walks by
    d.sheet(arch(330, 330, 34, 92), d.fade('#5d4566', '#33264a'), bark, 5, INK, 5)
    d.sheet(limb(points('330,316 322,326 300,332'), [16, 18, 18]), timber, bark, 2)
    d.sheet(smooth(points('352,296 340,274 316,262 294,268 284,284 292,300 310,316 336,322 356,312')), d.fade('#a5d3ee', '#5f86cc', '#42579f'), d.fade('#eaf8ff', '#33467f'), 2.5)
    d.add(smooth(points('294,296 306,290 322,300 330,318 312,314')), '#fff3e0')
    d.add(smooth(points('286,280 268,284 287,290')), '#f0c05a')
    d.add(d.blob(300, 280, 4.6, 5, 8), '#2c2433')
    d.add(d.blob(298.4, 278.4, 1.6, 1.6, 7), '#ffffff')
    d.group('cones')   # the weights
    for x, y in ((120, 520), (544, 560)):
        d.add(Path([('M', at(x, 400)), ('L', at(x, y))]), 'none', stroke='#f0c66a', stroke_width=4)
        d.sheet(smooth([at(x, y) + q for q in points('0,-4 17,10 21,34 12,58 0,70 -12,58 -21,34 -17,10')]), d.fade('#c98f6a', '#7d5058'), d.fade('#f3d3b4', '#4a3050'), 2.5, INK, 5)
        d.add([Path([('M', at(x - 17 + abs(k - 2) * 2, y + 12 + k * 12)), ('C', at(x - 8, y + 24 + k * 12), at(x + 8, y + 24 + k * 12), at(x + 17 - abs(k - 2) * 2, y + 12 + k * 12))]) for k in range(4)], 'none', .7, stroke='#4a3050', stroke_width=3)
        cap(d, [at(x - 12, y + 4), at(x, y), at(x + 12, y + 4)], 9, 2, 3)
    d.group('lantern')
    d.add(d.blob(412, 600, 70, 70, 12, 0), d.glow((0, '#ffc878', .7), (1, '#ffb060', 0)))
    d.sheet(limb(points('396,560 404,548 420,546'), [7, 7, 6]), timber, bark, 2)
    paper_lantern(d, 414, 548, .6)
    d.group('foot')
    d.add(d.blob(330, 808, 92, 11, 12), d.fade('#f3f5fe', '#b5c3ee'), stroke='#8391cf', stroke_width=2)
    heap(d, 180, 816, 96, 34)
    heap(d, 486, 816, 104, 38)
    frozen(d, ((96, 818, 36), (262, 820, 24), (404, 820, 28), (590, 818, 36)))
    d.stand(330, 822, 440)
    return d


def home_igloo():
    """Cold walls, warm soup."""
    d = Drawing(37, digits=1)
    face, rim = d.fade(*SNOW[0], x1=.1, x2=.9), d.fade(*SNOW[1], x1=.1, x2=.9)
    dome = at(300, 640)

    def wall(row, angle):
        """A point of the dome: the share of its height, and the angle around it."""
        return dome + at(264 * math.cos(row * math.pi / 2) ** .8 * math.sin(angle), -330 * math.sin(row * math.pi / 2) + 26 * math.cos(angle) * math.cos(row * math.pi / 2))
    d.group('dome')
    d.sheet(smooth([dome + at(264 * math.cos(a), -330 * math.sin(a) if math.sin(a) > 0 else 26 * -math.sin(a)) for a in (i * math.tau / 20 for i in range(20))]),
            face, rim, 4, SHADE, 10, .35)
    seams = [smooth([wall(row / 5, a / 10) for a in range(-15, 16, 3)], closed=False) for row in range(1, 5)]
    for row in range(5):
        for i in range(-3, 4):
            a = (i + row % 2 / 2) * .46
            if abs(a) < 1.45:
                seams.append(smooth([wall(row / 5, a), wall(row / 5 + .1, a), wall(min(1, row / 5 + .2), a)], closed=False))
    d.add(seams, 'none', .8, stroke='#a9b6e2', stroke_width=5, stroke_linecap='round')
    d.add([p.moved(1.5, 4) for p in seams], 'none', .9, stroke='#ffffff', stroke_width=2.5, stroke_linecap='round')
    d.group('chimney')
    d.sheet(limb(points('216,356 212,316 214,270'), [20, 19, 18]), d.fade('#a9aed6', '#545a9c', x1=0, x2=1), '#4a5095', 3, INK, 6)
    cap(d, points('194,270 214,266 234,270'), 16, 3)
    d.group('porch')
    d.sheet(arch(392, 668, 118, 236), face, rim, 4, SHADE, 12, .4)
    d.add(arch(396, 668, 84, 190), '#7a86c8')
    d.group('glow')
    for x, y, r in ((396, 590, 110), (190, 520, 66)):
        d.add(d.blob(x, y, r, r, 12, 0), d.glow((0, '#ffe99a', .6), (1, '#ffe48a', 0)))
    d.group('windows')
    d.add(arch(398, 668, 74, 178), d.glow('#fff3c4', '#ffc465', '#e8632b', y=.8))
    window(d, 190, 520, .86)
    d.group('snow')
    timber, bark = wood(d)
    d.sheet(limb(points('592,676 588,560 590,470 570,440 540,444'), [11, 10, 9, 8, 6]), timber, bark, 2.5, INK, 5)
    paper_lantern(d, 540, 448, .9)
    for x, wide, tall in ((120, 90, 30), (250, 70, 24), (520, 80, 28)):
        heap(d, x, 672, wide, tall)
    d.stand(320, 690, 430)
    return d


def tree_fir():
    d = Drawing(9)
    d.group('trunk')
    d.sheet(smooth(points('188,640 186,690 176,730 150,752 206,750 240,754 276,752 244,728 234,690 232,640')), *wood(d))
    d.group('tiers')
    fir(d, 210, 650, 610, 200, 6)
    d.group('foot')
    heap(d, 210, 756, 110, 30)
    frozen(d, ((120, 757, 34), (292, 757, 38)))
    d.stand(210, 760, 200)
    return d


def tree_birch():
    """Bare but for the snow, and hung with lights."""
    d = Drawing(14, digits=1)
    face, rim = d.fade('#ffffff', '#d9d8ee', '#9a9ccc', x1=0, x2=1, y2=.05), d.fade('#ffffff', '#b5b8de', '#5a5f9c', x1=0, x2=1, y2=.1)
    branches = (('262,560 190,440 120,340 70,240', (30, 22, 14, 5)), ('268,500 350,400 420,300 460,200', (28, 20, 13, 5)), ('262,420 210,300 180,190 176,90', (24, 17, 11, 4)), ('270,400 300,270 340,160 350,60', (24, 17, 11, 4)),
                ('150,380 90,360 40,370', (12, 8, 3)), ('390,340 450,330 500,350', (12, 8, 3)), ('196,250 130,200 110,130', (11, 7, 3)), ('322,210 390,160 420,90', (11, 7, 3)), ('300,270 250,190 262,110', (10, 7, 3)))
    d.group('branches')
    for line, widths in branches:
        d.sheet(limb(points(line), widths), face, rim, 2.5, SHADE, 7)
    d.group('trunk')
    d.sheet(smooth(points('262,250 250,330 244,420 238,500 232,580 236,660 222,722 186,756 240,752 266,758 310,756 282,724 276,660 280,580 284,500 282,420 276,330')), face, rim, 3)
    d.add([leaf(at(x, y), at(x + long, y + d.rng.uniform(-3, 3)), 7) for x, y, long in (
        (240, 700, 26), (274, 660, -20), (238, 610, 22), (277, 570, -18), (236, 530, 20), (280, 490, -22), (240, 450, 18), (280, 420, -16), (180, 410, 14), (340, 400, -14), (214, 330, 12), (300, 300, -12))], '#5a5585', .8)
    d.group('snow')
    for line, thick in (('72,240 120,332 186,430', 13), ('464,200 424,296 356,392', 13), ('40,366 92,352 140,372', 11), ('396,334 450,322 496,344', 11), ('112,130 134,196 184,238', 9), ('420,92 392,154 336,200', 9)):
        line = points(line)
        cap(d, line if line[0].real < line[-1].real else line[::-1], thick, None, 4)
    d.group('lamps')
    for x, y, s in ((96, 364, .56), (446, 328, .6), (150, 224, .5), (384, 172, .5), (258, 130, .46)):
        d.add(d.blob(x, y + 30 * s, 70 * s, 70 * s, 12, 0), d.glow((0, '#ffc878', .65), (1, '#ffb060', 0)))
        paper_lantern(d, x, y, s)
    d.group('foot')
    heap(d, 264, 762, 90, 28)
    frozen(d, ((190, 763, 34), (340, 763, 36)))
    d.stand(264, 766, 130)
    return d


def crystals():
    """Ice that grew while nobody looked."""
    d = Drawing(7, digits=1)
    d.group('ice')
    for x, y, tall, wide, lean in ((80, 236, 130, 44, -.34), (226, 236, 150, 48, .3), (120, 240, 196, 54, -.14), (186, 240, 232, 62, .07), (150, 246, 130, 50, -.02), (262, 244, 84, 34, .42), (44, 244, 70, 30, -.5)):
        up = cmath.rect(1, lean - math.pi / 2)
        side = up * 1j

        def p(t, w):
            return at(x, y) + up * tall * t + side * wide * w
        d.sheet(polygon(p(0, -.42), p(.76, -.5), p(1, -.06), p(.8, .5), p(0, .42)), d.fade('#eafaff', '#9fd3f2', '#6c93dc', x1=.1, x2=.8), d.fade('#ffffff', '#7fb0e6', '#4a62b5', x1=.1, x2=.9), 3, SHADE, 7, .3)
        d.add(polygon(p(0, .1), p(.74, .12), p(1, -.06), p(.8, .5), p(0, .42)), '#5574c9', .35)
        d.add(polygon(p(0, -.42), p(.76, -.5), p(.74, .12), p(0, .1)), '#ffffff', .22)
        d.add(leaf(p(.1, -.26), p(.7, -.32), 6), '#ffffff', .85)
    d.group('foot')
    heap(d, 150, 256, 150, 34)
    frozen(d, ((16, 257, 24), (284, 257, 28)))
    d.stand(150, 260, 260)
    return d


def snowfox():
    """Somebody's hero."""
    d = Drawing(12, digits=1)
    face, rim = d.fade('#ffffff', '#eff1fc', '#b5c0ec', x1=.1, x2=.8), d.fade('#ffffff', '#c9d0f0', '#6f7cc6', x1=.1, x2=.8)
    d.group('tail')
    d.sheet(smooth(points('214,300 270,300 312,260 318,200 290,168 286,214 262,244 220,252')), face, rim, 3.5, SHADE, 8)
    d.group('body')
    d.sheet(smooth(points('62,316 50,250 80,190 140,172 204,190 234,250 220,316 140,326')), face, rim, 3.5, SHADE, 8)
    d.add([d.blob(x, y, 8, 8, 9) for x, y in ((128, 236), (128, 268), (130, 298))], '#4d4a86')
    d.group('arms')
    for line in ('74,220 30,190 4,150', '20,174 2,176', '20,174 22,150', '212,216 258,196 290,150'):
        d.sheet(limb(points(line), [8, 6, 4][:len(points(line))]), *wood(d), 1.6)
    d.group('head')
    d.sheet(smooth(points('76,104 66,30 104,56')), face, rim, 3, SHADE, 5)
    d.sheet(smooth(points('166,52 206,22 204,100')), face, rim, 3, SHADE, 5)
    d.add([smooth(points('82,92 78,52 98,66')), smooth(points('176,64 196,44 196,92'))], '#a9b6e4', .8)
    d.sheet(smooth(points('46,136 70,70 134,50 196,66 224,132 196,178 134,196 74,180')), face, rim, 3.5, SHADE, 8)
    d.add([d.blob(x, 116, 9, 11, 9) for x in (104, 162)], '#3a3570')
    d.add([d.blob(x - 3, 112, 3, 3, 7) for x in (104, 162)], '#ffffff')
    d.sheet(smooth(points('120,140 134,134 148,140 142,152 134,158 126,152')), '#4d4a86', '#2c2a5c', 2)
    d.add(smooth(points('104,158 120,170 134,162 150,170 166,158'), closed=False), 'none', stroke='#4d4a86', stroke_width=5, stroke_linecap='round')
    d.group('scarf')   # knitted by a steady hand
    d.sheet(smooth(points('62,178 100,198 140,202 184,196 214,176 220,196 190,218 140,224 92,220 58,200')), d.fade('#8a6cd0', '#5d4aa8'), d.fade('#c9b5f2', '#3a2f80'), 3, SHADE, 6)
    d.sheet(polygon(at(178, 208), at(206, 200), at(222, 264), at(194, 272)), d.fade('#8a6cd0', '#5d4aa8'), '#3a2f80', 3, SHADE, 5)
    d.add([leaf(at(86 + k * 26, 202 + 8 * math.sin(k)), at(92 + k * 26, 220 + 6 * math.sin(k)), 5) for k in range(5)] + [leaf(at(182 + k * 3, 222 + k * 14), at(212 + k * 3, 216 + k * 14), 5) for k in range(3)], '#fff3d6', .9)
    d.group('lantern')
    d.add(d.blob(290, 190, 70, 70, 12, 0), d.glow((0, '#ffc878', .7), (1, '#ffb060', 0)))
    paper_lantern(d, 288, 152, .62)
    d.group('foot')
    heap(d, 140, 330, 120, 30)
    frozen(d, ((26, 331, 30), (262, 331, 34)))
    d.stand(146, 334, 260)
    return d


def lanterns():
    """They are lit for those who are still on the road: the region's accent."""
    d = Drawing(17, digits=1)
    d.group('glow')
    for x, y, r in ((92, 150, 130), (190, 190, 100), (30, 210, 70)):
        d.add(d.blob(x, y, r, r, 14, 0), d.glow((0, '#ffc878', .6), (.5, '#ffb868', .24), (1, '#ffa850', 0)))
    for name, x, y, s in (('back', 186, 246, 1.), ('tall', 96, 250, 1.46), ('small', 28, 250, .74)):
        d.group(name)

        def p(text):
            return [at(x, y) + q * s for q in points(text)]
        for k in (-26, 26):
            d.add(limb([*p(f'{k},0'), *p(f'{k * .9},-94')], [5 * s, 5 * s]), '#6b4652', stroke='#3a2440', stroke_width=1.6)
        body = smooth(p('-30,-10 -34,-50 -28,-92 28,-92 34,-50 30,-10'), pull=.1)
        d.add(body, d.glow((0, '#fffbe0', 1), (.4, '#ffc465', 1), (1, '#f2702e', 1), y=.6, r=.66), stroke=d.fade(*LANTERN[1]), stroke_width=round(3.5 * s, 1))
        d.add([Path([('M', p(f'-32,{k}')[0]), ('C', *p(f'-16,{k + 5} 16,{k + 5} 32,{k}'))]) for k in (-30, -52, -74)], 'none', .45, stroke='#b8482a', stroke_width=round(2.4 * s, 1))
        star = [at(x, y - 48 * s) + cmath.rect((13 if i % 2 == 0 else 5) * s, i * math.pi / 6 - math.pi / 2) for i in range(12)]
        d.add(polygon(*star), '#b8482a', .55)
        for top, low, w in ((-104, -90, 36), (-12, 2, 36)):
            d.add(smooth(p(f'{-w},{top} {w},{top} {w + 3},{low} {-w - 3},{low}'), pull=.05), d.fade('#94696a', '#5d4566'), stroke='#33264a', stroke_width=round(2 * s, 1))
        d.add(polygon(*p('-44,-102 -14,-130 14,-130 44,-102')), d.fade('#94696a', '#5d4566'), stroke='#33264a', stroke_width=round(2 * s, 1))
        cap(d, p('-46,-104 -16,-131 16,-131 46,-104'), 17 * s, 5, 5)
    d.group('foot')
    heap(d, 110, 258, 130, 26)
    frozen(d, ((60, 259, 24), (230, 259, 28)))
    d.stand(108, 262, 230)
    return d


def lantern():
    d = Drawing(19, digits=1)
    face, rim = wood(d)
    d.group('post')
    d.sheet(smooth(points('60,438 66,380 60,300 66,200 60,110 66,40 86,30 100,44 100,110 96,200 100,300 104,380 110,438')), face, rim)
    d.sheet(limb(points('92,150 130,118 152,74'), [12, 11, 9]), face, rim, 2.5)
    d.sheet(limb(points('60,74 130,66 214,72'), [18, 16, 13]), face, rim, 2.5, INK, 6)
    grain(d, ((76, 410, -2, 90), (90, 290, 2, 90), (76, 200, 0, 70)), '#33264a')
    cap(d, points('50,66 130,58 222,66'), 22, 7)
    cap(d, points('62,36 84,28 104,40'), 16, 2)
    icicles(d, ((120, 80, 22), (140, 80, 32), (160, 80, 20)))
    d.group('glow')
    d.add(d.blob(200, 146, 118, 118, 14, 0), d.glow((0, '#ffc878', .75), (.4, '#ffb868', .32), (1, '#ffa850', 0)))
    d.group('lamp')
    paper_lantern(d, 200, 80, 1.1)
    d.group('foot')
    heap(d, 84, 444, 66, 26)
    frozen(d, ((30, 445, 30), (140, 445, 34)))
    d.stand(84, 448, 80)
    return d


def signpost():
    d = Drawing(27, digits=1)
    face, rim = wood(d)
    d.group('post')
    d.sheet(smooth(points('128,388 134,300 126,200 132,110 136,52 152,44 166,54 168,120 162,200 172,300 178,388 152,384')), face, rim)
    d.group('boards')
    for outline in ('46,100 52,74 130,78 226,70 272,102 232,138 130,132 50,138 54,118', '258,176 252,198 258,224 170,226 76,230 34,200 74,170 160,174'):
        d.sheet(smooth(points(outline), pull=.05), d.fade('#d9aa8c', '#94696a', '#5d4566', x1=.1, x2=.9), d.fade('#fff0dc', '#85605f', '#33264a', x1=.1, x2=.9), 3.5, INK, 9, .4)
    grain(d, ((70, 116, 70, 2), (150, 92, 60, -2), (170, 128, 50, 2), (96, 186, 66, 0), (120, 218, 80, 0)), '#5d4566', 4)
    d.group('carvings')   # a snowflake on one, a skate on the other
    d.add([Path([('M', at(204, 106) - cmath.rect(17, a)), ('L', at(204, 106) + cmath.rect(17, a))]) for a in (math.pi / 2, math.pi / 6, -math.pi / 6)], 'none', stroke='#3f2f50', stroke_width=5, stroke_linecap='round')
    d.add([d.blob((at(204, 106) + cmath.rect(13, i * math.pi / 3 + math.pi / 6)).real, (at(204, 106) + cmath.rect(13, i * math.pi / 3 + math.pi / 6)).imag, 4, 4, 6) for i in range(6)], '#3f2f50')
    d.add(smooth(points('84,182 98,180 100,194 118,200 118,206 82,206')), '#3f2f50')
    d.add(Path([('M', at(78, 214)), ('L', at(114, 214)), ('C', at(124, 214), at(126, 208), at(124, 202))]), 'none', stroke='#3f2f50', stroke_width=4.5, stroke_linecap='round')
    cap(d, points('52,76 130,78 226,70 256,88'), 22, 8)
    cap(d, points('60,172 130,172 170,174 252,176'), 20, 8)
    d.group('bird')
    d.sheet(smooth(points('132,40 122,22 130,6 148,0 164,6 174,22 194,30 206,26 194,42 168,50 146,48')), d.fade('#a5d3ee', '#5f86cc', '#42579f'), d.fade('#eaf8ff', '#33467f'), 2.5)
    d.add(smooth(points('130,38 126,22 138,20 152,32 156,48 142,47')), '#fff3e0')
    d.add(smooth(points('124,18 112,21 124,25')), '#f0c05a')
    d.add(d.blob(137, 15, 4, 4.4, 8), '#2c2433')
    d.add(d.blob(135.8, 13.6, 1.4, 1.4, 7), '#ffffff')
    cap(d, points('134,4 148,-1 162,5'), 7, 2, 2)
    d.group('foot')
    heap(d, 152, 394, 70, 28)
    frozen(d, ((92, 395, 34), (214, 395, 36)))
    d.stand(152, 398, 90)
    return d


def bush():
    d = Drawing(3, digits=1)
    d.group('leaves')
    d.cushion(96, 164, 82, 62, [0, 1], FIR, 24, .9)
    for x, y, rx, ry, tiers, size, under in ((232, 164, 76, 58, [0, 1], 24, .9), (160, 130, 98, 78, [0, 1, 2], 26, .9)):
        d.cushion(x, y, rx, ry, tiers, FIR, size, under, SHADE)
    cap(d, points('88,100 120,68 160,56 204,70 236,106'), 44, 7)
    cap(d, points('24,158 56,130 92,128'), 30, 4)
    cap(d, points('232,134 266,134 296,164'), 30, 4)
    berries = ((120, 150), (134, 166), (112, 172), (206, 160), (218, 176), (196, 178), (70, 192), (250, 194))
    d.add([d.blob(x + 1.5, y + 3, 7, 7, 8) for x, y in berries], '#1b2f5c', .4)
    d.add([d.blob(x, y, 7, 7, 8) for x, y in berries], d.fade('#c9b5f2', '#7d62c6'), stroke='#4a3a90', stroke_width=1.5)
    d.add([d.blob(x - 2, y - 2, 2, 2, 6) for x, y in berries], '#ffffff', .9)
    d.group('foot')
    heap(d, 160, 236, 150, 22)
    frozen(d, ((30, 237, 30), (290, 237, 34)))
    d.stand(160, 240, 300)
    return d


def sledge():
    """Wood for the week, and a cat who will not get off."""
    d = Drawing(33, digits=1)
    face, rim = wood(d)
    d.group('logs')
    for x, y, r in ((92, 128, 30), (150, 130, 32), (210, 130, 30), (120, 82, 30), (182, 82, 31)):
        d.sheet(limb([at(x, y), at(x + 74, y - 18)], [r * 1.9, r * 1.8]), face, rim, 3, INK, 6)
        d.sheet(d.blob(x, y, r, r, 14, .03), '#85605f', rim, 3)
        d.add(d.blob(x - 1, y - 1, r * .84, r * .84, 14, .03), d.fade('#ffe9cf', '#d9ad90'))
        d.add([d.blob(x - 1, y, r * t, r * t, 10, .03) for t in (.6, .34)], 'none', stroke='#b58672', stroke_width=2.6)
    cap(d, points('116,52 150,46 212,44 258,58'), 28, 6)
    d.group('cat')
    d.sheet(smooth(points('176,36 172,8 196,-10 236,-8 262,8 270,34 240,44 200,44')), d.fade('#8f8fc4', '#5a5a9c', '#3f3d7d'), d.fade('#dcdcf6', '#2c2a5c'), 3, SHADE, 5)
    d.sheet(smooth(points('160,10 156,-22 174,-12 190,-14 206,-26 208,6 190,22 170,20')), d.fade('#9a9acc', '#5a5a9c'), d.fade('#dcdcf6', '#2c2a5c'), 3, SHADE, 4)
    d.add([smooth(points(t), closed=False) for t in ('168,2 173,5 178,2', '188,2 193,5 198,2', '178,11 183,14 188,11')], 'none', stroke='#23214d', stroke_width=3, stroke_linecap='round')
    d.add(limb(points('262,28 250,44 220,46 200,40'), [11, 11, 10, 5]), '#5a5a9c', stroke='#2c2a5c', stroke_width=2.5)
    d.group('runners')
    d.sheet(limb(points('40,166 180,164 330,160'), [15, 15, 14]), face, rim, 2.5, INK, 5)
    for x in (90, 180, 276):
        d.sheet(limb([at(x, 164), at(x - 4, 204)], [13, 12]), face, rim, 2.5)
    d.sheet(limb(points('28,206 180,210 320,206 368,186 378,150 356,130'), [12, 13, 13, 12, 11, 9]), face, rim, 2.5, SHADE, 6)
    d.add(smooth(points('356,132 400,150 420,196 410,214'), closed=False), 'none', stroke='#7d5a6a', stroke_width=6)
    d.add(smooth(points('356,132 400,150 420,196 410,214'), closed=False), 'none', stroke='#f0d59a', stroke_width=3)
    d.group('foot')
    heap(d, 120, 222, 110, 16)
    frozen(d, ((16, 223, 28), (250, 223, 26), (390, 223, 30)))
    d.stand(200, 226, 350)
    return d


def reeds():
    d = Drawing(34, digits=1)
    d.group('blades')
    for count, tall, spread, colour in ((9, 190, 140, '#5a70bc'), (8, 160, 124, '#8298d6'), (7, 126, 104, '#b3c5ee'), (5, 96, 76, '#f6f9ff')):
        d.add(d.tuft(170, 218, tall, spread, count, 11), colour)
    d.group('heads')   # each with a cap of its own
    for x, y, lean in ((80, 50, -.2), (150, 16, -.05), (226, 30, .1), (290, 76, .26)):
        d.add(limb([at(170, 216), at((170 + x) / 2 + lean * 20, 130), at(x, y + 40)], [6, 5, 4]), '#94696a')
        d.sheet(limb([at(x - lean * 6, y + 46), at(x + lean * 8, y)], [16, 15]), *wood(d), 2.5, SHADE, 5)
        cap(d, [at(x - 9, y + 2), at(x, y - 5), at(x + 9, y + 2)], 10, 2, 3)
    d.group('foot')
    heap(d, 170, 224, 90, 18)
    d.stand(170, 228, 180)
    return d


# ==================================================================== front leaves: they pass close to the eye, dark, with a lit edge

FRONT = [(('#2c3f80', '#171f55'), ('#5f7cc9', '#243470', '#10174a')), (('#3f5a9f', '#243270'), ('#9ab4ec', '#34488c', '#1a2560')), (('#6585c9', '#3a4f96'), ('#e3eefc', '#5672b8', '#2c3c80'))]


def bough(d, spine, long, tiers, width):
    """A branch of a fir: needles in pairs along it, snow on top."""
    path = sampled(smooth(spine, closed=False), 9)
    for tier, reach in tiers:
        needles = []
        for i in range(2, len(path) - 1):
            unit = path[i + 1] - path[i - 1]
            unit /= abs(unit)
            small = long * reach * (1 - .5 * i / len(path)) * d.rng.uniform(.85, 1.15)
            needles += [leaf(path[i], path[i] + (unit * .8 + unit * 1j * side) * small * .7 + 1j * small * .2, small * .2, side * .06) for side in (-1, 1)]
        needles.append(leaf(path[-1], path[-1] + (path[-1] - path[-3]) / abs(path[-1] - path[-3]) * long * .7, long * .16))
        d.add([p.moved(5, 8) for p in needles], NIGHT, .3)
        d.add(needles, FRONT[tier][0][0], stroke=FRONT[tier][1][0], stroke_width=1.4)
    d.add(limb(spine, [width * (1 - .75 * i / (len(spine) - 1)) for i in range(len(spine))]), '#4d3a55', stroke='#1f1a40', stroke_width=2)


def front_fir():
    """Hangs from the upper edge of the view."""
    d = Drawing(6)
    d.group('boughs')
    for line, long, tiers, width in (('600,-30 560,60 500,150', 66, ((0, 1.), (1, .7)), 12), ('640,0 540,30 420,60 330,140', 74, ((0, 1.), (1, .72)), 16), ('620,-30 480,-6 330,20 200,80 110,160', 80, ((0, 1.), (1, .8), (2, .5)), 20)):
        bough(d, points(line), long, tiers, width)
    cap(d, points('150,112 220,60 330,8 440,-14'), 22, 9, 8)
    cap(d, points('360,104 420,52 500,30'), 18, 5, 8)
    d.group('cones')
    for x, y, s in ((262, 84, 1.), (300, 74, .86), (452, 96, .9)):
        d.sheet(smooth([at(x, y) + q * s for q in points('0,-4 17,10 21,34 12,58 0,70 -12,58 -21,34 -17,10')]), d.fade('#94696a', '#4d3a55'), d.fade('#e9c0a0', '#2c2048'), 2.5, NIGHT, 6)
        d.add([Path([('M', at(x - 16 * s, y + (12 + k * 12) * s)), ('C', at(x - 8 * s, y + (24 + k * 12) * s), at(x + 8 * s, y + (24 + k * 12) * s), at(x + 16 * s, y + (12 + k * 12) * s))]) for k in range(4)], 'none', .7, stroke='#2c2048', stroke_width=3)
        cap(d, [at(x - 12 * s, y + 5), at(x, y), at(x + 12 * s, y + 5)], 10 * s, 2, 3)
    d.width, d.height = 620, 280
    return d


def front_frost():
    """Ferns of ice."""
    d = Drawing(3)
    d.group('fronds')
    fern_fronds(d, at(150, 430), .08, (
            ('20,150', 60, 46, 14, '#34488c', '#243270', '#6c86cc'), ('320,120', 90, 50, 15, '#34488c', '#243270', '#6c86cc'), ('180,70', 30, 50, 15, '#5672b8', '#3a4f96', '#b3c9f2'),
            ('440,250', 150, 52, 16, '#8fabe3', '#5672b8', '#ffffff'), ('-60,250', 130, 48, 14, '#5672b8', '#3a4f96', '#b3c9f2'), ('380,370', 130, 44, 14, '#6c86cc', '#3f5a9f', '#dce8fb')), NIGHT, (6, 10), .35)
    d.stand(150, 420, 0)
    return d


def front_holly():
    d = Drawing(3)

    def holly(foot, tip, tier, width):
        """A stiff leaf with thorns."""
        along = tip - foot
        side = along * 1j / abs(along)

        def p(t, out):
            return foot + along * t + side * width * out
        right = [(.16, .3), (.26, .62), (.36, .34), (.48, .72), (.58, .36), (.7, .56), (.8, .24), (1, 0)]
        left = [(.8, -.24), (.7, -.56), (.58, -.36), (.48, -.72), (.36, -.34), (.26, -.62), (.16, -.3)]
        path, here = Path([('M', foot)]), foot
        for i, (t, w) in enumerate([*right, *left, (0, 0)]):
            end = p(t, w)
            mid = (here + end) / 2 + (foot + along * ((t + .1) / 1.2) - (here + end) / 2) * .16
            path.append(('C', here + (mid - here) * .8, end + (mid - end) * .8, end))
            here = end
        path.append(('Z',))
        face, rim = FRONT[tier]
        d.sheet(path, d.fade(*face, x1=.2, x2=.7), d.fade(*rim, x1=.2), 3.5, NIGHT, 10, .42)
        d.add(limb([p(0, 0), p(.5, .02), p(.94, 0)], [width * .08, width * .06, 2]), ('#5f7cc9', '#9ab4ec', '#ffffff')[tier], .8)
        d.add([leaf(p(t, 0), p(t + .1, s * .44), width * .05) for t in (.2, .42, .62) for s in (-1, 1)], ('#5f7cc9', '#9ab4ec', '#ffffff')[tier], .5)
    d.group('leaves')
    for fx, fy, x, y, tier, width in ((280, 380, 150, 90, 0, 104), (290, 380, 410, 80, 0, 104), (280, 380, 280, 50, 0, 104), (270, 390, 50, 190, 0, 100), (300, 390, 520, 180, 0, 100), (280, 390, 110, 180, 1, 110), (290, 390, 456, 176, 1, 110),
                                      (284, 390, 222, 130, 1, 110), (290, 390, 352, 134, 1, 110), (270, 400, 20, 300, 1, 96), (300, 400, 548, 296, 1, 96), (276, 400, 128, 270, 2, 100), (300, 400, 444, 268, 2, 100), (288, 400, 286, 220, 2, 104)):
        holly(at(fx, fy), at(x, y), tier, width)
    d.group('berries')
    spots = ((250, 300, 19), (286, 284, 21), (322, 302, 19), (268, 326, 18), (306, 326, 18))
    d.add([d.blob(x + 4, y + 7, r, r, 10) for x, y, r in spots], NIGHT, .45)
    for x, y, r in spots:
        d.add(d.blob(x, y, r, r, 12, .02), d.glow('#d9c6fb', '#9a7fdc', '#5d4aa8', x=.35, y=.3, r=.8), stroke='#332a78', stroke_width=2.5)
        d.add(d.blob(x - r * .34, y - r * .36, r * .24, r * .2, 7), '#ffffff', .9)
    cap(d, points('100,196 130,160 170,152'), 18, 4)
    cap(d, points('380,146 424,150 462,184'), 18, 4)
    cap(d, points('250,96 282,62 316,92'), 17, 3)
    d.stand(285, 370, 0)
    return d


def build():
    publish('snow', sky, far, near, ground, verge_far, verge_near, tuft, flowers,
            home_clock, home_igloo, tree_fir, tree_birch, crystals, snowfox, lanterns, lantern, signpost, bush, sledge, reeds, front_frost, front_holly, front_fir,
            light=sunlight(('#ffe3c0', '#f6cfd0', '#e3c3e0', '#d0bce8'), ('#fff0d8', '#f3dcea', '#d9cdf0'), .5),
            lamplight=lamplight('#ffe9d0', '#ffd6d0', '#ffc8dc'), shadow=shadow('#2c3078'), cloud_shade=cloud_shade('#2c3078'))
