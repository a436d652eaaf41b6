"""A sea otter who has never met a shell that stayed shut."""
from art.lib.creature import *
from art.lib.rig import *

FUR, BELLY, FACE, IRIS, SKIN = '#a0624e', '#e8b286', '#ffe9c8', '#2f8fa8', '#bd7c6c'
CORAL, KELP, SHELL, STONE = '#f2636a', '#3f9c86', '#bfe6dc', '#9db4c4'


def clam(p, x, y, s, deg, open_=0):
    """A ribbed shell; x, y is its hinge, at 0 degrees it opens upwards."""
    def half(flip, lean, col):
        fan = [(-.2, .05), (-.72, -.4), (-.86, -.86), (-.62, -1.16), (-.4, -1.12, 0), (-.3, -1.3), (0, -1.2, 0), (.16, -1.34), (.4, -1.14, 0), (.62, -1.16), (.88, -.8), (.7, -.36), (.2, .05)]
        a = deg + lean

        def ribs(q):
            for t in (-.62, -.36, -.1, .16, .42, .66):
                q.stroke(put([(t * .16, .02), (t * .7, -.6), (t, -1.3)], x, y, s, a, 1), darker(col, .13), 5, (.3, 1, 1), .8)
            q.stroke(put([(-.7, -.66), (0, -.86), (.74, -.62)], x, y, s, a), lighter(col, .08), 7, (.2, 1, .2), .8)
        p.form(curve(put(fan, x, y, s, a)), col, depth=s * .16, inside=ribs)
    half(1, open_, darker(SHELL, .1))
    half(1, -open_, SHELL)


def star(p, x, y, s, deg):
    p.form(curve([q for i in range(5) for q in put([(math.sin(i * 1.2566) * s, -math.cos(i * 1.2566) * s), (math.sin(i * 1.2566 + .628) * s * .5, -math.cos(i * 1.2566 + .628) * s * .5)], x, y, 1, deg)]), CORAL,
           w=5, depth=s * .2, rim=3)
    for i in range(5):
        for r in (.3, .6):
            (u, v), = put([(math.sin(i * 1.2566) * s * r, -math.cos(i * 1.2566) * s * r)], x, y, 1, deg)
            p.fill(oval(u, v, s * .07), '#ffe2cc')


def build(**kw):
    kw.setdefault('pose', {'torso': 3})
    f = Figure('sea_otter', (-330, -640, 690, 680), scale=.95, shadow=(-20, 210), **kw)

    p = f.piece('tail', 'torso', (-60, -70))
    p.form(ribbon([(-40, -90), (-130, -40), (-214, -34), (-282, -74)], [46, 44, 36, 18]), FUR)
    p.stroke([(-90, -56), (-160, -38), (-226, -42)], darker(FUR, .09), 9, (.2, 1, .2), .7)

    me = Upright(f, 'long', FUR, BELLY, SKIN, '#4f2440')
    me.behind()

    def sash(q):
        q.form(ribbon([(-120, -300), (-40, -220), (50, -140), (150, -70)], [17, 19, 19, 17]), KELP, w=5, depth=7, rim=3)
        for x, y, a in ((-60, -240, 130), (0, -184, 130), (56, -130, 130), (-30, -212, -40), (32, -156, -40), (84, -108, -40)):
            q.form(curve(put([(0, -7), (24, -13), (46, 0, 0), (24, 11), (0, 7)], x, y, 1, a)), lighter(KELP, .04), w=3.6, depth=4, rim=2)
    p = me.torso(sash)
    star(p, 22, -168, 46, 12)

    p = f.piece('ear_back', 'head', (150, -478))
    p.form(oval(146, -482, 25, 24), darker(FUR, .05), depth=7)
    p = f.piece('head', 'torso', (30, -290))
    head = furry([(-104, -404), (-88, -480), (-22, -530), (64, -532), (134, -488), (170, -420), (178, -350), (146, -292), (74, -264), (-14, -266), (-78, -296), (-112, -346)],
                 [((-20, -266), (-112, -370), 4, [20, 28, 24], -.55)])

    def face(q):
        q.fill(curve([(-70, -380), (-40, -436), (20, -452), (70, -430), (100, -436), (150, -446), (210, -400), (200, -260), (60, -240), (-40, -262), (-80, -320)]), f.grad(lighter(FACE, .01), FACE))
        blush(q, -4, -326, 46, 30, '#ff8f80', .65)
    p.form(head, FUR, inside=face)
    whiskers(p, 176, -322, 62, (-4, 18, 42), ink(FUR))
    whiskers(p, 50, -300, 66, (176, 156, 136), ink(FUR))
    p.form(curve([(64, -334), (88, -358), (120, -352), (136, -362), (168, -358), (184, -332), (166, -304), (132, -300), (96, -292), (66, -306)]), '#fff4de', w=5, depth=8, out=ink(FUR))
    p.form(curve([(96, -372), (116, -392), (146, -392), (162, -374), (148, -352), (130, -342), (110, -352)]), '#4d2a44', sh=.1, li=.16)
    p.fill(oval(119, -379, 10, 6, -16), '#ffffff', .8)

    p = f.piece('ear_front', 'head', (-66, -470))
    p.form(oval(-74, -476, 30, 28), FUR, depth=8)
    p.fill(oval(-70, -472, 16, 15), '#d98a80')

    eyes(f, (142, -418, 22, 29), (50, -410, 34, 37), IRIS, FUR, 8, lid=.12, size=.8, look=(.4, .15))
    p = f.piece('brows', 'head', (90, -460))
    brow(p, [(122, -460), (142, -474), (168, -464)], darker(FUR, .16), 17)
    brow(p, [(2, -448), (40, -474), (84, -458)], darker(FUR, .16), 20)

    p = f.piece('mouth_idle', 'head', (126, -300))
    mouth(p, [(84, -300, 0), (124, -296), (168, -308, 0), (156, -272), (122, -262), (96, -276)],
          [curve([(108, -302, 0), (124, -302, 0), (123, -284), (110, -284)]), curve([(126, -302, 0), (143, -304, 0), (141, -286), (127, -285)])], curve([(90, -266), (122, -280), (158, -272), (150, -240), (100, -240)]), FUR)
    p = f.piece('mouth_shout', 'head', (126, -300), hidden=True)
    mouth(p, [(80, -302), (124, -298), (172, -312), (170, -264), (126, -236), (86, -258)],
          [curve([(106, -304, 0), (124, -304, 0), (123, -282), (108, -282)]), curve([(126, -304, 0), (145, -306, 0), (143, -284), (127, -283)])], curve([(92, -248), (124, -268), (160, -254), (150, -216), (100, -216)]), FUR)
    p = f.piece('mouth_hurt', 'head', (126, -300), hidden=True)
    mouth(p, [(88, -284), (120, -298), (150, -296), (172, -304), (168, -280), (130, -270), (100, -270)], [curve([(80, -306, 0), (180, -314, 0), (180, -286, 0), (90, -278, 0)])], None, FUR)

    p = f.piece('weapon', 'hand_front', (-148, -320), aim=-100)
    clam(p, -160, -372, 92, -12, 10)
    me.near_arm()
    f.write()
