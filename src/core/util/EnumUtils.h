#pragma once

#include <QMetaEnum>
#include <QString>
#include <optional>

/// Enumerations by the names of their members, for those known to Qt (Q_ENUM, Q_ENUM_NS).
namespace UtilityFunctions::EnumUtils {

/// The member's name as it stands in the code; empty for a value that has none.
template <class Enumeration>
QString NameOf(Enumeration value) {
  return QMetaEnum::fromType<Enumeration>().valueToKey(int(value));
}

/// Blanks around the name and its case don't matter.
template <class Enumeration>
std::optional<Enumeration> Parse(const QString& name) {
  const QMetaEnum members = QMetaEnum::fromType<Enumeration>();
  for (int i = 0; i < members.keyCount(); ++i) {
    if (name.trimmed().compare(QLatin1String(members.key(i)), Qt::CaseInsensitive) == 0)
      return Enumeration(members.value(i));
  }
  return {};
}

/// The exact name, or the value as a number. Anything else gives the fallback.
template <class Enumeration>
Enumeration ParseNotNull(const QString& text, Enumeration fallback = Enumeration(0)) {
  bool isNumber = false;
  if (const int number = text.toInt(&isNumber); isNumber) return Enumeration(number);
  bool isMember = false;
  const int value = QMetaEnum::fromType<Enumeration>().keyToValue(text.toUtf8().constData(), &isMember);
  return isMember ? Enumeration(value) : fallback;
}

}  // namespace UtilityFunctions::EnumUtils
