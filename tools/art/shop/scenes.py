"""The framed pictures of the shop, the offers, the passes and the mailbox. Figures and products stand before them in the templates."""
from art.icons.banners import Sheet, barrel, tree
from art.icons.currencies import card_stone, elixir, skill_scroll, thread
from art.icons.goods import heap
from art.icons.marks import plain
from art.icons.themes import clover
from art.icons.weapons import FAMILIES
from art.lib import output
from art.lib.motifs import *
from art.shop.products import GUARDIANS, costume_ticket, crate, key_ring, pile, sack, wheel

STALL, OFFER, BANNER, SEASON, NICHE = (672, 232), (600, 340), (616, 176), (616, 216), (180, 168)
DAY, DAWN = ('#2F7FD6', ('#8FDCFA', .5), ('#FFF6C8', .85)), ('#4B3A9E', ('#E87CA6', .5), ('#FFD9A0', .85))
NIGHT = ('#121838', ('#2F3C7C', .55), '#6C5A9C')


def scene(name, size, draw, *args, frame='brass'):
    def text():
        a = Sheet(*size)
        a.w, a.h = size
        with a.within(box(3, 3, a.w - 6, a.h - 6, 20)):
            draw(a, *args)
        if frame:
            a.cut(box(2, 2, a.w - 4, a.h - 4, 21) + box(8, 8, a.w - 16, a.h - 16, 15), frame, line=2, shade=(1, 2), light=(1, 1), hole=True)
        return a.text()
    output.defer(f'art/shop/{name}', text)


def sprite(name, width, height):
    def keep(draw):
        def text():
            a = Sheet(width, height)
            draw(a)
            return a.text()
        output.defer(f'art/shop/{name}', text)
        return draw
    return keep


def sky(a, colours):
    a.fill(box(0, 0, a.w, a.h), a.down(*colours))


def land(a, ridge, paper):
    a.cut(shape(f'{ridge} {a.w + 40},{a.h + 60}! -40,{a.h + 60}!'), paper, line=0, shade=False, light=(0, 4))


def haze(a, colour, alpha=.4):
    """Pushes all that is drawn so far into the distance."""
    a.fill(box(0, 0, a.w, a.h), colour, alpha)


def text_shade(a, colour, width=.66):
    """Keeps the left side calm for the words that the template puts there."""
    a.fill(box(0, 0, a.w * width, a.h), a.down((colour, 0, .86), (colour, .6, .6), (colour, 1, 0), x2=1, y2=0))


def stars(a, count, bottom):
    for x, y in a.strew(count, 14, 12, a.w - 14, bottom):
        a.glint(x, y, a.dice.uniform(3, 7))


def grass(a, count, top, paper='leaf'):
    for x, y in a.strew(count, 10, top, a.w - 10, a.h - 8):
        a.line(f'{x - 6},{y - 8} {x - 3},{y}|{x},{y - 11} {x + 1},{y}|{x + 8},{y - 7} {x + 5},{y}', tone(paper, SHADE), 2.6)


def floor(a, paper, top):
    a.fill(box(0, top, a.w, a.h - top), a.down(tone(paper, SHADE), tone(paper, TOP)))
    for i in range(-8, 9):
        a.line(f'{a.w / 2 + i * 46},{top} {a.w / 2 + i * 74},{a.h}', tone(paper, INK), 2.5, .5)
    a.fill(box(0, top - 2, a.w, 26), a.down((tone(paper, INK), 0, .85), (tone(paper, INK), 1, 0)))


def bunting(a, left, right, y, sag, papers=('rose', 'lemon', 'sky', 'leaf', 'violet')):
    count = round((right - left) / 40)
    spots = [(left + (right - left) * i / count, y + sag * 4 * (i / count) * (1 - i / count)) for i in range(count + 1)]
    for i, ((x, y0), (u, v)) in enumerate(zip(spots, spots[1:])):
        a.cut(corners((x + 3, y0), (u - 3, v), ((x + u) / 2, (y0 + v) / 2 + 32), r=2), papers[i % len(papers)], line=2.2)
    a.rod(' '.join(f'{x},{y0}' for x, y0 in spots), 'straw', 2)


