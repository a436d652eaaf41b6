"""The beach festival: its backdrop, the ice floe with its blocks, and the wave that brings a new one."""
import cmath
import math

from art.events.dreams import picture
from art.events.things import *
from art.places.parts import billow

SAND, CORAL, PALM = ('#fff6d4', '#fbdfa0', '#dca870'), ('#ffb8a0', '#ff7a68', '#c8485c'), ('#b8e870', '#5cb85c', '#2c7c58')


def hexagon(radius, x=35, y=40, turn=30):
    return [at(x, y) + cmath.rect(radius, math.radians(turn + 60 * i)) for i in range(6)]


def block(face, light, dark):
    """A bevelled hexagon of 70 x 80."""
    d, p = picture(70, 80)
    outer, inner = hexagon(39), hexagon(30, y=38)
    d.add(smooth(outer, pull=.03), dark, stroke=dark, stroke_width=1.5)
    for i, opacity in enumerate((.1, .3, .7, 1, .75, .25)):
        d.add(polygon(outer[i], outer[(i + 1) % 6], inner[(i + 1) % 6], inner[i]), light, opacity)
    d.add(polygon(*inner), d.fade(*face))
    p.flat([limb(points('13,36 30,16'), [5, 3]), limb(points('14,46 22,37'), [2.5, 2])], '#ffffff', .75)
    return d, p


def palm(p):
    p.paper(limb(points('0,0 -6,-90 14,-180 50,-250'), [34, 26, 22, 18]), WOOD, 0)
    p.line([stroke(f'{x - 11},{y} {x + 11},{y + 4}') for x, y in ((-3, -40), (-5, -80), (0, -120), (10, -160), (24, -200))], WOOD[2], 3, .6)
    for x, y, bend in ((-76, -206, .26), (170, -196, -.26), (-70, -290, .22), (176, -280, -.22), (10, -350, .14), (110, -346, -.14)):
        p.paper(leaf(at(50, -254), at(x, y), 44, bend), PALM, 4)
    for x, y in ((38, -238), (62, -234)):
        p.paper(oval(x, y, 13), WOOD, 2)


def parasol(p):
    p.line(stroke('0,0 0,-190'), WOOD[1], 8)
    ribs, top = (-120, -74, -26, 26, 74, 120), at(0, -220)
    for i, (a, b) in enumerate(zip(ribs, ribs[1:])):
        p.paper(Path([('M', top), ('C', at(a * .6, -216), at(a * .9, -186), at(a, -150)), ('C', at(a + 10, -136), at(b - 10, -136), at(b, -150)),
                      ('C', at(b * .9, -186), at(b * .6, -216), top), ('Z',)]), CREAM if i % 2 else CORAL, 0)


def duck(p):
    p.paper(curve('-40,-10 -46,-40 -24,-30 10,-32 38,-22 30,0 -10,4'), GOLD, 0)
    p.paper(leaf(at(34, -46), at(58, -42), 13), CORAL, 0)
    p.paper(oval(20, -48, 19), GOLD, 2)
    p.flat(oval(26, -52, 3), INK)
    p.line(stroke('-52,4 -20,9 20,9 48,3'), '#ffffff', 4, .8)


def beach():
    d, p = picture(654, 880)
    d.add(box(0, 0, 654, 170), d.fade('#4fb4f0', '#d4f4ff', x1=0, x2=0))
    p.halo(250, 60, 130, '#fffbd0', .9)
    p.flat(oval(250, 60, 30), '#fffdf0')
    for x, y, wide in ((70, 134, 90), (420, 136, 60), (590, 132, 84)):
        d.add(billow(d, x, y, wide, wide * .42, 7), '#ffffff', .92)
    d.add(box(0, 136, 654, 880), d.fade('#1c84cc', '#28b4d8', '#68e0d8', '#c4f8e4', x1=0, x2=0, y2=.8))
    d.add([leaf(at(x, y), at(x + d.rng.uniform(30, 80), y), 5) for x, y in ((d.rng.uniform(-20, 640), d.rng.uniform(146, 690)) for _ in range(90))], '#ffffff', .45)
    p.paper(curve('-30,196 10,164 70,160 130,190 60,206'), SAND, 0)
    palm(p.within(44, 180, .3))
    boat = p.within(590, 176, .5)
    boat.paper(polygon(*points('0,-22 0,-130 62,-22')), CREAM, 0)
    boat.paper(polygon(*points('-8,-22 -8,-100 -50,-22')), CORAL, 0)
    boat.paper(curve('-60,-16 70,-16 46,10 -40,10', .05), WOOD, 0)

    def shore(y):
        return smooth([at(-30, 900), at(-30, y), *[at(x, y + 12 * math.sin(x / 46) + 8 * math.sin(x / 110)) for x in range(0, 700, 40)], at(700, 900)], pull=.14)
    p.flat(shore(690), '#ffffff', .55)
    p.flat(shore(708), '#ffffff')
    p.flat(shore(720), '#ecc890')
    d.add(shore(738), d.fade(*SAND[:2], x1=0, x2=0))
    d.add([oval(d.rng.uniform(0, 654), d.rng.uniform(760, 880), 2.2) for _ in range(110)], SAND[2], .6)
    duck(p.within(590, 672, .8, -6))
    p.paper(star(570, 752, 22, waist=.45, turn=.4), CORAL, 3)
    parasol(p.within(40, 776, .62, 12))
    return d


