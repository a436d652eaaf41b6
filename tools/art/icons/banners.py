"""The pictures behind the summon banners. What a banner offers stands before them in its template, and moves there."""
import random

from art.lib.motifs import *
from art.lib.pen import _text

WIDTH, HEIGHT = 660, 548
MIDDLE = WIDTH / 2
WHOLE = box(0, 0, WIDTH, HEIGHT)


class Sheet(Pen):
    """A picture of its own size, drawn from its upper left corner."""

    def __init__(self, width, height):
        super().__init__()
        self.width, self.height, self.shown = width * GRAIN, height * GRAIN, (width, height)
        self.dice = random.Random(7)

    def _rim(self, placed, colour):
        reach = max(3000, self.width, self.height)
        self.add(f'<path d="M-900-900H{reach}V{reach}H-900z{_text(placed)}" fill="{colour}" fill-rule="evenodd"/>')

    def strew(self, count, left, top, right, bottom):
        return [(self.dice.uniform(left, right), self.dice.uniform(top, bottom)) for _ in range(count)]

    def pool(self, x, y, rx, ry, colour, alpha):
        """Light or shade that lies on the ground."""
        self.fill(oval(x, y, rx, ry), self.glow((colour, .3, alpha), (colour, 1, 0)))

    def dusk(self, colour, alpha=.7):
        """Dark corners, and a dark top for the title to stand on."""
        self.fill(WHOLE, self.glow((colour, .55, 0), (colour, 1, alpha), cy=.58, r=.78))
        self.fill(box(0, 0, WIDTH, 190), self.down((colour, 0, alpha), (colour, 1, 0)))


def picture(name, draw, *args, size=(WIDTH, HEIGHT)):
    def text():
        sheet = Sheet(*size)
        draw(sheet, *args)
        return sheet.text()
    output.defer(f'art/summon/{name}', text)


def bricks(a, paper, bottom):
    a.fill(WHOLE, tone(paper, INK))
    for y in range(-12, bottom, 46):
        x = -a.dice.uniform(10, 70)
        while x < WIDTH:
            long = a.dice.uniform(70, 118)
            stone = box(x, y + a.dice.uniform(-1.5, 1.5), long - 6, 40, 9)
            a.fill(stone.move(-1.5, -2), tone(paper, TOP), .7)
            a.fill(stone, tone(paper, a.dice.choice((BOTTOM, BOTTOM, SHADE))))
            x += long


def boards(a, paper, top):
    a.fill(box(0, top, WIDTH, HEIGHT - top), a.down(tone(paper, SHADE), tone(paper, TOP)))
    for i in range(-7, 8):
        a.line(f'{MIDDLE + i * 52},{top} {MIDDLE + i * 96},{HEIGHT}', tone(paper, INK), 3, .55)
    a.fill(box(0, top - 4, WIDTH, 46), a.down((tone(paper, INK), 0, .9), (tone(paper, INK), 1, 0)))


def hanging(a, x, y, light):
    a.rod(f'{x},{y - 90} {x},{y - 36}', 'iron', 3)
    a.halo(x, y + 6, 84, tone(light, TOP), .5)
    a.put(lantern, x, y, .66, 0, 'brass', light)


def barrel(a):
    a.cut(twin('0,-58! 38,-58! 50,0 40,56! 0,60'), 'wood',
          inside=lambda: a.line(both(curve('12,-58 17,0 13,60|28,-58 37,0 30,58')), tone('wood', SHADE), 2.5))
    a.rod('-45,-30 0,-24 45,-30|-46,28 0,35 46,28', 'iron', 7)
    a.cut(oval(0, -58, 38, 10), 'bark')


def forge(a, wall, stones, fire):
    bricks(a, wall, 440)
    a.halo(MIDDLE, 330, 360, tone(fire, BOTTOM), .45)
    boards(a, 'bark', 436)
    with a.at(MIDDLE, 318):
        mouth = twin('0,-150 106,-106 150,0 150,122! 0,122!')
        a.fill(mouth, a.glow(('#FFFFFF', .1), (tone(fire, EDGE), .35), (tone(fire, TOP), .65), tone(fire, BOTTOM), cy=.62, r=.68))
        with a.within(mouth):
            for x, y, size, turn in ((-122, 60, 1.5, -8), (122, 56, 1.6, 8), (-62, 92, 1.1, -4), (66, 94, 1.1, 6)):
                a.put(flame, x, y, size, turn, fire)
        for _ in a.sides():
            for y in (86, 40, -6):
                a.cut(box(144, y, 54, 42, 8), stones)
        for i in a.around(11, -78, 15.6):
            a.cut(twin_poly('0,-214 30,-214 20,-142 0,-142' if i == 5 else '0,-196 24,-196 18,-146 0,-146', 7), 'gold' if i == 5 else stones)
        a.put(crest, 0, -182, .42)
    for x in (-14, WIDTH - 30):
        a.cut(box(x, -20, 44, 476, 6), 'bark')
    for x in (76, WIDTH - 76):
        hanging(a, x, 176 if x < MIDDLE else 190, fire if fire != 'flame' else 'amber')
    a.pool(MIDDLE, 480, 300, 80, tone(fire, TOP), .75)
    a.dusk(tone(wall, INK), .8)


