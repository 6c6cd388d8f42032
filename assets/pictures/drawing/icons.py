"""Icons: coloured ones, and white ones that the client tints."""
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


def net(p):
    """A goal seen from the front."""
    p.stroke('M20 28V80M34 28V80M48 28V80M62 28V80M76 28V80M10 42H86M10 56H86M10 70H86', SILVER, 2.5, 0.75)
    p.rod('M8 84V20H88V84', WHITE, 8)


def penalty(p, scored):
    net(p)
    p.ball(48, 58, 20, outline=3.5)
    with p.inset(48, 46, 0.48):
        (tick if scored else cross)(p)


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


COLOURED = {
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
    'matchPenalty': lambda p: penalty(p, scored=True),
    'matchPenaltyMiss': lambda p: penalty(p, scored=False),
    'matchShotON': lambda p: shot(p, on_target=True),
    'matchShotOFF': lambda p: shot(p, on_target=False),
    'defenceCard': lambda p: line_card(p, BLUE, ((29, 66), (41, 70), (55, 70), (67, 66))),
    'midCard': lambda p: line_card(p, GREEN, ((31, 46), (48, 54), (65, 46), (48, 38))),
    'attackCard': lambda p: line_card(p, RED, ((33, 28), (48, 23), (63, 28))),
    'ball': goal_ball,
    'handPointer': hand_pointer,
    'spinner': spinner,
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


def back(p):
    p.bar('M58 14L24 48L58 82', 15)


def close(p):
    p.bar('M18 18L78 78M78 18L18 78', 15)


def menu(p):
    p.bar('M14 22H82M14 48H82M14 74H82', 13)


def settings(p):
    teeth = ''.join(polygon(around(48, 48, 46, a - 9), around(48, 48, 46, a + 9), around(48, 48, 30, a + 15), around(48, 48, 30, a - 15), soft=3)
                    for a in range(0, 360, 45))
    p.fill(teeth, WHITE)
    p.full(ring(48, 48, 36, 14))


def inbox(p):
    p.faint(box(6, 18, 84, 62, 9))
    p.bar('M12 26L48 56L84 26', 10)


def bust(x, y, size):
    return circle(x, y, 15 * size) + (f'M{number(x - 28 * size)} {number(y + 48 * size)}c0 {number(-38 * size)} {number(56 * size)} '
                                      f'{number(-38 * size)} {number(56 * size)} 0z')


def friends(p):
    p.faint(bust(24, 30, 0.8), bust(72, 30, 0.8))
    p.full(bust(48, 34, 1.05))


def help_(p):
    p.faint(circle(48, 48, 44))
    p.bar('M34 36C34 18 62 18 62 37C62 48 48 47 48 58', 10)
    p.full(circle(48, 74, 6.5))


def home(p):
    p.faint(polygon((18, 42), (78, 42), (78, 88), (18, 88), soft=6))
    p.bar('M10 48L48 14L86 48', 11)
    p.full(box(39, 60, 18, 28, 3))


SHIRT = polygon((34, 10), (62, 10), (92, 28), (80, 50), (70, 45), (70, 88), (26, 88), (26, 45), (16, 50), (4, 28), soft=(2, 2, 5, 5, 2, 5, 5, 2, 5, 5))


def squad(p):
    p.full(SHIRT, 'M36 10C38 24 58 24 60 10Z')


def tactics(p):
    p.faint(box(8, 6, 80, 84, 9))
    p.bar('M22 24L36 38M36 24L22 38', 8)
    p.bar(circle(66, 68, 8), 7)
    p.bar('M30 74C30 56 64 62 64 34M52 42L64 30L76 42', 7)


def training(p):
    p.faint(box(4, 74, 88, 14, 6))
    p.full(polygon((40, 8), (56, 8), (61, 26), (35, 26), soft=3), polygon((32, 36), (64, 36), (69, 52), (27, 52), soft=2),
           polygon((24, 60), (72, 60), (77, 74), (19, 74), soft=2))


def transfer(p):
    p.full(polygon((92, 30), (64, 6), (64, 20), (10, 20), (10, 40), (64, 40), (64, 54), soft=4))
    p.faint(polygon((4, 66), (32, 42), (32, 56), (86, 56), (86, 76), (32, 76), (32, 90), soft=4))


def youth(p):
    p.full(bust(40, 34, 1.1))
    p.fill(star(74, 26, 19, 9, soft=2), WHITE, FAINT + 0.25)


def club(p):
    p.faint(SHIELD)
    p.full(star(48, 47, 26, 12, soft=2.5))


def stadium(p):
    p.faint('M6 44C6 20 90 20 90 44V70C90 92 6 92 6 70Z')
    p.full(ellipse(48, 44, 42, 19), ellipse(48, 46, 25, 9))
    p.bar('M14 30V8M82 30V8', 5)
    p.full('M14 6L30 11L14 17ZM82 6L66 11L82 17Z')


def staff(p):
    p.full(bust(48, 26, 1.2), polygon((48, 56), (55, 62), (51, 82), (45, 82), (41, 62)))
    p.faint(box(8, 82, 80, 9, 4))


def finances(p):
    p.full(box(8, 58, 17, 30, 4), box(31, 44, 17, 44, 4), box(54, 30, 17, 58, 4))
    p.bar('M10 38L34 22L48 28L80 8M66 7H81V22', 7, 0.7)


def sponsors(p):
    p.faint(box(8, 30, 80, 56, 9))
    p.bar('M34 28V20Q34 12 42 12H54Q62 12 62 20V28', 8)
    p.full(box(8, 30, 80, 26, 9), box(40, 48, 16, 16, 4))


def fans(p):
    p.full(bust(48, 52, 0.9))
    p.bar('M14 24Q48 42 82 24', 17)
    p.bar('M22 34L30 66M74 34L66 66', 9, FAINT)


def cup(p):
    p.bar('M26 20C8 18 10 46 32 46M70 20C88 18 86 46 64 46', 7, FAINT + 0.2)
    p.full('M24 8H72C72 36 66 54 53 58V70H43V58C30 54 24 36 24 8Z', box(26, 74, 44, 14, 4))


def world_tour(p):
    p.faint(circle(48, 48, 43))
    p.bar('M6 48H90M48 5C22 28 22 68 48 91M48 5C74 28 74 68 48 91M13 26Q48 42 83 26M13 70Q48 54 83 70', 5.5)


def shop(p):
    p.bar('M6 14H18L30 60H74L86 26H24', 8)
    p.faint(polygon((24, 26), (86, 26), (74, 60), (32, 60)))
    p.full(circle(38, 78, 9), circle(68, 78, 9))


def achievements(p):
    p.faint(polygon((30, 52), (50, 60), (36, 92), (28, 80), (14, 82), soft=2), polygon((66, 52), (46, 60), (60, 92), (68, 80), (82, 82), soft=2))
    p.full(circle(48, 36, 32), star(48, 37, 20, 9, soft=1.5))


def next_match(p):
    p.faint(box(8, 14, 80, 76, 10))
    p.full(box(8, 14, 80, 24, 9))
    p.bar('M28 16V7M68 16V7', 8)
    p.full(polygon((38, 48), (66, 64), (38, 80), soft=3))


def ranking(p):
    p.full(box(35, 30, 26, 58, 4))
    p.faint(box(6, 52, 26, 36, 4), box(64, 62, 26, 26, 4))
    p.full(star(48, 14, 14, 6.5, soft=1.5))


def offers(p):
    p.full(polygon((6, 10), (48, 6), (90, 48), (50, 90), (6, 48), soft=8), circle(27, 28, 8))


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


def round_arrows(p):
    p.bar(arc(48, 48, 34, 15, 140), 11)
    p.bar(arc(48, 48, 34, 195, 320), 11)
    for turn in (0, 180):
        p.fill(polygon((58, 66), (88, 66), (68, 90), soft=3), WHITE, transform=f'rotate({turn} 48 48)')


TINTED = {
    'expandPanelExpand': expand, 'expandPanelCollapse': collapse,
    'singleArrow': single_arrow, 'doubleArrow': double_arrow, 'roundArrows': round_arrows,
    'back': back, 'close': close, 'menu': menu, 'settings': settings, 'inbox': inbox, 'friends': friends, 'help': help_,
    'home': home, 'squad': squad, 'tactics': tactics, 'training': training, 'transfer': transfer, 'youth': youth,
    'club': club, 'stadium': stadium, 'staff': staff, 'finances': finances, 'sponsors': sponsors, 'fans': fans,
    'tournaments': cup, 'worldTour': world_tour, 'shop': shop, 'achievements': achievements, 'nextMatch': next_match,
    'ranking': ranking, 'offers': offers, 'social': social, 'play': play, 'lock': lock, 'tick': white_tick, 'info': info,
    'warning': warning, 'noConnection': no_connection, 'reload': reload, 'whistle': white_whistle,
}


def all_icons():
    for kind, icons in ((Picture, COLOURED), (Stencil, TINTED)):
        for name, draw in icons.items():
            p = kind()
            draw(p)
            p.save(f'icons/{name}.svg')
