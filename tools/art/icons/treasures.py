"""Relics, souvenirs and the fox's pearls."""
from art.icons.marks import boot
from art.lib.motifs import *
from art.icons.pets import mitten, toadstool
from art.icons.themes import clover


def relic(number):
    return named(f'Relic_{number}')


def souvenir(number):
    return named(f'Souvenir_{number}')


def under_glass(a, glass, base, draw, *args, paper='ice', y=-8):
    a.cut(glass, paper, inside=lambda: a.put(draw, 0, y, .62, 0, *args))
    a.cut(twin('0,32! 34,32! 44,54! 0,57'), base)
    gloss(a, '-32,-10 -28,-26 -17,-37', 4)


def jar(a, paper, draw, *args):
    a.cut(twin('0,-36! 26,-36! 40,-20 41,36 28,52 0,54'), paper, inside=lambda: a.put(draw, 0, 12, .66, 0, *args))
    a.cut(box(-32, -54, 64, 20, 6), 'brass')
    gloss(a, '-30,-14 -32,4 -31,22', 4)


def notes(a, paper='lemon'):
    a.cut(poly('-4,-50 36,-34 34,-12 8,-22 8,30 -4,30'), paper)
    a.cut(oval(-14, 30, 22, 17).turn(-20, -14, 30), paper)


item('Relic_1_1', under_glass, twin('0,-52 30,-40 40,-6 40,36! 0,36!'), 'wood', clover)
item('Relic_6_1', jar, 'teal', lambda a: a.rod('-28,-10 -24,0 -28,10|-6,-24 2,0 -6,24|16,-38 28,0 16,38', 'lemon', 8))
item('Relic_4_2', lambda a: a.put(mitten, 0, 0, 1, 16))
item('Relic_3_3', lambda a: (boot(a, 'wine'), a.put(gold_star, -38, 24, .3)))
item('Souvenir_1_1', lambda a: (a.put(feather, -16, 4, .86, -16, 'rose', 'blush'), a.put(feather, 10, 0, 1, 24, 'amber', 'cream')))
item('Souvenir_1_2', lambda a: (a.put(flame, 30, -40, .44), book(a, 'bark', feather)))
item('Souvenir_2_1', lambda a: (a.jewel('0,-56 24,-14 38,18 24,46 -24,46 -38,18 -24,-14', 'ice'), a.glint(26, -28, 14, 'snow')))
item('Souvenir_2_2', under_glass, oval(0, -8, 46), 'red', pine, 'snow', paper='blue')
item('Souvenir_3_1', lambda a: (flask(a, 'night', twin('0,-40! 12,-40! 14,-16 44,40 34,52 0,53'), -14), a.put(bolt, 0, 18, .54)))


@relic('1_2')
def flute(a):
    with a.at(turn=48):
        a.put(leaf, 20, 26, .32, 70)
        a.cut(poly('-8,-66 8,-66 13,-48 13,62 -13,62 -13,-48', 4), 'wood', shade=(7, 0))
        a.rod('-12,-40 12,-40|-12,48 12,48', 'gold', 6)
        for y in (-22, -4, 14, 32):
            a.fill(oval(0, y, 5), tone('wood', INK))
    a.put(notes, -32, -30, .42, -10, 'leaf')


@relic('1_3')
def mushroom_crown(a):
    for x, y, size, turn in ((-34, 10, .6, -20), (34, 10, .6, 20), (0, 0, .84, 0)):
        with a.at(x, y, size, turn):
            a.cut(box(-13, -26, 26, 60, 8), 'cream')
            toadstool(a)
    a.cut(twin('0,22 46,14! 42,38! 0,46'), 'gold')
    a.bead(0, 33, 7, 'leaf')


@relic('1_4')
def beehive_purse(a):
    a.rod('-22,-28 -16,-54 16,-54 22,-28', 'bark', 6)
    for y, width in ((34, 40), (14, 48), (-6, 43), (-25, 30)):
        a.cut(box(-width, y - 13, 2 * width, 28, 14), 'amber', shade=(3, 7))
    a.cut(oval(0, 20, 13), 'dark', light=None)
    a.put(drop, 4, 44, .24, 0, 'lemon')


@relic('2_1')
def empty_hourglass(a):
    with a.at(turn=-14):
        a.cut(twin('0,-44! 26,-44! 24,-20 6,0 24,20 26,44! 0,44!'), 'ice')
        gloss(a, '-16,-34 -13,-20 -7,-13|-16,34 -13,22')
        a.rod(both(curve('32,-44 39,0 32,44')), 'copper', 6)
        for y in (-56, 41):
            a.cut(box(-42, y, 84, 15, 7), 'teal')


