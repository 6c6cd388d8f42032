#pragma once

#include "club/kit/ColorField.h"
#include "platform/items/Slider.h"
#include "ui/widgets/controls/MainButton.h"

/// Chooses a colour: its hue on a slider, its depth and light in a square. Further colours stand by, to take one again.
class ColorPicker : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ColorPickerBehaviour)
  WIDGET(Slider, slider)
  WIDGET(ColorField, picker)
  WIDGET(QQuickItem, primaries)  // a ColorChip for each
  Q_PROPERTY(QColor color READ color NOTIFY colorChanged)

 public:
  QColor color() const;
  void SetColorPicker(const QColor& color);
  void SetPrimaries(const std::vector<QColor>& colours);
  std::function<void(const QColor&)> OnColor;

 Q_SIGNALS:
  void colorChanged();

 protected:
  void componentComplete() override;

 private:
  void ApplyColor();
};

/// A colour to take with one tap.
class ColorChip : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(ColorChipBehaviour)
  Q_PROPERTY(QColor chip MEMBER chip NOTIFY chipChanged)

 public:
  QColor chip;

 Q_SIGNALS:
  void chipChanged();
};
