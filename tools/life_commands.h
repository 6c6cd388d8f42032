#pragma once

#include <QDir>

#include "tests/Life.h"

/// Does what a line says, such as "tap Squad", and returns what there is to tell. Throws what went wrong.
QString obey(const QString& line, Life& life, const QDir& folder);