@relic('2_2')
def cactus_harp(a):
    a.line('-14,-26 -14,36|0,-26 0,40|14,-26 14,36', tone('gold', SHADE), 4)
    a.rod('-38,-28 38,-28', 'wood', 8)
    a.rod('-36,-46 -30,-16 -38,16 -20,42 20,42 38,16 30,-16 36,-46', 'leaf', 17)
    a.line(both(curve('36,-4 46,-8|42,24 52,28|10,48 12,57')), tone('moss', INK), 2.6)
    a.put(blossom, 36, -50, .34, 0, 'pink')


@relic('2_3')
def dried_map(a):
    with a.at(turn=-8):
        a.cut(poly('-50,-38 -14,-44 -6,-32 4,-44 50,-40 46,-4 54,38 14,44 -24,38 -48,44 -44,14 -34,6 -48,0'), 'straw')
        a.line('-30,26 -22,20|-12,18 -2,20|8,18 14,12', tone('wood', SHADE), 4)
        a.rod('22,-8 38,8|38,-8 22,8', 'red', 5)
        a.put(sun, -22, -16, .3)


@relic('2_4')
def camel_bell(a):
    a.rod('-30,-56 0,-40! 30,-56', 'rose', 8)
    a.bead(0, 46, 11, 'wood')
    a.cut(twin('0,-40 20,-36! 32,0 38,40! 0,44'), 'copper', shade=(9, 3),
          inside=lambda: a.line('-40,22 -24,10! -12,24! 0,10! 12,24! 24,10! 40,22', tone('jade', TOP), 6))


@relic('3_1')
def bottle_post(a):
    with a.at(turn=40):
        a.cut(box(-9, -68, 18, 18, 4), 'wood')
        a.cut(twin('0,-54! 12,-54! 12,-32 27,-14 28,46 18,58 0,59'), 'jade')
        a.cut(box(-12, -14, 24, 62, 5), 'paper')
        a.rod('-12,16 12,16', 'red', 6)
        gloss(a, '-20,-8 -21,24', 4)


@relic('3_2')
def conch(a):
    a.cut(shape('-12,-38 22,-24 30,0! 46,-2! 46,46! -14,46 -46,26 -48,-16'), 'cream',
          inside=lambda: (a.line('-8,-20 -4,-40|-28,-12 -44,-26|-32,10 -54,14|-18,26 -28,46|6,26 8,48', tone('fox', TOP), 7),
                          a.line(SWIRL.scale(-1, 1).turn(20).move(-12, 8), tone('cream', INK), 3.5)))
    a.cut(oval(45, 22, 11, 25), 'jade', shade=(-4, -3), light=None)
    a.put(notes, 44, -34, .36, 10, 'sky')


@relic('3_4')
def pearl_in_shell(a):
    a.put(shell, 0, -12, .98, 0, 'lilac')
    a.cut(twin('0,16 50,20! 36,44 0,52'), 'violet')
    a.cut(oval(0, 22, 46, 11), 'blush', light=None)
    a.bead(0, 6, 21, 'snow')


@relic('4_1')
def snowball(a):
    a.cut(twin('0,24 40,22 54,38! 36,50 0,53'), 'wine')
    a.cut(rosette(39, 10, .2).move(0, -6), 'snow', shade=(9, 9))
    a.line(FLAKE.scale(.44).move(-2, -8), tone('sky', TOP), 4)
    a.glint(40, -38, 13, 'ice')


@relic('4_3')
def frozen_lantern(a):
    lantern(a, 'blue', 'ice')
    a.cut(shape('-36,-18! -16,-40 14,-40 36,-18! 30,4! 22,-16! 12,-6! 4,-18! -10,-16! -20,0! -26,-16!'), 'snow')


@relic('4_4')
def tuning_fork(a):
    with a.at(turn=28):
        a.rod('-36,-44 -42,-30 -38,-14|36,-44 42,-30 38,-14', 'sky', 4)
        a.cut(twin('0,2 9,-6 10,-36 17,-66! 26,-30 23,6 7,22! 7,50! 0,50!'), 'ice', shade=(4, 3))
        a.jewel('0,38 13,51 0,64 -13,51', 'blue')


@relic('5_1')
def pocket_volcano(a):
    a.put(volcano, 0, -12, .9)
    a.cut(twin('0,14 48,8! 46,38 0,58!'), 'blue', inside=lambda: a.line('-39,18 -36,34 0,48! 36,34 39,18', tone('gold', TOP), 2.6))
    a.bead(0, 28, 7, 'gold')


