"""Helmets, shirts, necklaces and rings: the build grows with the grade, the dress comes from the theme."""
from art.icons.themes import *

DOMES = [twin('0,-34 28,-25 41,0 42,16! 0,22'), twin('0,-42! 26,-28 40,-2 41,14! 0,18'),
         twin('0,-38 30,-27 42,2 41,34 24,50! 22,20 0,12'), twin('0,-42! 30,-28 41,2 42,30 46,44! 22,50 0,58!'),
         twin('0,-40 32,-28 42,4 40,28 50,42! 20,54! 16,26! 0,34!'), twin('0,-40 30,-30 42,-4 54,16! 43,19! 49,34! 22,42 0,60!')]
EYE = shape('6,22! 18,10 33,6! 29,19 16,24')


@series('Armor_Helmet')
def helmet(a, t):
    dome = DOMES[t.grade]
    with a.at(turn=-7):
        if t.grade >= A:
            t.cutting_edge(a, -28, 30 + t.grade * 2, .5)
        t.wings(a, 32, 4, .56 + t.grade * .024, -20)
        for _ in a.sides(0, 0):
            a.cut(shape('12,-28! 22,-45 37,-55! 41,-34 37,-12!'), t.body if t.grade < SS else t.trim,
                  inside=lambda: a.fill(shape('22,-27! 27,-38 34,-43! 34,-22!'), tone(t.grip, BOTTOM)))
        a.cut(twin('0,0 36,0! 36,32 24,44 0,46'), 'dark', shade=None, light=None,
              inside=lambda: a.fill(twin('0,39 24,36 40,24! 40,50! 0,50!'), tone(t.grip, BOTTOM)))
        if t.grade <= B:
            for _ in a.sides():
                a.cut(shape('24,10! 42,8! 43,34 30,52! 23,34'), t.body if t.step > 1 else t.grip)
        t.surface(a, dome, shade=(8, 6), more=lambda: a.fill(taper('-8,-36 -24,-20 -30,4', 0, 9, 0), '#FFFFFF', .6))
        if t.grade == S:
            a.flat(twin('0,20! 33,10! 31,22! 6,29! 4,46! 0,48!'), 'dark', 1.5)
            a.line(both(curve('11,22 25,18')), tone(t.stone, TOP), 3.5)
        if t.grade == SS:
            a.flat(both(shape('5,24! 14,13 33,11! 30,24 17,29!')), 'dark', 1.5)
            a.rod(both(curve('20,52 36,46 47,41')), t.trim, 4)
        if t.grade == SSS:
            a.cut(twin('0,22! 10,30 30,27 50,18! 47,33! 22,42 0,60!'), t.trim, line=2.5)
            a.flat(both(EYE), 'dark', 2)
            a.fill(both(EYE.scale(.7, .6, 20, 17)), '#FFF59A')
            a.fill(twin('0,44 7,45 0,54!'), tone(t.trim, INK))
        band = (twin('0,10 44,3! 45,17! 0,25'), twin('0,6 40,2! 56,18! 30,19 0,24'), twin('0,-2 43,-6! 44,7! 8,13! 5,32! 0,36!'),
                twin('0,2! 44,-12! 43,2! 0,16!'), twin('0,-4! 22,-3! 28,-12! 33,-5! 47,-15! 43,4! 0,11'),
                twin('0,0! 22,-6 48,-20! 40,-5 0,13!'))[t.grade]
        a.cut(band, t.trim, on=dome, shade=(2, 4))
        t.mark(a, 0, 2 if t.grade < A else -7, .28 + t.grade * .012)
    t.sparkle(a, (50, 48), (-52, 48), (48, -52))


