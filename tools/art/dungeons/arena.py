"""The Beast Arena: sandstone stands, striped awnings and a crowd of animals who have all placed bets."""
from art.dungeons.floors import *
from art.places.parts import clouds

STONE, FLOOR, CLOTH, BLUE = '#dba878', '#eed7a4', '#8f4fb0', '#3fa0b8'
FLAGS = (CLOTH, GOLD, BLUE, BONE)


def sky():
    d = air('#58a8dc', '#a4d8ec', '#fcecc8')
    clouds(d, ((260, 210, 1.1), (900, 140, .8), (1500, 260, 1.3)), '#ffffff', '#dceef8')
    return d


def far():
    d = strip(2, 620)
    d.add(box(0, 260, WIDTH, 620), down(d, 260, 620, '#f0d4b0', '#dcb494'))
    for y in (400, 560):
        d.add([arch(x, y, 76, 112) for x in range(64, WIDTH, 128)], '#b8949c')
        d.add(box(0, y, WIDTH, y + 12), '#fae6c4')
    for i, x in enumerate(range(0, WIDTH, 256)):
        d.add(box(x, 170, x + 5, 262), '#a8806c')
        d.add(polygon(at(x + 5, 172), at(x + 76, 192), at(x + 5, 212)), lighter(FLAGS[i % 3], .08))
    return d


def crowd(d, y, size):
    furs = ('#e08a48', '#9a7a68', '#f0dcc0', '#8a8cb0', '#b86a58')
    bodies, heads, eyes, pupils = [[] for _ in FLAGS], [[] for _ in furs], [], []
    x = d.rng.uniform(0, 30)
    while x < WIDTH - size:
        v, kind, fur = y - d.rng.uniform(0, 12), d.rng.randrange(3), d.rng.choice(heads)
        d.rng.choice(bodies).append(polygon(at(x - size, v + size * 2.4), at(x - size * .7, v + size * .7), at(x + size * .7, v + size * .7), at(x + size, v + size * 2.4)))
        for side in (-1, 1):
            root = at(x + side * size * .55, v - size * .55)
            fur.append(disc(root.real + side * 3, root.imag - 5, size * .36) if kind == 0 else leaf(root, root + at(side * size * .3, -size * (.6 + .45 * kind)), size * .6))
            eyes.append(disc(x + side * size * .38, v - 1, size * .27))
            pupils.append(box(x + side * size * .36 - 2.5, v - 2, x + side * size * .36 + 2.5, v + 4))
        fur.append(disc(x, v, size, size * .88))
        x += size * d.rng.uniform(2.7, 4.2)
    for shapes, colour in (*zip(bodies, FLAGS), *zip(heads, furs)):
        if shapes:
            d.add(shapes, colour, stroke=darker(colour, .2), stroke_width=4)
            d.add(shapes, colour) if colour in furs else None
    d.add(eyes, '#fffaf0')
    d.add(pupils, '#3a2030')


def near():
    d = strip(3, 720)
    d.add(box(0, 150, WIDTH, 480), darker(STONE, .24))
    for y, size in ((280, 22), (372, 26)):
        crowd(d, y, size)
        d.add(box(0, y + 44, WIDTH, y + 110), darker(STONE, .1))
    gloom(d, 150, 330, '#3a2040', .6)
    for i, colour in enumerate((CLOTH, BONE)):
        d.add([Path([('M', at(x, 90)), ('L', at(x + 64, 90)), ('L', at(x + 64, 180)), ('C', at(x + 60, 216), at(x + 4, 216), at(x, 180)), ('Z',)]) for x in range(i * 64, WIDTH, 128)],
              down(d, 90, 210, lighter(colour, .06), darker(colour, .06)), stroke=darker(colour, .18), stroke_width=2)
    blocks(d, 440, 720, 150, 70, STONE)
    solid(d, box(-20, 420, WIDTH + 20, 452), lighter(STONE, .08), 3, 9)
    for x in (512, 1536):
        solid(d, arch(x, 720, 270, 290), lighter(STONE, .06), 4, 8)
        d.add(arch(x, 720, 204, 254), '#3a2038')
        d.add([leaf(at(x + s * 10, 618), at(x + s * 44, 604), 15) for s in (-1, 1)], '#ffd84c')
        d.add([*(box(x + k * 36 - 4, 480 + k * k * 9, x + k * 36 + 4, 716) for k in range(-2, 3)), *(box(x - 100, y, x + 100, y + 8) for y in (566, 660))], lighter(IRON, .08))
        solid(d, disc(x, 444, 40), GOLD)
        d.add(paw(x, 442, 25), '#9a5c1c')
    for i, x in enumerate((200, 824, 1224, 1848)):
        banner(d, x, 450, 100, 200, (CLOTH, BLUE)[i % 2], paw)
    for x in (0, 1024):
        pillar(d, x, 190, 716, 64, lighter(STONE, .05), CLOTH)
    return d


