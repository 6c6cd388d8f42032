#include "competitions/league/League_Page.h"

#include "core/util/EnumUtils.h"
#include "platform/Translations.h"

QString League_Page::GetPageName() const {
  return translations().text(pageState == PageState::Page_Tournaments_SuperLeague
                                 ? "Tournaments/TourneyNames/Super League"
                                 : "Tournaments/TourneyNames/League");
}

Slide* League_Page::GetSlide(const QString& name) const {
  const auto slide = UtilityFunctions::EnumUtils::Parse<Slides>(name);
  return slide ? row->SlideAt(int(*slide) - 1) : nullptr;
}
