"""Where the team trains away from home: by the sea, in the mountains, in the big city. The players are put in later."""
import random

from .canvas import *

WIDTH, HEIGHT = 720, 470
GRASS = '#2E9B4F'


def palm(p, x, foot, height, lean):
    top = (x + lean, foot - height)
    p.stroke(f'M{x} {foot}Q{x + lean * 0.1} {foot - height * 0.6} {top[0]} {top[1]}', '#6B3E1E', 20)
    p.stroke(f'M{x - 3} {foot}Q{x - 3 + lean * 0.1} {foot - height * 0.6} {top[0] - 3} {top[1]}', '#9A5B32', 10)
    for degrees, length in ((-170, 110), (-140, 100), (-95, 80), (-45, 100), (-12, 115), (20, 95), (160, 95)):
        tip = around(*top, length, degrees)
        bend = around(*top, length * 0.6, degrees - 24 if abs(degrees) < 90 else degrees + 24)
        low = around(*top, length * 0.4, degrees + 14 if abs(degrees) < 90 else degrees - 14)
        p.fill(f'M{top[0]} {top[1]}Q{bend[0]} {bend[1]} {tip[0]} {tip[1]}Q{low[0]} {low[1]} {top[0]} {top[1]}Z',
               p.fade('#3FB55A', '#1C7A41'))


def sea():
    p = Picture(WIDTH, HEIGHT, outline=0)
    p.fill(box(0, 0, WIDTH, 250), p.fade('#1E86D0', '#8FDCF2'))
    p.fill(circle(560, 76, 120), p.glow(('#FFF6C8', 0.9), ('#FFF6C8', 0)))
    p.fill(circle(560, 76, 38), '#FFF3B0')
    p.fill('M0 226Q60 168 150 186Q230 200 280 226Z', '#2C8F6B')
    p.fill(box(0, 220, WIDTH, 90), p.fade('#1464A8', '#2FA9C8'))
    for x, y, width in ((60, 242, 90), (300, 256, 130), (520, 238, 80), (180, 282, 110), (600, 278, 70)):
        p.fill(box(x, y, width, 4, 2), WHITE, 0.35)
    p.fill('M0 300Q180 288 360 300T720 298V470H0Z', WHITE, 0.7)
    p.fill('M0 308Q180 296 360 308T720 306V470H0Z', p.fade('#F6DFA6', '#D9AC62'))
    palm(p, 130, 400, 250, 30)
    palm(p, 600, 410, 270, -30)
    p.save('training/camp1.svg')


def mountains():
    p = Picture(WIDTH, HEIGHT, outline=0)
    p.fill(box(0, 0, WIDTH, 300), p.fade('#3E7FC4', '#CFE6F2'))
    for peak, foot, height, tone in ((110, 170, 130, '#6C8FA8'), (610, 150, 170, '#6C8FA8'), (400, 230, 235, '#57788F')):
        top = 290 - height
        p.fill(polygon((peak - foot, 300), (peak, top), (peak + foot, 300)), tone)
        p.fill(polygon((peak, top), (peak + foot, 300), (peak + foot * 0.2, 300)), darker(tone, 0.25))
        cap = [(peak, top), (peak + foot * 0.3, top + height * 0.3), (peak + foot * 0.12, top + height * 0.24),
               (peak, top + height * 0.36), (peak - foot * 0.14, top + height * 0.25), (peak - foot * 0.3, top + height * 0.3)]
        p.fill(polygon(*cap), WHITE)
    for i in range(38):
        x, size = i * 20 - 10, 40 + i * 37 % 17
        p.fill(polygon((x - 15, 306), (x, 306 - size), (x + 15, 306)), '#1F5A48' if i % 2 else '#174638')
    meadow(p)
    p.save('training/camp2.svg')


def meadow(p, bright='#3FA85A', dark='#257A43'):
    p.fill(box(0, 298, WIDTH, 172), p.fade(bright, dark))
    for i in range(0, 8, 2):
        top, low = 298 + 172 * (i / 8) ** 1.5, 298 + 172 * ((i + 1) / 8) ** 1.5
        p.fill(box(0, top, WIDTH, low - top), WHITE, 0.07)


def city():
    dice = random.Random(3)
    p = Picture(WIDTH, HEIGHT, outline=0)
    p.fill(box(0, 0, WIDTH, 310), p.fade('#150E3A', '#4B1F63', '#C7506A'))
    for _ in range(40):
        p.fill(circle(dice.uniform(0, WIDTH), dice.uniform(0, 150), dice.uniform(0.8, 2)), WHITE, 0.7)
    x = -10
    while x < WIDTH:
        width, height = dice.randint(44, 76), dice.randint(70, 190)
        p.fill(box(x, 306 - height, width, height), p.fade('#1F1746', '#2C1B50'))
        for row in range(int(height / 22)):
            for column in range(int(width / 16)):
                if dice.random() < 0.5:
                    p.fill(box(x + 6 + column * 16, 314 - height + row * 22, 7, 11, 1), '#FFD36B', 0.85)
        x += width + dice.randint(2, 8)
    for x in (140, 580):
        p.fill(circle(x, 76, 110), p.glow(('#DCEBFF', 0.55), ('#DCEBFF', 0)))
        p.fill(box(x - 5, 90, 10, 230), '#0D0B24')
        for column in range(3):
            for row in range(2):
                p.fill(circle(x - 20 + 20 * column, 66 + 20 * row, 9), '#F4FAFF')
    meadow(p, '#2B8A62', '#155A45')
    p.save('training/camp3.svg')


def all_camps():
    sea()
    mountains()
    city()
