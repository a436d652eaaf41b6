"""What the places share: wood, moss, grass, lamps, ferns, the light over the view and the shadow on the ground."""
import cmath
import math
import random

from art.lib.scenery import Drawing, Path, at, box, leaf, limb, points, polygon, sampled, smooth

INK = '#2a1a22'   # shadows on wood


def publish(place, *pieces, **drawings):
    """Outputs content/art/places/<place>/<name>.svg for each function in `pieces` and each named drawing."""
    for name, drawing in {**{piece.__name__: piece() for piece in pieces}, **drawings}.items():
        drawing.write(f'art/places/{place}/{name}')


def treetops(d, kit, shade):
    """Closes a wood whose crowns reach row 0 with a row of rounded tops, which a low camera sees against the sky."""
    d.grow_up(170)
    rng, d.rng = d.rng, random.Random(2)
    for i in range(9):
        d.cushion((i + d.rng.uniform(.4, .6)) * d.width / 9, d.rng.uniform(-26, -6), 170, d.rng.uniform(76, 112), [0, 1], kit, 60, .5, shade, 8)
    d.rng = rng


def wood(d, old=False):
    face = ('#a67a52', '#74503a', '#46302e') if old else ('#c08d5a', '#8a5d3c', '#56362f')
    return d.fade(*face, x1=0, x2=1, y2=.1), d.fade('#f0c78a', '#8a5d3c', '#38222a', x1=0, x2=1, y2=.15)


def grain(d, lines, colour='#4c2f2b', width=5):
    """Cracks in bark: foot x, foot y, lean, height."""
    d.add([leaf(at(x, y), at(x + lean, y - tall), width, .03) for x, y, lean, tall in lines], colour, .5)


def moss(d, outline, size=13, tier=(('#8bbf5b', '#4d9453'), ('#d2e87f', '#6fae58', '#327749')), shade='#12382f'):
    face, rim = tier
    d.sheet(d.leafy(points(outline), size, size * .5, .6), d.fade(*face, x1=.2, x2=.7), d.fade(*rim, x1=.2), 2, shade, 4)


def grass(d, spots, dark='#4c8c4b', light='#86b652'):
    for small, colour in ((1, dark), (.78, light)):
        d.add([d.tuft(x, y, tall * small, tall * .62, 6 if tall > 30 else 5) for x, y, tall in spots], colour)


def sprigs(d, x, y, rx, ry, count, size, colour):
    """Small fans of leaves that catch the light."""
    out = []
    for i in range(count):
        a, r = math.pi * (1.02 + .62 * (i + d.rng.uniform(.2, .8)) / count), d.rng.uniform(.35, .95)
        foot, turn = at(x + math.cos(a) * rx * r, y + math.sin(a) * ry * r), d.rng.uniform(.5, 1.4)
        out += [leaf(foot, foot + cmath.rect(size * (1 if side else 1.25), turn + side), size * .36) for side in (-.75, 0, .75)]
    d.add(out, colour, .75)


def lamp(d, x, y, size):
    """A brass lantern that hangs from a point."""
    def p(text):
        return [at(x, y) + q * size for q in points(text)]
    brass = d.fade('#ffe2a0', '#c98f3f', '#7d4f2c', x1=0, x2=1, y2=.2)
    d.add(smooth(p('-7,0 0,-7 7,0 0,7')), 'none', stroke='#9b6a35', stroke_width=round(4 * size, 1))
    a, b, c, e = p('-24,26 -22,92 22,92 24,26')
    glass = Path([('M', a), ('C', *p('-40,50 -36,74'), b), ('L', c), ('C', *p('36,74 40,50'), e), ('Z',)])
    d.add(glass, d.glow((0, '#fffdf0', 1), (.45, '#ffe68c', 1), (1, '#f3a53c', 1), y=.6, r=.6))
    d.add(Path([('M', p('0,40')[0]), ('C', *p('14,58 13,76 0,80')), ('C', *p('-13,76 -12,60 0,40')), ('Z',)]), '#fffef2')
    d.add(glass, 'none', stroke=brass, stroke_width=round(5 * size, 1))
    for k in (-9, 9):
        d.add(Path([('M', p(f'{k},26')[0]), ('C', *p(f'{k * 1.9},50 {k * 1.7},74 {k},92'))]), 'none', stroke='#a66f35', stroke_width=round(3 * size, 1))
    d.add(Path([('M', p('-34,28')[0]), ('C', *p('-24,10 -10,6 0,6')), ('C', *p('10,6 24,10 34,28')), ('C', *p('14,34 -14,34 -34,28')), ('Z',)]),
          brass, stroke='#6b4229', stroke_width=round(2 * size, 1))
    d.add(Path([('M', p('-27,90')[0]), ('C', *p('-12,96 12,96 27,90')), ('L', p('24,101')[0]), ('C', *p('10,106 -10,106 -24,101')), ('Z',)]),
          brass, stroke='#6b4229', stroke_width=round(2 * size, 1))


