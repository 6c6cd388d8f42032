#include "platform/device/Audio.h"

#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>

#include <QCache>
#include <QDir>
#include <QGuiApplication>
#include <QSet>
#include <QThreadPool>
#include <cmath>

#include "platform/device/OggFile.h"
#include "platform/motion/FrameLoop.h"

/// A decoded clip in the device's own form.
struct SoundBuffer {
  explicit SoundBuffer(OggFile& file) {
    const std::vector<qint16> samples = file.samples();
    alGenBuffers(1, &id);
    alBufferData(id, file.channels() == 1 ? AL_FORMAT_MONO16 : AL_FORMAT_STEREO16, samples.data(),
                 int(samples.size() * sizeof(qint16)), file.rate());
    bytes = qsizetype(samples.size() * sizeof(qint16));
  }
  ~SoundBuffer() { alDeleteBuffers(1, &id); }
  SoundBuffer(const SoundBuffer&) = delete;
  SoundBuffer& operator=(const SoundBuffer&) = delete;

  ALuint id = 0;
  qsizetype bytes = 0;
};

namespace {

constexpr qsizetype keptBytes = 48 << 20;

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
  Speakers() { frameLoop(); }  // what the threads report to has to outlive them
  ~Speakers();

  void open();
  void setMasterVolume(double decibels);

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
  double gain_ = 1;
  std::vector<AudioSource*> sources_;
  QSet<QString> decoding_;
  QCache<QString, std::shared_ptr<SoundBuffer>> buffers_{keptBytes};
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
  // Without a sound card the other outputs only fill the terminal with complaints.
  const bool hasCard = !QDir("/dev/snd").entryList({"pcm*p"}, QDir::System).isEmpty();
  if (!hasCard && !qEnvironmentVariableIsSet("ALSOFT_DRIVERS")) qputenv("ALSOFT_DRIVERS", "pulse");
  threads_.start([this] {
    ALCdevice* device = alcOpenDevice(nullptr);
    if (device) frameLoop().post([this, device] { connect(device); });
  });
}

void Speakers::connect(ALCdevice* device) {
  device_ = device;
  context_ = alcCreateContext(device_, nullptr);
  alcMakeContextCurrent(context_);
  alListenerf(AL_GAIN, float(gain_));
  QObject::connect(qApp, &QGuiApplication::applicationStateChanged, qApp,
                   [this](Qt::ApplicationState state) { pauseWithApplication(state); });
  for (AudioSource* source : sources_) {
    if (source->isPlaying()) serve(*source);
  }
}

void Speakers::pauseWithApplication(Qt::ApplicationState state) {
  const bool isAway = state == Qt::ApplicationSuspended || state == Qt::ApplicationHidden;
  isAway ? alcDevicePauseSOFT(device_) : alcDeviceResumeSOFT(device_);
}

void Speakers::setMasterVolume(double decibels) {
  gain_ = std::pow(10, decibels / 20);
  if (context_) alListenerf(AL_GAIN, float(gain_));
}

void Speakers::serve(AudioSource& source) {
  if (!context_) return;
  const QString clip = source.clip();
  if (const auto* known = buffers_.object(clip)) return source.emitSound(*known);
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
  buffers_.insert(clip, new std::shared_ptr(buffer), buffer->bytes);
  for (AudioSource* source : sources_) {
    if (source->isWaitingFor(clip)) source->emitSound(buffer);
  }
}

void openSpeakers() { speakers().open(); }
void setMasterVolume(double decibels) { speakers().setMasterVolume(decibels); }

AudioSource::AudioSource(bool loops) : loops_(loops) { speakers().add(this); }

AudioSource::~AudioSource() {
  speakers().remove(this);
  if (voice_) alDeleteSources(1, &voice_);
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
}

void AudioSource::emitSound(std::shared_ptr<SoundBuffer> buffer) {
  if (!voice_) alGenSources(1, &voice_);
  alSourceStop(voice_);
  alSourcei(voice_, AL_BUFFER, int(buffer->id));
  buffer_ = std::move(buffer);
  alSourcei(voice_, AL_LOOPING, loops_);
  alSourcef(voice_, AL_PITCH, float(pitch_));
  alSourcef(voice_, AL_SEC_OFFSET, float(startPosition_));
  applyVolume();
  alSourcePlay(voice_);
}

double AudioSource::position() const { return startPosition_ + (gameClock().unscaledTime() - startTime_) * pitch_; }

bool AudioSource::isPlaying() const { return length_ > 0 && (loops_ || position() < length_); }

bool AudioSource::isWaitingFor(const QString& clip) const { return !buffer_ && clip_ == clip && isPlaying(); }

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
