"""The figures that only the story has: the dark mage and his ink shadows, Catan the collector, and Qween Louis."""
from art.lib.creature import *
from art.lib.rig import *

GOLD, PAGE, INK, GLOW = '#ffcf5a', '#fff3d6', '#3a2a6e', '#e58cff'


def star(x, y, s, deg=0):
    return curve(put([(0, -1, -.2), (1, 0, -.2), (0, 1, -.2), (-1, 0, -.2)], x, y, s, deg))


def muzzle(f, x, y, fur, sag=0):
    """The three mouths of a short snout; sag above 0 turns the smile down."""
    p = f.piece('mouth_idle', 'head', (x, y))
    p.stroke([(x - 62, y - 8 + sag * 2), (x - 30, y + 10), (x + 10, y + 6), (x + 34, y - 14)], ink(fur), 7.5, (.4, 1, 1, .6))
    p.stroke([(x + 34, y - 14), (x + 50, y + 2), (x + 70, y - 4 + sag)], ink(fur), 7, (.8, 1, .3))
    fangs = [curve([(u - 10, y - 14, 0), (u + 10, y - 14, 0), (u, y + 16, 0)]) for u in (x - 26, x + 46)]
    p = f.piece('mouth_shout', 'head', (x, y), hidden=True)
    mouth(p, [(x - 52, y - 6), (x + 10, y - 6), (x + 68, y - 12), (x + 58, y + 34), (x + 6, y + 56), (x - 42, y + 34)], fangs, oval(x + 8, y + 48, 38, 20), fur)
    p = f.piece('mouth_hurt', 'head', (x, y), hidden=True)
    mouth(p, [(x - 48, y + 26), (x - 20, y - 2), (x + 24, y - 6), (x + 62, y + 2), (x + 60, y + 24), (x + 6, y + 20)], fangs[:1], None, fur)


