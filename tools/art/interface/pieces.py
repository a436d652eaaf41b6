"""Panels, buttons, cells, bars and marks: the pieces that screens are put together from.

`slice` gives the four borders (left, top, right, bottom) that keep their size; what lies between is stretched.
"""
import math
from art.lib import output
from art.lib.kit import Art, Path, PAPER, box, corners, oval, smooth

INK = '#0F1536'


def piece(width, height, slices=None):
    def keep(draw):
        name = draw.__name__

        def make():
            art = Art(name, width, height, **({'slice': ','.join(map(str, slices))} if slices else {}))
            draw(art)
            return art.text()
        output.defer(f'art/interface/pieces/{name}', make)
        return draw
    return keep


def four(path, width, height):
    """A drawing for the upper left corner, mirrored into all four."""
    right = path.scale(-1, 1, width / 2, 0)
    return path, right, path.scale(1, -1, 0, height / 2), right.scale(1, -1, 0, height / 2)


def edge_light(a, path, colour, dx=0, dy=3, alpha=None):
    with a.within(path):
        a.beyond(path.move(dx, dy), colour, alpha)


# --- panels

def notched(x, y, w, h, n):
    """A frame whose corners are bitten off round, as on an old ticket."""
    k = .55 * n
    return Path(f'M{x + n} {y} L{x + w - n} {y} C{x + w - n} {y + k} {x + w - k} {y + n} {x + w} {y + n} L{x + w} {y + h - n} '
                f'C{x + w - k} {y + h - n} {x + w - n} {y + h - k} {x + w - n} {y + h} L{x + n} {y + h} '
                f'C{x + n} {y + h - k} {x + k} {y + h - n} {x} {y + h - n} L{x} {y + n} C{x + k} {y + n} {x + n} {y + k} {x + n} {y} Z')


def leaf(length, width):
    return smooth((0, 0, 1), (length * .45, -width / 2), (length, 0, 1), (length * .45, width / 2))


@piece(192, 192, (64, 64, 64, 72))
def panel(a):
    a.fill(box(0, 0, 192, 192, 28), INK)
    a.fill(box(3, 3, 186, 181, 25), '#1B2454')
    face = box(3, 3, 186, 178, 25)
    a.fill(face, a.down('#4052A2', ('#303D84', .33), ('#242E68', .67), '#1F285B'))
    with a.within(face):
        sprig = [leaf(40, 17).turn(t).move(x, y) for t, x, y in ((45, 14, 14), (8, 22, 17), (82, 17, 22))]
        for s in sprig:
            for p in four(s, 192, 184):
                a.fill(p, '#6E83D6', .16)
    edge_light(a, face, '#93A7F0')
    line = notched(13, 13, 166, 158, 17)
    a.line(line.move(0, 2), '#141A42', 4, .7)
    a.line(line, a.down('#FFE9A6', ('#E9AF49', .33), ('#C98530', .67), '#B8702A'), 3)
    for p in four(oval(17, 17, 4.5), 192, 184):
        a.cut(p, 'gold', line=2, shade=None, light=(1.2, 1.2))


@piece(128, 128, (36, 36, 36, 40))
def parchment(a):
    a.fill(box(0, 0, 128, 128, 22), '#6F4022')
    a.fill(box(2.5, 2.5, 123, 123, 19.5), '#C4935A')
    face = box(2.5, 2.5, 123, 117, 19.5)
    a.fill(face, a.down('#FFF8E6', ('#FBECCB', .3), ('#F4DFB4', .7), '#EED39F'))
    edge_light(a, face, '#FFFFFF', 0, 3)
    a.line(notched(10, 10, 108, 102, 9), '#D6AE73', 2)


@piece(96, 96, (28, 28, 28, 28))
def inset(a):
    a.fill(box(0, 0, 96, 96, 20), '#5B6DBA', .55)
    well = box(0, 0, 96, 93.5, 20)
    a.fill(well, '#0D1230')
    a.fill(box(2, 4, 92, 88, 18), a.down('#141A42', ('#1A2150', .3), ('#1D2558', .7), '#202960'))


@piece(160, 160, (72, 72, 72, 72))
def shadow(a):
    for i in range(9):
        a.fill(box(i * 4, i * 4, 160 - i * 8, 160 - i * 8, 60 - i * 4), '#070A20', .075)


# --- title ribbon: the band ends in two fox tails

