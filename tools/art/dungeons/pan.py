"""Pan, the imp of the moon pool: bath towel, coin purse, and an abacus staff crowned with the moon he claims to own."""
from art.lib.creature import *
from art.lib.rig import *

FUR, BELLY, SKIN, IRIS = '#6f7fe0', '#cfe0ff', '#9aa6f2', '#f2a82c'
HORN, MOON, TOWEL, STRIPE, WOOD, PAD, PURSE, HAIR = '#ffe9b8', '#ffd75a', '#fff4e4', '#f0708c', '#a9683f', '#4db884', '#b8503f', '#3d3a9c'


def crescent(x, y, s, deg):
    return curve(put([(.3, -1, 0), (-.5, -.84), (-1, -.04), (-.6, .8), (.3, 1), (.92, .42, 0), (.2, .46), (-.26, .04), (-.16, -.56)], x, y, s, deg))


def coin(p, x, y, r):
    p.form(oval(x, y, r, r), MOON, w=4.5, depth=r * .25, rim=3)
    p.line(oval(x, y, r * .6, r * .6), darker(MOON, .16), 3.5)


def horn(p, nodes, col):
    def rings(q):
        for (x, y), (u, v) in zip(nodes[:-1], nodes[1:]):
            dx, dy = u - x, v - y
            q.stroke([(u - dy * .8, v + dx * .8), (u - dx * .12, v - dy * .12), (u + dy * .8, v - dx * .8)], darker(col, .16), 5, (1, 1, 1), .8)
    p.form(ribbon(nodes, [30, 27, 21, 13, .5]), col, depth=9, inside=rings)


def staff(f):
    p = f.piece('weapon', 'hand_front', (-150, -190), aim=-98)
    p.form(ribbon([(-134, -20), (-150, -190), (-178, -420), (-190, -540)], [10, 12, 12, 11]), WOOD, depth=6, rim=3)
    x, y, tilt = -180, -440, -7
    p.fill(curve(put([(-66, -62, 0), (66, -62, 0), (66, 62, 0), (-66, 62, 0)], x, y, 1, tilt)), '#3a2a5c')
    for row, (beads, col) in enumerate((((-42, -16, 42), STRIPE), ((-42, 16, 42), PAD), ((-42, -16, 10), MOON))):
        v = -36 + row * 36
        p.stroke(put([(-66, v), (0, v), (66, v)], x, y, 1, tilt), '#e8c890', 5, (1, 1, 1))
        for u in beads:
            (bx, by), = put([(u, v)], x, y, 1, tilt)
            p.form(oval(bx, by, 12, 15, tilt), col, w=3.4, depth=4, rim=2.5)
    sides = (((-68, -64), (0, -68), (68, -64)), ((-68, 64), (0, 66), (68, 64)), ((-68, -64), (-71, 0), (-68, 64)), ((68, -64), (71, 0), (68, 64)))
    p.forms([ribbon(put(list(side), x, y, 1, tilt), [9, 9, 9]) for side in sides], lighter(WOOD, .06), w=5, depth=5, rim=3)
    p.fill(oval(-196, -596, 118, 118), f.grad(('#fff3b0', .7), ('#fff3b0', 0), 'round'))
    p.form(crescent(-190, -596, 72, -14), MOON, depth=13, rim=6)
    for cx, cy, r in ((-236, -590, 9), (-214, -556, 6), (-224, -624, 5)):
        p.fill(oval(cx, cy, r, r), darker(MOON, .1), .8)
    p.stroke([(-124, -578), (-118, -556), (-106, -542)], '#7a3d3a', 3.5, (1, 1, 1))
    p.form(curve(put([(0, 0, 0), (17, 14, 0), (17, 52, 0), (-17, 52, 0), (-17, 14, 0)], -106, -546, 1, -22)), TOWEL, w=4, depth=5, rim=2)
    coin(p, -93, -516, 8)


