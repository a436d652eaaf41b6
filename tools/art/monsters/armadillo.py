"""The toll lord of the long road. Every wheel in his yard has a story, and a former owner."""
from art.lib.creature import *
from art.lib.rig import *
from art.monsters.meerkat import bloom

SHELL, PLATE, SKIN, BELLY, EAR = '#2f8f98', '#56b3ac', '#c98a86', '#ffdfc0', '#f2a58c'
CREAM, GOLD, WOOD, IRON, PINK, IRIS = '#fff0d0', '#f0b545', '#b4703f', '#8a7fa8', '#f4589a', '#e0921c'
W = 3.2


def around(cx, cy, rx, ry, a0, a1, n=4):
    return [(cx + rx * math.cos(math.radians(a0 + (a1 - a0) * i / n)), cy + ry * math.sin(math.radians(a0 + (a1 - a0) * i / n))) for i in range(n + 1)]


def plate(p, c, outer, inner, a0, a1, col, marks=None):
    """A strip of the shell between two angles, a little wider outside."""
    (cx, cy), (rx, ry), (ix, iy) = c, outer, inner
    out = around(cx, cy, rx, ry, a0, a1)
    back = around(cx, cy, ix, iy, a1, a0)
    nodes = [out[0] + (0,)] + out[1:-1] + [out[-1] + (0,)] + [back[0] + (0,)] + back[1:-1] + [back[-1] + (0,)]
    p.form(curve(nodes), col, depth=13, rim=5, inside=marks)


def teeth(cx, cy, rx, ry, a0, a1, n, size, col=CREAM):
    """A row of triangles along an arc."""
    def draw(q):
        for i in range(n):
            a, b = a0 + (a1 - a0) * i / n, a0 + (a1 - a0) * (i + 1) / n
            (x0, y0), (x1, y1) = around(cx, cy, rx, ry, a, b, 1)
            m = math.radians((a + b) / 2)
            q.fill(curve([(x0, y0, 0), (cx + (rx + size) * math.cos(m), cy + (ry + size) * math.sin(m), 0), (x1, y1, 0)]), col)
    return draw


def spiral(p, x, y, r, turns, col, w):
    n = int(turns * 8)
    p.stroke([(x + r * (1 - i / n * .86) * math.cos(i * math.pi / 4), y + r * (1 - i / n * .86) * math.sin(i * math.pi / 4)) for i in range(n + 1)], col, w, (.5, 1, 1, .8))


def claws(p, x, y, s, deg, n=4):
    for i in range(n):
        o = (i - (n - 1) / 2) * .42
        p.form(curve(put([(-.2, o - .2), (.5, o - .24), (1.1, o - .02), (1.42, o + .3, 0), (.9, o + .3), (.4, o + .2), (-.2, o + .2)], x, y, s, deg)), '#fff0d2', w=2.8, depth=s * .1, rim=s * .05, out='#7a3d4a')