@relic('5_2')
def milk_tooth(a):
    a.rod('-12,-34 -40,-52|12,-38 44,-50', 'red', 6)
    a.cut(shape('-26,-28! 26,-32! 28,6 10,38 -22,58! -12,26 -22,0'), 'cream', shade=(9, 4))
    a.cut(shape('-30,-40! 28,-44! 32,-18! 16,-22! 2,-10! -12,-20! -28,-14!'), 'gold')
    a.bead(0, -29, 7, 'red')


@relic('5_3')
def match(a):
    with a.at(turn=32):
        a.cut(box(-8, -10, 16, 78, 3), 'straw', shade=(5, 0))
    a.put(flame, 12, -30, .7)
    a.cut(box(-2, -20, 19, 24, 7).turn(32, 8, -10), 'red')


@relic('5_4')
def chili(a):
    a.rod('20,-34 26,-52 40,-56', 'leaf', 7)
    a.cut(shape('18,-38 42,-20 34,18 0,46 -50,46! -14,24 -2,-14'), 'red', shade=(7, 6))
    a.cut(shape('-4,-24! 6,-40 28,-42 44,-20! 30,-24! 20,-16! 10,-26!'), 'leaf')
    gloss(a, '9,-8 4,10 -8,26')
    a.glint(-26, -12, 14, 'blush')


@relic('6_2')
def spectacles(a):
    with a.at(turn=-12):
        for _ in a.sides():
            a.rod('52,2 44,-30 30,-38 22,-30|0,2 8,6', 'brass', 5)
        for x in (-30, 30):
            a.cut(oval(x, 12, 26), 'gold')
            a.cut(oval(x, 12, 18), 'ice', line=2, shade=(-3, -3), light=None)
            gloss(a, f'{x - 8},16 {x + 5},3', 4)


@relic('6_3')
def listening_stone(a):
    a.jewel('-40,44 -54,0 -30,-40 14,-52 48,-22 54,22 34,46', 'iron', .76)
    a.line('-16,-6 -10,-26 10,-28 20,-10 8,10 2,26 -12,24|-3,-8 4,-13 6,-3', '#8DF8E0', 6)
    a.put(crystal, -44, 34, .34, -30, 'jade')


@relic('6_4')
def bat_umbrella(a):
    with a.at(turn=16):
        a.rod('0,-10 0,42 -9,54 -20,44', 'gold', 7)
        a.cut(Path('M-56 8 C-52 -20 -36 -34 -20 -39 L-18 -58 L-6 -43 L6 -43 L18 -58 L20 -39 C36 -34 52 -20 56 8 '
                   'Q40 -8 28 10 Q14 -4 0 14 Q-14 -4 -28 10 Q-40 -8 -56 8 Z'),
              'plum')
        a.fill(both(shape('5,-18! 22,-27! 17,-14')), '#FFE27A')


@souvenir('1_3')
def candle(a):
    a.rod(oval(44, 30, 11), 'brass', 5)
    a.cut(oval(0, 42, 46, 13), 'brass')
    a.cut(twin('0,-10 22,-12! 22,38! 0,44'), 'rose')
    a.cut(shape('-25,-12 0,-16 25,-12 22,12 13,2 4,20 -6,2 -20,6'), 'cream')
    a.put(flame, 0, -38, .42)


@souvenir('1_4')
def chestnut(a):
    a.rod('-30,-30 -38,-42 -32,-54|32,-30 40,-42 34,-54', 'snow', 4)
    a.cut(twin('0,-46! 20,-26 48,6 38,42 0,50'), 'bark', inside=lambda: a.flat(twin('0,30 50,20! 50,60! 0,60!'), 'straw', 1))
    a.flat(shape('-28,2! 0,-14 28,0! 0,14'), 'lemon')


@souvenir('1_5')
def egg_cup(a):
    a.cut(twin('0,-58 20,-44 30,-8 0,18'), 'cream', inside=lambda: a.fill(FLAME.scale(.4).move(0, -22), tone('flame', BOTTOM)))
    a.cut(twin('0,0 36,-6! 28,20 8,32 10,42 28,52! 0,57'), 'gold')
    a.jewel('0,6 8,15 0,24 -8,15', 'red')


@souvenir('2_3')
def scarf(a):
    bars = lambda: a.line('-10,14 50,4|-10,34 54,24', tone('snow', TOP), 7)  # noqa: E731
    a.rod('16,48 17,58|28,46 30,56|40,44 43,54', 'snow', 4)
    a.cut(shape('2,-16! 30,-20! 38,14 46,44! 10,50! 8,16'), 'blue', inside=bars)
    a.cut(oval(-4, -34, 42, 16), 'night')
    a.cut(shape('-48,-36! -4,-26 40,-38! 42,-12 -2,2 -48,-10'), 'blue',
          inside=lambda: a.line('-26,-34 -28,0|16,-34 18,0', tone('snow', TOP), 7))


