"""The ground of a place, seen from above: three strips that repeat sideways, and the details that are scattered over them.

    field()       'ground'      opaque; the fight. Row MIDDLE is z = 0, and the walls of a field 23 deep are at rows 65 and 1215.
    far_verge()   'verge_far'   lies over the field's far edge; the wall is at row FAR_WALL, and the range 'near' stands at row 0.
    near_verge()  'verge_near'  lies over the field's near edge; the wall is at row NEAR_WALL. End it in a plain colour: its last row is extended.

One unit is 0.02 world units: the hero is 140 high, and a portrait view shows about 800 x 1000 of the field.
A `top`, `low` or `edge` is a row, or a function from x to a row such as d.wave(...) returns.
"""
import cmath
import math

from art.lib.scenery import Drawing, Path, at, box, flower, leaf, limb, polygon, smooth

WIDTH = 2048
MIDDLE, FAR_WALL, NEAR_WALL = 640, 450, 40


def field(seed=23, height=2 * MIDDLE):
    """A field deeper than 23 needs 50 more rows for each further world unit."""
    return Ground(seed, height)


def far_verge(seed=29):
    return Ground(seed, 580)


def near_verge(seed=31):
    d = Ground(seed, 560)
    d.grow_up(80)   # room for what grows over the edge
    return d


def near_edges(d):
    """The three edges of a near verge, from the wall toward the viewer."""
    return (d.wave(NEAR_WALL + 16, (1, 12), (2, 20), (3, 14), (5, 8)), d.wave(210, (1, 24), (2, 22), (3, 18), (5, 8)),
            d.wave(380, (1, 18), (2, 24), (4, 12)))


def row(edge, x):
    return edge(x) if callable(edge) else edge


def below(edge, rows):
    """The same edge so many rows lower; negative for higher."""
    return lambda x: row(edge, x) + rows


def scaled(outline, centre, across, along=None):
    return [centre + at((p - centre).real * across, (p - centre).imag * (along or across)) for p in outline]


