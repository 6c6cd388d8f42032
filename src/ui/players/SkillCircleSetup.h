#pragma once

#include <array>

#include "records/Club.h"
#include "ui/players/CircleSkill.h"

/// The circles of somebody's four sums.
struct SkillCircles {
  CircleSkill *high, *medium, *low, *goalkeeping;
};

/// Lays sums (attack, midfield, defence, goalkeeping) into circles. A goalkeeper has only one of them.
namespace SkillCircleSetup {

using Sums = std::array<int, 4>;

/// The strongest quality first; equal ones in the order attack, midfield, defence.
std::array<int, 3> StrongestFirst(const Sums& sums);

void SetSkillCircles(const Sums& sums, const SkillCircles& circles, CircleSkill::Scale scale, bool animate = false,
                     double delay = 0);
/// Defence, midfield, attack, the strongest of them large.
void SetSkillCirclesFixed(const Sums& sums, const SkillCircles& circles, CircleSkill::Scale scale, bool animate = false,
                          double delay = 0);

/// Which of a club's sums stand on a full disc.
enum class Discs { All, Strongest, None };

struct ClubCircles {
  CircleSkill *goalkeeping, *defence, *midfield, *attack;
};

/// A club whose strength isn't known has none.
void ShowStrength(const Zarvo::Club& club, const ClubCircles& circles, Discs discs, bool animate = false);

}  // namespace SkillCircleSetup
