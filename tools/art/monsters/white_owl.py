"""The keeper of the long night. She carries the last lantern, and decides who may walk in its light."""
from art.lib.creature import *
from art.lib.rig import *
from art.monsters.sandpiper import feathers

PLUME, DISC, NIGHT, LINING, TALON, BEAK, IRIS = '#f2f0fc', '#fff3e2', '#4a4fae', '#8a9ae2', '#4d4a86', '#5a5590', '#f5a623'
ICE, GOLD, WOOD, FLAME, PAPER = '#a5dcf5', '#f5cf6a', '#94696a', '#ff9a3d', '#ff9f45'
SNOW_INK = '#4a4f96'
W = 3.2


def stars(q, spots):
    for x, y, s in spots:
        q.fill(curve([(x, y - 12 * s, 0), (x + 3 * s, y - 3 * s, 0), (x + 11 * s, y, 0), (x + 3 * s, y + 3 * s, 0), (x, y + 12 * s, 0), (x - 3 * s, y + 3 * s, 0), (x - 11 * s, y, 0), (x - 3 * s, y - 3 * s, 0)]), '#ffe9a8')


def talons(p, x, y, s, col):
    """Feathered toes with claws; x, y is the heel's ground."""
    for a, b in ((96, -4), (66, 6), (28, 8)):
        p.form(curve(put([(a - 6, b - 22), (a + 22, b - 22), (a + 44, b - 2, 0), (a + 14, b + 2), (a - 8, b - 4)], x, y, s)), TALON, w=2.8, depth=5, rim=2.5)
    p.forms([ribbon(put([(-6, -28), (40, -34), (100, -20)], x, y, s), [24 * s, 23 * s, 18 * s]), ribbon(put([(-6, -22), (34, -22), (72, -10)], x, y, s), [24 * s, 22 * s, 17 * s]),
             ribbon(put([(-16, -20), (10, -16), (34, -8)], x, y, s), [22 * s, 20 * s, 16 * s])], col, depth=8 * s, rim=4, out=SNOW_INK)


