#pragma once

#include "platform/Translations.h"

/// The rounds of a cup count down to the final, which is 1.
inline QString roundName(int round) {
  static constexpr std::array terms{"Final", "SemiFinals", "QuarterFinals", "Roundof16", "Roundof32"};
  return text(QStringLiteral("Tournaments/RoundNames/") + terms.at(std::size_t(round - 1)));
}
