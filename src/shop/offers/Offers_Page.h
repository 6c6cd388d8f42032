/*
 * Declares a page that adds only its name and its QML type to OrvanePage.
 */
#pragma once

#include "ui/navigation/OrvanePage.h"

/// Rewards for which nobody pays.
class Offers_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(Offers_PageBehaviour)

 public:
  explicit Offers_Page(QQuickItem* parent = nullptr) : OrvanePage(parent) {}
  QString GetPageName() const override;
};
