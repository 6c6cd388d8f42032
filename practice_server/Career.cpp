/*
 * Acts out managers with different habits in one shared world and gathers what would spoil the
 * game for each. In every round all careers act and check their money before the world moves on.
 * What they do goes through requests, while the checks read the world directly. faults_, couldBuy_
 * and visits_ fill up over a season until closeSeason judges and clears them; isChampion_ and
 * lastSafe_ outlive it, because they are compared across seasons.
 */
#include "practice_server/Career.h"

#include "practice_server/world/Inbox.h"
#include "practice_server/world/Market.h"
#include "practice_server/world/Season.h"
#include "practice_server/world/Squads.h"

namespace {

int qualityOf(const Player& player) { return skillSumOf(player).best(); }

/// How good he may become.
int promiseOf(const World& world, const Player& player) {
  // With quality 60, age 20 and talent 3 this is 60 + 8 + 6 = 74. From 24 on, age adds nothing.
  return qualityOf(player) + 2 * std::max(0, 24 - ageOf(world, player)) + 2 * talentOf(player);
}

/// What a club has earned by itself: neither with players nor from the bank.
qint64 incomeOf(const Books::Page& page) { return page[Stadium] + page[Sponsor] + page[TvMoney] + page[PrizeMoney]; }

bool isWarning(const Json& message) {
  const int news = message.value("message_type", 0);
  return news == int(Inbox::News::CashRunsOut) || news == int(Inbox::News::WagesTooHigh);
}

QString text(qint64 number) { return QString::number(number); }

}  // namespace

// The habit is the index, so the order must be that of the enum. The names also serve as tokens,
// so two habits with the same name would play the same user.
const char* Career::nameOf(Habit habit) {
  return std::array{"trains daily", "also trades and builds", "signs two players and stays away",
                    "comes by once a week"}[habit];
}

// Members are built in the order of their declaration, so world_ and feed_ exist before router_
// takes them. The feed and the router live on the heap and keep their addresses when a vector
// moves its careers.
Career::Career(World& world, Habit habit) : world_(&world), habit_(habit), token_(nameOf(habit)) {
  ask("public/connect");
  ask("tutorial/start-tutorial-retention");  // from then on there are gifts
}

// A refusal becomes null and doesn't throw, so habits can try things without asking first whether
// they are possible.
Json Career::ask(const QString& path, QMap<QString, QString> fields) {
  fields["token"] = token_;
  const Json reply = Json::parse(router_->answer({"POST", "/api/v1/" + path, fields, {}}).body.toStdString());
  return reply.contains("error") ? Json() : reply.at("data");
}

std::vector<Career::Season> Career::playSeason(World& world, std::vector<Career>& careers) {
  do {
    for (Career& career : careers) career.live();
    world.skip(world.roundLength());
  } while (world.roundOfSeason() > 0);
  // Only after the turn are the history and the page of the last season complete, and closeSeason
  // reads both.
  std::vector<Season> seasons;
  for (Career& career : careers) seasons.push_back(career.closeSeason());
  return seasons;
}

bool Career::isThere() {
  constexpr int daysInWeek = 7;
  constexpr int seasonsAway = 3, deals = 2;
  // That is in seasons 1, 4, 7 and so on, and then only for the first two visits.
  if (habit_ == StaysAway) return world_->seasonNumber() % seasonsAway == 1 && visits_ < deals;
  return habit_ != ComesWeekly || world_->day() % daysInWeek == 0;
}

// He acts on the first round of a day at most, but his money and his rivals are looked at in each
// round, after he has acted.
void Career::live() {
  const bool isNewDay = world_->round() % Rules::roundsInDay == 0;
  if (isNewDay && isThere()) lookIn();
  checkMoney();
  compareWithRivals();
}

void Career::lookIn() {
  // Counted before anything else, since isThere limits the visits by it and closeSeason asks
  // whether he came at all.
  ++visits_;
  const char* deal = habit_ == ComesWeekly ? "2" : "1";  // the longest one, or that in the middle
  ask("club/claim-season-evaluation");
  ask("club/sign-sponsor", {{"sponsor_type", deal}});
  ask("training/use-training-camp", {{"camp_id", "0"}, {"minigame", "110"}});
  if (habit_ == TrainsDaily) return;
  if (habit_ != ComesWeekly) collect();
  trade();
  if (habit_ == TradesAndBuilds) build();
}

