/*
 * Picks palette colours from a background's brightness, a field position or a row number, and
 * keeps no state between calls.
 */
#include "ui/widgets/PaletteFunctions.h"

#include <QQuickItem>

namespace UtilityFunctions {

QColor GetTextColorFromBG(const QColor& background) {
  // Green weighs most here: pure green gives 0.587 and gets black text, while pure red at 0.299
  // and pure blue at 0.114 get white.
  const double luminance = 0.299 * background.redF() + 0.587 * background.greenF() + 0.114 * background.blueF();
  return luminance < 0.5 ? ColorSwatches::TextWhite() : ColorSwatches::TextBlack();
}

QColor GetPositionColor(int fieldPosition) {
  if (fieldPosition < 1 || fieldPosition > 24) return ColorSwatches::TextWhite();
  if (fieldPosition == 1) return ColorSwatches::GoalkeepingPurple();
  if (fieldPosition <= 6) return ColorSwatches::DefendingBlue();
  // Only 7 to 24 get this far, so 7 to 21 are yellow and 22 to 24 red.
  return fieldPosition <= 21 ? ColorSwatches::MidfieldingYellow() : ColorSwatches::AttackingRed();
}

void SetWhiteZebra(QQuickItem& row, int number) {
  row.setProperty("color", number % 2 ? ColorSwatches::BGWhite() : ColorSwatches::BGWhiteZebra());
}

void SetDarkZebra(QQuickItem& row, int number) {
  row.setProperty("color", number % 2 ? ColorSwatches::BGDark() : ColorSwatches::BGDarkZebra());
}

}  // namespace UtilityFunctions
