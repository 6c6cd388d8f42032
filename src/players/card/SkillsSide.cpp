#include "players/card/SkillsSide.h"

#include "core/util/UtilityFunctions.h"

void SkillsSide::GenerateStatsPage(const Zarvo::Player& player) {
  static constexpr std::array outfield{"Strength",    "Stamina",  "Pace",    "Tackling",  "Heading",
                                       "Positioning", "Crossing", "Passing", "Technique", "Finishing"};
  static constexpr std::array goalkeeper{"Strength", "Stamina",       "Pace",    "Handling",      "OneOnOnes",
                                         "Reflexes", "AerialAbility", "Jumping", "Communication", "Distribution"};
  const auto& names = player.isGoalkeeper ? goalkeeper : outfield;
  std::size_t skill = 0;
  for (QQuickItem* item : skills->childItems()) {
    if (auto* bar = qobject_cast<SkillBar*>(item)) {
      bar->ShowSkill(QStringLiteral("Players/Attributes/") + names[skill], player.skills[skill]);
      ++skill;
    }
  }
  routine->setText(UtilityFunctions::FormatNumber(player.routine, 1));
}
