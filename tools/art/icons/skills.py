"""What each skill does, in its family's colour, made for a round button."""
from art.icons.marks import REGIONS, rainbow
from art.lib.motifs import *


def skill(name):
    def take(draw):
        item(f'Skill_{name}', draw, is_round=True)
        return draw
    return take


def streak(a, path, paper):
    """A trail of light: its heart is brighter than its rim."""
    a.edge(path, tone(paper, INK), 3.2)
    a.fill(path, tone(paper, EDGE))
    with a.within(path):
        a.line(path, tone(paper, BOTTOM), 9)
        a.line(path, tone(paper, TOP), 14, .5)


def stroke(a, paper, text, *widths):
    streak(a, taper(text, *widths), paper)


def tip(a, x, y, turn, paper, size=1):
    a.cut(twin('0,-22! 19,10! 0,4!').scale(size).turn(turn).move(x, y), paper)


def foil(a):
    a.cut(twin('0,-64! 12,-42 10,26! 0,26!'), 'snow', shade=None, inside=lambda: a.fill(box(0, -70, 20, 100), tone('steel', SHADE), .5))
    a.cut(box(-6, 30, 12, 22, 3), 'rose')
    a.bead(0, 54, 6, 'gold')
    a.cut(twin('0,18 14,22 22,36! 0,33'), 'gold')


def maul(a):
    a.cut(box(-6, -10, 12, 68, 5), 'wood')
    a.cut(twin('0,-48 30,-51! 30,-5! 0,-8'), 'amber', shade=(4, 7))
    for _ in a.sides(30, -28):
        a.cut(box(-6, -26, 13, 52, 5), 'steel')


def lance(a):
    a.cut(box(-5, -8, 10, 66, 4), 'leaf')
    a.cut(twin('0,-64! 19,-20! 6,-12! 0,-12!'), 'steel', shade=None, inside=lambda: a.fill(box(0, -70, 20, 70), tone('steel', SHADE), .7))
    a.cut(box(-11, -14, 22, 10, 4), 'gold')


def dart(a):
    a.cut(twin('0,16! 16,30! 16,54! 0,44!'), 'sky')
    a.rod('0,44 0,-30', 'cream', 9)
    a.cut(twin('0,-60! 21,-18! 0,-26!'), 'ice')


def bullet(a):
    a.cut(twin('0,-40 12,-31 17,-12 17,4! 0,4!'), 'steel', shade=(7, 0))
    a.cut(box(-18, 0, 36, 24, 3), 'red', shade=(7, 0))
    a.cut(box(-20, 21, 40, 11, 4), 'gold')


def ground(a, paper, y=34):
    splash = shape('-60,-6! -36,-4! -54,-34! -24,-14! -22,-44! 0,-16! 22,-44! 24,-14! 54,-34! 36,-4! 60,-6! 38,12 0,19 -38,12').move(0, y)
    a.cut(splash, paper, shade=None, light=None, inside=lambda: a.fill(splash.scale(.68, .66, 0, y + 6), tone(paper, EDGE)))


def rock(a, paper='wood'):
    a.jewel('-42,10 -26,-32 16,-40 44,-8 30,34 -16,38', paper, .55)


def petal(a):
    a.cut(twin('0,-30! 12,-44 30,-16 22,18 0,44!'), 'blush')


@skill('Rapier_1')
def flurry(a):
    with a.at(-38, 38):
        for turn, length in ((7, 78), (83, 78), (25, 98), (65, 98)):
            a.cut(twin(f'0,{-length}! 11,{-length + 24}! 0,-10!').turn(turn), 'gold' if length < 90 else 'lemon', shade=None)
    a.put(foil, -2, 2, 1.08, 45)


@skill('Rapier_2')
def to_and_fro(a):
    a.cut(taper('-44,-26 -6,-36 32,-30 48,2 30,32 -18,36', 0, 13, 18, 20, 19, 17), 'lemon', shade=None)
    tip(a, -22, 36, -90, 'lemon', 1.2)
    a.put(foil, -4, 0, .94, 76)


