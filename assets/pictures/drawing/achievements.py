"""One picture for each achievement, and the plates with rings that they lie on."""
from .canvas import *
from .motifs import *
from .rewards import rays


def bolt_ball(p):
    p.ball(42, 54, 36)
    p.solid(polygon((66, 4), (40, 48), (58, 48), (48, 90), (88, 36), (68, 36), (82, 4), soft=2.5), GOLD)


def heart(p, colour=RED):
    p.solid('M48 88C20 68 6 52 6 33C6 8 38 2 48 24C58 2 90 8 90 33C90 52 76 68 48 88Z', colour)
    p.fill('M17 34C17 22 26 17 33 19C26 24 23 32 24 42C19 42 17 39 17 34Z', WHITE, 0.55)


def devotion(p):
    with p.inset(2, 2, 0.86):
        calendar(p)
    with p.inset(42, 42, 0.54):
        heart(p)


def stadium(p):
    p.solid('M5 42C5 16 91 16 91 42V64C91 90 5 90 5 64Z', '#3A8FA0')
    p.stroke('M20 62V76M34 67V81M48 69V83M62 67V81M76 62V76', INK, 4, 0.35)
    p.fill(ellipse(48, 42, 37, 17), INK)
    p.fill(ellipse(48, 44, 34, 14), '#2A6672')
    p.fill(ellipse(48, 46, 25, 9), p.fade(lighter(GREEN, 0.2), darker(GREEN, 0.2)))
    p.stroke('M48 37V55', WHITE, 2, 0.8)
    for x in (14, 82):
        p.rod(f'M{x} 26V10', SILVER, 4)
        p.solid(box(x - 8, 4, 16, 9, 2), '#FFF7CF', outline=3, rim=0)


def entrepreneur(p):
    stadium(p)
    with p.inset(52, 46, 0.46):
        up_arrow(p)


def gift(p):
    p.solid(box(11, 42, 74, 46, 5), RED)
    p.solid(box(5, 28, 86, 18, 5), lighter(RED, 0.08))
    p.fill(box(40, 29, 16, 58), p.fade(lighter(GOLD, 0.4), GOLD))
    p.rod('M48 27C28 28 18 20 24 12C32 4 44 14 48 27C52 14 64 4 72 12C78 20 68 28 48 27Z', GOLD, 7)


def promotion(p):
    with p.inset(2, 2, 0.82):
        league_badge(p)
    with p.inset(44, 38, 0.56):
        up_arrow(p)


def world_beater(p):
    globe(p, 48, 58, 34)
    with p.inset(22, 0, 0.54):
        crown(p)


def screen(p):
    p.solid(box(5, 14, 86, 60, 9), '#33444C')
    p.fill(box(13, 22, 70, 44, 4), p.fade('#2FA4F2', '#1B4F9C'))
    p.solid(polygon((38, 28), (64, 44), (38, 60), soft=3), WHITE, outline=3)
    p.rod('M32 85H64', '#52666F', 6)


def tent(p):
    p.solid(polygon((48, 10), (92, 84), (4, 84), soft=5), '#3E9B52')
    p.fill(polygon((48, 14), (88, 82), (48, 82)), INK, 0.18)
    p.solid(polygon((48, 38), (66, 84), (30, 84), soft=2), '#123A3F', outline=2.5, rim=0)
    p.solid(polygon((48, 38), (30, 84), (18, 84), soft=2), lighter(GREEN, 0.3), outline=2.5, rim=0)
    p.rod('M48 12V5', SILVER, 4)


def extra_hours(p):
    with p.inset(0, 0, 0.84):
        clock(p)
    with p.inset(36, 36, 0.62):
        dumbbell(p, ORANGE)


def youngster(p):
    person(p, 42, 0.92, GREEN)
    p.solid('M20 34C18 10 32 4 42 4S66 10 64 34C50 28 34 28 20 34Z', BLUE)
    p.solid('M18 34C34 24 54 24 76 36C78 42 70 42 64 40C50 34 34 34 20 39C16 39 16 36 18 34Z', darker(BLUE, 0.2), outline=3, rim=1)
    with p.inset(52, 46, 0.46):
        golden_star(p)


def money_bag(p):
    p.solid('M34 26C14 40 6 58 8 72C10 86 22 90 48 90S86 86 88 72C90 58 82 40 62 26Z', '#C98A3C')
    p.solid(polygon((30, 6), (42, 11), (48, 6), (54, 11), (66, 6), (60, 26), (36, 26), soft=3), '#C98A3C')
    p.rod('M32 28H64', RED, 6)
    with p.inset(26, 36, 0.46):
        cash_coin(p)


def padlock(p, colour=GOLD):
    p.rod('M28 46V32A20 20 0 0 1 68 32V46', SILVER, 10)
    p.solid(box(13, 42, 70, 48, 9), colour)
    p.fill(circle(48, 61, 7.5) + 'M44 64H52L55 80H41Z', INK)


