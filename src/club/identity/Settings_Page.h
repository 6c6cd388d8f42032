#pragma once

#include "platform/Translations.h"
#include "ui/navigation/OrvanePage.h"

/// What belongs to the manager, and can be changed.
class Settings_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(Settings_PageBehaviour)

 public:
  explicit Settings_Page(QQuickItem* parent = nullptr) : OrvanePage(parent) {}
  QString GetPageName() const override { return translations().text("Users/Settings/Settings") + " -"; }
};
