#include "competitions/tour/WorldTourReply.h"

#include <algorithm>

#include "core/util/LocalizeHelper.h"
#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"
#include "platform/Translations.h"
#include "records/LeagueStatus.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

// --- Prizes ---

QString LifetimeReward::sprite() const {
  static constexpr std::array rarities{"Common", "Uncommon", "Rare", "SuperRare", "Epic", "Legendary", "Mythical"};
  if (isChest()) return QStringLiteral("chests/chest") + rarities[std::size_t(std::clamp(rarity, 1, 7) - 1)];
  for (std::size_t i = 0; i < rarities.size(); ++i) {
    if (image == "player_" + QString(rarities[i]).toLower()) return QStringLiteral("tour/player%1").arg(i);
  }
  if (image.startsWith("trainingcamp")) return "tour/camp";
  if (image == "staffbooster") return "icons/staff";
  const QString money = image.contains("credits") ? "credits" : "cash";
  const int size = image.right(1).toInt();  // from a few coins to a heap
  return size > 0 ? QStringLiteral("shop/%1%2").arg(money).arg(std::min(size, 6)) : "effects/" + money;
}

QString LifetimeReward::text() const {
  if (image.contains("cash")) return UtilityFunctions::CashToString(double(amount), true);
  if (image.contains("credits")) return UtilityFunctions::FormatNumber(double(amount));
  return isChest() ? LocalizeHelper::GetChestName(rarity) : translations().text(term);
}

void read(const Json& json, LifetimeReward& reward) {
  const Members member(json);
  member("points", reward.points);
  member("image", reward.image);
  member("rarity", reward.rarity);
  member("i2l", reward.term);
  member("claimable", reward.isClaimable);
  member("claimed", reward.isClaimed);
  Json contents;
  if (member.filled("reward", contents) && contents.is_array()) {
    Members(contents.front()).ifReadable("values", reward.amount);
  }
}

int nextPrize(const std::vector<LifetimeReward>& rewards, int points) {
  auto next = std::ranges::find(rewards, true, &LifetimeReward::isClaimable);
  if (next == rewards.end()) {
    next = std::ranges::find_if(rewards, [points](const LifetimeReward& reward) { return reward.points > points; });
  }
  return next == rewards.end() ? 0 : next->points;
}

double shareOf(const std::vector<LifetimeReward>& rewards, int points) {
  const double each = 1.0 / double(std::max<std::size_t>(1, rewards.size()));
  double share = 0, from = 0;
  for (std::size_t i = 0; i < rewards.size(); ++i) {
    const double place = (double(i) + 0.5) * each;
    if (points < rewards[i].points) return share + (place - share) * (points - from) / (rewards[i].points - from);
    share = place;
    from = rewards[i].points;
  }
  return rewards.empty() ? 0 : points > from ? 1 : share;
}

// --- The tour ---

const TourMatch* WorldTour::against(qint64 rival) const {
  const auto match = std::ranges::find(matches, rival, [](const TourMatch& one) { return one.club.id; });
  return match == matches.end() ? nullptr : &*match;
}

std::size_t WorldTour::played() const {
  return std::size_t(std::ranges::find_if(matches, &QString::isEmpty, &TourMatch::result) - matches.begin());
}

static void read(const Json& json, TourMatch& match) {
  const Members member(json);
  member("match_id", match.id);
  member("result", match.result);
  member("result_text", match.outcome);
  member("points", match.points);
  member.filled("club", match.club);
}

static void read(const Json& json, WorldTour& tour) {
  const Members member(json);
  member("number", tour.number);
  member("country", tour.country);
  member("is_complete", tour.isComplete);
  if (tour.isComplete) member("bonus_points", tour.bonusPoints);
  member("start_in", tour.startIn);
  member("matches", tour.matches);
}

static void read(const Json& json, WorldTourReply::Campaign& campaign) {
  const Members member(json);
  member("expires_in", campaign.expiresIn);
  member("multiplier", campaign.multiplier);
}

void read(const Json& json, NextCountry& next) {
  const Members member(json);
  member("next_country", next.code);
  member("next_country_in", next.availableIn);
}

const LifetimeReward* WorldTourReply::claimable() const {
  const auto found = std::ranges::find(lifetimeRewards, true, &LifetimeReward::isClaimable);
  return found == lifetimeRewards.end() ? nullptr : &*found;
}

bool WorldTourReply::isLive(const TourMatch& match) const {
  return match.id != 0 && std::ranges::count(liveMatches, match.id, &Zarvo::LiveMatch::id) > 0;
}

void read(const Json& json, WorldTourReply& reply) {
  reply.liveMatches = Zarvo::liveMatchesIn(json);
  reply.isRefused = !CheckIfJTokenExists(json, "data");
  if (reply.isRefused || !json["data"].is_object()) return;
  const Members member(json["data"]);
  LeagueStatus league = LeagueStatus::ENTERED;
  member("tickets", reply.tickets);
  member("tickets_max", reply.ticketsMax);
  member("next_ticket_in", reply.nextTicketIn);
  member("wt_amount", reply.matchesToLeague);
  if (member("league_status", league)) reply.isInLeague = league == LeagueStatus::ENTERED;
  member("points_total", reply.pointsTotal);
  member("points_season", reply.pointsSeason);
  member("lifetime_rewards", reply.lifetimeRewards);
  member("season_rewards", reply.seasonRewards);
  member.filled("campaign", reply.campaign);
  member.filled("tour", reply.tour);
}
