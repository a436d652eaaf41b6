"""Costumes: the hero's pieces in other colours, plus a hat.

A costume is a row below: the cloths of coat, cloak, lining, breeches, leather, metal and shirt, and a hat.
"""
import re, runpy
import xml.etree.ElementTree as ET
from pathlib import Path as File

from art.lib import output, puppet
from art.lib.puppet import *


def cloth(hi, lt, md, dk, sh, ln): return dict(hi=hi, lt=lt, md=md, dk=dk, sh=sh, ln=ln)


CLOTHS = dict(
    wine=dict(WIN), teal=dict(TEA), mustard=dict(MUS), tan=dict(TAN), leather=dict(LEA), brass=dict(BRS), linen=dict(CRM),
    silver=dict(STL), red=dict(RED), green=dict(GRN), blue=dict(BLU), rose=dict(ROS), bark=dict(BRK), amber=dict(AMB),
    snow=cloth('#FFFFFF', '#F6FAFF', '#DCE8F8', '#B4C8E6', '#8EA6CF', '#4A5F94'),
    night=cloth('#8FA2F0', '#4A5AB8', '#343F8E', '#262C69', '#1A1D4D', '#10112F'),
    violet=cloth('#D9B8FF', '#9A6BE0', '#7344BA', '#543092', '#3C1F70', '#260F4A'),
    ember=cloth('#FFC58A', '#F47B3C', '#D3502A', '#A23324', '#74201F', '#490F18'),
    coal=cloth('#8C7F96', '#5B5068', '#443A50', '#31293C', '#221B2B', '#150F1C'),
    moss=cloth('#D6E89A', '#8FB25A', '#688C42', '#4A6934', '#344C2A', '#1F301D'),
    mint=cloth('#EFFFF4', '#B6F0D2', '#7FD6B2', '#4FAE92', '#34836F', '#1D5348'),
    sun=cloth('#FFF6C2', '#FFDC62', '#F5B62F', '#CF8520', '#9A5B17', '#5E350E'),
    sky=cloth('#F2FBFF', '#BFE4FA', '#8CC4EE', '#5E98D2', '#4273AC', '#254775'),
    plum=cloth('#E6A9D2', '#A8558F', '#7F3A70', '#5C2855', '#421A3F', '#280D28'),
)

