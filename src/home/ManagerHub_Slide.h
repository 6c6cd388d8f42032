#pragma once

#include "home/DailyQuest.h"
#include "home/HubPanel.h"
#include "home/NextMatchBox.h"
#include "home/Surprises.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Scroller.h"

/// The home screen: the next match with its countdown, the club's fixtures, three quests for the day, and one panel for
/// what matters now. It opens after the login, and everything begins here.
class ManagerHub_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ManagerHub_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(NextMatchBox, nextMatch)
  WIDGET(Scroller, fixtures)
  WIDGET(MainButton, allFixtures)
  WIDGET(Label, noMatchesLabel)
  WIDGET(MainButton, goToFixturesBtn)
  WIDGET(DailyQuests, quests)
  WIDGET(HubPanel, panel)
  WIDGET(GiftPanel, giftPanel)  // in its place as long as there are gifts

 protected:
  void OnShow() override;

 private:
  void LoadData();
  void ShowHub(const HubReply& hub);
  void RenderFixtures(const HubReply& reply);

  Surprises surprises_;
  bool hasOffered_ = false;  // once a visit
};
