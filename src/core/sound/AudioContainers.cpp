/*
 * Hands the clip and settings of a container to the one SoundManager. Short sounds go to whichever
 * source of the pool SoundSource picks, music goes to the single musicSource and so replaces what
 * played there. Without a clip they return before a source is touched, so nothing that is playing
 * gets cut off.
 */
#include "core/sound/AudioContainers.h"

#include <QRandomGenerator>

#include "core/sound/SoundManager.h"

void AudioContainerSound::Play() const {
  if (clip.isEmpty()) return;
  SoundManager& manager = SoundManager::Instance();
  manager.PlayClip(manager.SoundSource(), clip, volume, usePitchVariation);
}

void AudioContainerSound::PlayWithFadeOut(double delay, double time) const {
  if (clip.isEmpty()) return;
  SoundManager& manager = SoundManager::Instance();
  manager.PlayClipWithFadeOut(manager.SoundSource(), clip, volume, delay, time);
}

void AudioContainerSoundArray::Play() const {
  // bounded excludes its upper end, so three clips give 0, 1 or 2. An empty list has no number to
  // draw and is left out first.
  if (!clips.isEmpty()) Play(int(QRandomGenerator::global()->bounded(clips.size())));
}

void AudioContainerSoundArray::Play(int number, double startTime) const {
  // value gives an empty text for a number outside the list, negative ones included, so the check
  // below covers those too.
  const QString clip = clips.value(number);
  if (clip.isEmpty()) return;
  SoundManager& manager = SoundManager::Instance();
  manager.PlayClip(manager.SoundSource(), clip, volume, usePitchVariation, startTime);
}

void AudioContainerMusic::Play() const {
  if (clip.isEmpty()) return;
  SoundManager& manager = SoundManager::Instance();
  manager.PlayClip(manager.musicSource, clip, volume);
}

void AudioContainerMusic::PlayWithFadeOut(double delay, double time) const {
  if (clip.isEmpty()) return;
  SoundManager& manager = SoundManager::Instance();
  manager.PlayClipWithFadeOut(manager.musicSource, clip, volume, delay, time);
}

void AudioContainerMusicWithIntro::Play() const {
  // Both clips are needed: with one missing, not even the other is played.
  if (introClip.isEmpty() || loopClip.isEmpty()) return;
  SoundManager& manager = SoundManager::Instance();
  manager.PlayClipWithIntro(manager.musicSource, introClip, loopClip, introVolume, loopVolume, secondsBeforeLoop);
}
