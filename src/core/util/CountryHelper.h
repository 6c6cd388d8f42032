#pragma once

#include <QStringList>

/// Countries by their two-letter codes in lower case. England, Scotland and Wales have codes of their own.
namespace CountryHelper {

struct Country {
  QString name;
  QString continent;
  QString countryCode;
};

Country GetCountry(const QString& countryCode);

/// The codes of a continent's countries.
QStringList countriesOf(const QString& continent);

/// "Unknown" for a code that is no country's.
QString getContinent(const QString& countryCode);

}  // namespace CountryHelper
