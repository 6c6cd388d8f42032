#include "platform/device/Audio.h"

#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>

#include <QDir>
#include <QGuiApplication>
#include <QSet>
#include <QThreadPool>

#include "platform/Kept.h"
#include "platform/device/OggFile.h"
#include "platform/motion/FrameLoop.h"
#include "system/System.h"

static ALenum formatOf(const OggFile& file) { return file.channels() == 1 ? AL_FORMAT_MONO16 : AL_FORMAT_STEREO16; }

static qsizetype bytesOf(const std::vector<qint16>& samples) { return qsizetype(samples.size() * sizeof(qint16)); }

/// A decoded clip in the device's own form.
struct SoundBuffer {
  explicit SoundBuffer(OggFile& file) {
    const std::vector<qint16> samples = file.samples();
    alGenBuffers(1, &id);
    bytes = bytesOf(samples);
    alBufferData(id, formatOf(file), samples.data(), int(bytes), file.rate());
  }
  ~SoundBuffer() { alDeleteBuffers(1, &id); }
  SoundBuffer(const SoundBuffer&) = delete;
  SoundBuffer& operator=(const SoundBuffer&) = delete;

  ALuint id = 0;
  qsizetype bytes = 0;
};

/// A loop on its way to the device. Two minutes of music would fill 30 MB: only the next seconds are decoded, one at a
/// time, which takes less than a thousandth of it.
class SoundStream {
 public:
  SoundStream(const QString& path, double startSeconds) : file_(path) {
    file_.goTo(std::fmod(startSeconds, file_.seconds()));
    alGenBuffers(ALsizei(free_.size()), free_.data());
  }
  /// The source must be deleted first: buffers in use can't be.
  ~SoundStream() { alDeleteBuffers(ALsizei(free_.size()), free_.data()); }
  SoundStream(const SoundStream&) = delete;
  SoundStream& operator=(const SoundStream&) = delete;

  /// Takes back what has been played, and sends one more second where there is room.
  void feed(ALuint voice) {
    ALint played = 0;
    alGetSourcei(voice, AL_BUFFERS_PROCESSED, &played);
    for (; played > 0; --played) alSourceUnqueueBuffers(voice, 1, &free_.emplace_back());
    if (free_.empty()) return;
    std::vector<qint16> samples = file_.samples(1);
    if (samples.empty()) {
      file_.goTo(0);
      samples = file_.samples(1);
    }
    alBufferData(free_.back(), formatOf(file_), samples.data(), int(bytesOf(samples)), file_.rate());
    alSourceQueueBuffers(voice, 1, &free_.back());
    free_.pop_back();
    ALint state = 0;
    alGetSourcei(voice, AL_SOURCE_STATE, &state);
    // At the start, or when the game stood still for longer than the buffers last.
    if (state != AL_PLAYING) alSourcePlay(voice);
  }

 private:
  OggFile file_;
  std::vector<ALuint> free_ = std::vector<ALuint>(4);
};

namespace {

QString pathOf(const QString& clip) { return ":/sounds/" + clip; }

double lengthOf(const QString& clip) {
  static QHash<QString, double> lengths;
  const auto known = lengths.constFind(clip);
  return known != lengths.constEnd() ? *known : *lengths.insert(clip, OggFile(pathOf(clip)).seconds());
}

}  // namespace

/// The device's output. Opening it and decoding take their time, so both happen on other threads; everything else
/// belongs to the frame loop.
class Speakers : public Owner {
 public:
  Speakers() { frameLoop(); }  // created first, so that it is deleted after the threads that post to it
  ~Speakers();

  void open();

  void add(AudioSource* source) { sources_.push_back(source); }
  void remove(AudioSource* source) { std::erase(sources_, source); }

  /// Brings the clip to the source as soon as it can be heard.
  void serve(AudioSource& source);

 private:
  void connect(ALCdevice* device);
  void deliver(const QString& clip, std::shared_ptr<SoundBuffer> buffer);
  void pauseWithApplication(Qt::ApplicationState state);

  ALCdevice* device_ = nullptr;
  ALCcontext* context_ = nullptr;
  std::vector<AudioSource*> sources_;
  QSet<QString> decoding_;
  Kept<QString, std::shared_ptr<SoundBuffer>> buffers_;
  QThreadPool threads_;
};

namespace {

Speakers& speakers() {
  static Speakers speakers;
  return speakers;
}

}  // namespace

Speakers::~Speakers() {
  threads_.waitForDone();
  buffers_.clear();
  if (context_) {
    alcMakeContextCurrent(nullptr);
    alcDestroyContext(context_);
  }
  if (device_) alcCloseDevice(device_);
}

