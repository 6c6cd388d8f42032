// The world tour, from country to country.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Budget.h"
#include "practice_server/world/Kits.h"
#include "practice_server/world/Names.h"
#include "practice_server/world/TourPrizes.h"

namespace {

// Leads a club through tours of up to five matches, one country after another, and sells the
// tickets they cost. getWorldTour begins the first tour on request and reports the state,
// createTourMatch arranges the next leg for a ticket, and endTour adds the bonus and moves on when
// each leg has a result. The handlers share the club's Tour, whose leg results are read here but
// set elsewhere. Lifetime prizes are claimed one at a time against a mark of points in the same
// Tour.
constexpr int matchesInTour = 5, bonusPoints = 5;
constexpr int ticketCredits = 10, packCredits = 200, ticketsForCredits = 10, ticketsForCash = 3;  // a day
constexpr qint64 ticketCash = 100'000;

/// A country's best clubs, the easiest first.
void beginTour(World& world, Club& club, int number) {
  const std::string country = Names::countries[std::size_t(number) % Names::countries.size()];
  club.tour.country = country;
  // Stored one higher than the index just used, so the next call with tour.number takes the
  // following country; the remainder above leads from the last back to the first.
  club.tour.number = number + 1;
  club.tour.matches.clear();
  for (const Club& rival : world.clubs()) {
    if (int(club.tour.matches.size()) == matchesInTour) return;
    if (&rival != &club && rival.card["country"] == country) {
      // The leg keeps the rival's id only. Its match is arranged later, when the manager asks for
      // it, so unplayed legs cost no tickets.
      club.tour.matches.push_back({.rival = rival.id()});
    }
  }
}

Json tourCard(World& world, const Club& club) {
  const Tour& tour = club.tour;
  // tour.next() is used as an index of the leg to play, and the size means that none is left.
  const bool isComplete = tour.next() == tour.matches.size();
  Json card{{"number", tour.number}, {"country", tour.country}, {"is_complete", isComplete}};
  if (isComplete) card["bonus_points"] = bonusPoints;
  for (const Tour::Leg& leg : tour.matches) {
    const Club& rival = *world.findClub(leg.rival);
    Json row{{"match_id", leg.match}, {"club", rivalCard(world, rival)}};
    row["club"]["kit"] = kitsIn(club, rival).guest;
    if (!leg.result.empty()) {
      row["result"] = leg.result;
      // Ranges and not exact values: 3 points or more are a win, anything between 0 and 3 a draw.
      row["result_text"] = leg.points >= 3 ? "win" : leg.points > 0 ? "draw" : "loss";
      row["points"] = leg.points;
    }
    card["matches"].push_back(row);
  }
  return card;
}

/// Four steps of the way, from the first that is still to come.
Json stepsOf(const Tour& tour) {
  const std::vector<TourPrizes::Prize>& all = TourPrizes::all();
  const auto isTaken = [&](const TourPrizes::Prize& prize) { return prize.points <= tour.claimed; };
  const std::size_t taken = std::size_t(std::ranges::count_if(all, isTaken));
  // Rounds down to a block of four, so 5 taken prizes show steps 4 to 7, and moves the last block
  // back until it is full. This needs at least four prizes in the list.
  const std::size_t from = std::min(taken / 4 * 4, all.size() - 4);
  Json steps;
  for (std::size_t i = from; i < from + 4; ++i) steps.push_back(TourPrizes::card(all[i], tour));
  return steps;
}

Json getWorldTour(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  Tour& tour = club.tour;
  if (tour.matches.empty() && request["start"] == "1") beginTour(world, club, tour.number);
  // One value serves both the shown maximum and the countdown below, so the two agree.
  const int room = tour.roomForTickets(world.now());
  Json data{{"tickets", tour.tickets},
            {"tickets_max", room},
            {"wt_amount", Rules::matchesToLeague},
            {"league_status", club.leagueStatus()},
            {"points_total", tour.points},
            {"points_season", tour.seasonPoints},
            {"campaign", tourCampaign(world)},
            {"season_rewards", prizesOf(club, "world_tour")},
            {"ticket_cost_credits", ticketCredits},
            {"ticket_cost_cash", ticketCash},
            {"tickets_buy_credits_max_per_day", ticketsForCredits},
            {"tickets_buy_credits_today", tour.boughtForCredits},
            {"tickets_buy_cash_max_per_day", ticketsForCash},
            {"tickets_buy_cash_today", tour.boughtForCash},
            {"globetrotter_cost", packCredits},
            {"video_ticket_available", hasVideoForTicket(world, user)},
            {"lifetime_rewards", stepsOf(tour)}};
  if (tour.packUntil > world.now()) data["globetrotter_expires_in"] = tour.packUntil - world.now();
  if (tour.tickets < room) data["next_ticket_in"] = world.startOf(world.round() + 1) - world.now();
  // Until the flight is over the reply has a countdown instead of the legs, though endTour has
  // already chosen them.
  if (tour.startsAt > world.now()) {
    data["tour"] = {{"number", tour.number}, {"country", tour.country}, {"start_in", tour.startsAt - world.now()}};
  } else if (!tour.matches.empty()) {
    data["tour"] = tourCard(world, club);
  }
  return data;
}

Json createTourMatch(World& world, User& user, const Request&) {
  Tour& tour = world.clubOf(user).tour;
  const std::size_t next = tour.next();
  if (next == tour.matches.size()) throw Error{"no_matches"};
  Tour::Leg& leg = tour.matches[next];
  // Only a leg without a match takes a ticket. Repeating the request returns the match that was
  // arranged before.
  if (leg.match == 0) {
    if (tour.tickets == 0) throw Error{"no_tickets"};
    leg.match = challenge(world, user, *world.findClub(leg.rival), Match::WorldTour)["match_id"];
    // Follows challenge(), so a refusal there costs nothing.
    --tour.tickets;
  }
  return {{"match_id", leg.match}};
}

Json endTour(World& world, User& user, const Request&) {
  Club& club = world.clubOf(user);
  // A tour without legs would pass the second test, 0 < 0 being false, so it is refused by the
  // first.
  if (club.tour.matches.empty() || club.tour.next() < club.tour.matches.size()) throw Error{"not_finished"};
  club.tour.points += bonusPoints;
  club.tour.seasonPoints += bonusPoints;
  beginTour(world, club, club.tour.number);
  // Set after the new legs are chosen; getWorldTour compares it with the clock to tell flight from
  // arrival.
  club.tour.startsAt = world.now() + Tour::flightSeconds;
  return {{"next_country", club.tour.country}, {"next_country_in", Tour::flightSeconds}};
}

Json claimLifetimeReward(World& world, User& user, const Request&) {
  Tour& tour = world.clubOf(user).tour;
  const TourPrizes::Prize* prize = TourPrizes::claimable(tour);
  if (!prize) throw Error{"nothing_to_claim"};
  const Json rewards = TourPrizes::open(world, user, *prize);
  // The mark rises to the points of the prize just opened, which stepsOf() then counts as taken.
  tour.claimed = prize->points;
  return {{"rewards", rewards}};
}

Json getLifetimeRewards(World& world, User& user, const Request& request) {
  Json rewards = Json::array();
  for (const auto& prize : TourPrizes::ofLevel(request["points"].toInt())) {
    rewards.push_back(TourPrizes::card(prize, world.clubOf(user).tour));
  }
  return {{"rewards", rewards}};
}

Json buyTickets(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  Tour& tour = club.tour;
  const bool paysCash = request["pay_cash"] == "1";
  const int missing = tour.roomForTickets(world.now()) - tour.tickets;
  const int left = paysCash ? ticketsForCash - tour.boughtForCash : ticketsForCredits - tour.boughtForCredits;
  // With 3 places free, a fill that has 10 purchases left buys 3; a single purchase asks for 1. If
  // no place or no purchase is left, the amount falls below 1 and is refused.
  const int amount = std::min({request["amount"] == "fill" ? 5 : 1, missing, left});
  if (amount < 1) throw Error{"no_tickets_needed"};
  if (paysCash) {
    if (club.cash < amount * ticketCash) throw Error{"not_enough_cash"};
    pay(club, Maintenance, -amount * ticketCash);
    // Called after the payment, so it works with the cash that is left.
    Budget::warn(world, club);
  } else {
    charge(user, amount * ticketCredits);
  }
  (paysCash ? tour.boughtForCash : tour.boughtForCredits) += amount;
  tour.tickets += amount;
  return {{"success", true}};
}

/// Room for more tickets, and as many at once.
Json buyGlobetrotter(World& world, User& user, const Request&) {
  Tour& tour = world.clubOf(user).tour;
  if (tour.packUntil > world.now()) throw Error{"already_active"};
  charge(user, packCredits);
  tour.packUntil = world.now() + Rules::packSeconds;
  // Added to the tickets the club has, which may take it past its room. buyTickets then finds
  // nothing missing and refuses until enough are used.
  tour.tickets += Rules::mostTickets;
  return {{"success", true}};
}

}  // namespace

Endpoints worldTourEndpoints() {
  return {{"world-tour/get-world-tour", getWorldTour},
          {"world-tour/create-match", createTourMatch},
          {"world-tour/end-tour", endTour},
          {"world-tour/claim-lifetime-reward", claimLifetimeReward},
          {"world-tour/get-lifetime-rewards", getLifetimeRewards},
          {"world-tour/buy-tickets", buyTickets},
          {"world-tour/buy-globetrotter", buyGlobetrotter}};
}
