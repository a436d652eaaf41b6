"""Monster cards at full size: a face for each beast, a frame for each grade, the back, and the emblems of the four sets."""
from art.icons.banners import Sheet
from art.icons.portraits import CARDS, paste, read
from art.lib import output
from art.lib.motifs import *

WIDTH, HEIGHT = 240, 310
OUTLINE = box(7, 7, 226, 294, 24)
WINDOW = box(22, 22, 196, 264, 13)


def sheet(place, draw, *args, size=(WIDTH, HEIGHT)):
    def text():
        a = Sheet(*size)
        draw(a, *args)
        return a.text()
    output.defer(f'art/{place}', text)


def ridge(a, text, paper, bottom=400):
    """A hill whose upper edge runs through the points, from left to right."""
    (left, *_), *_, (right, *_) = points(text)
    a.cut(shape(f'{text} {right},{bottom}! {left},{bottom}!'), paper, line=0, shade=False, light=(0, 4))


def forest(a):
    for x, y, size in ((34, 150, 1.2), (208, 134, 1.35)):
        a.put(pine, x, y, size)
    ridge(a, '0,196! 70,176 160,192 240,172!', 'leaf')


def coast(a):
    a.put(cloud, 196, 70, .55)
    ridge(a, '0,170! 40,162 80,172 120,162 160,172 200,162 240,170!', 'blue')
    ridge(a, '0,224! 90,206 240,232!', 'straw')


def desert(a):
    a.put(cactus, 206, 150, .95)
    ridge(a, '0,170! 60,160 150,196 240,184!', 'copper')
    ridge(a, '0,232! 130,206 240,226!', 'straw')


def snowfield(a):
    a.put(peak, 40, 150, 1.2)
    a.put(peak, 204, 156, 1)
    ridge(a, '0,196! 80,182 170,198 240,184!', 'snow')
    for x, y in a.strew(16, 26, 28, 214, 170):
        a.fill(oval(x, y, 3), '#FFFFFF', .85)


SETS = (('leaf', forest, leaf, 'lime'), ('sky', coast, shell, 'blush'), ('amber', desert, cactus, 'leaf'), ('blue', snowfield, flake, 'ice'))


def scarecrow(a):
    """The one beast without a figure of its own."""
    stitch = tone('paper', INK)
    a.cut(shape('-120,96! -52,62 0,58 54,62 120,92! 120,160! -120,160!'), 'teal',
          inside=lambda: (a.cut(box(42, 84, 40, 36, 4).turn(8), 'rose'), a.line('-6,70 -4,150', tone('teal', INK), 3)))
    a.cut(poly('-60,48 -80,78 -46,72 -50,104 -20,82 -4,112 12,82 42,102 42,72 78,80 58,46', 2), 'straw')
    for _ in a.sides():
        a.cut(poly('40,-44 96,-24 74,-16 98,8 70,4 84,36 50,18', 2), 'straw')
    a.cut(shape('0,-62 52,-48 68,4 52,48 0,64 -52,48 -68,4 -52,-48'), 'paper', shade=(9, 9))
    a.rod('-40,56 0,68 40,56', 'wood', 8)
    for x in (-42, 44):
        a.fill(oval(x, 22, 14, 9), '#F8553F', .35)
    a.cut(oval(-25, -4, 17), 'blue')
    a.line('-31,-10 -19,2|-19,-10 -31,2', '#FFFFFF', 2.5)
    a.cut(oval(27, -5, 15, 18), 'snow')
    a.fill(oval(30, -3, 8, 10), tone('bark', INK))
    a.fill(oval(27, -7, 3), '#FFFFFF')
    a.line('-34,28 -14,41 12,41 36,25', stitch, 4)
    a.line('-24,29 -29,41|-9,36 -11,48|8,36 10,48|23,29 29,40', stitch, 3)
    a.cut(shape('-4,4! 26,17! -4,22! -9,13'), 'fox')
    a.cut(shape('-50,-46! -38,-96 0,-118 44,-122 62,-100! 34,-98 48,-46!'), 'bark',
          inside=lambda: a.fill(shape('-60,-70! 0,-76 60,-68! 60,-40! -60,-40!'), tone('rose', BOTTOM)))
    a.cut(shape('-104,-26! -70,-52 0,-58 66,-56 104,-42! 70,-30 58,-36! 50,-28! 0,-32 -60,-28'), 'wood')
    a.put(blossom, -34, -68, .3, 0, 'lemon', 'fox')


