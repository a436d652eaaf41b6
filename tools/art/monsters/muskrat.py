"""A muskrat who ferries people across. Halfway, he talks about the price again."""
from art.lib.creature import *
from art.lib.rig import *

FUR, BELLY, SKIN, IRIS, TAIL = '#9a5f4c', '#f3cf9e', '#d98a7c', '#4f9a6c', '#6a5a80'
OIL, WOOD, ROPE, GLASS, TOOTH = '#f5d93f', '#c79a6c', '#e3c890', '#cfe8c0', '#fff3d0'


def glow_jar(p, x, y, s):
    """A small glass with a firefly in it."""
    p.fill(oval(x, y + 20 * s, 52 * s), p.fig.grad(('#fff27a', .75), ('#fff27a', 0), 'round'))
    p.form(curve([(x - 18 * s, y), (x - 24 * s, y + 14 * s), (x - 22 * s, y + 40 * s), (x, y + 46 * s), (x + 22 * s, y + 40 * s), (x + 24 * s, y + 14 * s), (x + 18 * s, y), (x, y - 3 * s)]), '#eef07c', w=4.5 * min(1, s), depth=7 * s, rim=3, out='#5a6a4c')
    p.fill(oval(x, y + 22 * s, 9 * s), '#fffef0')
    p.form(ribbon([(x - 17 * s, y - 3 * s), (x, y - 5 * s), (x + 17 * s, y - 3 * s)], [7 * s, 7 * s, 7 * s]), '#b98a6c', w=4 * min(1, s), depth=3, rim=2)


