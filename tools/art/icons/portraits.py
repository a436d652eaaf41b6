"""Costumes, monster cards and guardians show the very figures of the game, cut out of their drawings in content/figures."""
import json
import re
import xml.etree.ElementTree as ET
from copy import deepcopy

from art.lib.motifs import *
from art.icons.weapons import FAMILIES

BELOW_THE_CHEST = 'ground', 'leg', 'shin', 'foot', 'tail', 'weapon', 'hand'


def read(figure):
    """The visible pieces by their names, and what they refer to. Ids carry the drawing's name, so that two may be joined."""
    mark = re.sub(r'[^a-z]', '', figure.split('/')[-1])[0] + ('c' if 'costumes' in figure else '')
    text = output.read(f'figures/{figure}').replace(' xmlns="http://www.w3.org/2000/svg"', '')
    root = ET.fromstring(re.sub(r'(url\(#|Gradient id="|clipPath id=")', rf'\1{mark}_', text))
    pieces = {piece.get('id'): piece for piece in root.findall('g') if piece.get('display') != 'none'}
    return pieces, {one.get('id'): one for one in root.iter() if one.tag.endswith(('Gradient', 'clipPath'))}


def coarse(element):
    """At the size of an icon whole units of a figure are exact enough, as long as its paths name places and not steps."""
    element = deepcopy(element)
    for part in element.iter():
        part.text = part.tail = None
        if not re.search('[a-y]', part.get('d', 'a')):
            part.set('d', re.sub(r'-?\d*\.\d+', lambda number: f' {round(float(number[0]))}', part.get('d')))
            part.set('d', re.sub(r' +(-)|([A-Z]) +|( ) +', r'\1\2\3', part.get('d').replace(',', ' ')))
    return element


def paste(a, pieces, definitions, x, y, span, size):
    """The square of `span` around x, y of the figure, shown `size` large around 0,0."""
    text = ''.join(ET.tostring(coarse(piece), encoding='unicode') for piece in pieces)
    text = re.sub(r'<g id="[^>]*?(?: data-[a-z]+="[^"]*")+', '<g', text)
    left, top, side, _ = a.place(box(-size / 2, -size / 2, size, size)).frame()
    scale = side * GRAIN / span
    used = ''.join(ET.tostring(coarse(definitions[name]), encoding='unicode') for name in dict.fromkeys(re.findall(r'url\(#([^)]+)\)', text)))
    a.defs.append(used.replace(' />', '/>'))
    shift = f'{left * GRAIN - (x - span / 2) * scale:.1f} {top * GRAIN - (y - span / 2) * scale:.1f}'
    a.add(f'<g transform="matrix({scale:.3f} 0 0 {scale:.3f} {shift})">{text.replace(" />", "/>")}</g>')


def bust(pieces, without=()):
    return [piece for name, piece in pieces.items() if not name.startswith((*BELOW_THE_CHEST, *without))]


def costume(a, outfit=None, paper='teal'):
    pieces, definitions = read('hero/hero')
    if outfit:
        worn, more = read(f'hero/costumes/{outfit}')
        near_ear = pieces.pop('ear_front')
        pieces, definitions = {**pieces, **worn, 'ear_front': near_ear}, {**definitions, **more}
    a.claim(box(-58, -58, 116, 116))
    a.cut(oval(0, 7, 51), 'gold')
    a.cut(oval(0, 7, 45), paper, line=2.4, shade=None, light=None, inside=lambda: a.halo(0, 0, 50, tone(paper, EDGE), .6))
    with a.within(oval(0, 7, 45) + box(-70, -70, 140, 84)):
        paste(a, bust(pieces), definitions, 6, -420, 400, 116)


def costume_piece(a, outfit, paper):
    jigsaw = Path('M-46 -36 L-16 -36 C-28 -64 16 -64 4 -36 L36 -36 L36 -4 C64 -16 64 28 36 16 L36 48 L4 48 C14 26 -26 26 -16 48 L-46 48 Z')
    a.thick(jigsaw, 4, 4, paper)
    worn, definitions = read(f'hero/costumes/{outfit}')
    a.cut(jigsaw, paper, inside=lambda: a.halo(-5, 0, 50, tone(paper, EDGE)))
    with a.at(-5, 0):
        paste(a, [worn['hat']], definitions, 4, -516, 290, 84)


