#pragma once

#include <exception>
#include <source_location>

using Place = std::source_location;

/// Writes the exception being handled to the log, with the place that registered the callback.
void logCurrentException(const Place& place);

/// Runs a callback of the frame loop, an event or a reply: what it throws is logged, and the frame goes on.
template <class Callback>
bool guarded(const Place& place, Callback&& callback) {
  try {
    callback();
    return true;
  } catch (...) {
    logCurrentException(place);
    return false;
  }
}
