"""The sprites that effects are made of.

All are white and grey, because effects give them their colours. Light comes from the upper left, as on everything.
Strips for bows, trails and beams run from left (tail) to right (head), their sharp edge is the upper one.
"""
import math, random

from art.lib import output


def f(value): return ('%.1f' % value).rstrip('0').rstrip('.')


def smooth(points, tension=.5):
    """a closed curve through the points"""
    n, out = len(points), 'M%s %s' % tuple(map(f, points[0]))
    for i in range(n):
        p0, p1, p2, p3 = (points[(i + k) % n] for k in (-1, 0, 1, 2))
        a = (p1[0] + (p2[0]-p0[0])*tension/3, p1[1] + (p2[1]-p0[1])*tension/3)
        b = (p2[0] - (p3[0]-p1[0])*tension/3, p2[1] - (p3[1]-p1[1])*tension/3)
        out += 'C%s %s %s %s %s %s' % tuple(map(f, (*a, *b, *p2)))
    return out + 'Z'


def corners(points): return 'M' + 'L'.join('%s %s' % (f(x), f(y)) for x, y in points) + 'Z'


def path(d, fill='#fff', opacity=1, more=''):
    return '<path d="%s" fill="%s"%s%s/>' % (d, fill, '' if opacity == 1 else ' opacity="%s"' % (('%.3f' % opacity).rstrip('0')), more)


def save(name, wide, high, body, defs=''):
    text = '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 %d %d">' % (wide, high)
    if defs: text += '<defs>%s</defs>' % defs
    output.write(f'art/effects/{name}', text + body + '</svg>\n')


def radial(name, stops, extra=''):
    return '<radialGradient id="%s"%s>%s</radialGradient>' % (name, extra, steps(stops))


def linear(name, stops, extra=''):
    return '<linearGradient id="%s"%s>%s</linearGradient>' % (name, extra, steps(stops))


def steps(stops):
    return ''.join('<stop offset="%g" stop-color="%s" stop-opacity="%g"/>' % (at, color, alpha) for at, color, alpha in stops)


# light -------------------------------------------------------------------------------------------------------------

def light():
    fall = [(0, '#fff', 1), (.12, '#fff', .86), (.28, '#fff', .5), (.5, '#fff', .19), (.75, '#fff', .05), (1, '#fff', 0)]
    save('light', 128, 128, '<circle cx="64" cy="64" r="64" fill="url(#l)"/>', radial('l', fall))
    # a hard core, for flashes
    core = [(0, '#fff', 1), (.42, '#fff', 1), (.5, '#fff', .5), (.72, '#fff', .14), (1, '#fff', 0)]
    save('core', 128, 128, '<circle cx="64" cy="64" r="64" fill="url(#l)"/>', radial('l', core))


def ray(cx, cy, angle, length, width):
    """a thin leaf-shaped ray"""
    s, c = math.sin(angle), math.cos(angle)
    at = lambda along, across: (cx + c*along - s*across, cy + s*along + c*across)
    a, b, t1, t2 = at(0, width/2), at(0, -width/2), at(length*.22, width*.16), at(length*.22, -width*.16)
    tip = at(length, 0)
    return 'M%s %sQ%s %s %s %sQ%s %s %s %sZ' % tuple(map(f, (*a, *t1, *tip, *t2, *b)))


def flare():
    d = ''.join(ray(128, 128, math.radians(a), l, 30) for a, l in ((0, 126), (90, 112), (180, 126), (270, 120)))
    d2 = ''.join(ray(128, 128, math.radians(a), l, 22) for a, l in ((42, 66), (137, 58), (222, 70), (318, 60)))
    glow = [(0, '#fff', .95), (.25, '#fff', .4), (.6, '#fff', .08), (1, '#fff', 0)]
    save('flare', 256, 256, '<circle cx="128" cy="128" r="74" fill="url(#l)"/>' + path(d) + path(d2, opacity=.8), radial('l', glow))


