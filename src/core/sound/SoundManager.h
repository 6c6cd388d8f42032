#pragma once

#include <array>

#include "platform/device/Audio.h"

/// The one player of all sound: a source for music and a fixed pool for short sounds.
class SoundManager : public Owner {
 public:
  static constexpr double PITCH_VARIATION = 0.1;

  static SoundManager& Instance();

  /// The first source of the pool that is free; when none is, the first one, whose sound is then cut off.
  AudioSource& SoundSource();
  bool IsMusicSourcePlaying() const { return musicSource.isPlaying(); }

  void PlayClip(AudioSource& source, const QString& clip, double volume, bool usePitchVariation = false,
                double startTime = 0);
  /// Fades to silence after the delay and then stops.
  void PlayClipWithFadeOut(AudioSource& source, const QString& clip, double volume, double fadeDelay, double fadeTime,
                           double startTime = 0);
  void PlayClipWithIntro(AudioSource& source, const QString& introClip, const QString& loopClip, double introVolume,
                         double loopVolume, double secondsBeforeLoop);

  /// The music goes on in silence.
  void FadeOutMusic(double fadeTime) { AlterMusicLoudness(fadeTime, 0); }
  void AlterMusicLoudness(double fadeTime, double level);

  /// The device remembers it.
  void SetMuted(bool isMuted);
  bool IsMuted() const;
  void StopMusic();
  void StopAll();

  AudioSource musicSource{true};
  std::array<AudioSource, 16> soundSources;

 private:
  SoundManager() = default;

  void Silence(bool isSilent);
  void Begin(AudioSource& source, const QString& clip, double volume, double startTime);
};
