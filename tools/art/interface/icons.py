"""The icons: one object each, seen a little from the side, filling four fifths of a 128 cell."""
import math
from art.lib import output
from art.lib.kit import Art, Path, PAPER, box, corners, oval, smooth

SIZE = 128
FRAMES = {  # middle and width of the square that holds each drawing
    'sword': (64.8, 63.2, 128),
    'shield': (64.5, 65.0, 118),
    'helmet': (64.2, 60.1, 125),
    'ring': (63.6, 64.8, 118),
    'necklace': (64.0, 65.4, 125),
    'gem': (60.9, 62.6, 116),
    'coin': (64.5, 64.0, 117),
    'ticket': (62.0, 69.4, 130),
    'clover': (62.0, 63.9, 122),
    'scroll': (64.8, 61.9, 129),
    'chest': (62.8, 65.5, 124),
    'chest_open': (65.4, 62.5, 130),
    'paw': (67.5, 62.9, 127),
    'orb': (64.0, 64.0, 126),
    'card': (64.4, 65.0, 116),
    'relic': (63.5, 62.5, 123),
    'star': (63.5, 64.8, 118),
    'skull': (63.0, 60.0, 130),
    'map': (64.0, 64.0, 124),
    'stall': (64.0, 63.5, 127),
    'gift': (63.5, 60.9, 126),
    'mail': (62.8, 68.1, 128),
    'gear': (64.0, 64.5, 128),
    'trophy': (64.0, 62.8, 124),
    'hourglass': (64.0, 64.0, 128),
}
ALL = {}


def icon(draw):
    ALL[draw.__name__] = draw
    return draw


def fox_mark(cx, cy, size):
    """The crest: a fox's face in one cut."""
    face = smooth((-22, -26, 1), (-13, -19), (-7, -11), (0, -12), (7, -11), (13, -19), (22, -26, 1), (24, -8), (23, 2),
                  (27, 9, 1), (14, 17), (0, 27, 1), (-14, 17), (-27, 9, 1), (-23, 2), (-24, -8))
    return face.scale(size / 27).move(cx, cy)


def fox_mark_cuts(cx, cy, size):
    left = smooth((-15, -1, 1), (-9, -1), (-4, 6, 1), (-11, 5))
    return [p.scale(size / 27).move(cx, cy) for p in (left, left.scale(-1, 1), smooth((-4, 17, 1), (0, 15), (4, 17, 1), (0, 22)))]


def star_path(cx, cy, outer, inner, points=5, r=6, turn=0):
    rim = []
    for i in range(points * 2):
        a = math.radians(-90 + turn + i * 180 / points)
        d = outer if i % 2 == 0 else inner
        rim.append((cx + d * math.cos(a), cy + d * math.sin(a), r if i % 2 == 0 else r * .7))
    return corners(*rim)


def facets(a, rows):
    for points, colour in rows:
        a.fill(Path([('M', [points[0]])] + [('L', [p]) for p in points[1:]] + [('Z', [])]), colour)


@icon
def sword(a):
    place = lambda p: p.turn(45).move(61, 67)
    grip = place(box(-7.5, 28, 15, 28, 5))
    a.cut(grip, 'fox', inside=lambda: [a.line(place(Path(f'M-12 {y} L12 {y - 7}')), '#66230F', 3.5) for y in (38, 46, 54)])
    a.cut(place(oval(0, 61, 10.5, 10)), 'gold')
    blade = smooth((0, -86, 1), (18, -54), (15, -16), (16, 22, 1), (-16, 22, 1), (-15, -16), (-18, -54))

    def paint():
        a.fill(place(smooth((0, -86, 1), (18, -54), (15, -16), (16, 22, 1), (0, 22, 1))), '#8FA8DA')
        a.fill(place(smooth((0, -52, 1), (3.5, -40), (4, 24, 1), (-4, 24, 1), (-3.5, -40))), '#6D86C0')
        a.fill(place(Path('M-20 -30 L20 -50 L20 -40 L-20 -20 Z')), '#FFFFFF', .5)
        a.fill(place(Path('M-20 -15 L20 -35 L20 -31 L-20 -11 Z')), '#FFFFFF', .4)
    a.cut(place(blade), 'steel', inside=paint, shade=None)
    guard = smooth((-37, 3, 1), (-20, 14), (0, 12), (20, 14), (37, 3, 1), (36, 19), (18, 29), (0, 32), (-18, 29), (-36, 19))
    a.shadow(place(guard), place(blade), 3, -3)
    a.cut(place(guard), 'gold')
    a.cut(place(oval(0, 21, 7.5, 7.5)), 'rose', line=3, light=(2, 2), shade=(2, 2))


@icon
def shield(a):
    front = smooth((17, 27, 1), (38, 27), (60, 13, 1), (82, 27), (103, 27, 1), (102, 62), (87, 92), (60, 117, 1), (33, 92), (18, 62))
    a.thick(front, 9, 0, 'brass', tone=2)
    a.cut(front, 'gold')
    field = front.scale(.77, .77, 60, 62)

    def paint():
        a.fill(Path('M60 0 L128 0 L128 128 L60 128 Z'), '#1B4C9E', .45)
    a.cut(field, 'sky', line=3, shade=None, light=None, inside=paint)
    a.shadow(field.scale(-1, 1, 60, 0) + box(0, 0, 128, 128), field, 3, 5, alpha=.25)
    mark = fox_mark(60, 61, 25)
    a.shadow(mark, field, 4, 5, alpha=.35)
    a.cut(mark, 'cream', line=2.5, shade=(3, 3), light=None)
    for cut in fox_mark_cuts(60, 61, 25):
        a.fill(cut, '#1D3F86')
    for x, y in ((25, 35), (95, 35), (60, 109)):
        a.cut(oval(x, y, 3.2), 'cream', line=1.6, shade=None, light=None)