def arch(x, y, w, h):
    """A door with a rounded top: the middle of its foot, half its width, its height."""
    return Path([('M', at(x - w, y)), ('L', at(x - w, y - h + w * .9)), ('C', at(x - w, y - h - w * .25), at(x + w, y - h - w * .25), at(x + w, y - h + w * .9)),
                 ('L', at(x + w, y)), ('Z',)])


def window(d, x, y, s):
    """A lit round window with its sill."""
    d.add(d.blob(x, y, 32 * s, 32 * s, 14, 0), d.fade('#d19a5c', '#6b4434'))
    d.add(d.blob(x, y, 24 * s, 24 * s, 14, 0), '#5a3427')
    d.add(d.blob(x, y, 22 * s, 22 * s, 14, 0), d.glow('#fffbe0', '#ffdc7e', '#f0a440'))
    d.add([box(x - 2 * s, y - 23 * s, x + 2 * s, y + 23 * s), box(x - 23 * s, y - 2 * s, x + 23 * s, y + 2 * s)], '#7a4c36')
    if s > .6:
        d.add(polygon(at(x - 36 * s, y + 30 * s), at(x + 36 * s, y + 30 * s), at(x + 32 * s, y + 40 * s), at(x - 32 * s, y + 40 * s)), '#9a6a42',
              stroke='#5d3a30', stroke_width=2)


def frond(d, foot, tip, lift, width, count):
    """Upper leaflets, lower leaflets and rib of a fern leaf that rises and then bows to its tip."""
    top = (foot + tip) / 2 - 1j * lift

    def along(t):
        return foot * (1 - t) ** 2 + top * 2 * t * (1 - t) + tip * t * t
    upper, lower = [], []
    for i in range(count):
        t = .14 + .84 * i / count
        p, unit = along(t), along(min(1, t + .05)) - along(t - .05)
        unit /= abs(unit)
        reach = width * math.sin(math.pi * (.18 + .8 * t)) ** .8 * d.rng.uniform(.9, 1.1)
        side = unit * (-1j if unit.real > 0 else 1j)
        upper.append(leaf(p, p + (side + unit * .55) * reach, reach * .3, .08))
        lower.append(leaf(p, p + (-side + unit * .55) * reach, reach * .3, -.08))
    upper.append(leaf(along(.95), tip + (tip - along(.9)) * .5, width * .16))
    return upper, lower, limb([along(i / 6) for i in range(7)], [width * .09 * (1 - i / 7.5) for i in range(7)])


def oats(d, foot, tip, lift, wide, stalk, dark_, lit, shade='#0f3f49'):
    """A stalk of grass that bows under its grains."""
    top = (foot + tip) / 2 - 1j * lift

    def along(t):
        return foot * (1 - t) ** 2 + top * 2 * t * (1 - t) + tip * t * t
    d.add(limb([along(i / 6) for i in range(7)], [wide * (1 - i / 8) for i in range(7)]), stalk)
    dark, light_ = [], []
    for i in range(9):
        t = .52 + .48 * i / 9
        p, unit = along(t), along(min(1, t + .03)) - along(t - .03)
        unit /= abs(unit)
        for side in (-1, 1):
            end = p + (unit * 1j * side * .8 + unit * .5 + .5j) * wide * (5.2 - 2.2 * i / 9)
            (dark if side * unit.real > 0 else light_).append(leaf(p, end, wide * 1.5, side * .12))
    light_.append(leaf(along(.98), tip + (tip - along(.92)) * .8, wide * 1.5))
    d.add([p.moved(2, 4) for p in dark + light_], shade, .22)
    d.add(dark, dark_)
    d.add(light_, lit)


