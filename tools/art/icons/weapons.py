"""The six families. Each is drawn upright and laid on the diagonal; its build grows with the grade, its dress comes from the theme."""
from art.icons.themes import *


def handle(a, t, top, bottom, width=13):
    wraps = '|'.join(f'-10,{y + 3} 10,{y - 3}' for y in range(bottom - 8, max(top, bottom - 44), -9))
    a.cut(box(-width / 2, top, width, bottom - top, 4), t.grip, shade=(3, 0), inside=lambda: a.line(wraps, tone(t.grip, INK), 2.6, .8))


def pommel(a, t, y):
    if t.grade < A:
        a.bead(0, y, 8, t.trim)
    elif t.grade < SS:
        a.cut(twin('0,-9 11,-5 8,6 0,15!').move(0, y), t.trim)
    else:
        a.cut(twin('0,-8 8,-8! 16,-12! 13,4 0,19!').move(0, y), t.trim)
        a.bead(0, y + 2, 5, t.stone)


def lashing(a, y, width):
    a.rod(f'{-width},{y - 8} {width},{y + 8}|{-width},{y + 8} {width},{y - 8}', 'straw', 5)


GUARDS = [twin('0,-6 24,-6! 24,6! 0,7'), twin('0,-8 16,-6 29,-11! 26,4 0,10'), twin('0,-12 18,-7 27,10! 14,7 0,10'),
          twin('0,-14! 12,-6 32,-12! 24,6 0,14'), twin('0,-18! 10,-8 22,-14! 24,-4! 34,2! 18,10 0,14'),
          twin('0,-20! 12,-8 28,-22! 28,-2 36,10! 16,10 0,16')]


@series('Weapon_Rapier')
def rapier(a, t):
    with a.at(turn=45):
        a.rod('22,26 30,42 20,60 2,64', t.trim, 5)
        t.cutting_edge(a, 20, 120, .52 + t.grade * .012)
        t.wings(a, 6, 26, .54 + t.grade * .026, 14)
        handle(a, t, 26, 62)
        pommel(a, t, 64)
        a.cut(GUARDS[t.grade].move(0, 24), t.trim)
        with a.at(0, 22, 1, -45):
            t.mark(a, 0, 0, .25 + t.grade * .02)
    t.sparkle(a, (44, 12), (-8, -46), (30, 44))


HEADS = [
    twin('0,-24 30,-24 42,-14 42,14 30,24 0,24'), twin('0,-26 22,-24 42,-21! 42,21! 22,24 0,26'),
    twin('0,-20 18,-21 44,-29! 44,29! 18,21 0,20'),
    twin_poly('0,-28 18,-28 24,-20 46,-30 46,30 24,20 18,28'), twin('0,-30 20,-24! 32,-26 48,-35! 48,35! 32,26 20,24! 0,30'),
    twin('0,-30 18,-24! 28,-34! 33,-25! 50,-38! 50,38! 33,25! 28,34! 18,24! 0,30')]


@series('Weapon_Hammer')
def hammer(a, t):
    head = HEADS[t.grade] if t.grade or t.step % 2 == 0 else twin_poly('0,-23 42,-23 42,23', 5)
    reach, height = head.frame()[2] / 2, head.frame()[3] / 2
    with a.at(turn=40):
        handle(a, t, -20, 66, 14)
        pommel(a, t, 66)
        if t.grade >= A:
            t.wings(a, 4, -42, .46 + t.grade * .036, -14)
            t.cutting_edge(a, -44, 24 + t.grade * 3, .4)
        else:
            t.wings(a, 3, 14, .52, 52)
            a.cut(box(-8, -62, 16, 20, 4), t.grip)
        with a.at(0, -26):
            t.surface(a, head, shade=(5, 8))
            for _ in a.sides(reach - 3):
                if t.grade or t.step > 1:
                    a.cut(box(-6, -height - (t.grade == C) * 2, 13, 2 * height + (t.grade == C) * 4, 5), t.trim, shade=(3, 3))
            if t.grade == C and t.step == 0:
                return lashing(a, 0, 15)
            with a.at(turn=-40):
                t.mark(a, 0, 0, .33 + t.grade * .016)
    t.sparkle(a, (-48, 6), (-2, 50), (50, 48))


