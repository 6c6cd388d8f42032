"""The backgrounds: one stadium seen from several places, and the training ground."""
import math
import random
import subprocess
import tempfile
from pathlib import Path

from .canvas import *
from .motifs import trophy

WIDTH, HEIGHT = 2340, 1080
NIGHT = '#021115'


class Scene(Picture):
    """A wide picture that may blur, rendered to a JPEG."""

    def __init__(self, horizon=560, eye=1.7, focus=1170, seed=1):
        super().__init__(WIDTH, HEIGHT)
        self.horizon, self.eye, self.focus = horizon, eye, focus
        self.dice = random.Random(seed)

    def blur(self, amount):
        return self.define('<filter x="-50%" y="-50%" width="200%" height="200%">'
                           f'<feGaussianBlur stdDeviation="{amount}"/></filter>')

    def at(self, x, y, z):
        """Where a point of the world (metres right, up, ahead) lies in the picture."""
        z = max(z, 0.5)
        return WIDTH / 2 + self.focus * x / z, self.horizon - self.focus * (y - self.eye) / z

    def sky(self, top=NIGHT, bottom='#0C4248'):
        self.fill(box(0, 0, WIDTH, HEIGHT), self.fade(top, bottom))

    def light(self, x, y, rx, ry, colour, opacity):
        self.fill(ellipse(x, y, rx, ry), self.glow((colour, opacity), (colour, opacity * 0.35, 0.45), (colour, 0)))

    def vignette(self, strength=0.75, middle=0.0):
        """Darkens the corners, and the middle too where panels need it calm."""
        if middle:
            self.light(WIDTH / 2, HEIGHT / 2, 1000, 520, NIGHT, middle)
        self.fill(box(0, 0, WIDTH, HEIGHT),
                  self.glow((NIGHT, 0), (NIGHT, 0, 0.45), (NIGHT, strength, 1), centre=(WIDTH / 2, HEIGHT / 2, 1340)))

    def save(self, name, blur=0, quality=86, lines=720):
        target = FOLDER / 'backgrounds' / f'{name}.jpg'
        target.parent.mkdir(exist_ok=True)
        rendered = subprocess.run(['rsvg-convert', '--unlimited', '-w', str(WIDTH)], input=self.markup().encode(),
                                  capture_output=True, check=True).stdout
        # The device enlarges it: 720 lines look as well, and a phone reads them in half the time. The more it is blurred,
        # or hidden by others, the fewer it needs.
        fewer = ['-blur', f'0x{blur}', '-resize', f'{150 // blur}%'] if blur else ['-resize', f'x{lines}']
        # A little grain keeps the dark gradients free of bands.
        subprocess.run(['convert', 'png:-', '-background', NIGHT, '-flatten', *fewer, '-seed', '7', '-attenuate', '0.12', '+noise',
                        'Gaussian', '-sampling-factor', '4:2:0', '-strip', '-quality', str(quality), str(target)], input=rendered, check=True)


# The stadium

FAR_GOAL = 62
CENTRE = FAR_GOAL - 52.5


def bowl(row, angle):
    """A place on the ground plan of the stands, `row` metres behind the boards."""
    c, s = math.cos(angle), math.sin(angle)
    reach = (abs(c) ** 3.2 + abs(s) ** 3.2) ** (-1 / 3.2)
    return (42 + row) * c * reach, CENTRE + (60 + row) * s * reach


def rim(scene, row, height, steps=160):
    """The visible part of a ring around the stadium, from left to right."""
    corners = []
    for i in range(steps + 1):
        x, z = bowl(row, math.pi * (1.12 - 1.24 * i / steps))
        if z > 4:
            corners.append(scene.at(x, height, z))
    return corners


def band(scene, low, high):
    """The area between two rings, each (row, height)."""
    return polygon(*rim(scene, *low), *reversed(rim(scene, *high)))


TIERS = ((0, 1.6, 20, 10.5), (22, 14, 42, 30))     # row and height of the front and of the back


