"""The sky island: its sky, the floating rocks and the six buildings that serve as buttons."""
from art.sky_island.props import *


def sky(a):
    a.fill(box(0, 0, 720, 1280), a.down('#2F62C8', ('#58A8EE', .26), ('#A8E0F8', .55), ('#FFE9D0', .8), '#F8C4CC'))
    a.fill(oval(30, 170, 520), a.glow(('#FFFDE8', .08), ('#FFFBD8', .16, .8), ('#B8F0FF', .42, .5), ('#7CD0FF', 1, 0)))
    for start, end in ((112, 120), (130, 141), (152, 158), (168, 175)):
        (x, y), (u, v) = polar(1100, start), polar(1100, end)
        a.fill(poly(f'30,170 {30 + x},{170 + y} {30 + u},{170 + v}', 0), a.down(('#FFFBE0', 0, .26), ('#FFFBE0', .85, 0), x2=.6))
    for x, y, size in ((668, 230, .3), (36, 530, .22)):
        with a.at(x, y, size):
            a.fill(shape('-130,0! 130,0! 90,70 40,90! 4,180! -40,96! -96,64'), '#7FA8DE', .8)
            a.fill(scallops('-136,2 -80,-22 -40,-66 10,-40 80,-24 136,2 0,18', .3), '#9CD8D0')
    for x, y, wide, tall in ((40, 720, 230, 130), (690, 700, 220, 150), (340, 860, 300, 110)):
        billow(a, x, y, wide, tall, '#F4FBFF', '#C6E2F8', .85)
    for x, y, wide, tall in ((60, 1010, 260, 130), (640, 990, 260, 150), (360, 1110, 280, 120)):
        billow(a, x, y, wide, tall, '#FFFFFF', '#F4D8E4')
    for x, y, wide, tall in ((90, 1240, 260, 120), (620, 1230, 250, 130), (360, 1320, 300, 110)):
        billow(a, x, y, wide, tall, '#FFF8F0', '#E8B4D4')
    a.line('|'.join(f'{x - s},{y} {x - s * .5},{y - s * .35} {x},{y + s * .2}! {x + s * .5},{y - s * .35} {x + s},{y}'
                    for x, y, s in ((596, 176, 13), (630, 158, 9), (566, 152, 8))), '#FFFFFF', 3, .9)


def drifting_cloud(a):
    billow(a, 170, 96, 130, 62, '#FFFFFF', '#E4ECFC')


def crag(a, x, y, wide, deep, paper):
    """One hanging tooth of rock with its layers."""
    lean = a.dice.uniform(-.16, .16) * wide
    tooth = poly(f'{x - wide},{y} {x + wide},{y} {x + wide * .92},{y + deep * .34} {x + wide * .6},{y + deep * .44} {x + wide * .5},{y + deep * .72} '
                 f'{x + lean},{y + deep} {x - wide * .42},{y + deep * .66} {x - wide * .7},{y + deep * .56} {x - wide * .9},{y + deep * .26}', 9)

    def layers():
        a.fill(poly(f'{x + wide * .3},{y} {x + wide * 1.2},{y} {x + wide},{y + deep} {x + lean},{y + deep} {x + wide * .16},{y + deep * .5}', 0),
               tone(paper, SHADE), .55)
        seams = Path([])
        for share in (.3, .46, .64):
            left = x - wide * a.dice.uniform(.3, .9)
            seams += taper([(left, y + deep * share), (left + wide * .45, y + deep * share + 5), (left + wide * .9, y + deep * share + 2)], 0, 4.5, 0)
        a.fill(seams, tone(paper, INK), .4)
    a.cut(tooth, paper, line=3, shade=False, inside=layers)


def lawn(a, x, y, rx, ry):
    """A grassy top whose edge hangs over the rock."""
    rim = blob(a, x, y, rx, ry, round(rx / 7), .018)
    fringe = scallops([(px, py + (a.dice.uniform(12, 24) if py > y else 2)) for px, py in rim], .42)
    a.fill(fringe.move(3, 9), tone('cliff', INK), .3)
    a.edge(fringe, tone('turf', INK), 3)
    a.fill(fringe, a.down(tone('turf', BOTTOM), tone('turf', SHADE), x2=.3))
    top = scallops(rim, .16)
    a.fill(top, a.down(tone('turf', EDGE), (tone('turf', TOP), .3), tone('turf', BOTTOM), x2=.45))
    inner = [blob(a, x, y, rx * share, ry * share, round(rx * share / 22), .12) for share in (.88, .6)]
    tufts(a, inner[0] + inner[1], size=.8)
    flowers(a, blob(a, x, y + 4, rx * .8, ry * .8, round(rx / 26), .16))


