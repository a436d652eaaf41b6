"""The 24 steps of equipment from Pebble to Thornvale. A theme gives its materials, an emblem, a blade, a wing and a pattern to every kind.

Blades stand on 0,0 and are 100 high; wings grow from 0,0 to the upper right and are about 60 long; patterns cover 120 x 120 around 0,0.
"""
from dataclasses import dataclass
from typing import Callable

from art.lib.motifs import *

GRADES = 'C', 'B', 'A', 'S', 'SS', 'SSS'
C, B, A, S, SS, SSS = range(6)


@dataclass
class Theme:
    body: str
    trim: str
    grip: str
    stone: str
    emblem: Callable
    wing: Callable
    pattern: Callable
    blade: Path
    grade: int = 0
    step: int = 0

    def mark(self, a, x, y, scale):
        a.put(self.emblem, x, y, scale)

    def wings(self, a, x, y, scale, turn=0):
        for _ in a.sides(x, y, scale, turn):
            self.wing(a)

    def surface(self, a, path, y=0, scale=1, more=None, **looks):
        def paint():
            a.put(self.pattern, 0, y, scale, 0, self.body)
            if more:
                more()
        a.cut(path, self.body, inside=paint, **looks)

    def cutting_edge(self, a, y, length, width):
        blade = self.blade.scale(width, length / 100).move(0, y)
        if self.grade == SSS:
            a.flat(blade.scale(1.34, 1.08, 0, y), 'lemon' if self.step == 1 else self.stone, 3)

        def ridge():
            a.fill(box(0, y - length, 50, length), tone(self.body, INK), .24)
            if self.grade >= A and length > 50:
                a.flat(twin('0,-62! 4,-30 5,2!').scale(1, length / 100).move(0, y), self.trim if self.grade < SSS else 'lemon', 1.2)
        self.surface(a, blade, y - length / 2, .8, ridge, shade=None)

    def sparkle(self, a, *places):
        with a.in_square():
            for i, (x, y) in enumerate(places[:max(0, self.grade - A)]):
                a.glint(x, y, 10 - 2 * i, self.stone if self.grade == S else 'lemon')


# --- emblems

def pebble(a):
    a.jewel('-44,6 -28,-30 12,-40 44,-14 34,28 -12,38', 'stone', .6)


def screw(a):
    a.cut(oval(0, 0, 38), 'copper')
    a.line('-20,14 20,-14', tone('copper', INK), 11)


def stud(a):
    a.jewel([polar(44, i * 60) for i in range(6)], 'steel')


def clover(a):
    for _ in a.around(4, 45):
        a.cut(HEART.scale(.54, .6).move(0, -27), 'leaf', line=3)


def fiddlehead(a):
    a.cut(oval(0, 0, 44), 'moss')
    a.line(SWIRL.scale(.9).move(2, 6), tone('lime', TOP), 10)


def catkin(a):
    a.put(leaf, -18, 4, .8, -28, 'lime')
    a.put(leaf, 16, 0, .95, 22, 'jade')


def berries(a):
    a.cut(star(40, 18).move(0, -18), 'leaf')
    for x, y in ((-21, -2), (21, -2), (0, 25)):
        a.bead(x, y, 22, 'red')


def whirl(a):
    a.cut(oval(0, 0, 44), 'sky')
    a.line(SWIRL.scale(.9).move(2, 6), '#FFFFFF', 10)


def lark(a):
    a.cut(shape('-54,-22! -22,-10 0,2! 2,-26 30,-48! 30,-20 22,-2! 40,-8 56,2! 40,12 24,34 -6,36 -44,48! -28,26! -38,8'), 'sky')


def moon_seal(a):
    a.cut(oval(0, 0, 46), 'night')
    a.put(moon, 0, 0, .8)


def evil_eye(a):
    a.cut(twin('0,-52! 30,-22 40,4 26,32 0,52!'), 'lime')
    a.fill(twin('0,-34! 10,0 0,34!'), tone('plum', INK))


def honey(a):
    a.jewel([polar(50, i * 60) for i in range(6)], 'amber', .66)
    a.put(drop, 0, 0, .46, 0, 'lemon')


def sunflower(a):
    a.cut(star(58, 36, 12, 7), 'lemon', shade=None)
    a.cut(oval(0, 0, 28), 'bark', inside=lambda: [a.fill(oval(0, -13, 4), tone('amber', TOP)) for _ in a.around(6)])


def rose(a):
    a.cut(rosette(40, 5, .42), 'rose')
    a.cut(rosette(25, 4, .42).turn(20), 'pink', line=2.4)
    a.line(SWIRL.scale(.45), tone('pink', INK), 4)


