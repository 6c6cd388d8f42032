#pragma once

class QQuickItem;

/// Before an item is deleted: runs the hooks of all below while they are whole. Rows of a Repeater outlive their parent
/// for a moment, and whatever has lost its parent counts as visible: none of them must come to life again.
void hideForGood(QQuickItem& item);
