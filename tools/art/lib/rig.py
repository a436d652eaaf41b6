"""Parts that all upright animals share: eyes, brows, mouths, paws, feet."""
import math
from art.lib.creature import Curve, curve, oval, ribbon, ink, darker, lighter

RED = '#dc3f2c'          # mushroom red: the one mark that every forest monster wears
CREAM = '#fff6e2'


def eye(p, cx, cy, rx, ry, iris, fur, look=(.25, .1), lid=.2, tilt=0, under=0, size=.62, turn=0):
    """An open eye. lid 0..1 how far the upper lid hangs, tilt in degrees (positive: angry on
    the right), under the lower lid, look where it looks (-1..1)."""
    f = p.fig
    line = ink(fur)
    s = ry / 46
    p.fill(oval(cx - .6 * s, cy - 2.4 * s, rx + 5 * s, ry + 5.8 * s, turn), line)
    e = oval(cx, cy, rx, ry, turn)
    p.fill(e, f.grad('#e9d3d2', CREAM, 'down', (.45, CREAM)))
    p.within(e)
    r = min(rx, ry) * size
    ix, iy = cx + look[0] * (rx - r * .6), cy + look[1] * (ry - r * .6)
    dark = darker(iris, .26, .3, .9)
    p.fill(oval(ix, iy, r * 1.02, r * 1.1), dark)
    p.fill(oval(ix, iy + r * .04, r * .84, r * .92), f.grad(darker(iris, .1), lighter(iris, .1), 'down'))
    p.fill(oval(ix, iy, r * .52, r * .6), '#2a1226')
    lidline = ry * (lid * 2 - 1)
    if lid > 0:
        def pt(x, y):
            a = math.radians(tilt)
            return cx + x * math.cos(a) - y * math.sin(a), cy + x * math.sin(a) + y * math.cos(a)
        R = max(rx, ry) * 1.9
        edge = [pt(-R, lidline + ry * .16), pt(0, lidline - ry * .04), pt(R, lidline + ry * .16)]
        top = [pt(R, -R * 2) + (0,), pt(-R, -R * 2) + (0,)]
        low = curve([(x, y + ry * .17) for x, y in edge], closed=False)
        p.fill(curve([(x, y + ry * .2) + ((0,) if i != 1 else ()) for i, (x, y) in enumerate(edge)] + top), '#7a3b5e', .25)
        p.fill(curve([edge[0] + (0,), edge[1], edge[2] + (0,)] + top), darker(fur, .05))
        p.line(curve(edge, closed=False), line, round(5.4 * s, 1))
    if under > 0:
        y = cy + ry * (1 - under * 2)
        p.fill(curve([(cx - rx * 1.3, y + ry * .25, 0), (cx, y), (cx + rx * 1.3, y + ry * .25, 0),
                      (cx + rx, cy + ry * 2, 0), (cx - rx, cy + ry * 2, 0)]), lighter(fur, .02))
        p.line(curve([(cx - rx * 1.3, y + ry * .25), (cx, y), (cx + rx * 1.3, y + ry * .25)], closed=False), line, round(3.6 * s, 1))
    p.close()
    gy = max(iy - r * .42, cy + lidline + r * .42 if lid else -1e9)
    p.fill(oval(ix - r * .34 * f.side, gy, r * .3, r * .32), '#ffffff')
    p.fill(oval(ix + r * .36 * f.side, iy + r * .46, r * .13), '#ffffff', .8)


def shut(p, cx, cy, rx, fur, sag=.35, w=6.5, lash=True):
    """A closed eye: one calm arc."""
    c = ink(fur)
    p.stroke([(cx - rx, cy - rx * .1), (cx, cy + rx * sag), (cx + rx, cy - rx * .1)], c, w, (.5, 1, .5))
    if lash:
        p.stroke([(cx + rx * .9, cy), (cx + rx * 1.25, cy + rx * .2)], c, w * .8, (1, .2))


