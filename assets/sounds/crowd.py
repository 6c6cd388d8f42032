"""The stands: many people who shout, sing, boo and clap, none exactly like the next."""
import numpy as np

from instruments import BELL, pitch, struck, thud
from synth import (RATE, at, band_pass, convolved, curve, even, fading, glide, high_pass, low_pass, mix, noise,
                   random, samples, saw, sine, stadium, wobble)

VOWELS = {  # where the mouth resonates, in Hz
    "a": (780, 1200, 2600), "e": (520, 1800, 2600), "i": (300, 2250, 3000),
    "o": (520, 880, 2500), "u": (320, 780, 2300),
}


def mouth(sound, vowel):
    return low_pass(sum(band_pass(sound, centre, 90 + centre / 9) * loudness
                        for centre, loudness in zip(VOWELS[vowel], (1, 0.7, 0.35))), 4500)


def delayed(values, late):
    return np.concatenate([np.full(late, values[0]), values[:len(values) - late]])


@even
def shout(people, melody, loudness, vowels="a", register=0.3, late=0.09):
    """People who follow one melody (Hz) and one loudness, each a little `late` and in another `register` (octaves)."""
    seconds = len(melody) / RATE
    throats = {vowel: np.zeros(len(melody)) for vowel in vowels}
    for _ in range(people):
        wait = min(samples(random.exponential(late)), len(melody) // 2)
        own_pitch = delayed(melody, wait) * 2 ** random.normal(0, register) * wobble(seconds, 6, 0.035)
        voice = saw(own_pitch, seconds) + 0.35 * noise(seconds)
        throats[random.choice(list(vowels))] += voice * delayed(loudness, wait) * wobble(seconds, 4, 0.5)
    return mix(*(mouth(sound, vowel) for vowel, sound in throats.items()))


@even
def sing(people, melody, vowel="o"):
    """A chant in octaves; `melody` holds (note, seconds) and None is a breath."""
    notes = [(pitch(note) if note else None, samples(length)) for note, length in melody]
    frequency, loudness, last = [], [], next(note for note, _ in notes if note)
    for note, length in notes:
        last = note or last
        frequency.append(np.full(length, last))
        ends = min(length // 3, samples(0.06))
        syllable = np.interp(np.arange(length), (0, ends, length - ends, length), (0.15, 1, 0.8, 0.15))
        loudness.append(syllable if note else np.zeros(length))
    frequency, loudness = np.concatenate(frequency), np.concatenate(loudness)
    return mix(*(shout(people // 3, frequency * octave, loudness, vowel, 0.012, 0.025) for octave in (0.5, 1, 1)))


@even
def roar(loudness, colour=850):
    """The far stands, where single voices no longer stand out: breath in wandering bands."""
    seconds = len(loudness) / RATE
    source = noise(seconds)
    bands = (colour * ratio for ratio in (0.4, 0.65, 1, 1.5, 2.3, 3.6))
    breath = sum(band_pass(source, centre, centre * 0.45) * wobble(seconds, 3.5, 0.45) / (0.5 + centre / colour)
                 for centre in bands)
    return low_pass(breath, 3000) * loudness


@even
def murmur(seconds, people=40):
    """Talk in the stands: the same sentence over and over, everybody at another time."""
    sentence = np.clip(wobble(seconds, 5, 1) - 0.6, 0, 1)
    talk = shout(people, 190 * wobble(seconds, 3, 0.2), sentence, "aeou", late=2)
    return mix(talk, 0.8 * roar(np.ones(samples(seconds)), 600))


def clap():
    return band_pass(noise(0.06), random.uniform(900, 1900), 1100) * fading(0.06, random.uniform(0.006, 0.011))


@even
def applause(loudness, people=70):
    """Everyone claps at their own pace; a few kinds of hands are enough."""
    seconds = len(loudness) / RATE
    hands = [np.zeros(len(loudness)) for _ in range(6)]
    for person in range(people):
        strokes = np.cumsum(random.normal(1 / random.uniform(3.4, 5), 0.02, int(5 * seconds) + 2))
        places = ((strokes + random.uniform(-0.3, 0)) * RATE).astype(int)
        hands[person % 6][places[(places >= 0) & (places < len(loudness))]] += random.uniform(0.3, 1)
    return mix(*(convolved(stroke * loudness, clap()) for stroke in hands))


@even
def clap_together(times, people=25):
    """Claps of a whole block at the given seconds."""
    return mix(*(at(max(0, time + random.normal(0, 0.014)), random.uniform(0.4, 1) * clap())
                 for time in times for _ in range(people)))


@even
def drum(times):
    """The big drum behind the goal."""
    skin = mix(thud(62, 0.6), 0.4 * band_pass(noise(0.1), 300, 400) * fading(0.1, 0.03))
    return mix(*(at(time, random.uniform(0.8, 1) * skin) for time in times))


@even
def horn(seconds, frequency=233):
    """A fan's air horn."""
    blast = mix(saw(frequency, seconds), saw(frequency * 1.26, seconds))
    return band_pass(blast, 900, 1400) * curve(seconds, (0, 0), (0.03, 1), (seconds - 0.1, 0.9), (seconds, 0))


def finger_whistle():
    seconds, low, high = random.uniform((0.4, 1500, 2400), (0.9, 2000, 3300))
    bend = curve(seconds, (0, low), (0.4 * seconds, high), (seconds, low * 1.2))
    return sine(bend * wobble(seconds, 20, 0.01), seconds) * curve(seconds, (0, 0), (0.05, 1), (seconds, 0))


@even
def whistlers(seconds, count):
    """Fingers in mouths, all over the stand."""
    return mix(*(at(random.uniform(0, max(seconds - 0.9, 0.1)), random.uniform(0.2, 1) * finger_whistle())
                 for _ in range(count)))


# Moments

def swell(seconds, rise, hold):
    """Loudness of a crowd: up within `rise`, there until `hold`, then slowly calm."""
    return curve(seconds, (0, 0.12), (rise, 1), (hold, 0.85), (0.5 * (hold + seconds), 0.4), (seconds, 0))


@even
def cheer(seconds, rise=0.25, hold=None, people=90):
    """Joy: voices jump up together, then everyone shouts for themselves."""
    loudness = swell(seconds, rise, hold or 0.5 * seconds)
    melody = curve(seconds, (0, 210), (rise, 330), (0.6 * seconds, 290), (seconds, 230))
    return stadium(mix(shout(people, melody, loudness, "aeo"), 0.8 * roar(loudness, 1000),
                       0.3 * applause(loudness), 0.12 * whistlers(seconds, 10)))


@even
def groan(seconds, people=80):
    """So close: an "ooh" that rises with the ball and falls with the hope."""
    melody = curve(seconds, (0, 215), (0.35, 300), (0.9, 235), (seconds, 165))
    loudness = curve(seconds, (0, 0.3), (0.3, 1), (0.9, 0.8), (1.7, 0.25), (seconds, 0))
    return stadium(mix(shout(people, melody, loudness, "ou", 0.25, 0.06), 0.4 * roar(loudness, 650)))


@even
def boo(seconds, people=70, whistles=14):
    melody = curve(seconds, (0, 175), (0.5, 160), (seconds, 120))
    loudness = swell(seconds, 0.35, 0.6 * seconds)
    return stadium(mix(shout(people, melody, loudness, "uuo", 0.22, 0.25), 0.4 * roar(loudness, 520),
                       0.3 * whistlers(seconds, whistles)))


@even
def babble(seconds, frequency):
    """Speech without words: consonants that hiss, vowels that change, the falling melody of a sentence."""
    syllables, start = [], 0
    while start < seconds:
        length = random.uniform(0.1, 0.24)
        note = frequency * (1.3 - 0.45 * start / seconds) * random.uniform(0.9, 1.15)
        vowel = mouth(saw(glide(length, note, 0.9 * note), length), random.choice(list(VOWELS)))
        opening = curve(length, (0, 0), (0.025, 1), (0.7 * length, 0.8), (length, 0))
        hiss = high_pass(noise(0.05), 2500) * fading(0.05, 0.012)
        syllables.append(at(start, mix(0.1 * hiss, at(0.02, vowel * opening / np.max(np.abs(vowel))))))
        start += length + random.choice([0.02, 0.02, 0.03, 0.05, 0.25])
    return mix(*syllables)


@even
def announcer(seconds, frequency=125):
    """The stadium's loudspeaker: a gong, then news that nobody ever understood."""
    gong = mix(*(at(0.28 * number, struck(BELL, pitch(note))) for number, note in enumerate(("A4", "F4", "C5"))))
    speech = np.tanh(3 * high_pass(low_pass(babble(seconds, frequency), 3200), 350))
    return stadium(mix(0.3 * gong, at(1.0, speech)), 0.6)


@even
def yeah(people=5):
    """A few team mates: "ye-ah!"."""
    melody = curve(0.75, (0, 190), (0.12, 290), (0.4, 255), (0.75, 170))
    first = curve(0.75, (0, 0.2), (0.04, 1), (0.12, 0.7), (0.22, 0), (0.75, 0))
    second = curve(0.75, (0, 0), (0.1, 0.1), (0.2, 1), (0.45, 0.8), (0.75, 0))
    return stadium(mix(0.7 * shout(people, melody, first, "e", 0.18, 0.012),
                       shout(people, melody, second, "a", 0.18, 0.012)), 0.3)
