"""The Crooked Tower: a terrace above the evening clouds, where not one wall stands straight."""
from art.dungeons.floors import *
from art.places.parts import billow, clouds

STONE, FLOOR, ROOF, CLOTH = '#9c8cac', '#dccfcc', '#3f8f9c', '#3f5fb0'
IVY = [(('#4f8a5c', '#2f5f50'), ('#84b86c', '#3f7454', '#24483f')), (('#84b85c', '#4f9058'), ('#d0e888', '#68a458', '#357048'))]


def sky():
    d = air('#5c58b0', '#d890b4', '#ffd8a0')
    clouds(d, ((300, 230, 1.2), (1060, 150, .9), (1680, 280, 1.3)), '#ffe4d0', '#e8a8b8')
    return d


def turret(d, x, low, wide, tall, lean, stone=STONE, roof=ROOF):
    def p(*corners):
        return [at(x + u * wide + lean * v * v, low - v * tall) for u, v in corners]
    solid(d, smooth(p((-.5, 0), (-.44, .35), (-.46, .68), (.46, .68), (.44, .35), (.5, 0)), pull=.05), stone, 2.5, 0, True)
    d.add([leaf(*p((u, v), (u + .3, v)), 4) for u, v in ((-.4, .1), (0, .17), (-.3, .3), (.08, .4), (-.36, .58), (.05, .62))], darker(stone, .14), .7)
    for v in (.2, .46):
        spot, = p((-.04, v))
        d.add(arch(spot.real, spot.imag, wide * .24, wide * .4), '#ffe08a', stroke=darker(stone, .22), stroke_width=3)
    solid(d, smooth(p((-.68, .66), (-.26, .8), (.1, 1), (.28, .8), (.68, .66), (0, .645)), pull=.05), roof, 2.5, 0, True)
    tip, = p((.1, 1))
    d.add(polygon(tip, tip - 34j, tip + at(40, -24), tip + at(3, -14)), GOLD)


def far():
    d = strip(2, 620)
    for x, tall, lean in ((300, 400, 40), (1000, 300, -36), (1600, 440, -50)):
        turret(d, x, 560, 84, tall, lean, '#d0a8c0', '#9c90c0')
    for y, colour in ((540, '#f4c0c0'), (610, '#ffe8d8')):
        for x in range(0, WIDTH, 256):
            d.add(billow(d, x + y % 100, y, 190, d.rng.uniform(70, 120), 6, .6), colour)
    return d


def near():
    d = strip(3, 720)
    for x, wide, tall, lean in ((420, 230, 660, 60), (1440, 190, 560, -64)):
        turret(d, x, 700, wide, tall, lean)
    bunting(d, at(540, 300), at(1330, 360), 90, (CLOTH, GOLD, BONE, ROOF))
    for x in range(20, WIDTH, 128):
        lean = d.rng.uniform(-9, 9)
        solid(d, polygon(at(x, 590), at(x + lean, 506 + lean), at(x + 80 + lean, 506 - lean), at(x + 80, 590)), STONE, 3, 0)
    blocks(d, 570, 720, 128, 50, STONE, rough=4)
    solid(d, arch(430, 720, 170, 230, .3), lighter(STONE, .08), 3, 8)
    solid(d, arch(430, 720, 126, 204, .3), DARK_OAK, 3, 0)
    d.add([box(x, 560, x + 3, 718) for x in (398, 428, 458)], darker(DARK_OAK, .16))
    line(d, disc(462, 640, 11), GOLD, 4)
    for x in (830, 1130, 1800):
        banner(d, x, 566, 84, 136, CLOTH)
    for x, y, r in ((110, 590, 80), (640, 690, 70), (980, 560, 60), (1380, 660, 96), (1560, 580, 70), (1960, 690, 80)):
        d.cushion(x, y, r, r * .6, [0, 1], IVY, 24, .9, SHADE)
    d.group('lamps')
    for x in (310, 550):
        torch(d, x, 570, .9)
    return d


