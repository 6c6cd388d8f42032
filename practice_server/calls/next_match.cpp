// What comes next in each competition.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Cups.h"
#include "practice_server/world/Kits.h"
#include "practice_server/world/MatchCards.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Names.h"
#include "practice_server/world/Squads.h"

namespace {

/// The three who are shown beside the fixture. Namesakes of those who are shown already are left out.
Json bestPlayers(const World& world, const Club& club, const Json& kit, std::set<std::string>& names) {
  std::vector<const Player*> players;
  for (const Player& player : club.squad) {
    if (isOnPitch(player.position) && canPlay(world, player)) players.push_back(&player);
  }
  std::ranges::stable_sort(players, std::greater(), [](const Player* player) { return skillSumOf(*player).best(); });
  Json cards = Json::array();
  for (const Player* player : players) {
    if (cards.size() == 3) break;
    if (!names.insert(Names::player(player->id).last).second) continue;
    cards.push_back(playerCard(world, club, *player));
    if (!player->isKeeper()) cards.back()["appearance"]["kit"] = kit;
  }
  return cards;
}

Json nextBlock(const World& world, const User& user, const Match& match) {
  const Club &home = world.clubs()[std::size_t(match.home)], &away = world.clubs()[std::size_t(match.away)];
  Json block{
      {"season_update", false}, {"match_id", match.id}, {"play_info", Matches::playInfo(world, match, user.club())}};
  const MatchKits kits = kitsIn(home, away);
  std::set<std::string> names;
  for (const auto& [club, key, kit] :
       {std::tuple(&home, "home_team", kits.host), std::tuple(&away, "away_team", kits.guest)}) {
    block["best_players"][key] = bestPlayers(world, *club, kit, names);
    block[key] = rivalCard(world, *club);
    block[key]["kit"] = kit;
  }
  return block;
}

/// Where a club stands in a cup: the round it plays next, or how its cup has ended.
std::string cupStatus(const World& world, const User& user, const Match* next, Match::Type cup, const char* unplayed) {
  if (next) return std::to_string(next->stage);
  if (Season::missesCups(world, world.clubOf(user))) return "dnq";
  const Match* last = nullptr;
  for (const Match& match : world.matches()) {
    if (match.competition() != cup || !match.has(user.club()) || match.round / Rules::roundsInSeason != world.season())
      continue;
    if (!last || match.round > last->round) last = &match;
  }
  if (!last) return unplayed;
  const bool hasWon = last->type != Match::InternationalGroup && Cups::winnerOf(world, *last) == user.club();
  if (last->stage == 1) return hasWon ? "winner" : "runner_up";
  return hasWon ? "waiting" : "knocked_out";
}

Json worldTourBlock(World& world, const User& user) {
  const Tour& tour = world.clubOf(user).tour;
  const int required = Rules::matchesToLeague;
  Json block{{"tickets", tour.tickets},
             {"total_matches", required - tour.toLeague},
             {"total_matches_required", required},
             {"campaign", tourCampaign(world)}};
  if (tour.matches.empty()) block["not_started"] = true;
  const Match* match = Matches::nextOf(world, user.club(), Match::WorldTour);
  if (match && match->isLive) block.update(nextBlock(world, user, *match));  // it stands there only while it is played
  return block;
}

/// The tab of the match that comes next, as home tells it.
Match::Type firstTab(const World& world, int club) {
  const Match* next = Matches::nextOf(world, club);
  return next ? next->competition() : Match::League;
}

Json getNextMatch(World& world, User& user, const Request&) {
  const int club = user.club();
  const Match* league = Matches::nextOf(world, club, Match::League);
  const Match* cup = Matches::nextOf(world, club, Match::Cup);
  const Match* international = Matches::nextOf(world, club, Match::InternationalGroup);
  Json match{{"match_status",
              {{"match_tab", firstTab(world, club)},
               {"l", std::to_string(league ? league->stage : Rules::clubsInLeague - 1)},
               {"c", cupStatus(world, user, cup, Match::Cup, "to_be_drawn")},
               {"cl", cupStatus(world, user, international, Match::InternationalGroup, "dnq")}}},
             {"wt", {{"season_update", false}}},
             {"wt2", worldTourBlock(world, user)}};
  for (const auto& [key, next] : {std::pair("l", league), std::pair("c", cup), std::pair("cl", international)}) {
    if (next) match[key] = nextBlock(world, user, *next);
  }
  if (!league && world.clubOf(user).isInLeague()) match["l"] = {{"season_update", true}};  // all matches are played
  return {{"match", match}, {"season_day", std::to_string(Season::dayOf(world))}};
}

}  // namespace

Endpoints nextMatchEndpoints() { return {{"match/get-next-match", getNextMatch}}; }
