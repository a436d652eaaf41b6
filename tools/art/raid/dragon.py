"""The Old Dragon, in the colours of each element. He wears his nightcap in the first phase and a mane of his element in the second."""
from art.lib.creature import *
from art.lib.rig import *

# hide, belly, wing, spines, iris, glow
ELEMENTS = {
    'fire': ('#d2493c', '#fbdc9a', '#f59a4a', '#7c2f5c', '#ffc22e', '#ffd030'),
    'ice': ('#4f93d8', '#eaf6ff', '#a6e0f5', '#3a4aa0', '#3fe0d8', '#8ff0ff'),
    'lightning': ('#7d55c8', '#f6e6b4', '#d99af0', '#37307c', '#ffe84a', '#ffee6a'),
}
HORN, BEARD, GOLD, CAP, EDGE = '#fff0cc', '#f6f0f4', '#f7c23e', '#3f8f9c', '#5a3a5c'


def on_head(nodes):
    return put(nodes, 100, -810, 1.18)


def spot(x, y):
    return on_head([(x, y)])[0]


def spines(p, colour, spots):
    for x, y, size, turn in spots:
        p.form(curve(put([(-.5, .2), (-.34, -.34), (-.1, -1, 0), (.28, -.44), (.52, .2)], x, y, size, turn)), colour, depth=size * .16, rim=size * .07)


def scales(p, colour, spots):
    for x, y, r in spots:
        p.stroke([(x - r, y - r * .3), (x, y + r * .55), (x + r, y - r * .3)], darker(colour, .13), r * .42, (.2, 1, .2), .75)
        p.fill(oval(x - r * .1, y - r * .1, r * .5, r * .28), lighter(colour, .09), .55)


def paw(p, x, y, size, colour):
    p.form(curve(put([(-70, -10), (-66, -70), (0, -92), (70, -70), (112, -34), (104, 0), (20, 4)], x, y, size)), colour, depth=12)
    for u, v in ((92, -34), (58, -20), (12, -16)):
        p.form(oval(x + u * size, y + v * size, 28 * size, 22 * size), colour, w=2.6, depth=7, rim=3)
        p.form(curve(put([(u + 12, v - 14), (u + 40, v - 8), (u + 58, v + 20, 0), (u + 30, v + 16), (u + 10, v + 12)], x, y, size)), HORN, w=2.6, depth=5, rim=2, out=EDGE)


def wing(p, x, y, size, turn, hide, skin):
    def at(nodes):
        return put(nodes, x, y, size, turn)
    wrist, tips = (-110, -500), ((-520, -560), (-640, -310), (-520, -90), (-250, 10))

    def veins(q):
        for tip in tips:
            q.stroke(at([wrist, ((wrist[0] + tip[0]) / 2 - 10, (wrist[1] + tip[1]) / 2 + 14), tip]), darker(skin, .16), 74, (.05, .7, 1, .1), .3)
    p.form(curve(at([(0, 0, 0), (-250, 10, -.16), (-520, -90, -.2), (-640, -310, -.2), (-520, -560, .1), (-110, -500, 0), (-50, -250, 0)])), skin, depth=22, inside=veins)
    for tip in tips:
        middle = (wrist[0] + tip[0]) / 2 - 18, (wrist[1] + tip[1]) / 2 - (44 if tip is tips[0] else 20)
        p.form(ribbon(at([wrist, middle, tip]), [17 * size, 11 * size, 4]), hide, w=2.4, depth=5, rim=3)
    p.form(ribbon(at([(-10, 10), (20, -230), (-110, -500)]), [52 * size, 32 * size, 27 * size]), hide, depth=13)
    p.form(curve(at([(-128, -516), (-104, -572), (-48, -600, 0), (-74, -552), (-86, -504)])), HORN, w=2.6, depth=6, rim=3, out=EDGE)


