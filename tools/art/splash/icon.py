"""Draws the program's icon: content/art/splash/icon.svg."""

from art.interface import pieces
from art.lib import output
from art.lib.kit import Art, Path, box


def icon(a):
    a.fill(box(2, 3, 124, 124, 30), '#2c1230')
    a.fill(box(2, 1, 124, 122, 30), a.down('#FFF3B8', '#F0B545', '#A8611F'))
    a.fill(box(7, 6, 114, 112, 25), '#4A230D')
    face = box(9, 8, 110, 108, 23)
    a.fill(face, a.glow('#C9F6E0', ('#5FB9D9', .4), ('#3A6AC4', .72), '#27307E', cx=.4, cy=.3, r=.85))
    with a.within(face):
        for k in range(10):
            a.fill(Path('M64 70 L58 -40 L70 -40 Z').turn(k * 36 + 14, 64, 70), '#FFFFFF', .13)
        with a.group(transform='translate(0 12) scale(1)'):
            pieces.portrait_fox(a)


def build():
    art = Art('icon', 128, 128)
    icon(art)
    output.write('art/splash/icon', art.text())
