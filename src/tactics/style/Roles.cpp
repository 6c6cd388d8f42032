/*
 * Describes each role in one table row, so that the slide and the chooser can treat all four
 * alike: terms, the two values that count, the endpoint, and the field of Tactics with the holder.
 */
#include "tactics/style/Roles.h"

const RoleOrder& orderOf(Role role) {
  using enum RoleValue;
  // In the order of Role, which serves as the index: Penalties is 2, the third row.
  static constexpr std::array<RoleOrder, 4> orders{{
      {"Players/Tactics/Corners",
       "Matches/Tactics/SelectCornerKickTaker",
       {Crossing, Technique},
       "tactics/set-corner",
       &Tactics::corners},
      {"Players/Tactics/Free kicks",
       "Matches/Tactics/SelectFreeKickTaker",
       {Finishing, Technique},
       "tactics/set-freekick",
       &Tactics::freekick},
      {"Players/Tactics/Penalties",
       "Matches/Tactics/SelectPenaltyTaker",
       {Finishing, Routine},
       "tactics/set-penalty",
       &Tactics::penalty},
      {"Players/Tactics/Captain",
       "Matches/Tactics/SelectCaptain",
       {Routine, Age},
       "tactics/set-captain",
       &Tactics::captain},
  }};
  return orders[std::size_t(role)];
}

const char* termOf(RoleValue value) {
  // In the order of RoleValue: Routine is 3, the fourth term.
  static constexpr std::array terms{"Players/Attributes/Crossing", "Players/Attributes/Technique",
                                    "Players/Attributes/Finishing", "Players/Attributes/Routine",
                                    "Players/Headers/Age"};
  return terms[std::size_t(value)];
}
