#pragma once

#include "ui/widgets/controls/ColorSwatches.h"

class QQuickItem;

/// Colours out of the palette, by what they are for.
namespace UtilityFunctions {

/// White or black, whichever can be read on the background.
QColor GetTextColorFromBG(const QColor& background);

/// By field positions, goalkeeper 1 to forwards 24.
QColor GetPositionColor(int fieldPosition);

// Every other row of a list is a little darker. The row is a Rectangle.
void SetWhiteZebra(QQuickItem& row, int number);
void SetDarkZebra(QQuickItem& row, int number);

}  // namespace UtilityFunctions