def build(**kw):
    f = Figure('armadillo', (-450, -800, 1010, 850), scale=2.4, line=W, shadow=(0, 380), **kw)

    p = f.piece('tail', 'torso', (-230, -110))
    p.form(ribbon([(-200, -130), (-300, -60), (-380, -50), (-430, -96)], [52, 40, 26, 8]), SHELL, depth=12)
    for a, b, w in (((-262, -128), (-252, -44), 9), ((-306, -98), (-300, -24), 8), ((-350, -84), (-352, -22), 7), ((-390, -84), (-398, -38), 6)):
        p.stroke([a, ((a[0] + b[0]) / 2 - 12, (a[1] + b[1]) / 2), b], CREAM, w, (.6, 1, .6), .9)

    # ---- far arm leans on what he took last
    p = f.piece('arm_back', 'torso', (130, -350))
    p.form(ribbon([(110, -370), (210, -320), (280, -250)], [52, 46, 36]), darker(SKIN, .05), depth=14)
    p = f.piece('weapon', 'hand_back', (370, -160), aim=0)
    cx, cy, r = 380, -156, 156
    p.line(oval(cx + 2, cy + 3, r - 17), ink(WOOD), 43)
    p.line(oval(cx, cy, r - 17), WOOD, 34)
    p.line(oval(cx - 3, cy - 4, r - 13), lighter(WOOD, .1), 7, .8)
    p.line(oval(cx + 1, cy + 2, r - 2), ink(IRON), 13)
    p.line(oval(cx, cy, r - 2), IRON, 8)
    for i in range(8):
        t = math.radians(i * 45 + 12)
        p.form(ribbon([(cx + 24 * math.cos(t), cy + 24 * math.sin(t)), (cx + 80 * math.cos(t), cy + 80 * math.sin(t)), (cx + 126 * math.cos(t), cy + 126 * math.sin(t))], [9, 13, 10]), WOOD, depth=4, rim=2.5)
    for i in range(16):
        t = math.radians(i * 22.5)
        p.fill(oval(cx + (r - 17) * math.cos(t), cy + (r - 17) * math.sin(t), 5), '#fff0d0' if i % 2 else GOLD)
    p.form(oval(cx, cy, 39), GOLD, depth=9, rim=4)
    p.form(oval(cx, cy, 17), darker(GOLD, .2), w=2.6, depth=-4, li=0)
    p = f.piece('hand_back', 'arm_back', (280, -250))
    p.form(ribbon([(276, -256), (310, -262), (336, -290)], [38, 38, 32]), darker(SKIN, .05), depth=12)
    claws(p, 350, -300, 40, 62, 3)
    p.form(oval(336, -300, 40, 35, 30), darker(SKIN, .04), depth=10)

    p = f.piece('leg_back', '', (80, -130))
    foot(p, 92, -8, 1.5, darker(SKIN, .06), None, 100)
    claws(p, 206, -22, 30, 4, 3)
    p = f.piece('leg_front', '', (-90, -140))
    foot(p, -92, 0, 1.8, SKIN, None, 90)
    claws(p, 44, -20, 36, 4, 3)

    # ---- belly, then the shell over it
    p = f.piece('torso', '', (-40, -130))
    C, OUT, IN = (-60, -290), (258, 272), (112, 128)

    def folds(q):
        q.fill(curve([(30, -500), (190, -480), (230, -260), (150, -90), (20, -70), (-30, -150), (-26, -300)]), f.grad(lighter(BELLY, .01), BELLY))
        for y in (-380, -330, -280, -230, -180, -130):
            q.stroke([(-6, y + 16), (70, y + 26), (180, y)], darker(BELLY, .14, .4), 9, (.2, 1, .2), .8)
        q.fill(curve([(-120, -520), (240, -520), (240, -370), (110, -330), (-20, -350), (-120, -420)]), '#4a2450', .28)
    p.form(curve([(-20, -480), (110, -440), (164, -320), (150, -180), (70, -96), (-60, -80), (-170, -120), (-200, -260), (-130, -430)]), SKIN, depth=22, inside=folds)

    def sun(q):
        x, y = -226, -170
        for i in range(10):
            t = i * 36
            q.fill(curve(put([(34, -8, 0), (58, 0, 0), (34, 8, 0)], x, y, 1, t)), CREAM)
        q.line(oval(x, y, 23), CREAM, 8)
    plate(p, C, OUT, IN, -238, -172, SHELL, sun)
    for i, a in enumerate((-178, -161, -144, -127)):
        plate(p, C, (OUT[0] + 7, OUT[1] + 7), (IN[0] - 6, IN[1] - 6), a, a + 21, (PLATE, SHELL)[i % 2], teeth(*C, 168, 182, a + 2, a + 19, 2, 30))

    def shoulder(q):
        spiral(q, -22, -478, 40, 1.9, CREAM, 10)
        for x, y, s in ((-92, -506, 7), (-84, -470, 6), (40, -512, 7), (50, -470, 6), (-30, -416, 7), (10, -420, 5), (-68, -432, 6)):
            q.fill(oval(x, y, s), CREAM)
        q.line(curve(around(*C, OUT[0] - 12, OUT[1] - 12, -115, -38), False), GOLD, 9)
    plate(p, C, (OUT[0] + 14, OUT[1] + 12), (IN[0] - 10, IN[1] - 12), -111, -40, SHELL, shoulder)

    p = f.piece('form_up', 'torso', (96, -250))   # what he took yesterday
    p.line(oval(96, -222, 30), ink(GOLD), 11)
    p.line(oval(96, -222, 30), GOLD, 6)
    for x, y, a in ((70, -196, 100), (96, -186, 88), (122, -198, 72)):
        p.form(curve(put([(0, -6), (44, -6, 0), (44, -17, 0), (56, -17, 0), (56, -6, 0), (68, -6, 0), (68, 6, 0), (0, 6)], x, y, 1, a)), GOLD, w=2.8, depth=4, rim=2)

    p = f.piece('ear_back', 'head', (226, -560))
    p.form(curve([(200, -560), (214, -650), (252, -716), (284, -726), (296, -680), (284, -610), (250, -550)]), darker(SKIN, .05), depth=10)
    p.fill(curve([(222, -566), (236, -646), (260, -694), (277, -702), (282, -670), (270, -610), (244, -560)]), darker(EAR, .08))

    p = f.piece('head', 'torso', (110, -420))
    head = curve([(60, -420), (66, -520), (120, -586), (200, -594), (262, -556), (330, -486), (420, -436), (476, -412), (494, -380), (476, -350), (420, -340), (320, -336), (220, -328), (120, -346)])

    def jaw(q):
        q.fill(curve([(80, -380), (200, -400), (320, -400), (500, -390), (480, -320), (200, -310), (70, -330)]), BELLY)
        blush(q, 140, -392, 50, 34, '#f0608a', .6)
        for x in (350, 384, 416):
            q.stroke([(x, -470 + (x - 350) * .5), (x + 9, -446 + (x - 350) * .4), (x + 4, -424 + (x - 350) * .3)], darker(SKIN, .12), 6, (.2, 1, .2), .7)
    p.form(head, SKIN, depth=18, inside=jaw)
    p.form(curve([(452, -424), (480, -428), (504, -402), (500, -372), (472, -366), (452, -388)]), '#5a2a4a', depth=8, li=.16)
    p.fill(oval(470, -412, 10, 6, -10), '#ffffff', .8)

    def scales(q):
        for x, y, r in ((110, -560, 24), (154, -586, 24), (200, -592, 24), (128, -522, 24), (176, -546, 26), (224, -560, 24), (256, -530, 20), (84, -500, 22)):
            q.line(oval(x, y, r, r * .86, 20), darker(SHELL, .12), 5, .7)
        q.fill(curve([(196, -560, 0), (214, -540, 0), (196, -516, 0), (178, -540, 0)]), CREAM)
    p.form(curve([(50, -440), (54, -530), (110, -600), (200, -612), (276, -572), (318, -508), (284, -506), (236, -522), (180, -520), (120, -508), (90, -470)]), SHELL, depth=13, inside=scales)

    p = f.piece('ear_front', 'head', (110, -570))
    p.form(curve([(140, -580), (84, -556), (42, -620), (30, -700), (52, -756), (90, -758), (126, -710), (150, -640)]), SKIN, depth=14)
    p.fill(curve([(122, -590), (92, -578), (62, -630), (52, -696), (66, -732), (86, -732), (110, -692), (130, -634)]), f.grad(darker(EAR, .1), EAR))
    p.line(oval(38, -664, 17, 20, 10), ink(GOLD), 11)
    p.line(oval(38, -664, 17, 20, 10), GOLD, 6)

    eyes(f, (276, -462, 24, 30), (184, -454, 37, 40), IRIS, SKIN, 15, lid=.34, size=.74, look=(.5, .2))
    p = f.piece('brows', 'head', (230, -510))
    brow(p, [(256, -498), (282, -512), (318, -498)], '#5a2a4a', 24)
    brow(p, [(130, -498), (176, -516), (226, -492)], '#5a2a4a', 30)

    # ---- he chews the flowers of the desert
    p = f.piece('mouth_idle', 'head', (360, -366))
    p.form(ribbon([(300, -362), (360, -340), (418, -330)], [6, 6, 6]), '#5f9c7c', w=2.8, depth=3, rim=2)
    bloom(p, 414, -330, 64, 100)
    p.stroke([(210, -380), (236, -364), (320, -362), (400, -372), (470, -370)], ink(SKIN), 9, (.3, 1, 1, .8, .3))
    p.form(curve([(282, -364, 0), (304, -364, 0), (296, -334, 0)]), GOLD, w=2.6, depth=4, rim=2)
    p = f.piece('mouth_shout', 'head', (360, -366), hidden=True)
    mouth(p, [(206, -386), (300, -366), (400, -372), (476, -372), (450, -310), (370, -260), (280, -266), (220, -320)],
          [curve([(270, -378, 0), (296, -376, 0), (284, -336, 0)]), curve([(400, -380, 0), (424, -382, 0), (412, -344, 0)]), curve([(320, -256, 0), (344, -256, 0), (332, -294, 0)])],
          curve([(250, -280), (310, -320), (390, -310), (400, -250), (270, -240)]), SKIN, 3.2)
    p = f.piece('mouth_hurt', 'head', (360, -366), hidden=True)
    mouth(p, [(220, -366), (290, -380), (380, -372), (460, -382), (450, -346), (370, -336), (270, -336)], [curve([(210 + i * 44, -390, 0), (254 + i * 44, -390, 0), (254 + i * 44, -330, 0), (210 + i * 44, -330, 0)]) for i in range(6)], None, SKIN, 3.2)

    # ---- near arm
    p = f.piece('arm_front', 'torso', (10, -350))
    r = ribbon([(16, -370), (-26, -280), (10, -200)], [70, 66, 54])
    p.forms([r], SKIN, edges=[Curve(r.segs[1:-1], False)], depth=20)
    p.form(curve([(-60, -330), (-40, -400), (20, -420), (80, -390), (88, -330), (60, -302), (0, -300), (-40, -306)]), PLATE, depth=13, inside=teeth(14, -300, 66, 66, -170, -10, 4, 28))
    p = f.piece('hand_front', 'arm_front', (10, -200))
    lower(p, [(10, -206), (56, -166), (104, -158)], [54, 50, 44], SKIN, depth=14)
    p.form(ribbon([(58, -222), (76, -164), (62, -106)], [12, 13, 12]), GOLD, depth=5, rim=3)
    for x, y, a in ((174, -196, 4), (184, -168, 14), (180, -140, 26), (162, -116, 42)):   # made for digging
        p.form(curve(put([(-14, -15), (20, -17), (62, -8), (92, 14, 0), (56, 16), (16, 15), (-14, 13)], x, y, 1, a)), '#fff0d2', w=2.8, depth=5, rim=3, out='#7a3d4a')
    p.forms([ribbon([(128, -176), (160, -192), (184, -194)], [18, 19, 17]), ribbon([(132, -160), (166, -168), (194, -166)], [18, 19, 17]), ribbon([(130, -142), (162, -142), (190, -136)], [18, 19, 17]),
             ribbon([(118, -124), (146, -118), (170, -110)], [18, 18, 16]), curve([(84, -196), (124, -206), (156, -184), (156, -136), (126, -108), (92, -116)])], SKIN, depth=9, rim=3)
    # ---- rolled up, he is his own wheel
    p = f.piece('form_ball', '', (0, -250), hidden=True)
    R = (0, -250)
    p.form(oval(0, -250, 246), SHELL, depth=26)
    for i in range(9):
        a = i * 40
        plate(p, R, (252, 252), (92, 92), a, a + 43, (PLATE, SHELL)[i % 2] if i < 8 else darker(SHELL, .04), teeth(*R, 168, 168, a + 3, a + 40, 3, 32))
    p.form(oval(0, -250, 98), SKIN, depth=14)
    spiral(p, 0, -250, 66, 2.1, CREAM, 13)
    f.write()
