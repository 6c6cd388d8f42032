#pragma once

#include <QDir>

#include "testing/Life.h"

/// Of a text, a part of one, or what the screen's class calls so. "words #2" is the second text that fits.
QPointF whereToTap(const QString& wish);

/// Does what a line says, such as "tap Squad", and returns what there is to tell. Throws what went wrong.
QString obey(const QString& line, Life& life, const QDir& folder);