def squeeze(p, cx, cy, rx, ry, fur, left=True, w=8):
    """An eye pressed shut in pain; the point of the wedge looks to the other eye."""
    s = 1 if left else -1
    p.stroke([(cx - rx * .8 * s, cy - ry * .62), (cx, cy - ry * .3), (cx + rx * .8 * s, cy)], ink(fur), w, (.5, 1, .8))
    p.stroke([(cx + rx * .8 * s, cy), (cx, cy + ry * .2), (cx - rx * .7 * s, cy + ry * .5)], ink(fur), w, (.8, 1, .4))


def eyes(f, far, near, iris, fur, tilt=0, **look):
    """The three pieces of a pair of eyes: open, closed, hurt. far, near: (x, y, rx, ry).

    tilt leans the lids: above 0 angry, below 0 sad.
    """
    mid = ((far[0] + near[0]) / 2, (far[1] + near[1]) / 2)
    p = f.piece('eye_open', 'head', mid)
    eye(p, *far, iris, fur, tilt=-tilt, **look)
    eye(p, *near, iris, fur, tilt=tilt, **look)
    p = f.piece('eye_closed', 'head', mid, hidden=True)
    for x, y, rx, ry in (far, near):
        shut(p, x, y + ry * .25, rx * .92, fur, w=6.5 * ry / 42 + 1)
    p = f.piece('eye_hurt', 'head', mid, hidden=True)
    squeeze(p, *far, fur, False, 8 * far[3] / 42 + 1)
    squeeze(p, *near, fur, True, 8 * near[3] / 42 + 1)


def strands(p, lines, col, w=5, op=.55):
    """Long soft strokes that comb the fur."""
    for n in lines:
        p.stroke(n, col, w, (.1, 1, .7, .1), op)


def blush(p, x, y, rx, ry, col='#f0603f', op=.75):
    p.fill(oval(x, y, rx, ry), p.fig.grad((col, op), (col, 0), 'round', (.35, (col, op * .75))))


def brow(p, nodes, col, w=17, taper=(.35, 1, .8, .25)):
    """A brow cut from paper: a swelling stroke with its own outline."""
    r = ribbon(nodes, [w / 2 * t for t in taper])
    p.form(r, col, w=p.fig.line * .68, sh=.06, li=.05, depth=4, rim=2.5)


def put(nodes, x, y, s=1, deg=0, flip=1):
    """Nodes drawn round 0,0, placed in the figure."""
    a = math.radians(deg)
    c, n = math.cos(a), math.sin(a)
    out = []
    for q in nodes:
        u, v = q[0] * s, q[1] * s * flip
        out.append((x + u * c - v * n, y + u * n + v * c) + tuple(b * flip for b in q[2:]))
    return out


def fist(p, x, y, s, deg, col, flip=1, thumb=True):
    """A closed paw round a shaft. s is half its height; at 0 degrees the shaft stands upright."""
    f = [(-1, 0), (-.82, -.72), (-.1, -1), (.55, -.98), (.93, -.66), (.78, -.36, 0), (1.06, -.02), (.8, .3, 0),
         (.96, .62), (.55, .96), (-.1, 1), (-.82, .74)]
    p.form(curve(put(f, x, y, s, deg, flip)), col, depth=s * .3, rim=s * .12)
    c = ink(col)
    p.stroke(put([(.8, -.35), (.45, -.4), (.1, -.34)], x, y, s, deg, flip), c, s * .13, (1, .8, .1))
    p.stroke(put([(.82, .3), (.45, .3), (.1, .33)], x, y, s, deg, flip), c, s * .13, (1, .8, .1))
    if thumb:
        t = [(-.7, -.5), (-.2, -.86), (.42, -.78), (.5, -.42), (.1, -.3), (-.25, -.1), (-.6, 0)]
        p.form(curve(put(t, x, y, s, deg, flip)), col, w=4, depth=s * .14, rim=s * .1)


