"""Cut-paper scenery as plain SVG: leafy edges, trunks, grass, stones, strips that repeat sideways.

Points are complex numbers (x + y*1j), y grows downwards, light falls from the upper left.
A Path is a list of segments; a Drawing collects paths in groups and writes the file.
"""
import cmath
import math
import random

from art.lib import output


class Path(list):
    def moved(self, dx, dy=0):
        return self.each(lambda p: p + complex(dx, dy))

    def each(self, f):
        return Path((kind, *map(f, points)) for kind, *points in self)

    def box(self):
        points = [p for _, *points in self for p in points]
        xs, ys = [p.real for p in points], [p.imag for p in points]
        return min(xs), min(ys), max(xs), max(ys)

    def data(self, digits):
        """The text of a path element, in steps from point to point because those are short."""
        out, here, start, last = [], 0j, 0j, ''
        for kind, *points in self:
            if kind == 'Z':
                out.append('z')
                here, last = start, ''
                continue
            text = ''
            for p in points:
                step = complex(round(p.real - here.real, digits), round(p.imag - here.imag, digits))
                for n in (step.real, step.imag):
                    number = f'{n:g}'.replace('0.', '.', 1) if abs(n) < 1 else f'{n:g}'
                    text += number if number[0] == '-' or not text else ' ' + number
            letter = kind.lower()
            if letter != last or kind == 'M':
                text = letter + text
            elif text[0] != '-':
                text = ' ' + text
            out.append(text)
            here, last = here + step, letter
            if kind == 'M':
                start = here
        return ''.join(out)


def at(x, y):
    return complex(x, y)


def points(text):
    """'10,20 30,40' as points."""
    return [complex(*map(float, pair.split(','))) for pair in text.split()]


def join(paths):
    return Path(segment for path in paths for segment in path)


def polygon(*corners):
    return Path([('M', corners[0]), *(('L', p) for p in corners[1:]), ('Z',)])


def box(left, top, right, bottom):
    return polygon(at(left, top), at(right, top), at(right, bottom), at(left, bottom))


def smooth(line, closed=True, pull=1 / 6):
    """One curve through all points."""
    n = len(line)
    pick = (lambda i: line[i % n]) if closed else (lambda i: line[max(0, min(n - 1, i))])
    path = Path([('M', line[0])])
    for i in range(n if closed else n - 1):
        a, b, c, d = pick(i - 1), pick(i), pick(i + 1), pick(i + 2)
        path.append(('C', b + (c - a) * pull, c - (d - b) * pull, c))
    if closed:
        path.append(('Z',))
    return path


def sampled(path, per=14):
    """Points along a path of curves."""
    out = [path[0][1]]
    for kind, *curve in path[1:]:
        if kind == 'C':
            a, (b, c, d) = out[-1], curve
            out += [a * (1 - t) ** 3 + 3 * b * t * (1 - t) ** 2 + 3 * c * t * t * (1 - t) + d * t ** 3
                    for t in (i / per for i in range(1, per + 1))]
    return out


def leaf(base, tip, width, bend=0.):
    """A pointed leaf from its stalk to its tip."""
    along = tip - base
    side = along * 1j / (abs(along) or 1)
    bow = side * bend * abs(along)
    return Path([('M', base),
                 ('C', base + along * .2 + side * width * .75 + bow, base + along * .7 + side * width * .55 + bow, tip),
                 ('C', base + along * .7 - side * width * .4 + bow, base + along * .15 - side * width * .75 + bow, base), ('Z',)])


def blade(base, tip, width, bend=0.):
    """A blade of grass: a flat foot, a curved back, a sharp tip."""
    along = tip - base
    side = along * 1j / (abs(along) or 1)
    middle = base + along * .5 + side * bend * abs(along)
    return Path([('M', base - side * width / 2),
                 ('C', middle - side * width * .45, middle - side * width * .4 + along * .1, tip),
                 ('C', middle + side * width * .35 + along * .1, middle + side * width * .45, base + side * width / 2), ('Z',)])


