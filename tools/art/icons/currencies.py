"""What is earned and spent: currencies, tickets and points."""
from art.lib.motifs import *


def currency(name, draw=None, *args):
    if draw:
        return item(f'Currency_Icon_{name}', draw, *args)
    return named(f'Currency_Icon_{name}')


CLOVER = Path([step for i in range(4) for step in HEART.move(0, -48).scale(.5).turn(45 + i * 90).steps])
WING = shape('-40,40! -34,0 -8,-32 50,-48! 36,-24 42,-4! 22,-2 20,20! 2,14 -8,36! -22,26')
for name, paper, mark in (('FREE_COIN', 'leaf', CLOVER), ('MARTIALARTS_COIN', 'copper', PAW), ('DREAM_GOLD', 'lilac', MOON),
                          ('DREAM_SUMMON_COIN', 'pink', star(54, 26)), ('GUILD_COIN', 'sky', SHIELD), ('RAID_COIN', 'red', WING)):
    currency(name, coin, paper, mark)


@currency('MEDITATION_TRAIN_STONE')
def calm_pebbles(a):
    a.cut(shape('-52,34 -30,12 24,10 52,30 34,52 -28,53'), 'teal')
    a.cut(shape('-38,0 -20,-18 22,-20 40,-2 22,16 -20,17'), 'jade')
    a.cut(shape('-24,-30 -8,-46 16,-44 25,-28 8,-16 -12,-17'), 'snow')
    a.put(leaf, 30, -46, .28, 55)


@currency('FOX_ORB_STONE')
def moon_drop(a):
    drop(a, 'violet')
    a.put(moon, 3, 16, .42)
    a.glint(34, -30, 12, 'lilac')


@currency('CARD_STONE')
def card_stone(a):
    with a.at(turn=12):
        a.jewel('-24,-52 24,-52 40,-36 40,36 24,52 -24,52 -40,36 -40,-36', 'blue', .68)
        a.carve(star(23, 11), 'gold')


@currency('SMELT_STONE')
def ore(a):
    a.jewel('-52,10 -34,-30 6,-44 42,-24 54,18 28,44 -28,44', 'stone', .55)
    a.line('-34,14 -14,4! -4,20! 18,12! 30,28|-14,4 -8,-18', '#FF8A2C', 5)
    a.put(crystals, 16, -24, .66, 20, 'flame')


@currency('DREAM_TREE_COIN')
def dream_seed(a):
    a.put(leaf, -17, -40, .36, -55, 'jade')
    a.put(leaf, 20, -44, .44, 50, 'jade')
    a.cut(twin('0,-28! 24,-10 36,20 22,46 0,54'), 'lilac', shade=(7, 6))
    a.put(gold_star, 0, 18, .42, 0, 'pink')


@currency('SKILL_SCROLL_ALL')
def skill_scroll(a):
    with a.at(turn=-38):
        a.rod('-62,0 62,0', 'gold', 12)
        a.cut(box(-50, -23, 100, 46, 9), 'paper', shade=(0, 10), inside=lambda: a.line('-41,-24 -41,24|41,-24 41,24', tone('blue', TOP), 9))
        a.cut(box(-10, -25, 20, 50, 3), 'blue')
    a.cut(poly('-2,8 16,4 34,42 22,39 16,50', 1), 'blue')
    a.cut(rosette(19, 9, .35), 'gold')
    a.put(bolt, 0, 0, .26, 0, 'sky')


def charm(a, paper, mark):
    a.rod('0,-34 -14,-50 0,-60 14,-50 0,-34', 'rose', 5)
    a.cut(twin_poly('0,-42 18,-42 36,-22 36,54', 8), paper,
          inside=lambda: a.line(twin_poly('0,-33 14,-33 27,-18 27,45', 5), tone('gold', TOP), 3))
    a.bead(0, -34, 7, 'gold')
    a.put(mark, 0, 12, .5)


