/*
 * Lists the starters who may take the role, under the names of its two values. A tap reports the
 * player's id and closes the modal.
 */
#include "tactics/style/TacticsPlayerSelect_ModalContent.h"

#include "tactics/style/TacticsPlayerSelectButton.h"

void TacticsPlayerSelect_ModalContent::Set(const TacticsPlayerSelectModal& opened) {
  const RoleOrder& order = orderOf(opened.role);
  headerTerm_ = order.choice;
  Q_EMIT headerChanged();
  text_Value1->setTerm(termOf(order.values[0]));
  text_Value2->setTerm(termOf(order.values[1]));
  // The callback is copied into the handler, which runs long after opened was passed in.
  players->AddKind<TacticsPlayerSelectButton>([this, onChosen = opened.onChosen](const Candidate& chosen) {
    onChosen(chosen.player.id);
    Close();
  });
  std::vector<Candidate> candidates;
  for (const LineUp::Player* player : opened.lineUp.starters()) {
    if (player->isGoalkeeper && opened.role != Role::Captain) continue;
    candidates.emplace_back(*player, opened.role, player->id == opened.holder);
  }
  players->SetRows(candidates);
  const auto holder = std::ranges::find(candidates, true, &Candidate::isHolder);
  // Without a holder among the rows, the list isn't moved.
  if (holder != candidates.end()) players->JumpToDataIndex(int(holder - candidates.begin()));
}
