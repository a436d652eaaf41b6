"""The tailor's shop: backdrops and puppets of the costume reveal, and the fitting room of the costume screens."""
from art.icons.banners import Sheet, barrel, tree
from art.lib import output
from art.lib.motifs import *
from art.lib.pen_puppet import write_puppet

WIDTH, HEIGHT = 720, 1280
CLOTHS = ('rose', 'sky', 'amber', 'leaf', 'violet', 'teal', 'cream', 'wine')


def spool(a, thread='rose'):
    a.cut(box(-30, -38, 60, 76, 8), thread,
          inside=lambda: a.line('|'.join(f'-32,{y} 0,{y + 5} 32,{y + 3}' for y in range(-30, 36, 11)), tone(thread, SHADE), 2.5))
    for y in (-44, 44):
        a.cut(box(-42, y - 9, 84, 18, 8), 'straw')


def button(a, paper='sky'):
    a.cut(oval(0, 0, 40), paper, inside=lambda: a.line(oval(0, 0, 29), tone(paper, SHADE), 4))
    a.fill(both(oval(10, -10, 5) + oval(10, 10, 5)), tone(paper, INK))


def needle(a):
    a.cut(twin('0,-120 11,-104 9,-40 0,120!'), 'steel')
    a.fill(oval(0, -96, 3.6, 13), tone('steel', INK))


def blade(a):
    a.line(oval(26, 82, 22, 28), tone('gold', INK), 19)
    a.line(oval(26, 82, 22, 28), tone('gold', TOP), 11)
    a.cut(taper('16,58 4,20 0,0', 14, 18, 22), 'gold')
    a.cut(shape('14,10! 6,-60 -14,-130! -20,-60 -12,12!'), 'steel')


def hanger(a, paper, trim='gold'):
    a.rod('0,-34 0,-50 9,-57 2,-66 -7,-61', 'gold', 4)
    tunic(a, paper, trim)


def dummy(a, paper):
    a.rod('0,40 0,150', 'wood', 12)
    a.cut(twin('0,140 30,150 44,168! 0,172'), 'wood')
    a.bead(0, -66, 13, 'wood')
    a.put(tunic, 0, 0, 1.3, 0, paper)


def shelf(a, width, fill):
    fill(a)
    for _ in a.sides(width / 2 - 26, 14):
        a.cut(poly('-7,0 7,0 7,34 -7,10'), 'bark')
    a.cut(box(-width / 2, 0, width, 18, 5), 'wood')


def cloth_bolts(a):
    for i, (x, y) in enumerate(((-62, -24), (-12, -24), (38, -24), (-37, -66), (13, -66))):
        a.cut(oval(x + 10, y, 24), CLOTHS[i], inside=lambda: a.line(SWIRL.scale(.55).move(x + 12, y + 3), tone(CLOTHS[i], SHADE), 3))


def spools(a):
    for i, x in enumerate((-66, -22, 22, 66)):
        a.put(spool, x, -25, .46, 0, CLOTHS[i + 3])


def bunting(a, left, right, y, sag, count):
    def height(share):
        return y + sag * 4 * share * (1 - share)

    a.rod(f'{left},{y} {(left + right) / 2},{y + sag} {right},{y}', 'cream', 3)
    for i in range(count):
        share = (i + .5) / count
        with a.at(left + (right - left) * share, height(share), 1, (.5 - share) * 26):
            a.cut(poly('-22,0 22,0 0,50', 4), CLOTHS[i % 6])


