"""The ice dragon: as old as the glacier, knitted his own scarf, still cold."""
from art.lib.creature import *
from art.lib.rig import *

ICE, DEEP, BELLY, HORN, MANE, SCARF, IRIS, CLAW = '#8fd0f2', '#4f86d8', '#eefaff', '#dff4ff', '#f6fbff', '#e2554f', '#ffd45a', '#f3f7ff'
INK = '#2f4a96'


def spikes(p, spots, col=HORN):
    """icicles that stand on his back: (x, y, length, degrees)"""
    for x, y, ln, a in spots:
        p.form(curve(put([(-.1 * ln, -.2 * ln, 0), (.5 * ln, -.13 * ln), (ln, 0, 0), (.5 * ln, .13 * ln), (-.1 * ln, .2 * ln, 0)], x, y, 1, a)), col, w=4, depth=ln * .09, rim=3, out=INK)


def scales(spots, col):
    return lambda q: [q.stroke([(x - 18, y - 8), (x, y + 11), (x + 18, y - 8)], col, 8, (.2, 1, .2), .75) for x, y in spots]


def wing(p, root, tips, col, skin):
    """fingers with skin between them, like a fan of ice"""
    x, y = root
    edge = []
    for i, (tx, ty) in enumerate(tips):
        edge.append((tx, ty, 0))
        if i < len(tips) - 1:
            nx, ny = tips[i + 1]
            edge.append(((tx + nx) / 2 * .78 + x * .22, (ty + ny) / 2 * .78 + y * .22))
    p.form(curve([(x, y, 0)] + edge), skin, depth=22, rim=6, out=INK, inside=lambda q: [q.stroke([(x, y), ((x + a) / 2, (y + b) / 2), (a, b)], '#ffffff', 9, (.6, .8, .2), .5) for a, b in tips])
    for a, b in tips: p.form(ribbon([(x, y), ((x + a) / 2 + (b - y) * .05, (y + b) / 2 - (a - x) * .05), (a, b)], [15, 10, 4]), col, depth=5, rim=3, out=INK)


