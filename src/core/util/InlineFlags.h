#pragma once

#include <QString>

namespace InlineFlags {

/// The flag that follows the name of a club or a manager in a label; nothing without a country.
inline QString getFlag(const QString& countryCode) {
  return countryCode.isEmpty() ? QString() : QStringLiteral(" <sprite=\"FlagSprite\" name=\"%1\">").arg(countryCode);
}

}  // namespace InlineFlags
