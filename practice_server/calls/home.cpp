// The manager's hub: the next match, fixtures and the quests of the day.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Kits.h"
#include "practice_server/world/MatchCards.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Season.h"

namespace {

struct Quest {
  const char *type, *deed;  // what the client calls it, and what is counted
  int goal;
  const char* reward;
  int amount;
};
constexpr std::array questsOfTheDay{Quest{"win_matches", "powerhouse", 3, "cash", 350'000},
                                    Quest{"score_x_goals", "goals", 5, "credits", 5},
                                    Quest{"personal_trainings", "extra_hours", 4, "cash", 150'000},
                                    Quest{"youth_pull", "youth_bias", 1, "cash", 200'000},
                                    Quest{"clean_sheets", "clean_sheets", 2, "credits", 4},
                                    Quest{"training_camp", "boot_camp", 1, "credits", 8},
                                    Quest{"sponsor_negotiation", "negotiator", 1, "cash", 250'000}};
constexpr std::size_t questsAtOnce = 3;

/// The quests under way: the "number" in the table and what had been done "before".
Json& quests(World& world, Json& user) {
  const Club& club = world.clubOf(user);
  const auto done = [&](int number) {
    const auto deed = club.deeds.find(questsOfTheDay[std::size_t(number)].deed);
    return deed == club.deeds.end() ? 0 : deed->second;
  };
  if (!user.contains("quests")) {
    user["quests"] = Json::array();
    user["next_quest"] = world.round() + Rules::roundsInDay;
    int id = 0;
    for (const int head : {2, 5, 1}) {  // who takes over a club finds them begun
      user["quests"].push_back({{"id", id + 1}, {"number", id}, {"before", done(id) - (club.isInLeague() ? head : 0)}});
      ++id;
    }
  }
  if (user["quests"].size() < questsAtOnce && user["next_quest"] <= world.round()) {
    const int id = user.value("last_quest", int(questsAtOnce)) + 1, number = id % int(questsOfTheDay.size());
    user["quests"].push_back({{"id", id}, {"number", number}, {"before", done(number)}});
    user["last_quest"] = id;
    user["next_quest"] = world.round() + Rules::roundsInDay;
  }
  return user["quests"];  // a new member may have moved it
}

Json questCard(World& world, Json& user, const Json& one) {
  const Quest& quest = questsOfTheDay[one["number"].get<std::size_t>()];
  const int current = std::min(quest.goal, world.clubOf(user).deeds[quest.deed] - one["before"].get<int>());
  return {{"id", one["id"]},
          {"type", quest.type},
          {"reward", {{quest.reward, quest.amount}}},
          {"text_replace", {{"[target]", std::to_string(quest.goal)}, {"[match_type]", "l"}}},
          {"current_amount", current},
          {"goal", quest.goal},
          {"claimable", current >= quest.goal}};
}

Json& findQuest(World& world, Json& user, const Request& request) {
  for (Json& quest : quests(world, user)) {
    if (quest["id"] == request["quest_id"].toInt()) return quest;
  }
  throw Error{"quest_not_found"};
}

void removeQuest(Json& user, const Json& quest) {
  Json& all = user["quests"];
  all.erase(std::ranges::find(all, quest));
}

constexpr int matchesBefore = 5, matchesAfter = 3;

/// The user's matches around the next one.
Json fixtures(World& world, const Json& user) {
  const std::vector<const Match*> own = Matches::allOf(world, user["club"]);
  const auto next = std::ranges::find_if_not(own, &Match::isPlayed);
  const auto from = next - std::min<std::ptrdiff_t>(matchesBefore, next - own.begin());
  const auto to = next + std::min<std::ptrdiff_t>(matchesAfter, own.end() - next);
  Json all = Json::array();
  for (auto match = from; match != to; ++match) all.push_back(Matches::fixture(world, **match, user["club"]));
  return all;
}

Json nextMatch(World& world, const Json& user) {
  const Match* next = Matches::nextOf(world, user["club"]);
  if (!next) return {};
  const bool isAtHome = next->home == user["club"];
  const Club &own = world.clubOf(user), &rival = world.clubs()[std::size_t(isAtHome ? next->away : next->home)];
  Json opponent = teamInfo(rival);
  if (isAtHome) opponent["kit"] = awayKitOf(rival, own);
  return {{"match_type", next->type},
          {"play_info", Matches::playInfo(world, *next, user["club"])},
          {"own_kit", isAtHome ? own.card["kit"] : awayKitOf(own, rival)},
          {"opponent_info", opponent}};
}

Json managerHub(World& world, Json& user, const Request& request) {
  const Club& club = world.clubOf(user);
  Json cards = Json::array();
  for (const Json& quest : quests(world, user)) cards.push_back(questCard(world, user, quest));
  Json hub{{"league_status", club.leagueStatus()},
           {"wt_amount", Rules::matchesToLeague},
           {"to_next_quest", std::max<qint64>(1, world.startOf(user["next_quest"]) - world.now())},
           {"quests", cards},
           {"matches", fixtures(world, user)},
           {"manager_info", managerLevel(club)}};
  if (request["fake_match"] == "1") {
    hub["fake_match"]["match"]["clubs"] = Matches::clubsOfLesson(world, user["club"]);
  } else if (const Json next = nextMatch(world, user); !next.is_null()) {
    hub["next_match"] = next;
  }
  if (!club.evaluation.is_null()) hub["season_evaluation_claim"] = true;
  if (const Json gift = loginGift(world, user); !gift.is_null()) hub["gifts"] = gift;
  return hub;
}

Json deleteQuest(World& world, Json& user, const Request& request) {
  removeQuest(user, Json(findQuest(world, user, request)));
  return {{"success", true}};
}

Json claimQuest(World& world, Json& user, const Request& request) {
  const Json quest = findQuest(world, user, request), card = questCard(world, user, quest);
  if (card["claimable"] != true) throw Error{"not_finished"};
  removeQuest(user, quest);
  Json packs = Json::array();
  for (const auto& [kind, amount] : card["reward"].items()) {
    packs.push_back({{"type", kind}, {"amount", amount}});
    reward(world, user, packs.back());
  }
  return {{"result", packs}};
}

Json claimSeasonEvaluation(World& world, Json& user, const Request&) {
  Json& evaluation = world.clubOf(user).evaluation;
  if (evaluation.is_null()) throw Error{"nothing_to_claim"};
  const Json data{{"season_evaluation", evaluation}};
  for (const Json& row : evaluation["rewards"]) pay(world.clubOf(user), PrizeMoney, row["amount"]);
  evaluation = {};
  return data;
}

struct Achievement {
  const char *type, *deed;
  std::array<int, 3> goals;
};
constexpr std::array achievements{
    Achievement{"play_ball", "play_ball", {10, 100, 500}},    Achievement{"powerhouse", "powerhouse", {5, 50, 250}},
    Achievement{"dastel", "clean_sheets", {3, 25, 100}},      Achievement{"hard_work", "hard_work", {5, 50, 200}},
    Achievement{"boot_camp", "boot_camp", {1, 5, 20}},        Achievement{"extra_hours", "extra_hours", {5, 50, 200}},
    Achievement{"youth_bias", "youth_bias", {1, 10, 50}},     Achievement{"negotiator", "negotiator", {1, 10, 30}},
    Achievement{"entrepreneur", "entrepreneur", {1, 10, 50}}, Achievement{"sheik", "sheik", {1, 10, 50}},
    Achievement{"champion", "champion", {1, 3, 10}},          Achievement{"knockout_king", "knockout_king", {1, 2, 5}}};

int claimedLevel(const Club& club, const Achievement& one) {
  const auto claimed = club.deeds.find(std::string("claimed ") + one.type);
  return claimed == club.deeds.end() ? 0 : claimed->second;
}

int valueOf(const Club& club, const Achievement& one) {
  const auto deed = club.deeds.find(one.deed);
  return deed == club.deeds.end() ? 0 : deed->second;
}

int reachedLevel(const Club& club, const Achievement& one) {
  return int(std::ranges::count_if(one.goals, [&](int goal) { return valueOf(club, one) >= goal; }));
}

Json achievementCard(const Club& club, const Achievement& one, bool isOwn) {
  const int value = valueOf(club, one), claimed = claimedLevel(club, one), reached = reachedLevel(club, one);
  const int current = std::min(claimed, 2), goal = one.goals[std::size_t(current)];
  Json card{{"type", one.type},
            {"reached_level", reached},
            {"claimable", isOwn && reached > claimed},
            {"current_value", std::min(value, goal)},
            {"goal_value", goal},
            {"next", claimed < 3 ? claimed + 1 : 0},
            {"claimed_level", claimed},
            {"current_level", current + 1},
            {"max_level", 3},
            {"progress", std::min(100, 100 * value / goal)},
            {"gift_rarity", current + 1}};
  if (claimed == 3) card["claimed_time"] = club.deeds.at(std::string("claimed at ") + one.type);
  return card;
}

/// Whether a level has been reached since the manager last looked.
bool isNews(Club& club, const Achievement& one, int reached) {
  int& told = club.deeds[std::string("told ") + one.type];
  return std::exchange(told, reached) < reached;
}

Json getAchievements(World& world, Json& user, const Request& request) {
  Club& club = clubFrom(world, user, request);
  const bool isOwn = &club == &world.clubOf(user);
  Json all = Json::array();
  int complete = 0;
  for (const Achievement& one : achievements) {
    all.push_back(achievementCard(club, one, isOwn));
    if (isOwn && isNews(club, one, all.back()["reached_level"])) all.back()["pop"] = true;
    complete += claimedLevel(club, one) == 3;
  }
  return {{"season_day", Season::dayOf(world)},
          {"total", achievements.size()},
          {"complete", complete},
          {"club", rivalCard(world, club)},
          {"achievements", all}};
}

}  // namespace

Json bestAchievement(const Club& club) {
  Json best = Json::object();
  int complete = 0;
  for (const Achievement& one : achievements) {
    const int claimed = claimedLevel(club, one);
    complete += claimed == 3;
    if (claimed <= best.value("claimed_level", 0)) continue;
    best = {{"type", one.type}, {"claimed_level", claimed}, {"max_level", 3}};
  }
  if (!best.empty()) best.update({{"complete", complete}, {"total", achievements.size()}});
  return best;
}

bool hasAchievementToClaim(const Club& club) {
  return std::ranges::any_of(achievements,
                             [&](const Achievement& one) { return reachedLevel(club, one) > claimedLevel(club, one); });
}

namespace {

Json claimAchievement(World& world, Json& user, const Request& request) {
  Club& club = world.clubOf(user);
  for (const Achievement& one : achievements) {
    if (request["type"] != one.type || achievementCard(club, one, true)["claimable"] != true) continue;
    const int level = ++club.deeds[std::string("claimed ") + one.type];
    club.deeds[std::string("claimed at ") + one.type] = int(world.now());
    const Json row{{"type", "credits"}, {"amount", 10 * level}};
    reward(world, user, row);
    return {{"rewards", Json::array({row})}};
  }
  throw Error{"nothing_to_claim"};
}

}  // namespace

Endpoints homeEndpoints() {
  return {{"club/get-manager-hub", managerHub},
          {"club/delete-quest", deleteQuest},
          {"club/claim-quest", claimQuest},
          {"club/claim-season-evaluation", claimSeasonEvaluation},
          {"club/get-achievements2", getAchievements},
          {"club/claim-achievement", claimAchievement}};
}
