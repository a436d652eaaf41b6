"""Pictures of the dungeons and story chapters for lists and popups, put together from the drawings of their places."""
import re

from art.dungeons.masonry import *
from art.lib import output
from art.places.parts import clouds

NUMBER = r'-?(?:\d+\.?\d*|\.\d+)'
STRIP_HEIGHT = 720

# name: place, x of the wall's middle, sky, floor, props as (picture, x as a share of the width, size)
SCENES = {
    'gold': ('vault', 440, '#1f4a58', '#d8c8a4', (('gold_heap', .84, .46), ('treasure_chest', .6, .42), ('sacks', .04, .4))),
    'gem': ('mine', 420, '#33244c', '#cdb0a4', (('gems', .88, .6), ('ore_cart', .64, .46), ('teal_gems', .03, .5))),
    'skill': ('library', 560, '#33244c', '#d9b88c', (('book_tower', .9, .42), ('desk', .64, .42), ('candelabra', .05, .42))),
    'attribute': ('crystal', 1010, '#343c8c', '#b9bce0', (('bolt_crystals', .93, .5), ('fire_crystals', .05, .5))),
    'card': ('arena', 512, '#8cc8e8', '#eed7a4', (('great_card', .86, .5), ('drums', .64, .4), ('fire_bowl', .05, .44))),
    'necklace': ('ship', 512, '#8cd0ec', '#e0bc88', (('cannon', .87, .5), ('ship_hold/booty', .63, .46), ('rope_coil', .04, .4))),
    'orb': ('moonpool', 1080, '#34448c', '#b4c4e4', (('toll_booth', .82, .52), ('reeds', .58, .4), ('stone_lantern', .06, .5))),
    'tower': ('tower', 640, '#e8a4b0', '#dccfcc', (('bell', .87, .5), ('owl_statue', .66, .44), ('fire_bowl', .05, .44))),
    'raid': ('lair', 700, '#3c1c40', '#c9a49c', (('gold_heap', .86, .46), ('nest', .62, .4), ('crystals', .04, .44))),
}
CHAPTERS = (
    ('forest', 1500, '#c8e0c0', '#e2cf9f', (('tree_home', .8, .32), ('mushrooms', .55, .3))),
    ('forest', 600, '#c8e0c0', '#e2cf9f', (('signpost', .66, .44), ('tree_oak', .9, .36))),
    ('coast', 600, '#9cd8ec', '#f0dcb0', (('home_boat', .8, .32), ('corals', .55, .3))),
    ('desert', 600, '#f0d8b8', '#ecc890', (('home_jar', .8, .3), ('jars', .55, .3))),
    ('snow', 600, '#c8d0f0', '#eef0fa', (('home_clock', .82, .3), ('snowfox', .56, .36))),
    ('swamp', 600, '#8ca898', '#b8b888', (('home_boot', .8, .32), ('cattails', .55, .3))),
)


def span(data, axis=0):
    """Least and greatest x (axis 0) or y (axis 1) of a path in the relative form that scenery drawings use."""
    x = start = 0.
    xs = []
    for letter, text in re.findall(r'([mlcz])([^mlcz]*)', data):
        steps = [float(n) for n in re.findall(NUMBER, text)][axis::2]
        for i, step in enumerate(steps):
            xs.append(x + step)
            if letter != 'c' or i % 3 == 2:
                x += step
        x, start = (start, start) if letter == 'z' else (x, x if letter == 'm' else start)
    return min(xs), max(xs)


def placed(picture, mark, x, y, size, middle=None, reach=None, cut=None):
    """A drawing with its foot at x, y. Of a strip, only what lies within `reach` of `middle` is kept, and what reaches below `cut`."""
    drawing = output.read(f'art/places/{picture}')
    head, *lines = drawing[drawing.index('<svg'):].splitlines()[:-1]
    left, top, wide, tall = map(float, re.search(r'viewBox="([^"]*)"', head)[1].split())
    if middle is None:
        middle = left + wide / 2
    else:
        def is_seen(line):
            if not line.startswith('<path'):
                return True
            data = re.search(r' d="([^"]*)"', line)[1]
            ends = span(data)
            return ends[0] < middle + reach and ends[1] > middle - reach and (cut is None or span(data, 1)[1] > cut)
        lines = filter(is_seen, lines)
    text = re.sub(r'(url\(#|id=")', rf'\1{mark}', '\n'.join(lines))
    return f'<g transform="matrix({size:g} 0 0 {size:g} {x - middle * size:.1f} {y - (top + tall) * size:.1f})">{text}</g>'