/// Takes all that is free.
void Career::collect() {
  ask("club/buy-cash");
  ask("player/pull-youth2", {{"youth_type", "0"}});
  for (const char* gift : {"DAY_1", "DAY_2", "DAY_3", "DAY_4", "DAY_11", "TRANSFER_2"}) {
    // Asked for on every visit without a look at whether the gift is due, because a refusal does
    // no harm here.
    ask("tutorial/claim-gift2", {{"type", gift}});
  }
  const Json home = ask("club/get-manager-hub");
  for (const Json& quest : home["quests"]) {
    if (quest["claimable"] == true) ask("club/claim-quest", {{"quest_id", text(quest["id"])}});
  }
}

/// Whether the financial director has written since he was last here.
bool Career::isToldToSave() {
  bool isTold = false;
  // A copy, so that a request which changes the messages can't disturb the loop. Reading a warning
  // also keeps it from counting again on the next visit.
  for (const Json& message : std::vector(club().messages)) {
    if (!isWarning(message) || message["is_read"] == true) continue;
    ask("user/read-message", {{"message_id", text(message["id"])}});
    isTold = true;
  }
  return isTold;
}

/// Buys a better player for the weakest place. A large squad parts with the player that it needs least.
void Career::trade() {
  const bool isSaving = isToldToSave();
  // buy looks for the weakest man on the pitch, so places must be given out first, and once more
  // afterwards because the squad may have changed.
  chooseLineup(*world_, club());
  if (!isSaving) buy();
  chooseLineup(*world_, club());
  // Pairs compare their first part first: players without a place go before all others, and among
  // them the one who promises least.
  const auto use = [&](const Player& one) { return std::pair(one.position != noPlace, promiseOf(*world_, one)); };
  // If squadSize were 20, a squad of 24 would sell two and stop at 22. A manager who saves goes
  // down further.
  while (int(club().squad.size()) > (isSaving ? Rules::smallestSquad : Rules::squadSize) + 2) {
    const qint64 least = std::ranges::min_element(club().squad, {}, use)->id;
    // After a refusal the same player would be chosen again and again, so the loop must end.
    if (ask("player/sell-player", {{"player_id", text(least)}}).is_null()) break;
  }
}

void Career::buy() {
  // False sorts before true, so the minimum is a man on the pitch as long as there is one.
  const auto order = [](const Player& one) { return std::pair(!isOnPitch(one.position), qualityOf(one)); };
  const Player& weakest = *std::ranges::min_element(club().squad, {}, order);
  const int highest = ask("transfer/get-transfer")["max_potential"];
  const qint64 budget = club().cash * 3 / 4, wages = Rules::wageLimit(club().league) - wagesOf(club());
  constexpr int worthwhile = 2, oldest = 30;
  // The comparison below is strict: if the weakest has 50, a newcomer needs at least 53. Each find
  // raises the bar, so the last one is the best, and of equals the first stays.
  int best = qualityOf(weakest) + worthwhile;
  qint64 wanted = 0;
  for (const Club& seller : world_->clubs()) {
    for (const Player& player : seller.squad) {
      const int quality = qualityOf(player);
      const bool isUseful = player.place[0] == weakest.place[0] && ageOf(*world_, player) <= oldest;
      if (&seller == &club() || !isUseful || quality <= best || quality >= highest) continue;
      if (!Market::isForSale(*world_, seller, player) || wageOf(club(), player) > wages) continue;
      if (Market::askingPrice(*world_, player, club()) > budget) continue;
      best = quality;
      wanted = player.id;
    }
  }
  if (wanted != 0) ask("player/buy-player", {{"player_id", text(wanted)}});
}