def burst():
    """a torn star of paper, the classic hit"""
    rng = random.Random(4)
    points = []
    for i in range(22):
        angle = math.tau*i/22 + rng.uniform(-.05, .05)
        radius = (rng.uniform(96, 126) if i % 4 == 0 else rng.uniform(70, 96)) if i % 2 == 0 else rng.uniform(34, 44)
        points.append((128 + math.cos(angle)*radius, 128 + math.sin(angle)*radius))
    inner = [(128 + (x-128)*.62, 128 + (y-128)*.62) for x, y in points]
    save('burst', 256, 256, path(corners(points), opacity=.55) + path(corners([(128+(x-128)*.86, 128+(y-128)*.86) for x, y in points]), opacity=.75) + path(corners(inner)))


def spark():
    save('spark', 128, 24, path('M0 12Q70 2 128 12Q70 22 0 12Z', 'url(#s)') + path('M60 12Q100 7 126 12Q100 17 60 12Z'),
         linear('s', [(0, '#fff', 0), (.5, '#fff', .6), (1, '#fff', 1)]))
    save('ember', 48, 48, path('M24 2Q30 18 46 24Q30 30 24 46Q18 30 2 24Q18 18 24 2Z', opacity=.55) + path('M24 10Q28 20 38 24Q28 28 24 38Q20 28 10 24Q20 20 24 10Z'))


def star():
    points = []
    for i in range(10):
        a, r = -math.pi/2 + math.tau*i/10, 58 if i % 2 == 0 else 29
        points.append((64 + math.cos(a)*r, 66 + math.sin(a)*r))
    d = smooth(points, .35)
    save('star', 128, 128, path(d, 'url(#g)', more=' stroke="#9a9a9a" stroke-width="4" stroke-linejoin="round"') + path('M64 20L72 46L98 48L64 60Z', opacity=.8),
         linear('g', [(0, '#fff', 1), (1, '#cfcfcf', 1)], ' x2="1" y2="1"'))


# strips ------------------------------------------------------------------------------------------------------------

def strip(name, profile, along, wide=256, high=64, levels=20):
    """sheets laid one on the other; the profile says how dense each height gets"""
    body, below, heights = '', 0, [i/200 for i in range(201)]
    for k in range(1, levels + 1):
        level = (k - .5)/levels
        inside = [v for v in heights if profile(v) >= level]
        if not inside: break
        top, bottom = inside[0]*high, inside[-1]*high
        body += '<rect y="%s" width="%d" height="%s" rx="0" fill="url(#a)" opacity="%.3f"/>' % (f(top), wide, f(max(.5, bottom-top)), 1 - (1 - min(.98, k/levels))/(1 - below))
        below = min(.98, k/levels)
    save(name, wide, high, body, linear('a', along))


def strips():
    swing = [(0, '#fff', 0), (.35, '#fff', .25), (.8, '#fff', .9), (.97, '#fff', 1), (1, '#fff', .6)]
    # v runs from the outer edge down to the inner one
    strip('blade', lambda v: 1 if .05 < v < .2 else (v/.05 if v <= .05 else max(0, 1-(v-.2)/.8)**2*.62), swing)
    strip('sweep', lambda v: math.sin(min(1, v/.25)*math.pi/2)*max(0, 1-max(0, v-.25)/.75)**1.4, swing)
    even = [(0, '#fff', 1), (1, '#fff', 1)]
    strip('rim', lambda v: 1 if .06 < v < .26 else (v/.06 if v <= .06 else max(0, 1-(v-.26)/.74)**2*.5), even, 64)
    strip('haze', lambda v: math.sin(v*math.pi)**2, even, 64)
    strip('beam', lambda v: min(1, math.exp(-((v-.5)/.09)**2) + .42*math.exp(-((v-.5)/.24)**2)), even, 64)
    # rises from its foot, or leaves a barrel
    strip('column', lambda v: min(1, math.exp(-((v-.5)/.1)**2) + .45*math.exp(-((v-.5)/.26)**2)), [(0, '#fff', .7), (.06, '#fff', 1), (.45, '#fff', .7), (1, '#fff', 0)], 256, 96)
    strip('tail', lambda v: math.exp(-((v-.5)/.2)**2), [(0, '#fff', 0), (.6, '#fff', .5), (1, '#fff', 1)])


# smoke -------------------------------------------------------------------------------------------------------------