def plumed_grass(seed, layers, width, plumes, stalk, *colours):
    """A prop of tall grass. Layers are (count, height, spread, colour) from the back; plumes are (x, y, lift) in the colours of oats()."""
    d = Drawing(seed, digits=1)
    d.group('blades')
    for count, tall, spread, colour in layers:
        d.add(d.tuft(170, 218, tall, spread, count, width), colour)
    d.group('plumes')
    for x, y, lift in plumes:
        oats(d, at(170, 216), at(x, y), lift, stalk, *colours)
    d.stand(170, 220, 170)
    return d


def fern_fronds(d, foot, lean, fronds, shade, drop, strength):
    """Fronds from one foot: (tip, lift, width, leaflets, upper colour, lower colour, rib colour), from the back."""
    for tip, lift, width, count, upper, lower, rib in fronds:
        tip = points(tip)[0]
        up, low, stalk = frond(d, foot + (tip.real - foot.real) * lean, tip, lift, width, count)
        d.add([p.moved(*drop) for p in up + low], shade, strength)
        d.add(low, lower)
        d.add(up, upper)
        d.add(stalk, rib)


def sagging(a, b, depth):
    """A string between two points, as a function from 0..1 to a point on it; it hangs a quarter of `depth` below the straight line."""
    return lambda t: a + (b - a) * t + depth * 1j * t * (1 - t)


# ==================================================================== light

def sunlight(sun=('#ffe48c', '#ffd06a', '#ffc45c', '#ffbc50'), shafts=('#ffe9a0', '#ffdb84', '#ffd070'), strong=1.):
    """Lies over the whole view, added to what is below."""
    d = Drawing(0, 720, 1280)
    d.group('sun')
    d.add(box(0, 0, 720, 1280), d.glow((0, sun[0], .62), (.3, sun[1], .3), (.65, sun[2], .1), (1, sun[3], 0), x=70, y=60, r=760, page=True))
    d.group('shafts')
    for a, b, c, e, low, strength in ((40, 140, 250, 480, 860, .5), (70, 112, 330, 430, 980, .5), (180, 250, 500, 670, 820, .45), (200, 226, 560, 630, 940, .5),
                                      (310, 340, 720, 800, 760, .4), (-60, 0, 40, 180, 900, .45)):
        d.add(polygon(at(a, -10), at(b, -10), at(e, low), at(c, low)),
              d.fade((0, shafts[0], .56), (.45, shafts[1], .24), (1, shafts[2], 0), x1=(a + b) / 2, y1=0, x2=(c + e) / 2, y2=low, page=True), strength * strong)
    return d


def lamplight(near='#ffc368', middle='#ffa850', far='#ff9440'):
    """A pool of warm light for the ground below a lamp."""
    d = Drawing(1, 600, 386)
    d.group('glow')
    d.add(d.blob(300, 193, 298, 191, 12, 0), d.glow((0, near, .24), (.45, middle, .12), (1, far, 0)))
    return d


def shadow(colour='#24322c'):
    """For the ground below whatever stands."""
    d = Drawing(1, 400, 150)
    d.group('shadow')
    d.add(Path([('M', at(10, 75)), *(('C', *points(curve)) for curve in ('10,30 120,8 220,14', '320,18 392,44 392,78', '392,120 300,142 200,140', '90,140 10,120 10,75')),
                ('Z',)]), d.glow((0, colour, .56), (.55, colour, .34), (1, colour, 0)))
    return d


def cloud_shade(colour='#1f4a5c'):
    """The shadow of a cloud on the ground."""
    d = Drawing(1, 1200, 460)
    d.group('shade')
    for x, y, rx, ry in ((600, 230, 590, 220), (380, 200, 360, 180), (800, 260, 380, 190)):
        d.add(d.blob(x, y, rx, ry, 12, 0), d.glow((0, colour, .13), (.6, colour, .1), (1, colour, 0)))
    return d


# ==================================================================== air

def clouds(d, spots, near, behind):
    """Rows of puffs with a soft foot: (x, y, size), each before a wider one."""
    for x, y, size in spots:
        for paint, lower, wide in ((behind, 34, 1.25), (near, 0, 1)):
            row = [at(x + (i / 6 - .5) * 330 * size * wide, y + lower - abs(math.sin(math.pi * i / 6)) ** .8 * 56 * size * d.rng.uniform(.8, 1.15))
                   for i in range(7)]
            cloud = Path([('M', row[0])])
            for a, b in zip(row, row[1:]):
                up = -1j * abs(b - a) * .72
                cloud.append(('C', a + up - (b - a) * .05, b + up + (b - a) * .05, b))
            cloud += [('C', row[-1] + at(-20, 30) * size, row[0] + at(20, 30) * size, row[0]), ('Z',)]
            d.add(cloud, paint)