@series('Weapon_Gatling')
def gatling(a, t):
    barrels, length = (2, 3, 3, 3, 3, 3)[t.grade], 60 + t.grade * 2
    half = barrels * 6
    with a.at(turn=-40):
        with a.at(-10, -18, .62 + t.grade * .05, 16, flip=True):
            t.wing(a)
        a.cut(shape('-44,8! -28,14! -38,50! -56,46!'), t.grip)
        a.rod('-50,-12 -66,-12 -66,10 -50,12', t.trim, 6)
        if t.grade >= S:
            with a.at(0, half + 8, 1, 90):
                t.cutting_edge(a, 0, length + 22, .44)
        for i in range(barrels):
            a.cut(box(-10, -half + i * 12, length + 10, 12, 3), t.body, line=2.6, shade=(0, 4), light=(0, 2.5))
        a.cut(box(27, -half - 3, 7, 2 * half + 6, 3), t.grip)
        flare = t.grade + t.step * .6
        a.cut(poly(f'{length - 10},{-half - 2} {length + 4},{-half - 3 - flare} {length + 4},{half + 3 + flare} {length - 10},{half + 2}'),
              t.trim)
        a.cut(oval(length + 4, 0, 9, half + 3 + flare), t.trim, shade=None)
        for i in range(barrels):
            a.fill(oval(length + 4.5, -half + 6 + i * 12, 3.6, 4.8), tone(t.stone, BOTTOM) if t.grade == SSS else tone(t.trim, INK))
        if t.grade >= B:
            a.cut(oval(-12, 34, 16), t.trim)
            a.bead(-12, 37, 6, t.stone)
        with a.at(-24, 0):
            drum = (box(-28, -22, 58, 44, 8), box(-30, -25, 60, 50, 20), shape('-32,0 -20,-26 30,-25! 30,25! -20,26'),
                    poly('-34,-14 -18,-30 30,-28 30,28 -18,30 -34,14'), shape('-34,0 -22,-29 6,-29 30,-36! 30,36! 6,29 -22,29'),
                    shape('-36,0 -24,-28! -26,-40! -8,-31! -4,-44! 10,-31! 30,-38! 30,36! 6,30 -22,28'))[t.grade]
            t.surface(a, drum, shade=(4, 8))
            a.cut(box(23, -half - 10, 11, 2 * half + 20, 4), t.trim)
            with a.at(-4, 0, 1, 40):
                t.mark(a, 0, 0, .32 + t.grade * .02)
    t.sparkle(a, (46, 40), (-48, -48), (22, 52))


@series('Weapon_Spear')
def spear(a, t):
    with a.at(turn=45):
        if t.grade >= B:
            a.cut(taper('2,-4 16,12 14,32 28,50', 6, 12 + t.grade, 9 + t.grade, 0), t.stone if t.grade > B else t.trim)
        handle(a, t, -10, 78, 11)
        pommel(a, t, 78)
        t.wings(a, 3, -8, .5 + t.grade * .026, 38)
        t.cutting_edge(a, -16, 68 + t.grade * 2, .9 - t.grade * .04)
        if t.grade == C and t.step < 2:
            return a.rod('-11,-18 11,-15|-10,-10 10,-7|-9,-2 9,1', 'straw', 5)
        a.cut(twin('0,-20 17,-22! 12,-6 8,8! 0,8'), t.trim)
        with a.at(0, -12, 1, -45):
            t.mark(a, 0, 0, .22 + t.grade * .018)
    t.sparkle(a, (-38, -30), (36, 42), (-14, -50))


