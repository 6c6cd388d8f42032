#pragma once

#include <QColor>

namespace AttributeColor {

/// How good a skill value is, as a colour to lay behind it.
inline QColor ParseAColor(int value) {
  if (value < 25) return {116, 4, 31};
  if (value < 50) return {102, 29, 86};
  if (value < 100) return {73, 56, 140};
  if (value < 150) return {30, 91, 165};
  return {38, 128, 141};
}

}  // namespace AttributeColor
