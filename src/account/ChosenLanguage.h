#pragma once

#include <QString>

/// The language that the user has chosen. A login speaks to him as the server remembers it, unless his choice hasn't
/// arrived there yet.
namespace ChosenLanguage {

void tell(const QString& language);
bool isUntold();

}  // namespace ChosenLanguage
