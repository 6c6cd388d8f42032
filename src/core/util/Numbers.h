#pragma once

#include <QString>
#include <optional>

/// Numbers and money as text.
namespace UtilityFunctions {

/// A number as players of the current language write it, with grouped digits.
QString FormatNumber(double value, int decimals = 0);
/// Without decimals where the number is whole.
QString FormatExactly(double value, int decimals = 1);

/// "+3", "0", "-3": how goal differences are written.
QString WithSign(int value);

/// "20%", "+20%": each language has its own place for the sign.
QString PerCent(const QString& figure);
inline QString PerCent(int figure) { return PerCent(QString::number(figure)); }

/// Real money: "€4.99", "4,99 €".
QString PriceToString(double price, const QString& currency);

/// "1,234,567", or abbreviated "1.2M". Abbreviated amounts are rounded down, so that nobody seems to have more than he
/// can pay.
QString CashToString(double cash, bool abbreviate, std::optional<int> decimals = {});

}  // namespace UtilityFunctions
