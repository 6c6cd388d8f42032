"""Icons of leagues, matches and lines of the team, and white signs that the client tints."""
from .canvas import *
from .motifs import *


# Coloured: leagues, events of a match, lines of the team

def league(p, colour, trim, stars, crown=False):
    shield(p, colour, trim)
    if crown:
        p.solid(polygon((24, 30), (36, 42), (48, 24), (60, 42), (72, 30), (68, 60), (28, 60), soft=2), GOLD, outline=3)
        p.fill(circle(48, 51, 4) + circle(36, 51, 3) + circle(60, 51, 3), RED)
    else:
        p.ball(48, 42, 19, outline=3)
    for i in range(stars):
        x = 48 + (i - (stars - 1) / 2) * 15
        p.solid(star(x, 72 if abs(x - 48) < 2 else 70, 8, 4, soft=1), WHITE if trim != GOLD else GOLD, outline=2.5, rim=0)


def substitution(p, colour, up):
    p.solid(circle(48, 48, 42), colour)
    arrow = polygon((48, 18), (74, 47), (58, 47), (58, 76), (38, 76), (38, 47), (22, 47), soft=4)
    turn = '' if up else 'rotate(180 48 48)'
    with p.group(transform=turn) if turn else p.group():
        p.fill(arrow, darker(colour, 0.6), transform=f'translate(0 {2.5 if up else -2.5})')
        p.fill(arrow, WHITE)


def injury(p):
    """Two crossed plasters."""
    p.solid(circle(48, 48, 42), RED)
    for turn, colour in ((-45, '#F0C9A0'), (45, '#FFDDB8')):
        with p.group(transform=f'rotate({turn} 48 48)'):
            p.solid(box(12, 36, 72, 24, 12), colour, outline=3)
            p.fill(box(35, 37, 26, 23, 2), WHITE, 0.75)
            p.fill(''.join(circle(x, y, 1.8) for x in (22, 28, 68, 74) for y in (44, 52)), darker(colour, 0.35))


def man_of_the_match(p):
    for side in (-1, 1):
        p.solid(polygon((48, 50), (48 + side * 30, 88), (48 + side * 12, 86), (48, 92), soft=2), BLUE)
    p.solid(star(48, 40, 37, 32, 12, soft=3), GOLD)
    p.fill(circle(48, 40, 26), darker(GOLD, 0.25))
    p.fill(circle(48, 41.5, 25), p.fade(lighter(GOLD, 0.2), lighter(GOLD, 0.5)))
    p.fill(star(48, 42, 20, 9, soft=2), darker(ORANGE, 0.25))


def clock(p):
    p.solid(circle(48, 48, 42), BLUE)
    p.fill(circle(48, 48, 31), darker(BLUE, 0.3))
    p.fill(circle(48, 50, 30), p.fade(WHITE, SILVER))
    p.stroke('M48 29V49L61 57', INK, 7)


def net(p):
    """A goal seen from the front."""
    p.stroke('M20 28V80M34 28V80M48 28V80M62 28V80M76 28V80M10 42H86M10 56H86M10 70H86', SILVER, 2.5, 0.75)
    p.rod('M8 84V20H88V84', WHITE, 8)


def penalty(p, outcome=None):
    net(p)
    p.ball(48, 58, 20, outline=3.5)
    if outcome:
        with p.inset(48, 46, 0.48):
            outcome(p)


def shot(p, on_target):
    net(p)
    if on_target:
        p.ball(48, 54, 20, outline=3.5)
        p.stroke(circle(48, 54, 31), GREEN, 5)
    else:
        p.ball(75, 22, 18, outline=3.5)
        p.rod('M26 78Q50 62 60 42', RED, 6)


def line_card(p, colour, players):
    """A card of the line-up; `players` are the places on its small pitch."""
    p.solid(box(14, 5, 68, 86, 10), colour)
    p.fill(box(22, 14, 52, 68, 5), darker(colour, 0.62))
    p.stroke('M22 48H74M38 14V22H58V14M38 82V74H58V82', WHITE, 2.5, 0.4)
    p.stroke(circle(48, 48, 8), WHITE, 2.5, 0.4)
    for x, y in players:
        p.fill(circle(x, y + 1.5, 6.5), INK, 0.6)
        p.fill(circle(x, y, 6.5), WHITE)