@piece(440, 128, (150, 0, 150, 0))
def ribbon(a):
    tail = smooth((120, 44, 1), (84, 40), (52, 34), (28, 20), (10, 4, 1), (4, 34), (10, 66), (32, 94), (66, 109), (104, 106), (134, 88, 1))
    tip = smooth((-6, -6, 1), (30, 0, 1), (36, 24, 1), (27, 32, 1), (31, 44, 1), (18, 46, 1), (17, 60, 1), (-6, 62, 1))
    for mirror in (False, True):
        m = (lambda p: p.scale(-1, 1, 220, 0)) if mirror else (lambda p: p)

        def paint():
            a.fill(m(tip), '#FFF3DA')
            a.fill(m(smooth((140, 66, 1), (92, 74), (54, 62), (34, 50, 1), (50, 76), (84, 94), (140, 90, 1))), '#BF4A1C', .5)
        a.cut(m(tail), 'fox', inside=paint, shade=(4, 6) if mirror else (2, 6))
    band = box(66, 12, 308, 84, 14)
    a.fill(band.move(0, 7), '#2C0E08', .35)
    a.edge(band, PAPER['fox'][4])
    a.fill(band, '#BF4A1C')
    face = box(66, 12, 308, 78, 14)
    a.fill(face, a.down('#FFAE5C', ('#F7873A', .5), '#E8622A'))
    edge_light(a, face, '#FFE0AE')
    for y in (21, 81):
        a.line(Path(f'M80 {y} L360 {y}'), '#FFE9C4', 2.5, .85)


# --- buttons

BUTTONS = {
    'gold': ('#FFF6C2', '#FFE16B', '#FBB731', '#F39A1D', '#B65A12', '#6B2F0C', '#FFF4B8'),
    'blue': ('#C6D6FF', '#7C97EC', '#5B75D2', '#4A61BC', '#2C3C86', '#141B45', '#A9BCFA'),
    'red': ('#FFD0C4', '#FF8575', '#EE5550', '#DC3F49', '#96203C', '#4F0C28', '#FFB3A6'),
    'green': ('#E2FFC0', '#8FDC5A', '#5FBE42', '#47A53C', '#27702F', '#12401F', '#C2F39A'),
    'off': ('#A4ACCB', '#7D86AA', '#6A7398', '#5F688D', '#414A70', '#20274A', '#939CBE'),
}


def button(name):
    edge, top, middle, low, side, ink, thread = BUTTONS[name]

    def draw(a):
        a.fill(box(0, 0, 128, 104, 30), ink)
        a.fill(box(4, 4, 120, 96, 26), side)
        face = box(4, 4, 120, 87, 26)
        a.fill(face, a.down(top, (middle, .5), (low, 1)))
        with a.within(face):
            a.fill(box(4, 4, 120, 41, 0), '#FFFFFF', .13)
        edge_light(a, face, edge, 0, 3.5)
        a.add(f'<path d="{box(11.5, 12, 105, 71, 19)}" fill="none" stroke="{thread}" stroke-width="2" opacity=".55"/>')
    draw.__name__ = f'button_{name}'
    return piece(128, 104, (40, 44, 40, 48))(draw)


for name in BUTTONS:
    button(name)


@piece(96, 96)
def button_round(a):
    """Quiet on purpose: brass rims belong to the skills and the hero."""
    a.fill(oval(48, 50, 46, 45), INK)
    a.fill(oval(48, 46, 46), INK)
    a.fill(oval(48, 46, 43), a.down('#5E73CC', '#2F3D84'))
    a.fill(oval(48, 47, 39.5), a.down('#40509E', '#29346F'))


# --- tabs: the chosen one pricks up its ears

@piece(144, 120, (44, 40, 44, 24))
def tab(a):
    a.fill(box(0, 4, 144, 116, (18, 18, 0, 0)), INK)
    face = box(2, 7, 140, 113, (16, 16, 0, 0))
    a.fill(face, a.down('#34428A', ('#2A3572', .4), '#222B60'))
    edge_light(a, face, '#6377C8', 0, 2.5)


@piece(144, 148, (52, 52, 52, 24))
def tab_chosen(a):
    shape = smooth((3, 148, 1), (3, 44, 1), (3, 24), (9, 4, 1), (24, 11), (40, 25), (50, 27, 1), (94, 27, 1), (104, 25), (120, 11), (135, 4, 1),
                   (141, 24), (141, 44, 1), (141, 148, 1))
    a.edge(shape, '#4A230D', 3)
    a.fill(shape, a.down('#FFEFB0', ('#F0B548', .4), '#C98530'))
    inner = smooth((9, 150, 1), (9, 46, 1), (9, 30), (13, 13, 1), (25, 20), (39, 31), (50, 33, 1), (94, 33, 1), (105, 31), (119, 20), (131, 13, 1),
                   (135, 30), (135, 46, 1), (135, 150, 1))
    a.edge(inner, '#4A230D', 1.5)
    a.fill(inner, a.down('#7F9BF4', ('#5A74D6', .4), '#4458B4'))
    edge_light(a, inner, '#D3DFFF', 0, 3)


