#pragma once

#include "home/DailyQuest.h"
#include "home/HubPanel.h"
#include "home/NextMatchBox.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Scroller.h"

/// The home screen: the next match with its countdown, the club's fixtures, three quests for the day, and one panel for
/// what matters now. It opens after the login, and everything begins here.
class ManagerHub_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(ManagerHub_PageBehaviour)

 public:
  explicit ManagerHub_Page(QQuickItem* parent = nullptr) : OrvanePage(parent) {}
  QString GetPageName() const override;
};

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

 public:
  explicit ManagerHub_Slide(QQuickItem* parent = nullptr) : Slide(parent) {}

  /// What follows a loaded hub: gifts, the season's evaluation, a welcome back. Each feature joins here.
  static Event<const HubReply&>& OnLoaded();

 protected:
  void OnShow() override;

 private:
  void LoadData();
  void showHub(const HubReply& hub);
  void renderFixtures(const HubReply& reply);
};