def thread(a, paper, mark):
    with a.at(-8, 0, 1, -14):
        a.cut(oval(0, 40, 40, 14), 'wood')
        a.cut(twin('0,-36! 30,-36! 33,0 30,34! 0,42'), paper, shade=(9, 0),
              inside=lambda: a.line('|'.join(f'-34,{y} 0,{y + 8} 34,{y - 2}' for y in range(-22, 30, 12)), tone(paper, SHADE), 2.5))
        a.cut(oval(0, -38, 40, 14), 'wood')
        a.fill(oval(0, -39, 10, 4), tone('wood', INK))
    a.put(mark, 32, 26, .56)


def elixir(a, paper, mark):
    flask(a, paper, level=-6)
    a.put(mark, 2, 20, .44)


for number, (guardian, (element, (paper, mark))) in enumerate(zip(('PHOENIX', 'ICE_DRAGON', 'KIRIN'), ELEMENTS.items()), 1):
    deep = {'FIRE': 'wine', 'ICE': 'blue', 'LIGHTNING': 'plum'}[element]
    currency(f'SOUVENIR_ENCHANT_COIN_{number}', charm, deep, mark)
    currency(f'ATTRIBUTE_STONE_{element}', thread, paper, mark)
    currency(f'ELIXIR_{guardian}', elixir, deep, mark)
    currency(f'DUNGEON_TICKET_ATTRIBUTE_{element}', ticket, deep, mark)
    item(f'Dream_Pass_Icon_{element[0]}', medal, deep, mark, ribbon='lilac')

currency('COSTUME_SUMMON_TICKET', ticket, 'pink', tunic, 'cream')
currency('DUNGEON_TICKET_GOLD', lambda a: a.put(key, 0, 0, 1, -42))
currency('DUNGEON_TICKET_GEM', lantern, 'iron', 'pink')
currency('DUNGEON_TICKET_SKILL', ticket, 'sky', book, 'wine', gold_star)
currency('DUNGEON_TICKET_MONSTER_CARD', ticket, 'fox', borrowed('skull'))
currency('GUARDIAN_FRAGMENT_PHOENIX', lambda a: a.put(feather, 0, 0, 1, 32))
currency('GUARDIAN_FRAGMENT_KIRIN', pouch, 'plum', bolt)
currency('EVENT_CURRENCY_1', lambda a: a.put(shell, 0, 0, 1, 12))


@currency('DUNGEON_TICKET_NECKLACE')
def boarding_rope(a):
    for x, y in ((-22, 28), (-16, 22)):
        a.rod(oval(x, y, 29, 24), 'straw', 8)
    with a.at(14, -14, 1, 40):
        a.cut(twin('0,-50! 22,-44 38,-24 38,0! 22,-12! 28,-17! 20,-29 6,-32! 6,28! 0,28!'), 'steel', shade=(3, 3))
        a.rod(oval(0, 36, 9), 'gold', 6)


@currency('DUNGEON_TICKET_MARTIALARTS')
def dojo_ribbon(a):
    for _ in a.sides():
        a.cut(shape('0,-8! 14,-12! 30,18 48,42! 34,41! 27,54! 10,24'), 'red')
        a.cut(shape('4,-20! 28,-42 52,-40 54,-8 32,0 4,-6!'), 'red',
              inside=lambda: a.fill(shape('8,-14! 28,-26 40,-20 28,-12'), tone('red', INK), .7))
    a.cut(box(-14, -29, 28, 30, 9), 'gold')


@currency('DUNGEON_TICKET_BOSS_RAID')
def dragon_bell(a):
    for _ in a.sides(38, -22, .48):
        a.cut(WING, 'red')
    bell(a, 'jade')
    a.jewel('0,-16 10,-3 0,10 -10,-3', 'red')


@currency('MEDITATION_MINIGAME_POINT')
def deep_breath(a):
    a.rod('-50,-10 0,-10 22,-18 22,-40 4,-42 2,-30', 'ice', 11)
    a.rod('-40,12 20,10 46,18 46,40 28,42 27,31', 'jade', 11)
    a.rod('-48,34 -6,33', 'ice', 9)
    a.put(leaf, -32, -36, .3, 60)


