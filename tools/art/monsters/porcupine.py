"""A porcupine who knits. Her needles are loose, and so is her patience."""
from art.lib.creature import *
from art.lib.rig import *
from art.monsters.hedgehog import quill, ring

QUILL, TIP, FACE, BELLY, PAW, IRIS = '#6a4a80', '#fff0cf', '#d79a92', '#ffe4c6', '#c9808a', '#4f9a8c'
PINK, BRASS = '#f4589a', '#f0b94a'


def build(**kw):
    kw.setdefault('pose', {'torso': 4, 'head': 2})
    f = Figure('porcupine', (-400, -660, 800, 700), scale=.95, shadow=(-10, 230), **kw)

    def fan(p, cx, cy, r, angles, ln, w, lean):
        for i, a in enumerate(angles):
            t = math.radians(a)
            quill(p, cx + r * math.cos(t), cy + r * math.sin(t), a + lean, ln[i % len(ln)], w, -.1, QUILL, TIP)

    # ---- quills, long enough for any row
    p = f.piece('tail', 'torso', (-40, -150))
    fan(p, -30, -190, 84, [236, 222, 208, 194, 180, 166, 152, 138], [190, 214, 226, 230, 222, 206, 180, 150], 22, -10)
    p.form(oval(-30, -165, 122, 114), QUILL)
    fan(p, -16, -175, 76, [232, 214, 196, 178, 160, 142, 124], [130, 144, 150, 146, 134, 116, 96], 24, -10)

    me = Upright(f, 'plump', FACE, BELLY, PAW, '#6a2850')
    me.behind()

    def apron(q):
        q.fill(curve([(-60, -210), (40, -226), (170, -210), (170, -10), (-60, -10)]), '#8fc3bd')
        for y in (-170, -130, -90, -50):
            q.stroke([(-70, y), (40, y + 12), (170, y)], '#fff0cf', 5, (1, 1, 1), .7)
    me.torso(apron)

    p = f.piece('head', 'torso', (0, -225))
    fan(p, 0, -330, 90, [312, 298, 284, 270, 256, 242, 228, 214, 200, 186], [130, 160, 186, 204, 214, 218, 214, 204, 186, 160], 22, 4)
    p.form(oval(-4, -325, 124, 116), QUILL)
    fan(p, 6, -322, 86, [316, 297, 278, 259, 240, 221, 202, 183, 164], [84, 104, 120, 130, 134, 130, 122, 108, 90], 25, 4)
    face = curve([(70, -402, 0), (108, -424), (148, -404), (172, -372), (214, -370), (244, -344), (240, -300), (206, -262), (150, -232), (80, -208), (10, -210), (-46, -226, -.15), (-32, -250, .1), (-84, -262, -.15), (-48, -288, .1),
                  (-88, -320, -.15), (-46, -332), (-44, -376), (-4, -414), (40, -420)])

    def marks(q):
        q.fill(curve([(96, -310), (150, -346), (220, -380), (280, -340), (250, -270), (180, -230), (90, -200), (20, -206), (10, -250), (50, -286)]), f.grad(lighter(BELLY, .02), BELLY))
        blush(q, 10, -270, 44, 30, '#f4589a', .5)
    p.form(face, FACE, inside=marks)
    p.form(curve([(206, -384), (236, -390), (258, -370), (254, -342), (226, -332), (200, -350)]), '#5a2a4a', sh=.1, li=.16)
    p.fill(oval(221, -373, 9, 6, -20), '#ffffff', .75)

    p = f.piece('ear_front', 'head', (-26, -370))
    p.form(curve([(-38, -350), (-62, -370), (-62, -402), (-34, -416), (-8, -400), (-4, -366)]), FACE)
    p.form(curve([(-34, -362), (-50, -376), (-48, -396), (-32, -404), (-16, -394), (-14, -370)]), '#b8607a', w=0, li=0, depth=-7)

    eyes(f, (146, -344, 25, 33), (62, -336, 36, 40), IRIS, FACE, -4, lid=.34, size=.8, look=(.45, .45))
    p = f.piece('glasses', 'head', (100, -340))
    for x, y, rx, ry in ((148, -338, 33, 38), (62, -330, 46, 48)):
        p.fill(oval(x, y, rx, ry), '#d9fbf4', .16)
        p.line(oval(x + 1, y + 1.5, rx, ry), ink(BRASS), 11)
        p.line(oval(x, y, rx, ry), BRASS, 6)
        p.stroke([(x - rx * .6, y - ry * .3), (x - rx * .3, y - ry * .66), (x + rx * .1, y - ry * .74)], '#ffffff', 5, (.2, 1, .2), .8)
    p.line(curve([(108, -336), (112, -346), (116, -340)], False), ink(BRASS), 11)
    p.line(curve([(108, -336), (112, -346), (116, -340)], False), BRASS, 6)
    p.line(curve([(16, -336), (-6, -346), (-26, -352)], False), ink(BRASS), 9)
    p.line(curve([(16, -336), (-6, -346), (-26, -352)], False), BRASS, 5)
    p = f.piece('brows', 'head', (90, -396))
    brow(p, [(124, -400), (148, -408), (172, -392)], QUILL, 17)
    brow(p, [(16, -386), (50, -402), (94, -396)], QUILL, 20)

    p = f.piece('mouth_idle', 'head', (140, -270))
    p.stroke([(96, -266), (124, -254), (160, -262), (200, -296)], ink(FACE), 7.5, (.5, 1, .9, .3))
    p.stroke([(88, -260), (95, -267), (104, -272)], ink(FACE), 6, (.3, 1, .3))
    p = f.piece('mouth_shout', 'head', (140, -270), hidden=True)
    mouth(p, [(86, -284), (134, -284), (204, -316), (208, -284), (166, -232), (120, -220), (92, -244)],
          [curve([(152, -302, 0), (182, -314, 0), (184, -286), (168, -274), (154, -282)])], curve([(100, -236), (132, -252), (174, -244), (164, -206), (110, -206)]), FACE)
    p = f.piece('mouth_hurt', 'head', (140, -270), hidden=True)
    mouth(p, [(94, -254), (124, -274), (158, -272), (198, -294), (196, -268), (154, -246), (112, -238)], [curve([(90, -290, 0), (206, -312, 0), (200, -270, 0), (100, -250, 0)])], None, FACE)

    # ---- what will be a scarf, if you live to wear it
    p = f.piece('knot', 'hand_front', (70, -136))

    def rows(q):
        for i in range(12):
            y = -130 + i * 17
            q.stroke([(26, y), (50, y + 8), (76, y), (100, y + 8), (130, y)], darker(PINK, .1), 4.5, (1, 1, 1, 1, 1), .75)
        for y in (-84, -10):
            q.fill(curve([(10, y, 0), (150, y - 6, 0), (150, y + 18, 0), (10, y + 24, 0)]), '#fff0cf')
    p.form(curve([(36, -136, 0), (118, -146, 0), (122, -80), (112, -40), (120, -4, 0), (100, -14, 0), (90, 0, 0), (74, -12, 0), (62, 2, 0), (48, -12, 0), (34, -2, 0), (40, -46), (32, -90)]), PINK, inside=rows, depth=11)
    p = f.piece('weapon', 'hand_front', (14, -114), aim=-24)
    quill(p, 150, -98, 205, 250, 12, -.02, QUILL, TIP)
    quill(p, -70, -72, -24, 340, 13, -.02, QUILL, TIP)
    p.form(oval(-74, -70, 15), BRASS, depth=5, rim=3)
    p.form(oval(152, -96, 14), BRASS, depth=5, rim=3)

    me.near_arm()
    p = f.piece('ball', '', (170, -40))   # the wool has its own will
    p.form(oval(176, -38, 48, 44), PINK, depth=13)
    for n in ([(134, -50), (170, -70), (214, -56)], [(132, -34), (172, -52), (220, -38)], [(138, -16), (176, -32), (216, -20)], [(160, -80), (150, -40), (166, 0)], [(190, -80), (200, -40), (184, 2)]):
        p.stroke(n, darker(PINK, .12), 5, (.2, 1, .2), .8)
    p.stroke([(112, 6), (132, 10), (146, -2), (150, -14)], ink(PINK), 9, (.6, 1, .6))
    p.stroke([(110, 6), (132, 10), (146, -2), (150, -14)], PINK, 5, (.6, 1, .6))
    f.write()
