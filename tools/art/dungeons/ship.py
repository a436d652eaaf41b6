"""The Pirate Ship in three storeys: the open deck, the gun deck below it and the captain's hold at the bottom."""
from art.dungeons.floors import *
from art.places.parts import clouds, lamp

HULL, DECK, SAIL, SEA, ROPE = '#8a5440', '#e0bc88', '#f7ecd4', '#2fa4bc', '#d9b878'


def sky():
    d = air('#4ca0dc', '#9cd8ec', '#fdf0cc')
    clouds(d, ((300, 250, 1.3), (1000, 170, .9), (1640, 300, 1.2)), '#ffffff', '#d8ecf8')
    return d


def far():
    d = strip(2, 620)
    for x, wide, tall in ((420, 170, 80), (1500, 240, 110)):
        d.add(smooth([at(x - wide, 310), at(x - wide * .4, 300 - tall * .6), at(x, 300 - tall), at(x + wide * .5, 300 - tall * .4), at(x + wide, 310)], pull=.12), '#78b8a8')
    d.add(box(0, 300, WIDTH, 620), down(d, 300, 620, '#8fdce0', SEA))
    d.add([leaf(at(x, y), at(x + r * y / 300, y), 7, -.04) for x, y, r in scatter(d, 70, 320, 610, 30, 70)], '#ffffff', .6)
    return d


def skull(x, y, r):
    return [disc(x, y - r * .2, r * .62, r * .56), box(x - r * .34, y, x + r * .34, y + r * .56), *(limb([at(x - r, y + r * (.6 + s * .34)), at(x + r, y + r * (.6 - s * .34))], [r * .18] * 2) for s in (-1, 1))]


def near():
    d = strip(3, 720)
    for x in (512, 1536):
        feet = [x + s * k for s in (-1, 1) for k in (250, 320, 390)]
        line(d, [polygon(at(u, 560), at(x + (u - x) * .12, 10)) for u in feet], '#7d5a44', 5)
        line(d, [polygon(at(x + s * 250 * t, 10 + (t - .12) * 625), at(x + s * 390 * t, 10 + (t - .12) * 625)) for s in (-1, 1) for t in (.3, .4, .5, .6, .7, .8, .9)], '#7d5a44', 3.5)
        solid(d, box(x - 28, 0, x + 28, 700), OAK, 3, 0, True)
        solid(d, smooth([at(x + u, v) for u, v in ((-250, 90), (0, 96), (250, 90), (286, 240), (250, 400), (0, 366), (-250, 400), (-226, 240))], pull=.08), SAIL if x < 1000 else '#4a3f68', 3, 0)
        line(d, [smooth([at(x + u, 98), at(x + u + 26, 240), at(x + u, 372)], closed=False) for u in (-170, 170)], '#a8907c', 3, .5)
        for piece in skull(x + 16, 220, 84):
            d.add(piece, '#4a3f68' if x < 1000 else SAIL)
        d.add([disc(x + 16 + s * 22, 206, 14, 16) for s in (-1, 1)], SAIL if x < 1000 else '#4a3f68')
        solid(d, limb([at(x - 280, 88), at(x + 280, 88)], [22, 22]), OAK, 2.5)
    for x in range(32, WIDTH, 64):
        solid(d, smooth([at(x + u, v) for u, v in ((-7, 540), (7, 540), (14, 590), (7, 630), (-7, 630), (-14, 590))], pull=.1), OAK, 2, 0, True)
    planks(d, 620, 720, 34, HULL)
    for y in (526, 610):
        solid(d, box(-20, y, WIDTH + 20, y + 22), lighter(HULL, .08), 3, 6)
    for x in (0, 1024):
        line(d, disc(x, 610, 44), '#8a3a48', 30)
        line(d, disc(x, 610, 44), '#fff4e0', 24)
        d.add(disc(x, 610, 44), 'none', stroke=SEA, stroke_width=24, stroke_dasharray='34.5 34.5')
    return d