def claw(x, y, s, deg, ln=.5, w=.2):
    """A small claw; x, y is its root."""
    return curve(put([(-.1, -w), (ln * .45, -w * .9), (ln, w * .35, 0), (ln * .4, w * .95), (-.1, w)], x, y, s, deg))


def foot(p, x, y, s, col, nail='#fff0d2', h=90, back=False, thin=1):
    """A stump of a leg with a small foot that points right; x, y is the heel's ground."""
    t = thin
    leg = [(-36 * t, -h), (0, -h - 14), (36 * t, -h), (33 * t, -60), (46, -44), (68, -37), (84, -24), (83, -9), (72, -1),
           (61, -3, 0), (50, 2), (39, -2, 0), (24, 3), (-10, 1), (-34, -2), (-45, -16), (-42 * t - 3, -44)]
    p.form(curve(put(leg, x, y, s)), col, depth=10 * s, rim=4.5 * s)
    creases(p, x, y, s, col)
    if nail:
        nails(p, ((29, -3, 7), (50, -4, 7), (73, -8, 7.5)), x, y, s, nail)


def open_paw(p, x, y, s, deg, col, flip=1, nail='#fff0d2', spread=1):
    """An open paw that reaches out: three fingers and a thumb; at 0 degrees it points right."""
    fingers = [(.42, -.52, -30, .62), (.6, -.02, 0, .72), (.46, .5, 28, .6), (-.25, .6, 92, .5)]
    cs, ns = [], []
    for fx, fy, t, ln in fingers:
        (px, py), = put([(fx, fy)], x, y, s, deg, flip)
        a = deg + t * flip * spread
        c, n = math.cos(math.radians(a)), math.sin(math.radians(a))
        tip = (px + c * s * ln, py + n * s * ln)
        cs.append(ribbon([(px - c * s * .3, py - n * s * .3), (px + c * s * ln * .5, py + n * s * ln * .5), tip],
                         [s * .3, s * .36, s * .33]))
        ns.append(claw(tip[0] + c * s * .2, tip[1] + n * s * .2, s, a, .55, .17))
    if nail:
        p.forms(ns, nail, w=4, depth=2, rim=1, out='#7a3d3a')
    p.forms(cs[::-1] + [oval(x, y, s * .86, s * .84, deg)], col, depth=s * .2, rim=s * .1)


def nails(p, spots, x, y, s, col='#fff0d2', out='#7a3d3a'):
    for a, b, r in spots:
        p.line(oval(x + a * s, y + b * s, r * s, r * s * .72, -14), out, 3, fill=col)


def creases(p, x, y, s, col):
    c = ink(col)
    p.stroke(put([(60, -2), (61, -10), (57, -18)], x, y, s), c, 4 * s + 1, (1, .8, .1))
    p.stroke(put([(38, -1), (40, -9), (37, -16)], x, y, s), c, 4 * s + 1, (1, .8, .1))


def leg(p, hip, knee, heel, w, col, s=1, nail='#fff0d2', skin=None):
    """A bent leg from hip over knee to a small foot that points right; heel is the heel's ground."""
    x, y = heel
    skin = skin or col
    shin = ribbon([hip, knee, (x + 2 * s, y - 34 * s)], [w * 1.15, w * .95, w * .6])
    sole = curve(put([(-27, -22), (-14, -40), (10, -45), (36, -40), (66, -35), (83, -23), (82, -8), (71, -1), (60, -3, 0), (49, 2),
                      (38, -2, 0), (23, 3), (-10, 1), (-26, -6)], x, y, s))
    p.form(shin, col, depth=9 * s, rim=4 * s)
    p.form(sole, skin, depth=9 * s, rim=4 * s)
    creases(p, x, y, s, skin)
    if nail:
        nails(p, ((28, -3, 7), (49, -4, 7), (72, -8, 7.5)), x, y, s, nail)


def whiskers(p, x, y, ln, degs, col, w=3.6):
    """Fine hairs that fan out from the muzzle and bend down at the end."""
    for i, a in enumerate(degs):
        t = math.radians(a)
        c, n = math.cos(t), math.sin(t)
        x0 = x - i * 7
        p.stroke([(x0, y), (x0 + c * ln * .5, y + n * ln * .5 - 3), (x0 + c * ln, y + n * ln + 5)], col, w, (.9, .8, .2))