@icon
def helmet(a):
    plume = smooth((60, 22, 1), (70, 8), (94, 7), (112, 25), (117, 52), (107, 84, 1), (108, 64), (100, 48), (88, 38), (70, 34))
    a.cut(plume, 'fox', inside=lambda: a.fill(smooth((122, 44, 1), (104, 54), (109, 62), (99, 70), (120, 100, 1)), '#FFF3DA'))
    ear = smooth((74, 36, 1), (80, 16), (95, 7, 1), (99, 28), (96, 50, 1))
    dome = smooth((15, 74, 1), (15, 46), (34, 24), (60, 19), (88, 26), (104, 50), (106, 84), (101, 108, 1), (82, 115), (71, 102, 1),
                  (70, 84), (58, 79), (36, 82), (20, 86, 1))
    a.cut(ear, 'steel')
    hollow = smooth((18, 78, 1), (40, 72), (70, 74), (82, 88), (80, 110), (60, 113), (36, 108), (23, 96))
    a.cut(hollow, 'dark', light=None, shade=None)
    a.fill(smooth((24, 96, 1), (38, 103), (60, 106), (80, 104, 1), (78, 110), (58, 112), (36, 107)), '#7890C4')

    def ridge():
        a.fill(smooth((46, 16, 1), (36, 40), (34, 70), (36, 90, 1), (46, 90, 1), (46, 60), (52, 36), (62, 16, 1)), '#FFFFFF', .6)
    a.cut(dome, 'steel', inside=ridge, shade=(7, 6))
    band = smooth((11, 74, 1), (34, 64), (64, 62), (90, 68), (110, 76, 1), (109, 90, 1), (88, 80), (64, 75), (36, 77), (14, 88, 1))
    a.shadow(band, dome, 2, 5)
    a.cut(band, 'gold')
    front_ear = smooth((22, 44, 1), (18, 26), (24, 8, 1), (42, 20), (52, 34, 1), (38, 40))
    a.shadow(front_ear, dome, 3, 5)
    a.cut(front_ear, 'steel')
    a.fill(smooth((28, 36, 1), (25, 26), (28, 17, 1), (38, 25), (43, 32, 1)), '#7890C4')
    a.cut(oval(46, 70, 7.5, 7.5), 'rose', line=3, light=(2, 2), shade=(2, 2))


@icon
def ring(a):
    turn = lambda p: p.turn(14, 64, 70)
    band = turn(oval(62, 80, 40, 37) + oval(62, 80, 26, 23.5))
    a.thick(band, 8, 0, 'gold', hole=True)
    a.cut(band, 'gold', hole=True, light=(3, 3), shade=(3, 4))
    a.line(turn(Path('M29 92 C34 104 44 110 54 112')), '#FFF6C2', 4, .9)
    seat = turn(smooth((40, 42, 1), (50, 58), (66, 61), (82, 58), (92, 42, 1)))
    a.cut(seat, 'brass')
    p = lambda x, y: turn(Path([('M', [(x, y)])])).steps[0][1][0]
    stone = [p(38, 34), p(50, 14), p(82, 14), p(94, 34), p(66, 58)]
    a.cut(corners(*stone, r=4), 'violet', shade=None, light=None, inside=lambda: facets(a, [
        ([p(36, 34), p(50, 12), p(55, 32)], '#D9AEFF'), ([p(50, 12), p(82, 12), p(77, 32), p(55, 32)], '#F0DAFF'),
        ([p(82, 12), p(96, 34), p(77, 32)], '#A465EC'), ([p(36, 34), p(55, 32), p(66, 60)], '#B578F4'),
        ([p(55, 32), p(77, 32), p(66, 60)], '#8F4FE0'), ([p(77, 32), p(96, 34), p(66, 60)], '#6A33B4')]))
    for x, y in ((40, 36), (92, 36)):
        a.cut(oval(*p(x, y), 5), 'gold', line=3, shade=None, light=(1.5, 1.5))


@icon
def necklace(a):
    beads = []
    for i in range(18):
        t = math.radians(i * 20 + 90)
        x, y = 64 + 46 * math.cos(t), 50 + 36 * math.sin(t)
        beads.append((y, x, 5.2 + 2.8 * (y - 14) / 72))
    beads.sort()
    a.line(oval(64, 50, 46, 36), PAPER['gold'][4], 6)
    for y, x, r in beads:
        if y < 84:
            a.cut(oval(x, y, r), 'gold', line=3, shade=(2, 2), light=(1.5, 1.5))
    setting = smooth((64, 70, 1), (76, 80), (88, 96), (82, 113), (64, 121), (46, 113), (40, 96), (52, 80))
    a.cut(setting, 'gold')
    drop = smooth((64, 80, 1), (73, 89), (79, 100), (74, 110), (64, 114), (54, 110), (49, 100), (55, 89))
    a.cut(drop, 'jade', line=3, shade=(5, 5), light=None)
    a.fill(smooth((58, 92, 1), (54, 99), (56, 106), (60, 101), (61, 94)), '#FFFFFF', .85)
    a.cut(oval(64, 72, 7), 'gold', line=3, shade=(2, 2), light=(1.5, 1.5))


