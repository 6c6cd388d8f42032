// The quests of the day.

#include "practice_server/calls/Forms.h"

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

}  // namespace

Json questCards(World& world, Json& user) {
  Json cards = Json::array();
  for (const Json& quest : quests(world, user)) cards.push_back(questCard(world, user, quest));
  return cards;
}

Endpoints questEndpoints() { return {{"club/delete-quest", deleteQuest}, {"club/claim-quest", claimQuest}}; }
