#include "platform/device/OggFile.h"

#include <vorbis/vorbisfile.h>

#include <bit>
#include <stdexcept>

namespace {

QFile& fileOf(void* source) { return *static_cast<QFile*>(source); }

size_t read(void* to, size_t size, size_t count, void* source) {
  const qint64 bytes = fileOf(source).read(static_cast<char*>(to), qint64(size * count));
  return bytes > 0 ? size_t(bytes) / size : 0;
}

int seek(void* source, ogg_int64_t offset, int whence) {
  QFile& file = fileOf(source);
  const qint64 base = whence == SEEK_CUR ? file.pos() : whence == SEEK_END ? file.size() : 0;
  return file.seek(base + offset) ? 0 : -1;
}

long tell(void* source) { return long(fileOf(source).pos()); }

}  // namespace

OggFile::OggFile(const QString& path) : file_(path), stream_(std::make_unique<OggVorbis_File>()) {
  const bool isOpen = file_.open(QIODevice::ReadOnly) &&
                      ov_open_callbacks(&file_, stream_.get(), nullptr, 0, {read, seek, nullptr, tell}) == 0;
  if (!isOpen) throw std::runtime_error("cannot read the sound " + path.toStdString());
}

OggFile::~OggFile() { ov_clear(stream_.get()); }

double OggFile::seconds() const { return ov_time_total(stream_.get(), -1); }
int OggFile::channels() const { return ov_info(stream_.get(), -1)->channels; }
int OggFile::rate() const { return int(ov_info(stream_.get(), -1)->rate); }

std::vector<qint16> OggFile::samples() {
  return next(size_t(ov_pcm_total(stream_.get(), -1) - ov_pcm_tell(stream_.get())) * size_t(channels()));
}

std::vector<qint16> OggFile::samples(double seconds) { return next(size_t(seconds * rate()) * size_t(channels())); }

void OggFile::goTo(double seconds) { ov_time_seek(stream_.get(), seconds); }

std::vector<qint16> OggFile::next(size_t count) {
  std::vector<qint16> samples(count);
  char* const bytes = reinterpret_cast<char*>(samples.data());
  const size_t size = samples.size() * sizeof(qint16);
  size_t filled = 0;
  while (filled < size) {
    constexpr int isBigEndian = std::endian::native == std::endian::big;
    const long got = ov_read(stream_.get(), bytes + filled, int(size - filled), isBigEndian, 2, 1, nullptr);
    if (got == 0) break;
    if (got > 0) filled += size_t(got);  // below 0 is a gap in the file: the sound goes on after it
  }
  samples.resize(filled / sizeof(qint16));
  return samples;
}
