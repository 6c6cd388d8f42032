"""Colours, shapes and the canvas that all pictures share.

Shapes are path data, so that a shape can be filled, outlined and lit in the
same way wherever it is used. Light falls from above: a solid shape has a
bright upper rim, a body that darkens downwards and one dark outline.
"""
import math
from contextlib import contextmanager
from pathlib import Path

FOLDER = Path(__file__).resolve().parent.parent

INK = '#04191D'
GROUND = '#06262B'
GROUND_LIGHT = '#0E4A4F'
GREEN = '#5BD13B'
ORANGE = '#FF9900'
GOLD = '#FFC42E'
RED = '#F2453D'
BLUE = '#2FA4F2'
TEAL = '#1FA79B'
PURPLE = '#9A5CF0'
SILVER = '#C6D5DB'
STEEL = '#7E98A2'
BRONZE = '#D08445'
WHITE = '#FFFFFF'
SKIN = '#F0B58A'


def mix(a, b, share):
    pairs = zip(*(bytes.fromhex(colour[1:]) for colour in (a, b)))
    return '#' + ''.join(f'{round(x + (y - x) * share):02X}' for x, y in pairs)


def lighter(colour, share=0.3):
    return mix(colour, WHITE, share)


def darker(colour, share=0.3):
    """Shade that stays rich: the weak channels fade first."""
    deep = '#' + ''.join(f'{round(255 * (c / 255) ** (1 + 1.5 * share)):02X}' for c in bytes.fromhex(colour[1:]))
    return mix(deep, INK, share * 0.55)


def number(value):
    return f'{value:.2f}'.rstrip('0').rstrip('.').replace('-0.', '-.').lstrip() if value else '0'


def points(*pairs):
    return ' '.join(f'{number(x)} {number(y)}' for x, y in pairs)


# Shapes

def ellipse(x, y, rx, ry):
    rx, ry, left, right, y = (number(v) for v in (rx, ry, x - rx, x + rx, y))
    return f'M{left} {y}A{rx} {ry} 0 1 1 {right} {y}A{rx} {ry} 0 1 1 {left} {y}Z'


def circle(x, y, radius):
    return ellipse(x, y, radius, radius)


def ring(x, y, outer, inner):
    """To be filled by the even-odd rule."""
    return circle(x, y, outer) + circle(x, y, inner)


def polygon(*corners, soft=0):
    """A closed polygon; `soft` rounds its corners, one radius for all or one each."""
    count = len(corners)
    radii = soft if isinstance(soft, (list, tuple)) else [soft] * count
    if not any(radii):
        return 'M' + 'L'.join(points(corner) for corner in corners) + 'Z'
    path = ''
    for i, corner in enumerate(corners):
        before, after = corners[i - 1], corners[(i + 1) % count]
        start = towards(corner, before, min(radii[i], math.dist(corner, before) / 2))
        end = towards(corner, after, min(radii[i], math.dist(corner, after) / 2))
        path += f'{"L" if path else "M"}{points(start)}Q{points(corner, end)}'
    return path + 'Z'


def towards(start, end, distance):
    whole = math.dist(start, end) or 1
    return tuple(a + (b - a) * distance / whole for a, b in zip(start, end))


def box(x, y, width, height, soft=0):
    return polygon((x, y), (x + width, y), (x + width, y + height), (x, y + height), soft=soft)


def around(x, y, radius, degrees):
    """The point at an angle from the top, clockwise."""
    angle = math.radians(degrees - 90)
    return x + radius * math.cos(angle), y + radius * math.sin(angle)


def star(x, y, outer, inner=None, tips=5, soft=0, turn=0):
    inner = inner or outer * 0.5
    corners = [around(x, y, inner if i % 2 else outer, turn + i * 180 / tips) for i in range(2 * tips)]
    return polygon(*corners, soft=soft)


def regular(x, y, radius, corners, soft=0, turn=0):
    return polygon(*(around(x, y, radius, turn + i * 360 / corners) for i in range(corners)), soft=soft)


def capsule(x1, y1, x2, y2, width, width2=None):
    """A limb: a line with round ends and, if asked, a width that changes."""
    r1, r2 = width / 2, (width2 or width) / 2
    angle = math.atan2(y2 - y1, x2 - x1)
    spread = math.acos(max(-1, min(1, (r1 - r2) / (math.dist((x1, y1), (x2, y2)) or 1))))
    def rim(x, y, r, a):
        return x + r * math.cos(a), y + r * math.sin(a)
    start, turn = rim(x1, y1, r1, angle - spread), rim(x2, y2, r2, angle - spread)
    back, end = rim(x2, y2, r2, angle + spread), rim(x1, y1, r1, angle + spread)
    return (f'M{points(start)}L{points(turn)}A{number(r2)} {number(r2)} 0 {int(r1 < r2)} 1 {points(back)}'
            f'L{points(end)}A{number(r1)} {number(r1)} 0 {int(r1 > r2)} 1 {points(start)}Z')


