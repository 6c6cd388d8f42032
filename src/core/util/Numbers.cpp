#include "core/util/Numbers.h"

#include <QLocale>
#include <array>
#include <cmath>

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

QString PerCent(const QString& figure) {
  const qsizetype sign = figure.startsWith('+') || figure.startsWith('-') ? 1 : 0;
  return figure.left(sign) + text("Misc/Per cent").replace("[amount]", figure.mid(sign));
}

QString PriceToString(double price, const QString& currency) {
  return numberLocale().toCurrencyString(price, currency);
}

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

}  // namespace UtilityFunctions
