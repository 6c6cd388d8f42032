"""The flags of the countries, cut from the colour emoji of the Noto fonts."""
import subprocess

from fontTools.ttLib import TTFont

from .canvas import *

FONT = '/usr/share/fonts/truetype/noto/NotoColorEmoji.ttf'
LICENCE = '/usr/share/doc/fonts-noto-color-emoji/copyright'
BRITISH = {'en': 'gbeng', 'ct': 'gbsct', 'wa': 'gbwls'}
LETTER, TAG = 0x1F1E6 - ord('a'), 0xE0000      # a flag is spelt with letters of its own


def flag_glyphs(font):
    """Glyph names of all flags by lower-case country code."""
    names = {glyph: character for character, glyph in font.getBestCmap().items()}
    spelt = {}
    for lookup in font['GSUB'].table.LookupList.Lookup:
        for table in lookup.SubTable:
            for first, ligatures in getattr(table, 'ligatures', {}).items():
                for ligature in ligatures:
                    characters = [names.get(glyph, 0) for glyph in (first, *ligature.Component)]
                    for start in (LETTER, TAG):
                        letters = [character - start for character in characters if character not in (0x1F3F4, 0xE007F)]
                        if all(ord('a') <= letter <= ord('z') for letter in letters):
                            spelt[''.join(map(chr, letters))] = ligature.LigGlyph
    flags = {code: glyph for code, glyph in spelt.items() if len(code) == 2}
    return flags | {code: spelt[name] for code, name in BRITISH.items()}


def world():
    """Stands for all countries."""
    p = Picture(96, 66, outline=0)
    p.fill(box(0, 0, 96, 66, 5), p.fade(TEAL, GROUND_LIGHT))
    p.fill(circle(48, 33, 25), WHITE, 0.2)
    p.stroke(circle(48, 33, 25) + 'M23 33H73M48 8C34 20 34 46 48 58M48 8C62 20 62 46 48 58M28 20Q48 29 68 20M28 46Q48 37 68 46', WHITE, 3)
    subprocess.run(['rsvg-convert', '-o', str(FOLDER / 'flags' / 'world.png')], input=p.markup().encode(), check=True)


def all_flags():
    font = TTFont(FONT)
    bitmaps = font['CBDT'].strikeData[0]
    (FOLDER / 'flags').mkdir(exist_ok=True)
    for code, glyph in flag_glyphs(font).items():
        subprocess.run(['convert', 'png:-', '-trim', '+repage', '-resize', '96x', '-strip', str(FOLDER / 'flags' / f'{code}.png')],
                       input=bitmaps[glyph].imageData, check=True)
    world()
    # A few colours are enough for a flag, and make it a quarter as large.
    subprocess.run(['pngquant', '--force', '--ext', '.png', '--nofs', '--strip', '64', *(FOLDER / 'flags').glob('*.png')], check=True)
    (FOLDER / 'flags' / 'LICENSE.txt').write_text(
        'The flags are cut from the font Noto Color Emoji; its licence follows.\n\n' + open(LICENCE).read())