def horn(p, nodes, widths, colour):
    def rings(q):
        for x, y, nx, ny in curve(on_head(nodes), closed=False).points(30)[1:-1]:
            q.stroke([(x + nx * 44, y + ny * 44), (x - ny * 6, y + nx * 6), (x - nx * 44, y - ny * 44)], darker(colour, .16), 5, (1, 1, 1), .7)
    p.form(ribbon(on_head(nodes), widths), colour, depth=11, inside=rings, out=EDGE)


def tongues(p, glow, spots):
    for x, y, size, turn in spots:
        outline = [(-.3, .1), (-.4, -.3), (-.2, -.62), (-.24, -1, 0), (.02, -.78), (.1, -1.3, 0), (.36, -.66), (.36, -.2), (.2, .12)]
        p.form(curve(put(outline, x, y, size * 1.15, turn)), glow, w=4, sh=0, li=0, out=darker(glow, .4))
        p.fill(curve(put(outline, x, y, size * .58, turn)), '#fffbe0', .9)


def body(f, hide, belly, skin, spine, glow):
    far = darker(hide, .07)
    wing(f.piece('wing_back', 'torso', (-130, -480)), -130, -480, .92, 30, far, darker(skin, .08))

    # Curled up behind him, so that there is room for the fox.
    p = f.piece('tail', 'torso', (-560, -150))
    spines(p, spine, ((-640, -190, 60, -10), (-692, -226, 44, -70)))
    p.form(curve(put([(0, 30), (-56, 10), (-46, -56), (0, -130, 0), (46, -56), (56, 10)], -716, -332, .86, 8)), spine, depth=14)
    p.form(ribbon([(-520, -180), (-626, -104), (-712, -126), (-746, -224), (-718, -320)], [125, 82, 56, 38, 18]), hide, depth=22,
           inside=lambda q: scales(q, hide, ((-620, -120, 19), (-664, -98, 17), (-704, -130, 15), (-736, -184, 13), (-742, -236, 11))))

    p = f.piece('arm_back', 'torso', (20, -330))
    p.form(ribbon([(10, -340), (70, -200), (86, -70)], [76, 58, 50]), far, depth=16)
    paw(p, 106, -18, .9, far)

    p = f.piece('torso', '', (-400, -100))
    spines(p, spine, ((-260, -560, 104, -6), (-370, -540, 108, -22), (-474, -484, 102, -38), (-556, -400, 94, -52), (-612, -300, 82, -66)))

    def plates(q):
        q.fill(curve([(-50, -560), (140, -480), (170, -200), (20, 0), (-360, 10), (-300, -110), (-130, -190), (-70, -340)]), f.grad(lighter(belly, .01), darker(belly, .03)))
        for a, b, c in (((-62, -400), (20, -384), (110, -420)), ((-76, -330), (10, -304), (120, -330)), ((-96, -256), (0, -224), (110, -240)),
                        ((-134, -190), (-50, -144), (70, -146)), ((-200, -150), (-130, -84), (0, -66)), ((-270, -122), (-230, -60), (-130, -20))):
            q.stroke([a, b, c], darker(belly, .16, .3), 9, (.5, 1, .5), .8)
        scales(q, hide, [(x + row % 2 * 36, y, 23) for row, y in enumerate((-500, -446, -392, -338)) for x in range(-470 - row * 30, -150, 74)])
    p.form(curve([(-230, -570), (-40, -520), (74, -380), (86, -220), (0, -80), (-200, -24), (-470, -36), (-630, -160), (-606, -350), (-450, -510)]), hide, depth=36, rim=8, inside=plates)

    p = f.piece('cracks', 'torso', (-200, -300), hidden=True)
    p.fill(oval(10, -300, 210), f.grad((glow, .85), (glow, 0), 'round', (.4, (glow, .4))))
    for nodes in ([(-300, -500), (-280, -440, 0), (-320, -400, 0), (-270, -340)], [(-470, -440), (-430, -400, 0), (-460, -370, 0), (-420, -330)],
                  [(-190, -470), (-210, -420, 0), (-170, -380)], [(-20, -360), (20, -320, 0), (-16, -280, 0), (30, -220)]):
        p.line(curve(nodes, closed=False), glow, 15)
        p.line(curve(nodes, closed=False), '#fffbe0', 5)

    p = f.piece('leg_front', '', (-440, -180))
    p.form(oval(-440, -170, 160, 148, -16), hide, depth=28, rim=7, inside=lambda q: scales(q, hide, ((-480, -250, 22), (-410, -256, 22), (-520, -190, 22), (-446, -192, 24), (-374, -190, 22), (-480, -126, 20))))
    paw(p, -400, 0, 1.2, hide)


