"""The oversized bedroom things that stand about in dreams. Each is drawn with its foot at 0,0 through a Stamp, so one function serves as a prop, in a strip and on a screen."""
import cmath
import math

from art.lib.scenery import Path, at, box, leaf, limb, points, polygon, smooth
from art.places.parts import billow

INK = '#241450'
# light, middle, dark
GOLD, CREAM, WOOD = ('#fff3b8', '#ffcb54', '#c9782a'), ('#ffffff', '#fbeedd', '#cdb0c4'), ('#e3ac84', '#a86c62', '#623c5c')
PLUM, TEAL, ROSE = ('#c79af0', '#8a5cc8', '#4f3290'), ('#9cecdc', '#48b4b4', '#256c88'), ('#ffc0cc', '#f07c9c', '#a8406f')
SKY, ICE, AMBER = ('#b4d8ff', '#6c9cec', '#3c54ac'), ('#ffffff', '#b4e6fa', '#6c98dc'), ('#ffdca0', '#ff9e52', '#c4523c')


def oval(x, y, rx, ry=None):
    ry, k = ry or rx, .5523
    corners = [at(rx, 0), at(0, ry), at(-rx, 0), at(0, -ry), at(rx, 0)]
    return Path([('M', corners[0]), *(('C', a + b * k, b + a * k, b) for a, b in zip(corners, corners[1:])), ('Z',)]).moved(x, y)


def star(x, y, r, tips=5, waist=.46, turn=0.):
    return polygon(*[at(x, y) + cmath.rect(r * (waist if i % 2 else 1), turn + i * math.pi / tips - math.pi / 2) for i in range(2 * tips)])


def curve(text, pull=1 / 6):
    return smooth(points(text), pull=pull)


def stroke(text):
    return smooth(points(text), closed=False)


def slab(left, top, right, bottom, r=8):
    """A box with round corners."""
    corners, path = [at(left, top), at(right, top), at(right, bottom), at(left, bottom)], Path()
    for i, c in enumerate(corners):
        a, b = (c + (other - c) / abs(other - c) * r for other in (corners[i - 1], corners[(i + 1) % 4]))
        path += [('L' if i else 'M', a), ('C', (a + c) / 2, (b + c) / 2, b)]
    return Path([*path, ('Z',)])


class Stamp:
    """Draws into a drawing at a place, size and angle."""

    def __init__(self, d, x=0, y=0, size=1., turn=0.):
        self.d, self.origin, self.factor = d, at(x, y), cmath.rect(size, math.radians(turn))

    def within(self, x, y, size=1., turn=0.):
        p = self.origin + at(x, y) * self.factor
        return Stamp(self.d, p.real, p.imag, abs(self.factor) * size, math.degrees(cmath.phase(self.factor)) + turn)

    def placed(self, shape):
        return shape.each(lambda p: self.origin + p * self.factor) if isinstance(shape, Path) else [self.placed(s) for s in shape]

    def paper(self, shape, tones, drop=7):
        size = abs(self.factor)
        self.d.sheet(self.placed(shape), self.d.fade(*tones, x1=.1, x2=.85), self.d.fade(tones[0], tones[2], tones[2], x1=.1, x2=.9),
                     round(3 * size, 1), INK if drop else None, drop * size, .26)

    def flat(self, shape, fill, opacity=1):
        self.d.add(self.placed(shape), fill, opacity)

    def line(self, shape, colour, width, opacity=1, **more):
        self.d.add(self.placed(shape), 'none', opacity, stroke=colour, stroke_width=round(width * abs(self.factor), 1), stroke_linecap='round', stroke_linejoin='round', **more)

    def halo(self, x, y, r, colour, strength=.7):
        self.flat(oval(x, y, r), self.d.glow((0, colour, strength), (.45, colour, strength * .4), (1, colour, 0)))

    def asleep(self, x, y, size=1., colour='#6a3a58'):
        """A sleeping face."""
        face = self.within(x, y, size)
        face.flat([oval(-30, 12, 10, 6), oval(30, 12, 10, 6)], '#ff8fa0', .55)
        face.line([stroke('-30,-4 -20,3 -10,-4'), stroke('10,-4 20,3 30,-4'), stroke('-6,17 0,21 6,17')], colour, 4)

    def puff(self, x, y, wide, tones=('#ffffff', '#f1e2fa', '#b9a0e0')):
        self.paper(billow(self.d, x, y - wide * .07, wide, wide * .3, 6, .3), tones, 0)


