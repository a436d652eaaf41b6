"""The three dreams: a quilt by candlelight, a frozen chessboard under the northern lights, and a keyboard on a thundercloud. Also their pictures for screens."""
import math
from dataclasses import dataclass

from art.events.things import *
from art.lib.scenery import Drawing, at, box, limb, polygon, smooth
from art.places.ground import far_verge, field, near_edges, near_verge
from art.places.parts import billow, lamplight, publish, shadow, sunlight

WIDTH = 2048


@dataclass
class Dream:
    name: str
    air: tuple       # from the zenith to the horizon
    clouds: tuple    # from the field outward: light to dark
    accent: tuple
    flyer: object    # what drifts in the sky
    landmarks: tuple
    floor: object


def twinkles(d, count, left, top, right, low, size=9, colour='#fff6d8', opacity=.9):
    spots = [(d.rng.uniform(left, right), d.rng.uniform(top, low), d.rng.uniform(.35, 1)) for _ in range(count)]
    d.add([star(x, y, size * s, 4, .32) for x, y, s in spots], colour, opacity)


def diamonds(d, columns, tall):
    """The cells of a diagonal grid over the field: column, row, centre and corners."""
    wide = WIDTH / columns
    for j in range(int(d.height / tall * 2) + 2):
        for i in range(columns):
            c = at((i + j % 2 / 2) * wide, j * tall / 2)
            yield i, j, c, [c + q for q in (at(0, -tall / 2), at(wide / 2, 0), at(0, tall / 2), at(-wide / 2, 0))]