ELEMENT_OF = {row['piece_icon']: row['attribute'] for row in json.loads((output.CONTENT / 'tables' / 'SpecCostume.json').read_text())}
for family in FAMILIES:
    for number in range(6):
        name, outfit = f'Costume_{family}_{("S", "SS", "SSS")[number // 2]}_{number % 2 + 1:02}', f'{family.lower()}_{number + 1}'
        item(name, costume, outfit, ('wine', 'blue', 'plum')[ELEMENT_OF[f'UI_{name}_Piece'] - 1])
        item(f'{name}_Piece', costume_piece, outfit, ('violet', 'amber', 'rose')[number // 2])
item('Costume', costume)


def monster(figure, x, y, span, without=('arm',)):
    def draw(a):
        pieces, definitions = read(figure)
        paste(a, bust(pieces, without), definitions, x, y, span, 100)
    return draw


def scarecrow(a):
    a.cut(star(44, 24, 9, 1).move(0, 30), 'lemon')
    a.cut(twin('0,24 24,26! 46,60! 0,60!'), 'red')
    a.cut(oval(0, 0, 31, 29), 'paper')
    a.bead(-12, -2, 6, 'night')
    a.line('7,-7 18,3|18,-7 7,3|-14,14 0,18 15,12|-8,12 -9,20|1,14 1,22|9,11 11,18', tone('paper', INK), 2.8)
    a.cut(shape('-44,-10! -22,-24! -10,-46 14,-50! 22,-26! 44,-18! 0,-14'), 'wood')


def card(a, paper, draw, is_boss):
    with a.at(turn=-7):
        frame = 'gold' if is_boss else 'steel'
        a.thick(box(-46, -56, 92, 112, 10), 4, 3, frame)
        a.cut(box(-46, -56, 92, 112, 10), frame, shade=(3, 3))
        a.cut(box(-39, -49, 78, 96, 6), paper, line=2.4, shade=None, light=None,
              inside=lambda: (a.halo(0, -8, 52, tone(paper, EDGE)), draw(a)))
        a.put(gold_star, 0, 48, .24) if is_boss else a.jewel('0,40 9,49 0,58 -9,49', paper)


CARDS = {
    'leaf': (('mole', 110, -370, 540), ('hedgehog', 110, -330, 500), ('shrew', 110, -400, 540), ('mandrill', 150, -440, 520),
             ('sloth', 70, -380, 440)),
    'sky': (('hermit_crab', 100, -350, 500), ('sea_otter', 85, -400, 440), ('sandpiper', 140, -420, 460), ('pelican', 220, -540, 700),
            ('pan', 40, -430, 560)),
    'amber': (('meerkat', 100, -410, 520), ('porcupine', 90, -340, 480), ('jerboa', 70, -410, 520), ('armadillo', 250, -440, 560), None),
    'blue': (('marmot', 80, -380, 480), ('snow_monkey', 60, -410, 460), ('ermine', 80, -380, 440), ('white_owl', 110, -560, 600),
             ('gator', 230, -560, 680)),
}
for group, (paper, beasts) in enumerate(CARDS.items(), 1):
    for number, beast in enumerate(beasts, 1):
        item(f'MonsterCard_{group}_{number}', card, paper, monster(f'monsters/{beast[0]}', *beast[1:]) if beast else scarecrow, number > 3)


def guardian(a, paper, draw):
    a.cut(oval(0, 0, 56), 'gold')
    a.cut(oval(0, 0, 49), paper, line=2.4, shade=None, light=None, inside=lambda: (a.halo(0, 0, 52, tone(paper, EDGE), .6), draw(a)))


for name, paper, *view in (('PHOENIX', 'wine', 175, -750, 450), ('ICE_DRAGON', 'blue', 440, -820, 520), ('KIRIN', 'plum', 400, -810, 490)):
    item(f'Guardian_{name}', guardian, paper, monster(f'guardians/{name.lower()}', *view, without=('arm', 'wing')))
