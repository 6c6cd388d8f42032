/*
 * Reads the achievements from the server's JSON and puts them in the order of the list. Types
 * without a number in the game's enumeration are dropped while reading, and that same number later
 * orders the neighbours in a group. Group and share are worked out anew from the record at each
 * comparison, so nothing has to be kept in step.
 */
#include "club/achievements/AchievementsReply.h"

#include "core/util/Achievements.h"
#include "core/util/EnumUtils.h"

namespace {

std::optional<int> numberOf(const Achievement& achievement) {
  const auto index = UtilityFunctions::EnumUtils::Parse<ZarvoHelper::AchievementIndex>(achievement.type);
  return index ? std::optional(int(*index)) : std::nullopt;
}

enum Group { Reached, Claimable, Running = 3, Finished };

// The order of the tests matters: a claimable level counts as such even if its values differ or an
// earlier level was claimed. Unclaimed with 3 of 10 is Running; once claimed, it depends on
// whether a next level exists.
Group groupOf(const Achievement& one) {
  if (one.isClaimable) return Claimable;
  if (one.currentValue != one.goalValue && !one.claimedTime) return Running;
  return one.nextLevel == 0 ? Finished : Reached;
}

// Finished ones get -1 to fall below a progress of 0, although their own progress may be 100.
int shareOf(const Achievement& one) {
  const Group group = groupOf(one);
  return group == Claimable ? 100 : group == Finished ? -1 : one.progress;
}

}  // namespace

void read(const Json& json, Achievement& achievement) {
  const Members member(json);
  Json news;
  member("type", achievement.type);
  member("league_type", achievement.leagueType);
  member("league_division", achievement.leagueDivision);
  member("claimed_time", achievement.claimedTime);
  member("reached_level", achievement.reachedLevel);
  member("next", achievement.nextLevel);
  member("max_level", achievement.maxLevel);
  member("claimable", achievement.isClaimable);
  // Only the presence of the key counts; its value goes into a throwaway.
  achievement.isNews = member("pop", news);
  member("current_value", achievement.currentValue);
  member("goal_value", achievement.goalValue);
  member("progress", achievement.progress);
  member("gift_rarity", achievement.giftRarity);
  member("hide_progress", achievement.hidesProgress);
}

void read(const Json& json, AchievementsReply& reply) {
  const Members member(json);
  member("achievements", reply.achievements);
  member("total", reply.total);
  member("complete", reply.complete);
  member("season_day", reply.seasonDay);
  if (Json club; member.filled("club", club)) reply.club = Zarvo::Club::ClubFromToken(club);
  // The totals are left as the server sent them, so they may exceed the size of the list.
  std::erase_if(reply.achievements, [](const Achievement& one) { return !numberOf(one); });
}

// Sorts by share, highest first, then reorders each run of one group by number. Progress therefore
// decides between groups but not inside a run: 80, 50 and 20 per cent, all Running, end up in
// numeric order.
void sortAchievements(std::vector<Achievement>& achievements) {
  std::ranges::stable_sort(achievements, std::greater(),
                           [](const Achievement& one) { return std::pair(shareOf(one), groupOf(one)); });
  // Neighbours of one group stand in the order in which the game numbers them.
  for (auto from = achievements.begin(); from != achievements.end();) {
    const Group group = groupOf(*from);
    const auto to = std::find_if(from, achievements.end(), [&](const auto& one) { return groupOf(one) != group; });
    std::stable_sort(from, to, [](const auto& one, const auto& other) { return numberOf(one) < numberOf(other); });
    // The run holds at least the element at from, so the loop moves on each time.
    from = to;
  }
}
