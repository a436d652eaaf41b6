"""The duck that comes when a hammer calls. Nobody knows why, and nobody asks a second time."""
from art.lib.creature import *
from art.lib.rig import *
from art.monsters.sandpiper import feathers

DOWN, WING, BILL, HELMET, BAND, IRIS = '#ffd23f', '#ffc02b', '#ff8a2a', '#b5794a', '#f5cf6a', '#5a8fe0'


def build(**kw):
    f = Figure('duck', (-420, -860, 900, 900), scale=2.4, line=5, shadow=(0, 280), **kw)
    for name, x, shade in (('leg_back', 70, .08), ('leg_front', -60, 0)):
        p = f.piece(name, '', (x, -90))
        p.form(ribbon([(x, -130), (x + 4, -70), (x + 8, -26)], [26, 20, 18]), darker(BILL, shade), depth=7, rim=4)
        p.form(curve([(x - 40, -30), (x + 30, -44), (x + 100, -26), (x + 130, -4, 0), (x + 96, -10), (x + 84, 2, 0), (x + 50, -8), (x + 34, 4, 0), (x - 30, 0)]), darker(BILL, shade), depth=9, rim=4)
    p = f.piece('tail', 'torso', (-240, -280))
    feathers(p, ((-220, -240, 196), (-226, -270, 212), (-220, -300, 230)), 130, 34, WING)
    p = f.piece('torso', '', (0, -120))
    p.form(furry([(-270, -290), (-210, -400), (-60, -430), (120, -440), (220, -370), (230, -230), (150, -110), (0, -80), (-160, -100), (-250, -180)], [((150, -110), (-160, -100), 8, [18, 28, 24], .2)]), DOWN, depth=34, rim=9,
           inside=lambda q: q.fill(curve([(80, -420), (240, -360), (240, -220), (140, -110), (60, -200)]), '#fff0b0', .8))
    p = f.piece('head', 'torso', (110, -400))
    p.form(furry([(0, -420), (-40, -560), (10, -680), (130, -720), (250, -670), (290, -560), (240, -440), (130, -390)], [((130, -390), (0, -420), 4, [20, 28], .2)]), DOWN, depth=26, rim=8, inside=lambda q: blush(q, 170, -500, 44, 26))
    p.form(curve([(236, -580), (310, -600), (390, -570), (420, -530), (380, -510), (300, -520), (240, -510)]), BILL, depth=12, rim=6)
    p.stroke([(262, -570), (320, -578), (376, -554)], '#ffd9a0', 8, (.2, 1, .2), .8)
    p = f.piece('mouth_idle', 'head', (300, -510))
    p.form(curve([(240, -520), (310, -516), (376, -512), (330, -484), (250, -488)]), darker(BILL, .07), depth=7, rim=4)
    p = f.piece('mouth_shout', 'head', (250, -510), hidden=True)
    mouth(p, [(236, -526), (310, -518), (390, -514), (360, -450), (290, -426), (238, -460)], [], curve([(256, -452), (300, -470), (348, -458), (300, -436)]), BILL, 4.5)
    p.form(curve([(238, -462), (290, -430), (362, -452), (340, -414), (270, -404), (236, -430)]), darker(BILL, .07), depth=8, rim=4)
    p = f.piece('mouth_hurt', 'head', (300, -510), hidden=True)
    p.form(curve([(240, -522), (300, -504), (370, -514), (330, -492), (250, -492)]), darker(BILL, .07), depth=7, rim=4)
    eyes(f, (236, -600, 24, 36), (150, -600, 38, 46), IRIS, DOWN, 12, lid=.22, size=.74, look=(.4, .1))
    p = f.piece('brows', 'head', (180, -650))
    for n in ([(96, -650), (136, -670), (180, -656), (200, -632, 0), (150, -644)], [(214, -640, 0), (240, -656), (268, -644), (240, -636)]): p.form(curve(n), darker(WING, .1), w=3.6, depth=5, rim=3)
    p = f.piece('hat', 'head', (110, -700))
    p.form(ribbon([(70, -800), (110, -826), (150, -806)], [10, 14, 10]), BAND, depth=6, rim=3)
    p.form(curve([(-40, -640), (-30, -740), (60, -810), (170, -806), (260, -730), (280, -640), (120, -690)]), HELMET, depth=22, rim=7, inside=lambda q: [q.stroke([(x, -820), (x + 10, -740), (x + 6, -640)], darker(HELMET, .08), 8, (1, 1, 1), .7) for x in (0, 60, 120, 180, 230)])
    p.form(ribbon([(-56, -634), (30, -684), (120, -700), (220, -680), (296, -630)], [17, 19, 20, 19, 16]), BAND, depth=9, rim=5)
    p = f.piece('arm_front', 'torso', (-40, -350))
    feathers(p, ((-110, -220, 150), (-130, -250, 164), (-140, -284, 178)), 170, 44, WING)
    p.form(furry([(40, -350), (-20, -390), (-130, -380), (-200, -300), (-170, -210), (-60, -180), (30, -230), (60, -300)], [((-200, -300), (-60, -180), 4, [24, 34], .2)]), WING, depth=18, rim=7)
    f.write('guardians')