def dark_mage():
    """A raven who wants the last word."""
    feather, robe, lining, beak = '#4a4688', '#51309a', '#c2408c', '#f2b24e'
    f = Figure('dark_mage', (-440, -940, 880, 980), shadow=(0, 240), pose={'weapon': -8})
    p = f.piece('tail', 'torso', (-60, -330))
    cape = [(-20, -400), (-130, -370), (-220, -240), (-330, -110, -.1), (-246, -112, .1), (-286, -24, -.1), (-196, -62, .1), (-186, 0, -.1), (-110, -40, 0), (0, -60)]
    p.form(curve(cape), darker(robe, .08), inside=lambda q: q.fill(curve([(-60, -340), (-170, -210), (-230, -70), (-120, 10), (0, -40)]), f.grad(lining, darker(lining, .2))))
    p = f.piece('arm_back', 'torso', (70, -320))
    for deg, ln in ((-36, 74), (-10, 86), (18, 72)):
        p.form(ribbon(put([(0, 0), (ln * .5, -5), (ln, 0)], 222, -272, 1, deg), [15, 17, .5]), darker(feather, .03), w=5, depth=6)
    p.form(curve([(60, -356), (140, -322), (232, -310, 0), (236, -240), (206, -150, 0), (140, -220), (60, -260)]), darker(robe, .05),
           inside=lambda q: q.stroke([(226, -316), (228, -240), (200, -150)], GOLD, 20, (1, 1, 1)))
    p = f.piece('knot', 'arm_back', (290, -300))
    p.fill(oval(300, -390, 124), f.grad((GLOW, .6), (GLOW, 0), 'round'))
    p.form(curve([(216, -404, 0), (300, -372, 0), (384, -420, 0), (392, -366, 0), (302, -322, 0), (214, -352, 0)]), '#8a2a5c', w=5, depth=6)
    for side in (-1, 1):
        def writing(q, side=side):
            for k in range(3):
                q.stroke([(301 + side * 14, -386 + k * 14), (301 + side * 40, -408 + k * 14), (301 + side * 66, -412 + k * 14)], INK, 4, op=.7)
        p.form(curve([(301, -400, 0), (301 + side * 36, -430), (301 + side * 80, -430, 0), (301 + side * 80, -366, 0), (301 + side * 36, -362), (301, -336, 0)]), PAGE, w=4, depth=6, inside=writing)
    for name, x in (('leg_back', 56), ('leg_front', -40)):
        p = f.piece(name, '', (x, -90))
        toes = [ribbon([(x, -16), (x + dx * .5, -16 + dy * .3), (x + dx, -6 + dy)], [11, 11, 3]) for dx, dy in ((-34, 0), (70, -12), (62, 4))]
        p.forms([ribbon([(x, -100), (x - 4, -56), (x, -16)], [12, 10, 11])] + toes, darker(beak, .08), depth=5, rim=2)

    def embroidery(q):
        q.fill(curve([(50, -400, 0), (84, -400, 0), (136, -30, 0), (44, -30, 0)]), f.grad(lining, darker(lining, .16), 'down'))
        for edge in ([(48, -380), (50, -200), (40, -40)], [(86, -380), (108, -200), (138, -40)], [(-160, -84), (0, -66), (180, -84)]):
            q.stroke(edge, GOLD, 11, (1, 1, 1))
        for x, y, s in ((-70, -130, 22), (-10, -190, 15), (-60, -250, 13), (0, -112, 12)):
            q.fill(star(x, y, s), GOLD, .9)
    p = f.piece('torso', '', (0, -90))
    p.form(curve([(-50, -400), (70, -400), (120, -290), (140, -160), (176, -56, 0), (90, -40), (0, -38), (-90, -42), (-156, -58, 0), (-116, -170), (-98, -300)]), robe, depth=20, inside=embroidery)
    ruff = [(-100, -380), (-20, -430), (90, -420), (140, -370), (100, -326), (10, -312), (-76, -326)]
    p.form(furry(ruff, [((138, -366), (-98, -372), 8, [34, 48, 40], .1)]), darker(feather, .05), li=.12)
    p.form(star(74, -322, 32), GLOW, w=5, depth=6, li=.14)

    p = f.piece('head', 'torso', (20, -380))
    head = furry([(-98, -480), (-66, -562), (20, -596), (108, -568), (152, -494), (138, -420), (70, -376), (-20, -376), (-82, -414)], [((-16, -376), (-96, -494), 4, [34, 50, 42], -.5)])
    p.form(head, feather, li=.1, inside=lambda q: q.fill(oval(70, -470, 104, 66), lighter(feather, .07)))
    eyes(f, (128, -506, 21, 29), (44, -496, 36, 38), '#ffc93c', feather, 22, lid=.36, size=.74, look=(.45, .2))
    p = f.piece('brows', 'head', (80, -540))
    brow(p, [(106, -524), (134, -548), (170, -562)], '#e4dcff', 16)
    brow(p, [(-24, -566), (30, -552), (88, -516)], '#e4dcff', 22)
    for name, drop in (('mouth_idle', 0), ('mouth_shout', 30), ('mouth_hurt', 14)):
        p = f.piece(name, 'head', (90, -436), hidden=drop > 0)
        if drop:
            p.fill(curve([(80, -440, 0), (230, -440, 0)] + put([(140, 10, 0)], 80, -436, 1, drop)), '#6e1f3d')
        p.form(curve(put([(-8, -6, 0), (80, -4), (176, 14, 0), (84, 40), (14, 32)], 80, -436, 1, drop)), darker(beak, .08), w=5, depth=7)
        p.form(curve([(62, -446, 0), (100, -478), (170, -488), (248, -458), (296, -396, 0), (230, -420), (140, -426)]), beak, w=5.5, depth=10)
        p.fill(oval(138, -462, 11, 5, 8), ink(beak))
    p = f.piece('hat', 'head', (20, -570))

    def band(q):
        q.stroke([(-90, -618), (10, -622), (124, -636)], lining, 40, (1, 1, 1))
        for x, y, s in ((20, -706, 20), (-30, -770, 13), (-38, -676, 10)):
            q.fill(star(x, y, s), GOLD)
    p.form(curve([(-78, -584, 0), (-62, -690), (-64, -772), (-110, -796), (-168, -760, 0), (-136, -842), (-56, -866), (20, -800), (70, -700), (112, -600, 0)]), robe, depth=18, inside=band)
    p.form(curve([(-196, -534, 0), (-110, -586), (10, -606), (130, -616), (226, -596, 0), (140, -570), (10, -562), (-100, -550)]), lighter(robe, .03), depth=9)
    p.form(star(-172, -738, 27), GOLD, w=4.5, depth=5)

    p = f.piece('weapon', 'hand_front', (-186, -270), aim=-96)
    p.fill(oval(-250, -600, 150, 230), f.grad((GLOW, .45), (GLOW, 0), 'round'))
    vane = furry([(-196, -340), (-268, -440), (-306, -600), (-296, -790, 0), (-214, -660), (-172, -520), (-172, -420)], [((-230, -380), (-304, -680), 5, [16, 24], .8)])
    p.form(vane, '#8d5be0', li=.14, fill=f.grad('#f3b6ff', '#5a34b0', 'down'))
    p.form(ribbon([(-170, -120), (-186, -270), (-216, -480), (-280, -730)], [11, 10, 7, 1]), PAGE, w=4, depth=4, rim=2)
    p.form(curve([(-192, -150, 0), (-152, -154, 0), (-138, -90), (-160, -16, 0), (-194, -86)]), GOLD, w=5, depth=8)
    p.stroke([(-166, -96), (-163, -60), (-160, -22)], ink(GOLD), 5, (1, .8, .4))
    p = f.piece('arm_front', 'torso', (-50, -320))
    p.form(curve([(-30, -346), (-100, -334), (-166, -306, 0), (-164, -230), (-130, -140, 0), (-74, -216), (-16, -276)]), robe,
           inside=lambda q: q.stroke([(-160, -312), (-158, -230), (-124, -140)], GOLD, 20, (1, 1, 1)))
    fist(f.piece('hand_front', 'arm_front', (-166, -272)), -188, -272, 31, -6, feather)
    return f


