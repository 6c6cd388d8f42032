#include "platform/Guard.h"

#include <QDebug>

void logCurrentException(const Place& place) {
  const char* what = "unknown exception";
  try {
    throw;
  } catch (const std::exception& error) {
    what = error.what();
    qCritical("exception in %s (line %u): %s", place.function_name(), place.line(), what);
  } catch (...) {
    qCritical("exception in %s (line %u): %s", place.function_name(), place.line(), what);
  }
}
