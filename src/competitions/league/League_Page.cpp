#include "competitions/league/League_Page.h"

#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"

QString League_Page::GetPageName() const {
  return translations().text(pageState == PageState::Page_Tournaments_SuperLeague
                                 ? "Tournaments/TourneyNames/Super League"
                                 : "Tournaments/TourneyNames/League");
}

void League_Page::OnShow() {
  tabs->OnChosen = [](int slide) { PageManager::Instance().GoToSlide(slide, true); };
  PageManager::Instance().PageDataUpdated.add(*this, [this] { tabs->Choose(row->GetSlideIndex()); });
}
