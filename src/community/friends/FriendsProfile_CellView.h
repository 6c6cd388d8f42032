#pragma once

#include "platform/items/Label.h"
#include "records/Club.h"
#include "services/accounts/FacebookPicture.h"
#include "ui/widgets/clubs/ProfilePicture.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/controls/MainButton.h"
#include "ui/widgets/lists/Scroller.h"

struct FriendsProfile_ScrollerData : ScrollerData {
  Zarvo::Club club;
  std::function<void(qint64 userId)> OnRemove;
  /// Whether the row asks, which outlives its view: the list may be filled anew meanwhile.
  bool isAsking = false;
  std::function<void(bool isAsking)> OnAsk;
};

/// A friend: how he stands in the world, who he is, and where one knows him from. Those from the game can be removed;
/// the row then asks once more, for a while.
class FriendsProfile_CellView : public CellView, public ScrollerCellView<FriendsProfile_ScrollerData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(FriendsProfile_CellViewBehaviour)
  WIDGET(Label, worldRank)
  WIDGET(ProfilePicture, profilePicture)
  WIDGET(FacebookPicture, socialPicture)  // over it, when he is known from there
  WIDGET(ShirtPicture, shirt)
  WIDGET(Label, managerName)
  WIDGET(Label, teamName)
  WIDGET(Picture, leagueType)
  WIDGET(Label, leagueLevel)
  WIDGET(SceneItem, socialIcon)
  WIDGET(SceneItem, zarvoIcon)  // of this game
  WIDGET(MainButton, buttonRemove)
  WIDGET(MainButton, buttonConfirm)

 public:
  static constexpr double CONFIRM_TIME_OUT = 4;  // seconds

  void SetData(const FriendsProfile_ScrollerData& row) override;

 private:
  void AskToRemove(bool isAsking);

  std::function<void(bool isAsking)> onAsk_;
};
