// The manager's hub: the next match, fixtures and the quests of the day.

#include "practice_server/Matches.h"

namespace {

// Whether a quest can be claimed is worked out here once, from the amounts given, and then kept: 2
// of 3 gives false, 5 of 5 gives true. Changing current_amount later does not change it.
Json quest(int id, const char* type, const char* reward, int amount, int current, int goal, Json replace) {
  return {{"id", id},
          {"type", type},
          {"reward", {{reward, amount}}},
          {"text_replace", std::move(replace)},
          {"current_amount", current},
          {"goal", goal},
          {"claimable", current >= goal}};
}

// Fills the list on first use and hands out a reference into the user, so what callers erase or
// append stays with him. Only a missing list is filled: one that has been emptied stays empty.
Json& quests(Json& user) {
  if (!user.contains("quests")) {
    user["quests"] = {quest(1, "win_matches", "cash", 350'000, 2, 3, {{"[target]", "3"}}),
                      quest(2, "score_x_goals", "credits", 5, 5, 5, {{"[target]", "5"}, {"[match_type]", "l"}}),
                      quest(3, "personal_trainings", "cash", 150'000, 1, 4, {{"[target]", "4"}})};
  }
  return user["quests"];
}

// Takes the quest out of the user's list and returns it. A caller that then refuses has to put it
// back.
Json takeQuest(Json& user, const Request& request) {
  Json& all = quests(user);
  for (auto quest = all.begin(); quest != all.end(); ++quest) {
    if ((*quest)["id"] != request["quest_id"].toInt()) continue;
    // Copied first, since erasing destroys the element and makes the iterator useless; hence also
    // the return straight after it.
    const Json taken = *quest;
    all.erase(quest);
    return taken;
  }
  throw Error{"quest_not_found"};
}

constexpr int matchesBefore = 5, matchesAfter = 3;

/// The user's matches around the next one.
Json fixtures(World& world, const Json& user) {
  std::vector<const Match*> own;
  for (const Match& match : world.matches()) {
    if (match.has(user["club"])) own.push_back(&match);
  }
  std::ranges::stable_sort(own, {}, &Match::round);
  // The next match counts among those after, not before. With 12 matches of which 7 are played,
  // next is at index 7 and the range goes from 2 up to 10, so eight are shown. When all are
  // played, next is the end and only the last five remain.
  const auto next = std::ranges::find_if_not(own, &Match::isPlayed);
  const auto from = next - std::min<std::ptrdiff_t>(matchesBefore, next - own.begin());
  const auto to = next + std::min<std::ptrdiff_t>(matchesAfter, own.end() - next);
  Json all = Json::array();
  for (auto match = from; match != to; ++match) all.push_back(Matches::fixture(world, **match));
  return all;
}

Json nextMatch(World& world, const Json& user) {
  const Match* next = nullptr;
  for (const char* type : {"l", "c"}) {
    const Match* match = Matches::nextOf(world, user["club"], type);
    // The league is asked first and only an earlier round replaces it, so it wins when both are in
    // the same round.
    if (match && (!next || match->round < next->round)) next = match;
  }
  if (!next) return {};
  const int rival = next->home == user["club"] ? next->away : next->home;
  return {{"match_type", next->type},
          {"play_info", Matches::playInfo(world, *next)},
          {"opponent_info", teamInfo(world.clubs()[std::size_t(rival)])}};
}

Json managerHub(World& world, Json& user, const Request&) {
  Json hub{{"league_status", "entered"},
           {"to_next_quest", 3 * 3600},
           {"quests", quests(user)},
           {"matches", fixtures(world, user)},
           {"manager_info", managerLevel(world.clubOf(user))}};
  if (const Json next = nextMatch(world, user); !next.is_null()) hub["next_match"] = next;
  return hub;
}

Json deleteQuest(World&, Json& user, const Request& request) {
  takeQuest(user, request);
  return {{"success", true}};
}

Json claimQuest(World& world, Json& user, const Request& request) {
  const Json taken = takeQuest(user, request);
  if (taken["claimable"] != true) {
    // Without this a refused claim would lose the quest. It returns at the end of the list, not to
    // its old place.
    quests(user).push_back(taken);
    throw Error{"quest_not_done"};
  }
  Json packs = Json::array();
  for (const auto& [kind, amount] : taken["reward"].items()) {
    if (kind == "credits")
      pay(user["credits"], amount.get<qint64>());
    else
      pay(world.clubOf(user), CashInjections, amount.get<qint64>());
    packs.push_back({{"type", kind}, {"amount", amount}});
  }
  return {{"result", packs}};
}

}  // namespace

Endpoints homeEndpoints() {
  return {{"club/get-manager-hub", managerHub}, {"club/delete-quest", deleteQuest}, {"club/claim-quest", claimQuest}};
}
