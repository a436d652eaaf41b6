"""Writes the icons into content/art: python3 build.py [parts of names]"""
import sys
from pathlib import Path as File

import armour, banners, currencies, goods, marks, menus, pets, portraits, skills, treasures, weapons  # noqa: E401, F401
from pen import ALL

ART = File(__file__).resolve().parents[3] / 'content' / 'art'

for place, draw in ALL.items():
    if len(sys.argv) == 1 or any(word in place for word in sys.argv[1:]):
        target = ART / f'{place}.svg'
        target.parent.mkdir(exist_ok=True)
        target.write_text(draw())
