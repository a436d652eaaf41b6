"""A salamander who keeps the great fire. If it is out, it was not him."""
from art.lib.creature import *
from art.lib.rig import *

SKIN, BELLY, SPOT, IRIS, PAW = '#5a4a82', '#e0b5ae', '#ff8a2e', '#5fae7c', '#7a68a0'
LEATHER, WOOD, BRASS, GLASS, CAP = '#c2705a', '#9a6248', '#f0b545', '#a5dce8', '#8a4058'


def spots(q, where):
    for x, y, rx, ry, a in where:
        q.fill(oval(x, y, rx, ry, a), SPOT)
        q.fill(oval(x - rx * .2, y - ry * .24, rx * .5, ry * .42, a), '#ffc24a', .9)


def build(**kw):
    kw.setdefault('pose', {'torso': 3})
    f = Figure('salamander', (-360, -590, 830, 630), scale=.98, shadow=(20, 230), **kw)

    p = f.piece('tail', 'torso', (-80, -70))
    p.form(ribbon([(-60, -100), (-160, -40), (-250, -50), (-306, -120), (-290, -190)], [52, 46, 36, 23, 4]), SKIN, depth=12)
    spots(p, ((-130, -62, 18, 11, 20), (-190, -48, 17, 10, 0), (-250, -64, 14, 9, -30), (-288, -112, 10, 7, -70)))

    me = Upright(f, 'plump', SKIN, BELLY, PAW, '#241040')
    me.behind()

    def marks(q):
        spots(q, ((-96, -190, 17, 24, 10), (-112, -120, 14, 20, -8), (-70, -60, 20, 13, 10)))
        for y in (-190, -150, -110, -70):
            q.stroke([(10, y + 4), (70, y + 12), (150, y)], darker(BELLY, .12), 5, (.2, 1, .2), .6)
    me.torso(marks)

    p = f.piece('head', 'torso', (0, -225))
    head = curve([(-122, -290), (-118, -360), (-66, -414), (20, -428), (100, -408), (160, -372), (216, -348), (242, -310), (226, -262), (164, -228), (70, -210), (-30, -212), (-100, -240)])

    def face(q):
        q.fill(curve([(-80, -262), (20, -276), (120, -286), (260, -320), (240, -200), (60, -190), (-80, -200)]), f.grad(lighter(BELLY, .02), BELLY))
        blush(q, 0, -270, 46, 30, '#ff7a5a', .6)
        spots(q, ((-86, -330, 22, 15, 40), (-96, -276, 15, 11, 60), (-40, -396, 18, 11, -20), (190, -344, 12, 8, 30)))
    p.form(head, SKIN, inside=face)
    for x, y in ((210, -326), (226, -316)):
        p.fill(oval(x, y, 5.5, 4, 20), ink(SKIN))

    eyes(f, (142, -338, 24, 31), (60, -334, 35, 38), IRIS, SKIN, -6, lid=.3, size=.8, look=(.5, .1))
    p = f.piece('brows', 'head', (90, -390))
    brow(p, [(118, -386), (144, -396), (170, -378)], darker(SKIN, .16), 17)
    brow(p, [(10, -376), (48, -396), (94, -386)], darker(SKIN, .16), 20)

    # ---- a stoker's cap, and goggles for when it gets serious
    p = f.piece('hat', 'head', (0, -410))

    def seams(q):
        q.stroke([(10, -490), (4, -450), (10, -400)], darker(CAP, .14), 6, (.3, 1, .5), .8)
        q.stroke([(-70, -440), (-50, -466), (-20, -476)], '#f3b8a5', 11, (.2, 1, .2), .7)
    p.form(curve([(-104, -388), (-96, -446), (-50, -486), (20, -494), (84, -472), (118, -424), (120, -396), (20, -410)]), CAP, depth=13, inside=seams)
    p.form(curve([(40, -404), (110, -420), (176, -404), (204, -378, 0), (150, -384), (90, -384), (40, -388)]), darker(CAP, .07), depth=7)
    p.form(ribbon([(-112, -392), (-20, -424), (60, -424), (126, -402)], [12, 13, 13, 12]), LEATHER, depth=5, rim=3)
    for x, y, r in ((94, -434, 27), (30, -440, 34)):
        p.form(oval(x, y, r, r * .94), BRASS, depth=7, rim=3)
        p.form(oval(x, y, r * .68, r * .64), GLASS, w=4, depth=6, rim=0, out='#5d3a3a')
        p.stroke([(x - r * .4, y + 2), (x - r * .2, y - r * .36), (x + r * .2, y - r * .4)], '#ffffff', 6, (.2, 1, .2), .95)

    p = f.piece('mouth_idle', 'head', (90, -260))
    p.stroke([(24, -262), (80, -240), (150, -250), (218, -288)], ink(SKIN), 8, (.5, 1, 1, .3))
    p.stroke([(16, -272), (24, -261), (34, -258)], ink(SKIN), 6, (.3, 1, .3))
    p = f.piece('mouth_shout', 'head', (90, -260), hidden=True)
    mouth(p, [(26, -272), (90, -268), (218, -298), (206, -246), (140, -206), (70, -206), (34, -236)], [], curve([(50, -216), (100, -240), (160, -226), (140, -186), (70, -186)]), SKIN)
    p = f.piece('mouth_hurt', 'head', (90, -260), hidden=True)
    p.stroke([(30, -244), (56, -258), (82, -242), (108, -258), (134, -244), (160, -262), (206, -272)], ink(SKIN), 8, (.4, 1, 1, 1, 1, 1, .4))

    # ---- bellows that breathe sparks
    p = f.piece('weapon', 'hand_front', (14, -114), aim=-8)
    H = (14, -114, 1, -8)
    p.fill(oval(*put([(330, 6)], *H)[0], 80), f.grad(('#ffa040', .75), ('#ff7a2a', 0), 'round'))
    p.form(ribbon(put([(230, 4), (290, 6), (330, 6)], *H), [20, 15, 17], cap=False), BRASS, depth=6, rim=3)
    (u, v), = put([(334, 6)], *H)
    p.form(oval(u, v, 9, 17, -8), '#ffe08a', w=4, sh=0, li=0, out='#8a3a2a')

    def folds(q):
        for k in range(5):
            q.stroke(put([(60 + k * 30, -64 + k * 9), (72 + k * 30, 4), (60 + k * 30, 72 - k * 10)], *H), darker(LEATHER, .15), 7, (.5, 1, .5), .9)
    p.form(curve(put([(20, -52, 0), (90, -56), (170, -34), (240, -12, 0), (240, 20, 0), (170, 44), (90, 66), (20, 62, 0), (34, 4)], *H)), LEATHER, depth=11, inside=folds)
    for s in (-1, 1):
        p.form(curve(put([(-86, s * 46 + 5 - 9), (-20, s * 58 - 4), (60, s * 72 - 3), (150, s * 54), (246, s * 14 + 4, 0), (246, s * 24 + 4, 0), (150, s * 68 + 2), (50, s * 88), (-30, s * 74), (-90, s * 58 + 6)], *H)), WOOD, depth=6, rim=3)
    for x, y in ((40, -76), (140, -56), (40, 82), (140, 64)):
        p.fill(oval(*put([(x, y)], *H)[0], 5), '#ffe0a0')

    me.near_arm()
    f.write()