def shadow():
    """A blot of the mage's ink, armed with a pen."""
    f = Figure('ink_shadow', (-300, -640, 600, 680), scale=.9, shadow=(0, 190))
    f.piece('tail', 'torso', (-90, -60)).form(ribbon([(-80, -64), (-170, -30), (-236, -70), (-226, -140)], [36, 26, 17, .5]), INK, li=.14)
    me = Upright(f, 'plump', INK, lighter(INK, .08), INK, '#1a1040')
    me.behind()
    me.torso()
    p = f.piece('head', 'torso', (20, -240))
    blot = [(-124, -320), (-110, -410), (-130, -510, 0), (-50, -462), (0, -500), (-14, -590, 0), (62, -530), (96, -462), (166, -496, 0), (160, -400), (170, -310), (120, -236), (96, -186), (70, -220), (10, -216), (-30, -170), (-54, -226)]
    p.form(curve(blot), lighter(INK, .02), li=.16, rim=7)
    p.stroke([(-84, -340), (-78, -400), (-44, -434)], '#b9a6ff', 13, op=.7)
    for name, ry in (('eye_open', 30), ('eye_closed', 4), ('eye_hurt', 11)):
        p = f.piece(name, 'head', (80, -360), hidden=name != 'eye_open')
        for x, rx, tilt in ((30, 34, 18), (124, 23, -18)):
            p.fill(oval(x, -360, rx * 1.9, 54), f.grad((GLOW, .55), (GLOW, 0), 'round'))
            p.fill(oval(x, -360, rx, ry, tilt), '#fff0ff')
    p = f.piece('brows', 'head', (80, -396))
    brow(p, [(-14, -410), (30, -396), (72, -374)], INK, 28)
    brow(p, [(98, -376), (124, -394), (152, -404)], INK, 24)
    for name, deep in (('mouth_idle', 12), ('mouth_shout', 44), ('mouth_hurt', -12)):
        p = f.piece(name, 'head', (84, -290), hidden=name != 'mouth_idle')
        teeth = [(24 + i * 20, -300 + i % 2 * 14, 0) for i in range(7)]
        p.fill(curve(teeth + [(116, -280 + deep), (56, -280 + deep)]), '#f6c4ff')
    p = f.piece('weapon', 'hand_front', (14, -114), aim=-60)
    p.form(ribbon([(-40, -30), (14, -114), (190, -390)], [9, 11, 13]), '#8a2a5c', depth=5)
    p.form(curve(put([(0, -18, 0), (46, -32), (130, 0, 0), (46, 32), (0, 18, 0)], 186, -384, 1, -57)), GOLD, w=5, depth=8)
    p.stroke(put([(44, 0), (80, 0), (126, 0)], 186, -384, 1, -57), ink(GOLD), 6, (1.4, .6, .3))
    f.pieces.insert(4, f.pieces.pop())   # the pen passes behind the body
    me.near_arm()
    return f


