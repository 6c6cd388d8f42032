#pragma once

#include <QtGlobal>
#include <algorithm>

/// The server may tell any number: what no whole number can hold becomes the largest that there is.
inline qint64 wholeNumber(double value) {
  constexpr double largest = 9e18;
  return qint64(std::clamp(value, -largest, largest));
}

/// What an offer leaves of a price.
inline qint64 reduced(qint64 price, int percentOff) { return wholeNumber(double(price) * (100 - percentOff) / 100); }
