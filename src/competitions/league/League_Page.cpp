#include "competitions/league/League_Page.h"

#include "platform/Translations.h"

QString League_Page::GetPageName() const {
  return translations().text(pageState == PageState::Page_Tournaments_SuperLeague
                                 ? "Tournaments/TourneyNames/Super League"
                                 : "Tournaments/TourneyNames/League");
}
