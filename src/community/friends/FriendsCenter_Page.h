#pragma once

#include "community/friends/Friends_Bonuses_Slide.h"
#include "community/friends/Friends_Gifts_Slide.h"
#include "community/friends/Friends_Slide.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/widgets/Waiting.h"

/// Friends: who they are, what they bring, what they give. One request fills all three slides.
class FriendsCenter_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(FriendsCenter_PageBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Friends_Slide, friends)
  WIDGET(Friends_Bonuses_Slide, bonuses)
  WIDGET(Friends_Gifts_Slide, gifts)

 protected:
  void componentComplete() override;
  void OnShow() override { LoadData(); }

 private:
  void Invite();
  void LoadData();
  void ShowFriends();
  void LoadMore();
  void Add(const FriendsReply& more);
  void Remove(qint64 userId);

  FriendsReply known_;
};