def flame(p, x, y, size=1.):
    f = p.within(x, y, size)
    f.halo(0, -40, 120, '#ffc060')
    f.flat(curve('0,0 -24,-20 -18,-54 2,-100 12,-62 26,-28'), p.d.fade('#ffd66a', '#ff8a3c'))
    f.flat(curve('0,-2 -11,-16 -6,-36 2,-56 12,-20'), '#fffbe0')


def candle(p, tones=CREAM):
    p.line(oval(122, -52, 30), GOLD[2], 15)
    p.line(oval(120, -54, 30), GOLD[1], 8)
    p.paper(curve('-120,-36 0,-46 120,-36 84,-6 0,2 -84,-6'), GOLD)
    p.paper(slab(-54, -380, 54, -30, 14), tones)
    p.flat([curve(f'-53,{y} 0,{y - 18} 53,{y - 44} 53,{y - 22} 0,{y + 4} -53,{y + 22}', .08) for y in (-80, -150)], ROSE[1], .6)
    p.paper(curve('-60,-376 0,-392 60,-378 62,-310 46,-300 38,-342 22,-330 6,-346 -12,-322 -26,-344 -42,-286 -60,-296'), CREAM, 5)
    p.asleep(0, -246, 1.05)
    p.paper(slab(-66, -62, 66, -28, 12), GOLD, 4)
    p.line(stroke('0,-386 2,-404'), INK, 5)
    flame(p, 2, -398, 1.2)


def books(p):
    y = 0
    for wide, tall, shift, tones in ((170, 62, 0, PLUM), (146, 54, 14, TEAL), (156, 58, -10, ROSE), (122, 48, 8, SKY)):
        b = p.within(shift, y)
        b.paper(slab(-wide, -tall, wide, 0, 14), tones)
        b.flat(slab(-wide * .2, -tall + 10, wide - 4, -10, 6), '#fff4dc')
        b.line([stroke(f'{-wide * .12},{k} {wide - 14},{k}') for k in range(-tall + 18, -12, 9)], '#d9b8a0', 2)
        b.flat([box(-wide + 20, -tall + 2, -wide + 30, -2), star(-wide * .52, -tall / 2, 15)], GOLD[1])
        y -= tall
    teacup(p.within(6, y, .62))


def teacup(p):
    p.line([stroke(f'{x},-160 {x - 16},-196 {x + 12},-232 {x - 6},-274') for x in (-34, 8, 46)], '#ffffff', 9, .5)
    p.line(oval(104, -88, 34), CREAM[2], 20)
    p.line(oval(102, -90, 34), CREAM[0], 12)
    p.paper(curve('-140,-22 0,-30 140,-22 80,0 -80,0'), CREAM)
    p.paper(curve('-100,-144 100,-144 88,-66 44,-18 -44,-18 -88,-66', .12), CREAM)
    p.paper(oval(0, -144, 102, 17), ('#c9783c', '#f0a458', '#ffe0a0'), 0)
    p.flat([star(x, y, 15) for x, y in ((-52, -92), (0, -66), (52, -92))], AMBER[1])


