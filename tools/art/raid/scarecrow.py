"""The league's champion: a sack of straw in a fighter's jacket, with a crow for a coach."""
from art.lib.creature import *
from art.lib.rig import *

SACK, STRAW, JACKET, BELT, WOOD, HAT, CROW, PATCH = '#e9c995', '#f6cf55', '#f4efe6', '#d8423c', '#a87a58', '#c98d4a', '#4a4a7c', '#4f9cb4'


def straw(p, x, y, size, turn):
    tips = [(-.1, -.3, 0), (.8, -.62, 0), (.56, -.26, 0), (1.1, -.24, 0), (.64, 0, 0), (1.04, .3, 0), (.54, .24, 0), (.72, .62, 0), (-.1, .3, 0)]
    p.form(curve(put(tips, x, y, size, turn)), STRAW, depth=7, rim=3)


def stitches(p, nodes, colour=ink(SACK)):
    line = curve(nodes, closed=False)
    p.line(line, colour, 5)
    for x, y, nx, ny in line.points(22):
        p.line(curve([(x + nx * 10, y + ny * 10), (x - nx * 10, y - ny * 10)], closed=False), colour, 4)


def arm(f, name, side):
    p = f.piece(name, 'torso', (side * 70, -390))
    straw(p, side * 216, -384, 90, 90 - side * 86)
    p.form(curve([(side * 50, -436, 0), (side * 226, -430, .05), (side * 232, -334, 0), (side * 60, -330, 0)][::side]), darker(JACKET, .03), depth=14, out='#6a5a7c')
    p.form(ribbon([(side * 216, -434), (side * 224, -384), (side * 222, -332)], [11, 11, 11]), BELT, depth=5, rim=3)
    return p


