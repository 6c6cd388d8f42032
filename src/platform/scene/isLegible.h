#pragma once

#include <QColor>

/// Whether sentences in one colour can be read on another: the contrast is at least 4.5 to 1.
bool isLegible(const QColor& text, const QColor& ground);
