"""A toad who swallowed the lamplighter's stock. He gives it back one by one."""
from art.lib.creature import *
from art.lib.rig import *

SKIN, BELLY, WART, IRIS, PAW = '#5f8fa0', '#f5ee8a', '#8fbcb8', '#e8a52a', '#86b0ac'
GLOW, REED, LILY = '#fff27a', '#b9b45c', '#fff6e6'


def build(**kw):
    f = Figure('toad', (-330, -560, 720, 600), scale=.98, shadow=(0, 250), **kw)

    p = f.piece('arm_back', 'torso', (110, -170))
    limb(p, (100, -180), (176, -140), (190, -80), (29, 25, 20), darker(SKIN, .05), -.05)
    open_paw(p, 204, -58, 29, 40, darker(PAW, .04), flip=-1, nail=None)

    def hop(p, x, s, col, sole):
        """A folded leg with a long webbed foot."""
        p.form(curve(put([(-10, -16), (20, -28), (70, -22), (120, -14), (140, -2, 0), (116, 0), (96, 4, 0), (74, 1), (54, 6, 0), (20, 4), (-14, 2)], x, 0, s)), sole, depth=7, rim=3)
        p.form(curve(put([(-96, -40), (-90, -110), (-40, -146), (20, -130), (50, -80), (36, -30), (-10, -10), (-70, -12)], x, 0, s)), col, depth=15 * s)
    p = f.piece('leg_back', '', (120, -80))
    hop(p, 130, .9, darker(SKIN, .07), darker(PAW, .06))

    p = f.piece('torso', '', (0, -60))
    p.fill(oval(40, -150, 240), f.grad(('#fff27a', .55), ('#fff27a', 0), 'round'))
    body = curve([(-150, -90), (-160, -190), (-110, -280), (0, -320), (110, -300), (176, -220), (186, -120), (140, -40), (30, -14), (-90, -24)])

    def lights(q):
        q.fill(curve([(-40, -240), (60, -270), (180, -240), (230, -110), (140, -10), (10, -10), (-60, -60), (-74, -160)]), f.grad('#fffbc0', '#d9cf4c', 'round', (.5, BELLY)))
        for x, y, r in ((20, -120, 17), (80, -80, 14), (110, -160, 16), (40, -180, 13), (140, -110, 12), (-10, -70, 11), (84, -210, 11), (-20, -150, 10)):   # they are still at it
            q.fill(oval(x, y, r * 2.2), f.grad(('#ffffff', .9), ('#fff27a', 0), 'round'))
            q.fill(oval(x, y, r * .5, r * .62), '#5a6a3c')
            q.fill(oval(x - r * .5, y - r * .36, r * .5, r * .26, -30), '#ffffff', .85)
            q.fill(oval(x + r * .5, y - r * .36, r * .5, r * .26, 30), '#ffffff', .85)
        for y in (-60, -98, -136):
            q.stroke([(-50, y), (60, y + 26), (190, y)], '#c9b93c', 5, (.2, 1, .2), .5)
        for x, y, r in ((-110, -190, 15), (-130, -140, 11), (-92, -236, 12), (-112, -96, 13), (-70, -270, 10)):
            q.fill(oval(x, y, r, r * .86), WART)
            q.fill(oval(x + 3, y + 4, r * .6, r * .5), darker(WART, .09), .8)
        q.fill(curve([(-160, -340), (200, -340), (200, -230), (60, -206), (-60, -226), (-150, -260)]), '#1f2f5c', .28)
    p.form(body, SKIN, depth=22, inside=lights)

    p = f.piece('leg_front', '', (-110, -80))
    hop(p, -104, 1.02, SKIN, PAW)
    for x, y, r in ((-156, -90, 12), (-130, -60, 9), (-110, -112, 10)):
        p.fill(oval(x, y, r, r * .86), WART)

    # ---- a head that is mostly mouth
    p = f.piece('head', 'torso', (30, -250))
    head = curve([(-130, -300), (-126, -360), (-90, -396), (-40, -400), (-20, -440), (30, -466), (80, -446), (100, -410), (130, -440), (174, -446), (208, -416), (214, -376), (250, -340), (252, -286), (200, -244), (90, -224), (-30, -226), (-106, -252)])

    def face(q):
        q.fill(curve([(-120, -290), (0, -280), (120, -290), (270, -310), (240, -210), (80, -190), (-90, -200)]), f.grad('#fffbd0', BELLY))
        blush(q, -40, -310, 46, 30, '#f0708a', .5)
        for x, y, r in ((-86, -356, 13), (-56, -374, 9), (-104, -322, 9), (226, -346, 9), (110, -372, 8)):
            q.fill(oval(x, y, r, r * .86), WART)
            q.fill(oval(x + 3, y + 3, r * .6, r * .5), darker(WART, .09), .8)
    p.form(head, SKIN, depth=16, inside=face)
    for x in (128, 154):
        p.fill(oval(x, -344, 6, 4, -20), ink(SKIN))

    eyes(f, (170, -400, 28, 33), (36, -412, 42, 42), IRIS, SKIN, -4, lid=.4, size=.84, look=(.5, .1))
    p = f.piece('brows', 'head', (100, -460))
    brow(p, [(150, -440), (174, -452), (204, -438)], WART, 18)
    brow(p, [(-14, -448), (30, -474), (80, -456)], WART, 22)

    p = f.piece('hat', 'head', (-60, -400))   # a lily, worn on Sundays and in battle
    for a in (-150, -30, -130, -50, -110, -70, -90):
        p.form(curve(put([(0, -.13), (.5, -.26), (.84, -.16), (1, 0, 0), (.84, .16), (.5, .26), (0, .13)], -72, -392, 58, a - 14)), LILY, w=4.5, depth=5, rim=2.5, out='#7a8f7c')
    p.form(oval(-76, -402, 14, 10, -14), GLOW, w=4, depth=4, rim=2)

    p = f.piece('mouth_idle', 'head', (70, -280))
    p.stroke([(-104, -300), (-40, -270), (70, -262), (170, -274), (240, -308)], ink(SKIN), 8.5, (.4, 1, 1, 1, .4))
    p.stroke([(-112, -310), (-103, -299), (-92, -296)], ink(SKIN), 6, (.3, 1, .3))
    p = f.piece('mouth_shout', 'head', (70, -280), hidden=True)
    mouth(p, [(-96, -306), (0, -290), (110, -292), (236, -318), (222, -260), (130, -212), (10, -208), (-70, -250)], [], curve([(-40, -226), (50, -262), (150, -246), (140, -190), (0, -190)]), SKIN)
    p.fill(oval(70, -256, 70, 44), f.grad(('#fff27a', .9), ('#fff27a', 0), 'round'))
    p = f.piece('mouth_hurt', 'head', (70, -280), hidden=True)
    p.stroke([(-96, -276), (-60, -292), (-20, -272), (20, -290), (60, -270), (100, -290), (140, -272), (180, -294), (230, -300)], ink(SKIN), 8.5, (.4, 1, 1, 1, 1, 1, 1, 1, .4))

    # ---- the reed through which he gives
    p = f.piece('weapon', 'hand_front', (10, -140), aim=-20)
    H = (10, -140, 1, -20)
    p.form(ribbon(put([(-96, 0), (60, 0), (250, 0)], *H), [14, 15, 17], cap=False), REED, depth=6, rim=3)
    for x in (-40, 40, 120, 196):
        p.stroke(put([(x, -17), (x + 5, 0), (x, 17)], *H), darker(REED, .14), 6, (.6, 1, .6), .9)
    (u, v), = put([(252, 0)], *H)
    p.fill(oval(u, v, 52), f.grad(('#fff27a', .9), ('#fff27a', 0), 'round'))
    p.form(oval(u, v, 8, 17, -20), '#fffbd0', w=4, sh=0, li=0, out=ink(REED))
    p.form(curve(put([(90, -14), (116, -52), (160, -64, 0), (140, -34), (118, -12)], *H)), '#7fa558', w=4.4, depth=5, rim=2.5)

    p = f.piece('arm_front', 'torso', (-60, -190))
    limb(p, (-60, -194), (-76, -124), (-12, -126), (36, 33, 27), SKIN, -.05)
    p = f.piece('hand_front', 'arm_front', (-12, -126))
    fist(p, 10, -138, 36, 70, PAW)
    f.write()
