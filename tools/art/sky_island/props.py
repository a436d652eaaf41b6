"""Scenery and building parts shared by the sky island, the meditation garden and the errand map."""
from art.icons.banners import Sheet
from art.lib import output
from art.lib.motifs import *
from art.lib.pen import _text

PAPER.update({
    'cliff':  ('#F2CFA6', '#C4927C', '#8C6478', '#684A6E', '#3C284E'),
    'crag':   ('#C9A4A6', '#92708C', '#65507E', '#4C3C6C', '#30234E'),
    'turf':   ('#F0FBA8', '#B4E068', '#6FBC50', '#45964C', '#22603E'),
    'cherry': ('#FFFFFF', '#FFD3E2', '#FB9CC0', '#DE6CA4', '#82285C'),
    'peony':  ('#FFD0E4', '#F08CB8', '#D25C9C', '#A8408A', '#661E56'),
    'marble': ('#FFFFFF', '#FFF6EC', '#E6D6DA', '#B8A2C0', '#54406C'),
    'dune':   ('#FFF4CC', '#FBD98A', '#EDB262', '#CC8650', '#7A4228'),
    'lagoon': ('#FFFFFF', '#9AEEF0', '#48C0E0', '#2E92CC', '#1A548E'),
})


class Scene(Sheet):
    """A sheet that may be as large as the errand map."""

    def _rim(self, placed, colour):
        self.add(f'<path d="M-900-900H9000V9000H-900z{_text(placed)}" fill="{colour}" fill-rule="evenodd"/>')


def publish(folder, pictures):
    """Writes pictures given as name: (draw, width, height, *arguments)."""
    for name, (draw, width, height, *arguments) in pictures.items():
        sheet = Scene(width, height)
        draw(sheet, *arguments)
        output.write(f'art/{folder}/{name}', sheet.text())


def blob(a, x, y, rx, ry, count=10, rough=.06):
    """The points of an uneven ellipse, clockwise."""
    out = []
    for i in range(count):
        dx, dy = polar(1 + a.dice.uniform(-rough, rough), (i + a.dice.uniform(-.2, .2)) * 360 / count)
        out.append((x + dx * rx, y + dy * ry))
    return out


def foliage(a, x, y, rx, ry, paper, size=22, line=3):
    """A crown of leaves: a dark mass, a lit tier towards the sun and a few loose leaf marks."""
    def tier(cx, cy, scale):
        return scallops(blob(a, cx, cy, rx * scale, ry * scale, max(6, round((rx + ry) * scale * 3.1 / size))), .42)
    whole = tier(x, y, 1)
    a.edge(whole, tone(paper, INK), line)
    a.fill(whole, a.down(tone(paper, BOTTOM), tone(paper, SHADE), x2=.4))
    a.fill(tier(x - rx * .13, y - ry * .2, .76), a.down(tone(paper, TOP), tone(paper, BOTTOM), x2=.5))
    if rx > 24:
        marks = Path([])
        for dx, dy in blob(a, -rx * .28, -ry * .38, rx * .32, ry * .24, 5, .4):
            marks += LEAF.scale(size / 190).turn(a.dice.uniform(-80, -20)).move(x + dx, y + dy)
        a.fill(marks, tone(paper, EDGE), .85)


def tufts(a, spots, paper='turf', size=1):
    blades = Path([])
    for x, y in spots:
        blades += shape('-7,0! -10,-10! -3,-4! 0,-15! 3,-4! 10,-11! 7,0!').scale(size).move(x, y)
    a.fill(blades, tone(paper, SHADE), .8)


def flowers(a, spots, colour='#FFFFFF', size=4):
    petals, hearts = Path([]), Path([])
    for x, y in spots:
        petals += rosette(size * .7, 5, .9).move(x, y)
        hearts += oval(x, y, size * .38)
    a.fill(petals, colour)
    a.fill(hearts, '#F5A623')


def billow(a, x, y, wide, tall, top, low, alpha=1, rim='#FFFFFF'):
    """A heaped cloud whose foot fades out."""
    count = max(5, round(wide / 34))
    dome = [(x - math.cos(math.pi * i / count) * wide * a.dice.uniform(.94, 1.05),
             y - abs(math.sin(math.pi * i / count)) ** .8 * tall * a.dice.uniform(.78, 1.12)) for i in range(count + 1)]
    outline = scallops(dome + [(x + wide * .5, y + tall * .12), (x, y + tall * .15), (x - wide * .5, y + tall * .12)], .5)
    a.fill(outline.move(-2, -4), a.down((rim, 0, alpha), (rim, .6, 0)))
    a.fill(outline, a.down((top, 0, alpha), (low, .62, alpha), (low, 1, 0)))