def build(**kw):
    f = Figure('white_owl', (-430, -890, 1060, 940), scale=2.6, line=W, shadow=(0, 340), **kw)

    p = f.piece('tail', 'torso', (-150, -130))
    feathers(p, ((-150, -110, 150), (-160, -130, 162), (-170, -152, 174)), 150, 30, darker(PLUME, .1))

    # ---- far wing holds the light
    p = f.piece('arm_back', 'torso', (130, -400))
    p.form(ribbon([(120, -410), (210, -350), (270, -300)], [66, 58, 44]), darker(NIGHT, .03), depth=16)
    p = f.piece('weapon', 'hand_back', (330, -300), aim=-88)
    p.form(ribbon([(318, 4), (328, -180), (334, -400), (350, -620), (386, -706), (446, -706), (462, -650)], [11, 11, 11, 11, 11, 10, 8]), WOOD, depth=5, rim=3)
    for y in (-330, -346, -362):
        p.form(ribbon([(312, y), (333, y + 6), (354, y - 1)], [7, 7, 7]), GOLD, depth=3, rim=1.5)
    p = f.piece('lantern', 'weapon', (461, -650))
    p.fill(oval(462, -560, 150), f.grad(('#ffc878', .6), ('#ff9a3d', 0), 'round'))
    p.stroke([(461, -650), (462, -634), (462, -616)], SNOW_INK, 6, (1, 1, 1))

    def ribs(q):
        for y in (-594, -566, -538):
            q.stroke([(410, y), (462, y + 11), (514, y)], '#d9562a', 5, (.6, 1, .6), .6)
        q.fill(oval(462, -556, 40, 46), f.grad(('#fffbe0', .95), ('#ffd070', 0), 'round'))
        star = [put([(0, -20 if i % 2 == 0 else -8)], 462, -562, 1, i * 30)[0] + (0,) for i in range(12)]
        q.fill(curve(star), '#d9562a', .55)
    p.form(curve([(434, -616), (490, -616), (520, -566), (490, -512), (434, -512), (404, -566)]), PAPER, depth=14, inside=ribs, out='#9c3a35')
    for y, w in ((-620, 31), (-508, 31)):
        p.form(ribbon([(462 - w, y), (462, y + 4), (462 + w, y)], [9, 9, 9]), WOOD, depth=3, rim=2)
    for x in (-9, 0, 9):
        p.stroke([(462, -500), (462 + x * .6, -484), (462 + x, -464)], FLAME, 6, (1, 1, .4))
    p = f.piece('hand_back', 'arm_back', (268, -302))
    for x, y, d in ((344, -276, 14), (348, -300, 2), (346, -324, -12)):
        p.form(curve(put([(-50, -15), (-10, -20), (18, -15), (30, 0), (18, 15), (-10, 19), (-50, 14)], x, y, 1, d)), NIGHT, depth=8, rim=3)
    p.form(curve([(232, -344), (284, -346), (318, -324), (318, -276), (280, -250), (232, -262)]), darker(NIGHT, .03), w=0, depth=11, rim=3)

    p = f.piece('leg_back', '', (70, -110))
    p.form(furry([(26, -150), (116, -150), (120, -80), (96, -30), (44, -28), (20, -80)], [((96, -30), (30, -40), 4, [12, 18], .2)]), darker(PLUME, .07), out=SNOW_INK)
    talons(p, 62, -8, 1.1, darker(PLUME, .06))
    p = f.piece('leg_front', '', (-70, -110))
    p.form(furry([(-134, -160), (-20, -160), (-14, -80), (-40, -28), (-110, -26), (-140, -80)], [((-40, -28), (-126, -40), 5, [12, 20], .2)]), PLUME, out=SNOW_INK)
    talons(p, -82, 0, 1.25, PLUME)

    p = f.piece('torso', '', (-20, -110))
    body = furry([(-100, -490), (60, -500), (160, -430), (198, -300), (170, -160), (90, -80), (-40, -66), (-160, -100), (-220, -220), (-206, -380)],
                 [((90, -80), (-160, -102), 7, [18, 28, 22], .3)])

    def bars(q):
        for row, (y, xs) in enumerate(((-350, (20, 80, 140)), (-300, (-10, 50, 110, 166)), (-250, (-30, 30, 90, 150)), (-200, (-50, 10, 70, 130)), (-150, (-30, 30, 90)), (-108, (-4, 50)))):
            for x in xs:
                q.stroke([(x - 20, y - 8), (x, y + 10), (x + 20, y - 8)], '#a5a8e2', 10, (.2, 1, .2), .85)
        q.fill(curve([(-220, -560), (240, -560), (230, -400), (120, -350), (-20, -360), (-160, -420)]), '#3a3a9c', .24)
    p.form(body, PLUME, depth=26, inside=bars, out=SNOW_INK)

    # ---- head
    p = f.piece('head', 'torso', (40, -440))
    skull = furry([(-130, -540), (-100, -660), (0, -726), (110, -730), (210, -670), (252, -570), (236, -470), (160, -404), (50, -386), (-60, -408), (-120, -460)],
                  [((160, -404), (-124, -500), 9, [24, 36, 28], -.45)])

    def crown_marks(q):
        for x, y, a in ((-60, -620, 60), (-20, -660, 66), (30, -690, 76), (80, -700, 90), (130, -696, 104), (-90, -570, 50), (180, -664, 118)):
            ticks(q, [(x, y, a, 30)], '#a5a8e2', 11, .8)
    p.form(skull, PLUME, depth=22, inside=crown_marks, out=SNOW_INK)

    def rays(x, y, rx, ry, a0, a1):
        def draw(q):
            for a in range(a0, a1, 15):
                t = math.radians(a)
                c, s = math.cos(t), math.sin(t)
                q.stroke([(x + c * rx * .62, y + s * ry * .62), (x + c * rx * .8, y + s * ry * .8), (x + c * rx * .98, y + s * ry * .98)], '#dcae9c', 6, (.1, 1, .3), .8)
            q.fill(oval(x, y, rx * .6, ry * .6), f.grad(('#e3a58f', .5), ('#e3a58f', 0), 'round'))
        return draw
    p.form(curve([(150, -560), (176, -640), (222, -636), (250, -566), (238, -490), (190, -452), (154, -480)]), DISC, depth=10, inside=rays(196, -548, 58, 94, 0, 360), out='#8a6a9c')
    p.form(curve([(146, -560), (130, -630), (76, -662), (0, -640), (-44, -566), (-28, -482), (40, -434), (112, -440), (146, -480)]), DISC, depth=13, inside=rays(54, -548, 98, 108, 0, 360), out='#8a6a9c')

    eyes(f, (194, -552, 29, 38), (72, -548, 48, 51), IRIS, '#7d7ac4', 14, lid=.26, size=.86, look=(.3, .1))
    p = f.piece('beak', 'head', (150, -510))
    p.form(curve([(128, -526), (150, -544), (172, -526), (172, -490), (152, -440, 0), (134, -486)]), BEAK, depth=8, rim=4)
    p.stroke([(144, -528), (140, -500), (146, -470)], lighter(BEAK, .2), 6, (.2, 1, .2), .9)
    p = f.piece('mouth_idle', 'head', (150, -440))
    p.stroke([(136, -462), (150, -454), (166, -462)], SNOW_INK, 4, (.3, 1, .3), .6)
    p = f.piece('mouth_shout', 'head', (150, -440), hidden=True)
    mouth(p, [(126, -478), (150, -446), (176, -480), (172, -430), (150, -404), (130, -430)], [], curve([(138, -424), (150, -440), (164, -424), (156, -396), (142, -396)]), '#7d7ac4', 3)
    p = f.piece('mouth_hurt', 'head', (150, -440), hidden=True)
    p.stroke([(128, -444), (140, -454), (152, -444), (164, -454), (176, -446)], SNOW_INK, 7, (.4, 1, 1, .4))

    p = f.piece('brows', 'head', (140, -620))
    for n in ([(150, -578, 0), (180, -616), (226, -652), (290, -700, 0), (270, -640), (232, -604), (190, -590)], [(138, -574, 0), (96, -620), (30, -640), (-50, -650), (-136, -716, 0), (-108, -638), (-40, -598), (40, -590), (100, -588)]):
        p.form(curve(n), PLUME, depth=8, rim=4, out=SNOW_INK)

    # ---- a crown that must not come near the lantern
    p = f.piece('crown', 'head', (60, -700))
    for x, y, tall, w, a in ((-30, -690, 74, 17, -26), (146, -712, 74, 17, 20), (10, -706, 100, 19, -13), (104, -720, 104, 19, 9), (56, -716, 138, 22, -3)):
        p.form(curve(put([(-w, 14, 0), (-w * .9, -tall * .7, 0), (0, -tall, 0), (w * .9, -tall * .7, 0), (w, 14, 0)], x, y, 1, a)), ICE, depth=7, rim=4, out='#3f62b0')
        p.fill(curve(put([(-w * .5, 6, 0), (-w * .5, -tall * .62, 0), (-w * .1, -tall * .8, 0), (-w * .1, 6, 0)], x, y, 1, a)), '#ffffff', .7)
    p.form(ribbon([(-66, -664), (0, -690), (60, -700), (130, -696), (184, -676)], [12, 14, 15, 14, 12]), GOLD, depth=6, rim=3)
    p.form(curve([(56, -726, 0), (74, -704, 0), (56, -680, 0), (40, -704, 0)]), NIGHT, w=2.8, depth=5, rim=3)

    # ---- near wing, cut from the night
    p = f.piece('hand_front', 'arm_front', (-190, -270))
    feathers(p, ((-110, -170, 76), (-146, -172, 86), (-182, -180, 97), (-214, -196, 109), (-238, -222, 122)), 190, 32, LINING)
    feathers(p, ((-120, -210, 80), (-154, -212, 90), (-188, -220, 101), (-216, -236, 113), (-236, -262, 126)), 146, 30, NIGHT)

    p = f.piece('arm_front', 'torso', (-80, -420))

    def sky(q):
        stars(q, ((-150, -400, 1.), (-80, -370, .7), (-190, -330, .8), (-120, -310, 1.1), (-60, -300, .7), (-200, -270, .6), (-150, -250, .8), (-90, -240, .6), (-110, -440, .7)))
        q.fill(curve([(-44, -420, 0), (-72, -410), (-66, -372), (-34, -366, 0), (-56, -380), (-58, -402)]), '#ffe9a8')
        for x, y in ((-200, -226), (-160, -206), (-118, -196), (-76, -200)):
            q.stroke([(x - 20, y - 10), (x, y + 10), (x + 20, y - 10)], lighter(NIGHT, .12), 8, (.3, 1, .3), .9)
    p.form(furry([(-140, -474), (-50, -474), (2, -410), (0, -310), (-40, -220), (-120, -170), (-210, -190), (-252, -270), (-240, -370), (-196, -440)], [((-40, -220), (-240, -240), 6, [20, 30, 24], .2)]), NIGHT, depth=24, inside=sky)
    p.line(curve([(-132, -470), (-50, -468), (0, -408)], False), ink(GOLD), 15)
    p.line(curve([(-132, -470), (-50, -468), (0, -408)], False), GOLD, 9)
    p.form(oval(-4, -404, 19), GOLD, depth=6, rim=3)
    p.form(oval(-4, -404, 8), ICE, w=2.4, depth=3, rim=2)
    f.write()
