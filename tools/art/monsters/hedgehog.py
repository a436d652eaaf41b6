"""A hedgehog who means no harm. He only wants your lunch."""
from art.lib.creature import *
from art.lib.rig import *

QUILL, TIP, FACE, BELLY, PAW = '#7b4638', '#ffdf9f', '#f3bd88', '#ffe9c2', '#e89a76'
WOOD, CHEESE, LEAF = '#a8683c', '#ffcb45', '#e8862f'


def quill(p, x, y, deg, ln, w=17, bend=.12, body=QUILL, tip=TIP, lw=4.6):
    a = math.radians(deg)
    ux, uy = math.cos(a), math.sin(a)
    nx, ny = -uy, ux

    def P(u, v):
        v += bend * ln * u * u
        return x + ux * u * ln + nx * v, y + uy * u * ln + ny * v
    q = curve([P(-.12, 0), P(.12, -w), P(.55, -w * .72), P(1, 0) + (0,), P(.55, w * .72), P(.12, w)])
    c = ink(body)
    p.line(q.move(.8, 1.2), c, lw * 1.6, fill=c)
    p.fill(q, body)
    p.fill(curve([P(.6, -w * .68) + (0,), P(1, 0) + (0,), P(.6, w * .68) + (0,), P(.72, 0)]), tip)
    s = 1 if (nx * -.62 * p.fig.side + ny * -.78) > 0 else -1
    p.fill(curve([P(.0, s * w * .9) + (0,), P(.45, s * w * .8), P(.98, 0) + (0,), P(.5, s * w * .34)]),
           lighter(body, .2, .3), .5)


def ring(p, cx, cy, r, angles, ln, w, lean=-18, bend=-.12):
    """Quills round a middle, outermost ring first, so that they overlap like tiles."""
    for i, a in enumerate(angles):
        t = math.radians(a)
        quill(p, cx + r * math.cos(t), cy + r * math.sin(t), a + lean, ln[i % len(ln)], w, bend)


