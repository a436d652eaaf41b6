"""The coloured props that pet skills throw. Effects show them with the colour white."""
from art.lib.motifs import *


def bubble(a):
    a.fill(oval(0, 0, 50), a.glow(('#CFF6FF', .5, .15), ('#7FD6F4', 1, .75)))
    a.line(oval(0, 0, 50), '#2F7FD6', 5)
    a.line('-34,-12 -26,-27 -12,-35', '#FFFFFF', 8)
    a.line('33,16 26,27 18,33', '#FFFFFF', 4, .7)


def snowball(a):
    a.cut(rosette(46, 11, .16), 'snow', shade=(12, 13), inside=lambda: a.line('-22,6 -12,12|10,-20 20,-14|4,22 14,20', tone('snow', SHADE), 4))


def ice_patch(a):
    a.cut(poly('-54,-12 -30,-44 10,-52 46,-32 56,8 34,44 -6,54 -42,36', 12), 'ice', shade=False,
          inside=lambda: a.line('-34,14 8,-32|-16,30 30,-20|14,34 34,12', '#FFFFFF', 7, .85))


def rainbow(a):
    for i, paper in enumerate(('red', 'amber', 'lemon', 'leaf', 'sky', 'violet')):
        a.fill(arc(60 - 6 * i, -90, 90, *[6.6] * 9), tone(paper, TOP))


def pot_of_gold(a):
    for x, y in ((-24, -26), (24, -26), (-9, -38), (11, -36), (0, -24)):
        a.cut(oval(x, y, 15, 12), 'gold')
    for _ in a.sides(26, 44):
        a.cut(box(-8, -8, 16, 18, 6), 'basalt')
    a.cut(twin('0,-18! 38,-18! 50,12 34,42 0,48'), 'basalt', shade=(8, 8))
    a.rod('-42,-18 0,-12 42,-18', 'iron', 10)
    a.put(crest, 0, 18, .36, 0, 'gold')


def straw_hat(a):
    a.cut(oval(0, 14, 54, 16), 'straw')
    a.cut(twin('0,-28 22,-20 28,12! 0,18'), 'straw', inside=lambda: a.line('-30,6 0,11 30,6', tone('red', TOP), 9))


def build():
    props = {
        'acorn': acorn, 'cactus': cactus, 'sun': sun, 'bubble': bubble, 'snowball': snowball, 'ice_patch': ice_patch,
        'rain_cloud': lambda a: cloud(a, 'iron'), 'rainbow': rainbow, 'gold_pot': pot_of_gold, 'straw_hat': straw_hat,
        'gold_coin': coin, 'pine': pine,
    }
    for name, draw in props.items():
        output.write(f'art/effects/{name}', render(draw))
