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


def columns(width, step, first=60, area=TRUNK):
    return within(area, *(corners_of(x, 0, width, 256) for x in range(first, 200, step)))


def hoops(height, step, first=36, area=OUTLINE):
    return within(area, *(corners_of(0, y, 256, height) for y in range(first, 250, step)))


def turned(*shapes):
    """The other way round."""
    return [tuple((256 - x, y) for x, y in shape) for shape in shapes]


def chequers(size, area=TRUNK):
    return within(area, *(corners_of(56 + x * size, 12 + y * size, size, size)
                          for x in range(150 // size + 1) for y in range(250 // size + 1) if (x + y) % 2))


def diamonds(width, height):
    return within(TRUNK, *(((x, y - height), (x + width, y), (x, y + height), (x - width, y))
                           for x in range(68, 200, 2 * width) for y in range(38, 290, 2 * height)))


def dots(size, step):
    corner = size * 0.41
    return within(TRUNK, *(((x - corner, y - size), (x + corner, y - size), (x + size, y - corner), (x + size, y + corner),
                            (x + corner, y + size), (x - corner, y + size), (x - size, y + corner), (x - size, y - corner))
                           for row, y in enumerate(range(30, 256, step)) for x in range(56 + step // 2 * (row % 2), 206, step)))


def chevrons(thick, *tops, drop=60):
    """Arms that meet below the tops of their ends, or above them."""
    return within(TRUNK, *(shape for y in tops for shape in (
        ((40, y), (128, y + drop), (128, y + drop + thick), (40, y + thick)),
        ((216, y), (216, y + thick), (128, y + drop + thick), (128, y + drop)))))


def cross(x, width, y, height):
    return within(TRUNK, corners_of(x, 0, width, 256)) + within(OUTLINE, corners_of(0, y, 256, height))


SLANTS = [slanted(x, 20) for x in range(-160, 210, 48)]
THIN_SLANTS = [slanted(x, 9) for x in range(-170, 210, 26)]
PAIR = slanted(14, 18), slanted(46, 18)
ARMS = within(OUTLINE, *SLEEVES)

# By number. To make a new one is cheap; to change one changes the shirts of clubs that wear it.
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
    *(columns(*size) for size in ((12, 24), (16, 32), (20, 40), (30, 60, 52), (5, 13), (4, 34), (36, 72, 56), (14, 56, 65))),
    *(hoops(*size) for size in ((12, 24), (16, 32), (20, 40), (32, 64), (5, 12), (5, 48), (40, 80, 50), (14, 56))),
    within(TRUNK, slanted(36, 20)), within(TRUNK, slanted(10, 72)), within(TRUNK, *PAIR),                   # sashes
    *(within(TRUNK, *turned(*bands)) for bands in ((slanted(22, 48),), (slanted(36, 20),), (slanted(10, 72),), PAIR)),
    within(OUTLINE, ((0, 0), (256, 0), (256, 256))), within(OUTLINE, ((0, 0), (256, 0), (0, 256))),         # cut across
    within(TRUNK, *SLANTS), within(TRUNK, *turned(*SLANTS)), within(TRUNK, *THIN_SLANTS),
    within(OUTLINE, corners_of(0, 134, 256, 122)), within(TRUNK, corners_of(40, 0, 60, 256), corners_of(156, 0, 60, 256)),
    within(OUTLINE, corners_of(0, 0, 128, 140), corners_of(128, 140, 128, 116)),
    chequers(14), chequers(36), chequers(48),
    diamonds(10, 18), diamonds(22, 38), diamonds(30, 30),
    chevrons(20, 60), chevrons(54, 60), chevrons(16, 40, 74, 108), chevrons(34, 150, drop=-60), chevrons(16, 120, 154, 188, drop=-60),
    chevrons(10, *range(-40, 240, 26), drop=30), chevrons(18, *range(-40, 240, 44), drop=44),
    within(TRUNK, corners_of(118, 0, 20, 256)), within(TRUNK, corners_of(88, 0, 80, 256)),                  # down the middle
    within(TRUNK, corners_of(96, 0, 20, 256), corners_of(140, 0, 20, 256)),
    within(TRUNK, *(corners_of(x, 0, 12, 256) for x in (98, 122, 146))),
    within(TRUNK, corners_of(0, 160, 256, 40)), within(TRUNK, corners_of(0, 100, 256, 14), corners_of(0, 126, 256, 14)),
    within(TRUNK, *(corners_of(0, y, 256, 10) for y in (96, 116, 136))), within(TRUNK, corners_of(0, 88, 256, 80)),
    within(OUTLINE, ((0, 0), (256, 0), (256, 60), (128, 118)), ((0, 0), (128, 118), (0, 60))),              # yokes
    within(OUTLINE, ((128, 0), (256, 0), (256, 110), (128, 60))),
    cross(108, 40, 96, 40), cross(118, 20, 106, 20), cross(84, 28, 96, 28), cross(116, 24, 150, 24),
    ARMS + within(TRUNK, corners_of(108, 0, 40, 256)), ARMS + within(TRUNK, corners_of(0, 104, 256, 40)), ARMS + columns(6, 22), ARMS + chequers(24),
    within(OUTLINE, SLEEVES[0]),
    dots(6, 24), dots(12, 40),
    within(TRUNK, corners_of(40, 0, 34, 256), corners_of(182, 0, 34, 256)), within(TRUNK, corners_of(40, 0, 52, 256), corners_of(164, 0, 52, 256)),
    within(TRUNK, corners_of(0, 206, 256, 50)),
    within(TRUNK, ((84, 0), (172, 0), (128, 130))),
    within(TRUNK, *(((128, 20), (x, 256), (x + 22, 256)) for x in range(24, 230, 44))),                     # rays
    within(TRUNK, *(corners_of(60 + i * 24, 200 - i * 30, 24, 256) for i in range(6))),                     # steps
    columns(12, 24, 128),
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