def crowd(scene, brightness=1.0, sparks=0.004):
    tones = [mix(NIGHT, tone, 0.75 * brightness) for tone in
             ('#1E6A70', '#2C8A86', '#174F5A', '#3E9C8C', '#0F3F48', '#5BB08A', '#88C6BE', '#B07A3A')]
    heads = {tone: '' for tone in tones}
    flashes = ''
    for front_row, front, back_row, back in TIERS:
        rows = 24
        for r in range(rows):
            share = (r + 0.5) / rows
            row, height = front_row + share * (back_row - front_row), front + share * (back - front)
            count = int(640 + row * 8)
            for i in range(count):
                angle = math.pi * (1.1 - 1.2 * (i + scene.dice.random() * 0.7) / count)
                x, z = bowl(row, angle)
                if z < 8 or scene.dice.random() < 0.12 or i % 46 < 2:
                    continue
                px, py = scene.at(x, height + 0.9, z)
                if not -20 < px < WIDTH + 20:
                    continue
                size = scene.focus * 0.36 / z
                tone = scene.dice.choices(tones, (9, 7, 9, 4, 9, 2, 1.2, 0.6))[0]
                heads[tone] += (f'M{px:.1f} {py:.1f}q{size / 2:.1f} {-size:.1f} {size:.1f} 0'
                                f'l{size * 0.35:.1f} {size * 1.5:.1f}h{-size * 1.7:.1f}z')
                if scene.dice.random() < sparks:
                    flashes += circle(px, py, size * 0.8)
    for tone, shape in heads.items():
        scene.fill(shape, tone)
    scene.fill(flashes, '#E8FFF6', 0.9)
    scene.fill(flashes, '#BFFFE8', 0.8, filter=scene.blur(5))


def stands(scene, brightness=1.0, ribbon=GREEN, sparks=0.004):
    dark = mix(NIGHT, '#0A3238', brightness)
    for front_row, front, back_row, back in TIERS:
        scene.fill(band(scene, (front_row, front), (back_row, back)), dark)
    crowd(scene, brightness, sparks)
    # The wall between the tiers with its strip of light, and the boards at the pitch.
    scene.fill(band(scene, (20, 10.5), (22, 14)), mix(NIGHT, '#06262B', 0.9))
    strip = band(scene, (20.5, 12.1), (20.5, 12.9))
    scene.fill(strip, ribbon, 0.55 * brightness, filter=scene.blur(9))
    scene.fill(strip, lighter(ribbon, 0.35), 0.75 * brightness)
    scene.fill(band(scene, (-2, 0), (-2, 1.1)), scene.fade('#14606A', '#0A3A40'))
    scene.stroke(line(*rim(scene, -2, 1.1)), '#7FE7D0', 2, 0.5 * brightness)


def roof(scene, lamps=1.0):
    """The roof from below, and the lamps along its front edge."""
    scene.fill(band(scene, (42, 30), (46, 39)), '#031A1F')
    scene.fill(band(scene, (46, 39), (16, 36)), scene.fade('#0B3238', '#04161A'))
    for i in range(60):
        angle = math.pi * (1.1 - 1.2 * i / 59)
        (x1, z1), (x2, z2) = bowl(46, angle), bowl(16, angle)
        if min(z1, z2) > 8:
            scene.stroke(line(scene.at(x1, 39, z1), scene.at(x2, 36, z2)), '#1A565C', 2.5, 0.55)
    edge = rim(scene, 16, 36)
    scene.stroke(line(*edge), '#2A7A7C', 4, 0.8)
    if not lamps:
        return []
    places = []
    for i in range(150):
        if i % 10 > 5:
            continue
        x, z = bowl(16, math.pi * (1.06 - 1.12 * i / 149))
        if z > 10:
            px, py = scene.at(x, 35.4, z)
            if -60 < px < WIDTH + 60:
                places.append((px, py, scene.focus * 0.75 / z))
    bulbs = ''.join(ellipse(px, py, size, size * 0.8) for px, py, size in places)
    scene.fill(bulbs, '#BFFFF0', 0.9 * lamps, filter=scene.blur(22))
    scene.fill(bulbs, '#DFFFF4', 0.9 * lamps, filter=scene.blur(7))
    scene.fill(bulbs, '#FFFFFF')
    return places


