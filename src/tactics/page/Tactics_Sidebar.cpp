/*
 * Fills the panel of the picked player. Show sets the texts and the way off the pitch, then leaves
 * the skills to SetStats and injury or ban to SetStatus. The skill rows are made once and then
 * used again, and the countdown is stopped and set anew for each player.
 */
#include "tactics/page/Tactics_Sidebar.h"

#include "core/util/LocalizeHelper.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "platform/scene/Templates.h"
#include "records/PlayerKind.h"
#include "tactics/page/SkillRow.h"
#include "tactics/pitch/TacticsPlayerBox.h"
#include "ui/navigation/PageManager.h"
#include "ui/players/SkillCircleSetup.h"

namespace {

using Terms = std::array<const char*, std::tuple_size_v<Zarvo::Player::Skills>>;
// The order must follow that of the player's skills, because a term and its value are joined by
// index alone. The size comes from Skills, but too few terms would still compile and leave null
// pointers at the end.
constexpr Terms outfieldSkills{"Players/Attributes/Strength",  "Players/Attributes/Stamina",
                               "Players/Attributes/Pace",      "Players/Attributes/Tackling",
                               "Players/Attributes/Heading",   "Players/Attributes/Positioning",
                               "Players/Attributes/Crossing",  "Players/Attributes/Passing",
                               "Players/Attributes/Technique", "Players/Attributes/Finishing"};
// Strength, stamina and pace are shared; from the fourth on, the same index has another name for a
// keeper.
constexpr Terms keeperSkills{"Players/Attributes/Strength",      "Players/Attributes/Stamina",
                             "Players/Attributes/Pace",          "Players/Attributes/Handling",
                             "Players/Attributes/OneOnOnes",     "Players/Attributes/Reflexes",
                             "Players/Attributes/AerialAbility", "Players/Attributes/Jumping",
                             "Players/Attributes/Communication", "Players/Attributes/Distribution"};

}  // namespace

void Tactics_Sidebar::Show(const Zarvo::MatchPlayer& player, double secondsSinceLoaded, bool isDragged) {
  setActive(true);
  // onField includes the bench, so a substitute can be taken off as well. Button and drag target
  // exclude each other.
  removeButton->setActive(player.onField && !isDragged);
  dragRemove->setActive(player.onField && isDragged);
  playerInList->setActive(!player.onField);
  playerFacePhoto->SetTexture(player);
  firstName->setPlainText(player.name.firstName);
  playerName->setPlainText(player.name.lastName);
  playerType->setTerm(ZarvoHelper::GetPlayerTypeI2LKey(int(player.type_int)));
  playerRoutine->setText(
      LocalizeHelper::Labelled(text("Players/Attributes/Routine"), UtilityFunctions::FormatNumber(player.routine, 1)));
  SetStats(player);
  SetStatus(player.status, secondsSinceLoaded);
}

void Tactics_Sidebar::SetStats(const Zarvo::MatchPlayer& player) {
  const Terms& terms = player.isGoalkeeper ? keeperSkills : outfieldSkills;
  // Taken before the loop, so rows added below don't change the count. The first player creates
  // the rows, and later ones find them and just get new terms and values.
  const auto rows = skills->childItems();
  for (std::size_t i = 0; i < terms.size(); ++i) {
    auto* row =
        int(i) < rows.size() ? qobject_cast<SkillRow*>(rows[int(i)]) : copyTemplate<SkillRow>("SkillRow", skills);
    if (row) row->show(terms[i], player.skills[i]);
  }
  const auto& [attackSum, midfieldSum, defenceSum, goalSum] = player.skillSum;
  // Values and circles are matched by position: attack, midfield, defence, goalkeeping. An
  // outfield player passes 0 for the last.
  SkillCircleSetup::SetSkillCirclesFixed({attackSum, midfieldSum, defenceSum, player.isGoalkeeper ? goalSum : 0},
                                         {defence, midfield, attack, goalkeeping}, CircleSkill::Scale::PLAYER, true);
}

void Tactics_Sidebar::SetStatus(const Zarvo::Player::Status& status, double secondsSinceLoaded) {
  const bool isInjured = status.injury > 0;
  playerStatus->setActive(!status.canPlay());
  statusIcon->setSprite(TacticsPlayerBox::IconOf(status));
  injuryTimer->setActive(isInjured);
  // An injury goes before a ban: whoever has both sees the countdown and not the number of
  // matches.
  banTimer->setActive(!isInjured);
  banTimer->setText(QString::number(status.red));
  // Stops the countdown of the player shown before. It would otherwise run on behind somebody who
  // isn't injured and reload the page at its end.
  injuryTimer->Pause();
  if (!isInjured) return;
  injuryTimer->OnCountdownEnd.set(*this, [this](double) {
    // The panel may have been closed in the meantime; then nothing is reloaded.
    if (isActiveInScene()) PageManager::Instance().ReloadPage();
  });
  // With 600 seconds told by the server and the page loaded 45 seconds ago, 555 are left.
  injuryTimer->ResetSeconds(status.injury - secondsSinceLoaded).Play();
}
