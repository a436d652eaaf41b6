"""What each skill does, in its family's colour, made for a round button."""
from marks import REGIONS, rainbow
from motifs import *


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
def bouncing_blade(a):
    a.put(burst, -36, 22, .48, 10, 'flame')
    a.put(burst, 18, 22, .8, 0, 'gold')
    stroke(a, 'lemon', '-40,2 -32,-28 -10,-44 10,-38', 0, 15, 19, 16)
    a.put(foil, 14, -10, .92, 172)


@skill('Rapier_Special_1')
def swallow_dance(a):
    streak(a, arc(46, 60, 290, 0, 10, 15, 15, 10, 0), 'lemon')
    a.cut(shape('-48,-34! -16,-26 2,-8! 0,-32 20,-60! 26,-34 22,-14! 38,-20 56,-12! 40,-2 22,18 -4,24! '
                '-26,50! -18,24! -48,26! -14,8! -32,-8'), 'snow')
    a.fill(oval(36, -11, 3), tone('snow', INK))


@skill('Rapier_Special_2')
def curtain_call(a):
    a.put(burst, 0, 8, .82, 0, 'gold')
    a.put(foil, 0, 6, .8)
    for _ in a.sides():
        a.cut(shape('4,-48! 48,-44! 52,44! 28,46! 38,10! 16,-12'), 'red', inside=lambda: a.line('24,-44 30,-14 42,8', tone('red', SHADE), 4))
        a.rod('36,11 52,9', 'gold', 6)
    a.cut(twin('0,-58 52,-48! 48,-36! 24,-36 0,-44!'), 'gold')


@skill('Hammer_1')
def whirligig(a):
    for _ in a.around(2, 10):
        streak(a, arc(47, -70, 70, 0, 8, 14, 17, 17), 'amber')
        tip(a, *polar(47, 78), 168, 'lemon')
    a.put(maul, 0, 0, .7, 30)


@skill('Hammer_2')
def one_two_boom(a):
    a.put(burst, -42, 26, .3, 0, 'amber')
    a.put(burst, -14, 40, .42, 20, 'amber')
    a.put(burst, 26, 10, .76, 0, 'flame')
    a.put(maul, -14, -22, .74, 100)


@skill('Hammer_3')
def earthshaker(a):
    ground(a, 'amber')
    a.put(rock, -42, -22, .3)
    a.put(rock, 44, -26, .26, 40)
    a.put(maul, 0, -6, .86, 180)


@skill('Hammer_Special_1')
def roaming_hammer(a):
    stroke(a, 'amber', '-20,54 14,42 -4,24 -42,8 -36,-22 -8,-26', 0, 12, 16, 18, 18, 16)
    a.put(maul, 16, -8, .84, 52)
    a.glint(44, 30, 12, 'lemon')


@skill('Hammer_Special_2')
def anvil_from_above(a):
    a.rod('-30,-44 -30,-28|-10,-56 -10,-28|10,-50 10,-28|30,-42 30,-28', 'lemon', 5)
    ground(a, 'amber', 42)
    a.put(anvil, 3, 10, .86, 0, 'steel')


@skill('Gatling_1')
def hailstorm(a):
    with a.at(turn=45):
        for x, y in ((-35, 8), (35, 8), (0, -24)):
            a.fill(poly(f'{x - 14},{y + 20} {x + 14},{y + 20} {x},{y + 84 - abs(x)}', 0), a.down('#FFF0A0', '#FFA23C'))
            a.put(bullet, x, y, .72)


@skill('Gatling_2')
def full_spin(a):
    for _ in a.around(3):
        streak(a, arc(50, -50, 56, 0, 12, 18, 0), 'flame')
    a.cut(oval(0, 0, 37), 'red')
    for _ in a.around(6):
        a.flat(oval(0, -22, 8), 'steel', 2)
        a.fill(oval(0, -22, 4.6), tone('dark', BOTTOM))
    a.bead(0, 0, 8, 'gold')


@skill('Gatling_3')
def big_bang(a):
    a.put(burst, -8, 8, 1.08)
    a.put(bullet, 12, -12, 1.1, 45)