def hull(seed, colour, portholes):
    d = strip(seed, 720)
    planks(d, 0, 720, 52, colour)
    for x in range(256, WIDTH, 512):
        if portholes:
            solid(d, disc(x, 470, 84), BRASS, 4, 9)
            d.add(disc(x, 470, 62), down(d, 410, 530, *portholes), stroke='#7d4f2c', stroke_width=4)
            d.add([leaf(at(x - 30, 478), at(x + 18, 472), 26), polygon(at(x + 12, 473), at(x + 36, 456), at(x + 36, 490))], '#ffb058')
            d.add([disc(x + math.cos(a) * 73, 470 + math.sin(a) * 73, 5) for a in (i * math.tau / 8 for i in range(8))], '#fff0c0')
    for x in range(0, WIDTH, 512):
        solid(d, limb([at(x, 730), at(x + 8, 400), at(x, -10)], [62, 54, 62]), darker(colour, .04), 3, 12, True)
        for side in (-1, 1):
            solid(d, limb([at(x + side * 16, 330), at(x + side * 60, 250), at(x + side * 150, 214)], [30, 30, 26]), darker(colour, .04), 2.5)
    solid(d, box(-20, 170, WIDTH + 20, 220), darker(colour, .05), 3, 12)
    gloom(d, 0, 420, '#1c1028', .75)
    for x in range(0, WIDTH, 512):
        halo(d, x, 440, 150, '#ffd070', .6)
        lamp(d, x, 384, .85)
    return d


def gun_deck_wall():
    d = hull(4, HULL, ('#a8ecf0', '#2fa4bc'))
    for x in (256, 1280):
        solid(d, smooth([at(x - 190, 270), at(x, 320), at(x + 190, 270), at(x + 110, 350), at(x, 372), at(x - 110, 350)], pull=.12), SAIL)
    for x in (640, 720, 1660, 1900):
        barrel(d, x, 712, 1)
    return d


def hold_wall():
    d = hull(5, '#5f4a5c', ('#2c7f9c', '#1c3a6c'))
    for x, wide, tall in ((120, 180, 130), (800, 210, 150), (1420, 170, 110), (1860, 130, 90)):
        hoard(d, x, 716, wide, tall, 26)
    return d


def cannon():
    d = prop(6)
    solid(d, limb(points('-96,-84 -40,-104 50,-134 120,-156'), [84, 80, 64, 56]), '#4f4c70')
    solid(d, limb(points('108,-190 128,-126'), [20, 20]), '#66628c', 2.5, 0)
    solid(d, limb(points('-12,-152 10,-78'), [12, 12]), BRASS, 2, 0)
    solid(d, shape('-110,-24 -104,-62 -40,-70 -20,-100 40,-100 64,-24'), HULL)
    for x in (-74, 36):
        solid(d, disc(x, -30, 31), OAK)
        solid(d, disc(x, -30, 10), IRON, 2, 0)
    for x, y in ((112, -18), (150, -18), (131, -48)):
        solid(d, disc(x, y, 20), '#4f4c70', 2, 3)
    return stood(d, 320)


def cargo():
    d = prop(7)
    crate(d, -56, -4, 140)
    crate(d, -44, -166, 96, lighter(OAK, .05))
    barrel(d, 84, 0, 1.15, HULL)
    return stood(d, 330)


def helm():
    d = prop(8)
    solid(d, shape('-50,0 -26,-190 26,-190 50,0'), HULL, side=True)
    for a in (i * math.tau / 8 + .2 for i in range(8)):
        solid(d, limb([at(0, -200), at(0, -200) + cmath.rect(100, a), at(0, -200) + cmath.rect(128, a)], [11, 11, 18]), OAK, 2, 3)
    line(d, disc(0, -200, 84), darker(OAK, .22), 24)
    line(d, disc(-1, -201, 84), lighter(OAK, .06), 17)
    solid(d, disc(0, -200, 25), GOLD)
    return stood(d, 170)


def rope_coil():
    d = prop(9)
    for i in range(4):
        ring = disc(0, -28 - i * 17, 76 - i * 3, 25)
        line(d, ring, darker(ROPE, .24), 22)
        line(d, ring, ROPE, 16)
        d.add(ring, 'none', .5, stroke=darker(ROPE, .16), stroke_width=16, stroke_dasharray='3 12')
    solid(d, limb(points('70,-24 112,-8 150,-14'), [16, 16, 14]), ROPE, 2.5, 0)
    return stood(d, 220)


def booty():
    d = prop(10)
    chest(d, 0, -6, 1.25)
    d.add([disc(-70 + i * 11, -104 + 62 * math.sin(i / 8 * math.pi), 7) for i in range(9)], '#fff4f4', stroke='#b894b0', stroke_width=2)
    return stood(d, 280)


