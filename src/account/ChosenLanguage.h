#pragma once

#include <QString>

/// The language that the user has chosen. A login switches to the language that the server has stored, unless the
/// server has not received the latest choice.
namespace ChosenLanguage {

void tell(const QString& language);
bool isUntold();

}  // namespace ChosenLanguage
