/*
 * Reads the replies of the earlier world tour into countries, matches and chests, and answers
 * which country is current and which chest some points earn. A reply holds either a plain list of
 * country codes or the full countries of a running tour, and isRunning tells them apart. current()
 * and chestFor() count on the order of the lists: finished countries first, chests by rising
 * points.
 */
#include "competitions/tour/earlier/WorldTourData.h"

#include <algorithm>

#include "records/ReadAsFarAsPossible.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

static constexpr auto unplayed = "x-x";

static TourMatch matchFrom(const Json& json) {
  const Members member(json);
  TourMatch match;
  Zarvo::Franchise team;
  if (member.filled("franchise", team)) {
    match.club.name = team.nameMed;
    match.club.kit = team.kit;
    match.club.id = team.id;
  }
  member("franchise_id", match.club.id);
  member("match_id", match.id);
  member("points", match.points);
  if (member("result", match.result) && match.result == unplayed) match.result.clear();
  // The outcome follows from the points, not from the score: 3 is a win, 1 a draw, anything else a
  // loss. Result and points must therefore be read before.
  match.outcome = match.result.isEmpty() ? "" : match.points == 3 ? "win" : match.points == 1 ? "draw" : "loss";
  return match;
}

void read(const Json& json, WorldTourData& country) {
  // The order of the fields matters: one that can't be read ends the reading, and those after it
  // keep their defaults. With "points": "many" the country and its matches are kept, but done
  // stays false.
  Zarvo::readAsFarAsPossible("A country of the world tour:", [&] {
    const Members member(json);
    member("available_in", country.startIn);
    member("country", country.country);
    if (CheckIfJTokenExists(json, "matches")) {
      for (const Json& match : json["matches"]) country.matches.push_back(matchFrom(match));
    }
    member("points", country.points);
    member("active", country.active);
    member("done", country.done);
    member("claimed", country.claimed);
  });
}

static void readPrizes(const Json& json, EarlierTourReply& reply) {
  const Members member(json);
  member("grand_prize", "gift_rarity", reply.grandPrizeRarity);
  if (!CheckIfJTokenExists(json, "country")) return;
  for (const Json& tier : json["country"]) {
    LifetimeReward& chest = reply.chests.emplace_back();
    const Members of(tier);
    of("min_points", chest.points);
    of("gift_rarity", chest.rarity);
    ++chest.rarity;  // the server counts from 0
    chest.image = "chest";
    chest.term = "Game/Shop/raritychest";
  }
}

void read(const Json& json, EarlierTourReply& reply) {
  const Members member(json);
  member("next_world_tour", reply.nextTourIn);
  if (Json prizes; member.filled("rewards", prizes)) readPrizes(prizes, reply);
  std::vector<QString> codes;
  if (member("countries", codes)) {
    for (const QString& code : codes) reply.countries.emplace_back().country = code;
    return;
  }
  reply.isRunning = member("world_tour", reply.countries);
}

std::size_t EarlierTourReply::current() const {
  return std::size_t(std::ranges::count_if(countries, &WorldTourData::isOver));
}

int EarlierTourReply::chestsAt(int points) const {
  return int(std::ranges::count_if(chests, [points](const LifetimeReward& chest) { return chest.points <= points; }));
}

int EarlierTourReply::chestFor(int points) const {
  int rarity = 0;
  for (const LifetimeReward& chest : chests) {
    // The last chest in reach wins, and its rarity goes back to counting from 0. Without a chest
    // in reach the result is 0 as well, so a caller has to check the points itself.
    if (chest.points <= points) rarity = chest.rarity - 1;
  }
  return rarity;
}

void read(const Json& json, AfterPrize& next) {
  const Members member(json);
  next.hasRewards = CheckIfJTokenExists(json, "rewards");
  member("next_country_available_in", next.nextCountryIn);
  member("next_world_tour", next.nextTourIn);
}
