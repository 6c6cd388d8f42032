#include "platform/items/Pictures.h"

#include <QCache>
#include <QFile>
#include <QImageReader>
#include <QMutex>
#include <QPainter>
#include <QUrlQuery>

namespace Pictures {
namespace {

constexpr int keptBytes = 32 * 1024 * 1024;

QMutex mutex;  // pictures inside of texts are asked for on other threads

QString fileOf(const QString& name) {
  for (const char* ending : {".svg", ".png", ".jpg"}) {
    const QString path = ":/pictures/" + name + ending;
    if (QFile::exists(path)) return path;
  }
  return {};
}

QImage read(const QString& name, QSize size) {
  const QString path = fileOf(name);
  if (path.isEmpty()) {
    qWarning("no picture %s", qPrintable(name));
    return {};
  }
  QImageReader reader(path);
  const QSize own = reader.size();
  if ((size.width() > 0 || size.height() > 0) && !own.isEmpty()) {
    if (size.width() <= 0) size.setWidth(qRound(double(size.height()) * own.width() / own.height()));
    if (size.height() <= 0) size.setHeight(qRound(double(size.width()) * own.height() / own.width()));
    // The reader of PNG files would pick single pixels, which shows in pictures with few colours.
    if (reader.format() == "png") {
      return reader.read()
          .convertToFormat(QImage::Format_ARGB32_Premultiplied)
          .scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    }
    reader.setScaledSize(size);
  }
  return reader.read().convertToFormat(QImage::Format_ARGB32_Premultiplied);
}

}  // namespace

bool exists(const QString& name) { return !fileOf(name).isEmpty(); }

QImage tinted(QImage image, const QColor& tint, bool isGrey) {
  if (isGrey) {
    for (int y = 0; y < image.height(); ++y) {
      auto* line = reinterpret_cast<QRgb*>(image.scanLine(y));
      for (int x = 0; x < image.width(); ++x) {
        const int grey = qGray(line[x]);
        line[x] = qRgba(grey, grey, grey, qAlpha(line[x]));
      }
    }
  }
  if (tint == QColor(Qt::white)) return image;

  const QImage shape = image;
  QPainter painter(&image);
  painter.setCompositionMode(QPainter::CompositionMode_Multiply);
  painter.fillRect(image.rect(), QColor(tint.red(), tint.green(), tint.blue()));
  painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
  painter.drawImage(0, 0, shape);
  painter.fillRect(image.rect(), QColor(0, 0, 0, tint.alpha()));
  return image;
}

QImage draw(const QString& name, const Look& look) {
  static QCache<QString, QImage> kept(keptBytes);
  const QString key = QStringLiteral("%1 %2x%3 %4 %5")
                          .arg(name)
                          .arg(look.size.width())
                          .arg(look.size.height())
                          .arg(look.tint.rgba(), 0, 16)
                          .arg(look.isGrey);
  QMutexLocker lock(&mutex);
  if (const QImage* known = kept.object(key)) return *known;
  lock.unlock();  // or the frame loop would wait for a large picture that another thread reads
  const QImage drawn = tinted(read(name, look.size), look.tint, look.isGrey);
  lock.relock();
  kept.insert(key, new QImage(drawn), qMax<qsizetype>(1, drawn.sizeInBytes()));
  return drawn;
}

}  // namespace Pictures

PictureProvider::PictureProvider() : QQuickImageProvider(QQuickImageProvider::Image) {}

QImage PictureProvider::requestImage(const QString& id, QSize* size, const QSize&) {
  const QUrlQuery query(id.section('?', 1));
  const int height = query.queryItemValue("height").toInt();
  const QString tint = query.queryItemValue("tint");
  // Twice the size of the text, so that it stays sharp on a dense screen.
  const QImage image =
      Pictures::draw(id.section('?', 0, 0), {{0, 2 * height}, tint.isEmpty() ? QColor(Qt::white) : QColor("#" + tint)});
  if (size) *size = image.size();
  return image;
}