def dragon_heart(a):
    a.cut(HEART.scale(1.14), 'gold')
    a.jewel('0,-20 20,-36 42,-20 32,10 0,40 -32,10 -42,-20 -20,-36', 'red')


def fox_crest(a):
    a.cut(SHIELD.scale(1.14), 'teal')
    a.put(crest, 0, -2, .8)


# --- wings

def spray(path, papers, *rays, vein=False):
    """Copies of a shape that stands on 0,0, each by its angle and size, the last in front."""
    def draw(a):
        for i, (turn, size) in enumerate(rays):
            paper = papers.split()[i % len(papers.split())]
            with a.at(0, 0, size, turn):
                a.cut(path, paper, shade=(3, 3), inside=(lambda: a.line('0,0 0,-42', tone(paper, SHADE), 3.5)) if vein else None)
    return draw


def no_wing(a):
    pass


def frond(a):
    with a.at(turn=52):
        a.cut(twin('0,-70! 9,-56! 5,-53! 17,-44! 8,-40! 22,-30! 9,-26! 22,-14! 5,-9! 3,2!'), 'leaf', shade=(2, 2),
              inside=lambda: a.line('0,0 0,-56', tone('leaf', SHADE), 3))


def willow(a):
    for text, paper in (('0,0 26,-10 46,0 52,24', 'jade'), ('0,0 20,-24 46,-26 64,-10', 'lime'), ('0,0 10,-30 28,-46 48,-46', 'jade')):
        a.cut(taper(text, 4, 15, 14, 0), paper, shade=(2, 2))


def thorns(a):
    a.cut(shape('0,8! -2,-6! 14,-14! 10,-32! 26,-21! 36,-32! 28,-46! 42,-42! 46,-62! 53,-38! 66,-36! 50,-25! 40,-12! 52,0! 28,-2!'), 'moss',
          shade=(2, 3))
    a.bead(24, -12, 6, 'red')


def gust(a):
    a.cut(taper('0,4 24,4 44,2 58,-10', 12, 13, 9, 0), 'ice', shade=(2, 3))
    a.cut(taper('0,-2 26,-12 48,-26 46,-48 28,-48 28,-34', 14, 17, 15, 12, 9, 0), 'snow', shade=(2, 3))


def puffs(a):
    a.put(drop, 44, 10, .2)
    a.put(cloud, 30, -20, .58, -18)


def pinion(paper):
    plumes = shape('0,8! -2,-14 18,-38 66,-58! 60,-38 46,-29! 62,-28! 52,-13 38,-10! 48,-5! 34,5 20,4!')
    return lambda a: a.cut(plumes, paper, shade=(2, 4), inside=lambda: a.line('46,-29 26,-20|38,-10 22,-8', tone(paper, SHADE), 3))


def crescent(a):
    a.cut(shape('0,8! -2,-8! 26,-14 40,-34 34,-62! 58,-40 58,-10 32,8'), 'lemon', shade=(3, 3))


def webbed(paper, bone):
    def draw(a):
        a.cut(Path('M0 6 C2 -20 14 -44 30 -54 C48 -54 64 -44 74 -28 C62 -32 56 -26 56 -12 C46 -20 38 -14 36 -1 C26 -8 14 -6 0 6 Z'), paper,
              shade=(2, 3),
              inside=lambda: a.line('30,-52 48,-34 56,-12|30,-52 35,-26 36,-1', tone(paper, INK), 2.5))
        a.cut(taper('0,4 8,-24 28,-50 36,-68', 9, 9, 9, 0), bone)
    return draw


def scroll_work(a):
    a.cut(shape('0,6! 4,-20 22,-46 44,-64! 42,-40 26,-14'), 'red')
    a.cut(taper('0,2 20,-18 44,-30 60,-14 48,2 38,-8', 13, 17, 17, 14, 11, 0), 'gold', shade=(2, 3))
    a.bead(44, -64, 5, 'snow')


def blaze(a):
    tongues = shape('0,10! -4,-16 10,-36 14,-56! 26,-38! 44,-50 52,-74! 62,-48 54,-26! 74,-30! 58,-4 30,8')
    a.cut(tongues, 'pink', shade=(2, 3), inside=lambda: a.fill(tongues.scale(.66), a.down('#FFF59A', '#FF9A5A')))


def tails(a):
    for turn, size in ((84, .6), (40, .72)):
        with a.at(turn=turn):
            a.put(tail, 0, -48 * size, size)


PETAL = twin('0,-62 15,-50 15,-26 0,0!')
SLIM = twin('0,-66! 12,-42 10,-18 0,0!')
SPIKE = twin_poly('0,-72 10,-26 3,0', 1)
SHARD = twin_poly('0,-66 13,-46 8,0', 1)
PLUME = shape('8,-80! 15,-52 10,-20 0,0! -10,-24 -8,-54')