@icon
def gem(a):
    turn = lambda x, y: Path([('M', [(x, y)])]).turn(-10, 64, 64).steps[0][1][0]
    A, B, H, C, D, E, F, G = [turn(*q) for q in ((11, 46), (36, 17), (64, 17), (92, 17), (117, 46), (64, 115), (42, 47), (86, 47))]
    far = lambda q, s=1.12: (64 + (q[0] - 64) * s, 62 + (q[1] - 62) * s)
    a.cut(corners(A, B, C, D, E, r=6), 'pink', shade=None, light=None, line=4.5, inside=lambda: facets(a, [
        ([far(A), far(B), F], '#FFB7E4'), ([far(B), H, F], '#FFD6F0'), ([H, G, F], '#FFF0FA'), ([H, far(C), G], '#FF9BD8'),
        ([far(C), far(D), G], '#E55DB8'), ([far(A), F, far(E)], '#FF86CF'), ([F, G, far(E)], '#EC53B2'),
        ([G, far(D), far(E)], '#B93398')]))
    a.line(Path([('M', [F]), ('L', [G])]), '#FFF4FC', 2)
    glint = smooth((34, 30, 1), (36, 37), (43, 39, 1), (36, 41), (34, 48, 1), (32, 41), (25, 39, 1), (32, 37))
    a.fill(glint, '#FFFFFF')


@icon
def coin(a):
    front = oval(59, 64, 46, 51)
    a.thick(front, 11, 0, 'gold')
    with a.within(oval(70, 64, 46, 51)):
        for y in range(20, 112, 9):
            a.line(Path(f'M90 {y} L122 {y}'), '#A3530F', 2.5)
    a.cut(front, 'gold', light=(3, 3), shade=(3, 4))
    bed = oval(59, 64, 36, 41)
    a.fill(bed, '#C06A12')
    a.fill(oval(60.5, 66, 34.5, 39), a.down('#F3A92C', '#FFC94A', x2=.3))
    mark = fox_mark(59, 64, 25).scale(.93, 1.08, 59, 64)
    a.fill(mark.move(2.5, 3.5), '#B5610F')
    a.fill(mark, a.down('#FFF3B0', '#FFD85E'))
    for cut in fox_mark_cuts(59, 64, 25):
        a.fill(cut.scale(.93, 1.08, 59, 64), '#B5610F')
    a.line(Path('M21 48 C25 34 33 25 42 20'), '#FFFFFF', 4, .9)


@icon
def ticket(a):
    def stub(cx, cy, degrees):
        w, h, n = 50, 29, 8
        p = Path(f'M{-w + 5} {-h} L{w - 5} {-h} C{w - 2} {-h} {w} {-h + 2} {w} {-h + 5} L{w} {-n} C{w - 11} {-n} {w - 11} {n} {w} {n} '
                 f'L{w} {h - 5} C{w} {h - 2} {w - 2} {h} {w - 5} {h} L{-w + 5} {h} C{-w + 2} {h} {-w} {h - 2} {-w} {h - 5} L{-w} {n} '
                 f'C{-w + 11} {n} {-w + 11} {-n} {-w} {-n} L{-w} {-h + 5} C{-w} {-h + 2} {-w + 2} {-h} {-w + 5} {-h} Z')
        return p.turn(degrees).move(cx, cy)
    back, front = stub(69, 52, -2), stub(60, 72, -24)
    a.cut(back, 'fox')
    a.shadow(front, back, 3, 5)
    turn = lambda p: p.turn(-24).move(60, 72)

    def paint():
        for y in range(-24, 30, 9):
            a.fill(turn(oval(26, y, 2.3)), '#0E4448', .75)
        a.add(f'<path d="{turn(box(-40, -21, 57, 42, 4))}" fill="none" stroke="#D6FFE6" stroke-width="2" opacity=".8"/>')
    a.cut(front, 'jade', inside=paint)
    star = turn(star_path(-11, 1, 18, 9, r=4))
    a.fill(star.move(2, 3), '#1F7C74')
    a.cut(star, 'cream', line=2.5, shade=(2, 2), light=None)


@icon
def clover(a):
    leaf = smooth((0, 1, 1), (-14, -12), (-25, -28), (-21, -44), (-10, -48), (0, -40, 1), (10, -48), (21, -44), (25, -28), (14, -12))
    place = lambda p, t: p.turn(t).scale(1.06, .98).move(62, 57)
    stem = smooth((60, 60, 1), (65, 80), (77, 96), (93, 107, 1), (85, 118, 1), (66, 104), (54, 84), (52, 62, 1))
    a.cut(stem, 'leaf')
    for t in (142, 232, 52, 322):
        p = place(leaf, t)

        def paint(t=t):
            a.fill(place(smooth((0, 0, 1), (-13, -17), (-15, -30), (0, -24, 1), (15, -30), (13, -17)), t), '#E6FBA0', .5)
            a.line(place(Path('M0 0 C1 -12 1 -20 0 -31'), t), '#2F8040', 2.5)
        a.cut(p, 'leaf', inside=paint, light=(3, 3), shade=(4, 5))


@icon
def scroll(a):
    turn = lambda p: p.turn(-9, 64, 64)
    sheet = turn(smooth((28, 24, 1), (100, 24, 1), (98, 60), (101, 104, 1), (28, 104, 1), (31, 60)))

    def paint():
        for y, x in ((46, 88), (57, 80), (68, 88)):
            a.line(turn(Path(f'M41 {y} L{x} {y}')), '#B98A52', 4)
        a.fill(turn(box(20, 28, 90, 12)), '#9A6A38', .35)
    a.cut(sheet, 'paper', inside=paint, light=None)
    for y, x in ((20, 18), (104, 22)):
        roll = turn(box(x, y - 11, 90, 22, 11))
        a.shadow(roll, sheet, 2, 5)
        a.cut(roll, 'paper', shade=(0, 7), light=(2, 3))
        end = turn(oval(x + 81, y, 7.5, 9))
        a.fill(end, '#CFA56B')
        a.fill(turn(oval(x + 81, y, 3, 4)), '#6F4022')
    wax = smooth(*[(79 + (13 if i % 2 else 15.5) * math.cos(i * math.pi / 6), 84 + (13 if i % 2 else 15.5) * math.sin(i * math.pi / 6)) for i in range(12)])
    tails = smooth((72, 88, 1), (88, 88, 1), (94, 116, 1), (84, 110, 1), (76, 120, 1))
    a.cut(tails, 'rose', line=3)
    a.cut(wax, 'rose', line=3.5)
    a.fill(fox_mark(79, 85, 8.5).move(.8, 1), '#640F30')
    a.fill(fox_mark(79, 84, 8.5), '#FFD9D2')


