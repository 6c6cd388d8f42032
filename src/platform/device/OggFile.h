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
  std::vector<qint16> samples();

 private:
  QFile file_;
  std::unique_ptr<OggVorbis_File> stream_;
};