def vine(a, x, y, long):
    a.line(f'{x},{y} {x + 5},{y + long * .4} {x - 3},{y + long * .75} {x + 2},{y + long}', tone('moss', SHADE), 3)
    leaves = Path([])
    for i in range(round(long / 13)):
        side = 1 if i % 2 else -1
        leaves += LEAF.scale(.17).turn(180 - side * 50).move(x + 1 + side * 6, y + 10 + i * 13)
    a.flat(leaves, 'leaf', 1.2)


def floating_rock(a, x, y, rx, ry, deep):
    count = max(3, round(rx / 52))
    for paper, reach, span in (('crag', 1, .6), ('cliff', .56, .84)):
        teeth = [(i / (count - 1) * 2 - 1) * span for i in range(count)]
        for share in sorted(teeth, key=lambda at: -abs(at)):
            front = ry * math.sqrt(1 - share * share)
            crag(a, x + share * rx, y + front * .3, min(rx / count * 1.35, rx * (1 - abs(share)) * 1.02),
                 front * .7 + deep * reach * (1 - .62 * abs(share)) * a.dice.uniform(.88, 1.08), paper)
    for share in (-.7, -.28, .52):
        vine(a, x + share * rx, y + ry * math.sqrt(1 - share * share), deep * a.dice.uniform(.25, .4))
    lawn(a, x, y, rx, ry)


def waterfall(a, x, top, low, wide, fades):
    water = shape(f'{x - wide},{top}! {x + wide},{top}! {x + wide * 1.1},{top + 24} {x + wide * 1.25},{low}! {x - wide * 1.25},{low}! {x - wide * 1.1},{top + 24}')
    a.fill(water, a.down(tone('lagoon', BOTTOM), (tone('lagoon', TOP), .2), ('#D8FAFF', .7), ('#FFFFFF', 1, 0 if fades else 1)))
    streaks = Path([])
    for i in range(9):
        at, start = x + wide * (i / 4 - 1) * .85, top + (low - top) * a.dice.uniform(.04, .5)
        streaks += taper([(at, start), (at, start + (low - top) * .16), (at, start + (low - top) * .34)], 0, 3.6, 0)
    a.fill(streaks, '#FFFFFF', .9)


def flagstones(a, text):
    for x, y in points(text):
        a.flat(smooth(*blob(a, x, y, 15, 7.5, 6, .14)), 'paper', 1.5)


