#pragma once

#include <QString>

/// The beginning of a text, so many characters at most. Signs that take several of them, such as emoji, are never cut
/// in half.
QString cutText(const QString& text, qsizetype longest);
