"""The pitch that line-ups stand on, seen from behind the own goal, and how a team plays on it."""
from .canvas import *

WIDTH, HEIGHT = 640, 540
FAR_END = 0.72  # its width, as a share of the near one's


def at(across, down):
    """Across from -1 to 1, down from the far end at 0 to the own goal line at 1."""
    share = 1 / (1 + (1 / FAR_END - 1) * (1 - down))
    return WIDTH / 2 + across * (WIDTH / 2 - 4) * share, 3 + (HEIGHT - 6) * (share - FAR_END) / (1 - FAR_END)


def area(left, top, right, bottom):
    return polygon(at(left, top), at(right, top), at(right, bottom), at(left, bottom))


def in_steps(path, longest=40):
    """The same lines with more points. The client's painter works in bands, and follows each line anew for every band
    that it touches: short ones take half the time."""
    steps = ''
    for part in path.split('M')[1:]:
        corners = [tuple(map(float, corner.split())) for corner in part.rstrip('Z').split('L')]
        ways = zip(corners, corners[1:] + corners[:1] if part.endswith('Z') else corners[1:])
        places = [towards(a, b, math.dist(a, b) * i / count) for a, b in ways
                  for count in [math.ceil(math.dist(a, b) / longest)] for i in range(count)]
        steps += polygon(*places) if part.endswith('Z') else line(*places, corners[-1])
    return steps


def grass(p):
    edge = in_steps(area(-1, 0, 1, 1))
    p.stroke(edge, INK, 6)
    p.fill(edge, p.fade('#2E9B4F', '#1C7A41'))
    for stripe in range(0, 10, 2):
        p.fill(area(-1, stripe / 10, 1, stripe / 10 + 0.1), WHITE, 0.06)
    circle_line = line(*(at(0.26 * math.cos(t / 30 * math.pi), 0.5 + 0.1 * math.sin(t / 30 * math.pi)) for t in range(61)))
    lines = [area(-0.95, 0.03, 0.95, 0.97), line(at(-0.95, 0.5), at(0.95, 0.5)), circle_line]
    for goal, towards_middle in ((0.03, 1), (0.97, -1)):
        for half, depth in ((0.5, 0.14), (0.22, 0.05)):
            edge = goal + towards_middle * depth
            lines.append(line(at(-half, goal), at(-half, edge), at(half, edge), at(half, goal)))
    p.stroke(in_steps(''.join(lines)), WHITE, 3, 0.55)


OWN = [(x, 0.8) for x in (-0.75, -0.27, 0.27, 0.75)] + [(x, 0.52) for x in (-0.75, -0.27, 0.27, 0.75)] + [(-0.25, 0.24), (0.25, 0.24)]

# How the ball travels: each way is a list of places, and where it bends.
STYLES = (
    [[(-0.75, 0.46), (-0.75, 0.3)], [(-0.27, 0.46), (-0.27, 0.32)], [(0.27, 0.46), (0.27, 0.32)], [(0.75, 0.46), (0.75, 0.3)]],
    [[(-0.27, 0.5), (-0.68, 0.46)], [(-0.78, 0.44), (-0.82, 0.12)], [(-0.76, 0.08), (-0.3, 0.16)], [(0.27, 0.5), (0.68, 0.46)],
     [(0.78, 0.44), (0.82, 0.12)], [(0.76, 0.08), (0.3, 0.16)]],
    [[(-0.2, 0.48), (0, 0.08)], [(0.27, 0.2), (0.1, 0.07)]],
    [[(-0.27, 0.74), (-0.27, 0.58)], [(-0.24, 0.46), (-0.24, 0.3)], [(-0.2, 0.2), (-0.04, 0.05)], [(0.27, 0.74), (0.27, 0.58)],
     [(0.24, 0.46), (0.24, 0.3)], [(0.2, 0.2), (0.04, 0.05)]],
    [[(-0.27, 0.75), (-0.62, 0.42), (-0.3, 0.2)], [(0.27, 0.75), (0.62, 0.42), (0.3, 0.2)]],
    [[(-0.7, 0.78), (-0.33, 0.8)], [(-0.27, 0.75), (-0.27, 0.58)], [(-0.2, 0.52), (0.2, 0.52)], [(0.33, 0.52), (0.68, 0.52)],
     [(0.7, 0.47), (0.32, 0.26)], [(0.18, 0.22), (-0.16, 0.22)]],
)


def bend(way):
    """Places along a way of two or three points; the middle one pulls the others towards it."""
    if len(way) == 2:
        return way
    a, b, c = way
    return [tuple((1 - t) ** 2 * p + 2 * t * (1 - t) * q + t ** 2 * r for p, q, r in zip(a, b, c)) for t in (i / 16 for i in range(17))]


def arrow(p, way):
    course = [at(*place) for place in bend(way)]
    (x1, y1), (x2, y2) = course[-2:]
    turn = math.degrees(math.atan2(y2 - y1, x2 - x1)) + 90
    head = polygon(around(x2, y2, 20, turn), around(x2, y2, 17, turn + 125), around(x2, y2, 17, turn - 125), soft=2)
    p.stroke(line(*course) + head, INK, 17)
    p.stroke(line(*course), GOLD, 9)
    p.fill(head, GOLD)


def playing_style(number, ways):
    p = Picture(WIDTH, HEIGHT)
    grass(p)
    for place in OWN:
        p.solid(circle(*at(*place), 17), WHITE, rim=2, outline=4)
    for way in ways:
        arrow(p, way)
    p.save(f'tactics/style{number}.svg')


def all_pitches():
    p = Picture(WIDTH, HEIGHT)
    grass(p)
    p.save('backgrounds/pitch.svg')
    for number, ways in enumerate(STYLES, 1):
        playing_style(number, ways)
