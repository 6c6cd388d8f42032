#pragma once

#include "club/rankings/LeagueBadge.h"
#include "ui/widgets/clubs/ProfilePicture.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/lists/Scroller.h"

struct ClubSearchData : ScrollerData {
  explicit ClubSearchData(Zarvo::Club found) : club(std::move(found)) {}
  Zarvo::Club club;
};

/// A club that was found: who it is, how high it plays, and its place in the world.
class ClubSearchRow : public CellView, public ScrollerCellView<ClubSearchData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubSearchRowBehaviour)
  WIDGET(ProfilePicture, profilePic)
  WIDGET(ShirtPicture, shirt)
  WIDGET(Label, teamName)
  WIDGET(Label, managerName)
  WIDGET(LeagueBadge, league)
  WIDGET(Label, worldRank)

 public:
  void SetData(const ClubSearchData& row) override;
};
