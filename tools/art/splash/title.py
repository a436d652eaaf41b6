"""Draws the game's name in letters of its own: content/art/splash/title.svg."""
import cmath
import math

from art.lib.scenery import Drawing, Path, at, join, leaf, limb, points, sampled, smooth

INK, SHADOW = '#3a1430', '#120c2c'
FOX = [(('#e2602a', '#a8341f'), ('#ffb45c', '#c9481f', '#6b1f1a')), (('#f58a35', '#d2502a'), ('#ffd48a', '#e8702a', '#7a2a1c'))]


# ==================================================================== letters: 100 high, they stand on 0

def stem(a, b, wide=20., flare=1.34, end=None):
    """A stroke that swells towards its ends, as a broad pen or a chisel leaves it."""
    along = b - a
    side = along * 1j / abs(along)
    first, last = wide * flare / 2, (end or wide * flare) / 2
    waist = wide / 2
    return Path([('M', a + side * first), ('C', a + side * waist + along * .2, b + side * min(waist, last) - along * .2, b + side * last),
                 ('C', b + side * last * .4 + along * .024, b - side * last * .4 + along * .024, b - side * last),
                 ('C', b - side * min(waist, last) - along * .2, a - side * waist + along * .2, a - side * first),
                 ('C', a - side * first * .4 - along * .024, a + side * first * .4 - along * .024, a + side * first), ('Z',)])


def ring(x, y, rx, ry, inner_x, inner_y):
    """Thick at its sides, thin above and below, with a hole."""
    def oval(a, b, way):
        return smooth([at(x + math.cos(t) * a, y + math.sin(t) * b) for t in (way * i * math.tau / 12 for i in range(12))])
    return Path([*oval(rx, ry, 1), *oval(inner_x, inner_y, -1)])


def thorn(x, y, turn, long=15.):
    foot = at(x, y)
    return leaf(foot - cmath.rect(4, turn), foot + cmath.rect(long, turn), 11, .08)


GLYPHS = {   # width, strokes
    'T': (74, lambda: [stem(at(37, -96), at(37, 0)), stem(at(0, -91), at(74, -91), 17, 1.5), thorn(46, -40, -.3)]),
    'H': (80, lambda: [stem(at(14, -100), at(14, 0)), stem(at(66, -100), at(66, 0)), stem(at(14, -50), at(66, -52), 15, 1), thorn(4, -62, 3.5)]),
    'O': (88, lambda: [ring(44, -50, 44, 54, 21, 35), thorn(80, -80, -.7)]),
    'R': (76, lambda: [stem(at(15, -100), at(15, 0)), limb(points('12,-91 42,-93 57,-72 44,-50 14,-48'), [16, 18, 22, 18, 14]), stem(at(36, -50), at(68, 0), 19, 1.3)]),
    'N': (84, lambda: [stem(at(14, -100), at(14, 0), 17), stem(at(70, -100), at(70, 0), 17), stem(at(14, -98), at(70, -2), 21, 1.1), thorn(78, -46, -.4)]),
    'V': (82, lambda: [stem(at(8, -100), at(41, 0), 22, 1.3, 15), stem(at(74, -100), at(41, 0), 18, 1.4, 15)]),
    'A': (84, lambda: [stem(at(8, 0), at(42, -100), 18, 1.4, 16), stem(at(76, 0), at(42, -100), 22, 1.3, 16), stem(at(22, -32), at(62, -32), 14, 1), thorn(60, -62, -.5)]),
    'L': (64, lambda: [stem(at(15, -100), at(15, 0)), stem(at(10, -9), at(64, -10), 16, 1.1, 30)]),
    'E': (68, lambda: [stem(at(15, -100), at(15, 0)), stem(at(10, -91), at(64, -90), 16, 1.1, 28), stem(at(14, -50), at(54, -51), 14, 1, 24), stem(at(10, -9), at(68, -10), 16, 1.1, 30), thorn(5, -50, 3.4)]),
    'C': (80, lambda: [limb(points('70,-80 56,-95 36,-98 16,-80 11,-50 17,-20 38,-3 58,-6 74,-22'), [12, 15, 18, 22, 24, 22, 18, 15, 9]), leaf(at(76, -98), at(66, -64), 24, -.1)]),
    'S': (72, lambda: [limb(points('60,-80 44,-96 24,-93 13,-76 22,-58 46,-46 60,-28 50,-8 30,-3 12,-18'), [11, 14, 18, 20, 22, 22, 20, 18, 14, 11]), leaf(at(66, -98), at(58, -64), 22, -.1), leaf(at(4, 2), at(14, -34), 24, -.1)]),
}


def word(text, middle, foot, size, gap, arch, first=1.):
    """The strokes of a word on a bow; its first and last letter may be larger."""
    sizes = [size * (first if i in (0, len(text) - 1) else 1) for i in range(len(text))]
    wide = sum(GLYPHS[c][0] * s for c, s in zip(text, sizes)) + gap * (len(text) - 1)
    x, letters = middle - wide / 2, []
    for letter, scale in zip(text, sizes):
        width, draw = GLYPHS[letter]
        centre = x + width * scale / 2
        t = (centre - middle) / (wide / 2)
        turn, place = cmath.rect(scale, t * arch / wide * 3.2), at(centre, foot + arch * t * t)
        letters.append([stroke.each(lambda p: place + (p - width / 2) * turn) for stroke in draw()])
        x += width * scale + gap
    return letters


