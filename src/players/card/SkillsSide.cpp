#include "players/card/SkillsSide.h"

#include "core/util/Numbers.h"

void SkillsSide::GenerateStatsPage(const Zarvo::Player& player) {
  showSkills(Bars(), player);
  routine->setText(UtilityFunctions::FormatNumber(player.routine, 1));
}
