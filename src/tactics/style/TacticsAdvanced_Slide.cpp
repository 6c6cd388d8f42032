/*
 * Shows the team's style, focus side and role holders, and sends changes of side and holder
 * through LineUpSaver. OnData connects the controls and ends in Show, which may be called again
 * with newer tactics. A tap on a role leads through ChooseHolder and its modal to SetHolder.
 */
#include "tactics/style/TacticsAdvanced_Slide.h"

#include "platform/Translations.h"
#include "tactics/lineup/LineUpSaver.h"
#include "tactics/style/TacticsPlayerSelect_ModalContent.h"

/// Of a tab, and the other way round. Left is at the left in every language, as on the pitch above.
static int sideAt(int tab) { return Mirror::isOn() && tab > 0 ? 4 - tab : tab; }

QString TacticsAdvanced_Slide::GetSlideName() const { return text("Players/Tactics/Advanced"); }

void TacticsAdvanced_Slide::OnData(const LineUp& lineUp, const Tactics& tactics) {
  // Set before Show, because ShowHolder looks the players up in it.
  lineUp_ = &lineUp;
  focusSide->OnChosen = [](int tab) {
    LineUpSaver::Instance().SetOrder("tactics/set-focus-side", "focus_side", sideAt(tab) + 1);
  };
  for (const Role role : {Role::Captain, Role::FreeKicks, Role::Penalties, Role::Corners}) {
    ButtonOf(role).ButtonClick = [this, role] { ChooseHolder(role); };
  }
  Show(tactics);
}

void TacticsAdvanced_Slide::Show(const Tactics& tactics) {
  tactics_ = tactics;
  tacticsStyle->InitStyle(tactics.playingStyle);
  // The stored side counts from 1, the tabs from 0, and a side of 0 becomes tab 0. Mirrored, side
  // 4 gives 3 and then tab 1, and choosing tab 1 sends 4 again.
  focusSide->choose(sideAt(std::max(0, tactics.focusSide - 1)));
  for (const Role role : {Role::Captain, Role::FreeKicks, Role::Penalties, Role::Corners}) ShowHolder(role);
}

TacticsRole& TacticsAdvanced_Slide::ButtonOf(Role role) const {
  // In the order of Role, since its number is the index.
  return *std::array{corners, freeKicks, penalties, captain}[std::size_t(role)];
}

/// A role that nobody of the squad has stays as it is.
void TacticsAdvanced_Slide::ShowHolder(Role role) {
  if (const LineUp::Player* holder = lineUp_->find(tactics_.*orderOf(role).holder)) ButtonOf(role).showPlayer(*holder);
}

void TacticsAdvanced_Slide::ChooseHolder(Role role) {
  openModal(TacticsPlayerSelectModal{.lineUp = *lineUp_,
                                     .role = role,
                                     .holder = tactics_.*orderOf(role).holder,
                                     .onChosen = {*this, [this, role](qint64 player) { SetHolder(role, player); }}});
}

void TacticsAdvanced_Slide::SetHolder(Role role, qint64 player) {
  // Comes first, as ShowHolder reads the holder from tactics_. The button changes without waiting
  // for the server.
  tactics_.*orderOf(role).holder = player;
  ShowHolder(role);
  LineUpSaver::Instance().SetOrder(orderOf(role).endpoint, "player_id", player);
}