def deck(colour, light, edge, seed):
    d = field(seed)
    d.group('boards')
    planks(d, 0, 1280, 53, colour, .13, 512)
    for x, y in ((330, 300), (1354, 900), (1750, 330), (760, 960)):   # gratings
        d.add(box(x - 104, y - 74, x + 116, y + 88), SHADE, .2)
        d.add(box(x - 110, y - 80, x + 110, y + 80), darker(colour, .07), stroke=darker(colour, .2), stroke_width=3)
        d.add([box(x + u, y + v, x + u + 20, y + v + 20) for u in range(-90, 90, 32) for v in range(-58, 60, 32)], darker(colour, .34))
    d.cracks(8, 380, 900, darker(colour, .26), .45)
    lit(d, light, edge, .34)
    return d


def ground():
    d = deck(DECK, '#fff8dc', '#7a4838', 23)
    d.pools(((900, 380, 64), (1800, 860, 80), (220, 900, 56)), '#c9a478', '#b08c68', ('#7cc8d0', '#c4f0ec'), '#ffffff')
    d.add([star(p.real, p.imag, 17, 5, .45, p.real) for p in d.spots(6, 200, 1100)], '#f29a6c', stroke='#c4604c', stroke_width=2, stroke_linejoin='round')
    return d


def gun_deck_floor():
    d = deck('#c9a07c', '#ffe4b0', '#2c1830', 24)
    d.litter(70, 90, 1200, ('#e8c868', '#d9b050'), '#5a3d22', 26)
    return d


def hold_floor():
    d = deck('#b0989c', '#ffe8b0', '#1c1838', 25)
    for x in CENTRES:
        medallion(d, x, 260, '#9cb4c0', '#d9b866')
        d.add(skull(x, MIDDLE - 10, 110)[0], '#e8e4d4')
        d.add([disc(x + s * 28, MIDDLE - 30, 17, 20) for s in (-1, 1)], '#7c94a8')
        d.add(skull(x, MIDDLE - 10, 110)[1:], '#e8e4d4')
    coins(d, [(p.real, p.imag, 10) for p in d.beds(26, 80, 1200, (2, 7), 30)], .9)
    return d


def gangway(colour):
    d = far_verge()
    d.group('gangway')
    gloom(d, FAR_WALL - 20, FAR_WALL + 60, SHADE, .4)
    planks(d, -10, FAR_WALL - 40, 46, colour)
    planks(d, FAR_WALL - 44, FAR_WALL - 10, 34, darker(colour, .14))
    gloom(d, 0, 260, SHADE, .45)
    return d


def gunwale(colour, beyond=None):
    d = near_verge()
    d.group('gunwale')
    gloom(d, NEAR_WALL, NEAR_WALL - 50, SHADE, .3)
    planks(d, NEAR_WALL + 40, 560, 50, darker(colour, .05))
    planks(d, NEAR_WALL, NEAR_WALL + 50, 50, lighter(colour, .12))
    d.add(box(0, NEAR_WALL + 100, WIDTH, NEAR_WALL + 116), GOLD)
    if beyond:
        for y, tone in ((290, '#e8fcfc'), (310, lighter(beyond, .08)), (400, beyond)):
            d.terrace(d.wave(y, (3, 14), (7, 8)), 'near', tone, '#e8fcfc', SHADE, 'surf', 110, 22)
    return fade_out(d, darker(beyond, .08) if beyond else '#1c1028')


def build():
    publish_place('ship', sky, far, near, ground, cannon, cargo, helm, rope_coil, light='#80703c', shafts=.7, verge_far=gangway(lighter(HULL, .14)), verge_near=gunwale(HULL, SEA))
    dark = dict(sky=air('#1c1028', '#1c1028'), far=air('#1c1028', '#281830'))
    publish_place('ship_guns', cannon, cargo, rope_coil, light='#6a4828', near=gun_deck_wall(), ground=gun_deck_floor(), verge_far=gangway(HULL), verge_near=gunwale(HULL), **dark)
    publish_place('ship_hold', booty, cargo, light='#5c5030', near=hold_wall(), ground=hold_floor(), verge_far=gangway('#6f586c'), verge_near=gunwale('#5f4a5c'), **dark)
