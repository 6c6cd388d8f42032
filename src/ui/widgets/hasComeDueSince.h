#pragma once

#include <QtGlobal>

/// Whether something that a page waits for, such as the end of an offer, has come since that Unix time. What the server
/// told then may no longer hold.
bool hasComeDueSince(qint64 time);
