"""The pen for icons: the paper of the interface kit, with parts that can be placed, turned and scaled under the same light.

Shapes are written as points, '0,-50! 20,0 0,40': y points down, 0,0 is the middle, a '!' makes a corner. An icon is drawn twice,
first to measure it and then so that it fills its square, which gives all icons the same outline.
"""
import math
from contextlib import contextmanager

from art.interface import icons as kit
from art.lib import output
from art.lib.kit import PAPER, Art, Path, box, corners, oval, smooth, thin  # noqa: F401

SIZE = 128
GRAIN = 3  # files hold whole numbers in thirds of a unit: exact enough, and a third shorter than decimals
EDGE, TOP, BOTTOM, SHADE, INK = range(5)

PAPER.update({
    'stone':  ('#F4EEE6', '#C9BFB6', '#9C908E', '#776A72', '#3D3140'),
    'tin':    ('#F6FBFA', '#C8D8D8', '#98AEB6', '#6F8696', '#2C3F55'),
    'copper': ('#FFD9B8', '#EE9A62', '#C8663A', '#9A4428', '#521F12'),
    'straw':  ('#FFF6CC', '#F3D783', '#D9AC52', '#B08038', '#5E3A16'),
    'moss':   ('#B9E27C', '#5FA648', '#39803E', '#246036', '#10361F'),
    'lime':   ('#FAFFC8', '#CDEB6A', '#93C93E', '#66A036', '#2C5420'),
    'ice':    ('#FFFFFF', '#CFF6FF', '#7FD6F4', '#52A9DE', '#1C4A86'),
    'blue':   ('#B5D2FF', '#5689F0', '#3558CC', '#27409E', '#141F5C'),
    'snow':   ('#FFFFFF', '#FAFCFF', '#DCE6FA', '#B0BFE8', '#3D4A8C'),
    'lilac':  ('#FFFFFF', '#EBDCFF', '#C4A8F4', '#9C7CDA', '#46287E'),
    'plum':   ('#C794EC', '#7C44B4', '#532788', '#3C1A68', '#1F0C3C'),
    'wine':   ('#F58C9C', '#B83658', '#8A2248', '#661638', '#380A22'),
    'red':    ('#FFB9A0', '#F8553F', '#D42A38', '#A01B38', '#560B26'),
    'blush':  ('#FFFFFF', '#FFDCE6', '#FFA9C4', '#E87CA6', '#7C2450'),
    'amber':  ('#FFEDB0', '#FFBB3C', '#F58A1C', '#C86214', '#6B2C0A'),
    'lemon':  ('#FFFFFF', '#FFF59A', '#FFD43E', '#EDA820', '#7A440E'),
    'flame':  ('#FFF0A0', '#FFA23C', '#F4502C', '#C92E30', '#660F22'),
    'basalt': ('#A88CA8', '#66506E', '#483552', '#33243E', '#1B1024'),
})


def tone(paper, which):
    return PAPER[paper][which]


def points(text):
    return [(*map(float, word.rstrip('!').split(',')), *([1] if word.endswith('!') else [])) for word in text.split()]


def shape(text):
    return smooth(*points(text))


def _with_mirror_image(half):
    return half + [(-p[0], *p[1:]) for p in reversed(half) if p[0]]


def twin(text):
    """The right half from top to bottom, and its mirror image."""
    return smooth(*_with_mirror_image(points(text)))


def poly(text, r=3):
    return corners(*[p[:2] for p in points(text)], r=r)


def twin_poly(text, r=3):
    return corners(*_with_mirror_image([p[:2] for p in points(text)]), r=r)


def curve(text):
    """Open lines; a '|' lifts the pen."""
    return Path([step for part in text.split('|') for step in smooth(*points(part), closed=False).steps])


def both(path):
    return path + path.scale(-1, 1)


def polar(distance, degrees):
    """Clockwise from straight up."""
    return distance * math.sin(math.radians(degrees)), -distance * math.cos(math.radians(degrees))


def star(outer, inner, tips=5, r=4):
    return kit.star_path(0, 0, outer, inner, tips, r)