def roof(a, y, wide, tall, paper, ridge=.3, trim='gold'):
    """A tiled roof with swept eaves; y is the height of the eaves."""
    top = wide * ridge
    outline = twin(f'0,{y - tall}! {top},{y - tall}! {top + (wide - top) * .42},{y - tall * .42} {wide},{y - tall * .3}! {wide * .86},{y + 1} 0,{y + 7}')

    def tiles():
        count = round(wide / 15)
        a.line('|'.join(f'{top * i / count},{y - tall} {(top + (wide - top) * .3) * i / count},{y - tall * .4} {wide * .92 * i / count},{y + 8}'
                        for i in range(-count, count + 1)), tone(paper, SHADE), 2.4, .8)
    a.cut(outline, paper, inside=tiles)
    a.rod(f'{-wide},{y - tall * .3} {-wide * .85},{y} 0,{y + 6} {wide * .85},{y} {wide},{y - tall * .3}', trim, 4)
    for _ in a.sides():
        a.bead(wide, y - tall * .3 - 2, 4.5, trim)


def steps(a, y, wide, count=3, paper='stone', rise=9, spread=9):
    for i in reversed(range(count)):
        a.cut(box(-wide - i * spread, y + i * rise, 2 * (wide + i * spread), rise + 3, 4), paper, line=2.4, shade=(3, 4), light=(1, 2))


def pillar(a, x, top, foot, paper, wide=13):
    a.cut(box(x - wide / 2, top, wide, foot - top, 2), paper, line=2.4, shade=(4, 0), light=(2, 0))
    a.flat(box(x - wide / 2 - 3, foot - 7, wide + 6, 8, 2), 'gold' if paper == 'red' else paper, 2)


def arch(x, foot, wide, tall):
    return box(x - wide / 2, foot - tall, wide, tall, (wide / 2, wide / 2, 1, 1))


def lit(a, opening, frame='bark', light='amber'):
    """A door or window with a lamp behind it."""
    a.edge(opening, tone(frame, INK), 2.6)
    a.fill(opening, a.glow(('#FFFDE6', .1), (tone(light, EDGE), .45), tone(light, TOP), cy=.7, r=.75))


def paper_lamp(a, paper='amber'):
    a.halo(0, 30, 62, '#FFE9A6', .55)
    a.line('0,-22 0,8', tone('bark', INK), 4)
    a.cut(oval(0, 32, 25, 27), paper, inside=lambda: (a.halo(-2, 30, 24, '#FFFFFF', .9), a.line(oval(0, 32, 12, 28), tone(paper, SHADE), 2.5, .6)))
    a.flat(box(-11, 1, 22, 8, 2) + box(-11, 55, 22, 8, 2), 'wine')


def pennant(a, x, y, paper, tall=40):
    a.rod(f'{x},{y} {x},{y - tall}', 'bark', 2)
    a.flat(shape('2,0! 14,-2 24,4 36,3! 26,11 14,12 2,17!').move(x, y - tall), paper)
    a.bead(x, y - tall - 2, 3, 'gold')


def boulder(a, paper='stone'):
    a.cut(shape('-46,24! -40,-6 -14,-28 18,-24 40,-2 46,24! 0,30'), paper, shade=(12, 8))


def lily(a, x, y, size=1, flower=False):
    with a.at(x, y, size):
        a.flat(shape('0,0! 20,-7! 24,2 8,9 -14,8 -24,0 -12,-8 10,-9!'), 'leaf', 1.6)
        if flower:
            a.put(lotus, -2, -8, .34)


def lotus(a, paper='cherry'):
    for turn in (-68, 68, -36, 36, 0):
        with a.at(0, 24, 1, turn):
            a.flat(twin('0,-62! 17,-34 14,-10 0,2!'), paper, 2.6)


def ground_shadow(a, wide, y=0):
    a.pool(8, y, wide, wide * .2, '#1B3040', .6)
