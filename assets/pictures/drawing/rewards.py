"""Badges of the managers' ranks and the chests, each finer than the one before."""
from .canvas import *
from .motifs import *


# Ranks

def rays(p, colour, radius=47, count=16):
    p.fill(''.join(polygon((48, 48), around(48, 48, radius, a), around(48, 48, radius, a + 180 / count))
                   for a in (i * 360 / count for i in range(count))),
           p.glow((colour, 0.95), (colour, 0.7, 0.6), (colour, 0), centre=(48, 48, radius)))


def wings(p, colour, feathers=3):
    def wing():
        for i in reversed(range(feathers)):
            x, y = 3 + i * 6, 16 + i * 13
            p.solid(f'M50 {30 + i * 7}C34 {30 + i * 7} 18 {y + 8} {x} {y}C{x} {y + 14} {x + 14} {y + 24} 50 {50 + i * 7}Z', darker(colour, i * 0.1), outline=3)
    wing()
    with p.group(transform='translate(96 0) scale(-1 1)'):
        wing()


def laurel(p, colour):
    def branch():
        for angle in range(192, 322, 21):
            x, y = around(48, 50, 37, angle)
            with p.group(transform=f'translate({number(x)} {number(y)}) rotate({angle})'):
                p.solid('M-3 -6C9 -9 15 0 14 8C4 8 -4 2 -3 -6Z', colour, outline=2.5, rim=1)
                p.solid('M-3 8C-10 5 -12 -3 -9 -9C-2 -7 1 1 -3 8Z', darker(colour, 0.15), outline=2.5, rim=1)
    branch()
    with p.group(transform='translate(96 0) scale(-1 1)'):
        branch()


def chevrons(p, count, colour=WHITE):
    for i in range(count):
        y = 50 + (i - (count - 1) / 2) * 15
        p.solid(polygon((26, y + 4), (48, y - 10), (70, y + 4), (70, y + 13), (48, y - 1), (26, y + 13), soft=1.5), colour, outline=2.5, rim=1)


def rank(p, level):
    colour, trim = (('#6B7F86', '#A9744C'), ('#2D8A5C', BRONZE), ('#2C7BC0', SILVER), ('#1F5FA8', SILVER),
                    ('#C2402F', GOLD), ('#7A3BD0', GOLD), ('#12948C', GOLD), ('#1B2A4A', '#8DF25C'))[level - 1]
    if level >= 7:
        rays(p, GOLD if level == 7 else GREEN)
    if level in (4, 7):
        wings(p, SILVER if level == 4 else '#FFF0C4')
    if level in (5, 6):
        laurel(p, GOLD if level == 6 else lighter(GREEN, 0.1))
    if level == 8:
        wings(p, lighter(GREEN, 0.35))
    scale = (0.86, 0.9, 0.94, 0.7, 0.66, 0.64, 0.64, 0.66)[level - 1]
    with p.inset(48 - 48 * scale, (48 if level < 6 else 56) - 48 * scale, scale):
        shield(p, colour, trim)
        if level <= 3:
            chevrons(p, level)
        elif level < 8:
            p.solid(star(48, 48, 27, 13, soft=2.5), GOLD if trim != GOLD else WHITE, outline=3)
        else:
            with p.inset(17, 16, 0.65):
                alien_face(p)
    if level >= 6:
        with p.inset(29, 0, 0.4):
            crown(p, GOLD if level < 8 else lighter(GREEN, 0.25))


# Chests

CHESTS = {          # wood, metal, jewel
    'Common': ('#8A5A36', '#9FB0B5', '#DCE6E8'),
    'Uncommon': ('#2E8B4A', '#C3D1D4', '#8DF25C'),
    'Rare': ('#2470C4', '#D5E0E4', '#7FD6FF'),
    'SuperRare': ('#0F8F95', GOLD, '#8CFFF0'),
    'Epic': ('#7B35CC', GOLD, '#E5A8FF'),
    'Legendary': ('#E8820C', '#FFE08A', '#FFF3B0'),
    'Mythical': ('#C41F4E', '#FFE08A', '#FF9AC4'),
}
LID = 'M9 44V34C9 18 20 10 34 10H62C76 10 87 18 87 34V44Z'


def chest(p, grade, wood, metal, jewel):
    """The finest chests shine; they stand a little smaller, in front of their rays."""
    if grade < 4:
        return closed_chest(p, grade, wood, metal, jewel)
    rays(p, jewel, 48, 12 if grade < 6 else 18)
    with p.inset(8, 11, 0.84):
        closed_chest(p, grade, wood, metal, jewel)


def closed_chest(p, grade, wood, metal, jewel):
    p.solid(box(12, 42, 72, 44, 5), wood)
    p.stroke('M34 60H62M34 73H62', darker(wood, 0.5), 2.5, 0.6)
    p.solid(LID, lighter(wood, 0.06))
    p.stroke('M28 22H68M26 33H70', darker(wood, 0.5), 2.5, 0.5)
    for x in (19, 67):
        p.solid(box(x, 44, 10, 42, 1), metal, outline=2.5, rim=1)
        p.solid(f'M{x} 43V13H{x + 10}V43Z', metal, outline=2.5, rim=1)
        if grade >= 2:
            p.fill(''.join(circle(x + 5, y, 2) for y in (22, 34, 58, 76)), darker(metal, 0.55))
    p.solid(box(7, 40, 82, 10, 3), metal, outline=3.5)
    if grade >= 3:
        for x in (7, 77):
            p.solid(polygon((x, 76), (x + 12, 76), (x + 12, 88), (x, 88), soft=3), metal, outline=3, rim=1)
    p.solid(regular(48, 48, 16, 6, 3), metal)
    if grade >= 5:
        p.solid(polygon((48, 35), (59, 44), (48, 62), (37, 44), soft=1), jewel, low=mix(jewel, wood, 0.5), outline=2.5, rim=1)
        p.fill(polygon((48, 37), (53, 44), (43, 44)), WHITE, 0.8)
    else:
        p.fill(star(48, 48.5, 9, 4.2, soft=1), darker(wood, 0.45))
    if grade >= 6:
        with p.inset(32, -8, 0.34):
            crown(p, metal)


def empty_chest(p):
    wood, metal = '#6D5644', '#8FA0A6'
    p.solid('M12 40L17 12Q18 6 26 6H70Q78 6 79 12L84 40Z', darker(wood, 0.2))
    p.fill('M20 38L24 14H72L76 38Z', darker(wood, 0.7))
    p.solid(box(9, 36, 78, 14, 4), darker(wood, 0.5))
    p.fill(box(15, 40, 66, 9, 2), '#0A1416')
    p.solid(box(12, 46, 72, 42, 5), wood)
    p.stroke('M34 61H62M34 74H62', darker(wood, 0.5), 2.5, 0.6)
    for x in (19, 67):
        p.solid(box(x, 47, 10, 41, 1), metal, outline=2.5, rim=1)
    p.solid(regular(48, 58, 12, 6, 3), metal, outline=3, rim=1)
    p.fill(circle(48, 57, 3.2) + 'M46.5 58H49.5L50.5 64H45.5Z', INK)


def all_rewards():
    for level in range(1, 9):
        p = Picture()
        rank(p, level)
        p.save(f'ranks/{level}.svg')
    for grade, (name, colours) in enumerate(CHESTS.items()):
        p = Picture()
        chest(p, grade, *colours)
        p.save(f'chests/chest{name}.svg')
    p = Picture()
    empty_chest(p)
    p.save('chests/chestEmpty.svg')
