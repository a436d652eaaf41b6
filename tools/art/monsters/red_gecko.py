"""The master of ceremonies under the mountain. He strikes the match; the show is whatever burns."""
from art.lib.creature import *
from art.lib.rig import *

SKIN, BELLY, STRIPE, PAD, IRIS = '#d2404e', '#ffe3b4', '#7d1f48', '#f3a08c', '#b8d23f'
CAPE, LINING, GOLD, WOOD, FLAME, HOT, TONGUE = '#3f3460', '#8a4a7a', '#f5c24a', '#f0cf98', '#ff7a2a', '#ffc94a', '#f2858c'
W = 3.2


def flame(p, x, y, s, deg=0, outer=FLAME):
    """A large flame; x, y is its foot."""
    p.fill(oval(*put([(0, -70)], x, y, s, deg)[0], 170 * s), p.fig.grad(('#ff9a3a', .55), ('#ff7a2a', 0), 'round', (.4, ('#ff8a2a', .25))))
    p.form(curve(put([(-34, 6), (-58, -34), (-50, -80), (-66, -128, 0), (-30, -104), (-24, -150), (6, -206, 0), (10, -150), (34, -122), (56, -150, 0), (58, -92), (54, -40), (34, 4), (0, 14)], x, y, s, deg)), outer, depth=11 * s, rim=5 * s, out='#8a2430')
    p.fill(curve(put([(-20, 0), (-36, -34), (-26, -74), (-30, -96, 0), (-8, -84), (4, -140, 0), (10, -92), (30, -74), (38, -96, 0), (36, -44), (20, -2)], x, y, s, deg)), HOT)
    p.fill(curve(put([(-8, -4), (-18, -30), (-4, -58), (4, -84, 0), (12, -50), (20, -26), (8, -4)], x, y, s, deg)), '#fff6c0')


def pads(p, x, y, s, toes, col):
    """A hand or foot of round pads: (degrees, length) of each toe; 0 degrees points right."""
    shapes, ends = [], []
    for t, ln in toes:
        c, n = math.cos(math.radians(t)), math.sin(math.radians(t))
        shapes.append(ribbon([(x, y), (x + c * ln * .6 * s, y + n * ln * .6 * s), (x + c * ln * s, y + n * ln * s)], [13 * s, 9 * s, 8 * s]))
        ends.append(oval(x + c * (ln + 8) * s, y + n * (ln + 8) * s, 17 * s, 15 * s, t))
    p.forms(shapes, col, depth=5 * s, rim=3 * s)
    p.forms(ends, PAD, depth=5 * s, rim=3 * s)
    p.form(oval(x, y, 27 * s, 24 * s), col, depth=8 * s, rim=4 * s)


