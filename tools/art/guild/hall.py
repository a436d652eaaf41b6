"""The guild hall with its furniture, the headers of its screens and the lairs of the raid's bosses."""
from art.lib.motifs import *
from art.progress.cards import sheet

DOOR = shape('216,418! 216,300 243,236 308,210 373,236 400,300 400,418!')
LAIRS = {
    'fire': (('#3A1230', '#8E2A34', '#FF9A3C'), 'basalt', 'wine', 'flame'),
    'ice': (('#141C4E', '#2F5FB0', '#A8ECFF'), 'night', 'blue', 'ice'),
    'lightning': (('#1A1040', '#55309C', '#E2B4FF'), 'night', 'plum', 'violet'),
}


def beam(a, x, y, width, height, paper='bark'):
    grain = f'{x + width * .4},{y + 14} {x + width * .55},{y + height * .4} {x + width * .4},{y + height * .8}' if height > width else \
        f'{x + 20},{y + height * .5} {x + width * .3},{y + height * .4} {x + width * .6},{y + height * .6}'
    a.cut(box(x, y, width, height, 3), paper, line=2.2, inside=lambda: a.line(grain, tone(paper, SHADE), 2, .7))


def window(a, x):
    pane = twin('0,-62 30,-48 40,-16 40,56! 0,56!').move(x, 196)

    def view():
        a.cut(CLOUD.scale(.6, .35).move(x - 12, 180), 'snow', line=0)
        a.cut(oval(x + 14, 262, 60, 36), 'leaf', line=0)
        a.line(f'{x},130 {x},254|{x - 42},196 {x + 42},196', tone('bark', BOTTOM), 6)
    a.halo(x, 200, 110, '#FFF6C8', .5)
    a.cut(twin('0,-72 37,-56 49,-18 49,62! 0,62!').move(x, 196), 'wood', line=2.2)
    a.cut(pane, 'sky', line=2, shade=(-3, -4), light=None, inside=view)
    beam(a, x - 56, 254, 112, 13, 'wood')


def pennants(a, left, right, y):
    def along(share):
        return left + (right - left) * share, y + 30 * math.sin(math.pi * share)
    a.line(smooth(*[along(i / 4) for i in range(5)], closed=False), tone('bark', INK), 2.5)
    for i, paper in enumerate(('rose', 'gold', 'teal', 'cream', 'blue')):
        with a.at(*along((i + .5) / 5), 1, 26 - i * 13):
            a.cut(poly('-13,0 13,0 0,30', 2), paper, line=1.6)


def floor(a):
    a.fill(box(0, 418, 616, 272), a.down('#A5683C', ('#D9A066', .45), ('#B9783F', 1)))
    for i in range(-7, 8):
        a.line(f'{308 + i * 44},418 {308 + i * 84},690', '#7A4424', 2, .55)
        for y in a.dice.sample(range(440, 680, 24), 2):
            spread = 44 + 40 * (y - 418) / 272
            a.line(f'{308 + i * spread},{y} {308 + (i + 1) * spread},{y}', '#7A4424', 1.6, .4)
    for x in (108, 508):
        a.fill(poly(f'{x - 30},430 {x + 50},430 {x + 110},620 {x - 10},620', 6), '#FFF6C8', .16)

    def weave():
        a.line('238,418 176,700|378,418 440,700', tone('gold', TOP), 5)
        for y, size in ((470, 12), (530, 17), (610, 23)):
            a.fill(star(size * 1.7, size * .7, 4, 0).scale(1, .55).move(308, y), tone('gold', TOP), .5)
    a.cut(poly('226,418 390,418 460,700 156,700', 2), 'red', line=2, shade=None, light=None, inside=weave)
    a.fill(box(0, 418, 616, 46), a.down(('#1B1030', 0, .4), ('#1B1030', 1, 0)))


