/*
 * Takes the link from the setting STORE_PAGE, or else builds it from the app's id for Amazon's
 * store or Google Play.
 */
#include "services/support/storePage.h"

#include "core/config/Config.h"
#include "system/System.h"

QUrl storePage() {
  const QString set = Config::Setting("STORE_PAGE");
  return set.isEmpty() ? storePageOf(System::appId()) : QUrl(set);
}

QUrl storePageOf(const QString& appId) {
  if (appId.isEmpty()) return {};
  return QUrl((Config::IsForAmazon() ? "amzn://apps/android?p=" : "market://details?id=") + appId);
}
