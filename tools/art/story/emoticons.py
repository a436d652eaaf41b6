"""What actors show in place of words."""
from art.lib.motifs import *


def emoticon(draw):
    item(f'Ingame_Emoticon_{draw.__name__.capitalize()}', draw)
    return draw


@emoticon
def surprise(a):
    a.cut(poly('-17,-52 17,-52 8,16 -8,16', 6), 'flame')
    a.bead(0, 40, 13, 'flame')


@emoticon
def question(a):
    a.cut(taper('-26,-24 -16,-44 8,-48 25,-30 16,-10 0,2 -1,16', 13, 17, 19, 19, 17, 16, 15), 'sky')
    a.bead(0, 42, 12, 'sky')


@emoticon
def sleep(a):
    for x, y, size in ((-30, 30, .5), (-2, 6, .7), (30, -28, 1)):
        with a.at(x, y, size, -10):
            a.cut(poly('-24,-26 24,-26 24,-13 -4,13 24,13 24,26 -24,26 -24,13 4,-13 -24,-13'), 'ice')


@emoticon
def song(a):
    a.cut(poly('-22,-38 40,-52 40,26 30,26 30,-26 -12,-17 -12,36 -22,36'), 'gold')
    a.bead(-30, 36, 18, 'gold')
    a.bead(22, 26, 18, 'gold')


@emoticon
def sweat(a):
    a.put(drop, -12, 8, .9, -12)
    a.put(drop, 34, -26, .45, 20)


@emoticon
def anger(a):
    for _ in a.around(4, 10):
        a.cut(taper('12,-46 15,-20 22,-14 46,-12', 11, 15, 15, 11), 'rose')


@emoticon
def love(a):
    heart(a)


@emoticon
def money(a):
    coin(a)


@emoticon
def page(a):
    with a.at(turn=8):
        a.cut(poly('-32,-46 38,-46 38,46 -34,46 -26,30 -36,16 -26,0 -36,-14 -26,-30', 2), 'cream')
    a.put(gold_star, 4, 0, .42)