def hall(a):
    frame = box(3, 3, 610, 684, 20)
    with a.within(frame + DOOR, hole=True):
        a.fill(box(0, 0, 616, 420), a.down('#B9835A', ('#F3D9A4', .4), ('#E2B87C', 1)))
        for x, y in a.strew(26, 10, 90, 600, 320):
            a.fill(box(x, y, 26, 11, 4), '#C8945C', .35)
        for x in range(-10, 616, 42):
            beam(a, x, 334, 42, 90, 'wood')
        beam(a, -6, 322, 630, 16)
        for x in (-8, 176, 414, 598):
            beam(a, x, 30, 26, 392)
        for x, turn in ((34, 45), (160, -45), (456, 45), (582, -45)):
            with a.at(x, 70, 1, turn):
                beam(a, -8, -40, 16, 80)
        window(a, 97)
        window(a, 519)
        beam(a, -6, -4, 630, 46)
        pennants(a, 6, 186, 46)
        pennants(a, 430, 610, 46)
        floor(a)

        for degrees in range(-90, 91, 20):
            with a.at(308 + 102 * math.sin(math.radians(degrees)), 304 - 104 * math.cos(math.radians(degrees)), 1, degrees):
                a.cut(poly('-20,-16 20,-16 15,20 -15,20', 4), 'stone', line=2.2)
        for x in (188, 394):
            for y in (324, 356, 388):
                a.cut(box(x, y, 34, 32, 5), 'stone', line=2.2)

        flag = twin('0,14! 70,14! 68,90 72,186! 0,160!').move(308, 0)
        a.fill(flag.move(6, 7), '#1B1030', .25)
        a.cut(flag, 'night', line=2.6, inside=lambda: a.line(twin('0,0! 61,0! 59,90 62,172! 0,150!').move(308, 0), tone('gold', TOP), 3))
        a.rod('228,18 388,18', 'gold', 8)
        for x in (226, 390):
            a.bead(x, 18, 9, 'gold')
        for x in (189, 427):
            a.halo(x, 176, 74, '#FFD070', .7)
            a.put(lantern, x, 170, .5)
        a.fill(box(0, 0, 616, 690), a.glow(('#2A1230', .62, 0), ('#2A1230', 1, .5), r=.75))
    a.line(frame, tone('bark', INK), 5)


def cup(a):
    for _ in a.sides():
        a.rod('28,-36 50,-34 46,-10 22,4', 'gold', 7)
    a.cut(twin('0,10! 8,12 8,30 24,40! 24,50! 0,50!'), 'gold')
    a.cut(twin('0,-48! 36,-48! 32,-10 16,12 0,17'), 'gold')
    a.put(crest, 0, -18, .32)


def trophies(a):
    a.pool(95, 224, 96, 14, '#1B1030', .45)
    a.cut(box(18, 84, 154, 140, 8), 'wood')
    a.cut(box(30, 100, 130, 104, 4), 'bark', line=2, shade=(-4, -6), light=None)
    for x, paper, ribbon in ((54, 'steel', 'blue'), (95, 'gold', 'rose'), (136, 'copper', 'leaf')):
        a.put(medal, x, 124, .36, 0, paper, gold_star, paper, ribbon=ribbon)
    beam(a, 26, 152, 138, 9, 'wood')
    for i, paper in enumerate(('rose', 'teal', 'gold', 'blue', 'plum')):
        a.cut(box(36 + i * 14, 168 + i % 2 * 5, 13, 36 - i % 2 * 5, 2), paper, line=1.6)
    a.put(cup, 134, 186, .34)
    beam(a, 8, 76, 174, 16, 'wood')
    a.put(cup, 95, 41, .72)
    a.put(crystal, 32, 60, .34, -8, 'sky')
    a.put(shell, 158, 62, .3)
    a.glint(128, 14, 9)


def awning(a, left, top, count, width, height):
    for i in range(count):
        a.cut(box(left + i * width, top, width, height, (0, 0, width / 2, width / 2)), 'cream' if i % 2 else 'teal', line=2)


def counter(a):
    a.pool(95, 224, 96, 14, '#1B1030', .45)
    a.cut(box(22, 40, 146, 120, 4), 'bark', line=2, shade=(-4, -14), light=None)
    for x in (14, 164):
        beam(a, x, 30, 12, 130, 'wood')
    a.put(flask, 48, 122, .46, 0, 'rose')
    a.put(pouch, 140, 120, .5, 0, 'straw')
    a.put(crystals, 95, 120, .52, 0, 'violet')
    for i in range(5):
        beam(a, 15 + i * 32, 154, 32, 70, 'wood')
    beam(a, 5, 144, 180, 16)
    a.put(coin, 95, 186, .42)
    awning(a, 4, 20, 7, 26, 50)
    beam(a, 2, 10, 186, 14)


def lectern(a):
    a.pool(95, 166, 62, 10, '#1B1030', .5)
    a.cut(twin('0,80! 14,80! 11,116 18,144 46,156! 46,168! 0,168!').move(95, 0), 'wood')
    a.cut(poly('32,44 158,44 174,108 16,108', 6), 'bark')
    a.cut(poly('36,40 154,40 166,98 24,98', 4), 'blue', line=2)
    with a.at(95, 0):
        for _ in a.sides():
            a.cut(shape('0,40! 24,30 53,34! 63,90! 30,86 0,95!'), 'cream', line=2,
                  inside=lambda: a.line('12,50 28,44 45,46|12,62 30,56 48,58|12,74 26,69 38,69', tone('wood', BOTTOM), 2.4))
        a.cut(poly('-5,92 5,92 6,124 0,118 -6,124', 1), 'rose', line=1.6)
    a.put(feather, 36, 34, .56, -24, 'snow', 'sky')


def header(a, draw, *colours):
    frame = box(2, 2, 612, 146, 18)
    with a.within(frame):
        a.fill(box(0, 0, 616, 150), a.down(*colours))
        draw(a)
    a.line(frame, tone('night', INK), 4)