def room(a, wall, floor_top):
    """Striped wallpaper, a wainscot and floorboards over the whole sheet."""
    width, height = a.shown
    a.fill(box(0, 0, width, height), a.down(tone(wall, SHADE), tone(wall, BOTTOM)))
    for x in range(-12, width, 84):
        a.fill(box(x, 0, 42, floor_top), tone(wall, TOP), .2)
    rail = floor_top - height * .11
    a.fill(box(0, rail, width, floor_top - rail), tone('bark', BOTTOM))
    for x in range(10, width, 100):
        a.line(box(x, rail + 16, 80, floor_top - rail - 26, 5), tone('bark', INK), 3, .55)
    a.rod(f'-10,{rail} {width + 10},{rail}', 'wood', 9)
    a.fill(box(0, floor_top, width, height - floor_top), a.down(tone('wood', SHADE), tone('wood', TOP)))
    for i in range(-8, 9):
        a.line(f'{width / 2 + i * 56},{floor_top} {width / 2 + i * 104},{height}', tone('wood', INK), 3, .5)
    a.fill(box(0, floor_top - 2, width, 40), a.down((tone('wood', INK), 0, .8), (tone('wood', INK), 1, 0)))


def vignette(a, colour, alpha=.75):
    a.fill(box(0, 0, *a.shown), a.glow((colour, .5, 0), (colour, 1, alpha), cy=.56, r=.76))


def rug(a, x, y, radius, paper):
    a.cut(oval(x, y, radius, radius * .22), paper, shade=False, inside=lambda: a.line(oval(x, y, radius - 16, radius * .22 - 8), tone('gold', TOP), 3))


