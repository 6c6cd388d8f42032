#pragma once

#include <QString>

// Names that users give: to clubs, stadiums and themselves.

namespace UtilityFunctions {

/// "Unknown" for an empty text.
QString FirstCharToUpper(const QString& text);

}  // namespace UtilityFunctions

namespace ZarvoHelper {

/// The initial and the surname, cut to so many characters.
QString GetShortenedManagerName(const QString& name, int maxCharacters);

}  // namespace ZarvoHelper
