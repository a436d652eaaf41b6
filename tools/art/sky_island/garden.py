"""The meditation garden by night, the board and its blocks."""
from art.sky_island.props import *

HEX = poly('-58,0 -30,-51 30,-51 58,0 30,51 -30,51', 15)


def night_sky(a, low, stars):
    a.fill(box(0, 0, a.shown[0], a.shown[1]), a.down('#141A52', ('#3A3A8C', low * .45), ('#8A5AA0', low * .82), ('#EA9AA0', low), '#EA9AA0'))
    dots = Path([])
    for x, y in a.strew(stars, 0, 0, a.shown[0], a.shown[1] * low * .75):
        dots += oval(x, y, a.dice.uniform(.8, 2.2))
    a.fill(dots, '#FFF6DC', .8)


def bamboo(a, x, lean, wide, paper):
    for y in range(640, -80, -92):
        at = x + lean * (640 - y)
        a.cut(poly(f'{at - wide},{y} {at - wide + lean * 88},{y - 88} {at + wide + lean * 88},{y - 88} {at + wide},{y}', 4), paper, line=2.2, shade=(wide * .7, 0))


def bamboo_leaves(a, x, y, turn, paper):
    for spread, size in ((-34, .7), (30, .76), (0, .92)):
        with a.at(x, y, size, turn + spread):
            a.flat(shape('0,0! 12,-34 2,-96! -11,-40'), paper, 1.8)


def garden(a):
    night_sky(a, .34, 70)
    a.halo(360, 300, 290, '#FFE9C8', .55)
    a.fill(oval(360, 300, 168), a.glow(('#FFFDF0', .2), ('#FFF0C8', .8), '#FBD8A8', cx=.4, cy=.35, r=.7))
    a.fill(oval(440, 226, 26, 22) + oval(474, 296, 15, 13) + oval(268, 236, 16, 14), '#F0C898', .4)
    for x, y, wide, tall in ((110, 350, 130, 44), (630, 330, 130, 50)):
        billow(a, x, y, wide, tall, '#B88AC0', '#E8A0B0', .8, '#FFE0D0')
    a.fill(poly('-20,460 -20,390 70,322 150,400 200,374 300,440 440,440 540,366 590,398 660,316 740,390 740,460', 22), a.down('#3C3480', '#7458A0'))
    a.fill(box(0, 440, 720, 840), a.down('#9A7CC0', ('#40509C', .09), ('#1E2A68', .24), '#10163C'))
    ripples = Path([])
    for i in range(22):
        y = 446 + i * 7.4
        x, long = 360 + a.dice.uniform(-1, 1) * (110 + i * 7), a.dice.uniform(24, 64)
        ripples += taper([(x - long, y), (x, y), (x + long, y)], 0, 3.6, 0)
    a.fill(ripples, '#FFF0C8', .6)
    for x, y, size, flower in ((150, 500, 1.2, False), (560, 484, 1, True), (196, 566, 1.7, True), (540, 574, 1.6, False), (612, 530, 1.1, False)):
        lily(a, x, y, size, flower)
    with a.at(360, 524):
        a.line(oval(0, 36, 170, 32), '#C8D0FF', 2.5, .45)
        a.cut(shape('-136,30! -124,-2 -60,-20 70,-20 126,0 138,30! 70,52 -60,54'), 'iron', shade=(16, 14))
        a.cut(scallops(blob(a, 0, -4, 118, 24, 16, .03), .3), 'moss')
        a.cut(twin('0,-36 62,-31 92,-14 84,6 0,16'), 'violet', shade=(6, 10), inside=lambda: a.line('-90,-12 0,2 90,-12', tone('gold', TOP), 3))
    for x, lean, wide, paper in ((58, -.03, 9, 'teal'), (14, .035, 14, 'jade'), (672, .03, 9, 'teal'), (712, -.03, 14, 'jade')):
        bamboo(a, x, lean, wide, paper)
    for x, y, turn in ((26, 272, 84), (46, 180, 110), (20, 456, 64), (700, 364, -78), (690, 180, -112)):
        bamboo_leaves(a, x, y, turn, 'jade')
    a.put(paper_lamp, 104, 286, .8)
    a.put(paper_lamp, 632, 366, .66)
    a.fill(box(0, 0, 720, 170), a.down(('#0E1138', 0, .7), ('#0E1138', 1, 0)))


