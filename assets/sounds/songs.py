"""The music: bars written as text, played by the band, closed to a loop."""
import numpy as np

from crowd import clap_together, drum, murmur, roar, sing
from instruments import (bass, bells, electric_piano, hat, horns, kick, marimba, pitch, pluck, rim, shaker,
                         short_strings, snare, strings, tom)
from synth import at, convolved, echoes, high_pass, louder, mix, random, samples, stadium, wobble

CHORDS = {  # semitones above the root
    "": (0, 4, 7), "m": (0, 3, 7), "6": (0, 4, 7, 9), "7": (0, 4, 7, 10), "maj7": (0, 4, 7, 11),
    "m7": (0, 3, 7, 10), "m9": (0, 3, 7, 10, 14), "7sus": (0, 5, 7, 10),
}


def root_and_kind(name):
    """Splits "Bbmaj7" into "Bb" and "maj7"."""
    length = 2 if name[1:2] in ("b", "#") else 1
    return name[:length], name[length:]


def chord(name, lowest):
    """The frequencies of a chord, each note in the octave above `lowest`."""
    root, kind = root_and_kind(name)
    low = pitch(lowest)
    notes = (pitch(root + "2") * 2 ** (step / 12) for step in CHORDS[kind])
    return sorted(note * 2 ** np.ceil(np.log2(low / note) - 1e-9) for note in notes)


def bass_note(name):
    frequency = pitch(root_and_kind(name)[0] + "2")
    return frequency if frequency < 100 else frequency / 2


class Song:
    """Sounds on a grid of beats. What rings past the end goes on at the start, so the loop has no seam."""

    def __init__(self, tempo, bars):
        self.beat = 60 / tempo
        self.length = samples(bars * 4 * self.beat)
        self.dry, self.wet = np.zeros((2, 2, self.length + samples(8)))
        self.notes = {}  # what has been played once is not made again

    def note(self, *played):
        if played not in self.notes:
            instrument, frequency, seconds = played
            sound = instrument(frequency, seconds) if frequency else instrument()
            self.notes[played] = sound / np.max(np.abs(sound))
        return self.notes[played]

    def play(self, beat, instrument, loudness, frequency=None, beats=0.5, side=0.0, hall=0.2):
        """`side` is -1 for left to 1 for right, `hall` the share that goes into the reverb."""
        sound = louder(self.note(instrument, frequency, beats * self.beat), loudness + random.uniform(-1.2, 0.4))
        start = samples(max(0, beat * self.beat + random.normal(0, 0.003)))
        turn = np.pi / 4 * (1 + side)
        both = np.outer((np.cos(turn), np.sin(turn)), sound)
        self.dry[:, start:start + len(sound)] += both
        self.wet[:, start:start + len(sound)] += hall * both

    def drums(self, bars, instrument, loudness, *patterns, **place):
        """Patterns of sixteenths, "x" is a stroke and "o" a soft one; they take turns bar by bar."""
        for number, bar in enumerate(bars):
            for step, stroke in enumerate(patterns[number % len(patterns)].replace(" ", "")):
                if stroke != ".":
                    self.play(4 * bar + step / 4, instrument, loudness - 7 * (stroke == "o"), **place)

    def melody(self, first_bar, instrument, loudness, text, **place):
        """Eighths: a note, "-" holds it, "." is a rest; "|" is for the reader."""
        steps = text.replace("|", "").split()
        for number, note in enumerate(steps):
            if note not in "-.":
                held = 1
                while steps[number + held:number + held + 1] == ["-"]:
                    held += 1
                self.play(4 * first_bar + number / 2, instrument, loudness, pitch(note), held / 2, **place)

    def chords(self, first_bar, instrument, loudness, names, rhythm, lowest="E3", **place):
        """One chord a bar; the rhythm holds (beat, beats)."""
        for number, name in enumerate(names.split()):
            for start, beats in rhythm:
                for voice, frequency in enumerate(chord(name, lowest)):
                    beat = 4 * (first_bar + number) + start + 0.015 * voice
                    self.play(beat, instrument, loudness, frequency, beats, **place)

    def bass_line(self, first_bar, loudness, names, rhythm):
        """The chords' roots; the rhythm holds (beat, beats, semitones above the root)."""
        for number, name in enumerate(names.split()):
            for start, beats, step in rhythm:
                frequency = bass_note(name) * 2 ** (step / 12)
                self.play(4 * (first_bar + number) + start, bass, loudness, frequency, beats, hall=0.02)

    def finish(self):
        hall = [high_pass(convolved(channel, echoes(0.5, 4000)), 200) for channel in self.wet]
        full = np.array([np.pad(dry, (0, len(wet) - len(dry))) + 0.5 * wet for dry, wet in zip(self.dry, hall)])
        return folded(full, self.length)