# name: coat, cloak and scarf, lining, breeches, leather, metal, shirt, hat (shape, cloth, trim)
COSTUMES = dict(
    rapier_1=('sky', 'snow', 'sky', 'snow', 'night', 'silver', 'linen', ('bobble', 'sky', 'snow')),
    rapier_2=('violet', 'sun', 'violet', 'tan', 'leather', 'brass', 'linen', ('beret', 'violet', 'sun')),
    rapier_3=('night', 'violet', 'sun', 'coal', 'leather', 'brass', 'snow', ('plumed', 'night', 'sun')),
    rapier_4=('coal', 'ember', 'sun', 'coal', 'leather', 'brass', 'linen', ('plumed', 'ember', 'coal')),
    rapier_5=('ember', 'red', 'sun', 'snow', 'red', 'brass', 'snow', ('flames', 'sun', 'ember')),
    rapier_6=('snow', 'sky', 'snow', 'snow', 'night', 'silver', 'snow', ('wings', 'snow', 'silver')),
    hammer_1=('moss', 'bark', 'mustard', 'tan', 'leather', 'brass', 'linen', ('bell', 'brass', 'bark')),
    hammer_2=('bark', 'leather', 'tan', 'bark', 'leather', 'silver', 'linen', ('band', 'red', 'snow')),
    hammer_3=('coal', 'ember', 'coal', 'bark', 'leather', 'brass', 'ember', ('goggles', 'leather', 'amber')),
    hammer_4=('blue', 'snow', 'sky', 'sky', 'night', 'silver', 'snow', ('bobble', 'blue', 'snow')),
    hammer_5=('bark', 'linen', 'bark', 'bark', 'leather', 'brass', 'tan', ('tusks', 'bark', 'linen')),
    hammer_6=('violet', 'sun', 'violet', 'tan', 'leather', 'brass', 'linen', ('helmet', 'violet', 'sun')),
    gatling_1=('red', 'snow', 'red', 'snow', 'red', 'brass', 'snow', ('paper', 'snow', 'red')),
    gatling_2=('rose', 'sky', 'snow', 'snow', 'rose', 'silver', 'snow', ('paper', 'sky', 'rose')),
    gatling_3=('snow', 'blue', 'snow', 'night', 'leather', 'silver', 'snow', ('fur', 'blue', 'snow')),
    gatling_4=('night', 'red', 'sun', 'snow', 'coal', 'brass', 'snow', ('shako', 'red', 'sun')),
    gatling_5=('teal', 'night', 'brass', 'snow', 'leather', 'brass', 'snow', ('bicorne', 'night', 'brass')),
    gatling_6=('plum', 'violet', 'sun', 'coal', 'coal', 'brass', 'rose', ('top', 'plum', 'sun')),
    spear_1=('mint', 'moss', 'tan', 'tan', 'leather', 'brass', 'linen', ('straw', 'sun', 'moss')),
    spear_2=('sky', 'red', 'snow', 'tan', 'leather', 'brass', 'snow', ('beret', 'red', 'snow')),
    spear_3=('silver', 'blue', 'snow', 'night', 'leather', 'silver', 'sky', ('knight', 'silver', 'blue')),
    spear_4=('amber', 'night', 'amber', 'coal', 'leather', 'brass', 'linen', ('straw', 'amber', 'night')),
    spear_5=('green', 'ember', 'green', 'coal', 'leather', 'brass', 'green', ('horns', 'green', 'brass')),
    spear_6=('night', 'sky', 'silver', 'snow', 'night', 'silver', 'snow', ('star', 'silver', 'sky')),
    crossbow_1=('moss', 'sun', 'moss', 'bark', 'leather', 'brass', 'linen', ('feelers', 'moss', 'sun')),
    crossbow_2=('bark', 'amber', 'bark', 'tan', 'leather', 'brass', 'linen', ('chestnut', 'bark', 'leather')),
    crossbow_3=('wine', 'red', 'wine', 'tan', 'leather', 'brass', 'snow', ('hood', 'red', 'wine')),
    crossbow_4=('snow', 'moss', 'snow', 'bark', 'leather', 'silver', 'linen', ('fur', 'moss', 'snow')),
    crossbow_5=('teal', 'mint', 'violet', 'night', 'leather', 'silver', 'mint', ('aurora', 'mint', 'violet')),
    crossbow_6=('violet', 'night', 'sun', 'night', 'coal', 'brass', 'sky', ('star', 'brass', 'sun')),
    shan_1=('green', 'linen', 'moss', 'tan', 'leather', 'brass', 'linen', ('straw', 'tan', 'green')),
    shan_2=('snow', 'red', 'snow', 'mint', 'red', 'silver', 'snow', ('peppermint', 'snow', 'red')),
    shan_3=('snow', 'mint', 'snow', 'snow', 'green', 'silver', 'snow', ('flower', 'snow', 'green')),
    shan_4=('sky', 'snow', 'sky', 'sky', 'blue', 'brass', 'snow', ('jester', 'sky', 'sun')),
    shan_5=('violet', 'plum', 'rose', 'coal', 'coal', 'silver', 'rose', ('wings', 'violet', 'rose')),
    shan_6=('plum', 'ember', 'sun', 'rose', 'plum', 'brass', 'rose', ('peacock', 'ember', 'teal')),
)

WORN = ('cloak', 'arm_back', 'leg_back', 'leg_front', 'torso', 'arm_front', 'scarf')

# hats, in the space of the head: its crown is at y -95, the front ear covers x -130 to -12, the back one 22 to 108 ------------------


