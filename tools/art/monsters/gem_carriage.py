"""A miner's cart, loaded with more gems than is wise."""
from art.lib.creature import *

WOOD, IRON, BRASS, CLOTH = '#b9743f', '#5d6c9e', '#f2b53a', '#e8524a'
SKY, ROSE, LEAF, VIOLET = '#4cc8f4', '#ff7fae', '#62dc8c', '#ad84ff'


def corners(*points):
    return curve([(x, y, 0) for x, y in points])


def gem(p, x, y, s, deg, col):
    def cut(*points):
        return corners(*points).turn(deg, 0, 0, s).move(x, y)

    def facets(q):
        q.fill(cut((-.5, -.7), (.5, -.7), (.32, -.2), (-.32, -.2)), lighter(col, .14))
        q.fill(cut((-1, -.2), (-.32, -.2), (0, .95)), lighter(col, .05))
        q.fill(cut((.32, -.2), (1, -.2), (0, .95)), darker(col, .12))
        q.fill(cut((-.5, -.7), (-.32, -.2), (-1, -.2)), '#ffffff', .65)
    p.form(cut((-.5, -.7), (.5, -.7), (1, -.2), (0, .95), (-1, -.2)), col, w=5, depth=0, rim=0, inside=facets)


def wheel(f, name, x, r):
    p = f.piece(name, '', (x, -r))
    p.form(oval(x, -r, r), IRON, depth=0, rim=0)
    p.form(oval(x, -r, r - 20), darker(WOOD, .22), w=4, depth=0, rim=0)
    for deg in range(0, 180, 60):
        p.line(corners((22 - r, -9), (r - 22, -9), (r - 22, 9), (22 - r, 9)).turn(deg).move(x, -r), ink(WOOD), 4, fill=lighter(WOOD))
    p.form(oval(x, -r, 27), BRASS, w=5, depth=6, rim=3)


def build(**kw):
    f = Figure('gem_carriage', (-420, -720, 840, 750), scale=1.15, shadow=(0, 360), **kw)

    p = f.piece('pole', 'torso', (-290, -380))
    p.form(ribbon([(-286, -370), (-296, -520), (-292, -672)], [10, 9, 8]), darker(WOOD, .08), w=5, depth=5, rim=2)
    p.form(oval(-292, -680, 17), BRASS, w=5, depth=5, rim=3)
    p = f.piece('flag', 'pole', (-294, -620))
    p.form(curve([(-298, -660, .1), (-406, -622, .1), (-300, -574, 0)]), CLOTH, w=5, depth=10)

    p = f.piece('load', 'torso', (0, -400))
    for stone in ((-10, -572, 82, -6, SKY), (-130, -510, 72, -24, VIOLET), (118, -516, 74, 20, ROSE), (-214, -440, 62, -34, LEAF),
                  (214, -444, 64, 32, SKY), (-86, -436, 70, -10, ROSE), (104, -428, 62, 14, VIOLET), (14, -456, 66, 4, LEAF)):
        gem(p, *stone)

    p = f.piece('torso', '', (0, -130))

    def planks(q):
        for y in (-316, -232):
            q.stroke([(-320, y), (0, y + 5), (320, y)], darker(WOOD, .18), 7, (1, 1, 1))
        for x in (-190, 190):
            q.form(corners((x * 1.1 - 20, -410), (x * 1.1 + 20, -410), (x * .9 + 20, -120), (x * .9 - 20, -120)), IRON, w=5, depth=7, rim=3)
            for y, lean in ((-344, 1.05), (-274, 1)):
                q.fill(oval(x * lean, y, 8), lighter(BRASS))
    p.form(curve([(-310, -396, 0), (310, -396, .03), (256, -136, .02), (-256, -136, .03)]), WOOD, depth=26, inside=planks)
    p.form(ribbon([(-318, -396), (0, -390), (318, -396)], [22, 22, 22]), BRASS, depth=11)
    p.form(oval(0, -270, 66), BRASS, w=5, depth=10)
    gem(p, 0, -276, 42, 0, SKY)

    wheel(f, 'wheel_back', -168, 104)
    wheel(f, 'wheel_front', 168, 104)
    f.write('escort')
