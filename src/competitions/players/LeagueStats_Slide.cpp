#include "competitions/players/LeagueStats_Slide.h"

#include "competitions/league/ShownLeague.h"
#include "competitions/players/LeagueTopPlayers_Slide.h"
#include "core/config/PageState.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

namespace {

/// The list goes on about the league that this page shows.
void LoadTopPlayersPage(const PlayerRanking& ranking) {
  PageManager& pages = PageManager::Instance();
  const bool isSuperLeague = pages.CurrentPageState == PageState::Page_Tournaments_SuperLeague;
  pages.ShowPage(isSuperLeague ? PageState::Page_Tournaments_Super_League_Top_Players
                               : PageState::Page_Tournaments_League_Top_Players,
                 TopPlayersPage{.ranking = ranking.key, .league = pages.GetPageOptions().Get<LeaguePage>()});
}

}  // namespace

QString LeagueStats_Slide::GetSlideName() const { return text("Clubs/Stats"); }

void LeagueStats_Slide::OnShow() {
  APICallManager::Fields fields = ShownLeague::current().fields;
  fields.push_back({"limit", "1"});
  waiting->Load<LeagueStatsReply>({"tournament/get-league-stats", fields},
                                  [this](const LeagueStatsReply& reply) { OnData(reply); });
}

void LeagueStats_Slide::OnData(const LeagueStatsReply& reply) {
  const std::array places{topScorer, topAssister, topPerformer};
  for (std::size_t i = 0; i < places.size(); ++i) {
    const PlayerRanking& ranking = PlayerRanking::all()[i];
    places[i]->show(ranking, reply.best.at(ranking.key));
    places[i]->buttonShowMore->ButtonClick = [&ranking] { LoadTopPlayersPage(ranking); };
  }
}