def lamp(a, x, y, size=.5):
    a.rod(f'{x},{y - 120} {x},{y - 54 * size}', 'iron', 2)
    a.halo(x, y + 4, 130 * size, tone('amber', TOP), .55)
    a.put(lantern, x, y, size)


def beams(a, x, y, colour, alpha=.22):
    with a.at(x, y):
        for _ in a.around(12, 8):
            a.fill(poly('0,0 -62,-460 62,-460', 0), colour, alpha)


# The shop: one stall, with another awning and other wares on each page.
def stall(a, cloth, shelf, counter):
    a.fill(box(0, 0, a.w, a.h), a.down(tone('bark', INK), tone('bark', BOTTOM)))
    for x in range(0, a.w, 56):
        a.fill(box(x, 0, 52, a.h), tone('bark', a.dice.choice((SHADE, BOTTOM))), .75)
    a.halo(470, 130, 250, '#FFBB3C', .5)
    a.fill(box(384, 124, 300, 14), '#1B1030', .35)
    a.cut(box(380, 116, 300, 11, 3), 'wood')
    for i, (draw, *args) in enumerate(shelf):
        a.put(draw, 412 + i * 56, 94, .42, a.dice.uniform(-6, 6), *args)
    text_shade(a, tone('bark', INK), .6)
    a.cut(box(-10, 196, a.w + 20, 60), 'wood', inside=lambda: a.fill(box(0, 209, a.w, 5), tone('wood', INK), .5))
    a.cut(shape('372,194! 690,194! 690,226! 600,232 520,224 440,232 378,222!'), cloth, line=2.5)
    for x, (draw, *args) in zip((392, 628), counter):
        a.put(draw, x, 168, .62, 0, *args)
    a.fill(box(0, 30, a.w, 44), a.down(('#1B1030', 0, .55), ('#1B1030', 1, 0)))
    for i in range(-1, 13):
        x = i * 56
        a.cut(shape(f'{x + (336 - x) * .05},-10! {x + 56 + (280 - x) * .05},-10! {x + 56},30! {x + 46},46 {x + 28},52 {x + 10},46 {x},30!'),
              cloth if i % 2 else 'cream', line=2.4, shade=(0, 7))


for page, cloth, shelf, counter in (
    ('recommend', 'fox', ((crown,), (borrowed('gift'),), (bell,), (borrowed('trophy'),), (lantern,)), ((borrowed('gift'),), (borrowed('chest_open'),))),
    ('package', 'teal', ((plain('Rapier'),), (clover,), (key,), (tunic,), (plain('Hammer'),)), ((crate, pile, 3, card_stone), (barrel,))),
    ('daily', 'leaf', (*[(elixir, *look) for look in GUARDIANS], (thread, 'flame', flame), (skill_scroll,)), ((clock,), (key_ring, 'steel', 'copper', 'gold'))),
    ('currency', 'violet', ((gem,), (costume_ticket,), (coin,), (crystals,), (card_stone,)), ((heap, 6), (sack, 'teal', pile, 6, coin))),
):
    scene(f'stall_{page}', STALL, stall, cloth, shelf, counter)


def niche(a, paper):
    a.fill(box(0, 0, a.w, a.h), a.glow((tone(paper, TOP), .1), (tone(paper, BOTTOM), .6), tone(paper, SHADE), r=.72))
    beams(a, a.w / 2, a.h / 2, tone(paper, EDGE), .16)
    a.halo(a.w / 2, a.h / 2, 70, tone(paper, EDGE), .6)
    a.pool(a.w / 2, a.h - 22, 64, 12, tone(paper, INK), .55)
    for x, y, size in ((26, 34, 7), (154, 52, 5), (150, 126, 6)):
        a.glint(x, y, size)


for paper in ('teal', 'plum', 'blue', 'amber', 'moss', 'wine'):
    scene(f'niche_{paper}', NICHE, niche, paper)


