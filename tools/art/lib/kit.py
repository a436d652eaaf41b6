"""Shapes cut from paper, written as plain SVG.

A shape is a Path. `Art.cut` turns it into a finished piece of paper: an outline in a darker,
more saturated tone, a soft gradient, a shadow shape at the lower right and a light edge at the
upper left. Everything in this folder is drawn with it, so everything shares one light.
"""
import math
import re

# light edge, top of the gradient, bottom of the gradient, shadow shape, outline
PAPER = {
    'gold':   ('#FFF6C2', '#FFD95A', '#F5A623', '#D27A17', '#74360F'),
    'brass':  ('#FFE9A6', '#EFB64A', '#CF8427', '#A35C1B', '#5E2C10'),
    'steel':  ('#FFFFFF', '#E3EFFB', '#A9C0E4', '#7890C4', '#263068'),
    'iron':   ('#C9D6F2', '#8C9ECB', '#5F70A6', '#46548A', '#1E2757'),
    'wood':   ('#F3BC7E', '#CB8147', '#A55C30', '#7C3E20', '#45200F'),
    'bark':   ('#C98C5C', '#96593A', '#744028', '#56291A', '#32150D'),
    'leaf':   ('#E0F98E', '#8FD54E', '#4CA83C', '#2F8040', '#17492F'),
    'jade':   ('#D6FFE6', '#6FDDB2', '#2FA68C', '#1F7C74', '#0E4448'),
    'teal':   ('#7FD8D0', '#2F9C9A', '#1C727A', '#13535F', '#0A333F'),
    'sky':    ('#DDF6FF', '#69C8FA', '#2F8FE6', '#2465BC', '#16356F'),
    'night':  ('#8CA0E6', '#4A5CA4', '#2F3C7C', '#232D62', '#121838'),
    'violet': ('#F0DAFF', '#BE84F6', '#8B4BDC', '#6431AE', '#361569'),
    'pink':   ('#FFE3F4', '#FF8FD0', '#E24BAE', '#B02C92', '#5F1257'),
    'rose':   ('#FFD9D2', '#FF7F78', '#E8434F', '#B52A4A', '#640F30'),
    'fox':    ('#FFD9A0', '#FB9A45', '#EC6B27', '#BF4A1C', '#66230F'),
    'cream':  ('#FFFFFF', '#FFF7E4', '#F7E1B8', '#DFB887', '#7A4527'),
    'paper':  ('#FFFDF4', '#FBEBC8', '#EBCF9C', '#CFA56B', '#6F4022'),
    'dark':   ('#6C5A9C', '#33285C', '#21193F', '#171030', '#120B26'),
}


def num(value, places=1):
    text = f'{value:.{places}f}'
    if '.' in text:
        text = text.rstrip('0').rstrip('.')
    if text in ('-0', ''):
        return '0'
    return text.replace('0.', '.', 1) if text.lstrip('-').startswith('0.') else text


def thin(value):
    return num(value, 3)


