#include "competitions/players/LeagueTopPlayers_Slide.h"

#include "account/OwnClub.h"
#include "competitions/players/TopPlayerCellView.h"
#include "core/config/PageState.h"
#include "platform/Translations.h"
#include "players/PlayerCard.h"
#include "records/clubColour.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/lists/ShowMoreCellView.h"

namespace {

/// Without a league named, that of the user's club. From below the Super League one sees its highest division.
APICallManager::Fields leagueAskedFor(PageState page) {
  const LeaguePage league = PageManager::Instance().GetPageOptions().Get<TopPlayersPage>().league;
  const auto named = [](const QString& division, int group) {
    return APICallManager::Fields{{"division", division}, {"group", QString::number(group)}};
  };
  if (league.division) return named(league.type + QString::number(*league.division), league.group);
  if (page != PageState::Page_Tournaments_Super_League_Top_Players) return {};
  const Zarvo::Club& own = ownClub();
  if (own.league_type <= Zarvo::Club::LeaguelLevelType::normal) return named("pd", 1);
  return named(Zarvo::Club::GetLeagueTypeString(own.league_type) + QString::number(own.league_division), own.group);
}

}  // namespace

void LeagueTopPlayers_Slide::OnShow() {
  ranking_ = PlayerRanking::find(PageManager::Instance().GetPageOptions().Get<TopPlayersPage>().ranking);
  if (!ranking_) ranking_ = &PlayerRanking::all().front();  // opened from outside, without saying for what
  pageHeaderLabel->setText(text(ranking_->title));
  pageAmountLabel->setText(text(ranking_->term));
  scroller->AddKind<ShowMoreCellView>();
  scroller->AddKind<TopPlayerCellView>(
      [](const TopPlayerRow& row) { PlayerCard::GeneratePlayerCard3D(row.player.id); });
  waiting->Load<LeagueStatsReply>(NextPage(), [this](const LeagueStatsReply& reply) {
    players_.clear();
    OnData(reply.best.at(ranking_->key));
  });
}

APICallManager::Call LeagueTopPlayers_Slide::NextPage() const {
  APICallManager::Fields fields = leagueAskedFor(PageManager::Instance().CurrentPageState);
  fields.push_back({"stats_type", ranking_->key});
  fields.push_back({"offset", QString::number(players_.size())});
  fields.push_back({"limit", QString::number(EntriesToLoad)});
  return {"tournament/get-league-stats", fields};
}

void LeagueTopPlayers_Slide::OnData(const std::vector<Zarvo::Player>& page) {
  players_.insert(players_.end(), page.begin(), page.end());
  if (players_.empty()) return waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
  std::ranges::stable_sort(players_, std::greater(), [this](const auto& player) { return ranking_->amountOf(player); });

  Scroller::Rows rows;
  for (const Zarvo::Player& player : players_) {
    const auto row = std::make_shared<TopPlayerRow>();
    row->place = int(rows.size()) + 1;
    row->amount = ranking_->shown(player);
    row->player = player;
    rows.push_back(row);
  }
  if (int(page.size()) >= EntriesToLoad) {
    rows.push_back(std::make_shared<ShowMoreScrollerData>(text("Misc/Buttons/Show More"), [this] {
      waiting->LoadMore<LeagueStatsReply>(
          NextPage(), [this](const LeagueStatsReply& more) { OnData(more.best.at(ranking_->key)); });
    }));
  }
  scroller->SetRows(std::move(rows), true);
  ShowFirst(players_.front());
}

void LeagueTopPlayers_Slide::ShowFirst(const Zarvo::Player& player) {
  const Zarvo::Club club = player.club.value_or(Zarvo::Club());
  first->SetPlayer(inShirtOf(club, player));
  firstName->setPlainText(player.name.fullName);
  firstClub->setPlainText(club.name);
  firstAmount->setText(ranking_->shown(player));
  colour_ = colourOf(club);
  Q_EMIT colourChanged();
}