def mouth(p, nodes, teeth=(), tongue=None, fur='#a9614f', w=4.5):
    """An open mouth: a dark shape with teeth (curves) and a tongue (curve) that stay inside it."""
    def inner(q):
        if tongue:
            q.fill(tongue, '#ef6f6c')
            q.fill(tongue.move(5, 7), '#c94a5c', .5)
        for t in teeth:
            q.form(t, '#fff8e6', w=3, sh=.08, li=0, depth=4, out='#7a2f45')
    p.form(curve(nodes), '#6e1f3d', out=ink(fur), w=w, sh=0, li=0, inside=inner, spread=.03)


def limb(p, a, b, c, w, col, bow=.12, melt=1, **kw):
    """Upper and lower arm in one outline: from a over the elbow b to c; w holds three half widths.

    melt: how far from the shoulder the outline begins, so that the arm grows out of the body (0: all round).
    """
    def mid(u, v, k):
        return (u[0] + v[0]) / 2 + (v[1] - u[1]) * k, (u[1] + v[1]) / 2 - (v[0] - u[0]) * k
    up = ribbon([a, mid(a, b, bow), b], [w[0], w[0] * .5 + w[1] * .5, w[1]])
    lo = ribbon([b, mid(b, c, bow), c], [w[1], w[1] * .5 + w[2] * .5, w[2]])
    kw.setdefault('depth', w[1] * .5)
    if melt:
        kw['edges'] = [Curve(up.segs[melt:-1 - melt], False), lo]
    p.forms([up, lo], col, **kw)


def lower(p, nodes, w, col, melt=1, **kw):
    """A forearm as a piece of its own: no outline round the elbow, so that it bends without a seam."""
    r = ribbon(nodes, w)
    kw.setdefault('depth', w[0] * .5)
    p.forms([r], col, edges=[Curve(r.segs[melt:-1 - melt], False)], **kw)


def ticks(p, marks, col, w=5, op=.7):
    """Short strokes that hint at fur: (x, y, degrees, length)."""
    for x, y, deg, ln in marks:
        c, s = math.cos(math.radians(deg)), math.sin(math.radians(deg))
        p.stroke([(x, y), (x + c * ln * .5 - s * ln * .1, y + s * ln * .5 + c * ln * .1), (x + c * ln, y + s * ln)], col, w,
                 (.3, 1, .1), op)


