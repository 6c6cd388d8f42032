"""The eight people who run the club with the player: they say all that the game has to say.

All share one build: the head is centred on (200, 165), the neck meets the
shoulders at y = 262, and the picture ends at the waist.
"""
from .canvas import *

MIRROR = 'translate(400 0) scale(-1 1)'


class Portrait(Picture):
    def __init__(self, close_up):
        super().__init__(400, 480, outline=5)
        self.rim = 3
        self.close_up = close_up            # head and shoulders only: no hands, nothing held

    def both(self, draw):
        """Draws something on the left and again, mirrored, on the right."""
        draw()
        with self.group(transform=MIRROR):
            draw()

    def markup(self):
        markup = super().markup()
        if self.close_up:
            markup = markup.replace('width="400" height="480" viewBox="0 0 400 480"', 'width="128" height="128" viewBox="66 27 268 268"')
        return markup


# Body

def torso(p, colour, broad=140):
    """Shoulders and trunk, the arms hanging at its sides."""
    left, right = 200 - broad, 200 + broad
    p.solid(f'M162 252Q200 304 238 252C262 268 {right - 44} 272 {right - 18} 288C{right + 6} 304 {right + 12} 360 {right + 14} 486'
            f'H{left - 14}C{left - 12} 360 {left - 6} 304 {left + 18} 288C{left + 44} 272 138 268 162 252Z', colour)
    for side in (-1, 1):
        x = 200 + side * (broad - 40)
        p.stroke(f'M{x} 372Q{x + side * 6} 420 {x + side * 2} 484', darker(colour, 0.55), 5, 0.8)


def neck(p, skin, width=29):
    p.solid(f'M{200 - width} 200V252Q164 268 154 274Q200 330 246 274Q236 268 {200 + width} 252V200Z', darker(skin, 0.1), rim=0)
    p.fill(f'M{200 - width} 214Q200 262 {200 + width} 214V232Q200 276 {200 - width} 240Z', darker(skin, 0.42), 0.6)


def forearm(p, colour, elbow, wrist, width):
    """The upper arm is the side of the trunk; from the elbow the arm comes forward."""
    shape = line(elbow, wrist)
    p.stroke(shape, INK, width + 10)
    p.stroke(shape, p.fade(lighter(colour, 0.14), darker(colour, 0.3), box=(0, wrist[1] - width / 2, 0, elbow[1] + width / 3)), width)


def fingers(p, x, y, skin, turn=0, size=1.0, thumb=True):
    """A hand that holds an edge: four fingers in front, the knuckles to the right."""
    with p.group(transform=f'translate({x} {y}) rotate({turn}) scale({size})'):
        p.solid(box(-6, -30, 40, 60, 16), skin, rim=0)
        for i in range(4):
            p.solid(box(-22, -31 + i * 15.5, 40, 15, 7.5), lighter(skin, 0.05), outline=3, rim=2)
        p.fill(box(2, -27, 30, 54, 12), p.fade(lighter(skin, 0.08), skin))
        if thumb:
            p.solid(capsule(14, -26, -10, -44, 18, 15), skin, outline=3.5, rim=2)


def suit(p, colour, tie, shirt='#FFFFFF', broad=140):
    torso(p, colour, broad)
    p.fill('M160 252L200 372L240 252Q200 306 160 252Z', p.fade(shirt, darker(shirt, 0.18)))
    if tie:
        p.solid(polygon((191, 288), (209, 288), (217, 352), (200, 380), (183, 352), soft=2), tie, outline=2.5, rim=0)
        p.solid(polygon((186, 270), (214, 270), (208, 291), (192, 291), soft=3), lighter(tie, 0.1), outline=2.5, rim=2)
    def side():
        p.solid(polygon((163, 246), (174, 254), (198, 284), (184, 294), (168, 270), soft=2), shirt, outline=2.5, rim=0)
        p.solid(polygon((157, 250), (140, 270), (128, 312), (148, 318), (140, 332), (199, 400), (201, 376), soft=3), lighter(colour, 0.08), outline=3, rim=2)
    p.both(side)
    p.stroke('M200 396V486', darker(colour, 0.6), 4)