void Speakers::open() {
  if (device_) return;
#if defined(Q_OS_LINUX) && !defined(Q_OS_ANDROID)
  // Without a sound card the other outputs only fill the terminal with complaints.
  const bool hasCard = !QDir("/dev/snd").entryList({"pcm*p"}, QDir::System).isEmpty();
  if (!hasCard && !qEnvironmentVariableIsSet("ALSOFT_DRIVERS")) qputenv("ALSOFT_DRIVERS", "pulse");
#endif
  threads_.start([this] {
    ALCdevice* device = alcOpenDevice(nullptr);
    if (device) frameLoop().post([this, device] { connect(device); });
  });
}

void Speakers::connect(ALCdevice* device) {
  device_ = device;
  context_ = alcCreateContext(device_, nullptr);
  alcMakeContextCurrent(context_);
  QObject::connect(qApp, &QGuiApplication::applicationStateChanged, qApp,
                   [this](Qt::ApplicationState state) { pauseWithApplication(state); });
  for (AudioSource* source : sources_) {
    if (source->isPlaying()) serve(*source);
  }
  frameLoop().eachFrame(*this, [this] {
    for (const AudioSource* source : sources_) {
      // Muted music gets no new buffers, which saves the decoding; unmuted it goes on from there.
      if (source->stream_ && !source->isMuted_) source->stream_->feed(source->voice_);
    }
  });
}

void Speakers::pauseWithApplication(Qt::ApplicationState state) {
  const bool isCovered = state == Qt::ApplicationInactive;  // on a phone by a call; on a desktop by another window
  const bool isAway =
      state == Qt::ApplicationSuspended || state == Qt::ApplicationHidden || (System::isHandheld && isCovered);
  isAway ? alcDevicePauseSOFT(device_) : alcDeviceResumeSOFT(device_);
}

void Speakers::serve(AudioSource& source) {
  if (!context_) return;
  if (source.loops_) return source.beginStream();
  const QString clip = source.clip();
  if (const auto known = buffers_.find(clip)) return source.emitSound(*known);
  if (decoding_.contains(clip)) return;
  decoding_.insert(clip);
  threads_.start([this, clip] {
    guarded(Place::current(), [&] {
      OggFile file(pathOf(clip));
      auto buffer = std::make_shared<SoundBuffer>(file);
      frameLoop().post([this, clip, buffer] { deliver(clip, buffer); });
    });
  });
}

void Speakers::deliver(const QString& clip, std::shared_ptr<SoundBuffer> buffer) {
  decoding_.remove(clip);
  buffers_.insert(clip, buffer, buffer->bytes);
  for (AudioSource* source : sources_) {
    if (source->isWaitingFor(clip)) source->emitSound(buffer);
  }
}

void openSpeakers() { speakers().open(); }

AudioSource::AudioSource(bool loops) : loops_(loops) { speakers().add(this); }

AudioSource::~AudioSource() {
  speakers().remove(this);
  if (voice_) alDeleteSources(1, &voice_);  // before the stream that it plays
}

void AudioSource::play(const QString& clip, double startSeconds) {
  stop();
  if (!guarded(Place::current(), [&] { length_ = lengthOf(clip); })) return;
  clip_ = clip;
  startPosition_ = startSeconds;
  startTime_ = gameClock().unscaledTime();
  speakers().serve(*this);
}

void AudioSource::stop() {
  length_ = 0;
  if (!voice_) return;
  alSourceStop(voice_);
  alSourcei(voice_, AL_BUFFER, 0);
  buffer_.reset();
  stream_.reset();
}

void AudioSource::emitSound(std::shared_ptr<SoundBuffer> buffer) {
  begin();
  alSourcei(voice_, AL_BUFFER, int(buffer->id));
  buffer_ = std::move(buffer);
  alSourcef(voice_, AL_SEC_OFFSET, float(startPosition_));
  alSourcePlay(voice_);
}

void AudioSource::beginStream() {
  begin();
  stream_ = std::make_shared<SoundStream>(pathOf(clip_), startPosition_);
}

void AudioSource::begin() {
  if (!voice_) alGenSources(1, &voice_);
  alSourceStop(voice_);
  alSourcef(voice_, AL_PITCH, float(pitch_));
  applyVolume();
}

double AudioSource::position() const { return startPosition_ + (gameClock().unscaledTime() - startTime_) * pitch_; }

bool AudioSource::isPlaying() const { return length_ > 0 && (loops_ || position() < length_); }

bool AudioSource::isWaitingFor(const QString& clip) const {
  return !loops_ && !buffer_ && clip_ == clip && isPlaying();
}

void AudioSource::setVolume(double volume) {
  volume_ = volume;
  applyVolume();
}

void AudioSource::setMuted(bool isMuted) {
  isMuted_ = isMuted;
  applyVolume();
}

void AudioSource::applyVolume() {
  if (voice_) alSourcef(voice_, AL_GAIN, isMuted_ ? 0 : float(volume_));
}

void AudioSource::setPitch(double pitch) {
  startPosition_ = position();
  startTime_ = gameClock().unscaledTime();
  pitch_ = pitch;
  if (voice_) alSourcef(voice_, AL_PITCH, float(pitch));
}