@series('Armor_Shirts')
def shirt(a, t):
    chest = twin('0,-28 14,-40! 32,-36! 33,-8 25,18! 0,24')
    with a.at(turn=-5):
        if t.grade >= SS:
            a.cut(twin('0,-36! 36,-34! 50,6 60,50! 40,46! 30,56! 0,50'), t.stone if t.grade == SSS else t.grip, light=None)
        if t.grade >= A:
            t.wings(a, 24, -32, .44 + t.grade * .036, -16)
        a.cut(twin('0,-44 16,-42! 14,-20! 0,-16') if t.grade < SS else twin('0,-48 14,-50 25,-58! 18,-24! 0,-16'),
              'dark' if t.grade < SS else t.grip, light=None)
        for _ in a.sides():
            a.cut(shape('26,-36! 42,-28 54,-2! 38,6! 26,-12!'), t.grip)
        a.cut(twin('0,14! 26,14! 35,46! 0,52'), t.grip)
        if t.grade >= B:
            for _ in a.sides():
                a.cut(shape(f'6,20! 27,16! {35 + t.grade},{36 + t.grade * 2}! {18},{42 + t.grade * 3}! 8,36'), t.body)
        if t.grade >= S:
            a.cut(twin('0,20! 10,20! 11,48 0,62!'), t.trim)
        t.surface(a, chest, -8, shade=(7, 4), more=lambda: t.grade >= A and a.line(both(curve('0,12 14,4 32,0')), tone(t.trim, TOP), 4))
        a.rod('-15,-40 -8,-30 0,-26 8,-30 15,-40', t.trim, 5)
        a.cut(twin('0,17 28,12! 29,23! 0,29'), t.trim if t.grade or t.step < 2 else 'bark', shade=(0, 3))
        a.bead(0, 23, 6, t.stone)
        for _ in a.sides(36, -30):
            if t.grade >= S:
                a.cut(shape('-4,4! 20,2! 24,20! 6,18'), t.trim)
            if t.grade or t.step > 1:
                pad = '-14,-6! 0,-12 15,-4 19,10! 0,8' if t.grade < SS else '-16,-6! -2,-14 12,-12! 26,-20! 22,-2 24,11! 0,9'
                a.cut(shape(pad).scale(.85 + t.grade * .05), t.trim if t.grade < S else t.body)
            if t.grade == B:
                a.put(t.wing, 0, -2, .4)
        t.mark(a, 0, -7, .27 + t.grade * .016)
    t.sparkle(a, (50, 46), (-52, 44), (0, -54))


@series('Armor_Necklace')
def necklace(a, t):
    loop = twin('0,-56 30,-50 42,-28 28,-2 0,14!')
    a.rod(loop, t.trim if t.grade else ('straw', 'bark', 'copper', 'iron')[t.step], 5)
    places = ((16, 7), (29, -4), (38, -16), (42, -30), (37, -44), (24, -53), (8, -56))
    for i, (x, y) in reversed(list(enumerate(places[:(1 + t.step // 2, 3, 5, 7, 7, 7)[t.grade]]))):
        for side in (-1, 1):
            a.bead(side * x, y, 7.4 - i * .5, (t.body, t.trim, t.stone, t.trim)[i % 4] if t.grade >= S else (t.body, t.trim)[i % 2])
    if t.grade >= SS:
        a.cut(twin('0,8 24,-2 42,-22! 46,-4 30,18 0,28'), t.trim)
    t.wings(a, 14, 30, .5 + t.grade * .04, 22)
    if t.grade >= A:
        with a.at(0, 34, 1, 180):
            t.cutting_edge(a, 0, 26 + t.grade * 3, .56)
    if t.grade:
        setting(a, t, 26)
    t.mark(a, 0, 26, .5 if t.grade == C else .4)
    t.sparkle(a, (0, -30), (-50, -40), (52, 52))


def setting(a, t, y):
    rim = (None, oval(0, 0, 28), rosette(28, 8, .26), star(36, 29, 6, 5), rosette(28, 12, .5), star(39, 28, 8, 3))[t.grade]
    a.cut(rim.move(0, y), t.trim, shade=(3, 3))
    a.flat(oval(0, y, 23), 'cream' if t.grade <= A else t.grip, 1.5)


@series('Armor_Ring')
def ring(a, t):
    hole = 27 - t.grade * .8
    outside = oval(0, 0, 40, 37) if t.grade or t.step != 3 else corners(*[polar(42, 22 + i * 45) for i in range(8)])
    band = (outside + oval(0, 0, hole, hole - 2)).move(0, 18)
    with a.at(turn=14):
        a.thick(band, 8, 0, t.body, hole=True)
        t.surface(a, band, 18, hole=True, shade=(3, 4))
        if t.grade >= A:
            a.rod(both(curve('20,-8 31,6 33,22')), t.trim, 6)
            for side in (-1, 1):
                a.bead(33 * side, 25, 5.5, t.stone)
        t.wings(a, 14, -14, .54 + t.grade * .034, 6)
        if t.grade:
            setting(a, t, -22)
        else:
            a.cut(twin('0,-24 22,-24! 15,-6! 0,-4'), t.trim)
        with a.at(0, -22 if t.grade else -30, 1, -14):
            t.mark(a, 0, 0, .52 if t.grade == C else .4)
    t.sparkle(a, (50, 48), (-52, 48), (50, -52))
