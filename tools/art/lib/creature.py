"""Cut-paper figures: smooth shapes, tones and shading, written out as plain SVG.

A figure is a list of pieces; a piece is a list of forms; a form is one closed
curve that gets its outline, gradient, shadow and light edge by itself.
"""
import math

from art.lib import output

# ---------------------------------------------------------------- colour ----

def _lin(c):
    c /= 255
    return c / 12.92 if c <= .04045 else ((c + .055) / 1.055) ** 2.4


def _gam(c):
    c = min(1, max(0, c))
    return round(255 * (12.92 * c if c <= .0031308 else 1.055 * c ** (1 / 2.4) - .055))


def to_lch(col):
    r, g, b = (_lin(int(col[i:i + 2], 16)) for i in (1, 3, 5))
    l = (.4122214708 * r + .5363325363 * g + .0514459929 * b) ** (1 / 3)
    m = (.2119034982 * r + .6806995451 * g + .1073969566 * b) ** (1 / 3)
    s = (.0883024619 * r + .2817188376 * g + .6299787005 * b) ** (1 / 3)
    L = .2104542553 * l + .793617785 * m - .0040720468 * s
    a = 1.9779984951 * l - 2.428592205 * m + .4505937099 * s
    b = .0259040371 * l + .7827717662 * m - .808675766 * s
    return L, math.hypot(a, b), math.degrees(math.atan2(b, a)) % 360


def from_lch(L, C, h):
    for _ in range(40):
        a, b = C * math.cos(math.radians(h)), C * math.sin(math.radians(h))
        l = (L + .3963377774 * a + .2158037573 * b) ** 3
        m = (L - .1055613458 * a - .0638541728 * b) ** 3
        s = (L - .0894841775 * a - 1.291485548 * b) ** 3
        rgb = (4.0767416621 * l - 3.3077115913 * m + .2309699292 * s,
               -1.2684380046 * l + 2.6097574011 * m - .3413193965 * s,
               -.0041960863 * l - .7034186147 * m + 1.707614701 * s)
        if all(-.002 <= c <= 1.002 for c in rgb):
            break
        C *= .96
    return '#%02x%02x%02x' % tuple(_gam(c) for c in rgb)


def _toward(h, goal, part):
    return h + ((goal - h + 540) % 360 - 180) * part


def darker(col, by=.1, violet=.12, sat=1.05):
    """A shadow tone: deeper, a little richer, leaning to violet."""
    L, C, h = to_lch(col)
    return from_lch(max(0, L - by), C * sat, _toward(h, 330, violet))


def lighter(col, by=.08, butter=.15, sat=.95):
    """A lit tone: brighter, leaning to butter yellow."""
    L, C, h = to_lch(col)
    return from_lch(min(.985, L + by), C * sat, _toward(h, 90, butter))


def ink(col):
    """The outline that belongs to a colour: dark and saturated, never black."""
    L, C, h = to_lch(col)
    return from_lch(.17 + L * .2, min(.11, C * .75 + .035), _toward(h, 350, .3 + .3 * max(0, L - .8) / .2))


# ---------------------------------------------------------------- curves ----

def _n(v):
    v = round(v, 1)
    return ('%d' % v) if v == int(v) else ('%.1f' % v)


def _join(nums):
    out = ''
    for v in nums:
        s = _n(v)
        out += s if (not out or s[0] == '-') else ' ' + s
    return out


