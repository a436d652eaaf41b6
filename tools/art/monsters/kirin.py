"""The kirin: steps so lightly that no blade of grass bends, and then it thunders."""
from art.lib.creature import *
from art.lib.rig import *

HIDE, BELLY, MANE, BOLT, HORN, HOOF, IRIS, SCALE = '#9a7ae6', '#fff1d8', '#fff7d6', '#ffd84a', '#ffc94f', '#5a3f9e', '#7de0d0', '#7356c4'
INK = '#3a2374'


def cloud(p, balls, col=MANE):
    """a mane of thunder clouds: balls that share one outline"""
    p.forms([oval(x, y, r) for x, y, r in balls], col, depth=12, rim=5, out='#8a63b8')


def spark(p, x, y, s, a):
    p.form(curve(put([(-.3, -.5, 0), (.2, -.5, 0), (0, -.1, 0), (.34, -.1, 0), (-.2, .6, 0), (-.06, .1, 0), (-.36, .1, 0)], x, y, s, a)), BOLT, w=4, depth=4, rim=2.5, out='#a35a12')


def scales(q, spots):
    for x, y in spots: q.stroke([(x - 15, y - 7), (x, y + 10), (x + 15, y - 7)], SCALE, 7, (.2, 1, .2), .8)


def leg(f, name, hip, knee, hoof, col, w=1.):
    """two pieces: from the hip to the knee, and down to a hoof in a tuft of cloud; the shin lies behind"""
    x, y = hoof
    ankle = (x - 6, y - 62)
    p = f.piece('shin_' + name, 'leg_' + name, knee)
    p.form(curve([(x - 30, y - 40), (x - 4, y - 50), (x + 22, y - 40), (x + 38, y, 0), (x - 32, y, 0)]), HOOF, depth=8, rim=4, out=INK)
    p.form(ribbon([(knee[0], knee[1] - 8), ((knee[0] + ankle[0]) / 2 - 4, (knee[1] + ankle[1]) / 2), ankle, (x - 4, y - 36)], [29 * w, 22 * w, 19 * w, 22 * w]), col, depth=10, rim=4, out=INK)
    cloud(p, ((x - 28, y - 50, 19), (x - 4, y - 42, 21), (x + 20, y - 50, 17), (x - 6, y - 62, 18)))
    p = f.piece('leg_' + name, '', hip)
    p.form(ribbon([hip, ((hip[0] * 2 + knee[0]) / 3 + 6, (hip[1] * 2 + knee[1]) / 3), ((hip[0] + knee[0] * 2) / 3, (hip[1] + knee[1] * 2) / 3), knee], [70 * w, 58 * w, 40 * w, 30 * w]), col, depth=18, rim=6, out=INK)


