"""Pictures of the shop's products that show their contents. Plain parcels and the passes' tickets are in icons/goods.py."""
from art.icons.currencies import (CLOVER, WING, boarding_rope, card_stone, dragon_scale, elixir, ice_hammer, moon_drop, ore, skill_scroll,
                                  thread)
from art.icons.goods import heap
from art.lib.motifs import *

GUARDIANS = (('red', flame), ('sky', flake), ('plum', bolt))
PILE = ((0, -26, .62, 6), (-34, -6, .54, -20), (35, -4, .54, 22), (-30, 28, .58, -14), (32, 28, .58, 16), (0, 16, .8, -4))


def pile(a, count, draw, *args):
    for x, y, size, turn in PILE[-count:]:
        a.put(draw, x, y, size, turn, *args)


def costume_ticket(a):
    ticket(a, 'pink', tunic, 'cream')


def ticket_fan(a, count):
    for i in range(count):
        turn = (i - (count - 1) / 2) * (26 if count < 4 else 20)
        with a.at(0, 52, 1, turn), a.at(0, -56):
            a.cut(box(-25, -44, 50, 88, 7), 'pink' if (count - i) % 2 else 'violet')
            a.line(box(-18, -37, 36, 56, 4), tone('pink', EDGE), 2, .8)
            a.line('-18,27 -12,27|-3,27 3,27|12,27 18,27', tone('pink', INK), 2.5, .7)
            a.put(tunic, 0, -10, .32, 0, 'cream')
    bow(a, 0, 42, .8)


def bow(a, x, y, size=1, paper='gold'):
    with a.at(x, y, size):
        for _ in a.sides():
            a.cut(poly('2,2 12,26 20,18 27,22 10,-2', 1), paper)
            a.cut(shape('0,0! 18,-13 27,1 18,12'), paper)
        a.bead(0, 0, 6.5, paper)


def basket(a, cloth, fill):
    a.rod('-42,6 -36,-38 0,-60 36,-38 42,6', 'wood', 7)
    a.cut(oval(0, 6, 48, 12), 'bark', shade=None, light=None)
    fill(a)
    weave = '-46,26 0,34 46,26|-42,42 0,49 42,42|-28,10 -24,58|-9,14 -8,60|10,14 9,60|29,10 25,58'
    a.cut(twin('0,14! 50,6! 44,38 32,55! 0,59'), 'straw', inside=lambda: a.line(weave, tone('straw', SHADE), 2.6))
    a.rod('-50,7 0,16 50,7', 'wood', 8)
    a.cut(shape('-46,8! -4,16! -18,42!'), cloth)
    bow(a, 30, 16, .7, 'rose')


def welcome(a):
    a.put(costume_ticket, 20, -20, .56, -16)
    a.put(gem, -20, -14, .52, -16)
    a.put(coin, 4, 2, .34, 0, 'leaf', CLOVER)


def guardians_feast(a):
    a.put(feather, -24, -22, .64, -18)
    a.put(dragon_scale, 24, -18, .54, 14)
    a.put(pouch, 0, -4, .46, 0, 'plum', bolt)


def crate(a, fill, *args):
    a.cut(poly('-50,2 -42,-8 44,-8 52,2'), 'dark', shade=None, light=None)
    a.put(fill, 0, -22, .8, 0, *args)
    a.cut(box(-50, 2, 100, 54, 4), 'wood', inside=lambda: a.line('-50,20 50,20|-50,38 50,38', tone('wood', INK), 2.4, .6))
    for x in (-53, 39):
        a.cut(box(x, -1, 14, 59, 3), 'bark')
        for y in (9, 48):
            a.bead(x + 7, y, 2.6, 'gold')
    a.put(crest, 0, 30, .3, 0, 'gold')


def clear_out(a):
    a.put(skill_scroll, 26, -14, .8, -18)
    a.put(costume_ticket, -28, -10, .7, -24)
    a.put(gem, 0, 12, .62, 6)


def sack(a, paper, fill, *args):
    a.put(fill, 0, -30, .66, 0, *args)
    a.cut(twin('0,-10! 30,-14! 48,18 38,48 0,54'), paper, shade=(8, 6))
    a.rod('-34,-14 0,-6 34,-14', 'gold', 9)
    a.put(gold_star, 0, 24, .36)


