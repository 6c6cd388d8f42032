#include "match_screens/opening/OpeningLineUp.h"

#include "tactics/lineup/LineUp.h"
#include "ui/players/SkillCircleSetup.h"

void OpeningLineUp::Show(const Zarvo::MatchClub& club) {
  tacticsScript->InitField(club);
  tacticsScript->ShowFaces();
  formation->setText(GetFormationString(club.players));
  if (!club.strenght) return;
  SkillCircleSetup::ShowStrength(club, {goalKeeperSkill, defenseSkill, midfieldSkill, attackSkill},
                                 SkillCircleSetup::Discs::All);
}

QString OpeningLineUp::GetFormationString(const std::vector<Zarvo::MatchPlayer>& players) {
  std::array<int, 4> counts{};
  for (const Zarvo::MatchPlayer& player : players) {
    const auto place = player.matchPositionEnum;
    if (place >= LineUp::Player::GK && place <= LineUp::Player::FCR) ++counts[std::size_t(lineOf(place))];
  }
  constexpr QChar fromLeft(0x200E);  // in every language
  return fromLeft + QStringLiteral("%1 - %2 - %3").arg(counts[1]).arg(counts[2]).arg(counts[3]);
}
