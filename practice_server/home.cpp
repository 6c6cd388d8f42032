// The manager's hub: the next match, fixtures and the quests of the day.

#include "practice_server/Matches.h"

namespace {

Json quest(int id, const char* type, const char* reward, int amount, int current, int goal, Json replace) {
  return {{"id", id},
          {"type", type},
          {"reward", {{reward, amount}}},
          {"text_replace", std::move(replace)},
          {"current_amount", current},
          {"goal", goal},
          {"claimable", current >= goal}};
}

Json& quests(Json& user) {
  if (!user.contains("quests")) {
    user["quests"] = {quest(1, "win_matches", "cash", 350'000, 2, 3, {{"[target]", "3"}}),
                      quest(2, "score_x_goals", "credits", 5, 5, 5, {{"[target]", "5"}, {"[match_type]", "l"}}),
                      quest(3, "personal_trainings", "cash", 150'000, 1, 4, {{"[target]", "4"}})};
  }
  return user["quests"];
}

Json takeQuest(Json& user, const Request& request) {
  Json& all = quests(user);
  for (auto quest = all.begin(); quest != all.end(); ++quest) {
    if ((*quest)["id"] != request["quest_id"].toInt()) continue;
    const Json taken = *quest;
    all.erase(quest);
    return taken;
  }
  throw Error{"quest_not_found"};
}

/// The user's matches around the next one.
Json fixtures(World& world, Json& user) {
  Json all = Json::array();
  const int next = Matches::currentRound(world, user);
  for (int round = next - 5; round < next + 3; ++round) {
    const Json& match = Matches::leagueRound(world, user, round);
    const bool isPlayed = Matches::isPlayed(match);
    Json fixture{{"id", match["id"]},
                 {"match_id", match["id"]},
                 {"match_type_text", match["type"]},
                 {"match_type_text_long", "league"},
                 {"match_time", match["time"]},
                 {"season", 4},
                 {"show_score", isPlayed},
                 {"play_info", {{"play_now", round == next}, {"is_live", false}}},
                 {"home_team_info", teamInfo(world.clubs()[match["home"].get<int>()])},
                 {"away_team_info", teamInfo(world.clubs()[match["away"].get<int>()])}};
    fixture["home_team_id"] = fixture["home_team_info"]["id"];
    fixture["away_team_id"] = fixture["away_team_info"]["id"];
    if (isPlayed) {
      fixture["home_score"] = match["home_score"];
      fixture["away_score"] = match["away_score"];
    }
    all.push_back(std::move(fixture));
  }
  return all;
}

Json managerHub(World& world, Json& user, const Request&) {
  const Json next = Matches::leagueRound(world, user, Matches::currentRound(world, user));
  const Json& rival = world.clubs()[next[next["home"] == user["club"] ? "away" : "home"].get<int>()];
  return {{"league_status", "entered"},
          {"to_next_quest", 3 * 3600},
          {"quests", quests(user)},
          {"matches", fixtures(world, user)},
          {"next_match",
           {{"match_type", "l"},
            {"play_info",
             {{"play_in", Matches::toKickOff},
              {"play_before", -1},
              {"next_home_match", 86400},
              {"play_now", false},
              {"is_live", false}}},
            {"opponent_info", teamInfo(rival)}}},
          {"manager_info",
           {{"xp", 340},
            {"next", {{"xp", 500}}},
            {"current", {{"level", 7}}},
            {"percent", 68.0},
            {"available_boosters", 0}}}};
}

Json deleteQuest(World&, Json& user, const Request& request) {
  takeQuest(user, request);
  return {{"success", true}};
}

Json claimQuest(World& world, Json& user, const Request& request) {
  const Json taken = takeQuest(user, request);
  if (taken["claimable"] != true) {
    quests(user).push_back(taken);
    throw Error{"quest_not_done"};
  }
  Json packs = Json::array();
  for (const auto& [kind, amount] : taken["reward"].items()) {
    pay(kind == "credits" ? user["credits"] : world.clubOf(user)["cash"], amount.get<qint64>());
    packs.push_back({{"type", kind}, {"amount", amount}});
  }
  return {{"result", packs}};
}

}  // namespace

Endpoints homeEndpoints() {
  return {{"club/get-manager-hub", managerHub}, {"club/delete-quest", deleteQuest}, {"club/claim-quest", claimQuest}};
}