def balls(circles, dx=0, dy=0, grow=0, scale=1):
    return ''.join('M%s %sa%s %s 0 1 0 %s 0a%s %s 0 1 0 %s 0' % tuple(map(f, (x+dx-(r*scale+grow), y+dy, r*scale+grow, r*scale+grow, 2*(r*scale+grow), r*scale+grow, r*scale+grow, -2*(r*scale+grow))))
                   for x, y, r in circles if r*scale + grow > 0)


def smoke():
    """clouds as a child cuts them: round lobes, lit above left"""
    for name, seed, lobes, reach in (('smoke', 3, 8, 40), ('puff', 12, 6, 34), ('dust', 23, 9, 48)):
        rng = random.Random(seed)
        circles = [(96, 96, 46)]
        for i in range(lobes):
            angle = math.tau*i/lobes + rng.uniform(-.2, .2)
            circles.append((96 + math.cos(angle)*reach, 96 + math.sin(angle)*reach*.86, rng.uniform(20, 32)))
        body = ''.join(path(balls(circles, grow=10-k*2), '#e4e4e4', .07 + k*.03) for k in range(5))
        body += path(balls(circles), '#c4c4c4') + path(balls(circles, -3, -4, -4), '#e6e6e6') + path(balls(circles, -7, -9, -10), '#fff')
        body += path(balls([c for c in circles[1:] if c[0] > 92 and c[1] > 84], 2, 3, -9, .8), '#dadada', .8)
        save(name, 192, 192, body)


def swirl():
    save('swirl', 160, 96, '<path d="M4 78Q70 88 112 66Q150 44 130 22Q112 6 96 22Q86 38 104 44" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity=".9"/>'
         '<path d="M30 92Q86 94 124 76" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".6"/>')


# things of paper ---------------------------------------------------------------------------------------------------

EDGE = ' stroke="#8d8d8d" stroke-width="4" stroke-linejoin="round"'
SHADE = linear('g', [(0, '#fff', 1), (.5, '#e6e6e6', 1), (1, '#b4b4b4', 1)], ' x2=".7" y2="1"')


def things():
    save('leaf', 96, 64, path('M4 36Q30 2 92 20Q84 58 40 58Q16 58 4 36Z', 'url(#g)', more=EDGE)
         + '<path d="M6 37Q44 40 88 22M34 39L44 22M48 37L52 54M60 33L70 20" fill="none" stroke="#a8a8a8" stroke-width="3" stroke-linecap="round"/>', SHADE)
    save('petal', 72, 72, path('M36 66Q2 44 14 18Q24 2 36 16Q48 2 58 18Q70 44 36 66Z', 'url(#g)', more=EDGE) + path('M22 20Q14 34 24 48Q18 34 28 18Z', opacity=.9), SHADE)
    save('feather', 112, 48, path('M2 40Q30 8 108 6Q96 34 58 40L50 34L48 42Q24 48 2 40Z', 'url(#g)', more=EDGE)
         + '<path d="M4 40Q50 30 100 10" fill="none" stroke="#a8a8a8" stroke-width="3"/>', SHADE)
    save('shard', 64, 112, path('M32 3L58 40L46 104L22 108L6 46Z', '#dcdcdc', more=EDGE) + path('M32 3L36 44L46 104L58 40Z', '#b9b9b9') + path('M32 3L6 46L36 44Z', '#fff')
         + path('M14 50L32 48L28 92Z', '#fff', .7))
    save('rock', 96, 80, path('M8 52L20 18L52 6L86 24L90 56L64 76L24 72Z', '#d2d2d2', more=EDGE) + path('M20 18L52 6L86 24L56 32Z', '#fff') + path('M56 32L86 24L90 56L64 76Z', '#a6a6a6'))
    save('drop', 56, 80, path('M28 4Q52 40 50 54Q46 76 28 76Q10 76 6 54Q4 40 28 4Z', 'url(#g)', more=EDGE) + path('M18 44Q12 60 24 66Q18 54 24 40Z', opacity=.95), SHADE)
    save('plus', 96, 96, path('M36 8Q48 2 60 8L60 36L88 36Q94 48 88 60L60 60L60 88Q48 94 36 88L36 60L8 60Q2 48 8 36L36 36Z', 'url(#g)', more=EDGE) + path('M40 14L54 12L42 40L14 42L40 38Z', opacity=.9), SHADE)
    save('chevron', 112, 88, path('M56 6L106 50L90 76L56 46L22 76L6 50Z', 'url(#g)', more=EDGE) + path('M56 14L94 48L56 22L18 48Z', opacity=.9), SHADE)
    save('flake', 96, 96, ''.join('<path d="M48 48V6M48 20L36 10M48 20L60 10M48 34L40 27M48 34L56 27" transform="rotate(%d 48 48)" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round"/>' % a for a in range(0, 360, 60)))
    save('shot', 96, 64, path('M4 32Q34 6 64 8Q92 12 92 32Q92 52 64 56Q34 58 4 32Z', 'url(#g)', more=EDGE) + path('M40 20Q62 12 80 24Q62 20 44 28Z', opacity=.9), SHADE)
    # soles of the hero, for speed and level-ups
    pads = ''.join('<ellipse cx="%d" cy="%d" rx="%d" ry="%d" transform="rotate(%d %d %d)" fill="url(#g)"%s/>' % (x, y, rx, ry, r, x, y, EDGE)
                   for x, y, rx, ry, r in ((18, 44, 11, 15, -24), (40, 22, 12, 16, -8), (68, 22, 12, 16, 8), (90, 44, 11, 15, 24)))
    save('paw', 108, 104, pads + path('M54 46Q78 48 84 72Q86 96 66 94Q54 88 42 94Q22 96 24 72Q30 48 54 46Z', 'url(#g)', more=EDGE), SHADE)


