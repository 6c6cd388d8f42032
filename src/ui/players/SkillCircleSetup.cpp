/*
 * Chooses which circle shows which sum, and which of them is a full disc. For a player, a
 * goalkeeping sum above zero settles it with a single circle; otherwise StrongestFirst() ranks the
 * other three, which then take places by rank or fixed ones. A club shows its four sums side by
 * side. SetColors() has to come after SetupSkillCircle(), since the setup makes the circle
 * dominant again.
 */
#include "ui/players/SkillCircleSetup.h"

namespace SkillCircleSetup {

static void showGoalkeeper(const SkillCircles& circles, bool isGoalkeeper) {
  // Both directions are set, because the same circles may show a goalkeeper first and a field
  // player next.
  for (CircleSkill* circle : {circles.high, circles.medium, circles.low}) circle->setActive(!isGoalkeeper);
  circles.goalkeeping->setActive(isGoalkeeper);
}

/// True for a goalkeeper, who has no other circles.
static bool setUpGoalkeeper(const Sums& sums, const SkillCircles& circles, bool animate) {
  const int goalkeeping = sums[3];
  showGoalkeeper(circles, goalkeeping > 0);
  if (goalkeeping <= 0) return false;
  circles.goalkeeping->SetupSkillCircle(CircleSkill::GOAKEEPER, goalkeeping, animate, CircleSkill::Scale::PLAYER);
  return true;
}

std::array<int, 3> StrongestFirst(const Sums& sums) {
  std::array<int, 3> qualities{CircleSkill::ATTACK, CircleSkill::MIDFIELD, CircleSkill::DEFENSE};
  // A quality's sum lies one below its enum value, as NONE takes 0. The stable sort with a strict
  // comparison keeps equal sums in their first order: 50, 70, 70 gives midfield, defence, attack.
  std::stable_sort(qualities.begin(), qualities.end(),
                   [&](int a, int b) { return sums[std::size_t(a) - 1] > sums[std::size_t(b) - 1]; });
  return qualities;
}

void SetSkillCircles(const Sums& sums, const SkillCircles& circles, CircleSkill::Scale scale, bool animate,
                     double delay) {
  if (setUpGoalkeeper(sums, circles, animate)) return;
  const auto qualities = StrongestFirst(sums);
  CircleSkill* const places[] = {circles.high, circles.medium, circles.low};
  for (std::size_t i = 0; i < qualities.size(); ++i) {
    places[i]->SetupSkillCircle(qualities[i], sums[std::size_t(qualities[i]) - 1], animate, scale, delay);
    places[i]->SetColors(i == 0);
  }
}

void SetSkillCirclesFixed(const Sums& sums, const SkillCircles& circles, CircleSkill::Scale scale, bool animate,
                          double delay) {
  constexpr double lesserScale = 0.775;
  if (setUpGoalkeeper(sums, circles, animate)) return;
  // Just one quality is the strongest: with 70, 70, 50 it is the attack, and the equal midfield
  // stays small and dark.
  const int strongest = StrongestFirst(sums)[0];
  const std::pair<CircleSkill*, int> places[] = {{circles.high, CircleSkill::DEFENSE},
                                                 {circles.medium, CircleSkill::MIDFIELD},
                                                 {circles.low, CircleSkill::ATTACK}};
  for (const auto& [circle, quality] : places) {
    circle->SetupSkillCircle(quality, sums[std::size_t(quality) - 1], animate, scale, delay);
    circle->SetColors(quality == strongest);
    circle->setTransformOrigin(QQuickItem::Bottom);  // all stand on one line
    circle->setScale(quality == strongest ? 1 : lesserScale);
  }
}

void ShowStrength(const Zarvo::Club& club, const ClubCircles& circles, Discs discs, bool animate) {
  const auto sums = club.strenght.value_or(Zarvo::Club::Strenght());
  const int best = std::max({sums.goalkeeping, sums.defending, sums.midfeilding, sums.attacking});
  const auto show = [&](CircleSkill& circle, int quality, int sum) {
    circle.SetupSkillCircle(quality, sum, animate, CircleSkill::Scale::CLUB);
    // Here equal sums share the first place: each one that matches the best of the four gets a
    // full disc.
    circle.SetColors(discs == Discs::All || (discs == Discs::Strongest && sum == best));
  };
  show(*circles.goalkeeping, CircleSkill::GOAKEEPER, sums.goalkeeping);
  show(*circles.defence, CircleSkill::DEFENSE, sums.defending);
  show(*circles.midfield, CircleSkill::MIDFIELD, sums.midfeilding);
  show(*circles.attack, CircleSkill::ATTACK, sums.attacking);
}

}  // namespace SkillCircleSetup