class Curve:
    """Cubic segments [(p0, c1, c2, p1), ...]."""

    def __init__(self, segs, closed=True):
        self.segs, self.closed = segs, closed

    def d(self, dx=0, dy=0):
        x, y = (round(v, 1) for v in self.segs[0][0])
        out = 'M' + _join((x + dx, y + dy))
        for _, c1, c2, p in self.segs:
            px, py = round(p[0], 1), round(p[1], 1)
            if _flat(((x, y), c1, c2, p)):
                out += 'l' + _join((px - x, py - y))
            else:
                out += 'c' + _join((c1[0] - x, c1[1] - y, c2[0] - x, c2[1] - y, px - x, py - y))
            x, y = px, py
        return out + ('z' if self.closed else '')

    def map(self, f):
        return Curve([tuple(f(*p) for p in s) for s in self.segs], self.closed)

    def move(self, dx, dy):
        return self.map(lambda x, y: (x + dx, y + dy))

    def turn(self, deg, cx=0, cy=0, sx=1, sy=None):
        sy = sx if sy is None else sy
        c, s = math.cos(math.radians(deg)), math.sin(math.radians(deg))

        def f(x, y):
            x, y = (x - cx) * sx, (y - cy) * sy
            return cx + x * c - y * s, cy + x * s + y * c
        return self.map(f)

    def points(self, step=6):
        """Evenly spaced (x, y, nx, ny): the normal points to the left of travel."""
        raw = []
        for a, b, c, d in self.segs:
            for i in range(24):
                t = i / 24
                u = 1 - t
                raw.append(tuple(u ** 3 * a[k] + 3 * u * u * t * b[k] + 3 * u * t * t * c[k] + t ** 3 * d[k]
                                 for k in (0, 1)))
        raw.append(self.segs[-1][3])
        lens = [0]
        for p, q in zip(raw, raw[1:]):
            lens.append(lens[-1] + math.dist(p, q))
        n = max(2, round(lens[-1] / step))
        out, j = [], 0
        for i in range(n + 1):
            goal = lens[-1] * i / n
            while j < len(raw) - 2 and lens[j + 1] < goal:
                j += 1
            p, q = raw[j], raw[j + 1]
            seg = math.dist(p, q) or 1e-6
            t = (goal - lens[j]) / seg
            dx, dy = (q[0] - p[0]) / seg, (q[1] - p[1]) / seg
            out.append((p[0] + (q[0] - p[0]) * t, p[1] + (q[1] - p[1]) * t, dy, -dx))
        return out

    def box(self):
        pts = self.points(8)
        return min(p[0] for p in pts), min(p[1] for p in pts), max(p[0] for p in pts), max(p[1] for p in pts)


def _flat(s):
    (x0, y0), c1, c2, (x1, y1) = s
    L = math.hypot(x1 - x0, y1 - y0) or 1
    return all(abs((c[0] - x0) * (y1 - y0) - (c[1] - y0) * (x1 - x0)) / L < .12 for c in (c1, c2))


def curve(nodes, closed=True):
    """A smooth curve through nodes.

    (x, y)        the curve passes softly
    (x, y, b)     a corner; if the next node is a corner too, the edge between
                  them bows out to the left of travel by b parts of its length
    """
    n = len(nodes)
    P = [(p[0], p[1]) for p in nodes]
    corner = [len(p) > 2 for p in nodes]
    tan = [None] * n
    for i in range(n):
        if corner[i] or (not closed and i in (0, n - 1)):
            continue
        a, b, c = P[i - 1], P[i], P[(i + 1) % n]
        l1, l2 = math.dist(a, b) or 1e-6, math.dist(b, c) or 1e-6
        tx = (b[0] - a[0]) / l1 * l2 + (c[0] - b[0]) / l2 * l1
        ty = (b[1] - a[1]) / l1 * l2 + (c[1] - b[1]) / l2 * l1
        L = math.hypot(tx, ty) or 1e-6
        tan[i] = (tx / L, ty / L)
    segs = []
    for i in range(n if closed else n - 1):
        j = (i + 1) % n
        a, b = P[i], P[j]
        L = math.dist(a, b) or 1e-6
        u = ((b[0] - a[0]) / L, (b[1] - a[1]) / L)

        def reach(t):
            phi = min(1.9, math.acos(max(-1, min(1, t[0] * u[0] + t[1] * u[1]))))
            return L / (3 * math.cos(phi / 2) ** 2)
        c1 = c2 = None
        if tan[i]:
            h = reach(tan[i])
            c1 = (a[0] + tan[i][0] * h, a[1] + tan[i][1] * h)
        if tan[j]:
            h = reach(tan[j])
            c2 = (b[0] - tan[j][0] * h, b[1] - tan[j][1] * h)
        if c1 is None and c2 is None:
            bow = nodes[i][2] if len(nodes[i]) > 2 else 0
            nx, ny = u[1] * L * bow * 1.33, -u[0] * L * bow * 1.33
            c1 = (a[0] + u[0] * L * .3 + nx, a[1] + u[1] * L * .3 + ny)
            c2 = (b[0] - u[0] * L * .3 + nx, b[1] - u[1] * L * .3 + ny)
        elif c1 is None:
            c1 = (a[0] + (c2[0] - a[0]) * .5, a[1] + (c2[1] - a[1]) * .5)
        elif c2 is None:
            c2 = (b[0] + (c1[0] - b[0]) * .5, b[1] + (c1[1] - b[1]) * .5)
        segs.append((a, c1, c2, b))
    return Curve(segs, closed)


