"""Sponsors and their contracts, and the table at which one negotiates with them."""
from .canvas import *
from .motifs import *

SUIT, HIS_SKIN, OWN_SKIN, CUFF = '#3A4A66', '#E3A67C', '#F0BE94', '#FFFFFF'


# Each sponsor's sign stands in 80 x 80, in the colour of its stripe.

def crescent(p, c, ground):
    p.fill('M8 50C28 46 38 28 42 4C60 12 72 30 72 52C72 70 58 80 42 80C26 80 14 70 8 50Z', c)
    p.fill('M8 50C32 54 50 42 56 20C64 32 66 48 58 60C48 74 22 72 8 50Z', ground)


def wheel(p, c, ground):
    p.stroke(circle(40, 40, 32), c, 9)
    for angle in range(0, 180, 45):
        p.stroke(line(around(40, 40, 30, angle), around(40, 40, 30, angle + 180)), c, 5)


def flame(p, c, ground):
    p.fill('M42 2C46 22 70 30 68 54C66 72 52 80 40 80C26 80 12 70 12 52C12 38 22 32 24 20C32 24 34 30 34 36C42 30 44 16 42 2Z', c)
    p.fill('M42 44C52 52 54 58 52 66C50 74 44 78 38 78C30 76 26 70 28 62C32 62 40 56 42 44Z', ground)


def peaks(p, c, ground):
    p.fill(polygon((2, 72), (30, 14), (44, 42), (54, 26), (78, 72), soft=4), c)
    p.fill(polygon((30, 14), (40, 36), (30, 42), (21, 34), soft=2), ground)


def waves(p, c, ground):
    for y in (20, 40, 60):
        p.stroke(f'M6 {y}C16 {y - 14} 24 {y - 14} 34 {y}S54 {y + 14} 74 {y - 4}', c, 9)


def leaf(p, c, ground):
    p.fill('M10 70C4 30 30 6 74 6C76 50 52 78 18 64Z', c)
    p.stroke('M12 74C22 54 36 38 58 24', ground, 5)


def bolt(p, c, ground):
    p.fill(polygon((46, 2), (14, 46), (36, 46), (30, 78), (66, 32), (44, 32), (58, 2), soft=3), c)


def knot(p, c, ground):
    for turn in (0, 120, 240):
        x, y = around(40, 42, 16, turn)
        p.stroke(circle(x, y, 18), c, 8)


SPONSORS = (('#14606E', '#F2A11F', crescent), ('#7A1F3D', '#F4D9A0', wheel), ('#2B2F6B', '#FF7A4D', flame),
            ('#1F5F3A', '#E9F4F3', peaks), ('#0E5FA8', '#9BE8FF', waves), ('#3B6B1A', '#C8F06A', leaf),
            ('#3A2A5E', '#FFD23D', bolt), ('#8A3B12', '#FFE2B8', knot))


def letter_head(colour, trim, sign):
    """The upper edge of a sponsor's paper, with its sign at the left."""
    p = Picture(620, 106)
    p.fill('M0 8Q0 0 8 0H612Q620 0 620 8V106H0Z', colour)
    p.fill(box(0, 98, 620, 8), trim)
    with p.group(transform='translate(22 10)'):
        sign(p, trim, colour)
    return p


# Hands

def limb(p, skin, shape, shade):
    p.add(f'<path d="{shape}" fill="{INK}" stroke="{INK}" stroke-width="14" stroke-linejoin="round"/>')
    p.fill(shape, shade)


def hand(p, skin, is_own=False, edge=INK, has_thumb=True):
    """Fingers to the right; the own hand shows its palm."""
    deep = darker(skin, 0.42)
    thumb = ['M282 122C300 84 330 44 372 22C392 14 410 32 398 52C380 74 372 92 384 112Z'] if has_thumb else []
    shapes = [capsule(372, 112, 520, 108, 42, 33), capsule(372, 146, 552, 143, 42, 34),
              capsule(370, 180, 534, 178, 41, 32), capsule(360, 211, 490, 211, 38, 29), *thumb,
              'M262 98C300 86 352 84 392 94L404 226C362 240 310 238 262 220Z']
    for shape in shapes:
        p.add(f'<path d="{shape}" fill="{edge}" stroke="{edge}" stroke-width="14" stroke-linejoin="round"/>')
    paint = p.fade((lighter(skin, .28), 1, 0), (skin, 1, .45), (darker(skin, .3), 1, 1), box=(0, 20, 0, 236))
    for shape in shapes:
        p.fill(shape, paint)
    for y1, y2, x in ((129, 126, 500), (163, 161, 516), (196, 195, 486)):
        p.stroke(f'M392 {y1}L{x} {y2}', deep, 4.5)
    if has_thumb:
        p.stroke('M384 112C372 96 372 84 380 72', deep, 4, .7)
    if is_own:
        p.stroke('M300 214C320 170 350 140 392 128M318 100C330 150 310 190 290 212', deep, 4.5, .6)
        for x in (440, 476):
            p.stroke(f'M{x} 98V120M{x + 10} 134V156M{x} 168V190', deep, 3.5, .45)
    else:
        for x, y in ((512, 106), (544, 141), (526, 176), (482, 209)):
            p.fill(ellipse(x, y, 11, 8.5), lighter(skin, .55))
        for y in (110, 146, 180, 211):
            p.stroke(f'M388 {y - 9}Q380 {y} 388 {y + 9}', deep, 4, .55)
    p.solid(box(232, 82, 44, 152, 12), CUFF, outline=6)


