"""Floor details that several dungeons share, and the step that publishes a dungeon's place."""
from art.dungeons.masonry import *
from art.places.ground import FAR_WALL, MIDDLE, NEAR_WALL, below, far_verge, field, near_edges, near_verge
from art.places.parts import lamplight, publish, shadow, sunlight

CENTRES = 0, WIDTH // 2


def tones(colour, spread=.022):
    return colour, lighter(colour, spread), darker(colour, spread), darker(colour, spread * .5, .16)


def paved(d, top, low, columns, rows, colour, joint=.1, rough=3.):
    d.paving(top, low, columns, rows, tones(colour), lighter(colour, .08), darker(colour, joint), rough=rough)


def lit(d, light, edge, strong=.42):
    """Keeps the middle of the field the lightest surface."""
    gloom(d, 0, 440, edge, strong)
    gloom(d, d.height, d.height - 440, edge, strong)
    for x in range(0, WIDTH, 512):
        halo(d, x, MIDDLE + d.rng.uniform(-50, 50), 380, light, .4, 260)


def medallion(d, x, radius, face, ring, rays=16):
    """An inlaid circle with a toothed rim; the caller draws the emblem."""
    d.add(disc(x, MIDDLE, radius), ring, .9)
    d.add(disc(x, MIDDLE, radius - 10), darker(face, .04))
    d.add(star(x, MIDDLE, radius - 16, rays, .8), lighter(face, .03))
    d.add(disc(x, MIDDLE, radius * .72), face, stroke=ring, stroke_width=6)


def runner(d, y, tall, colour, trim):
    """A carpet along the strip, with a row of diamonds."""
    d.add(box(0, y + 7, WIDTH, y + tall + 7), SHADE, .2)
    d.add(box(0, y, WIDTH, y + tall), colour)
    d.add([box(0, v, WIDTH, v + 5) for v in (y + 10, y + tall - 15)], trim)
    d.add([star(x, y + tall / 2, tall * .28, 4, .62) for x in range(0, WIDTH, 128)], trim, .85)
    d.add([star(x, y + tall / 2, tall * .15, 4, .62) for x in range(0, WIDTH, 64)], darker(colour, .08))


def dais(colour, columns=14, rows=5, trim=None):
    """A far verge: a raised floor that two steps lead up to."""
    d = far_verge()
    d.group('dais')
    gloom(d, FAR_WALL, FAR_WALL + 80, SHADE, .4)
    paved(d, -10, FAR_WALL - 90, columns, rows, colour, .14)
    for y in (FAR_WALL - 90, FAR_WALL - 36):
        blocks(d, y, y + 30, 170, 30, darker(colour, .15), rough=1)
        d.add(box(0, y - 8, WIDTH, y + 2), trim or lighter(colour, .13))
    d.add(box(0, FAR_WALL - 60, WIDTH, FAR_WALL - 44), lighter(colour, .03))
    gloom(d, 0, 300, SHADE, .55)
    return d


def kerb(colour, columns=12, rows=5):
    """A near verge: a low wall, and a darker floor before it."""
    d = near_verge()
    d.group('kerb')
    gloom(d, NEAR_WALL, NEAR_WALL - 50, SHADE, .3)
    paved(d, NEAR_WALL + 80, 560, columns, rows, darker(colour, .06), .12)
    blocks(d, NEAR_WALL + 44, NEAR_WALL + 96, 150, 52, darker(colour, .13))
    blocks(d, NEAR_WALL, NEAR_WALL + 48, 200, 48, lighter(colour, .08))
    return d


def fade_out(d, colour):
    """A near verge must end in a plain colour."""
    d.add(box(0, 200, WIDTH, 580), down(d, 200, 540, (0, colour, 0), (1, colour, 1)))
    return d


def rocky_far(colour, seed=29):
    d = far_verge(seed)
    d.group('ledges')
    edge = d.wave(FAR_WALL - 14, (2, 18), (3, 14), (7, 8))
    d.bank(edge, ((52, SHADE, .18), (32, darker(colour, .17), 1)))
    for outline, tone in ((edge, lighter(colour, .1)), (d.wave(260, (2, 22), (5, 14)), lighter(colour, .03)), (d.wave(110, (3, 18), (5, 10)), darker(colour, .05))):
        d.terrace(outline, 'far', tone, lighter(tone, .1), SHADE, size=90, depth=12, drop=18, strength=.36)
    d.cracks(16, 150, 390, SHADE, .3)
    d.pebbles(30, 60, 400, tones(lighter(colour, .08), .05), lighter(colour, .25), SHADE)
    return d


def rocky_near(colour):
    d = near_verge()
    d.group('ledges')
    for edge, tone in zip(near_edges(d), (lighter(colour, .08), colour, darker(colour, .1))):
        d.terrace(edge, 'near', tone, lighter(tone, .12), SHADE, size=96, depth=13, drop=16)
    d.cracks(16, 110, 400, SHADE, .3)
    d.pebbles(26, 90, 420, tones(lighter(colour, .08), .05), lighter(colour, .25), SHADE)
    return d


def chips(d, count, top, low, colours):
    """Splinters of crystal, each with its glow."""
    spots = d.beds(count, top, low, (2, 4), 26)
    for i, colour in enumerate(colours):
        mine = [(p, d.rng.uniform(9, 17)) for p in spots[i::len(colours)]]
        for p, r in mine[::2]:
            halo(d, p.real, p.imag, r * 3.4, colour, .4)
        d.add([star(p.real, p.imag, r, 2, .62, p.real % 1 - .5) for p, r in mine], colour, stroke=darker(colour, .2), stroke_width=2)
        d.add([star(p.real - 2, p.imag - 3, r * .5, 2, .5, p.real % 1 - .5) for p, r in mine], '#ffffff', .7)


def publish_place(name, *pieces, light, shafts=.5, **drawings):
    publish(name, *pieces, light=sunlight((light,) * 4, (light,) * 3, shafts), lamplight=lamplight(), shadow=shadow(SHADE), **drawings)
