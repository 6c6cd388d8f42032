/*
 * Declares a row of the role chooser and its data: each Candidate goes to a cell through SetData,
 * which picks the values to show by the candidate's role.
 */
#pragma once

#include "presentation3d/items/PhotoShootRequester.h"
#include "tactics/style/Roles.h"
#include "ui/players/SkillNumbers.h"
#include "ui/widgets/lists/Scroller.h"

/// Somebody who could take a role.
struct Candidate : ScrollerData {
  Candidate(Zarvo::MatchPlayer player, Role role, bool isHolder)
      : player(std::move(player)), role(role), isHolder(isHolder) {}

  // Held by value, so that a row doesn't depend on the line-up it was made from.
  Zarvo::MatchPlayer player;
  Role role;
  bool isHolder;  // has it now
};

class TacticsPlayerSelectButton : public CellView, public ScrollerCellView<Candidate> {
  Q_OBJECT
  QML_NAMED_ELEMENT(TacticsPlayerSelectButtonBehaviour)
  WIDGET(PhotoShootRequester, playerCircle)
  WIDGET(Label, playerName)
  WIDGET(SkillNumbers, value1)
  WIDGET(SkillNumbers, value2)
  Q_PROPERTY(bool isHolder MEMBER isHolder_ NOTIFY holderChanged)

 public:
  void SetData(const Candidate& candidate) override;

 Q_SIGNALS:
  void holderChanged();

 private:
  // Belongs to the candidate shown last, as every SetData overwrites it.
  bool isHolder_ = false;
};
