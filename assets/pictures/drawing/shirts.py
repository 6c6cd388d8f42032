"""The layers of a club's shirt, which lie exactly on each other.

The client tints the base with the first colour of the kit, the pattern with
the second and the collar with the third; the shade on top stays as it is.
"""
from .canvas import *


def curve(start, bend, end, steps=14):
    """Points of a quadratic curve, without its end."""
    return [tuple((1 - t) ** 2 * a + 2 * t * (1 - t) * b + t * t * c for a, b, c in zip(start, bend, end))
            for t in (i / steps for i in range(steps))]


def mirrored(corners):
    return [(256 - x, y) for x, y in reversed(corners)]


# The right half of the outline from the neck to the hem; the left half mirrors it.
RIGHT = [*curve((156, 11), (168, 26), (196, 35)), *curve((196, 35), (218, 43), (226, 62)), *curve((226, 62), (240, 90), (249, 118)),
         *curve((249, 118), (232, 132), (211, 134)), *curve((211, 134), (204, 116), (194, 106)), *curve((194, 106), (190, 170), (196, 238)),
         *curve((196, 238), (164, 248), (128, 248))]
NECK = curve((100, 11), (128, 21), (156, 11))
OUTLINE = [*NECK, *RIGHT, *mirrored(RIGHT)]
ARMHOLE = 72, 184           # the trunk lies between these
BODY = (ARMHOLE[0], 0), (ARMHOLE[1], 0), (196, 106), (200, 256), (56, 256), (60, 106)
SLEEVES = (((184, 0), (256, 0), (256, 256), (204, 256), (196, 106)), ((72, 0), (60, 106), (52, 256), (0, 256), (0, 0)))


def cut(corners, edge_start, edge_end):
    """What of an area lies to the right of a line."""
    def side(p):
        return (edge_end[0] - edge_start[0]) * (p[1] - edge_start[1]) - (edge_end[1] - edge_start[1]) * (p[0] - edge_start[0])
    kept = []
    for i, point in enumerate(corners):
        before = corners[i - 1]
        here, there = side(point), side(before)
        if (here >= 0) != (there >= 0):
            kept.append(tuple(a + (b - a) * there / (there - here) for a, b in zip(before, point)))
        if here >= 0:
            kept.append(point)
    return kept


def within(area, *shapes):
    """The parts of an area inside convex shapes, as path data."""
    path = ''
    for shape in shapes:
        part = area
        if sum(a[0] * b[1] - b[0] * a[1] for a, b in zip(shape, (*shape[1:], shape[0]))) < 0:
            shape = tuple(reversed(shape))
        for i, corner in enumerate(shape):
            part = cut(part, shape[i - 1], corner) if part else part
        if part:
            path += polygon(*part)
    return path


def corners_of(x, y, width, height):
    return (x, y), (x + width, y), (x + width, y + height), (x, y + height)


def body():
    trunk = OUTLINE
    for i, corner in enumerate(BODY):
        trunk = cut(trunk, BODY[i - 1], corner)
    return trunk


TRUNK = body()


def slanted(x, width):
    """A band that falls from left to right."""
    return (x, 0), (x + width, 0), (x + width + 190, 256), (x + 190, 256)


PATTERNS = (
    '',
    within(TRUNK, *(corners_of(x, 0, 24, 256) for x in (68, 116, 164))),                                      # stripes
    within(TRUNK, *(corners_of(x, 0, 8, 256) for x in range(60, 200, 22))),                                   # thin stripes
    within(OUTLINE, *(corners_of(0, y, 256, 26) for y in (44, 96, 148, 200))),                                # hoops
    within(OUTLINE, *(corners_of(0, y, 256, 8) for y in range(36, 250, 24))),                                 # thin hoops
    within(OUTLINE, corners_of(128, 0, 128, 256)),                                                            # halves
    within(OUTLINE, corners_of(128, 0, 128, 140), corners_of(0, 140, 128, 116)),                              # quarters
    within(TRUNK, slanted(22, 48)),                                                                           # sash
    within(OUTLINE, *SLEEVES),                                                                                # sleeves
    within(TRUNK, *(corners_of(56 + x * 24, 12 + y * 24, 24, 24) for x in range(6) for y in range(10) if (x + y) % 2)),   # chequers
    within(TRUNK, ((40, 70), (128, 130), (128, 166), (40, 106)), ((216, 70), (216, 106), (128, 166), (128, 130))),          # chevron
    within(TRUNK, corners_of(104, 0, 48, 256)),                                                               # middle stripe
    within(TRUNK, corners_of(0, 104, 256, 44)),                                                               # band
    within(OUTLINE, corners_of(0, 0, 256, 82)),                                                               # shoulders
    within(TRUNK, ((64, 90), (86, 150), (90, 256), (40, 256), (40, 90)), ((192, 90), (216, 90), (216, 256), (166, 256), (170, 150))),            # flanks
    within(TRUNK, *(((x, y - 26), (x + 15, y), (x, y + 26), (x - 15, y)) for x in (68, 98, 128, 158, 188) for y in range(38, 260, 52))),   # diamonds
)


def layer(name, path='', **attributes):
    p = Picture(256)
    if path:
        p.fill(path, WHITE, **attributes)
    p.save(f'shirts/{name}.svg')


# The seam of the collar at the front, and the opening that shows the inside of the back.
SEAM = [*curve((88, 19), (128, 100), (168, 19)), (168, 19)]
OPENING = [*curve((103, 19), (128, 29), (153, 19)), *curve((153, 19), (128, 76), (103, 19))]


def collar():
    cuffs = within(OUTLINE, ((202, 124), (256, 100), (256, 130), (208, 150)), ((54, 124), (48, 150), (0, 130), (0, 100)))
    return polygon(*SEAM, *reversed([*NECK, (156, 11)])) + polygon(*OPENING) + cuffs


def shade():
    p = Picture(256)
    whole = polygon(*OUTLINE)
    p.fill(whole, p.fade((WHITE, 0.16), (WHITE, 0, 0.35), (INK, 0, 0.5), (INK, 0.34, 1)))
    for mirror in ('', 'translate(256 0) scale(-1 1)'):
        with p.group(transform=mirror) if mirror else p.group():
            p.fill('M196 106C186 84 184 60 190 38C180 60 176 88 184 112C186 160 184 200 190 240L196 238C190 190 192 140 194 106Z', INK, 0.2)
            p.fill('M194 106C178 118 160 122 146 120C164 130 182 128 193 122Z', INK, 0.14)
            p.fill('M192 176C176 192 158 198 140 198C160 208 182 202 193 192Z', INK, 0.12)
            p.fill('M212 131C222 112 230 100 240 94C236 106 228 120 220 132Z', INK, 0.13)
    p.fill('M84 40C74 70 76 130 72 206C86 150 92 90 98 52Z', WHITE, 0.16)
    p.fill('M40 58C30 76 22 96 16 112L24 118C30 96 38 78 48 62Z', WHITE, 0.2)
    p.fill(polygon(*OPENING), INK, 0.8)
    p.stroke(polygon(*OPENING), INK, 2.5)
    p.stroke(line(*SEAM), INK, 2.5, 0.55)
    p.stroke(whole, INK, 6)
    p.save('shirts/shade.svg')


def all_shirts():
    layer('base', polygon(*OUTLINE))
    layer('collar', collar(), fill_rule='evenodd')
    shade()
    for place, pattern in enumerate(PATTERNS):
        layer(f'pattern{place:02}', pattern)
