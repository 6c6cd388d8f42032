#include "club/finances/Finances_Page.h"

QString Finances_Page::GetPageName() const { return {}; }  // the slides tell more
