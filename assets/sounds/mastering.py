"""From raw samples to a file: the right loudness, no surprise at either end."""
import subprocess

import numpy as np

from synth import RATE, high_pass, louder, loudness, samples

CEILING = -2.5  # dBFS; coding adds up to one decibel


def limited(sound, ceiling=10 ** (CEILING / 20)):
    """Turns the loudest peaks down for a few milliseconds instead of cutting them off."""
    reach = samples(0.003)
    gain = np.minimum(1, ceiling / np.maximum(np.max(np.abs(np.atleast_2d(sound)), axis=0), 1e-9))
    lowest = np.lib.stride_tricks.sliding_window_view(np.pad(gain, 2 * reach, "wrap"), 2 * reach + 1).min(axis=1)
    smooth = np.hanning(2 * reach + 3)[1:-1]
    return sound * np.convolve(lowest, smooth / smooth.sum(), "valid")


def trimmed(sound):
    """Starts with the sound, ends when nobody hears it any more."""
    level = np.abs(sound) / np.max(np.abs(sound))
    start, end = np.argmax(level > 0.02), len(level) - np.argmax(level[::-1] > 0.005)
    sound = sound[max(0, start - samples(0.001)):end].copy()
    fade_in, fade_out = samples(0.001), min(samples(0.05), len(sound) // 4)
    sound[:fade_in] *= np.linspace(0, 1, fade_in)
    sound[-fade_out:] *= np.linspace(1, 0, fade_out)
    return sound


def mastered(sound, level):
    """An effect at `level` LUFS."""
    return at_level(trimmed(high_pass(sound, 30)), level)


def at_level(sound, level):
    for _ in range(3):  # what the limiter takes is given back
        sound = limited(louder(sound, level - loudness(sound)))
    return sound


def write(path, sound, quality):
    """Ogg Vorbis, the same bytes for the same samples."""
    channels = np.atleast_2d(sound)
    subprocess.run(["ffmpeg", "-loglevel", "error", "-y", "-f", "f32le", "-ar", str(RATE), "-ac", str(len(channels)),
                    "-i", "-", "-c:a", "libvorbis", "-q:a", str(quality), "-flags:a", "+bitexact",
                    "-fflags", "+bitexact", str(path)],
                   input=channels.T.astype("<f4").tobytes(), check=True)
