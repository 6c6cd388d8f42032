#pragma once

#include <QFile>
#include <memory>
#include <vector>

struct OggVorbis_File;

/// A sound file, decoded to 16-bit samples. Throws where it can't be read.
class OggFile {
 public:
  explicit OggFile(const QString& path);
  ~OggFile();

  double seconds() const;
  int channels() const;
  int rate() const;  // samples a second and channel
  /// All that follows.
  std::vector<qint16> samples();
  /// The next ones, for at most so many seconds; fewer at the end, where none follow.
  std::vector<qint16> samples(double seconds);
  void goTo(double seconds);

 private:
  std::vector<qint16> next(size_t count);

  QFile file_;
  std::unique_ptr<OggVorbis_File> stream_;
};
