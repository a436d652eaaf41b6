"""A sandpiper who is gone before you have missed your bait."""
from art.lib.creature import *
from art.lib.rig import *

BACK, BELLY, WING, IRIS, LEG = '#d6935a', '#fff0d6', '#7d5a94', '#b8762a', '#f2a23f'
CORAL, STEEL, BEAK = '#f2636a', '#a9c6dc', '#6a4a66'


def stilt(p, hip, knee, foot, col, s=1.):
    """A thin leg with a knee that bends the other way and three toes."""
    p.form(ribbon([hip, ((hip[0] + knee[0]) / 2 + 2, (hip[1] + knee[1]) / 2), knee, (knee[0] + (foot[0] - knee[0]) * .5 - 3, (knee[1] + foot[1]) / 2), (foot[0], foot[1] - 6)], [13 * s, 9 * s, 11 * s, 7 * s, 8 * s]),
           col, w=5, depth=4, rim=2)
    x, y = foot
    p.forms([ribbon([(x - 2, y - 7), (x + 30 * s, y - 10), (x + 58 * s, y - 3)], [8 * s, 7 * s, 3]), ribbon([(x, y - 7), (x - 16 * s, y - 7), (x - 30 * s, y - 2)], [7 * s, 6 * s, 2]),
             ribbon([(x, y - 7), (x + 22 * s, y - 2), (x + 40 * s, y + 6)], [8 * s, 7 * s, 3])], col, w=5, depth=4, rim=2)


def feathers(p, spots, ln, w, col):
    """Long feathers, the last on top: (x, y, degrees)."""
    for x, y, deg in spots:
        p.form(curve(put([(-.1, -.5), (.5, -.56), (.9, -.3), (1, 0, 0), (.86, .34), (.5, .54), (-.1, .5)], x, y, ln, deg) if w is None else
                     put([(-.1 * ln, -w * .7), (.5 * ln, -w), (.88 * ln, -w * .6), (ln, 0, 0), (.86 * ln, w * .66), (.5 * ln, w), (-.1 * ln, w * .7)], x, y, 1, deg)), col, w=5, depth=w * .5, rim=3)


