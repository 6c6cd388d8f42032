/*
 * Plays clips on a pool of sources for short sounds and on one source for music. The ways to play
 * a clip all pass through Begin, which ends the source's old fade before it sets volume and clip.
 * Fades are tweens that belong to the source whose volume they move, so they can be cancelled by
 * source.
 */
#include "core/sound/SoundManager.h"

#include <QRandomGenerator>
#include <algorithm>

#include "platform/device/Preferences.h"
#include "platform/motion/Tween.h"

// SetMuted writes and IsMuted reads under this key; with another one the choice stored on a device
// would no longer be found.
static constexpr auto mutedKey = "SoundMuted";

SoundManager& SoundManager::Instance() {
  static SoundManager instance;
  return instance;
}

AudioSource& SoundManager::SoundSource() {
  const auto free = std::find_if(soundSources.begin(), soundSources.end(),
                                 [](const AudioSource& source) { return !source.isPlaying(); });
  // With all 16 sources busy the front one is handed out, again and again while the burst lasts.
  return free != soundSources.end() ? *free : soundSources.front();
}

/// A fade belongs to its source and to what was played on it then: it must not silence the next sound.
void SoundManager::Begin(AudioSource& source, const QString& clip, double volume, double startTime) {
  // Has to come first, or a running fade would go on changing the volume set below.
  tweens().cancel(source);
  source.setVolume(volume);
  source.play(clip, startTime);
}

void SoundManager::PlayClip(AudioSource& source, const QString& clip, double volume, bool usePitchVariation,
                            double startTime) {
  // The draw lies from 0 up to 1, so this lies from -0.1 up to 0.1: a draw of 0.75 gives 0.05 and
  // a pitch of 1.05.
  const double variation = PITCH_VARIATION * (2 * QRandomGenerator::global()->generateDouble() - 1);
  // Set in either case, as the source may still have the pitch of an earlier clip.
  source.setPitch(usePitchVariation ? 1 + variation : 1);
  Begin(source, clip, volume, startTime);
}

void SoundManager::PlayClipWithFadeOut(AudioSource& source, const QString& clip, double volume, double fadeDelay,
                                       double fadeTime, double startTime) {
  Begin(source, clip, volume, startTime);
  // Must follow Begin, which would cancel it.
  tween::value(source, volume, 0, fadeTime, [&source](double now) { source.setVolume(now); })
      .delay(fadeDelay)
      .onEnd([&source] { source.stop(); });
}

void SoundManager::PlayClipWithIntro(AudioSource& source, const QString& introClip, const QString& loopClip,
                                     double introVolume, double loopVolume, double secondsBeforeLoop) {
  Begin(source, introClip, introVolume, 0);
  // The clip's name is captured by value, as the callback runs after this call has returned.
  tween::after(*this, secondsBeforeLoop,
               [this, &source, loopClip, loopVolume] { Begin(source, loopClip, loopVolume, 0); });
}

void SoundManager::AlterMusicLoudness(double fadeTime, double level) {
  // Two fades at once would both set the volume. The new one starts from the volume reached so
  // far.
  tweens().cancel(musicSource);
  tween::value(musicSource, musicSource.volume(), level, fadeTime, [this](double now) { musicSource.setVolume(now); });
}

void SoundManager::SetMuted(bool isMuted) {
  preferences().setInt(mutedKey, isMuted ? 1 : 0);
  Silence(isMuted);
}

bool SoundManager::IsMuted() const { return preferences().getInt(mutedKey) != 0; }

void SoundManager::Silence(bool isSilent) {
  // Muting leaves volume and playback alone.
  musicSource.setMuted(isSilent);
  for (AudioSource& source : soundSources) source.setMuted(isSilent);
}

void SoundManager::StopMusic() { musicSource.stop(); }

void SoundManager::StopAll() {
  StopMusic();
  for (AudioSource& source : soundSources) source.stop();
}