def tracksuit(p, colour, stripe, broad=138):
    torso(p, colour, broad)
    def side():
        x = 200 - broad
        p.fill(f'M{x + 30} 280C{x + 8} 296 {x + 4} 340 {x} 486H{x + 14}C{x + 16} 350 {x + 20} 306 {x + 44} 276Z', stripe, 0.95)
        p.solid('M161 240C150 252 152 268 158 276L196 306L200 288C182 282 168 262 170 244Z', darker(colour, 0.1), outline=3.5, rim=2)
    p.both(side)
    p.stroke('M200 304V486', darker(colour, 0.65), 7)
    p.stroke('M200 304V486', SILVER, 2.5, stroke_dasharray='4 5')
    p.solid(box(194, 318, 12, 20, 4), SILVER, outline=2, rim=0)


def badge(p, x, y, size=0.4):
    """The club's crest on the chest."""
    crest = 'M0 -24L20 -17V4C20 16 10 22 0 27C-10 22 -20 16 -20 4V-17Z'
    with p.group(transform=f'translate({x} {y}) scale({size * 2.2})'):
        p.fill(crest, INK, stroke=INK, stroke_width=4)
        p.fill(crest, WHITE)
        p.fill(crest, GREEN, transform='scale(.8)')
        p.fill(star(0, 0, 11, 5, soft=1), WHITE)


# Face

def head(p, skin, width=62, jaw=44, chin=240, ears=True):
    if ears:
        def ear():
            p.solid(ellipse(200 - width, 170, 13, 18), skin, rim=2)
            p.fill(ellipse(199 - width, 171, 6, 10), darker(skin, 0.35), 0.6)
        p.both(ear)
    left, right = 200 - width, 200 + width
    p.solid(f'M{left} 150C{left} 76 {right} 76 {right} 150C{right} 196 {200 + jaw} {chin} 200 {chin}'
            f'C{200 - jaw} {chin} {left} 196 {left} 150Z', skin, low=darker(skin, 0.12))
    p.fill(f'M{right - 1} 140C{right} 196 {200 + jaw} {chin - 1} 200 {chin - 1}C{200 + jaw * 0.6} {chin - 12} {right - 18} 200 {right - 14} 140Z',
           darker(skin, 0.35), 0.32)


def eyes(p, iris='#4A2F1D', brow='#2B1D17', lashes=False, brow_width=8, raise_by=0, gap=27, y=166):
    def eye():
        x = 200 - gap
        p.fill(ellipse(x, y + 0.5, 13, 11.5), WHITE)
        p.stroke(f'M{x - 15} {y - 1}Q{x} {y - 18} {x + 14} {y - 3}', '#1C1412', 5 if lashes else 4)
        if lashes:
            p.stroke(f'M{x - 14} {y - 5}L{x - 21} {y - 11}M{x - 9} {y - 11}L{x - 14} {y - 18}', '#1C1412', 3.5)
        top = y - 29 - raise_by
        p.stroke(f'M{x - 18} {top + 5}Q{x - 4} {top - 8} {x + 14} {top + 2}', brow, brow_width)
    p.both(eye)
    for x in (200 - gap, 200 + gap):        # both look the same way, and catch the same light
        p.fill(circle(x + 1, y + 1, 9.8), iris)
        p.fill(circle(x + 1, y + 1, 5.6), '#0C0A0A')
        p.fill(circle(x - 2.5, y - 3, 3.4), WHITE)


def nose(p, skin, width=11, y=192):
    p.fill(f'M198 166C194 178 {199 - width} {y - 6} {200 - width} {y}Q200 {y + 9} {200 + width} {y}C{200 + width} {y - 6} 206 180 204 168Z', darker(skin, 0.2), 0.35)
    p.stroke(f'M{200 - width} {y}Q200 {y + 8} {200 + width} {y}', darker(skin, 0.5), 4, 0.8)
    p.fill(ellipse(199, y - 6, 5, 4), WHITE, 0.35)


