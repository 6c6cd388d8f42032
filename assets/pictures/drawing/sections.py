"""Icons of the menu and of the game's sections: a dark outline, light from above, two
strong colours each, and one thing that one recognises at 40 units."""
from .canvas import *
from .motifs import *


SHIRT = ('M34 8C40 15 56 15 62 8L78 14C84 17 88 24 92 38L76 45L73 36V84Q73 89 68 89H28Q23 89 23 84V36L20 45L4 38'
         'C8 24 12 17 18 14Z')


def home(p):
    p.solid(box(66, 14, 13, 26, 2), darker(RED, 0.25))
    p.solid(polygon((17, 42), (79, 42), (79, 89), (17, 89), soft=5), '#F3F8F6')
    p.solid(polygon((48, 5), (94, 45), (86, 54), (48, 25), (10, 54), (2, 45), soft=4), ORANGE)
    p.solid(box(38, 57, 20, 32, 4), BLUE, outline=3)
    p.fill(circle(53, 74, 2.4), GOLD)


def next_match(p):
    p.solid(box(6, 14, 74, 70, 9), '#F3F8F6')
    p.fill('M6 35V23Q6 14 15 14H71Q80 14 80 23V35Z', p.fade(lighter(RED, 0.15), darker(RED, 0.1)))
    p.rod('M25 8V21M61 8V21', SILVER, 7)
    p.fill(box(15, 44, 14, 12, 3) + box(36, 44, 14, 12, 3) + box(15, 64, 14, 12, 3), '#9DBBC0')
    p.ball(64, 64, 25)


def squad(p):
    p.solid(SHIRT, GREEN)
    p.fill('M34 8C40 15 56 15 62 8L65 9C59 21 37 21 31 9Z', WHITE)
    p.fill('M6.5 32L21 38L20 45L4 38ZM89.5 32L75 38L76 45L92 38Z', WHITE)
    p.fill('M28 22L23 36V84Q23 89 28 89H34V22Z', INK, 0.12)
    number_ten = 'M37 45L43 40V69M55 40H57Q63 40 63 47V62Q63 69 57 69H56Q50 69 50 62V47Q50 40 56 40Z'
    p.stroke(number_ten, darker(GREEN, 0.5), 7.5, transform='translate(0 2)')
    p.stroke(number_ten, WHITE, 7.5)


def tactics(p):
    tactics_board(p)


def training(p):
    with p.inset(-2, -4, 0.94):
        cone(p)
    p.ball(73, 70, 20)


def transfer(p):
    p.solid(polygon((93, 32), (62, 5), (62, 20), (12, 20), (12, 43), (62, 43), (62, 58), soft=5), GREEN)
    p.solid(polygon((3, 65), (34, 38), (34, 53), (84, 53), (84, 76), (34, 76), (34, 91), soft=5), ORANGE)


def youth(p):
    person(p, 41, 0.94, GREEN)
    p.solid('M17 31C16 9 30 3 41 3S66 9 65 31C50 26 32 26 17 31Z', BLUE)
    p.solid('M15 32C32 22 54 23 78 35C80 41 72 42 64 39C50 33 34 32 18 38C13 38 13 34 15 32Z', darker(BLUE, 0.2), outline=3, rim=1)
    with p.inset(50, 46, 0.5):
        golden_star(p)


def club(p):
    shield(p, BLUE, GOLD)
    with p.inset(23, 24, 0.52):
        golden_star(p, '#FFFFFF')


def tournaments(p):
    trophy(p)


def fans(p):
    person(p, 48, 0.8, RED, '#B97B52')
    p.rod('M17 68C10 50 11 32 14 18M79 68C86 50 85 32 82 18', '#B97B52', 12)
    scarf = 'M5 4Q48 17 91 4V23Q48 36 5 23Z'
    p.solid(scarf, RED)
    for x, sag in ((19, 3.6), (41, 6.6), (63, 6)):
        p.fill(f'M{x} {4 + sag * .87:.1f}L{x + 12} {5 + sag * .87:.1f}V{24 + sag * .87:.1f}L{x} {23 + sag * .87:.1f}Z', WHITE)
    p.stroke('M5 6V27M91 6V27', WHITE, 4)


def settings(p):
    teeth = ''
    for i in range(8):
        a, b = around(48, 48, 45, i * 45 - 10), around(48, 48, 45, i * 45 + 10)
        c, d = around(48, 48, 33, i * 45 + 16), around(48, 48, 33, i * 45 + 29)
        teeth += ('L' if teeth else 'M') + 'L'.join(points(x) for x in (a, b, c, d))
    p.solid(teeth + 'Z', SILVER)
    p.fill(circle(48, 48, 24), darker(SILVER, 0.35))
    p.fill(circle(48, 49.5, 23), p.fade(lighter(BLUE, 0.2), darker(BLUE, 0.25)))
    p.solid(circle(48, 48, 10), SILVER, outline=3)


