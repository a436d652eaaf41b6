"""The three crystals of the Crystal Hall: a grumpy gem that floats over its plinth, with a crest of its element."""
from art.lib.creature import *
from art.lib.rig import *

STONE = '#7c74a8'
ELEMENTS = {   # gem, bright facet, crest, iris
    'fire': ('#f2602c', '#ffd36a', '#ff9a2e', '#ffd23c'),
    'ice': ('#3fb4e8', '#e2fbff', '#a8e6ff', '#2a5fd0'),
    'lightning': ('#9656ec', '#f2dcff', '#ffe45c', '#ffd23c'),
}


def flat(nodes):
    return curve([(x, y, 0) for x, y in nodes])


def shard(p, x, y, s, deg, col, bright):
    def at(nodes):
        return flat(put(nodes, x, y, s, deg))

    def facets(q):
        q.fill(at([(0, -1), (-.4, -.45), (-.3, .5), (0, .8), (-.04, -.3)]), bright, .6)
        q.fill(at([(0, -1), (.4, -.45), (.3, .5), (0, .8), (.16, -.3)]), darker(col, .16), .7)
    p.form(at([(0, -1), (.4, -.45), (.3, .5), (0, .8), (-.3, .5), (-.4, -.45)]), col, depth=s * .06, rim=4, inside=facets)


def crest(p, element, col, bright):
    if element == 'fire':
        flame = [(-200, -520), (-262, -640), (-236, -790, 0), (-176, -716), (-150, -830), (-92, -930, 0), (-60, -850), (-10, -930), (30, -1040, 0), (96, -930), (104, -840),
                 (170, -910, 0), (192, -800), (190, -720), (256, -780, 0), (266, -640), (200, -520)]
        p.form(curve(flame), col, depth=20, inside=lambda q: q.fill(curve(flame).turn(0, 0, -540, .74, .8), bright, .9))
    elif element == 'ice':
        for deg, s in ((-70, 130), (70, 130), (-46, 160), (46, 160), (-22, 180), (22, 180), (0, 190)):
            (x, y), = put([(0, -250)], 0, -590, 1, deg)
            shard(p, x, y, s, deg, col, '#ffffff')
    else:
        bolt = [(-22, 0), (-44, -110), (-6, -104), (-34, -210), (4, -200), (0, -330), (56, -158), (18, -166), (46, -60), (10, -68), (22, 0)]
        for deg, s in ((-66, .8), (62, .8), (-34, .95), (30, .95), (-2, 1)):
            (x, y), = put([(0, -130)], 0, -590, 1, deg)
            p.form(flat(put(bolt, x, y, s, deg)), col, depth=9)


