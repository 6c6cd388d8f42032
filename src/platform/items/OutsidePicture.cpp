#include "platform/items/OutsidePicture.h"

#include <QBuffer>
#include <QImageReader>
#include <QtEndian>
#include <mutex>

namespace {

constexpr int longestSide = 512;  // pixels: more than a phone shows of any of them
constexpr int mostScans = 100;    // a camera's JPEG has one, a web page's about ten

/// Only what the picture is made of. The notes beside it can be small in the file and take gigabytes when read.
QByteArray withoutNotes(const QByteArray& png) {
  constexpr qint64 beginning = 8, around = 12;  // bytes: the file's mark; a part's length, name and checksum
  QByteArray picture = png.left(beginning);
  for (qint64 at = beginning; at + around <= png.size();) {
    const qint64 length = around + qFromBigEndian<quint32>(png.constData() + at);
    const QByteArray name = png.mid(at + 4, 4);
    const bool isNeeded = name.front() >= 'A' && name.front() <= 'Z';
    if (isNeeded || name == "tRNS") picture += png.mid(at, length);
    at += length;
  }
  return picture;
}

/// Such a PNG is made small row by row. Any other is read whole first, at up to 16 bytes a pixel.
bool isReadByRows(const QByteArray& png) {
  const QByteArray form = png.mid(24, 5);  // depth, colours, compression, filter, interlacing
  return form == QByteArray("\x08\x02\0\0\0", 5) || form == QByteArray("\x08\x06\0\0\0", 5);
}

/// How often the reader has to go through all pixels; never for a file that ends before its picture, which it would
/// fill up with grey.
int scansOf(const QByteArray& jpeg) {
  constexpr int startOfScan = 0xDA, endOfPicture = 0xD9;
  int scans = 0;
  for (qint64 at = 2; at + 1 < jpeg.size();) {
    const int mark = uchar(jpeg[at + 1]);
    const bool isAlone = mark <= 0x01 || mark == 0xFF || (mark >= 0xD0 && mark <= 0xD7);
    if (uchar(jpeg[at]) != 0xFF || isAlone) {
      ++at;
      continue;
    }
    if (mark == endOfPicture) return scans;
    if (mark == startOfScan) ++scans;
    if (at + 4 > jpeg.size()) break;
    at += 2 + qFromBigEndian<quint16>(jpeg.constData() + at + 2);
  }
  return 0;
}

}  // namespace

QImage readOutsidePicture(const QByteArray& file, qint64 mostPixels) {
  const bool isPng = file.startsWith("\x89PNG\r\n\x1a\n"), isJpeg = file.startsWith("\xFF\xD8\xFF");
  if (!isPng && !isJpeg) return {};
  if (const int scans = isJpeg ? scansOf(file) : 1; scans < 1 || scans > mostScans) return {};

  QBuffer picture;
  picture.setData(isPng ? withoutNotes(file) : file);
  QImageReader reader(&picture, isPng ? "png" : "jpeg");
  reader.setAutoDetectImageFormat(false);  // or all that the device can read would be tried
  reader.setAutoTransform(true);           // phones save an upright picture lying on its side, with a note to turn it
  const QSize size = reader.size();
  const bool isReadWhole = isPng && !isReadByRows(picture.data());
  if (size.isEmpty() || qint64(size.width()) * size.height() > mostPixels / (isReadWhole ? 4 : 1)) return {};

  const bool isLarge = qMax(size.width(), size.height()) > longestSide;
  if (isLarge && !isReadWhole) {
    reader.setScaledSize(size.scaled(longestSide, longestSide, Qt::KeepAspectRatio).expandedTo({1, 1}));
  }
  static std::mutex oneByOne;  // a ranking full of large ones takes no more memory than the largest
  const auto turn = isLarge ? std::unique_lock(oneByOne) : std::unique_lock<std::mutex>();
  QImage read = reader.read();
  read.convertTo(read.hasAlphaChannel() ? QImage::Format_ARGB32_Premultiplied : QImage::Format_RGB32);
  return atMost(longestSide, read);
}

QImage atMost(int side, const QImage& picture) {
  const bool isLarge = qMax(picture.width(), picture.height()) > side;
  return isLarge ? picture.scaled(side, side, Qt::KeepAspectRatio, Qt::SmoothTransformation) : picture;
}