# --- patterns

def strokes(text, which=SHADE, width=3):
    return lambda a, paper: a.line(text, tone(paper, which), width, .8)


def scattered(path, pitch, which=EDGE, outlined=False):
    places = [(x * pitch + y % 2 * pitch / 2, y * pitch * .87) for x in range(-2, 2) for y in range(-2, 3)]
    tiles = Path([step for x, y in places for step in path.move(x + pitch / 2, y).steps])
    return lambda a, paper: a.line(tiles, tone(paper, which), 2.4, .75) if outlined else a.fill(tiles, tone(paper, which), .85)


def dusk(colour, then=None):
    def draw(a, paper):
        a.fill(box(-80, -70, 160, 150), a.down((colour, .1, 0), (colour, .8, .95)))
        if then:
            then(a, paper)
    return draw


def tongues(colour):
    return lambda a, paper: a.fill(scallops('-70,10 -46,-16 -24,0 0,-34 24,0 46,-16 70,10 70,120 -70,120', -.4), colour, .75)


def sheen(a, paper):
    a.fill(poly('-70,10 70,-50 70,-36 -70,24', 0) + poly('-70,32 70,-28 70,-23 -70,37', 0), '#FFFFFF', .45)


CRACKS = strokes('-30,-34 -10,-22! -14,-8! 4,0|34,10 14,18! 16,32|-40,20 -26,26')
GRAIN_LINES = strokes('-6,-60 -3,-20 -8,20 -4,60|7,-50 9,-10|6,14 8,50|-24,-40 -27,0 -22,40|26,-36 23,4 28,44', width=2.4)
PATCH = strokes('-60,-8 60,-14|-32,2 -31,2|-12,1 -11,1|8,0 9,0|28,-1 29,-1', width=3.6)
VEINS = strokes('|'.join(f'-40,{y - 30} 0,{y}! 40,{y - 30}' for y in (-24, -2, 20, 42)), EDGE, 2.6)
WAVES = strokes('-60,-10 -24,-26 6,-14 60,-34|-60,22 -24,6 6,18 60,-2', EDGE, 4)
STARS = scattered(star(5.5, 1.8, 4, 0), 27)
COMB = scattered(corners(*[polar(13.8, i * 60) for i in range(6)], r=0), 24, SHADE, True)
SCALES = scattered(Path('M-11 0 Q0 18 11 0'), 22, EDGE, True)