def smile(p, lips='#8E3B34', wide=24, y=208, open_by=17):
    left, right = 200 - wide, 200 + wide
    mouth = f'M{left} {y}Q200 {y + 7} {right} {y}Q{right - 6} {y + open_by} 200 {y + open_by}Q{left + 6} {y + open_by} {left} {y}Z'
    p.fill(mouth, '#5B1D20', stroke=lips, stroke_width=4, stroke_linejoin='round')
    p.fill(f'M{left + 3} {y + 2}Q200 {y + 8} {right - 3} {y + 2}L{right - 8} {y + 8}Q200 {y + 13} {left + 8} {y + 8}Z', WHITE)


def cheeks(p, colour='#FF6B4A', opacity=0.22):
    p.fill(ellipse(165, 195, 11, 8) + ellipse(235, 195, 11, 8), colour, opacity)


def glasses(p, colour, round_=True):
    def lens():
        shape = circle(173, 167, 22) if round_ else box(150, 148, 46, 35, 12)
        p.fill(shape, '#CFF5FF', 0.08)
        p.stroke(shape, colour, 5.5)
        p.stroke('M151 163L138 159', colour, 5)
    p.both(lens)
    p.stroke('M194 163Q200 157 206 163', colour, 5)
    p.stroke('M160 160L169 152M216 160L225 152', WHITE, 3.5, 0.45)


def shine(p, shape, opacity=0.22, width=7):
    p.stroke(shape, WHITE, width, opacity)


# The people

def president(p):
    skin, hair = '#EDB48C', '#DCE4E6'
    neck(p, skin, 33)
    suit(p, '#1D3F63', GREEN, broad=150)
    if not p.close_up:
        p.solid(polygon((262, 330), (302, 326), (304, 340), (264, 344), soft=2), darker('#1D3F63', 0.2), outline=2.5, rim=0)
        p.fill(polygon((268, 331), (273, 312), (284, 322), (293, 310), (298, 328), soft=2), ORANGE)
    badge(p, 118, 328, 0.28)
    head(p, skin, 64, 52, 242)
    p.solid('M134 168C122 118 138 70 196 62C262 56 284 112 266 168C262 160 260 146 256 134C250 116 240 104 214 100C186 98 158 104 148 128C142 142 140 156 134 168Z', hair)
    p.stroke('M160 92C182 74 216 74 240 90M150 110C164 92 186 86 206 88', darker(hair, 0.35), 4, 0.5)
    eyes(p, '#3F6E8C', '#B9C6CA', brow_width=11)
    p.stroke('M143 190Q138 182 140 176M257 190Q262 182 260 176M170 122Q200 114 230 122', darker(skin, 0.4), 3, 0.45)
    cheeks(p, '#F2583E', 0.28)
    nose(p, skin, 14, 194)
    smile(p, wide=20, y=214, open_by=14)
    p.solid('M200 200C214 194 236 202 244 218C226 220 212 216 200 212C188 216 174 220 156 218C164 202 186 194 200 200Z', hair, outline=3, rim=2)


def sporting_director(p):
    skin, hair = '#8A5233', '#231A1C'
    curls = ''.join(circle(*around(200, 132, 66, a), 30) for a in range(-115, 116, 23)) + circle(200, 118, 66)
    p.solid(curls, hair, low='#171113')
    neck(p, skin, 25)
    suit(p, '#E8862A', None, shirt='#F6FBFA', broad=124)
    p.stroke('M172 262Q200 316 228 262', GOLD, 4)
    p.fill(circle(200, 291, 6), GOLD)
    head(p, skin, 58, 38, 240)
    p.solid('M140 158C138 112 160 88 200 88S262 112 260 158C254 128 236 116 200 116S146 128 140 158Z', hair, outline=0, rim=0)
    for x, y in ((152, 82), (184, 62), (222, 64), (252, 88)):
        shine(p, arc(x, y, 13, -60, 40), 0.16, 5)
    eyes(p, '#3A2012', hair, lashes=True, brow_width=6)
    cheeks(p, '#FF5A3A', 0.16)
    nose(p, skin, 12)
    smile(p, '#A5363E', 24)
    for x in (141, 259):
        p.stroke(circle(x, 200, 9), GOLD, 4.5)
    if not p.close_up:                                  # on the phone with an agent
        forearm(p, '#E8862A', (92, 476), (128, 428), 50)
        p.solid(box(120, 326, 46, 84, 9), '#24353C')
        p.fill(box(126, 334, 34, 62, 3), p.fade('#7FF0C8', '#1F9E95'))
        p.fill(star(143, 362, 11, 5, soft=1), WHITE)
        fingers(p, 130, 402, skin, 180, 0.78, thumb=False)