def hand_pointer(p):
    """Points at its upper left corner."""
    with p.group(transform='translate(8 9) scale(.84) rotate(-38 48 48)'):
        hand = ('M38 12C38 2 53 2 53 12V38C55 34 66 35 66 42C68 39 78 40 78 48C80 46 88 48 88 55V68C88 84 78 94 62 94'
                'H54C44 94 38 90 33 82L18 60C13 52 23 46 29 52L38 61Z')
        p.solid(hand, '#FFFFFF', '#C9DCDD')
        p.stroke('M53 40V54M66 46V57M78 52V61', '#8FA9AE', 3.5)


def spinner(p):
    """Only the ball, without light from one side, as it turns."""
    patches, seams = football(48, 48, 42, (0, 0, 0))
    p.fill(circle(48, 48, 46), INK)
    p.fill(circle(48, 48, 42), WHITE)
    p.fill(patches, '#12343B')
    p.stroke(seams, '#12343B', 2.8)
    p.stroke(circle(48, 48, 39.5), '#06262B', 5, 0.16)


def golden_star(p):
    p.solid(star(48, 51, 43, 21, soft=5), GOLD)


def zone(p, colour, turn=0):
    """What a place in the table brings: up or down."""
    with p.group(transform=f'rotate({turn} 48 48)'):
        p.solid(polygon((48, 14), (82, 50), (62, 50), (62, 82), (34, 82), (34, 50), (14, 50), soft=3), colour)


def pencil(p):
    with p.group(transform='rotate(45 48 48)'):
        p.solid(polygon((36, 2), (60, 2), (60, 70), (48, 92), (36, 70), soft=3), ORANGE)
        p.fill(box(36, 2, 24, 12), RED)
        p.fill(polygon((38, 70), (58, 70), (48, 89)), lighter(GOLD, 0.7))


def die(p):
    with p.group(transform='rotate(-10 48 48)'):
        p.solid(box(10, 10, 76, 76, 14), WHITE)
        p.fill(''.join(circle(x, y, 8) for x, y in ((28, 28), (68, 28), (48, 48), (28, 68), (68, 68))), RED)


COLOURED = {
    'pencil': pencil, 'dice': die,
    'clock': clock,
    'normalLeague': lambda p: league(p, '#2E9B45', SILVER, 1),
    'superLeagueBronze': lambda p: league(p, '#8C4A24', BRONZE, 2),
    'superLeagueSilver': lambda p: league(p, '#4A6C7C', SILVER, 3),
    'premierLeague': lambda p: league(p, '#6A35C9', GOLD, 3, crown=True),
    'matchRed': lambda p: card(p, RED),
    'matchYellow': lambda p: card(p, GOLD),
    'matchYellowRed': two_cards,
    'matchSubOut': lambda p: substitution(p, RED, up=False),
    'matchSubIn': lambda p: substitution(p, GREEN, up=True),
    'matchGoal': goal_ball,
    'matchInjury': injury,
    'matchMom': man_of_the_match,
    'penaltyKick': penalty,
    'matchPenalty': lambda p: penalty(p, tick),
    'matchPenaltyMiss': lambda p: penalty(p, cross),
    'matchShotON': lambda p: shot(p, on_target=True),
    'matchShotOFF': lambda p: shot(p, on_target=False),
    'defenceCard': lambda p: line_card(p, BLUE, ((29, 66), (41, 70), (55, 70), (67, 66))),
    'midCard': lambda p: line_card(p, GREEN, ((31, 46), (48, 54), (65, 46), (48, 38))),
    'attackCard': lambda p: line_card(p, RED, ((33, 28), (48, 23), (63, 28))),
    'ball': goal_ball,
    'handPointer': hand_pointer,
    'spinner': spinner,
    'star': golden_star,
    'zoneCup': lambda p: trophy(p, SILVER),
    'zoneUp': lambda p: zone(p, '#8CF47E'),
    'zoneDown': lambda p: zone(p, WHITE, 180),
}


# White: a full layer for the thing, a faint one for its surroundings