def arc(x, y, radius, start, end):
    """An open arc, clockwise, angles from the top."""
    large = 1 if (end - start) % 360 > 180 else 0
    return (f'M{points(around(x, y, radius, start))}'
            f'A{number(radius)} {number(radius)} 0 {large} 1 {points(around(x, y, radius, end))}')


def line(*corners):
    return 'M' + 'L'.join(points(corner) for corner in corners)


# The football: a truncated icosahedron seen from the front.

def football(x, y, radius, tilt=(0.35, 0.25, 0.1)):
    """Path data of the dark patches and of the seams between the light ones."""
    golden = (1 + math.sqrt(5)) / 2
    corners = [unit(c) for a in (-1, 1) for b in (-golden, golden)
               for c in ((0, a, b), (a, b, 0), (b, 0, a))]
    corners = [rotated(c, tilt) for c in corners]
    near = {c: [d for d in corners if 0 < math.dist(c, d) < 1.1] for c in corners}
    patches, seams = '', ''
    for centre in corners:
        neighbours = sorted(near[centre], key=lambda d: angle_around(centre, d))
        rim = [unit(blend(centre, d, 0.36)) for d in neighbours]
        if centre[2] > -0.35:
            outline = [p for i in range(5) for p in great_circle(rim[i], rim[(i + 1) % 5], 5)]
            if any(p[2] > 0.02 for p in outline):
                patches += 'M' + 'L'.join(points(flat(p, x, y, radius)) for p in outline) + 'Z'
        for d in neighbours:
            if centre < d:
                seam = [p for p in great_circle(blend(centre, d, 0.36), blend(centre, d, 0.64), 6) if p[2] > 0]
                if len(seam) > 1:
                    seams += line(*(flat(p, x, y, radius) for p in seam))
    return patches, seams


def unit(v):
    length = math.hypot(*v)
    return tuple(c / length for c in v)


def blend(a, b, share):
    return tuple(p + (q - p) * share for p, q in zip(a, b))


def great_circle(a, b, steps):
    return [unit(blend(a, b, i / (steps - 1))) for i in range(steps)]


def angle_around(centre, other):
    helper = unit((centre[1] + 0.3, -centre[2], centre[0] + 0.7))
    side = unit(cross(centre, helper))
    up = cross(side, centre)
    return math.atan2(dot(other, up), dot(other, side))


def cross(a, b):
    return a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]


def dot(a, b):
    return sum(p * q for p, q in zip(a, b))


def rotated(v, angles):
    x, y, z = v
    a, b, c = angles
    y, z = y * math.cos(a) - z * math.sin(a), y * math.sin(a) + z * math.cos(a)
    x, z = x * math.cos(b) + z * math.sin(b), -x * math.sin(b) + z * math.cos(b)
    x, y = x * math.cos(c) - y * math.sin(c), x * math.sin(c) + y * math.cos(c)
    return x, y, z


def flat(v, x, y, radius):
    """A point of the ball on the paper; what lies behind the ball moves to its rim."""
    a, b, depth = v
    if depth < 0:
        length = math.hypot(a, b) or 1
        a, b = a / length, b / length
    return x + a * radius, y + b * radius