def financial_director(p):
    skin, hair = '#F2C79C', '#1D1E26'
    neck(p, skin, 27)
    torso(p, '#DDEAF0', 128)
    p.solid('M150 262L112 278C120 330 118 420 114 486H286C282 420 280 330 288 278L250 262L200 384Z', '#3A4A63', outline=4)
    p.solid(polygon((190, 290), (210, 290), (217, 350), (200, 376), (183, 350), soft=2), PURPLE, outline=2.5, rim=0)
    p.both(lambda: p.solid(polygon((164, 246), (176, 256), (199, 284), (180, 298), (160, 270), soft=2), WHITE, outline=3, rim=0))
    p.solid(polygon((187, 274), (213, 274), (208, 293), (192, 293), soft=3), lighter(PURPLE, 0.1), outline=2.5, rim=2)
    head(p, skin, 58, 42, 240)
    p.solid('M140 166C126 112 146 70 204 66C258 64 276 112 260 166C258 150 256 138 250 124C226 126 190 122 170 104C160 116 146 134 140 166Z', hair)
    shine(p, 'M182 84C206 74 232 82 246 100', 0.25)
    eyes(p, '#2A1A14', hair, brow_width=7, raise_by=5)
    cheeks(p, opacity=0.18)
    nose(p, skin, 10)
    smile(p, '#9A463C', 21)
    glasses(p, '#20303A')
    if not p.close_up:                                  # the good news are on his tablet
        forearm(p, '#DDEAF0', (322, 478), (296, 438), 50)
        p.solid(box(154, 360, 134, 100, 10), '#24353C')
        p.fill(box(163, 369, 116, 82, 4), p.fade('#0F5058', '#0A353B'))
        for i, height in enumerate((18, 28, 24, 42, 56)):
            p.fill(box(172 + i * 20, 444 - height, 13, height, 2), GREEN if i < 4 else GOLD)
        p.stroke('M176 412L198 402L218 404L246 384', WHITE, 4)
        fingers(p, 286, 424, skin, 0, 0.78)


def assistant_manager(p):
    skin, hair = '#F0B890', '#B4522A'
    neck(p, skin, 33)
    tracksuit(p, '#1E8B4A', WHITE, 146)
    badge(p, 262, 338, 0.3)
    p.stroke('M164 262Q176 330 196 352M236 262Q226 330 206 352', ORANGE, 5)
    p.solid(polygon((184, 350), (222, 350), (222, 364), (210, 366), (204, 380), (188, 380), (180, 366), soft=5), GOLD, outline=3.5, rim=2)
    beard = 'M137 150C136 196 144 252 200 254S264 196 263 150C258 176 252 192 240 196C224 190 176 190 160 196C148 192 142 176 137 150Z'
    p.stroke(beard, INK, 10)
    head(p, skin, 62, 52, 242)
    p.solid(beard, hair, outline=0, rim=0)
    eyes(p, '#3B7A4B', hair, brow_width=9)
    nose(p, skin, 13)
    smile(p, '#8E3B34', 22, 210, 16)
    p.stroke('M178 203Q190 196 200 201Q210 196 222 203', hair, 9)
    p.solid('M134 142C130 80 160 52 202 52S272 80 266 142C226 126 174 126 134 142Z', '#156B3A')
    p.stroke('M200 54V126M166 62C156 84 152 106 152 132M234 62C244 84 248 106 248 132', darker('#156B3A', 0.5), 3, 0.7)
    p.solid('M130 144C158 112 242 112 270 144C282 152 274 160 262 156C222 138 178 138 138 156C126 160 118 152 130 144Z', ORANGE, outline=4)
    badge(p, 200, 98, 0.3)
    if not p.close_up:                                  # a clipboard with the line-up
        forearm(p, '#1E8B4A', (72, 478), (104, 444), 54)
        with p.group(transform='rotate(-7 150 410)'):
            p.solid(box(98, 350, 106, 134, 8), '#A9713F')
            p.fill(box(106, 364, 90, 124, 3), '#F4FBF9')
            p.solid(box(132, 342, 38, 18, 5), SILVER, outline=3, rim=2)
            p.stroke('M116 380L130 394M130 380L116 394M172 430L186 444M186 430L172 444', RED, 5)
            p.stroke(circle(178, 386, 8), GREEN, 5)
            p.stroke('M126 440C124 410 160 424 168 402', GROUND_LIGHT, 5, stroke_dasharray='8 8')
        fingers(p, 108, 440, skin, 180, 0.8, thumb=False)


