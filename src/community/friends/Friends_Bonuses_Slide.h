#pragma once

#include "platform/items/Label.h"
#include "records/Club.h"
#include "services/accounts/FacebookPicture.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/clubs/ProfilePicture.h"
#include "ui/widgets/controls/MainButton.h"

/// What one friend more brings.
class FriendBonus : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(FriendBonusBehaviour)
  WIDGET(FacebookPicture, picture)
  WIDGET(ProfilePicture, profilePicture)
  WIDGET(Label, description)
  WIDGET(Label, boxNum)
  Q_PROPERTY(bool isUnlocked MEMBER isUnlocked_ NOTIFY shown)

 public:
  void SetBonus(const QString& words, int box);
  /// By the friend who has come.
  void Unlock(const Zarvo::Club& by);
  bool IsUnlocked() const { return isUnlocked_; }

 Q_SIGNALS:
  void shown();

 private:
  bool isUnlocked_ = false;
};

/// Each of the first five friends from the social network opens a bonus.
class Friends_Bonuses_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Friends_Bonuses_SlideBehaviour)
  WIDGET(QQuickItem, bonuses)  // a FriendBonus for each
  WIDGET(MainButton, inviteFriendsBtn)

 public:
  void OnData(const std::vector<Zarvo::Club>& friends);
  std::vector<FriendBonus*> Boxes() const;

 protected:
  void componentComplete() override;
};