@skill('Rapier_3')
def grand_finale(a):
    a.put(burst, 18, -14, .84, 0, 'gold')
    stroke(a, 'lemon', '-50,34 -20,18 14,-6', 0, 18, 22)
    a.put(foil, -4, 6, .96, 56)


@skill('Rapier_Special_1')
def icicle_dance(a):
    ground(a, 'ice', 42)
    for x, y, size in ((-33, -12, .62), (33, -12, .62), (0, -10, 1)):
        with a.at(x, y, size, 180):
            a.jewel('0,-54 20,16 14,42 0,50 -14,42 -20,16', 'sky', 0)


@skill('Rapier_Special_2')
def whirlwind_waltz(a):
    a.put(twister, 0, 2, 1.04, 4, 'lemon')
    a.glint(-38, 26, 13, 'snow')
    a.glint(40, 18, 10, 'snow')


@skill('Hammer_1')
def groundbreaker(a):
    ground(a, 'amber')
    a.put(rock, -42, -22, .3)
    a.put(rock, 44, -26, .26, 40)
    a.put(maul, 0, -6, .86, 180)


@skill('Hammer_2')
def one_two_boom(a):
    a.put(burst, -42, 26, .3, 0, 'amber')
    a.put(burst, -14, 40, .42, 20, 'amber')
    a.put(burst, 26, 10, .76, 0, 'flame')
    a.put(maul, -14, -22, .74, 100)


@skill('Hammer_3')
def hammers_from_above(a):
    a.put(burst, 0, 30, .6, 0, 'flame')
    a.put(maul, -34, -14, .56, 196)
    a.put(maul, 34, -14, .56, 164)
    a.put(maul, 0, -12, .8, 180)


@skill('Hammer_Special_1')
def roaming_hammer(a):
    stroke(a, 'amber', '-20,54 14,42 -4,24 -42,8 -36,-22 -8,-26', 0, 12, 16, 18, 18, 16)
    a.put(maul, 16, -8, .84, 52)
    a.glint(44, 30, 12, 'lemon')


@skill('Hammer_Special_2')
def sitting_duck(a):
    a.cut(shape('-54,-6! -32,4 0,-2 36,4 42,28 22,48 -26,48 -48,26'), 'lemon')
    a.cut(shape('-28,16! 0,14 12,24 0,35 -18,32'), 'gold')
    a.cut(shape('36,-24! 58,-22 52,-9 34,-8!'), 'fox')
    a.cut(oval(16, -20, 26), 'lemon')
    a.fill(oval(25, -23, 4.5, 6), '#45200F')
    a.cut(shape('-10,-36! -2,-54 16,-58 34,-50 40,-38!'), 'wood')


@skill('Gatling_1')
def hot_breath(a):
    a.put(flame, -22, -14, .62, 205)
    a.put(flame, 14, 24, .62, 245)
    a.put(flame, 8, -8, 1.04, 225)


@skill('Gatling_2')
def hailstorm(a):
    with a.at(turn=195):
        for x, y in ((-35, 8), (35, 8), (0, -24)):
            a.fill(poly(f'{x - 14},{y + 20} {x + 14},{y + 20} {x},{y + 84 - abs(x)}', 0), a.down('#FFF0A0', '#FFA23C'))
            a.put(bullet, x, y, .72)


@skill('Gatling_3')
def big_bang(a):
    a.put(burst, -8, 8, 1.08)
    a.put(bullet, 12, -12, 1.1, 45)


@skill('Gatling_Special_1')
def sunbeams(a):
    for x, turn in ((-30, 24), (30, -24), (0, 0)):
        streak(a, twin('0,-30! 13,-30! 7,32! 0,40!').turn(turn).move(x * .6, 4), 'flame')
        a.put(burst, x * 1.1, 40 - abs(x) * .2, .3)
    a.put(sun, 0, -30, .56)


@skill('Gatling_Special_2')
def ice_cream_rain(a):
    stroke(a, 'ice', '-34,-42 -40,-10 -44,14', 0, 9, 13)
    stroke(a, 'ice', '48,-8 42,18 36,40', 0, 9, 13)
    with a.at(turn=14):
        a.cut(twin_poly('0,2 25,2 2,60'), 'straw',
              inside=lambda: a.line('-24,8 14,40|-6,2 22,24|24,8 -14,40|6,2 -22,24', tone('straw', SHADE), 2.5))
        a.cut(shape('0,-44 26,-30 30,-8 33,6 18,9 8,18 -2,8 -18,12 -32,4 -30,-10 -26,-30'), 'blush')
        a.bead(0, -48, 10, 'red')