def pitch(scene, bright='#2E8F3C', dark='#237A36', far='#1B6A46', lines=0.75):
    """Grass mown in lanes, with the lines of the far penalty area."""
    scene.fill(polygon(*rim(scene, -2, 0), (WIDTH + 900, HEIGHT + 50), (-900, HEIGHT + 50)), darker(far, 0.35))
    left, right, near, lanes = -34, 34, 1.0, 17
    for i in range(lanes):
        x1 = left + i * (right - left) / lanes
        x2 = x1 + (right - left) / lanes
        scene.fill(polygon(scene.at(x1, 0, FAR_GOAL), scene.at(x2, 0, FAR_GOAL), scene.at(x2, 0, near), scene.at(x1, 0, near)),
                   scene.fade(far, bright if i % 2 else dark, box=(0, scene.horizon, 0, HEIGHT)))
    def mark(x1, z1, x2, z2, width=0.14):
        if x1 == x2:
            corners = (x1 - width, z1), (x1 + width, z1), (x1 + width, z2), (x1 - width, z2)
        else:
            corners = (x1, z1 - width * 2), (x2, z1 - width * 2), (x2, z1 + width * 2), (x1, z1 + width * 2)
        scene.fill(polygon(*(scene.at(x, 0, z) for x, z in corners)), '#E6FFF2', lines)
    goal = FAR_GOAL
    mark(left, goal, right, goal)
    mark(left, near, left, goal)
    mark(right, near, right, goal)
    for half, depth in ((20.2, 16.5), (9.2, 5.5)):
        mark(-half, goal - depth, half, goal - depth)
        mark(-half, goal - depth, -half, goal)
        mark(half, goal - depth, half, goal)
    bow = [(9.15 * math.sin(a), goal - 11 - 9.15 * math.cos(a)) for a in (i * 0.93 / 12 for i in range(-12, 13))]
    scene.stroke(line(*(scene.at(x, 0, z) for x, z in bow)), '#E6FFF2', 3, lines)


def goal_frame(scene, z=FAR_GOAL, opacity=1.0):
    post, depth = 3.66, 2.2
    def p(x, y, back=0):
        return scene.at(x, y, z + back)
    for i in range(23):
        x = -post + i * post / 11
        scene.stroke(line(p(x, 2.44), p(x, 1.9, depth), p(x, 0, depth)), '#CFEFE6', 1, 0.35 * opacity)
    for i in range(9):
        scene.stroke(line(p(-post, i * 0.3, 0), p(-post, i * 0.25, depth), p(post, i * 0.25, depth), p(post, i * 0.3, 0)),
                     '#CFEFE6', 1, 0.35 * opacity)
    scene.stroke(line(p(-post, 0), p(-post, 2.44), p(post, 2.44), p(post, 0)), '#FFFFFF', scene.focus * 0.14 / z + 1, opacity)


def beam(scene, x, y, target, spread, colour='#BFFFEF', opacity=0.2, blur=26):
    """A shaft of light from a lamp down to a place on the pitch."""
    tx, ty = target
    scene.fill(polygon((x - 14, y), (x + 14, y), (tx + spread, ty), (tx - spread, ty)),
               scene.fade((colour, opacity), (colour, opacity * 0.4), (colour, 0), box=(x, y, tx, ty)),
               filter=scene.blur(blur))


def tower(scene, x, y, size, mast=True, power=1.0):
    """A floodlight head: a tilted grid of lamps with a halo."""
    if mast:
        scene.fill(polygon((x - size * 0.05, y), (x + size * 0.05, y), (x + size * 0.11, y + size * 5), (x - size * 0.11, y + size * 5)),
                   scene.fade('#0E3B42', '#04191D'))
    columns, rows = 6, 4
    scene.fill(box(x - size * 0.62, y - size * 0.42, size * 1.24, size * 0.84, 8), '#0A2B31')
    bulbs = ''.join(circle(x + (c - (columns - 1) / 2) * size * 0.19, y + (r - (rows - 1) / 2) * size * 0.19, size * 0.078)
                    for c in range(columns) for r in range(rows))
    scene.light(x, y, size * 4.4, size * 3.4, '#9FF5E2', 0.42 * power)
    scene.light(x, y, size * 1.7, size * 1.5, '#E5FFF8', 0.7 * power)
    scene.fill(bulbs, '#DFFFF6', power, filter=scene.blur(size * 0.07))
    scene.fill(bulbs, '#FFFFFF')
    scene.fill(ellipse(x, y, size * 5.2, size * 0.035), scene.glow(('#DFFFF6', 0.8 * power), ('#9FF5E2', 0)))


