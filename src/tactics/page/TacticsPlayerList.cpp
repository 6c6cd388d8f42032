/*
 * Fills the scroller with the players beside the pitch, or with a single one, and passes clicks on
 * a row on as the player's id.
 */
#include "tactics/page/TacticsPlayerList.h"

#include "tactics/lineup/Reserves.h"

void TacticsPlayerList::componentComplete() {
  SceneItem::componentComplete();
  tacticsScroller->AddKind<TacticsPlayerRow>([this](const ReserveRow& row) {
    if (OnPlayerClickedOnList) OnPlayerClickedOnList(row.player.id);
  });
  tacticsScroller->AddKind<TacticsSplitterRow>();
}

void TacticsPlayerList::SetPlayerList(const LineUp& lineUp, qint64 onlyPlayer) {
  nobody->setActive(false);
  // onlyPlayer must belong to the squad, as the result of find is used directly.
  if (onlyPlayer) return tacticsScroller->SetRows({std::make_shared<ReserveRow>(*lineUp.find(onlyPlayer))});
  const auto [newcomers, others] = reservesOf(lineUp);
  Scroller::Rows rows;
  for (const LineUp::Player* player : newcomers) rows.push_back(std::make_shared<ReserveRow>(*player));
  // The splitter needs a group on both sides.
  if (!newcomers.empty() && !others.empty()) rows.push_back(std::make_shared<NewcomersEnd>());
  for (const LineUp::Player* player : others) rows.push_back(std::make_shared<ReserveRow>(*player));
  // An empty squad shows no message, since nobody is known yet.
  nobody->setActive(rows.empty() && !lineUp.squad().empty());
  tacticsScroller->SetRows(std::move(rows));
}
