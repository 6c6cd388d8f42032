#include "services/Device.h"

#include <QFile>
#include <QSysInfo>
#include <QUuid>

#include "platform/device/Preferences.h"

#ifdef Q_OS_ANDROID
#include <QJniObject>
#endif

namespace Device {

QString model() { return QSysInfo::currentCpuArchitecture(); }

QString manufacturer() {
#if defined(Q_OS_ANDROID)
  return QJniObject::getStaticObjectField<jstring>("android/os/Build", "MANUFACTURER").toString();
#elif defined(Q_OS_DARWIN)
  return "Apple";
#else
  QFile vendor("/sys/class/dmi/id/sys_vendor");
  return vendor.open(QIODevice::ReadOnly) ? QString::fromUtf8(vendor.readAll()).trimmed() : QString();
#endif
}

bool isHandheld() {
#if defined(Q_OS_ANDROID) || defined(Q_OS_IOS)
  return true;
#else
  return false;
#endif
}

QString type() { return isHandheld() ? "Handheld" : "Desktop"; }

QString operatingSystem() { return QSysInfo::productType(); }
QString operatingSystemVersion() { return QSysInfo::productVersion(); }

QString installationId() {
  constexpr auto key = "installation_id";
  if (!preferences().has(key)) preferences().setText(key, QUuid::createUuid().toString(QUuid::WithoutBraces));
  return preferences().getText(key);
}

}  // namespace Device
