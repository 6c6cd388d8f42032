#pragma once

#include "ui/widgets/controls/MainButton.h"

/// One of a part's three colours; a tap opens the picker.
class KitColour : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(KitColourBehaviour)
  Q_PROPERTY(QColor swatch MEMBER swatch_ NOTIFY swatchChanged)

 public:
  void set(int number, const QString& colour);

 Q_SIGNALS:
  void swatchChanged();

 private:
  QColor swatch_;
};