def between(one, two, t):
    return one[0] + (two[0] - one[0]) * t, one[1] + (two[1] - one[1]) * t


@icon
def chest(a):
    side = Path('M82 68 L114 56 L112 94 C112 97 110 99 108 100 L82 116 Z')
    face = Path('M12 62 L84 68 L84 116 L20 106 C17 105.5 15 103 14.5 100 Z')
    a.edge(face + side, PAPER['bark'][4])
    a.cut(side, 'bark', shade=None, light=None, inside=lambda: a.line(Path('M80 92 L118 77'), '#32150D', 3))
    a.cut(face, 'wood', light=None, inside=lambda: a.line(Path('M8 84 L90 91'), '#7C3E20', 3))
    cap = smooth((84, 68, 1), (83, 50), (88, 32), (100, 21, 1), (112, 34), (116, 56, 1))
    left, right = [(10, 62), (9, 42), (20, 24), (40, 15)], [(84, 69), (83, 50), (88, 32), (100, 21)]
    strip = lambda t, u: smooth(*[(*between(p, q, t), 1)[:2 + (i in (0, 3))] for i, (p, q) in enumerate(zip(left, right))],
                                *[(*between(p, q, u), 1)[:2 + (i in (0, 3))] for i, (p, q) in reversed(list(enumerate(zip(left, right))))])
    lid = strip(0, 1)
    a.edge(lid + cap, PAPER['bark'][4])
    a.cut(cap, 'bark', line=0, shade=None, light=None)
    a.cut(lid, 'wood', line=0, inside=lambda: a.line(smooth(*[(*between(between(left[1], left[2], .4), between(right[1], right[2], .4), t),) for t in (0, .5, 1)], closed=False), '#7C3E20', 3), light=(2, 4))
    for t in (.1, .72):
        down = Path([('M', [between((12, 62), (84, 68), t)]), ('L', [between((12, 62), (84, 68), t + .15)]),
                     ('L', [between((15, 105), (84, 116), t + .15)]), ('L', [between((15, 105), (84, 116), t)]), ('Z', [])])
        a.cut(down, 'gold', line=2.5, shade=(2, 0), light=(2, 0))
        a.cut(strip(t, t + .15), 'gold', line=2.5, shade=(2, 0), light=(2, 3))
    rim = smooth((8, 52, 1), (46, 57), (85, 59, 1), (118, 46, 1), (118, 58, 1), (85, 71, 1), (46, 68), (9, 64, 1))
    a.cut(rim, 'gold', line=3.5, shade=(0, 4), light=(0, 2.5))
    plate = corners((37, 54), (59, 56), (59, 80), (48, 88), (37, 79), r=5)
    a.shadow(plate, face, 3, 5)
    a.cut(plate, 'gold', line=3.5)
    a.fill(oval(48, 67, 4), '#4A1F0C')
    a.fill(corners((46.5, 67), (49.5, 67), (51, 77), (45, 76), r=1), '#4A1F0C')


@icon
def chest_open(a):
    lid = smooth((36, 56, 1), (27, 40), (28, 18), (42, 7, 1), (104, 12, 1), (119, 24), (123, 44), (117, 61, 1))
    a.cut(lid, 'gold', light=(3, 3), shade=(3, 3))
    hollow = smooth((44, 56, 1), (36, 40), (37, 24), (47, 16, 1), (102, 20, 1), (111, 30), (114, 44), (110, 60, 1))
    a.edge(hollow, PAPER['bark'][4], 2)
    a.fill(hollow, a.glow('#FFE9A0', ('#E08A2C', .45), '#6B3218', cx=.5, cy=1, r=.95))
    side = Path('M82 70 L116 58 L113 96 C113 98 111 100 109 101 L82 117 Z')
    face = Path('M10 64 L84 70 L84 118 L19 108 C16 107 14 105 13.5 102 Z')
    mound = smooth((10, 66, 1), (18, 54), (34, 48), (52, 40), (74, 42), (94, 48), (106, 52), (117, 60, 1), (84, 76, 1))
    a.cut(mound, 'gold', shade=None)
    for x, y, t in ((28, 57, -16), (98, 55, 18), (46, 49, -8), (62, 60, 6), (42, 63, 8), (84, 62, -10)):
        c = oval(x, y, 11, 8.5).turn(t, x, y)
        a.cut(c, 'gold', line=2.5, shade=(2, 2), light=(1.5, 2))
        a.line(oval(x, y, 6, 4.3).turn(t, x, y), '#C46A12', 1.8)
    p = [(60, 41), (67, 30), (81, 30), (88, 41), (74, 58)]
    a.cut(corners(*p, r=3), 'pink', line=3, shade=None, light=None, inside=lambda: facets(a, [
        ([(58, 41), (67, 28), (69, 41)], '#FFB7E4'), ([(67, 28), (81, 28), (79, 41), (69, 41)], '#FFE6F6'), ([(81, 28), (90, 41), (79, 41)], '#E55DB8'),
        ([(58, 41), (69, 41), (74, 60)], '#FF86CF'), ([(69, 41), (79, 41), (74, 60)], '#EC53B2'), ([(79, 41), (90, 41), (74, 60)], '#B93398')]))
    a.edge(face + side, PAPER['bark'][4])
    a.cut(side, 'bark', line=0, shade=None, light=None, inside=lambda: a.line(Path('M80 94 L118 79'), '#32150D', 3))
    a.cut(face, 'wood', line=0, light=None, shade=None, inside=lambda: a.line(Path('M8 88 L90 95'), '#7C3E20', 3))
    for t in (.1, .72):
        down = Path([('M', [between((10, 64), (84, 70), t)]), ('L', [between((10, 64), (84, 70), t + .15)]),
                     ('L', [between((14, 107), (84, 118), t + .15)]), ('L', [between((14, 107), (84, 118), t)]), ('Z', [])])
        a.cut(down, 'gold', line=2.5, shade=(2, 0), light=(2, 0))
    rim = smooth((7, 63, 1), (46, 68), (85, 70, 1), (119, 57, 1), (118, 67, 1), (85, 81, 1), (46, 78), (8, 73, 1))
    a.cut(rim, 'gold', line=3.5, shade=(0, 4), light=(0, 2.5))
    plate = corners((38, 68), (58, 70), (58, 88), (48, 95), (38, 87), r=4)
    a.cut(plate, 'gold', line=3)
    a.fill(oval(48, 79, 3.2), '#4A1F0C')
    a.fill(corners((46.8, 79), (49.2, 79), (50.5, 87), (45.5, 86), r=1), '#4A1F0C')


