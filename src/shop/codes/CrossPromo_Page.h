#pragma once

#include "ui/navigation/OrvanePage.h"

/// What the other games of the house have for who plays this one, and the other way round.
class CrossPromo_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(CrossPromo_PageBehaviour)

 public:
  explicit CrossPromo_Page(QQuickItem* parent = nullptr) : OrvanePage(parent) {}
  QString GetPageName() const override;
};