def physio(p):
    skin, hair = '#F6C9A8', '#F0BC4E'
    p.solid('M232 92C290 74 322 118 308 170C300 206 314 226 298 250C272 250 256 214 262 176Z', hair)
    p.stroke('M270 106C294 124 290 170 286 222', darker(hair, 0.4), 4, 0.5)
    neck(p, skin, 25)
    torso(p, '#F2F8F8', 122)
    p.fill('M100 282C86 300 82 340 78 486H112C112 380 116 320 124 276ZM300 282C314 300 318 340 322 486H288C288 380 284 320 276 276Z', TEAL)
    p.both(lambda: p.solid(polygon((164, 246), (156, 268), (178, 306), (200, 286), soft=3), TEAL, outline=3.5, rim=2))
    p.stroke('M200 290V334', darker('#F2F8F8', 0.35), 4)
    p.solid(circle(150, 344, 17), GREEN, outline=3, rim=2)
    p.stroke('M139 346H145L149 336L154 353L157 346H162', WHITE, 3.5)
    head(p, skin, 57, 38, 240)
    p.solid('M140 172C122 108 152 66 206 66C260 68 274 118 260 172C258 146 250 128 232 112C214 128 172 136 150 136C146 146 142 158 140 172Z', hair)
    shine(p, 'M168 92C190 78 214 78 234 90', 0.45)
    with p.group(transform='rotate(-35 256 92)'):
        p.solid(box(245, 77, 22, 30, 8), TEAL, outline=4)
    eyes(p, '#2E88B8', '#B98228', lashes=True, brow_width=6)
    p.fill(''.join(circle(x, y, 1.8) for x, y in ((156, 190), (164, 195), (171, 189), (229, 189), (236, 195), (244, 190))), '#C9764A', 0.7)
    cheeks(p, '#FF5C4A', 0.22)
    nose(p, skin, 9)
    smile(p, '#C24A4E', 23)
    if not p.close_up:                                  # cold spray at hand
        forearm(p, '#F2F8F8', (316, 480), (286, 446), 46)
        p.solid(box(234, 372, 40, 100, 10), '#3FB6E8')
        p.solid(box(242, 354, 24, 20, 5), WHITE, outline=4)
        p.fill(box(234, 402, 40, 36, 0), WHITE)
        p.stroke('M254 408V432M244 414L264 426M264 414L244 426', '#3FB6E8', 4)
        fingers(p, 272, 436, skin, 0, 0.74)


