"""The small pictures that stand in lines of text, by their number."""
from .canvas import *
from .motifs import *


def dots(p):
    for x in (16, 48, 80):
        p.solid(circle(x, 48, 12), WHITE)


SPRITES = (  # cash has two numbers, and one look
    dots, plus, golden_star, cash, cash, credit_coin,
    closed, dumbbell, training_points, back_arrow, lambda p: person(p, colour='#1F4E5F', suit=True), magnifier,
    credit_coin, experience, clock, trophy, linked_people, envelope,
    goal_ball, lambda p: card(p, GOLD), lambda p: card(p, RED), music, sound_on, sound_off,
    tactics_board, add_friend, swords, bubble, calendar, whistle,
    newspaper, right_arrow, league_badge, tick, cross, up_arrow)


def all_sprites():
    for number_in_text, draw in enumerate(SPRITES):
        p = Picture()
        draw(p)
        p.save(f'text/{number_in_text:02}.svg')