def cut(D, points, c, box=(-60, -190, 80, -80), **more):
    D.cut(sm(points), D.lin(box[:2], box[2:], c['lt'], c['md'], c['dk']), c['ln'], shade=c['sh'], rim=c['hi'], sh=(4, 6), **more)


def ball(D, x, y, r, c): D.cut(ell(x, y, r), D.lin((x-r, y-r), (x+r, y+r), c['hi'], c['lt'], c['md'], c['dk']), c['ln'], shade=c['sh'], rim='#fff', sh=(2, 3), rw=3.0)


def gem(D, x, y, r, c): cut(D, [(x, y-r, 'c'), (x+r*.8, y-r*.2), (x, y+r, 'c'), (x-r*.8, y-r*.2)], c, (x-r, y-r, x+r, y+r))


def feather(D, x, y, length, turn, c):
    o = D.m
    D.m = o @ T(x, y) @ R(turn)
    L = length
    cut(D, [(0, 0, 'c'), (L*.3, -L*.16), (L*.7, -L*.2), (L, -L*.06, 'c'), (L*.82, L*.06, 'c'), (L*.74, L*.03, 'c'), (L*.6, L*.12, 'c'), (L*.5, L*.07, 'c'), (L*.3, L*.13)], c, (0, -L*.2, L, L*.1))
    D.line(sm([(2, 0), (L*.5, -L*.06), (L*.92, -L*.06)], closed=False), c['sh'], 2.4)
    D.m = o


def bobble(D, c, t):
    cut(D, [(-62, -78), (-58, -128), (-8, -158), (46, -150), (82, -112), (86, -66), (14, -90)], c)
    for x in (-34, -8, 20, 48): D.line(sm([(x, -92), (x+2, -124), (x+6, -146)], closed=False), c['sh'], 3, opacity=.5)
    cut(D, [(-70, -74), (-64, -98), (10, -114), (90, -84), (94, -60), (12, -86)], t)
    ball(D, 6, -170, 22, t)


def beret(D, c, t):
    cut(D, [(-72, -92), (-92, -128), (-40, -158), (40, -152), (92, -118), (84, -86), (10, -104)], c)
    cut(D, [(-64, -76), (-60, -94), (10, -110), (84, -84), (86, -66), (10, -90)], t)
    D.line(sm([(8, -156), (12, -168), (20, -174)], closed=False), c['ln'], 6)


def plumed(D, c, t):
    feather(D, -6, -122, 150, -152, t)
    cut(D, [(-46, -92), (-42, -146), (0, -160), (48, -152), (66, -96), (10, -104)], c)
    cut(D, [(-52, -88), (-48, -108), (8, -122), (66, -106), (72, -84), (10, -98)], t)
    cut(D, [(-116, -84, 'c'), (-52, -94), (10, -104), (76, -88), (134, -104, 'c'), (104, -60), (14, -76), (-70, -60)], c)
    gem(D, -20, -104, 13, BRS)


def flames(D, c, t):
    for x, y, l, a in ((-26, -96, 74, -112), (4, -102, 104, -92), (34, -98, 84, -72), (-48, -86, 50, -136), (58, -84, 56, -52)):
        o = D.m
        D.m = o @ T(x, y) @ R(a)
        cut(D, [(0, -16), (l*.4, -20), (l, 2, 'c'), (l*.5, 16), (0, 16)], t if l < 80 else c, (0, -20, l, 16))
        D.m = o
    cut(D, [(-66, -74), (-62, -94), (8, -110), (80, -86), (84, -66), (8, -90)], BRS)
    gem(D, 10, -100, 15, RED)


def wings(D, c, t):
    for side, x in ((-1, -30), (1, 50)):
        for k, l in enumerate((86, 70, 52)): feather(D, x, -92 + k*5, l, -90 + side*(18 + 24*k) if side > 0 else -90 - (18 + 24*k), c)
    cut(D, [(-66, -74), (-62, -92), (8, -108), (80, -84), (84, -66), (8, -90)], t)
    gem(D, 8, -100, 16, BLU if c is not CLOTHS['violet'] else ROS)