def flask():
    """a potion that should not be dropped"""
    body = path('M40 30L40 12L64 12L64 30Q98 46 98 80Q98 116 52 116Q6 116 6 80Q6 46 40 30Z', '#e4e4e4', .9, EDGE)
    body += path('M12 74Q34 62 54 74Q76 86 92 72Q96 112 52 110Q10 110 12 74Z', '#fff') + path('M36 6H68V18H36Z', '#9a9a9a', more=EDGE)
    body += path('M20 60Q24 46 38 42Q26 54 26 66Z', '#fff') + '<circle cx="44" cy="92" r="6" fill="#cfcfcf"/><circle cx="64" cy="84" r="4" fill="#cfcfcf"/>'
    save('flask', 104, 122, body)


def thorn():
    """a briar that shoots up"""
    body = path('M26 176Q8 120 34 78Q54 44 46 4Q84 40 74 92Q66 134 78 176Z', 'url(#g)', more=EDGE)
    body += path('M34 170Q22 122 46 80Q60 52 56 26Q70 56 58 92Q44 132 50 172Z', opacity=.6)
    for x, y, r in ((30, 104, -150), (76, 78, -30), (22, 142, 170), (76, 128, 10)):
        body += '<g transform="translate(%d %d) rotate(%d)">%s</g>' % (x, y, r, path('M-4 -8Q10 -6 24 2Q8 6 -4 8Z', '#e9e9e9', more=EDGE))
    save('thorn', 100, 180, body, SHADE)


def crest():
    """a wave as on an old map"""
    body = path('M8 112Q24 60 74 34Q128 8 156 40Q174 64 156 84Q140 98 124 84Q114 72 126 62Q118 52 104 62Q86 80 102 112Z', 'url(#g)', more=EDGE)
    body += path('M18 112Q38 70 82 48Q64 76 68 112Z', '#fff', .55)
    foam = ((70, 34, 13), (90, 24, 14), (112, 18, 15), (134, 24, 14), (152, 38, 12), (160, 56, 10), (54, 44, 10))
    body += path(balls(foam), '#d8d8d8') + path(balls(foam, -2, -3, -3))
    # it breaks into foam where it meets the ground
    foot = ((10, 114, 9), (25, 112, 12), (43, 115, 11), (60, 111, 13), (78, 115, 11), (95, 111, 13), (112, 115, 10), (125, 118, 6))
    body += path(balls(foot), '#d8d8d8') + path(balls(foot, -1, -3, -3))
    save('crest', 180, 128, body, SHADE)


def flame():
    save('flame', 96, 144, path('M48 4Q58 34 78 56Q100 92 74 122Q60 140 48 140Q30 140 18 122Q-2 92 22 66Q30 78 36 72Q46 40 48 4Z', 'url(#g)')
         + path('M50 58Q54 80 66 92Q76 112 62 126Q50 136 38 126Q24 110 36 94Q44 98 50 58Z', opacity=.85),
         linear('g', [(0, '#fff', .15), (.35, '#fff', .75), (1, '#fff', .95)], ' x2="0" y2="1"'))