def teapot(p):
    p.line(oval(158, -150, 62, 74), TEAL[2], 30)
    p.line(oval(155, -153, 62, 74), TEAL[1], 18)
    p.paper(limb(points('-120,-90 -196,-140 -214,-220 -250,-250'), [76, 54, 36, 30]), TEAL)
    p.paper(curve('-96,0 -162,-80 -152,-200 -76,-268 76,-268 152,-200 162,-80 96,0'), TEAL)
    p.paper(curve('-104,-258 -66,-310 0,-330 66,-310 104,-258 0,-246'), ROSE)
    p.paper(oval(0, -342, 20), GOLD)
    p.paper(curve('-40,-2 -42,-90 0,-126 42,-90 40,-2', .12), WOOD, 4)
    p.flat(oval(24, -56, 5), GOLD[1])
    for x, y in ((-92, -158), (92, -158), (0, -192)):
        p.halo(x, y, 64, '#ffd080')
        p.paper(oval(x, y, 27), GOLD, 3)
        p.line([stroke(f'{x - 26},{y} {x + 26},{y}'), stroke(f'{x},{y - 26} {x},{y + 26}')], WOOD[2], 4)
    for x, y, r in ((-266, -280, 34), (-250, -340, 50), (-200, -410, 66)):
        p.puff(x, y, r)


def snow_globe(p):
    p.halo(0, -220, 230, '#bfefff', .5)
    p.flat(oval(0, -220, 160), p.d.glow((0, '#4a6ad0', .85), (.75, '#7fb8f0', .8), (1, '#e4f8ff', .95)))
    p.paper(curve('-138,-140 -70,-166 20,-150 90,-170 140,-146 84,-84 0,-62 -84,-84'), ICE, 0)
    p.paper(box(-62, -226, 26, -150), WOOD, 0)
    p.paper(polygon(*points('-80,-220 -18,-290 44,-220')), ICE, 4)
    p.flat([slab(-48, -204, -24, -180, 4), slab(-8, -196, 14, -152, 6)], GOLD[1])
    for k in range(3):
        p.paper(polygon(at(48 + k * 7, -166 - k * 30), at(84, -222 - k * 26), at(120 - k * 7, -166 - k * 30)), TEAL, 3)
    p.flat([oval(q.real, q.imag, 5) for q in points('-110,-240 -80,-300 -20,-340 40,-316 100,-290 126,-226 -120,-190 20,-280')], '#ffffff')
    p.line(oval(0, -220, 160), '#f4fdff', 5)
    p.line(stroke('-128,-262 -100,-314 -50,-346'), '#ffffff', 12, .7)
    p.paper(curve('-112,-96 112,-96 142,0 -142,0', .05), PLUM)
    p.flat([star(x, -46, 17) for x in (-70, 0, 70)], GOLD[1])


def pillows(p, colours=(SKY, CREAM, ROSE)):
    for (x, y, size, turn), tones in zip(((0, 0, 1, 0), (12, -84, .88, 4), (-8, -160, .72, -6)), colours):
        c = p.within(x, y, size, turn)
        c.paper(curve('-176,-104 -90,-102 0,-110 90,-102 176,-104 160,-52 176,0 90,-4 0,4 -90,-4 -176,0 -160,-52', .13), tones)
        c.line([stroke(f'{k},-100 {k * 1.08},-52 {k},-6') for k in range(-120, 121, 48)], '#ffffff', 11, .35)
        c.paper(oval(0, -52, 9), GOLD, 2)
    p.paper(star(-6, -276, 56, waist=.56, turn=.2), GOLD)
    p.asleep(-6, -276, .56)


def ice_lolly(p, tones=ICE):
    p.paper(slab(-19, -170, 19, 0, 16), ('#ffe9c8', '#e8b888', '#a87868'))
    p.paper(slab(-92, -480, 92, -140, 64), tones)
    p.flat([slab(x - 11, -410, x + 11, -200, 11) for x in (-34, 34)], tones[2], .3)
    p.paper(curve('-92,-410 -70,-468 0,-490 70,-468 94,-410 84,-366 60,-390 30,-356 4,-392 -30,-372 -56,-396 -80,-350'), ('#ffffff', '#f4f8ff', '#b8c8f0'), 6)
    for q, colour in zip(points('-50,-440 -14,-462 26,-444 58,-426 -8,-424 -66,-410'), (ROSE[1], GOLD[1], PLUM[1]) * 2):
        p.flat(leaf(q, q + cmath.rect(20, q.real), 9), colour)
    p.line(stroke('-72,-330 -72,-220'), '#ffffff', 8, .7)
    p.puff(0, 0, 96)