THEMES = [
    Theme('stone', 'straw', 'bark', 'stone', pebble, no_wing, CRACKS, poly('0,-100 18,-74 14,-58 23,-40 17,0 -17,0 -23,-30 -15,-50 -20,-70')),
    Theme('wood', 'bark', 'straw', 'leaf', acorn, spray(SLIM, 'leaf', (60, .6), vein=True), GRAIN_LINES,
          shape('3,-100! 14,-72 13,-54! 30,-68! 35,-58! 15,-36! 16,0! -15,0! -17,-40 -11,-74')),
    Theme('tin', 'copper', 'bark', 'copper', screw, no_wing, PATCH, poly('0,-100 18,-82 18,-58 11,-53 18,-48 18,0 -18,0 -18,-82', 2)),
    Theme('steel', 'iron', 'wine', 'steel', stud, spray(SHARD, 'iron', (66, .62)), sheen, twin('0,-100! 22,-72! 16,-24 22,0!')),

    Theme('steel', 'brass', 'wood', 'leaf', clover, spray(HEART.move(0, -46), 'leaf', (64, .5)), dusk('#8FD54E', sheen),
          twin('0,-100! 19,-68 22,-36 13,0!')),
    Theme('lime', 'wood', 'bark', 'lime', fiddlehead, frond, VEINS,
          twin('0,-100! 15,-76! 10,-72! 23,-56! 14,-51! 27,-34! 15,-29! 24,-14! 12,0!')),
    Theme('jade', 'straw', 'teal', 'jade', catkin, willow, WAVES, shape('14,-100! 19,-70 25,-38 14,0! -14,0! -20,-36 -12,-72')),
    Theme('moss', 'brass', 'wine', 'red', berries, thorns, VEINS, twin('0,-100! 15,-70! 29,-70! 17,-54! 17,-44! 33,-42! 18,-26! 17,0!')),

    Theme('ice', 'blue', 'teal', 'ice', whirl, gust, WAVES, shape('6,-100! 20,-76 16,-52 25,-26 16,0! -16,0! -15,-24 -23,-50 -11,-76')),
    Theme('sky', 'iron', 'night', 'sky', drop, puffs, scattered(poly('0,-7 4,3 0,6 -4,3', 0), 26),
          twin('0,-100! 13,-72 27,-38 23,-14 10,0!')),
    Theme('snow', 'gold', 'blue', 'sky', lark, pinion('snow'), dusk('#4FB4FA', VEINS),
          twin('0,-100! 18,-76 23,-50! 15,-46! 27,-40! 24,-18! 14,-14! 18,0!')),
    Theme('blue', 'steel', 'night', 'lemon', moon_seal, crescent, dusk('#232D62', STARS),
          twin('0,-100! 14,-76 30,-58! 17,-48 17,-26 30,-14! 14,0!')),

    Theme('lilac', 'gold', 'moss', 'violet', lambda a: blossom(a, 'violet', 'lemon'),
          spray(PETAL, 'violet lilac', (96, .72), (28, .8), (62, .98), vein=True),
          dusk('#A465EC', VEINS), twin('0,-100! 22,-72 24,-50 14,-32! 28,-24 16,0!')),
    Theme('violet', 'ice', 'plum', 'pink', lambda a: crystals(a, 'pink'), spray(SHARD, 'lilac violet', (94, .7), (24, .76), (58, 1.05)),
          sheen,
          twin_poly('0,-100 25,-68 17,-44 32,-48 24,-16 14,0', 1)),
    Theme('plum', 'gold', 'night', 'pink', gold_star, spray(SPIKE, 'pink gold', (98, .7), (76, .95), (26, .8), (50, 1.1)),
          dusk('#FF7FB0', STARS),
          twin('0,-100! 12,-74 31,-62! 16,-50 15,-30 34,-20! 14,0!')),
    Theme('plum', 'jade', 'dark', 'lime', evil_eye, webbed('violet', 'lilac'), tongues('#21193F'),
          twin('0,-100! 24,-72 30,-50! 16,-56! 16,-38 34,-30 34,-10! 20,-18! 14,0!')),

    Theme('amber', 'bark', 'wine', 'amber', honey, spray(PETAL.scale(1.15, 1), 'sky ice', (90, .8), (50, 1.12), vein=True), COMB,
          twin_poly('0,-100 26,-80 26,-62 18,-54 30,-44 30,-24 16,0', 2)),
    Theme('leaf', 'gold', 'moss', 'amber', sunflower,
          spray(SLIM.scale(1.25, 1), 'amber amber lemon', (92, .9), (28, .95), (60, 1.15), vein=True),
          dusk('#246036', VEINS), twin('0,-100! 20,-76 22,-58! 34,-62! 28,-36! 38,-36! 26,-12 14,0!')),
    Theme('blue', 'gold', 'red', 'red', crown, scroll_work, scattered(star(6, 4, 2, 0), 26),
          twin('0,-100! 27,-70! 18,-60 18,-36 33,-32 32,-16! 22,-18! 20,0!')),
    Theme('sky', 'gold', 'blue', 'flame', sun, spray(SPIKE.scale(1.35, 1), 'flame flame lemon', (90, .95), (22, .95), (55, 1.15)),
          dusk('#FF9CC8', sheen), twin('0,-100! 17,-68! 31,-76! 23,-46! 39,-50! 26,-22! 36,-20! 16,0!')),

    Theme('snow', 'gold', 'wine', 'pink', rose, blaze, tongues('#F0468C'),
          twin('0,-100! 14,-76 19,-62! 28,-74! 30,-50 23,-34! 35,-42! 31,-16 14,0!')),
    Theme('red', 'gold', 'plum', 'sky', flame, spray(PLUME.scale(1.2, 1), 'red flame lemon', (90, .85), (60, 1), (30, 1), vein=True),
          tongues('#FFBB3C'), twin('0,-100! 20,-78 26,-56! 17,-58! 31,-42 33,-26! 22,-30! 30,-12 16,0!')),
    Theme('basalt', 'gold', 'wine', 'flame', dragon_heart, webbed('red', 'gold'), dusk('#D42A38', SCALES),
          twin('0,-100! 28,-64! 17,-64! 33,-40! 19,-42! 36,-14! 18,-18! 16,0!')),
    Theme('jade', 'gold', 'wine', 'fox', fox_crest, tails, dusk('#13737F', STARS),
          twin('0,-100! 18,-76! 31,-80! 25,-56 20,-44! 37,-46! 30,-20 16,0!')),
]
for number, theme in enumerate(THEMES):
    theme.grade, theme.step = divmod(number, 4)


def series(name):
    """Draws the function for all themes: UI_<name>_<grade>_<step>."""
    def take(draw):
        for t in THEMES:
            item(f'{name}_{GRADES[t.grade]}_{t.step + 1:02}', draw, t)
        return draw
    return take
