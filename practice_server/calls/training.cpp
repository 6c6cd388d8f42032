// The squad's training: one a match day, and the camps.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Squads.h"

namespace {

// Balls for defence, midfield and attack, and the price in credits of each camp.
constexpr std::array<std::array<int, 3>, 3> campValues{{{1, 1, 1}, {2, 2, 2}, {3, 3, 3}}};
constexpr std::array campCosts{0, 0, 40, 100};  // camp 0 is the daily training

/// Now and then a camp costs less, or does more.
struct CampOffer {
  int priceOff = 0, boost = 0;  // per cent, of camps 2 and 3
};
CampOffer offerIn(const World& world) {
  const int day = world.day() % 4;
  return {.priceOff = day == 1 ? 30 : 0, .boost = day == 3 ? 30 : 0};
}

qint64 costOf(const World& world, std::size_t camp) { return campCosts[camp] * (100 - offerIn(world).priceOff) / 100; }

qint64 secondsToTraining(const World& world, const User& user) {
  return user.training.next > world.round() ? world.startOf(user.training.next) - world.now() : 0;
}

bool isCampOpen(const World& world, const User& user) { return user.training.nextCamp <= world.round(); }

Json getNextTraining(World& world, User& user, const Request&) {
  return {{"seconds", secondsToTraining(world, user)}, {"skip_cost", Rules::skipCost}};
}

Json getCampCost(World& world, User& user, const Request&) {
  const bool isOpen = isCampOpen(world, user);
  Json reply{{"cost",
              {{"camp_open", {false, isOpen, isOpen, isOpen}},
               {"camp_cost", campCosts},
               {"next_season", isOpen ? 0 : world.startOf(user.training.nextCamp) - world.now()}}},
             {"training_values", campValues}};
  if (!user.training.wonCamps.empty()) reply["bonus_pack"] = user.training.wonCamps.front();
  if (const Json offer = campOffer(world, user); !offer.is_null()) reply["offer"] = offer;
  return reply;
}

/// What the players' cards say together.
qint64 valueOf(const World& world, const Club& club) {
  qint64 sum = 0;
  for (const Player& player : club.squad) sum += salePriceOf(world, player);
  return sum;
}

/// Everybody gets better in some of the skills that matter to him; the young and the rare learn more, and all do with a
/// good assistant manager. The effort is what others learn; nobody learns less than he was promised.
Json train(World& world, Club& club, double effort, int promised) {
  Json all = Json::object();
  for (Player& player : club.squad) {
    const SkillSum before = skillSumOf(player);
    std::array<int, 10> gains{};
    const int boost = club.boost(AssistantManager) + 5 * rarityOf(player);
    const double worth = effort * (ageOf(world, player) < 24 ? 2 : 1) * (100 + boost) / 100 *
                         Rules::learning(Rules::leadOver(club.league, before.best()));
    const bool canLearn = before.best() < Rules::highestQuality;
    const int lessons = canLearn * (int(worth) + world.dice().happens(worth - int(worth)));
    const std::array skills = trainedSkillsOf(player);
    for (int i = 0; i < lessons; ++i) ++gains[std::size_t(world.dice().oneOf(skills))];
    for (int i = lessons; canLearn && i < promised; ++i) ++gains[std::size_t(skills[std::size_t(i) % skills.size()])];
    Json& gained = all[std::to_string(player.id)] = Json::object();
    for (std::size_t i = 0; i < gains.size(); ++i) {
      player.skills[i] += gains[i];
      gained[std::to_string(i)] = gains[i];
    }
    const SkillSum after = skillSumOf(player);
    gained["skill_sum_increases"] = player.isKeeper() ? Json{{"g", after.goal - before.goal}}
                                                      : Json{{"a", after.attack - before.attack},
                                                             {"m", after.midfield - before.midfield},
                                                             {"d", after.defence - before.defence}};
  }
  return all;
}

/// A camp that was won is open at any time, once.
void useWonCamp(User& user, std::size_t camp, qint64 id) {
  const auto isMeant = [&](const User::WonCamp& won) { return won.id == id && won.camp == camp; };
  if (std::erase_if(user.training.wonCamps, isMeant) == 0) throw Error{"already_claimed"};
}

Json useCamp(World& world, User& user, const Request& request) {
  const std::size_t camp = request["camp_id"].toUInt();
  if (camp >= campCosts.size()) throw Error{"invalid_request"};
  Club& club = world.clubOf(user);
  if (camp == 0) {
    const bool isSkipping = request["skip"] == "1";
    if (secondsToTraining(world, user) > 0) throw Error{"training_not_ready"};
    if (isSkipping) charge(user, Rules::skipCost);
    user.training.next = world.round() + Rules::roundsInDay;
  } else if (const QString won = request["bonus_pack_id"]; !won.isEmpty()) {
    useWonCamp(user, camp, won.toLongLong());
  } else {
    if (!isCampOpen(world, user)) throw Error{"camp_closed"};
    expectSameOffer(world, request);
    charge(user, costOf(world, camp));
    user.training.nextCamp = world.round() + Rules::roundsInDay * Rules::daysBetweenCamps;
  }
  ++club.deeds[camp == 0 ? "hard_work" : "boot_camp"];
  const qint64 before = valueOf(world, club);
  const int score = std::clamp(request["minigame"].toInt(), 100, 120);  // of the dribbling game
  const int boost = camp > 1 ? offerIn(world).boost : 0;
  // Each ball that the page shows is a lesson for everybody, however far he has left his league behind.
  const int balls = camp == 0 ? 0 : campValues[camp - 1].front() + (boost > 0);
  user.training.gains = train(world, club, double(1 + camp) * score / 100 * (100 + boost) / 100, balls);
  return {{"players", playerCards(world, club)},
          {"gains", user.training.gains},
          {"club_value", {{"before", before}, {"after", valueOf(world, club)}}}};
}

/// The players' sums are told without the gains: the client puts them on top.
Json getGains(World& world, User& user, const Request&) {
  const Json& gains = user.training.gains;
  Json players = playerCards(world, world.clubOf(user));
  for (Json& player : players) {
    const auto gained = gains.find(std::to_string(player["id"].get<qint64>()));
    if (gained == gains.end()) continue;
    for (const auto& [quality, gain] : (*gained)["skill_sum_increases"].items()) {
      player["skill_sum"][quality] = player["skill_sum"][quality].get<int>() - gain.get<int>();
    }
  }
  return {{"players", players}, {"gains", gains}};
}

}  // namespace

