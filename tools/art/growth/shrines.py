"""Backdrops of the growth screens: the three guardians' shrines, the Moon Pool of the fox orbs, and the pets' den."""
from art.growth.tailor import vignette
from art.icons.banners import Sheet, tree
from art.lib import output
from art.lib.motifs import *

WIDTH, HEIGHT = 624, 440
MIDDLE = WIDTH / 2


def sky(a, *colours):
    a.fill(box(0, 0, *a.shown), a.down(*colours))


def ridge(a, text, paper, cap=None):
    outline = poly(f'{text} 720,700 -40,700', 10)
    a.cut(outline, paper, line=0, shade=False, light=(4, 6), inside=cap)


def pillar(a, paper, emblem):
    a.cut(box(-24, -150, 48, 150, 4), paper, inside=lambda: a.line('-9,-150 -9,0|9,-150 9,0', tone(paper, SHADE), 3))
    a.cut(box(-34, -14, 68, 22, 6), paper)
    a.cut(twin('0,-172! 40,-172! 30,-150 0,-144'), 'gold')
    a.halo(0, -204, 70, '#FFF6C8', .5)
    a.put(emblem, 0, -204, .62)


def altar(a, paper, emblem):
    """Two pillars and a round plinth, on which the guardian stands."""
    for x in (54, WIDTH - 54):
        a.put(pillar, x, 386, 1, 0, paper, emblem)
    for y, radius in ((408, 250), (384, 200)):
        a.cut(oval(MIDDLE, y + 22, radius, radius * .15) + box(MIDDLE - radius, y, 2 * radius, 22), paper, shade=False, light=False)
        a.cut(oval(MIDDLE, y, radius, radius * .15), paper, shade=False)
    a.line(oval(MIDDLE, 384, 166, 21), tone('gold', TOP), 4)


def fire_shrine(a):
    sky(a, '#4A1238', ('#C2404A', .45), ('#FFC266', .8))
    a.halo(MIDDLE, 230, 260, '#FFF0A0', .9)
    for x, y, size in ((120, 90, 1.1), (520, 60, .9)):
        a.put(cloud, x, y, size, 0, 'rose')
    ridge(a, '-40,330 70,220 120,226 220,330 400,340 490,236 540,230 720,350', 'wine')
    ridge(a, '-40,380 120,330 300,370 500,326 720,380', 'basalt')
    altar(a, 'copper', flame)
    vignette(a, '#270006', .6)


def ice_shrine(a):
    sky(a, '#101A56', ('#2B4FA8', .5), ('#A8E4FA', .85))
    for y, colour in ((70, '#7CF5C8'), (120, '#C4A8F4')):
        a.fill(taper(f'-30,{y + 50} 140,{y - 10} 330,{y + 30} 500,{y - 30} 660,{y}', 50, 84, 60, 90, 40), a.down((colour, 0, 0), (colour, .7, .5), (colour, 1, 0)))
    for x, y in a.strew(24, 10, 10, 614, 220):
        a.glint(x, y, a.dice.uniform(3, 7))
    a.halo(MIDDLE, 250, 230, '#FFFFFF', .5)
    ridge(a, '-40,320 90,190 190,310 300,260 400,320 520,180 720,350', 'blue')
    ridge(a, '-40,370 140,336 300,364 480,330 720,380', 'snow')
    for x in (128, 500):
        a.put(crystals, x, 336, .7, 0, 'ice')
    altar(a, 'ice', flake)
    vignette(a, '#0E0031', .6)


def storm_shrine(a):
    sky(a, '#1F0C3C', ('#6A3FA8', .45), ('#FFD98A', .85))
    a.halo(MIDDLE, 240, 250, '#FFF6C8', .8)
    for text in ('150,30 128,96! 160,104! 124,200', '486,20 508,84! 478,96! 512,176'):
        a.line(text, '#FFF59A', 12, .3)
        a.line(text, '#FFFFFF', 4)
    for x, y, size in ((40, 30, 2), (190, 0, 1.7), (440, -4, 1.8), (590, 34, 2)):
        a.put(cloud, x, y, size, 0, 'plum')
    for x, y, size in ((60, 370, 2.4), (230, 380, 2), (400, 384, 2), (570, 368, 2.4)):
        a.put(cloud, x, y, size, 0, 'lilac')
    altar(a, 'stone', violet_bolt)
    vignette(a, '#1F0C3C', .6)


def moon_pool(a):
    width, height = a.shown
    sky(a, '#10163C', ('#2A3A8C', .4), ('#5B6FC8', .56))
    for x, y in a.strew(36, 10, 10, width - 10, 250):
        a.glint(x, y, a.dice.uniform(2.5, 7))
    a.halo(width / 2, 200, 250, '#CFE4FF', .6)
    a.fill(oval(width / 2, 200, 118), a.glow('#FFFFFF', ('#F4F0D8', .8), '#E2D9B4', cx=.4, cy=.36, r=.7))
    for x, y, r in ((-52, -40, 20), (44, -62, 12), (66, 22, 24), (-70, 36, 10)):
        a.fill(oval(width / 2 + x, 200 + y, r), '#D5CCA8', .45)
    ridge(a, '-40,300 80,240 220,306 460,310 590,236 720,300', 'night')
    a.fill(box(0, 320, width, height), a.down('#4C6CD0', '#141F5C'))
    for y, reach in ((336, 150), (356, 116), (420, 130), (448, 84), (480, 104), (520, 56)):
        a.line(f'{width / 2 - reach},{y} {width / 2 + reach},{y}', '#DDEBFF', 5, .35)
    for x, y in ((70, 420), (600, 446), (130, 520), (540, 540)):
        a.cut(oval(x, y, 44, 13), 'teal', shade=False)
        a.put(blossom, x + 8, y - 10, .26, x, 'blush')
    a.cut(shape('220,392 250,368 336,360 424,368 452,392 400,410 270,410'), 'stone', shade=(0, 12))
    vignette(a, '#0E1138', .7)


def pet_den(a):
    width = a.shown[0]
    sky(a, '#5AAEF0', ('#D6F4FF', .6))
    for x, y, size in ((110, 30, .6), (560, 24, .7)):
        a.put(cloud, x, y, size)
    a.cut(shape('-40,100! 120,70 330,92 540,66 720,100! 720,260! -40,260!'), 'jade', line=0, shade=False, light=(0, 5))
    for x in (0, width):
        a.put(tree, x, 60, .62, 0, 'moss')
    a.cut(shape('-40,126! 330,104 720,128! 720,260! -40,260!'), 'leaf', line=0, shade=False, light=(0, 5))
    for i, x in enumerate((36, 232, 440, 640)):
        a.put(blossom, x, 164 - i % 2 * 16, .2, i * 20, ('blush', 'snow')[i % 2])


def build():
    for name, draw, size in (('fire', fire_shrine, (WIDTH, HEIGHT)), ('ice', ice_shrine, (WIDTH, HEIGHT)), ('storm', storm_shrine, (WIDTH, HEIGHT)),
                             ('moon_pool', moon_pool, (672, 590)), ('pet_den', pet_den, (672, 190))):
        sheet = Sheet(*size)
        draw(sheet)
        output.write(f'art/shrines/{name}', sheet.text())
