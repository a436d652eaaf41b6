"""Other foxes: the hero's pieces in other fur and cloth."""
from art.hero import costumes
from art.hero.costumes import CLOTHS, HATS, ball, cut, gem
from art.lib import puppet
from art.lib.puppet import *

ALL = ('ground', 'tail1', 'tail2', 'tail3', 'cloak', 'arm_back', 'shin_back', 'leg_back', 'shin_front', 'leg_front', 'torso', 'hand_front', 'arm_front', 'scarf', 'ear_back', 'head',
       'eye_open', 'eye_closed', 'eye_hurt', 'brows', 'mouth_idle', 'mouth_shout', 'mouth_hurt', 'weapon', 'ear_front')


def beard(D, c, t):
    """three locks below the chin, brows that have seen everything, a star on the forehead"""
    cut(D, [(48, 84, 'c'), (76, 90), (112, 74, 'c'), (114, 104), (100, 136), (104, 158, 'c'), (88, 152), (78, 196), (52, 226, 'c'), (56, 190), (38, 196, 'c'), (48, 150), (34, 146, 'c'), (44, 116)], c, (40, 80, 80, 220))
    D.line(sm([(66, 100), (70, 140), (62, 190)], closed=False), c['dk'], 3, opacity=.6)
    D.line(sm([(92, 96), (90, 120), (82, 146)], closed=False), c['dk'], 3, opacity=.6)
    cut(D, [(-26, -40), (-4, -58), (30, -58), (46, -42), (16, -44), (-8, -34), (-34, 2, 'c'), (-46, -20)], c, (-40, -60, 40, 0))
    cut(D, [(64, -46), (84, -60), (104, -48), (124, -16, 'c'), (118, -42), (100, -44), (82, -48)], c, (60, -60, 120, -20))
    gem(D, 52, -84, 15, t)


def bobble(D, c, t):
    """far too large, knitted by somebody who loves him"""
    cut(D, [(-96, -52), (-92, -110), (-30, -158), (44, -154), (96, -104), (104, -44), (10, -76)], c, (-90, -160, 90, -40))
    for x in (-50, -14, 24, 60): D.line(sm([(x, -74), (x * .9, -110), (x * .6 + 4, -146)], closed=False), c['dk'], 3.4, opacity=.55)
    cut(D, [(-108, -38), (-104, -70), (6, -96), (110, -62), (114, -30), (8, -62)], t, (-100, -90, 100, -30))
    ball(D, 10, -176, 34, t)


# name: fur, tips, then as for costumes; what lies on the head, and behind which piece
KIN = dict(
    initium=('snow', ('sky', 'night', 'sun', 'sky', 'silver', 'sun', 'linen'), (beard, 'snow', 'sun'), None),
    little_fox=(None, ('mint', 'red', 'snow', 'tan', 'leather', 'brass', 'linen'), (bobble, 'red', 'linen'), 'ear_front'),
)


def fox(name, fur, cloths, worn, before):
    keep = dict(puppet.FOX)
    if fur: puppet.FOX.update(CLOTHS[fur])
    try: text = costumes.dressed(cloths)
    finally: puppet.FOX.update(keep)
    shape, c, t = worn
    D = Doc(R(-4, 0, -148) @ T(18, -402) @ R(-1) @ S(.97))
    D.pre = 'h'
    D.open('worn', 'head', (8, -80))
    shape(D, CLOTHS[c], CLOTHS[t])
    D.close()
    root = costumes.extract(text, ALL, D.svg((-360, -640, 820, 680)))
    if before:
        groups = {child.get('id'): child for child in root}
        root.remove(groups['worn'])
        root.insert(list(root).index(groups[before]), groups['worn'])
    costumes.save(name, root)


def build():
    for name, row in KIN.items(): fox(name, *row)
