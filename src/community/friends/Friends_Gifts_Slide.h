#pragma once

#include "community/friends/FriendGrid.h"
#include "community/friends/FriendsReply.h"
#include "platform/items/InputField.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/controls/MainButton.h"

/// Credits that friends have sent, to be claimed, and friends from the social network to send some to.
class Friends_Gifts_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Friends_Gifts_SlideBehaviour)
  WIDGET(SceneItem, claimObj)
  WIDGET(Label, claimText)
  WIDGET(Label, claimAmount)
  WIDGET(MainButton, claimButton)
  WIDGET(Label, sendText)
  WIDGET(InputField, search)
  WIDGET(FriendGrid, grid)
  WIDGET(Label, noFriends)
  WIDGET(MainButton, selectMaximum)
  WIDGET(MainButton, sendGift)
  WIDGET(MainButton, inviteButton)
  Q_PROPERTY(bool hasGifts READ hasGifts NOTIFY filled)

 public:
  /// What has come, and what one can send.
  void OnData(const FriendsReply& reply);
  /// All that are known so far.
  void ShowFriends(const FriendsReply& known);
  bool hasGifts() const { return gifts_ > 0; }

  std::function<void()> OnShowMore;

 Q_SIGNALS:
  void filled();

 protected:
  void componentComplete() override;

 private:
  void ShowClaim(int credits);
  void ShowChosen();
  void Claim();
  void Send();
  /// He may have left the page while the social network asked him.
  static void Report(const QPointer<Friends_Gifts_Slide>& slide, const QString& request,
                     const std::vector<qint64>& users);

  int gifts_ = 0;
};
