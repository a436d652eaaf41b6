"""Chapter banners (a sky for each of five times of day, a landscape for each region) and the headers of the progress screens."""
import re

from art.lib import output
from art.lib.motifs import *
from art.progress.cards import ridge, sheet

BANNER = 720, 220
HEADER = 616, 170

SKIES = (
    (('#7C8BE0', '#FFB9C4', '#FFEDB0'), 'blush', (470, 118)), (('#2F8FE6', '#8FDCFA', '#FFF6C8'), 'snow', (520, 46)),
    (('#3FA9C8', '#BDEBD8', '#FFE9A6'), 'cream', (214, 70)), (('#532788', '#E8637A', '#FFBB3C'), 'blush', (270, 120)),
    (('#121838', '#2F3C7C', '#7C6CC4'), 'night', None),
)


def heavens(a, width, height, colours, clouds, sun_at):
    a.fill(box(0, 0, width, height), a.down(colours[0], (colours[1], .45), (colours[2], .75)))
    if sun_at:
        a.halo(*sun_at, 130, '#FFFDE6', .8)
        a.fill(oval(*sun_at, 30), '#FFFBE0')
    else:
        for x, y in a.strew(34, 8, 6, width - 8, height * .6):
            a.glint(x, y, a.dice.uniform(2, 6))
        a.halo(width * .73, 46, 80, '#FFF6C8', .35)
        a.put(moon, width * .73, 46, .45)
    for x, y, size in ((.27, 52, .8), (.5, 96, .5), (.86, 60, .65)):
        a.cut(CLOUD.scale(size * 1.5, size * .7).move(x * width, y), clouds, line=0)


def props(a, region, *rows):
    """Props of a region's battlefield, each as (name, x, y of its foot, height)."""
    for number, (name, x, y, height) in enumerate(rows):
        text = output.read(f'art/places/{region}/{name}')
        left, top, wide, tall = map(float, re.search(r'viewBox="([^"]+)"', text)[1].split())
        body = re.sub(r'(url\(#| id=")', rf'\1n{number}', text[text.index('>', text.index('<svg')) + 1:text.rindex('</svg>')])
        scale = height / tall
        a.pool(x, y - 4, wide * scale * .45, 9, '#1B1030', .35)
        shift = f'{(x - (left + wide / 2) * scale) * GRAIN:.0f} {(y - (top + tall) * scale) * GRAIN:.0f}'
        a.add(f'<g transform="matrix({scale * GRAIN:.3f} 0 0 {scale * GRAIN:.3f} {shift})">{body}</g>')


HILLS, DUNES = '-10,138! 120,104 300,136 470,110 620,132 730,112!', '-10,130! 150,112! 300,140 460,106! 730,138!'
SEA, PEAKS = '-10,124! 730,124!', '-10,132! 90,84! 180,128! 250,100! 340,138! 450,78! 540,126! 620,94! 730,134!'
CONE = '-10,140! 200,132 330,108 392,52! 440,52! 500,110 620,134 730,130!'
LANDS = {
    'forest': (HILLS, 'jade', 'leaf', ('tree_fir', 214, 168, 120), ('tree_fir', 664, 176, 160),
               ('tree_home', 116, 204, 200), ('tree_butterleaf', 590, 192, 180), ('mushrooms', 520, 206, 52), ('stones', 216, 208, 36)),
    'coast': (SEA, 'sky', 'straw', ('boat', 400, 146, 36), ('lighthouse', 590, 186, 178), ('tree_palm', 118, 200, 190),
              ('shells', 214, 208, 30)),
    'desert': (DUNES, 'copper', 'straw', ('rock_tower', 520, 166, 100), ('home_jar', 116, 202, 180), ('tree_cactus', 606, 204, 170),
               ('jars', 214, 206, 44)),
    'snow': (PEAKS, 'ice', 'snow', ('tree_fir', 210, 170, 110), ('tree_fir', 650, 184, 170), ('tree_fir', 574, 176, 130),
             ('home_clock', 116, 202, 180), ('snowfox', 530, 206, 76), ('lanterns', 214, 208, 44)),
    'swamp': (HILLS, 'teal', 'moss', ('tree_cypress', 600, 200, 196), ('home_boot', 120, 202, 170), ('cattails', 216, 204, 70),
              ('cattails', 666, 210, 80), ('pitchers', 516, 208, 64)),
    'volcano': (CONE, 'wine', 'basalt', ('pillars', 610, 196, 150), ('home_helmet', 116, 202, 170), ('vents', 524, 208, 70),
                ('fireweed', 214, 208, 48)),
}


def land(a, region, skyline, far, near, *rows):
    if skyline is CONE:
        a.halo(416, 54, 60, '#FF8A1F', .9)
    ridge(a, skyline, far)
    if skyline is CONE:
        a.fill(shape('392,52! 440,52! 452,72 440,70 434,96 422,74 410,86 402,68 382,70!'), a.down('#FFF0A0', '#F4502C'))
    ridge(a, '-10,170! 130,156 360,168 580,154 730,166!', near)
    props(a, region, *rows)


