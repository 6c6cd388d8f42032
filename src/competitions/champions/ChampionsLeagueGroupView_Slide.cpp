#include "competitions/champions/ChampionsLeagueGroupView_Slide.h"

#include "competitions/champions/ChampionsLeagueHub_Slide.h"
#include "core/util/EnumUtils.h"
#include "ui/navigation/PageManager.h"

Slide* ChampionsLeagueGroupView_Page::GetSlide(const QString& name) const {
  const auto slide = UtilityFunctions::EnumUtils::Parse<Slides>(name);
  return slide ? row->SlideAt(int(*slide) - 1) : nullptr;
}

void ChampionsLeagueGroupView_Page::OnShow() {
  auto reply = ChampionsLeagueHub_Slide::HandedOver();
  if (!reply) return;
  groups_ = std::move(reply->groups);
  ChampionsLeagueHub_Slide::KeepTrue(*this, [this](const ChampionsLeagueReply& now) {
    groups_ = now.groups;
    if (Slide* slide = PageManager::Instance().CurrentSlide) ShowGroup(*slide);
  });
}

void ChampionsLeagueGroupView_Page::ShowGroup(Slide& slide) {
  const auto number = std::size_t(row->IndexOf(slide));
  if (number < groups_.size()) scrollerObject->SetupScroller(slide, groups_[number]);
}
