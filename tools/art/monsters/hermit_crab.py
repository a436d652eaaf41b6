"""A hermit crab who moved into a kettle and finds it draughty."""
from art.lib.creature import *
from art.lib.rig import *

SKIN, BELLY, IRIS, CLAW = '#8a6cc0', '#f3d9ea', '#2f9a92', '#f2636a'
COPPER, PATINA, WOOD = '#d98648', '#6fc0a8', '#8a5a48'
TILT = -13


def tilted(nodes):
    """Nodes of the upright kettle, leaned back on its edge."""
    return put([(x + 90, y + 60) + tuple(k) for x, y, *k in nodes], -90, -60, 1, TILT)


def crab_leg(p, hip, knee, foot, w, col):
    """A thigh and a pointed shin."""
    p.form(ribbon([hip, ((hip[0] + knee[0]) / 2, (hip[1] + knee[1]) / 2 - 8), knee], [w * .9, w, w * .8]), col, depth=w * .4, rim=3)
    p.form(ribbon([knee, ((knee[0] + foot[0]) / 2 - 7, (knee[1] + foot[1]) / 2), foot], [w * .95, w * .66, .5]), col, depth=w * .35, rim=3)


def build(**kw):
    f = Figure('hermit_crab', (-430, -590, 850, 630), scale=.86, shadow=(0, 280), **kw)

    # ---- far side
    p = f.piece('arm_back', 'torso', (130, -190))
    limb(p, (130, -190), (240, -190), (282, -256), (20, 18, 15), darker(SKIN, .05), -.12)
    A = (284, -262, 1, 24)
    p.form(curve(put([(2, 8), (30, -8), (50, -46), (44, -96), (16, -128, 0), (20, -92), (12, -62), (2, -46)], *A)), darker(CLAW, .04), depth=8, rim=3)
    p.form(curve(put([(-16, 12), (-38, -20), (-44, -66), (-14, -120, 0), (-10, -80), (4, -48), (20, -34), (24, 0), (6, 16)], *A)), darker(CLAW, .04), depth=8, rim=3)
    p = f.piece('leg_back', '', (110, -100))
    crab_leg(p, (110, -100), (176, -112), (196, -6), 19, darker(SKIN, .07))
    crab_leg(p, (60, -100), (126, -96), (126, -4), 19, darker(SKIN, .07))

    # ---- the kettle he lives in
    p = f.piece('tail', 'torso', (40, -140))
    p.form(ribbon(tilted([(-190, -150), (-270, -180), (-290, -260), (-330, -310)]), [46, 36, 25, 20], cap=False), COPPER)
    p.form(oval(*tilted([(-331, -312)])[0], 25, 9, 38 + TILT), darker(COPPER, .22), w=4, sh=0, li=0)
    p.form(ribbon(tilted([(-206, -300), (-222, -420), (-160, -478), (-80, -492), (0, -476), (52, -420), (40, -300)]), [10, 10, 10, 10, 10, 10, 10]), darker(COPPER, .08), depth=5, rim=2.5)
    p.form(ribbon(tilted([(-152, -482), (-80, -494), (-8, -480)]), [17, 20, 17]), WOOD, depth=8, rim=3)
    body = curve(tilted([(-250, -200), (-236, -296), (-176, -360), (-86, -384), (6, -362), (64, -296), (78, -200), (56, -96), (10, -44), (-84, -30), (-184, -42), (-232, -100)]))

    def beaten(q):
        q.fill(curve(tilted([(-260, -120), (-180, -98), (-80, -90), (20, -98), (90, -120), (70, -10), (-80, 0), (-240, -10)])), darker(COPPER, .12), .5)
        for n in ([(-210, -250), (-190, -300), (-150, -336)], [(-226, -170), (-222, -210), (-214, -232)]):
            q.stroke(tilted(n), '#ffe3b0', 17, (.2, 1, .2), .85)
        for x, y, rx, ry, a in ((-130, -210, 30, 22, 20), (-40, -300, 24, 17, -20), (-176, -130, 20, 14, 0)):
            (u, v), = tilted([(x, y)])
            q.fill(oval(u, v, rx, ry, a), darker(COPPER, .09), .6)
            q.fill(oval(u + 5, v + 6, rx * .8, ry * .74, a), lighter(COPPER, .07), .7)
        q.fill(curve(tilted([(-250, -90), (-200, -110), (-160, -84), (-120, -100), (-90, -70), (-110, -20), (-250, -10)])), PATINA, .75)
        q.fill(curve(tilted([(-60, -390), (-20, -350), (20, -360), (50, -320), (70, -330), (40, -390)])), PATINA, .7)
        q.form(ribbon(tilted([(-260, -186), (-180, -166), (-80, -158), (20, -166), (100, -186)]), [9, 9, 9, 9, 9]), lighter(COPPER, .07), w=4, depth=4, rim=2)
    p.form(body, COPPER, inside=beaten, depth=22)
    for x in (-214, -160, -100, -40):
        (u, v), = tilted([(x, -161 - ((x + 84) / 165) ** 2 * 14)])
        p.line(oval(u, v, 4.5), ink(COPPER), 2.4, fill='#ffe3b0')
    p = f.piece('hat', 'tail', tilted([(-150, -374)])[0])   # the lid rattles
    p.form(curve(tilted([(-172, -364, 0), (-148, -402), (-84, -420), (-20, -402), (4, -364, 0), (-40, -356), (-84, -353), (-128, -356)])), lighter(COPPER, .02), depth=12)
    p.form(curve(tilted([(-100, -416), (-108, -440), (-84, -454), (-60, -440), (-68, -416)])), WOOD, depth=8)

    # ---- himself
    p = f.piece('leg_mid', '', (30, -90))
    crab_leg(p, (30, -92), (-34, -116), (-62, 0), 22, SKIN)
    p = f.piece('leg_front', '', (86, -90))
    crab_leg(p, (86, -88), (22, -100), (6, 4), 23, SKIN)

    p = f.piece('torso', '', (50, -80))

    def plates(q):
        q.fill(curve([(60, -260), (190, -250), (190, -80), (80, -50), (50, -120)]), f.grad(lighter(BELLY, .01), BELLY))
        for y in (-168, -136, -104):
            q.stroke([(50, y + 6), (110, y + 12), (180, y - 4)], darker(BELLY, .2, .4), 5, (.2, 1, .2), .8)
        q.fill(curve([(-10, -270), (190, -270), (180, -196), (90, -172), (0, -190)]), '#4a2560', .3)
    p.form(curve([(14, -260), (90, -270), (156, -230), (174, -150), (140, -80), (70, -58), (6, -80), (-22, -160)]), SKIN, inside=plates)

    p = f.piece('head', 'torso', (80, -190))
    for x0, y0, x1, y1, w in ((174, -300, 190, -384, 17), (76, -300, 56, -394, 20)):
        p.form(ribbon([(x0, y0), ((x0 + x1) / 2 + 4, (y0 + y1) / 2), (x1, y1)], [w * 1.2, w * .9, w]), SKIN, depth=8, rim=3)
    p.form(oval(191, -412, 44, 50), SKIN, depth=10)
    p.form(oval(54, -424, 54, 59), SKIN, depth=12)

    def face(q):
        q.fill(curve([(60, -240), (130, -262), (240, -250), (240, -140), (100, -130), (50, -180)]), f.grad(lighter(BELLY, .02), BELLY))
        blush(q, 60, -226, 40, 26, '#f2636a', .6)
        blush(q, 214, -232, 26, 22, '#f2636a', .5)
        for x, y, r in ((40, -290, 8), (62, -306, 6), (30, -266, 5), (120, -318, 6), (142, -312, 8)):
            q.fill(oval(x, y, r, r * .8), lighter(SKIN, .12))
    p.form(curve([(14, -262), (44, -312), (118, -332), (194, -314), (236, -264), (228, -206), (176, -168), (96, -164), (34, -196)]), SKIN, inside=face)

    eyes(f, (193, -412, 33, 39), (56, -424, 42, 47), IRIS, SKIN, 12, lid=.3, size=.7, look=(.5, .2))
    p = f.piece('brows', 'head', (120, -450))
    brow(p, [(168, -456), (196, -468), (226, -450)], darker(SKIN, .2), 18)
    brow(p, [(6, -470), (50, -486), (100, -462)], darker(SKIN, .2), 22)

    p = f.piece('mouth_idle', 'head', (140, -220))
    p.stroke([(104, -206), (124, -222), (152, -224), (180, -208)], ink(BELLY), 8, (.4, 1, 1, .4))
    p = f.piece('mouth_shout', 'head', (140, -220), hidden=True)
    mouth(p, [(100, -232), (146, -242), (194, -232), (196, -200), (148, -176), (102, -198)], [], curve([(112, -190), (146, -206), (184, -194), (170, -160), (120, -160)]), BELLY)
    p = f.piece('mouth_hurt', 'head', (140, -220), hidden=True)
    p.stroke([(100, -208), (116, -222), (132, -208), (148, -222), (164, -208), (184, -220)], ink(BELLY), 8, (.4, 1, 1, .4))
    p = f.piece('hair', 'head', (140, -236))   # feelers that he wears like a moustache
    for n in ([(150, -240), (186, -252), (214, -234), (238, -246)], [(134, -240), (98, -254), (66, -232), (38, -244)]):
        p.form(ribbon(n, [11, 12, 8, 1]), lighter(SKIN, .04), w=4.5, depth=5, rim=2.5)

    # ---- the claw that settles rents
    p = f.piece('arm_front', 'torso', (36, -140))
    limb(p, (36, -142), (50, -84), (112, -84), (26, 26, 22), SKIN, -.05)
    p = f.piece('weapon', 'hand_front', (226, -150), aim=0)
    p.form(curve([(204, -140), (196, -190), (240, -232), (318, -236), (384, -192), (400, -152, 0), (352, -176), (330, -156, 0), (314, -168), (296, -148, 0), (280, -156), (258, -128)]), CLAW, depth=14)
    p.fill(curve([(344, -218), (384, -192), (399, -153, 0), (372, -170)]), '#fff0dc', .9)
    p.stroke([(222, -194), (262, -218), (314, -218)], '#ffc9b0', 11, (.2, 1, .2), .9)
    p = f.piece('hand_front', 'arm_front', (112, -84))

    def warts(q):
        q.fill(curve([(352, -90), (396, -140, 0), (392, -60), (340, -40)]), '#fff0dc', .9)
        for x, y, r in ((160, -110, 9), (190, -88, 11), (222, -112, 8), (232, -76, 9), (176, -62, 7), (262, -92, 7)):
            q.fill(oval(x, y, r, r * .85), '#ffb79e', .9)
    p.form(curve([(94, -90), (120, -144), (180, -168), (238, -154), (262, -122, 0), (280, -112), (298, -120, 0), (316, -106), (334, -118, 0), (358, -112), (392, -138, 0), (390, -82), (340, -38), (260, -18), (170, -26), (112, -54)]),
           CLAW, inside=warts, depth=18)
    f.write()
