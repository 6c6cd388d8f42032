// What a manager has achieved in all his seasons.

#include "practice_server/calls/Forms.h"

namespace {

struct Achievement {
  const char *type, *deed;
  std::array<int, 3> goals;
};
constexpr std::array achievements{
    Achievement{"play_ball", "play_ball", {10, 100, 500}},    Achievement{"powerhouse", "powerhouse", {5, 50, 250}},
    Achievement{"dastel", "best_clean_run", {3, 5, 8}},       Achievement{"hard_work", "hard_work", {5, 50, 200}},
    Achievement{"boot_camp", "boot_camp", {1, 5, 20}},        Achievement{"extra_hours", "extra_hours", {5, 50, 200}},
    Achievement{"youth_bias", "youth_bias", {1, 10, 50}},     Achievement{"negotiator", "negotiator", {1, 10, 30}},
    Achievement{"entrepreneur", "entrepreneur", {1, 10, 50}}, Achievement{"sheik", "sheik", {1, 10, 50}},
    Achievement{"champion", "champion", {1, 3, 10}},          Achievement{"knockout_king", "knockout_king", {1, 2, 5}},
    Achievement{"the_big_ears", "the_big_ears", {1, 2, 5}},   Achievement{"treble", "treble", {1, 2, 3}}};

int claimedLevel(const Club& club, const Achievement& one) {
  const auto claimed = club.deeds.find(std::string("claimed ") + one.type);
  return claimed == club.deeds.end() ? 0 : claimed->second;
}

int timesDone(const Club& club, const char* deed) {
  const auto done = club.deeds.find(deed);
  return done == club.deeds.end() ? 0 : done->second;
}

int valueOf(const Club& club, const Achievement& one) {
  return one.deed == std::string("best_clean_run") ? longestCleanRun(club) : timesDone(club, one.deed);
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

Json getAchievements(World& world, User& user, const Request& request) {
  Club& club = clubFrom(world, user, request);
  const bool isOwn = &club == &world.clubOf(user);
  Json all = Json::array();
  int complete = 0;
  for (const Achievement& one : achievements) {
    all.push_back(achievementCard(club, one, isOwn));
    if (all.back()["claimable"] == true) all.back()["pop"] = true;  // it is the device that knows what it has told
    complete += claimedLevel(club, one) == 3;
  }
  return {{"season_day", Season::dayOf(world)},
          {"total", achievements.size()},
          {"complete", complete},
          {"club", rivalCard(world, club)},
          {"achievements", all}};
}

Json claimAchievement(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  for (const Achievement& one : achievements) {
    if (request["type"] != one.type || achievementCard(club, one, true)["claimable"] != true) continue;
    const int level = ++club.deeds[std::string("claimed ") + one.type];
    club.deeds[std::string("claimed at ") + one.type] = int(world.now());
    club.experience += level * Rules::achievementExperience;
    const Json row{{"type", "credits"}, {"amount", 10 * level}};
    reward(world, user, row);
    return {{"rewards", Json::array({row})}};
  }
  throw Error{"nothing_to_claim"};
}

}  // namespace

int longestCleanRun(const Club& club) {
  int longest = timesDone(club, "best_clean_run"), run = 0;
  int left = timesDone(club, "matches");  // those before were others'
  for (auto result = club.results.rbegin(); result != club.results.rend() && left > 0; ++result, --left) {
    if (result->isFriendly) continue;  // as in the club's records
    run = result->theirs == 0 ? run + 1 : 0;
    longest = std::max(longest, run);
  }
  return longest;
}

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

Json nextAchievement(const Club& club) {
  Json next;
  for (const Achievement& one : achievements) {
    if (claimedLevel(club, one) == 3) continue;
    const Json card = achievementCard(club, one, true);
    const auto closeness = [](const Json& of) { return std::pair(of["claimable"] == true, of["progress"].get<int>()); };
    if (next.is_null() || closeness(card) > closeness(next)) next = card;
  }
  return next;
}

bool hasAchievementToClaim(const Club& club) {
  return std::ranges::any_of(achievements,
                             [&](const Achievement& one) { return reachedLevel(club, one) > claimedLevel(club, one); });
}

Endpoints achievementEndpoints() {
  return {{"club/get-achievements2", getAchievements}, {"club/claim-achievement", claimAchievement}};
}