def street(a):
    a.fill(box(0, 0, WIDTH, HEIGHT), a.down('#141A4E', ('#43308A', .42), ('#D9789C', .72)))
    for x, y in a.strew(46, 10, 20, 710, 560):
        a.glint(x, y, a.dice.uniform(3, 9))
    a.halo(590, 200, 150, '#FFF6C8', .4)
    a.put(moon, 590, 200, 1.3)
    for x, y, size in ((90, 330, 1.7), (660, 430, 1.3)):
        a.put(cloud, x, y, size, 0, 'violet')
    for x, top, wide in ((-30, 720, 130), (90, 660, 110), (540, 690, 120), (650, 740, 110)):
        a.fill(poly(f'{x},1000 {x},{top + 60} {x + wide / 2},{top} {x + wide},{top + 60} {x + wide},1000', 6), '#3A2A78')
        a.fill(box(x + wide / 2 - 10, top + 70, 20, 28, 8), '#FFD77A', .85)
    a.put(tree, 10, 830, 1.3, 0, 'teal')
    a.put(tree, 716, 850, 1.2, 0, 'teal')
    a.fill(box(0, 980, WIDTH, 300), a.down(tone('basalt', BOTTOM), tone('basalt', SHADE)))
    for row, y in enumerate((996, 1028, 1066, 1112, 1166, 1230)):
        wide = 62 + 14 * row
        for x in range(-wide + row % 2 * wide // 2, WIDTH + wide, wide):
            a.fill(oval(x + a.dice.uniform(-4, 4), y + row * 4, wide * .45, 11 + row * 3.2), tone('basalt', TOP), a.dice.uniform(.55, 1))
    a.pool(360, 1060, 380, 130, '#FFC766', .55)
    vignette(a, '#0E1138', .6)


def shop_front(a):
    def window(paper):
        pane = twin('0,-74 40,-58 54,-20 54,62! 0,62!')
        a.cut(pane.scale(1.18, 1.14), 'bark')
        a.fill(pane, a.glow('#FFFBE0', ('#FFD77A', .6), '#F59A3C'))
        a.put(tunic, 0, 8, .78, 0, paper)
        a.cut(box(-70, 60, 140, 26, 7), 'wood')
        for x, petals in ((-46, 'blush'), (-14, 'snow'), (18, 'rose'), (48, 'blush')):
            a.put(blossom, x, 58, .28, x, petals)

    a.piece('house')
    a.cut(box(140, -700, 62, 170, 6), 'copper', inside=lambda: a.line('140,-660 204,-660|140,-626 204,-626|170,-660 170,-626', tone('copper', SHADE), 3))
    a.cut(box(128, -712, 86, 26, 7), 'stone')
    a.cut(twin('0,-640! 246,-440! 258,-220 250,-12! 0,-12!'), 'cream', line=5, shade=(16, 0),
          inside=lambda: a.rod('-260,-372 260,-372|-130,-372 -130,-560|130,-372 130,-560|-240,-380 -136,-470|240,-380 136,-470', 'wood', 15))
    with a.at(0, -492):
        a.cut(oval(0, 0, 62), 'bark')
        a.fill(oval(0, 0, 48), a.glow('#FFFBE0', '#FFB84A'))
        a.rod('-46,0 46,0|0,-46 0,46', 'bark', 6)
    for _ in a.sides():
        a.cut(taper('-8,-690 110,-600 220,-490 312,-420', 70, 74, 70, 46), 'teal', line=5,
              inside=lambda: a.line('|'.join(f'{x + 22},{y - 30} {x + 12},{y + 4} {x - 16},{y + 22}' for x, y in (
                  (50, -650), (104, -606), (156, -556), (208, -502), (262, -456))), tone('teal', SHADE), 4))
    a.put(crest, 0, -700, .9, 0, 'gold')
    for x, paper in ((-166, 'sky'), (166, 'rose')):
        with a.at(x, -170):
            window(paper)
    door = twin('0,-262 52,-240 72,-186 72,-14! 0,-14!')
    a.cut(door.scale(1.2, 1.05), 'stone')
    a.fill(door, a.glow('#FFFFFF', ('#FFF0A8', .5), '#FFB84A'))
    for i in range(8):
        with a.at(-238 + 68 * i, -352):
            a.cut(shape('-31,0! 31,0! 36,50 0,74 -36,50'), 'cream' if i % 2 else 'rose', shade=(0, 8))
    a.rod('-276,-352 276,-352', 'gold', 9)
    a.cut(box(-116, -22, 232, 22, 8), 'stone')
    a.put(barrel, 284, -46, .74)
    a.put(spool, 284, -122, .56, 0, 'amber')
    a.piece('door', 'house', -72, -130)
    a.cut(door, 'wine', inside=lambda: a.line('-36,-260 -36,-14|0,-262 0,-14|36,-260 36,-14', tone('wine', SHADE), 4))
    a.put(heart, 0, -190, .42, 0, 'gold')
    a.bead(46, -118, 9, 'gold')
    a.piece('bracket', 'house')
    a.rod('-250,-430 -340,-430|-252,-392 -300,-428', 'iron', 7)
    a.piece('sign', 'house', -304, -428)
    a.rod('-304,-428 -304,-392', 'iron', 4)
    a.cut(oval(-304, -344, 50), 'gold')
    a.put(button, -304, -344, 1, 12, 'teal')


def shop_inside(a):
    room(a, 'teal', 900)
    a.halo(360, 720, 440, '#FFE9A6', .55)
    for x, y, fill in ((116, 400, cloth_bolts), (604, 400, spools), (116, 560, spools), (604, 580, cloth_bolts)):
        a.put(shelf, x, y, 1, 0, 200, fill)
    a.put(dummy, 80, 780, 1.05, 0, 'violet')
    a.put(dummy, 646, 790, 1.05, 0, 'amber')
    rug(a, 360, 1040, 300, 'wine')
    bunting(a, -20, 740, 110, 70, 11)
    vignette(a, tone('teal', INK))


def mirror(a):
    glass = twin('0,-500 110,-450 150,-280 116,-104 0,-58')
    a.piece('stand')
    for _ in a.sides():
        a.rod('172,-290 176,-120 160,-16', 'wood', 18)
        a.cut(box(120, -22, 84, 22, 10), 'wood')
    a.piece('glass', 'stand', 0, -280)
    a.cut(glass.scale(1.14, 1.1, 0, -280), 'gold', line=5)
    a.cut(glass, 'ice', shade=False, inside=lambda: a.line('-110,-300 10,-450|-110,-220 70,-440|20,-110 120,-240', '#FFFFFF', 20, .6))
    a.put(crest, 0, -534, .7, 0, 'gold')
    for i, (x, y, paper) in enumerate(((-232, -420, 'rose'), (236, -450, 'sky'), (0, -640, 'amber'))):
        a.piece(f'suit{i + 1}', None, x, y - 70)
        a.put(hanger, x, y, 1.15, 0, paper)


def workbench(a):
    a.fill(box(0, 0, WIDTH, HEIGHT), a.down(tone('wood', BOTTOM), tone('wood', SHADE)))
    for x in range(0, WIDTH, 144):
        a.line(f'{x},0 {x},{HEIGHT}', tone('wood', INK), 4, .6)
        for px, py in a.strew(5, x + 20, 0, x + 124, HEIGHT):
            a.line(f'{px},{py} {px + 5},{py + 60} {px - 2},{py + 130}', tone('wood', INK), 3, .25)
    with a.at(360, 640, 1, -4):
        a.fill(box(-280, -330, 580, 700, 30), '#1B1030', .3)
        grid = '|'.join([f'{x},-350 {x},350' for x in range(-232, 290, 58)] + [f'-290,{y} 290,{y}' for y in range(-290, 350, 58)])
        a.cut(box(-290, -350, 580, 700, 30), 'plum', inside=lambda: a.line(grid, tone('plum', EDGE), 2, .3))
    a.halo(360, 640, 380, '#FFE9A6', .55)
    tape = '-30,1130 120,1060 260,1150 420,1180 560,1090 750,1140'
    a.rod(tape, 'lemon', 30)
    for x, y in ((40, 1086), (120, 1060), (196, 1100), (262, 1150), (340, 1178), (420, 1180), (494, 1136), (562, 1090), (650, 1096)):
        a.line(f'{x},{y - 13} {x},{y + 2}', tone('lemon', INK), 3)
    for i, (x, y) in enumerate(((90, 150), (170, 210), (640, 1230), (70, 1230), (560, 110))):
        a.put(button, x, y, .6 + .12 * (i % 3), i * 25, CLOTHS[i])
    a.put(spool, 650, 210, .9, 24, 'teal')
    a.put(spool, 340, 130, .8, -70, 'amber')
    vignette(a, '#1B1024')


def sewing(a):
    a.piece('coat', None, 0, -340)
    a.put(tunic, 0, -340, 4.1, 0, 'rose')
    a.piece('stitches', 'coat', 0, -340)
    for _ in a.sides():
        a.line('|'.join(f'{x},-154 {x + 18},-156' for x in range(8, 130, 32)), '#FFF6C8', 6)
        a.line('|'.join(f'{150 + i * 12},{-450 + i * 20} {156 + i * 12},{-440 + i * 20}' for i in range(4)), '#FFF6C8', 6)
    a.piece('badge', 'coat', 0, -366)
    a.put(crest, 0, -366, 1, 0, 'gold')
    a.piece('spool', None, -220, -90)
    a.put(spool, -220, -90, 1.1, 0, 'lemon')
    a.piece('blade_left', None, 220, -150)
    a.put(blade, 220, -150, 1.1)
    a.piece('blade_right', 'blade_left', 220, -150)
    with a.at(220, -150, 1.1, flip=True):
        blade(a)
    a.bead(220, -150, 8, 'gold')
    a.piece('needle', None, -130, -470)
    with a.at(-130, -570, .9, 0):
        a.rod('0,-96 -50,-110 -80,-60 -50,-10 -90,40', 'lemon', 5)
        needle(a)


def theatre(a):
    room(a, 'plum', 930)
    a.fill(poly('310,-10 410,-10 660,1040 60,1040', 0), a.down(('#FFF6C8', 0, .04), ('#FFF6C8', 1, .36)))
    a.pool(360, 1090, 380, 70, '#32150D', .7)
    a.cut(oval(360, 1064, 290, 56) + box(70, 1030, 580, 34), 'gold', shade=False, light=False)
    a.cut(oval(360, 1030, 290, 56), 'wine')
    for x, y in a.strew(22, 120, 200, 600, 800):
        a.glint(x, y, a.dice.uniform(4, 10))
    with a.at(360):
        for _ in a.sides():
            with a.at(-360):
                a.cut(shape('-20,-20! 170,-20! 124,420 36,760! 66,1000 76,1300! -20,1300!'), 'wine', inside=lambda: (
                    a.line('24,-10 20,420 4,760 10,1290|72,-10 56,420 16,760 34,1290|124,-10 90,420 26,760 56,1290', tone('wine', SHADE), 10),
                    a.line('48,-10 38,420 10,750|98,-10 73,420 21,750', tone('wine', EDGE), 4, .4)))
                a.rod('-10,770 20,772 42,756', 'gold', 12)
    for i in range(5):
        a.cut(shape('-90,-30! 90,-30! 72,50 0,84 -72,50').move(i * 180, 10), 'wine', shade=(0, 14))
    vignette(a, tone('plum', INK), .65)


def wardrobe(a):
    def door():
        a.cut(shape('2,-470! 90,-456 156,-410! 156,-76! 2,-76!'), 'teal', inside=lambda: (
            a.line(shape('26,-440! 84,-428 132,-394! 132,-250! 26,-250!'), tone('gold', TOP), 5),
            a.line(box(26, -222, 106, 120, 8), tone('gold', TOP), 5)))
        a.put(tail, 80, -336, .92, 18, 'gold')
        a.put(blossom, 80, -162, .56, 0, 'blush')
        a.bead(18, -236, 10, 'gold')

    a.piece('case')
    for _ in a.sides():
        a.cut(shape('112,-50! 176,-50! 178,-20 196,-2! 146,-2! 132,-22'), 'gold')
    a.cut(twin('0,-520 104,-502 186,-440! 186,-44! 0,-44!'), 'wood', line=5, shade=(10, 10))
    a.fill(twin('0,-470 90,-456 156,-410! 156,-76! 0,-76!'), a.glow('#FFFFFF', ('#FFF0A8', .45), '#F59A3C', r=.62))
    a.rod('-150,-396 150,-396', 'gold', 7)
    for x, paper in ((-104, 'violet'), (104, 'sky')):
        a.put(hanger, x, -340, .84, 0, paper)
    a.cut(box(-200, -72, 400, 30, 10), 'wood')
    a.piece('crown', 'case', 0, -500)
    a.rod('-200,-432 -110,-508 0,-528 110,-508 200,-432', 'gold', 18)
    a.put(crest, 0, -548, 1, 0, 'gold')
    for side in a.sides():
        a.piece('door_left' if side < 0 else 'door_right', 'case', 156, -270)
        door()


def fitting_room(a):
    room(a, 'teal', 262)
    a.halo(180, 190, 210, '#FFE9A6', .6)
    rug(a, 180, 302, 150, 'wine')
    bunting(a, -20, 380, -4, 22, 7)
    vignette(a, tone('teal', INK), .6)


def splendour(a):
    a.fill(box(0, 0, WIDTH, HEIGHT), a.glow(('#FFD27A', .04), ('#EC3A60', .42), ('#560B33', .8), '#2A0820', cy=.38, r=.8))
    a.pool(360, 790, 300, 50, '#380A22', .7)
    a.cut(oval(360, 778, 190, 30) + box(170, 760, 380, 18), 'gold', shade=False, light=False)
    a.cut(oval(360, 760, 190, 30), 'cream')
    with a.at(360):
        for _ in a.sides():
            for i in range(8):
                with a.at(0, 520, 1, 150 - i * 13):
                    a.put(leaf, 0, -312, .78 - i * .035, -58, 'gold')


def build():
    for name, draw, size in (('street', street, (WIDTH, HEIGHT)), ('inside', shop_inside, (WIDTH, HEIGHT)), ('bench', workbench, (WIDTH, HEIGHT)),
                             ('theatre', theatre, (WIDTH, HEIGHT)), ('splendour', splendour, (WIDTH, HEIGHT)),
                             ('fitting', fitting_room, (624, 340))):
        sheet = Sheet(*size)
        draw(sheet)
        output.write(f'art/tailor/{name}', sheet.text())
    write_puppet('tailor/shop', 720, 760, shop_front)
    write_puppet('tailor/mirror', 640, 730, mirror)
    write_puppet('tailor/sewing', 640, 720, sewing)
    write_puppet('tailor/wardrobe', 440, 610, wardrobe)
