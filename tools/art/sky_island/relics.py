"""The hall in which relics are shown."""
from art.sky_island.props import *


def hall(a):
    wide, tall = a.shown
    a.fill(box(0, 0, wide, tall), a.down(tone('plum', SHADE), tone('plum', BOTTOM)))
    with a.at(wide / 2):
        for _ in a.sides():
            a.cut(arch(196, 230, 96, 170), 'dark', light=False, shade=(-8, -8))
        a.put(crown, -196, 176, .52)
        a.put(bell, 196, 168, .54)
        for x in (-196, 196):
            a.cut(box(x - 32, 196, 64, 34, 4), 'lilac')
        a.cut(arch(0, 240, 232, 228), 'gold')
        a.cut(arch(0, 240, 212, 218), 'teal', light=False, shade=(-8, -8), inside=lambda: a.halo(0, 130, 130, '#D6FFE6', .8))
        a.fill(box(-wide / 2, 228, wide, tall), a.down(tone('lilac', SHADE), tone('lilac', TOP)))
        a.line('|'.join(f'{i * 56},228 {i * 92},{tall}' for i in range(-6, 7)) + f'|-320,250 320,250', tone('lilac', INK), 2, .35)
        for _ in a.sides():
            pillar(a, 132, -10, 238, 'marble', 26)
            pillar(a, 286, -10, 254, 'marble', 40)
        a.pool(0, 274, 130, 20, tone('plum', INK), .7)
        a.cut(twin('0,222! 72,222! 58,242 60,258 82,272! 0,280'), 'marble', shade=(12, 4))
        a.cut(twin('0,204 66,207 88,220 70,233 0,238'), 'wine')


def niche(a, paper):
    a.cut(arch(74, 176, 138, 170), 'brass', line=3)
    a.cut(arch(74, 172, 126, 160), paper, line=2, light=False, shade=(-6, -7), inside=lambda: a.halo(74, 100, 70, tone(paper, TOP), .8))
    a.cut(box(3, 166, 142, 16, 5), 'wood', line=2.6)


PICTURES = {'hall': (hall, 616, 290), 'niche_teal': (niche, 148, 186, 'teal'), 'niche_plum': (niche, 148, 186, 'plum')}


def build():
    publish('relics', PICTURES)