def bolt():
    """a forked bolt; light round it and a white heart"""
    rng = random.Random(21)

    def fork(x, y, angle, length, width, depth):
        spine = [(x, y)]
        for k in range(1, 7):
            bend = angle + rng.uniform(-.75, .75)
            x, y = x + math.sin(bend)*length/6, y + math.cos(bend)*length/6
            spine.append((x, y))
            if depth and k in (2, 4): yield from fork(x, y, angle + rng.choice((-.8, .8)), length*.42, width*.5, depth-1)
        yield spine, width

    limbs = list(fork(64, 4, 0, 246, 13, 1))
    body = ''
    for grow, opacity in ((2.6, .12), (1.8, .22), (1.1, .5), (.55, 1)):
        for spine, width in limbs:
            left, right = [], []
            for k, (x, y) in enumerate(spine):
                half = width*grow/2*(1 - .8*k/(len(spine)-1))
                left.append((x-half, y))
                right.append((x+half, y))
            body += path(corners(left + right[::-1]), opacity=opacity)
    save('bolt', 128, 256, body)


# on the ground -----------------------------------------------------------------------------------------------------

def circle():
    """a summoning circle in the style of the game's brass ornaments"""
    line = lambda d, w, o=1: '<path d="%s" fill="none" stroke="#fff" stroke-width="%g" stroke-linecap="round" stroke-linejoin="round" opacity="%g"/>' % (d, w, o)
    ring = lambda r, w, o=1: '<circle cx="256" cy="256" r="%g" fill="none" stroke="#fff" stroke-width="%g" opacity="%g"/>' % (r, w, o)
    body = '<circle cx="256" cy="256" r="252" fill="url(#l)"/>' + ring(238, 7) + ring(222, 2.5, .8) + ring(170, 4) + ring(92, 3, .8)
    for i in range(12):
        leaf = 'M256 62Q272 44 256 24Q240 44 256 62Z' if i % 2 == 0 else 'M256 56L262 44L256 32L250 44Z'
        body += '<path d="%s" fill="#fff" transform="rotate(%d 256 256)"/>' % (leaf, i*30)
    points = [(256 + math.cos(math.tau*i/6 - math.pi/2)*170, 256 + math.sin(math.tau*i/6 - math.pi/2)*170) for i in range(6)]
    for start in (0, 1): body += line(corners([points[start], points[start+2], points[start+4]]), 4, .9)
    for i in range(6):
        body += '<g transform="rotate(%d 256 256)">%s</g>' % (i*60, line('M256 108Q232 128 256 150Q280 128 256 108M244 146Q256 160 268 146', 4, .9))
    body += '<g transform="translate(202 206) scale(1)" fill="#fff"><ellipse cx="18" cy="44" rx="10" ry="14" transform="rotate(-24 18 44)"/><ellipse cx="40" cy="22" rx="11" ry="15"/><ellipse cx="68" cy="22" rx="11" ry="15"/><ellipse cx="90" cy="44" rx="10" ry="14" transform="rotate(24 90 44)"/><path d="M54 46Q78 48 84 72Q86 96 66 94Q54 88 42 94Q22 96 24 72Q30 48 54 46Z"/></g>'
    save('circle', 512, 512, body, radial('l', [(0, '#fff', .3), (.6, '#fff', .12), (.92, '#fff', .3), (1, '#fff', 0)]))