def oval(cx, cy, rx, ry=None, turn=0):
    ry = rx if ry is None else ry
    c = curve([(cx - rx, cy), (cx, cy - ry), (cx + rx, cy), (cx, cy + ry)]) if rx == ry else None
    if c is None:
        k = .5523
        c = Curve([((cx - rx, cy), (cx - rx, cy - ry * k), (cx - rx * k, cy - ry), (cx, cy - ry)),
                   ((cx, cy - ry), (cx + rx * k, cy - ry), (cx + rx, cy - ry * k), (cx + rx, cy)),
                   ((cx + rx, cy), (cx + rx, cy + ry * k), (cx + rx * k, cy + ry), (cx, cy + ry)),
                   ((cx, cy + ry), (cx - rx * k, cy + ry), (cx - rx, cy + ry * k), (cx - rx, cy))])
    return c.turn(turn, cx, cy) if turn else c


def ribbon(spine, widths, cap=True, round=1):
    """A closed band along an open curve; widths are half widths from start to end.

    A width under 1 makes a point, cap=False cuts the ends off straight.
    """
    c = curve(spine, closed=False)
    pts = c.points(1)
    m = 2 * len(spine) + 1
    left, right, ends = [], [], []
    for i in range(m):
        t = i / (m - 1)
        x, y, nx, ny = pts[int(t * (len(pts) - 1) + .5)]
        k = t * (len(widths) - 1)
        a = min(int(k), len(widths) - 2)
        f = k - a
        f = f * f * (3 - 2 * f) * .5 + f * .5
        w = widths[a] + (widths[a + 1] - widths[a]) * f
        if i in (0, m - 1):
            ends.append((x, y, -ny, nx, w))
        left.append((x + nx * w, y + ny * w))
        right.append((x - nx * w, y - ny * w))
    for k, w in ((0, widths[0]), (-1, widths[-1])):
        if w < 1:
            left[k] = right[k] = ends[k][:2]

    def over(a, b, tx, ty, w):
        if w < 1:
            return []
        if not cap:
            return [(a, _on(a, b, .3), _on(a, b, .7), b)]
        h = 1.33 * w * round
        return [(a, (a[0] + tx * h, a[1] + ty * h), (b[0] + tx * h, b[1] + ty * h), b)]
    (x0, y0, tx, ty, w0), (x1, y1, ux, uy, w1) = ends
    return Curve(curve(left, closed=False).segs + over(left[-1], right[-1], ux, uy, w1)
                 + curve(right[::-1], closed=False).segs + over(right[0], left[0], -tx, -ty, w0))


def _on(a, b, t):
    return a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t