def tray(a, draw, looks):
    a.cut(oval(0, 38, 66, 17), 'gold')
    a.fill(oval(0, 36, 56, 11), tone('gold', SHADE))
    for (x, y, size), look in zip(((-36, 6, .6), (36, 6, .6), (0, 6, .78)), looks):
        a.put(draw, x, y, size, x / 6, *look)


def key_ring(a, *papers):
    a.rod(oval(0, -40, 22, 20), 'steel', 6)
    for turn, paper in zip((36, -36, 0), papers):
        with a.at(0, -30, .82, turn):
            a.put(key, 0, 40, 1, 0, paper)


def tagged(a, draw, *args):
    """A single dungeon ticket with a bow."""
    a.put(draw, 0, 0, 1, 0, *args)
    bow(a, -26, -34, .8, 'rose')


def scrolls(a):
    for x, y, turn in ((-12, -14, -14), (12, -6, 10), (0, 18, 24)):
        a.put(skill_scroll, x, y, .86, turn)


def pans_pouch(a, paper, count):
    a.put(heap, 0, -44, .5, 0, 3)
    a.put(pouch, 0, 0, 1, 0, paper, gem)
    for x, y, size, turn in ((44, 42, .3, 20), (-44, 42, .34, -18), (20, 52, .24, -8))[:count]:
        a.put(gem, x, y, size, turn)


def gem_cart(a):
    a.rod('-46,16 -72,0', 'bark', 7)
    a.put(heap, 2, -22, .86, 0, 6)
    a.cut(poly('-50,-4 54,-4 44,36 -40,36', 4), 'wood', inside=lambda: a.line('-50,10 54,10|-50,23 54,23', tone('wood', INK), 2.2, .6))
    a.cut(box(-54, -9, 112, 11, 4), 'gold')
    for x in (-22, 26):
        a.put(wheel, x, 38, .36)


def wheel(a):
    for _ in a.around(4):
        a.rod('0,0 0,-44', 'straw', 9)
    a.cut(oval(0, 0, 54) + oval(0, 0, 38), 'bark', hole=True)
    a.bead(0, 0, 13, 'gold')


def mannequin(a, paper, extra):
    a.cut(oval(0, 58, 26, 7), 'bark')
    a.rod('0,30 0,56', 'wood', 7)
    a.bead(0, -46, 10, 'wood')
    a.put(tunic, 0, 0, .82, 0, paper)
    if extra > 0:
        a.put(costume_ticket, 36, 38, .44)
    if extra > 1:
        a.put(crown, 0, -54, .4, -10)
    a.glint(-42, -42, 10, 'lemon')


def calendar(a, paper, gems):
    a.cut(box(-46, -40, 92, 92, 10), 'cream', inside=lambda: a.flat(box(-50, -44, 100, 28), paper, 1))
    for x in (-24, 24):
        a.rod(f'{x},-50 {x},-32', 'gold', 7)
    a.put(heap, 0, 14, .56, 0, gems)


def leap(a):
    a.put(tail, 30, -6, .9, 32)
    a.put(tail, -30, -6, .9, -32)
    a.put(arrow, 0, -26, .66)
    a.put(crest, 0, 24, .68, 0, 'fox')


def hammers(a, count):
    """Ice hammers that stand in something, heads up."""
    for x, y, size, turn in ((-26, 2, .64, -70), (28, 4, .64, -2), (0, -10, .74, -36))[-count:]:
        a.put(ice_hammer, x, y, size, turn)


def hammer_pouch(a):
    a.put(hammers, 0, -30, .84, 0, 1)
    a.put(pouch, 0, 14, .88, 0, 'sky', shell)


def hammer_bucket(a):
    a.put(hammers, 0, -24, .84, 0, 2)
    a.rod('-42,4 -50,-20 -30,-34', 'cream', 5)
    a.cut(twin('0,6! 44,4! 34,54! 0,57'), 'rose', shade=(7, 5), inside=lambda: a.fill(box(-60, 20, 120, 13), '#FFF7E4'))
    a.cut(box(-47, -2, 94, 13, 6), 'red')
    a.put(gold_star, 0, 38, .28)


