#pragma once

#include "community/friends/FriendsReply.h"
#include "platform/items/InputField.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/controls/MainButton.h"
#include "ui/widgets/lists/Scroller.h"

/// The user and his friends, the best in the world first. A tap leads to a friend's club.
class Friends_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Friends_SlideBehaviour)
  WIDGET(Scroller, friendList)
  WIDGET(SceneItem, searchBar)
  WIDGET(InputField, search)
  WIDGET(Label, noFriends)
  WIDGET(TeamFigures, team)
  WIDGET(MainButton, inviteButton)

 public:
  static constexpr std::size_t friendsForSearch = 19;  // from so many on one may search

  /// All that are known so far.
  void OnData(const FriendsReply& reply);

  std::function<void()> OnShowMore;
  /// Somebody has been removed.
  std::function<void(qint64 userId)> OnRemoved;

 protected:
  void componentComplete() override;

 private:
  void UpdateFriendsList();
  void DeleteFriend(qint64 userId);

  FriendsReply known_;
  qint64 asked_ = 0;  // the friend whose row asks whether to remove him
};