def bell(D, c, t):
    cut(D, [(-66, -72), (-48, -96), (-40, -146), (8, -172), (54, -146), (64, -96), (86, -66), (8, -88)], c)
    D.line(sm([(-46, -100), (8, -116), (62, -98)], closed=False), c['sh'], 5)
    ball(D, 8, -176, 12, t)
    D.cut(ell(10, -80, 11), t['md'], t['ln'])


def band(D, c, t):
    cut(D, [(-86, -62), (-82, -88), (10, -110), (92, -80), (98, -54), (10, -82)], c)
    for x, y in ((-56, -80), (-24, -92), (10, -97), (46, -88), (76, -74)): D.p(ell(x, y, 5), t['lt'])
    cut(D, [(-84, -80, 'c'), (-140, -92), (-132, -66), (-96, -64, 'c'), (-134, -36), (-104, -36), (-78, -62, 'c')], c, (-140, -92, -78, -36))


def goggles(D, c, t):
    cut(D, [(-84, -72), (-80, -92), (10, -112), (90, -84), (94, -64), (10, -90)], c)
    for x, y, r in ((-14, -106, 27), (46, -98, 25)):
        D.cut(ell(x, y, r), D.lin((x-r, y-r), (x+r, y+r), BRS['hi'], BRS['lt'], BRS['dk']), BRS['ln'], rim='#fff')
        D.cut(ell(x, y, r*.66), D.lin((x-r, y-r), (x+r, y+r), t['hi'], t['lt'], t['dk']), BRS['ln'], w=2)
        D.p(ell(x-r*.22, y-r*.24, r*.2, r*.13, -30), '#fff', opacity=.85)


def tusks(D, c, t):
    cut(D, [(-74, -62), (-74, -118), (-20, -164), (52, -158), (94, -112), (98, -52), (10, -84)], c)
    for q in ([(-40, -140), (-50, -120), (-38, -100)], [(0, -150), (-6, -128), (4, -108)], [(42, -148), (38, -126), (50, -106)]): D.p(taper(q, [2, 8, 2]), c['sh'], opacity=.6)
    for s, x in ((-1, -70), (1, 92)):
        cut(D, [(x, -84), (x + s*10, -64), (x + s*46, -60), (x + s*66, -104, 'c'), (x + s*58, -34), (x + s*16, -30), (x - s*8, -58)], t, (x, -100, x + s*40, -30))
    cut(D, [(-78, -58), (-72, -82), (10, -104), (94, -74), (102, -50), (10, -78)], t)


def helmet(D, c, t):
    cut(D, [(-72, -66), (-66, -126), (6, -164), (76, -128), (90, -62), (10, -86)], c)
    cut(D, [(-8, -162), (10, -170), (26, -162), (32, -90), (10, -94), (-8, -90)], t)
    cut(D, [(-96, -62), (-70, -84), (10, -104), (92, -78), (118, -56), (10, -78)], c)


def paper_cap(D, c, t):
    cut(D, [(-60, -78, 'c'), (-72, -136, 'c'), (-20, -150), (44, -146), (92, -122, 'c'), (84, -70, 'c'), (12, -92)], c)
    for x in (-48, -16, 18, 52): D.p(P('M%d %dL%d %dL%d %dL%d %dZ' % (x, -84-(30-abs(x-12)*.3), x-6, -144, x+10, -146, x+13, -84-(30-abs(x-12)*.3))), t['md'], opacity=.9)
    cut(D, [(-68, -70), (-64, -90), (10, -108), (88, -80), (92, -62), (10, -86)], t)