def build(**kw):
    f = Figure('red_gecko', (-540, -850, 1060, 900), scale=2.4, line=W, shadow=(-20, 340), **kw)

    # ---- the tail carries its own limelight
    p = f.piece('flame', 'tail', (-318, -560))
    flame(p, -312, -566, 1.15, 10)
    p = f.piece('tail', 'torso', (-90, -140))
    tail = ribbon([(-60, -160), (-190, -70), (-330, -90), (-410, -220), (-400, -380), (-344, -490), (-312, -570)], [78, 74, 64, 54, 42, 30, 17])
    p.form(tail, SKIN, depth=18)
    p.within(tail)
    for a, b, c, w in (((-180, -160), (-158, -84), (-176, -4), 30), ((-262, -150), (-250, -80), (-268, -10), 28), ((-330, -170), (-340, -90), (-380, -30), 27), ((-340, -230), (-400, -180), (-470, -150), 25), ((-340, -300), (-404, -280), (-470, -270), 23),
                       ((-340, -370), (-396, -366), (-460, -370), 21), ((-320, -430), (-374, -440), (-420, -460), 18)):
        p.stroke([a, b, c], STRIPE, w, (.7, 1, .7), .9)
    p.close()
    p.stroke([(-160, -126), (-300, -126), (-370, -220), (-366, -370), (-326, -480)], lighter(SKIN, .12), 9, (.1, 1, .8, .6, .1), .7)

    # ---- the match
    p = f.piece('weapon', 'hand_back', (342, -330), aim=-87)
    p.form(ribbon([(322, 4), (338, -260), (352, -560)], [15, 15, 15], cap=False), WOOD, depth=6, rim=4)
    for x, y in ((328, -60), (332, -160), (340, -420)):
        p.stroke([(x - 8, y), (x - 5, y - 40), (x - 8, y - 70)], darker(WOOD, .12), 5, (.2, 1, .2), .8)
    p.form(ribbon([(348, -520), (351, -548), (354, -580)], [17, 17, 16], cap=False), '#4a3350', w=2.6, depth=4, rim=2)
    flame(p, 356, -610, .98, 4)
    p.form(curve([(334, -556), (324, -596), (332, -632), (356, -646), (380, -632), (388, -596), (376, -558), (354, -548)]), '#b8323f', depth=9, rim=5)
    p.fill(oval(346, -612, 9, 14, 20), '#ffd0a0', .9)

    p = f.piece('arm_back', 'torso', (100, -380))
    p.form(ribbon([(90, -390), (190, -300), (270, -330)], [42, 34, 27]), darker(SKIN, .05), depth=12)
    p = f.piece('hand_back', 'arm_back', (270, -330))
    p.form(ribbon([(262, -326), (296, -330), (322, -332)], [28, 26, 24]), darker(SKIN, .05), depth=9)
    for y, d in ((-362, -14), (-338, 0), (-314, 12)):
        p.forms([ribbon([(318, y), (346, y - 2), (364, y)], [12, 11, 11]), oval(368, y, 17, 15, d)], PAD, depth=5, rim=2.5)

    # ---- legs that could leave at any time
    p = f.piece('leg_back', '', (60, -150))
    p.form(ribbon([(60, -160), (150, -150), (130, -60), (128, -24)], [50, 42, 26, 20]), darker(SKIN, .06), depth=12)
    pads(p, 134, -20, .95, ((-14, 76), (9, 60), (40, 30), (168, 40)), darker(SKIN, .05))
    p = f.piece('leg_front', '', (-60, -150))
    p.form(ribbon([(-64, -164), (34, -150), (-30, -62), (-40, -22)], [62, 52, 31, 24]), SKIN, depth=15)
    p.stroke([(-60, -120), (-20, -104), (10, -110)], STRIPE, 17, (.2, 1, .2), .85)
    pads(p, -40, -16, 1.15, ((-12, 84), (8, 70), (34, 40), (170, 44)), SKIN)

    p = f.piece('torso', '', (-10, -140))
    body = curve([(-70, -450), (50, -460), (128, -390), (146, -280), (112, -160), (30, -96), (-70, -100), (-138, -170), (-150, -280), (-122, -390)])

    def front(q):
        for y in (-380, -310, -240, -170):
            q.stroke([(-180, y - 10), (-110, y + 8), (-50, y + 30)], STRIPE, 30, (1, 1, .1), .9)
        q.fill(curve([(20, -480), (150, -460), (200, -280), (130, -110), (40, -90), (-10, -170), (-16, -290), (-6, -400)]), f.grad(lighter(BELLY, .01), BELLY))
        for y in (-350, -306, -262, -218, -174, -134):
            q.stroke([(-10, y + 6), (60, y + 18), (150, y)], darker(BELLY, .13, .3), 6, (.3, 1, .3), .8)
        q.fill(curve([(-140, -490), (170, -490), (170, -360), (70, -330), (-40, -344), (-140, -390)]), '#4a1240', .28)
    p.form(body, SKIN, depth=24, inside=front)

    # ---- a cape with one careful owner and several fires
    p = f.piece('knot', 'torso', (-60, -420))

    def hem(q):
        q.fill(curve([(-330, -200), (-250, -170), (-190, -150), (-130, -160), (-60, -190), (-60, -100), (-330, -120)]), LINING, .7)
        for x, y, r in ((-210, -250, 15), (-170, -210, 10), (-240, -210, 9)):
            q.fill(oval(x, y, r, r * .8), '#1c1230', .9)
            q.line(oval(x, y, r, r * .8), FLAME, 3.4)
    cape = furry([(-20, -440), (-110, -450), (-190, -400), (-250, -310), (-290, -210), (-236, -190), (-170, -168), (-110, -190), (-90, -290), (-50, -360)], [((-290, -210), (-110, -190), 6, [24, 36, 20, 30], .1)])
    p.form(cape, CAPE, depth=16, inside=hem)
    for x, y in ((-262, -216), (-222, -196), (-176, -184), (-136, -196)):     # it still glows
        p.fill(oval(x, y, 6, 5), '#ffb03a')

    p = f.piece('sash', 'torso', (0, -300))   # spare matches
    p.form(ribbon([(-96, -400), (-10, -300), (70, -200), (122, -150)], [21, 22, 22, 18]), '#5d3a58', depth=7, rim=3)
    for t in range(6):
        x, y = -66 + t * 31, -364 + t * 36
        p.form(curve(put([(-5, 26, 0), (5, 26, 0), (5, -22, 0), (-5, -22, 0)], x, y, 1, 40)), WOOD, w=2.4, depth=2, rim=1)
        p.form(oval(*put([(0, -28)], x, y, 1, 40)[0], 9, 11, 40), FLAME, w=2.6, depth=4, rim=2, out='#8a2430')

    # ---- a face made for posters
    p = f.piece('head', 'torso', (40, -430))
    head = curve([(-130, -520), (-116, -600), (-50, -650), (40, -656), (130, -626), (220, -580), (300, -548), (332, -510), (322, -462), (262, -420), (140, -394), (10, -392), (-80, -420)])

    def mask(q):
        q.fill(curve([(-100, -440), (20, -456), (160, -468), (350, -516), (330, -400), (100, -370), (-90, -390)]), f.grad(lighter(BELLY, .01), BELLY))
        for n in ([(-140, -560), (-90, -540), (-50, -500)], [(-110, -620), (-70, -594), (-40, -570)], [(-20, -668), (0, -636), (10, -610)], [(60, -664), (66, -634), (64, -612)]):
            q.stroke(n, STRIPE, 25, (1, 1, .1), .9)
        for x, y, r in ((220, -552, 9), (246, -538, 8), (196, -560, 7), (270, -528, 7)):
            q.fill(oval(x, y, r, r * .8), STRIPE, .8)
        blush(q, 20, -444, 50, 32, '#ff6a5a', .6)
    p.form(head, SKIN, depth=20, inside=mask)
    for x, y in ((300, -520), (316, -506)):
        p.fill(oval(x, y, 7, 5, 30), ink(SKIN))

    p = f.piece('lids', 'head', (80, -560))
    p.form(oval(170, -566, 44, 47), SKIN, depth=9)
    p.form(oval(46, -566, 60, 61), SKIN, depth=12)
    eyes(f, (172, -566, 34, 37), (48, -566, 48, 49), IRIS, SKIN, 12, lid=.22, size=.9, look=(.3, .05))
    for q in f.pieces:      # slits for pupils
        if q.id == 'eye_open':
            for x, y, r in ((178, -563, 25), (60, -561, 34)):
                q.fill(oval(x, y, r * .62, r * .8), IRIS)
                q.fill(curve([(x, y - r * .92, 0), (x + r * .24, y), (x, y + r * .92, 0), (x - r * .24, y)]), '#2a1226')
                q.fill(oval(x - r * .3, y - r * .36, r * .25, r * .25), '#ffffff')
    p = f.piece('brows', 'head', (110, -620))
    brow(p, [(136, -612), (170, -632), (214, -616)], STRIPE, 23)
    brow(p, [(-18, -616), (40, -646), (100, -616)], STRIPE, 28)

    p = f.piece('mouth_idle', 'head', (150, -440))
    p.stroke([(-20, -460), (80, -430), (200, -440), (312, -492)], ink(SKIN), 10, (.4, 1, 1, .3))
    p.stroke([(-32, -474), (-20, -459), (-6, -456)], ink(SKIN), 8, (.3, 1, .3))
    p.form(ribbon([(240, -452), (290, -440), (330, -462), (336, -492)], [11, 10, 9, 8]), TONGUE, w=2.8, depth=4, rim=2)   # tastes the applause
    p = f.piece('mouth_shout', 'head', (150, -440), hidden=True)
    mouth(p, [(-20, -474), (90, -450), (210, -460), (322, -506), (300, -420), (200, -350), (80, -346), (0, -400)], [curve([(60, -460, 0), (84, -456, 0), (74, -424, 0)]), curve([(230, -470, 0), (254, -478, 0), (248, -440, 0)])],
          curve([(30, -370), (110, -410), (220, -390), (200, -330), (60, -330)]), SKIN, 3.2)
    p = f.piece('mouth_hurt', 'head', (150, -440), hidden=True)
    mouth(p, [(0, -440), (80, -456), (190, -454), (296, -480), (280, -446), (180, -420), (70, -416)], [curve([(-10 + i * 52, -480, 0), (42 + i * 52, -480, 0), (42 + i * 52, -400, 0), (-10 + i * 52, -400, 0)]) for i in range(6)], None, SKIN, 3.2)

    # ---- near arm: ladies and gentlemen
    p = f.piece('arm_front', 'torso', (-70, -380))
    r = ribbon([(-64, -384), (-130, -310), (-110, -230)], [48, 42, 34])
    p.forms([r], SKIN, edges=[Curve(r.segs[1:-1], False)], depth=15)
    p.form(curve([(-120, -420), (-70, -444), (-20, -420), (-10, -370), (-50, -340), (-110, -350), (-136, -380)]), CAPE, depth=11)
    p.form(oval(-34, -422, 19), GOLD, depth=6, rim=3)
    p = f.piece('hand_front', 'arm_front', (-110, -232))
    lower(p, [(-112, -236), (-70, -200), (-24, -214)], [36, 32, 27], SKIN, depth=10)
    p.form(ribbon([(-50, -238), (-42, -208), (-50, -176)], [11, 12, 11]), GOLD, depth=4, rim=2.5)
    pads(p, -8, -216, 1.05, ((-74, 52), (-34, 60), (2, 60), (40, 52)), SKIN)
    f.write()
