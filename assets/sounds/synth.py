"""What every sound is made of: curves, oscillators, filters and rooms.

A sound is an array of samples. Where a function takes a frequency or a loudness,
a number holds still and an array (one value a sample) moves.
"""
from functools import wraps

import numpy as np

RATE = 44100
random = np.random.default_rng()


def reseed(seed):
    """Makes what follows come out the same in every run."""
    random.bit_generator.state = np.random.default_rng(seed).bit_generator.state


def samples(seconds):
    return int(round(seconds * RATE))


# Curves

def curve(seconds, *points):
    """Straight lines through the points (second, value)."""
    return np.interp(np.arange(samples(seconds)) / RATE, *zip(*points))


def glide(seconds, start, end):
    """From one frequency to another, even to the ear."""
    return np.geomspace(start, end, samples(seconds))


def fading(seconds, ring):
    """Dies away to a third in every `ring` seconds."""
    return np.exp(-np.arange(samples(seconds)) / (ring * RATE))


def wobble(seconds, rate, depth):
    """Wanders around 1, with `rate` new directions a second."""
    count = int(seconds * rate) + 3
    values = 1 + depth * random.uniform(-1, 1, count)
    place = np.arange(samples(seconds)) * rate / RATE
    before = place.astype(int)
    ease = (1 - np.cos(np.pi * (place - before))) / 2
    return values[before] * (1 - ease) + values[before + 1] * ease


# Sources

def turns(frequency, seconds):
    return np.cumsum(np.broadcast_to(frequency, samples(seconds))) / RATE


def sine(frequency, seconds):
    return np.sin(2 * np.pi * turns(frequency, seconds))


def saw(frequency, seconds):
    """A saw-tooth with rounded corners, so that high notes don't ring false."""
    step = np.broadcast_to(frequency, samples(seconds)) / RATE
    place = (turns(frequency, seconds) + random.uniform()) % 1
    after, before = np.minimum(place / step, 1), np.minimum((1 - place) / step, 1)
    return 2 * place - 1 + (1 - after) ** 2 - (1 - before) ** 2


def tone(frequency, seconds, cutoff):
    """A saw-tooth behind a filter that may open and close while the note sounds."""
    angle = 2 * np.pi * (turns(frequency, seconds) + random.uniform())
    highest = int(min(40, 14000 / np.max(frequency)))
    return sum(np.sin(n * angle) / n / (1 + (n * frequency / cutoff) ** 4)
               for n in range(1, highest + 1))


def noise(seconds):
    return random.standard_normal(samples(seconds))


# Putting together

def at(second, sound):
    return np.concatenate([np.zeros(samples(second)), sound])


def mix(*sounds):
    longest = max(map(len, sounds))
    return sum(np.pad(sound, (0, longest - len(sound))) for sound in sounds)


def sequence(gap, sounds):
    """One sound every `gap` seconds; their ends overlap."""
    return mix(*(at(gap * number, sound) for number, sound in enumerate(sounds)))


def louder(sound, decibels):
    return sound * 10 ** (decibels / 20)


# Filters: the responses of simple circuits, so that nothing sounds before its cause

def filtered(sound, response, ring=0.1):
    size = 1 << (len(sound) + samples(ring) - 1).bit_length()
    frequencies = np.fft.rfftfreq(size, 1 / RATE)
    return np.fft.irfft(np.fft.rfft(sound, size) * response(1j * frequencies), size)[:len(sound)]


def low_pass(sound, cutoff):
    return filtered(sound, lambda s: 1 / (1 + s / cutoff) ** 2)


def high_pass(sound, cutoff):
    return filtered(sound, lambda s: (s / cutoff / (1 + s / cutoff)) ** 2)


def band_pass(sound, centre, width):
    """Keeps what lies around `centre`, `width` Hz wide."""
    return filtered(sound, lambda s: width * s / (s * s + width * s + centre ** 2))


def moving_band(sound, centre, octaves=0.7):
    """Keeps a band that follows the curve `centre`: the heart of everything airy."""
    frame, hop = 1024, 256
    window = np.hanning(frame)
    padded = np.pad(sound, (frame, 2 * frame))
    frequencies = np.maximum(np.fft.rfftfreq(frame, 1 / RATE), 1)
    result = np.zeros(len(padded))
    for start in range(0, len(padded) - frame, hop):
        middle = centre[np.clip(start - frame // 2, 0, len(centre) - 1)]
        gain = np.exp(-0.5 * (np.log2(frequencies / middle) / octaves) ** 2)
        piece = np.fft.rfft(padded[start:start + frame] * window) * gain
        result[start:start + frame] += np.fft.irfft(piece) * window
    return result[frame:frame + len(sound)]


# Loudness

def loudness(sound):
    """The loudest 0.4 s as the ear weighs it (the measure of ITU BS.1770), in LUFS."""
    def ear(s):
        head, low = s / 1682, s / 38.1
        shelf = (1.585 * head ** 2 + 1.778 * head + 1) / (head ** 2 + 1.414 * head + 1)
        return shelf * low ** 2 / (low ** 2 + 2 * low + 1)
    power = sum(filtered(channel, ear) ** 2 for channel in np.atleast_2d(sound))
    window = samples(0.4)
    total = np.cumsum(np.pad(power, window))
    return -0.691 + 10 * np.log10(np.max(total[window:] - total[:-window]) / window)


def even(instrument):
    """Whatever the instrument plays comes out equally loud, so that factors in a mix mean what they say."""
    @wraps(instrument)
    def evened(*arguments, **options):
        sound = instrument(*arguments, **options)
        return louder(sound, -16 - loudness(sound))
    return evened


# Rooms

def convolved(sound, impulse):
    length = len(sound) + len(impulse) - 1
    size = 1 << length.bit_length()
    return np.fft.irfft(np.fft.rfft(sound, size) * np.fft.rfft(impulse, size), size)[:length]


def echoes(ring, brightness):
    """The answer of a room that rings for about three times `ring` seconds."""
    impulse = low_pass(noise(4 * ring) * fading(4 * ring, ring), brightness)
    return high_pass(impulse, 150) / np.sqrt(np.sum(impulse ** 2))


def room(sound, wet=0.25, ring=0.12):
    return mix(sound, wet * convolved(sound, echoes(ring, 5000)))


def stadium(sound, wet=0.5):
    """An open bowl: a long soft tail and the far stand answering."""
    far_stand = at(0.19, low_pass(sound, 1500))
    return mix(sound, 0.25 * wet * far_stand, wet * convolved(sound, echoes(0.45, 2600)))