@souvenir('2_4')
def skate(a):
    a.rod('-18,34 -18,52|30,34 30,52|-38,54 42,54 58,42', 'steel', 6)
    a.put(boot, 0, -6, .9, 0, 'sky')


@souvenir('2_5')
def music_box(a):
    a.rod('40,28 56,28 56,12', 'gold', 5)
    a.cut(box(-44, 6, 86, 46, 8), 'blue')
    a.cut(box(-48, 0, 94, 14, 6), 'steel')
    a.put(moon, 0, 33, .26)
    a.put(notes, -18, -30, .46, -10, 'ice')
    a.put(notes, 24, -38, .36, 12, 'sky')


@souvenir('3_2')
def weather_vane(a):
    a.rod('0,-10 0,50|-40,14 36,14', 'iron', 6)
    a.cut(poly('32,0 58,14 32,28', 2) + poly('-54,2 -38,2 -28,14 -38,26 -54,26 -46,14', 1), 'gold')
    a.cut(shape('-36,-48! -16,-38 -6,-26! 8,-32 12,-52 26,-52 36,-42! 26,-38! 24,-16 2,-2 -22,-12 -38,-26! -28,-32!'), 'copper')
    a.fill(oval(20, -45, 2.6), tone('copper', INK))
    a.cut(twin('0,42 16,46 24,58! 0,58!'), 'iron')


@souvenir('3_3')
def hairpin(a):
    a.cut(taper('20,-20 -14,16 -50,54', 13, 11, 0), 'gold')
    a.rod('34,-8 36,22', 'gold', 2)
    a.put(bolt, 36, 34, .3)
    a.put(blossom, 20, -24, .72, 0, 'violet', 'jade')


@souvenir('3_4')
def sock(a):
    a.cut(shape('-4,-52! 36,-48! 32,0 34,26 4,46 -30,52 -38,30 -6,10'), 'violet',
          inside=lambda: (a.line('-10,-18 40,-14|-10,2 40,6', tone('lemon', TOP), 8), a.fill(oval(-32, 42, 18), tone('cream', TOP))))
    a.cut(poly('-8,-56 40,-52 38,-32 -9,-36', 5), 'cream')
    a.put(bolt, -34, -18, .4, -20)


@souvenir('3_5')
def kite(a):
    a.rod('-14,22 -18,42 -36,42 -50,54', 'cream', 3)
    a.flat(poly('-32,32 -12,52 -10,36 -34,50', 1), 'sky')
    with a.at(10, -12, 1, 32):
        a.cut(poly('0,-48 36,-12 0,48 -36,-12'), 'rose', inside=lambda: a.fill(poly('0,-50 0,50 -40,-12 40,-12', 0), tone('lemon', TOP)))
        a.line('0,-46 0,46|-34,-12 34,-12', tone('wood', SHADE), 3)


def pearl(a, paper, draw, *args):
    for _ in a.sides():
        a.cut(shape('14,-34! 26,-50 41,-60! 48,-36 42,-8!'), paper)
    a.cut(oval(0, 6, 47), paper, shade=(6, 7), inside=lambda: a.halo(0, 8, 46, tone(paper, EDGE)))
    a.put(draw, 0, 8, .56, 0, *args)
    gloss(a, '-37,0 -32,-16 -20,-28', 4)


def fangs(a):
    for _ in a.sides():
        a.cut(shape('6,-36! 42,-40! 40,4 18,48! 14,4'), 'cream')


PEARLS = (('red', fangs), ('pink', heart), ('sky', target), ('amber', pouch), ('violet', twister), ('teal', book, 'wine', gold_star),
          ('leaf', borrowed('skull')),
          ('blue', moon), ('fox', cut_as(PAW, 'cream')))
for number, looks in enumerate(PEARLS, 1):
    item(f'FoxOrb_{number}', pearl, *looks)


def tails(a, count, paper):
    with a.at(0, 34):
        for _ in a.around(count, -(count - 1) * 17, 34):
            a.put(tail, 0, -46, .76, 0, paper)
    a.bead(0, 34, 16, 'violet')


for number, paper in enumerate(('fox', 'fox', 'amber', 'lilac'), 1):
    item(f'FoxOrb_Tail_{number}', tails, number + 1, paper)
