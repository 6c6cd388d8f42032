#include "core/util/UtilityFunctions.h"

#include <QLocale>
#include <QRandomGenerator>
#include <QTextBoundaryFinder>
#include <algorithm>
#include <array>
#include <cmath>

#include "core/config/ConfigManager.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"

namespace {

/// The country decides how numbers are written. Arabic texts use the same digits as all others here.
QLocale numberLocale() {
  if (translations().isRightToLeft()) return QLocale(QLocale::English);
  return QLocale(QLocale::AnyLanguage, QLocale::codeToTerritory(translations().language().right(2)));
}

struct CashUnit {
  double size;
  int decimals;
  const char* term;
};

constexpr std::array cashUnits{
    CashUnit{1e9, 3, "Misc/Pricetags/Billions.abbr"},
    CashUnit{1e6, 1, "Misc/Pricetags/Millions.abbr"},
    CashUnit{1e3, 0, "Misc/Pricetags/Thousands.abbr"},
};

double inUnits(double cash, double unit, int decimals) {
  if (decimals > 2) return cash / unit;
  const double steps = std::pow(10, decimals);
  return std::floor(cash * steps / unit) / steps;
}

}  // namespace

namespace UtilityFunctions {

/// Groups are set here: for languages that write 1234 without one, Qt gives 1234.567. The fonts have the plain minus
/// only.
QString FormatNumber(double value, int decimals) {
  QLocale locale = numberLocale();
  locale.setNumberOptions(QLocale::OmitGroupSeparator);
  QString text = locale.toString(std::abs(value), 'f', decimals);
  const qsizetype wholeDigits = decimals > 0 ? text.indexOf(locale.decimalPoint()) : text.size();
  for (qsizetype place = wholeDigits - 3; place > 0; place -= 3) text.insert(place, locale.groupSeparator());
  return value < 0 ? "-" + text : text;
}

QString FormatExactly(double value, int decimals) {
  return FormatNumber(value, value == std::floor(value) ? 0 : decimals);
}

QString WithSign(int value) { return (value > 0 ? "+" : "") + QString::number(value); }

QString CashToString(double cash, bool abbreviate, std::optional<int> decimals) {
  if (!abbreviate) return FormatNumber(cash);
  for (const CashUnit& unit : cashUnits) {
    if (std::abs(cash) < unit.size) continue;
    const int shown = decimals.value_or(unit.decimals);
    return FormatNumber(inUnits(cash, unit.size, shown), shown) + text(unit.term);
  }
  const bool isWhole = cash == std::floor(cash);
  return decimals || isWhole ? FormatNumber(cash, decimals.value_or(0)) : numberLocale().toString(cash);
}

QString FirstCharToUpper(const QString& text) {
  if (text.isEmpty()) return "Unknown";
  QTextBoundaryFinder letters(QTextBoundaryFinder::Grapheme, text);
  const auto first = letters.toNextBoundary();
  return text.left(first).toUpper() + text.mid(first);
}

QColor HexToColor(const QString& text, int alpha) {
  if (text.isEmpty()) return Qt::white;
  const QString digits = text.startsWith('#') ? text.mid(1) : text;
  const bool isWhole = digits.size() == 3 || digits.size() >= 6;
  QColor color(isWhole ? "#" + digits.left(6) : QString());
  if (!color.isValid()) color = Qt::red;
  color.setAlpha(alpha);
  return color;
}

QString ColorToHex(const QColor& color) { return color.name().mid(1).toUpper(); }

int CheckAvailablePersonnel(int personnelType) {
  const std::vector<int>& hired = StaffMembers::hired();
  const bool isHired = std::find(hired.begin(), hired.end(), personnelType) != hired.end();
  return isHired ? personnelType : int(StaffMembers::PRESIDENT);
}

QString CheckAvailablePersonnelSprite(int personnelType, bool small) {
  const IconsConfig& icons = ConfigManager::Instance().iconsConfig;
  const int shown = CheckAvailablePersonnel(personnelType);
  return small ? icons.GetStaffSpriteSmall(shown) : icons.GetStaffSpriteLarge(shown);
}

QString CheckAvailablePersonnelTitel(int personnelType) {
  return LocalizeHelper::StaffTitle(CheckAvailablePersonnel(personnelType));
}

}  // namespace UtilityFunctions

QString ColorUtil::GetRandomSaturatedColor() {
  const auto draw = [] { return QRandomGenerator::global()->generateDouble(); };
  const double hue = draw();
  double saturation = draw();
  double value = draw();
  const bool isWhite = saturation < 0.1 && value > 0.9;
  if (isWhite) return "#FFFFFF";
  const bool isYellowish = hue > 0.025 && hue < 0.23;  // a darker one looks dirty
  saturation = std::max(0.8, saturation);
  if (isYellowish) value = 1;
  if (value < 0.4) value = draw() > 0.5 ? 0 : 0.5 + draw() / 2;
  return "#" + UtilityFunctions::ColorToHex(QColor::fromHsvF(float(hue), float(saturation), float(value)));
}