def safe(p):
    shield(p, BLUE, SILVER)
    with p.inset(25, 22, 0.48):
        padlock(p)


def fair_play(p):
    with p.inset(0, 0, 0.88):
        two_cards(p)
    with p.inset(42, 42, 0.54):
        tick(p)


def passing(p):
    corners = [around(48, 52, 35, a) for a in (0, 120, 240)]
    for i, start in enumerate(corners):
        end = corners[(i + 1) % 3]
        p.rod(line(towards(start, end, 20), towards(end, start, 22)), GOLD, 6)
    for (x, y), colour in zip(corners, (GREEN, BLUE, RED)):
        p.solid(circle(x, y, 13), colour)
    p.ball(48, 52, 13, outline=3)


def top_hat(p):
    p.solid('M20 12Q48 4 76 12L70 62H26Z', '#2A3550')
    p.fill('M25 44L26.5 60H69.5L71 44Q48 52 25 44Z', RED)
    p.solid('M4 58C20 68 76 68 92 58C96 76 70 80 48 80S0 76 4 58Z', '#2A3550')
    for x, y in ((22, 78), (48, 82), (74, 78)):
        p.ball(x, y - 2, 12, outline=3)


def wand(p):
    p.ball(34, 62, 28)
    p.rod('M52 46L78 20', '#33285C', 9)
    p.rod('M74 24L80 18', WHITE, 9)
    for x, y, size in ((66, 66, 13), (84, 48, 9), (50, 14, 11), (88, 8, 7)):
        p.solid(star(x, y, size, size * 0.42, 4, soft=1), GOLD, outline=3, rim=1)


def stopwatch(p):
    p.solid(box(39, 2, 18, 14, 3), SILVER)
    p.rod('M76 20L82 14', SILVER, 8)
    p.solid(circle(48, 54, 37), RED)
    p.fill(circle(48, 54, 28), p.fade('#FFFFFF', '#D5E6EA'))
    p.fill(f'M48 54V26A28 28 0 0 0 {points(around(48, 54, 28, -80))}Z', RED, 0.55)
    p.stroke('M48 54L35 38', GROUND, 6)
    p.fill(circle(48, 54, 5), GROUND)


def ice(p):
    p.ball(48, 48, 42, light='#E4F9FF', dark='#3F9BD0')
    crystal = ''.join(line((48, 48), around(48, 48, 31, a)) + line(around(48, 48, 20, a), around(48, 48, 30, a + 24))
                      + line(around(48, 48, 20, a), around(48, 48, 30, a - 24)) for a in range(0, 360, 60))
    p.stroke(crystal, '#1B5F96', 10)
    p.stroke(crystal, WHITE, 5)


def sling(p):
    p.stroke('M20 16C30 40 66 40 76 16', INK, 12)
    p.stroke('M20 16C30 40 66 40 76 16', '#E9D2A8', 5)
    p.rod('M20 14C20 44 34 52 48 54C62 52 76 44 76 14M48 54V86', '#A9683A', 12)
    p.ball(48, 31, 14, outline=3)


def boomerang(p):
    p.stroke(arc(48, 48, 40, 100, 170), WHITE, 5, 0.8)
    p.stroke(arc(48, 48, 30, 105, 165), WHITE, 4, 0.5)
    p.solid('M10 86C2 80 6 30 22 12C34 0 76 4 88 12C94 20 88 28 80 28C60 26 44 26 38 36C30 48 30 66 26 82C22 90 14 90 10 86Z', ORANGE)
    p.fill('M8 66L29 66L31 54L9 53ZM62 8L61 26L72 27L75 9Z', WHITE, 0.85)


def cool_ball(p):
    p.ball(48, 48, 42)
    p.solid('M6 34H90V42L84 44C82 60 56 62 52 44H44C40 62 14 60 12 44L6 42Z', '#20303A')
    p.stroke('M20 42L28 52M62 42L70 52', WHITE, 4, 0.7)
    p.stroke('M34 69Q50 78 64 66', INK, 9)
    p.stroke('M34 69Q50 78 64 66', RED, 4)


def glove(p):
    for x, top in ((20, 22), (35, 10), (50, 8), (65, 16)):
        p.solid(box(x, top, 15, 46, 7), GREEN)
    p.solid(capsule(24, 62, 10, 44, 18, 14), GREEN)
    p.solid(box(20, 40, 60, 34, 10), GREEN, rim=0)
    p.fill(box(30, 44, 40, 22, 7), WHITE, 0.85)
    p.solid(box(24, 70, 52, 20, 5), GROUND_LIGHT)
    p.fill(box(30, 77, 40, 6, 3), ORANGE)


