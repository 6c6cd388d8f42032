#pragma once

#include <QDeadlineTimer>
#include <functional>

/// Tells the milliseconds since some moment. Whoever plays with a clock of his own has late answers and live matches go
/// by it, too.
using Stopwatch = std::function<qint64()>;

inline qint64 realTime() { return QDeadlineTimer::current().deadline(); }
