"""Node frames and backdrops of the mastery, trait and meditation trees."""
from art.sky_island.garden import night_sky
from art.sky_island.props import *

FAMILIES = {'rapier': 'straw', 'hammer': 'amber', 'gatling': 'red', 'spear': 'leaf', 'crossbow': 'sky', 'shan': 'pink'}
OCTAGON = corners(*[polar(60, 22.5 + i * 45) for i in range(8)], r=7)


def well(a, outline, paper):
    a.cut(outline, paper, line=2.5, shade=(-4, -5), light=False, inside=lambda: a.halo(0, 2, 42, tone(paper, EDGE), .8))


def mastery_node(a, rim, face):
    with a.at(70, 70):
        a.cut(OCTAGON, rim)
        well(a, OCTAGON.scale(.8), face)
        for _ in a.around(4):
            a.bead(0, -50, 3.6, rim)


def trait_node(a, rim, face, leaves):
    with a.at(70, 70):
        for _ in a.sides():
            for turn in (62, 92, 122):
                a.put(leaf, *polar(54, turn + 8), .27, turn - 38, leaves)
        a.cut(oval(0, 0, 54), rim)
        well(a, oval(0, 0, 43), face)


def lotus_node(a, petals, face):
    with a.at(70, 70):
        for start, size, paper in ((22.5, .94, petals[1]), (0, 1, petals[0])):
            for _ in a.around(8, start):
                a.flat(twin('0,-66! 17,-50 18,-30! 0,-26!').scale(size), paper, 2.4)
        a.cut(oval(0, 0, 46), 'gold' if face != 'dark' else 'night')
        well(a, oval(0, 0, 39), face)


def laurel(a):
    with a.at(84, 84):
        for _ in a.sides():
            for turn in (166, 146, 126, 106, 86, 66):
                a.put(leaf, *polar(67, turn), .25, turn - 66, 'gold')
        a.put(gold_star, 0, -64, .32)


def selection(a):
    with a.at(96, 96):
        a.halo(0, 0, 96, '#FFE27A', .9)
        for _ in a.around(4, 45):
            a.fill(arc(78, -32, 32, 0, 6, 8, 6, 0), '#FFFDF0')


def dojo(a):
    """Paper screens and a weapon rack, kept dark behind the nodes."""
    wide, tall = a.shown
    a.fill(box(0, 0, wide, tall), a.glow(('#5A4A8C', .05), ('#2C2860', .6), '#171438', cy=.42, r=.72))
    a.line('|'.join([f'{x},0 {x},{tall}' for x in range(39, wide, 78)] + [f'0,{y} {wide},{y}' for y in range(50, tall, 104)]), '#120E30', 5, .45)
    a.fill(arc(216, 30, 372, 0, 30, 42, 40, 44, 36, 38, 30, 26, 16, 0).move(wide / 2, tall * .46), '#B8A8F0', .12)
    for x in (-12, wide - 22):
        a.cut(box(x, -10, 34, tall + 20, 4), 'bark')
    for x in (58, wide - 58):
        a.put(paper_lamp, x, 20, .74)


def burrow(a):
    """Roots and glow-worms in the earth below a fox's den."""
    wide, tall = a.shown
    a.fill(box(0, 0, wide, tall), a.glow(('#2C6868', .05), ('#183C50', .6), '#0E1C38', cy=.4, r=.72))
    with a.at(wide / 2):
        for side in a.sides():
            for text, widths in (('150,-10 214,70 250,200 228,330', (34, 22, 12, 0)), ('40,-10 70,60 130,120', (20, 12, 0)), ('340,180 280,280 270,400', (30, 16, 0))):
                a.fill(taper(text, *widths).move(0, side * 14), '#0A1830', .45)
            a.cut(taper(f'340,-20 316,90 332,220 314,{tall + 20}', 84, 46, 40, 60), 'bark')
            foliage(a, 300, 6, 70, 34, 'moss')
            for x, y, size in ((288, tall - 8, 1), (254, tall, .66)):
                with a.at(x, y, size):
                    a.halo(0, -30, 60, '#9AEEF0', .4)
                    a.flat(box(-6, -30, 12, 34, 4), 'cream')
                    a.cut(twin('0,-52 20,-44 28,-26! 0,-23'), 'lagoon')
    for x, y in a.strew(16, 50, 30, wide - 50, tall - 20):
        a.halo(x, y, a.dice.uniform(5, 10), '#E8FFA8', .7)


def blossom_night(a):
    """Looking up into the crown of the tree of calm."""
    night_sky(a, 1, 130)
    a.halo(360, 520, 380, '#F8C8F0', .25)
    for x, y, wide, tall in ((90, 900, 220, 90), (650, 860, 220, 110)):
        billow(a, x, y, wide, tall, '#8A68B4', '#C888B0', .7, '#F0C0D8')
    with a.at(360):
        for side in a.sides():
            a.cut(taper('400,1000 356,700 366,420 330,200 230,90', 110, 60, 46, 36, 16), 'basalt')
            a.cut(taper('366,520 320,450 290,430', 26, 14, 5).move(0, side * 50), 'basalt')
            a.put(paper_lamp, 304, 452 + side * 50, .62)
            for x, y, rx, ry, paper in ((330, 190, 84, 56, 'peony'), (90, 10, 130, 60, 'peony'), (280, 60, 130, 84, 'cherry'), (368, 330 + side * 30, 50, 36, 'cherry')):
                foliage(a, x, y, rx, ry, paper, 24)


def branch(a):
    a.data['slice'] = '0,8,0,8'
    a.fill(box(0, 0, 10, 32, 4), '#FFFFFF')


def reset(a):
    with a.at(64, 66):
        a.cut(arc(42, 60, 340, 8, 15, 19, 21, 22, 22, 22), 'ice')
        a.cut(poly('-16,-62 20,-40 -12,-14', 4), 'ice')
        a.put(leaf, 0, 6, .42, 30)


PICTURES = {
    **{f'mastery_{family}': (mastery_node, 140, 140, 'steel', paper) for family, paper in FAMILIES.items()},
    'mastery_locked': (mastery_node, 140, 140, 'night', 'dark'),
    'trait_open': (trait_node, 140, 140, 'wood', 'jade', 'leaf'), 'trait_locked': (trait_node, 140, 140, 'night', 'dark', 'night'),
    'lotus_open': (lotus_node, 140, 140, ('cherry', 'peony'), 'violet'), 'lotus_full': (lotus_node, 140, 140, ('lemon', 'amber'), 'violet'),
    'lotus_locked': (lotus_node, 140, 140, ('night', 'dark'), 'dark'),
    'reset': (reset, 128, 128), 'laurel': (laurel, 168, 168), 'selection': (selection, 192, 192), 'branch': (branch, 10, 32),
    'dojo': (dojo, 624, 700), 'burrow': (burrow, 680, 400), 'blossom_night': (blossom_night, 720, 1280),
}


def build():
    publish('trees', PICTURES)