def floe():
    d, p = picture(654, 620)
    outline = [at(327, 306) + at((q.real * 1.03), q.imag * 1.02) * d.rng.uniform(.99, 1.02) for a, b in zip(*(lambda h: (h, h[1:] + h[:1]))(hexagon(326, 0, 0, 0))) for q in (a + (b - a) * t for t in (.08, .36, .64, .92))]
    top = smooth(outline, pull=.1)
    p.line(top.moved(0, 14), '#ffffff', 14, .5)
    p.flat(top.moved(0, 14), '#58a8e0')
    p.paper(top, ('#ffffff', '#e8f8ff', '#a8d4f4'), 0)
    return d


def wave():
    d, p = picture(900, 700)
    for inset, colour, opacity in ((0, '#ffffff', .9), (26, '#8ceae4', 1), (90, '#38c0dc', 1), (190, '#28a4d8', 1)):
        right = [at(880 - inset - 46 * (k % 2) - 30 * math.sin(k), k * 54 - 30) for k in range(15)]
        left = [at(20 + inset * .8 + 40 * (k % 2), k * 54 - 30) for k in range(14, -1, -1)]
        p.flat(smooth(right + left), colour, opacity)
    d.add([oval(d.rng.uniform(120, 800), d.rng.uniform(10, 690), d.rng.uniform(5, 17)) for _ in range(70)], '#ffffff', .5)
    duck(p.within(640, 380, 1.8, 8))
    return d


def island():
    d, p = picture(330, 290)
    p.flat(oval(165, 254, 162, 34), '#ffffff', .6)
    p.paper(curve('14,256 70,224 165,214 262,224 318,256 165,282'), SAND, 0)
    palm(p.within(48, 244, .56, -4))
    parasol(p.within(274, 246, .44, 8))
    p.paper(star(262, 260, 13, turn=.3), CORAL, 2)
    return d


def blocks():
    d, p = block(('#ffffff', '#d4eefc'), '#ffffff', '#6cacdf')
    flake(p.within(35, 39, .28), '#8cc4ec')
    yield 'block_frost', d
    yield 'block_clear', block(('#8ce0fa', '#3c9ce0'), '#e4fbff', '#2c74c0')[0]
    yield 'block_gold', block(('#fff4b0', '#ffb838'), '#fffce4', '#d08020')[0]

    d, p = block(('#ffffff', '#c4ecff'), '#ffffff', '#6cacdf')
    p.line([smooth(points(t), closed=False, pull=0) for t in ('35,40 30,26 36,16 33,4', '35,40 48,34 54,24 67,22', '35,40 46,52 45,62 54,68', '35,40 24,50 14,50 4,58', '35,40 20,34 6,24')], '#2c64b0', 2.4)
    yield 'block_cracked', d

    d, p = picture(70, 80)
    d.add(smooth(hexagon(38), pull=.04), d.fade('#14589c', '#2ca4d4', x1=0, x2=0), stroke='#9cd0f0', stroke_width=2)
    p.line([stroke('16,54 24,57 32,54'), stroke('40,26 47,29 54,26')], '#8ce4f4', 2, .6)
    yield 'block_hole', d

    d, p = picture(70, 80)
    d.add(smooth(hexagon(38), pull=.04), d.fade('#68b4e4', '#94d4f0', x1=0, x2=0), stroke='#58a0d8', stroke_width=2)
    p.line([oval(28, 46, 6), oval(43, 36, 4), oval(36, 24, 2.5)], '#ffffff', 2)
    yield 'block_blank', d

    d, p = picture(150, 150)
    for k in range(11):
        p.within(75, 75, d.rng.uniform(.7, 1), k * 33 + d.rng.uniform(-9, 9)).paper(polygon(*points('0,-36 -9,-56 2,-72 10,-52')), ICE, 0)
    yield 'shards', d


def build():
    for name, drawing in (*blocks(), ('beach', beach()), ('floe', floe()), ('wave', wave()), ('island', island())):
        drawing.write(f'art/summer/{name}')