class Path:
    """Absolute M, L, C, Q and Z commands; H and V are read as L."""

    def __init__(self, source):
        self.steps = source if isinstance(source, list) else self._read(source)

    @staticmethod
    def _read(text):
        steps, x, y = [], 0.0, 0.0
        for letter, rest in re.findall(r'([MLHVCQZ])([^MLHVCQZ]*)', text):
            values = [float(v) for v in re.findall(r'-?\d*\.?\d+', rest)]
            if letter == 'Z':
                steps.append(('Z', []))
                continue
            if letter in 'HV':
                for value in values:
                    x, y = (value, y) if letter == 'H' else (x, value)
                    steps.append(('L', [(x, y)]))
                continue
            size = {'M': 1, 'L': 1, 'Q': 2, 'C': 3}[letter]
            points = list(zip(values[0::2], values[1::2]))
            for i in range(0, len(points), size):
                part = points[i:i + size]
                steps.append(('L' if letter == 'M' and i else letter, part))
                x, y = part[-1]
        return steps

    def each(self, change):
        return Path([(c, [change(x, y) for x, y in p]) for c, p in self.steps])

    def move(self, dx, dy=0):
        return self.each(lambda x, y: (x + dx, y + dy))

    def turn(self, degrees, cx=0, cy=0):
        a = math.radians(degrees)
        s, c = math.sin(a), math.cos(a)
        return self.each(lambda x, y: (cx + (x - cx) * c - (y - cy) * s, cy + (x - cx) * s + (y - cy) * c))

    def scale(self, sx, sy=None, cx=0, cy=0):
        sy = sx if sy is None else sy
        return self.each(lambda x, y: (cx + (x - cx) * sx, cy + (y - cy) * sy))

    def lean(self, kx, ky=0, cx=0, cy=0):
        return self.each(lambda x, y: (x + (y - cy) * kx, y + (x - cx) * ky))

    def frame(self):
        """Left, top, width and height, by the control points."""
        xs, ys = zip(*(q for _, p in self.steps for q in p))
        return min(xs), min(ys), max(xs) - min(xs), max(ys) - min(ys)

    def clockwise(self):
        q = [p[-1] for _, p in self.steps if p]
        return sum(a[0] * b[1] - b[0] * a[1] for a, b in zip(q, q[1:] + q[:1])) > 0

    def __add__(self, other):
        return Path(self.steps + other.steps)

    def __str__(self):
        """Steps from where the pen stands, in tenths: much shorter than absolute places."""
        text, at, start = '', (0, 0), (0, 0)
        for letter, points in self.steps:
            if letter == 'Z':
                text, at = text + 'z', start
                continue
            tenths = [(round(x * 10), round(y * 10)) for x, y in points]
            base = (0, 0) if letter == 'M' else at
            words = [num(v / 10) for x, y in tenths for v in (x - base[0], y - base[1])]
            if letter == 'L' and '0' in words:
                text += 'v' + words[1] if words[0] == '0' else 'h' + words[0]
            else:
                text += (letter if letter == 'M' else letter.lower()) + ' '.join(words).replace(' -', '-')
            at = tenths[-1]
            start = at if letter == 'M' else start
        return text


def smooth(*points, closed=True, pull=.38):
    """A curve through points; a point with a third value is a corner."""
    n = len(points)
    at = lambda i: points[i % n] if closed else points[max(0, min(n - 1, i))]
    ins, outs = [], []
    for i, p in enumerate(points):
        before, after = at(i - 1), at(i + 1)
        if len(p) > 2 or (not closed and i in (0, n - 1)):
            ins.append(None)
            outs.append(None)
            continue
        dx, dy = after[0] - before[0], after[1] - before[1]
        size = math.hypot(dx, dy) or 1
        a = pull * math.hypot(p[0] - before[0], p[1] - before[1]) / size
        b = pull * math.hypot(p[0] - after[0], p[1] - after[1]) / size
        ins.append((p[0] - dx * a, p[1] - dy * a))
        outs.append((p[0] + dx * b, p[1] + dy * b))
    steps = [('M', [points[0][:2]])]
    for i in range(n if closed else n - 1):
        j = (i + 1) % n
        p, q = points[i][:2], points[j][:2]
        one, two = outs[i], ins[j]
        if one is None and two is None:
            steps.append(('L', [q]))
            continue
        if one is None:
            one = (p[0] + (two[0] - p[0]) * .45, p[1] + (two[1] - p[1]) * .45)
        if two is None:
            two = (q[0] + (one[0] - q[0]) * .45, q[1] + (one[1] - q[1]) * .45)
        steps.append(('C', [one, two, q]))
    if closed:
        steps.append(('Z', []))
    return Path(steps)


def corners(*points, r=4):
    """A polygon with rounded corners; a third value of a point is its own radius."""
    n, steps = len(points), []
    for i, p in enumerate(points):
        radius = p[2] if len(p) > 2 else r
        if not radius:
            steps.append(('L' if steps else 'M', [p[:2]]))
            continue
        ends = []
        for q in (points[i - 1], points[(i + 1) % n]):
            length = math.hypot(q[0] - p[0], q[1] - p[1]) or 1
            t = min(radius, length / 2) / length
            ends.append((p[0] + (q[0] - p[0]) * t, p[1] + (q[1] - p[1]) * t))
        steps.append(('L' if steps else 'M', [ends[0]]))
        k = .6
        steps.append(('C', [(ends[0][0] + (p[0] - ends[0][0]) * k, ends[0][1] + (p[1] - ends[0][1]) * k),
                            (ends[1][0] + (p[0] - ends[1][0]) * k, ends[1][1] + (p[1] - ends[1][1]) * k), ends[1]]))
    return Path(steps + [('Z', [])])


