#include "competitions/champions/ChampionsLeagueGroupView_Slide.h"

#include "competitions/champions/ChampionsLeagueHub_Slide.h"
#include "core/util/EnumUtils.h"

Slide* ChampionsLeagueGroupView_Page::GetSlide(const QString& name) const {
  const auto slide = UtilityFunctions::EnumUtils::Parse<Slides>(name);
  return slide ? row->SlideAt(int(*slide) - 1) : nullptr;
}

void ChampionsLeagueGroupView_Page::OnShow() {
  if (auto reply = ChampionsLeagueHub_Slide::HandedOver()) groups_ = std::move(reply->groups);
}

void ChampionsLeagueGroupView_Page::ShowGroup(Slide& slide) {
  const auto number = std::size_t(row->IndexOf(slide));
  if (number < groups_.size()) scrollerObject->SetupScroller(slide, groups_[number]);
}
