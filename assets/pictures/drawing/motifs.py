"""Things that appear in more than one picture, each drawn in a box of 96 by 96."""
from .canvas import *


def trophy(p, colour=GOLD, ball=True, plinth='#12484F'):
    p.rod('M26 22C8 18 8 46 33 47', colour, 6)
    p.rod('M70 22C88 18 88 46 63 47', darker(colour, 0.12), 6)
    p.solid('M44 55h8l3 18h-14Z', darker(colour, 0.2))
    p.solid('M22 14h52c0 26-8 44-26 46C30 58 22 40 22 14Z', colour)
    p.fill('M29 19h8c0 16 2 27 7 35C33 49 29 34 29 19Z', WHITE, 0.45)
    p.fill('M66 19h5c0 18-6 33-17 38C62 48 66 34 66 19Z', INK, 0.16)
    p.solid(box(30, 71, 36, 7, 2.5), lighter(colour, 0.1))
    p.solid(box(25, 78, 46, 13, 3), plinth)
    if ball:
        p.fill(star(48, 34, 11, 5, soft=1.5), WHITE, 0.9)