def limb(spine, widths):
    """A trunk or branch: a smooth spine with a width at each of its points."""
    left, right = [], []
    for i, p in enumerate(spine):
        along = spine[min(i + 1, len(spine) - 1)] - spine[max(i - 1, 0)]
        side = along * 1j / (abs(along) or 1)
        left.append(p - side * widths[i] / 2)
        right.append(p + side * widths[i] / 2)
    along = spine[-1] - spine[-2]
    cap = along / (abs(along) or 1) * widths[-1] * .6
    return Path([*smooth(left, closed=False), ('C', left[-1] + cap, right[-1] + cap, right[-1]),
                 *smooth(right[::-1], closed=False)[1:], ('Z',)])


def flower(x, y, radius, turn=0.):
    """Five petals in one stroke."""
    heart = at(x, y)
    turns = [turn + i * math.tau / 5 for i in range(5)]
    return Path([('M', heart), *(('C', heart + cmath.rect(radius * 1.5, a - .75), heart + cmath.rect(radius * 1.5, a + .75), heart)
                                 for a in turns), ('Z',)])


class Drawing:
    """A picture in groups. With `wrap` it repeats sideways: what leaves one side comes in on the other."""

    def __init__(self, seed, width=0, height=0, wrap=False, digits=0):
        self.rng = random.Random(seed)
        self.left, self.top, self.width, self.height = 0, 0, width, height
        self.wrap, self.digits = wrap, digits
        self.defs, self.body, self.boxes, self.extra = [], [], [], ''
        self.solid = []   # shadows fall on the drawing itself, never on the air beside it
        self.paints = {}

    # ---------------------------------------------------------------- paint

    def fade(self, *stops, x1=.25, y1=0, x2=.75, y2=1, page=False):
        """A linear gradient. Stops are colours or (place, colour, opacity); with `page` the ends are points of the drawing."""
        return self._gradient('linearGradient', f'x1="{x1:g}" y1="{y1:g}" x2="{x2:g}" y2="{y2:g}"', stops, page)

    def haze(self, top, low, start, end):
        """A gradient between two rows of the drawing."""
        return self.fade(top, low, x1=0, y1=start, x2=0, y2=end, page=True)

    def glow(self, *stops, x=.5, y=.5, r=.5, page=False):
        return self._gradient('radialGradient', f'cx="{x:g}" cy="{y:g}" r="{r:g}"', stops, page)

    def _gradient(self, kind, place, stops, page):
        text = ''
        for i, stop in enumerate(stops):
            where, colour, opacity = stop if isinstance(stop, tuple) else (i / (len(stops) - 1), stop, 1)
            text += f'<stop offset="{where:g}" stop-color="{colour}"' + (f' stop-opacity="{opacity:g}"' if opacity < 1 else '') + '/>'
        unit = ' gradientUnits="userSpaceOnUse"' if page else ''
        key = kind, place, unit, text
        if key not in self.paints:
            self.paints[key] = f'paint{len(self.paints) + 1}'
            self.defs.append(f'<{kind} id="{self.paints[key]}" {place}{unit}>{text}</{kind}>')
        return f'url(#{self.paints[key]})'

    # ---------------------------------------------------------------- shapes

    def group(self, name):
        if self.body:
            self.body.append('</g>')
        self.body.append(f'<g id="{name}">')

    def add(self, shape, fill, opacity=1, **more):
        """Draws a path, or a list of small ones as one."""
        if opacity < 1:
            more['opacity'] = opacity
        attributes = ''.join(f' {key.replace("_", "-")}="{value}"' for key, value in more.items())
        if not isinstance(shape, Path):
            shapes = [join(copy for path in shape for copy in self._copies(path))]
        else:
            shapes = self._copies(shape)   # apart, for a gradient spans its path
        for path in shapes:
            self.body.append(f'<path d="{path.data(self.digits)}" fill="{fill}"{attributes}/>')

    def _copies(self, path):
        left, top, right, _ = path.box()
        self.boxes.append((left, top, right))
        yield path
        if self.wrap and right - left < self.width:
            if left < 0:
                yield path.moved(self.width)
            if right > self.width:
                yield path.moved(-self.width)

    def sheet(self, path, face, rim=None, edge=3, shadow=None, drop=8, strength=.3):
        """A piece of paper: its cast shadow, then its face with a rim that is light above left and dark below right."""
        if shadow:
            self.add(path.moved(drop * .6, drop), shadow, strength, **({} if self.wrap else {'clip_path': 'url(#solid)'}))
        if not self.wrap:
            self.solid.append(path)
        self.add(path, face, **({'stroke': rim, 'stroke_width': edge, 'stroke_linejoin': 'round'} if rim else {}))

    # ---------------------------------------------------------------- uneven outlines

    def ring(self, x, y, rx, ry, n=9, rough=.08, turn=0.):
        """Points of an uneven ellipse."""
        start = self.rng.random() * math.tau / n
        return [at(x, y) + cmath.rect(1, turn) * at(math.cos(a) * rx, math.sin(a) * ry) * (1 + self.rng.uniform(-rough, rough))
                for a in (start + i * math.tau / n for i in range(n))]

    def blob(self, x, y, rx, ry, n=9, rough=.03, turn=0.):
        return smooth(self.ring(x, y, rx, ry, n, rough, turn))

    def leafy(self, outline, size, depth, droop=.5):
        """A closed outline whose edge is a row of leaf tips."""
        fine = sampled(smooth(outline))
        fine.append(fine[0])
        total = sum(abs(b - a) for a, b in zip(fine, fine[1:]))
        clockwise = sum(a.real * b.imag - b.real * a.imag for a, b in zip(fine, fine[1:])) > 0
        count = max(5, round(total / size))
        steps = [self.rng.uniform(.68, 1.32) for _ in range(count)]
        scale = total / sum(steps)
        marks, walked, goal = [fine[0]], 0, steps[0] * scale
        for a, b in zip(fine, fine[1:]):
            length = abs(b - a)
            while len(marks) < count and walked + length >= goal:
                marks.append(a + (b - a) * ((goal - walked) / (length or 1)))
                goal += steps[len(marks) - 1] * scale
            walked += length
        path = Path([('M', marks[0])])
        for a, b in zip(marks, marks[1:] + marks[:1]):
            along = b - a
            unit = along / (abs(along) or 1)
            out = unit * (-1j if clockwise else 1j) * depth * self.rng.uniform(.7, 1.3)
            tip = (a + b) / 2 + out + unit * unit.imag * abs(out) * droop + along * self.rng.uniform(-.12, .12)
            path.append(('C', a + out * .55 - along * .16, tip - out * .3 - along * .2, tip))
            path.append(('C', tip - out * .3 + along * .2, b + out * .55 + along * .16, b))
        path.append(('Z',))
        return path

    def cushion(self, x, y, rx, ry, tiers, kit, size=30, under=.6, shadow=None, drop=9):
        """Leaves in tiers, domed above and flatter below, each tier smaller, lighter and nearer to the sun.

        A kit is a list of (face colours, rim colours) from dark to light; tiers are places in it.
        """
        for i, tier in enumerate(tiers):
            small = 1 - i * .25
            middle = y - ry * .17 * i
            outline = self.ring(x - rx * .13 * i, middle, rx * small, ry * small, 11, .07)
            outline = [at(p.real, middle + (p.imag - middle) * (under if p.imag > middle else 1)) for p in outline]
            face, rim = kit[tier]
            self.sheet(self.leafy(outline, size * (1 - .07 * i), size * .56), self.fade(*face, x1=.2, x2=.7), self.fade(*rim, x1=.2),
                       max(2, size * .1), shadow if i or not self.wrap else None, drop, .22 if i else .3)

    def tuft(self, x, y, height, spread, count, width=None):
        """Blades of grass that fan out of one foot."""
        out = []
        for i in range(count):
            t = (i + .5) / count * 2 - 1 + self.rng.uniform(-.15, .15)
            tall = height * (1 - .45 * t * t) * self.rng.uniform(.8, 1.15)
            out.append(blade(at(x + t * spread * .3, y), at(x + t * spread, y - tall), width or height * .15,
                             self.rng.uniform(-.06, .06) + t * .12))
        return join(out)

    # ---------------------------------------------------------------- strips that repeat sideways

    def wave(self, middle, *swings):
        """A height for each x that repeats with the drawing; swings are (times, size)."""
        parts = [(times * math.tau / self.width, size, self.rng.random() * math.tau) for times, size in swings]
        return lambda x: middle + sum(size * math.sin(k * x + start) for k, size, start in parts)

    def hill(self, edge, to):
        """A sheet from an edge down to a row."""
        line = [at(i * self.width / 32, edge(i * self.width / 32)) for i in range(-2, 35)]
        return Path([('M', at(line[0].real, to)), ('L', line[0]), *smooth(line, closed=False)[1:], ('L', at(line[-1].real, to)), ('Z',)])

    def hem(self, edge, size, depth, to):
        """A sheet from a row down (or up) to an edge of leaf tips."""
        count = round(self.width / size)
        steps = [self.rng.uniform(.6, 1.4) for _ in range(count)]
        xs = [sum(steps[:i]) * self.width / sum(steps) for i in range(count + 1)]
        tips = [(self.rng.uniform(.65, 1.35) * depth, self.rng.uniform(-.15, .15)) for _ in range(count)]
        path = Path()
        for i in range(-3, count + 3):
            j, shift = i % count, i // count * self.width
            a, b = at(xs[j] + shift, edge(xs[j])), at(xs[j + 1] + shift, edge(xs[j + 1]))
            out, along = (1j if to < edge(0) else -1j) * tips[j][0], b - a
            tip = (a + b) / 2 + out + along * (tips[j][1] + .25 * along.imag / abs(along))
            if not path:
                path += [('M', at(a.real, to)), ('L', a)]
            path.append(('C', a + out * .5 + along * .08, tip - out * .4 - along * .16, tip))
            path.append(('C', tip - out * .4 + along * .16, b + out * .5 - along * .08, b))
        path += [('L', at(b.real, to)), ('Z',)]
        return path

    def surf(self, edge, size, depth, to):
        """A sheet from a row down (or up) to an edge of round lobes, like the last of a wave on the sand."""
        count = round(self.width / size)
        steps = [self.rng.uniform(.45, 1.7) for _ in range(count)]
        xs = [sum(steps[:i]) * self.width / sum(steps) for i in range(count + 1)]
        deep = [self.rng.uniform(.6, 1.3) * depth * min(1.3, step) for step in steps]
        path = Path()
        for i in range(-2, count + 2):
            j, shift = i % count, i // count * self.width
            a, b = at(xs[j] + shift, edge(xs[j])), at(xs[j + 1] + shift, edge(xs[j + 1]))
            out, along = (1j if to < edge(0) else -1j) * deep[j], b - a
            if not path:
                path += [('M', at(a.real, to)), ('L', a)]
            path.append(('C', a + out * 1.2 + along * .06, b + out * 1.2 - along * .14, b))
        path += [('L', at(b.real, to)), ('Z',)]
        return path

    def blades(self, edge, height, gap):
        """Grass that grows along an edge."""
        out, x = [], 0.
        while x < self.width:
            for _ in range(self.rng.randint(2, 5)):
                x += gap * self.rng.uniform(.35, .8)
                tall = height * self.rng.uniform(.45, 1.2)
                foot = at(x, edge(x) + height * .35)
                out.append(blade(foot, foot + at(tall * self.rng.uniform(-.45, .6), -tall), height * self.rng.uniform(.2, .3),
                                 self.rng.uniform(-.12, .12)))
            x += gap * self.rng.uniform(.4, 1.6)
        return out

    # ---------------------------------------------------------------- the file

    def grow_up(self, rows):
        """Extends the picture above row 0."""
        self.top, self.height = self.top - rows, self.height + rows

    def stand(self, foot, ground, width):
        """Cuts the picture so that its foot stands at the bottom centre; the width is that of its shadow on the ground."""
        half = math.ceil(max(foot - min(b[0] for b in self.boxes), max(b[2] for b in self.boxes) - foot) + 6)
        self.left, self.top = foot - half, math.floor(min(b[1] for b in self.boxes) - 6)
        self.width, self.height = 2 * half, ground - self.top
        self.extra = f' data-shadow="{width}"'

    def write(self, path):
        """Outputs the drawing as content/<path>.svg."""
        if any('url(#solid)' in line for line in self.body):
            self.defs.append('<clipPath id="solid">' + ''.join(f'<path d="{p.data(0)}"/>' for p in self.solid) + '</clipPath>')
        size = f'{self.width:g} {self.height:g}'
        head = f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{self.left:g} {self.top:g} {size}" ' \
               f'width="{self.width:g}" height="{self.height:g}"{self.extra}>'
        output.write(path, '\n'.join([head, '<defs>', *self.defs, '</defs>', *self.body, '</g>', '</svg>', '']))
