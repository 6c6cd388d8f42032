#pragma once

#include "competitions/champions/ChampionsLeagueGroupViewScroller.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/Slide.h"

class ChampionsLeagueGroupView_Slide;

/// The groups of the champions league, one slide each.
class ChampionsLeagueGroupView_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(ChampionsLeagueGroupView_PageBehaviour)
  WIDGET(ChampionsLeagueGroupViewScroller, scrollerObject)

 public:
  void ShowGroup(Slide& slide);

 protected:
  void OnShow() override;

 private:
  std::vector<ChampionsGroup> groups_;
};

/// The place of one group. What it shows moves here when the user does.
class ChampionsLeagueGroupView_Slide : public Slide {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(ChampionsLeagueGroupView_Page* groupViewPage MEMBER groupViewPage REQUIRED)

 public:
  ChampionsLeagueGroupView_Slide() { onlyRunOnShowOnce = false; }
  QString GetSlideName() const override { return {}; }

  ChampionsLeagueGroupView_Page* groupViewPage = nullptr;

 protected:
  void OnShow() override { groupViewPage->ShowGroup(*this); }
};