def scallops(rim, bulge=.5):
    """Bulges between points that run clockwise: clouds, wool, petals. Below 0 they are hollow, with spikes between them."""
    rim = [p[:2] for p in points(rim)] if isinstance(rim, str) else rim
    steps = [('M', [rim[0]])]
    for (x, y), (u, v) in zip(rim, rim[1:] + rim[:1]):
        nx, ny, lean = (v - y) * bulge, (x - u) * bulge, .05 if bulge > 0 else .3
        steps.append(('C', [(x + nx + (u - x) * lean, y + ny + (v - y) * lean), (u + nx - (u - x) * lean, v + ny - (v - y) * lean), (u, v)]))
    return Path(steps + [('Z', [])])


def rosette(radius, count, bulge=.5):
    return scallops([polar(radius, (i + .5) * 360 / count) for i in range(count)], bulge)


def taper(text, *widths):
    """A band along a curve, as wide as told at each of its points; 0 ends it in a tip."""
    spine, left, right = points(text) if isinstance(text, str) else text, [], []
    for i, (p, width) in enumerate(zip(spine, widths)):
        before, after = spine[max(0, i - 1)], spine[min(len(spine) - 1, i + 1)]
        dx, dy = after[0] - before[0], after[1] - before[1]
        k, corner = width / 2 / math.hypot(dx, dy), (1,) if i in (0, len(spine) - 1) else ()
        left.append((p[0] + dy * k, p[1] - dx * k, *corner))
        if width:
            right.append((p[0] - dy * k, p[1] + dx * k, *corner))
    return smooth(*left, *reversed(right))


def arc(radius, start, end, *widths):
    return taper([polar(radius, start + (end - start) * i / (len(widths) - 1)) for i in range(len(widths))], *widths)


def _samples(path):
    x = y = 0
    for letter, p in path.steps:
        if letter == 'C':
            for t in (.25, .5, .75):
                weights = (1 - t) ** 3, 3 * t * (1 - t) ** 2, 3 * t * t * (1 - t), t ** 3
                yield tuple(sum(w * q[axis] for w, q in zip(weights, [(x, y), *p])) for axis in (0, 1))
        if p:
            x, y = p[-1]
            yield x, y


def _text(path):
    text, at = '', (0, 0)
    for letter, p in path.steps:
        whole = [(round(x * GRAIN), round(y * GRAIN)) for x, y in p]
        base = (0, 0) if letter == 'M' else at
        text += (letter if letter == 'M' else letter.lower()) + ' '.join(f'{x - base[0]} {y - base[1]}' for x, y in whole)
        at = whole[-1] if whole else at
    return text.replace(' -', '-')