def face(a, group, number, beast):
    paper, scenery, *_ = SETS[group - 1]
    with a.within(box(14, 14, 212, 280, 18)):
        a.fill(box(0, 0, WIDTH, HEIGHT), a.down(tone(paper, BOTTOM), (tone(paper, EDGE), .6)))
        with a.at(WIDTH / 2, 150):
            for _ in a.around(12, 8):
                a.fill(poly('0,0 -26,-220 26,-220', 0), '#FFFFFF', .2)
        scenery(a)
        if not beast:
            return a.put(scarecrow, WIDTH / 2, 166, 1, -5)
        name, x, y, span = beast
        pieces, definitions = read(f'monsters/{name}')
        with a.at(WIDTH / 2, 158):
            paste(a, [piece for key, piece in pieces.items() if not key.startswith(('ground', 'weapon'))], definitions, x, y, span, 224)
        a.fill(box(0, 220, WIDTH, 90), a.down(('#141A42', 0, 0), ('#141A42', 1, .75)))


def frame(a, paper, rarity):
    a.cut(OUTLINE + WINDOW, paper, line=5, shade=(4, 5), light=(3, 3), hole=True)
    with a.at(WIDTH / 2, 154):
        for _ in a.sides():
            for up in (-1, 1):
                with a.at(0, 0, squash=up):
                    if rarity == 3:
                        a.bead(101, 135, 8, 'steel')
                    if rarity >= 4:
                        a.cut(shape('113,146! 113,92! 102,112 94,116 82,128 78,136 58,146!'), 'lilac' if rarity == 4 else 'gold', line=4)
                        a.bead(100, 134, 7, 'violet' if rarity == 4 else 'red')
            if rarity >= 5:
                a.jewel('106,-22 116,0 106,22 96,0', 'red')
        if rarity >= 5:
            a.put(crown, 0, -131, .44)


def back(a):
    def lattice():
        for i in range(-8, 9):
            a.line(f'{i * 40},0 {i * 40 + 310},310|{i * 40 + 310},0 {i * 40},310', tone('wine', SHADE), 4, .7)
        a.halo(WIDTH / 2, 154, 120, tone('wine', EDGE), .5)

    a.cut(OUTLINE, 'brass', line=5)
    a.cut(WINDOW, 'wine', line=3, shade=None, light=None, inside=lattice)
    with a.at(WIDTH / 2, 154):
        for _ in a.around(2):
            a.put(tail, 0, -78, .72)
        a.cut(rosette(56, 12, .3), 'gold')
        a.cut(oval(0, 0, 46), 'plum', line=3)
        a.put(crest, 0, 3, .7)


def slot(a):
    a.fill(OUTLINE, '#141A42', .8)
    a.line(box(12, 12, 216, 284, 20), '#4A5CA4', 6)
    with a.at(WIDTH / 2, 154):
        a.fill(FOX.scale(1.2), '#2F3C7C')


def chosen(a):
    for colour, width in ((tone('gold', INK), 20), (tone('gold', TOP), 13), ('#FFFFFF', 5)):
        a.line(box(11, 11, 218, 286, 24), colour, width)


def rising_card(a):
    with a.at(-10, 0, .34, -8), a.at(-WIDTH / 2, -HEIGHT / 2):
        back(a)
    a.put(arrow, 30, 22, .66)


def set_emblem(a, paper, _, mark, mark_paper):
    a.cut(rosette(50, 10, .22), 'brass')
    a.cut(oval(0, 0, 42), {'leaf': 'moss', 'amber': 'fox'}.get(paper, paper), line=2.4)
    a.put(mark, 0, 0, .66, 30 if mark is leaf else 0, mark_paper)


for group, beasts in enumerate(CARDS.values(), 1):
    register(f'cards/set_{group}', set_emblem, *SETS[group - 1])
    for number, beast in enumerate(beasts, 1):
        sheet(f'cards/UI_MonsterCard_{group}_{number}', face, group, number, beast)
for rarity, paper in enumerate(('sky', 'violet', 'gold'), 3):
    sheet(f'cards/frame_{rarity}', frame, paper, rarity)
register('cards/upgrade', rising_card)
for draw in back, slot, chosen:
    sheet(f'cards/{draw.__name__}', draw)
