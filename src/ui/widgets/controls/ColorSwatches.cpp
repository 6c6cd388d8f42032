#include "ui/widgets/controls/ColorSwatches.h"

#include <array>

QColor ColorSwatches::GetTextColor(TextColorPresets preset) {
  static const std::array colorPreSets{
      QColor(255, 255, 255), QColor(0, 0, 0),       QColor(255, 255, 55),  QColor(255, 0, 0),
      QColor(0, 255, 0),     QColor(100, 100, 100), QColor(165, 165, 165), QColor(76, 124, 186),
      QColor(41, 169, 224),  QColor(255, 188, 70),  QColor(210, 210, 210),
  };
  const auto index = std::size_t(preset);
  return colorPreSets[index < colorPreSets.size() ? index : 0];
}
