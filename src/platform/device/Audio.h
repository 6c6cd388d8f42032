#pragma once

#include <QString>
#include <memory>

#include "platform/Owner.h"

struct SoundBuffer;
class SoundStream;

/// Lets the device be heard from now on. Without this, and on a device without speakers, sources run just the same,
/// in silence.
void openSpeakers();

/// Plays one clip at a time: a file of assets/sounds, by name. Short ones are decoded off the frame loop and kept; what
/// loops, such as music, is decoded as it plays.
class AudioSource : public Owner {
 public:
  explicit AudioSource(bool loops = false);
  ~AudioSource();
  AudioSource(const AudioSource&) = delete;
  AudioSource& operator=(const AudioSource&) = delete;

  /// Replaces what is being played.
  void play(const QString& clip, double startSeconds = 0);
  void stop();

  bool isPlaying() const;
  const QString& clip() const { return clip_; }
  double volume() const { return volume_; }
  void setVolume(double volume);

  double pitch() const { return pitch_; }
  void setPitch(double pitch);

  bool isMuted() const { return isMuted_; }
  void setMuted(bool isMuted);

 private:
  friend class Speakers;

  double position() const;  // seconds; of a loop those of all its rounds
  bool isWaitingFor(const QString& clip) const;
  void emitSound(std::shared_ptr<SoundBuffer> buffer);
  void beginStream();
  void begin();
  void applyVolume();

  const bool loops_;
  QString clip_;
  double length_ = 0;  // seconds, 0 while nothing is played
  double startPosition_ = 0;
  double startTime_ = 0;
  double volume_ = 1;
  double pitch_ = 1;
  bool isMuted_ = false;
  unsigned voice_ = 0;  // the device's source, once there is one
  std::shared_ptr<SoundBuffer> buffer_;
  std::shared_ptr<SoundStream> stream_;
};
