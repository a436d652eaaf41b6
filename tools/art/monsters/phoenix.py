"""The phoenix: a proud old bird who has burnt down every nest she ever built."""
from art.lib.creature import *
from art.lib.rig import *
from art.monsters.sandpiper import feathers

FIRE, EMBER, GOLD, CREAM_, PLUM, BEAK, IRIS = '#f4562b', '#d62f33', '#ffc13a', '#fff2c9', '#8f2350', '#ffab2e', '#ffd23d'


def plume(p, nodes, w, col, tip=GOLD):
    """a long tail feather with an eye of light at its end"""
    p.form(ribbon(nodes, [w * .5, w * .8, w, w * .7]), col, depth=w * .5, rim=4)
    (x0, y0), (x, y) = nodes[-2][:2], nodes[-1][:2]
    a = math.degrees(math.atan2(y - y0, x - x0))
    drop = [(-1.5, -.1), (-.7, -.75), (.5, -.85), (1.6, 0, 0), (.5, .85), (-.7, .75)]
    p.form(curve(put(drop, x, y, w * 1.25, a)), tip, depth=w * .5, rim=4)
    p.fill(curve(put(drop, x + math.cos(math.radians(a)) * w * .1, y + math.sin(math.radians(a)) * w * .1, w * .66, a)), EMBER)
    p.fill(oval(x, y, w * .26), '#fff8dc')


def wing(p, root, spots, ln, w, colours):
    for k, col in enumerate(colours):
        feathers(p, [(x, y, d + (k * 2)) for x, y, d in spots], ln * (1 - .27 * k), w * (1 - .08 * k), col)


