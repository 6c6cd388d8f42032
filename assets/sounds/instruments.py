"""The things that sound: struck, blown, thrown, torn and kicked."""
import numpy as np

from synth import (RATE, at, band_pass, curve, even, fading, glide, high_pass, low_pass, mix, moving_band,
                   noise, random, room, samples, saw, sequence, sine, tone, wobble)

STEPS = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}


def pitch(note):
    """The frequency of a note such as "A4", "F#3" or "Bb5"."""
    semitones = STEPS[note[0]] + note.count("#") - note[1:].count("b") + 12 * (int(note[-1]) - 4)
    return 440 * 2 ** ((semitones - 9) / 12)


# Struck: each way of ringing is (times the pitch, loudness, ring in seconds)

WOOD = (1, 1, 0.018), (2.57, 0.4, 0.010), (4.9, 0.12, 0.005)
MARIMBA = (1, 1, 0.16), (3.93, 0.3, 0.055), (9.2, 0.1, 0.02)
BELL = (1, 1, 0.42), (2.003, 0.45, 0.28), (3.01, 0.2, 0.16), (4.17, 0.1, 0.09), (5.43, 0.05, 0.05)
COIN = (1, 1, 0.07), (1.58, 0.8, 0.09), (2.24, 0.6, 0.05), (2.92, 0.3, 0.03)


def struck(thing, frequency):
    return mix(*(loudness * sine(frequency * ratio, 7 * ring) * fading(7 * ring, ring)
                 for ratio, loudness, ring in thing))


@even
def chime(*notes, gap=0.07, thing=BELL):
    return room(sequence(gap, [struck(thing, pitch(note)) for note in notes]), 0.2)


@even
def tap(frequency, softness=4200):
    """A fingertip on warm wood: what a button feels like. High enough for the small speaker of a phone."""
    skin = 0.3 * noise(0.02) * fading(0.02, 0.003)
    return low_pass(mix(struck(WOOD, 1.6 * frequency), 0.5 * struck(WOOD, 0.8 * frequency), skin), softness)


@even
def pop(start, end, seconds=0.07):
    """A bubble: the pitch runs up and is gone."""
    return sine(glide(seconds, start, end), seconds) * curve(seconds, (0, 0), (0.004, 1), (seconds, 0))


@even
def coins(count, gap=0.055, frequency=2900):
    def coin():
        return random.uniform(0.5, 1) * struck(COIN, frequency * random.uniform(0.85, 1.2))
    return room(mix(*(at(max(0, number * gap + random.normal(0, gap / 4)), coin())
                      for number in range(count))), 0.2)


@even
def shimmer(seconds, notes=("F6", "G6", "A6", "C7", "D7", "F7"), count=14):
    """Small bells scattered over the time, fewer and softer towards the end."""
    return room(mix(*(at(place * seconds, (1 - place) * 0.4 * struck(BELL, pitch(random.choice(notes))))
                      for place in random.uniform(0, 1, count) ** 1.5)), 0.4, 0.3)


# Air, paper, cloth

@even
def whoosh(seconds, start, end, peak=0.35):
    """Something flies past; the air's colour moves from one frequency to the other."""
    swell = curve(seconds, (0, 0), (0.012, 0.3), (peak * seconds, 1), (seconds, 0)) ** 1.3
    return moving_band(noise(seconds), glide(seconds, start, end)) * swell


@even
def rustle(seconds, grain=80, brightness=3200):
    """Paper: a crowd of tiny creases."""
    creases = np.maximum(wobble(seconds, grain, 1) - 0.8, 0) ** 1.5
    swell = curve(seconds, (0, 0.3), (0.25 * seconds, 1), (seconds, 0))
    return band_pass(noise(seconds), brightness, 3500) * creases * swell


@even
def card(brightness=2600):
    """Flicked from the finger, landing flat."""
    slap = band_pass(noise(0.05), 900, 900) * fading(0.05, 0.008)
    return mix(0.7 * whoosh(0.09, brightness, brightness * 1.6), at(0.055, 1.6 * slap))


@even
def page_turn(start, end):
    sweep = whoosh(0.38, start, end, 0.5)
    return mix(0.6 * sweep, 1.6 * rustle(0.36), at(0.3, 0.8 * thud(120, 0.08)))