def poster(name, width, height, scene, shade_from=None, zoom=None):
    """`shade_from` darkens the right part, from this share of the width on, for text. `zoom` shows a closer, smaller part of the strip."""
    place, middle, sky, floor, props = scene
    horizon, size = height * .78, zoom or max(.36, height / 600)
    cut = zoom and STRIP_HEIGHT - horizon / size - 10
    parts = [f'<rect width="{width}" height="{height}" fill="{sky}"/>',
             f'<rect y="{horizon - 4:g}" width="{width}" height="{height}" fill="url(#floor)"/>',
             placed(f'{place}/near', 'w', width / 2, horizon, size, max(middle, width / 2 / size), width / 2 / size, cut)]
    for i, (picture, share, scale) in enumerate(props):
        scale *= height / 250
        parts.append(f'<ellipse cx="{width * share:g}" cy="{height * .92:g}" rx="{150 * scale:.0f}" ry="{20 * scale:.0f}" fill="{SHADE}" opacity=".22"/>')
        parts.append(placed(picture if '/' in picture else f'{place}/{picture}', f'p{i}', width * share, height * .94, round(scale, 3)))
    if shade_from:
        parts.append(f'<rect width="{width}" height="{height}" fill="url(#shade)"/>')
    frame = f'x="2" y="2" width="{width - 4}" height="{height - 4}" rx="20"'
    output.write(f'art/dungeons/{name}', '\n'.join([
        f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}" width="{width}" height="{height}"><defs>',
        f'<clipPath id="frame"><rect {frame}/></clipPath>',
        f'<linearGradient id="floor" x2="0" y2=".25"><stop stop-color="{darker(floor, .16)}"/><stop offset="1" stop-color="{floor}"/></linearGradient>',
        f'<linearGradient id="shade"><stop offset="{shade_from or 0}" stop-color="#10163c" stop-opacity="0"/>'
        f'<stop offset="{(shade_from or 0) + .14:g}" stop-color="#10163c" stop-opacity=".8"/><stop offset="1" stop-color="#10163c" stop-opacity=".9"/></linearGradient>',
        '</defs><g clip-path="url(#frame)">', *parts, '</g>',
        f'<rect {frame} fill="none" stroke="#d9a650" stroke-width="3.5"/></svg>', '']))


def sheet(seed, width, height):
    d = Drawing(seed, width, height, digits=1)
    d.group('picture')
    return d


def storey():
    """One floor of the tower's list; it joins itself above and below."""
    d = sheet(2, 420, 200)
    d.wrap = True
    blocks(d, 0, 200, 84, 40, '#9c8cac')
    d.wrap = False
    d.add(box(0, 0, 420, 200), d.fade((0, '#fff0dc', .3), (.3, '#fff0dc', 0), (.6, SHADE, 0), (1, SHADE, .5), x1=0, x2=1, y2=0))
    solid(d, box(-4, 180, 424, 198), '#c0b0c4', 2.5, 0, True)
    solid(d, arch(130, 180, 168, 164), '#c0b0c4', 3, 0)
    d.add(arch(130, 180, 140, 150), d.fade('#241c48', '#3c3064', x1=0, x2=0))
    return d


def roof():
    d = sheet(3, 500, 200)
    solid(d, shape('6,196 110,150 200,76 286,8 306,80 380,150 494,196', .04), '#3f8f9c', 3, 0, True)
    line(d, [stroke(f'{286 + k * 6},40 {262 + k * 34},130 {250 + k * 76},192') for k in (-2, -1, 0, 1, 2)], '#24606c', 3, .7)
    d.add(arch(250, 184, 50, 62), '#ffe08a', stroke='#1c4c58', stroke_width=5)
    return d