def neck(f, hide, belly, spine):
    p = f.piece('neck', 'torso', (-70, -420))
    spines(p, spine, ((-92, -740, 74, -64), (-108, -660, 82, -74), (-140, -580, 86, -58)))
    column = ribbon([(-70, -420), (-6, -560), (-6, -700), (60, -800)], [140, 114, 102, 96])

    def throat(q):
        q.fill(ribbon([(30, -330), (84, -540), (76, -670), (130, -770)], [92, 72, 64, 60]), f.grad(lighter(belly, .01), darker(belly, .03)))
        for x, y in ((-30, -460), (4, -520), (14, -580), (14, -640)):
            q.stroke([(x, y), (x + 56, y + 20), (x + 130, y + 6)], darker(belly, .16, .3), 9, (.5, 1, .5), .8)
        scales(q, hide, ((-60, -640, 18), (-70, -580, 19), (-100, -520, 20), (-56, -500, 16)))
        q.fill(oval(90, -730, 190, 90), '#2a1440', .28)
    p.forms([column], hide, edges=[Curve(column.segs[1:-2], False)], depth=20, sh=0, li=0, inside=throat)

    p = f.piece('chain', 'neck', (0, -500), hidden=True)
    for x, y, _, _ in curve([(-150, -520), (-70, -452), (30, -436), (104, -492)], closed=False).points(27):
        p.form(oval(x, y, 17, 14), GOLD, w=2.6, depth=5, rim=3)
    p.form(oval(34, -386, 44), GOLD, depth=9)
    p.form(oval(34, -386, 26), '#3cc8b4', w=2.6, depth=8, rim=4)


