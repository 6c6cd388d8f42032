#pragma once

#include "tactics/lineup/LineUp.h"

/// Who has no place in the line-up: those who have just come first, then the others. In each part keepers stand first
/// and forwards last, the better ones before the others.
struct Reserves {
  std::vector<const LineUp::Player*> newcomers, others;
};
Reserves reservesOf(const LineUp& lineUp);