def fur(D, c, t):
    cut(D, [(-66, -80), (-60, -136), (4, -160), (68, -138), (86, -74), (10, -100)], c)
    edge = [(-84, -50), (-88, -72), (-72, -92), (-52, -100), (-30, -112), (-6, -112), (16, -118), (38, -110), (60, -106), (80, -92), (98, -78), (104, -54), (82, -56), (58, -72), (34, -80), (10, -84), (-16, -80), (-40, -72), (-62, -56)]
    cut(D, [(x, y, .5) for x, y in edge], t)
    gem(D, 14, -126, 13, BRS)


def shako(D, c, t):
    feather(D, 12, -166, 66, -96, t)
    cut(D, [(-46, -88, .4), (-54, -164, .4), (10, -176), (76, -160, .4), (70, -84, .4), (10, -104)], c)
    cut(D, [(-56, -158, .4), (-54, -172, .4), (10, -186), (78, -168, .4), (78, -154, .4), (10, -170)], t)
    cut(D, [(-50, -84), (-46, -98), (10, -112), (72, -92), (112, -66), (70, -64), (10, -88)], COC)
    gem(D, 12, -138, 18, t)


def bicorne(D, c, t):
    cut(D, [(-132, -92, 'c'), (-70, -150), (4, -172), (84, -150), (146, -96, 'c'), (84, -84), (8, -98), (-70, -78)], c)
    D.line(sm([(-126, -94), (-68, -144), (4, -165), (82, -143), (138, -97)], closed=False), t['lt'], 6)
    ball(D, 8, -132, 15, t)


def top(D, c, t):
    cut(D, [(-40, -90, .4), (-54, -186, .4), (8, -198), (70, -182, .4), (62, -86, .4), (10, -102)], c)
    cut(D, [(-43, -98), (-44, -118), (10, -132), (64, -114), (63, -94), (10, -110)], t)
    cut(D, [(-92, -76), (-66, -96), (10, -106), (84, -90), (112, -70), (70, -64), (8, -82), (-60, -62)], c)
    feather(D, 50, -110, 54, -70, t)


def straw(D, c, t):
    cut(D, [(-40, -94), (-36, -138), (10, -154), (58, -136), (62, -90), (10, -104)], c)
    cut(D, [(-44, -92), (-41, -110), (10, -124), (62, -108), (64, -90), (10, -106)], t)
    cut(D, [(-136, -66), (-80, -94), (10, -106), (92, -90), (146, -64), (84, -58), (10, -76), (-74, -54)], c)
    for k in range(-5, 6): D.line(sm([(8 + k*9, -100 + abs(k)*1.4), (8 + k*24, -68 + abs(k)*1.2)], closed=False), c['sh'], 2.2, opacity=.5)


def knight(D, c, t):
    for k, a in enumerate((-150, -128, -106)): feather(D, 0, -150, 86 - k*12, a, t)
    cut(D, [(-76, -58), (-70, -122), (4, -160), (76, -126), (96, -54), (58, -70), (10, -84), (-40, -72)], c)
    D.line(sm([(4, -158), (10, -120), (12, -86)], closed=False), BRS['md'], 7)
    D.line(sm([(-74, -62), (-38, -77), (10, -89), (58, -75), (94, -58)], closed=False), BRS['lt'], 6)


def horns(D, c, t):
    for s, x in ((-1, -42), (1, 62)):
        cut(D, [(x - 15, -96), (x + s*10, -140), (x + s*42, -178, 'c'), (x + s*38, -128), (x + 15, -86)], t, (x - 20, -170, x + 20, -90))
    cut(D, [(-76, -60), (-66, -112), (6, -142), (76, -114), (94, -56), (10, -82)], c)
    for x, y in ((-32, -98), (-6, -108), (22, -110), (50, -100), (-18, -124), (10, -130), (36, -124)): D.line(sm([(x-12, y-4), (x, y+8), (x+12, y-4)], closed=False), c['sh'], 3)