def stadium_manager(p):
    skin, hair = '#B5774B', '#2A1D18'
    neck(p, skin, 38)
    torso(p, '#2C5878', 156)
    p.solid('M150 258L98 280C108 330 106 420 102 486H190V318ZM250 258L302 280C292 330 294 420 298 486H210V318Z', ORANGE, outline=4)
    def stripes():
        p.fill('M122 270L150 258C150 330 152 420 150 486H124C126 420 128 330 122 270Z', '#F4FFD0')
        p.fill('M106 404H189V428H105Z', '#F4FFD0')
        p.solid(polygon((160, 244), (150, 264), (176, 304), (200, 284), soft=3), '#2C5878', outline=3.5, rim=2)
    p.both(stripes)
    head(p, skin, 68, 60, 246)
    p.fill('M133 160V186C138 196 146 190 146 178V150ZM267 160V186C262 196 254 190 254 178V150Z', hair)
    eyes(p, '#3A2012', hair, brow_width=10)
    cheeks(p, '#FF5A3A', 0.18)
    nose(p, skin, 16, 194)
    smile(p, '#7A3028', 23, 216, 15)
    p.solid('M200 201C220 192 244 206 248 226C228 224 212 220 200 214C188 220 172 224 152 226C156 206 180 192 200 201Z', hair, outline=2.5, rim=2)
    p.solid('M130 136C124 74 158 46 200 46S276 74 270 136Z', GOLD)
    p.solid(box(184, 36, 32, 96, 12), lighter(GOLD, 0.15), outline=3.5)
    p.stroke('M160 66C148 84 144 106 144 128M240 66C252 84 256 106 256 128', darker(GOLD, 0.4), 4, 0.6)
    p.solid('M118 132H282Q292 132 290 142Q288 152 276 150C226 142 174 142 124 150Q112 152 110 142Q108 132 118 132Z', GOLD)
    if not p.close_up:                                  # a radio, as something always needs him
        forearm(p, '#2C5878', (64, 476), (102, 440), 58)
        p.rod('M112 352V326', '#33444C', 7)
        p.solid(box(100, 350, 50, 104, 9), '#33444C')
        p.fill(box(108, 360, 34, 20, 3), '#8DF07A')
        p.stroke('M110 392H140M110 402H140M110 412H140', INK, 4)
        fingers(p, 108, 432, skin, 180, 0.84, thumb=False)


def youth_coach(p):
    skin, cloth = '#DDA273', '#27B39B'
    p.solid('M200 56C112 56 108 150 122 210C126 244 112 262 104 286C160 318 240 318 296 286C288 262 274 244 278 210C292 150 288 56 200 56Z', darker(cloth, 0.25))
    tracksuit(p, '#15616D', GREEN, 126)
    p.solid('M142 214C128 250 122 270 116 284C150 322 250 322 284 284C278 270 272 250 258 214C240 262 160 262 142 214Z', cloth)
    p.stroke('M140 262C170 290 226 292 258 266M132 284C166 308 216 310 240 302', darker(cloth, 0.45), 4, 0.5)
    head(p, skin, 57, 40, 240, ears=False)
    p.solid('M200 58C120 58 114 140 132 206C140 236 166 254 200 254S260 236 268 206C286 140 280 58 200 58ZM200 104C240 104 254 132 254 166C254 206 230 238 200 238S146 206 146 166C146 132 160 104 200 104Z',
            cloth, fill_rule='evenodd', outline=4)
    shine(p, 'M150 98C166 76 200 70 224 76', 0.35)
    p.stroke('M258 110C270 140 268 180 256 212', darker(cloth, 0.45), 4, 0.45)
    eyes(p, '#4A2C14', '#3A241A', lashes=True, brow_width=6.5, gap=25)
    cheeks(p, '#FF5A3A', 0.2)
    nose(p, skin, 10)
    smile(p, '#B5444A', 23)
    if not p.close_up:                                  # always a ball under the arm
        p.ball(266, 396, 56, (0.5, 0.3, 0.1))
        forearm(p, '#15616D', (322, 446), (288, 462), 46)
        fingers(p, 258, 458, skin, 70, 0.74, thumb=False)