FAINT = 0.45


class Stencil(Picture):
    def full(self, *shapes):
        self.fill(''.join(shapes), WHITE, fill_rule='evenodd')

    def faint(self, *shapes):
        self.fill(''.join(shapes), WHITE, FAINT, fill_rule='evenodd')

    def bar(self, path, width=10, opacity=1):
        self.stroke(path, WHITE, width, opacity)


def grip(p):
    p.full(*(circle(x, y, 8) for x in (34, 62) for y in (20, 48, 76)))


def back(p):
    p.bar('M58 14L24 48L58 82', 15)


def close(p):
    p.bar('M18 18L78 78M78 18L18 78', 15)


def menu(p):
    p.bar('M14 22H82M14 48H82M14 74H82', 13)


def social(p):
    p.bar('M24 48L70 20M24 48L70 76', 8, FAINT + 0.15)
    p.full(circle(24, 48, 17), circle(72, 20, 15), circle(72, 76, 15))


def play(p):
    p.full(polygon((20, 6), (88, 48), (20, 90), soft=9))


def lock(p):
    p.bar('M28 44V30A20 20 0 0 1 68 30V44', 11, FAINT + 0.25)
    p.full(box(14, 42, 68, 48, 10), circle(48, 61, 7) + polygon((45, 64), (51, 64), (53, 78), (43, 78)))


def white_tick(p):
    p.bar('M14 52L38 76L82 24', 16)


def dash(p):
    p.bar('M24 48H72', 16)


def zoom_in(p):
    p.bar('M48 16V80M16 48H80', 15)


def zoom_out(p):
    p.bar('M16 48H80', 15)


def full_screen(p):
    p.bar('M12 34V12H34M62 12H84V34M84 62V84H62M34 84H12V62', 13)


def eye(p):
    p.bar('M6 48Q48 2 90 48Q48 94 6 48Z', 9)
    p.full(circle(48, 48, 14))


def info(p):
    p.faint(circle(48, 48, 44))
    p.full(circle(48, 26, 7.5), box(41.5, 40, 13, 36, 5))


def warning(p):
    p.full(polygon((48, 4), (94, 88), (2, 88), soft=10), box(42.5, 32, 11, 30, 4), circle(48, 73, 6.5))


def no_connection(p):
    for radius, opacity in ((58, FAINT), (38, FAINT)):
        p.bar(arc(48, 76, radius, -44, 44), 10, opacity)
    p.full(circle(48, 76, 10))
    p.bar('M16 12L82 86', 10)


def reload(p):
    p.bar(arc(48, 50, 33, 50, 345), 12)
    p.full(polygon((38, 2), (66, 16), (40, 34), soft=3))


def white_whistle(p):
    p.full('M4 30H80Q90 30 90 39V50H66A25 25 0 1 1 21 46L4 41Z', circle(43, 60, 10))
    p.bar('M27 18L23 9M45 16V6M63 18L67 9', 6, FAINT + 0.2)


def expand(p):
    p.bar('M16 32L48 64L80 32', 14)


def collapse(p):
    p.bar('M16 64L48 32L80 64', 14)


def single_arrow(p):
    p.bar('M34 16L66 48L34 80', 14)


def double_arrow(p):
    p.bar('M18 18L48 48L18 78', 13, FAINT + 0.2)
    p.bar('M46 18L76 48L46 78', 13)


TINTED = {
    'expandPanelExpand': expand, 'expandPanelCollapse': collapse,
    'singleArrow': single_arrow, 'doubleArrow': double_arrow,
    'back': back, 'close': close, 'menu': menu, 'social': social, 'play': play, 'lock': lock, 'grip': grip, 'tick': white_tick, 'dash': dash, 'info': info,
    'zoomIn': zoom_in, 'zoomOut': zoom_out, 'fullScreen': full_screen, 'eye': eye,
    'warning': warning, 'noConnection': no_connection, 'reload': reload, 'whistle': white_whistle,
}


def all_icons():
    for kind, icons in ((Picture, COLOURED), (Stencil, TINTED)):
        for name, draw in icons.items():
            p = kind()
            draw(p)
            p.save(f'icons/{name}.svg')
