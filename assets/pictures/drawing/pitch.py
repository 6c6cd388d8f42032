"""The pitch that line-ups stand on, seen from behind the own goal."""
from .canvas import *

WIDTH, HEIGHT = 640, 540
FAR_END = 0.72  # its width, as a share of the near one's


def at(across, down):
    """Across from -1 to 1, down from the far end at 0 to the own goal line at 1."""
    share = 1 / (1 + (1 / FAR_END - 1) * (1 - down))
    return WIDTH / 2 + across * (WIDTH / 2 - 4) * share, 3 + (HEIGHT - 6) * (share - FAR_END) / (1 - FAR_END)


def area(left, top, right, bottom):
    return polygon(at(left, top), at(right, top), at(right, bottom), at(left, bottom))


def all_pitches():
    p = Picture(WIDTH, HEIGHT)
    grass = area(-1, 0, 1, 1)
    p.stroke(grass, INK, 6)
    p.fill(grass, p.fade('#2E9B4F', '#1C7A41'))
    for stripe in range(0, 10, 2):
        p.fill(area(-1, stripe / 10, 1, stripe / 10 + 0.1), WHITE, 0.06)
    circle_line = line(*(at(0.26 * math.cos(t / 30 * math.pi), 0.5 + 0.1 * math.sin(t / 30 * math.pi)) for t in range(61)))
    lines = [area(-0.95, 0.03, 0.95, 0.97), line(at(-0.95, 0.5), at(0.95, 0.5)), circle_line]
    for goal, towards_middle in ((0.03, 1), (0.97, -1)):
        for half, depth in ((0.5, 0.14), (0.22, 0.05)):
            edge = goal + towards_middle * depth
            lines.append(line(at(-half, goal), at(-half, edge), at(half, edge), at(half, goal)))
    p.stroke(''.join(lines), WHITE, 3, 0.55)
    p.save('backgrounds/pitch.svg')