class Picture:
    """An SVG of the subset that the client draws at run time."""

    def __init__(self, width=96, height=None, outline=None):
        self.width, self.height = width, height or width
        self.outline = width / 24 if outline is None else outline
        self.rim = width / 56
        self.definitions, self.body = {}, []

    # Paints

    def define(self, markup):
        """Registers a definition once and returns the reference to it."""
        name = self.definitions.setdefault(markup, f'd{len(self.definitions)}')
        return f'url(#{name})'

    def fade(self, *stops, across=False, box=None):
        """A gradient downwards (or across); a stop is a colour or (colour, opacity)."""
        if box:
            where = 'gradientUnits="userSpaceOnUse" x1="{}" y1="{}" x2="{}" y2="{}"'.format(*map(number, box))
        else:
            where = 'x1="0" y1="0" x2="1" y2="0"' if across else 'x1="0" y1="0" x2="0" y2="1"'
        return self.define(f'<linearGradient {where}>{self.stops(stops)}</linearGradient>')

    def glow(self, *stops, centre=None):
        """A gradient outwards; `centre` is (x, y, radius), the shape's own box if left out."""
        where = 'cx="0.5" cy="0.5" r="0.5"'
        if centre:
            where = 'gradientUnits="userSpaceOnUse" cx="{}" cy="{}" r="{}"'.format(*map(number, centre))
        return self.define(f'<radialGradient {where}>{self.stops(stops)}</radialGradient>')

    @staticmethod
    def stops(stops):
        markup = ''
        for i, stop in enumerate(stops):
            colour, opacity, *place = stop if isinstance(stop, tuple) else (stop, 1)
            offset = place[0] if place else i / (len(stops) - 1)
            alpha = '' if opacity == 1 else f' stop-opacity="{number(opacity)}"'
            markup += f'<stop offset="{number(offset)}" stop-color="{colour}"{alpha}/>'
        return markup

    # Strokes of the brush

    def add(self, markup):
        self.body.append(markup)

    def fill(self, shape, paint, opacity=1, **attributes):
        """A flat area, for details on a solid shape."""
        if opacity != 1:
            attributes['fill_opacity'] = number(opacity)
        self.add(f'<path d="{shape}" fill="{paint}"{self.attributes(attributes)}/>')

    def stroke(self, shape, paint, width, opacity=1, **attributes):
        if opacity != 1:
            attributes['stroke_opacity'] = number(opacity)
        attributes = {'stroke_linecap': 'round', 'stroke_linejoin': 'round'} | attributes
        self.add(f'<path d="{shape}" fill="none" stroke="{paint}" stroke-width="{number(width)}"'
                 f'{self.attributes(attributes)}/>')

    def solid(self, shape, colour, low=None, rim=None, outline=None, **attributes):
        """A lit body: outline, bright upper rim, colour that darkens downwards."""
        outline = self.outline if outline is None else outline
        rim_height = self.rim if rim is None else rim
        attributes = self.attributes(attributes)
        if outline:
            self.add(f'<path d="{shape}" fill="{INK}" stroke="{INK}" stroke-width="{number(2 * outline)}" '
                     f'stroke-linejoin="round"{attributes}/>')
        body = self.fade(lighter(colour, 0.12), low or darker(colour, 0.28))
        if rim_height:
            self.add(f'<path d="{shape}" fill="{lighter(colour, 0.6)}"{attributes}/>')
            self.add(f'<path d="{shape}" fill="{body}" transform="translate(0 {number(rim_height)})"{attributes}/>')
        else:
            self.add(f'<path d="{shape}" fill="{body}"{attributes}/>')

    def rod(self, shape, colour, width):
        """A lit line with an outline."""
        self.stroke(shape, INK, width + 2 * self.outline)
        self.stroke(shape, colour, width)

    def ball(self, x, y, radius, tilt=(0.35, 0.25, 0.1), outline=None, light=WHITE, dark='#12343B'):
        outline = self.outline if outline is None else outline
        patches, seams = football(x, y, radius, tilt)
        if outline:
            self.fill(circle(x, y, radius + outline), INK)
        self.fill(circle(x, y, radius), light)
        self.fill(patches, dark)
        self.stroke(seams, dark, max(radius / 16, 0.6))
        self.fill(circle(x, y, radius),
                  self.glow((INK, 0), (INK, 0, 0.55), (INK, 0.5, 1), centre=(x - radius * 0.2, y - radius * 0.35, radius * 1.35)))

    @contextmanager
    def group(self, **attributes):
        self.add(f'<g{self.attributes(attributes)}>')
        yield self
        self.add('</g>')

    @staticmethod
    def attributes(attributes):
        return ''.join(f' {name.replace("_", "-")}="{value}"' for name, value in attributes.items())

    def markup(self):
        definitions = ''.join(markup.replace(' ', f' id="{name}" ', 1) for markup, name in self.definitions.items())
        return (f'<svg xmlns="http://www.w3.org/2000/svg" width="{self.width}" height="{self.height}" '
                f'viewBox="0 0 {self.width} {self.height}">'
                + (f'<defs>{definitions}</defs>' if definitions else '') + '\n' + '\n'.join(self.body) + '\n</svg>\n')

    def save(self, name):
        path = FOLDER / name
        path.parent.mkdir(parents=True, exist_ok=True)
        path.write_text(self.markup())