def weapon_rack():
    d = prop(4)
    for x, lean in ((-70, -8), (-20, 2), (34, 8)):
        solid(d, limb([at(x, -10), at(x + lean, -250)], [10, 9]), OAK, 2, 4)
        solid(d, leaf(at(x + lean, -240), at(x + lean * 1.3, -326), 36), '#c4d0e0', 2.5, 0)
        solid(d, disc(x + lean, -240, 12, 8), CLOTH, 2, 0)
    for a, b in (('-116,-4', '-110,-200'), ('96,-4', '90,-200'), ('-126,-176', '106,-176'), ('-120,-44', '100,-44')):
        solid(d, limb(points(f'{a} {b}'), [20, 20]), DARK_OAK, 2.5)
    solid(d, disc(84, -66, 64), BRASS)
    solid(d, disc(84, -66, 52), BLUE, 2, 0)
    d.add(paw(84, -68, 32), BONE)
    return stood(d, 300)


def flag_pole():
    d = prop(5)
    solid(d, limb(points('0,-20 0,-470'), [17, 13]), DARK_OAK, 2.5, 4, True)
    solid(d, leaf(at(0, -462), at(0, -526), 30), GOLD, 2.5, 0)
    banner(d, 0, -436, 124, 250, CLOTH, paw)
    solid(d, slab(d, -44, -44, 44, 0, 2), STONE)
    return stood(d, 130)


def great_card():
    """The prize, on show."""
    d = prop(6)
    for top, half, low in ((-90, 74, -20), (-28, 104, 0), (-112, 96, -86)):
        solid(d, slab(d, -half, top, half, low, 1), STONE)
    halo(d, 0, -250, 190, '#fff0a0', .6)
    for turn, colour in ((-.3, BLUE), (.3, '#4f9468'), (0, CLOTH)):
        def turned(path):
            return path.each(lambda p: at(0, -110) + (p - at(0, -110)) * cmath.rect(1, turn))
        solid(d, turned(slab(d, -72, -350, 72, -130, 0, 12)), GOLD)
        d.add(turned(slab(d, -60, -338, 60, -142, 0, 8)), d.fade(lighter(colour, .08), darker(colour, .1)))
    d.add(paw(0, -240, 46), '#ffe89c')
    return stood(d, 240)


def drums():
    d = prop(7)
    for x, s, colour in ((-46, 1.1, CLOTH), (66, .8, BLUE)):
        def p(text):
            return [at(x, 0) + q * s for q in points(text)]
        solid(d, smooth(p('-62,-104 62,-104 66,-54 54,-4 0,4 -54,-4 -66,-54'), pull=.1), colour, side=True)
        line(d, Path([('M', p('-58,-92')[0]), *(('L', q) for q in p('-38,-8 -20,-86 0,-2 20,-86 38,-8 58,-92'))]), '#ffe08a', 4)
        solid(d, disc(x, -104 * s, 64 * s, 20 * s), BONE, 4, 0)
    return stood(d, 270)


def fire_bowl():
    return brazier(IRON)


def confetti(d, count, top, low):
    spots = d.beds(count, top, low, (4, 8), 60)
    for i, colour in enumerate((CLOTH, BLUE, '#fff8e8', '#f0a83c')):
        d.add([star(p.real, p.imag, 8, 2, .6, p.real) for p in spots[i::4]], colour, .9)


def ground():
    d = field()
    d.group('sand')
    d.base('#d9b47c', '#e8cc94', '#f2dfb0', '#fffbe0')
    d.streaks(46, 100, 1180, '#c49858', .26, (90, 220), (4, 7), 3)
    for x in CENTRES:
        line(d, disc(x, MIDDLE, 380), '#fffaec', 13, .85)
        line(d, disc(x, MIDDLE, 350), BLUE, 6, .5)
        d.add(star(x, MIDDLE, 220, 12, .76), '#e6c484', .7)
        d.add(paw(x, MIDDLE, 100), '#fff6dc', .9)
    d.trails(((160, 860, -.35, 8), (760, 330, .4, 8), (1400, 960, -.5, 9)), d.paw(), '#b98a50', .4)
    d.trails(((500, 1100, -.2, 7), (1600, 240, .3, 7)), d.claw(), '#b98a50', .4)
    for x, y in ((480, 170), (1560, 1120), (1300, 150), (300, 1140)):
        d.flagstones(d.cluster(x, y, 130, 34), 34, tones(STONE), '#f8e0b8', '#96643c', 4)
    for top, low in ((70, 300), (980, 1210)):
        d.pebbles(18, top, low, ('#d9b88c', '#c9a074'), '#fff0d0', '#8a5c38')
        confetti(d, 12, top, low)
    confetti(d, 5, 340, 940)
    lit(d, '#fffbe0', '#96543c', .24)
    return d


def verge_far():
    d = dais(STONE, trim=CLOTH)
    confetti(d, 12, 80, 330)
    return d


def verge_near():
    d = kerb(STONE)
    confetti(d, 12, 170, 360)
    return fade_out(d, '#5c3440')


def build():
    publish_place('arena', sky, far, near, ground, verge_far, verge_near, weapon_rack, flag_pole, great_card, drums, fire_bowl, light='#8a7038', shafts=.8)