def island(a):
    floating_rock(a, 360, 560, 336, 132, 330)
    for x, size in ((64, .72), (662, .8)):
        a.put(pine, x, 478, size)
    for i in (0, 6, 1, 5, 2, 4, 3):
        x, front = 150 + i * 70, 62 * math.sqrt(1 - ((i - 3) / 3.6) ** 2)
        a.cut(poly(f'{x - 44},300 {x + 44},300 {x + 46},{392 + front} {x + 10},{402 + front} {x - 46},{394 + front}', 12), 'cliff', line=3, shade=(14, 8),
              inside=lambda: a.line(f'{x - 34},{352 + front} {x - 4},{356 + front}|{x - 10},{376 + front} {x + 24},{374 + front}', tone('cliff', SHADE), 3, .7))
    lawn(a, 360, 292, 290, 78)
    a.flat(shape('350,262 372,262 378,300 372,336 384,380! 336,380! 340,340 352,300'), 'lagoon', 2)
    a.put(boulder, 362, 256, .5)
    a.cut(smooth(*points('360,462 440,480 462,530 410,580 392,640 390,704! 332,704! 334,640 314,580 262,532 284,482')), 'lagoon', line=3, shade=(-4, -6), light=False,
          inside=lambda: a.line('300,540 330,546|380,560 412,552|350,610 372,612|346,660 366,664', '#FFFFFF', 3, .8))
    waterfall(a, 360, 376, 490, 23, False)
    a.fill(scallops(blob(a, 360, 492, 46, 12, 10), .6), '#FFFFFF')
    waterfall(a, 361, 700, 1010, 29, True)
    lily(a, 304, 516, .8, True)
    lily(a, 424, 522, .7)
    with a.at(362, 632):
        a.cut(twin('0,-20 36,-14 62,6! 62,22! 34,4 0,-1'), 'wood', inside=lambda: a.line('|'.join(f'{x},-24 {x},24' for x in range(-48, 49, 16)), tone('wood', SHADE), 2))
        a.rod('-58,-16 -32,-34 0,-40 32,-34 58,-16|-58,-16 -58,8|58,-16 58,8|-22,-36 -22,-16|22,-36 22,-16', 'red', 4)
    flagstones(a, '282,654 250,650 442,654 474,648 316,322 286,326 408,322 438,328')
    for x, y, size, paper in ((112, 462, 30, 'moss'), (604, 466, 32, 'moss'), (262, 470, 22, 'leaf'), (456, 470, 22, 'leaf'), (92, 280, 24, 'moss')):
        foliage(a, x, y, size * 1.3, size * .8, paper, 16, 2.5)
    for x, y in ((312, 690), (412, 690)):
        a.put(boulder, x, y, .36)


def islet(a):
    floating_rock(a, 150, 56, 138, 44, 130)


def guardian_shrine(a):
    with a.at(140, 276):
        ground_shadow(a, 130, 8)
        a.cut(box(-44, -196, 88, 70, 3), 'cream')
        lit(a, oval(0, -166, 15), 'gold', 'sky')
        for _ in a.sides():
            pillar(a, 42, -196, -130, 'red', 10)
        roof(a, -192, 76, 44, 'teal', .14)
        a.put(flame, 0, -252, .36, 0, 'gold')
        a.cut(box(-78, -104, 156, 88, 3), 'cream', inside=lambda: a.fill(box(-80, -104, 160, 24), tone('cream', SHADE), .8))
        lit(a, arch(0, -16, 52, 66), 'red')
        a.put(feather, 0, -46, .42)
        for _ in a.sides():
            pillar(a, 40, -100, -14, 'red')
            pillar(a, 78, -100, -14, 'red')
        roof(a, -100, 122, 46, 'teal', .42)
        steps(a, -18, 88)
        for x, mark, glow in ((-108, flake, '#CFF6FF'), (108, violet_bolt, '#EBDCFF')):
            a.cut(twin('0,-26! 17,-26! 9,-12 9,2 16,12! 0,14').move(x, 0), 'stone')
            a.halo(x, -48, 32, glow, .95)
            a.put(mark, x, -48, .38)


def wisdom_tree(a):
    with a.at(160, 300):
        ground_shadow(a, 120, 2)
        foliage(a, 0, -190, 124, 72, 'peony', 26)
        for text, widths in (('-4,-84 -50,-122 -96,-140', (26, 16, 8)), ('6,-96 52,-128 100,-138', (24, 15, 8))):
            a.cut(taper(text, *widths), 'bark')
        a.cut(shape('-62,4! -30,-16 -18,-56 -30,-104 -16,-170! 18,-170! 14,-108 26,-60 30,-20 62,4! 26,4 10,14! -8,4 -30,10!'), 'bark', shade=(10, 2),
              inside=lambda: a.line('-16,-6 -4,-50 -14,-100|10,-4 12,-36', tone('bark', SHADE), 3))
        a.rod('-20,-56 2,-48 26,-58', 'straw', 6)
        for x in (-12, 3, 18):
            a.flat(poly('-3,0 4,0 2,8 6,8 0,20 -1,11 -5,11', 0).move(x, -49), 'snow', 1.3)
        for x, y, size in ((-104, -128, .42), (-58, -116, .34), (98, -126, .44)):
            a.put(paper_lamp, x, y, size)
        for x, y, rx, ry in ((-92, -166, 54, 34), (94, -168, 52, 34), (-44, -232, 66, 42), (52, -226, 62, 40), (2, -178, 60, 36)):
            foliage(a, x, y, rx, ry, 'cherry', 20)
        flowers(a, [(-70, -226), (-20, -250), (66, -236), (-104, -170), (20, -180), (108, -172), (-76, 4), (70, 12), (88, -2)], size=6)