def build():
    f = Figure('scarecrow', (-340, -800, 680, 840), scale=2.5, line=3.6, shadow=(0, 170))
    p = f.piece('base', '', (0, 0))
    p.form(curve([(-120, -6), (-104, -62), (0, -80), (104, -62), (120, -6), (0, 12)]), '#9a98b0', depth=16)
    p.form(oval(0, -62, 84, 20), '#b8b6cc', w=2.6, depth=5)

    p = f.piece('post', '', (0, -60))
    p.form(ribbon([(0, -62), (3, -160), (0, -300)], [22, 20, 20], cap=False), WOOD, depth=10)
    for y in (-92, -110, -128):
        p.form(ribbon([(-22, y), (0, y + 6), (23, y)], [8, 8, 8]), SACK, w=2.6, depth=3, rim=2)

    arm(f, 'arm_back', 1)
    arm(f, 'arm_front', -1).form(curve([(-176, -408, 0), (-124, -414, 0), (-120, -362, 0), (-172, -358, 0)]), PATCH, w=2.6, depth=5)
    p = f.piece('torso', 'post', (0, -220))
    for x, turn in ((-62, 116), (62, 64), (0, 90)):
        straw(p, x, -214, 84, turn)

    def lapels(q):
        q.fill(curve([(-46, -450, 0), (56, -450, 0), (10, -350, 0)]), STRAW)
        q.stroke([(-56, -446), (-10, -370), (60, -270)], darker(JACKET, .16), 18, (1, 1, 1))
        q.stroke([(66, -446), (40, -396), (8, -350)], darker(JACKET, .16), 18, (1, 1, 1))
        for r, colour in ((34, BELT), (23, JACKET), (12, BELT)):
            q.fill(oval(-54, -326, r), colour)
    p.form(curve([(-84, -440), (0, -452), (88, -440), (108, -330), (120, -200, 0), (0, -190), (-120, -200, 0), (-110, -330)]), JACKET, depth=20, inside=lapels, out='#6a5a7c')
    p.form(ribbon([(-114, -262), (0, -250), (114, -262)], [16, 17, 16], cap=False), BELT, depth=7)
    p = f.piece('knot', 'torso', (30, -252))
    for tip in ((-10, -160), (84, -172)):
        p.form(ribbon([(30, -252), ((30 + tip[0]) / 2 + 6, -212), tip], [12, 15, 16], cap=False), BELT, depth=6)
    p.form(oval(30, -252, 23, 21), BELT, depth=7)

    p = f.piece('head', 'torso', (0, -440))
    p.form(curve([(-40, -462, 0), (44, -462, -.1), (92, -416, .1), (40, -424, .1), (4, -402, .1), (-34, -424, .1), (-88, -414, -.1)]), SACK, depth=8)
    straw(p, -92, -590, 78, 160)
    straw(p, 100, -590, 70, 18)

    def weave(q):
        for x in range(-120, 140, 22):
            q.stroke([(x, -680), (x * 1.1, -560), (x * .8, -440)], darker(SACK, .08), 3, (1, 1, 1), .5)
        for x in (-62, 100):
            blush(q, x, -520, 34, 22)
    p.form(curve([(-122, -560), (-90, -652), (10, -676), (106, -646), (132, -556), (92, -472), (4, -448), (-84, -474)]), SACK, depth=20, inside=weave)
    p.form(ribbon([(-48, -456), (2, -444), (52, -456)], [9, 9, 9]), WOOD, w=2.6, depth=3, rim=2)
    p.form(curve([(26, -556), (60, -548), (104, -530, 0), (56, -522), (26, -526)]), '#f0883a', w=2.8, depth=6)

    buttons = ((-26, -574, 30, '#3a3560'), (76, -576, 22, PATCH))
    p = f.piece('eye_open', 'head', (24, -574))
    for x, y, r, colour in buttons:
        p.form(oval(x, y, r), colour, depth=6, rim=4)
        p.line(oval(x, y, r * .7), darker(colour, .1), 3)
        for side in (-1, 1):
            p.fill(oval(x + side * r * .26, y, r * .15), '#fff6e2')
    p = f.piece('eye_closed', 'head', (24, -574), hidden=True)
    for x, y, r, _ in buttons:
        shut(p, x, y, r, SACK, w=9, lash=False)
    p = f.piece('eye_hurt', 'head', (24, -574), hidden=True)
    for x, y, r, _ in buttons:
        for side in (-1, 1):
            p.stroke([(x - r * .8, y - side * r * .8), (x, y), (x + r * .8, y + side * r * .8)], ink(SACK), 11, (.7, 1, .7))
    stitches(f.piece('mouth_idle', 'head', (20, -496)), [(-44, -510), (16, -484), (80, -504)])
    mouth(f.piece('mouth_hurt', 'head', (20, -496), hidden=True), [(-20, -490), (16, -512), (56, -494), (44, -468), (0, -466)], fur=SACK)

    p = f.piece('hat', 'head', (0, -640))

    def ribs(q):
        for x in range(-180, 200, 45):
            q.stroke([(4, -752), (x * .55, -690), (x, -610)], darker(HAT, .12), 4, (1, 1, 1), .7)
    p.form(curve([(-186, -626, -.06), (4, -752, -.06), (192, -634, .07)]), HAT, depth=14, inside=ribs)

    p = f.piece('crow', 'arm_front', (-190, -432))
    p.stroke([(-190, -456), (-191, -444), (-190, -430)], '#f0a83c', 7, (1, 1, 1))
    p.form(curve([(-286, -500, 0), (-226, -506), (-206, -552), (-166, -556), (-150, -520), (-160, -470), (-204, -450), (-246, -466)]), CROW, depth=10)
    p.form(curve([(-156, -540, 0), (-116, -526, 0), (-154, -514, 0)]), '#f0a83c', w=2.6, depth=3)
    p.form(curve([(-250, -488, 0), (-204, -506), (-186, -486), (-208, -468)]), darker(CROW, .06), w=2.4, depth=4)
    p.fill(oval(-176, -532, 11), CREAM)
    p.fill(oval(-173, -531, 5.5), '#2a1226')
    f.write()
