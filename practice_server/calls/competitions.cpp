// The cups as brackets, and the overview of all competitions.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Cups.h"
#include "practice_server/world/MatchCards.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Season.h"

namespace {

/// Clubs without an opponent in the first round stand in the second one at once.
void addByes(World& world, int branch, Json& fixtures) {
  constexpr int ties = 1 << (Cups::firstStage - Cups::mainStage);  // in a branch
  for (const auto& [place, club] : Cups::byes(world)) {
    if (place / ties != branch) continue;
    Json& next = fixtures[std::to_string(Cups::firstStage - 1)][std::to_string(place % ties / 2)];
    next[place % 2 == 0 ? "home_team_info" : "away_team_info"] = teamInfo(world.clubs()[std::size_t(club)]);
  }
}

/// From the last 32 on all ties, before that those of the branch in which the club has begun.
Json getCup(World& world, User& user, const Request&) {
  const std::vector<const Match*> ties = Season::matches(world, Match::Cup);
  const auto branchWidth = [](const Match& match) {
    return match.stage > Cups::mainStage ? 1 << (match.stage - Cups::mainStage) : 1 << (match.stage - 1);
  };
  int branch = 0, lastRound = 0;
  for (const Match* match : ties) {  // in the order of the rounds
    if (!Matches::takesPart(world, user.club(), *match)) continue;
    lastRound = match->stage;
    if (match->stage > Cups::mainStage) branch = match->group / branchWidth(*match);
  }
  Json data{{"league_status", world.clubOf(user).leagueStatus()}};
  if (lastRound == 0) {
    data["status"] = Season::missesCups(world, world.clubOf(user)) ? "not_qualified" : "not_drawn";
    return data;
  }
  data["status"] = lastRound > Cups::mainStage ? "phase_1" : "phase_2";
  data["club_last_round"] = lastRound;
  for (const Match* match : ties) {
    const int first = match->stage > Cups::mainStage ? branch * branchWidth(*match) : 0, place = match->group - first;
    if (place < 0 || place >= branchWidth(*match)) continue;
    data["fixtures"][std::to_string(match->stage)][std::to_string(place)] =
        Matches::fixture(world, *match, user.club());
  }
  if (lastRound > Cups::mainStage) addByes(world, branch, data["fixtures"]);
  return data;
}

Json groupCard(World& world, const User& user, int number) {
  Json card{{"group_name", std::string(1, char('A' + number))}};
  for (const auto& [club, tally] : Cups::group(world, number)) {
    const Club& member = world.clubs()[std::size_t(club)];
    card["clubs"].push_back(rivalCard(world, member));
    card["standings"].push_back({{"club_id", member.id()},
                                 {"matches", tally.played()},
                                 {"won", tally.won},
                                 {"lost", tally.lost},
                                 {"drawn", tally.drawn},
                                 {"goals", tally.goals},
                                 {"goals_against", tally.against},
                                 {"points", tally.points()}});
  }
  for (const Match* match : Season::matches(world, Match::InternationalGroup)) {
    if (match->group == number && Matches::isTold(world, *match))
      card["matches"].push_back(Matches::fixture(world, *match, user.club()));
  }
  return card;
}

Json getInternationalCup(World& world, User& user, const Request&) {
  int ownGroup = -1, lastRound = Cups::groupStage;
  for (const Match* match : Season::matches(world, Match::InternationalGroup)) {
    if (Matches::takesPart(world, user.club(), *match)) ownGroup = match->group;
  }
  Json rounds = Json::object();
  for (const Match::Type type : {Match::InternationalKnockout, Match::InternationalFinal}) {
    for (const Match* match : Season::matches(world, type)) {
      rounds[std::to_string(match->stage)].push_back(Matches::fixture(world, *match, user.club()));
      const bool isWatching = ownGroup < 0;  // a user who isn't in it sees the round that is played
      if (isWatching || Matches::takesPart(world, user.club(), *match)) lastRound = match->stage;
    }
  }
  Json data{{"cup_drawn", true},
            {"in_cup", ownGroup >= 0},
            {"status", rounds.empty() ? "group" : "knock_out"},
            {"club_last_round", lastRound}};
  for (int number = 0; number < Cups::groups; ++number) {
    const Json card = groupCard(world, user, number);
    data["all_groups_standings"][card["group_name"].get<std::string>()] = card;
    if (number == ownGroup) data["group_standings"] = card;
  }
  data["knockout"] = rounds.empty() ? Json::object() : Json{{"knockout_rounds_info", rounds}};
  return data;
}

}  // namespace

Endpoints competitionEndpoints() {
  return {{"tournament/get-cup", getCup}, {"tournament/get-international-cup", getInternationalCup}};
}
