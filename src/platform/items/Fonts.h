#pragma once

#include <QFont>

/// The client's own faces: a wide one for texts, a bold condensed one for titles and numbers.
namespace Fonts {
/// To be called before there is a window. The first text would load them, too, but then Qt lays out all texts again.
void load();
QFont text(bool isBold = false);
QFont title();
}  // namespace Fonts