def pavilion(a):
    with a.at(130, 214):
        ground_shadow(a, 122, 6)
        for _ in a.sides():
            pillar(a, 44, -116, -22, 'wine', 10)
        a.halo(0, -66, 70, '#FFF6C2', .8)
        a.line('-12,-112 -12,-92|12,-112 12,-92', tone('straw', SHADE), 2.5)
        a.cut(oval(0, -72, 25), 'gold', inside=lambda: a.line(oval(0, -72, 16), tone('gold', SHADE), 2.5))
        a.bead(0, -72, 6, 'gold')
        a.cut(twin('0,-34! 84,-34! 104,-12! 104,0! 0,4'), 'wood', inside=lambda: a.line('-104,-12 104,-12|-50,-34 -62,-12|0,-34 0,-12|50,-34 62,-12', tone('wood', SHADE), 2.5))
        a.cut(twin('0,-42 26,-39 36,-28 24,-19 0,-17'), 'violet')
        for _ in a.sides():
            pillar(a, 80, -116, -12, 'red')
            a.put(paper_lamp, 106, -112, .36)
        roof(a, -116, 116, 66, 'rose', .06)
        a.put(lotus, 0, -190, .42, 0, 'gold')
        steps(a, -4, 30, 2)


def relic_vault(a):
    with a.at(130, 224):
        ground_shadow(a, 122, 6)
        a.cut(twin('0,-186 48,-168 74,-116! 0,-112'), 'violet', shade=(12, 2),
              inside=lambda: a.line(both(curve('4,-186 34,-160 48,-114|2,-186 13,-156 17,-112')), tone('gold', TOP), 3))
        a.halo(0, -200, 30, '#FFFFFF')
        a.put(gem, 0, -198, .34, 0, 'jade')
        a.cut(box(-86, -104, 172, 88, 3), 'marble', inside=lambda: a.fill(box(-88, -104, 176, 90), tone('marble', SHADE), .55))
        lit(a, arch(0, -16, 54, 70), 'marble')
        a.put(crown, 0, -52, .36)
        a.flat(box(-13, -36, 26, 20, 2), 'wine')
        for _ in a.sides():
            pillar(a, 44, -100, -14, 'marble', 17)
            pillar(a, 80, -100, -14, 'marble', 17)
        a.cut(box(-98, -116, 196, 20, 4), 'marble', inside=lambda: a.line('-98,-106 98,-106', tone('gold', BOTTOM), 3))
        a.cut(twin_poly('0,-150 62,-112 0,-112', 4), 'marble')
        a.put(key, 0, -125, .24, 90)
        steps(a, -18, 92, paper='marble')


def guild_hall(a):
    with a.at(130, 220):
        ground_shadow(a, 118, 2)
        a.cut(box(46, -142, 56, 140, 5), 'stone', shade=(10, 2), inside=lambda: a.line('50,-40 70,-40|78,-60 98,-60|70,-22 92,-22|76,-126 96,-126', tone('stone', SHADE), 2.5))
        lit(a, arch(78, -84, 17, 28))
        pennant(a, 74, -180, 'fox', 28)
        a.cut(twin('0,-192! 14,-162 38,-138! 0,-132').move(74, 0), 'blue')
        a.cut(poly('-96,0 -96,-88 -22,-160 52,-88 52,0', 3), 'cream',
              inside=lambda: (a.line('-96,-76 52,-76|-90,-80 -90,0|46,-80 46,0|-90,-72 -56,-30|46,-72 12,-30', tone('bark', TOP), 6), a.flat(box(-98, -24, 152, 26), 'stone')))
        with a.at(-22):
            a.cut(twin('0,-182! 44,-128 96,-84! 82,-70! 38,-108 0,-152!'), 'blue', inside=lambda: a.line(both(curve('22,-156 12,-138|42,-132 30,-116|64,-110 52,-96')), tone('blue', SHADE), 2.5))
            lit(a, arch(0, 0, 46, 62))
            a.line('0,-60 0,0', tone('bark', INK), 2.5)
            a.cut(SHIELD.scale(.46).move(0, -102), 'red')
            a.put(crest, 0, -104, .3, 0, 'gold')
            steps(a, -2, 28, 1)
        foliage(a, -102, -4, 16, 11, 'leaf', 12, 2.4)
        foliage(a, 98, -6, 20, 13, 'moss', 13, 2.4)


