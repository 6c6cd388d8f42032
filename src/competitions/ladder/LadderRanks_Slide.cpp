#include "competitions/ladder/LadderRanks_Slide.h"

#include "account/OwnClub.h"
#include "competitions/ladder/LadderRanksCellView.h"
#include "core/config/PageState.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"
#include "ui/widgets/lists/ShowMoreCellView.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

constexpr std::array fields{"global", "country", "franchise_id", "division"};  // of the server, by tab
constexpr int franchiseTab = 2;

bool isForWorldTour() { return PageManager::Instance().GetPageOptions().Get<LadderRanksPage>().isOfWorldTour; }

bool hasFranchise() { return ownClub().franchiseId != 0; }

}  // namespace

QString LadderRanks_Slide::GetSlideName() const {
  return isForWorldTour() ? text("Tournaments/TourneyNames/World Tour") + " - " + text("Tournaments/Season Score")
                          : text("Tournaments/TourneyNames/Ladder Match") + " - " + text("Tournaments/Table");
}

void LadderRanks_Slide::OnShow() {
  isWorldTour_ = isForWorldTour();
  seasons->setActive(false);
  ladderScroller->AddKind<LadderRanksCellView>(goToClubOf);
  ladderScroller->AddKind<ShowMoreCellView>();
  rankings->OnChosen = [this](int tab) { ChooseRanking(tab); };
  seasons->choose(1);
  seasons->OnChosen = [this](int tab) { ChooseSeason(tab); };
  ShowOwnRanks();
  Restart();
}

/// The ranking of fans needs a great club to support: without one the tab leads to where it is chosen.
void LadderRanks_Slide::ChooseRanking(int tab) {
  if (tab == franchiseTab && !hasFranchise()) {
    rankings->choose(sortType_);
    return PageManager::Instance().ShowPage(PageState::Page_FanSection);
  }
  sortType_ = tab;
  Restart();
}

void LadderRanks_Slide::ChooseSeason(int tab) {
  isLastSeason_ = tab == 0;
  Restart();
}

void LadderRanks_Slide::Restart() {
  ranking_ = {};
  isAtTheTop_ = true;
  waiting->Load<LadderRanksReply>(NextPage(), [this](const LadderRanksReply& reply) {
    ranking_ = {};
    OnData(reply);
  });
}

APICallManager::Call LadderRanks_Slide::NextPage() const {
  APICallManager::Fields asked{{fields[std::size_t(sortType_)], "1"},
                               {"limit", QString::number(LadderRanking::pageSize + 1)},
                               {"offset", QString::number(ranking_.loaded())}};
  if (isWorldTour_) {
    asked.push_back({"season", isLastSeason_ && currentSeason_ != 0 ? QString::number(currentSeason_ - 1) : QString()});
  }
  return {isWorldTour_ ? "world-tour/get-ranks" : "tournament/get-ladder", asked};
}

void LadderRanks_Slide::OnData(const LadderRanksReply& reply) {
  ownRanks_ = reply.ownRanks.value_or(ownRanks_);
  if (reply.currentSeason != 0) currentSeason_ = reply.currentSeason;
  if (reply.hasSeasonTabs) seasons->setActive(true);
  ranking_.add(reply, OwnRank());
  if (ranking_.loaded() == 0) return waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
  ShowOwnRanks();
  ShowUpdate(reply.seasonEnd);
  ShowRows();
  ShowPodium();
}

int LadderRanks_Slide::OwnRank() const {
  return std::array{ownRanks_.global, ownRanks_.country, ownRanks_.franchise,
                    ownRanks_.division}[std::size_t(sortType_)];
}

void LadderRanks_Slide::ShowOwnRanks() const {
  const auto show = [](MainButton& tab, const char* term, int rank) {
    tab.SetLabel(text(term) + (rank > 0 ? " #" + QString::number(rank) : QString()));
  };
  show(*worldRank, "Clubs/World", ownRanks_.global);
  show(*countryRank, "Clubs/Country", ownRanks_.country);
  show(*clubRank, "Clubs/Fans", hasFranchise() ? ownRanks_.franchise : 0);
  show(*leagueRank, "Tournaments/TourneyNames/League", ownRanks_.division);
}

void LadderRanks_Slide::ShowUpdate(const std::optional<qint64>& seasonEnd) {
  const QString delay = text("Tournaments/rank_updatedelay_txt");
  if (!seasonEnd) return labelUpdateMinutes->setText(delay);
  labelUpdateMinutes->splitterDays = "d ";
  labelUpdateMinutes->SetTextAround(text("Tournaments/Tournament ends in") + " - " + delay);
  labelUpdateMinutes->ResetSeconds(double(*seasonEnd - gameClock().unixTime())).Play();
}

void LadderRanks_Slide::ShowRows() {
  Scroller::Rows rows;
  int own = 0;
  const auto add = [&](const std::vector<LadderRanksScrollerData>& places) {
    for (const LadderRanksScrollerData& place : places) {
      if (place.club.id == ownClub().id) own = int(rows.size());
      rows.push_back(std::make_shared<LadderRanksScrollerData>(place));
    }
  };
  add(ranking_.top());
  if (ranking_.goesOn()) {
    rows.push_back(std::make_shared<ShowMoreScrollerData>(text("Misc/Buttons/Show More"), [this] {
      if (waiting->IsLoading()) return;
      if (ranking_.showMore()) {
        stopRefreshing(*waiting);
        return ShowRows();
      }
      waiting->LoadMore<LadderRanksReply>(NextPage(), [this](const LadderRanksReply& reply) { OnData(reply); });
    }));
  }
  add(ranking_.below(ownClub().id));
  if (std::exchange(isAtTheTop_, false)) return ladderScroller->SetRowsAround(own, std::move(rows));
  ladderScroller->SetRows(std::move(rows), true);
}

void LadderRanks_Slide::ShowPodium() {
  const std::vector<LadderRanksScrollerData> best = ranking_.top();
  const std::array winners{first, second, third};
  for (std::size_t i = 0; i < winners.size(); ++i) {
    PodiumPlace& place = *winners[i];
    place.setActive(i < best.size());
    if (!place.isActive()) continue;
    const Zarvo::Club& club = best[i].club;
    place.name->setPlainText(club.nameMed);
    place.note->setPlainText(club.managerName);
    place.figure->setText(best[i].shownRating());
    place.cheer(i, club, best[i].rankPosition);
    place.clickBehaviour->OnButtonClick = [id = club.id] { goToClub(id); };
  }
}