# Offers. The product stands in the middle, a figure at its side.
def country(a, colours):
    sky(a, colours)
    a.halo(300, 190, 220, '#FFFDE6', .85)
    for x, y, size in ((110, 70, .9), (450, 52, .7), (540, 118, .5)):
        a.put(cloud, x, y, size)
    land(a, '-40,226! 100,184 280,222 470,180 640,214!', 'jade')
    haze(a, '#DDF6FF', .25)
    a.put(tree, 8, 140, .9, 0, 'moss')
    land(a, '-40,268! 140,244 320,236 500,246 640,270!', 'leaf')
    grass(a, 22, 268)


def road(a, colours):
    country(a, colours)
    a.cut(shape('330,238! 380,238! 440,290 560,360! 120,360! 290,286'), 'straw', line=0, shade=False, light=False)
    with a.at(520, 214):
        a.pool(0, 84, 110, 18, tone('leaf', INK), .6)
        a.rod('-60,42 -136,72', 'bark', 7)
        a.put(barrel, 34, -14, .52, 8)
        a.put(crate, -30, -12, .72, -6, heap, 6)
        a.cut(poly('-82,10 90,10 78,58 -70,58', 5), 'wood', inside=lambda: a.line('-82,26 90,26|-82,42 90,42', tone('wood', INK), 2.4, .6))
        a.put(wheel, 6, 60, .6)
    for x, y, turn in ((420, 306, 20), (392, 322, -30)):
        a.put(gem, x, y, .2, turn)
    a.pool(300, 300, 110, 18, tone('straw', INK), .5)


def clover_field(a):
    country(a, DAY)
    for i, paper in enumerate(('rose', 'amber', 'lemon', 'leaf', 'sky', 'violet')):
        a.line(curve(f'{330 + i * 10},228 {392 + i * 8},{110 + i * 7} {520},{52 + i * 10} 640,{56 + i * 10}'), tone(paper, TOP), 10, .6)
    a.pool(300, 300, 110, 18, tone('leaf', INK), .5)
    for x, y, size, turn in ((470, 262, .42, 12), (560, 250, .56, -14), (430, 316, .4, -20), (520, 312, .7, 8), (586, 322, .5, 24), (18, 320, .5, -10)):
        a.put(clover, x, y, size, turn)


def picnic(a):
    country(a, DAWN)
    a.put(tree, 590, 150, .86, 0, 'blush')
    bunting(a, 30, 580, 24, 34)
    blanket = poly('170,270 440,270 500,326 110,326', 6)
    a.cut(blanket, 'cream', inside=lambda: a.line('214,266 176,330|276,266 264,330|338,266 350,330|400,266 436,330|130,286 480,286|100,310 510,310',
                                                  tone('rose', BOTTOM), 13, .5))
    a.put(flask, 470, 276, .5, 6, 'amber')
    a.put(acorn, 528, 306, .3, 24)


def night(a):
    sky(a, NIGHT)
    stars(a, 30, 200)
    a.halo(500, 76, 120, '#FFF59A', .45)
    a.put(moon, 500, 76, .86, -10)
    for x, size in ((30, 1.5), (110, 1), (450, .9), (520, 1.2), (586, 1.6)):
        a.put(pine, x, 250 - size * 40, size, 0, 'teal')
    haze(a, '#2F3C7C', .3)
    land(a, '-40,270! 150,250 320,244 500,252 640,272!', 'teal')
    grass(a, 18, 274, 'teal')
    a.halo(300, 200, 170, '#FFE9A6', .55)
    a.put(sack, 500, 278, .8, 6, 'wood', pile, 6, coin)
    a.halo(566, 290, 70, tone('amber', TOP), .6)
    a.put(lantern, 566, 290, .56)