def oval(cx, cy, rx, ry=None):
    ry = rx if ry is None else ry
    k = .5523
    return Path([('M', [(cx - rx, cy)]),
                 ('C', [(cx - rx, cy - ry * k), (cx - rx * k, cy - ry), (cx, cy - ry)]),
                 ('C', [(cx + rx * k, cy - ry), (cx + rx, cy - ry * k), (cx + rx, cy)]),
                 ('C', [(cx + rx, cy + ry * k), (cx + rx * k, cy + ry), (cx, cy + ry)]),
                 ('C', [(cx - rx * k, cy + ry), (cx - rx, cy + ry * k), (cx - rx, cy)]), ('Z', [])])


def box(x, y, w, h, r=0):
    """A rectangle; r is one radius or four (upper left, upper right, lower right, lower left)."""
    a, b, c, d = r if isinstance(r, (tuple, list)) else (r,) * 4
    k = .4477
    steps = [('M', [(x + a, y)]), ('L', [(x + w - b, y)])]
    if b:
        steps.append(('C', [(x + w - b * k, y), (x + w, y + b * k), (x + w, y + b)]))
    steps.append(('L', [(x + w, y + h - c)]))
    if c:
        steps.append(('C', [(x + w, y + h - c * k), (x + w - c * k, y + h), (x + w - c, y + h)]))
    steps.append(('L', [(x + d, y + h)]))
    if d:
        steps.append(('C', [(x + d * k, y + h), (x, y + h - d * k), (x, y + h - d)]))
    steps.append(('L', [(x, y + a)]))
    if a:
        steps.append(('C', [(x, y + a * k), (x + a * k, y), (x + a, y)]))
    return Path(steps + [('Z', [])])