# --- item cells: tinted paper in a frame of the grade's colour

GRADES = {
    # light, top, bottom, dark, outline, paper in the middle, paper at the rim
    'c':   ('#F2ECE2', '#CFC5B8', '#9C9188', '#7A6E69', '#40352F', '#FBF3E2', '#DCCFBB'),
    'b':   ('#E4FB9C', '#97DA52', '#4FAB3E', '#32843F', '#17492F', '#F9FBDD', '#BFE38E'),
    'a':   ('#DDF6FF', '#6CC9FA', '#3392E8', '#2565BC', '#16356F', '#F1FBFF', '#A5DAF7'),
    's':   ('#F0DAFF', '#C08AF7', '#8F50DF', '#6431AE', '#361569', '#FBF2FF', '#BE8DF2'),
    'ss':  ('#FFFBD6', '#FFDD5E', '#F6A823', '#CC7616', '#6B2F0C', '#FFFCE8', '#FFC04A'),
    'sss': ('#FFE9C9', '#FF8E5E', '#EC3A60', '#A91F5C', '#560B33', '#FFF3DC', '#FF7A70'),
}


def cell(grade):
    light, top, low, dark, ink, middle, rim = GRADES[grade]

    def draw(a):
        outer = box(10, 10, 120, 120, 22)
        a.edge(outer, ink, 3)
        a.fill(outer, dark)
        frame = box(10, 10, 120, 117, 22)
        a.fill(frame, a.down(top, low))
        edge_light(a, frame, light, 2.5, 3)
        well = box(20, 20, 100, 98, 14)
        a.edge(well, ink, 2)
        a.fill(well, a.glow(middle, (middle, .25), rim, r=.72))
        with a.within(well):
            if len(grade) > 1 or grade == 's':
                shine = a.glow((middle, 0, .95), (middle, .45, .75), (middle, 1, .1), cx=70, cy=69, r=80, units=True)
                for i in range(10):
                    a.fill(Path('M70 69 L160 55 L160 83 Z').turn(i * 36 + 18, 70, 69), shine)
            a.fill(Path('M0 0 L140 0 L140 140 L0 140 Z') + well.move(3, 4), ink, .25, 'evenodd')
        ornament = {
            'a': [oval(19, 19, 4)],
            's': [corners((5, 5), (34, 8), (26, 17), (17, 26), (8, 34), r=4)],
            'ss': [corners((4, 4), (40, 7), (29, 16), (24, 24), (16, 29), (7, 40), r=4)],
            'sss': [smooth((3, 3, 1), (18, 9), (28, 6), (45, 4, 1), (37, 13), (29, 16), (24, 24), (16, 29), (13, 37), (4, 45, 1), (6, 28), (9, 18))],
        }.get(grade, [])
        for p in ornament:
            for q in four(p, 140, 140):
                a.edge(q, ink, 2.5)
                a.fill(q, a.down(light, top, low))
        if grade in ('ss', 'sss'):
            for q in four(corners((11, 16), (16, 11), (21, 16), (16, 21), r=1.5), 140, 140):
                a.cut(q, 'rose' if grade == 'ss' else 'gold', line=1.5, shade=None, light=(1, 1))
    draw.__name__ = f'cell_{grade}'
    return piece(140, 140, (48, 48, 48, 48))(draw)


for grade in GRADES:
    cell(grade)


@piece(140, 140, (48, 48, 48, 48))
def cell_empty(a):
    a.fill(box(10, 10, 120, 120, 22), '#0D1230')
    a.fill(box(12, 14, 116, 115, 20), a.down('#161D49', '#1E275C'))
    a.line(box(18, 19, 104, 103, 15), '#45559F', 2.5, .7)


@piece(140, 140, (48, 48, 48, 48))
def cell_chosen(a):
    """Lies on any cell."""
    a.add(f'<path d="{box(7, 7, 126, 126, 25)}" fill="none" stroke="#4A230D" stroke-width="9"/>')
    a.add(f'<path d="{box(7, 7, 126, 126, 25)}" fill="none" stroke="{a.down("#FFFDE0", "#FFD25A")}" stroke-width="5"/>')


@piece(100, 98)
def cell_shine(a):
    """A band of light that crosses the inside of an SSS cell every few seconds."""
    band = a.down(('#FFFFFF', 0, 0), ('#FFFFFF', .5, .85), ('#FFFFFF', 1, 0), x2=1, y2=0)
    a.fill(Path('M44 0 L84 0 L56 98 L16 98 Z'), band)


