// The club's house: stadium, sponsors, and the books.

#include <QRegularExpression>

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Budget.h"
#include "practice_server/world/Stadium.h"

namespace {

// Answers for the club's money and its ground: the books by season and day, the sponsor's
// contract, and the stadium with its look and upgrades. page turns the sign of maintenance, wages
// and money for players coming in, so the client gets them the other way round from the books. A
// sponsor is first offered by getSponsors and then signed by signSponsor; both reckon with
// cashPerDay, so the offer and the contract agree.
Json page(const Books::Page& sums) {
  return {{"stadium", sums[Stadium]},
          {"sponsor", sums[Sponsor]},
          {"tv_money", sums[TvMoney]},
          {"prize_money", sums[PrizeMoney]},
          {"maintenance", -sums[Maintenance]},
          {"wages", -sums[Wages]},
          {"cash_injections", sums[CashInjections]},
          {"transfer", {{"out", sums[TransferIn]}, {"in", -sums[TransferOut]}}}};  // players out bring money in
}

Json getFinances(World& world, User& user, const Request&) {
  const Books& books = world.clubOf(user).books;
  return {{"finances",
           {{"season", page(books.season)},
            {"last_season", page(books.lastSeason)},
            {"today", page(books.today)},
            {"yesterday", page(books.yesterday)}}}};
}

struct Deal {
  int days, perCent, credits;
};
// The longer the deal, the less cash a day and the more credits. The client names a deal by its
// index here.
constexpr std::array deals{Deal{2, 110, 0}, Deal{5, 100, 2}, Deal{10, 90, 5}};

/// A round sum, of which every per cent that the negotiation adds can be paid in whole coins.
qint64 cashPerDay(const World& world, const Club& club, const Deal& deal) {
  // Makes the daily sum a multiple of 100 and of the rounds in a day, rounded down. With k such
  // steps and a result of 113, the club gets exactly 113 * k each round, and neither division in
  // signSponsor loses a coin.
  constexpr qint64 step = 100 * Rules::roundsInDay;
  const qint64 usual = Rules::sponsorMoney(club.league) * Rules::roundsInDay * deal.perCent / 100;
  return Rules::boosted(usual, {Stadiums::boost(world, club, "sponsor_revenue"), club.boost(President),
                                club.boost(Rules::SponsorDeals)}) /
         step * step;
}

Json getSponsors(World& world, User& user, const Request& request) {
  const Club& club = clubFrom(world, user, request);
  Json sponsors{{"sponsor_id", club.id() % 8}};
  const Club::Contract& contract = club.sponsor;
  // While a contract runs, the answer holds its terms and no offers. In the round that until names
  // it is over.
  if (contract.until > world.round()) {
    sponsors["sponsor_expiry"] = secondsWithSponsor(world, club);
    sponsors["sponsor_income"] = {{"total_cash", contract.rounds * contract.perRound},
                                  {"cash_per_day", contract.perRound * Rules::roundsInDay},
                                  {"credits", contract.credits}};
    return {{"sponsors", sponsors}};
  }
  for (const Deal& deal : deals) {
    const qint64 perDay = cashPerDay(world, club, deal);
    Json row{{"days", deal.days}, {"total_cash", deal.days * perDay}, {"cash_per_day", perDay}, {"bonus_percent", 0}};
    if (deal.credits > 0) row["credits"] = deal.credits;
    sponsors["deal_info"].push_back(row);
  }
  return {{"sponsors", sponsors}};
}

Json signSponsor(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  const std::size_t type = request["sponsor_type"].toUInt();
  if (club.sponsor.until > world.round()) throw Error{"sponsor_already_signed"};
  if (type >= deals.size()) throw Error{"invalid_request"};
  // Charged only after the checks above, so a call that they refuse costs nothing.
  if (request["skip"] == "1") charge(user, Rules::skipCost);
  const Deal& deal = deals[type];
  // A missing result is read as 0 and counts as 100, so the negotiation can only add to the offer,
  // by a fifth at most.
  const int result = std::clamp(request["minigame_result"].toInt(), 100, 120);
  const int rounds = deal.days * Rules::roundsInDay;
  const qint64 perDay = cashPerDay(world, club, deal) * result / 100;
  // The contract keeps its sum for each round, so boosts that change later leave it alone.
  club.sponsor = {world.round() + rounds, perDay / Rules::roundsInDay, rounds, deal.credits};
  // The credits are paid at once, the cash round by round.
  user.credits += deal.credits;
  ++club.deeds["negotiator"];
  Json signedDeal = getSponsors(world, user, {});
  signedDeal["success"] = true;
  return signedDeal;
}

Json getStadium(World& world, User& user, const Request&) {
  return {{"stadium", Stadiums::card(world, world.clubOf(user))}};
}

Json setAppearance(World& world, User& user, const Request& request) {
  Json& look = world.clubOf(user).stadium["appearance"];
  const Json& kit = world.clubOf(user).card["kit"];
  // At the first change the colours are taken from the kit, so that a call which sets only the
  // environment still leaves a full pair.
  if (look.is_null()) {
    look["colors"] = {{"color1", "#" + kit["two_colors_1"].get<std::string>()},
                      {"color2", "#" + kit["two_colors_2"].get<std::string>()}};
  }
  for (const char* choice : {"environment", "grade"}) {
    // Out of range is moved to the nearest choice: 7 becomes 3, and text that isn't a number
    // becomes 1. An absent field leaves the old choice.
    if (!request[choice].isEmpty()) look[choice] = std::clamp(request[choice].toInt(), 1, 3);
  }
  static const QRegularExpression colour("^#[0-9A-Fa-f]{6}$");
  for (const char* choice : {"color1", "color2"}) {
    // Anything but # and six hex digits is passed over, and the earlier colour stays.
    if (colour.match(request[choice]).hasMatch()) look["colors"][choice] = request[choice].toStdString();
  }
  return {{"success", true}};
}

Json upgradeFacility(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  const qint64 seconds = Stadiums::upgrade(world, club, request["facility_name"].toStdString());
  Budget::warn(world, club);
  ++club.deeds["entrepreneur"];
  return {{"upgrade_finished", seconds}, {"show_notification", true}};
}

Json skipUpgradeTime(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  // The price is asked before finish, while the upgrade that it is reckoned from is still under
  // way.
  charge(user, Stadiums::skipCost(world, club, request["facility_name"].toStdString()));
  Stadiums::finish(club);
  return {{"success", true}};
}

}  // namespace

Endpoints financeEndpoints() {
  return {{"club/get-finances", getFinances},         {"club/get-sponsors", getSponsors},
          {"club/sign-sponsor", signSponsor},         {"club/get-stadium-3", getStadium},
          {"club/getStadium2", getStadium},           {"club/set-stadium-appearance", setAppearance},
          {"club/upgrade-facility", upgradeFacility}, {"club/skip-facility-upgrade-time", skipUpgradeTime}};
}