@even
def cloth(seconds, flaps=14):
    """A shirt shaken by the shoulders."""
    flutter = np.maximum(np.sin(np.pi * flaps * np.arange(samples(seconds)) / RATE), 0) ** 2
    return low_pass(band_pass(noise(seconds), 700, 1200), 2500) * flutter * curve(seconds, (0, 1), (seconds, 0))


@even
def scribble(seconds):
    """A pen that signs: strokes of different length and pressure."""
    strokes = np.clip(wobble(seconds, 9, 1.2) - 0.2, 0, 1)
    return moving_band(noise(seconds), 2600 * wobble(seconds, 14, 0.35), 0.35) * strokes


# Hits

@even
def thud(frequency=70, seconds=0.25):
    """Weight landing: the pitch drops as the blow spreads."""
    fall = frequency * (1 + 1.6 * fading(seconds, 0.018))
    body = sine(fall, seconds) * fading(seconds, seconds / 5)
    return mix(body, 0.35 * low_pass(noise(0.03), 1200) * fading(0.03, 0.006))


@even
def stamp():
    """A heavy rubber stamp on a desk with papers."""
    wood = mix(struck(WOOD, 210), struck(WOOD, 330))
    return room(mix(thud(75, 0.3), 0.8 * wood, 0.5 * band_pass(noise(0.06), 1500, 1800) * fading(0.06, 0.012),
                    at(0.02, 0.25 * rustle(0.12))), 0.25)


@even
def hammer():
    steel = 0.25 * struck(COIN, random.uniform(1150, 1300))
    return room(mix(thud(140, 0.1), struck(WOOD, 420), steel), 0.3)


@even
def boom(seconds=1.6, weight=48):
    """A burst: pressure first, then rubble."""
    rubble = moving_band(noise(seconds), glide(seconds, 1800, 90), 1.3) * fading(seconds, seconds / 5)
    return room(mix(1.2 * thud(weight, 0.9), rubble), 0.4, 0.35)


@even
def ball(force=1.0):
    """Boot on leather: a slap, a low push and the hollow of the ball."""
    slap = band_pass(noise(0.05), 700 + 700 * force, 1200) * fading(0.05, 0.006)
    hollow = struck(((1, 0.6, 0.035), (1.9, 0.35, 0.02), (3.1, 0.2, 0.01)), 215)
    return room(mix(0.7 * force * thud(65 + 15 * force, 0.18), hollow, 1.6 * slap), 0.12)


# Blown

@even
def whistle(*blasts, gap=0.12):
    """A referee's whistle: two near tones that beat, and a pea that chops the air."""
    def blast(seconds):
        pea = np.sin(2 * np.pi * np.cumsum(38 * wobble(seconds, 9, 0.12)) / RATE)
        push = curve(seconds, (0, 0.9), (0.03, 1), (seconds, 0.985))
        air = moving_band(noise(seconds), 3000 * push, 0.4)
        tones = mix(sine(2760 * push * (1 + 0.012 * pea), seconds), 0.7 * sine(3090 * push * (1 - 0.01 * pea), seconds),
                    0.12 * sine(5590 * push, seconds))
        envelope = curve(seconds, (0, 0), (0.012, 1), (seconds - 0.05, 0.9), (seconds, 0))
        return (tones + 0.5 * air) * (0.66 + 0.34 * pea) * envelope
    blown, start = [], 0
    for seconds in blasts:
        blown.append(at(start, blast(seconds)))
        start += seconds + gap
    return mix(*blown)


def brass(notes, seconds, bite=3400, attack=0.035):
    """A section of horns: three players a note, the sound opening as they push."""
    push = curve(seconds, (0, 0.15), (attack, 1), (0.3 * seconds + attack, 0.7), (seconds, 0.25))
    envelope = curve(seconds, (0, 0), (attack, 1), (0.8 * seconds, 0.75), (seconds, 0))
    players = (tone(pitch(note) * detune, seconds, bite * push) for note in notes for detune in (0.996, 1, 1.005))
    return mix(*players) * envelope / len(notes)


@even
def fanfare(*steps, bite=3400):
    """Chords as (second, length, notes), in a hall."""
    return room(mix(*(at(start, brass(notes.split(), length, bite)) for start, length, notes in steps)), 0.35, 0.3)