def shafts(scene, lamps, every=3, length=760, opacity=0.2, colour='#BFFFEF'):
    """Light that falls from the lamps of the roof towards the middle of the pitch."""
    for x, y, size in lamps[::every]:
        lean = (WIDTH / 2 - x) * 0.55
        beam(scene, x, y, (x + lean, y + length), 40 + size * 5, colour, opacity, 18)


def stadium_default():
    scene = Scene(horizon=430, eye=17)
    scene.sky('#020E12', '#0C4248')
    stands(scene, 0.55, TEAL, sparks=0.001)
    roof(scene, 0.45)
    pitch(scene, '#135A3C', '#0F4E38', '#0E4A42', lines=0.3)
    scene.light(WIDTH / 2, 380, 1500, 420, '#2BA596', 0.22)
    scene.vignette(0.85, 0.5)
    scene.save('BG_Stadium_Default', blur=5)


def stadium_lit():
    """Behind heroes and great moments: everything is on, and slightly out of focus."""
    scene = Scene(horizon=530, eye=5)
    scene.sky('#04141C', '#0F3C50')
    stands(scene, 1, TEAL, sparks=0.001)
    lamps = roof(scene, 0.8)
    pitch(scene, '#2EA84C', '#258C46', '#1F7A5C', lines=0.4)
    shafts(scene, lamps, 3, 900, 0.3)
    scene.light(WIDTH / 2, 600, 1300, 260, '#7FF0C8', 0.25)
    scene.vignette(0.5)
    scene.save('BG_Stadium_Lit', blur=3, quality=80)


def fan(scene, x, y, size, arms, tone, edge):
    """A supporter from behind; `arms` are the angles of both arms from the top."""
    shapes = [circle(x, y, size * 0.3),
              polygon((x - size * 0.2, y + size * 0.34), (x + size * 0.2, y + size * 0.34), (x + size * 0.58, y + size * 0.52),
                      (x + size * 0.6, y + size * 4), (x - size * 0.6, y + size * 4), (x - size * 0.58, y + size * 0.52), soft=size * 0.2),
              box(x - size * 0.13, y, size * 0.26, size * 0.6)]
    hands = []
    for side, angle in zip((-1, 1), arms):
        shoulder = x + side * size * 0.42, y + size * 0.58
        elbow = around(*shoulder, size * 0.6, side * (angle + 22))
        hand = around(*elbow, size * 0.62, side * (angle - 14))
        shapes += [capsule(*shoulder, *elbow, size * 0.26, size * 0.21), capsule(*elbow, *hand, size * 0.2, size * 0.15),
                   circle(*hand, size * 0.11)]
        hands.append(hand)
    shape = ''.join(shapes)
    scene.fill(shape, edge, transform=f'translate(0 {number(-size * 0.035)})')
    scene.fill(shape, tone)
    return hands


