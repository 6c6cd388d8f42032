#include "competitions/league/League_Page.h"

#include "core/util/EnumUtils.h"

Slide* League_Page::GetSlide(const QString& name) const {
  const auto slide = UtilityFunctions::EnumUtils::Parse<Slides>(name);
  return slide ? row->SlideAt(int(*slide) - 1) : nullptr;
}
