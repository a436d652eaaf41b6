"""The story's places, which borrow the forest's distance, and the props of its cut scenes."""
import math

from art.lib.scenery import Drawing, at, box, flower, leaf, limb, points, smooth
from art.places.forest import DEEP, FALLEN, SAND
from art.places.ground import below, field
from art.places.parts import grass, lamp, publish

# light, dark, rim
WOOD, DARK_WOOD = ('#d9a468', '#9c6440', '#5f3a2c'), ('#8f5f44', '#5f3a34', '#3d2430')
PLASTER, STONE = ('#fff4d8', '#ecc99a', '#b08a62'), ('#d5d2c4', '#94969c', '#5f6478')
MOONSTONE, LINEN = ('#a9b8ec', '#56609f', '#2c3270'), ('#fffdf4', '#ecd6c0', '#a8846c')
RED, TEAL, BLUE = ('#f58a5c', '#c9443c', '#7a2434'), ('#6fc8b4', '#2f8484', '#1d4f5c'), ('#6f8fe0', '#3a48a0', '#232a68')
PLUM, BRASS, FOX = ('#d070b4', '#8a3484', '#4f1f58'), ('#ffe49a', '#d9983c', '#84522c'), ('#ffa850', '#dc5a28', '#7a2a1c')
SHADE, STARLIGHT = '#2a1c3c', '#fff2b0'


def cut(d, outline, paper, pull=.04, edge=3):
    """One sheet; the outline is a text of points or a path."""
    path = smooth(points(outline), pull=pull) if isinstance(outline, str) else outline
    d.sheet(path, d.fade(*paper[:2]), paper[2], edge, SHADE, 7, .22)


def beam(d, line, width, paper=WOOD):
    spine = points(line)
    cut(d, limb(spine, [width] * len(spine)), paper, edge=2.5)


def halo(d, x, y, r, colour='#ffe08a', strength=.7):
    d.add(d.blob(x, y, r, r, 12, 0), d.glow((0, colour, strength), (.45, colour, strength * .35), (1, colour, 0)))


def sparkle(x, y, r):
    return smooth([at(x, y) + q * r for q in points('0,-1 .16,-.16 1,0 .16,.16 0,1 -.16,.16 -1,0 -.16,-.16')], pull=.05)


def fox_tail(d, foot, tip, width, paper=FOX):
    along = tip - foot
    side = along * 1j / abs(along) * width

    def spots(*pairs):
        return [foot + along * t + side * w for t, w in pairs]
    cut(d, smooth(spots((0, -.08), (.3, -.3), (.62, -.46), (.86, -.24), (1, .14), (.8, .42), (.5, .46), (.22, .24), (0, .08))), paper, edge=2.5)
    d.add(smooth(spots((.68, -.42), (.86, -.23), (1, .14), (.82, .38), (.66, .46), (.74, .24), (.64, .1), (.75, -.06), (.66, -.2)), pull=.08), '#fff8ea')


def prop(width):
    """Decorates a function that draws around its foot at 0,0; the width is that of its shadow."""
    def decorate(draw):
        def drawn():
            d = Drawing(len(draw.__name__), digits=1)
            d.group(draw.__name__)
            draw(d)
            d.stand(0, 14, width)
            return d
        drawn.__name__ = draw.__name__
        return drawn
    return decorate


# ==================================================================== the village