def owl_statue():
    d = prop(4)
    for top, half, low in ((-130, 56, -20), (-28, 80, 0), (-152, 76, -126)):
        solid(d, slab(d, -half, top, half, low), STONE)
    solid(d, shape('-52,-152 -72,-230 -60,-310 -66,-362 -30,-338 30,-338 66,-362 60,-310 72,-230 52,-152', .1), lighter(STONE, .06))
    for side in (-1, 1):
        solid(d, leaf(at(side * 56, -272), at(side * 50, -160), 44), STONE, 2.5, 3)
        solid(d, disc(side * 26, -298, 25), lighter(STONE, .16), 2.5, 0)
    d.add(disc(-26, -298, 12), '#ffd04c', stroke='#5c4870', stroke_width=3)
    line(d, [stroke('12,-298 26,-290 40,-298'), *(stroke(f'{x - 11},{y} {x},{y + 9} {x + 11},{y}') for x, y in ((-13, -240), (13, -240), (0, -212)))], '#5c4870', 4)
    d.add(shape('-9,-284 9,-284 0,-260'), GOLD)
    d.cushion(-50, -20, 50, 34, [0, 1], IVY, 18, .5)
    return stood(d, 200)


def bell():
    d = prop(5)
    for a, b in (('-104,-4', '-84,-300'), ('104,-4', '110,-316'), ('-120,-296', '140,-318')):
        solid(d, limb(points(f'{a} {b}'), [26, 24]), DARK_OAK, 2.5, 5)
    solid(d, disc(14, -140, 15), darker(BRASS, .1), 2, 0)
    solid(d, shape('-58,-146 -36,-190 -28,-260 12,-292 50,-262 60,-194 84,-154 14,-142', .1), GOLD, side=True)
    line(d, stroke('-40,-184 12,-178 64,-188'), darker(GOLD, .2), 4)
    d.cushion(104, -20, 48, 32, [0, 1], IVY, 18, .5)
    return stood(d, 280)


def broken_pillar():
    d = prop(6)
    solid(d, shape('-46,-26 -34,-200 -10,-176 12,-214 30,-180 56,-190 46,-26'), lighter(STONE, .06), side=True)
    line(d, [stroke(f'{x},-34 {x + 9},-166') for x in (-22, 2, 24)], darker(STONE, .1), 4)
    solid(d, slab(d, -64, -32, 64, 0), STONE)
    rock(d, 96, -18, 34, 22, STONE)
    d.cushion(-44, -26, 44, 32, [0, 1], IVY, 18, .5)
    return stood(d, 230)


def fire_bowl():
    return brazier(IRON, 7)


def ground():
    d = field()
    d.group('floor')
    paved(d, 0, 1280, 16, 14, FLOOR, .12, 6)
    for x in CENTRES:   # a sundial that has never been right
        medallion(d, x, 290, '#e8dcd4', '#8c9cc8', 12)
        d.add([limb([at(x, MIDDLE) + cmath.rect(r, i * math.tau / 12 + .2) for r in (160, 192)], [12, 12]) for i in range(12)], '#8c9cc8')
        d.add(star(x, MIDDLE, 120, 8, .5, .2), '#ecd090')
        d.add(disc(x, MIDDLE, 44), '#f8e8b8', stroke='#d9b468', stroke_width=5)
    d.cracks(18, 100, 1180, '#7d6890', .4)
    d.islands(((170, 220, 62), (760, 1080, 70), (620, 180, 50), (1500, 240, 66), (1780, 1060, 58), (300, 1040, 46), (1300, 1100, 50)), *IVY[1], SHADE)
    for top, low in ((80, 320), (960, 1200)):
        d.tufts(26, top, low, ('#84b85c', '#b4d078'), 26)
        d.pebbles(14, top, low, tones(STONE, .05), '#f0e4e8', '#5c4870')
    d.litter(36, 120, 1180, ('#b4d078', '#e8b04c'), '#5c4870')
    lit(d, '#fff0dc', '#5c4080', .34)
    return d


def verge_far():
    d = dais(STONE)
    d.islands([(x, d.rng.uniform(120, 300), 60) for x in range(100, WIDTH, 400)], *IVY[1], SHADE)
    return d


def verge_near():
    d = kerb(STONE)
    for y, colour in ((340, '#e8a8b8'), (420, '#f8ccc4'), (510, '#ffe8d8')):
        for x in range(0, WIDTH, 256):
            d.add(billow(d, x + y % 130, y + 50, 190, d.rng.uniform(80, 120), 6, .9), colour)
    return fade_out(d, '#ffe8d8')


def build():
    publish_place('tower', sky, far, near, ground, verge_far, verge_near, owl_statue, bell, broken_pillar, fire_bowl, light='#8a5848', shafts=.7)