def crowd_in_front(scene, rows, scarves=0.0, colours=(GREEN, ORANGE)):
    """Rows of jumping supporters, the nearest last: (y, size, tone, edge)."""
    for y, size, tone, edge in rows:
        x = -size * scene.dice.random()
        while x < WIDTH + size:
            # The fans in the middle stay lower, where panels lie.
            dip = size * 0.9 * math.exp(-((x - WIDTH / 2) / 620) ** 2)
            arms = [scene.dice.choice((8, 14, 22, 30, 150, 155)) for _ in range(2)]
            scarf = scene.dice.random() < scarves
            hands = fan(scene, x, y + dip + scene.dice.uniform(-0.35, 0.35) * size, size, (12, 12) if scarf else arms, tone, edge)
            if scarf:
                (x1, y1), (x2, y2) = hands
                colour = scene.dice.choice(colours)
                wide = size * 0.26
                scarf_shape = (f'M{points((x1 - wide * 0.7, y1 - wide * 0.4))}Q{points(((x1 + x2) / 2, (y1 + y2) / 2 + wide * 0.7), (x2 + wide * 0.7, y2 - wide * 0.4))}'
                               f'V{number(y2 + wide * 0.6)}Q{points(((x1 + x2) / 2, (y1 + y2) / 2 + wide * 1.7), (x1 - wide * 0.7, y1 + wide * 0.6))}Z')
                scene.fill(scarf_shape, mix(tone, colour, 0.62))
            x += size * scene.dice.uniform(1.25, 1.7)


def confetti(scene, count, colours=(GREEN, ORANGE, '#FFFFFF', TEAL), opacity=0.7):
    for _ in range(count):
        x, y = scene.dice.uniform(0, WIDTH), scene.dice.uniform(0, HEIGHT * 0.75)
        calm = 0.25 + 0.75 * min(1, abs(x - WIDTH / 2) / 900)
        size = scene.dice.uniform(5, 15)
        scene.fill(box(-size / 2, -size / 4, size, size / 2, 1), scene.dice.choice(colours), opacity * calm * scene.dice.uniform(0.4, 1),
                   transform=f'translate({x:.0f} {y:.0f}) rotate({scene.dice.randint(0, 180)}) skewX(20)')


def stadium_jump():
    scene = Scene(horizon=470, eye=13, seed=5)
    scene.sky('#020E12', '#12565A')
    with scene.group(filter=scene.blur(5)):
        stands(scene, 0.7)
        lamps = roof(scene, 0.9)
        pitch(scene, '#1C7440', '#16643B', '#12584A', lines=0.4)
    shafts(scene, lamps, 2, 760, 0.2)
    scene.light(WIDTH / 2, 480, 1400, 420, '#5FE0B8', 0.2)
    confetti(scene, 130)
    crowd_in_front(scene, ((830, 74, '#0C3A40', '#3FA899'), (930, 100, '#07282E', '#2C8A86'), (1050, 140, '#041A1F', '#1D6A6C')), 0.16)
    scene.vignette(0.8, 0.3)
    scene.save('BG_Stadium_Jump')


def fan_club():
    scene = Scene(horizon=500, eye=9, seed=11)
    scene.sky('#020E12', '#0F4B50')
    with scene.group(filter=scene.blur(14)):
        stands(scene, 0.6, ORANGE)
        roof(scene, 0.9)
        pitch(scene, '#17663C', '#135A38', '#0F4E44', lines=0.2)
    for x, y, colour in ((260, 520, ORANGE), (2080, 520, ORANGE), (720, 420, GREEN), (1640, 420, GREEN)):
        scene.light(x, y, 620, 480, colour, 0.2)
    crowd_in_front(scene, ((800, 84, '#0D3D42', '#4FB8A0'), (930, 118, '#08292F', '#B5792A'), (1080, 165, '#041A1F', '#1D6A6C')), 0.6)
    scene.vignette(0.85, 0.4)
    scene.save('BG_Fan_Club')


def goalie_jump():
    """A save, as the client itself shows it in a match: a still out of a strip of them."""
    with tempfile.TemporaryDirectory() as folder:
        subprocess.run([FOLDER.parent.parent / 'tools' / 'picture', '--folder', folder, '--clip', 'save7'], check=True)
        subprocess.run(['convert', Path(folder) / 'clip_save7.jpg', '-crop', '640x360+0+360', '+repage', '-strip', '-quality', '86',
                        FOLDER / 'backgrounds' / 'BG_Goalie_Jump.jpg'], check=True)


