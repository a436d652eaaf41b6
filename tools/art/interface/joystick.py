"""The joystick that appears under the pointer while the player walks the hero."""
from art.interface.pieces import piece
from art.lib.kit import corners, oval, smooth


@piece(240, 240)
def stick_ring(a):
    a.fill(oval(120, 120, 104), '#1B2150', .42)
    a.line(oval(120, 120, 104), '#1B1030', 13, .55)
    a.line(oval(120, 120, 104), '#E8B95A', 6)
    a.line(oval(120, 120, 60), '#FFFFFF', 3, .22)
    for turn in range(0, 360, 90):
        a.cut(corners((120, 26), (140, 50), (120, 45), (100, 50), r=3).turn(turn, 120, 120), 'cream', line=3, shade=(1.5, 2), light=(1.5, 1.5))
        a.cut(corners((120, 7), (129, 16), (120, 25), (111, 16), r=2).turn(turn + 45, 120, 120), 'gold', line=3, shade=None, light=(1.5, 1.5))


@piece(104, 104)
def stick_knob(a):
    a.fill(oval(54, 57, 45), '#1B1030', .35)
    a.cut(oval(51, 50, 43), 'gold', line=4.5, shade=(4, 6), light=(3, 3))
    paw = smooth((51, 48), (63, 56), (68, 68), (60, 73), (51, 70), (42, 73), (34, 68), (39, 56))
    for x, y, turn in ((29, 48, -28), (43, 34, -10), (59, 34, 10), (73, 48, 28)):
        paw += oval(x, y, 6.5, 8.5).turn(turn, x, y)
    a.fill(paw.move(1.2, 1.6), '#FFF3B8')
    a.fill(paw, '#9A5A1C')
