"""Guild emblems: a shield, a symbol and a trim, drawn in the same square so that any three fit together.

Shields are dark or saturated and symbols are light. Symbols stay within 27 units of the middle, and trims outside of that.
"""
from art.icons.banners import Sheet
from art.lib import output
from art.lib.motifs import *

HEATER = twin('0,-44! 40,-44! 40,-2 28,30 0,50!')
SHIELDS = (
    (SHIELD.scale(.94), 'blue', poly('0,-60 60,-60 60,60 0,60', 0)),
    (HEATER, 'red', poly('-60,-44 -44,-60 60,44 44,60', 0)),
    (oval(0, 0, 45), 'moss', star(70, 22, 12, 0)),
    (twin('0,-50! 38,-28! 38,26! 0,50!'), 'violet', poly('-60,40 0,-6 60,40 60,70 -60,70', 0)),
    (twin('0,-46! 38,-46! 37,0 40,50! 0,36!'), 'teal', box(-14, -60, 28, 120)),
    (twin('0,-36! 20,-38 38,-52! 43,-10 32,28 0,50!'), 'fox', box(0, -60, 60, 60) + box(-60, 0, 60, 60)),
    (rosette(41, 10, .5), 'wine', oval(0, 0, 31)),
    (twin('0,-54! 22,-26 48,0! 22,26 0,54!'), 'jade', box(-60, 0, 120, 60)),
    (twin_poly('0,-46 10,-46 10,-37 22,-37 22,-46 40,-46 40,26 0,50', 3), 'night', box(-60, -26, 120, 14) + box(-60, 2, 120, 14) + box(-60, 30, 120, 14)),
    (twin('0,-50 30,-40 41,-8 40,46! 0,46!'), 'bark', box(-11, -60, 22, 120) + box(-60, -11, 49, 22) + box(11, -11, 49, 22)),
)


def shield(a, outline, paper, division):
    a.cut(outline, 'gold', line=2.6)
    a.cut(outline.scale(.86), paper, line=1.6, shade=(4, 5), light=(1.5, 1.5), inside=lambda: a.fill(division, tone(paper, INK), .34))


def sword(a):
    a.cut(twin_poly('0,-60 13,-42 11,22', 2), 'snow', inside=lambda: a.line('0,-44 0,18', tone('steel', BOTTOM), 4))
    a.cut(box(-7, 26, 14, 26, 3), 'wood')
    a.cut(twin('0,18 22,16 32,8! 30,26 0,31'), 'gold')
    a.bead(0, 54, 9, 'gold')


SYMBOLS = (
    crest, sword, cut_as(PAW.scale(1.08), 'cream'), lambda a: flame(a, 'amber', 'cream'), lambda a: flake(a, 'snow'),
    bolt, moon, lambda a: leaf(a, 'lime'), lambda a: blossom(a, 'snow'), lambda a: lantern(a, 'gold', 'lemon'),
)


def symbol(a, draw):
    a.halo(1, 2, 33, '#1B1030', .4)
    a.put(draw, 0, -1, .48)


def laurel(a, paper='lime'):
    for _ in a.sides():
        a.rod(smooth(*[polar(52, degrees) for degrees in (176, 140, 105, 72)], closed=False), paper, 2.5)
        for degrees in range(70, 170, 19):
            for off, turn in ((4, -62), (-3, -118)):
                with a.at(*polar(52 + off, degrees - 5), 1, degrees + turn):
                    a.flat(LEAF.scale(.19), paper, 1.3)
    a.bead(0, 53, 5, 'rose')


def streamer(a, paper='rose'):
    for _ in a.sides():
        a.cut(poly('34,36 60,32 54,43 61,53 34,54', 1.5), paper, line=2)
    a.cut(twin('0,38 24,36 44,29! 44,46! 24,53 0,56'), paper, line=2)
    for x in (-18, 0, 18):
        a.fill(star(5, 2.4, 5, 0).move(x, 47 - abs(x) / 9), tone('gold', TOP))


def wings(a):
    for _ in a.sides():
        a.cut(shape('34,-14! 46,-32 60,-44! 61,-24 56,-14! 60,-13! 57,-2 51,4! 55,7! 47,17 35,19!'), 'snow', line=2,
              inside=lambda: a.line('42,-4 55,-14|41,8 51,4', tone('ice', BOTTOM), 1.8))
        a.bead(36, 2, 6, 'gold')


def stars(a):
    for degrees, size in ((-42, .2), (42, .2), (0, .28)):
        a.put(gold_star, *polar(50 if degrees else 46, degrees), size, degrees)


def antlers(a):
    for _ in a.sides():
        a.rod('14,-38 32,-40 50,-36 57,-56|28,-40 30,-56|43,-38 44,-54|50,-36 58,-28', 'cream', 5)
    a.cut(oval(0, -39, 17, 8), 'wood', line=2)


def garland(a):
    for _ in a.sides():
        for x, y, turn in ((20, 47, 100), (45, 26, 30)):
            a.put(leaf, x, y, .2, turn)
        a.put(blossom, 33, 38, .24, 20, 'blush')
    a.put(blossom, 0, 46, .3, 0, 'pink')


def torches(a):
    for _ in a.sides():
        a.cut(poly('42,-10 54,-10 50,40 46,40', 2), 'wood', line=2)
        a.put(flame, 48, -28, .27)
        a.cut(box(39, -16, 18, 9, 3), 'gold', line=2)


def studs(a):
    for degrees, paper in ((0, 'rose'), (90, 'sky'), (180, 'rose'), (270, 'sky')):
        x, y = polar(47 if paper == 'rose' else 44, degrees)
        a.cut(star(14, 8, 4, 1).move(x, y), 'gold', line=1.8)
        a.bead(x, y, 5.5, paper)


def tails(a):
    for _ in a.sides():
        a.put(tail, 40, 30, .5, 38)
    a.put(bell, 0, 49, .22)


TRIMS = (streamer, laurel, lambda a: a.put(crown, 0, -45, .42), wings, stars, antlers, garland, torches, studs, tails)


def part(layer, number, draw, *args):
    def text():
        a = Sheet(128, 128)
        a.shown = 224, 224
        with a.at(64, 64):
            draw(a, *args)
        return a.text()
    output.defer(f'art/items/UI_Guild_Emblem_{layer:02}_{number:02}', text)


for number, (field, sign, trim) in enumerate(zip(SHIELDS, SYMBOLS, TRIMS), 1):
    part(1, number, shield, *field)
    part(2, number, symbol, sign)
    part(3, number, trim)