def crack():
    rng = random.Random(8)
    body = ''
    for i in range(9):
        angle, length = math.tau*i/9 + rng.uniform(-.2, .2), rng.uniform(150, 240)
        spine, side = [], []
        for k in range(6):
            at = length*k/5
            wobble = rng.uniform(-14, 14) if 0 < k < 5 else 0
            width = 15*(1-k/5)**1.2
            c, s = math.cos(angle), math.sin(angle)
            spine.append((256 + c*at - s*(wobble+width), 256 + s*at + c*(wobble+width)))
            side.append((256 + c*at - s*(wobble-width), 256 + s*at + c*(wobble-width)))
        body += path(corners(spine + side[::-1]))
        c, s = math.cos(angle + .5), math.sin(angle + .5)
        x, y = 256 + math.cos(angle)*length*.45, 256 + math.sin(angle)*length*.45
        body += path(corners([(x, y), (x + c*60 - s*3, y + s*60 + c*3), (x + c*8 + s*8, y + s*8 - c*8)]))
    save('crack', 512, 512, body)
    save('fill', 32, 32, '<path d="M0 0H32V32H0Z" fill="#fff"/>')
    save('scorch', 256, 256, '<circle cx="128" cy="128" r="128" fill="url(#l)"/>', radial('l', [(0, '#fff', .85), (.5, '#fff', .6), (.8, '#fff', .2), (1, '#fff', 0)]))


# solid shapes, to which effects give an outline and a heart ------------------------------------------------------------

def cutouts():
    save('needle', 256, 48, path('M1 24C70 20 140 10 196 1C214 9 236 18 255 24C236 30 214 39 196 47C140 38 70 28 1 24Z'))
    save('lozenge', 256, 48, path('M1 24C4 6 20 1 44 1C120 3 200 10 255 24C200 38 120 45 44 47C20 47 4 42 1 24Z'))
    save('strip', 32, 32, path('M0 2H32V30H0Z'))
    save('tongue', 128, 96, path('M127 50C126 76 104 95 74 94C52 93 40 82 14 84C28 76 32 70 34 64C22 62 10 56 1 44C16 48 30 46 38 40'
                                 'C36 30 30 22 20 14C46 16 56 3 80 2C108 2 128 24 127 50Z'))
    save('zap', 96, 320, path(corners([(40, 0), (84, 0), (58, 86), (88, 80), (48, 186), (72, 180), (46, 319), (40, 212), (14, 220), (38, 116), (8, 124)])))
    save('spike', 96, 256, path('M50 2C60 40 76 80 90 126C70 132 26 132 6 126C14 104 20 92 27 84L32 92C36 58 42 28 50 2Z', '#fff', 1,
                                ' stroke="#8a8a8a" stroke-width="4" stroke-linejoin="round"') + path('M50 8C59 42 74 82 87 124C76 127 66 128 54 128L58 78L51 66Z', '#c4c4c4'))
    line = ' stroke="#7c7c7c" stroke-width="4" stroke-linejoin="round"'
    save('dart', 256, 64, path('M24 28H196V36H24Z', '#e2e2e2', 1, line) + path('M4 4L52 8L72 32L52 56L4 60L22 32Z', '#d4d4d4', 1, line)
         + path('M180 6C206 14 230 23 253 32C230 41 206 50 180 58L192 32Z', '#fff', 1, line) + path('M194 33H246L185 54Z', '#cfcfcf'))

    rng = random.Random(4)
    tips = []
    for i in range(18):
        angle, reach = math.tau*i/18 + rng.uniform(-.07, .07), rng.uniform(58, 70) if i % 2 else rng.uniform(98, 126)
        tips.append((128 + math.cos(angle)*reach, 128 + math.sin(angle)*reach))
    save('bang', 256, 256, path(corners(tips)))
    save('glint', 128, 128, path('M64 1C68 40 88 60 127 64C88 68 68 88 64 127C60 88 40 68 1 64C40 60 60 40 64 1Z'))

    def round_about(count, d, fill='#fff'):
        return ''.join(path(d, fill, 1, ' transform="rotate(%s 128 128)"' % f(360*i/count)) for i in range(count))

    save('blossom', 256, 256, round_about(5, 'M128 132C84 104 68 44 112 3L128 22L144 3C188 44 172 104 128 132Z'))
    save('vortex', 256, 256, round_about(4, 'M128 128C156 118 164 84 140 54C122 32 92 24 60 26C96 2 148 6 174 44C200 84 178 132 128 128Z'))
    save('mark', 256, 256, round_about(4, 'M128 62L108 4H148Z') + round_about(4, 'M160 22A110 110 0 0 1 234 96L218 101A94 94 0 0 0 155 38Z'))


def build():
    for draw in (cutouts, light, flare, burst, spark, star, strips, smoke, swirl, things, flask, thorn, crest, flame, bolt, circle, crack): draw()