@currency('MEDITATION_BRUSH')
def brush(a):
    a.fill(taper('-50,48 -10,52 24,44 52,46', 6, 14, 9, 0), tone('teal', TOP))
    with a.at(turn=40):
        a.cut(box(-8, -66, 16, 78, 7), 'leaf', inside=lambda: a.line('-9,-42 9,-42|-9,-18 9,-18', tone('leaf', SHADE), 3))
        a.cut(shape('-12,14! 12,14! 19,34 10,54 -6,70! -10,54 -19,34'), 'cream',
              inside=lambda: a.fill(poly('-24,44 -6,38 2,46 24,36 24,80 -24,80'), '#1C727A'))
        a.cut(box(-13, 4, 26, 14, 4), 'gold')


@currency('MEDITATION_BOMB')
def gong(a):
    a.rod('-46,-42 -46,54|46,-42 46,54', 'red', 8)
    a.rod('-16,-44 -14,-20|16,-44 14,-20', 'straw', 3)
    a.cut(twin('0,-52 36,-53 60,-60! 54,-42! 0,-40'), 'red')
    a.cut(oval(0, 10, 37), 'gold', inside=lambda: a.line(oval(0, 10, 26), tone('gold', SHADE), 3))
    a.bead(0, 10, 12, 'gold')


@currency('GUARDIAN_FRAGMENT_ICE_DRAGON')
def dragon_scale(a):
    with a.at(turn=-16):
        a.jewel('0,-42 26,-52 44,-22 36,20 0,56 -36,20 -44,-22 -26,-52', 'ice', .55)
        a.line('0,-20 0,26', '#FFFFFF', 3)
    a.glint(-24, -22, 12)


@currency('EVENT_CURRENCY_2')
def ice_hammer(a):
    with a.at(turn=35):
        a.cut(box(-7, -20, 14, 84, 7), 'cream', inside=lambda: a.line('-9,14 9,6|-9,32 9,24|-9,50 9,42', tone('rose', BOTTOM), 7))
        a.jewel('-34,-50 34,-50 44,-40 44,-10 34,0 -34,0 -44,-10 -44,-40', 'ice', .68)


def cave(a):
    a.cut(twin('0,-44 30,-34 48,0 54,42! 0,42!'), 'stone')
    a.cut(twin('0,-16 20,-6 28,42! 0,42!'), 'dark', light=None)
    a.put(crystals, 0, 22, .44)


for number, (paper, mark) in enumerate((('lime', blossom), ('amber', cactus), ('teal', wave), ('ice', peak), ('wine', volcano),
                                        ('plum', cave)), 1):
    currency(f'COSTUME_SEND_PRESTIGE_{number}', medal, paper, mark)


@named('Point_Icon_PLAYER_EXP')
def experience(a, paper='jade'):
    a.jewel([polar(54, i * 60) for i in range(6)], paper, .74)
    for y in (14, -10):
        a.cut(twin_poly('0,-18 24,2 24,16 0,-2', 2).move(0, y), 'lemon', line=2.6)


@named('Point_Icon_TRAIT_POINT')
def trait_point(a):
    a.jewel([polar(20 if i % 2 else 44, 45 + i * 45) for i in range(8)], 'sky', 0)
    a.jewel([polar(22 if i % 2 else 60, i * 45) for i in range(8)], 'violet', 0)
    a.bead(0, 0, 11, 'lemon')


@named('Point_Icon_DISPATCH_GIFT')
def gift_stamp(a):
    with a.at(turn=-9):
        rim = [(x, -52) for x in range(-44, 44, 22)] + [(44, y) for y in range(-52, 52, 21)]
        a.cut(scallops(rim + [(-x, -y) for x, y in rim], -.24), 'cream')
        a.cut(box(-31, -38, 62, 76, 3), 'sky', line=2, light=None)
        a.borrow('gift', 0, 2, .48)


item('Point_Icon_DISPATCH_EXP', experience, 'fox')
item('Point_Icon_SEASON_PASS', medal, 'violet', gold_star, ribbon='sky')
item('Point_Icon_DREAM_PASS', medal, 'night', moon, ribbon='lilac')
item('Point_Icon_SUMMER_PASS', medal, 'sky', sun, ribbon='jade')
item('Point_Icon_FOX_GRADE', medal, 'teal', crest, 'fox')
item('Point_Icon_GUILD_RANKING', medal, 'blue', crown, ribbon='blue')
item('Point_Icon_COSTUME_CHOICE', ticket, 'gold', tunic)
