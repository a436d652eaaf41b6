"""Boxes, the shop's packages and passes, and the marks of the league. Offers that differ only in size share a drawing through names.txt."""
from art.icons.currencies import experience
from art.icons.marks import lotus, plain, plus, skull, with_sign
from art.icons.menus import free_ads, offline
from art.lib.motifs import *
from art.icons.themes import THEMES, clover, pinion
from art.icons.weapons import FAMILIES


def parcel(a, paper, draw, *args):
    """An open box out of which its content shows."""
    a.cut(poly('-40,-2 -24,-16 50,-14 34,2'), 'dark', shade=None, light=None)
    a.put(draw, 3, -24, .76, 6, *args)
    a.cut(poly('28,6 48,-6 46,42 28,56'), paper, inside=lambda: a.fill(box(20, -20, 40, 90), tone(paper, SHADE)), light=None)
    a.cut(poly('-44,2 29,8 29,56 -41,49'), paper, inside=lambda: a.flat(poly('-16,0 2,0 2,60 -15,60', 0), 'gold', 1))
    a.cut(poly('-49,-3 30,3 52,-12 52,2 30,18 -48,12'), paper, shade=(0, 3))
    for side in (-1, 1):
        a.cut(shape('0,0! 16,-10 22,2 16,11').scale(side, 1).move(-7, 14), 'gold')
    a.bead(-7, 14, 5.5, 'gold')
    a.glint(-44, -36, 10, 'lemon')


def heap(a, count):
    for x, y, size, turn in ((0, -30, .6, 8), (-34, -8, .5, -24), (36, -6, .5, 22), (-32, 28, .56, -18), (34, 28, .56, 20),
                             (0, 16, .84, -6))[-count:]:
        a.put(gem, x, y, size, turn)


def gem_sack(a):
    a.put(heap, 0, -28, .62, 0, 6)
    a.cut(twin('0,-10! 30,-14! 48,18 38,48 0,54'), 'violet', shade=(8, 6))
    a.rod('-34,-14 0,-6 34,-14', 'gold', 9)
    a.put(crest, 0, 25, .38, 0, 'gold')


def gem_chest(a):
    a.borrow('chest_open')
    a.put(heap, 4, -16, .56, 0, 6)
    a.put(gem, 44, 42, .36, 20)


def struck_out(a, draw):
    a.put(draw, 0, 0, .8)
    a.rod(oval(0, 0, 52) + curve('-36,-36 36,36'), 'red', 9)


def mystery_weapon(a):
    a.borrow('chest', -8, -4)
    a.put(FAMILIES['Rapier'], 20, 12, .7, -14, THEMES[18])


def keys(a):
    a.put(key, -12, 0, .92, -26, 'steel')
    a.put(key, 12, 0, 1, 22)


item('Box_Icon_WEAPON_SS', mystery_weapon)
for number, (draw, *args) in enumerate(((heap, 2), (heap, 6), (gem_sack,), (parcel, 'violet', heap, 6), (gem_chest,)), 1):
    item(f'Shop_Jewel{number}', draw, *args)
for family in FAMILIES:
    item(f'Shop_Celebration{family}', parcel, 'red', plain(family))
for name, (draw, *args) in {
    'AdFree': (struck_out, free_ads), 'AutoBuff': (with_sign, clover, clock), 'IdleEfficiency': (with_sign, offline, plus),
    'Costume': (parcel, 'pink', tunic), 'CostumeTicket': (parcel, 'violet', ticket, 'pink', tunic, 'cream'),
    'Weapon': (parcel, 'fox', borrowed('sword')), 'DungeonMaster': (parcel, 'wood', keys), 'Meditation': (parcel, 'jade', lotus),
    'Pet': (parcel, 'leaf', borrowed('paw')), 'WeeklyDreamPhoenix': (parcel, 'lilac', flame),
    'WeeklyDreamIceDragon': (parcel, 'lilac', flake), 'WeeklyDreamKirin': (parcel, 'lilac', bolt),
    'PassDreamBasic': (ticket, 'night', moon), 'PassHunt': (ticket, 'red', skull), 'PassLevel': (ticket, 'teal', experience),
    'PassSeason': (ticket, 'violet', crown),
    'PassStage': (ticket, 'leaf', peak), 'PassSummerBasic': (ticket, 'sky', sun), 'PassSummon': (ticket, 'blue', gold_star),
}.items():
    item(f'Shop_{name}', draw, *args)