def billow(d, x, y, wide, tall, puffs, foot=.25):
    """The outline of a heaped cloud: round puffs along a dome, a flat foot."""
    row = []
    for i in range(puffs + 1):
        a = math.pi * (1 - i / puffs)
        row.append(at(x + math.cos(a) * wide * d.rng.uniform(.9, 1.08), y - math.sin(a) ** .8 * tall * d.rng.uniform(.82, 1.12)))
    cloud = Path([('M', row[0])])
    for a, b in zip(row, row[1:]):
        along = b - a
        out = along * -1j * d.rng.uniform(.55, .8)
        cloud.append(('C', a + out - along * .12, b + out + along * .12, b))
    low = at(0, tall * foot)
    cloud += [('C', row[-1] + low + at(-wide * .1, 0), row[0] + low + at(wide * .1, 0), row[0]), ('Z',)]
    return cloud


# ==================================================================== rock and water

def strata(d, outline, gap, thick=5., long=(.2, .6), lean=4.):
    """Layers of a rock: thin strokes between its sides, from a row below the top to the foot."""
    line = sampled(smooth(outline, pull=.1), 8)
    line.append(line[0])
    ys = [p.imag for p in line]
    out, y = [], min(ys) + gap
    while y < max(ys) - gap * .4:
        sides = sorted(a.real + (b.real - a.real) * (y - a.imag) / (b.imag - a.imag) for a, b in zip(line, line[1:]) if (a.imag <= y) != (b.imag <= y))
        for left, right in zip(sides[::2], sides[1::2]):
            wide = right - left - 8
            if wide > 26:
                start = left + 4 + wide * d.rng.uniform(0, .55)
                end = min(right - 4, start + wide * d.rng.uniform(*long))
                out.append(leaf(at(start, y), at(end, y + d.rng.uniform(-lean, lean)), thick * d.rng.uniform(.7, 1.2), d.rng.uniform(-.03, .03)))
        y += gap * d.rng.uniform(.7, 1.3)
    return out


def sunnet(d, top, low, wide, tall):
    """The net of light on the bottom of clear water: the edges of uneven cells."""
    columns, rows = round(d.width / wide), round((low - top) / tall)
    knots = [[at((c + (r % 2) / 2) * d.width / columns + d.rng.uniform(-.22, .22) * wide, top + r * tall + d.rng.uniform(-.2, .2) * tall + (tall * .32 if c % 2 else 0))
              for c in range(columns)] for r in range(rows)]

    def knot(r, c):
        return knots[r][c % columns] + c // columns * d.width
    out = []
    for r in range(rows):
        for c in range(columns):
            ends = [knot(r, c + 1)]
            if r + 1 < rows and c % 2:
                ends.append(knot(r + 1, c + r % 2))
            for end in ends:
                if d.rng.random() < .86:
                    a = knot(r, c)
                    out.append(leaf(a, end, d.rng.uniform(3, 6.5), d.rng.uniform(-.13, .13)))
    return out


def bands(outline, rows, sag=6., pull=.1):
    """Coloured layers of a rock: for each (top, low) what lies between two rows of the outline."""
    line = sampled(smooth(outline, pull=pull), 10)
    line.append(line[0])

    def sides(y):
        xs = [a.real + (b.real - a.real) * (y - a.imag) / (b.imag - a.imag) for a, b in zip(line, line[1:]) if (a.imag <= y) != (b.imag <= y)]
        return (min(xs) + 1.5, max(xs) - 1.5) if len(xs) > 1 else None
    out = []
    for top, low in rows:
        ends = [(top + (low - top) * i / 4, sides(top + (low - top) * i / 4)) for i in range(5)]
        ends = [(y, *side) for y, side in ends if side]
        if len(ends) < 2:
            continue
        (y0, a, b), (y1, c, e) = ends[0], ends[-1]
        path = Path([('M', at(a, y0)), ('C', at(a + (b - a) * .3, y0 + sag), at(a + (b - a) * .7, y0 - sag * .4), at(b, y0))])
        path += [('L', at(right, y)) for y, _, right in ends[1:]]
        path.append(('C', at(c + (e - c) * .7, y1 + sag * .3), at(c + (e - c) * .3, y1 + sag * 1.2), at(c, y1)))
        path += [('L', at(left, y)) for y, left, _ in ends[-2:0:-1]]
        path.append(('Z',))
        out.append(path)
    return out