def build(**kw):
    f = Figure('kirin', (-640, -1130, 1320, 1170), scale=2.4, line=5, shadow=(0, 340), **kw)

    p = f.piece('tail2', 'tail1', (-400, -520))
    cloud(p, ((-400, -530, 44), (-450, -570, 56), (-500, -630, 60), (-520, -700, 50), (-490, -760, 38), (-560, -660, 40), (-440, -630, 44)))
    spark(p, -500, -640, 110, 20)
    p = f.piece('tail1', 'torso', (-250, -440))
    p.form(ribbon([(-220, -430), (-310, -440), (-370, -480), (-410, -540)], [30, 25, 22, 20]), HIDE, depth=9, rim=4, out=INK)

    # ---- four legs: the far ones first
    leg(f, 'far_back', (-150, -390), (-196, -214), (-130, 0), darker(HIDE, .09), .92)
    leg(f, 'far_front', (170, -380), (222, -206), (214, 0), darker(HIDE, .09), .86)
    leg(f, 'back', (-200, -400), (-256, -214), (-196, 0), HIDE, 1.12)

    p = f.piece('neck', 'torso', (150, -480))
    p.form(ribbon([(130, -440), (190, -560), (230, -680), (270, -780)], [98, 82, 66, 60]), HIDE, depth=18, rim=6, out=INK, inside=lambda q: (q.fill(curve([(220, -420), (270, -560), (300, -700), (380, -780), (380, -500)]), BELLY), scales(q, ((150, -520), (180, -560), (170, -610), (210, -640), (206, -700), (140, -470)))))

    p = f.piece('torso', '', (0, -400))

    def flank(q):
        q.fill(curve([(-250, -350), (-60, -362), (100, -338), (240, -400), (300, -300), (-240, -250)]), f.grad(BELLY, '#f2cfa0', 'down'))
        scales(q, ((-200, -470), (-150, -486), (-100, -480), (-50, -484), (0, -480), (50, -484), (-174, -440), (-124, -444), (-74, -440), (-24, -444), (26, -440), (-150, -400), (-100, -404), (-50, -400)))
    p.form(curve([(-276, -440), (-210, -506), (-60, -484), (90, -508), (224, -500), (268, -420), (220, -326), (90, -300), (-50, -336), (-170, -330), (-264, -350)]), HIDE, depth=26, rim=8, out=INK, inside=flank)

    leg(f, 'front', (136, -396), (176, -206), (160, 0), HIDE, 1)

    p = f.piece('mane', 'neck', (170, -640))
    cloud(p, ((90, -500, 48), (60, -560, 52), (90, -630, 56), (120, -700, 56), (150, -770, 54), (190, -830, 46), (50, -620, 40), (80, -700, 42), (130, -560, 42), (160, -650, 40)))
    spark(p, 90, -610, 120, -14)
    spark(p, 140, -740, 96, 10)

    # ---- head
    p = f.piece('ear_back', 'head', (300, -860))
    p.form(curve([(290, -850), (300, -930, 0), (344, -880), (330, -840)]), darker(HIDE, .07), depth=7, rim=4, out=INK)
    p = f.piece('crown', 'head', (300, -880))
    for n, w in (([(290, -870), (270, -950), (220, -1000), (160, -1010)], [17, 15, 12, 4]), ([(262, -936), (290, -990), (280, -1050)], [11, 9, 3]), ([(324, -874), (350, -950), (330, -1020), (370, -1080)], [16, 14, 11, 4]), ([(346, -950), (390, -980), (410, -1030)], [10, 8, 3])):
        p.form(ribbon(n, w), HORN, depth=8, rim=4, out='#a35a12')

    p = f.piece('head', 'neck', (270, -790))

    def muzzle(q):
        q.fill(curve([(380, -760), (460, -780), (540, -720), (500, -640), (360, -680)]), BELLY)
        scales(q, ((270, -800), (300, -830), (290, -770)))
    p.form(curve([(216, -760), (230, -850), (300, -890), (370, -870), (420, -810), (500, -770), (530, -730), (510, -690), (440, -676), (350, -690), (280, -680), (230, -700)]), HIDE, depth=18, rim=6, out=INK, inside=muzzle)
    p.form(oval(500, -740, 13, 9, 24), INK, w=0, depth=0, rim=0)
    for n in ([(460, -690), (500, -650), (500, -590), (540, -560)], [(430, -684), (440, -630), (420, -580), (440, -540)]): p.form(ribbon(n, [6, 7, 6, 2]), MANE, w=3.6, depth=2, rim=2, out='#8a63b8')
    p.form(curve([(226, -850), (190, -910), (196, -960, 0), (250, -920), (274, -868)]), HIDE, depth=9, rim=5, out=INK, inside=lambda q: q.fill(curve([(236, -860), (208, -908), (206, -940, 0), (244, -908)]), '#e79ad0'))

    p = f.piece('mouth_idle', 'head', (460, -690))
    p.stroke([(400, -702), (450, -696), (500, -708), (516, -720)], INK, 7, (.2, 1, 1, .3))
    p = f.piece('mouth_shout', 'head', (460, -690), hidden=True)
    mouth(p, [(396, -712), (450, -704), (514, -724), (500, -660), (440, -644), (400, -664)], [], curve([(416, -664), (450, -676), (488, -668), (450, -648)]), HIDE, 4)
    p = f.piece('mouth_hurt', 'head', (460, -690), hidden=True)
    p.stroke([(400, -700), (430, -710), (456, -698), (484, -712), (510, -704)], INK, 8, (.4, 1, 1, 1, .4))
    eyes(f, (412, -806, 13, 22), (330, -792, 32, 36), IRIS, HIDE, 6, lid=.24, size=.78, look=(.3, .1))
    p = f.piece('brows', 'head', (350, -840))
    p.form(curve([(284, -826), (320, -854), (366, -850), (388, -828, 0), (350, -836), (314, -830)]), MANE, w=3.4, depth=5, rim=3, out='#8a63b8')
    p.form(curve([(398, -838, 0), (418, -850), (438, -834), (418, -834)]), MANE, w=3.4, depth=4, rim=3, out='#8a63b8')
    cloud(f.piece('forelock', 'head', (290, -880)), ((258, -870, 30), (292, -892, 34), (330, -884, 26), (236, -840, 22)))
    f.write('guardians')