LETTERS = {  # middle lines on a field 20 wide and 26 high
    'c': ['M18.5 6.5 C16.5 3 13.5 1.5 10.5 1.5 C4.5 1.5 1.5 7 1.5 13 C1.5 19 4.5 24.5 10.5 24.5 C13.5 24.5 16.5 23 18.5 19.5'],
    'b': ['M3 1.5 L3 24.5 L10 24.5 C15 24.5 17.5 22 17.5 18.5 C17.5 15 15 12.5 10 12.5 L4 12.5', 'M3 1.5 L9.5 1.5 C13.5 1.5 16 3.5 16 7 C16 10.5 13.5 12.5 9.5 12.5'],
    'a': ['M1 24.5 L10 1.5 L19 24.5', 'M5 17.5 L15 17.5'],
    's': ['M17.5 6 C16 3 13.5 1.5 10 1.5 C5.5 1.5 2.5 3.8 2.5 7.3 C2.5 15.5 17.8 10.5 17.8 18.3 C17.8 22 14.8 24.5 10 24.5 C6 24.5 3.3 22.8 2 19.7'],
}


def grade_mark(grade):
    light, top, low, dark, ink, _, _ = GRADES[grade]
    n = len(grade)
    width = 24 + 19 * n + (6 if n > 1 else 4)

    def draw(a):
        plate = corners((4, 4), (width - 4, 4), (width - 4, 27), (width - 12, 37), (4, 37), r=7)
        a.edge(plate, ink, 3)
        a.fill(plate, a.down(top, low))
        edge_light(a, plate, light, 2, 2.5)
        for i, letter in enumerate(grade):
            strokes = [Path(d).scale(.8, .88).move((width - 19 * n) / 2 + 19 * i + .6 - (1 if n > 1 else 0), 9) for d in LETTERS[letter]]
            for p in strokes:
                a.line(p, ink, 9.5)
            for p in strokes:
                a.line(p, '#FFFFFF', 4.8)
    draw.__name__ = f'grade_{grade}'
    return piece(width, 41)(draw)


for grade in GRADES:
    grade_mark(grade)


# --- bars: a track, and a fill that the game cuts off at the right

@piece(64, 32, (16, 0, 16, 0))
def bar_track(a):
    a.fill(box(0, 0, 64, 32, 16), '#0B0F2A')
    a.fill(box(2.5, 2.5, 59, 27, 13.5), a.down('#10163A', '#2A356F'))


def bar(name, stops, light):
    def draw(a):
        shape = box(0, 0, 64, 22, 11)
        a.fill(shape, a.down(*stops))
        a.fill(box(7, 3.5, 50, 5, 2.5), light, .75)
    draw.__name__ = f'bar_{name}'
    return piece(64, 22, (12, 0, 12, 0))(draw)


bar('hp', ('#A8EE62', '#5FC63F', '#3A9A3C'), '#F0FFC0')
bar('experience', ('#FFE678', '#FBB731', '#E0851C'), '#FFFBD6')
bar('boss', ('#FF8E70', '#EE4350', '#B5244E'), '#FFD9C4')


@piece(240, 72, (76, 0, 48, 0))
def boss_track(a):
    spike = smooth((190, 14, 1), (212, 17), (235, 36, 1), (212, 55), (190, 58, 1))
    a.cut(spike, 'brass', line=3, shade=(0, 6), light=(0, 3))
    a.edge(box(38, 12, 176, 48, 16), '#4A230D', 3)
    a.fill(box(38, 12, 176, 48, 16), a.down('#FFE9A6', '#E2A03C', '#A8611F'))
    edge_light(a, box(38, 12, 176, 48, 16), '#FFF6D0', 0, 2.5)
    a.edge(box(43, 17.5, 166, 37, 12), '#4A230D', 1.5)
    a.fill(box(43, 17.5, 166, 37, 12), a.down('#0E1230', '#2A2050'))


@piece(112, 112)
def ring_track(a):
    """Lies on a skill's rim while it cools down; ring_fill grows over it from twelve o'clock."""
    a.add('<circle cx="56" cy="56" r="47.5" fill="none" stroke="#1B2048" stroke-width="7"/>')


@piece(112, 112)
def ring_fill(a):
    a.add(f'<circle cx="56" cy="56" r="47.5" fill="none" stroke="{a.down("#FFF6C2", "#FFC23D")}" stroke-width="6"/>')


# --- small things

