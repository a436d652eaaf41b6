"""Signs for stats, effects, weapon families, elements and regions."""
from art.lib.motifs import *
from art.icons.themes import THEMES, Theme, no_wing, pinion, sheen
from art.icons.weapons import FAMILIES

COLOURS = {'Rapier': 'lemon', 'Hammer': 'amber', 'Gatling': 'red', 'Spear': 'leaf', 'Crossbow': 'sky', 'Shan': 'pink'}
PAPER['idle'] = '#D5DBF0', '#A3ABCC', '#7D86AA', '#5F688D', '#20274A'


def plain(family, paper=None):
    """A weapon that stands for its whole family."""
    colour = paper or COLOURS[family]
    is_steel = family in ('Rapier', 'Spear', 'Gatling')
    trim = paper or (colour if is_steel else 'steel' if family == 'Hammer' else 'gold')
    theme = Theme(paper or ('steel' if is_steel else colour), trim, paper or 'wood', colour, lambda a: a.bead(0, 0, 28, paper or 'rose'),
                  no_wing, sheen,
                  THEMES[3 if family == 'Spear' else 4].blade, grade=1, step=1)
    return lambda a: a.put(FAMILIES[family], 0, 0, .86, 0, theme)


def mastery(a, family):
    a.jewel([polar(52, i * 60) for i in range(6)], 'plum', .8)
    a.put(plain(family), 0, 0, .9)


for family in FAMILIES:
    item(f'Family_{family}', plain(family))
    item(f'Family_{family}_Off', plain(family, 'idle'))
    item(f'Point_Icon_MASTERY_{family.upper()}', mastery, family)
    item(f'Passive_{family}', rising, plain(family), paper='violet', is_round=True)

for (element, (_, mark)), grey in zip(ELEMENTS.items(), (FLAME, None, BOLT)):
    item(f'Attribute_{element}', mark)
    item(f'Attribute_{element}_Off', cut_as(grey, 'idle') if grey else flake, 'idle')


def rainbow(a):
    for radius, paper in ((46, 'rose'), (34, 'lemon'), (22, 'sky')):
        a.flat(arc(radius, -90, 90, *[12] * 7).move(0, 14), paper, 2.6)
    for _ in a.sides(34, 22, .48):
        cloud(a)


REGIONS = {'Forest': pine, 'Desert': cactus, 'Ocean': wave, 'SnowField': peak, 'Volcano': volcano, 'Sky': rainbow, 'Cave': crystals}
for region, mark in REGIONS.items():
    item(f'Region_{region}', mark)

sword, skull, gold, paw = map(borrowed, ('sword', 'skull', 'coin', 'paw'))


def with_sign(a, draw, sign, *args):
    a.put(draw, -6, -4)
    a.put(sign, 32, 28, .54, 0, *args)


def plus(a):
    a.cut(twin_poly('0,-46 16,-46 16,-16 46,-16 46,16 16,16 16,46', 6), 'leaf')


def critical_chance(a, paper='rose', darts=((0, 0),)):
    a.put(target, -6, 6, 1, 0, paper)
    for x, y in darts:
        with a.at(x - 6, y + 6, 1, 45):
            a.cut(twin('0,-42! 14,-56! 14,-78! 0,-66!'), 'lemon')
            a.rod('0,0 0,-64', 'wood', 6)


def critical_damage(a, paper='flame', count=1):
    a.put(burst, 0, 0, 1.1, 0, paper)
    for i in range(count):
        with a.at(flip=i == 1):
            a.borrow('sword', 0, 0, .82)


def horde(a):
    for x, y, size, paper in ((-30, -18, .6, 'violet'), (30, -18, .6, 'leaf'), (0, 16, .82, 'rose')):
        with a.at(x, y, size):
            for _ in a.sides():
                a.cut(shape('16,-30! 32,-38 36,-56! 48,-36 38,-12!'), 'cream')
            a.cut(twin('0,-38 34,-26 46,8 30,38 0,42'), paper)
            a.flat(both(shape('7,2! 31,-10! 29,8 16,11')), 'cream', 1.5)
            a.fill(both(oval(19, 3, 4.5)) + twin('0,21 16,20! 10,31 0,33'), tone(paper, INK))


