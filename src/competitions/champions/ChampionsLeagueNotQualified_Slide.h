#pragma once

#include "core/config/PageState.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/controls/MainButton.h"
#include "ui/widgets/refreshBadges.h"

/// Tells a club that is not in the champions league how it gets there.
class ChampionsLeagueNotQualified_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ChampionsLeagueNotQualified_SlideBehaviour)
  WIDGET(MainButton, backButton)

 protected:
  void OnShow() override {
    backButton->ButtonClick = [] {
      PageManager& pages = PageManager::Instance();
      if (!pages.GoBackHistory()) pages.ShowPage(PageState::Page_Tournaments);
    };
    refreshBadges(*this);
  }
};
