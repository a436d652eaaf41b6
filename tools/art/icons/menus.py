"""Tabs, menu buttons and the small signs of screens. Templates call them by their bare names."""
from art.lib.motifs import *


@icon
def hero(a):
    a.cut(twin('0,20! 36,24! 40,44 20,56 0,60'), 'teal')
    for _ in a.sides():
        a.cut(shape('10,-28! 26,-50 48,-62! 52,-36 42,-8!'), 'fox', inside=lambda: (
            a.fill(poly('20,-70 70,-70 60,-36 40,-48 26,-44', 0), '#56292F'),
            a.fill(shape('22,-24! 32,-38 43,-45! 43,-30 38,-14!'), '#FFF3DA')))
    head = twin('0,-33 26,-29 43,-10 49,6 60,14! 49,19! 53,27! 28,36 0,45')
    a.cut(head, 'fox', inside=lambda: a.fill(twin('0,20! 10,12 30,14 62,2! 62,50! 0,50!'), a.down('#FFF7E4', '#F3D9AE')))
    a.cut(shape('-12,-28! -6,-42 6,-47! 4,-39! 15,-40! 11,-27!'), 'fox', shade=None, line=2.5)
    a.fill(box(-12, -31, 23, 8), tone('fox', TOP))
    for _ in a.sides(21, 0):
        a.flat(shape('-10,9! -9,-5 1,-11 11,-6! 9,7'), 'snow', 2)
        a.fill(oval(-1, 1, 6.5, 8.5), '#2FA68C')
        a.fill(oval(-1, 1, 4, 6), '#171030')
        a.line('-10,-15 0,-20 11,-18', '#8A3414', 4)
    a.fill(oval(-23, -3, 2.4) + oval(18, -3, 2.4), '#FFFFFF')
    a.line('-14,28 -7,32 0,28! 8,32 16,26', '#66230F', 3)
    a.fill(twin('0,16 8,18 5,24 0,27'), '#45200F')
    a.bead(0, 53, 7, 'gold')


@icon
def growth(a):
    a.cut(twin('0,22! 34,22! 27,56! 0,59'), 'copper')
    a.cut(box(-41, 16, 82, 17, 6), 'copper')
    stem = twin_poly('0,-64 32,-26 11,-28 8,18', 4)
    for _ in a.sides(31, -6, .48, 62):
        a.cut(LEAF, 'moss', inside=lambda: a.line('0,44 2,-28', tone('leaf', TOP), 6))
    a.cut(stem, 'leaf')
    a.glint(44, -46, 11, 'lemon')
    a.glint(-42, -38, 7, 'lemon')


@icon
def dungeon(a):
    wall = twin('0,-54 34,-44 52,-12 54,48! 0,48!')
    a.thick(wall, 7, 0, 'iron')
    a.cut(wall, 'iron', inside=lambda: a.line(both(curve('20,-20 38,-42|28,0 56,-8|30,24 58,24')), tone('iron', INK), 3))
    door = twin('0,-28 20,-20 30,2 30,48! 0,48!')
    a.cut(door, 'dark', light=None, inside=lambda: a.halo(0, 50, 52, '#B45CFF'))
    a.rod('-14,-22 -14,0|0,-26 0,3|14,-22 14,0|-25,-9 25,-9', 'brass', 3.5)
    for _ in a.sides():
        a.fill(shape('4,27! 20,17! 18,28 11,30'), '#FFE27A')
    a.cut(twin_poly('0,-60 14,-60 9,-28'), 'gold')
    a.cut(box(-60, 44, 126, 14, 5), 'stone')


@icon
def summon(a):
    a.cut(twin('0,26! 24,26! 28,42 42,52! 40,60! 0,62'), 'gold')
    ball = oval(0, -8, 47)
    a.cut(ball, 'blue', shade=(6, 7), inside=lambda: (a.halo(0, -4, 46, '#FF9CE0'), a.put(gold_star, 0, -6, .58, 10, 'lemon')))
    gloss(a, '-36,-14 -31,-31 -17,-43')
    a.cut(twin('0,30! 10,36 22,30 38,20! 33,38 18,46 0,47'), 'gold')
    a.glint(46, -44, 15, 'lemon')
    a.glint(-52, 22, 9, 'lemon')


@icon
def adventure(a):
    a.rod(oval(0, -53, 10), 'gold', 6)
    a.thick(oval(0, 4, 50), 7, 1, 'gold')
    a.cut(oval(0, 4, 50), 'gold')
    a.cut(oval(0, 4, 38), 'paper', line=2.5, shade=(-3, -5), light=None)
    a.fill(star(33, 9, 4, 0).move(0, 4), '#CFA56B')
    with a.at(0, 4, 1, 38):
        a.jewel('0,38 -12,0 12,0', 'sky', 0)
        a.jewel('0,-40 12,0 -12,0', 'rose', 0)
    a.bead(0, 4, 6, 'gold')