def umbrella(p, tones=ROSE):
    p.line(stroke('0,-340 0,-60 -4,-22 -32,-6 -56,-30'), WOOD[2], 17)
    p.line(stroke('-2,-340 -2,-60 -6,-24 -32,-9 -56,-30'), WOOD[0], 8)
    p.flat([leaf(at(x, y), at(x, y + 34), 12) for x, y in ((-150, -270), (-96, -210), (-52, -280), (60, -240), (112, -180), (156, -262), (-130, -140), (70, -130))], SKY[0])
    p.paper(slab(-7, -512, 7, -460, 6), GOLD)
    ribs, top = (-200, -126, -44, 44, 126, 200), at(0, -480)
    for i, (a, b) in enumerate(zip(ribs, ribs[1:])):
        p.paper(Path([('M', top), ('C', at(a * .6, -476), at(a * .96, -410), at(a, -316)), ('C', at(a + 16, -346), at(b - 16, -346), at(b, -316)),
                      ('C', at(b * .96, -410), at(b * .6, -476), top), ('Z',)]), CREAM if i % 2 else tones, 0)
    p.puff(6, 0, 96)


def bolt(x, y, size):
    return polygon(*[at(x, y) + q * size for q in points('8,-50 -24,6 -3,6 -10,50 24,-12 3,-12')])


def storm_jar(p):
    p.halo(0, -130, 190, '#ffe98a', .6)
    p.flat(slab(-104, -250, 104, 0, 50), p.d.glow((0, '#8a6ae0', .95), (.7, '#4a3a9c', .92), (1, '#bcc8ff', .95), r=.66))
    p.paper(bolt(0, -84, 1.4), GOLD, 0)
    p.puff(0, -150, 72, ('#e6e2ff', '#a8a4dc', '#6c68b0'))
    p.line(slab(-104, -250, 104, 0, 50), '#e8eeff', 5)
    p.line(stroke('-82,-190 -82,-70'), '#ffffff', 10, .6)
    p.paper(slab(-58, -312, 58, -256, 10), WOOD)
    p.paper(slab(-76, -270, 76, -244, 12), ICE, 4)


def door(p, tones=PLUM):
    """It stands by itself and opens on the morning."""
    p.halo(0, -210, 260, '#ffe9a8', .55)
    p.paper(slab(-112, -420, 112, -30, 26), WOOD)
    p.flat(slab(-88, -396, 88, -34, 14), p.d.fade('#8fd4ff', '#fff6d0', '#ffd890', x1=0, x2=0))
    p.flat(oval(30, -160, 44), '#ffffff', .9)
    p.flat(curve('-88,-110 -20,-140 40,-112 88,-130 88,-34 -88,-34', .08), '#8fd070')
    p.paper(polygon(*points('-90,-398 -170,-430 -170,-4 -90,-32')), tones)
    p.flat([polygon(*points('-104,-372 -156,-392 -156,-250 -104,-246')), polygon(*points('-104,-190 -156,-186 -156,-44 -104,-62'))], tones[2], .4)
    p.paper(oval(-158, -218, 9), GOLD, 2)
    p.paper(slab(-124, -36, 124, -8, 8), CREAM)
    p.puff(70, 4, 90)
    p.puff(-100, 6, 70)


