#include "club/finances/Finances_Page.h"

#include "platform/Translations.h"

QString Finances_Page::GetPageName() const { return translations().text("Clubs/Finances/Finances"); }