@piece(64, 48, (24, 0, 24, 0))
def pill(a):
    a.fill(box(0, 0, 64, 48, 24), '#6E83D6', .6)
    a.fill(box(0, 0, 64, 46, 23), '#0B0F2A')
    a.fill(box(2.5, 2.5, 59, 42, 21), a.down('#141B45', '#222C62'))


@piece(32, 32, (15, 15, 15, 15))
def badge(a):
    a.fill(box(0, 0, 32, 32, 16), '#FFFFFF')
    a.fill(box(3, 3, 26, 26, 13), a.down('#FF7A68', '#E2304A'))
    a.fill(box(8, 5.5, 16, 6, 3), '#FFFFFF', .5)


@piece(64, 64)
def lock(a):
    a.add('<path d="M20 34 L20 22 C20 14 25 9 32 9 C39 9 44 14 44 22 L44 34" fill="none" stroke="#263068" stroke-width="14"/>')
    a.add(f'<path d="M20 34 L20 22 C20 14 25 9 32 9 C39 9 44 14 44 22 L44 34" fill="none" stroke="{a.down("#FFFFFF", "#A9C0E4")}" stroke-width="7"/>')
    a.cut(box(10, 28, 44, 31, 8), 'gold', line=3.5, shade=(3, 4), light=(2, 2.5))
    a.fill(oval(32, 41, 4.5), '#5A260A')
    a.fill(corners((30, 41), (34, 41), (36, 52), (28, 52), r=1.5), '#5A260A')


def mark(name, paper, shape):
    def draw(a):
        a.cut(shape, paper, line=4.5, shade=(2.5, 3), light=(2, 2.5))
    draw.__name__ = name
    return piece(64, 64)(draw)


cross = [(32, 22), (43, 11), (53, 21), (42, 32), (53, 43), (43, 53), (32, 42), (21, 53), (11, 43), (22, 32), (11, 21), (21, 11)]
mark('close', 'rose', corners(*cross, r=4))
mark('check', 'leaf', corners((8, 33), (18, 23), (27, 32), (47, 10), (57, 20), (28, 52), r=4))
mark('plus', 'leaf', corners((25, 10), (39, 10), (39, 25), (54, 25), (54, 39), (39, 39), (39, 54), (25, 54), (25, 39), (10, 39), (10, 25), (25, 25), r=4))


@piece(400, 80, (140, 0, 140, 0))
def toast(a):
    fade = lambda colour, alpha: a.down((colour, 0, 0), (colour, .35, alpha), (colour, .65, alpha), (colour, 1, 0), x2=1, y2=0)
    a.fill(box(0, 4, 400, 72), fade('#10163C', .94))
    for y in (4, 72.5):
        a.fill(box(0, y, 400, 3.5), fade('#F2BE58', 1))


@piece(160, 124, (64, 36, 36, 60))
def bubble(a):
    shape = Path('M26 3 L134 3 C148 3 157 12 157 26 L157 72 C157 86 148 95 134 95 L58 95 C52 106 42 116 26 121 C33 112 35 104 34 95 L26 95 C12 95 3 86 3 72 L3 26 C3 12 12 3 26 3 Z')
    a.edge(shape, '#6F4022', 2.5)
    a.fill(shape, a.down('#FFFFFF', ('#FFF6E0', .4), '#F6E2BA'))
    with a.within(shape):
        a.fill(shape + shape.move(-3, -4), '#DDB987', rule='evenodd')


@piece(96, 72, (28, 28, 28, 28))
def tooltip(a):
    a.fill(box(0, 0, 96, 72, 18), '#B8702A')
    a.fill(box(2.5, 2.5, 91, 67, 15.5), a.down('#2A3572', ('#1B2352', .4), '#161D47'))
    edge_light(a, box(2.5, 2.5, 91, 67, 15.5), '#5B6DBA', 0, 2)


@piece(36, 22)
def tooltip_arrow(a):
    a.fill(corners((0, 0, 0), (36, 0, 0), (18, 22, 5), r=4), '#B8702A')
    a.fill(corners((4, 0, 0), (32, 0, 0), (18, 17.5, 4), r=3), '#161D47')


# --- the hero's picture; his ears stand out of its frame

@piece(128, 128)
def portrait_frame(a):
    a.fill(oval(64, 71, 56), INK)
    a.fill(oval(64, 69, 56), '#4A230D')
    a.fill(oval(64, 69, 53.5), a.down('#FFE9A6', '#E2A03C', '#A8611F'))
    with a.within(oval(64, 69, 53.5)):
        a.fill(oval(64, 69, 53.5) + oval(64, 71.5, 53.5), '#FFF6D0', rule='evenodd')
    a.fill(oval(64, 69, 48), '#4A230D')
    a.fill(oval(64, 69, 46), a.glow('#FFF3B8', ('#A9DE7C', .45), '#3F9A5B', cx=.3, cy=.25, r=.85))


