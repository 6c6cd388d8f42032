#pragma once

#include <QString>
#include <QStringList>

/// What screens play. A container without a clip plays nothing. Volumes go from 0 to 1.
struct AudioContainerSound {
  QString clip;
  double volume = 0.8;
  bool usePitchVariation = false;

  void Play() const;
  void PlayWithFadeOut(double delay, double time) const;
};

/// A set of short sounds, one of which is played.
struct AudioContainerSoundArray {
  QStringList clips;
  double volume = 0.8;
  bool usePitchVariation = false;

  void Play() const;
  void Play(int number, double startTime = 0) const;
};

struct AudioContainerMusic {
  QString clip;
  double volume = 0.8;

  void Play() const;
  void PlayWithFadeOut(double delay, double time) const;
};

struct AudioContainerMusicWithIntro {
  QString introClip;
  QString loopClip;
  double secondsBeforeLoop = 0;
  double introVolume = 0.8;
  double loopVolume = 0.8;

  void Play() const;
};
