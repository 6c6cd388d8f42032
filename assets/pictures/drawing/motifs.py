"""Things that appear in more than one picture, each drawn in a box of 96 by 96."""
from .canvas import *

Z_SHAPE = polygon((31, 28), (65, 28), (65, 38), (46, 58), (66, 58), (66, 69), (30, 69), (30, 59), (49, 39), (31, 39), soft=2)


# Rewards

def trophy(p, colour=GOLD, plinth='#12484F'):
    p.rod('M26 22C8 18 8 46 33 47', colour, 6)
    p.rod('M70 22C88 18 88 46 63 47', darker(colour, 0.12), 6)
    p.solid('M44 55h8l3 18h-14Z', darker(colour, 0.2))
    p.solid('M22 10h52c0 28-8 46-26 48C30 56 22 38 22 10Z', colour)
    p.fill('M29 15h8c0 18 2 29 7 37C33 47 29 32 29 15Z', WHITE, 0.45)
    p.fill('M66 15h5c0 20-6 35-17 40C62 46 66 32 66 15Z', INK, 0.16)
    p.solid(box(30, 70, 36, 7, 2.5), lighter(colour, 0.1))
    p.solid(box(25, 77, 46, 14, 3), plinth)
    p.fill(star(48, 31, 11, 5, soft=1.5), WHITE, 0.9)


def golden_star(p, colour=GOLD):
    p.solid(star(48, 51, 43, 21, soft=5), colour)
    p.fill(polygon((48, 14), (37, 38), (48, 51)), WHITE, 0.45)
    p.fill(polygon((48, 51), (74, 83), (48, 70)), INK, 0.12)


def coin(p, colour=GOLD):
    p.solid(circle(48, 48, 42), colour)
    p.fill(circle(48, 49, 33), darker(colour, 0.2))
    p.fill(circle(48, 50.5, 32), p.fade(lighter(colour, 0.1), lighter(colour, 0.35)))


def cash_coin(p):
    coin(p)
    sign = 'M60 38C57 31 37 30 37 40C37 51 60 45 60 57C60 67 38 66 35 58'
    p.stroke(sign + 'M48 25V73', lighter(GOLD, 0.8), 8, transform='translate(0 1.5)')
    p.stroke(sign + 'M48 25V73', darker(GOLD, 0.62), 8)


def credit_coin(p):
    """The premium currency: a cut green stone in a golden rim."""
    p.solid(regular(48, 48, 44, 8, 5, 22.5), GOLD)
    p.fill(regular(48, 48, 34, 8, 2, 22.5), darker(GREEN, 0.5))
    p.fill(regular(48, 49, 32.5, 8, 2, 22.5), p.fade(lighter(GREEN, 0.35), darker(GREEN, 0.3)))
    p.fill(polygon((36, 20), (60, 20), (48, 48)), WHITE, 0.4)
    p.fill(polygon((36, 20), (19, 37), (48, 48)), WHITE, 0.22)
    p.fill(polygon((78, 60), (60, 78), (48, 48)), INK, 0.18)
    p.stroke(Z_SHAPE, darker(GREEN, 0.72), 7)
    p.fill(Z_SHAPE, WHITE)


def cash(p, colour='#4FBF58'):
    """A bundle of notes with its paper band."""
    for i, shift in enumerate((16, 8, 0)):
        p.solid(box(6, 22 + shift, 84, 44, 5), darker(colour, 0.3 if shift else 0), outline=p.outline if i < 2 else p.outline * 0.6)
    p.stroke(box(13, 29, 70, 31, 3), lighter(colour, 0.65), 3, 0.8)
    p.fill(circle(24, 44.5, 5) + circle(72, 44.5, 5), lighter(colour, 0.65))
    p.fill(box(37, 22, 22, 61, 0), darker(ORANGE, 0.3))
    p.fill(box(37, 23.5, 22, 43, 0), p.fade(lighter(GOLD, 0.55), GOLD))


def experience(p):
    p.solid(regular(48, 48, 45, 6, 7), PURPLE)
    p.fill(polygon((48, 10), (16, 29), (16, 48), (80, 48), (80, 29), soft=5), WHITE, 0.16)
    letters = 'M24 34L43 62M43 34L24 62M54 62V35H62C75 35 75 52 62 52H54'
    p.stroke(letters, darker(PURPLE, 0.6), 9, transform='translate(0 2)')
    p.stroke(letters, WHITE, 8)


def dumbbell(p, colour=BLUE):
    with p.group(transform='rotate(-35 48 48)'):
        p.solid(box(20, 42, 56, 12, 3), SILVER)
        for x, height in ((4, 30), (80, 30), (14, 50), (70, 50)):
            p.solid(box(x, 48 - height / 2, 12, height, 4), colour)


