#pragma once

#include <QColor>
#include <QString>

/// Colours as the server writes them.
namespace UtilityFunctions {

/// "#f0a", "ff00aa" and longer texts, of which the first six digits count. White for an empty text, red for one that
/// is no colour.
QColor HexToColor(const QString& text, int alpha = 255);
/// "FF00AA"
QString ColorToHex(const QColor& color);

}  // namespace UtilityFunctions

namespace ColorUtil {

/// Strong colours, now and then black or white: "#" and six digits.
QString GetRandomSaturatedColor();

}  // namespace ColorUtil