class Ground(Drawing):
    def __init__(self, seed, height):
        super().__init__(seed, WIDTH, height, wrap=True)
        self.low = height + 20   # a row below the picture, for sheets that run out of it

    def down(self, start, end, *colours):
        """A gradient from one row to another."""
        return self.fade(*colours, x1=0, y1=start, x2=0, y2=end, page=True)

    def spots(self, count, top, low):
        """Random points, spread evenly from left to right."""
        xs = [(i + self.rng.random()) * WIDTH / count for i in range(count)]
        self.rng.shuffle(xs)
        return [at(x, self.rng.uniform(row(top, x), row(low, x))) for x in xs]

    # ---------------------------------------------------------------- large surfaces

    def base(self, rim, between, middle, sun):
        """Fills the field, lightest along the middle, with soft patches of light."""
        self.add(box(0, 0, WIDTH, self.height), self.down(self.height * .16, self.height * .84, rim, between, middle, between, rim))
        light = self.glow((0, sun, .65), (.55, sun, .3), (1, sun, 0))
        for p in self.spots(11, self.height * .38, self.height * .62):
            r = self.rng.uniform(150, 290)
            self.add(self.blob(p.real, p.imag, r, r * self.rng.uniform(.3, .45)), light)

    def terrace(self, edge, side, fill, rim, shade, cut='hem', size=44, depth=18, drop=12, strength=.24):
        """A sheet of paper from an edge to the 'far' or 'near' side of the strip. `cut` is 'hem' (pointed) or 'surf' (round)."""
        outline = getattr(self, cut)(edge, size, depth, self.top - 20 if side == 'far' else self.low)
        self.add(outline.moved(4, drop if side == 'far' else -drop * .6), shade, strength)
        self.add(outline, fill, stroke=rim, stroke_width=3.5, stroke_linejoin='round')

    def bank(self, edge, steps):
        """The face of a low step under a far terrace; steps are (rows below the edge, fill, opacity), widest first."""
        for drop, fill, opacity in steps:
            self.add(self.hem(below(edge, drop), 50 + drop, 10, -20), fill, opacity)

    def meadow(self, edge, fill, tall, gap):
        """A sheet to the near side whose edge is standing grass."""
        self.add(self.hill(edge, self.low), fill)
        self.add(self.blades(edge, tall, gap), fill)

    def islands(self, spots, face, rim, shade, leafy=True):
        """Groups of low cushions of moss, snow or sand: x, y, radius of the largest."""
        for x, y, radius in spots:
            for dx, dy, share in ((0, 0, 1), (.95, .3, .58), (-.9, .36, .4))[:self.rng.randint(2, 3)]:
                ring = self.ring(x + dx * radius, y + dy * radius, radius * share, radius * share * .56, 9, .12)
                outline = self.leafy(ring, 22, 9, .4) if leafy else smooth(ring)
                self.add(outline.moved(5, 9), shade, .3)
                self.add(outline, self.fade(*face), stroke=self.fade(*rim), stroke_width=3)

    def pools(self, spots, shore, bank, water, glint):
        """Shallow water or ice: x, y, radius."""
        for x, y, r in spots:
            ring = self.ring(x, y, r, r * .52, 10, .13)
            self.add(smooth([p + 3j for p in scaled(ring, at(x, y), 1.12, 1.18)]), shore)
            self.add(smooth([p - 5j for p in ring]), bank)
            self.add(smooth([p + 2j for p in ring]), self.fade(*water, x1=.3, x2=.5))
            self.add([leaf(at(x + a * r, y + b * r), at(x + (a + w) * r, y + b * r - 2), 4.5)
                      for a, b, w in ((-.65, .05, .4), (-.15, .26, .55), (.2, -.12, .36), (-.35, -.22, .3))], glint, .8)

    def flagstones(self, spots, size, faces, rim, shade, corners=6):
        """Flat stones set into the ground, one at each point."""
        stones = [smooth(self.ring(p.real, p.imag, size * self.rng.uniform(.85, 1.15), size * self.rng.uniform(.62, .8), corners, .1), pull=.07)
                  for p in spots]
        self.add([stone.moved(3, 6) for stone in stones], shade, .4, stroke=shade, stroke_width=5, stroke_linejoin='round')
        for i, face in enumerate(faces):
            self.add(stones[i::len(faces)], face, stroke=rim, stroke_width=2.5, stroke_linejoin='round')

    def cluster(self, x, y, radius, size):
        """Points of a honeycomb with a ragged outline, for flagstones of this size."""
        steps = range(-round(radius / size) - 1, round(radius / size) + 2)
        cells = [at((i + j % 2 / 2) * size * 2.15, j * size * 1.42) for j in steps for i in steps]
        return [at(x, y) + p for p in cells if abs(at(p.real, p.imag * 1.5)) < radius * self.rng.uniform(.7, 1.1)]

    def paving(self, top, low, columns, rows, faces, light, joint, gap=5, rough=3.):
        """A floor in staggered rows: tiles (about 14 x 12 for a field) or planks (about 4 x 26)."""
        wide, tall = WIDTH / columns, (low - top) / rows
        self.add(box(0, top, WIDTH, low), joint)
        tiles, edges = [[] for _ in faces], []
        for j in range(rows):
            shift = (j % 2 / 2 + self.rng.uniform(-.12, .12)) * wide
            for i in range(columns):
                x, y = (i * wide + shift) % WIDTH, top + j * tall
                corners = [at(x + a, y + b) + at(self.rng.uniform(-rough, rough), self.rng.uniform(-rough, rough) * .6)
                           for a, b in ((gap / 2, gap / 2), (wide - gap / 2, gap / 2), (wide - gap / 2, tall - gap / 2), (gap / 2, tall - gap / 2))]
                self.rng.choice(tiles).append(polygon(*corners))
                edges.append(leaf(corners[0] + at(4, 4), corners[0] + (corners[1] - corners[0]) * self.rng.uniform(.5, .9) + 4j, 4))
        for shapes, face in zip(tiles, faces):
            self.add(shapes, face)
        self.add(edges, light, .5)

    # ---------------------------------------------------------------- details

    def streaks(self, count, top, low, colour, opacity, long=(60, 240), thick=(6, 13), lines=1):
        """Worn ground, or ripples when `lines` is above 1."""
        shapes = []
        for a in self.spots(count, top, low):
            length = self.rng.uniform(*long)
            for k in range(self.rng.randint((lines + 1) // 2, lines)):
                shapes.append(leaf(a + at(k * 15, k * 16), a + at(length + k * 10, k * 16 + self.rng.uniform(-8, 8)),
                                   self.rng.uniform(*thick), self.rng.uniform(-.035, .035)))
        self.add(shapes, colour, opacity)

    def cracks(self, count, top, low, colour, opacity, size=46):
        shapes = []
        for p in self.spots(count, top, low):
            turn = self.rng.uniform(-.8, .8)
            for _ in range(self.rng.randint(2, 4)):
                end = p + cmath.rect(size * self.rng.uniform(.6, 1.3), turn)
                shapes.append(leaf(p, end, self.rng.uniform(3, 6)))
                if self.rng.random() < .6:
                    shapes.append(leaf(end, end + cmath.rect(size * .6, turn + self.rng.choice([-1.1, 1.1])), 4))
                p, turn = end, turn + self.rng.uniform(-.7, .7)
        self.add(shapes, colour, opacity)

    def ruts(self, middle, gauge, colour, opacity):
        """The two lines that a cart or a sledge leaves."""
        line = self.wave(middle, (1, 40), (2, 22))
        self.add([leaf(at(x, line(x) + side), at(x + 120, line(x + 120) + side), 7) for side in (0, gauge) for x in range(0, WIDTH, 128)],
                 colour, opacity)

    def trails(self, starts, foot, colour, opacity, step=60, gait=13):
        """Footprints. `foot` is a list of shapes around 0,0 that point right; starts are x, y, direction in radians, count."""
        shapes = []
        for x, y, turn, count in starts:
            p = at(x, y)
            for i in range(count):
                along = cmath.rect(1, turn + .3 * math.sin(i * .6 + x))
                p += along * step
                here = p + along * 1j * (gait if i % 2 else -gait)
                shapes += [part.each(lambda q: here + q * along) for part in foot]
        self.add(shapes, colour, opacity)

    def paw(self):
        return [self.blob(0, 0, 9, 7, 5)] + [self.blob(13 * math.cos(a), 12.6 * math.sin(a), 3.6, 3.1, 4) for a in (-.95, -.32, .32, .95)]

    @staticmethod
    def claw(width=4.6):
        return [leaf(0j, cmath.rect(18 if a else 21, a), width) for a in (-.6, 0, .6)] + [leaf(0j, -8 + 0j, width)]

    def pebbles(self, count, top, low, faces, light, shade):
        shadows, stones, tops = [], [], []
        for i, p in enumerate(self.spots(count, top, low)):
            r = self.rng.uniform(11, 19) if i % 3 == 0 else self.rng.uniform(4, 9)
            ring = self.ring(p.real, p.imag, r * 1.25, r, 6, .11)
            shadows.append(smooth([q + at(r * .22, r * .34) for q in ring]))
            stones.append(smooth(ring))
            tops.append(smooth([q - at(r * .2, r * .24) for q in scaled(ring, p, .62)]))
        self.add(shadows, shade, .4)
        for i, face in enumerate(faces):
            self.add(stones[i::len(faces)], face)
        self.add(tops, light, .6)

    def tufts(self, count, top, low, colours, tall=32):
        for colour in colours:
            self.add([self.tuft(p.real, p.imag, tall * self.rng.uniform(.7, 1.25), tall * .5, 4, tall * .14)
                      for p in self.spots(count // len(colours), top, low)], colour)

    def beds(self, count, top, low, each=(4, 7), spread=46):
        """Points in loose groups."""
        return [bed + at(self.rng.gauss(0, spread), self.rng.gauss(0, spread * .45))
                for bed in self.spots(count, top, low) for _ in range(self.rng.randint(*each))]

    def blossoms(self, count, top, low, petal, heart, shade):
        """So many beds of small flowers."""
        spots = [(p, self.rng.uniform(7, 11)) for p in self.beds(count, top, low)]
        flowers = [flower(p.real, p.imag, r, self.rng.random()) for p, r in spots]
        self.add([shape.moved(3, 4) for shape in flowers], shade, .3)
        self.add(flowers, petal)
        self.add([self.blob(p.real, p.imag, r * .3, r * .3, 4) for p, r in spots], heart)

    def litter(self, count, top, low, colours, shade, size=22):
        """Fallen leaves."""
        leaves, ribs = [], []
        for p in self.spots(count, top, low):
            along = cmath.rect(size * self.rng.uniform(.75, 1.25), self.rng.uniform(0, math.tau))
            leaves.append(leaf(p, p + along, abs(along) * .46, self.rng.uniform(-.12, .12)))
            ribs.append(Path([('M', p - along * .18), ('L', p + along * .8)]))
        self.add([shape.moved(3, 4) for shape in leaves], shade, .3)
        for i, colour in enumerate(colours):
            self.add(leaves[i::len(colours)], colour)
        self.add(ribs, 'none', .4, stroke=shade, stroke_width=1.5)

    def dapples(self, count, top, low, colour, opacity=.24):
        """Sunlight that falls through leaves."""
        spots = [(p, self.rng.uniform(5, 20)) for p in self.beds(count, top, low, (5, 9), 54)]
        self.add([self.blob(p.real, p.imag, r * 1.2, r * .75, 5, .08, .35) for p, r in spots], colour, opacity)

    def toadstools(self, spots, cap, rim, stem):
        spots = [(p, self.rng.uniform(7, 12)) for p in spots]
        self.add([limb([p, p - 1.3j * r], [r * .55, r * .46]) for p, r in spots], stem)
        self.add([Path([('M', p + at(-r, -r)), ('C', p + at(-r, -r * 2.5), p + at(r, -r * 2.5), p + at(r, -r)), ('Z',)]) for p, r in spots],
                 cap, stroke=rim, stroke_width=1.6)


# ==================================================================== small standing props for a layout's "scatter"

def grass_tuft(dark, middle, light):
    d = Drawing(41, digits=1)
    d.group('blades')
    for colour, tall, spread, count in ((dark, 78, 50, 8), (middle, 62, 42, 7), (light, 42, 30, 5)):
        d.add(d.tuft(60, 90, tall, spread, count, 10), colour)
    d.stand(60, 90, 90)
    return d


def wildflowers(dark, light, petal, rim, heart):
    d = Drawing(43, digits=1)
    d.group('leaves')
    heads = ((34, 42, 15), (62, 22, 17), (88, 50, 13))
    d.add([limb([at(60 + (x - 60) * .2, 98), at(60 + (x - 60) * .7, 50 + y / 2), at(x, y)], [4.4, 3.8, 3]) for x, y, _ in heads], dark)
    for colour, tips in ((dark, ((14, 76), (106, 80))), (light, ((32, 66), (86, 68), (60, 62)))):
        d.add([leaf(at(60, 99), at(x, y), 15, .1 if x > 60 else -.1) for x, y in tips], colour)
    d.group('flowers')
    for x, y, r in heads:
        d.add(flower(x, y, r, x), petal, stroke=rim, stroke_width=1.6)
        d.add(d.blob(x, y, r * .3, r * .3, 6), heart)
    d.stand(60, 100, 80)
    return d