def knockout(p):
    with p.inset(8, 16, 0.84):
        trophy(p, SILVER)
    with p.inset(27, -2, 0.42):
        crown(p)


def big_ears(p):
    p.rod('M34 22C-4 -2 0 62 36 58', SILVER, 8)
    p.rod('M62 22C100 -2 96 62 60 58', darker(SILVER, 0.1), 8)
    p.solid('M30 8H66C66 20 62 24 62 34C72 48 62 66 52 70H44C34 66 24 48 34 34C34 24 30 20 30 8Z', SILVER)
    p.fill('M37 14H43C42 28 38 36 37 50C30 40 40 30 37 14Z', WHITE, 0.8)
    p.solid('M42 68H54L60 82H36Z', darker(SILVER, 0.15))
    p.solid(box(26, 80, 44, 11, 3), '#12484F')


def rosette(p):
    for side in (-1, 1):
        p.solid(polygon((48, 50), (48 + side * 30, 88), (48 + side * 12, 86), (48, 92), soft=2), PURPLE)
    p.solid(star(48, 40, 37, 32, 12, soft=3), GOLD)
    p.fill(circle(48, 40, 25), darker(GOLD, 0.35))
    p.fill(star(48, 41, 20, 9, soft=2), WHITE)


def boot(p, colour=GOLD):
    p.solid('M8 18C18 24 26 22 34 14L52 34C62 44 88 46 91 62C92 72 88 74 80 74H16C6 74 4 40 8 18Z', colour)
    p.fill('M8 66H90C90 72 87 74 80 74H16C11 74 9 71 8 66Z', darker(colour, 0.5))
    p.stroke('M42 30L34 38M50 38L42 46M59 43L52 52', WHITE, 5)
    p.stroke('M14 32C20 46 18 54 30 60', WHITE, 4, 0.6)
    for x in (18, 34, 62, 78):
        p.solid(polygon((x - 6, 75), (x + 6, 75), (x + 4, 86), (x - 4, 86), soft=2), SILVER, outline=3, rim=0)


def framed_shirt(p):
    p.solid(box(6, 6, 84, 84, 6), '#A9713F')
    p.fill(box(15, 15, 66, 66, 2), p.fade('#F4FBF9', '#C9DCDB'))
    p.solid(polygon((38, 22), (58, 22), (77, 33), (70, 46), (64, 43), (64, 75), (32, 75), (32, 43), (26, 46), (19, 33), soft=2), GREEN, outline=3)
    p.fill(star(48, 52, 12, 5.5, soft=1), WHITE)


def podium(p):
    p.solid(box(5, 62, 30, 28, 3), SILVER)
    p.solid(box(61, 68, 30, 22, 3), BRONZE)
    p.solid(box(31, 46, 34, 44, 3), GOLD)
    p.stroke('M42 62L49 57V80', darker(GOLD, 0.65), 6)
    with p.inset(26, 0, 0.46):
        golden_star(p)


def fire_ball(p):
    p.solid('M92 4C90 30 94 40 84 62C76 84 54 92 36 90C12 86 2 62 10 44C16 32 28 28 40 26C38 18 44 10 52 6C50 14 54 18 60 18C68 18 80 14 92 4Z', RED)
    p.fill('M82 18C80 36 82 46 74 62C66 80 50 84 36 82C18 78 12 60 18 48C26 36 44 40 56 30C66 26 74 24 82 18Z', p.fade(GOLD, ORANGE))
    p.ball(40, 58, 24, outline=3)


def chained(p):
    padlock(p, SILVER)
    for turn in (-32, 32):
        with p.group(transform=f'rotate({turn} 48 66)'):
            for x in (4, 26, 48, 70):
                p.rod(box(x, 61, 18, 10, 5), ORANGE, 4)
    p.solid(circle(48, 66, 13), GOLD)
    p.fill(circle(48, 64, 4) + 'M46 65H50L52 73H44Z', INK)


def comet(p):
    for i, (colour, width) in enumerate(((BLUE, 13), (GREEN, 13), (GOLD, 13))):
        p.rod(f'M{8 + i * 13} {60 + i * 13}Q{34 + i * 6} {52 + i * 6} {56 + i * 2} {36 + i * 2}', colour, width)
    with p.inset(26, 0, 0.7, 12):
        golden_star(p)


def treble(p):
    for x, y, size, colour in ((-3, 10, 0.56, SILVER), (45, 10, 0.56, BRONZE), (16, 22, 0.7, GOLD)):
        with p.inset(x, y, size):
            trophy(p, colour)


