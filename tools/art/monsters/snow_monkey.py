"""A snow monkey who will not leave his bath. He takes it along."""
from art.lib.creature import *
from art.lib.rig import *

FUR, FACE, BELLY, IRIS, SKIN = '#b8a2c4', '#f2938c', '#efe2f2', '#b0692a', '#e0908c'
WOOD, HOOP, TOWEL, FRUIT, LEAF, SNOW, WATER = '#c98a62', '#e8b860', '#fff8ec', '#ff9a3d', '#5f9c6c', '#f4f7ff', '#8fd3e8'


def build(**kw):
    f = Figure('snow_monkey', (-310, -680, 640, 720), scale=.95, shadow=(0, 210), **kw)

    p = f.piece('leg_back', '', (60, -70))
    foot(p, 56, -8, .92, darker(SKIN, .06), None)
    p = f.piece('leg_front', '', (-50, -70))
    foot(p, -60, 0, 1.04, SKIN, None)

    p = f.piece('tub_back', 'torso', (0, -150))
    p.form(oval(0, -236, 172, 38), darker(WOOD, .16), sh=0, li=0)
    p.fill(oval(0, -228, 156, 28), WATER)
    p.stroke([(-120, -226), (-80, -218), (-30, -222)], '#ffffff', 7, (.2, 1, .2), .9)

    p = f.piece('hair', 'torso', (110, -260))   # steam
    for x, y, s in ((-140, -250, 1.1), (150, -250, 1.)):
        p.fill(curve([(x - 12 * s, y, 0), (x - 26 * s, y - 36 * s), (x, y - 64 * s), (x - 16 * s, y - 100 * s), (x + 6 * s, y - 132 * s, 0), (x + 10 * s, y - 96 * s), (x + 24 * s, y - 62 * s), (x + 2 * s, y - 32 * s), (x + 12 * s, y, 0)]),
               f.grad(('#ffffff', 0), ('#ffffff', 0), 'down', (.6, ('#ffffff', .85))))

    p = f.piece('arm_back', 'torso', (80, -290))
    limb(p, (70, -296), (134, -270), (168, -300), (24, 21, 17), darker(FUR, .04), -.05)
    open_paw(p, 184, -316, 25, -50, darker(SKIN, .03), flip=-1, nail=None)

    p = f.piece('chest', 'torso', (0, -230))

    def chest(q):
        q.fill(curve([(10, -370), (90, -370), (150, -260), (100, -200), (0, -200), (-10, -290)]), f.grad(lighter(BELLY, .01), BELLY))
        q.fill(curve([(-120, -380), (140, -380), (130, -310), (20, -290), (-100, -316)]), '#4a2560', .25)
    p.form(curve([(-104, -214, 0), (-112, -290), (-60, -350), (50, -350), (108, -290), (106, -214, 0), (60, -200), (0, -196), (-60, -200)]), FUR, inside=chest)

    p = f.piece('torso', '', (0, -70))   # the tub stands on his hips

    def staves(q):
        for x in (-130, -88, -44, 2, 48, 92, 132):
            q.stroke([(x * 1.06, -250), (x, -140), (x * .84, -40)], darker(WOOD, .15), 6, (.8, 1, .8), .8)
            q.stroke([(x * 1.06 + 6, -240), (x + 6, -140), (x * .84 + 6, -50)], lighter(WOOD, .1), 4, (.2, 1, .2), .7)
        for y, s in ((-196, 1.05), (-92, .92)):
            q.form(ribbon([(-190 * s, y - 14), (-90 * s, y + 12), (0, y + 19), (90 * s, y + 12), (190 * s, y - 14)], [12, 12, 12, 12, 12]), HOOP, w=5, depth=6, rim=3)
    p.form(curve([(-176, -236, 0), (-90, -208), (0, -200), (90, -208), (176, -236, 0), (170, -150), (146, -52, 0), (80, -34), (0, -28), (-80, -34), (-146, -52, 0), (-170, -150)]), WOOD, inside=staves, depth=18)

    p = f.piece('head', 'torso', (10, -330))
    mane = furry([(-96, -412), (-84, -490), (-20, -540), (60, -544), (130, -502), (162, -430), (156, -360), (110, -310), (30, -296), (-50, -314), (-92, -360)],
                 [((30, -296), (-92, -460), 7, [24, 34, 28], -.5), ((162, -430), (60, -300), 4, [16, 24, 18], .4)])
    p.form(mane, FUR)

    def face(q):
        blush(q, 4, -364, 34, 24, '#e0506c', .6)
        blush(q, 136, -368, 22, 20, '#e0506c', .5)
        q.fill(curve([(20, -350), (70, -372), (130, -366), (170, -340), (130, -290), (50, -292)]), lighter(FACE, .06), .8)
    p.form(curve([(-34, -410), (-18, -456), (24, -470), (66, -448), (108, -472), (142, -454), (158, -410), (152, -356), (110, -318), (50, -314), (-10, -338), (-36, -374)]), FACE, w=5, inside=face, depth=10)
    p.fill(oval(88, -372, 7, 5), ink(FACE))
    p.fill(oval(112, -374, 6, 5), ink(FACE))
    p.stroke([(80, -388), (100, -394), (118, -388)], darker(FACE, .14), 6, (.2, 1, .2), .8)

    p = f.piece('ear_front', 'head', (-90, -404))
    p.form(oval(-92, -404, 25, 30), FACE, depth=8)
    p.fill(oval(-90, -400, 13, 17), darker(FACE, .12))

    eyes(f, (126, -412, 21, 27), (38, -408, 32, 34), IRIS, FACE, -6, lid=.42, size=.86, look=(.45, .2))
    p = f.piece('brows', 'head', (80, -450))
    brow(p, [(108, -452), (130, -460), (152, -446)], darker(FUR, .1), 16)
    brow(p, [(-2, -444), (34, -462), (70, -450)], darker(FUR, .1), 19)

    p = f.piece('mouth_idle', 'head', (90, -340))
    p.stroke([(44, -346), (70, -330), (108, -330), (138, -350)], ink(FACE), 7.5, (.5, 1, 1, .4))
    p.stroke([(38, -354), (44, -345), (54, -344)], ink(FACE), 5.5, (.3, 1, .3))
    p = f.piece('mouth_shout', 'head', (90, -340), hidden=True)
    mouth(p, [(46, -352), (92, -354), (140, -354), (138, -322), (96, -304), (54, -320)], [curve([(60, -358, 0), (128, -358, 0), (126, -342), (62, -341)])], curve([(60, -312), (96, -328), (132, -316), (120, -290), (70, -290)]), FACE)
    p = f.piece('mouth_hurt', 'head', (90, -340), hidden=True)
    p.stroke([(48, -332), (64, -344), (80, -332), (96, -344), (112, -332), (134, -346)], ink(FACE), 7.5, (.5, 1, 1, .4))

    p = f.piece('hat', 'head', (30, -530))   # a towel, and on it tomorrow's breakfast

    def hem(q):
        q.fill(curve([(-70, -536, 0), (20, -522), (120, -532, 0), (120, -518, 0), (20, -508), (-70, -522, 0)]), '#7f9ae0')
    p.form(curve([(-58, -504, 0), (-66, -538), (-40, -562), (30, -566), (96, -556), (112, -530), (108, -500, 0), (60, -494), (0, -494)]), TOWEL, depth=9, inside=hem)
    p.form(curve([(-14, -590), (0, -622), (32, -632), (64, -620), (76, -590), (62, -564), (30, -556), (0, -564)]), FRUIT, depth=13)
    p.fill(oval(16, -606, 11, 8, -30), '#ffe3b8', .9)
    for x, y in ((44, -580), (52, -598), (34, -572), (24, -584)):
        p.fill(oval(x, y, 2.6), darker(FRUIT, .12), .8)
    p.form(curve([(32, -628, 0), (48, -652), (86, -656, 0), (68, -632)]), LEAF, w=4, depth=5, rim=2)

    # ---- snow, well pressed
    p = f.piece('weapon', 'hand_front', (-166, -356), aim=-100)

    def lumps(q):
        for x, y, r in ((-176, -396, 12), (-150, -418, 9), (-196, -420, 10), (-164, -376, 8)):
            q.fill(oval(x, y, r, r * .7), '#c3cff2', .9)
    p.form(furry([(-222, -408), (-204, -446), (-166, -456), (-132, -436), (-122, -400), (-142, -368), (-180, -362), (-212, -378)], [((-222, -408), (-214, -380), 10, [4, 7, 5], 0)]), SNOW, depth=14, inside=lumps, out='#4a559f')

    p = f.piece('arm_front', 'torso', (-60, -290))
    limb(p, (-60, -292), (-128, -262), (-152, -330), (29, 26, 20), FUR, .05)
    strands(p, [[(-80, -280), (-104, -266), (-122, -266)]], darker(FUR, .1), 8, .6)
    p = f.piece('hand_front', 'arm_front', (-152, -330))
    open_paw(p, -162, -352, 29, -104, SKIN, flip=-1, nail=None, spread=.8)

    f.write()