def build(**kw):
    f = Figure('phoenix', (-760, -1260, 1480, 1290), scale=2.6, line=5, shadow=(0, 0), **kw)

    # ---- plumes stream behind her, each piece a little later than the one before
    p = f.piece('tail3', 'tail2', (-330, -210))
    plume(p, [(-330, -230), (-450, -190), (-560, -230), (-660, -330)], 30, FIRE)
    plume(p, [(-330, -190), (-450, -110), (-580, -110), (-690, -180)], 34, EMBER)
    plume(p, [(-320, -170), (-420, -50), (-530, -6), (-640, -20)], 28, FIRE)
    p = f.piece('tail2', 'tail1', (-190, -260))
    p.forms([ribbon([(-170, -290), (-260, -260), (-350, -232)], [40, 36, 26]), ribbon([(-170, -260), (-260, -210), (-350, -180)], [42, 38, 28]), ribbon([(-170, -240), (-250, -176), (-340, -150)], [38, 32, 22])], FIRE, depth=14, rim=5)
    p = f.piece('tail1', 'torso', (-70, -320))
    p.form(curve([(-30, -380), (-120, -350), (-220, -310), (-236, -250), (-200, -216), (-110, -230), (-20, -270)]), EMBER, depth=18, rim=6)

    # ---- far wing
    p = f.piece('hand_back', 'arm_back', (250, -640))
    wing(p, None, ((236, -606, 12), (250, -640, -6), (264, -686, -28), (272, -730, -50)) , 330, 42, (darker(PLUM, .02), darker(EMBER, .05)))
    p = f.piece('arm_back', 'torso', (70, -520))
    wing(p, None, ((96, -500, 34), (136, -526, 22), (180, -560, 10), (224, -600, -2)), 230, 42, (darker(EMBER, .07), darker(FIRE, .07)))
    p.form(furry([(40, -560), (110, -590), (190, -640), (264, -740), (296, -744), (290, -680), (230, -600), (150, -540), (80, -500)], [((290, -680), (80, -500), 7, [20, 30, 24], .4)]), darker(FIRE, .05), depth=12, rim=5)

    # ---- talons
    for name, x, shade in (('leg_back', 50, .07), ('leg_front', -16, 0)):
        p = f.piece(name, '', (x, -290))
        for a in (130, 96, 60): p.form(claw(x + 14 + (a - 96) * .4, -150, 56, a), darker(PLUM, shade), w=3.6, depth=5, rim=3)
        p.form(ribbon([(x - 10, -300), (x + 2, -220), (x + 14, -156)], [46, 26, 16]), darker(GOLD, shade), depth=10, rim=4)
        p.form(curve([(x - 58, -340), (x + 40, -340), (x + 36, -256), (x + 4, -216, 0), (x - 8, -244), (x - 34, -214, 0), (x - 40, -256)]), darker(FIRE, shade), depth=14, rim=5)

    p = f.piece('torso', '', (0, -360))

    def breast(q):
        q.fill(curve([(20, -640), (140, -600), (150, -440), (70, -300), (-20, -270), (0, -400), (20, -520)]), f.grad(CREAM_, GOLD, 'down'))
        for row, xs in ((-540, (70, 112)), (-496, (50, 94, 134)), (-450, (40, 82, 122)), (-404, (26, 68, 106)), (-360, (14, 54, 90))):
            for x in xs: q.stroke([(x - 17, row - 8), (x, row + 10), (x + 17, row - 8)], darker(GOLD, .1), 8, (.2, 1, .2), .8)
    p.form(furry([(-40, -620), (60, -650), (140, -590), (152, -470), (100, -340), (10, -262), (-80, -270), (-130, -350), (-120, -480)], [((100, -340), (-80, -272), 6, [20, 32, 26], .3)]), FIRE, depth=26, inside=breast)

    # ---- head: crest, proud eye, a beak that gives orders
    p = f.piece('crown', 'head', (60, -800))
    for x, y, ln, a, col in ((40, -790, 230, -152, EMBER), (50, -800, 260, -134, FIRE), (70, -806, 240, -114, GOLD), (90, -800, 180, -94, FIRE)):
        nodes = put([(0, 0), (ln * .4, -ln * .08), (ln * .75, -ln * .02), (ln, ln * .12)], x, y, 1, a)
        p.form(ribbon(nodes, [11, 14, 11, 5]), col, depth=6, rim=3)
        ex, ey = nodes[-1][:2]
        p.form(curve(put([(-22, 0), (0, -17), (30, 0, 0), (0, 17)], ex, ey, 1, a + 10)), GOLD if col != GOLD else EMBER, depth=6, rim=3)

    p = f.piece('head', 'torso', (50, -620))

    def cheeks(q):
        q.fill(curve([(90, -700), (170, -720), (240, -700), (230, -620), (150, -570), (80, -600)]), CREAM_)
        q.fill(curve([(0, -560), (140, -560), (140, -480), (0, -480)]), EMBER, .3)
    p.form(furry([(-24, -560), (-20, -690), (30, -800), (110, -830), (190, -800), (226, -730), (204, -650), (150, -600), (124, -540), (50, -510)], [((124, -540), (-24, -580), 6, [22, 32, 24], .3)]), FIRE, depth=20, inside=cheeks)
    p.form(curve([(200, -740), (244, -748), (290, -716), (298, -664, 0), (276, -684), (240, -686), (204, -688)]), BEAK, depth=10, rim=5)
    p.stroke([(222, -728), (252, -728), (278, -704)], '#fff3c4', 6, (.2, 1, .2), .8)

    eyes(f, (190, -744, 14, 25), (122, -736, 33, 37), IRIS, FIRE, 14, lid=.24, size=.74, look=(.35, .1))
    p = f.piece('mouth_idle', 'head', (240, -680))
    p.form(curve([(204, -688), (244, -684), (268, -668), (244, -660), (208, -666)]), darker(BEAK, .08), depth=6, rim=3)
    p = f.piece('mouth_shout', 'head', (210, -680), hidden=True)
    mouth(p, [(196, -694), (250, -686), (290, -668), (270, -624), (216, -610), (194, -650)], [], curve([(210, -640), (246, -646), (262, -626), (226, -614)]), FIRE, 4)
    p.form(curve([(196, -640), (222, -618), (272, -602), (254, -584), (202, -596), (184, -624)]), darker(BEAK, .08), depth=6, rim=3)
    p = f.piece('mouth_hurt', 'head', (210, -680), hidden=True)
    p.form(curve([(200, -684), (246, -678), (276, -650), (244, -644), (204, -658)]), darker(BEAK, .08), depth=6, rim=3)
    p = f.piece('brows', 'head', (130, -790))
    for n in ([(80, -776), (112, -796), (152, -790), (176, -770, 0), (140, -776), (104, -774)], [(172, -778, 0), (192, -794), (212, -782), (192, -778)]):
        p.form(curve(n), GOLD, w=3.4, depth=5, rim=3)

    # ---- near wing, wide open
    p = f.piece('hand_front', 'arm_front', (-270, -690))
    wing(p, None, ((-236, -640, 150), (-260, -676, 168), (-278, -716, 186), (-290, -766, 208), (-284, -816, 230)) , 370, 46, (PLUM, EMBER))
    p = f.piece('arm_front', 'torso', (-40, -540))
    wing(p, None, ((-70, -490, 120), (-108, -516, 134), (-150, -548, 146), (-194, -590, 158), (-232, -634, 168)), 250, 46, (EMBER, FIRE))
    feathers(p, ((-40, -520, 112), (-80, -552, 124), (-122, -588, 136), (-164, -630, 148), (-206, -680, 160), (-240, -732, 172)), 130, 34, GOLD)
    p.form(furry([(16, -570), (-40, -612), (-120, -672), (-200, -770), (-254, -868), (-292, -880), (-290, -800), (-236, -704), (-160, -612), (-80, -536), (-10, -494)], [((-290, -800), (-10, -494), 10, [18, 28, 22], .4)]), FIRE, depth=14, rim=6)
    f.write('guardians')
