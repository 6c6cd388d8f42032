"""Managers that the practice server makes up: a cut of hair, and colours of their own."""
from .staff import *


def parted(p, skin, hair):
    yield
    head(p, skin, 58, 42, 240)
    p.solid('M140 166C126 112 146 70 204 66C258 64 276 112 260 166C258 150 256 138 250 124C226 126 190 122 170 104C160 116 146 134 140 166Z', hair)
    shine(p, 'M182 84C206 74 232 82 246 100', 0.25)


def bearded(p, skin, hair):
    yield
    beard = 'M139 150C138 196 146 250 200 252S262 196 261 150C256 176 250 190 238 194C222 188 178 188 162 194C150 190 144 176 139 150Z'
    p.stroke(beard, INK, 10)
    head(p, skin, 60, 50, 240)
    p.solid(beard, hair, outline=0, rim=0)
    p.solid('M138 150C124 96 150 62 200 60S276 96 262 150C256 126 246 112 226 106C206 112 176 112 162 106C150 116 144 130 138 150Z', hair)
    shine(p, 'M164 84C184 72 216 72 236 84', 0.2)


def curly(p, skin, hair):
    p.solid(''.join(circle(*around(200, 132, 60, a), 27) for a in range(-115, 116, 23)) + circle(200, 118, 60), hair, low=darker(hair))
    yield
    head(p, skin, 60, 46, 241)
    p.solid('M138 158C139 112 160 88 200 88S261 112 262 158C254 128 236 116 200 116S146 128 138 158Z', hair, outline=0, rim=0)


def shaven(p, skin, hair):
    yield
    head(p, skin, 62, 52, 244)
    p.fill('M140 148C141 79 259 79 260 148C252 122 236 114 200 114S148 122 140 148Z', hair, 0.5)
    shine(p, 'M172 106C186 100 204 100 214 104', 0.3)


#  cut, skin, hair, jacket, tie or stripe, what else
PEOPLE = (
    (bearded, '#D99B6C', '#2A1D18', '#2B3A42', TEAL, ()),
    (parted, '#EDB48C', '#5A3520', '#24476B', ORANGE, ()),
    (curly, '#8A5233', '#231A1C', '#1E8B4A', WHITE, ('tracksuit',)),
    (parted, '#F2C79C', '#1D1E26', '#4A4F63', RED, ('glasses',)),
    (shaven, '#7A4A2E', '#1A1313', '#C9D6DA', PURPLE, ()),
    (bearded, '#F0B890', '#C9A05A', '#B23A32', WHITE, ('tracksuit',)),
    (curly, '#E3A67C', '#8A4A26', '#3E4A2E', GOLD, ('glasses',)),
    (parted, '#EDB48C', '#B4C0C4', '#15616D', GREEN, ('tracksuit',)),
)


def manager(p, cut, skin, hair, jacket, accent, details):
    layers = cut(p, skin, hair)
    next(layers)                            # what hangs behind the shoulders
    neck(p, skin, 31)
    (tracksuit if 'tracksuit' in details else suit)(p, jacket, accent)
    next(layers, None)
    eyes(p, '#3A2616', darker(hair, 0.2), brow_width=9)
    cheeks(p, opacity=0.2)
    nose(p, skin, 12)
    smile(p)
    if 'glasses' in details:
        glasses(p, '#20303A')


def all_managers():
    for place, look in enumerate(PEOPLE):
        p = Portrait(close_up=True)
        manager(p, *look)
        p.save(f'managers/{place}.svg')
