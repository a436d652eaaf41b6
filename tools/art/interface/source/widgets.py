"""The marks of item cells and guides: python3 widgets.py writes them into the game's content."""
import math
from pathlib import Path as Folder
import pieces
from paper import Path, box, corners, oval, smooth
from pieces import bar, mark, piece

KIT = set(pieces.ALL)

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
def worn_slot(a):
    a.cut(oval(32, 31, 26), 'leaf', line=4.5, shade=(3, 4), light=(2, 2.5))


@piece(64, 64)
def worn(a):
    a.cut(oval(32, 31, 26), 'leaf', line=4.5, shade=(3, 4), light=(2, 2.5))
    for colour, width in (('#17492F', 14), ('#FFFFFF', 7)):
        a.line(corners((20, 32), (29, 41), (45, 22), (29, 41), r=.5), colour, width)


if __name__ == '__main__':
    for name in pieces.ALL.keys() - KIT:
        pieces.ALL[name]().save(Folder(__file__).resolve().parents[4] / 'content/art/interface/pieces')
