#include "services/reports/Tracker.h"

#include <QFile>

#include "core/util/Json.h"
#include "platform/device/DataFolder.h"
#include "platform/motion/FrameLoop.h"

Tracker& analytics() {
  static Tracker tracker("analytics.jsonl");
  return tracker;
}

Tracker& attribution() {
  static Tracker tracker("attribution.jsonl");
  return tracker;
}

Tracker::Tracker(const QString& fileName) : file_(dataFolder() + "/" + fileName) {}

void Tracker::send(const QString& event, const Parameters& parameters) {
  Json line{{"time", gameClock().utcNow().toString(Qt::ISODate).toStdString()},
            {"user", user_.toStdString()},
            {"event", event.toStdString()}};
  for (const auto& [name, value] : parameters.toStdMap()) line[name.toStdString()] = value.toStdString();
  QFile file(file_);
  if (!file.open(QIODevice::Append) || file.write(QByteArray::fromStdString(line.dump()) + "\n") < 0) {
    qWarning("%s: %s", qPrintable(file_), qPrintable(file.errorString()));
  }
}