def sleeve(p, colour, has_buttons):
    p.solid('M-520 40L238 72Q246 72 246 82V234Q246 244 238 244L-520 282Z', colour, outline=7)
    if has_buttons:
        for x in (150, 182, 214):
            p.fill(circle(x, 224, 8), INK)
            p.fill(circle(x, 222.5, 6), GOLD)


def arm(name, draw, width=1120, mirrored=False, shift=0):
    p = Picture(width, 300, outline=6)
    with p.group(transform=f'translate({620 + shift} 0) scale(-1 1)' if mirrored else 'translate(500 0)'):
        draw(p)
    p.save(f'sponsors/{name}.svg')


def his_hand(name, skin, edge=INK):
    def draw(p):
        hand(p, skin, edge=edge)
        sleeve(p, SUIT, has_buttons=True)
    arm(name, draw)


def handshake():
    """Both hands in one another. The own sleeve stands by itself, since it has the club's colour."""
    p = Picture(1860, 300, outline=6)

    def finger(skin, *joints):
        limb(p, skin, capsule(*joints), p.fade((lighter(skin, .3), 1, 0), (skin, 1, 1), box=(0, 30, 0, 150)))
    with p.group(transform='translate(500 0)'):
        finger(HIS_SKIN, 380, 104, 470, 62, 52, 40)
        with p.group(transform='translate(860 0) scale(-1 1)'):
            hand(p, OWN_SKIN, is_own=True, has_thumb=False)
        hand(p, HIS_SKIN, has_thumb=False)
        sleeve(p, SUIT, has_buttons=True)
        finger(OWN_SKIN, 486, 84, 372, 128, 58, 42)
        p.fill(ellipse(366, 126, 12, 10), lighter(OWN_SKIN, .6))
    p.save('sponsors/handshake.svg')
    arm('handshakeSleeve', lambda p: sleeve(p, '#F3F8F6', has_buttons=False), 1860, mirrored=True, shift=740)


# What distracts him

def phone(p):
    with p.group(transform='rotate(14 48 48)'):
        p.solid(box(26, 6, 44, 84, 9), '#2A3E48')
        p.fill(box(31, 15, 34, 60, 3), GREEN)
        p.fill(circle(48, 45, 12), WHITE)
        p.fill(circle(48, 82, 3.4), SILVER)


def coffee(p):
    p.rod('M70 44C92 40 92 72 68 70', WHITE, 8)
    p.solid('M12 34H76L70 82Q69 88 62 88H26Q19 88 18 82Z', '#F3F8F6')
    p.fill(ellipse(44, 36, 28, 6), '#6B3A1E')
    p.rod('M32 22C26 14 38 12 32 4M54 22C48 14 60 12 54 4', SILVER, 5)


def paper_plane(p):
    p.solid(polygon((4, 46), (92, 8), (70, 84), (44, 62), soft=3), '#F3F8F6')
    p.fill(polygon((44, 62), (92, 8), (38, 54)), SILVER)
    p.solid(polygon((38, 54), (90, 10), (44, 62), (40, 82), soft=1), SILVER, outline=2)


def signature():
    p = Picture(300, 100)
    p.stroke('M14 70C20 20 44 8 50 26S24 84 34 78S62 44 70 48S62 72 74 68S92 44 98 50S92 72 104 64L118 14C112 50 112 74 '
             '124 66S142 40 150 48S142 72 156 66S176 40 182 50L178 70C184 50 196 40 204 50S206 74 222 62S262 40 288 54'
             'M40 88C110 78 200 80 270 86', '#1B3FA0', 5)
    p.save('sponsors/signature.svg')


def lightning(p):
    """Strikes where two hands touch."""
    p.solid(polygon((60, 4), (20, 50), (42, 52), (24, 92), (78, 40), (54, 38), (76, 8), soft=2), '#FFD23D')


def all_sponsors():
    for number_, sponsor in enumerate(SPONSORS):
        letter_head(*sponsor).save(f'sponsors/head{number_}.svg')
    his_hand('hisHand', HIS_SKIN)
    his_hand('hisHandAway', '#F07C6C', edge='#C21F2A')
    arm('ownHand', lambda p: hand(p, OWN_SKIN, is_own=True), mirrored=True)
    arm('ownSleeve', lambda p: sleeve(p, '#F3F8F6', has_buttons=False), mirrored=True)
    handshake()
    signature()
    for name, draw in dict(phone=phone, coffee=coffee, paperPlane=paper_plane, lightning=lightning).items():
        p = Picture()
        with p.inset(4.8, 4.8, 0.9):
            draw(p)
        p.save(f'sponsors/{name}.svg')