def vault(a):
    a.fill(box(0, 0, a.w, a.h), tone('night', INK))
    for row, y in enumerate(range(-8, 270, 38)):
        for x in range(-row % 2 * -44, a.w, 88):
            a.fill(box(x, y, 83, 33, 7), tone('night', a.dice.choice((BOTTOM, BOTTOM, SHADE))))
    floor(a, 'basalt', 262)
    with a.at(300, 150):
        a.fill(twin('0,-108 78,-78 108,0 108,114! 0,114!'), a.glow(('#FFFFFF', .1), ('#FFE9A6', .45), '#F5A623', cy=.6, r=.7))
        for _ in a.sides():
            for y in (76, 38, 0):
                a.cut(box(104, y, 40, 36, 6), 'iron')
        for i in a.around(9, -78, 19.5):
            a.cut(twin_poly('0,-144 22,-144 16,-104 0,-104', 5), 'gold' if i == 4 else 'iron')
    for x in (84, 516):
        lamp(a, x, 84)
    a.pool(300, 296, 200, 40, '#FFD95A', .6)
    a.borrow('chest_open', 520, 276, .9, 4)


def feast(a, paper):
    a.fill(box(0, 0, a.w, a.h), a.glow((tone(paper, TOP), .05), (tone(paper, SHADE), .6), tone(paper, INK), r=.75))
    beams(a, 300, 200, tone(paper, EDGE), .12)
    for x, y, spark in ((84, 128, 'lemon'), (520, 110, 'pink'), (450, 190, 'sky')):
        with a.at(x, y):
            for _ in a.around(12):
                a.line('0,-16 0,-36', tone(spark, TOP), 3.5, .85)
                a.fill(oval(0, -46, 3), '#FFFFFF')
    floor(a, 'wood', 268)
    with a.at(300, 292):
        a.pool(0, 26, 160, 28, '#32150D', .7)
        a.cut(oval(0, 18, 124, 22) + box(-124, 0, 248, 18), 'gold', shade=False, light=False)
        a.cut(oval(0, 0, 124, 22), 'wine')
    bunting(a, -10, 300, 14, 26)
    bunting(a, 300, 610, 14, 26)
    for i, (x, y) in enumerate(a.strew(26, 20, 70, 580, 320)):
        a.fill(box(-5, -3, 10, 6, 1).turn(i * 47).move(x, y), tone(('lemon', 'sky', 'pink', 'leaf')[i % 4], TOP))
    a.borrow('gift', 62, 282, .7, -8)


def summit(a):
    sky(a, DAWN)
    beams(a, 440, 130, '#FFF6C8', .16)
    for x, y, size in ((70, 250, 2.2), (270, 270, 1.8), (560, 260, 2)):
        a.put(peak, x, y, size, 0, 'lilac')
    haze(a, '#FFD9D2', .35)
    for x, top in ((150, 262), (450, 212)):
        a.cut(poly(f'{x - 78},{top} {x + 78},{top} {x + 60},{top + 60} {x + 70},380 {x - 66},380 {x - 56},{top + 70}', 8), 'basalt', shade=(22, 0))
        a.cut(scallops(f'{x - 82},{top - 6} {x},{top - 10} {x + 82},{top - 6} {x + 76},{top + 12} {x + 26},{top + 16} {x - 26},{top + 16} {x - 76},{top + 12}', .16), 'leaf')
    for x, y, size in ((20, 330, 1.5), (300, 336, 1.7), (590, 330, 1.5)):
        a.put(cloud, x, y, size)
    a.cut(taper('226,150 268,92 322,66 356,70', 0, 14, 20, 22), 'gold')
    a.cut(poly('350,42 392,80 342,100', 4), 'gold')


def atelier(a):
    a.fill(box(0, 0, a.w, a.h), a.down(tone('plum', SHADE), tone('plum', BOTTOM)))
    for x in range(6, a.w, 60):
        a.fill(box(x, 0, 30, 270), tone('plum', TOP), .3)
    floor(a, 'wood', 262)
    a.halo(300, 180, 220, '#FFE3F4', .6)
    a.rod('410,96 610,96', 'gold', 5)
    for x, paper in ((452, 'teal'), (512, 'amber'), (572, 'blue')):
        a.rod(f'{x},96 {x},112', 'steel', 2)
        a.put(tunic, x, 142, .68, 0, paper)
    for x, y, look in ((478, 288, ('flame', flame)), (540, 296, ('ice', flake))):
        a.put(thread, x, y, .56, 0, *look)
    bunting(a, -10, 400, 14, 30, ('pink', 'cream'))
    lamp(a, 70, 110)