def haste(a):
    a.rod('-56,-22 -18,-22|-44,-44 2,-44|-60,0 -40,0', 'ice', 6)
    a.borrow('sword', 8, 0, .9)


def fast_forward(a):
    for x in (-40, 2):
        a.thick(poly('-8,-44 50,0 -8,44', 10).move(x, 0), 0, 7, 'sky')
        a.cut(poly('-8,-44 50,0 -8,44', 10).move(x, 0), 'ice' if x > 0 else 'sky')


def boot(a, paper='wood'):
    leather = shape('-30,-46! 14,-46! 12,-6 24,10 50,20 54,40! -32,40! -34,16 -28,-8')
    a.cut(leather, paper)
    a.cut(poly('-35,36 56,36 56,48 -2,48 -8,44 -10,51 -35,51'), 'bark')
    a.cut(poly('-38,-52 22,-52 18,-24 -34,-24', 5), 'cream', on=leather)
    a.cut(box(-12, 2, 20, 20, 4) + box(-6, 8, 8, 8, 1), 'gold', hole=True)


def dodge(a):
    a.put(boot, 8, 4, .9, 12, 'teal')
    with a.at(-12, 4, .8, -4, flip=True):
        pinion('snow')(a)


def guardian(a):
    for _ in a.sides(8, 20, .84, -8):
        pinion('flame')(a)
    a.jewel('0,-34 22,4 0,46 -22,4', 'sky')


def reach(a):
    a.cut(oval(0, 0, 34) + oval(0, 0, 24), 'sky', hole=True)
    for _ in a.around(4, 45):
        a.put(cut_as(ARROW, 'gold'), 0, -48, .42)
    a.bead(0, 0, 11, 'rose')


def hits(a):
    for x in (-28, 0, 28):
        a.cut(taper('24,-52 8,-4 -24,50', 0, 20, 0).move(x, x * .2), 'flame' if x else 'lemon')


def stun(a):
    a.rod(SWIRL.scale(1.7, 1.1).move(4, 10), 'lilac', 8)
    a.put(gold_star, 36, -28, .46, 14)
    a.put(gold_star, -36, 30, .34, -10)


def lotus(a):
    a.cut(oval(0, 36, 50, 13), 'jade')
    for turn, paper in ((68, 'pink'), (36, 'blush'), (0, 'blush')):
        for _ in a.sides(0, 34, 1, turn):
            a.cut(twin('0,-76! 17,-50 16,-20 0,0!').scale(1, 1 - turn / 300), paper)


SIGNS = {
    'PowerRate': (rising, sword), 'Health': (heart,), 'HealthRate': (rising, heart), 'Regeneration': (with_sign, heart, plus),
    'Critical': (critical_chance,), 'CriticalDamage': (critical_damage,),
    'DoubleCritical': (critical_chance, 'violet', ((-13, -11), (11, 13))),
    'DoubleCriticalDamage': (critical_damage, 'violet', 2), 'Horde': (horde,), 'Boss': (with_sign, skull, burst), 'Gold': (rising, gold),
    'Speed': (haste,),
    'GameSpeed': (fast_forward,), 'Avoid': (dodge,), 'Skill': (book, 'violet', bolt), 'Guardian': (guardian,), 'Pet': (rising, paw),
    'Range': (reach,), 'Hits': (hits,),
    'Control': (stun,), 'Calm': (lotus,),
}
for name, (draw, *args) in SIGNS.items():
    item(f'Stat_{name}', draw, *args)


def rank(a, tails):
    """The fox's rank shows in his tails."""
    paper = ('copper', 'steel', 'jade', 'violet', 'gold', 'red')[tails - 1]
    with a.at(0, 14):
        for _ in a.around(tails, -(tails - 1) * 16 if tails > 1 else 36, 32):
            a.put(tail, 0, -42, .62, 0, 'fox' if tails < 5 else 'lemon')
    a.cut(SHIELD.scale(.8).move(0, 26), paper)
    a.put(crest, 0, 23, .52)


for tails in range(1, 7):
    item(f'FoxGrade_{tails}', rank, tails)