@skill('Spear_1')
def needlework(a):
    with a.at(turn=45):
        for x, y in ((-32, 2), (32, 2)):
            streak(a, twin('0,-50! 16,-16! 6,-18! 0,46!').move(x, y), 'lime')
        a.put(lance, 0, -4, 1.04)


@skill('Spear_2')
def spears_from_the_sky(a):
    a.cut(oval(0, 36, 50, 15), 'moss', inside=lambda: a.line(oval(0, 36, 38, 9), tone('lime', TOP), 4))
    for x, y, size in ((-26, -4, .74), (32, -4, .74), (4, -6, .92)):
        a.put(lance, x, y, size, 188)


@skill('Spear_3')
def skewer(a):
    with a.at(turn=70):
        for y, size in ((24, 26), (-8, 36)):
            a.line(oval(0, y, size, 9), tone('lime', INK), 11)
            a.line(oval(0, y, size, 9), tone('lime', TOP), 6)
        a.put(lance, 0, 0, 1.02)


@skill('Spear_Special_2')
def storm_gate(a):
    a.cut(oval(0, 0, 50), 'jade')
    for _ in a.around(4):
        streak(a, arc(36, -40, 50, 0, 10, 13, 0), 'lime')
    a.put(bolt, 0, 0, .74, 8)


def rain_of(a, draw, paper, size):
    for x, y in ((-34, 12), (-4, 24), (28, 16)):
        a.put(draw, x, y, size, 194)
    a.put(cloud, 4, -32, .84, 0, paper)


item('Skill_Spear_Special_1', rain_of, lance, 'steel', .7, is_round=True)


@skill('Crossbow_Special_2')
def smoke_flasks(a):
    a.put(cloud, 0, 22, .96, 0, 'lilac')
    a.put(flask, 2, -10, .74, 22, 'violet')


@skill('Crossbow_1')
def split_bolts(a):
    with a.at(-30, 30):
        for turn in (10, 80, 45):
            with a.at(turn=turn):
                a.put(dart, 0, -46, .9 if turn == 45 else .76)
    a.put(burst, -30, 30, .44, 0, 'sky', 'ice')


@skill('Crossbow_2')
def bolt_from_the_blue(a):
    a.put(burst, -4, 30, .6, 0, 'sky', 'ice')
    a.put(dart, -34, -8, .5, 188)
    a.put(dart, 34, -4, .5, 188)
    a.put(dart, 2, -8, .9, 188)


@skill('Crossbow_3')
def piercing_shot(a):
    a.put(target, -4, 4, .72, 0, 'sky')
    a.put(dart, 0, 0, 1.1, 60)


@skill('Crossbow_Special_1')
def shooting_stars(a):
    for x, y, size in ((-30, -14, .5), (32, 34, .42), (-10, 24, 1)):
        with a.at(x, y, size):
            streak(a, shape('-18,-18! 20,-52! 16,-38! 58,-66! 36,-22! 50,-26! 18,16!'), 'sky')
            a.put(gold_star, 0, 0, .64, 14, 'lemon')


@skill('Shan_1')
def bud_and_bloom(a):
    a.put(blossom, 6, -4, .96, 12)
    a.put(petal, -38, 30, .34, 220)
    a.put(petal, 42, 34, .26, 140)


@skill('Shan_2')
def blossom_thunder(a):
    a.put(bolt, 0, 16, .86, 6, 'pink')
    a.put(blossom, 0, -28, .62)


@skill('Shan_3')
def petal_gale(a):
    stroke(a, 'pink', '-54,6 -10,2 30,-8 42,-34 20,-46 8,-30', 0, 14, 18, 16, 13, 0)
    stroke(a, 'pink', '-44,30 0,26 36,26 48,42', 0, 15, 14, 0)
    for x, y, size, turn in ((-26, -28, .46, 60), (46, 6, .32, 110), (-4, 46, .36, 80)):
        a.put(petal, x, y, size, turn)


