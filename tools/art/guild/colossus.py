"""The guild raid's colossus: a bear of standing stones, held together by fire, frost or lightning."""
from art.lib.creature import *
from art.lib.rig import *

# stone, plates, horns, glow, core of the glow
ELEMENTS = {
    'fire': ('#6e4a5c', '#96606a', '#ffe2b0', '#ff7a1f', '#ffe680'),
    'ice': ('#5f7fbc', '#b4d4f0', '#f2fbff', '#3fd0ff', '#eaffff'),
    'lightning': ('#54508f', '#8a7fc0', '#ffd95c', '#c48aff', '#fff6c8'),
}


def boulder(text):
    """Corners joined by edges that bulge a little."""
    return curve([(*map(float, word.split(',')), .07) for word in text.split()])


def corners(text):
    return [(*map(float, word.split(',')), 0) for word in text.split()]


class Colossus:
    def __init__(self, element):
        self.element = element
        self.stone, self.plate, self.horn, self.glow, self.core = ELEMENTS[element]
        self.f = Figure(f'colossus_{element}', (-450, -860, 900, 900), scale=2.7, line=3.6, shadow=(0, 330))

    def vein(self, p, *lines):
        for text in lines:
            path = curve(corners(text), False)
            p.line(path, self.glow, 20, .3)
            p.line(path, self.glow, 9)
            p.line(path, self.core, 3.5)

    def rock(self, p, text, colour, veins=(), facet=None):
        def inside(q):
            if facet:
                q.fill(curve(corners(facet)), lighter(colour, .07))
            self.vein(q, *veins)
        p.form(boulder(text), colour, depth=18, rim=5, inside=inside)

    def spike(self, p, x, y, size, deg):
        """What grows from his back: a flame, an icicle or a bolt."""
        outline = {
            'fire': [(-.3, 0), (-.36, -.36), (-.2, -.66, 0), (-.1, -.5), (0, -.78), (.14, -1.1, 0), (.22, -.72), (.36, -.4), (.3, 0), (0, .12)],
            'ice': corners('-.17,.1 -.24,-.68 0,-1.05 .24,-.68 .17,.1'),
            'lightning': corners('-.14,.1 -.02,-.3 -.28,-.34 .16,-1.12 .08,-.58 .32,-.54 .12,.1'),
        }[self.element]
        p.form(curve(put(outline, x, y, size, deg)), self.glow, depth=size * .07, rim=4,
               inside=lambda q: q.fill(curve(put(outline, x, y, size * .62, deg)), self.core, .9))

    def arm(self, side, x, flip, shade):
        def at(text):
            return ' '.join(f'{x + flip * float(u)},{v}' for u, v in (word.split(',') for word in text.split()))

        def clockwise(text):
            return at(text if flip > 0 else ' '.join(reversed(text.split())))
        stone, plate = darker(self.stone, shade), darker(self.plate, shade)
        p = self.f.piece(f'arm_{side}', 'torso', (x, -470))
        self.rock(p, clockwise('-40,-470 80,-460 116,-340 84,-270 0,-280 -34,-360'), stone, [at('30,-410 56,-370 36,-330')])
        self.spike(p, x + flip * 40, -540, 130, flip * 26)
        self.rock(p, clockwise('-74,-520 -10,-572 84,-548 130,-470 96,-410 -40,-420'), plate, facet=at('-74,-520 -10,-572 84,-548 40,-500 -30,-490'))
        p.line(curve(corners(at('-10,-452 14,-478 38,-452 62,-478 86,-452')), False), self.glow, 8)
        p = self.f.piece(f'hand_{side}', f'arm_{side}', (x + flip * 50, -300))
        self.rock(p, clockwise('-10,-310 60,-336 130,-290 156,-160 -36,-150'), stone, [at('70,-300 44,-250 84,-216 62,-170'), at('44,-250 4,-232')])
        self.rock(p, clockwise('-50,-150 60,-170 166,-150 172,-70 136,-26 -20,-24 -56,-70'), plate)
        for u in (-30, 20, 70, 120):
            p.form(boulder(clockwise(f'{u - 22},-84 {u + 2},-96 {u + 26},-84 {u + 24},-22 {u + 2},-6 {u - 20},-22')), plate, depth=9, rim=3)
        p.form(boulder(clockwise('-48,-186 60,-200 166,-186 170,-146 60,-156 -52,-146')), '#e0a23c', depth=8, rim=3)
        for u in (-14, 60, 134):
            p.form(oval(x + flip * u, -170 - (u == 60) * 8, 11), self.glow, depth=3, rim=2)

    def leg(self, side, x, shade):
        p = self.f.piece(f'leg_{side}', '', (x, -190))
        self.rock(p, f'{x - 66},-220 {x + 66},-220 {x + 72},-110 {x + 56},-50 {x - 62},-50 {x - 78},-120', darker(self.stone, shade))
        self.rock(p, f'{x - 70},-66 {x + 44},-78 {x + 96},-40 {x + 98},0 {x - 78},0', darker(self.plate, shade))
        for u in (14, 48, 80):
            p.form(curve([(x + u - 13, 2, 0), (x + u - 6, -24), (x + u + 10, -22), (x + u + 20, 2, 0)]), self.horn, depth=4, rim=2)

    def torso(self):
        p = self.f.piece('mane', 'torso', (0, -540))
        for x, y, size, deg in ((-150, -520, 230, -34), (150, -540, 190, 30), (-70, -570, 260, -14), (60, -580, 230, 10)):
            self.spike(p, x, y, size, deg)
        p = self.f.piece('torso', '', (0, -190))
        self.rock(p, '-130,-250 130,-250 140,-170 70,-128 -70,-128 -140,-170', darker(self.stone, .05))
        self.rock(p, '-220,-500 -110,-600 110,-600 214,-500 196,-340 120,-206 -116,-206 -200,-340', self.stone,
                  ['30,-320 -50,-300 -84,-340 -150,-330', '30,-320 110,-290 130,-330 184,-350', '30,-320 10,-250 40,-210', '-50,-300 -70,-240'])
        p.fill(oval(30, -318, 92), self.glow, .25)
        p.form(boulder('-30,-352 30,-386 90,-352 90,-284 30,-250 -30,-284'), '#e0a23c', depth=8, rim=4)
        p.form(oval(30, -318, 44), self.glow, depth=8, rim=0, inside=lambda q: q.fill(oval(26, -322, 27), self.core))

    def head(self):
        f = self.f
        p = f.piece('head', 'torso', (30, -440))
        for x, flip in ((-52, -1), (148, .85)):
            horn = [(0, 30, 0), (-6, -26, 0), (50, -40), (70, -84), (58, -140, 0), (112, -90), (112, -20), (64, 22)]
            p.form(curve([(x + flip * u, -600 + v, *rest) for u, v, *rest in horn]), self.horn, depth=12, rim=4)
        self.rock(p, '-80,-590 -20,-656 110,-656 172,-592 180,-480 130,-404 -20,-400 -86,-470', self.plate, ['52,-660 38,-628 62,-606 50,-578'],
                  facet='-80,-590 -20,-656 40,-656 10,-600 -84,-540')
        p.form(boulder('4,-490 70,-512 146,-490 164,-440 130,-396 20,-394 -10,-440'), lighter(self.plate, .09), depth=10, rim=4)
        p.form(boulder('50,-506 112,-506 104,-478 82,-468 58,-478'), darker(self.stone, .12), depth=5, rim=3)
        eyes(f, (126, -540, 25, 25), (4, -538, 31, 29), self.glow, self.plate, 20, lid=.2, size=.8)
        p = f.piece('brows', 'head', (66, -566))
        p.form(boulder('-52,-600 -20,-606 52,-566 42,-544 -48,-570'), self.stone, depth=7, rim=3)
        p.form(boulder('84,-566 146,-602 172,-594 168,-570 92,-546'), self.stone, depth=7, rim=3)

        def tusks(p, y):
            for x in (22, 132):
                p.form(curve([(x - 13, y, 0), (x - 10, y - 26), (x + 2, y - 48, 0), (x + 11, y - 22), (x + 13, y, 0)]), '#fff8e6', w=2.8, depth=4, rim=0)
        p = f.piece('mouth_idle', 'head', (76, -430))
        self.vein(p, '8,-420 46,-436 80,-428 114,-436 146,-422')
        tusks(p, -420)
        p = f.piece('mouth_shout', 'head', (76, -430), hidden=True)
        p.form(boulder('-8,-440 160,-440 156,-366 116,-334 34,-334 -6,-366'), lighter(self.plate, .05), depth=9, rim=3)
        p.form(boulder('8,-448 146,-448 138,-380 110,-358 42,-358 14,-380'), self.glow, depth=8, rim=0, inside=lambda q: q.fill(oval(78, -398, 42, 28), self.core))
        tusks(p, -366)
        p = f.piece('mouth_hurt', 'head', (76, -430), hidden=True)
        self.vein(p, '8,-414 34,-436 56,-416 80,-436 104,-416 126,-436 146,-416')

    def write(self):
        self.arm('back', 206, 1, .06)
        self.leg('back', 84, .06)
        self.leg('front', -84, 0)
        self.torso()
        self.head()
        self.arm('front', -196, -1, 0)
        self.f.write()


def build():
    for element in ELEMENTS:
        Colossus(element).write()
