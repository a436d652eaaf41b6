"""Puppets drawn with the icon pen: the drawing is split into top-level groups that a figure file can move."""
from art.lib import output
from art.lib.kit import oval
from art.lib.pen import GRAIN, Pen, _text


class PenPuppet(Pen):
    """The file's origin is the middle of its lower edge. `piece` starts a group; everything drawn afterwards belongs to it."""

    def __init__(self, width, height, x=0, y=0, scale=1, magnify=1):
        super().__init__(x, y, scale)
        self.extent, self.magnify = (width, height), magnify
        self.pieces = []

    def piece(self, name, parent=None, x=0, y=0, hidden=False):
        left, top, width, height = self.place(oval(x, y, 1)).frame()
        pivot = (left + width / 2 - self.extent[0] / 2) * self.magnify, (top + height / 2 - self.extent[1]) * self.magnify
        self.body, self.current = [], name
        attributes = (f' data-parent="{parent}"' if parent else '') + f' data-pivot="{pivot[0]:.0f},{pivot[1]:.0f}"'
        self.pieces.append((name, attributes + (' display="none"' if hidden else ''), self.body))

    def _rim(self, placed, colour):
        self.add(f'<path d="M-900-900H4500V4500H-900z{_text(placed)}" fill="{colour}" fill-rule="evenodd"/>')

    def text(self):
        width, height = (side * self.magnify for side in self.extent)
        inner = f'<g transform="translate({-width / 2:g} {-height:g}) scale({self.magnify / GRAIN:.5f})" stroke-linejoin="round" stroke-linecap="round">'
        groups = [f'<g id="{name}"{attributes}>{inner}{"".join(body)}</g></g>' for name, attributes, body in self.pieces if body]
        return (f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{-width / 2:g} {-height:g} {width:g} {height:g}" '
                f'width="{width:g}" height="{height:g}">\n<defs>{"".join(self.defs)}</defs>\n' + '\n'.join(groups) + '\n</svg>\n')


def write_puppet(path, width, height, draw, *args):
    """Writes a puppet whose `draw` function works from the middle of the lower edge, with y pointing down."""
    puppet = PenPuppet(width, height, width / 2, height)
    draw(puppet, *args)
    output.write(f'figures/{path}', puppet.text())