class Art:
    """One SVG file. Ids carry the file's name, so that several can be joined in one document."""

    def __init__(self, name, width, height, left=0, top=0, **data):
        self.name, self.width, self.height, self.left, self.top, self.data = name, width, height, left, top, data
        self.shown = width, height
        self.defs, self.body, self.count, self.paints = [], [], 0, {}

    def _id(self, kind):
        self.count += 1
        return f'{self.name}-{kind}{self.count}'

    # --- paint
    def down(self, *stops, x1=0, y1=0, x2=0, y2=1, units=None):
        """A linear gradient over the shape's own box, from top to bottom unless told."""
        return self._gradient('linear', f'x1="{thin(x1)}" y1="{thin(y1)}" x2="{thin(x2)}" y2="{thin(y2)}"', stops, units)

    def glow(self, *stops, cx=.5, cy=.5, r=.5, units=None):
        return self._gradient('radial', f'cx="{thin(cx)}" cy="{thin(cy)}" r="{thin(r)}"', stops, units)

    def _gradient(self, kind, place, stops, units):
        rows = ''
        for i, stop in enumerate(stops):
            colour, at, alpha = (stop if isinstance(stop, tuple) else (stop,)) + (None,) * (3 - (len(stop) if isinstance(stop, tuple) else 1))
            at = i / max(1, len(stops) - 1) if at is None else at
            rows += f'<stop offset="{thin(at)}" stop-color="{colour}"' + (f' stop-opacity="{thin(alpha)}"' if alpha is not None else '') + '/>'
        extra = ' gradientUnits="userSpaceOnUse"' if units else ''
        look = f'{place}{extra}>{rows}</{kind}Gradient>'
        if look not in self.paints:
            self.paints[look] = self._id('p')
            self.defs.append(f'<{kind}Gradient id="{self.paints[look]}" {look}')
        return f'url(#{self.paints[look]})'

    # --- shapes
    def add(self, text):
        self.body.append(text)
        return self

    def fill(self, path, colour, alpha=None, rule=None):
        return self.add(f'<path d="{path}" fill="{colour}"' + (f' opacity="{thin(alpha)}"' if alpha is not None else '')
                        + (f' fill-rule="{rule}"' if rule else '') + '/>')

    def line(self, path, colour, width, alpha=None, cap='round'):
        return self.add(f'<path d="{path}" fill="none" stroke="{colour}" stroke-width="{num(width)}"' + ('' if cap == 'round' else f' stroke-linecap="{cap}"')
                        + (f' opacity="{thin(alpha)}"' if alpha is not None else '') + '/>')

    def within(self, path, hole=False):
        """Everything added inside the `with` block is cut off at the path."""
        key = self._id('c')
        rule = ' clip-rule="evenodd"' if hole else ''
        self.defs.append(f'<clipPath id="{key}"><path d="{path}"{rule}/></clipPath>')
        return _Group(self, f'clip-path="url(#{key})"')

    def group(self, name=None, **attributes):
        text = (f'id="{name}" ' if name else '') + ' '.join(f'{k.replace("_", "-")}="{v}"' for k, v in attributes.items())
        return _Group(self, text.strip())

    def cut(self, path, paper, line=4, shade=(4, 5), light=(2.5, 2.5), inside=None, slope=.35, hole=False):
        """A finished piece of paper. `inside` draws on it, below its light edge. With `hole`, a path inside the path is one."""
        edge, top, bottom, dark, ink = PAPER[paper]
        rule = 'evenodd' if hole else None
        if line:
            self.edge(path, ink, line, rule)
        with self.within(path, hole):
            x, y, w, h = path.frame()
            self.add(f'<rect x="{num(x)}" y="{num(y)}" width="{num(w)}" height="{num(h)}" fill="{self.down(top, bottom, x2=slope)}"/>')
            if shade:
                self.beyond(path.move(-shade[0], -shade[1]), dark, hole=hole)
            if inside:
                inside()
            if light:
                self.beyond(path.move(light[0], light[1]), edge, hole=hole)
        return self

    def beyond(self, path, colour, alpha=None, hole=False):
        """All but the path: inside a `with within(...)` this is the rim that a moved copy leaves free."""
        round_it = 'M-99-99V999H999V-99z' if path.clockwise() else 'M-99-99H999V999H-99z'
        return self.fill(f'{round_it}{path}', colour, alpha, 'evenodd' if hole else None)

    def edge(self, path, ink, line=4, rule=None):
        """The outline alone, as a larger shape to lie behind."""
        more = f' fill-rule="{rule}"' if rule else ''
        return self.add(f'<path d="{path}" fill="{ink}"{more} stroke="{ink}" stroke-width="{num(2 * line)}"/>')

    def thick(self, path, dx, dy, paper, line=4, hole=False, tone=3):
        """The side of a thick thing: what the path sweeps over on its way back by (dx, dy)."""
        steps = max(2, math.ceil(math.hypot(dx, dy) / 3.5))
        copies = [path.move(dx * i / steps, dy * i / steps) for i in range(steps, 0, -1)]
        rule = 'evenodd' if hole else None
        for copy in copies[::2]:
            self.edge(copy, PAPER[paper][4], line, rule)
        for copy in copies[:-1]:
            self.fill(copy, PAPER[paper][tone], rule=rule)
        return self

    def shadow(self, path, on, dx=4, dy=5, colour='#1B1030', alpha=.28):
        """What a piece of paper drops on the one below it."""
        with self.within(on):
            self.fill(path.move(dx, dy), colour, alpha)
        return self

    def text(self):
        data = ''.join(f' data-{k.replace("_", "-")}="{v}"' for k, v in self.data.items())
        return (f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{num(self.left)} {num(self.top)} {num(self.width)} {num(self.height)}" '
                f'width="{num(self.shown[0])}" height="{num(self.shown[1])}"{data}>\n<defs>\n' + '\n'.join(self.defs) + '\n</defs>\n'
                '<g stroke-linejoin="round" stroke-linecap="round">\n' + '\n'.join(self.body) + '\n</g>\n</svg>\n')


class _Group:
    def __init__(self, art, attributes):
        self.art, self.attributes = art, attributes

    def __enter__(self):
        self.art.add(f'<g {self.attributes}>' if self.attributes else '<g>')
        return self.art

    def __exit__(self, *_):
        self.art.add('</g>')

