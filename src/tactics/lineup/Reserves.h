#pragma once

#include "tactics/lineup/LineUp.h"

/// The players without a place in the line-up: new ones first, then the others. In each part keepers stand first
/// and forwards last, the better ones before the others.
struct Reserves {
  std::vector<const LineUp::Player*> newcomers, others;
};
Reserves reservesOf(const LineUp& lineUp);