def castle(p):
    stone = '#8FA7B2'
    for x in (6, 66):
        p.solid(f'M{x} 26H{x + 7}V34H{x + 9}V26H{x + 15}V34H{x + 17}V26H{x + 24}V88H{x}Z', stone)
    p.solid('M24 46H34V54H42V46H54V54H62V46H72V88H24Z', lighter(stone, 0.15))
    p.fill('M38 88V72A10 10 0 0 1 58 72V88Z', '#1A3138')
    p.fill(box(15, 46, 6, 14, 3) + box(75, 46, 6, 14, 3), '#1A3138')
    for x, colour in ((18, RED), (78, RED)):
        p.rod(f'M{x} 24V6', SILVER, 3)
        p.solid(polygon((x, 4), (x + (16 if x < 48 else -16), 10), (x, 16)), colour, outline=2.5, rim=0)


def jewels(p):
    rays(p, GOLD)
    with p.inset(10, 12, 0.8):
        crown(p)


def alien(p):
    rays(p, GREEN)
    alien_face(p)


def plane(p):
    globe(p, 46, 50, 38)
    with p.inset(20, -4, 0.82, 42):
        p.solid('M48 4C56 8 56 26 56 34L90 56V66L56 56L54 76L64 84V90L48 86L32 90V84L42 76L40 56L6 66V56L40 34C40 26 40 8 48 4Z', WHITE)
        p.fill('M44 18Q48 14 52 18V23H44Z', BLUE)


def ladder(p):
    p.rod('M28 90L36 6M68 90L60 6', ORANGE, 8)
    p.rod('M35 22H61M33 40H63M32 58H65M30 76H66', GOLD, 7)


def suitcase(p):
    p.rod('M34 24V14Q34 8 40 8H56Q62 8 62 14V24', '#4A5B63', 7)
    p.solid(box(6, 22, 84, 66, 10), '#B0643A')
    p.fill(box(18, 23, 9, 64) + box(69, 23, 9, 64), darker('#B0643A', 0.45))
    p.ball(40, 46, 11, outline=2.5)
    p.solid(star(58, 68, 11, 5, soft=1), GOLD, outline=2.5, rim=0)
    p.solid(box(50, 36, 17, 12, 2), BLUE, outline=2.5, rim=0)
    p.solid(polygon((34, 64), (46, 78), (32, 80)), GREEN, outline=2.5, rim=0)


ACHIEVEMENTS = (
    goal_ball, bolt_ball, devotion, entrepreneur, gift, promotion, world_beater, screen, linked_people, cone,
    tent, extra_hours, youngster, contract, money_bag, tactics_board, safe, trophy, fair_play, passing,
    top_hat, wand, stopwatch, ice, sling, boomerang, cool_ball, glove, knockout, big_ears,
    rosette, boot, framed_shirt, podium, fire_ball, chained, comet, treble, castle, jewels,
    alien, plane, ladder, suitcase)


# Plates: a level is a ring of bronze, silver or gold. Of the other levels of
# an achievement only the edges show: won ones on the left, open ones on the right.

OPEN = '#3D5F66'
LEVELS = (BRONZE, SILVER, GOLD)


def plate(p, x, y, radius, colour, front=True):
    p.solid(circle(x, y, radius), colour)
    p.fill(circle(x, y, radius * 0.82), darker(colour, 0.45))
    if front:
        p.fill(circle(x, y + 1.5, radius * 0.8), p.fade('#2F8A8C', '#12525A'))
        p.fill(circle(x, y, radius * 0.78), p.glow(('#BFFFEF', 0.35), ('#BFFFEF', 0), centre=(x, y - radius * 0.3, radius * 0.85)))
        p.fill(''.join(circle(*around(x, y, radius * 0.9, a), 2.6) for a in range(0, 360, 45)), darker(colour, 0.5))


def plates(name, width, height, centre, reached):
    p = Picture(width, height, outline=5)
    p.rim = 3
    front = max(reached - 1, 0)
    y = height / 2
    for level in (0, 2, 1) if front == 1 else (2, 1) if front == 0 else (0, 1):
        if level != front:
            away = level - front
            colour = LEVELS[level] if level < reached else OPEN
            plate(p, centre + away * 20, y, 74 - abs(away) * 7, colour, front=False)
    plate(p, centre, y, 74, LEVELS[front] if reached else STEEL)
    p.save(f'achievements/{name}.svg')


def all_achievements():
    for place, draw in enumerate(ACHIEVEMENTS):
        p = Picture()
        draw(p)
        p.save(f'achievements/{place:02}.svg')
    # Sizes and centres are those of the rows in which the client shows them.
    for name, *shape in (('border1', 204, 167, 85, 0), ('border2', 204, 167, 85, 1),
                         ('border3', 194, 167, 101, 2), ('border4', 213, 168, 130, 3)):
        plates(name, *shape)
    for place, colour in enumerate(LEVELS, 1):
        p = Picture(167, outline=5)
        p.rim = 3
        plate(p, 83.5, 83.5, 76, colour)
        p.save(f'achievements/borderSolo{place}.svg')