Json campOffer(const World& world, const User& user) {
  const CampOffer offer = offerIn(world);
  if (offer.priceOff == 0 && offer.boost == 0) return {};
  // A won camp comes first: until it is used, the page shows no other.
  if (!isCampOpen(world, user) || !user.training.wonCamps.empty()) return {};
  Json card{{"expires_in", world.endOfDay() - world.now()}};
  if (offer.priceOff > 0) {
    card.update({{"type", "training_camp_price"}, {"price_off", {{"2", offer.priceOff}, {"3", offer.priceOff}}}});
  } else {
    card.update({{"type", "training_camp_ti"},
                 {"ti", {{"2", offer.boost}, {"3", offer.boost}}},
                 {"bonus_values", {{0, 0, 0}, {1, 1, 1}, {1, 1, 1}}}});
  }
  return card;
}

bool mayTrain(const World& world, const User& user) { return secondsToTraining(world, user) == 0; }

bool mayGoToCamp(const World& world, const User& user) {
  return isCampOpen(world, user) || !user.training.wonCamps.empty();
}

Endpoints trainingEndpoints() {
  return {{"training/get-next-training", getNextTraining},
          {"training/get-camp-cost", getCampCost},
          {"training/use-training-camp", useCamp},
          {"training/get-player-gains", getGains}};
}
