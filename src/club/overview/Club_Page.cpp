#include "club/overview/Club_Page.h"

QString Club_Page::GetPageName() const { return main->GetSlideName(); }