def build(**kw):
    kw.setdefault('pose', {'torso': 5, 'head': 2})
    f = Figure('hedgehog', (-300, -600, 710, 640), scale=1, shadow=(0, 210), **kw)

    # ---- back quills
    p = f.piece('tail', 'torso', (-40, -150))
    p.form(oval(-30, -160, 120, 112), QUILL)
    ring(p, -24, -165, 112, [216, 196, 176, 156, 136], [100, 112, 112, 100, 80], 34, -16)
    ring(p, -10, -165, 74, [215, 193, 171, 149, 127], [96, 104, 102, 92, 74], 32, -14)

    me = Upright(f, 'plump', FACE, BELLY, PAW)
    me.behind()
    me.torso()

    p = f.piece('head', 'torso', (0, -225))
    p.form(oval(-4, -330, 132, 122), QUILL)
    ring(p, 5, -325, 126, [320, 299, 278, 257, 236], [80, 104, 118, 124, 124], 36)
    # a leaf that nobody told him about
    leaf = curve([(-150, -470, 0), (-176, -474), (-196, -500, 0), (-206, -478), (-240, -470, 0), (-222, -448), (-232, -418, 0), (-200, -424),
                  (-176, -406, 0), (-170, -432), (-146, -444, 0), (-158, -456)])
    p.form(leaf.turn(-14, -180, -450), LEAF, w=5, depth=7, rim=3)
    p.stroke([(-146, -446), (-180, -444), (-214, -452)], ink(LEAF), 4)
    ring(p, 5, -325, 126, [215, 194, 173, 152], [118, 110, 98, 82], 36)
    ring(p, 14, -323, 88, [314, 291, 268, 245, 222, 199, 176, 153], [80, 96, 106, 110, 108, 102, 92, 78], 33)
    face = curve([(82, -402, 0), (116, -424), (152, -402), (170, -366), (200, -362), (226, -350), (230, -318), (200, -280),
                  (152, -236), (80, -210), (10, -210), (-46, -226, -.15), (-32, -250, .1), (-84, -262, -.15), (-48, -288, .1),
                  (-88, -320, -.15), (-46, -332), (-44, -376), (-4, -416), (46, -422)])

    def marks(q):
        q.fill(curve([(108, -318), (150, -336), (200, -350), (260, -370), (250, -300), (190, -240), (110, -200), (30, -206),
                      (14, -244), (56, -290)]), f.grad(lighter(BELLY, .02), BELLY))
        blush(q, 16, -276, 44, 31, op=.55)
    p.form(face, FACE, inside=marks)
    p.form(curve([(198, -374), (226, -382), (249, -364), (242, -338), (214, -331), (192, -350)]), '#5a2a4a', sh=.1, li=.16)
    p.fill(oval(214, -365, 9, 6, -20), '#ffffff', .75)

    p = f.piece('ear_front', 'head', (-26, -370))
    p.form(curve([(-38, -350), (-62, -370), (-62, -404), (-34, -418), (-8, -400), (-4, -366)]), FACE)
    p.form(curve([(-34, -362), (-50, -376), (-48, -398), (-32, -406), (-16, -394), (-14, -370)]), '#cf775a', w=0, li=0, depth=-7)

    eyes(f, (136, -344, 27, 38), (60, -336, 38, 44), '#a8561f', FACE, -12, lid=.07, size=.9, look=(.45, .5))
    p = f.piece('brows', 'head', (90, -392))
    brow(p, [(118, -406), (140, -408), (164, -388)], QUILL, 18)
    brow(p, [(6, -374), (40, -398), (88, -402)], QUILL, 21)

    p = f.piece('mouth_idle', 'head', (130, -270))
    p.form(curve([(146, -262, 0), (170, -276), (186, -292, 0), (204, -288), (206, -266), (186, -248), (160, -248)]), '#f0736f', w=4, depth=6, rim=3)
    p.stroke([(170, -274), (182, -268), (188, -262)], '#b8405a', 4)
    p.stroke([(78, -276), (92, -258), (126, -250), (160, -268), (188, -300)], ink(FACE), 7.5, (.5, 1, 1, .8, .3))
    p.stroke([(70, -272), (78, -276), (88, -284)], ink(FACE), 6, (.3, 1, .3))
    p = f.piece('mouth_shout', 'head', (130, -270), hidden=True)
    mouth(p, [(84, -284), (130, -282), (190, -306), (198, -280), (160, -230), (118, -220), (92, -244)],
          [curve([(152, -300, 0), (178, -310, 0), (180, -284), (166, -272), (154, -280)])],
          curve([(100, -236), (130, -252), (170, -244), (160, -208), (110, -208)]), FACE)
    p = f.piece('mouth_hurt', 'head', (130, -270), hidden=True)
    mouth(p, [(92, -256), (120, -276), (152, -272), (186, -288), (188, -264), (152, -246), (110, -240)],
          [curve([(90, -290, 0), (190, -306, 0), (190, -270, 0), (100, -254, 0)])], None, FACE)

    # ---- skewer: cheese, apple, and a point
    p = f.piece('weapon', 'hand_front', (14, -114), aim=-16)
    p.form(ribbon([(-132, -68), (-60, -96), (14, -114), (200, -166), (366, -216)], [9, 8, 9, 8, .5]), WOOD, depth=4, rim=2)
    ticks(p, [(40, -124, -16, 30), (96, -136, -16, 20), (-90, -84, -18, 24)], ink(WOOD), 3)

    def holes(q):
        for x, y, r in ((172, -176, 8), (200, -158, 11), (178, -142, 6), (206, -192, 6)):
            q.fill(oval(x, y, r, r * .9), '#d98b1f')
            q.fill(oval(x + 1.5, y + 2.5, r * .8, r * .7), '#f0ab2e')
    p.form(curve([(148, -186, .04), (204, -206, .04), (222, -146, .04), (164, -126, .04)]), CHEESE, inside=holes, depth=10)
    A = (272, -188, 1.08, -8)
    p.form(curve(put([(0, -32), (18, -44), (34, -42, 0), (30, -28), (44, -20, 0), (40, -6), (54, 0, 0), (44, 26), (18, 46), (0, 41), (-18, 46),
                      (-46, 20), (-50, -16), (-26, -44)], *A)), RED, depth=15)
    p.form(curve(put([(30, -44, 0), (27, -27), (42, -20, 0), (38, -5), (56, 2, 0), (36, 8), (22, -8), (18, -30)], *A)), '#fff0cc', w=3.5, sh=.05, depth=5, out='#a5463a')
    p.fill(oval(240, -204, 8, 14, 20), '#ffd9c4', .8)
    p.stroke([(270, -220), (268, -236), (276, -248)], ink(WOOD), 9, (.6, .7, 1))
    p.form(curve([(270, -232, 0), (246, -256), (214, -252, 0), (236, -232)]), '#7fa53a', w=4.4, depth=5, rim=2.5)

    me.near_arm()
    f.write()