def hammer_basket(a):
    basket(a, 'sky', lambda pen: pen.put(hammers, 0, -16, .72, 0, 3))


def hammer_barrel(a):
    a.put(hammers, 0, -30, .8, 0, 3)
    a.cut(shape('-38,-4! 38,-4! 47,26 38,58! 0,62 -38,58! -47,26'), 'wood',
          inside=lambda: a.line('-19,-6 -24,26 -19,62|0,-6 0,62|19,-6 24,26 19,62', tone('wood', INK), 2.4, .6))
    for y, reach in ((4, 42), (44, 44)):
        a.cut(twin(f'0,{y + 3} {reach},{y - 1}! {reach},{y + 9}! 0,{y + 13}'), 'steel', shade=(0, 3))


def hammer_boat(a):
    a.rod('0,-62 0,12', 'bark', 6)
    a.cut(shape('6,-58! 34,-34 44,-4! 6,-4!'), 'cream', inside=lambda: a.line('0,-38 40,-38|0,-20 50,-20', tone('rose', BOTTOM), 7))
    a.put(ice_hammer, -26, -14, .62, -70)
    a.put(ice_hammer, -2, -6, .54, -20)
    a.cut(shape('-60,4! 0,14 62,0! 44,40 24,50! -30,50! -50,36'), 'wood',
          inside=lambda: a.line('-60,22 0,30 60,19', tone('wood', INK), 2.4, .6))
    a.rod('-61,4 0,14 63,0', 'red', 7)
    a.cut(scallops('-62,56 -56,42 -28,46 0,42 28,46 56,40 62,56', .3), 'sky', light=None)


for name, (draw, *args) in {
    'CostumeTickets1': (ticket_fan, 1), 'CostumeTickets3': (ticket_fan, 3), 'CostumeTickets4': (ticket_fan, 4),
    'CostumeTicketCrate': (crate, ticket_fan, 5), 'CostumeTicketCrate1': (crate, ticket_fan, 1),
    'Tailor1': (mannequin, 'teal', 0), 'Tailor2': (mannequin, 'blue', 1), 'Tailor3': (mannequin, 'wine', 2),
    'CardStones2': (pile, 2, card_stone), 'CardStones3': (pile, 3, card_stone), 'CardStones6': (pile, 6, card_stone),
    'CardStoneSack': (sack, 'teal', pile, 6, card_stone),
    'RaidCoins2': (pile, 2, coin, 'red', WING), 'RaidCoins6': (pile, 6, coin, 'red', WING),
    'FirstPurchase': (basket, 'snow', welcome), 'BlessOfGuardian2': (basket, 'sky', guardians_feast),
    'BlessOfGuardian1': (tray, elixir, GUARDIANS), 'Awakening': (tray, thread, (('flame', flame), ('ice', flake), ('violet', bolt))),
    'SuperSale': (crate, clear_out), 'LegendNineTail': (sack, 'night', pile, 3, moon_drop), 'Training': (scrolls,),
    'KeySet1': (key_ring, 'steel', 'copper', 'gold'), 'KeySet2': (key_ring, 'ice', 'violet', 'flame'),
    'DungeonTicket1': (tagged, key), 'DungeonTicket2': (tagged, ticket, 'sky', book, 'wine', gold_star),
    'DungeonTicket3': (tagged, ticket, 'fox', borrowed('skull')), 'WeeklyDungeonPirate': (tagged, boarding_rope),
    'PanPouchMoney1': (pans_pouch, 'wood', 1), 'PanPouchMoney2': (pans_pouch, 'teal', 2), 'PanPouchMoney3': (pans_pouch, 'wine', 3),
    'DailyJewel7days': (calendar, 'sky', 1), 'DailyJewel30days': (calendar, 'violet', 6),
    'Summer1': (hammer_pouch,), 'Summer2': (hammer_bucket,), 'Summer3': (hammer_basket,), 'Summer4': (crate, hammers, 3),
    'Summer5': (hammer_barrel,), 'Summer6': (hammer_boat,),
    'Jewel6': (gem_cart,), 'FoxGrade': (leap,), 'SmeltStones': (crate, pile, 6, ore),
}.items():
    item(f'Shop_{name}', draw, *args)
