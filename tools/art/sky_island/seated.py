"""The hero's crossed legs and resting arms, in the coordinates of hero.svg. figures/hero/meditating.figure puts them on."""
from art.lib import output
from art.lib.puppet import *


def piece(D, outline, ramp, top, low, inner=None):
    D.cut(sm(outline), D.lin(top, low, ramp['lt'], ramp['md'], ramp['dk']), ramp['ln'], shade=ramp['sh'], rim=ramp['hi'], inner=inner)


def leg(D, place):
    """A thigh out to the knee, and the shin folded back under the other leg."""
    D.m = place
    piece(D, [(-6, -168), (50, -166), (110, -154), (142, -126), (132, -94), (80, -84), (-6, -100)], TAN, (60, -170), (90, -84),
          lambda: D.p(taper([(70, -146), (100, -136), (116, -118)], [.5, 5, .5]), TAN['sh'], opacity=.55))
    piece(D, [(108, -116), (112, -90), (60, -78), (4, -80), (4, -108), (56, -112)], FOX, (60, -116), (60, -78))
    piece(D, [(94, -122, .5), (108, -124, .5), (118, -104), (114, -82, .5), (100, -80, .5), (103, -102)], LEA, (100, -124), (110, -80))
    piece(D, [(34, -110), (36, -80), (-10, -76), (-48, -84), (-66, -108), (-50, -124), (-24, -110)], COC, (-20, -124), (0, -76),
          lambda: [D.line(sm([(x, y), (x + 9, y + 8)], closed=False), COC['ln'], 3) for x, y in ((-64, -104), (-56, -118))])


def sleeve(D, shoulder, elbow):
    D.m, length = frame(shoulder, elbow)
    piece(D, [(-16, 0), (-10, -17), (length * .5, -23), (length - 10, -23), (length + 6, -12), (length + 6, 12), (length - 10, 24), (length * .5, 24), (-10, 16)],
          CRM, (0, -24), (0, 24), lambda: [D.p(taper([(length, y), (length - 16, y * 1.3), (length - 32, y * 1.2)], [4, 4.5, .5]), CRM['sh'], opacity=.6) for y in (-9, 7)])


def forearm(D, elbow, wrist, flip):
    """Palm up, thumb and finger closed to a ring."""
    place, length = frame(elbow, wrist)
    D.m = place @ S(1, flip)
    piece(D, [(-10, 0), (-4, -12), (length - 10, -11), (length + 14, -14), (length + 26, -2), (length + 14, 15), (length - 10, 12), (-4, 12)], COC, (0, -14), (0, 14))
    for x, y in ((length + 30, -8), (length + 32, 4)):
        D.cut(ell(x, y, 10, 6.5, -25), D.lin((x, y - 8), (x, y + 8), COC['hi'], COC['lt'], COC['md']), COC['ln'], w=2.2)
    ring = ell(length + 16, -22, 10, 10)
    D.line(ring, COC['ln'], 13)
    D.line(ring, COC['lt'], 7.5)


def build():
    D = Doc()
    D.open('leg_front', None, (16, -150))
    leg(D, T(6, 0) @ S(-1, 1))
    leg(D, T(8, 3))
    D.close()
    D.m = Mat()
    D.open('arm_back', 'torso', (-41.1, -277.4))
    forearm(D, (-78, -212), (-122, -176), -1)
    sleeve(D, (-41, -277), (-78, -212))
    D.close()
    D.m = Mat()
    D.open('hand_front', 'arm_front', (86.8, -226.2))
    forearm(D, (80, -216), (128, -176), 1)
    D.close()
    D.m = Mat()
    D.open('arm_front', 'torso', (35, -278.8))
    sleeve(D, (35, -279), (80, -216))
    D.close()
    output.write('figures/hero/costumes/seated', D.svg((-360, -640, 820, 680)))
