#pragma once

#include <QLocale>

#include "platform/Translations.h"

/// How the user's language sorts and capitalises. What is "gr" to the game is "el" to everybody else.
inline QLocale textLocale() { return QLocale(translations().language().replace("gr-", "el-")); }
