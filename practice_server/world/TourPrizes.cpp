/*
 * Lays out the prizes of the world tour as one list sorted by points, and pays them out. The list
 * is built once, in groups of twelve, and ofLevel depends on that size to find a whole group.
 * tour.points holds what has been won, and tour.claimed the mark up to which prizes are taken;
 * claimable compares the two to find the next one. open pays a prize but doesn't move that mark.
 */
#include "practice_server/world/TourPrizes.h"

#include "practice_server/network/Router.h"
#include "practice_server/world/Squads.h"

namespace TourPrizes {
namespace {

constexpr std::array levels{2, 150, 400, 1000, 2000};  // points at which each begins
constexpr std::array rarities{"common", "uncommon", "rare", "superrare", "epic", "legendary", "mythical"};
constexpr int prizesInLevel = 12;
constexpr int masterLists = 5, masterList = 2000;  // the highest level begins anew with every 2,000 points

Prize player(int points, int rarity) {
  return {points, std::string("player_") + rarities[std::size_t(rarity)], rarity};
}

/// The first level is made for beginners, who need players soon.
std::vector<Prize> firstLevel() {
  // Has to hold exactly twelve prizes, with points that rise and stay below 150, where the next
  // level begins.
  return {{2, "cash1", 0, 50'000},  {10, "credits1", 0, 5}, player(25, 1),  {40, "chest", 2},           player(60, 1),
          {75, "credits2", 0, 10},  {90, "trainingcamp1"},  player(110, 2), {120, "cash3", 0, 200'000}, player(130, 2),
          {138, "credits2", 0, 15}, {145, "chest", 3}};
}

/// The higher the level, the more there is in it.
Prize prizeOf(int level, int number) {
  // The steps keep a level below the start of the next: level 1 ends at 150 + 11 * 20 = 370,
  // before 400. The last one ends at 3,650, before its repeat at 4,000.
  const int points = levels[std::size_t(level)] + number * std::array{0, 20, 50, 80, 150}[std::size_t(level)];
  switch (number % 6) {
    case 0:
      return {points, "trainingcamp" + std::to_string(std::min(level, 3))};
    case 1:
      return {points, "cash" + std::to_string(level + 2), 0, 250'000 * level};
    case 2:
      // number / 6 makes the second half of a level one grade better: level 2 has a player of
      // rarity 3, then one of 4. The limit of 6 is the last index of rarities.
      return player(points, std::min(level + 1 + number / 6, 6));
    case 3:
      return {points, "chest", std::min(level + 2 + number / 6, 7)};
    case 4:
      return {points, "credits" + std::to_string(level + 1), 0, 10 * (level + 1)};
    default:
      return {points, "cash" + std::to_string(level + 3), 0, 400'000 * level};
  }
}

std::vector<Prize> make() {
  std::vector<Prize> prizes = firstLevel();
  for (int level = 1; level < int(levels.size()); ++level) {
    for (int number = 0; number < prizesInLevel; ++number) prizes.push_back(prizeOf(level, number));
  }
  // A copy, because prizes grows in the loop below and iterators into it could become invalid.
  const std::vector<Prize> ofMasters(prizes.end() - prizesInLevel, prizes.end());
  // Starts at 1, as the first list is already in. The fifth adds 4 * 2,000, so the last prize
  // stands at 11,650.
  for (int list = 1; list < masterLists; ++list) {
    for (Prize prize : ofMasters) {
      prize.points += list * masterList;
      prizes.push_back(prize);
    }
  }
  return prizes;
}

const char* termOf(const Prize& prize) {
  static const std::array players{"Tournaments/Rewards/player_common",  "Tournaments/Rewards/player_uncommon",
                                  "Tournaments/Rewards/player_rare",    "Tournaments/Rewards/player_superrare",
                                  "Tournaments/Rewards/player_epic",    "Tournaments/Rewards/player_legendary",
                                  "Tournaments/Rewards/player_mythical"};
  if (prize.image.starts_with("player_")) return players[std::size_t(prize.rarity)];
  if (prize.image.starts_with("trainingcamp")) return "Players/Training/TrainingCamp";
  return prize.image == "chest" ? "Game/Shop/raritychest" : "";
}

/// Somebody young, exactly as rare as promised: what he lacks in skill, he has in talent.
Json newPlayer(World& world, User& user, int rarity) {
  Club& club = world.clubOf(user);
  // Counts the newcomer too, and refuses before anything is made or changed.
  const int excess = int(club.squad.size()) + 1 - Rules::largestSquad;
  if (excess > 0) throw Error{"max_squad_size_exceeded", {{"count", excess}}};
  // Four points above the league's strength for each grade, but no more than the quality that
  // belongs to the rarity.
  const int quality = std::min(Rules::strengthOf(club.league) + 4 * rarity, Rules::qualityOf(rarity));
  static constexpr std::array places{"dcl", "mcl", "mcr", "fc"};
  const char* place = world.dice().oneOf(places);
  Player player = makePlayer(world, place, quality, world.dice().pick(17, 21));
  player.more["talent"] = rarity;
  return {{"type", "player"}, {"player", playerCard(world, club, join(world, club, std::move(player)))}};
}

Json money(World& world, User& user, const char* kind, qint64 amount) {
  // Makes a string of it so that the text is compared, not two addresses.
  if (kind == std::string("cash"))
    pay(world.clubOf(user), CashInjections, amount);
  else
    user.credits += amount;
  return {{"type", kind}, {"amount", amount}};
}

}  // namespace

const std::vector<Prize>& all() {
  // Stays unchanged after it is built, so the pointers that claimable returns remain valid.
  static const std::vector<Prize> prizes = make();
  return prizes;
}

std::vector<Prize> ofLevel(int points) {
  auto next = std::ranges::find_if(all(), [&](const Prize& prize) { return prize.points > points; });
  if (next == all().end()) --next;
  // Rounds down to the start of a group: with 150 points the next prize is number 13, counted from
  // 0, and 13 / 12 * 12 = 12. With 370 points, all of that level is reached and the following one
  // is shown. Past the end, the last group stays.
  const auto first = all().begin() + (next - all().begin()) / prizesInLevel * prizesInLevel;
  return {first, first + prizesInLevel};
}

const Prize* claimable(const Tour& tour) {
  const auto next = std::ranges::find_if(all(), [&](const Prize& prize) { return prize.points > tour.claimed; });
  // Prizes come one at a time: with 10 claimed and 60 points won, this is the one at 25, though 40
  // and 60 are reached too.
  return next == all().end() || next->points > tour.points ? nullptr : &*next;
}

Json open(World& world, User& user, const Prize& prize) {
  const std::string& image = prize.image;
  if (image.starts_with("cash")) return Json::array({money(world, user, "cash", prize.amount)});
  if (image.starts_with("credits")) return Json::array({money(world, user, "credits", prize.amount)});
  if (image.starts_with("player_")) return Json::array({newPlayer(world, user, prize.rarity)});
  if (image == "chest") {
    // A chest pays both kinds: at rarity 2, that is 120,000 in cash and 8 credits.
    return {money(world, user, "cash", 60'000 * prize.rarity), money(world, user, "credits", 4 * prize.rarity)};
  }
  // What is left are the training camps, whose last digit is the level: "trainingcamp2" gives 2.
  const int camp = image.back() - '0';
  winCamp(world, user, camp);
  return Json::array({{{"type", "training"}, {"level", camp}}});
}

Json card(const Prize& prize, const Tour& tour) {
  const bool isClaimed = prize.points <= tour.claimed;
  return {{"points", prize.points},
          {"image", prize.image},
          {"rarity", prize.rarity},
          {"i2l", termOf(prize)},
          {"reward", {{{"type", prize.image}, {"values", prize.amount}}}},
          {"claimable", !isClaimed && tour.points >= prize.points},
          {"claimed", isClaimed}};
}

}  // namespace TourPrizes
