"""The prologue's picture pages, 720 x 1280, and the pieces that move over them. Figures are added by PopupPrologueCutScene.xml."""
import cmath
import math

from art.lib.scenery import Drawing, Path, at, box, flower, leaf, limb, points, polygon, smooth
from art.places.parts import billow, lamp
from art.splash.valley import NEAR, NIGHT, WOOD as TREES
from art.story.sets import BRASS, DARK_WOOD, FOX, LINEN, RED, STARLIGHT, TEAL, WOOD, beam, cut, fox_tail, halo, sparkle


def page(seed, *sky, stars=130):
    d = Drawing(seed, 720, 1280, digits=1)
    d.group('sky')
    d.add(box(0, 0, 720, 1280), d.fade(*sky, x1=0, x2=0))
    d.solid.append(box(0, 0, 720, 1280))
    if stars:
        d.add([d.blob(d.rng.uniform(0, 720), 900 * d.rng.random() ** 1.3, r, r, 5, 0) for r in (d.rng.uniform(.8, 2.6) for _ in range(stars))], '#fff6dc', .8)
        d.add([sparkle(d.rng.uniform(20, 700), d.rng.uniform(20, 700), d.rng.uniform(7, 15)) for _ in range(stars // 12)], '#fff6dc')
    return d


def land(d, line, top, low, rim):
    path = Path([*smooth(points(line), closed=False), ('L', at(740, 1300)), ('L', at(-20, 1300)), ('Z',)])
    d.add(path.moved(-1, -4), rim)
    d.add(path, d.fade(top, low, x1=0, x2=0))


def firs(d, spots, colour, light):
    for x, y, tall in spots:
        for k in range(3):
            top, foot, half = y - tall * (1 - k * .24), y - tall * (.5 - k * .25), tall * (.15 + k * .055)
            d.add(polygon(at(x, top), at(x - half, foot), at(x + half, foot)), colour)
            d.add(polygon(at(x, top), at(x - half, foot), at(x - half * .5, foot)), light, .55)


def clouds(d, spots, top, low):
    for x, y, wide, tall in spots:
        d.add(billow(d, x, y, wide, tall, 8), d.fade((0, top, .95), (.7, low, .8), (1, low, 0), x1=.3, x2=.4))


def bushes(d, y, kit=NEAR):
    for i, x in enumerate(range(-10, 780, 130)):
        d.cushion(x, y + i % 2 * 36, 104, 76, [0, 1, 2][:2 + i % 2], kit, 30, .7, NIGHT, 7)


def rays(d, x, y, colour, strength):
    for a in range(0, 360, 20):
        end, side = at(x, y) + cmath.rect(900, math.radians(a)), cmath.rect(70, math.radians(a + 90))
        d.add(polygon(at(x, y), end - side, end + side), d.fade((0, colour, strength), (1, colour, 0), x1=x, y1=y, x2=round(end.real), y2=round(end.imag), page=True))


def constellation(d, line, size=13):
    stars = points(line)
    d.add(smooth(stars, closed=False, pull=0), 'none', .8, stroke='#bfd4ff', stroke_width=2.5, stroke_linejoin='round')
    for p in stars:
        halo(d, p.real, p.imag, size * 1.8, STARLIGHT, .6)
    d.add([sparkle(p.real, p.imag, size) for p in stars], '#fffdf0')


def page_1():
    """The sleeping valley; the book floats over it."""
    d = page(1, '#0c1040', '#27287a', '#5a48a0', '#b078b0', '#f0b0a0', stars=220)
    d.add(leaf(at(-80, 760), at(800, 20), 420, .06), '#9a8cf0', .12)
    d.add(leaf(at(-80, 760), at(800, 20), 200, .06), '#c8b8ff', .12)
    halo(d, 360, 440, 480, '#b8b0ff', .6)
    clouds(d, ((60, 780, 230, 90), (670, 760, 220, 100), (360, 850, 260, 60)), '#6a58b0', '#e0a0c0')
    land(d, '-20,880 90,820 200,870 330,850 470,800 600,856 740,830', '#5a509c', '#8a6aa8', '#e8b8d0')
    for x, w, h in ((440, 20, 50), (468, 26, 92), (496, 20, 60)):
        d.add(box(x - w / 2, 812 - h, x + w / 2, 830), '#4a4290')
        d.add(polygon(at(x - w * .75, 814 - h), at(x, 770 - h), at(x + w * .75, 814 - h)), '#3a3480')
        d.add(d.blob(x, 832 - h, 3, 5, 6), STARLIGHT)
    land(d, '-20,930 120,900 280,946 430,916 600,940 740,900', '#39448a', '#4a4a8c', '#a898d8')
    firs(d, [(x, 950 + x % 37, 70 + x % 50) for x in (20, 74, 131, 196, 540, 603, 655, 708)], '#27306e', '#7f8cd0')
    bushes(d, 1030, TREES)
    bushes(d, 1200)
    return d


def book():
    d = Drawing(2, 720, 620, digits=1)
    d.group('book')
    cut(d, '14,470 62,130 360,170 658,130 706,470 400,520 360,540 320,520', ('#a8489c', '#5a2470', '#2c1244'), .02, 5)
    for s in (-1, 1):
        def half(text):
            return ' '.join(f'{360 + s * p.real},{p.imag}' for p in points(text))
        cut(d, half('348,472 340,410 286,480'), BRASS)
        for k in (3, 2, 1):
            cut(d, half(f'0,160 120,104 {280 + k * 4},{104 + k * 8} {312 + k * 5},{420 + k * 11} 130,{430 + k * 13} 0,{490 + k * 8}'), BRASS if k % 2 else LINEN, .07, 2)
        cut(d, half('0,156 50,106 140,82 278,98 296,250 312,420 150,416 54,440 0,488'), ('#4a58c0', '#1c2068', '#c8c0ff'), .07)
        d.add(smooth(points(half('0,156 44,112 48,300 48,444 0,488')), pull=.04), d.fade((0, NIGHT, .55), (1, NIGHT, 0), x1=(1 - s) / 2, x2=(1 + s) / 2, y2=0))
    for row in range(7):
        x = 104 - row * 4
        while x < 280:
            wide = d.rng.uniform(22, 50)
            y = 150 + row * 37 + max(0, x - 200) * .2
            d.add(leaf(at(x, y), at(x + wide, y + 2), 8), '#a8b4ff', .75)
            x += wide + 9
            if d.rng.random() < .4:
                d.add(sparkle(x + 6, y, 11), STARLIGHT)
                x += 20
    constellation(d, '520,360 444,290 428,226 446,140 496,200 546,198 592,134 612,224 600,288 520,360')
    d.add([leaf(at(464, 256), at(502, 272), 12), leaf(at(578, 254), at(540, 272), 12), d.blob(520, 338, 10, 8, 6)], STARLIGHT)
    cut(d, '350,490 376,490 384,550 396,606 372,590 354,610 356,550', RED, .05)
    return d


def page_2():
    """A summit before the full moon, with nine tails of light."""
    d = page(3, '#101648', '#243a88', '#3f78b0', '#9ad0d0', '#9ad0d0')
    halo(d, 360, 560, 520, '#d8f0ff', .8)
    d.add(d.blob(360, 560, 236, 236, 20, 0), d.fade('#fffef0', '#ffe9b0'))
    d.add([d.blob(x, y, r, r * .9, 9) for x, y, r in ((250, 450, 34), (470, 470, 24), (510, 600, 40), (400, 390, 16), (200, 590, 20))], '#f0d49a', .5)
    clouds(d, ((20, 840, 250, 120), (700, 820, 240, 130), (360, 920, 330, 90)), '#d8ecff', '#6f98d0')
    firs(d, ((30, 980, 260), (110, 1000, 170), (690, 980, 280), (610, 1000, 170)), '#24407a', '#8fc0d8')
    cut(d, '-30,1300 -30,1000 90,930 170,850 360,826 550,850 640,936 750,1000 750,1300', ('#6a7cb8', '#1c2458', '#d8ecff'), .08, 4)
    d.add([leaf(at(x, y), at(x + w, y + 6), 9) for x, y, w in ((130, 950, 120), (420, 930, 140), (280, 990, 150), (520, 1010, 120))], NIGHT, .35)
    d.add(d.leafy(points('130,880 190,836 360,816 530,836 596,884 480,890 360,900 240,890'), 26, 13), d.fade('#a8dcc0', '#3f8088'), stroke='#e4ffe8', stroke_width=2.5)
    d.add([flower(x, y, 9, x) for x, y in ((200, 862), (246, 876), (470, 872), (530, 864), (380, 884))], '#ffffff')
    bushes(d, 1210)
    return d


def tails():
    """Each holds the star of its chapter."""
    d = Drawing(4, 720, 520, digits=1)
    d.group('tails')
    for k in (0, 8, 1, 7, 2, 6, 3, 5, 4):
        way = cmath.rect(1, -math.pi / 2 + (k - 4) * .26)
        foot = at(360, 500)
        fox_tail(d, foot + way * 250, foot + way * 400, 78, FOX if k % 2 else BRASS)
        star = foot + way * 440 * (1 if 0 < k < 8 else .9) - (50j if k in (0, 8) else 0)
        halo(d, star.real, star.imag, 34, STARLIGHT)
        d.add(sparkle(star.real, star.imag, 19), '#fffdf0')
    return d


def page_3():
    """The sky is torn open."""
    d = page(5, '#1a0a38', '#4a1468', '#a02c78', '#3a1050', '#14082c', stars=70)
    rays(d, 380, 520, '#ff8cd8', .4)
    halo(d, 380, 520, 420, '#ff9ae0', .7)
    spine = [at(560 - i * 30 + d.rng.uniform(-26, 26), -20 + i * 66) for i in range(11)]
    for wide, colour in ((1.3, '#f6d8ff'), (1, '#fffaf0'), (.72, '#12062a')):
        left = [p - wide * (100 - i * 7) - i % 2 * 12 for i, p in enumerate(spine)]
        d.add(polygon(*left, *(p + wide * (100 - i * 7) + i % 3 * 8 for i, p in reversed(list(enumerate(spine))))), colour)
    for line in ('40,120 110,220 70,250 160,380 130,400 190,500', '700,420 630,520 670,550 590,680'):
        d.add(smooth(points(line), closed=False, pull=0), 'none', .4, stroke='#ff9af0', stroke_width=16)
        d.add(smooth(points(line), closed=False, pull=0), 'none', stroke='#ffffff', stroke_width=5)
    clouds(d, ((30, 900, 260, 150), (710, 880, 250, 160)), '#7a2c8c', '#2a0c48')
    cut(d, '-30,1300 -30,1040 60,960 110,990 190,900 370,884 540,902 610,980 670,940 750,1030 750,1300', ('#4a2c78', '#12082c', '#f08cd8'), .02, 4)
    d.add([leaf(at(x, y), at(x + w, y + b), 8) for x, y, w, b in ((300, 900, -70, 110), (420, 900, 60, 130), (360, 900, 6, 90))], '#ff8cd8', .6)
    return d


def torn_page():
    d = Drawing(6, 300, 340, digits=1)
    d.group('page')
    halo(d, 150, 170, 150, STARLIGHT, .9)
    cut(d, '84,64 160,52 236,68 226,170 240,276 160,266 78,282 92,254 72,232 94,206 74,180 96,152 76,128 96,98', LINEN, .03)
    d.add([leaf(at(114, y), at(114 + w, y - 3), 7) for y, w in ((102, 92), (128, 80), (154, 92), (180, 50))], '#8a78b8', .7)
    d.add(sparkle(170, 226, 24), BRASS[1])
    return d


def note():
    """A note with a crack in it."""
    d = Drawing(7, 90, 130, digits=1)
    d.group('note')
    paper = ('#e8e4ff', '#9a94c8', '#3a3468')
    beam(d, '48,96 48,56 48,14', 8, paper)
    cut(d, '48,10 66,30 82,44 76,70 68,50 48,40', paper, .12)
    cut(d, d.blob(30, 100, 23, 17, 9, 0, -.4), paper)
    d.add(smooth(points('24,84 32,96 24,104 32,116'), closed=False, pull=0), 'none', stroke=paper[2], stroke_width=3)
    return d


def page_5():
    """A road over the hills, with a lantern for each fox who has gone."""
    d = page(8, '#141a52', '#3a3a8c', '#b06a9c', '#ffc68a', '#ffc68a', '#ffc68a')
    halo(d, 480, 600, 420, '#ffe0a0', .8)
    d.add(smooth(points('150,150 104,190 100,250 150,292 214,276 164,262 136,212'), pull=.15), '#fff6dc')
    clouds(d, ((90, 520, 200, 60), (660, 460, 190, 66)), '#7a5a9c', '#f0a08c')
    for x, wide, tall in ((120, 420, 190), (620, 380, 150), (360, 300, 90)):
        d.add(polygon(at(x - wide / 2, 680), at(x, 660 - tall), at(x + wide / 2, 680)), d.fade('#7a68b0', '#e0a0a0', x1=0, x2=0))
        d.add(polygon(at(x, 660 - tall), at(x + wide * .14, 660 - tall * .7), at(x, 660 - tall * .76), at(x - wide * .14, 660 - tall * .68)), '#fff0e6')
    hills = (('-20,680 140,650 320,668 480,624 620,650 740,640', '#7a62a0', '#f8c8a8'),
             ('-20,740 120,716 300,750 480,730 740,770', '#4f5094', '#e0a8a8'),
             ('-20,850 160,830 360,862 560,850 740,820', '#2f4078', '#b898b8'))
    for row, (line, colour, rim) in enumerate(hills):
        land(d, line, colour, '#1d2f5c', rim)
        firs(d, [(x, 690 + row * 92 + x % 23, 44 + row * 46 + x % 31) for x in (14, 66, 127, 640, 702)], '#2c3470', '#c890a8')
    road = limb(points('482,626 440,652 466,690 400,736 500,786 440,862 260,936 -80,1000'), (4, 12, 18, 28, 44, 70, 104, 140))
    d.add(road.moved(3, 7), '#1d2f5c', .5)
    d.add(road, d.fade('#ffe8b8', '#b8889c', x1=0, x2=0))
    d.add([d.blob(x, y, r, r * .45, 7, .1) for x, y, r in ((300, 900, 12), (340, 924, 9), (60, 1000, 15), (220, 972, 11), (470, 836, 7))], '#8a6890', .6)
    d.group('lamps')
    for x, y, r in ((482, 616, 4), (446, 644, 5), (460, 684, 6)):
        halo(d, x, y, r * 7, STARLIGHT, .9)
        d.add(d.blob(x, y, r * .7, r, 8, 0), '#fffdf0')
    beam(d, '620,1010 616,900 622,810 584,790', 13, DARK_WOOD)
    halo(d, 580, 850, 120)
    lamp(d, 580, 796, .8)
    bushes(d, 1090, TREES)
    bushes(d, 1220)
    return d


def page_6():
    """Ken's den, late in the morning."""
    d = page(9, '#7a4a44', '#c98a5c', '#e8b47c', '#a86a48', stars=0)
    d.add([leaf(at(x, -40), at(x + d.rng.uniform(-20, 20), 900), 9) for x in range(20, 720, 62)], '#7a4a34', .28)
    cut(d, d.blob(440, 330, 186, 186, 16, 0), DARK_WOOD, edge=5)
    d.add(d.blob(440, 330, 160, 160, 16, 0), d.fade('#8fd0f0', '#fff4c8', x1=0, x2=0))
    halo(d, 490, 280, 130, '#ffffff', .9)
    d.add(d.blob(490, 280, 46, 46, 12, 0), '#fffbe0')
    d.add(smooth(points('300,408 370,380 450,404 530,384 584,400 530,462 440,490 350,462'), pull=.14), d.fade('#b5dc6c', '#5c9a4e'))
    beam(d, '440,170 440,330 440,490', 13)
    beam(d, '280,330 440,330 600,330', 13)
    for s in (-1, 1):
        cut(d, f'{440 + s * 90},128 {440 + s * 220},128 {440 + s * 216},330 {440 + s * 226},520 {440 + s * 160},514 {440 + s * 186},350 {440 + s * 130},250', TEAL, .1)
    beam(d, '200,126 440,120 680,126', 15, DARK_WOOD)
    beam(d, '10,420 100,420 190,420', 16)
    for x, tall, paper in ((30, 92, RED), (58, 76, TEAL), (86, 100, BRASS)):
        cut(d, f'{x},412 {x},{412 - tall} {x + 26},{412 - tall} {x + 26},412', paper, .02)
    for x in (130, 174):
        cut(d, d.blob(x, 348, 15, 11, 8, 0), BRASS)
    cut(d, d.blob(152, 380, 33, 33, 10, 0), RED)
    d.add(d.blob(152, 380, 24, 24, 10, 0), '#fffaf0')
    d.add([leaf(at(152, 382), at(152, 358), 6), leaf(at(152, 380), at(142, 366), 6)], '#5a2a10')
    cut(d, '-20,850 360,836 740,850 740,1300 -20,1300', ('#c98f5c', '#5f3a34', '#5f3a2c'), 0)
    d.add([leaf(at(-20, y), at(740, y + 4), 6) for y in (890, 946, 1016, 1100, 1200)], '#5f3a2c', .4)
    for r, paper in ((1, RED), (.82, LINEN), (.66, TEAL)):
        cut(d, d.blob(360, 930, 340 * r, 76 * r, 16, .01), paper)
    for line in ('-10,1300 20,800 -6,400 40,120 200,10 420,-16', '730,1300 706,800 730,400 690,100 560,-6'):
        beam(d, line, 64, DARK_WOOD)
    d.add(polygon(at(310, 250), at(570, 430), at(380, 960), at(-20, 800)), d.fade((0, '#fff6c8', .4), (1, '#fff6c8', 0), x1=.8, x2=.2))
    return d


def build():
    for draw in (page_1, page_2, page_3, page_5, page_6, book, tails, torn_page, note):
        draw().write(f'art/story/{draw.__name__}')
