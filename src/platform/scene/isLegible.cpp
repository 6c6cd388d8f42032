#include "platform/scene/isLegible.h"

#include <algorithm>
#include <cmath>

/// How bright it looks, by the formula of the guidelines for readable pages.
static double brightness(const QColor& colour) {
  const auto linear = [](double share) {
    return share <= 0.04045 ? share / 12.92 : std::pow((share + 0.055) / 1.055, 2.4);
  };
  return 0.2126 * linear(colour.redF()) + 0.7152 * linear(colour.greenF()) + 0.0722 * linear(colour.blueF());
}

bool isLegible(const QColor& text, const QColor& ground) {
  const auto [darker, brighter] = std::minmax({brightness(text), brightness(ground)});
  return (brighter + 0.05) / (darker + 0.05) >= 4.5;
}