def build(**kw):
    kw.setdefault('pose', {'torso': 3})
    f = Figure('muskrat', (-350, -700, 690, 740), scale=.98, shadow=(0, 220), **kw)

    p = f.piece('tail', 'torso', (-100, -60))
    p.form(ribbon([(-90, -76), (-170, -30), (-250, -30), (-310, -86)], [18, 20, 17, 4]), TAIL, depth=8)
    for x, y in ((-150, -38), (-186, -30), (-222, -32), (-256, -46)):
        p.stroke([(x - 4, y - 16), (x + 4, y), (x, y + 16)], darker(TAIL, .12), 4, (.3, 1, .3), .8)

    me = Upright(f, 'broad', FUR, BELLY, SKIN, shade='#4a2038')
    me.behind()

    def belt(q):
        q.form(ribbon([(-180, -116), (-80, -88), (20, -82), (100, -90), (190, -120)], [11, 11, 11, 11, 11]), ROPE, w=5, depth=6, rim=3)
        strands(q, [[(-120, -230), (-132, -180), (-124, -140)], [(-86, -200), (-98, -150), (-92, -116)]], darker(FUR, .1), 10, .6)
    p = me.torso(belt)
    glow_jar(p, 112, -92, 1.1)

    p = f.piece('head', 'torso', (10, -255))
    head = furry([(-128, -340), (-116, -426), (-46, -482), (48, -484), (118, -440), (158, -388), (208, -368), (238, -332), (224, -286), (168, -250), (92, -226), (-10, -222), (-90, -240), (-132, -290)],
                 [((-10, -222), (-132, -310), 5, [22, 32, 26], -.5)])

    def face(q):
        q.fill(curve([(60, -330), (126, -376), (190, -384), (270, -350), (250, -250), (120, -206), (10, -216), (0, -276)]), f.grad(lighter(BELLY, .01), BELLY))
        blush(q, 0, -290, 44, 30, '#f0708a', .55)
    p.form(head, FUR, inside=face)
    p.form(curve([(204, -376), (232, -382), (250, -360), (244, -334), (218, -328), (198, -346)]), '#4d2a44', sh=.1, li=.16)
    p.fill(oval(217, -366, 9, 6, -20), '#ffffff', .8)
    whiskers(p, 212, -302, 58, (10, 32, 54), ink(FUR))

    p = f.piece('ear_front', 'head', (-112, -380))
    p.form(oval(-112, -388, 27, 29), FUR, depth=8)
    p.fill(oval(-110, -384, 14, 16), '#d98a80')

    eyes(f, (128, -366, 24, 32), (48, -360, 36, 39), IRIS, FUR, 4, lid=.38, size=.8, look=(.5, .15))
    p = f.piece('brows', 'head', (80, -410))
    brow(p, [(104, -410), (130, -420), (156, -402)], darker(FUR, .2), 17)
    brow(p, [(0, -400), (36, -420), (84, -410)], darker(FUR, .2), 20)

    # ---- oilskin against the weather, and against arguments
    p = f.piece('hat', 'head', (0, -440))
    p.form(curve([(-130, -412), (-196, -378), (-214, -344, 0), (-150, -352), (-104, -380), (-60, -410)]), darker(OIL, .07), depth=9)

    def seams(q):
        q.stroke([(-8, -590), (-20, -520), (-6, -440)], darker(OIL, .14), 7, (.3, 1, .6), .8)
        q.stroke([(60, -580), (84, -520), (86, -440)], darker(OIL, .14), 7, (.3, 1, .6), .8)
        q.stroke([(-90, -500), (-80, -550), (-50, -574)], '#fffbd0', 13, (.2, 1, .2), .9)
    p.form(curve([(-122, -430), (-114, -510), (-66, -570), (10, -592), (84, -570), (122, -506), (130, -436), (40, -416), (-50, -416)]), OIL, depth=16, inside=seams)
    p.form(curve([(-150, -402), (-120, -446), (-40, -462), (60, -458), (140, -440), (204, -400, 0), (150, -404), (40, -424), (-50, -420), (-110, -398)]), OIL, depth=9)
    p.form(oval(8, -590, 13, 10), darker(OIL, .08), w=5, depth=4, rim=2)

    p = f.piece('mouth_idle', 'head', (130, -276))
    p.form(curve([(146, -276, .05), (180, -286, .1), (184, -244, .15), (152, -238, .1)]), TOOTH, w=4, sh=.07, depth=5, out='#8c3a52')
    p.stroke([(163, -282), (166, -262), (167, -242)], '#8c3a52', 3.5)
    p.stroke([(76, -262), (104, -256), (150, -274), (206, -304)], ink(SKIN), 7.5, (.5, 1, 1, .3))
    p.stroke([(68, -272), (76, -261), (88, -258)], ink(SKIN), 6, (.3, 1, .3))
    p = f.piece('mouth_shout', 'head', (130, -276), hidden=True)
    mouth(p, [(78, -276), (130, -276), (206, -304), (210, -278), (170, -228), (118, -218), (84, -242)], [curve([(140, -290, 0), (180, -302, 0), (182, -256), (160, -248), (142, -254)])],
          curve([(94, -232), (126, -250), (170, -236), (160, -198), (100, -198)]), SKIN)
    p = f.piece('mouth_hurt', 'head', (130, -276), hidden=True)
    mouth(p, [(86, -250), (120, -272), (160, -274), (202, -294), (202, -270), (160, -244), (108, -234)], [curve([(80, -286, 0), (206, -312, 0), (206, -276, 0), (90, -248, 0)])], None, SKIN)

    # ---- the paddle that is also his last argument
    p = f.piece('weapon', 'hand_front', (-22, -114), aim=-122)
    p.form(ribbon([(52, 6), (-22, -114), (-110, -256), (-186, -378)], [12, 11, 11, 13]), WOOD, depth=4, rim=2)
    H = (-186, -378, 1, -122)

    def grain(q):
        for o in (-16, 4, 22):
            q.stroke(put([(10, o), (70, o * 1.2), (150, o)], *H), darker(WOOD, .12), 5, (.2, 1, .2), .7)
        q.form(ribbon(put([(116, -60), (122, 0), (116, 60)], *H), [13, 13, 13]), OIL, w=0, depth=4, rim=2)
    p.form(curve(put([(-12, -14), (20, -34), (90, -46), (160, -42), (190, -20), (196, 4), (186, 24), (156, 42), (90, 46), (20, 34), (-12, 14)], *H)), WOOD, depth=13, inside=grain)

    me.near_arm()
    f.write()
