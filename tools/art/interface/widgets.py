"""The marks of item cells and guides."""
import math
from art.lib.kit import Path, box, corners, oval
from art.interface.pieces import bar, mark, piece


bar('sky', ('#8FD8FF', '#3F9FF0', '#2565BC'), '#DDF6FF')
bar('violet', ('#D9A8FF', '#A463F0', '#6F38C0'), '#F0DAFF')
mark('mark_up', 'leaf', corners((32, 6), (58, 34), (43, 34), (43, 56), (21, 56), (21, 34), (6, 34), r=4))
mark('guide_arrow', 'gold', corners((32, 60), (58, 30), (43, 30), (45, 6), (32, 13), (19, 6), (21, 30), (6, 30), r=3.5))
mark('step_star', 'gold', corners(*[(32 + r * math.sin(i * math.pi / 5), 34 - r * math.cos(i * math.pi / 5))
                                    for i, r in enumerate([29, 15] * 5)], r=3))


@piece(64, 64)
def mark_merge(a):
    for y in (24, 3):
        chevron = corners((32, 3), (57, 24), (57, 37), (32, 21), (7, 37), (7, 24), r=3).move(0, y - 1)
        a.cut(chevron, 'violet', line=4, shade=(2, 2.5), light=(2, 2))


@piece(64, 64)
def worn(a):
    a.cut(oval(32, 31, 26), 'leaf', line=4.5, shade=(3, 4), light=(2, 2.5))
    for colour, width in (('#17492F', 14), ('#FFFFFF', 7)):
        a.line(corners((20, 32), (29, 41), (45, 22), (29, 41), r=.5), colour, width)


@piece(64, 64)
def mark_play(a):
    """A pause with a gift at its end lies behind this button."""
    a.cut(box(5, 10, 54, 43, 12), 'cream', line=4, shade=(2.5, 3), light=(2, 2))
    a.cut(corners((24, 19), (45, 31), (24, 44), r=3), 'fox', line=2.5, shade=None, light=(1.5, 1.5))


@piece(128, 128)
def clover_leaf(a):
    heart = Path('M64 121 C46 104 8 82 8 44 C8 22 22 9 39 9 C51 9 60 16 64 26 C68 16 77 9 89 9 C106 9 120 22 120 44 C120 82 82 104 64 121 Z')
    a.cut(heart, 'leaf', line=4.5, shade=(6, 7), light=(3, 3.5))
    a.line(Path('M64 112 L64 38 M64 92 C52 86 38 74 30 58 M64 92 C76 86 90 74 98 58'), '#2F8040', 3, .45)