def catan():
    """A cat who labels everything."""
    fur, belly, coat, hat = '#9aa3c8', '#f4f0ff', '#2f8f86', '#5a3566'
    f = Figure('catan', (-380, -780, 740, 820), scale=1.1, shadow=(0, 220))
    p = f.piece('tail', 'torso', (-110, -70))
    p.form(ribbon([(-100, -70), (-220, -70), (-290, -160), (-270, -260), (-310, -320)], [24, 28, 32, 32, 26]), fur,
           inside=lambda q: [q.stroke([(-340, y), (-280, y + 10), (-220, y - 6)], darker(fur, .16), 24, (1, 1, 1)) for y in (-150, -220, -290)])
    me = Upright(f, 'broad', coat, belly, belly, '#2c2458')
    me.behind()

    def waistcoat(q):
        q.form(curve([(-6, -250, 0), (84, -170, 0), (170, -250, 0), (190, -70, 0), (110, -50, 0), (84, -76, 0), (50, -44, 0), (-10, -74, 0)]), '#d9564f', w=5)
        for y in (-150, -120, -92):
            q.form(oval(86, y, 9), GOLD, w=3, depth=3, rim=2)
        q.stroke([(90, -118), (120, -96), (152, -124)], GOLD, 6, (1, 1, 1))
    me.torso(waistcoat)
    p = f.piece('ear_back', 'head', (140, -450))
    p.form(curve([(100, -470), (150, -530), (200, -566, 0), (202, -480), (170, -410)]), darker(fur, .05))
    p = f.piece('head', 'torso', (20, -255))

    def face(q):
        q.fill(curve([(-10, -300), (60, -346), (140, -360), (220, -330), (190, -230), (50, -206)]), belly)
        for y in (-372, -340):
            q.stroke([(-140, y - 8), (-90, y), (-44, y + 6)], darker(fur, .16), 20, (1, .8, .1))
        blush(q, -4, -306, 42, 26, '#f0708a', .55)
    p.form(furry([(-122, -350), (-96, -440), (-20, -488), (80, -488), (156, -440), (196, -350), (180, -280), (100, -230), (-10, -226), (-100, -270)],
                 [((-20, -228), (-122, -350), 4, [30, 44, 34], -.4), ((196, -352), (160, -262), 2, [30, 24], .3)]), fur, inside=face)
    p.form(curve([(114, -346, .1), (162, -348, .1), (140, -318, .1)]), '#e8708c', w=4.5, depth=5)
    for side, y in ((-1, -316), (1, -320)):
        p.form(ribbon([(140 + side * 8, y), (140 + side * 56, y + 12), (140 + side * 98, y - 8), (140 + side * 92, y - 40)], [7, 11, 6, 1]), hat, w=3, depth=3, rim=2)
    p.forms([curve([(84, -222, 0), (26, -246, .15), (30, -190, 0)]), curve([(84, -222, 0), (138, -196, .15), (140, -246, 0)]), oval(84, -220, 14)], GOLD, w=5, depth=6)
    p = f.piece('ear_front', 'head', (-70, -440))
    p.form(curve([(-110, -400), (-134, -490), (-124, -574, 0), (-56, -530), (-10, -470)]), fur)
    p.fill(curve([(-92, -440), (-108, -530, 0), (-48, -478)]), '#f0a4bc')
    eyes(f, (152, -396, 22, 30), (52, -388, 35, 38), '#7cc84a', fur, 4, lid=.42, size=.76, look=(.45, .25))
    p = f.piece('brows', 'head', (90, -440))
    brow(p, [(128, -434), (152, -444), (178, -434)], hat, 14)
    brow(p, [(4, -446), (44, -468), (92, -448)], hat, 17)
    p.line(oval(52, -388, 50), ink(GOLD), 13).line(oval(52, -388, 50), GOLD, 7).stroke([(6, -364), (-26, -290), (4, -226)], GOLD, 5, (1, 1, 1))
    p = f.piece('hat', 'head', (50, -480))
    p.form(curve([(-14, -484, 0), (-16, -580), (-40, -684, .08), (140, -694, 0), (120, -590), (122, -490, 0)]), hat, depth=18,
           inside=lambda q: q.stroke([(-30, -526), (50, -520), (140, -532)], '#d9564f', 40, (1, 1, 1)))
    p.form(ribbon([(-54, -500), (0, -480), (100, -484), (160, -510)], [8, 15, 15, 8]), hat, depth=6)
    p.form(curve(put([(0, 0, 0), (20, -18, 0), (20, -72, 0), (-20, -72, 0), (-20, -18, 0)], 30, -526, 1, -18)), PAGE, w=4, depth=5)
    p.stroke([(14, -584), (18, -570), (22, -554)], INK, 6, (1, 1, 1))
    muzzle(f, 106, -284, fur)
    p = f.piece('weapon', 'hand_front', (-22, -114), aim=-126)
    p.form(ribbon([(10, -70), (-22, -114), (-140, -270)], [12, 12, 9]), '#8a5a3c', depth=5)
    p.form(oval(-190, -336, 84), GOLD, depth=8)
    p.form(oval(-190, -336, 66), '#c8f0ff', w=4, depth=-10)
    p.stroke([(-236, -336), (-224, -370), (-192, -384)], '#ffffff', 14)
    me.near_arm()
    return f


