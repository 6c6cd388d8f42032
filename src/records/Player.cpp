/*
 * Reads a player from JSON and works out what follows from the numbers: his kind, whether he is a
 * youth, his best quality and the falling price of a listing. The public reader wraps fill(), so
 * an error ends the reading but leaves a player with the members read so far. Small readers take
 * the parts, such as name, status and transfer. Listings and offers are tied to the game's clock
 * while being read, since their seconds are counted from that moment.
 */
#include "records/Player.h"

#include "platform/motion/FrameLoop.h"
#include "records/ReadAsFarAsPossible.h"
#include "records/readName.h"

namespace Zarvo {

static void read(const Json& json, Player::SkillSum& sum) {
  const Members member(json);
  member("a", sum.attack);
  member("m", sum.midfield);
  member("d", sum.defense);
  member("g", sum.goalkeeper);
}

static void read(const Json& json, Player::Age& age) {
  const Members member(json);
  member("years", age.ageInYears);
  member("months", age.ageInMonths);
  member("days", age.ageInDays);
}

static void read(const Json& json, Player::Name& name) {
  const Members member(json);
  member("first_name_id", name.firstNameId);
  member("last_name_id", name.lastNameId);
  readName(member, "first_name", name.firstName);
  readName(member, "last_name", name.lastName);
  readName(member, "full_name", name.fullName);
  readName(member, "short_name", name.shortName);
}

static void read(const Json& json, Player::Status& status) {
  const Members member(json);
  member("injury", status.injury);
  status.isFit = false;  // a status has to say so
  member("is_fit", status.isFit);
  member("yellow", status.yellow);
  member("red", status.red);
  member("injury_end", status.injuryEnd);
}

static void read(const Json& json, Player::Stats& stats) {
  const Members member(json);
  member("season", stats.season);
  member("goals", stats.goals);
  member("assists", stats.assists);
  member("cards", stats.cards);
  member("mom", stats.mom);
  member("rating", stats.rating);
  member("avg_rating", stats.avg_rating);
  member("display_avg_rating", stats.display_avg_rating);
  member("matches", stats.matches);
  member("type", stats.type);
  member("division", stats.division);
  member("group", stats.group);
}

static void read(const Json& json, Player::Transfer& transfer) {
  const Members member(json);
  member("price", transfer.price);
  member("initial_price", transfer.initial_price);
  member("expiry", transfer.expiry);
  member("time_left", transfer.time_left);
  member("time_on_list", transfer.time_on_list);
  member("market_price", transfer.market_price);
  member("max_time_on_list", transfer.max_time_on_list);
  member("min_price", transfer.min_price);
  member("drop_per_second", transfer.drop_per_second);
  // LowerPrice counts from here, so the price has to be the one valid at this moment.
  transfer.pricedAt = gameClock().unixTime();
}

// Takes off what the price has lost since pricedAt and returns that amount, so repeated calls
// don't count the same seconds twice. At a price of 1000, a minimum of 500 and a drop of 2 per
// second, a call after 10 seconds returns 20 and leaves 980.
qint64 Player::Transfer::LowerPrice() {
  const qint64 now = gameClock().unixTime();
  const qint64 amount = ZarvoHelper::AmountPlayePriceHasBeenReduced(double(now - pricedAt), *this);
  // The moment stays as it was when nothing comes off, so the seconds keep adding up until the
  // next call.
  if (amount <= 0) return 0;
  pricedAt = now;
  price -= amount;
  return amount;
}

static void read(const Json& json, Player::CustomTraining::Regime& regime) {
  const Members member(json);
  member("focus_1", regime.focus1);
  member("focus_2", regime.focus2);
  member("focus_3", regime.focus3);
}

static void read(const Json& json, Player::CustomTraining& training) {
  const Members member(json);
  member("specialist_skill", training.specialistSkill);
  if (JsonUtilityFunctions::CheckIfJTokenExists(json, "regime"))
    training.regime = Player::CustomTraining::Regime{};  // as yet without focus
  member("regime", training.regime);
}

static void read(const Json& json, Player::FreeAgentInfo& offer) {
  const Members member(json);
  member("is_bought", offer.IsBought);
  member("price", offer.Price);
  member("currency", offer.Currency);
  member("type", offer.Type);
  qint64 expiresIn = 0;
  member("expires_in", expiresIn);
  // Turned from a duration into a point in time: 60 seconds read at 1000 give 1060. Zero or less
  // leaves expiresAt untouched.
  if (expiresIn > 0) offer.expiresAt = gameClock().unixTime() + expiresIn;
  member("is_new", offer.IsNew);
}

// A player who can't be read to the end keeps the members before the error, so the important ones come first.
static void fill(const Json& json, Player& player) {
  const Members member(json);
  member("id", player.id);
  member("club_id", player.clubID);
  member("field_position", player.fieldPosition);
  member("is_gk", player.isGoalkeeper);
  member("fp", player.favoritePosition);
  member("country", player.country);
  member("is_new", player.is_new);
  // Only a training type that is present decides this; any word but "homegrown" makes it false.
  if (QString training; member("training_type", training)) player.homegrown = training == "homegrown";
  // A short list is dropped and ends the reading here: the player keeps his id, club and position,
  // but gets nothing that follows, such as wage or name.
  if (member("skills", player.skills) && json["skills"].size() < player.skills.size()) {
    player.skills = {};
    JsonUtilityFunctions::fail(json["skills"], "ten skills");
  }
  member("transfer", player.transfer);
  // A missing "g" isn't raised, so only a 0 that the server sent becomes 1.
  if (member("skill_sum", player.skillSum) && JsonUtilityFunctions::CheckIfJTokenExists(json["skill_sum"], "g") &&
      player.skillSum.goalkeeper == 0) {
    player.skillSum.goalkeeper = 1;  // even the worst goalkeeper counts as one
  }
  member("development", player.developmentLevel);
  member("wage", player.wage);
  member("wage_season", player.wagePerSeason);
  member("age", player.age);
  member("free_agent", player.FreeAgent);
  member("contract_status", player.contractStatus);
  member("born", player.born_seconds);
  member("name", player.name);
  member("picture", player.picture);
  member("sell_price", player.sellPrice);
  member("shirt_number", player.shirtNumber);
  member("potential_current", player.potentialCurrent);
  member("potential_left", player.potentialLeft);
  member("potential_cap", player.potentialCap);
  member("potential", player.potential);
  member("routine", player.routine);
  member("status", player.status);
  member("rarity", player.rarity);
  member("type", player.type);
  member("type_int", player.type_int);
  player.type_int = std::clamp(player.type_int, Player::PlayerType::technical_goalkeeper,
                               Player::PlayerType::committed_forward);  // others have no name
  member("extra_training_cost", player.trainingCost);
  member("extra_training_cost_homegrown", player.trainingCostHomegrown);
  member("training_blocked", player.trainingBlocked);
  member("homegrown_ti", player.homegrown_ti);
  member("custom_training", player.customTraining);
  member("training_gains", player.trainingGains);
  member.filled("training_skillsum_increases", player.trainingGainQualities);
  member("training_arrows", player.trainingArrows);
  member("club", player.club);
  member("history", player.playerTransfer);
  member("player_goals", player.goals);
  member("player_assists", player.assists);
  member("player_productivity", player.productivity);
  member("player_cards", player.cards);
  member("player_mom", player.mom);
  member("player_rating", player.rating);
  member("display_league_avg_rating", player.showAvgRating);
  member("player_average_rating", player.averageRating);
  member("player_matches", player.matches);
  member("league_division", player.leagueDivision);
  member("league_group", player.leagueGroup);
  member("time", player.time);
  member("sold", player.sold);
  member("stats", player.stats);
  member("appearance", player.appearance);
}

void read(const Json& json, Player& player) {
  // The error stops here, so one bad player doesn't spoil a list, and readers of types built on
  // Player can go on with their own members.
  readAsFarAsPossible("Construct player error", [&] { fill(json, player); });
}

Player Player::PlayerFromToken(const Json& json) { return recordFrom<Player>(json); }
std::vector<Player> Player::PlayersFromToken(const Json& json) { return recordsFrom<Player>(json); }

Player::PlayerTypeSimplified Player::TypeSimplified() const {
  // Relies on the order of PlayerType: goalkeepers, defenders, midfielders up to the wingers, then
  // forwards. Each test only has to know the upper end of its group, as the lower groups have
  // already returned.
  if (type_int <= PlayerType::committed_goalkeeper) return PlayerTypeSimplified::goalkeeper;
  if (type_int <= PlayerType::committed_defender) return PlayerTypeSimplified::defender;
  return type_int <= PlayerType::committed_winger ? PlayerTypeSimplified::midfielder : PlayerTypeSimplified::attacker;
}

bool Player::IsYouth() const {
  // An approximate count of days: 17 years and 2 months give 6209.25 + 60.88 = 6270.13, so with 8
  // more days he is still a youth and with 9 he isn't.
  const float days = age.ageInYears * 365.25f + age.ageInMonths * 30.44f + age.ageInDays;
  return days >= 1 && days < 6279;  // 0: the age is unknown
}

int Player::GetBestQualityVal() const {
  const auto sums = skillSum.SkillSumArray();
  return *std::max_element(sums.begin(), sums.end());
}

int Player::FieldPosToInt() const {
  const auto sums = skillSum.SkillSumArray();
  // Counts from 1 in the order of SkillSumArray: if the third sum is the highest, the result is 3.
  // On a tie the earlier one wins.
  return 1 + int(std::max_element(sums.begin(), sums.end()) - sums.begin());
}

}  // namespace Zarvo

// The reduction counts only while the price stays above the minimum. From 1000 with a minimum of
// 900 and a drop of 5 per second, 10 seconds give 50, but 20 would reach 900 exactly and give 0.
qint64 ZarvoHelper::AmountPlayePriceHasBeenReduced(double elapsedSeconds, const Zarvo::Player::Transfer& listing) {
  const auto reduction = qint64(listing.drop_per_second * elapsedSeconds);
  return listing.price - reduction > listing.min_price ? reduction : 0;
}