def workshop(a):
    forge(a, 'plum', 'basalt', 'flame')
    a.put(barrel, 624, 452, .95)


def dream_forge(a):
    forge(a, 'night', 'plum', 'sky')
    for x, y, size in ((40, 500, 1.9), (170, 536, 1.5), (630, 494, 2), (490, 540, 1.5)):
        a.put(cloud, x, y, size, 0, 'lilac')
    for x, y in a.strew(14, 40, 120, 620, 430):
        a.glint(x, y, a.dice.uniform(4, 9))


def anvil_on_stump(a):
    a.pool(150, 176, 150, 24, '#1B1024', .8)
    with a.at(150, 140):
        a.cut(twin('0,-28! 70,-28! 73,10 92,34! 62,34 44,44! 22,38 0,44'), 'bark',
              inside=lambda: a.line('-48,-10 -50,12 -58,30|-16,0 -14,30|20,-4 22,22|50,-10 52,12 60,28', tone('bark', INK), 3, .6))
        a.cut(oval(0, -28, 70, 17), 'straw')
    with a.at(158, 66):
        body = shape('-138,-50! 100,-54! 104,-18! 58,-8 42,16 72,38! 72,54! -66,54! -66,38! -36,16 -46,-6 -96,-20')
        a.cut(body, 'iron', line=5, shade=(8, 8), inside=lambda: a.fill(box(-140, -56, 250, 20), '#FFE9B0', .9))
        a.put(crest, 4, 6, .4, 0, 'gold')


def hill(a, text, paper):
    a.cut(shape(f'{text} 700,600! -40,600!'), paper, line=0, shade=False, light=(0, 5))


def tree(a, paper):
    a.cut(taper('0,150 4,60 -6,-20', 54, 34, 28), 'bark')
    for x, y, size in ((-52, -30, 62), (54, -36, 58), (0, -84, 72)):
        a.cut(rosette(size, 9, .3).move(x, y), paper, shade=(9, 12))


def meadow(a):
    a.fill(WHOLE, a.down('#2F7FD6', ('#8FDCFA', .4), ('#FFF6C8', .62)))
    a.halo(MIDDLE, 290, 260, '#FFFDE6', .9)
    for x, y, size in ((170, 190, 1.1), (470, 160, .8), (540, 236, .6)):
        a.put(cloud, x, y, size)
    hill(a, '-40,320! 110,268 300,318 500,270 700,310!', 'jade')
    a.put(tree, 20, 230, 1.15, 0, 'moss')
    a.put(tree, 652, 262, 1, 0, 'moss')
    hill(a, '-40,384! 150,352 330,336 520,354 700,388!', 'leaf')
    for x, y in a.strew(26, 10, 390, 650, 540):
        a.line(f'{x - 7},{y - 9} {x - 3},{y}|{x},{y - 13} {x + 1},{y}|{x + 9},{y - 8} {x + 5},{y}', tone('leaf', SHADE), 3)
    for x, y in ((190, 420), (470, 420), (330, 500), (110, 496), (550, 498)):
        a.pool(x, y, 84, 20, tone('leaf', INK), .55)
    for i, (x, y) in enumerate(((30, 420), (214, 522), (446, 526), (632, 430), (640, 522), (18, 526))):
        a.put(blossom, x, y, .3, i * 20, ('blush', 'snow', 'lemon')[i % 3])
    a.fill(box(0, 0, WIDTH, 150), a.down(('#16356F', 0, .6), ('#16356F', 1, 0)))


def curtains(a, paper):
    def folds():
        a.line('20,-10 18,170 4,330 10,560|62,-10 52,170 18,330 34,560|108,-10 84,170 30,330 56,560', tone(paper, SHADE), 9)
        a.line('40,-10 35,170 12,320|86,-10 68,170 25,320', tone(paper, EDGE), 4, .4)

    for _ in a.sides():
        with a.at(-MIDDLE):
            a.cut(shape('-20,-20! 150,-20! 116,180 44,332! 74,440 82,570! -20,570!'), paper, inside=folds)
            a.rod('-10,340 22,342 48,328', 'gold', 10)