def training_points(p):
    dumbbell(p)
    with p.group(transform='translate(47 45) scale(.5)'):
        up_arrow(p)


def friend(p):
    person(p, 48, 1.0, BLUE)


def person(p, x=48, size=1.0, colour=BLUE, skin=SKIN, suit=False):
    """Head and shoulders, the chest at the lower edge."""
    with p.group(transform=f'translate({number(x - 48 * size)} {number(92 - 92 * size)}) scale({number(size)})'):
        p.solid('M8 92C8 66 24 56 48 56S88 66 88 92Z', colour)
        if suit:
            p.fill('M34 57L48 84L62 57Q48 53 34 57Z', WHITE)
            p.fill(polygon((44, 62), (52, 62), (55, 82), (48, 91), (41, 82), soft=1), RED)
        p.solid(circle(48, 30, 23), skin)
        p.fill('M25 32C22 6 41 2 52 4C68 5 74 16 71 32C66 24 60 20 52 20C40 21 30 22 25 32Z', '#3A2A22')


# Match

def card(p, colour):
    with p.group(transform='rotate(8 48 48)'):
        p.solid(box(20, 8, 56, 80, 8), colour)
        p.fill(polygon((28, 15), (58, 15), (28, 58), soft=3), WHITE, 0.35)


def two_cards(p):
    with p.group(transform='translate(-9 -2) rotate(-8 48 48) scale(.92)'):
        p.solid(box(20, 10, 54, 76, 8), GOLD)
    with p.group(transform='translate(19 12) rotate(9 48 48) scale(.88)'):
        p.solid(box(20, 10, 54, 76, 8), RED)
        p.fill(polygon((28, 17), (56, 17), (28, 58), soft=3), WHITE, 0.3)


def goal_ball(p):
    p.ball(48, 48, 42)


def whistle(p, colour=ORANGE):
    p.solid('M6 27H80Q90 27 90 36V46H66A27 27 0 1 1 20 42L6 38Z', colour)
    p.fill(circle(43, 58, 13), INK)
    p.fill(circle(43, 60, 11), lighter(colour, 0.7))
    p.fill(box(58, 27, 11, 9), INK, 0.65)
    p.rod('M26 16L22 7M43 15V5M60 16L64 7', WHITE, 5)


# Signs

def up_arrow(p, colour=GREEN):
    p.solid(polygon((48, 6), (88, 48), (65, 48), (65, 88), (31, 88), (31, 48), (8, 48), soft=6), colour)
    p.fill(polygon((48, 14), (24, 40), (48, 40)), WHITE, 0.4)


def right_arrow(p, colour=ORANGE):
    p.solid(polygon((90, 48), (50, 10), (50, 32), (6, 32), (6, 64), (50, 64), (50, 86), soft=6), colour)


def plus(p, colour=GREEN):
    p.solid(polygon((34, 8), (62, 8), (62, 34), (88, 34), (88, 62), (62, 62), (62, 88), (34, 88), (34, 62), (8, 62), (8, 34), (34, 34), soft=6), colour)


def tick(p, colour=GREEN):
    p.solid(polygon((6, 50), (22, 34), (39, 51), (74, 14), (90, 30), (39, 84), soft=5), colour)


def cross(p, colour=RED):
    with p.group(transform='rotate(45 48 48)'):
        plus(p, colour)


def closed(p):
    p.solid(circle(48, 48, 42), RED)
    p.stroke('M32 32L64 64M64 32L32 64', darker(RED, 0.55), 12, transform='translate(0 2)')
    p.stroke('M32 32L64 64M64 32L32 64', WHITE, 12)


def clock(p, colour=BLUE):
    p.solid(circle(48, 48, 42), colour)
    p.fill(circle(48, 48, 31), darker(colour, 0.5))
    p.fill(circle(48, 50, 30), p.fade('#FFFFFF', '#D5E6EA'))
    p.stroke('M48 29V49L61 57', GROUND, 7)


def magnifier(p):
    p.rod('M62 62L84 84', ORANGE, 13)
    p.fill(circle(40, 40, 35), INK)
    p.fill(circle(40, 40, 31), p.fade(WHITE, SILVER))
    p.fill(circle(40, 40, 21), p.fade('#BFEFFF', '#3FA9D8'))
    p.stroke(arc(40, 40, 14, -80, 0), WHITE, 5, 0.9)


def envelope(p, colour='#E9F4F3'):
    p.solid(box(6, 18, 84, 60, 8), colour)
    p.stroke('M12 74L38 48M84 74L58 48', darker(colour, 0.35), 4)
    p.solid(polygon((9, 20), (87, 20), (48, 56), soft=7), lighter(ORANGE, 0.1), outline=p.outline * 0.8)