LIMBS = [('0,-28 28,-22 52,-4', 12, 11, 7), ('0,-30 28,-25 50,-8 60,-10', 14, 13, 9, 0), ('0,-28 24,-32 46,-12 62,-18', 14, 17, 12, 0),
         ('0,-26 24,-34 48,-14 62,-12 68,-28', 14, 20, 15, 9, 0), ('0,-26 26,-36 50,-16 64,-14 70,-34', 16, 24, 18, 12, 0),
         ('0,-24 26,-36 52,-18 66,-20 68,-46', 18, 27, 20, 14, 0)]


@series('Weapon_Crossbow')
def crossbow(a, t):
    with a.at(turn=45):
        a.line('-50,-6 0,24! 50,-6', tone('cream', INK), 5.5)
        a.line('-50,-6 0,24! 50,-6', tone('cream', TOP), 2.5)
        t.wings(a, 22, -30, .42 + t.grade * .024, -6)
        a.cut(twin('0,-40 8,-38! 9,24 14,48 13,66! 0,70'), t.grip, shade=(4, 2))
        a.cut(twin('0,56 15,54! 15,68! 0,74' if t.grade < S else '0,50! 8,57! 19,50! 15,70 0,82!'), t.trim)
        for _ in a.sides():
            t.surface(a, taper(*LIMBS[t.grade]), -20, shade=(2, 4))
            if t.grade >= A or t.step >= 2:
                a.bead(49, -11, 4.5 + t.grade * .4, t.trim if t.grade < S else t.stone)
        a.cut(twin('0,12! 11,20! 11,34! 0,26!'), t.stone)
        a.cut(twin('0,-76! 13,-52! 4,-54! 3,20! 0,20!').scale(1 + t.grade * .05, 1), 'steel' if t.grade < SS else t.trim)
        with a.at(0, -24, 1, -45):
            t.mark(a, 0, 0, .25 + t.grade * .018)
    t.sparkle(a, (-50, 6), (-4, 52), (-52, -50))


@series('Weapon_Shan')
def fan(a, t):
    ribs, spread = (4, 5, 5, 5, 5, 5)[t.grade], 80 + t.grade * 4
    step = spread / (ribs - 1)
    with a.at(0, 30, 1, 18):
        a.put(drop, 5, 22, .22 + t.grade * .012, -18, t.stone)
        if t.grade >= A:
            for _ in a.around(ribs, -spread / 2, step):
                a.cut(t.blade.scale(.44, .62).move(0, -24 - t.grade * 1.6), 'steel' if t.grade < SS else t.trim, shade=(2, 2))
        rim = [polar(66, -spread / 2 - step / 2 + i * step) for i in range(ribs + 1)]
        cloth = scallops(rim + [polar(4, 90), polar(4, -90)], (0, .22, .12, -.16)[t.step])
        cloth = Path(cloth.steps[:ribs + 1] + [('L', [(0, 6)]), ('Z', [])])

        def folds():
            for _ in a.around(ribs, -spread / 2, step):
                a.fill(corners((0, 0), (0, -90), polar(90, step / 2), r=0), tone(t.body, INK), .2)
            if t.grade:
                a.line(oval(0, 0, 56), tone(t.trim, TOP), 4)
            a.flat(oval(0, 0, 25), t.grip, 1.5)
        t.surface(a, cloth, -40, more=folds, shade=None)
        for _ in a.sides(0, 0, 1, spread / 2 + step / 2):
            a.cut(twin('0,-72! 6,-62 4,0 0,12'), t.trim)
        t.wings(a, 2, 2, .42 + t.grade * .03, 44)
        a.bead(0, 0, 7, t.trim)
        with a.at(0, -40, 1, -18):
            t.mark(a, 0, 0, .29 + t.grade * .014)
    t.sparkle(a, (42, 48), (50, -50), (-52, 52))


FAMILIES = {'Rapier': rapier, 'Hammer': hammer, 'Gatling': gatling, 'Spear': spear, 'Crossbow': crossbow, 'Shan': fan}
