/*
 * Loads the league's clubs when the slide is shown, keeps the full list, and redraws from it
 * whenever the filter is toggled, so filtering needs no new request.
 */
#include "Standings_Slide.h"

#include "platform/Translations.h"

namespace {
constexpr int best = 3;
}  // namespace

void Standings_Slide::OnShow() {
  scroller->AddKind<StandingCellView>([](const Standing& club) { openModal(ClubCardModal{.club = club}); });
  buttonFilter->ButtonClick = [this] {
    onlyBest_ = !onlyBest_;
    ShowClubs();
  };
  waiting->Load<StandingsReply>([this](const StandingsReply& reply) {
    clubs_ = reply.clubs;
    ShowClubs();
  });
}

void Standings_Slide::ShowClubs() {
  if (clubs_.empty()) return waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
  std::vector<Standing> shown = clubs_;
  // Places 1 to 3 stay; the copy is thinned, never clubs_.
  if (onlyBest_) std::erase_if(shown, [](const Standing& club) { return club.place > best; });
  scroller->SetRows(shown);
}
