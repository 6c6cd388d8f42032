#pragma once

#include <QColor>
#include <QString>
#include <optional>

#include "core/util/EnumUtils.h"

namespace UtilityFunctions {

/// A number as players of the current language write it, with grouped digits.
QString FormatNumber(double value, int decimals = 0);
/// Without decimals where the number is whole.
QString FormatExactly(double value, int decimals = 1);

/// "+3", "0", "-3": how goal differences are written.
QString WithSign(int value);

/// "1,234,567", or abbreviated "1.2M". Abbreviated amounts are rounded down: nobody sees cash that is not there.
QString CashToString(double cash, bool abbreviate, std::optional<int> decimals = {});

/// "Unknown" for an empty text.
QString FirstCharToUpper(const QString& text);

/// "#f0a", "ff00aa" and longer texts, of which the first six digits count. White for an empty text, red for one that
/// is no colour.
QColor HexToColor(const QString& text, int alpha = 255);
/// "FF00AA"
QString ColorToHex(const QColor& color);

/// The member of staff by PersonnelTypes, or the president where the club has no such one; his picture and his title.
int CheckAvailablePersonnel(int personnelType);
QString CheckAvailablePersonnelSprite(int personnelType, bool small);
QString CheckAvailablePersonnelTitel(int personnelType);

}  // namespace UtilityFunctions

namespace ColorUtil {

/// Strong colours, now and then black or white: "#" and six digits.
QString GetRandomSaturatedColor();

}  // namespace ColorUtil