def furry(nodes, tufts):
    """The curve of nodes with tufts cut into it.

    tufts: (from, to, count, length, lean): from and to are points (x, y) near
    the curve, in the order of travel; lean 1 sweeps the tufts along the travel,
    -1 against it. Lengths may be a list that repeats.
    """
    c = curve(nodes) if isinstance(nodes, list) else nodes
    pts = c.points(2)[:-1]
    N = len(pts)

    def near(q):
        return min(range(N), key=lambda i: (pts[i][0] - q[0]) ** 2 + (pts[i][1] - q[1]) ** 2)
    marks = []
    for a, b, n, ln, lean in tufts:
        i, j = near(a), near(b)
        marks.append((i, j if j > i else j + N, n, ln, lean))
    marks.sort()
    out = []
    for q, (a, b, n, ln, lean) in enumerate(marks):
        for k in range(n):
            x0, y0, nx, ny = pts[round(a + (b - a) * k / n) % N]
            x1, y1, mx, my = pts[round(a + (b - a) * (k + 1) / n) % N]
            h = ln[k % len(ln)] if isinstance(ln, (list, tuple)) else ln
            w = math.dist((x0, y0), (x1, y1)) or 1
            ux, uy = (x1 - x0) / w, (y1 - y0) / w
            px, py = (nx + mx) / 2, (ny + my) / 2
            t = w * (.5 + .5 * lean) + h * .35 * lean
            out += [(x0, y0, .13 if lean >= 0 else -.13), (x0 + ux * t + px * h, y0 + uy * t + py * h, -.13 if lean >= 0 else .13)]
        nxt = marks[(q + 1) % len(marks)][0] + (N if q + 1 == len(marks) else 0)
        if nxt - b > 3:
            out.append(pts[b % N][:2] + (0,))
            k = max(1, round((nxt - b) / 26))
            out += [pts[round(b + (nxt - b) * i / k) % N][:2] for i in range(1, k)]
    return curve(out)


# --------------------------------------------------------------- writing ----

