#pragma once

#include <QStringList>

/// What a manager wants changed while his match runs.
struct MatchOrder {
  QString command;              // such as "sub"
  QStringList parameters = {};  // empty ones are not told
};
