// The quests of the day.

#include "practice_server/calls/Forms.h"

namespace {

struct Quest {
  const char *type, *deed;  // what the client calls it, and what is counted
  int goal;
  const char* reward;
  int amount;
};
constexpr std::array questsOfTheDay{Quest{"win_matches", "wins", 3, "cash", 350'000},
                                    Quest{"score_x_goals", "goals", 5, "credits", 5},
                                    Quest{"personal_trainings", "extra_hours", 4, "cash", 150'000},
                                    Quest{"youth_pull", "youth_finds", 1, "cash", 200'000},
                                    Quest{"clean_sheets", "clean_sheets", 2, "credits", 4},
                                    Quest{"training_camp", "boot_camp", 1, "credits", 8},
                                    Quest{"sponsor_negotiation", "negotiator", 1, "cash", 250'000}};
constexpr std::size_t questsAtOnce = 3;

/// Nobody is asked for goals in a league that he isn't in yet.
bool isPossible(const Club& club, int number) {
  return club.isInLeague() || questsOfTheDay[std::size_t(number)].deed != std::string("goals");
}

std::vector<User::Quest>& questsOf(World& world, User& user) {
  const Club& club = world.clubOf(user);
  const auto done = [&](int number) {
    const auto deed = club.deeds.find(questsOfTheDay[std::size_t(number)].deed);
    return deed == club.deeds.end() ? 0 : deed->second;
  };
  auto& [underWay, next, lastId] = user.quests;
  if (next == 0) {
    next = world.round() + Rules::roundsInDay;
    int number = 0;
    for (const int head : {2, 5, 1}) {  // they are under way when he takes over the club
      while (!isPossible(club, number)) ++number;
      const int id = int(underWay.size()) + 1;
      underWay.push_back({id, number, done(number) - (club.isInLeague() ? head : 0)});
      ++number;
    }
  }
  if (underWay.size() < questsAtOnce && next <= world.round()) {
    const auto numberOf = [](int id) { return id % int(questsOfTheDay.size()); };
    do ++lastId;
    while (!isPossible(club, numberOf(lastId)));
    underWay.push_back({lastId, numberOf(lastId), done(numberOf(lastId))});
    next = world.round() + Rules::roundsInDay;
  }
  return underWay;
}

Json questCard(World& world, User& user, const User::Quest& one) {
  const Quest& quest = questsOfTheDay[std::size_t(one.number)];
  const int current = std::min(quest.goal, world.clubOf(user).deeds[quest.deed] - one.before);
  return {{"id", one.id},
          {"type", quest.type},
          {"reward", {{quest.reward, quest.amount}}},
          {"text_replace", {{"[target]", std::to_string(quest.goal)}, {"[match_type]", Match::League}}},
          {"current_amount", current},
          {"goal", quest.goal},
          {"claimable", current >= quest.goal}};
}

User::Quest findQuest(World& world, User& user, const Request& request) {
  const auto& all = questsOf(world, user);
  const auto quest = std::ranges::find(all, request["quest_id"].toInt(), &User::Quest::id);
  if (quest == all.end()) throw Error{"quest_not_found"};
  return *quest;
}

void removeQuest(User& user, const User::Quest& quest) {
  std::erase_if(user.quests.underWay, [&](const User::Quest& one) { return one.id == quest.id; });
}

Json deleteQuest(World& world, User& user, const Request& request) {
  removeQuest(user, findQuest(world, user, request));
  return {{"success", true}};
}

Json claimQuest(World& world, User& user, const Request& request) {
  const User::Quest quest = findQuest(world, user, request);
  const Json card = questCard(world, user, quest);
  if (card["claimable"] != true) throw Error{"not_finished"};
  world.clubOf(user).experience += Rules::questExperience;
  removeQuest(user, quest);
  Json packs = Json::array();
  for (const auto& [kind, amount] : card["reward"].items()) {
    packs.push_back({{"type", kind}, {"amount", amount}});
    reward(world, user, packs.back());
  }
  return {{"result", packs}};
}

}  // namespace

Json questCards(World& world, User& user) {
  Json cards = Json::array();
  for (const User::Quest& quest : questsOf(world, user)) cards.push_back(questCard(world, user, quest));
  return cards;
}

Endpoints questEndpoints() { return {{"club/delete-quest", deleteQuest}, {"club/claim-quest", claimQuest}}; }