def head(f, hide, belly, spine, iris, glow):
    p = f.piece('mane', 'head', spot(-40, -60), hidden=True)
    p.fill(oval(*spot(-50, -110), 270), f.grad((glow, .6), (glow, 0), 'round', (.4, (glow, .3))))
    tongues(p, glow, [(*spot(x, y), size, turn) for x, y, size, turn in ((-110, 50, 130, -110), (-120, -20, 170, -76), (70, -130, 130, 4), (-90, -90, 190, -46), (-10, -126, 190, -18))])

    p = f.piece('horn_back', 'head', spot(60, -130))
    horn(p, [(70, -120), (44, -200), (-30, -256)], [30, 22, 2], darker(HORN, .06))

    p = f.piece('jaw', 'head', spot(-20, 50))
    p.form(curve(on_head([(-30, 70), (-10, -50), (110, -60), (190, -20), (240, 60), (100, 90)])), '#6e1f3d', w=0, sh=0, li=0)
    p.form(ribbon(on_head([(20, 50), (120, 34), (220, 40)]), [24, 22, 10]), '#ef6f6c', w=2.4, depth=6)
    p.form(curve(on_head([(30, 110, -.1), (20, 200, .1), (70, 166, -.1), (96, 250, .1), (136, 176, -.1), (176, 220, .1), (190, 156, -.1), (228, 170, .1), (240, 96, 0)])), BEARD, depth=12, out='#7a6a9c')
    p.form(curve(on_head([(-60, 40), (80, 52), (200, 50), (296, 46), (310, 76), (268, 110), (160, 128), (40, 138), (-46, 108)])), hide, depth=12,
           inside=lambda q: q.fill(curve(on_head([(-60, 100), (100, 98), (220, 86), (320, 66), (300, 140), (0, 160)])), belly, .95))

    p = f.piece('head', 'neck', spot(-20, 20))
    for x, size in ((96, 1.3), (156, .9), (212, 1), (272, 1.4)):
        p.form(curve(on_head([(x - 13 * size, 46, 0), (x + 13 * size, 46, 0), (x + 6 * size, 54 + 16 * size), (x - 2, 56 + 32 * size, 0)])), HORN, w=2.6, depth=5, rim=2, out=EDGE)
    p.form(curve(on_head([(-100, -40, -.1), (-226, -74, -.14), (-180, -6, -.14), (-240, 36, -.14), (-172, 56, -.14), (-190, 118, -.1), (-80, 70, 0)])), spine, depth=12)
    p.form(oval(*spot(134, -98), 50, 56), hide, depth=10)

    def marks(q):
        q.fill(curve(on_head([(20, 40), (150, 18), (280, 14), (370, -10), (350, 80), (40, 90)])), lighter(hide, .07), .8)
        scales(q, hide, [(*spot(x, y), 15) for x, y in ((-86, -30), (-96, 16), (-56, 8), (-60, 50), (190, -46), (224, -40))])
        blush(q, *spot(20, 14), 56, 32, '#ff8a8a', .5)
    p.form(curve(on_head([(-130, 20), (-128, -70), (-60, -140), (40, -150), (116, -108), (170, -68), (236, -70), (284, -98), (330, -82), (352, -26), (340, 30), (290, 54),
                          (180, 56), (70, 58), (-10, 94), (-90, 84)])), hide, depth=20, rim=7, inside=marks)
    p.stroke(on_head([(-8, 40), (14, 58), (70, 57)]), ink(hide), 7, (.3, 1, .5))
    for x, y, r in ((288, -50, 16), (330, -48, 10)):
        p.fill(oval(*spot(x, y), r, r * .7, -40), ink(hide))
    horn(p, [(-40, -110), (-104, -190), (-216, -214)], [42, 30, 2], HORN)

    eyes(f, (*spot(140, -96), 29, 36), (*spot(38, -62), 52, 52), iris, hide, 14, lid=.34, size=.62, look=(.5, .35))
    p = f.piece('brows', 'head', spot(80, -120))
    brow(p, on_head([(112, -128), (150, -146), (200, -152)]), BEARD, 34)
    brow(p, on_head([(-44, -138), (24, -134), (92, -96)]), BEARD, 46)

    p = f.piece('cap', 'head', spot(-10, -150), hidden=True)
    cloth = curve(on_head([(-70, -140), (-60, -220), (-90, -268), (-170, -276), (-200, -262, 0), (-150, -316), (-50, -314), (30, -250), (76, -156), (0, -150)]))

    def stripes(q):
        for nodes in ([(-90, -190), (0, -206), (80, -196)], [(-100, -236), (-40, -262), (20, -290)], [(-110, -250), (-104, -290), (-100, -330)]):
            q.stroke(on_head(nodes), HORN, 24, (1, 1, 1))
    p.form(cloth, CAP, depth=14, inside=stripes)
    p.form(ribbon(on_head([(-72, -142), (0, -164), (76, -152)]), [19, 21, 18]), BEARD, depth=8, out='#7a6a9c')
    p.form(oval(*spot(-208, -256), 32), BEARD, depth=9, out='#7a6a9c')


def build():
    for element, (hide, belly, skin, spine, iris, glow) in ELEMENTS.items():
        f = Figure(f'raid_dragon_{element}', (-960, -1220, 1520, 1260), scale=3.5, line=3.6, shadow=(-250, 520))
        body(f, hide, belly, skin, spine, glow)
        wing(f.piece('wing_front', 'torso', (-270, -440)), -270, -440, 1, -4, hide, skin)
        neck(f, hide, belly, spine)
        p = f.piece('arm_front', 'torso', (-130, -330))
        arm = ribbon([(-130, -340), (-150, -200), (-100, -70)], [88, 68, 56])
        p.forms([arm], hide, edges=[Curve(arm.segs[1:-2], False)], depth=20)
        scales(p, hide, ((-160, -280, 18), (-116, -250, 17), (-156, -206, 16), (-120, -160, 15)))
        paw(p, -78, 0, 1.05, hide)
        head(f, hide, belly, spine, iris, glow)
        f.write()