class Pen(Art):
    def __init__(self, x=0, y=0, scale=1):
        super().__init__('', SIZE * GRAIN, SIZE * GRAIN)
        self.shown = SIZE, SIZE
        self.place = lambda path: path.scale(scale).move(x, y)
        self.weight = 1     # of outlines: parts that are drawn smaller get thinner ones, but not by as much
        self.zoom = scale
        self.clipped = 0
        self.reach = []

    def _id(self, kind):
        self.count += 1
        return f'{kind}{self.count}'

    @contextmanager
    def at(self, x=0, y=0, scale=1, turn=0, flip=False, squash=1):
        before = outer, weight, zoom = self.place, self.weight, self.zoom
        self.place = lambda path: outer(path.scale(-scale if flip else scale, scale * squash).turn(turn).move(x, y))
        self.weight, self.zoom = weight * min(1, scale) ** .4, zoom * scale
        yield
        self.place, self.weight, self.zoom = before

    @contextmanager
    def in_square(self):
        """For ornaments that keep their place in the finished square and claim no room in it."""
        before = self.place, self.weight, self.zoom
        self.place, self.weight, self.zoom = lambda path: path.move(SIZE / 2, SIZE / 2), 1, 1
        self.clipped += 1
        yield
        self.clipped -= 1
        self.place, self.weight, self.zoom = before

    def piece(self, name, parent=None, x=0, y=0, hidden=False):
        """Starts a movable piece that turns about x,y. An icon is a single picture, so only a PenPuppet acts on it."""

    def put(self, draw, x=0, y=0, scale=1, turn=0, *args, **more):
        with self.at(x, y, scale, turn):
            draw(self, *args, **more)

    def borrow(self, name, x=0, y=0, scale=1, turn=0):
        """One of the kit's own icons."""
        with self.at(x, y, scale, turn), self.at(-64, -64):
            kit.ALL[name](self)

    def sides(self, x=0, y=0, scale=1, turn=0):
        """A loop over this draws its body to the left and to the right."""
        for side in (-1, 1):
            with self.at(x * side, y, scale, turn * side, flip=side < 0):
                yield side

    def around(self, count, start=0, step=None):
        for i in range(count):
            with self.at(turn=start + i * (360 / count if step is None else step)):
                yield i

    def claim(self, path):
        """Room for something that is not drawn with this pen."""
        self.reach += _samples(self.place(path))

    def _write(self, placed, looks, alpha=None, margin=0):
        if not self.clipped and margin is not None:
            self.reach += [(x + d, y + d) for x, y in _samples(placed) for d in (-margin, margin)]
        return self.add(f'<path d="{_text(placed)}" {looks}' + (f' opacity="{thin(alpha)}"' if alpha is not None else '') + '/>')

    def fill(self, path, colour, alpha=None, rule=None):
        return self._write(self.place(path), f'fill="{colour}"' + (' fill-rule="evenodd"' if rule else ''), alpha)

    def line(self, path, colour, width=3, alpha=None):
        path, width = curve(path) if isinstance(path, str) else path, width * self.zoom
        return self._write(self.place(path), f'fill="none" stroke="{colour}" stroke-width="{round(width * GRAIN)}"', alpha, width / 2)

    def edge(self, path, ink, line=4, rule=None):
        looks = f'fill="{"none" if rule else ink}" stroke="{ink}" stroke-width="{round(2 * line * self.weight * GRAIN)}"'
        return self._write(self.place(path), looks)

    @contextmanager
    def within(self, path, hole=False):
        key, rule = self._id('c'), ' clip-rule="evenodd"' if hole else ''
        self.defs.append(f'<clipPath id="{key}"><path d="{_text(self.place(path))}"{rule}/></clipPath>')
        self.add(f'<g clip-path="url(#{key})">')
        self.clipped += 1
        yield
        self.clipped -= 1
        self.add('</g>')

    def cut(self, path, paper, line=None, shade=True, light=True, inside=None, slope=.35, hole=False, on=None):
        """A finished piece of paper; outline, shade and light suit its size unless they are told. It drops a shadow `on` another."""
        edge, top, bottom, dark, ink = PAPER[paper]
        placed = self.place(path)
        x, y, w, h = placed.frame()
        size = min(path.frame()[2:]) * self.zoom
        paint = self.down(top, bottom, x2=slope)
        if on:
            self.shadow(path, on)
        if size < 9 and not inside and not hole:
            self.edge(path, ink, 2.4 if line is None else line)
            return self._write(placed, f'fill="{paint}"')
        line = min(3.9, 2.3 + size / 22) / self.weight ** .5 if line is None else line
        shade = (min(5, size / 7), min(6, size / 6)) if shade is True else shade and [v * self.weight for v in shade]
        light = (min(2.8, size / 10),) * 2 if light is True else light and [v * self.weight for v in light]
        if line:
            self.edge(path, ink, line, hole)
        with self.within(path, hole):
            self._write(box(x, y, w, h), f'fill="{paint}"')
            if shade:
                self._rim(placed.move(-shade[0], -shade[1]), dark)
            if inside:
                inside()
            if light:
                self._rim(placed.move(*light), edge)
        return self

    def _rim(self, placed, colour):
        self.add(f'<path d="M-9-9H400V400H-9z{_text(placed)}" fill="{colour}" fill-rule="evenodd"/>')

    def shadow(self, path, on, dx=3, dy=5, colour='#1B1030', alpha=.28):
        with self.within(on):
            self._write(self.place(path).move(dx * self.weight, dy * self.weight), f'fill="{colour}"', alpha)

    def flat(self, path, paper, line=2.2):
        """A detail too small for light and shade."""
        self.edge(path, tone(paper, INK), line)
        self.fill(path, self.down(tone(paper, TOP), tone(paper, BOTTOM), x2=.35))

    def carve(self, path, paper):
        """Embossed, like the face on a coin."""
        self._write(self.place(path).move(2 * self.weight, 3 * self.weight), f'fill="{tone(paper, INK)}"', .55)
        self.fill(path, self.down(tone(paper, EDGE), (tone(paper, EDGE), .4), tone(paper, TOP)))

    def rod(self, path, paper, width=6):
        """Something round and thin along a curve: a cord, a stem, a handle."""
        path = curve(path) if isinstance(path, str) else path
        self.line(path, tone(paper, INK), width + 6 * self.weight / self.zoom)
        self.line(path, tone(paper, BOTTOM), width)
        width *= self.zoom
        looks = f'fill="none" stroke="{tone(paper, TOP)}" stroke-width="{round(width * .55 * GRAIN)}"'
        self._write(self.place(path).move(-width * .16, -width * .16), looks)

    def bead(self, x, y, r, paper):
        placed = self.place(oval(x, y, r))
        line = min(3.2, 1.6 + r * self.zoom / 7) * self.weight ** .5
        paint = self.glow((tone(paper, EDGE), .1), (tone(paper, TOP), .3), (tone(paper, BOTTOM), .7), tone(paper, SHADE), cx=.36, cy=.32,
                          r=.7)
        left, top, width, height = placed.frame()
        cx, cy, r = left + width / 2, top + height / 2, r * self.zoom
        if not self.clipped:
            self.reach += [(cx - r, cy - r), (cx + r, cy + r)]
        self.add(f'<circle cx="{round(cx * GRAIN)}" cy="{round(cy * GRAIN)}" r="{round((r + line / 2) * GRAIN)}" fill="{paint}" '
                 f'stroke="{tone(paper, INK)}" stroke-width="{round(line * GRAIN)}"/>')

    def jewel(self, rim, paper, table=.5):
        """A cut stone: every facet takes its tone from how it faces the light."""
        rim = [p[:2] for p in points(rim)] if isinstance(rim, str) else rim
        cx, cy = (sum(p[axis] for p in rim) / len(rim) for axis in (0, 1))
        inner = [(cx + (x - cx) * table, cy + (y - cy) * table) for x, y in rim]
        whole = corners(*rim, r=0)
        self.edge(whole, tone(paper, INK), min(3.9, 2.3 + min(whole.frame()[2:]) * self.zoom / 22))
        self.fill(whole, tone(paper, BOTTOM))
        for i in range(len(rim)):
            (_, [(x, y)]), (_, [(u, v)]), (_, [(mx, my)]), _ = self.place(corners(rim[i - 1], rim[i], (cx, cy), r=0)).steps
            dx, dy = (x + u) / 2 - mx, (y + v) / 2 - my
            lit = -(dx * .6 + dy * .8) / math.hypot(dx, dy)
            which = EDGE if lit > .72 else TOP if lit > -.05 else BOTTOM if lit > -.72 else SHADE
            if which != BOTTOM:
                self.fill(corners(rim[i - 1], rim[i], inner[i], inner[i - 1], r=0), tone(paper, which))
        if table:
            self.fill(corners(*inner, r=0), self.down(tone(paper, EDGE), (tone(paper, TOP), .45), tone(paper, BOTTOM), x2=.7))

    def glint(self, x, y, r=9, paper=None):
        spark = rosette(r, 4, -.36).turn(45).move(x, y)
        self.flat(spark, paper, 1.8) if paper else self.fill(spark, '#FFFFFF')

    def halo(self, x, y, r, colour, alpha=.85):
        """Light behind the object; it claims no room, so it must stay near the middle."""
        self._write(self.place(oval(x, y, r)), f'fill="{self.glow((colour, .35, alpha), (colour, 1, 0))}"', margin=None)

    def text(self):
        return super().text().replace('>\n<', '><')


def render(draw, is_round=False):
    """The drawing as large as its square allows, or the circle in that square."""
    trial = Pen()
    draw(trial)
    xs, ys = zip(*trial.reach)
    cx, cy = (min(xs) + max(xs)) / 2, (min(ys) + max(ys)) / 2
    span = max(max(xs) - min(xs), max(ys) - min(ys))
    if is_round:
        span = max(span, 1.72 * max(math.hypot(x - cx, y - cy) for x, y in trial.reach))
    scale = (SIZE - 11) / span
    pen = Pen(SIZE / 2 - cx * scale, SIZE / 2 - cy * scale, scale)
    draw(pen)
    return pen.text()


def register(place, draw, *args, is_round=False, **more):
    """Declares content/art/<place>.svg."""
    output.defer(f'art/{place}', lambda: render(lambda pen: draw(pen, *args, **more), is_round))


def item(name, draw, *args, **more):
    """A picture that the game data calls by name."""
    register(f'items/UI_{name}', draw, *args, **more)


def icon(draw):
    """A picture that templates call by the function's name."""
    register(f'interface/icons/{draw.__name__}', draw)
    return draw


def named(*names):
    def take(draw):
        for name in names:
            item(name, draw)
        return draw
    return take