def crystal(element):
    gem, bright, crest_colour, iris = ELEMENTS[element]
    f = Figure(f'crystal_{element}', (-460, -1090, 920, 1140), scale=1, line=8, shadow=(0, 280))

    p = f.piece('plinth', '', (0, 0))
    for x, y, s, deg in ((-236, -92, 92, -30), (-180, -130, 110, -14), (196, -124, 104, 16), (250, -80, 80, 34)):
        shard(p, x, y, s, deg, darker(gem, .04), bright)
    p.form(curve([(-250, -60, 0), (0, -96), (250, -60, 0), (262, -8, 0), (0, 26), (-262, -8, 0)]), darker(STONE, .06), depth=16,
           inside=lambda q: [q.stroke([(x, -60), (x * 1.02, -20), (x * 1.05, 30)], ink(STONE), 6, (1, 1, 1), .6) for x in (-170, -60, 70, 180)])
    p.form(oval(0, -62, 250, 46), lighter(STONE, .08), depth=8)

    def runes(q):
        for x in (-120, -60, 0, 60, 120):
            y = -76 - abs(x) * .1
            q.fill(flat([(x, y - 20), (x + 14, y), (x, y + 20), (x - 14, y)]), bright)
    p.form(curve([(-186, -136, 0), (0, -160), (186, -136, 0), (168, -68, 0), (0, -44), (-168, -68, 0)]), STONE, depth=14, inside=runes)
    p.form(oval(0, -138, 186, 34), lighter(STONE, .1), depth=6)
    p.fill(oval(0, -140, 150, 26), f.grad((bright, 1), (gem, .2), 'round'))

    p = f.piece('halo', 'head', (0, -560))
    p.fill(oval(0, -560, 440, 470), f.grad((bright, .55), (gem, 0), 'round'))
    crest(f.piece('crown', 'head', (0, -560)), element, crest_colour, bright)

    p = f.piece('head', '', (0, -520))
    outline = [(0, -860), (150, -740), (216, -560), (160, -360), (0, -186), (-160, -360), (-216, -560), (-150, -740)]
    table = [(10, -730), (116, -668), (150, -540), (110, -404), (10, -336), (-96, -404), (-134, -540), (-98, -668)]

    def facets(q):
        tones = ((lighter(gem, .06), 1), (darker(gem, .06), 1), (darker(gem, .14), 1), (darker(gem, .2), 1), (darker(gem, .08), 1), (lighter(gem, .05), 1), (bright, .55), (bright, .85))
        for i, (tone, opacity) in enumerate(tones):
            j = (i + 1) % 8
            q.fill(flat([outline[i], outline[j], table[j], table[i]]), tone, opacity)
        q.fill(flat(table), f.grad(lighter(gem, .17), gem))
        q.fill(flat([(-98, -668), (10, -730), (50, -706), (-124, -500), (-134, -540)]), '#ffffff', .25)
        q.line(flat(table), bright, 5, .8)
        for a, b in zip(outline, table):
            q.line(curve([a, b], closed=False), bright, 4, .5)
    p.form(flat(outline), gem, depth=8, inside=facets)
    p.fill(curve(put([(0, -1, -.14), (1, 0, -.14), (0, 1, -.14), (-1, 0, -.14)], -112, -742, 52)), '#ffffff')

    eyes(f, (92, -556, 36, 42), (-34, -556, 46, 48), iris, gem, 16, lid=.3, size=.66, look=(.5, .1))
    p = f.piece('brows', 'head', (30, -620))
    for nodes in ([(-100, -650), (18, -610), (14, -584), (-104, -614)], [(48, -606), (140, -646), (142, -614), (52, -582)]):
        p.form(flat(nodes), darker(gem, .22), w=6, depth=5, li=.14)
    teeth = [flat([(x - 19, -490), (x + 19, -490), (x, -438)]) for x in (-22, 26, 72)]
    p = f.piece('mouth_idle', 'head', (26, -450))
    mouth(p, [(-48, -428, 0), (-16, -464, 0), (64, -466, 0), (96, -432, 0), (26, -436, 0)], teeth, None, gem, 6)
    p = f.piece('mouth_shout', 'head', (26, -450), hidden=True)
    mouth(p, [(-52, -470, 0), (26, -484, 0), (102, -472, 0), (80, -396, 0), (26, -372, 0), (-30, -396, 0)], teeth, oval(26, -380, 46, 30), gem, 6)
    p = f.piece('mouth_hurt', 'head', (26, -450), hidden=True)
    p.line(curve([(-44, -436, 0), (-16, -462, 0), (10, -436, 0), (38, -462, 0), (64, -436, 0), (92, -460, 0)], closed=False), ink(gem), 10)

    p = f.piece('cracks', 'head', (0, -520))
    for nodes in ([(60, -806), (30, -740), (70, -700), (36, -650)], [(-206, -530), (-140, -500), (-150, -450), (-90, -420)], [(120, -320), (70, -350), (60, -300), (10, -300)]):
        for col, w in ((ink(gem), 15), ('#ffffff', 6)):
            p.line(curve([(x, y, 0) for x, y in nodes], closed=False), col, w)

    for name, x, y, s, deg in (('shard_back', 322, -450, 92, 16), ('shard_front', -322, -430, 104, -16)):
        p = f.piece(name, '', (x, y))
        shard(p, x, y, s, deg, gem, bright)
        shard(p, x * .9, y + 150, s * .4, -deg, gem, bright)
    f.write()


def build():
    for name in ELEMENTS:
        crystal(name)
