// The squad: players and their cards, selling, and personal training.

#include <ranges>

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Budget.h"
#include "practice_server/world/Market.h"
#include "practice_server/world/Squads.h"

namespace {

// Shows squads, trades players and trains them. Handlers that change something check everything
// first and throw an error code, so a refused request leaves squad and cash as they were. Training
// follows the round: it decides the discount and the number of skills trained, and addOffer
// announces the same values that extraTrainPlayer then uses. Each hour of training is counted in
// player.trainings, which hasCheapTraining reads.
Json getPlayers(World& world, User& user, const Request& request) {
  return {{"players", playerCards(world, clubFrom(world, user, request))}};
}

/// Every other round personal training costs a quarter less. Between them there is one in which it brings more.
int trainingDiscount(const World& world) { return world.round() % 2 == 0 ? 25 : 0; }
// The comparison adds 1 when it is true. Over four rounds this gives a discount in rounds 0 and 2,
// one more skill in round 1, and nothing special in round 3.
int skillsTrained(const World& world) { return Rules::trainedSkills + (world.round() % 4 == 1); }

// Adds the training offer of the current round, if there is one. Discounts fall on even rounds and
// the additional skill on odd ones, so the two cases never meet. In a round without an offer the
// reply stays as it was, without the field.
void addOffer(const World& world, Json& reply) {
  Json offer{{"expires_in", world.startOf(world.round() + 1) - world.now()}};
  if (const int discount = trainingDiscount(world); discount > 0) {
    offer.update({{"type", "training_price"}, {"price_off", discount}});
  } else if (const int skills = skillsTrained(world); skills > Rules::trainedSkills) {
    offer.update({{"type", "training_ti"}, {"ti", {{"before", Rules::trainedSkills}, {"after", skills}}}});
  } else {
    return;
  }
  reply["offer"] = offer;
}

Json getPlayer(World& world, User& user, const Request& request) {
  Json reply{{"player", playerCard(world, request["player_id"].toLongLong(), &world.clubOf(user))}};
  // The offer is about his own training, so players of other clubs are shown without it.
  if (reply["player"]["club_id"] != world.clubOf(user).id()) return reply;
  addOffer(world, reply);
  return reply;
}

Json getTrainingCosts(World& world, User& user, const Request&) {
  Json reply{{"players", playerCards(world, world.clubOf(user))}};
  addOffer(world, reply);
  return reply;
}

/// The least useful players.
Json getWorstPlayers(World& world, User& user, const Request& request) {
  const Club& club = world.clubOf(user);
  std::vector<const Player*> worst;
  for (const Player& player : club.squad) worst.push_back(&player);
  // The sort is stable, so players of equal quality stay in the order of the squad and repeated
  // calls give the same answer.
  std::ranges::stable_sort(worst, {}, [](const Player* player) { return skillSumOf(*player).best(); });
  // A missing or negative amount becomes 0 and gives an empty list; one above the size of the
  // squad gives the whole squad.
  worst.resize(std::min(worst.size(), std::size_t(std::max(0, request["amount"].toInt()))));
  Json players = Json::array();
  for (const Player* player : worst) players.push_back(playerCard(world, club, *player));
  return {{"players", players}};
}

Json sellPlayer(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  const Player& player = playerOf(club, request);
  if (isLastKeeper(club, player)) throw Error{"squad_gk_too_small"};
  // Asked before the sale, so a squad of exactly the smallest size can't lose anybody, while one
  // player more allows one sale.
  if (int(club.squad.size()) <= Rules::smallestSquad) throw Error{"squad_too_small"};
  // The sale itself happens inside this condition. It has to stand last, since a player of the
  // greatest talent must be refused before Market::sell is called.
  if (talentOf(player) == Rules::greatestTalent || !Market::sell(world, club, player.id))
    throw Error{"cant_sell_player"};
  return {{"success", true}};
}

Json buyPlayer(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  const qint64 id = request["player_id"].toLongLong();
  Club* seller = Market::sellerOf(world, id);
  if (!seller || seller == &club) throw Error{"player_not_for_sale"};
  expectSameOffer(world, request, 1);  // his club may have put him on the list anew
  const Player& player = *std::ranges::find(seller->squad, id, &Player::id);
  const qint64 price = Market::askingPrice(world, player, club), wage = wageOf(club, player);
  // Counts how many players would have to go first. With a limit of 30, a squad of 30 gives 1 and
  // a squad of 29 gives 0, which is allowed.
  const int excess = int(club.squad.size()) + 1 - Rules::largestSquad;
  if (excess > 0) throw Error{"squad_is_full", {{"count", excess}}};
  if (club.cash < price) throw Error{"not_enough_cash"};
  // The wage was worked out for this club, and it is added to the present bill before the limit is
  // compared.
  if (wagesOf(club) + wage > Rules::wageLimit(club.league)) throw Error{"wage_bill_too_high"};
  Market::transfer(world, *seller, id, club, price);
  Budget::warn(world, club);
  // After the transfer the newcomer is taken from the end of the own squad. The reference from
  // above pointed into the seller's squad and must not be used any more.
  return {{"player", playerCard(world, club, club.squad.back())}, {"count", club.squad.size()}};
}

/// One hour with the coach: the skills that matter to the player get better. Players from the academy may take two.
Json extraTrainPlayer(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  Player& player = playerOf(club, request);
  // Kept as a copy from before the training, because the increases in the answer are the
  // difference to it.
  const SkillSum before = skillSumOf(player);
  if (hasTrainedEnough(player) || before.best() >= Rules::highestQuality) {
    throw Error{"extra_training_limit_reached"};
  }
  const bool isHomegrown = request["training_type"] == "2";
  if (isHomegrown && player.more.value("training_type", "") != "homegrown") throw Error{"invalid_request"};
  expectSameOffer(world, request, 1);
  expectSamePrice(world, user, request, "training " + std::to_string(player.id));
  const int hours = isHomegrown ? 2 : 1;
  // Charged after all checks and before the first change to the player. The discount applies to
  // the ordinary hour only: a cost of 40 becomes 40 * 75 / 100 = 30, while the homegrown price
  // stays whole.
  charge(user, isHomegrown ? homegrownCostOf(world, club, player)
                           : trainingCostOf(world, club, player) * (100 - trainingDiscount(world)) / 100);
  ++player.trainings;
  ++club.deeds["extra_hours"];

  Json gains = Json::array();
  // One zero for every skill, so that the places in gains match those in player.skills.
  for (int i = 0; i < int(player.skills.size()); ++i) gains.push_back(0);
  const auto learn = [&](int skill, int points) {
    gains[std::size_t(skill)] = gains[std::size_t(skill)].get<int>() + points;
    player.skills[std::size_t(skill)] += points;
  };
  // Taken once before anything is learnt, so the choice of skills can't shift while points are
  // added.
  const std::array skills = trainedSkillsOf(player);
  // The round with one more skill helps the ordinary hour only. Homegrown training keeps the usual
  // number but gives two points for each skill.
  const int trained = isHomegrown ? Rules::trainedSkills : skillsTrained(world);
  for (const int skill : skills | std::views::take(trained)) learn(skill, hours);
  const int boost = hours * Rules::trainedSkills * club.boost(AssistantManager);  // per cent of a point
  // The assistant's help is a chance of one more point for the last skill in the list. With 3
  // trained skills, a boost of 5 and one hour, that is 15 per cent, and with two hours 30.
  if (world.dice().happens(boost / 100.0)) learn(skills.back(), 1);
  const SkillSum after = skillSumOf(player);
  Json card = playerCard(world, club, player);
  card["training_gains"] = gains;
  card["training_skillsum_increases"] = {{"a", after.attack - before.attack},
                                         {"m", after.midfield - before.midfield},
                                         {"d", after.defence - before.defence},
                                         {"g", after.goal - before.goal}};
  return {{"success", true}, {"player", card}};
}

Json getWages(World& world, User& user, const Request& request) {
  const Club& club = clubFrom(world, user, request);
  // What the board pays is the whole bill less what the club pays itself. Both are per round, and
  // the answer is given per day.
  const qint64 paidByBoard = wagesOf(club) - wagesToPay(club);
  return {{"players", playerCards(world, club)}, {"paid_by_board", paidByBoard * Rules::roundsInDay}};
}

Json setCustomTraining(World& world, User& user, const Request& request) {
  const QStringList regime = request["regime"].split(',');
  Player& player = playerOf(world.clubOf(user), request);
  // A regime that is too short is filled with zeros, since value gives an empty text past the end:
  // "3,1" becomes 3, 1 and 0. Resetting the boosters of the staff erases this entry again.
  player.more["custom_training"] = {{"specialist_skill", request["specialist_skill"].toInt()},
                                    {"regime",
                                     {{"focus_1", regime.value(0).toInt()},
                                      {"focus_2", regime.value(1).toInt()},
                                      {"focus_3", regime.value(2).toInt()}}}};
  return {{"success", true}};
}

}  // namespace

// True only in a round with a discount and while nobody in the squad has a counted training, so a
// single trained player ends it.
bool hasCheapTraining(const World& world, const Club& club) {
  return trainingDiscount(world) > 0 &&
         std::ranges::all_of(club.squad, [](const Player& player) { return player.trainings == 0; });
}

Endpoints squadEndpoints() {
  return {{"player/get-players", getPlayers},
          {"player/get-player", getPlayer},
          {"player/sell-player", sellPlayer},
          {"player/buy-player", buyPlayer},
          {"club/get-worst-players", getWorstPlayers},
          {"club/get-wages", getWages},
          {"training/extra-train-player", extraTrainPlayer},
          {"training/get-extra-training-squad-cost", getTrainingCosts},
          {"training/set-player-custom-training", setCustomTraining}};
}