class Upright:
    """The body that upright animals share; a species adds head, tail, markings and what it carries.

    Call in drawing order: tail, behind(), torso(), head with its parts, weapon, near_arm().
    """
    BUILDS = {
        'slim': dict(
            body=[(10, -300), (80, -296), (106, -232), (100, -160), (52, -84), (-24, -66), (-84, -98), (-86, -166), (-44, -236)],
            belly=[(60, -310), (130, -300), (150, -160), (70, -50), (6, -80), (2, -160), (30, -240)],
            under_chin=[(-60, -320), (60, -330), (150, -300), (130, -196), (70, -176), (10, -210), (-60, -240)],
            hip=(-10, -100), far=[(66, -232), (134, -184), (176, -206)], far_w=(19, 17, 13), paw=(192, -218, 26, -30),
            near=[(-18, -214), (-84, -208), (-108, -288)], near_w=(22, 19, 15), near_bow=.05, fist=(-116, -308, 30, -17)),
        'plump': dict(
            body=[(-70, -262), (60, -270), (126, -210), (140, -126), (92, -42), (0, -22), (-84, -40), (-128, -110), (-118, -200)],
            belly=[(20, -290), (130, -280), (190, -160), (130, -20), (14, -16), (-40, -80), (-44, -180)],
            under_chin=[(-130, -280), (40, -290), (180, -290), (170, -200), (60, -196), (-50, -204), (-120, -220)],
            hip=(0, -60), far=[(56, -180), (116, -132), (162, -108)], far_w=(25, 22, 18), paw=(180, -98, 28, 14),
            near=[(-64, -184), (-66, -118), (-6, -110)], near_w=(30, 28, 23), near_bow=-.06, fist=(14, -114, 34, 74)),
        'long': dict(
            body=[(-36, -322), (60, -324), (112, -252), (130, -150), (102, -56), (20, -24), (-70, -36), (-114, -100), (-108, -190), (-80, -268)],
            belly=[(30, -330), (120, -320), (180, -160), (120, -20), (20, -16), (-30, -80), (-28, -200)],
            under_chin=[(-120, -340), (30, -350), (170, -340), (160, -236), (60, -214), (-40, -224), (-110, -250)],
            hip=(0, -60), far=[(66, -230), (126, -180), (160, -140)], far_w=(24, 21, 17), paw=(178, -126, 27, 10),
            near=[(-56, -236), (-124, -216), (-142, -296)], near_w=(28, 25, 20), near_bow=.05, fist=(-148, -320, 33, -14)),
        'broad': dict(
            body=[(-104, -290), (0, -310), (110, -280), (150, -190), (154, -100), (106, -36), (0, -20), (-104, -32), (-158, -92), (-152, -190)],
            belly=[(60, -300), (140, -300), (190, -150), (140, -10), (40, -10), (-10, -90), (4, -220)],
            under_chin=[(-160, -320), (20, -330), (200, -300), (180, -200), (60, -190), (-60, -200), (-160, -230)],
            hip=(0, -50), far=[(84, -206), (150, -160), (190, -176)], far_w=(34, 30, 26), paw=(226, -190, 44, 10),
            near=[(-92, -200), (-104, -118), (-46, -104)], near_w=(42, 38, 32), near_bow=-.05, fist=(-22, -114, 47, -38)),
    }

    def __init__(self, f, build, fur, belly, skin, shade='#7a2c3c'):
        self.f, self.kind, self.b = f, build, self.BUILDS[build]
        self.fur, self.belly, self.skin, self.shade = fur, belly, skin, shade

    def behind(self):
        f, b, fur, skin = self.f, self.b, self.fur, self.skin
        p = f.piece('arm_back', 'torso', b['far'][0])
        limb(p, *b['far'], b['far_w'], darker(fur, .05), -.05)
        open_paw(p, *b['paw'], darker(skin, .04), flip=-1)
        if self.kind == 'slim':
            p = f.piece('leg_back', '', (28, -112))
            leg(p, (24, -116), (84, -84), (66, -8), 27, darker(fur, .06), .95, skin=darker(skin, .05))
            p = f.piece('leg_front', '', (-40, -112))
            leg(p, (-44, -112), (0, -76), (-66, 0), 31, fur, 1.05, skin=skin)
        else:
            w = 1.1 if self.kind == 'broad' else 1
            p = f.piece('leg_back', '', (54 * w, -64))
            foot(p, 52 * w, -8, .95 * w, darker(skin, .06))
            p = f.piece('leg_front', '', (-52 * w, -66))
            foot(p, -64 * w - 6, 0, 1.1 * w, skin)

    def torso(self, more=None):
        """more: function(piece) for belts and markings that end at the body's edge."""
        b = self.b
        p = self.f.piece('torso', '', b['hip'])

        def inside(q):
            q.fill(curve(b['belly']), q.fig.grad(lighter(self.belly, .02), self.belly))
            q.fill(curve(b['under_chin']), self.shade, .27)
            if more:
                more(q)
        p.form(curve(b['body']), self.fur, inside=inside)
        return p

    def near_arm(self):
        b = self.b
        p = self.f.piece('arm_front', 'torso', b['near'][0])
        limb(p, *b['near'], b['near_w'], self.fur, b['near_bow'])
        p = self.f.piece('hand_front', 'arm_front', b['near'][2])
        fist(p, *b['fist'], self.skin)