def alarm_clock(p):
    for side in (-1, 1):
        p.paper(limb([at(side * 50, -50), at(side * 84, 0)], [24, 16]), GOLD)
        p.within(side * 74, -224, 1, side * 34).paper(curve('-50,10 -36,-28 0,-42 36,-28 50,10 0,14'), GOLD)
    p.paper(oval(0, -130, 108), ROSE)
    p.paper(oval(0, -130, 84), CREAM, 0)
    p.flat([oval(68 * math.cos(i * math.pi / 6), -130 + 68 * math.sin(i * math.pi / 6), 5) for i in range(12)], PLUM[1])
    p.line(polygon(*points('0,-184 0,-130 36,-108 0,-130')), INK, 10)
    p.flat(oval(0, -130, 10), GOLD[2])


def star_lamp(p):
    p.line(stroke('0,0 -6,-160 4,-320 60,-380 110,-350'), WOOD[2], 16)
    p.line(stroke('-3,0 -9,-160 1,-321 59,-384 108,-353'), WOOD[0], 6)
    p.line(stroke('108,-350 108,-306'), CREAM[1], 3)
    p.halo(108, -262, 140, '#ffe08a')
    p.paper(star(108, -262, 58, waist=.55), GOLD, 0)
    p.asleep(108, -262, .55)
    p.puff(0, 2, 70)


def sheep(p):
    p.line([stroke(t) for t in ('-40,-40 -70,-8', '-24,-36 -48,0', '34,-40 66,-14', '20,-36 48,-2')], '#5a4080', 11)
    p.paper(billow(p.d, 0, -48, 70, 58, 8, .5), CREAM)
    p.paper(leaf(at(62, -100), at(30, -84), 20), PLUM, 0)
    p.paper(oval(78, -86, 29, 24), ('#a48ad0', '#7a5cae', '#4f3290'), 4)
    p.line(stroke('76,-90 83,-85 90,-90'), '#ffffff', 3.5)
    p.puff(70, -102, 20)


def moon(p, cap=ROSE):
    p.halo(0, 0, 240, '#fff2c0', .55)
    p.paper(Path([('M', at(10, -110)), ('C', at(-140, -100), at(-130, 120), at(16, 112)), ('C', at(60, 108), at(92, 84), at(108, 52)),
                  ('C', at(10, 92), at(-50, -30), at(10, -110)), ('Z',)]), ('#fffdf0', '#ffeaa8', '#f0b868'), 0)
    p.within(-44, 28, .72, 18).asleep(0, 0)
    p.paper(curve('-72,-70 -40,-130 30,-156 92,-112 34,-122 14,-92'), cap, 4)
    p.paper(limb(points('-76,-66 -30,-76 14,-96'), [22, 24, 20]), CREAM, 3)
    p.paper(oval(98, -104, 16), CREAM, 2)


def kite(p, tones=TEAL):
    p.line(stroke('0,0 -20,50 14,100 -16,160 -50,200'), '#ffffff', 3, .8)
    p.flat([polygon(at(x - 16, y - 9), at(x + 16, y + 9), at(x + 16, y - 9), at(x - 16, y + 9)) for x, y in ((-20, 50), (14, 100), (-16, 160))], GOLD[1])
    p.paper(polygon(*points('0,0 -56,-100 0,-150 56,-100')), tones, 0)
    p.flat([polygon(*points('0,-100 -56,-100 0,-150')), polygon(*points('0,-100 56,-100 0,0'))], '#ffffff', .6)


def balloon(p, tones=AMBER):
    """A paper lantern that rises."""
    p.halo(0, -40, 110, '#ffc060')
    p.paper(curve('-24,0 -42,-54 -30,-92 0,-102 30,-92 42,-54 24,0', .14), tones[::-1], 0)
    p.flat(oval(0, -6, 20, 7), '#fffbe0')


def flake(p, colour='#ffffff', opacity=.9):
    for k in range(6):
        p.within(0, 0, 1, k * 60).line([stroke('0,0 0,-60'), stroke('0,-30 16,-46'), stroke('0,-30 -16,-46')], colour, 6, opacity)