def star(D, c, t):
    cut(D, [(-66, -72), (-62, -88), (8, -104), (80, -82), (84, -66), (8, -88)], c)
    pts = []
    for i in range(8):
        r = 50 if i % 4 == 0 else 30 if i % 2 == 0 else 13
        pts.append((10 + math.cos(math.pi/4*i - math.pi/2)*r, -128 + math.sin(math.pi/4*i - math.pi/2)*r, 'c'))
    cut(D, pts, t, (-20, -170, 40, -90))
    for x, y in ((-42, -96), (60, -92)): gem(D, x, y, 10, t)


def feelers(D, c, t):
    for s, x in ((-1, -12), (1, 30)):
        D.line(sm([(x, -120), (x + s*8, -158), (x + s*34, -176)], closed=False), c['ln'], 9)
        D.line(sm([(x, -120), (x + s*8, -158), (x + s*34, -176)], closed=False), c['md'], 4)
        ball(D, x + s*38, -176, 14, t)
    cut(D, [(-72, -68), (-62, -116), (8, -140), (74, -114), (90, -62), (10, -86)], c)


def chestnut(D, c, t):
    cut(D, [(-74, -64), (-70, -112), (-12, -146), (8, -172, 'c'), (28, -146), (84, -110), (92, -58), (10, -84)], c)
    cut(D, [(-78, -60), (-72, -82), (10, -102), (90, -74), (98, -52), (10, -78)], t)
    D.p(ell(-26, -122, 20, 9, -28), '#fff', opacity=.35)


def hood(D, c, t):
    cut(D, [(-126, 64, 'c'), (-146, 6), (-128, -62), (-60, -126), (10, -148), (40, -168, 'c'), (62, -132), (98, -86), (104, -44, 'c'), (70, -74), (10, -88), (-44, -74), (-86, -30), (-104, 20)], c, (-120, -150, 40, 60))
    D.line(sm([(102, -46), (70, -77), (10, -91), (-45, -77), (-88, -31), (-107, 24), (-124, 58)], closed=False), t['lt'], 7)


def aurora(D, c, t):
    for x, l, a, q in ((-36, 62, -118, t), (-8, 92, -100, c), (24, 100, -84, t), (52, 70, -66, c)): feather(D, x, -92, l, a, q)
    cut(D, [(-66, -72), (-62, -92), (8, -108), (80, -84), (84, -64), (8, -88)], STL)
    gem(D, 10, -100, 15, c)


def peppermint(D, c, t):
    cut(D, [(-58, -82), (-44, -132), (6, -156), (58, -134), (76, -76), (10, -98)], c)
    for k in range(5): D.p(taper([(6 + (k-2)*8, -152), (6 + (k-2)*17, -122), (8 + (k-2)*30, -88)], [3, 10, 12]), t['md'])
    cut(D, [(-68, -70), (-64, -90), (10, -108), (84, -80), (88, -62), (10, -86)], t)
    ball(D, 6, -162, 16, c)


def flower(D, c, t):
    cut(D, [(-72, -70), (-66, -88), (8, -104), (82, -82), (88, -64), (8, -86)], t)
    for x, y, r in ((-44, -92, 19), (-6, -106, 24), (38, -102, 21), (72, -84, 16)):
        for a in range(0, 360, 72): D.cut(ell(x + math.cos(math.radians(a))*r*.62, y + math.sin(math.radians(a))*r*.62, r*.52), D.lin((x-r, y-r), (x+r, y+r), c['hi'], c['lt'], c['md']), c['ln'], w=2)
        D.cut(ell(x, y, r*.36), AMB['lt'], AMB['ln'], w=2)


def jester(D, c, t):
    for points, q, tip in (([(0, -96), (-28, -150), (-78, -160), (-118, -122, 'c'), (-84, -126), (-58, -84)], c, (-118, -116)), ([(10, -96), (44, -156), (100, -158), (134, -110, 'c'), (96, -120), (82, -76)], t, (134, -104)),
                           ([(-26, -94), (-18, -150), (8, -196, 'c'), (36, -150), (46, -94)], t if c is t else c, (8, -200))):
        cut(D, points, q)
        ball(D, *tip, 11, BRS)
    cut(D, [(-68, -68), (-64, -88), (10, -106), (84, -80), (90, -60), (10, -84)], t)