def bunting(a, left, right, top, sag):
    a.line(f'{left},{top} {(left + right) / 2},{top + sag} {right},{top}', tone('wood', INK), 3)
    count = round((right - left) / 38)
    for i in range(count):
        share = (i + .5) / count
        flag = poly('-13,0 13,0 0,28', 2).turn(24 * (1 - 2 * share) * sag / 40)
        a.cut(flag.move(left + (right - left) * share, top + sag * 4 * share * (1 - share)), ('rose', 'lemon', 'sky', 'leaf')[i % 4], line=2)


def framed(draw, width, height):
    def inside(a):
        with a.within(box(4, 4, width - 8, height - 8, 18)):
            draw(a, width, height)
        rim(a, width, height)
    return inside


def rim(a, width, height):
    a.cut(box(3, 3, width - 6, height - 6, 20) + box(9, 9, width - 18, height - 18, 14), 'brass', line=2.5, shade=(2, 2), light=(1.5, 1.5),
          hole=True)


def podium(a, width, height):
    a.fill(box(0, 0, width, height), a.glow(('#FFD95A', .05), ('#B83658', .55), '#532788', cy=.8, r=.75))
    with a.at(width / 2, height):
        for _ in a.around(9, -80, 20):
            a.fill(poly('0,0 -34,-400 34,-400', 0), '#FFF6C8', .14)
    bunting(a, 0, 240, 8, 26)
    bunting(a, width - 240, width, 8, 26)
    for x, y in a.strew(26, 16, 50, width - 16, height - 20):
        a.fill(box(-4, -2, 8, 4).turn(a.dice.uniform(0, 180)).move(x, y), tone(a.dice.choice(('lemon', 'sky', 'blush')), TOP))
    for x, top, paper, size in ((-112, 124, 'steel', .62), (112, 136, 'copper', .56), (0, 108, 'gold', .8)):
        a.cut(box(width / 2 + x - 58, top, 116, 90, 8), paper)
        a.cut(box(width / 2 + x - 63, top - 4, 126, 14, 6), paper)
        a.put(medal, width / 2 + x, top - 56 * size, size, 0, paper, crest) if x else a.borrow('trophy', width / 2, top - 50, size)


def first_steps(a, width, height):
    heavens(a, width, height, *SKIES[1][:2], (330, 40))
    ridge(a, '-10,112! 120,88 300,112 470,84 630,104!', 'jade')
    ridge(a, '-10,134! 200,122 420,128 630,112!', 'leaf')
    a.fill(taper('120,190 250,150 400,142 520,126', 60, 34, 22, 12), tone('straw', TOP))
    for i in range(7):
        a.fill(PAW.scale(.17 - i * .012, .12 - i * .008).turn(70).move(216 + i * 42, 158 - i * 4.4 + i % 2 * 5), tone('straw', SHADE))
    props(a, 'forest', ('tree_fir', 590, 130, 110), ('mushrooms', 452, 168, 36))
    a.halo(528, 108, 76, '#FFF6C8')
    a.borrow('chest_open', 528, 106, .74)


def hilltop(a, width, height):
    a.fill(box(0, 0, width, height), a.down('#121838', ('#3C2F88', .55), '#B0609C'))
    for x, y in a.strew(40, 8, 6, width - 8, height * .7):
        a.glint(x, y, a.dice.uniform(2, 6))
    a.halo(160, 110, 170, '#FFF6C8', .5)
    a.fill(oval(160, 110, 88), a.down('#FFFDF0', '#FFE2A0'))
    ridge(a, f'-10,{height - 60}! 200,{height - 40} 420,{height - 70} 630,{height - 50}!', 'plum')
    ridge(a, f'-10,{height - 14}! 160,{height - 38} 360,{height - 14} 630,{height - 6}!', 'teal')


def rank_medal(a, paper, ribbon):
    for _ in a.sides():
        a.cut(poly('4,20 30,10 46,52 30,48 22,62', 2), ribbon)
    a.cut(rosette(44, 12, .25), paper)
    a.cut(oval(0, 0, 34), paper, line=2)


for number, look in enumerate(SKIES, 1):
    sheet(f'stages/sky_{number}', heavens, *BANNER, *look, size=BANNER)
for number, (region, look) in enumerate(LANDS.items(), 1):
    sheet(f'stages/land_{number}', land, region, *look, size=BANNER)
sheet('stages/rim', rim, 616, 220, size=(616, 220))
sheet('headers/ranking', framed(podium, *HEADER), size=HEADER)
sheet('headers/newbie', framed(first_steps, *HEADER), size=HEADER)
sheet('headers/fox_grade', framed(hilltop, 600, 230), size=(600, 230))
for number, look in enumerate((('gold', 'rose'), ('steel', 'sky'), ('copper', 'leaf')), 1):
    register(f'headers/medal_{number}', rank_medal, *look)
