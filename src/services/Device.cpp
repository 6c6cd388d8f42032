/*
 * Answers questions about the device from a source chosen at compile time: Android's Build class,
 * uname() on Apple systems, and the firmware's entries under /sys elsewhere. Nothing is cached
 * except the installation id, which is stored in the preferences.
 */
#include "services/Device.h"

#include <QFile>
#include <QSysInfo>
#include <QUuid>

#include "platform/device/Preferences.h"
#include "system/System.h"

#if defined(Q_OS_ANDROID)
#include <QJniObject>
#elif defined(Q_OS_DARWIN)
#include <sys/utsname.h>
#endif

namespace Device {

#if defined(Q_OS_ANDROID)
static QString build(const char* field) {
  return QJniObject::getStaticObjectField<jstring>("android/os/Build", field).toString();
}
QString manufacturer() { return build("MANUFACTURER"); }
QString model() { return build("MODEL"); }
#elif defined(Q_OS_DARWIN)
QString manufacturer() { return "Apple"; }
QString model() {
  utsname system{};
  // An empty name stands for a failed call.
  return uname(&system) == 0 ? QString::fromUtf8(system.machine) : QString();
}
#else
static QString firmware(const QString& field) {
  QFile told("/sys/class/dmi/id/" + field);
  // The entry ends with a line break, which trimmed() removes. A file that can't be opened gives
  // an empty text, on which model() relies for its fallback.
  return told.open(QIODevice::ReadOnly) ? QString::fromUtf8(told.readAll()).trimmed() : QString();
}
QString manufacturer() { return firmware("sys_vendor"); }
QString model() {
  const QString told = firmware("product_name");
  return told.isEmpty() ? QSysInfo::currentCpuArchitecture() : told;
}
#endif

QString type() { return System::isHandheld ? "Handheld" : "Desktop"; }

QString operatingSystem() { return QSysInfo::productType(); }
QString operatingSystemVersion() { return QSysInfo::productVersion(); }

QString installationId() {
  constexpr auto key = "installation_id";
  // Written only when the key is absent, so later calls return the same id.
  if (!preferences().has(key)) preferences().setText(key, QUuid::createUuid().toString(QUuid::WithoutBraces));
  return preferences().getText(key);
}

}  // namespace Device