class Figure:
    """The pieces of one puppet, in drawing order.

    pose turns pieces about their joints ({'head': -6}); children follow, and
    light and shadow are worked out after the turn. mirror=True makes the
    figure look left with the light still on its upper left.
    """
    LIGHT = (-.62, -.78)                       # where the light comes from

    def __init__(self, name, box, scale=1, line=6, shadow=(0, 150), pose=None, mirror=False):
        self.name, self.box, self.scale, self.line, self.shadow = name, box, scale, line, shadow
        self.pose, self.mirror = pose or {}, mirror
        self.side = -1 if mirror else 1            # which way the drawing's right lies
        self.defs, self.pieces, self._grads, self._clips = [], [], {}, 0

    def piece(self, id, parent='', pivot=(0, 0), hidden=False, aim=None):
        """aim: for a weapon, the angle at which it points as drawn."""
        p = Piece(self, id, parent, pivot, hidden, aim)
        self.pieces.append(p)
        return p

    def grad(self, a, b, kind='lin', mid=None):
        key = (a, b, kind, mid)
        if key not in self._grads:
            g = 'g%d' % (len(self._grads) + 1)
            self._grads[key] = g

            def stop(o, c):
                if isinstance(c, tuple):
                    return '<stop offset="%s" stop-color="%s" stop-opacity="%s"/>' % (o, c[0], c[1])
                return '<stop offset="%s" stop-color="%s"/>' % (o, c)
            stops = stop(0, a) + (stop(mid[0], mid[1]) if mid else '') + stop(1, b)
            s = {'lin': '<linearGradient id="%s" x1=".2" y1="0" x2=".8" y2="1">%s</linearGradient>',
                 'down': '<linearGradient id="%s" x1="0" y1="0" x2="0" y2="1">%s</linearGradient>',
                 'right': '<linearGradient id="%s" x1="0" y1="0" x2="1" y2="0">%s</linearGradient>',
                 'round': '<radialGradient id="%s" cx=".5" cy=".5" r=".5">%s</radialGradient>'}[kind]
            self.defs.append(s % (g, stops))
        return 'url(#%s)' % self._grads[key]

    def _clip(self, d):
        self._clips += 1
        self.defs.append('<clipPath id="c%d"><path d="%s"/></clipPath>' % (self._clips, d))
        return 'url(#c%d)' % self._clips

    def _matrix(self, p):
        """Where a piece of the neutral drawing ends up: (a, b, c, d, e, f) as in SVG."""
        up = next((q for q in self.pieces if q.id == p.parent), None)
        m = self._matrix(up) if up else ((-1, 0, 0, 1, 0, 0) if self.mirror else (1, 0, 0, 1, 0, 0))
        move = self.pose.get(p.id, 0)
        deg, dx, dy = move if isinstance(move, tuple) else (move, 0, 0)
        if not (deg or dx or dy):
            return m
        c, s = math.cos(math.radians(deg)), math.sin(math.radians(deg))
        x, y = p.pivot
        r = (c, s, -s, c, x - c * x + s * y + dx, y - s * x - c * y + dy)
        return (m[0] * r[0] + m[2] * r[1], m[1] * r[0] + m[3] * r[1], m[0] * r[2] + m[2] * r[3], m[1] * r[2] + m[3] * r[3],
                m[0] * r[4] + m[2] * r[5] + m[4], m[1] * r[4] + m[3] * r[5] + m[5])

    def write(self, folder='monsters'):
        """Outputs the figure as content/figures/<folder>/<name>.svg."""
        x, y, w, h = self.box
        if self.mirror:
            x = -x - w
        out = ['<svg xmlns="http://www.w3.org/2000/svg" viewBox="%d %d %d %d" width="%d" height="%d" '
               'data-figure="%s" data-scale="%s">' % (x, y, w, h, w, h, self.name, self.scale)]
        body = [p.text() for p in self.pieces]
        mid, rad = self.shadow
        mid = -mid if self.mirror else mid
        self.defs.append('<radialGradient id="floor"><stop offset="0" stop-color="#1b2450" stop-opacity=".5"/><stop offset=".55" '
                         'stop-color="#1b2450" stop-opacity=".3"/><stop offset="1" stop-color="#1b2450" stop-opacity="0"/></radialGradient>')
        out.append('<defs>\n' + '\n'.join(self.defs) + '\n</defs>')
        out.append('<g id="ground" data-fixed="true">\n<path id="ground_line" d="M%d 0h%d" stroke="#1b2450" display="none"/>\n'
                   '<ellipse cx="%d" cy="0" rx="%d" ry="%d" fill="url(#floor)"/>\n</g>' % (x, w, mid, rad, rad * .1))
        out += body + ['</svg>', '']
        output.write(f'figures/{folder}/{self.name}', '\n'.join(out))


def _later(fn):
    """Remember the call until the figure is written, when every piece knows its place."""
    def call(self, *a, **k):
        if self._live:
            fn(self, *a, **k)
        else:
            self._todo.append((fn, a, k))
        return self
    return call


