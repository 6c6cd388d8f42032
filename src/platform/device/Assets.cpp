#include "platform/device/Assets.h"

#include <QCoreApplication>
#include <QResource>
#include <stdexcept>

void openAssets() {
  const QString bundle = QCoreApplication::applicationDirPath() + "/assets.rcc";
  if (!QResource::registerResource(bundle)) throw std::runtime_error("cannot read " + bundle.toStdString());
}
