#pragma once

#include <QFont>

/// The client's own faces: a wide one for texts, a bold condensed one for titles and numbers.
namespace Fonts {
/// The first text does so, too. But once there is a window, fonts that come make Qt lay out all its texts again.
void load();
QFont text(bool isBold = false);
QFont title();
}  // namespace Fonts
