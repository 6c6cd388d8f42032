#pragma once

#include "club/staff/ClubStaffHires.h"
#include "club/staff/LevelStairs.h"
#include "club/staff/PersonnelReply.h"
#include "club/staff/StaffPlace.h"
#include "platform/device/Http.h"
#include "ui/navigation/Slide.h"
#include "ui/orders/Order.h"
#include "ui/widgets/Waiting.h"

/// The people behind the club. One of them stands large, with what each of his levels brings; a booster takes him a
/// level up. Now and then somebody new may be hired: two offer themselves, one is taken.
class ClubStaff_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubStaff_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(SceneItem, staffView)
  WIDGET(QQuickItem, places)  // a StaffPlace for each job
  WIDGET(Picture, avatarImage)
  WIDGET(Label, infoPanelHeader)
  WIDGET(Label, boost)
  WIDGET(LevelStairs, stairs)
  WIDGET(Label, perkDescription)
  WIDGET(SceneItem, boosterCounterObject)
  WIDGET(Label, boosterCounter)
  WIDGET(MainButton, buttonLevelUp)
  WIDGET(SceneItem, levelUpNOTReady)  // the experience that is missing
  WIDGET(Label, remainingXpLabel)
  WIDGET(Label, currentXPLabel)
  WIDGET(MainButton, resetStaffButton)
  WIDGET(SceneItem, hireView)
  WIDGET(ClubStaffHires, hireLeft)
  WIDGET(ClubStaffHires, hireRight)
  Q_PROPERTY(double experience READ experience NOTIFY changed)

 public:
  QString GetSlideName() const override;
  double experience() const { return reply_.managerLevel.percent / 100.0; }
  std::vector<StaffPlace*> Jobs() const;

 Q_SIGNALS:
  void changed();

 protected:
  void componentComplete() override;
  void OnShow() override;
  void onEnable() override;

 private:
  void LoadData();
  void OnData(const PersonnelReply& reply);
  void RememberUnlock(const PersonnelReply::Unlock& unlock) const;

  StaffPlace& JobOf(int role) const;
  void ShowStaff();
  void ShowChosen();
  void TellLevel();
  void ShowExperience();
  void Choose(int role);

  void IncreaseLevel();
  void CelebrateLevel();
  void ResetStaff();

  void OfferHires(const std::vector<int>& roles);
  void TryAndHire(ClubStaffHires& chosen);
  void WelcomeHired(ClubStaffHires& chosen);

  /// Sends an order. When it fails, the user is told why and the staff is loaded again.
  void Instruct(Order order, MainButton& button, std::function<void()> onDone);

  PersonnelReply reply_;
  qint64 toldAt_ = 0;                        // Unix time: its waits count from then
  int staffType_ = StaffMembers::PRESIDENT;  // the member of the staff who is shown large
};
