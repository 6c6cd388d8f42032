#include "match_screens/opening/OpeningLineUp.h"

void OpeningLineUp::Show(const Zarvo::MatchClub& club) {
  tacticsScript->InitField(club);
  tacticsScript->ShowFaces();
  if (!club.strenght) return;
  const auto show = [](CircleSkill& circle, CircleSkill::SkillCircleType quality, int sum) {
    circle.SetupSkillCircle(quality, sum, false, CircleSkill::Scale::CLUB);
  };
  show(*goalKeeperSkill, CircleSkill::GOAKEEPER, club.strenght->goalkeeping);
  show(*defenseSkill, CircleSkill::DEFENSE, club.strenght->defending);
  show(*midfieldSkill, CircleSkill::MIDFIELD, club.strenght->midfeilding);
  show(*attackSkill, CircleSkill::ATTACK, club.strenght->attacking);
}
