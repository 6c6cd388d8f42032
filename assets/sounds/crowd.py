"""The stands: many people who shout, sing, boo and clap, none exactly like the next."""
import numpy as np

from instruments import BELL, pitch, struck, thud
from synth import (RATE, at, band_pass, convolved, curve, fading, filtered, high_pass, low_pass, mix, noise,
                   random, reseed, samples, saw, sine, stadium, wobble)

VOWELS = {  # where the mouth resonates, in Hz
    "a": (780, 1200, 2600), "e": (520, 1800, 2600), "i": (300, 2250, 3000),
    "o": (520, 880, 2500), "u": (320, 780, 2300),
}


def mouth(sound, vowel):
    return sum(band_pass(sound, centre, 90 + centre / 9) * loudness
               for centre, loudness in zip(VOWELS[vowel], (1, 0.7, 0.3)))


def delayed(curve_, late):
    return np.concatenate([np.full(late, curve_[0]), curve_[:len(curve_) - late]])


def shout(people, melody, loudness, vowels="a", register=0.3, late=0.09):
    """People who follow one melody (Hz) and one loudness, each late and in a register of his own (octaves)."""
    seconds = len(melody) / RATE
    throats = {vowel: np.zeros(len(melody)) for vowel in vowels}
    for _ in range(people):
        wait = min(samples(random.exponential(late)), len(melody) // 2)
        own_pitch = delayed(melody, wait) * 2 ** random.normal(0, register) * wobble(seconds, 6, 0.035)
        voice = saw(own_pitch, seconds) + 0.35 * noise(seconds)
        throats[random.choice(list(vowels))] += voice * delayed(loudness, wait) * wobble(seconds, 4, 0.5)
    return mix(*(mouth(sound, vowel) for vowel, sound in throats.items())) / np.sqrt(people)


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


def roar(loudness, colour=850):
    """The far stands, where single voices no longer stand out: breath in wandering bands."""
    seconds = len(loudness) / RATE
    source = noise(seconds)
    bands = (colour * ratio for ratio in (0.4, 0.65, 1, 1.5, 2.3, 3.6))
    return sum(band_pass(source, centre, centre * 0.45) * wobble(seconds, 3.5, 0.45) / (0.5 + centre / colour)
               for centre in bands) * loudness


def murmur(seconds, people=40):
    """Talk in the stands: everybody at his own pitch and pace."""
    talk = mix(*(shout(1, 190 * wobble(seconds, 3, 0.2), np.clip(wobble(seconds, 5, 1) - 0.6, 0, 1),
                       random.choice(list("aeou"))) for _ in range(people))) / np.sqrt(people)
    return 0.8 * talk + 0.5 * roar(np.ones(samples(seconds)), 600)


def clap():
    return band_pass(noise(0.06), random.uniform(900, 1900), 1100) * fading(0.06, random.uniform(0.006, 0.011))


def applause(loudness, people=70):
    """Everyone claps at his own pace; a few kinds of hands are enough."""
    seconds = len(loudness) / RATE
    hands = [np.zeros(len(loudness)) for _ in range(6)]
    for person in range(people):
        strokes = np.cumsum(random.normal(1 / random.uniform(3.4, 5), 0.02, int(5 * seconds) + 2))
        strokes = samples_of(strokes + random.uniform(-0.3, 0), len(loudness))
        hands[person % 6][strokes] += random.uniform(0.3, 1)
    return mix(*(convolved(stroke * loudness, clap()) for stroke in hands)) / np.sqrt(people) * 6


def samples_of(seconds, length):
    places = (seconds * RATE).astype(int)
    return places[(places >= 0) & (places < length)]


def clap_together(times, people=25):
    """Claps of a whole block at the given seconds."""
    return mix(*(at(max(0, time + random.normal(0, 0.014)), random.uniform(0.4, 1) * clap())
                 for time in times for _ in range(people))) / np.sqrt(people) * 3


def drum(times):
    """The big drum behind the goal."""
    skin = mix(thud(62, 0.6), 0.4 * band_pass(noise(0.1), 300, 400) * fading(0.1, 0.03))
    return mix(*(at(time, random.uniform(0.8, 1) * skin) for time in times))


def horn(seconds, frequency=233):
    """A fan's air horn."""
    blast = mix(saw(frequency, seconds), saw(frequency * 1.26, seconds))
    return band_pass(blast, 900, 1400) * curve(seconds, (0, 0), (0.03, 1), (seconds - 0.1, 0.9), (seconds, 0))


def finger_whistle(seconds, low=1700, high=2900):
    bend = curve(seconds, (0, low), (0.4 * seconds, high), (seconds, low * 1.2))
    return sine(bend * wobble(seconds, 20, 0.01), seconds) * curve(seconds, (0, 0), (0.05, 1), (seconds, 0))


def whistlers(seconds, count):
    """Fingers in mouths, all over the stand."""
    return mix(*(at(random.uniform(0, max(seconds - 0.9, 0.1)),
                    random.uniform(0.2, 1) * finger_whistle(random.uniform(0.4, 0.9), *random.uniform((1500, 2400), (2000, 3300))))
                 for _ in range(count))) / np.sqrt(count)


# Moments

def swell(seconds, rise, hold):
    """Loudness of a crowd: up within `rise`, there until `hold`, then slowly calm."""
    return curve(seconds, (0, 0.12), (rise, 1), (hold, 0.85), (0.5 * (hold + seconds), 0.4), (seconds, 0))


def cheer(seconds, rise=0.25, hold=None, people=90):
    """Joy: voices jump up together, then everyone shouts for himself."""
    loudness = swell(seconds, rise, hold or 0.5 * seconds)
    melody = curve(seconds, (0, 210), (rise, 330), (0.6 * seconds, 290), (seconds, 230))
    return stadium(mix(shout(people, melody, loudness, "aeo"), 1.1 * roar(loudness, 1000),
                       0.35 * applause(loudness), 0.1 * whistlers(seconds, 10)))


def groan(seconds, people=80):
    """So close: an "ooh" that rises with the ball and falls with the hope."""
    melody = curve(seconds, (0, 215), (0.35, 300), (0.9, 235), (seconds, 165))
    loudness = curve(seconds, (0, 0.3), (0.3, 1), (0.9, 0.8), (1.7, 0.25), (seconds, 0))
    return stadium(mix(shout(people, melody, loudness, "ou", 0.25, 0.06), 0.5 * roar(loudness, 650)))


def boo(seconds, people=70, whistles=14):
    melody = curve(seconds, (0, 175), (0.5, 160), (seconds, 120))
    loudness = swell(seconds, 0.35, 0.6 * seconds)
    return stadium(mix(shout(people, melody, loudness, "uuo", 0.22, 0.25), 0.4 * roar(loudness, 520),
                       0.22 * whistlers(seconds, whistles)))


def announcer(seconds, excitement=1.0, final=None):
    """The stadium's loudspeaker: all melody of speech, not a word to be understood."""
    gong = mix(*(at(0.28 * number, struck(BELL, pitch(note))) for number, note in enumerate(("A4", "F4", "C5"))))
    rate = 4.6 * excitement
    syllables = np.abs(np.sin(np.pi * rate * np.arange(samples(seconds)) / RATE)) ** 0.6
    phrases = np.clip(6 * (wobble(seconds, 1.1, 0.8) - 0.45), 0, 1)
    fall = curve(seconds, (0, 150), (0.7 * seconds, 135 * excitement), (seconds, 95 * excitement ** 3))
    voice = saw(fall * wobble(seconds, 4, 0.16), seconds) + 0.2 * noise(seconds)
    shapes = [np.clip(wobble(seconds, rate, 1) - 0.55, 0, 1) for _ in VOWELS]
    speech = mix(*(mouth(voice * shape, vowel) for vowel, shape in zip(VOWELS, shapes)))
    speech = speech * syllables * phrases * curve(seconds, (0, 1), (seconds - 0.1, 1), (seconds, 0))
    loudspeaker = np.tanh(1.5 * high_pass(low_pass(speech / np.std(speech), 3200), 350))
    message = mix(0.8 * gong, at(1.0, 0.7 * loudspeaker))
    return stadium(mix(message, at(1.0 + seconds, final)) if final is not None else message, 0.9)


def yeah(people=5):
    """A few team mates: "ye-ah!"."""
    melody = curve(0.75, (0, 190), (0.12, 290), (0.4, 255), (0.75, 170))
    first = curve(0.75, (0, 0.2), (0.04, 1), (0.12, 0.7), (0.22, 0), (0.75, 0))
    second = curve(0.75, (0, 0), (0.1, 0.1), (0.2, 1), (0.45, 0.8), (0.75, 0))
    return stadium(mix(shout(people, melody, first, "e", 0.18, 0.012), shout(people, melody, second, "a", 0.18, 0.012)), 0.3)
