#include "players/card/SkillsSide.h"

#include "core/util/UtilityFunctions.h"

void SkillsSide::GenerateStatsPage(const Zarvo::Player& player) {
  static constexpr std::array outfield{"Strength",    "Stamina",  "Pace",    "Tackling",  "Heading",
                                       "Positioning", "Crossing", "Passing", "Technique", "Finishing"};
  static constexpr std::array goalkeeper{"Strength", "Stamina",       "Pace",    "Handling",      "OneOnOnes",
                                         "Reflexes", "AerialAbility", "Jumping", "Communication", "Distribution"};
  const auto& names = player.isGoalkeeper ? goalkeeper : outfield;
  const auto all = bars();
  for (std::size_t i = 0; i < all.size(); ++i) {
    all[i]->ShowSkill(QStringLiteral("Players/Attributes/") + names[i], player.skills[i]);
  }
  routine->setText(UtilityFunctions::FormatNumber(player.routine, 1));
}

void SkillsSide::ShowGains(const Zarvo::Player::Skills& gains) {
  const auto all = bars();
  for (std::size_t i = 0; i < all.size(); ++i) all[i]->ShowGain(gains[i]);
}

std::vector<SkillBar*> SkillsSide::bars() const {
  std::vector<SkillBar*> found;
  for (QQuickItem* item : skills->childItems()) {
    if (auto* bar = qobject_cast<SkillBar*>(item)) found.push_back(bar);
  }
  return found;
}