def help_(p):
    p.solid('M22 8H74Q90 8 90 24V54Q90 70 74 70H50L28 90V70H22Q6 70 6 54V24Q6 8 22 8Z', BLUE)
    mark = 'M36 30C37 17 60 17 60 31C60 40 48 39 48 48'
    for colour, drop in ((darker(BLUE, 0.55), 2), (WHITE, 0)):
        p.stroke(mark, colour, 9, transform=f'translate(0 {drop})')
        p.fill(circle(48, 60 + drop, 5), colour)


def friends(p):
    person(p, 67, 0.78, ORANGE, '#9C6644')
    person(p, 33, 0.86, BLUE)


def stadium(p):
    for x in (15, 81):
        p.rod(f'M{x} 40V14', SILVER, 5)
        p.solid(box(x - 12, 5, 24, 13, 3), '#FFF4BD', outline=3.4, rim=0)
        p.fill(''.join(circle(x + dx, 11.5, 2.4) for dx in (-6, 0, 6)), GOLD)
    p.solid('M3 48C3 22 93 22 93 48V66C93 94 3 94 3 66Z', BLUE)
    p.stroke('M19 70V81M33 75V87M48 76V89M63 75V87M77 70V81', WHITE, 4.5, 0.55)
    p.fill(ellipse(48, 48, 40, 18), INK)
    p.fill(ellipse(48, 49, 37, 15.5), '#2B5F92')
    p.fill(ellipse(48, 51, 28, 10.5), p.fade(lighter(GREEN, 0.25), darker(GREEN, 0.15)))
    p.stroke('M48 41V61', WHITE, 2, 0.9)
    p.stroke(ellipse(48, 51, 7, 3.4), WHITE, 2, 0.9)


def staff(p):
    person(p, 42, 0.96, '#1F5C8A', suit=True)
    with p.inset(46, 46, 0.52):
        whistle(p)


def finances(p):
    with p.inset(0, -8, 0.9):
        cash(p)
    with p.inset(46, 44, 0.52):
        cash_coin(p)


def sponsors(p):
    contract(p)


def shop(p):
    p.rod('M32 36V24A16 16 0 0 1 64 24V36', SILVER, 7)
    p.solid(polygon((12, 30), (84, 30), (91, 90), (5, 90), soft=7), ORANGE)
    p.fill(polygon((14, 33), (26, 33), (20, 88), (8, 88), soft=4), WHITE, 0.25)
    with p.inset(25, 36, 0.48):
        credit_coin(p)


def ranking(p):
    p.solid(box(4, 56, 31, 33, 4), SILVER)
    p.solid(box(61, 64, 31, 25, 4), BRONZE)
    p.solid(box(31, 40, 34, 49, 4), GOLD)
    p.stroke('M43 58L49 53V74', darker(GOLD, 0.62), 7)
    with p.inset(29, 0, 0.4):
        golden_star(p, RED)


def achievements(p):
    for side in (-1, 1):
        p.solid(polygon((48 + side * 4, 52), (48 + side * 29, 88), (48 + side * 15, 85), (48 + side * 8, 94), soft=2), RED if side < 0 else BLUE)
    p.solid(star(48, 38, 37, 32, 12, soft=3), GOLD)
    p.fill(circle(48, 38, 26), darker(GOLD, 0.3))
    p.fill(circle(48, 39.5, 25), p.fade(lighter(GOLD, 0.15), lighter(GOLD, 0.45)))
    p.fill(star(48, 41.5, 18, 8.5, soft=2), darker(GOLD, 0.35))
    p.fill(star(48, 39.5, 18, 8.5, soft=2), WHITE)


def world_tour(p):
    globe(p)
    with p.inset(46, 44, 0.54):
        p.solid('M48 92C28 66 18 52 18 36A30 30 0 1 1 78 36C78 52 68 66 48 92Z', RED)
        p.fill(circle(48, 36, 12), WHITE)


def offers(p):
    with p.group(transform='rotate(-14 48 48)'):
        p.solid(polygon((4, 48), (30, 18), (92, 18), (92, 78), (30, 78), soft=7), GREEN)
        p.fill(circle(27, 48, 7.5), INK)
        sign = 'M74 38C72 30 50 29 50 40C50 51 75 45 75 57C75 68 51 67 48 58M62 25V71'
        p.stroke(sign, darker(GREEN, 0.6), 7, transform='translate(0 2)')
        p.stroke(sign, WHITE, 7)


def news(p):
    newspaper(p)


SECTIONS = {
    'home': home, 'nextMatch': next_match, 'squad': squad, 'tactics': tactics, 'training': training,
    'transfer': transfer, 'youth': youth, 'club': club, 'tournaments': tournaments, 'fans': fans,
    'settings': settings, 'help': help_, 'inbox': envelope, 'friends': friends, 'stadium': stadium,
    'staff': staff, 'finances': finances, 'sponsors': sponsors, 'shop': shop, 'ranking': ranking,
    'achievements': achievements, 'worldTour': world_tour, 'offers': offers, 'news': news,
}

def all_sections():
    for name, draw in SECTIONS.items():
        p = Picture()
        with p.group(transform='translate(4.8 4.8) scale(.9)'):
            draw(p)
        p.save(f'icons/{name}.svg')