@skill('Shan_Special_1')
def orbiting_blossoms(a):
    for _ in a.around(3, 20):
        streak(a, arc(38, -96, -4, 0, 10, 15, 16), 'pink')
    for _ in a.around(3, 20):
        a.put(blossom, 0, -36, .54)
    a.glint(0, 0, 14, 'lemon')


@skill('Shan_Special_2')
def storm_in_a_fan(a):
    a.cut(scallops('0,54 -50,12 -30,-8 0,-16 30,-8 50,12', .1), 'rose',
          inside=lambda: a.line('0,54 -30,-8|0,54 0,-16|0,54 30,-8', tone('rose', SHADE), 3))
    a.rod('-50,12 0,54! 50,12', 'gold', 6)
    a.put(twister, 0, -16, .86, 6, 'blush')
    a.put(bolt, 38, -26, .44, 10)


# --- pets

def hurled(a, draw, paper, *args):
    a.fill(poly('-12,-36 36,12 -10,30 -14,20 -50,50 -20,14 -30,10', 1), a.down(tone(paper, EDGE), tone(paper, BOTTOM)))
    a.put(draw, 12, -12, .76, 30, *args)


def erupting(a, draw, paper, *args):
    ground(a, paper, 38)
    a.put(draw, 0, -6, .9, 0, *args)


def bramble(a):
    a.cut(star(56, 38, 9, 1) + oval(0, 0, 26), 'moss', hole=True)
    a.rod(SWIRL.scale(1.25).move(2, 8), 'leaf', 9)
    a.bead(30, 26, 9, 'red')


def roots(a):
    for x, size in ((-26, .72), (28, .8), (0, 1)):
        a.cut(taper('0,44 -8,12 6,-16 0,-40 -18,-50', 28, 23, 17, 11, 0).scale(size if x < 1 else -size, size, 0, 44).move(x, 0), 'wood')
    a.put(leaf, 20, -36, .32, 50)


def bubbles(a):
    for x, y, r in ((30, -30, 17), (34, 26, 13), (-12, 6, 37)):
        a.bead(x, y, r, 'ice')
        a.glint(x - r * .4, y - r * .4, r * .36)


def snowball(a):
    a.cut(rosette(43, 9, .2), 'snow', shade=(9, 9), inside=lambda: a.line('-14,12 -4,18 8,14|6,-16 16,-12', tone('snow', SHADE), 4))


def avalanche(a):
    a.put(peak, -8, -10, .9)
    a.put(cloud, 16, 28, .74, 14)
    a.put(snowball, -34, 36, .3)


def embers(a):
    for x, y, size in ((-32, 8, .5), (32, 8, .5), (0, -4, .8)):
        a.put(flame, x, y, size)


def pot_of_gold(a):
    a.put(rainbow, 0, -26, .94)
    a.cut(scallops('-26,14 -12,0 12,0 26,14', .4), 'gold')
    a.cut(twin('0,12! 28,12! 34,34 20,52 0,54'), 'basalt')
    a.rod('-30,14 30,14', 'basalt', 7)


PETS = {
    'Forest': ((hurled, acorn, 'lime'), (bramble,), (erupting, roots, 'leaf')),
    'Desert': ((twister, 'straw'), (erupting, cactus, 'straw'), (sun,)),
    'Ocean': ((erupting, drop, 'ice'), (bubbles,), (wave,)),
    'SnowField': ((hurled, snowball, 'ice'), (erupting, crystals, 'snow', 'ice'), (avalanche,)),
    'Volcano': ((hurled, burst, 'flame'), (erupting, embers, 'red'), (erupting, REGIONS['Volcano'], 'flame')),
    'Sky': ((twister,), (rain_of, lambda a: a.put(drop, 0, -30, 1, 180), 'snow', .3), (pot_of_gold,)),
}
for region, skills in PETS.items():
    for number, (draw, *args) in enumerate(skills, 1):
        item(f'Skill_Pet_{region}_{number}', draw, *args, is_round=True)