def secretary(p):
    skin, hair = '#F4C4A0', '#7A3B22'
    p.solid('M200 58C118 56 110 134 116 196C120 236 98 262 112 306C140 330 180 316 200 300C220 316 260 330 288 306C302 262 280 236 284 196C290 134 282 56 200 58Z', hair)
    neck(p, skin, 24)
    torso(p, '#14877F', 118)
    p.fill('M166 250L200 330L234 250Q200 288 166 250Z', skin)
    p.both(lambda: p.solid(polygon((166, 244), (150, 264), (164, 300), (198, 344), (200, 326), soft=4), '#F2FAF9', outline=3.5, rim=2))
    p.stroke('M200 342V486', darker('#14877F', 0.6), 4)
    p.fill(circle(200, 368, 5) + circle(200, 404, 5), GOLD)
    p.stroke('M178 264Q200 312 222 264', GOLD, 3)
    def locks():
        p.solid('M142 130C122 170 138 206 128 240C118 270 128 296 146 304C164 280 150 252 152 226C152 200 140 176 146 150Z', hair, outline=4)
        p.stroke('M138 190C144 220 132 250 140 284', lighter(hair, 0.4), 4, 0.45)
    p.both(locks)
    head(p, skin, 56, 38, 240, ears=False)
    p.solid('M138 184C124 108 152 64 208 64C262 66 276 122 262 184C262 152 252 130 226 106C206 134 168 140 150 142C144 154 140 168 138 184Z', hair)
    shine(p, 'M164 96C184 78 216 76 240 92', 0.28)
    eyes(p, '#3B8A5A', '#5A2A18', lashes=True, brow_width=6)
    cheeks(p, '#FF5C4A', 0.24)
    nose(p, skin, 9)
    smile(p, '#D0414A', 23)
    p.stroke('M134 160C122 92 154 50 202 50S278 92 266 160', INK, 15)
    p.stroke('M134 160C122 92 154 50 202 50S278 92 266 160', '#E9F4F3', 7)
    p.solid(box(122, 150, 24, 42, 11), '#2C4048')
    p.solid(box(254, 150, 24, 42, 11), '#2C4048')
    p.stroke('M134 190C134 226 152 234 170 230', INK, 10)
    p.stroke('M134 190C134 226 152 234 170 230', '#E9F4F3', 4.5)
    p.solid(ellipse(172, 229, 9, 7), '#2C4048', outline=3, rim=2)
    if not p.close_up:                                  # the day's letters
        forearm(p, '#14877F', (92, 480), (118, 444), 44)
        with p.group(transform='rotate(-6 170 420)'):
            p.solid(polygon((118, 366), (166, 366), (176, 378), (248, 378), (248, 478), (118, 478), soft=6), darker(ORANGE, 0.2))
            p.solid(box(130, 358, 106, 100, 4), WHITE, outline=3)
            p.stroke('M144 374H222M144 386H204', '#9DB9BD', 5)
            p.solid(box(118, 396, 130, 88, 6), ORANGE, outline=4)
            badge(p, 188, 436, 0.42)
        fingers(p, 122, 436, skin, 180, 0.72, thumb=False)


PEOPLE = (president, sporting_director, financial_director, assistant_manager,
          physio, stadium_manager, youth_coach, secretary)


def default_manager():
    """Stands for a manager without a picture of his own."""
    p = Picture(128, outline=0)
    p.fill(box(0, 0, 128, 128), p.fade('#1B6A6E', '#0A353B'))
    p.fill(circle(64, 40, 62), p.glow(('#9DF5E0', 0.35), ('#9DF5E0', 0)))
    for dip, tone in ((0, '#BFEDE2'), (2.5, '#3E8F90')):
        p.fill(circle(64, 50 + dip, 25) + f'M14 {128 + dip}C14 96 38 84 64 84S114 96 114 {128 + dip}Z', tone)
    p.fill('M48 87L64 116L80 87Q64 82 48 87Z', '#E9FBF6')
    p.fill(polygon((60, 92), (68, 92), (71, 118), (64, 126), (57, 118), soft=1), GREEN)
    p.save('staff/defaultManager.svg')


def all_staff():
    for place, draw in enumerate(PEOPLE, 1):
        for close_up, folder in ((False, 'staff'), (True, 'staff/small')):
            p = Portrait(close_up)
            draw(p)
            p.save(f'{folder}/{place}.svg')
    default_manager()