@icon
def paw(a):
    turn = lambda p: p.turn(10, 64, 64).move(1, -4).scale(.97, .97, 64, 64)
    toes = [(27, 52, 14, 18, -24), (49, 31, 15, 20, -8), (79, 31, 15, 20, 8), (101, 52, 14, 18, 24)]
    toe = lambda x, y, rx, ry, t: turn(oval(x, y, rx, ry).turn(t, x, y))
    palm = turn(smooth((64, 44), (86, 52), (99, 74), (95, 96), (84, 106, 1), (86, 122, 1), (73, 113, 1), (64, 125, 1), (55, 113, 1), (42, 122, 1), (44, 106, 1),
                       (33, 96), (29, 74), (42, 52)))
    for t in toes:
        a.edge(toe(*t), PAPER['fox'][4])
    a.edge(palm, PAPER['fox'][4])
    for t in toes:
        a.cut(toe(*t), 'fox', line=0, shade=(3, 4), light=(3, 3))
    a.cut(palm, 'fox', line=0, light=None, shade=(5, 2))
    for x, y, rx, ry, t in toes:
        a.cut(toe(x, y + 2, rx * .58, ry * .56, t), 'pink', line=2.5, shade=(2, 2), light=(2, 2))
    pad = turn(smooth((64, 57), (75, 62), (85, 77), (83, 90), (73, 92), (64, 88), (55, 92), (45, 90), (43, 77), (53, 62)))
    a.cut(pad, 'pink', line=2.5, shade=(4, 4), light=(3, 3))


@icon
def orb(a):
    flame = smooth((20, 60, 1), (14, 36), (25, 8, 1), (42, 24), (64, 21), (86, 24), (103, 8, 1), (114, 36), (108, 60, 1))
    a.cut(flame, 'violet', shade=None)
    a.fill(smooth((28, 44, 1), (24, 32), (28, 20, 1), (38, 31), (42, 38, 1)), '#F0DAFF', .8)
    a.fill(smooth((100, 44, 1), (104, 32), (100, 20, 1), (90, 31), (86, 38, 1)), '#6431AE')
    ball = oval(64, 74, 46)
    ink = PAPER['violet'][4]
    a.edge(ball, ink)
    a.fill(ball, a.glow('#8E5BEA', ('#5A2FB4', .55), '#2E1470', cx=.45, cy=.5, r=.6))
    with a.within(ball):
        fire = smooth((72, 36, 1), (76, 54), (92, 68), (94, 88), (82, 106), (63, 111), (44, 105), (34, 88), (38, 72), (47, 62, 1), (50, 72), (58, 68), (64, 54))
        a.fill(oval(64, 84, 40, 34), a.glow(('#FF9CE0', 0, .8), ('#B45CFF', 1, 0)))
        a.fill(fire, a.down('#FF9A45', '#F0562E'))
        a.fill(smooth((70, 58, 1), (74, 70), (83, 82), (81, 97), (64, 106), (48, 98), (46, 84), (50, 78, 1), (56, 82), (64, 74)), a.down('#FFE27A', '#FFB23A'))
        a.fill(smooth((67, 80, 1), (74, 92), (64, 102), (55, 94), (57, 88, 1), (62, 89)), '#FFFBE6')
        a.fill(ball + ball.move(-5, -6), '#1E0A50', .45, rule='evenodd')
        a.fill(ball + ball.move(4, 4), '#D9B8FF', rule='evenodd')
    a.fill(smooth((27, 66, 1), (31, 52), (45, 41, 1), (38, 52), (33, 64)), '#FFFFFF', .9)
    a.fill(oval(29, 75, 2.8), '#FFFFFF', .9)


@icon
def card(a):
    back = box(-31, -43, 62, 86, 8).turn(14).move(76, 63)
    a.cut(back, 'violet')
    front = lambda p: p.turn(-9).move(54, 65)
    sheet = front(box(-34, -47, 68, 94, 8))
    a.shadow(sheet, back, 5, 4)
    a.cut(sheet, 'gold')
    window = front(box(-26, -39, 52, 62, 5))
    a.cut(window, 'sky', line=2.5, light=None, shade=None, inside=lambda: beast(a, front))
    for x in (-15, 0, 15):
        a.cut(front(star_path(x, 34, 8, 4, r=1.5)), 'cream', line=2, shade=None, light=None)


