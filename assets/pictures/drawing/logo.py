"""The wordmark, its middle letter carrying the ball, and the icon of the application."""
import subprocess

from .canvas import *

Z = ((42, 112), (198, 112), (198, 160), (106, 244), (200, 244), (200, 292), (38, 292), (38, 244), (130, 160), (42, 160))
Y = ((216, 112), (272, 112), (320, 196), (368, 112), (424, 112), (346, 238), (346, 292), (294, 292), (294, 238))
K = ((444, 112), (496, 112), (496, 180), (541, 112), (602, 112), (543, 196), (606, 292), (544, 292), (496, 214), (496, 292), (444, 292))


def letters(p, *corners, depth=10):
    shape = ''.join(polygon(*letter, soft=7) for letter in corners)
    edge = ''.join(grown(*letter, by=11, soft=7) for letter in corners)
    p.fill(edge, INK)
    p.fill(edge, INK, transform=f'translate(0 {depth})')
    p.fill(shape, p.fade(GREEN, darker(GREEN, 0.45)), transform=f'translate(0 {depth})')
    p.fill(shape, WHITE)
    p.fill(shape, p.fade('#FFFFFF', '#F4FFFB', '#B9D9D6', box=(0, 112, 0, 292)), transform='translate(0 3)')


def logo():
    p = Picture(640, 320, outline=9)
    p.fill(ellipse(320, 92, 150, 88), p.glow((GREEN, 0.55), (GREEN, 0)))
    letters(p, Z, Y, K)
    p.ball(320, 88, 58, (0.42, 0.0, 0.0), outline=10)
    p.save('logo.svg')


def app_icon():
    p = Picture(512, outline=12)
    tile = box(0, 0, 512, 512, 112)
    p.fill(tile, p.fade('#14696C', '#06262B'))
    for x in (120, 256, 392):
        p.fill(polygon((x - 26, 0), (x + 26, 0), (x + 80 + (256 - x) * 0.6, 400), (x - 80 + (256 - x) * 0.6, 400)), p.fade(('#BFFFEF', 0.30), ('#BFFFEF', 0)))
    p.fill('M0 372Q256 318 512 372V400Q512 512 400 512H112Q0 512 0 400Z', p.fade(GREEN, darker(GREEN, 0.4)))
    p.fill('M190 347Q256 342 322 347L372 512H140Z', WHITE, 0.12)
    shape = polygon((112, 84), (400, 84), (400, 168), (232, 314), (404, 314), (404, 400), (104, 400), (104, 316), (272, 168), (112, 168), soft=12)
    p.stroke(shape, INK, 30)
    p.stroke(shape, INK, 30, transform='translate(0 16)')
    p.fill(shape, p.fade(ORANGE, darker(ORANGE, 0.35)), transform='translate(0 16)')
    p.fill(shape, WHITE)
    p.fill(shape, p.fade('#FFFFFF', '#C4E0DD'), transform='translate(0 5)')
    p.ball(378, 374, 84, (0.45, 0.2, 0.1), outline=15)
    p.save('app_icon.svg')
    # The home screens of phones want dots.
    phones = FOLDER.parents[1] / 'src/client/android/res/drawable/icon.png'
    subprocess.run(['rsvg-convert', '-o', phones], input=p.markup().encode(), check=True)


def all_logos():
    logo()
    app_icon()