class Piece:
    def __init__(self, fig, id, parent, pivot, hidden, aim):
        self.fig, self.id, self.parent, self.pivot, self.hidden, self.aim = fig, id, parent, pivot, hidden, aim
        self._todo, self._live, self.items = [], False, []

    def _at(self, c):
        a, b, d, e, g, h = self._m
        return c if self._m == (1, 0, 0, 1, 0, 0) else c.map(lambda x, y: (a * x + d * y + g, b * x + e * y + h))

    def text(self):
        self._m, self._live, self.items = self.fig._matrix(self), True, []
        for fn, a, k in self._todo:
            fn(self, *a, **k)
        self._live = False
        a, b, c, d, e, f = self._m
        x, y = self.pivot
        more = ''
        if self.aim is not None:
            u, v = math.cos(math.radians(self.aim)), math.sin(math.radians(self.aim))
            more = ' data-aim="%d"' % round(math.degrees(math.atan2(b * u + d * v, a * u + c * v)))
        return '<g id="%s"%s data-pivot="%s,%s"%s%s>\n%s\n</g>' % (
            self.id, ' data-parent="%s"' % self.parent if self.parent else '', _n(a * x + c * y + e), _n(b * x + d * y + f), more,
            ' display="none"' if self.hidden else '', '\n'.join(self.items))

    @_later
    def fill(self, c, col, op=1):
        self.items.append('<path d="%s" fill="%s"%s/>' % (self._at(c).d(), col, '' if op == 1 else ' opacity="%s"' % op))

    @_later
    def line(self, c, col, w=4, op=1, fill='none'):
        """A stroke of even width; with fill, a flat shape with an edge."""
        self.items.append('<path d="%s" fill="%s" stroke="%s" stroke-width="%s" stroke-linecap="round" '
                          'stroke-linejoin="round"%s/>' % (self._at(c).d(), fill, col, _n(w), '' if op == 1 else ' opacity="%s"' % op))

    def stroke(self, nodes, col, w=4, taper=(.2, 1, .2), op=1):
        """A drawn line that swells and thins like a brush."""
        return self.fill(ribbon(nodes, [max(.4, t * w / 2) for t in taper]), col, op)

    @_later
    def within(self, c):
        """What follows stays inside c, until close()."""
        self.items.append('<g clip-path="%s">' % self.fig._clip(self._at(c).d()))

    @_later
    def close(self):
        self.items.append('</g>')

    @_later
    def form(self, c, col, out=None, w=None, sh=.1, li=.07, depth=14, rim=5, inside=None, fill=None, spread=.045):
        """One paper form: outline, gradient, whatever lies inside, shadow, light edge.

        inside: function(piece) that draws marks which stay within the form.
        """
        f, c = self.fig, self._at(c)
        d = c.d()
        w = f.line if w is None else w
        lx, ly = f.LIGHT
        if w:
            out = out or ink(col)
            self.items.append('<path d="%s" fill="%s" stroke="%s" stroke-width="%s" stroke-linejoin="round"/>'
                              % (c.d(-lx * w * .28, -ly * w * .28), out, out, _n(w * 1.55)))
        self.items.append('<path d="%s" fill="%s"/>' % (d, fill or f.grad(lighter(col, spread), darker(col, spread))))
        if sh or li or inside:
            self.items.append('<g clip-path="%s">' % f._clip(d))
            if inside:
                inside(self)
            x0, y0, x1, y1 = c.box()
            x0, y0, x1, y1 = math.floor(x0 - 40), math.floor(y0 - 40), math.ceil(x1 + 40), math.ceil(y1 + 40)
            big = 'M%d %dH%dV%dH%dz' % (x0, y0, x1, y1, x0)
            if sh:
                self.items.append('<path d="%s%s" fill="%s" fill-rule="evenodd" opacity=".55"/>'
                                  % (big, c.d(lx * depth, ly * depth), darker(col, sh * 1.7, .25, 1.15)))
            if li:
                self.items.append('<path d="%s%s" fill="%s" fill-rule="evenodd" opacity=".7"/>'
                                  % (big, c.d(-lx * rim, -ly * rim), lighter(col, li * 1.6, .35)))
            self.items.append('</g>')

    @_later
    def forms(self, curves, col, w=None, out=None, edges=None, **kw):
        """Several forms that share one outline, for example a palm and its fingers.

        edges: the curves that get an outline, if not all of it shall have one.
        """
        w = self.fig.line if w is None else w
        lx, ly = self.fig.LIGHT
        out = out or ink(col)
        d = ''.join(self._at(c).d(-lx * w * .28, -ly * w * .28) for c in edges or curves)
        self.items.append('<path d="%s" fill="%s" stroke="%s" stroke-width="%s" stroke-linejoin="round" stroke-linecap="round"/>'
                          % (d, 'none' if edges else out, out, _n(w * 1.55)))
        for c in curves:
            self.form(c, col, w=0, **kw)