/// The cheapest part of the stadium, the staff, and hours with the coach for the young.
void Career::build() {
  // First the most he will spend, then the lowest cost found. With 400'000 in cash the limit is
  // 100'000, and after a facility for 80'000 the next may cost no more than that.
  qint64 price = club().cash / 4;
  QString cheapest;
  const Json stadium = ask("club/get-stadium-3")["stadium"];
  for (const auto& [name, facility] : stadium["facilities"].items()) {
    if (facility["can_upgrade"] != true || facility["upgrade_cost"] > price) continue;
    cheapest = QString::fromStdString(name);
    price = facility["upgrade_cost"];
  }
  if (!cheapest.isEmpty()) ask("club/upgrade-facility", {{"facility_name", cheapest}});
  for (const StaffRole role : {AssistantManager, FinancialDirector}) {
    ask("club/add-booster", {{"personnel_type", text(role)}});
  }
  constexpr int oldest = 23;
  // Again a copy, as the requests may change the squad while the loop runs.
  for (const Player& player : std::vector(club().squad)) {
    if (ageOf(*world_, player) <= oldest) ask("training/extra-train-player", {{"player_id", text(player.id)}});
  }
}

void Career::checkMoney() {
  constexpr int week = 7 * Rules::roundsInDay;
  // Wages and maintenance are those of one round, so they are multiplied by the rounds of a week.
  const bool isSafe = club().cash > week * (wagesOf(club()) + Rules::maintenance(club().league));
  if (isSafe) lastSafe_ = world_->now();  // the next debt needs a warning of its own
  const auto isNew = [&](const Json& message) { return isWarning(message) && message["time"] > lastSafe_; };
  if (club().cash < 0 && std::ranges::none_of(club().messages, isNew))
    faults_.insert("is in debt, and nobody has warned him");
  // Once he could buy, the search through all clubs is skipped for the rest of the season.
  couldBuy_ = couldBuy_ || canBuyPlayerOfLeague();
}

bool Career::canBuyPlayerOfLeague() {
  constexpr int close = 2;
  const qint64 wages = Rules::wageLimit(club().league) - wagesOf(club());
  for (const Club& seller : world_->clubs()) {
    for (const Player& player : seller.squad) {
      // If the league's strength is 60, players from 58 to 62 count. Unlike buy, this allows all
      // his cash and any place, since it only asks whether a purchase was possible.
      const bool isOfLeague = std::abs(qualityOf(player) - Rules::strengthOf(club().league)) <= close;
      if (&seller == &club() || !isOfLeague || !Market::isForSale(*world_, seller, player)) continue;
      if (wageOf(club(), player) <= wages && Market::askingPrice(*world_, player, club()) <= club().cash) return true;
    }
  }
  return false;
}

void Career::compareWithRivals() {
  int sum = 0, count = 0;
  for (const Club& one : world_->clubs()) {
    if (one.league != club().league || one.isManaged) continue;
    sum += lineStrengths(one).all();
    ++count;
  }
  // Each round overwrites both values, so the season ends with those of its last round. The
  // divisor is at least 1 in case no other unmanaged club is in the league.
  season_.rivals = sum / std::max(1, count);
  season_.strength = lineStrengths(teamOf(*world_, club())).all();
}

Career::Season Career::closeSeason() {
  season_.result = club().history.back();
  season_.cash = club().cash;
  season_.wages = wagesOf(club());
  const Books::Page& books = club().books.lastSeason;
  const bool hasBought = books[TransferOut] < 0;
  const bool wasThere = visits_ > 0;
  // checkMoney runs after his purchases, when the cash may be gone. A season with a purchase,
  // which is negative in the books, therefore clears him too.
  if (wasThere && !couldBuy_ && !hasBought) faults_.insert("couldn't afford any player of his league");
  if (season_.result["won"] == season_.result["matches"]) faults_.insert("has won every match");
  const auto isTreasure = [&](const Player& player) { return salePriceOf(*world_, player) > incomeOf(books); };
  // Returns the title of the season before while storing the new one, so the fault needs two
  // titles in a row.
  const bool wasChampion = std::exchange(isChampion_, season_.result["rank"] == 1);
  if (habit_ == StaysAway && wasChampion && isChampion_) faults_.insert("has won two titles without being there");
  const bool sells = habit_ != StaysAway;
  if (sells && std::ranges::any_of(club().squad, isTreasure)) faults_.insert("gets more for a player than in a season");
  if (Rules::isSwimmingInMoney(club().league, club().cash)) faults_.insert("swims in money");
  season_.faults.assign(faults_.begin(), faults_.end());
  couldBuy_ = false;
  visits_ = 0;
  faults_.clear();
  // Hands the season over and leaves an empty one for the next.
  return std::exchange(season_, {});
}
