"""Pieces of the battle overlay and the lobby."""
from art.lib.kit import Path, box, corners, oval, smooth
from art.interface.pieces import INK, piece

BRASS = ('#FFE9A6', '#E2A03C', '#A8611F')


def hoop(a, cx, cy, outer, inner):
    """A brass ring with nothing inside."""
    for colour, grow in (('#4A230D', 0), (a.down(*BRASS), -2.5)):
        a.fill(oval(cx, cy, outer + grow) + oval(cx, cy, inner - grow * .8), colour, rule='evenodd')


@piece(128, 128)
def portrait_rim(a):
    """The lower half of the portrait's frame, to lie over a figure that looks out of it."""
    with a.within(box(0, 72, 128, 56)):
        hoop(a, 64, 69, 56, 46)


@piece(96, 96)
def boss_window(a):
    """Lies over a face that is cut off square, 70 wide."""
    a.fill(box(4, 4, 88, 90, 26) + box(15, 15, 66, 66, 16), INK, rule='evenodd')
    a.fill(box(4, 4, 88, 88, 26) + box(15, 15, 66, 66, 16), '#4A230D', rule='evenodd')
    a.fill(box(6.5, 6.5, 83, 83, 24) + box(13, 13, 70, 70, 18), a.down(*BRASS), rule='evenodd')


@piece(96, 96)
def boss_window_back(a):
    a.fill(box(12, 12, 72, 72, 18), a.glow('#F0707A', ('#A82850', .5), '#4A1240', cx=.4, cy=.3, r=.8))


def band(name, stops, streak):
    def draw(a):
        # It is shown tilted: the clear margin keeps its edges smooth.
        a.fill(box(0, 1.5, 400, 157), INK)
        a.fill(box(0, 3, 400, 154), a.down(*BRASS, '#FFE9A6', '#A8611F'))
        a.fill(box(0, 6, 400, 148), '#33150F')
        a.fill(box(0, 7.5, 400, 145), a.down(*stops, x2=1, y2=0))
        for x, y, length in ((10, 22, 150), (210, 34, 170), (-30, 58, 120), (250, 92, 190), (40, 116, 130), (190, 138, 160)):
            with a.within(box(0, 8, 400, 144)):
                a.fill(smooth((x, y, 1), (x + length * .6, y - 2.2), (x + length, y, 1), (x + length * .6, y + 2.2)), streak, .22)
    draw.__name__ = name
    piece(400, 160)(draw)


band('band_boss', ('#2A0E38', ('#5E1440', .45), '#D23F4E'), '#FFB9A0')
band('band_hero', ('#3FA6D8', ('#25489C', .5), '#161C52'), '#DDF6FF')


@piece(48, 48)
def wave_flag(a):
    """Five stages that end without a boss."""
    a.cut(box(11, 6, 5, 37, 2), 'wood', line=3, shade=(2, 0), light=None)
    a.cut(smooth((16, 8, 1), (28, 7), (43, 11, 1), (36, 18, 1), (43, 26, 1), (28, 24), (16, 26, 1)), 'leaf', line=3, shade=(2, 3), light=(1.5, 2))


@piece(64, 64)
def pin_arrow(a):
    a.cut(corners((32, 7), (56, 44), (32, 36), (8, 44), r=4), 'gold', shade=(3, 4))


@piece(24, 24)
def map_dot(a):
    a.cut(oval(12, 12, 8), 'rose', line=3, shade=(2, 2), light=(1.5, 1.5))


def arch(x, top, width, bottom):
    r = width / 2
    return Path(f'M{x} {bottom} L{x} {top + r} C{x} {top + r * .45} {x + r * .45} {top} {x + r} {top} '
                f'C{x + r * 1.55} {top} {x + width} {top + r * .45} {x + width} {top + r} L{x + width} {bottom} Z')


@piece(400, 360)
def door(a):
    """Boarded up, with the carpenter's things still about."""
    a.fill(oval(200, 190, 200, 170), a.glow(('#FFD98A', 0, .3), ('#FFD98A', 1, 0)))
    a.fill(oval(200, 334, 170, 16), INK, .45)
    a.cut(arch(78, 22, 244, 326), 'iron')
    for turn in range(-90, 91, 30):
        a.line(Path('M200 24 L200 50').turn(turn, 200, 144), '#46548A', 3)
    for y in (190, 236, 282):
        a.line(Path(f'M80 {y} L106 {y} M294 {y} L320 {y}'), '#46548A', 3)

    def planks():
        for x in (143, 181, 219, 257):
            a.line(Path(f'M{x} 40 L{x} 330'), '#56291A', 3)
        a.beyond(arch(112, 60, 190, 340), '#1B1030', .3)
    a.cut(arch(106, 50, 188, 326), 'bark', inside=planks, light=None)
    a.cut(oval(200, 112, 24), 'brass')
    a.fill(oval(200, 112, 17), a.glow('#FFFBE0', '#FFC94A'))
    a.line(Path('M200 95 L200 129 M183 112 L217 112'), '#5E2C10', 3.5)
    for turn, y in ((-13, 196), (9, 262)):
        board = box(88, y - 18, 224, 36, 5).turn(turn, 200, y)
        a.shadow(board, arch(78, 22, 244, 326), 3, 7)
        a.cut(board, 'wood')
        a.line(Path(f'M130 {y - 5} L186 {y - 5} M206 {y + 6} L268 {y + 6}').turn(turn, 200, y), '#A55C30', 2.5)
        for x in (104, 296):
            a.cut(oval(x, y, 4).turn(turn, 200, y), 'steel', line=2, shade=(1, 1), light=None)
    a.cut(box(62, 320, 276, 18, 7), 'iron')
    for x, y, turn in ((84, 150, -150), (80, 122, 170), (90, 98, -130), (102, 72, -165), (118, 52, -105), (92, 118, -40), (108, 78, -20),
                       (140, 36, -140), (146, 36, -30), (66, 326, -130), (72, 326, -80), (60, 330, -170)):
        a.cut(smooth((0, 0, 1), (14, -10), (34, 0, 1), (14, 10)).turn(turn).move(x, y), 'leaf', line=3, shade=(2, 3), light=(1.5, 1.5))
    a.cut(box(336, 250, 11, 86, 5).turn(-16, 342, 336), 'wood', line=3.5, shade=(3, 0))
    a.cut(box(316, 236, 52, 28, 6).turn(-16, 342, 336), 'steel', line=3.5)
