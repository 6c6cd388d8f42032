#include "platform/device/Album.h"

#include <QCoreApplication>
#include <QDateTime>
#include <QDir>
#include <QSaveFile>
#include <QThreadPool>
#include <atomic>
#include <filesystem>

#include "platform/device/DataFolder.h"

namespace {

constexpr qint64 mostBytes = 64 << 20;  // from one start to the next, and again as much in between
constexpr qint64 leftBytes = 32 << 20;  // of the device, for the settings and for other programs

struct Header {
  qint32 width, height, format;
  qint32 left, top;  // its offset: of a large place only what stands there is drawn
  quint32 checksum;  // of all this and the pixels
};

/// Another version of the game draws anew.
std::size_t version() {
  static const std::size_t version = [] {
    const QFileInfo program(QCoreApplication::applicationFilePath());
    const QFileInfo art(QCoreApplication::applicationDirPath() + "/assets.rcc");
    return qHashMulti(0, program.lastModified().toMSecsSinceEpoch(), art.lastModified().toMSecsSinceEpoch());
  }();
  return version;
}

Header headerOf(const QImage& picture) {
  const QPoint offset = picture.offset();
  Header header{picture.width(), picture.height(), picture.format(), offset.x(), offset.y(), 0};
  // Without seeds (the zeros): Qt's own differ from start to start, and so would the checksum.
  header.checksum = quint32(qHashMulti(0, qHashBits(&header, sizeof header, 0),
                                       qHashBits(picture.constBits(), std::size_t(picture.sizeInBytes()), 0)));
  return header;
}

/// The first call makes the folder, and deletes the pictures that were used longest ago if there are too many.
/// Its name is never deleted: settings that are saved while the program ends may still need the room.
const QString& folder() {
  static const QString& folder = *new QString([] {
    const QString path = cacheFolder() + "/drawn/";
    QDir().mkpath(path);
    qint64 bytes = 0;
    for (const QFileInfo& picture : QDir(path).entryInfoList(QDir::Files, QDir::Time)) {
      bytes += picture.size();
      if (bytes > mostBytes) QFile::remove(picture.filePath());
    }
    return path;
  }());
  return folder;
}

QImage read(const QString& path) {
  QFile file(path);
  Header header{};
  if (!file.open(QIODevice::ReadOnly) || file.read(reinterpret_cast<char*>(&header), sizeof header) != sizeof header)
    return {};
  const qint64 bytes = qint64(header.width) * header.height * 4;
  const bool isKnown = header.format > QImage::Format_Invalid && header.format < QImage::NImageFormats;
  if (!isKnown || header.width <= 0 || header.height <= 0 || bytes != file.size() - qint64(sizeof header)) return {};
  QImage picture(header.width, header.height, QImage::Format(header.format));
  const bool isWhole = !picture.isNull() && picture.sizeInBytes() == bytes &&
                       file.read(reinterpret_cast<char*>(picture.bits()), bytes) == bytes;
  picture.setOffset({header.left, header.top});
  if (!isWhole || headerOf(picture).checksum != header.checksum) return {};
  file.setFileTime(QDateTime::currentDateTimeUtc(), QFile::FileModificationTime);
  return picture;
}

std::atomic<bool> isOpen = true;

bool isDeviceFull() {
  std::error_code unknown;
  return std::filesystem::space(folder().toStdString(), unknown).available < leftBytes && !unknown;
}

/// Does nothing once this start has written as much as it may: only the next start deletes old pictures.
void write(const QString& path, const QImage& picture) {
  static std::atomic<qint64> written = 0;
  if (!isOpen || isDeviceFull() || written.fetch_add(picture.sizeInBytes()) > mostBytes) return;
  const Header header = headerOf(picture);
  QSaveFile file(path);
  if (!file.open(QIODevice::WriteOnly)) return;  // a full device only draws more often
  file.write(reinterpret_cast<const char*>(&header), sizeof header);
  file.write(reinterpret_cast<const char*>(picture.constBits()), picture.sizeInBytes());
  file.commit();
}

}  // namespace

void Album::keepNothing() { isOpen = false; }

bool Album::makeRoom() {
  QDir drawn(folder());
  const QStringList pictures = drawn.entryList(QDir::Files);
  for (const QString& picture : pictures) drawn.remove(picture);
  return !pictures.empty();
}

QImage Album::drawnOnce(std::size_t hash, const std::function<QImage()>& draw) {
  const QString path = folder() + QString::number(qHashMulti(hash, version()), 16);
  if (const QImage known = read(path); !known.isNull()) return known;
  const QImage drawn = draw();
  if (drawn.depth() == 32) QThreadPool::globalInstance()->start([=] { write(path, drawn); });
  return drawn;
}
