#pragma once

class QQuickItem;

/// To be called before an item is deleted: runs onDisable() of all items below while they are complete. A Repeater's
/// rows exist a little longer than their parent, and an item without a parent counts as visible: they must not be
/// enabled again.
void hideForGood(QQuickItem& item);