def build(**kw):
    f = Figure('sandpiper', (-310, -620, 740, 660), scale=.85, shadow=(10, 170), **kw)

    p = f.piece('arm_back', 'torso', (70, -270))
    feathers(p, ((80, -262, 34), (84, -270, 16), (88, -278, -2)), 118, 19, darker(WING, .04))

    p = f.piece('leg_back', '', (44, -170))
    stilt(p, (46, -180), (10, -96), (64, -4), darker(LEG, .07))
    p = f.piece('leg_front', '', (-20, -170))
    stilt(p, (-22, -180), (-66, -96), (-14, 2), LEG, 1.1)

    p = f.piece('tail', 'torso', (-120, -240))
    feathers(p, ((-110, -216, 168), (-114, -232, 182), (-110, -248, 196)), 118, 19, darker(WING, .02))

    p = f.piece('torso', '', (10, -190))

    def plumage(q):
        q.fill(curve([(90, -360), (190, -300), (170, -170), (40, -120), (-90, -150), (-60, -200), (10, -220), (50, -270)]), f.grad(lighter(BELLY, .01), BELLY))
        for x, y, a in ((-70, -310, 20), (-30, -330, 16), (-100, -270, 24), (-60, -276, 20), (14, -322, 20), (40, -286, 30)):
            ticks(q, [(x, y, a + 40, 30)], darker(BACK, .13), 14, .8)
        q.fill(curve([(-20, -400), (180, -400), (180, -300), (80, -276), (-10, -310)]), '#6a2c48', .27)
    p.form(curve([(-140, -250), (-110, -310), (-40, -350), (50, -356), (112, -320), (132, -254), (104, -190), (40, -154), (-46, -154), (-112, -190)]), BACK, inside=plumage, depth=18)

    # ---- the band of a runner
    p = f.piece('knot', 'head', (0, -462))
    p.form(curve([(6, -474), (-50, -500), (-112, -494, 0), (-96, -472), (-118, -442, 0), (-56, -448), (4, -452)]), darker(CORAL, .06), depth=7)
    p.form(curve([(8, -470), (-36, -452), (-78, -410), (-74, -372, 0), (-46, -386), (-20, -370, 0), (-6, -420), (12, -448)]), CORAL, depth=7)

    p = f.piece('head', 'torso', (70, -310))
    crest = furry([(-14, -440), (6, -512), (66, -552), (134, -544), (182, -496), (192, -430), (160, -372), (96, -340), (36, -346), (-4, -384)],
                  [((96, -340), (-10, -410), 4, [18, 24, 20], -.5), ((10, -516), (100, -552), 3, [30, 44, 34], -.75)])

    def mask(q):
        q.fill(curve([(40, -370), (80, -420), (130, -410), (200, -430), (210, -330), (80, -310), (10, -330)]), f.grad(lighter(BELLY, .01), BELLY))
        q.fill(curve([(-30, -440), (40, -446), (100, -420), (200, -424), (200, -448), (120, -470), (-20, -480)]), darker(WING, .04), .9)
        blush(q, 50, -384, 36, 25, '#ff8f80', .7)
    p.form(crest, BACK, inside=mask)
    p.form(ribbon([(-12, -462), (50, -490), (120, -494), (188, -470)], [15, 17, 17, 14]), CORAL, depth=7, rim=3)
    p.form(oval(0, -464, 17, 21), CORAL, depth=6)

    p = f.piece('mouth_idle', 'head', (176, -410))
    p.form(curve([(170, -412, 0), (240, -398), (330, -376), (404, -346, 0), (320, -356), (240, -372), (170, -388)]), darker(BEAK, .05), depth=5, rim=2)
    p.form(curve([(164, -436), (196, -440), (250, -420), (340, -390), (408, -346, 0), (330, -372), (240, -394), (166, -404)]), BEAK, depth=6, rim=3)
    p.fill(oval(206, -424, 8, 3.4, 18), darker(BEAK, .18))
    p = f.piece('mouth_shout', 'head', (176, -410), hidden=True)
    p.form(curve([(172, -420, 0), (230, -396), (240, -366), (180, -380)]), '#e2566a', w=4, sh=0, li=0)
    p.form(curve([(160, -404), (200, -384), (270, -330), (330, -272, 0), (250, -312), (190, -350), (158, -374)]), darker(BEAK, .03), depth=5, rim=2)
    p.form(curve([(164, -440), (200, -448), (260, -444), (340, -430), (412, -402, 0), (330, -408), (240, -412), (166, -406)]), BEAK, depth=6, rim=3)
    p = f.piece('mouth_hurt', 'head', (176, -410), hidden=True)
    p.form(curve([(160, -404), (210, -392), (280, -352), (372, -330, 0), (280, -330), (200, -360), (158, -378)]), darker(BEAK, .03), depth=5, rim=2)
    p.form(curve([(164, -438), (204, -446), (262, -412), (320, -410), (398, -376, 0), (320, -386), (240, -392), (166, -404)]), BEAK, depth=6, rim=3)

    eyes(f, (158, -440, 21, 30), (82, -436, 33, 38), IRIS, BACK, 14, lid=.22, size=.8, look=(.5, .1))
    p = f.piece('brows', 'head', (110, -480))
    brow(p, [(142, -470), (160, -482), (184, -480)], darker(BACK, .24), 15)
    brow(p, [(42, -480), (78, -490), (114, -470)], darker(BACK, .24), 18)

    # ---- a hook that nobody hung up for him
    p = f.piece('weapon', 'hand_front', (-150, -222), aim=-70)
    H = (-150, -222, 1, 20)
    p.form(ribbon(put([(0, 40), (0, -60), (0, -170), (-4, -236), (-40, -282), (-88, -266), (-100, -216)], *H), [7, 8, 8, 8, 9, 9, 7]), STEEL, depth=4, rim=2.5)
    p.form(curve(put([(-92, -214), (-104, -150, 0), (-112, -200), (-136, -192, 0), (-110, -232)], *H)), STEEL, depth=4, rim=2)
    p.line(oval(*put([(0, 52)], *H)[0], 12, 12), ink(STEEL), 12)
    p.line(oval(*put([(0, 52)], *H)[0], 12, 12), lighter(STEEL, .05), 5)
    (x, y), = put([(0, -120)], *H)
    p.form(oval(x, y, 24, 28, 20), CORAL, depth=9)
    p.form(curve(put([(-23, -126), (0, -118), (23, -126), (18, -146), (0, -150), (-18, -146)], *H)), '#fff4e0', w=4, depth=6, rim=2)

    p = f.piece('arm_front', 'torso', (-20, -290))
    p.form(curve([(-64, -322), (4, -326), (34, -286), (20, -236), (-30, -206), (-90, -206), (-124, -236), (-112, -290)]), WING, depth=16)
    for x, y in ((-66, -296), (-30, -300), (-84, -262), (-46, -264), (-8, -268)):
        p.stroke([(x - 14, y), (x, y + 14), (x + 16, y + 2)], lighter(WING, .14), 6, (.3, 1, .3), .9)
    p = f.piece('hand_front', 'arm_front', (-90, -240))
    feathers(p, ((-84, -212, 158), (-84, -230, 172), (-84, -248, 188)), 104, 18, WING)
    p.form(curve([(-92, -262), (-60, -270), (-40, -240), (-56, -208), (-92, -204), (-108, -232)]), WING, w=0, depth=9, rim=3)
    f.write()