def qween_louis():
    """A lioness in curlers who has not slept for a hundred nights."""
    fur, belly, gown, mane = '#eab468', '#fff0d0', '#b8489a', '#b8603c'
    f = Figure('qween_louis', (-380, -760, 740, 800), scale=1.15, shadow=(0, 220))
    p = f.piece('tail', 'torso', (-90, -60))
    p.form(ribbon([(-90, -60), (-200, -30), (-280, -60)], [14, 12, 10]), fur, depth=6)
    p.form(curve(put([(0, 0), (26, -30), (84, 0, 0), (26, 30)], -272, -54, 1, -140)), mane)
    me = Upright(f, 'long', gown, PAGE, fur, '#4f2448')
    me.behind()
    p = me.torso()

    def spots(q):
        for x, y in ((-110, -44), (-50, -30), (14, -28), (76, -34), (126, -50), (-60, -268), (0, -240), (70, -240)):
            q.fill(curve(put([(0, -12, 0), (7, 6), (0, 11), (-7, 6)], x, y)), INK)
    p.form(ribbon([(-124, -58), (-50, -32), (70, -34), (136, -62)], [20, 24, 24, 20]), '#fffaf0', inside=spots)
    p.form(ribbon([(-80, -290), (-20, -244), (70, -240), (120, -276)], [24, 32, 30, 22]), '#fffaf0', inside=spots)
    p = f.piece('hair', 'head', (20, -420))
    p.forms([oval(30 + 150 * math.cos(math.radians(a)), -410 + 128 * math.sin(math.radians(a)), 58) for a in range(120, 380, 32)], mane, depth=13)
    for x, y, deg in ((-150, -440, 80), (-120, -336, 50), (-96, -528, 130)):
        p.form(ribbon(put([(-26, 0), (0, 0), (26, 0)], x, y, 1, deg), [19, 16, 19], round=.4), '#7fd0e8', w=4.5, depth=7)
    p = f.piece('head', 'torso', (30, -290))

    def face(q):
        q.fill(curve([(30, -320), (90, -376), (170, -386), (240, -340), (190, -250), (70, -246)]), belly)
        q.fill(oval(44, -366, 40, 22), '#8a5f9c', .55).fill(oval(144, -378, 26, 17), '#8a5f9c', .55)
        blush(q, -8, -326, 40, 24, '#f0708a', .6)
    p.form(curve([(-86, -400), (-58, -478), (20, -514), (110, -500), (168, -440), (206, -368), (188, -298), (104, -262), (0, -268), (-68, -318)]), fur, inside=face)
    p.form(curve([(130, -372, .1), (192, -376, .1), (166, -338, .1)]), '#a8506c', w=4.5, depth=6)
    p = f.piece('ear_front', 'head', (-54, -470))
    p.form(oval(-60, -486, 38), fur, depth=8).fill(oval(-56, -482, 20), '#e8909c')
    eyes(f, (144, -416, 22, 29), (46, -408, 35, 37), '#3fa8c8', '#b98ad0', -10, lid=.52, size=.74, look=(.3, .5))
    p = f.piece('brows', 'head', (90, -456))
    brow(p, [(122, -464), (146, -458), (170, -442)], mane, 13)
    brow(p, [(2, -446), (44, -462), (84, -470)], mane, 15)
    p = f.piece('crown', 'head', (50, -510))
    place = (56, -504, 1, 12)
    p.form(curve(put([(-62, 0, 0), (-88, -104, -.1), (-36, -58, -.1), (0, -132, -.1), (36, -58, -.1), (88, -104, 0), (62, 0, .1)], *place)), GOLD, depth=12)
    for (x, y), col in zip(put([(-88, -110), (0, -138), (88, -110), (0, -30)], *place), ('#fffaf0', '#fffaf0', '#fffaf0', '#f4589a')):
        p.form(oval(x, y, 15), col, w=4, depth=4, rim=2)
    muzzle(f, 128, -312, fur, 9)
    p = f.piece('weapon', 'hand_front', (-148, -320), aim=-110)
    crook = [(-96, -160), (-148, -320), (-226, -540), (-280, -600), (-330, -560), (-312, -510)]
    p.form(ribbon(crook, [10, 11, 11, 11, 11, 10]), GOLD, depth=5, rim=3)
    p = f.piece('knot', 'weapon', (-312, -510))
    p.stroke([(-312, -510), (-312, -480), (-312, -456)], ink(GOLD), 4, (1, 1, 1))
    for x in (-330, -296):
        p.stroke([(x, -410), (x, -396), (x, -380)], INK, 10, (1, 1, 1))
    p.forms([oval(-312 + 26 * math.cos(a), -428 + 17 * math.sin(a), 18) for a in range(6)], '#fffaf0', w=4.5, depth=5)
    p.form(oval(-272, -436, 17, 14, 20), INK, w=3, depth=3).fill(oval(-270, -440, 4), '#ffffff')
    me.near_arm()
    return f


def build():
    dark_mage().write()
    for figure in (shadow, catan, qween_louis):
        figure().write('actors')
