/*
 * Converts between colours and hex text, and draws random strong colours.
 */
#include "core/util/Colors.h"

#include <QRandomGenerator>
#include <algorithm>

namespace UtilityFunctions {

QColor HexToColor(const QString& text, int alpha) {
  if (text.isEmpty()) return Qt::white;
  const QString digits = text.startsWith('#') ? text.mid(1) : text;
  // Four or five digits are no colour. From six on the first six count, so "#0102031f" is read as
  // "010203".
  const bool isWhole = digits.size() == 3 || digits.size() >= 6;
  QColor color(isWhole ? "#" + digits.left(6) : QString());
  if (!color.isValid()) color = Qt::red;
  // After the fallback, so that red gets the alpha too; the white for an empty text has already
  // returned opaque.
  color.setAlpha(alpha);
  return color;
}

QString ColorToHex(const QColor& color) { return color.name().mid(1).toUpper(); }

}  // namespace UtilityFunctions

QString ColorUtil::GetRandomSaturatedColor() {
  const auto draw = [] { return QRandomGenerator::global()->generateDouble(); };
  const double hue = draw();
  double saturation = draw();
  double value = draw();
  // Judged before saturation is raised to at least 0.8, after which nothing would be pale.
  const bool isWhite = saturation < 0.1 && value > 0.9;
  if (isWhite) return "#FFFFFF";
  const bool isYellowish = hue > 0.025 && hue < 0.23;  // a darker one looks dirty
  saturation = std::max(0.8, saturation);
  if (isYellowish) value = 1;
  // Dark draws become black or at least half bright: 0.3 turns into 0, or with a last draw of 0.6
  // into 0.8.
  if (value < 0.4) value = draw() > 0.5 ? 0 : 0.5 + draw() / 2;
  return "#" + UtilityFunctions::ColorToHex(QColor::fromHsvF(float(hue), float(saturation), float(value)));
}