@piece(128, 128)
def portrait_fox(a):
    window = Path('M0 0 L128 0 L128 69 L110 69 C110 94.4 89.4 115 64 115 C38.6 115 18 94.4 18 69 L0 69 Z')
    with a.within(window), a.group(transform='translate(7.5 4) scale(.86)'):
        scarf = smooth((24, 140, 1), (28, 110), (64, 98), (102, 110), (108, 140, 1))
        a.cut(scarf, 'teal')
        for points in (((20, 62, 1), (16, 34), (25, 3, 1), (45, 20), (58, 40, 1)), ((76, 38, 1), (88, 19), (107, 3, 1), (112, 34), (105, 62, 1))):
            a.cut(smooth(*points), 'fox')
        a.fill(smooth((27, 56, 1), (24, 34), (28, 13, 1), (43, 28), (52, 44, 1)), '#5A2130')
        a.fill(smooth((87, 44, 1), (94, 28), (104, 13, 1), (107, 36), (102, 56, 1)), '#5A2130')
        a.fill(corners((25, 62), (25, 25), (32, 39), (35, 27), (40, 40), (46, 35), (52, 52), r=0), '#FFF1D8')
        a.fill(corners((84, 52), (89, 36), (94, 42), (99, 27), (102, 39), (107, 26), (104, 62), r=0), '#F3D9B4')
        head = smooth((66, 33), (92, 41), (106, 62), (119, 84, 1), (104, 86), (106, 95, 1), (88, 101), (72, 108), (54, 103), (30, 97, 1), (31, 88), (13, 86, 1),
                      (23, 62), (40, 41))
        a.shadow(head, scarf, 2, 7)
        a.cut(head, 'fox', shade=(5, 5), light=(3, 3), inside=lambda: a.fill(
            smooth((8, 88, 1), (26, 72), (44, 79), (60, 74), (70, 62, 1), (80, 74), (94, 78), (108, 72), (124, 86, 1), (110, 116, 1), (30, 116, 1)), '#FFF3DE'))
        a.cut(smooth((39, 43, 1), (53, 27), (74, 22), (97, 29, 1), (86, 32), (94, 40, 1), (80, 37), (71, 51, 1), (64, 41), (53, 37)), 'fox', line=3, shade=(2, 3), light=(2, 2))
        for x, rx in ((46, 11), (90, 10)):
            a.fill(oval(x, 68, rx + 1.5, 14), '#3A1420')
            a.fill(oval(x, 69.5, rx - .5, 11.5), '#FFFFFF')
            a.fill(oval(x + 2, 69, rx - 3.5, 10), a.down('#0F5A5C', '#5FD08E'))
            a.fill(oval(x + 2, 68, rx * .38, 6), '#1C0A18')
            a.fill(oval(x - 1.5, 63.5, 3.3, 4), '#FFFFFF')
        a.line(smooth((32, 52), (42, 47), (55, 54), closed=False), '#6A2414', 5)
        a.line(smooth((80, 54), (92, 46), (103, 50), closed=False), '#6A2414', 5)
        a.line(smooth((56, 93), (63, 96), (71, 91), (80, 97), (92, 90), closed=False), '#4A1A18', 3.5)
        a.fill(corners((82, 95), (88, 93), (86, 100), r=1), '#FFFFFF')
        a.cut(smooth((61, 81, 1), (71, 77), (81, 81, 1), (71, 90)), 'dark', line=1.5, shade=None, light=(1.5, 1.5))
        a.line(oval(20, 54, 4.5), '#74360F', 6)
        a.line(oval(20, 54, 4.5), '#FFD95A', 2.8)


# --- the fight

@piece(96, 96, (28, 28, 28, 28))
def strip(a):
    """A quiet plate over the fight: the field stays visible behind it."""
    a.fill(box(0, 0, 96, 96, 20), '#0B0F2A', .88)
    a.fill(box(2.5, 2.5, 91, 91, 17.5), a.down('#2C3877', ('#1E2759', .3), '#1A2250'), .92)
    edge_light(a, box(2.5, 2.5, 91, 91, 17.5), '#7F93E2', 0, 2, .8)


def tab_plate(a, top, bottom, light):
    """Round above and nearly square below, like the tab of a card file, so that it is not taken for a button."""
    a.fill(box(0, 0, 96, 72, (22, 22, 8, 8)), INK)
    face = box(3, 3, 90, 66, (19, 19, 5, 5))
    a.fill(face, a.down(top, bottom))
    edge_light(a, face, light, 0, 2.5)
    return face