def build(**kw):
    f = Figure('ice_dragon', (-860, -1130, 1620, 1160), scale=2.6, line=5, shadow=(0, 0), **kw)

    # ---- the tail, in three that follow each other
    p = f.piece('tail3', 'tail2', (-560, -250))
    p.form(ribbon([(-540, -250), (-640, -300), (-720, -390), (-740, -500)], [40, 34, 24, 10]), ICE, depth=14, rim=5, out=INK)
    for a, ln in ((-150, 120), (-110, 160), (-70, 130)): spikes(p, [(-738, -490, ln, a)], MANE)
    p = f.piece('tail2', 'tail1', (-360, -190))
    spikes(p, ((-420, -236, 74, -104), (-490, -250, 66, -112)))
    p.form(ribbon([(-330, -190), (-430, -190), (-520, -220), (-590, -276)], [66, 58, 48, 38]), ICE, depth=20, rim=6, out=INK, inside=scales(((-380, -190), (-430, -206), (-480, -214), (-530, -236), (-410, -166), (-460, -178)), DEEP))
    p = f.piece('tail1', 'torso', (-150, -300))
    spikes(p, ((-180, -360, 84, -86), (-250, -320, 84, -98), (-320, -270, 78, -106)))
    p.form(ribbon([(-110, -300), (-220, -250), (-320, -200), (-400, -190)], [112, 92, 74, 62]), ICE, depth=26, rim=7, out=INK, inside=scales(((-170, -270), (-220, -240), (-270, -230), (-320, -206), (-200, -300), (-250, -280), (-300, -250)), DEEP))

    # ---- far wing
    p = f.piece('arm_back', 'torso', (60, -460))
    wing(p, (70, -450), ((330, -900), (450, -780), (500, -640), (470, -510), (360, -430)), darker(ICE, .08), darker(DEEP, .06))

    for name, x, shade in (('leg_back', 90, .07), ('leg_front', -40, 0)):
        p = f.piece(name, '', (x, -250))
        for a in (0, 34, 68): p.form(claw(x + 62 - a * .7, -70 + a * .14, 46, 50 + a * .5), CLAW, w=3.8, depth=4, rim=3, out=INK)
        p.form(furry([(x - 80, -300), (x + 50, -300), (x + 70, -190), (x + 84, -96), (x + 30, -56), (x - 26, -70), (x - 50, -150)], [((x + 84, -96), (x - 26, -70), 4, [16, 24], .2)]), darker(ICE, shade), depth=18, rim=6, out=INK)

    # ---- neck
    p = f.piece('neck', 'torso', (130, -520))
    spikes(p, ((90, -650, 84, -130), (110, -740, 78, -146)))
    p.form(ribbon([(110, -470), (160, -580), (200, -700), (280, -780)], [112, 92, 80, 74]), ICE, depth=22, rim=7, out=INK, inside=lambda q: q.fill(curve([(220, -460), (262, -600), (300, -720), (360, -760), (400, -600), (320, -440)]), BELLY))
    p = f.piece('torso', '', (0, -300))
    spikes(p, ((-90, -480, 96, -80), (0, -540, 96, -74)))

    def belly(q):
        q.fill(curve([(150, -560), (240, -470), (190, -300), (60, -200), (-80, -190), (-40, -260), (80, -330)]), f.grad(BELLY, '#c9e6fb', 'down'))
        for y, x0, x1 in ((-470, 120, 230), (-420, 110, 222), (-368, 90, 206), (-318, 60, 180), (-270, 16, 140), (-226, -40, 90)):
            q.stroke([(x0, y - 6), ((x0 + x1) / 2, y + 12), (x1, y - 4)], '#8db6e6', 8, (.2, 1, .3), .8)
        scales(((-60, -420), (-10, -440), (-100, -370), (-50, -360), (0, -370), (-110, -310), (-60, -300)), DEEP)(q)
    p.form(curve([(-140, -430), (-40, -530), (80, -600), (180, -580), (226, -480), (200, -320), (90, -210), (-60, -190), (-170, -240), (-190, -340)]), ICE, depth=28, rim=8, out=INK, inside=belly)

    # ---- a scarf that he made himself
    p = f.piece('knot', 'neck', (120, -580))
    for n, w in (([(130, -590), (40, -560), (-20, -600), (-90, -570)], [26, 34, 34, 26]), ([(130, -580), (60, -510), (10, -500), (-50, -450)], [24, 32, 32, 24])):
        p.form(ribbon(n, w), SCARF, depth=12, rim=5, inside=lambda q: [q.stroke([(x, -680), (x - 10, -560), (x, -420)], CREAM, 11, (1, 1, 1), .85) for x in (-70, -30, 10, 50, 90)])
    p = f.piece('scarf', 'neck', (170, -590))
    p.form(ribbon([(70, -620), (150, -560), (240, -560), (300, -620)], [34, 48, 48, 34]), SCARF, depth=16, rim=6, inside=lambda q: [q.stroke([(x, -680), (x + 14, -580), (x + 6, -480)], CREAM, 12, (1, 1, 1), .85) for x in (90, 140, 190, 240, 290)])

    # ---- head
    p = f.piece('crown', 'head', (250, -860))
    for x, y, a, ln in ((250, -860, -152, 190), (300, -880, -136, 230)):
        p.form(curve(put([(-10, -26), (ln * .4, -30), (ln * .8, -8), (ln, 30, 0), (ln * .7, 22), (ln * .35, 14), (-10, 26)], x, y, 1, a)), HORN, depth=12, rim=5, out=INK, inside=lambda q: [q.stroke(put([(d, -40), (d + 8, 0), (d, 40)], x, y, 1, a), '#9dc4ee', 7, (1, 1, 1), .7) for d in (30, 64, 98, 132)])
    p = f.piece('jaw', 'head', (340, -740))
    for x, y in ((420, -712), (470, -716), (520, -724)): p.form(curve([(x - 10, y + 8, 0), (x, y - 24, 0), (x + 10, y + 8, 0)]), '#ffffff', w=3.4, depth=3, rim=2, out=INK)
    p.form(furry([(310, -770), (400, -722), (500, -716), (570, -730), (560, -690), (480, -664), (380, -664), (310, -700)], [((480, -664), (310, -700), 5, [30, 48, 40], .3)]), darker(ICE, .05), depth=12, rim=5, out=INK)

    p = f.piece('head', 'neck', (290, -790))

    def muzzle(q):
        q.fill(curve([(400, -800), (520, -830), (640, -800), (640, -700), (380, -700)]), BELLY, .85)
        scales(((300, -850), (340, -870), (320, -810), (280, -800)), DEEP)(q)
    p.form(furry([(220, -720), (210, -820), (270, -900), (370, -920), (440, -880), (530, -850), (600, -810), (606, -760), (560, -734), (440, -732), (330, -700), (260, -670)], [((330, -700), (216, -760), 6, [34, 52, 42], -.2)]), ICE, depth=20, rim=7, out=INK, inside=muzzle)
    p.form(oval(576, -806, 16, 11, 24), DEEP, w=3.6, depth=3, rim=2, out=INK)
    p.form(furry([(236, -700), (190, -760), (196, -850), (240, -900), (270, -850), (262, -770)], [((236, -700), (240, -900), 5, [40, 60, 50], -.4)]), MANE, depth=12, rim=5, out=INK)
    for n in ([(560, -756), (620, -730), (640, -660), (700, -620)], [(540, -750), (570, -690), (560, -620), (600, -570)]): p.form(ribbon(n, [7, 8, 7, 3]), MANE, w=4, depth=3, rim=2, out=INK)

    p = f.piece('mouth_idle', 'head', (500, -740))
    p.stroke([(384, -746), (470, -738), (560, -746), (592, -764)], INK, 8, (.3, 1, 1, .4))
    p = f.piece('mouth_shout', 'head', (500, -740), hidden=True)
    mouth(p, [(372, -756), (470, -744), (590, -764), (566, -716), (470, -700), (390, -704)], [curve([(500 + d, -752, 0), (508 + d, -718, 0), (518 + d, -752, 0)]) for d in (0, 40, -46)], curve([(410, -712), (470, -722), (530, -714), (470, -696)]), ICE, 4)
    p = f.piece('mouth_hurt', 'head', (500, -740), hidden=True)
    p.stroke([(392, -744), (430, -756), (470, -742), (510, -756), (560, -748)], INK, 9, (.4, 1, 1, 1, .4))
    eyes(f, (470, -848, 15, 22), (378, -832, 34, 36), IRIS, DEEP, 12, lid=.34, size=.74, look=(.3, .2))
    p = f.piece('brows', 'head', (400, -890))
    p.form(furry([(320, -866), (360, -900), (420, -896), (446, -868), (400, -876), (356, -866)], [((360, -900), (446, -868), 4, [24, 34, 26], -.3)]), MANE, w=4, depth=6, rim=3, out=INK)
    p.form(furry([(450, -874), (476, -892), (506, -874), (480, -868)], [((476, -892), (506, -874), 2, [16, 20], -.3)]), MANE, w=4, depth=5, rim=3, out=INK)

    # ---- near wing
    p = f.piece('arm_front', 'torso', (-20, -470))
    wing(p, (-10, -460), ((-210, -960), (-380, -880), (-500, -740), (-520, -580), (-420, -440), (-260, -380)), ICE, DEEP)
    f.write('guardians')
