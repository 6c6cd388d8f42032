// The cups as brackets, and the overview of all competitions.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Cups.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Season.h"

namespace {

constexpr int wholeBracket = 5;  // from the round of 32 on all ties are shown, before it those on the way of the club

/// The ties of one round of the cup in the order of the draw.
std::vector<const Match*> tiesOf(const World& world, int stage) {
  std::vector<const Match*> ties = Season::matches(world, "c");
  std::erase_if(ties, [&](const Match* match) { return match->stage != stage; });
  return ties;
}

/// The few who begin lead to the home sides of the first ties after them, so every second place stays empty.
bool isBeginning(const std::vector<const Match*>& ties, int stage) {
  return ties.size() < (std::size_t(1) << (stage - 1));
}

/// The match in which a club left the cup, or waits for the next one.
const Match* lastTieOf(const World& world, int club) {
  const Match* last = nullptr;
  for (const Match* match : Season::matches(world, "c")) {
    if (match->has(club) && (!last || match->stage < last->stage)) last = match;
  }
  return last;
}

/// Where in the round of 32 the way of a club leads.
std::size_t branchOf(const World& world, int club) {
  for (int stage = wholeBracket; stage < 9; ++stage) {
    const std::vector<const Match*> ties = tiesOf(world, stage);
    const auto own = std::ranges::find_if(ties, [&](const Match* match) { return match->has(club); });
    if (own == ties.end()) continue;
    const std::size_t place = std::size_t(own - ties.begin()) * (isBeginning(ties, stage) ? 2 : 1);
    return place >> (stage - wholeBracket);
  }
  return 0;
}

Json getCup(World& world, Json& user, const Request&) {
  const int club = user["club"];
  const std::size_t branch = branchOf(world, club);
  const Match* last = lastTieOf(world, club);
  Json fixtures;
  for (int stage = 9; stage > 0; --stage) {
    const std::vector<const Match*> ties = tiesOf(world, stage);
    const bool isWhole = stage <= wholeBracket;
    const std::size_t count = std::size_t(1) << (isWhole ? stage - 1 : stage - wholeBracket);
    Json& round = fixtures[std::to_string(stage)] = Json::object();
    for (std::size_t i = 0; i < count; ++i) {
      const std::size_t place = isWhole ? i : branch * count + i;
      const bool isSparse = isBeginning(ties, stage);
      const std::size_t number = isSparse ? place / 2 : place;
      if (isSparse && place % 2 == 1) continue;
      if (number < ties.size()) round[std::to_string(i)] = Matches::fixture(world, *ties[number]);
    }
  }
  return {{"league_status", world.clubOf(user).leagueStatus()},
          {"status", last && last->stage <= wholeBracket ? "phase_2" : "phase_1"},
          {"club_last_round", last ? last->stage : 7},
          {"fixtures", fixtures}};
}

Json groupCard(World& world, int number) {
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
  for (const Match* match : Season::matches(world, "cl")) {
    if (match->group == number) card["matches"].push_back(Matches::fixture(world, *match));
  }
  return card;
}

Json getInternationalCup(World& world, Json& user, const Request&) {
  const int club = user["club"];
  int ownGroup = -1, lastRound = 0;
  for (const Match* match : Season::matches(world, "cl")) {
    if (match->has(club)) ownGroup = match->group;
  }
  if (ownGroup >= 0) lastRound = Cups::groupStage;
  Json rounds = Json::object();
  for (const char* type : {"clknl", "clf"}) {
    for (const Match* match : Season::matches(world, type)) {
      rounds[std::to_string(match->stage)].push_back(Matches::fixture(world, *match));
      if (match->has(club)) lastRound = match->stage;
    }
  }
  Json data{{"cup_drawn", true},
            {"in_cup", ownGroup >= 0},
            {"status", rounds.empty() ? "group" : "knock_out"},
            {"club_last_round", lastRound}};
  for (int number = 0; number < Cups::groups; ++number) {
    const Json card = groupCard(world, number);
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
