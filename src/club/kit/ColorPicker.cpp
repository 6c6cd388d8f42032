/*
 * Puts a colour together from a hue on the slider and a saturation and brightness in the square.
 * Moving either leads to ApplyColor, which tells both the bindings and OnColor.
 */
#include "club/kit/ColorPicker.h"

#include "platform/scene/childrenOf.h"

void ColorPicker::componentComplete() {
  SceneItem::componentComplete();
  slider->onValueChanged.add(*this, [this](double) { ApplyColor(); });
  connect(picker, &ColorField::changed, this, [this] { ApplyColor(); });
}

QColor ColorPicker::color() const {
  // Hue, saturation and brightness all run from 0 to 1. Until there is a slider the colour is
  // invalid.
  return slider ? QColor::fromHsvF(float(slider->value()), float(picker->value().x()), float(picker->value().y()))
                : QColor();
}

/// Grey has no hue of its own, and keeps that of the slider.
void ColorPicker::SetColorPicker(const QColor& color) {
  if (color.hsvHueF() >= 0) slider->setValue(color.hsvHueF());
  // The square reports this as it does a finger, so OnColor also hears of colours set by code.
  picker->setValue({color.hsvSaturationF(), color.valueF()});
}

void ColorPicker::SetPrimaries(const std::vector<QColor>& colours) {
  std::size_t number = 0;
  for (ColorChip* chip : childrenOf<ColorChip>(*primaries)) {
    // Chips beyond the given colours stay as they are, and colours beyond the chips are dropped.
    if (number == colours.size()) return;
    chip->chip = colours[number++];
    Q_EMIT chip->chipChanged();
    chip->ButtonClick = [this, chip] { SetColorPicker(chip->chip); };
  }
}

void ColorPicker::ApplyColor() {
  Q_EMIT colorChanged();
  if (OnColor) OnColor(color());
}
