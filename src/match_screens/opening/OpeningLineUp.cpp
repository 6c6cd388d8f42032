#include "match_screens/opening/OpeningLineUp.h"

#include "ui/players/SkillCircleSetup.h"

void OpeningLineUp::Show(const Zarvo::MatchClub& club) {
  tacticsScript->InitField(club);
  tacticsScript->ShowFaces();
  if (!club.strenght) return;
  SkillCircleSetup::ShowStrength(club, {goalKeeperSkill, defenseSkill, midfieldSkill, attackSkill},
                                 SkillCircleSetup::Discs::All);
}
