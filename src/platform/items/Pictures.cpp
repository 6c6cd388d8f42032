#include "platform/items/Pictures.h"

#include <QFile>
#include <QImageReader>
#include <QMutex>
#include <QUrlQuery>
#include <QXmlStreamReader>
#include <span>

#include "platform/Kept.h"
#include "platform/device/Album.h"

namespace Pictures {
namespace {

struct Source {
  QString path;
  QSize size;  // in which it was drawn
};

/// Reads only the first element; Qt's reader would parse the whole drawing to tell its size.
QSize sizeOfDrawing(const QString& path) {
  QFile file(path);
  if (!file.open(QIODevice::ReadOnly)) return {};
  QXmlStreamReader xml(&file);
  xml.readNextStartElement();
  const auto side = [&xml](const char* name) { return xml.attributes().value(QLatin1String(name)).toInt(); };
  return {side("width"), side("height")};
}

/// With the format given, Qt loads only the plugin for it.
QImageReader readerOf(const QString& path) { return QImageReader(path, path.section('.', -1).toLatin1()); }

/// Cached, since it is asked for whenever a picture is drawn.
Source sourceOf(const QString& name) {
  static QMutex mutex;
  static QHash<QString, Source> sources;
  const QMutexLocker lock(&mutex);
  if (const auto known = sources.constFind(name); known != sources.constEnd()) return *known;
  Source source;
  for (const char* ending : {".svg", ".png", ".jpg"}) {
    const QString path = ":/pictures/" + name + ending;
    if (!QFile::exists(path)) continue;
    const QSize size = path.endsWith(".svg") ? sizeOfDrawing(path) : readerOf(path).size();
    source = {path, size.expandedTo({0, 0})};
    break;
  }
  return *sources.insert(name, source);
}

/// Null when there is no such picture, or no plugin that reads it.
QImage read(const QString& name, QSize size) {
  const auto [path, own] = sourceOf(name);
  if (path.isEmpty()) return {};
  QImageReader reader = readerOf(path);
  if ((size.width() > 0 || size.height() > 0) && !own.isEmpty()) {
    if (size.width() <= 0) size.setWidth(qRound(double(size.height()) * own.width() / own.height()));
    if (size.height() <= 0) size.setHeight(qRound(double(size.width()) * own.height() / own.width()));
    // The reader of PNG files would pick single pixels, which shows in pictures with few colours.
    if (reader.format() == "png") return draw(name, {}).scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    reader.setScaledSize(size);
  }
  const auto draw = [&reader] {
    QImage drawn = reader.read();
    if (drawn.format() != QImage::Format_RGB32) drawn.convertTo(QImage::Format_ARGB32_Premultiplied);
    return drawn;
  };
  return reader.format() == "svg" ? Album::drawnOnce(qHashMulti(0, name, size), draw) : draw();
}

/// Stands for a missing picture: nobody who draws with it has to ask.
QImage nothing(QSize size) {
  QImage seeThrough(size.expandedTo({1, 1}), QImage::Format_ARGB32_Premultiplied);
  seeThrough.fill(Qt::transparent);
  return seeThrough;
}

}  // namespace

bool exists(const QString& name) { return !sourceOf(name).path.isEmpty(); }

QSize sizeOf(const QString& name) { return sourceOf(name).size; }

bool isSharpAtAnySize(const QString& name) {
  const bool isBroad = name == "effects/rays" || name == "backgrounds/pitch";  // so large that softer edges don't show
  return !isBroad && sourceOf(name).path.endsWith(".svg");
}

QImage tinted(QImage image, const QColor& tint, bool isGrey) {
  const bool isTinted = tint != QColor(Qt::white);
  if (!isTinted && !isGrey) return image;
  image.convertTo(QImage::Format_ARGB32_Premultiplied);
  const QRgb by = tint.rgba();
  const auto share = [](int part, int whole) {
    const int product = part * whole + 128;
    return (product + (product >> 8)) >> 8;  // divided by 255
  };
  for (int y = 0; y < image.height(); ++y) {
    const std::span line(reinterpret_cast<QRgb*>(image.scanLine(y)), std::size_t(image.width()));
    if (isGrey) {
      for (QRgb& dot : line) dot = qRgba(qGray(dot), qGray(dot), qGray(dot), qAlpha(dot));
    }
    if (!isTinted) continue;
    for (QRgb& dot : line) {
      // Light takes the whole tint, whatever its own colour: as if there were white behind it.
      const int behind = 255 - qAlpha(dot), shown = share(qAlpha(dot), qAlpha(by));
      dot = qRgba(share(share(qRed(dot) + behind, qRed(by)), shown),
                  share(share(qGreen(dot) + behind, qGreen(by)), shown),
                  share(share(qBlue(dot) + behind, qBlue(by)), shown), shown);
    }
  }
  return image;
}

QImage draw(const QString& name, const Look& look) {
  static Kept<QString, QImage> kept;
  const QString key = QStringLiteral("%1 %2x%3 %4 %5")
                          .arg(name)
                          .arg(look.size.width())
                          .arg(look.size.height())
                          .arg(look.tint.rgba(), 0, 16)
                          .arg(look.isGrey);
  if (const auto known = kept.find(key)) return *known;
  const bool isPlain = look.tint == QColor(Qt::white) && !look.isGrey;
  QImage drawn = isPlain ? read(name, look.size) : tinted(draw(name, {look.size}), look.tint, look.isGrey);
  if (drawn.isNull()) {
    qWarning("no picture %s", qPrintable(name));
    if (exists(name)) Album::keepNothing();  // there is no plugin for it yet
    drawn = nothing(look.size);
  }
  kept.insert(key, drawn, drawn.sizeInBytes());
  return drawn;
}

}  // namespace Pictures

/// Qt 6.8 complains of each picture inside a text that it needn't wait for it.
static void silenceComplaint() {
  static QtMessageHandler log = nullptr;
  if (log) return;
  log = qInstallMessageHandler(nullptr);  // known before the first line comes, from whatever thread
  qInstallMessageHandler([](QtMsgType type, const QMessageLogContext& context, const QString& message) {
    if (message != "QQuickPixmap: connectFinished() called when not loading.") log(type, context, message);
  });
}

PictureProvider::PictureProvider() : QQuickImageProvider(QQuickImageProvider::Image) { silenceComplaint(); }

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
