#include "services/Device.h"

#include <QSysInfo>
#include <QUuid>

#include "platform/device/Preferences.h"

namespace Device {

QString model() { return QSysInfo::currentCpuArchitecture(); }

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