def league():
    scene = Scene(horizon=470, eye=10, seed=9)
    scene.sky('#020E12', '#0F4B50')
    with scene.group(filter=scene.blur(7)):
        stands(scene, 0.5, ORANGE)
        lamps = roof(scene, 0.7)
        pitch(scene, '#145C3C', '#105037', '#0E4A42', lines=0.3)
    shafts(scene, lamps, 4, 760, 0.1)
    for x, size, colour, turn in ((1985, 5.0, GOLD, 0), (355, 3.6, SILVER, 0)):
        scene.light(x, 560, size * 100, size * 110, mix(colour, '#FFFFFF', 0.3), 0.30)
        beam(scene, x, -40, (x, 900), size * 46, '#FFF3CF', 0.22, 22)
        base = 900
        scene.fill(ellipse(x, base, size * 46, size * 7), scene.fade('#1C6A6C', '#0A3238'))
        scene.fill(box(x - size * 46, base, size * 92, 300), scene.fade('#0A3238', NIGHT))
        with scene.group(transform=f'translate({x - 48 * size} {base - 90 * size}) scale({size})'):
            scene.outline, scene.rim = 0.6, 1
            trophy(scene, darker(colour, 0.12), plinth='#0E3A40')
    confetti(scene, 90, (GOLD, ORANGE, '#FFFFFF', TEAL), 0.55)
    scene.vignette(0.85, 0.5)
    scene.save('BG_League')


def hills(scene, base, height, tone, waves):
    top = [(x, base - height * (0.5 + 0.5 * sum(math.sin(x / length + shift) for length, shift in waves) / len(waves)))
           for x in range(-20, WIDTH + 40, 20)]
    scene.fill(polygon((-20, HEIGHT), *top, (WIDTH + 20, HEIGHT)), tone)


def training():
    scene = Scene(horizon=520, eye=2.6, seed=4)
    scene.fill(box(0, 0, WIDTH, HEIGHT), scene.fade('#03161B', '#0A3A42', '#1C7370', '#5E9A6A', box=(0, 0, 0, 560)))
    scene.fill(''.join(circle(scene.dice.uniform(0, WIDTH), scene.dice.uniform(0, 300), scene.dice.uniform(0.6, 1.8)) for _ in range(120)), '#CFFFF0', 0.5)
    hills(scene, 520, 170, '#0E4A4F', ((310, 0), (170, 2)))
    hills(scene, 530, 90, '#0A363C', ((120, 1), (55, 0), (23, 3)))
    scene.fill(box(0, 505, WIDTH, 600), scene.fade('#12584A', '#1F7E40'))
    for i in range(-30, 31, 2):
        scene.fill(polygon(scene.at(i * 2, 0, 70), scene.at(i * 2 + 2, 0, 70), scene.at(i * 2 + 2, 0, 2), scene.at(i * 2, 0, 2)), '#0C3F30', 0.28)
    for x, y, size in ((300, 190, 78), (2040, 190, 78), (760, 330, 36), (1580, 330, 36)):
        tower(scene, x, y, size, power=0.8)
    scene.light(WIDTH / 2, 600, 1500, 130, '#9DFFCB', 0.22)
    goal_frame(scene, 40, 0.7)
    for x, z in ((-13, 17), (-10.6, 17), (-8.2, 17), (8.8, 15.5), (11, 15.5), (13.2, 15.5)):      # free-kick dummies
        px, py = scene.at(x, 0, z)
        size = scene.focus / z
        shape = circle(px, py - size * 1.62, size * 0.16) + box(px - size * 0.3, py - size * 1.4, size * 0.6, size * 1.15, size * 0.16) + box(px - size * 0.04, py - size * 0.3, size * 0.08, size * 0.3)
        scene.fill(shape, lighter(ORANGE, 0.35), transform='translate(0 -3)')
        scene.fill(shape, scene.fade(mix(ORANGE, GROUND, 0.25), mix(ORANGE, GROUND, 0.6)))
    for i in range(7):  # cones on one side only: pages have their panels on the other
        px, py = scene.at(-4.6 - i * 0.28, 0, 5.2 + i * 1.35)
        size = scene.focus * 0.3 / (5.2 + i * 1.35)
        scene.fill(ellipse(px + size * 0.4, py, size, size * 0.16), NIGHT, 0.5)
        scene.fill(polygon((px - size * 0.1, py - size), (px + size * 0.1, py - size), (px + size * 0.5, py), (px - size * 0.5, py)),
                   scene.fade(lighter(ORANGE, 0.3), darker(ORANGE, 0.35)))
        scene.fill(polygon((px - size * 0.22, py - size * 0.7), (px + size * 0.22, py - size * 0.7), (px + size * 0.33, py - size * 0.42), (px - size * 0.33, py - size * 0.42)), '#FFFFFF', 0.8)
    scene.vignette(0.85, 0.35)
    scene.save('BG_Training', lines=540)


