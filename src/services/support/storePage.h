#pragma once

#include <QUrl>

/// The game's page in the device's store, by the store's own link. Empty where neither the setting STORE_PAGE nor the
/// device knows one.
QUrl storePage();
/// The page of an app with this id.
QUrl storePageOf(const QString& appId);
