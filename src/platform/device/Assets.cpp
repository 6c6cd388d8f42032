/*
 * Whether ":/pictures" exists decides if the bundle beside the program is registered at all; a
 * failed registration ends in an exception.
 */
#include "platform/device/Assets.h"

#include <QCoreApplication>
#include <QFile>
#include <QResource>
#include <stdexcept>

void openAssets() {
  if (QFile::exists(":/pictures")) return;  // a phone's program holds them itself
  const QString bundle = QCoreApplication::applicationDirPath() + "/assets.rcc";
  if (!QResource::registerResource(bundle)) throw std::runtime_error("cannot read " + bundle.toStdString());
}