@piece(96, 72, (26, 26, 26, 16))
def page_tab(a):
    tab_plate(a, '#2A3674', '#1B2352', '#5566B4')


@piece(96, 72, (26, 26, 26, 16))
def page_tab_chosen(a):
    with a.within(tab_plate(a, '#7C97EC', '#4A61BC', '#C6D6FF')):
        a.fill(box(0, 61, 96, 11, 0), '#4A230D')
        a.fill(box(0, 63, 96, 6, 0), a.down('#FFE9A6', '#E2A03C'))


@piece(96, 72, (24, 24, 24, 24))
def notice_alarm(a):
    """Laid over the plate of a notice that must not be missed."""
    a.fill(box(0, 0, 96, 72, 20), '#4F0C28')
    a.fill(box(3, 3, 90, 66, 17), a.down('#C9344A', '#8A1C3A'))
    a.line(box(3, 3, 90, 66, 17), '#FFB3A6', 2.5)


@piece(96, 96, (40, 40, 40, 40))
def guide_ring(a):
    """Lies 8 beyond the control at which the guide points."""
    for width, alpha in ((14, .18), (8, .35)):
        a.line(box(8, 8, 80, 80, 28), '#FFD75A', width, alpha)
    a.line(box(8, 8, 80, 80, 28), '#FFF3B8', 3.5)


@piece(96, 96)
def medallion(a):
    a.fill(oval(48, 48, 47), '#4A230D')
    a.fill(oval(48, 48, 44.5), a.down('#FFE9A6', ('#E2A03C', .5), '#A8611F'))
    a.fill(oval(48, 48, 39.5), '#4A230D')
    a.fill(oval(48, 48, 38), a.down('#1F285B', '#4A61BC'))


@piece(64, 64)
def knob(a):
    a.fill(oval(32, 32, 30), '#4A230D')
    a.fill(oval(32, 32, 27), '#C4935A')
    face = oval(32, 30, 26.5, 25)
    a.fill(face, a.down('#FFFDF4', '#F4DFB4'))
    a.line(oval(32, 30, 13), '#E2A03C', 4)


@piece(120, 120, (44, 44, 44, 44))
def strip_glow(a):
    """Lies 12 beyond a strip that wants to be tapped."""
    for grown, alpha in ((10, .16), (6, .3), (3, .5)):
        a.line(box(12, 12, 96, 96, 20), '#FFD75A', grown * 2, alpha)
    a.fill(box(12, 12, 96, 96, 20), a.down('#3D4DA0', '#232F75'))
    a.line(box(13, 13, 94, 94, 19), '#FFE88F', 4)


@piece(64, 32, (20, 0, 20, 0))
def wave_track(a):
    a.fill(box(0, 0, 64, 32, 16), '#0B0F2A', .8)
    a.fill(box(16, 13.5, 32, 5, 0), '#33417E')

SKILLS = {'violet': ('#A58BF2', '#6248C0', '#33277C'), 'fire': ('#FFB070', '#E0503C', '#7E1E3C'),
          'sky': ('#8FDCFF', '#2F7FDC', '#1B3A86'), 'leaf': ('#C2EE7A', '#3F9A4B', '#17514A')}


def skill(tone):
    def draw(a):
        a.fill(oval(56, 59, 53), INK)
        a.fill(oval(56, 56, 53), '#4A230D')
        a.fill(oval(56, 56, 50.5), a.down('#FFE9A6', '#E2A03C', '#A8611F'))
        edge_light(a, oval(56, 56, 50.5), '#FFF6D0', 0, 2.5)
        a.fill(oval(56, 56, 44.5), '#33150F')
        a.fill(oval(56, 56, 42.5), a.glow(SKILLS[tone][0], (SKILLS[tone][1], .5), SKILLS[tone][2], cx=.36, cy=.28, r=.8))
    draw.__name__ = f'skill_{tone}'
    return piece(112, 112)(draw)


for tone in SKILLS:
    skill(tone)


@piece(112, 112)
def skill_veil(a):
    a.fill(oval(56, 56, 43.5), '#0B0F2A', .58)


@piece(112, 112)
def auto_arrows(a):
    for t in (0, 180):
        turn = lambda p: p.turn(t - 12, 56, 56).scale(.9, .9, 56, 56)
        arc = turn(Path('M18.5 45 C23 29 37 17.5 55 17 C66 17 76 21 83.5 28'))
        head = turn(corners((74, 33), (93, 14), (95, 41), r=3))
        a.line(arc, '#0F1536', 15)
        a.edge(head, '#0F1536', 3.5)
        a.line(arc, '#FFD95A', 7.5)
        a.fill(head, '#FFD95A')