def quilt(d):
    d.add(box(0, 0, WIDTH, d.height), '#e9b49c')
    cloths, seams, motifs, shine = {}, [], [], []
    for i, j, c, corners in diamonds(d, 10, 190):
        cloths.setdefault(d.rng.choice((('#fbdcb4', '#f9e6c8'), ('#f3c0a4', '#e9bfc4', '#f6cd9c', '#dfc0d4'))[j % 2]), []).append(smooth([c + (q - c) * .97 for q in corners], pull=.03))
        seams.append(polygon(*[c + (q - c) * .82 for q in corners]))
        shine.append(oval(c.real - 12, c.imag - 14, 44, 34))
        motifs += [star(c.real, c.imag, 20, turn=d.rng.random())] if j % 2 and (i + j // 2) % 2 else [oval(c.real + x, c.imag + y, 5) for x, y in ((-16, 0), (16, 0), (0, 15), (0, -15))] if j % 2 else []
    for colour, patches in cloths.items():
        d.add(patches, colour)
    d.add(shine, '#fffaf0', .14)
    d.add(seams, 'none', .55, stroke='#c98880', stroke_width=3, stroke_dasharray='11 9', stroke_linecap='round')
    d.add(motifs, '#fff6e0', .85)


def chessboard(d):
    d.add(box(0, 0, WIDTH, d.height), '#dff3fb')
    cells = list(diamonds(d, 8, 220))
    d.add([polygon(*corners) for _, j, _, corners in cells if j % 2], '#b3d6f3', stroke='#ffffff', stroke_width=3)
    d.add([limb([c + at(-44 + k, 16 + k), c + at(16 + k, -36 + k)], [w, w * .5]) for _, j, c, _ in cells if not j % 2 for k, w in ((0, 13), (20, 6))], '#ffffff', .6)
    for i, j, c, _ in cells:
        if j % 2 and (i + j // 2) % 3 == 0:
            flake(Stamp(d, c.real, c.imag, .7, i * 17), opacity=.7)
        elif j % 2 and (i + j // 2) % 3 == 1:   # a constellation under the ice
            spots = [c + at(k * 30 - 45, d.rng.uniform(-28, 28)) for k in range(4)]
            d.add(smooth(spots, closed=False, pull=0), 'none', .7, stroke='#ffffff', stroke_width=2)
            d.add([star(q.real, q.imag, 10, 4, .35) for q in spots], '#fffbe0')


def keyboard(d):
    d.add(box(0, 0, WIDTH, d.height), '#c3c2ec')
    for y in range(120, int(d.height), 130):
        d.add(d.surf(d.wave(y, (2, 18), (3, 12)), 170, 30, y + 220), d.down(y - 30, y + 150, '#e2e0f8', '#bdbbe9'), stroke='#f4f2ff', stroke_width=3)
    keys = 28
    wide = WIDTH / keys

    def road(x):
        return d.height / 2 + 64 * math.sin(x / WIDTH * 4 * math.pi)

    def key(a, b, top, low):
        return smooth([at(a, road(a) + top), at(b, road(b) + top), at(b, road(b) + low), at(a, road(a) + low)], pull=.012)
    d.add([key(i * wide, i * wide + wide, -140, 170) for i in range(keys)], '#8f88cc', .7)
    d.add([key(i * wide + 3, i * wide + wide - 3, -150, 150) for i in range(keys)], '#fbf6f2')
    d.add([key(i * wide - 19, i * wide + 19, -152, 10) for i in range(keys) if i % 7 not in (0, 3)], '#a79cdc')
    d.add([key(i * wide - 12, i * wide - 4, -142, -6) for i in range(keys) if i % 7 not in (0, 3)], '#d5cef4')
    for q in d.spots(9, 340, 400) + d.spots(9, 880, 930):
        note = Stamp(d, q.real, q.imag, .9, d.rng.uniform(-20, 20))
        note.flat([oval(0, 0, 14, 10), box(9, -46, 14, 0), leaf(at(11, -46), at(34, -22), 12)], '#8f84d4', .7)


DREAMS = (
    Dream('fire', ('#2c1458', '#7a2c7c', '#e0607c', '#ffbc7c'), ('#ffe4cc', '#f7b4a8', '#d47c9c', '#94488c', '#542c74'), AMBER, balloon, (candle, teapot, books), quilt),
    Dream('ice', ('#0e1650', '#1f3c90', '#4a8cd0', '#b0ecf0'), ('#ffffff', '#c8e4fa', '#8cb4ec', '#5674c8', '#2c3c8c'), SKY, flake, (snow_globe, ice_lolly, pillows), chessboard),
    Dream('storm', ('#150f3c', '#33287c', '#6654b4', '#c0a8e8'), ('#d8d2f6', '#a59ce0', '#766cc0', '#4c4298', '#2a2268'), TEAL, kite, (umbrella, storm_jar, door), keyboard),
)


def weather(d, dream, width, height):
    """Stars, and the dream's own sign in the sky."""
    twinkles(d, int(width * height / 7000), 0, 24, width, height * .8)
    if dream.name == 'ice':
        for colour, middle, phase in (('#7dffc8', .42, 0), ('#e0a0ff', .6, 2)):
            def hem(x):
                return height * (middle + .1 * math.sin(x / width * 4 * math.pi + phase))
            d.add(polygon(*[at(x, hem(x)) for x in range(0, width + 1, 16)], *[at(x, hem(x) - height * .34) for x in range(width, -1, -16)]),
                  d.fade((0, colour, 0), (.3, colour, .06), (.8, colour, .5), (1, colour, .6), x1=0, x2=0))
    if dream.name == 'storm':
        for x in range(int(width * .2), width, 420):
            p = Stamp(d, x, height * d.rng.uniform(.3, .45), height / 640)
            p.halo(0, 80, 190, '#ffe98a', .4)
            p.paper(bolt(0, 80, 1.9), GOLD, 0)
            p.puff(0, 20, 130, dream.clouds[1:4])


def bank(d, y, size, light, dark, width):
    """A row of heaped clouds with all below it filled."""
    d.add(box(0, y, width, d.height + 10), dark)
    count = max(2, round(width / size / 1.3))
    for i in range(count + (not d.wrap)):
        d.add(billow(d, (i + d.rng.uniform(-.2, .2)) * width / count, y + 14, size, size * d.rng.uniform(.36, .56), 7, .05), d.fade(light, dark, x1=0, x2=0))


def sky(dream):
    d = Drawing(5, WIDTH, 640, wrap=True)
    d.group('air')
    d.add(box(0, 0, WIDTH, 640), d.fade(*dream.air, x1=0, x2=0))
    weather(d, dream, WIDTH, 640)
    for x in (760, 1780):
        moon(Stamp(d, x, 250, .7), dream.accent)
    return d


def far(dream):
    d = Drawing(7, WIDTH, 620, wrap=True)
    d.group('islands')
    for i, x in enumerate(range(170, WIDTH, 410)):
        p = Stamp(d, x, 330 + 60 * (i % 2), .3)
        p.paper(curve('-210,0 210,0 150,90 60,130 10,240 -60,140 -160,80', .1), dream.clouds[1:4], 0)
        dream.landmarks[i % 3](p)
        p.puff(-170, 30, 110, dream.clouds[:3])
        dream.flyer(Stamp(d, x + 200, 260 + 70 * (i % 3), .4, i * 7 - 12))
    bank(d, 520, 150, dream.clouds[1], dream.clouds[2], WIDTH)
    return d


def near(dream):
    d = Drawing(9, WIDTH, 720, wrap=True)
    d.group('stairs')   # they lead nowhere
    for x in (260, 1290):
        for k in range(7):
            Stamp(d, x + k * 44, 560 - k * 36, .5, k * 2 - 6).paper(slab(-60, -22, 60, 8, 10), CREAM if k % 2 else dream.accent, 0)
        sheep(Stamp(d, x + 340, 320, .55, -14))
    for x, y in ((90, 420), (860, 380), (1060, 460), (1850, 400)):
        dream.flyer(Stamp(d, x, y, .62, x % 30 - 15))
    d.group('clouds')
    bank(d, 610, 150, dream.clouds[2], dream.clouds[3], WIDTH)
    bank(d, 672, 110, dream.clouds[2], dream.clouds[3], WIDTH)
    return d


def cloud_edge(d, edge, side, light, dark, start, end):
    d.terrace(edge, side, d.down(start, end, *((dark, light) if side == 'far' else (light, dark))), light, INK, 'surf', 130, 36, 18, .2)


def ground(dream):
    d, c = field(), dream.clouds
    d.group('floor')
    dream.floor(d)
    d.group('clouds')
    cloud_edge(d, d.wave(270, (1, 20), (3, 26), (5, 12)), 'far', c[0], c[1], 110, 320)
    cloud_edge(d, d.wave(140, (2, 20), (4, 16)), 'far', c[0], c[1], 20, 190)
    cloud_edge(d, d.wave(1010, (2, 26), (3, 22), (5, 10)), 'near', c[0], c[1], 970, 1160)
    cloud_edge(d, d.wave(1130, (1, 16), (4, 18)), 'near', c[0], c[1], 1090, 1260)
    twinkles(d, 40, 0, 90, WIDTH, 230, 15)
    twinkles(d, 40, 0, 1050, WIDTH, 1220, 15)
    return d


def verge_far(dream):
    d, c = far_verge(), dream.clouds
    d.group('clouds')
    for y, light, dark in ((440, c[1], c[2]), (290, c[1], c[2]), (130, c[2], c[3])):
        cloud_edge(d, d.wave(y, (1, 14), (2, 18), (5, 10)), 'far', light, dark, y - 170, y + 60)
    twinkles(d, 70, 0, 20, WIDTH, 410, 14)
    return d


def verge_near(dream):
    d, c = near_verge(), dream.clouds
    d.group('clouds')
    for k, edge in enumerate(near_edges(d)):
        cloud_edge(d, edge, 'near', c[k + 1], c[k + 2], k * 170, k * 170 + 230)
    twinkles(d, 70, 0, 110, WIDTH, 520, 14)
    return d


def prop(thing, *more, ground_width=200):
    d = Drawing(11, digits=1)
    d.group('thing')
    thing(Stamp(d), *more)
    d.stand(0, 14, ground_width)
    return d


def fallen_star(p):
    p.halo(0, -24, 46, '#fff0a8', .6)
    p.paper(star(0, -22, 28, waist=.52, turn=.25), GOLD, 0)


def cloudlet(p, dream):
    p.puff(0, 0, 150, dream.clouds[1:4])


def scene(dream):
    d, c = Drawing(13, 672, 400, digits=1), dream.clouds
    d.group('sky')
    d.add(box(0, 0, 672, 400), d.fade(*dream.air, x1=0, x2=0))
    weather(d, dream, 672, 400)
    moon(Stamp(d, 566, 140, .44), dream.accent)
    sheep(Stamp(d, 440, 124, .36, -12))
    dream.flyer(Stamp(d, 210, 200, .36, -10))
    d.group('clouds')
    bank(d, 290, 100, c[2], c[3], 672)
    dream.landmarks[0](Stamp(d, 78, 334, .3))
    dream.landmarks[1](Stamp(d, 586, 338, .32))
    dream.landmarks[2](Stamp(d, 472, 322, .24))
    dream.landmarks[2](Stamp(d, 178, 320, .18))
    bank(d, 344, 70, c[1], c[2], 672)
    d.add(billow(d, 330, 376, 170, 52, 9, .7), d.fade(c[0], c[1], x1=0, x2=0))
    return d


def picture(width, height, slices=''):
    d = Drawing(17, width, height, digits=1)
    d.extra = f' data-slice="{slices}"' if slices else ''
    d.group('picture')
    return d, Stamp(d)


def tree(p):
    p.paper(curve('-34,0 -16,-50 -20,-110 -56,-160 0,-130 56,-164 20,-110 16,-50 38,0'), WOOD)
    for x, y, wide, tones in ((-60, -130, 62, PLUM), (60, -134, 62, PLUM), (0, -176, 82, ('#ffd0f0', '#d890e4', '#8a5cc8'))):
        p.paper(billow(p.d, x, y, wide, wide * .72, 7, .5), tones)
    for x, y, r in ((-74, -140, 19), (4, -204, 23), (70, -146, 19), (-10, -150, 14)):
        p.paper(star(x, y, r, waist=.52), GOLD, 3)


def screens():
    d, p = picture(662, 834)
    d.add(box(0, 0, 662, 834), d.fade('#1c1250', '#46288c', '#9a58b4', x1=0, x2=0))
    twinkles(d, 110, 0, 0, 662, 834)
    moon(p.within(580, 110, .36))
    for side in (-1, 1):
        for y in range(140, 900, 190):
            p.paper(limb([at(331, y + 120), at(331 + side * 130, y + 40 + side * 40), at(331 + side * 290, y + side * 40)], [44, 24, 8]), ('#6c4a9c', '#4a2f80', '#33206a'), 0)
            d.add(billow(d, 331 + side * 300, y + 20 + side * 40, 84, 50, 7, .5), d.fade('#7c54bc', '#4f3290'), .8)
    p.paper(limb(points('331,-20 318,200 342,420 322,640 334,860'), [70, 80, 92, 104, 130]), ('#7c58a8', '#53368a', '#33206a'), 0)
    d.add([leaf(at(x, y), at(x + 4, y + 110), 6) for x, y in ((312, 40), (334, 210), (322, 380), (350, 500), (306, 660))], '#2a1860', .5)
    yield 'tree_sky', d

    d, p = picture(256, 256)
    tree(p.within(128, 250, 1))
    yield 'tree_icon', d

    d, p = picture(256, 280)
    alarm_clock(p.within(128, 274, 1))
    yield 'alarm_clock', d

    d, p = picture(250, 150)
    for x, y, wide, tones in ((70, 96, 56, PLUM), (180, 96, 56, PLUM), (125, 116, 70, ('#ffd0f0', '#d890e4', '#8a5cc8'))):
        p.paper(billow(d, x, y, wide, wide * .6, 6, .4), tones, 0)
    yield 'leaves', d

    d, p = picture(148, 148)
    d.add(oval(76, 79, 68), INK, .35)
    p.paper(oval(74, 74, 67), GOLD, 0)
    d.add(oval(74, 74, 58), d.glow('#8f70dc', '#3c2884', y=.4, r=.62), stroke='#8a4c28', stroke_width=2)
    p.line(stroke('28,60 40,38 62,26'), '#ffffff', 5, .4)
    yield 'node', d

    d, p = picture(148, 148)
    d.add(oval(74, 74, 68), '#1c1250', .42)
    yield 'node_veil', d

    d, p = picture(96, 96, '28,28,28,28')
    p.line(slab(5, 5, 91, 91, 16), '#1b1648', 10)
    p.line(slab(5, 5, 91, 91, 16), '#e2b866', 4)
    yield 'frame', d

    d, p = picture(128, 128, '30,30,30,30')
    d.add(slab(2, 2, 126, 126, 22), d.fade('#5a44a8', '#392a80', x1=0, x2=0), stroke=d.fade('#a890e8', '#241a5c', x1=0, x2=0), stroke_width=3)
    yield 'plate', d

    d, p = picture(180, 120)
    d.add(slab(1.5, 3, 178.5, 150, 24), d.fade('#6446b0', '#2c1c66', x1=0, x2=0), stroke='#a488e4', stroke_width=3)
    d.add([star(x, y, r, 4, .32) for x, y, r in ((24, 28, 8), (40, 58, 5), (150, 50, 7), (138, 22, 4))], '#ffe9b0', .8)
    yield 'tab', d

    d, p = picture(720, 132)
    for y, opacity in ((116, .4), (104, .8)):
        lobes = [('C', at(x + 6, y + 20), at(x + 54, y + 20), at(x + 60, y)) for x in range(-30 if y > 110 else 0, 720, 60)]
        d.add(Path([('M', at(-30, 0)), ('L', lobes[0][3] - 60), *lobes, ('L', at(750, 0)), ('Z',)]), d.fade('#24144e', '#5a38a0', x1=0, x2=0), opacity)
    twinkles(d, 22, 0, 4, 720, 104, 6, opacity=.5)
    yield 'cloud_bar', d


def build():
    for dream in DREAMS:
        publish(f'dream_{dream.name}', sky=sky(dream), far=far(dream), near=near(dream), ground=ground(dream), verge_far=verge_far(dream),
                verge_near=verge_near(dream), cloud=prop(cloudlet, dream),
                light=sunlight(dream.air[::-1], dream.clouds[:3], .4), shadow=shadow(dream.clouds[4]), lamplight=lamplight('#ffe9b0', '#ffd6a0', '#ffc8a0'),
                **{thing.__name__: prop(thing) for thing in dream.landmarks})
        scene(dream).write(f'art/dream/scene_{dream.name}')
    publish('dream_fire', teacup=prop(teacup), star_lamp=prop(star_lamp, ground_width=90), sheep=prop(sheep, ground_width=130),
            alarm_clock=prop(alarm_clock), fallen_star=prop(fallen_star, ground_width=0))
    for name, drawing in screens():
        drawing.write(f'art/dream/{name}')