def house(d, roof, door):
    """A round-shouldered house whose roof has a fox's ears."""
    cut(d, '84,-300 84,-420 134,-420 134,-260', STONE)
    cut(d, '-164,0 -176,-120 -150,-250 150,-250 176,-120 164,0', PLASTER, .1)
    for line in ('-158,0 -168,-120 -146,-240', '158,0 168,-120 146,-240', '-160,-176 0,-184 160,-176'):
        beam(d, line, 17, DARK_WOOD)
    for x in range(-150, 160, 50):
        cut(d, d.blob(x, -8, 29, 18, 7, .08), STONE, edge=2)
    for side in (-1, 1):
        cut(d, f'{side * 40},-390 {side * 126},-484 {side * 146},-320', roof, .07)
        d.add(smooth(points(f'{side * 78},-384 {side * 118},-444 {side * 126},-350'), pull=.07), '#fff0d8')
    for row, (half, y) in enumerate(((222, -200), (196, -250), (160, -300), (112, -346))):
        count = round(half / 24)
        hem = [at(half - 2 * half * i / (2 * count), y + (20 if i % 2 else 0) - 22 * (1 - (1 - i / count) ** 2)) for i in range(2 * count + 1)]
        cut(d, smooth([at(-half + 44, y - 62), at(0, y - 84), at(half - 44, y - 62), *hem], pull=.14), roof, edge=2.5)
    cut(d, '-96,-6 -98,-100 -50,-156 -2,-100 -4,-6', door, .15)
    d.add([leaf(at(x, -14), at(x, -128), 4) for x in (-68, -50, -32)], door[2], .5)
    cut(d, d.blob(-20, -70, 7, 7, 8, 0), BRASS, edge=2)
    d.group('windows')
    for x, y, r in ((84, -108, 38), (0, -306, 27)):
        cut(d, d.blob(x, y, r + 8, r + 8, 10, 0), DARK_WOOD)
        d.add(d.blob(x, y, r, r, 10, 0), d.glow('#fffbe0', '#ffc95c'))
        d.add([box(x - 2.5, y - r, x + 2.5, y + r)], DARK_WOOD[1])
        d.add([box(x - r, y - 2.5, x + r, y + 2.5)], DARK_WOOD[1])
    d.group('flowers')
    cut(d, '36,-66 132,-66 124,-40 44,-40', WOOD)
    d.add([d.blob(x, -70, 15, 11, 7) for x in range(44, 130, 20)], '#5c9a4e')
    d.add([flower(x, -76 + x % 3 * 3, 11, x) for x in range(48, 130, 24)], '#ff8fa0')


@prop(420)
def house_red(d):
    house(d, RED, TEAL)


@prop(420)
def house_teal(d):
    house(d, TEAL, RED)


@prop(220)
def well(d):
    for x in (-74, 74):
        beam(d, f'{x},-60 {x},-150 {x},-230', 15)
    beam(d, '-90,-176 0,-176 100,-176', 13, DARK_WOOD)
    d.add(box(-2, -176, 2, -130), '#e8cf9a')
    cut(d, '-22,-138 22,-138 16,-102 -16,-102', WOOD)
    cut(d, '-118,-206 -56,-280 56,-280 118,-206 0,-214', BLUE, .07)
    for row in range(3):
        for i in range(5 - row % 2):
            cut(d, d.blob(-76 + i * 38 + row % 2 * 19, -12 - row * 28, 24, 18, 7, .07), STONE, edge=2)
    grass(d, ((-96, 6, 34), (90, 8, 28)))


@prop(0)
def bunting(d):
    for x in (-250, 250):
        beam(d, f'{x},0 {x * 1.02},-160 {x},-320', 13)

    def sag(x):
        return at(x, -308 + 64 * (1 - (x / 250) ** 2))
    d.add(smooth([sag(x) for x in range(-250, 251, 50)], closed=False), 'none', stroke='#6b4229', stroke_width=3)
    for i, x in enumerate(range(-225, 200, 50)):
        cut(d, smooth([sag(x), sag(x + 42), sag(x + 21) + 50j], pull=.03), (RED, BRASS, TEAL, LINEN)[i % 4], edge=2)