def stage(a, wall, cloth, *podiums):
    a.fill(WHOLE, a.down(tone(wall, SHADE), tone(wall, BOTTOM)))
    for x in range(6, WIDTH, 72):
        a.fill(box(x, 0, 36, 420), tone(wall, TOP), .22)
    boards(a, 'wood', 410)
    a.halo(MIDDLE, 300, 290, tone(wall, EDGE), .55)
    for x, y, wide in podiums:
        a.fill(poly(f'{x - 30},-10 {x + 30},-10 {x + wide},{y} {x - wide},{y}', 0), a.down(('#FFF6C8', 0, .05), ('#FFF6C8', 1, .42)))
        with a.at(x, y):
            a.pool(0, 40, wide * 1.3, 40, '#32150D', .7)
            a.cut(oval(0, 26, wide, wide * .2) + box(-wide, 0, 2 * wide, 26), 'gold', shade=False, light=False)
            a.cut(oval(0, 0, wide, wide * .2), cloth)
    for x, y in a.strew(16, 120, 120, 540, 380):
        a.glint(x, y, a.dice.uniform(4, 10))
    with a.at(MIDDLE):
        curtains(a, cloth)
    a.dusk(tone(wall, INK), .6)


def card_table(a):
    bricks(a, 'teal', 440)
    a.halo(MIDDLE, 290, 320, '#FFE9A6', .6)
    with a.at(MIDDLE):
        curtains(a, 'plum')
    a.cut(oval(MIDDLE, 530, 420, 136), 'wood', line=5)
    a.cut(oval(MIDDLE, 530, 388, 116), 'moss', shade=False)
    a.line(oval(MIDDLE, 534, 330, 92), tone('gold', TOP), 3, .6)
    a.halo(84, 420, 100, '#FFD95A', .6)
    a.put(lantern, 84, 424, .95)
    a.put(crystals, 580, 446, .85)
    for x, y, turn in ((210, 496, -14), (330, 506, 4), (450, 494, 16)):
        with a.at(x, y, squash=.5):
            a.cut(box(-42, -54, 84, 108, 10).turn(turn), 'wine', inside=lambda: a.put(crest, 0, 0, .52, turn, 'gold'))
    a.dusk(tone('teal', INK))


def hoard(a):
    a.fill(WHOLE, a.glow(('#FFB04A', .05), ('#B83658', .5), '#33243E', cy=.6, r=.7))
    for paper, inset in (('wine', 60), ('basalt', 0)):
        with a.at(MIDDLE):
            for _ in a.sides():
                rock = '-10,-40 -10,46 50,84 76,40 130,120 160,62 226,170 246,120 286,280 270,400 320,560 460,560 460,-140'
                a.cut(poly(rock, 8).move(-inset * .7, inset * .6), paper)
    for text in ('-40,450! 90,392 240,470 300,600! -40,600!', '380,600! 420,470 570,396 700,440! 700,600!',
                 '60,600! 170,470 330,410 490,470 600,600!'):
        a.cut(shape(text), 'gold', shade=(10, 0))
    for x, y in sorted(a.strew(30, 10, 462, 650, 548), key=lambda place: place[1]):
        a.cut(oval(0, 0, 20, 10).turn(a.dice.uniform(-24, 24)).move(x, y), 'gold', line=2.4)
    for x, y, paper in ((70, 404, 'sky'), (590, 408, 'violet')):
        a.put(crystals, x, y, .8, 0, paper)
    a.put(crown, 170, 478, .6, -16)
    a.dusk('#1B1024')


def frame(a):
    a.cut(box(3, 3, 666, 554, 22) + box(13, 13, 646, 534, 13), 'brass', line=3, shade=(2, 3), light=(2, 2), hole=True)
    for x in (17, 655):
        for y in (17, 543):
            a.bead(x, y, 9, 'gold')


picture('forge', workshop)
picture('dream', dream_forge)
picture('anvil', anvil_on_stump, size=(300, 200))
picture('meadow', meadow)
picture('stage', stage, 'teal', 'wine', (MIDDLE, 462, 150))
picture('gala', stage, 'plum', 'rose', (200, 426, 112), (460, 426, 112))
picture('table', card_table)
picture('hoard', hoard)
picture('frame', frame, size=(672, 560))