def tick(a, paper='leaf'):
    a.rod('-36,2 -12,28! 38,-30', paper, 22)


@icon
def quests(a):
    with a.at(turn=-7):
        a.thick(box(-44, -48, 84, 104, 9), 6, 2, 'wood')
        a.cut(box(-44, -48, 84, 104, 9), 'wood')
        a.cut(shape('-35,-38! 31,-38! 31,30! 16,47! -35,47!'), 'cream', line=2.5, light=None)
        for y in (-16, 6, 28):
            a.line(f'-4,{y} {8 if y > 20 else 21},{y}', '#B98A52', 5)
        a.put(tick, -19, -17, .24)
        a.put(tick, -19, 5, .24)
        a.line(box(-25, 22, 12, 12, 3), '#B98A52', 3)
        a.cut(twin('0,-60 10,-56 13,-49! 22,-47 22,-34! 0,-34!').move(-2, 0), 'gold')
    a.put(feather, 40, 14, .72, 24, 'rose', 'blush')


@icon
def album(a):
    book(a, 'teal', crest, 'gold')


@icon
def attendance(a):
    with a.at(turn=-6):
        page = box(-48, -42, 92, 94, 10)
        a.thick(page, 6, 4, 'paper')
        a.cut(page, 'cream', inside=lambda: [a.fill(box(x, y, 15, 13, 3), '#E9CC98') for x in (-37, -10, 17) for y in (-4, 14, 32)])
        a.cut(box(-48, -42, 92, 28, (10, 10, 0, 0)), 'rose', on=page)
        a.rod('-26,-54 -26,-33|22,-54 22,-33', 'gold', 8)
    a.put(tick, 4, 18, .68)


@icon
def ranking(a):
    for x, top, paper in ((-56, 14, 'steel'), (18, 26, 'copper'), (-20, -6, 'gold')):
        a.thick(box(x, top, 39, 56 - top, 4), 5, 0, paper)
        a.cut(box(x, top, 39, 56 - top, 4), paper)
    a.line('-7,16 1,9! 1,40', '#A3530F', 7)
    a.put(crown, 1, -36, .62, -6)


@icon
def power_save(a):
    with a.at(-10, 6, 1, 14):
        a.cut(box(-13, -58, 26, 16, 4), 'gold')
        a.cut(box(-32, -47, 64, 100, 13), 'steel')
        a.cut(box(-23, -37, 46, 80, 6), 'night', line=2, light=None)
        for y in (-8, 8, 24):
            a.flat(box(-19, y, 38, 14, 3), 'leaf', 1)
    a.put(moon, 28, -22, .66)


@icon
def guild(a):
    a.rod('-50,-44 50,-44', 'wood', 8)
    flag = twin('0,-48! 38,-48! 36,0 40,56! 0,36!')
    a.cut(flag, 'blue', inside=lambda: a.line(twin('0,-60! 29,-60! 28,0 30,40! 0,26!'), tone('gold', TOP), 4))
    a.put(crest, 0, -8, .48, 0, 'gold')
    for _ in a.sides():
        a.bead(52, -44, 8, 'gold')


@icon
def events(a):
    a.rod('4,-8 0,-28 12,-36 8,-52', 'sky', 6)
    a.rod('12,2 30,-4 38,8 54,2', 'leaf', 6)
    with a.at(-16, 18, 1, 45):
        a.cut(twin('0,-26! 30,-26! 0,56!'), 'gold', inside=lambda: a.line('-30,4 30,-12|-30,30 30,12', tone('rose', BOTTOM), 11))
        a.cut(oval(0, -26, 30, 10), 'wine', shade=(-2, -3), light=None)
    a.put(gold_star, 34, -32, .42, 15)
    a.bead(-22, -42, 6, 'pink')
    a.bead(42, 30, 6, 'violet')


@icon
def growth_pass(a):
    ticket(a, 'gold', crown, 'rose', 'lemon')


@icon
def season_pass(a):
    medal(a, 'violet', leaf, 'amber', ribbon='sky')


@icon
def sky_island(a):
    a.cut(shape('-50,4! 50,4! 38,28 22,32! 4,62! -14,36! -34,30'), 'wood',
          inside=lambda: a.line('-14,36 -10,18|22,32 18,18', tone('wood', SHADE), 3.5))
    a.cut(box(18, -26, 9, 26, 2), 'bark')
    a.cut(rosette(19, 6, .5).move(25, -38), 'moss')
    a.cut(scallops('-52,2 -24,-6 24,-6 52,2 32,13 8,15 -14,15 -34,13', .24), 'leaf')
    a.cut(box(-32, -28, 34, 30, 3), 'cream')
    a.fill(box(-20, -16, 11, 18, (5, 5, 0, 0)), '#7C3E20')
    a.cut(twin('0,-54! 12,-38 27,-25! 0,-23').move(-15, 0), 'rose')
    a.put(cloud, -36, 42, .44)
    a.put(cloud, 42, 34, .34)


