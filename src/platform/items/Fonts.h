#pragma once

#include <QFont>

/// The client's own faces: a wide one for texts, a bold condensed one for titles and numbers.
namespace Fonts {
QFont text(bool isBold = false);
QFont title();
}  // namespace Fonts
