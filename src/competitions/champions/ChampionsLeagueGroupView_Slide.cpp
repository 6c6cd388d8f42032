/*
 * Keeps the groups of the reply handed over by the hub, and gives the shared view the group whose
 * index is that of the slide.
 */
#include "competitions/champions/ChampionsLeagueGroupView_Slide.h"

#include "competitions/champions/ChampionsLeagueHub_Slide.h"
#include "ui/navigation/PageManager.h"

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
  // A negative index turns into a huge unsigned number, so it fails this check too.
  if (number < groups_.size()) scrollerObject->SetupScroller(slide, groups_[number]);
}