@even
def riser(seconds, low=110, high=440):
    """Tension: tone and air climb together."""
    climb = glide(seconds, low, high)
    swell = curve(seconds, (0, 0.25), (0.92 * seconds, 1), (seconds, 0))
    tones = mix(*(saw(climb * detune, seconds) for detune in (0.993, 1, 1.5, 1.507)))
    return (0.25 * moving_band(tones, climb * 5, 1.2) + whoosh(seconds, low * 5, high * 12, 0.9)) * swell


@even
def spring(seconds, frequency=190):
    """Rubber: a tone that bends around its pitch and calms down."""
    bend = 1 + 0.35 * fading(seconds, seconds / 3) * np.sin(2 * np.pi * 13 * np.arange(samples(seconds)) / RATE)
    return low_pass(tone(frequency * bend, seconds, 900), 1800) * fading(seconds, seconds / 3)


# The band

def kick():
    return mix(thud(52, 0.32), 0.15 * high_pass(noise(0.01), 1500) * fading(0.01, 0.002))


def snare():
    wires = band_pass(noise(0.2), 3000, 5000) * fading(0.2, 0.045)
    return mix(0.7 * thud(180, 0.12), wires)


def rim():
    return mix(struck(WOOD, 820), 0.5 * struck(WOOD, 1240))


def hat(ring=0.022):
    return band_pass(noise(6 * ring), 9500, 5000) * fading(6 * ring, ring)


def shaker():
    return high_pass(noise(0.09), 5500) * curve(0.09, (0, 0), (0.03, 1), (0.09, 0))


def tom(frequency=95):
    return mix(thud(frequency, 0.5), 0.3 * band_pass(noise(0.08), 400, 500) * fading(0.08, 0.02))


def electric_piano(frequency, seconds):
    """A soft tine: bright when struck, then round."""
    length = seconds + 0.25
    angle = 2 * np.pi * frequency * np.arange(samples(length)) / RATE
    body = np.sin(angle + 1.5 * fading(length, 0.4) * np.sin(angle))
    tine = 0.16 * np.sin(8 * angle) * fading(length, 0.08)
    release = curve(length, (0, 0), (0.004, 1), (seconds, 1), (length, 0))
    return (body + tine) * fading(length, 0.9) * release


def bass(frequency, seconds):
    cutoff = 400 + 1600 * fading(seconds + 0.05, 0.09)
    held = curve(seconds + 0.05, (0, 0), (0.006, 1), (seconds, 0.7), (seconds + 0.05, 0))
    return (tone(frequency, seconds + 0.05, cutoff) + 0.5 * sine(frequency, seconds + 0.05)) * held


def marimba(frequency, seconds):
    return struck(MARIMBA, frequency)


def bells(frequency, seconds):
    return struck(BELL, frequency)


def pluck(frequency, seconds):
    """A bright string that darkens as it rings."""
    ring = 0.5
    players = (tone(frequency * detune, ring, 900 + 7000 * fading(ring, 0.08)) for detune in (0.998, 1.003))
    return mix(*players) * fading(ring, 0.13) * curve(ring, (0, 0), (0.003, 1), (ring, 0.9))


def strings(frequency, seconds, attack=0.12):
    length = seconds + 0.3
    players = mix(*(tone(frequency * detune, length, 2600) for detune in (0.994, 0.998, 1.003, 1.007)))
    return players * curve(length, (0, 0), (attack, 1), (seconds, 0.85), (length, 0)) / 2


def short_strings(frequency, seconds):
    players = mix(*(tone(frequency * detune, 0.3, 1200 + 5000 * fading(0.3, 0.06)) for detune in (0.995, 1, 1.006)))
    return players * curve(0.3, (0, 0), (0.015, 1), (0.12, 0.5), (0.3, 0)) / 2


def horns(frequency, seconds):
    length = seconds + 0.1
    push = 1000 + 2800 * curve(length, (0, 0), (0.05, 1), (length, 0.3))
    players = mix(*(tone(frequency * detune, length, push) for detune in (0.996, 1.004)))
    return players * curve(length, (0, 0), (0.03, 1), (seconds, 0.7), (length, 0))