def buff_card(seed, colour, stars):
    d = sheet(seed, 196, 300)
    solid(d, slab(d, 3, 3, 193, 297, 0, 14), GOLD, 3, 0)
    d.add(slab(d, 12, 12, 184, 288, 0, 10), d.fade(lighter(colour, .08), darker(colour, .14), x1=0, x2=0))
    halo(d, 98, 100, 84, '#ffffff', .55)
    d.add(star(98, 100, 80, 12, .72), lighter(colour, .2), .5)
    d.add(slab(d, 18, 178, 178, 282, 0, 8), '#10163c', .82)
    d.add([star(98 + (i - (stars - 1) / 2) * 30, 30, 15, 5, .5) for i in range(stars)], '#ffe27a', stroke='#7d4718', stroke_width=2, stroke_linejoin='round')
    return d


def tower_sky():
    d = sheet(4, 600, 420)
    d.add(box(0, 0, 600, 420), down(d, 0, 420, '#5c58b0', '#d890b4', '#ffd8a0'))
    clouds(d, ((40, 130, .6), (560, 220, .7), (10, 350, .8)), '#ffe4d0', '#e8a8b8')
    return d


def broom():
    d = sheet(5, 128, 128)
    line(d, [stroke('8,92 20,74 40,66'), stroke('14,62 26,50 42,46')], '#cfe4ff', 5)
    solid(d, limb(points('112,12 66,70'), [12, 12]), OAK, 3, 0)
    solid(d, shape('56,58 82,78 78,100 62,122 52,108 44,116 38,100 26,102 22,88 38,72', .06), '#f0c45c', 3, 0)
    solid(d, limb(points('52,62 80,84'), [11, 11]), '#8f4fb0', 2.5, 0)
    d.add([star(104, 98, 15), star(92, 118, 8)], '#fff3b0')
    return d


def pause():
    d = sheet(6, 64, 64)
    for x in (12, 37):
        solid(d, slab(d, x, 9, x + 15, 55, 0, 4), BONE, 2.5, 0)
    return d


def plate(name, width, height, paint, definitions=''):
    output.write(f'art/dungeons/{name}', f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}" width="{width}" height="{height}">'
                                         f'<defs>{definitions}</defs><rect x="4" y="4" width="{width - 8}" height="{height - 8}" rx="19" {paint}/></svg>\n')


def build():
    for draw in (tower_sky, broom, pause):
        draw().write(f'art/dungeons/{draw.__name__}')
    plate('entry_veil', 672, 176, 'fill="url(#veil)"', '<linearGradient id="veil"><stop offset=".3" stop-color="#10163c" stop-opacity=".6"/>'
                                  '<stop offset=".46" stop-color="#10163c"/></linearGradient>')
    plate('buff_card_glow', 224, 328, 'fill="#fff3b0" stroke="#ffc94a" stroke-width="8" stroke-opacity=".6"')
    for name, scene in SCENES.items():
        if name != 'orb':
            place, middle, sky, floor, props = scene
            poster(f'entry_{name}', 672, 176, (place, middle + 470, sky, floor, ((props[0][0], .34, props[0][2]), (props[-1][0], .03, props[-1][2]))), .36)
        if name != 'tower':
            poster(f'header_{name}', 600, 400 if name == 'raid' else 250, scene)
    poster('header_league', 600, 250, ('dojo', 1024, '#c4dcf0', '#dfdc9c', (('plum_tree', .95, .44), ('gong', .05, .4))))
    for number, scene in enumerate(CHAPTERS):
        poster(f'chapter_{number}', 672, 280, scene, zoom=.54)   # or the regions' dense strips make the file too large
    storey().write('art/dungeons/tower_storey')
    roof().write('art/dungeons/tower_roof')
    for grade, colour in enumerate(('#4f9c68', '#3f84cc', '#8f54c8'), 1):
        buff_card(grade, colour, grade).write(f'art/dungeons/buff_card_{grade}')
