"""The league's tiers, each a shield bound with the belt that it is named after, and the dragon's head for the raid's screens."""
from art.icons.goods import PAW, SHIELD, pinion
from art.icons.portraits import monster
from art.lib.motifs import *

TIERS = (('06_Beginner', 'stone', 'snow'), ('05_Rookie', 'moss', 'straw'), ('04_Senior', 'teal', 'wood'), ('03_Veteran', 'blue', 'steel'),
         ('02_Master', 'violet', 'gold'), ('01_Legend', 'night', 'red'))


def emblem(a, height, field, belt):
    if height >= 3:
        for _ in a.sides(20, 12, .5 + height * .06, -14):
            pinion('gold' if height > 3 else 'snow')(a)
    if height >= 5:
        a.put(crown, 0, -50, .5)
    a.cut(SHIELD.scale(.86), 'gold' if height > 3 else belt)
    a.cut(SHIELD.scale(.68), field, line=2, shade=None, light=None)
    a.put(cut_as(PAW, 'gold' if height > 3 else 'cream'), 0, -14, .32)
    for _ in a.sides():
        a.cut(poly('0,12 12,10 34,48 18,54', 2), belt)
    a.cut(poly('-42,4 0,8 42,4 40,20 0,24 -40,20', 2), belt)
    a.cut(box(-10, 4, 20, 23, 6), belt)


for number, (name, *papers) in enumerate(TIERS):
    item(f'MartialArts_Tire_Mark_{name}', emblem, number, *papers)


def dragon_head(a, element='fire'):
    face = monster(f'monsters/raid_dragon_{element}', 170, -850, 700, without=('arm', 'wing', 'torso'))
    a.cut(oval(0, 0, 56), 'gold')
    a.cut(oval(0, 0, 49), 'night', line=2.4, shade=None, light=None, inside=lambda: face(a))


register('headers/dragon', dragon_head, is_round=True)
for element in ('ice', 'lightning'):
    register(f'headers/dragon_{element}', dragon_head, element, is_round=True)


def tier_down(a):
    a.put(arrow, 0, 0, 1, 180, 'red')


register('headers/tier_down', tier_down)