@skill('Gatling_Special_1')
def duck_parade(a):
    a.cut(shape('-54,-6! -32,4 0,-2 36,4 42,28 22,48 -26,48 -48,26'), 'lemon')
    a.cut(shape('-28,16! 0,14 12,24 0,35 -18,32'), 'gold')
    a.cut(shape('36,-24! 58,-22 52,-9 34,-8!'), 'fox')
    a.cut(oval(16, -20, 26), 'lemon')
    a.fill(oval(25, -23, 4.5, 6), '#45200F')
    a.cut(poly('-8,-62 22,-66 28,-38 -4,-34'), 'red')
    a.rod('-6,-35 34,-40', 'gold', 5)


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
def leap_and_land(a):
    a.put(burst, 18, 24, .72, 0, 'leaf', 'lime')
    a.rod('-44,-14 -22,14|-6,-50 12,-26', 'lime', 5)
    a.put(lance, -8, -8, 1.04, 142)


@skill('Spear_Special_1')
def tall_gate(a):
    ground(a, 'leaf', 44)
    for x in (-17, 0, 17):
        a.cut(twin_poly('0,-36 4,-36 4,14 8,14 .1,36', 1).move(x, 0), 'steel')
    for x in (-35, 35):
        a.cut(box(x - 7, -40, 14, 78, 3), 'jade')
    a.cut(box(-44, -20, 88, 10, 3), 'gold')
    a.cut(twin('0,-52 30,-50 54,-54! 46,-36! 0,-36'), 'jade')


def rain_of(a, draw, paper, size):
    for x, y in ((-34, 12), (-4, 24), (28, 16)):
        a.put(draw, x, y, size, 194)
    a.put(cloud, 4, -32, .84, 0, paper)


item('Skill_Spear_Special_2', rain_of, lance, 'steel', .7, is_round=True)
item('Skill_Crossbow_Special_2', rain_of, dart, 'iron', .62, is_round=True)


@skill('Crossbow_1')
def split_bolts(a):
    with a.at(-30, 30):
        for turn in (10, 80, 45):
            with a.at(turn=turn):
                a.put(dart, 0, -46, .9 if turn == 45 else .76)
    a.put(burst, -30, 30, .44, 0, 'sky', 'ice')


@skill('Crossbow_2')
def powder_keg(a):
    a.put(dart, 0, 4, 1.2, 62)
    with a.at(0, 8, 1, -16):
        a.rod('0,-30 4,-44 -4,-52', 'straw', 4)
        a.cut(twin('0,-34 24,-31! 32,0 24,33! 0,37'), 'wood', inside=lambda: a.line(both(curve('8,-34 11,0 8,36')), tone('wood', SHADE), 2.5))
        a.rod('-29,-17 0,-13 29,-17|-29,18 0,23 29,18', 'sky', 6)
        a.put(burst, -6, -54, .3)


@skill('Crossbow_3')
def backward_shot(a):
    stroke(a, 'sky', '34,-24 12,-46 -20,-44 -38,-22', 0, 13, 17, 17)
    tip(a, -41, -14, 204, 'ice', 1.1)
    a.put(dart, 8, 8, .84, 90)
    a.put(dart, -2, 38, .72, 90)


@skill('Crossbow_Special_1')
def shooting_stars(a):
    for x, y, size in ((-30, -14, .5), (32, 34, .42), (-10, 24, 1)):
        with a.at(x, y, size):
            streak(a, shape('-18,-18! 20,-52! 16,-38! 58,-66! 36,-22! 50,-26! 18,16!'), 'sky')
            a.put(gold_star, 0, 0, .64, 14, 'lemon')


@skill('Shan_1')
def petal_gust(a):
    stroke(a, 'pink', '-54,6 -10,2 30,-8 42,-34 20,-46 8,-30', 0, 14, 18, 16, 13, 0)
    stroke(a, 'pink', '-44,30 0,26 36,26 48,42', 0, 15, 14, 0)
    for x, y, size, turn in ((-26, -28, .46, 60), (46, 6, .32, 110), (-4, 46, .36, 80)):
        a.put(petal, x, y, size, turn)


@skill('Shan_2')
def little_twisters(a):
    a.put(twister, 26, -12, .66, 10, 'pink')
    a.put(twister, -16, 10, .84, -4, 'blush')


@skill('Shan_3')
def stamping_ground(a):
    a.cut(oval(0, 26, 54, 22), 'pink')
    for x, y, size, turn in ((-28, 4, .62, -22), (30, 2, .66, 22), (0, -12, 1, 0)):
        with a.at(x, y, size, turn):
            a.jewel('0,-52 22,-8 18,40 0,48 -18,40 -22,-8', 'blush', 0)
    a.put(petal, -36, -38, .26, -40)
    a.put(petal, 36, -40, .26, 40)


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
