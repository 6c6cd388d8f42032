#pragma once

class QQuickItem;

/// A phone's keyboard, which covers half of the screen.
namespace Keyboard {

/// Writes in a field. If the user has closed the keyboard there, it opens again.
void openFor(QQuickItem& field);
/// Leaves the field, if it is the one that is written in.
void closeFor(QQuickItem& field);

}  // namespace Keyboard