def beast(a, place):
    a.fill(place(oval(-8, -22, 30, 26)), '#DDF6FF', .7)
    a.fill(place(smooth((-40, 14, 1), (-18, 4), (2, 12), (24, 2), (40, 10, 1), (40, 40, 1), (-40, 40, 1))), '#4CA83C')
    for s in (-1, 1):
        a.cut(place(smooth((7 * s, -10, 1), (17 * s, -18), (14 * s, -33, 1), (24 * s, -24), (25 * s, -8), (18 * s, 2, 1))), 'cream', line=2.5, shade=None, light=None)
    a.cut(place(smooth((0, -15), (16, -9), (23, 8), (22, 32, 1), (-22, 32, 1), (-23, 8), (-16, -9))), 'rose', line=2.5, shade=(4, 3), light=(2, 2))
    for s in (-1, 1):
        a.fill(place(smooth((4 * s, 0, 1), (15 * s, -6, 1), (14 * s, 5), (7 * s, 6))), '#FFF7E4')
        a.fill(place(oval(9.5 * s, 1.5, 2.3)), '#3A0A20')
    a.fill(place(smooth((-10, 13, 1), (0, 11), (10, 13, 1), (6, 20), (-6, 20))), '#640F30')
    for s in (-1, 1):
        a.fill(place(corners((4 * s, 11), (8.5 * s, 12), (6.5 * s, 17), r=.5)), '#FFF7E4')


@icon
def relic(a):
    body = smooth((24, 8, 1), (40, 19), (60, 21), (80, 19), (96, 8, 1), (102, 38), (99, 76), (90, 104, 1), (30, 104, 1), (21, 76), (18, 38))
    a.thick(body, 7, 0, 'jade')

    def paint():
        for y in (76, 88, 100):
            a.line(Path(f'M34 {y} L43 {y + 6} L51.5 {y} L60 {y + 6} L68.5 {y} L77 {y + 6} L86 {y}'), '#1F7C74', 3.5)
        a.fill(smooth((14, 50, 1), (26, 62), (32, 84), (28, 110, 1), (10, 110, 1)), '#1F7C74', .55)
        a.fill(smooth((106, 50, 1), (94, 62), (88, 84), (92, 110, 1), (110, 110, 1)), '#0E4448', .5)
        a.line(Path('M74 18 L69 27 L77 33'), '#0E4448', 2.5)
    a.cut(body, 'jade', inside=paint)
    for x in (41, 79):
        a.cut(oval(x, 47, 17.5), 'gold', shade=(3, 3), line=3.5)
        a.cut(oval(x, 47, 10.5), 'dark', line=2, shade=None, light=None)
        a.fill(oval(x, 47, 7), a.glow('#FFFFFF', '#7DF3D0', '#2FA68C'))
    a.cut(corners((52, 55), (68, 55), (60, 74), r=4), 'gold', line=3.5, shade=(3, 2))
    a.thick(box(17, 102, 86, 15, 5), 7, 0, 'gold')
    a.cut(box(17, 102, 86, 15, 5), 'gold', shade=(2, 4))


@icon
def star(a):
    front = star_path(60, 68, 58, 32, r=15)
    a.thick(front, 7, 2, 'gold')
    a.cut(front, 'gold', light=(3.5, 3.5), shade=(4, 5))
    points = [(60 + d * math.cos(math.radians(-90 + i * 36)), 68 + d * math.sin(math.radians(-90 + i * 36))) for i, d in enumerate([46, 27] * 5)]
    for i in range(10):
        one, two = points[i], points[(i + 1) % 10]
        tone = ('#FFF6C2', '#FFE27A', '#FFC23D', '#F29A1F', '#E08A1A', '#F29A1F', '#FFB52F', '#FFE27A', '#FFF6C2', '#FFEFA0')[i]
        a.fill(Path([('M', [(60, 68)]), ('L', [one]), ('L', [two]), ('Z', [])]), tone)


@icon
def skull(a):
    for s in (1, -1):
        m = (lambda p: p) if s == 1 else (lambda p: p.scale(-1, 1, 63, 0))
        horn = m(smooth((36, 50, 1), (14, 44), (5, 24), (12, 6, 1), (20, 22), (32, 28), (48, 30, 1)))
        a.cut(horn, 'bark', inside=lambda m=m: [a.line(m(Path(f'M{x} {y} L{x + 13} {y - 9}')), '#32150D', 3) for x, y in ((6, 32), (12, 42), (22, 50))])
    head = smooth((63, 19), (87, 25), (101, 45), (101, 63), (92, 78), (87, 83, 1), (90, 97), (84, 107, 1), (77, 113), (70, 108, 1), (63, 114), (56, 108, 1), (49, 113), (42, 107, 1), (36, 97), (39, 83, 1),
                  (34, 78), (25, 63), (25, 45), (39, 25))
    a.cut(head, 'cream', shade=(7, 6), light=(3.5, 3.5))
    for s in (1, -1):
        m = (lambda p: p) if s == 1 else (lambda p: p.scale(-1, 1, 62, 0))
        a.cut(m(smooth((32, 50, 1), (46, 53), (56, 64, 1), (54, 75), (42, 77), (32, 67))), 'dark', line=2.5, shade=None, light=None)
        a.fill(m(oval(45, 67, 5.5)), a.glow('#FFF0C0', '#FF7F58', '#E8434F'))
    a.fill(smooth((62, 74, 1), (69, 86), (62, 84, 1), (55, 86)), '#4A2440')
    for x in (56, 70):
        a.line(Path(f'M{x} 95 L{x} 108'), '#7A4527', 3.5)
    for s in (1, -1):
        m = (lambda p: p) if s == 1 else (lambda p: p.scale(-1, 1, 63, 0))
        a.cut(m(smooth((42, 103, 1), (27, 100), (20, 82, 1), (32, 88), (46, 90, 1))), 'cream', line=3.5, shade=(2, 2), light=(2, 2))
    a.line(Path('M70 24 L65 33 L73 39 L70 46'), '#B98A62', 2.8)