@icon
def menu(a):
    for y, paper in ((-34, 'gold'), (0, 'cream'), (34, 'cream')):
        a.cut(box(-48, y - 11, 96, 22, 11), paper, line=4, shade=(2, 6))


def snore(a, x, y, size):
    with a.at(x, y, size):
        a.rod('-12,-12 12,-12! -12,12! 12,12', 'snow', 7)


@icon
def dream(a):
    a.put(moon, -4, -8, 1)
    a.line('-38,-6 -31,0 -23,-4', '#7A440E', 3.5)
    a.put(cloud, 10, 36, .82, 0, 'lilac')
    a.put(gold_star, 32, -26, .38, 12, 'pink')


@icon
def offline(a):
    a.put(tail, 2, 20, 1.02, -82)
    a.put(hero_asleep, 14, 4, .74, 10)
    snore(a, -36, -24, .7)
    snore(a, -14, -48, .95)


def hero_asleep(a):
    a.cut(FOX.scale(1.1, 1), 'fox', inside=lambda: a.fill(twin('0,26! 14,14 60,6! 60,50! 0,50!'), '#FFF3DA'))
    a.line(both(curve('10,2 19,8 29,1')), '#66230F', 4.5)
    a.fill(oval(0, 34, 7, 5), '#45200F')


@icon
def martial_arts(a):
    a.cut(shape('4,10! 22,24 50,40! 38,56! 14,38 -4,18!'), 'rose')
    a.cut(shape('-26,22! -44,0 -44,-30! 44,-30! 42,4 26,24! 26,48! -26,48!'), 'fox')
    for x, top in ((22, -42), (0, -50), (-22, -52), (-44, -46)):
        a.cut(box(x, top, 22, 42, 11), 'fox', line=3)
    a.cut(shape('-48,-14! -10,-14 4,-4 -8,7 -34,8'), 'fox', line=3)
    a.cut(box(-31, 24, 62, 26, 6), 'cream', inside=lambda: a.line('-32,42 32,30', tone('cream', SHADE), 3))


@icon
def summer(a):
    a.cut(shape('-52,54! -30,38 10,34 52,54! 0,58'), 'straw')
    with a.at(turn=-16):
        a.rod('0,-54 0,44', 'wood', 6)
        a.cut(shape('-58,0! -42,-32 0,-48 42,-32 58,0! 40,-6 22,2! 0,-5 -22,2! -40,-6'), 'rose',
              inside=lambda: a.fill(twin('0,-50! 16,-28 22,4! 0,4!'), '#FFF7E4'))
    a.put(gold_star, 38, 34, .36, 20, 'fox')


@icon
def free_ads(a):
    a.rod('-18,-54 0,-34! 20,-56', 'steel', 4)
    a.rod('-32,40 -38,54|32,40 38,54', 'bark', 8)
    a.thick(box(-54, -34, 102, 80, 16), 7, 0, 'wood')
    a.cut(box(-54, -34, 102, 80, 16), 'wood')
    a.cut(box(-43, -24, 80, 59, 12), 'sky', line=2.5, shade=(-3, -4), light=None)
    a.cut(poly('-17,-15 21,5 -17,26', 6), 'cream')


@icon
def newbie(a):
    a.cut(oval(0, -10, 36, 36), 'lemon')
    a.put(leaf, 12, -52, .24, 50)
    a.fill(both(oval(15, -16, 4.5, 6)), '#45200F')
    a.fill(both(oval(24, -5, 6, 4)), '#FF9A6A')
    a.flat(poly('0,-13 9,-7 0,1 -9,-7', 2), 'fox')
    a.cut(shape('-46,0! -30,14! -16,4! 0,18! 16,4! 30,14! 46,0! 40,34 0,56 -40,34'), 'cream', shade=(8, 7))


@icon
def chat(a):
    a.cut(shape('20,-10 50,2 56,26 46,42! 52,56! 30,48! 0,42 -6,10'), 'sky')
    a.cut(shape('-8,-48 30,-38 42,-12 26,14 -16,22! -44,38! -38,14! -55,-12 -44,-38'), 'cream')
    for x in (-28, -6, 16):
        a.bead(x, -13, 5.5, 'fox')


@icon
def notice(a):
    a.put(bell, 0, 0, 1, 14)
    a.rod('-40,-44 -50,-30 -53,-16|50,-22 56,-8 55,6', 'cream', 4)