scene('offer_road', OFFER, road, DAY)
scene('offer_dusk_road', OFFER, road, DAWN)
scene('offer_clover', OFFER, clover_field)
scene('offer_picnic', OFFER, picnic)
scene('offer_night', OFFER, night)
scene('offer_vault', OFFER, vault)
scene('offer_summit', OFFER, summit)
scene('offer_atelier', OFFER, atelier)
scene('offer_feast', OFFER, feast, 'wine')
scene('offer_gala', OFFER, feast, 'blue')


# Banners of the passes, the gifts and the mailbox. Words stand on the left.
def flag(a, x, y, paper, size=1):
    with a.at(x, y, size):
        a.rod('0,0 0,-52', 'wood', 3)
        a.cut(shape('2,-52! 18,-50 36,-42! 18,-34 2,-32!'), paper, line=2.2)


def stage_pass(a):
    sky(a, DAY)
    for x, y, size in ((380, 76, 1.1), (560, 66, 1.4)):
        a.put(peak, x, y, size)
    haze(a, '#DDF6FF', .35)
    land(a, '-40,120! 200,110 400,104 520,92 660,112!', 'leaf')
    a.fill(taper('300,200 420,156 380,128 470,110 500,94', 90, 46, 24, 12, 4), tone('straw', TOP))
    for x, y, size in ((356, 140, .8), (452, 112, .6), (508, 96, .45)):
        flag(a, x, y, 'rose', size)
    for x, y, size in ((290, 104, .6), (596, 110, .8)):
        a.put(pine, x, y, size)
    text_shade(a, tone('moss', INK))


def level_pass(a):
    sky(a, DAWN)
    beams(a, 540, 40, '#FFF6C8', .2)
    for i in range(6):
        x, top = 280 + i * 58, 150 - i * 17
        a.cut(box(x, top, 70, 140, 6), 'stone', inside=lambda: a.flat(box(x - 4, top - 4, 80, 15), 'jade', 1))
    a.halo(560, 34, 70, '#FFFFFF', .8)
    a.put(gold_star, 560, 34, .46, 10)
    text_shade(a, tone('teal', INK))


def hunt_pass(a):
    sky(a, NIGHT)
    stars(a, 16, 70)
    a.halo(400, 46, 90, '#FFF59A', .5)
    a.cut(oval(400, 46, 30), 'lemon')
    for x in range(240, 640, 44):
        a.put(pine, x, a.dice.uniform(84, 104), a.dice.uniform(.8, 1.2), 0, 'teal')
    land(a, '-40,140! 300,132 660,138!', 'night')
    for x, y in ((478, 74), (566, 60), (330, 108)):
        for dx in (-8, 8):
            a.halo(x + dx, y, 14, '#FFBB3C', .8)
            a.fill(oval(x + dx, y, 4, 5), '#FFF59A')
    for i in range(5):
        a.fill(PAW.scale(.17).turn(80).move(250 + i * 36, 158 - i % 2 * 10), tone('night', EDGE), .7)
    text_shade(a, tone('wine', INK))


def summon_pass(a):
    a.fill(box(0, 0, a.w, a.h), a.glow(('#B5D2FF', .02), (tone('blue', BOTTOM), .3), tone('plum', INK), cx=.75, r=.8))
    beams(a, 470, 110, '#FFFFFF', .13)
    stars(a, 22, 170)
    for family, x, y, turn in zip(FAMILIES, (350, 410, 476, 540, 584), (84, 48, 38, 46, 76), (-60, -50, -40, -20, 0)):
        a.put(plain(family), x, y, .56, turn)
    text_shade(a, tone('blue', INK))