def folded(sound, length):
    """Adds what rings past the end to the start."""
    laps = -(-sound.shape[1] // length)
    return np.pad(sound, ((0, 0), (0, laps * length - sound.shape[1]))).reshape(2, laps, length).sum(axis=1)


def general():
    """For hours of reading lists: slow chords, soft sticks, a melody that leaves room."""
    song = Song(96, 24)
    verse, bridge = "Fmaj7 Dm9 Bbmaj7 C6 Fmaj7 Am7 Bbmaj7 C6", "Dm7 Am7 Bbmaj7 F Gm7 Am7 Bbmaj7 C7sus"
    for first, names in ((0, verse), (8, verse), (16, bridge)):
        song.chords(first, electric_piano, -21, names, [(0, 1.4), (1.5, 0.4), (2.5, 1.3)], side=-0.2, hall=0.3)
        song.chords(first, strings, -27, names, [(0, 3.9)], "C4", side=0.3, hall=0.5)
        song.bass_line(first, -15, names, [(0, 1.3, 0), (1.5, 0.4, 0), (2.5, 0.9, 7), (3.5, 0.4, 12)])
    song.drums(range(24), kick, -9, "x.....x.x.......", "x.....x...x.....", hall=0.02)
    song.drums(range(24), rim, -8, "....x.......x...", "....x.......x..o", side=0.15)
    song.drums(range(24), shaker, -15, "x.o.x.o.x.o.x.oo", side=-0.4)
    song.drums(range(8, 24), hat, -16, "..x...x...x...x.", side=0.4)
    song.melody(0, marimba, -10, """
        A4 - C5 - - - D5 C5 | A4 - - - . . . .   | D5 - C5 - A4 - G4 - | G4 - - - . . C5 D5
        F5 - D5 - C5 - - -  | A4 - C5 - - - . .  | D5 - - C5 A4 - F4 - | G4 - - - - - . . """, side=0.2, hall=0.4)
    song.melody(8, electric_piano, -14, """
        . . C5 - F5 - E5 -  | C5 - - - A4 - - -  | . . D5 - F5 - A5 -  | G5 - - - E5 - - -
        . . C5 - F5 - A5 -  | G5 - E5 - - - . .  | F5 - - D5 C5 - D5 - | C5 - - - - - . . """, side=0.2, hall=0.5)
    song.melody(16, marimba, -10, """
        F5 - - E5 D5 - A4 -  | C5 - - - . . . .  | D5 - - C5 D5 - F5 - | C5 - - - - - . .
        Bb4 - - A4 Bb4 - D5 - | C5 - - - . . A4 C5 | D5 - C5 - D5 - F5 - | G5 - - - - - . . """, side=0.2, hall=0.4)
    song.melody(16, bells, -24, """
        . . . . A5 - - - | . . . . G5 - - - | . . . . F5 - - - | . . . . A5 - - -
        . . . . D6 - - - | . . . . C6 - - - | . . . . A5 - - - | . . . . C6 - - - """, side=-0.4, hall=0.7)
    return song.finish()


def team_select():
    """A new club, a new shirt: bright plucks, claps, horns that answer."""
    song = Song(118, 24)
    verse, chorus = "D A Bm G D A G A", "G A F#m Bm G A D D"
    for first, names in ((0, verse), (8, verse), (16, chorus)):
        song.chords(first, pluck, -18, names, [(beat, 0.4) for beat in (0.5, 1.5, 2.5, 3, 3.5)], "A3", side=-0.3)
        song.chords(first, strings, -24, names, [(0, 3.9)], "D4", side=0.3, hall=0.4)
        song.bass_line(first, -15, names, [(0, 0.7, 0), (0.75, 0.4, 0), (1.5, 0.4, 12),
                                           (2, 0.7, 0), (2.75, 0.4, 0), (3.5, 0.4, 7)])
    song.drums(range(24), kick, -7, "x...x...x...x...", hall=0.02)
    song.drums(range(24), snare, -5, "....x.......x...", "....x.......x..o")
    song.drums(range(24), hat, -11, "o.x.o.x.o.x.o.xo", side=0.3)
    song.drums(range(8, 24), hand_claps, -7, "....x.......x...", "....x.......x.x.", side=-0.2, hall=0.4)
    tune = """
        F#5 - A5 - F#5 - E5 D5 | E5 - - C#5 - - A4 - | D5 - F#5 - D5 - C#5 B4 | D5 - - B4 - - . .
        F#5 - A5 - B5 - A5 F#5 | E5 - - C#5 - - E5 - | D5 - B4 - D5 - G5 -    | E5 - - - - - . . """
    song.melody(0, pluck, -9, tune, side=0.15, hall=0.4)
    song.melody(8, pluck, -9, tune, side=0.15, hall=0.4)
    song.melody(8, horns, -19, """
        . . . . . . . . | . . . . . . A4 A4 | B4 - - - . . . . | . . . . . . B4 D5
        D5 - - - . . . . | . . . . . . A4 A4 | B4 - - - D5 - - - | C#5 - - - E5 - - - """, side=-0.3, hall=0.4)
    song.melody(16, horns, -12, """
        B4 - D5 - G5 - - F#5 | E5 - - - C#5 - E5 - | F#5 - - E5 C#5 - A4 - | B4 - - - - - . .
        B4 - D5 - G5 - - A5  | E5 - - - A5 - G5 -  | F#5 - - - - - E5 -    | D5 - - - - - . . """, hall=0.4)
    song.melody(16, bells, -21, """
        . . . . D6 - B5 - | . . . . C#6 - A5 - | . . . . C#6 - A5 - | . . . . D6 - F#6 -
        . . . . D6 - B5 - | . . . . C#6 - E6 - | F#6 - D6 - A5 - D6 - | F#6 - - - . . . . """, side=0.4, hall=0.6)
    return song.finish()


def pre_match():
    """The tunnel before kick-off: a pulse that does not let go, drums from the stands."""
    song = Song(100, 20)
    names = "Dm Dm Bb A Dm Dm Gm A Dm C Bb A Dm C Gm A Bb C Dm A"
    song.chords(0, strings, -20, names, [(0, 3.9)], "D3", side=-0.25, hall=0.4)
    song.bass_line(0, -14, names, [(0, 0.4, 0), (0.5, 0.4, 0), (1, 0.4, 0), (1.5, 0.4, 0),
                                   (2, 0.4, 0), (2.5, 0.4, 0), (3, 0.4, 0), (3.5, 0.4, 12)])
    for number, name in enumerate(names.split()):
        low, middle, high = chord(name, "D4")
        for step, frequency in enumerate((low, middle, high, middle) * 2):
            song.play(4 * number + step / 2, short_strings, -17 - 2 * (step % 2), frequency, side=0.3, hall=0.35)
    song.drums(range(20), stand_drum, -11, "x.....x.x.......", "x.....x.x...x.x.", hall=0.4)
    song.drums(range(4, 20), tom, -14, "..........x.x...", "......x...x.xxxx", side=-0.3, hall=0.4)
    song.drums(range(20), hat, -13, "x.o.x.o.x.o.x.oo", side=0.35)
    song.drums(range(8, 20), hand_claps, -9, "....x.......x...", "....x...x...x.x.", hall=0.5)
    song.melody(8, horns, -12, """
        D4 - - - A4 - - - | G4 - - - E4 - - - | F4 - - - D4 - - - | E4 - - - - - . .
        D4 - - - A4 - - - | G4 - - - C5 - - - | Bb4 - - - A4 - G4 - | A4 - - - - - . .
        D5 - - - Bb4 - - - | C5 - - - E5 - - - | D5 - - - - - - - | C#5 - - - - - . . """, hall=0.5)
    return song.finish()


def mini_game():
    """Quick feet: a marimba that dribbles over a springy bass."""
    song = Song(126, 24)
    verse, bridge = "Am7 D7 Am7 D7 Am7 D7 Fmaj7 G6", "Fmaj7 G6 Am7 Am7 Fmaj7 G6 Em7 Em7"
    for first, names in ((0, verse), (8, verse), (16, bridge)):
        song.chords(first, electric_piano, -21, names, [(beat, 0.3) for beat in (0.5, 1.75, 2.5, 3.25)], "G3",
                    side=-0.3)
        song.bass_line(first, -14, names, [(0, 0.4, 0), (0.75, 0.2, 12), (1.5, 0.3, 0),
                                           (2, 0.3, 7), (2.75, 0.2, 12), (3.5, 0.3, 10)])
    song.drums(range(24), kick, -7, "x.....x...x.....", "x.....x.x.x.....", hall=0.02)
    song.drums(range(24), snare, -5, "....x..o.o..x...", "....x..o.o..x..x")
    song.drums(range(24), hat, -12, "x.xox.xox.xox.xo", side=0.3)
    song.drums(range(8, 24), hand_claps, -9, "....x.......x...", side=-0.2, hall=0.4)
    riff = """
        A4 C5 . D5 E5 . D5 C5 | D5 . F#5 . E5 D5 . . | A4 C5 . D5 E5 . G5 E5 | D5 . C5 . A4 . . .
        A4 C5 . D5 E5 . D5 C5 | D5 . F#5 . A5 F#5 . . | A5 . G5 . E5 . C5 . | D5 . E5 . G5 . . . """
    song.melody(0, marimba, -8, riff, side=0.2, hall=0.3)
    song.melody(8, marimba, -8, riff, side=0.2, hall=0.3)
    song.melody(8, bells, -22, """
        . . . . . . . . | . . . . . . A5 - | . . . . . . . . | . . . . . . E6 -
        . . . . . . . . | . . . . . . A5 - | C6 - - - E6 - - - | D6 - - - . . . . """, side=-0.4, hall=0.5)
    song.melody(16, horns, -13, """
        C5 - - A4 C5 - E5 - | D5 - - B4 D5 - G5 - | E5 - - - - - . . | . . A4 C5 E5 - D5 C5
        C5 - - A4 C5 - E5 - | D5 - - B4 D5 - G5 - | B4 - - - D5 - - - | E5 - - - - - . . """, hall=0.35)
    return song.finish()


def stadium_atmosphere():
    """A full house between two chances; now and then a block drums, claps and sings."""
    seconds, overlap = 44, 4
    length = seconds + overlap
    left, right = (mix(murmur(length), 0.7 * roar(wobble(length, 0.4, 0.5), 640)) for _ in range(2))
    rhythm = [0, 0.5, 1, 1.25, 1.5, 2, 2.5]
    tune = [("F3", 0.75), ("A3", 0.75), ("C4", 1), ("A3", 0.5), ("G3", 1)]
    block = stadium(mix(at(7, 0.5 * drum([3 * lap + stroke for lap in range(4) for stroke in rhythm])),
                        at(13, 0.6 * clap_together([3 * lap + stroke for lap in range(2) for stroke in rhythm])),
                        at(26, 0.6 * sing(45, 3 * tune))), 1)[:samples(length)]
    block = 0.5 * np.pad(block, (0, samples(length) - len(block)))
    return seamless(np.array([left + block, right + 0.6 * block]), samples(overlap))


def seamless(sound, overlap):
    """Blends the end into the start."""
    blend = np.sin(np.linspace(0, np.pi / 2, overlap))
    body = sound[:, :-overlap].copy()
    body[:, :overlap] = body[:, :overlap] * blend + sound[:, -overlap:] * blend[::-1]
    return body


def hand_claps():
    return clap_together((0.05,), 9)


def stand_drum():
    return drum((0,))