@icon
def bag(a):
    a.rod('-18,-38 -12,-54 12,-54 18,-38', 'bark', 7)
    body = twin('0,-40 34,-36 46,0 48,40 30,52 0,53')
    a.thick(body, 7, 0, 'wood')
    a.cut(body, 'wood')
    a.cut(twin('0,-42 36,-38 45,-10 34,8 0,14'), 'bark', on=body,
          inside=lambda: a.line('-36,-14 -28,1 0,6 28,1 36,-14', tone('wood', TOP), 2))
    a.cut(box(-8, -8, 16, 44, 5), 'fox')
    a.cut(box(-14, 4, 28, 22, 6) + box(-6, 11, 12, 8, 2), 'gold', hole=True)


@icon
def enhance(a):
    a.put(anvil, 0, 16, 1)
    a.put(burst, -14, -22, .42)
    with a.at(8, -38, 1, -20):
        a.rod('0,0 52,6', 'wood', 9)
        a.cut(box(-14, -21, 28, 42, 6), 'gold')


@icon
def wardrobe(a):
    a.rod('0,-34 0,-48 9,-55 2,-64 -7,-59', 'gold', 4)
    tunic(a)


@icon
def sound(a):
    a.cut(box(-54, -18, 28, 36, 7), 'brass')
    a.cut(shape('-32,-18! -12,-26 8,-48! 8,48! -12,26 -32,18!'), 'gold')
    a.cut(oval(8, 0, 11, 48), 'brass', shade=(-4, 0), light=None)
    a.rod('30,-18 35,0 30,18|44,-34 54,0 44,34', 'sky', 7)


@icon
def music(a):
    a.cut(poly('-24,-40 48,-56 48,28 36,28 36,-26 -12,-15 -12,40 -24,40'), 'violet', shade=(3, 4))
    for x, y in ((-32, 40), (28, 28)):
        a.cut(oval(x, y, 20, 15).turn(-20, x, y), 'violet')


@icon
def language(a):
    land = shape('-44,-30 -14,-44 -2,-28 -16,-14 -8,4 -18,30 -30,6 -48,-6') + shape('14,-22 40,-34 54,0 36,30 20,34 20,10 8,-4')
    a.cut(oval(0, 0, 50), 'sky', shade=(7, 8), inside=lambda: a.flat(land, 'leaf', 1.5))
    gloss(a, '-38,-14 -31,-28 -18,-38')


@icon
def account(a):
    with a.at(turn=-8):
        a.thick(box(-56, -38, 108, 76, 10), 4, 5, 'paper')
        a.cut(box(-56, -38, 108, 76, 10), 'cream')
        a.cut(box(-47, -27, 48, 54, 7), 'sky', line=2.5, light=None)
        a.put(crest, -23, 0, .42, 0, 'fox')
        a.line('12,-18 40,-18|12,0 34,0|12,18 40,18', '#B98A52', 6)


@icon
def info(a):
    a.cut(oval(0, 0, 50), 'sky')
    a.bead(0, -26, 8, 'cream')
    a.cut(poly('-14,-9 9,-9 9,24 16,24 16,34 -15,34 -15,24 -8,24 -8,1 -14,1'), 'cream')


@icon
def quill(a):
    a.put(feather, 16, -14, .95, 30, 'sky', 'snow')
    a.cut(twin('0,16! 12,16! 14,26 28,34 28,56! 0,58').move(-16, 0), 'night')
    a.cut(box(-32, 12, 32, 10, 4), 'gold')


@icon
def power(a):
    for _ in a.sides():
        a.borrow('sword')


@icon
def upgrade(a):
    arrow(a)


@icon
def swap(a):
    for i in a.around(2):
        a.cut(shape('-46,-38! 10,-38! 10,-54! 54,-27! 10,0! 10,-16! -46,-16!'), 'sky' if i else 'gold')


@icon
def warning(a):
    sign = twin_poly('0,-56 58,48', 10)
    a.cut(sign, 'rose')
    a.cut(twin_poly('0,-34 39,37', 5), 'cream', on=sign)
    a.cut(box(-5, -12, 10, 28, 5), 'rose')
    a.bead(0, 27, 5.5, 'rose')


@icon
def storm(a):
    a.cut(shape('2,0! 24,0! 12,22! 28,22! -10,58! -2,32! -16,32!'), 'gold')
    a.cut(shape('-40,10! -56,-6 -48,-26 -30,-28! -20,-48 8,-50 22,-32! 46,-32 57,-10 42,10!'), 'steel')


@icon
def home(a):
    a.cut(box(20, -50, 16, 34, 3), 'stone')
    wall = twin_poly('0,-36 40,-4 38,52', 5)
    a.cut(wall, 'cream')
    a.cut(twin('0,-54! 26,-26 58,-4! 48,10! 22,-8 0,-28!'), 'rose', on=wall)
    a.cut(box(-15, 10, 30, 42, (15, 15, 0, 0)), 'teal')
    a.bead(7, 33, 3, 'gold')


@icon
def timer(a):
    clock(a)