def season(a):
    sky(a, DAWN)
    stars(a, 12, 60)
    a.halo(480, 120, 150, '#FFF6C8', .8)
    land(a, '-40,150! 250,140 470,118 660,146!', 'jade')
    for x, y, size, paper in ((376, 104, .42, 'blush'), (446, 84, .5, 'leaf'), (520, 86, .5, 'amber'), (588, 106, .42, 'snow')):
        a.put(tree, x, y, size, 0, paper)
    land(a, '-40,176! 300,164 480,156 660,170!', 'leaf')
    bunting(a, 300, 630, 6, 14)
    text_shade(a, tone('plum', INK))


def presents(a):
    sky(a, DAY)
    beams(a, 90, 96, '#FFFFFF', .22)
    for x, y, size in ((30, 170, 1.2), (170, 182, 1), (420, 186, 1.3), (590, 172, 1.1)):
        a.put(cloud, x, y, size)
    a.fill(box(150, 0, a.w, a.h), a.down((tone('blue', INK), 0, 0), (tone('blue', INK), .2, .62), (tone('blue', INK), 1, .45), x2=1, y2=0))


def letter_box(a):
    a.cut(box(-7, 10, 14, 70, 3), 'bark')
    a.cut(shape('-44,24! -44,-14 -22,-38 26,-38 48,-14 48,24!'), 'rose', shade=(8, 6))
    a.cut(shape('-44,24! -44,-12 -26,-32 -8,-12 -8,24!'), 'dark', line=2.5, shade=None, light=None)
    a.cut(poly('-44,24 -8,24 -20,42 -58,42', 4), 'rose')
    a.put(crest, 21, -4, .3, 0, 'gold')


def bird(a, paper='sky'):
    a.cut(poly('-24,4 -58,-12 -52,14', 3), paper)
    a.cut(shape('-30,6 -8,-14 12,-34 34,-24 34,6 10,28 -18,24'), paper, inside=lambda: a.fill(oval(20, 18, 22, 18), tone('cream', TOP)))
    a.cut(shape('4,0! -14,14 -34,2! -16,-8'), 'blue')
    a.flat(poly('33,-22 48,-15 34,-10', 1), 'amber')
    a.fill(oval(23, -20, 3.6), tone('dark', INK))


@sprite('empty_mailbox', 320, 280)
def empty_mailbox(a):
    a.pool(160, 258, 130, 18, '#0B0F2A', .8)
    a.cut(shape('60,258! 110,238 160,232 214,238 262,258! 160,266'), 'leaf')
    a.put(letter_box, 160, 130, 1.5)
    a.put(bird, 176, 52, .8)
    for x, y, paper in ((106, 238, 'blush'), (214, 240, 'lemon')):
        a.put(blossom, x, y, .28, x, paper)


@sprite('sale_tag', 84, 84)
def sale_tag(a):
    a.cut(rosette(34, 12, .34).move(42, 41), 'pink', line=3)
    a.line(oval(42, 41, 29), tone('pink', EDGE), 1.6, .8)


@sprite('flourish', 200, 28)
def flourish(a):
    a.fill(taper('4,14 100,14 168,14', 0, 3, 5), tone('brass', TOP))
    a.cut(shape('160,14! 174,6 190,14! 174,22'), 'gold', line=1.8)
    a.bead(194, 14, 3, 'gold')


@sprite('step_node', 96, 64)
def step_node(a):
    a.cut(box(4, 4, 88, 54, 24), 'night', line=3)


@sprite('step_node_reached', 96, 64)
def step_node_reached(a):
    a.cut(box(4, 4, 88, 54, 24), 'amber', line=3)


def premium_plate(a):
    a.fill(box(0, 0, a.w, a.h), a.down(tone('violet', BOTTOM), tone('plum', BOTTOM), x2=.4))
    beams(a, 70, a.h / 2, '#FFFFFF', .08)
    a.fill(kit.fox_mark(0, 0, 40).turn(14).move(a.w - 44, a.h - 34), '#FFFFFF', .08)


scene('pass_stage', BANNER, stage_pass)
scene('pass_level', BANNER, level_pass)
scene('pass_hunt', BANNER, hunt_pass)
scene('pass_summon', BANNER, summon_pass)
scene('pass_season', SEASON, season)
scene('gift_sky', BANNER, presents)
scene('premium_plate', (244, 132), premium_plate, frame='gold')