def balloon(a):
    with a.at(110, 244):
        a.line('-22,-44 -32,-92|22,-44 32,-92|-8,-44 -10,-88|8,-44 10,-88', tone('bark', SHADE), 2.5)
        a.put(flame, 0, -74, .2)
        skin = twin('0,-236 56,-220 80,-170 60,-122 28,-90! 0,-87')

        def stripes():
            a.fill(twin('0,-240! 38,-214 52,-168 38,-122 17,-86! 0,-86!'), a.down('#FFFDF4', '#F7E1B8', x2=.6))
            a.fill(twin('0,-240! 15,-206 19,-166 14,-122 6,-86! 0,-86!'), a.down(tone('fox', TOP), tone('fox', BOTTOM)))
            a.fill(shape('50,-230! 62,-170 30,-110 -10,-86! 100,-86! 100,-230!'), tone('fox', INK), .2)
        a.cut(skin, 'fox', shade=False, inside=stripes)
        a.rod('-72,-144 -48,-130 -26,-138! 0,-126 26,-138! 48,-130 72,-144', 'teal', 4)
        a.cut(box(-30, -96, 60, 11, 5), 'teal')
        a.flat(box(-22, -60, 24, 20, 2).turn(-10, -10, -50), 'cream')
        a.flat(box(0, -56, 22, 18, 2).turn(8, 10, -48), 'rose')
        a.cut(twin('0,-42! 33,-42! 27,-4! 0,0'), 'straw', inside=lambda: a.line('-34,-29 34,-29|-34,-16 34,-16|-14,-42 -12,0|14,-42 12,0', tone('straw', SHADE), 2))
        a.cut(box(-37, -48, 74, 10, 5), 'wood')
        for _ in a.sides():
            a.put(pouch, 37, -22, .2, 0, 'paper')


def balloon_dock(a):
    with a.at(130, 100):
        ground_shadow(a, 110, 2)
        a.cut(twin('0,-24! 66,-24! 84,-4! 84,6! 0,8'), 'wood', inside=lambda: a.line('-84,-4 84,-4|-36,-24 -44,-4|0,-24 0,-4|36,-24 44,-4', tone('wood', SHADE), 2.5))
        a.rod('98,6 98,-78', 'bark', 5)
        a.cut(poly('76,-82 116,-82 126,-72 116,-62 76,-62'), 'straw')
        a.cut(poly('118,-54 80,-54 70,-44 80,-35 118,-35'), 'straw')
        a.cut(box(-112, -30, 38, 36, 3), 'wood', inside=lambda: a.line('-112,-30 -74,6|-74,-30 -112,6', tone('wood', SHADE), 3))
        a.cut(box(-104, -52, 26, 22, 3), 'teal', inside=lambda: a.line('-91,-52 -91,-30', tone('gold', TOP), 4))


def name_board(a):
    a.data['slice'] = '26,0,26,0'
    a.cut(poly('4,26 16,4 104,4 116,26 104,48 16,48', 6), 'night', line=3)
    a.line(poly('10,26 19,9 101,9 110,26 101,43 19,43', 4), tone('brass', TOP), 2)


PICTURES = {
    'sky': (sky, 720, 1280), 'cloud': (drifting_cloud, 340, 150), 'island': (island, 720, 1040), 'islet': (islet, 300, 236),
    'shrine': (guardian_shrine, 280, 310), 'tree': (wisdom_tree, 320, 326), 'pavilion': (pavilion, 260, 246), 'vault': (relic_vault, 260, 256),
    'guild': (guild_hall, 260, 248), 'balloon': (balloon, 220, 250), 'dock': (balloon_dock, 260, 126), 'name_board': (name_board, 120, 52),
}


def build():
    publish('island', PICTURES)
