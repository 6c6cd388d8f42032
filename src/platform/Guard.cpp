#include "platform/Guard.h"

#include <QDebug>
#include <string>

void logCurrentException(const Place& place) {
  std::string what = "unknown exception";
  try {
    throw;
  } catch (const std::exception& error) {
    what = error.what();
  } catch (...) {
  }
  qCritical("exception in %s (line %u): %s", place.function_name(), place.line(), what.c_str());
}