def music(p, colour=PURPLE):
    p.solid('M32 18L84 8V62A14 12 0 1 1 72 51V29L44 35V74A14 12 0 1 1 32 63Z', colour)


def loudspeaker(p, colour=WHITE):
    p.solid(polygon((6, 34), (24, 34), (47, 13), (47, 83), (24, 62), (6, 62), soft=4), colour)


def sound_on(p):
    loudspeaker(p)
    p.rod('M59 35Q68 48 59 61M71 23Q88 48 71 73', GREEN, 8)


def sound_off(p):
    loudspeaker(p)
    p.rod('M61 37L84 60M84 37L61 60', RED, 9)


def tactics_board(p):
    p.solid(box(6, 10, 84, 76, 8), '#2E9B45')
    p.stroke('M48 13V84M6 33H18V63H6M90 33H78V63H90', WHITE, 3, 0.6)
    p.stroke('M24 70C28 44 44 62 54 40', GOLD, 7, stroke_dasharray='11 9')
    p.fill(polygon((62, 24), (66, 46), (46, 38), soft=2), GOLD)
    p.stroke('M20 22L32 34M32 22L20 34', WHITE, 7)
    p.stroke(circle(70, 66, 8), WHITE, 7)


def swords(p):
    """A challenge: two blades that cross."""
    for mirror in ('', 'translate(96 0) scale(-1 1)'):
        with p.group(transform=mirror) if mirror else p.group():
            p.solid(polygon((7, 7), (23, 10), (68, 57), (57, 68), (10, 23), soft=3), SILVER)
            p.stroke('M15 15L60 60', STEEL, 3)
            p.rod('M75 75L85 85', darker(ORANGE, 0.35), 9)
            p.rod('M55 77L77 55', ORANGE, 9)


def bubble(p, colour=GREEN):
    p.solid('M20 12H76Q90 12 90 26V54Q90 68 76 68H48L26 88V68H20Q6 68 6 54V26Q6 12 20 12Z', colour)
    p.fill(circle(28, 41, 6.5) + circle(48, 41, 6.5) + circle(68, 41, 6.5), WHITE)


def calendar(p):
    p.solid(box(8, 14, 80, 76, 9), '#EAF4F4')
    p.fill('M8 36V23Q8 14 17 14H79Q88 14 88 23V36Z', p.fade(lighter(RED, 0.15), darker(RED, 0.1)))
    p.rod('M28 9V22M68 9V22', SILVER, 7)
    for row in range(2):
        for column in range(3):
            p.fill(box(18 + column * 22, 46 + row * 20, 15, 13, 3), GREEN if (row, column) == (1, 1) else '#8FB0B5')


def newspaper(p):
    p.solid(box(24, 14, 66, 72, 6), '#C9DADC')
    p.solid(box(6, 10, 72, 76, 6), '#F2F8F7')
    p.fill(box(15, 20, 54, 11, 2), GROUND_LIGHT)
    p.fill(box(15, 39, 25, 23, 2), ORANGE)
    p.stroke('M48 43H67M48 54H67M17 72H67', '#7E9EA5', 5)


def back_arrow(p, colour=BLUE):
    p.stroke('M34 34H58A20 20 0 0 1 58 74H26', INK, 24)
    p.solid(polygon((6, 34), (38, 8), (38, 60), soft=5), colour)
    p.stroke('M36 34H58A20 20 0 0 1 58 74H26', p.fade(lighter(colour, 0.12), darker(colour, 0.28), box=(0, 8, 0, 84)), 15)


def linked_people(p):
    person(p, 29, 0.62, GREEN)
    person(p, 67, 0.62, ORANGE, '#9C6644')
    p.rod(arc(48, 46, 34, -38, 38), WHITE, 6)


def add_friend(p):
    person(p, 40, 0.86, BLUE)
    with p.group(transform='translate(50 46) scale(.48)'):
        p.outline *= 1.7
        plus(p)
        p.outline /= 1.7


SHIELD = 'M48 5L88 16V46C88 70 70 84 48 92C26 84 8 70 8 46V16Z'


def shield(p, colour, trim=None):
    p.solid(SHIELD, trim or lighter(colour, 0.5))
    with p.group(transform='translate(48 48) scale(.8) translate(-48 -48)'):
        p.fill(SHIELD, darker(colour, 0.5))
        p.fill(SHIELD, p.fade(lighter(colour, 0.15), darker(colour, 0.3)), transform='translate(0 2)')
        p.fill('M48 5L8 16V46C8 70 26 84 48 92Z', WHITE, 0.13)


def league_badge(p):
    shield(p, TEAL, GOLD)
    p.ball(48, 47, 22, outline=3)