@icon
def map(a):
    top = [(9, 27), (44, 15), (82, 29), (119, 17)]
    foot = [(x, y + 84) for x, y in top]
    whole = corners(*top, *reversed(foot), r=3)
    a.edge(whole, PAPER['paper'][4])
    tones = (('#FFF7E0', '#F6E0B2'), ('#E9CC98', '#DDB97F'), ('#FFF7E0', '#F3DBAA'))
    for i in range(3):
        a.fill(Path([('M', [top[i]]), ('L', [top[i + 1]]), ('L', [foot[i + 1]]), ('L', [foot[i]]), ('Z', [])]), a.down(*tones[i]))
    with a.within(whole):
        a.fill(smooth((-4, 20, 1), (30, 26), (48, 42), (40, 60), (20, 66), (-4, 60, 1)), '#7CC456', .95)
        a.fill(smooth((60, 130, 1), (62, 96), (80, 84), (104, 86), (130, 76, 1), (130, 130, 1)), '#5DB9EE', .95)
        a.fill(Path('M44 0 L82 0 L82 128 L44 128 Z'), '#8A5A2C', .16)
        a.line(Path('M24 88 C34 78 44 88 54 76 C64 64 74 72 82 60 C86 55 90 52 94 49'), '#8A4A22', 4.5, cap='butt')
        a.body[-1] = a.body[-1].replace('/>', ' stroke-dasharray="8 6"/>')
        a.fill(whole + whole.move(0, 3), '#FFFFFF', .9, rule='evenodd')
    a.fill(corners((15, 46), (22, 33), (29, 44), r=2), '#3F8F3A')
    a.fill(corners((24, 55), (31, 40), (39, 52), r=2), '#2F8040')
    for d in ('M88 34 L106 50', 'M106 33 L88 51'):
        a.line(Path(d), '#640F30', 13)
    for d in ('M88 34 L106 50', 'M106 33 L88 51'):
        a.line(Path(d), '#EE4B55', 7)
    a.cut(oval(24, 88, 5.5), 'rose', line=3, shade=None, light=(1.5, 1.5))


@icon
def stall(a):
    a.cut(box(20, 40, 88, 52), 'dark', shade=None, light=None)
    for x in (17, 101):
        a.cut(box(x, 40, 10, 74, 2), 'wood', line=3.5, shade=(3, 0))
    a.cut(smooth((40, 82, 1), (39, 70), (46, 64), (45, 58, 1), (54, 58, 1), (53, 64), (60, 70), (59, 82, 1)), 'rose', line=3, shade=(3, 2))
    a.cut(box(44, 53, 11, 6, 2), 'wood', line=2.5, shade=None, light=None)
    a.cut(oval(78, 71, 11.5), 'gold', line=3)
    a.fill(star_path(78, 71, 6.5, 3.2, r=1), '#B5610F')
    counter = box(10, 80, 108, 35, 5)
    a.cut(counter, 'wood', inside=lambda: [a.line(Path(f'M{x} 86 L{x} 120'), '#7C3E20', 3) for x in (37, 64, 91)])
    a.cut(box(7, 78, 114, 12, 4), 'brass', shade=(0, 4), light=(0, 2.5), line=3.5)
    roof = Path('M30 12 L98 12 L120 44 C120 56 100 58 98 46 C96 58 77 58 75.5 46 C74 58 54 58 52.5 46 C51 58 32 58 30 46 C28 58 8 56 8 44 Z')
    a.shadow(roof, box(20, 40, 88, 38), 0, 7, alpha=.5)

    def stripes():
        for x0, x1, u0, u1 in ((43.6, 57.2, 30, 52.5), (70.8, 84.4, 75.5, 98)):
            a.fill(Path(f'M{x0} 8 L{x1} 8 L{u1} 46 L{u1} 62 L{u0} 62 L{u0} 46 Z'), a.down('#FFFDF4', '#F3D9AE'))
        a.fill(Path('M0 43 L128 43 L128 48 L0 48 Z'), '#66230F', .22)
    a.cut(roof, 'fox', inside=stripes, shade=(3, 4), light=(2.5, 3))


@icon
def gift(a):
    side = Path('M78 60 L111 50 L109 97 C109 100 107 102 105 103 L78 117 Z')
    face = Path('M15 54 L80 60 L80 117 L22 107 C19 106 17 104 17 101 Z')
    a.edge(face + side, PAPER['rose'][4])
    a.fill(side, a.down('#C2304C', '#8E1F42'))
    a.cut(face, 'rose', line=0, light=None, shade=None)
    a.fill(Path('M39 50 L55 52 L56 115 L41 112 Z'), a.down('#FFE27A', '#F5A623'))
    a.fill(Path('M90 50 L100 47 L99 108 L90 113 Z'), '#D27A17')
    lid_side = Path('M82 46 L117 36 L117 52 L82 65 Z')
    lid_face = Path('M10 39 L83 46 L83 66 L11 57 Z')
    lid_top = corners((10, 39), (48, 28), (117, 36), (83, 46), r=2)
    a.edge(lid_side + lid_face + lid_top, PAPER['rose'][4])
    a.fill(lid_side, '#C2304C')
    a.fill(lid_face, a.down('#FF8F86', '#EE4B55'))
    a.fill(lid_top, '#FFB3A6')
    a.fill(Path('M38 41.5 L56 43.5 L56 64 L38 61 Z'), a.down('#FFF0A8', '#F5A623'))
    a.fill(Path('M91 43 L102 40 L102 59 L91 62 Z'), '#D27A17')
    a.fill(Path('M38 41.5 L76 31 L91 33 L56 43.5 Z'), '#FFE27A')
    a.line(Path('M10 57 L83 66 L117 52'), PAPER['rose'][4], 3.5)
    a.line(Path('M11.5 41 L83 47.5 L115 38.5'), '#FFE3DC', 2.5)
    a.line(Path('M18 63 L20 102'), '#FFB3A6', 2.5)
    for s, p in ((1, smooth((64, 34, 1), (46, 36), (30, 28), (26, 12), (40, 7), (56, 18))), (2, smooth((66, 34, 1), (84, 34), (100, 24), (102, 9), (88, 5), (72, 18)))):
        a.cut(p, 'gold', line=3.5, shade=(3, 4))
    a.fill(smooth((58, 30, 1), (44, 28), (36, 18), (44, 17), (54, 24)), '#B5610F')
    a.fill(smooth((72, 30, 1), (86, 26), (93, 15), (84, 15), (75, 23)), '#B5610F')
    a.cut(oval(65, 31, 9, 8.5), 'gold', line=3.5, shade=(2, 2))