def peacock(D, c, t):
    for k in range(7):
        a = -150 + k*20
        o = D.m
        D.m = o @ T(8, -88) @ R(a)
        cut(D, [(0, -6), (60, -9), (96, -18), (118, 0, 'c'), (96, 18), (60, 9), (0, 6)], c if k % 2 else t, (0, -14, 110, 14))
        D.cut(ell(96, 0, 10, 8), BLU['md'], BLU['ln'], w=1.6)
        D.p(ell(98, 0, 4.5), AMB['lt'])
        D.m = o
    cut(D, [(-64, -72), (-60, -90), (8, -106), (78, -84), (82, -66), (8, -88)], BRS)
    gem(D, 10, -98, 14, t)


HATS = dict(bobble=bobble, beret=beret, plumed=plumed, flames=flames, wings=wings, bell=bell, band=band, goggles=goggles, tusks=tusks, helmet=helmet, paper=paper_cap,
            fur=fur, shako=shako, bicorne=bicorne, top=top, straw=straw, knight=knight, horns=horns, star=star, feelers=feelers, chestnut=chestnut, hood=hood, aurora=aurora,
            peppermint=peppermint, flower=flower, jester=jester, peacock=peacock)

# -------------------------------------------------------------------------------------------------------------------------------------


def dressed(cloths):
    """the fox drawn in other cloth, as text"""
    keep = {name: dict(getattr(puppet, name)) for name in ('WIN', 'TEA', 'MUS', 'TAN', 'LEA', 'BRS', 'CRM')}
    for name, colours in zip(keep, cloths): getattr(puppet, name).update(CLOTHS[colours])
    try:
        return runpy.run_path(str(File(__file__).with_name('fox.py')))['D'].svg((-360, -640, 820, 680))
    finally:
        for name, colours in keep.items(): getattr(puppet, name).update(colours)


def extract(text, groups, extra=None):
    """Returns an SVG element with only these groups and the gradients and clips that they use."""
    ns = '{http://www.w3.org/2000/svg}'
    ET.register_namespace('', ns[1:-1])
    root = ET.fromstring(text)
    for child in list(root):
        if child.tag == ns + 'g' and child.get('id') not in groups: root.remove(child)
    if extra is not None:
        other = ET.fromstring(extra)
        for child in other.find(ns + 'defs'): root.find(ns + 'defs').append(child)
        root.extend(child for child in other if child.tag == ns + 'g')
    used = set(re.findall(r'url\(#(\w+)\)', ET.tostring(root, encoding='unicode')))
    defs = root.find(ns + 'defs')
    for child in list(defs):
        if child.get('id') not in used: defs.remove(child)
    return root


def save(path, root):
    output.write(f'figures/hero/{path}', ET.tostring(root, encoding='unicode') + '\n')


def hat(shape, c, t):
    D = Doc(R(-4, 0, -148) @ T(18, -402) @ R(-1) @ S(.97))
    D.pre = 'h'
    D.open('hat', 'head', (8, -80))
    HATS[shape](D, CLOTHS[c], CLOTHS[t])
    D.close()
    return D.svg((-360, -640, 820, 680))


def build():
    for name, row in COSTUMES.items():
        save(f'costumes/{name}', extract(dressed(row[:7]), WORN, hat(*row[7])))
    # tails of the highest ranks
    for name, fur, tip in (('tail_gold', 'sun', 'linen'), ('tail_moon', 'snow', 'sky')):
        keep = dict(puppet.FOX), dict(puppet.CRM)
        puppet.FOX.update(CLOTHS[fur])
        text = dressed(('wine', 'teal', 'mustard', 'tan', 'leather', 'brass', tip))
        puppet.FOX.update(keep[0])
        save(f'costumes/{name}', extract(text, ('tail1', 'tail2', 'tail3')))
