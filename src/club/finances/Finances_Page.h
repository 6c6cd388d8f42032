#pragma once

#include "ui/navigation/OrvanePage.h"

/// Where the club's cash comes from: its books, and its sponsor.
class Finances_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(Finances_PageBehaviour)

 public:
  explicit Finances_Page(QQuickItem* parent = nullptr) : OrvanePage(parent) {}
  QString GetPageName() const override;
};
