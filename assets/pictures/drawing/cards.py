"""The frames of the players' cards, and what of them shines: the rarer, the richer.

A card is 200 x 274 and lies at (10, 22) of its picture, so that crowns and wings have room.
"""
from .canvas import *

MIDDLE = 110
HEAD = (MIDDLE, 118)  # where the light comes from: behind the player's head

# rim light and dark, ground above and below, rays, gem, and half an outline from the middle of the top to that of the bottom
CARDS = (
    ('#9DB0B8', '#5C707A', '#5B7079', '#2A3A43', 0, None, [(100, 0), (100, 274)]),
    ('#7BD98A', '#2C8A4C', '#2F7F57', '#123D33', 0, None, [(90, 0), (100, 10), (100, 258), (84, 274)]),
    ('#7CC0FF', '#1F6BD0', '#2A78D8', '#0C2C66', 8, None, [(54, -6), (66, 4), (100, 4), (100, 256), (80, 274)]),
    ('#8CF3E6', '#0F9A98', '#16A5A2', '#063F4C', 12, '#C9FFF7',
     [(0, -10), (40, -7), (54, 3), (88, 3), (100, 15), (100, 250), (76, 274)]),
    ('#DCA6FF', '#7A2BD0', '#8B3BE0', '#2A0D5C', 14, '#F3DCFF',
     [(0, -14), (30, -8), (48, 4), (80, 0), (102, 14), (98, 40), (101, 246), (72, 270), (0, 279)]),
    ('#FFF0A0', '#D98A06', '#F2A915', '#6B3503', 18, '#FFFFFF',
     [(0, -17), (26, -6), (56, 3), (78, -9), (104, 4), (98, 40), (102, 238), (78, 264), (40, 270), (0, 284)]),
    ('#FF8AD0', '#FF2E88', '#43207E', '#0A0418', 22, '#FFE14D',
     [(0, -18), (20, -4), (44, -12), (60, 1), (84, -15), (106, 2), (98, 34), (105, 66), (98, 100), (103, 236), (92, 262),
      (58, 266), (34, 280), (0, 286)]),
)
RAINBOW = ('#FFE14D', '#FF8A3C', '#FF3D7F', '#B04DFF', '#3FA9FF', '#3CF0C8', '#FFE14D')
SPARKS = {5: [(184, 140, 8), (34, 196, 6), (168, 176, 6)],
          6: [(184, 140, 8), (34, 196, 6), (168, 176, 6), (60, 40, 8), (150, 60, 7)]}


def whole(half):
    right = [(MIDDLE + x, 22 + y) for x, y in half]
    return right + [(2 * MIDDLE - x, y) for x, y in reversed(right) if x != MIDDLE]


def crossing(a, b, c, d):
    """Where the lines through a, b and c, d meet, as shares of both; none for parallels."""
    det = (b[0] - a[0]) * (d[1] - c[1]) - (b[1] - a[1]) * (d[0] - c[0])
    if abs(det) < 1e-9:
        return None
    return (((c[0] - a[0]) * (d[1] - c[1]) - (c[1] - a[1]) * (d[0] - c[0])) / det,
            ((c[0] - a[0]) * (b[1] - a[1]) - (c[1] - a[1]) * (b[0] - a[0])) / det)


def inset(corners, by):
    """Moves each edge inwards, and joins them again."""
    edges = []
    for a, b in zip(corners, corners[1:] + corners[:1]):
        length = math.dist(a, b)
        across = -(b[1] - a[1]) / length * by, (b[0] - a[0]) / length * by
        edges.append(((a[0] + across[0], a[1] + across[1]), (b[0] + across[0], b[1] + across[1])))
    joined = []
    for before, after in zip(edges[-1:] + edges, edges):
        met = crossing(*before, *after)
        joined.append(blend(*before, met[0]) if met else after[0])
    return joined


def edge(ground, degrees):
    """The ground's edge, as seen from the head."""
    towards_it = around(*HEAD, 1, degrees)
    hits = [crossing(HEAD, towards_it, a, b) for a, b in zip(ground, ground[1:] + ground[:1])]
    return blend(HEAD, towards_it, min(hit[0] for hit in hits if hit and hit[0] > 0 and -1e-6 <= hit[1] <= 1 + 1e-6))


def rays(ground, count):
    """Wedges of light from behind the player's head to the edge."""
    width = 180 / count
    return ''.join(polygon(HEAD, *(edge(ground, 2 * i * width + part) for part in (0, width / 2, width)))
                   for i in range(count))


def shapes(rarity):
    outline = whole(CARDS[rarity][-1])
    rim = (7, 7, 8, 8, 9, 10, 10)[rarity]
    return (polygon(*outline, soft=9), polygon(*inset(outline, 1), soft=8), polygon(*inset(outline, rim), soft=6),
            inset(outline, rim + 2))


def rim_paint(p, rarity):
    light, dark = CARDS[rarity][:2]
    if rarity < 2:
        return p.fade(light, dark)
    if rarity == 6:
        return p.fade(*((colour, 1, i / 6) for i, colour in enumerate(RAINBOW)), box=(0, 0, 220, 310))
    return p.fade((light, 1, 0), (dark, 1, 0.45), (light, 1, 0.55), (dark, 1, 1), box=(0, 0, 220, 310))


def card(rarity):
    light, _, above, below, ray_count, gem, half = CARDS[rarity]
    outline, lit, inner, ground = shapes(rarity)
    inside = polygon(*ground, soft=5)
    p = Picture(220, 310, outline=0)
    p.fill(outline, INK, stroke=INK, stroke_width=3, stroke_linejoin='round')
    p.fill(lit, rim_paint(p, rarity))
    p.fill(inner, INK)
    p.fill(inside, p.fade(above, below))
    if ray_count:
        p.fill(rays(ground, ray_count), WHITE, 0.16)
    p.fill(inside, p.glow((light, 0.25 + 0.09 * rarity), (light, 0, 1), centre=(*HEAD, 105)))
    if gem:
        y, size = 29 + half[0][1], 7 + rarity
        p.fill(regular(MIDDLE, y, size, 4), gem, stroke=INK, stroke_width=2.5, stroke_linejoin='round')
        p.fill(polygon((MIDDLE, y - size + 2), (MIDDLE + size - 2, y), (MIDDLE, y)), WHITE, 0.7)
    for x, y, size in SPARKS.get(rarity, []):
        p.fill(star(x, y, size, size * 0.28, tips=4), WHITE, 0.95)
    p.save(f'cards/card{rarity}.svg')


def foil(rarity):
    """White where the card shines: its rim, and facets on the ground of the rare ones."""
    _, lit, inner, ground = shapes(rarity)
    p = Picture(220, 310, outline=0)
    p.fill(lit + inner, WHITE, fill_rule='evenodd')
    if rarity >= 2:
        p.fill(polygon(*ground, soft=5), WHITE, 0.1 + 0.05 * rarity)
        p.fill(rays(ground, 2 * CARDS[rarity][4]), WHITE, 0.1 + 0.07 * rarity)
    p.save(f'cards/foil{rarity}.svg')


def all_cards():
    for rarity in range(len(CARDS)):
        card(rarity)
        foil(rarity)