def build():
    f = Figure('pan', (-490, -700, 830, 740), scale=1, shadow=(0, 200), pose={'weapon': -24, 'tail': -22})

    p = f.piece('tail', 'torso', (-90, -70))
    p.form(ribbon([(-70, -76), (-170, -44), (-256, -80), (-282, -160), (-296, -206)], [17, 14, 12, 10, 9]), FUR, depth=7, rim=3)
    p.form(curve(put([(0, -66, 0), (34, -20), (40, 12), (14, 18), (0, 6, 0), (-14, 18), (-40, 12), (-34, -20)], -298, -208, 1, -16)), STRIPE, depth=10)

    me = Upright(f, 'plump', FUR, BELLY, SKIN, '#2c2478')
    me.b = dict(me.b, far=[(66, -200), (142, -160), (196, -176)], paw=(218, -186, 29, -24),
                near=[(-66, -196), (-110, -140), (-140, -176)], near_w=(28, 25, 21), near_bow=-.08, fist=(-152, -194, 33, -8))
    me.behind()
    p = f.piece('coins', 'arm_back', (226, -226))
    for i in range(3):
        p.form(oval(228 + (3, -4, 2)[i], -226 - i * 15, 30, 12), MOON, w=4.5, depth=5, rim=3)
    coin(p, 240, -306, 24)

    def wrap(q):
        q.stroke([(58, -152), (66, -144), (76, -152)], darker(BELLY, .2), 5)

        def stripes(r):
            for y in (-62, -42):
                r.stroke([(-150, y - 34), (0, y + 6), (170, y - 18)], STRIPE, 11, (1, 1, 1))
            r.stroke([(-30, -110), (-14, -70), (-22, -20)], darker(TOWEL, .16), 5)
        q.form(curve([(-150, -140, 0), (0, -108), (170, -126, 0), (170, 10, 0), (-150, 10, 0)]), TOWEL, inside=stripes)
    p = me.torso(wrap)
    p.form(ribbon([(-124, -132), (0, -108), (138, -122)], [12, 14, 12]), TOWEL, w=5, depth=7)
    p.form(curve([(88, -116, 0), (120, -116, 0), (116, -96, 0), (146, -64), (140, -26), (104, -14), (68, -28), (64, -66), (92, -96, 0)]), PURSE, depth=12)
    p.form(ribbon([(88, -97), (104, -94), (120, -97)], [6, 6, 6]), MOON, w=3.6, depth=3, rim=2)
    p.fill(crescent(106, -54, 19, -14), MOON)

    p = f.piece('ear_back', 'head', (160, -400))
    p.form(curve([(150, -440), (214, -462), (286, -506, 0), (262, -420), (214, -366), (156, -352)]), darker(FUR, .05), depth=10)
    p.fill(curve([(184, -420), (222, -438), (258, -466, 0), (236, -414), (192, -380)]), '#e08ab8', .8)
    p = f.piece('head', 'torso', (30, -250))
    horn(p, [(112, -470), (146, -530), (158, -578), (142, -616), (112, -634)], darker(HORN, .05))
    head = furry([(-108, -380), (-86, -462), (-14, -510), (74, -508), (146, -464), (182, -392), (186, -318), (148, -256), (66, -226), (-22, -232), (-88, -270), (-118, -324)],
                 [((-40, -236), (-116, -340), 3, [22, 30, 24], -.55)])

    def face(q):
        q.fill(curve([(-40, -310), (10, -336), (90, -344), (170, -350), (210, -300), (170, -220), (40, -204), (-30, -246)]), f.grad(lighter(BELLY, .02), BELLY))
        blush(q, -22, -312, 48, 30, '#ff7fa8', .7)
        for x, y in ((-40, -318), (-20, -306), (-44, -298)):
            q.fill(oval(x, y, 4, 4), '#ffffff', .8)
    p.form(head, FUR, inside=face)
    p.form(curve([(104, -352), (126, -366), (154, -360), (162, -342), (140, -328), (112, -332)]), '#5a4cb8', w=5, depth=7, li=.14)
    p.fill(oval(126, -354, 9, 5, -12), '#ffffff', .8)
    p.form(curve([(64, -236, 0), (118, -242, 0), (122, -212), (106, -182), (124, -164, 0), (84, -178), (66, -204)]), HAIR, w=5, depth=7, li=.12)
    horn(p, [(-26, -470), (-62, -530), (-68, -584), (-44, -624), (-8, -640)], HORN)

    p = f.piece('hat', 'head', (44, -504))
    p.form(curve([(-16, -490), (4, -520), (60, -526), (108, -496), (112, -466, 0), (84, -484, 0), (70, -452, 0), (46, -482, 0), (18, -458, 0), (10, -484, 0)]), HAIR, w=5, depth=8, li=.12)

    def veins(q):
        for x, y in ((-30, -520), (0, -504), (50, -500), (110, -520), (100, -548), (10, -552)):
            q.stroke([(44, -534), ((44 + x) / 2, (y - 534) / 2 - 3), (x, y)], darker(PAD, .13), 4, (1, .8, .2))
    p.form(curve([(-38, -520), (-4, -550), (52, -558), (108, -544), (124, -520), (96, -504, 0), (62, -524, 0), (68, -498, 0), (10, -500)]), PAD, depth=9, inside=veins)
    for deg, col in ((-62, '#f7a8c4'), (62, '#f7a8c4'), (-30, '#ffd3e2'), (30, '#ffd3e2'), (0, '#fff0f4')):
        p.form(curve(put([(0, 0, 0), (-17, -26), (0, -58, 0), (17, -26)], 42, -540, 1, deg)), col, w=4, depth=5, rim=2, out='#b04a7c')

    p = f.piece('ear_front', 'head', (-84, -384))
    p.form(curve([(-66, -420), (-140, -436), (-196, -452), (-250, -474, 0), (-216, -392), (-152, -338), (-76, -334)]), FUR, depth=11)
    p.fill(curve([(-100, -400), (-156, -414), (-214, -440, 0), (-186, -394), (-140, -362), (-100, -360)]), '#f09cc4')

    eyes(f, (146, -402, 24, 33), (48, -392, 39, 43), IRIS, FUR, 10, lid=.3, size=.72, look=(.45, .12))
    p = f.piece('brows', 'head', (90, -446))
    brow(p, [(120, -442), (146, -466), (176, -462)], HAIR, 17)
    brow(p, [(-6, -452), (36, -452), (88, -432)], HAIR, 21)

    def fang(x, y, s=1):
        return curve([(x - 11 * s, y - 8, 0), (x + 11 * s, y - 8, 0), (x + 1, y + 24 * s, 0)])
    p = f.piece('mouth_idle', 'head', (100, -290))
    mouth(p, [(18, -318, 0), (90, -300), (166, -312, 0), (144, -272), (92, -256), (44, -276)], [fang(52, -304), fang(138, -302, .85)],
          curve([(60, -258), (96, -276), (136, -266), (130, -240), (70, -240)]), FUR)
    p = f.piece('mouth_shout', 'head', (100, -290), hidden=True)
    mouth(p, [(30, -316), (94, -308), (166, -316), (158, -264), (100, -238), (44, -262)], [fang(56, -308), fang(140, -308, .85)],
          curve([(56, -246), (100, -272), (146, -254), (140, -216), (70, -216)]), FUR)
    p = f.piece('mouth_hurt', 'head', (100, -290), hidden=True)
    mouth(p, [(40, -268), (68, -300), (112, -306), (152, -294), (158, -268), (104, -274)], [fang(68, -296, .7), fang(134, -298, .7)], None, FUR)

    staff(f)
    me.near_arm()
    f.write()