def clear():
    scene = Scene()
    scene.fill(box(0, 0, WIDTH, HEIGHT), scene.fade('#0B3F45', '#06262B', '#041C20'))
    scene.light(WIDTH / 2, -60, 1500, 760, '#1B7A78', 0.45)
    for radius in (300, 309):
        scene.stroke(circle(WIDTH / 2, HEIGHT / 2, radius), '#7FE7D0', 2, 0.05)
    scene.stroke(line((WIDTH / 2, 0), (WIDTH / 2, HEIGHT)), '#7FE7D0', 3, 0.045)
    for i in range(0, WIDTH, 360):
        scene.fill(box(i, 0, 180, HEIGHT), '#7FE7D0', 0.014)
    scene.vignette(0.6)
    scene.save('BG_Clear')


def landing():
    """The players' tunnel, with the lit stadium at its end."""
    scene = Scene(horizon=560, eye=1.7, seed=8)
    scene.sky('#020E12', '#12565A')
    with scene.group(filter=scene.blur(4)):
        stands(scene, 0.8)
        roof(scene, 0.9)
        pitch(scene, '#2C9440', '#207A3B', '#14604A')
    scene.light(WIDTH / 2, 560, 900, 420, '#8FF5DF', 0.32)
    near, far = 3.0, 9.5
    half, height = 4.2, 3.9
    def frame(z):
        return [scene.at(-half, 0, z), scene.at(-half, height, z), scene.at(half, height, z), scene.at(half, 0, z)]
    a, b = frame(near), frame(far)
    (x1, y1), (x2, y2) = b[1], b[3]
    scene.fill(polygon(a[0], a[1], b[1], b[0]), scene.fade('#041A1F', '#0C3E44', across=True))
    scene.fill(polygon(a[3], a[2], b[2], b[3]), scene.fade('#0C3E44', '#041A1F', across=True))
    scene.fill(polygon(a[1], a[2], b[2], b[1]), scene.fade('#020E12', '#08292F'))
    scene.fill(polygon(a[0], a[3], b[3], b[0]), scene.fade('#1A6A62', '#06262B'))
    scene.light(WIDTH / 2, y2 + 40, 620, 230, '#9DFFCB', 0.30)
    for height_of_strip, colour, wide in ((3.2, '#CFFFF2', 0.07), (1.15, GREEN, 0.05)):
        for side in (-1, 1):
            strip = polygon(scene.at(side * half, height_of_strip, near), scene.at(side * half, height_of_strip + wide, near),
                            scene.at(side * half, height_of_strip + wide, far), scene.at(side * half, height_of_strip, far))
            scene.fill(strip, colour, 0.8, filter=scene.blur(16))
            scene.fill(strip, lighter(colour, 0.4), 0.85)
    for z in (3.6, 4.4, 5.4, 6.6, 8.0):
        for side in (-1, 1):
            scene.stroke(line(scene.at(side * half, 0, z), scene.at(side * half, height, z)), NIGHT, 3, 0.6)
        scene.stroke(line(scene.at(-half, height, z), scene.at(half, height, z)), NIGHT, 3, 0.6)
    scene.stroke(line(*b), '#BFFFEF', 5, 0.55)
    scene.vignette(0.7, 0.3)
    scene.save('BG_Landing')


def all_backgrounds():
    for draw in (stadium_default, stadium_lit, stadium_jump, goalie_jump, league, fan_club, training, clear, landing):
        draw()
