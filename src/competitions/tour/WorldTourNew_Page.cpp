#include "competitions/tour/WorldTourNew_Page.h"

#include "platform/Translations.h"

QString WorldTourNew_Page::GetPageName() const { return translations().text("Tournaments/TourneyNames/World Tour"); }