def shelves(a):
    for x in range(0, 616, 56):
        a.line(f'{x},0 {x},150', tone('bark', INK), 2, .4)
    a.halo(220, 90, 220, '#FFD070', .35)
    wares = ((flask, 'sky'), (crystals, 'pink'), (pouch, 'straw'), (flask, 'flame'), (key, 'gold'), (gem, 'leaf'))
    for i, (draw, paper) in enumerate(wares):
        a.put(draw, 46 + i * 64, 96, .56, 0, paper)
    beam(a, -6, 126, 630, 30, 'wood')
    awning(a, -8, -10, 15, 42, 56)


def podium(a):
    a.halo(470, 70, 200, '#FFE9A6', .55)
    for x, y in a.strew(22, 280, 8, 606, 110):
        with a.at(x, y, 1, a.dice.uniform(0, 180)):
            a.fill(box(-4, -2, 8, 4, 1), tone(a.dice.choice(('gold', 'rose', 'sky', 'lime')), TOP))
    for x, top, paper, cloth in ((380, 116, 'steel', 'teal'), (560, 126, 'copper', 'violet'), (470, 102, 'gold', 'red')):
        a.rod(f'{x},{top} {x},{top - 90}', 'wood', 5)
        a.cut(twin('0,0! 27,0! 26,34 28,68! 0,54!').move(x, top - 84), cloth, line=2.2)
        a.put(crest, x, top - 58, .34, 0, 'cream' if paper != 'gold' else 'gold')
        a.rod(f'{x - 32},{top - 84} {x + 32},{top - 84}', paper, 5)
        a.cut(box(x - 44, top, 88, 70, 5), paper, line=2.4)


def lair(a, colours, rock, ground, element):
    frame = box(2, 2, 612, 292, 18)
    with a.within(frame):
        a.fill(box(0, 0, 616, 296), a.down(colours[0], (colours[1], .5), (colours[2], .85)))
        a.halo(420, 190, 230, colours[2], .7)
        a.fill(shape('-10,220! 60,130! 130,190! 220,110! 300,200! 380,150! 470,205! 560,100! 630,170! 630,300! -10,300!'), colours[1], .75)
        for x, top, lean in ((236, 120, -4), (306, 168, 3), (596, 70, 4)):
            with a.at(x, 250, 1, lean):
                a.cut(poly(f'-24,10 -21,{top - 250} -4,{top - 240} 10,{top - 258} 23,{top - 244} 25,10', 3), rock, line=0,
                      inside=lambda: a.line('-6,-20 6,-36 -6,-52 6,-66', colours[2], 3, .8))
        a.cut(shape('-10,246! 140,232 330,240 480,230 630,242! 630,310! -10,310!'), ground, line=0, shade=False, light=(0, 4))
        a.pool(440, 272, 170, 22, colours[2], .6)
        for x, y, size in ((266, 262, .46), (594, 266, .56)):
            a.put(flame if element == 'flame' else crystals, x, y - 12, size, 0, element)
        for x, y in a.strew(20, 220, 20, 606, 220):
            a.glint(x, y, a.dice.uniform(2, 5))
        a.fill(box(0, 0, 300, 296), a.down((colours[0], 0, .75), (colours[0], 1, 0), x2=1, y2=0))
    a.line(frame, tone('night', INK), 4)


def members(a):
    a.put(crest, -27, -14, .66, -12, 'steel')
    a.put(crest, 27, -14, .66, 12, 'straw')
    a.put(crest, 0, 16, .84, 0, 'fox')


def raid(a):
    a.put(flame, 0, -26, .8)
    for _ in a.sides():
        a.cut(shape('26,-14! 44,-22 50,-46! 62,-20 54,2 36,10!'), 'cream')
    a.cut(twin_poly('0,-22 30,-20 42,6 34,40 0,52', 8), 'stone')
    for _ in a.sides():
        a.flat(poly('7,10 30,0 28,16 12,19', 2), 'amber')
    a.line('-18,36 -9,31 0,37 9,31 18,36', tone('stone', INK), 4)


CHEVRON = twin_poly('0,-34 50,12 32,32 0,2', 6)

sheet('guild/hall', hall, size=(616, 690))
sheet('guild/trophies', trophies, size=(190, 236))
sheet('guild/counter', counter, size=(190, 236))
sheet('guild/lectern', lectern, size=(190, 176))
sheet('guild/shop_header', header, shelves, '#4A2A20', '#7A4A2C', size=(616, 150))
sheet('guild/ranking_header', header, podium, '#232B66', '#6A4A9C', size=(616, 150))
for name, look in LAIRS.items():
    sheet(f'guild/lair_{name}', lair, *look, size=(616, 296))
for name, draw in (('members', members), ('raid', raid), ('crown', crown), ('up', cut_as(CHEVRON, 'cream')), ('down', cut_as(CHEVRON.scale(1, -1), 'cream'))):
    register(f'guild/{name}', draw)