# ==================================================================== what stands behind them

def tail(d, foot, turn, long, tier):
    """A fox's tail with its white tip."""
    def p(t, w):
        bow = math.sin(math.pi * t) * long * .1 * math.sin(turn + math.pi / 2)
        return foot + cmath.rect(long * t, turn) + cmath.rect(w * long + bow, turn + math.pi / 2)
    outline = smooth([p(0, -.03), p(.25, -.09), p(.55, -.155), p(.8, -.12), p(1, 0), p(.84, .12), p(.58, .155), p(.26, .09), p(0, .03)], pull=.17)
    face, rim = FOX[tier]
    d.sheet(outline, d.fade(*face, x1=.2, x2=.7), d.fade(*rim, x1=.2), 4, SHADOW, 7, .35)
    tip = Path([('M', p(1, 0)), ('C', p(.94, -.06), p(.88, -.1), p(.74, -.135)), ('L', p(.8, -.07)), ('L', p(.7, -.035)), ('L', p(.78, .01)), ('L', p(.69, .05)), ('L', p(.78, .085)), ('L', p(.74, .138)), ('C', p(.88, .1), p(.94, .06), p(1, 0)), ('Z',)])
    d.add(tip, d.fade('#fffaf0', '#f3d9b4'))
    d.add([leaf(p(.12, k), p(.6, k * 1.7), long * .02) for k in (-.03, .03)], '#ffd48a', .5)


def vine(d, line, count, size):
    path = sampled(smooth(points(line), closed=False), 12)
    d.add(limb(points(line), [9] * len(points(line))), '#2c5a3f', stroke='#10302c', stroke_width=4)
    for i in range(count):
        k = int((i + .5) / count * (len(path) - 2))
        unit = path[k + 1] - path[k]
        unit /= abs(unit)
        out = 1 if i % 2 else -1
        tip = path[k] + unit * cmath.rect(size * d.rng.uniform(.8, 1.15), out * .9)
        shape = leaf(path[k], tip, size * .5, out * .06)
        d.add(shape, d.fade('#b5dc6c', '#4b9653'), stroke='#17443c', stroke_width=4)
        d.add(leaf(path[k], path[k] + (tip - path[k]) * .86, 3), '#eef6b0', .8)


def title():
    d = Drawing(3, digits=1)
    upper, lower = word('THORNVALE', 350, 294, .72, 13, 24, 1.24), word('CREST', 350, 446, 1., 19, -14, 1.1)
    d.group('tails')
    for i, k in enumerate((0, 8, 1, 7, 2, 6, 3, 5, 4)):
        a = -math.pi / 2 + (k - 4) * .3
        tail(d, at(350 + (k - 4) * 9, 262), a, 214 - abs(k - 4) * 5, 1 if i % 2 else 0)
    d.group('vines')
    vine(d, '40,330 90,372 150,356 196,396', 6, 40)
    vine(d, '660,330 610,372 550,356 504,396', 6, 40)
    flat = [stroke for letter in upper + lower for stroke in letter]

    def each(strokes, fill, edge=0., drop=0.):
        """Apart, for strokes that cross in one path would cut holes into each other."""
        for p in strokes:
            d.add(p.moved(0, drop), fill, **({'stroke': fill, 'stroke_width': edge, 'stroke_linejoin': 'round'} if edge else {}))
    d.group('shadow')
    d.add(join(p.moved(0, 17) for p in flat), SHADOW, .5, stroke=SHADOW, stroke_width=30, stroke_linejoin='round')
    each(flat, INK, 24, 8)
    each(flat, INK, 22)
    d.group('depth')
    for drop, colour in ((9, '#8a3a24'), (6, '#a84f28'), (3, '#c46a2c')):
        each(flat, colour, 5, drop)
    d.group('letters')
    for letters, top, low in ((upper, 206, 318), (lower, 334, 450)):
        strokes = [stroke for letter in letters for stroke in letter]
        face = d.fade((0, '#fffdf0', 1), (.4, '#ffe9a0', 1), (.62, '#ffc94f', 1), (1, '#f09a35', 1), x1=0, y1=top, x2=0, y2=low, page=True)
        light = d.fade((0, '#ffffff', 1), (1, '#ffe08a', 1), x1=0, y1=top, x2=0, y2=low, page=True)
        each(strokes, light, 5)
        each(strokes, face, 0, 2)
    d.group('sparks')
    for x, y, s in ((84, 216, 1.), (616, 222, .8), (456, 350, .7), (222, 350, .6)):
        d.add(Path([('M', at(x, y - 19 * s)), *(('C', at(x, y), at(x, y), p) for p in (at(x + 19 * s, y), at(x, y + 19 * s), at(x - 19 * s, y), at(x, y - 19 * s))), ('Z',)]), '#ffffff')
    d.width, d.height = 700, 484
    return d


def build():
    title().write('art/splash/title')
