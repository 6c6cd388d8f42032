#pragma once

#include "club/rankings/LeagueBadge.h"
#include "ui/players/CircleSkill.h"
#include "ui/widgets/clubs/ProfilePicture.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/lists/Scroller.h"

struct RankedClub : ScrollerData {
  enum class What { Club, Manager, ManagersTeam };
  RankedClub(Zarvo::Club ranked, What by) : club(std::move(ranked)), what(by) {}

  Zarvo::Club club;
  What what;
};

/// A place in a ranking: a club with its strength, or a manager with his reputation or with the strength of his team.
class RankingCellView : public CellView, public ScrollerCellView<RankedClub> {
  Q_OBJECT
  QML_NAMED_ELEMENT(RankingCellViewBehaviour)
  WIDGET(Label, rankPosition)
  WIDGET(ShirtPicture, shirt)
  WIDGET(SceneItem, managerFrame)
  WIDGET(ProfilePicture, managerPicture)
  WIDGET(Label, firstLine)
  WIDGET(Label, secondLine)
  WIDGET(ShirtPicture, teamShirt)  // of a manager
  WIDGET(LeagueBadge, league)
  WIDGET(SceneItem, strength)
  WIDGET(CircleSkill, goalKeeperSkill)
  WIDGET(CircleSkill, defenseSkill)
  WIDGET(CircleSkill, midfieldSkill)
  WIDGET(CircleSkill, attackSkill)
  WIDGET(SceneItem, reputation)
  WIDGET(Picture, reputationBadge)
  WIDGET(Label, reputationName)

 public:
  void SetData(const RankedClub& row) override;
};