@piece(32, 32)
def wave_done(a):
    a.fill(oval(16, 17, 12), INK)
    a.fill(oval(16, 16, 12), '#4A230D')
    a.fill(oval(16, 16, 9.5), a.down('#FFF0A8', '#F5A623'))
    a.fill(oval(13.5, 12.5, 3.5, 2.5), '#FFFFFF', .8)


@piece(32, 32)
def wave_next(a):
    a.fill(oval(16, 16, 12), INK)
    a.fill(oval(16, 16, 8.5), '#33417E')


@piece(48, 48)
def wave_boss(a):
    """The last wave has ears."""
    shape = smooth((24, 13), (30, 11), (40, 3, 1), (42, 16), (42, 28), (36, 39), (24, 43), (12, 39), (6, 28), (6, 16), (8, 3, 1), (18, 11))
    a.cut(shape, 'rose', line=3.5, shade=(3, 4), light=(2, 2.5))
    for s in (-1, 1):
        a.fill(smooth((24 + 4 * s, 28, 1), (24 + 12 * s, 22, 1), (24 + 11 * s, 30), (24 + 6 * s, 31)), '#FFF3DA')


@piece(64, 64)
def fade(a):
    """Darkens the upper edge of the fight; turned round, the lower one."""
    a.fill(box(0, 0, 64, 64), a.down(('#0B0F2A', 0, .8), ('#0B0F2A', .35, .52), ('#0B0F2A', .7, .16), ('#0B0F2A', 1, 0)))


@piece(400, 400)
def rays(a):
    shine = {reach: a.glow(('#FFF3B0', 0, .95), ('#FFD25A', .5, .5), ('#FFB23A', 1, 0), cx=200, cy=200, r=reach, units=True) for reach in (198, 160)}
    for i in range(14):
        reach, wide = (198, 7) if i % 2 else (160, 5)
        side = reach * math.tan(math.radians(wide))
        ray = Path([('M', [(200, 200)]), ('L', [(200 + reach, 200 - side)]), ('L', [(200 + reach, 200 + side)]), ('Z', [])])
        a.fill(ray.turn(i * 360 / 14, 200, 200), shine[reach])
    a.fill(oval(200, 200, 150), a.glow(('#FFF3B0', 0, .8), ('#FFCF5A', .55, .3), ('#FFB23A', 1, 0)))


# --- the hero's page

@piece(672, 420)
def glade(a):
    """Where the fox shows himself: morning light, two ranges of hills, and a patch of sand to stand on."""
    whole = box(2, 2, 668, 416, 24)
    a.fill(whole, a.down('#7CC7C4', ('#CDEBC4', .34), ('#FFF4C4', .62), '#FFF4C4'))
    with a.within(whole):
        for colour, top, heights in (('#A5D3B4', 214, (10, -26, 4, 22, -8, -34, 0, 12)), ('#7FBE8E', 252, (-20, 2, 14, -6, 12, 0, -24, -6))):
            a.fill(smooth((-60, 420, 1), *((-40 + 108 * i, top + h) for i, h in enumerate(heights)), (740, 420, 1)), colour)
        meadow = smooth((-40, 440, 1), (-40, 300, 1), (150, 282), (340, 276), (540, 284), (712, 298, 1), (712, 440, 1))
        a.fill(meadow, a.down('#B4D868', ('#7DB650', .45), '#3F8748'))
        edge_light(a, meadow, '#E4F59C', dy=4)
        sand = smooth((176, 352), (222, 322), (330, 312), (446, 320), (498, 350), (452, 384), (336, 394), (220, 386))
        a.fill(sand.move(0, 5), '#5E9644')
        a.fill(sand, a.down('#FBEDC0', '#E6C98C'))
        for x, y, size in ((168, 338, 1), (506, 372, 1.1), (250, 300, .7), (430, 300, .8), (560, 396, 1.2), (84, 392, 1.2), (470, 404, 1)):
            for turn in (-125, -92, -58):
                a.fill(leaf(20 * size, 7 * size).turn(turn).move(x, y), '#4C9445')
        a.fill(oval(336, 190, 250, 210), a.glow(('#FFFBE0', 0, .7), ('#FFFBE0', 1, 0)))


@piece(96, 96, (36, 36, 36, 36))
def glade_frame(a):
    a.line(box(3, 3, 90, 90, 22), INK, 9)
    a.line(box(4, 4, 88, 88, 21), a.down('#FFE9A6', ('#E9AF49', .4), ('#C98530', .6), '#B8702A'), 3.5)
