"""Monster cards at full size: a face for each beast, a frame for each grade, the back, and the emblems of the four sets."""
from art.icons.banners import Sheet
from art.icons.portraits import CARDS, paste, read, scarecrow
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
CROWNED = {(2, 5): (112, 62, .62, -10)}


def face(a, group, number, beast):
    paper, scenery, *_ = SETS[group - 1]
    with a.within(box(14, 14, 212, 280, 18)):
        a.fill(box(0, 0, WIDTH, HEIGHT), a.down(tone(paper, BOTTOM), (tone(paper, EDGE), .6)))
        with a.at(WIDTH / 2, 150):
            for _ in a.around(12, 8):
                a.fill(poly('0,0 -26,-220 26,-220', 0), '#FFFFFF', .2)
        scenery(a)
        if not beast:
            return a.put(scarecrow, WIDTH / 2, 178, 2)
        name, x, y, span = beast
        pieces, definitions = read(f'monsters/{name}')
        with a.at(WIDTH / 2, 158):
            paste(a, [piece for key, piece in pieces.items() if not key.startswith(('ground', 'weapon'))], definitions, x, y, span, 224)
        if (group, number) in CROWNED:
            a.put(crown, *CROWNED[group, number])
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
for draw in back, slot, chosen:
    sheet(f'cards/{draw.__name__}', draw)