@icon
def mail(a):
    turn = lambda p: p.turn(-8, 62, 66)
    sheet = turn(box(10, 28, 102, 74, 8))
    a.thick(sheet, 4, 6, 'paper')
    a.cut(sheet, 'cream', inside=lambda: [a.line(turn(Path(d)), '#D0A068', 4) for d in ('M8 104 L50 64', 'M114 104 L72 64')], light=None)
    flap = turn(smooth((13, 29, 1), (61, 28), (109, 29, 1), (94, 49), (68, 71), (54, 71), (28, 49)))
    a.shadow(flap, sheet, 2, 7, alpha=.3)
    a.cut(flap, 'cream', shade=(2, 5), light=(2, 3))
    seal = smooth(*[(61 + (16 if i % 2 else 19) * math.cos(i * math.pi / 6), 65 + (16 if i % 2 else 19) * math.sin(i * math.pi / 6)) for i in range(12)])
    a.shadow(seal, sheet, 3, 5)
    a.cut(seal, 'rose')
    a.fill(fox_mark(61, 67, 11), '#640F30')
    a.fill(fox_mark(61, 65.5, 11), '#FFE3DC')


@icon
def gear(a):
    rim = []
    for i in range(8):
        for d, t in ((54, -10), (54, 10), (42, 15.5), (42, 29.5)):
            t = math.radians(t + i * 45 + 12)
            rim.append((60 + d * math.cos(t), 63 + d * math.sin(t), 6 if d == 54 else 0))
    wheel = corners(*rim) + oval(60, 63, 14)
    a.thick(wheel, 8, 3, 'iron', hole=True)
    a.cut(wheel, 'steel', hole=True, light=(3, 3), shade=(4, 4))
    a.cut(oval(60, 63, 29) + oval(60, 63, 14), 'gold', hole=True, line=3.5, shade=(3, 3))


@icon
def trophy(a):
    for s, x in ((-1, 27), (1, 101)):
        loop = oval(x, 37, 18, 19) + oval(x, 37, 9, 10)
        a.cut(loop, 'gold', hole=True, shade=(2, 3))
    a.cut(box(46, 92, 36, 12, 3), 'gold', shade=(6, 2))
    a.cut(corners((57, 68), (71, 68), (74, 96), (54, 96), r=3), 'gold', shade=(5, 0))
    a.thick(box(32, 101, 60, 17, 5), 5, 0, 'wood')
    a.cut(box(32, 101, 60, 17, 5), 'wood', shade=(2, 4))
    a.cut(box(50, 105, 24, 8, 2), 'gold', line=2, shade=None, light=None)
    cup = smooth((27, 16, 1), (64, 23), (101, 16, 1), (99, 42), (88, 62), (72, 75, 1), (56, 75, 1), (40, 62), (29, 42))
    a.cut(cup, 'gold', shade=(10, 6), light=(5, 4))
    a.cut(oval(64, 16, 37, 8.5), 'gold', shade=None, light=None)
    a.fill(oval(64, 17, 29, 5), '#A3530F')
    mark = star_path(64, 46, 17, 8.5, r=3)
    a.fill(mark.move(2, 3), '#A3530F')
    a.fill(mark, '#FFF6C2')


@icon
def hourglass(a):
    turn = lambda p: p.turn(14, 64, 64).scale(.93, .93, 64, 64)
    for x in (29, 91):
        a.cut(turn(box(x, 20, 8, 88, 3)), 'brass', line=3.5, shade=(3, 0))
    glass = turn(smooth((42, 22, 1), (86, 22, 1), (85, 44), (69, 63), (85, 84), (86, 106, 1), (42, 106, 1), (43, 84), (59, 63), (43, 44)))

    def sand():
        a.fill(turn(smooth((30, 42, 1), (64, 45), (98, 42, 1), (84, 56), (66, 66, 1), (62, 66, 1), (44, 56))), a.down('#FFE27A', '#F5A623'))
        a.fill(turn(smooth((34, 112, 1), (40, 96), (64, 80), (88, 96), (94, 112, 1))), a.down('#FFE27A', '#E8921C'))
        a.line(turn(Path('M64 62 L64 90')), '#FFD95A', 3.5)
        a.line(turn(Path('M51 30 C51 40 55 46 59 51')), '#FFFFFF', 4, .9)
        a.line(turn(Path('M51 98 C50 90 53 84 57 79')), '#FFFFFF', 4, .75)
    a.cut(glass, 'sky', inside=sand, shade=(4, 2), light=None)
    for y in (10, 102):
        a.cut(turn(box(22, y, 84, 16, 7)), 'gold', shade=(2, 6), light=(2, 3))


def build():
    for name, draw in ALL.items():
        x, y, size = FRAMES[name]
        art = Art(name, size, size, x - size / 2, y - size / 2)
        art.shown = SIZE, SIZE
        draw(art)
        output.write(f'art/interface/icons/{name}', art.text())