@prop(280)
def stall(d):
    for x in (-112, 112):
        beam(d, f'{x},0 {x},-120 {x},-230', 13)
    for i, x in enumerate(range(-92, 100, 23)):
        cut(d, d.blob(x, -92 - i % 2 * 10, 16, 15, 8), (RED, BRASS, FOX)[i // 3], edge=2)
    for y in (-32, -60, -88):
        cut(d, f'-126,{y} 126,{y} 126,{y + 30} -126,{y + 30}', WOOD, .01)
    for i in range(6):
        x = -144 + i * 48
        cut(d, f'{x * .76},-272 {(x + 48) * .76},-272 {x + 48},-204 {x + 24},-184 {x},-204', LINEN if i % 2 else RED, .06, 2)


def village_ground():
    d = field()
    d.group('square')
    d.base('#c9ae84', '#e0cca4', '#ecdcb8', '#fff7d6')
    d.streaks(30, 380, 900, SAND, .18)
    for x, y, radius in ((0, 640, 290), (620, 420, 190), (760, 860, 170), (1200, 600, 230), (1560, 880, 150), (1640, 360, 170), (300, 250, 130)):
        d.flagstones(d.cluster(x, y, radius, 34), 34, ('#e6d8b8', '#dccaa8', '#efe2c4', '#e4c8a8'), '#faf2dc', '#9c7a54')
    d.group('grass')
    far, near = d.wave(130, (1, 14), (3, 20), (5, 14)), d.wave(1090, (1, 20), (2, 30), (5, 16))
    d.bank(far, ((30, '#8f6c46', .2), (16, '#8d623d', .5)))
    d.terrace(far, 'far', d.down(20, 190, '#8fb856', '#c2d874'), '#e6eb9a', '#6b4c30', size=36)
    d.meadow(near, d.down(1030, 1260, '#cbdc7a', '#93bc56'), 34, 20)
    d.group('growth')
    d.tufts(30, below(near, 44), 1230, ('#e3eb96', '#7fae50'))
    d.blossoms(9, below(near, 44), 1230, '#ffd8e0', '#f0b94a', DEEP)
    d.litter(50, 160, 1200, FALLEN, '#5a3d22')
    d.dapples(12, 160, 1100, '#fff6b8', .22)
    return d


# ==================================================================== Initium's hollow

@prop(170)
def star_stone(d):
    cut(d, '-70,4 -82,-130 -62,-290 -44,-372 -8,-318 22,-322 58,-366 68,-270 80,-120 72,4', MOONSTONE, .08)
    d.add(smooth(points('30,-300 62,-270 74,-120 66,0 20,0 44,-140'), pull=.1), SHADE, .2)
    grass(d, ((-62, 8, 44), (60, 8, 36)), '#2d5784', '#5f9ab4')
    d.group('glow')
    halo(d, 0, -180, 110, '#bff0ff', .5)
    stars = points('-30,-250 22,-222 -14,-176 30,-126 -22,-84')
    d.add(smooth(stars, closed=False, pull=0), 'none', stroke='#d8f8ff', stroke_width=3)
    d.add([sparkle(p.real, p.imag, 17) for p in stars], '#ffffff')


@prop(200)
def lectern(d):
    cut(d, '-80,4 -40,-30 -26,-100 -50,-150 50,-150 26,-100 40,-30 80,4', MOONSTONE, .1)
    d.group('glow')
    halo(d, 0, -220, 190, '#cfd8ff', .6)
    cut(d, '-134,-150 -116,-252 0,-236 116,-252 134,-150 0,-132', BRASS)
    cut(d, '-122,-162 -106,-262 -50,-268 0,-244 0,-144 -56,-166', BLUE, .08)
    cut(d, '0,-244 50,-268 106,-262 122,-162 56,-166 0,-144', BLUE, .08)
    cut(d, '0,-244 26,-270 18,-240 34,-226 20,-204 32,-184 18,-170 0,-144', LINEN, 0, 2)
    d.add([sparkle(x, y, r) for x, y, r in ((-84, -232, 10), (-44, -216, 14), (-78, -190, 8), (70, -226, 11), (88, -188, 8), (-20, -310, 14), (40, -346, 10), (-50, -376, 8))], STARLIGHT)


def hollow_ground():
    d = field()
    d.group('moss')
    d.base('#34508c', '#456aa0', '#5a80b0', '#a8c8f0')
    for x in (0, 1024):
        ring = [at(x + 330 * math.cos(a * math.tau / 26), 400 + 300 * math.sin(a * math.tau / 26)) for a in range(26)]
        d.add([d.blob(p.real + 4, p.imag + 7, 30, 27, 7, .1) for p in ring], '#232a68', .4)
        d.add([d.blob(p.real, p.imag, 30, 27, 7, .1) for p in ring], '#8ca2d8')
        d.add([leaf(at(x, 400) + (p - at(x, 400)) * .2, at(x, 400) + (p - at(x, 400)) * .82, 54, .08) for p in ring[:25:3]], '#a8c8f0', .22)
    d.group('growth')
    d.tufts(90, 80, 1220, ('#6fa4c4', '#34608f'))
    d.blossoms(22, 80, 1220, '#e4ecff', '#ffe08a', '#232a68')
    d.add([sparkle(d.rng.uniform(0, 2048), d.rng.uniform(60, 1240), d.rng.uniform(5, 12)) for _ in range(60)], STARLIGHT, .7)
    return d


# ==================================================================== the prologue's battlefield

def nightmare_ground():
    """A written page under spilt ink. It is deep, because the prologue is fought without walls."""
    d = field(height=1900)
    d.group('page')
    d.add(box(0, 0, 2048, 1900), d.down(0, 1900, '#5a3478', '#a880b8', '#c8a4c8', '#b890c0', '#9468a8', '#5a3478'))
    for y in range(260, 1700, 130):
        words, x = [], d.rng.uniform(0, 60)
        while x < 1930:
            wide = d.rng.uniform(70, 190)
            words.append(smooth([at(x + i * 11 + d.rng.uniform(-9, 9), y + (d.rng.uniform(-34, -6) if i % 2 else 8)) for i in range(int(wide / 11))], closed=False, pull=.3))
            x += wide + 44
        d.add(words, 'none', .2, stroke='#3a1a60', stroke_width=4, stroke_linecap='round')
    d.group('ink')
    for x, y, r in ((260, 420, 90), (900, 1420, 110), (1240, 560, 70), (1700, 1240, 84), (620, 860, 46), (1560, 220, 100), (160, 1560, 76)):
        blot = smooth([at(x, y) + (p - at(x, y)) * (1 if i % 2 else .72) for i, p in enumerate(d.ring(x, y, r, r * .8, 14, .2))])
        d.add(blot, d.fade('#5a3490', '#2c1458'), .85)
        d.add([d.blob(p.real, p.imag, 8, 7, 6, .2) for p in d.ring(x, y, r * 1.4, r * 1.15, 6, .2)], '#3a1a68', .8)
        d.add(leaf(at(x - r * .45, y - r * .1), at(x, y - r * .4), 9, -.1), '#e0b8ff', .5)
    d.group('growth')
    d.tufts(70, 40, 240, ('#8f5a98', '#40205f'))
    d.tufts(70, 1680, 1880, ('#8f5a98', '#40205f'))
    return d


# ==================================================================== props of the cut scenes

@prop(0)
def bed(d):
    for x, top in ((-112, -128), (112, -84)):
        beam(d, f'{x},0 {x},{top / 2} {x},{top}', 17)
        cut(d, d.blob(x, top - 10, 14, 14, 8, 0), BRASS, edge=2)
    cut(d, '-106,-56 106,-56 106,-16 -106,-16', LINEN, .08)
    cut(d, '-104,-50 -108,-92 -64,-92 -24,-78 -28,-46', LINEN, .14)


@prop(0)
def quilt(d):
    cut(d, '-30,-14 -34,-62 -12,-104 40,-100 92,-80 108,-44 106,-12 40,-6', BLUE, .14)
    d.add([sparkle(x, y, 11) for x, y in ((14, -74), (54, -52), (84, -34), (10, -34), (74, -70))], STARLIGHT)
    beam(d, '-30,-14 -32,-62 -12,-102', 18, LINEN)
    beam(d, '-112,-14 0,-10 112,-14', 15)


@prop(0)
def lantern_heap(d):
    halo(d, 0, -110, 190)
    for x, y, size in ((-62, -130, .62), (58, -134, .6), (-18, -146, .7), (22, -128, .62), (-36, -196, .58), (26, -200, .62)):
        lamp(d, x, y, size)
    for y in (-56, -82):
        cut(d, f'-108,{y} 108,{y} 102,{y + 28} -102,{y + 28}', WOOD, .01)
    for x in (-58, 58):
        cut(d, d.blob(x, -22, 32, 32, 10, 0), DARK_WOOD)
        cut(d, d.blob(x, -22, 9, 9, 8, 0), BRASS, edge=2)


@prop(0)
def wreck(d):
    """Keel up."""
    beam(d, '150,-10 230,-120 270,-210', 13, DARK_WOOD)
    cut(d, '266,-206 330,-196 310,-170 338,-146 250,-156', LINEN)
    for half, y, paper in ((160, -150, WOOD), (200, -104, WOOD), (224, -56, TEAL), (240, -6, WOOD)):
        cut(d, f'{-half},{y} {-half + 34},{y - 52} 0,{y - 66} {half - 44},{y - 52} {half},{y} 0,{y - 8}', paper, .07)
    beam(d, '-150,-196 0,-222 140,-196', 16, DARK_WOOD)
    cut(d, '-130,-210 -176,-290 -110,-280 -84,-218', RED)
    for x in (-120, 0, 120):
        cut(d, d.blob(x, -88, 21, 21, 10, 0), BRASS)
        d.add(d.blob(x, -88, 13, 13, 10, 0), d.fade('#d8f8ff', '#4f98c8'))
    cut(d, smooth([at(70, -160) + complex(math.cos(a * math.pi / 5), math.sin(a * math.pi / 5)) * (10 if a % 2 else 26) for a in range(10)], pull=.1), FOX, edge=2)


@prop(0)
def toll_gate(d):
    beam(d, '70,0 70,-60 70,-130', 20, DARK_WOOD)
    for i in range(6):
        cut(d, f'{90 - i * 36},{-100 - i * 9} {54 - i * 36},{-109 - i * 9} {54 - i * 36},{-91 - i * 9} {90 - i * 36},{-82 - i * 9}', LINEN if i % 2 else RED, 0, 2)
    cut(d, '30,-128 110,-132 112,-196 28,-192', WOOD)
    cut(d, d.blob(70, -162, 21, 21, 10, 0), BRASS)
    d.add(sparkle(70, -162, 13), BRASS[2])


@prop(0)
def canopy(d):
    """The queen's day bed."""
    cut(d, '-140,-20 -130,-290 130,-290 140,-20', BLUE)
    d.add([sparkle(d.rng.uniform(-90, 90), d.rng.uniform(-260, -110), d.rng.uniform(7, 14)) for _ in range(9)], STARLIGHT)
    for s in (-1, 1):
        beam(d, f'{s * 150},0 {s * 150},-150 {s * 150},-300', 13, BRASS)
        cut(d, f'{s * 30},-296 {s * 156},-296 {s * 160},-150 {s * 164},-30 {s * 120},-34 {s * 138},-146 {s * 84},-210', PLUM, .1)
    cut(d, '-176,-282 -110,-340 -30,-366 0,-410 30,-366 110,-340 176,-282 88,-270 0,-280 -88,-270', PLUM, .09)
    beam(d, '-172,-282 -88,-270 0,-280 88,-270 172,-282', 12, BRASS)
    for y, paper in ((-26, TEAL), (-54, LINEN), (-82, RED)):
        cut(d, f'-128,{y} 128,{y} 128,{y + 28} -128,{y + 28}', paper, .05)


@prop(0)
def tail_case(d):
    cut(d, '-216,0 -216,-220 -110,-256 0,-286 110,-256 216,-220 216,0', DARK_WOOD, .05)
    cut(d, '-198,-50 -198,-208 0,-262 198,-208 198,-50', PLUM, .03)
    for i, paper in enumerate((FOX, BRASS, TEAL, LINEN, RED, BLUE, FOX)):
        x = -162 + i * 54
        fox_tail(d, at(x, -62), at(x + 4, -220 + abs(i - 3) * 10), 50, paper)
        cut(d, f'{x - 17},-40 {x + 17},-40 {x + 17},-18 {x - 17},-18', LINEN, 0, 2)
    d.add([leaf(at(x, -60), at(x + 90, -226), w) for x, w in ((-170, 26), (-120, 10), (60, 18))], '#ffffff', .16)


def thought():
    """The balloon behind an emoticon."""
    d = Drawing(1, 104, 120, digits=1)
    d.group('balloon')
    cut(d, smooth(points('52,4 86,17 100,50 88,84 64,97 52,116 40,97 16,84 4,50 18,17'), pull=.15), ('#ffffff', '#fff0d2', '#8a5a34'))
    return d


def build():
    publish('nightmare', ground=nightmare_ground())
    thought().write('art/story/thought')
    publish('story_1', house_red, house_teal, well, bunting, stall, ground=village_ground())
    publish('story_2', star_stone, lectern, ground=hollow_ground())
    for draw in (bed, quilt, lantern_heap, wreck, toll_gate, canopy, tail_case):
        draw().write(f'art/story/{draw.__name__}')
