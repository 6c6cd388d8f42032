#pragma once

#include <array>

/// What a user reads who waits for long, and after how many seconds. Then there is a way out, too.
struct Reassurance {
  double after;
  const char* term;
};
inline constexpr std::array reassurances{Reassurance{3, "Game/load_txt1"}, Reassurance{7, "Game/load_txt2"},
                                         Reassurance{15, "Game/load_txt3"}, Reassurance{30, "Game/load_txt4"}};
inline constexpr double wayOutAfter = 10;
