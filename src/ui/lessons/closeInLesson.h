#pragma once

class QQuickItem;

/// Shown, but not a matter of the present lesson: it is dim, and takes no taps until the lesson opens it again.
void closeInLesson(QQuickItem& part, bool isClosed = true);