def tray(a):
    """Raked sand in a wooden frame."""
    outer, inner = box(6, 6, 700, 532, 40), box(22, 22, 668, 500, 28)
    a.cut(outer, 'wood', line=4, shade=(5, 7))

    def raked():
        a.line('|'.join(' '.join(f'{x},{y + (6 if i % 2 else -6)}' for i, x in enumerate(range(-20, 800, 92))) for y in range(30, 540, 18)), '#5868B4', 3, .3)
    a.cut(inner, 'night', line=3, shade=(-7, -9), light=False, inside=lambda: (a.fill(inner, '#141A42', .62), raked()))
    for index in set(range(28)) - {0, 6, 21, 27}:
        column, row = index % 7, index // 7
        socket = HEX.move(356 + (column - 3) * 92, 89 + 106 * (row + column % 2 / 2))
        a.fill(socket.move(0, 2), '#6878C8', .45)
        a.fill(socket, '#0C1030', .9)
    for x, y in ((26, 26), (686, 26), (26, 518), (686, 518)):
        a.bead(x, y, 8, 'gold')
    for x, y, flip in ((76, 84, False), (636, 84, True)):
        with a.at(x, y, flip=flip):
            a.put(boulder, -6, 2, .62, 0, 'iron')
            a.put(boulder, 20, 20, .34, 0, 'iron')
    for x in (78, 634):
        lily(a, x, 462, 1.6, True)


def slab(a, paper, inside=None):
    a.cut(HEX.scale(.95).move(0, 2), paper, line=3, shade=(0, 9), light=False)
    a.cut(HEX.scale(.95, .89).move(0, -1.5), paper, line=0, shade=False, light=(2.5, 3), inside=inside)


def colour_block(a, paper, emblem, turn, *args):
    with a.at(62, 55):
        slab(a, paper, lambda: a.halo(0, -4, 46, tone(paper, EDGE), .6))
        a.put(emblem, 0, -2, .66, turn, *args)
        gloss(a, '-42,-10 -28,-35', 4)


def joker_block(a):
    def wheel():
        for i, paper in enumerate(('pink', 'lemon', 'leaf', 'jade', 'sky', 'violet')):
            (x, y), (u, v) = polar(90, i * 60 - 30), polar(90, i * 60 + 30)
            a.fill(poly(f'0,0 {x},{y} {u},{v}', 0), tone(paper, BOTTOM if paper == 'lemon' else TOP))
        a.halo(0, -2, 50, '#FFFFFF', .95)
    with a.at(62, 55):
        slab(a, 'lilac', wheel)
        a.put(gold_star, 0, 0, .68)
        a.glint(28, -26, 10)


def prize_block(a, paper):
    """Dark and gold-rimmed, so that a prize is never taken for a colour."""
    with a.at(62, 55):
        slab(a, 'gold')
        a.cut(HEX.scale(.8, .74).move(0, -1.5), paper, line=2, shade=(-3, -4), light=False, inside=lambda: a.halo(0, 0, 40, tone(paper, EDGE), .7))


def block_veil(a):
    a.fill(HEX.scale(1.01).move(62, 57), '#0C1030')


def block_glow(a):
    with a.at(76, 70):
        for width, alpha in ((24, .14), (17, .22), (11, .5)):
            a.line(HEX, '#FFE27A', width, alpha)
        a.line(HEX, '#FFFFFF', 5)


def link(a):
    for grow, colour, alpha in ((0, '#FFD24A', .25), (4, '#FFD24A', .5), (8, '#FFF6C2', 1), (11, '#FFFFFF', 1)):
        a.fill(box(grow, grow, 32 - 2 * grow, 64 - 2 * grow, 16 - grow), colour, alpha)


def plate(a):
    a.data['slice'] = '18,0,18,0'
    a.cut(box(2, 2, 60, 30, 15), 'cream', line=1.5, shade=False, light=False)


PICTURES = {
    'garden': (garden, 720, 1280), 'tray': (tray, 712, 548),
    'block_petal': (colour_block, 124, 112, 'pink', blossom, 0), 'block_drop': (colour_block, 124, 112, 'sky', drop, 0, 'ice'),
    'block_leaf': (colour_block, 124, 112, 'leaf', leaf, 35, 'lime'), 'block_joker': (joker_block, 124, 112),
    **{f'prize_{paper}': (prize_block, 124, 112, paper) for paper in ('night', 'wine', 'plum', 'teal')},
    'plate': (plate, 64, 34), 'veil': (block_veil, 124, 112), 'glow': (block_glow, 152, 140), 'link': (link, 32, 64),
}


def build():
    publish('meditation', PICTURES)
