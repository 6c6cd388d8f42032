#include "platform/device/Links.h"

#include <QDesktopServices>
#include <QStringList>

bool openLink(const QUrl& link) {
  static const QStringList opened{"https", "http", "market", "amzn", "samsungapps", "fb"};
  return opened.contains(link.scheme()) && !link.host().isEmpty() && QDesktopServices::openUrl(link);
}
