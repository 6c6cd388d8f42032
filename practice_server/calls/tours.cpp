// Matches that a manager looks for himself: the world tour from country to country, the ladder, and friendlies.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Kits.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Names.h"
#include "practice_server/world/Season.h"
#include "practice_server/world/TourPrizes.h"

namespace {

// Turns requests for friendlies, tour matches and ladder matches into matches of the current
// round, each arranged through challenge(), and hands out the prizes and tickets around them. A
// tour runs in a circle: getWorldTour begins the first, createTourMatch spends a ticket on the
// next leg, and endTour adds the bonus and begins the next country once each leg has a result.
// Those results are read here but not set. Tour handlers share the state in the club's Tour, while
// the ladder is worked out afresh from the world's matches and clubs. Refusals are thrown as
// Error, and tourEndpoints() ties the paths to the handlers.
constexpr int matchesInTour = 5, bonusPoints = 5, flightSeconds = 15, ladderMatchesInDay = 5;
constexpr int ticketCredits = 10, packCredits = 200, ticketsForCredits = 10, ticketsForCash = 3;  // a day
constexpr qint64 ticketCash = 100'000;

/// A new match with a club, to be played in this round.
Json challenge(World& world, const Json& user, const Club& rival, const char* type) {
  // A club's number is its index in world.clubs(), found here by pointer distance, so rival has to
  // be a reference into that container and not a copy.
  const int own = user["club"], other = int(&rival - world.clubs().data());
  if (own == other) throw Error{"invalid_request"};
  return {{"match_id", Matches::arrange(world, own, other, type, world.round()).id}};
}

Json createFriendly(World& world, Json& user, const Request& request) {
  const Club& rival = clubFrom(world, user, request);
  // Counts friendlies of the current round whether the club asked for them or was asked, and
  // whether or not they are played.
  const auto isWaiting = [&](const Match& match) {
    return match.type == "f" && match.has(user["club"]) && match.round == world.round();
  };
  // The count is taken before the new match exists, so a third friendly is still arranged and a
  // fourth is refused.
  if (std::ranges::count_if(world.matches(), isWaiting) >= 3) throw Error{"too_many_friendlies"};
  return challenge(world, user, rival, "f");
}

/// A country's best clubs, the easiest first.
void beginTour(World& world, Club& club, int number) {
  // The number counts on without end and the remainder picks the country, so after the last
  // country the first one comes again.
  const std::string country = Names::countries[std::size_t(number) % Names::countries.size()];
  club.tour.country = country;
  // The stored number is one ahead of the index used above: 0 gives countries[0] and stores 1.
  // Passing tour.number back in therefore leads to the next country.
  club.tour.number = number + 1;
  club.tour.matches.clear();
  for (const Club& rival : world.clubs()) {
    // Checked before each addition, so there are at most five legs. A country with fewer other
    // clubs simply gives a shorter tour.
    if (int(club.tour.matches.size()) == matchesInTour) return;
    if (&rival != &club && rival.card["country"] == country) {
      club.tour.matches.push_back({.rival = rival.id()});
    }
  }
}

// The index of the first leg without a result. With results in the first two of five legs it is 2;
// with all played it is 5, the size, which callers take as the sign of a finished tour. An empty
// tour gives 0, which equals its size too.
int nextOf(const Tour& tour) {
  const auto next = std::ranges::find(tour.matches, "", &Tour::Leg::result);
  return int(next - tour.matches.begin());
}

Json tourCard(World& world, const Club& club) {
  const Tour& tour = club.tour;
  const bool isComplete = nextOf(tour) == int(tour.matches.size());
  Json card{{"number", tour.number}, {"country", tour.country}, {"is_complete", isComplete}};
  if (isComplete) card["bonus_points"] = bonusPoints;
  for (const Tour::Leg& leg : tour.matches) {
    // The id was copied from a club of this world in beginTour, so the lookup is expected to
    // succeed and isn't checked.
    const Club& rival = *world.findClub(leg.rival);
    // The match id stays 0 until createTourMatch has arranged the leg.
    Json row{{"match_id", leg.match}, {"club", rivalCard(world, rival)}};
    row["club"]["kit"] = awayKitOf(rival, club);
    if (!leg.result.empty()) {
      row["result"] = leg.result;
      // Points are compared exactly: 3 is a win, 1 a draw, and whatever else counts as a loss.
      row["result_text"] = leg.points == 3 ? "win" : leg.points == 1 ? "draw" : "loss";
      row["points"] = leg.points;
    }
    card["matches"].push_back(row);
  }
  return card;
}

Json prizesOf(const Club& club, const std::string& competition) {
  Json prizes = Json::array();
  for (const Json& prize : club.prizes) {
    // Matches by the beginning of the type, so one competition can have several kinds of prizes.
    // Claiming one needs the full type.
    if (prize["type"].get<std::string>().starts_with(competition)) prizes.push_back(prize);
  }
  return prizes;
}

int mostTickets(const World& world, const Tour& tour) {
  return tour.packUntil > world.now() ? Rules::mostTickets : Rules::freeTickets;
}

/// Four steps of the way, from the first that is still to come.
Json stepsOf(const Tour& tour) {
  const std::vector<TourPrizes::Prize>& all = TourPrizes::all();
  const auto isTaken = [&](const TourPrizes::Prize& prize) { return prize.points <= tour.claimed; };
  // The claimed mark holds the points of the last prize taken, so each prize at or below it counts
  // as taken.
  const std::size_t taken = std::size_t(std::ranges::count_if(all, isTaken));
  // The steps are shown in blocks of four: with 6 taken, 6 / 4 * 4 = 4, so steps 4 to 7 appear.
  // The second limit keeps the last block full: of 10 steps with 9 taken, it starts at 6 instead
  // of 8. The list needs at least four prizes, or the unsigned subtraction wraps round.
  const std::size_t from = std::min(taken / 4 * 4, all.size() - 4);
  Json steps;
  for (std::size_t i = from; i < from + 4; ++i) steps.push_back(TourPrizes::card(all[i], tour));
  return steps;
}

Json getWorldTour(World& world, Json& user, const Request& request) {
  Club& club = world.clubOf(user);
  Tour& tour = club.tour;
  // Only a club without legs can start this way; later tours are begun by endTour. Asking again
  // during a tour changes nothing.
  if (tour.matches.empty() && request["start"] == "1") beginTour(world, club, tour.number);
  Json data{{"tickets", tour.tickets},
            {"tickets_max", mostTickets(world, tour)},
            {"wt_amount", Rules::matchesToLeague},
            {"league_status", club.leagueStatus()},
            {"points_total", tour.points},
            {"points_season", tour.seasonPoints},
            {"season_rewards", prizesOf(club, "world_tour")},
            {"ticket_cost_credits", ticketCredits},
            {"ticket_cost_cash", ticketCash},
            {"tickets_buy_credits_max_per_day", ticketsForCredits},
            {"tickets_buy_credits_today", tour.boughtForCredits},
            {"tickets_buy_cash_max_per_day", ticketsForCash},
            {"tickets_buy_cash_today", tour.boughtForCash},
            {"globetrotter_cost", packCredits},
            {"video_ticket_available", false},
            {"lifetime_rewards", stepsOf(tour)}};
  if (tour.packUntil > world.now()) data["globetrotter_expires_in"] = tour.packUntil - world.now();
  // Tickets above the free number, as a pack allows, get no countdown.
  if (tour.tickets < Rules::freeTickets) data["next_ticket_in"] = world.startOf(world.round() + 1) - world.now();
  // During the flight only the country and the countdown are told; the legs, though already
  // chosen, appear once the start time is reached.
  if (tour.startsAt > world.now()) {
    data["tour"] = {{"number", tour.number}, {"country", tour.country}, {"start_in", tour.startsAt - world.now()}};
  } else if (!tour.matches.empty()) {
    data["tour"] = tourCard(world, club);
  }
  return data;
}

Json createTourMatch(World& world, Json& user, const Request&) {
  Tour& tour = world.clubOf(user).tour;
  const std::size_t next = std::size_t(nextOf(tour));
  // This also refuses a tour that hasn't begun, since both numbers are 0 then.
  if (next == tour.matches.size()) throw Error{"no_matches"};
  Tour::Leg& leg = tour.matches[next];
  // A leg that already has its match returns the same id, so asking again costs no second ticket.
  if (leg.match == 0) {
    if (tour.tickets == 0) throw Error{"no_tickets"};
    leg.match = challenge(world, user, *world.findClub(leg.rival), "wt2")["match_id"];
    // Paid after the match is arranged: if challenge() throws, the ticket is kept.
    --tour.tickets;
  }
  return {{"match_id", leg.match}};
}

Json endTour(World& world, Json& user, const Request&) {
  Club& club = world.clubOf(user);
  // The empty tour needs a test of its own, because nextOf() alone would call it finished.
  if (club.tour.matches.empty() || nextOf(club.tour) < int(club.tour.matches.size())) throw Error{"not_finished"};
  club.tour.points += bonusPoints;
  club.tour.seasonPoints += bonusPoints;
  // This replaces the legs, so the same tour can't earn the bonus twice: the new legs have no
  // results yet.
  beginTour(world, club, club.tour.number);
  club.tour.startsAt = world.now() + flightSeconds;
  return {{"next_country", club.tour.country}, {"next_country_in", flightSeconds}};
}

Json claimLifetimeReward(World& world, Json& user, const Request&) {
  Tour& tour = world.clubOf(user).tour;
  const TourPrizes::Prize* prize = TourPrizes::claimable(tour);
  if (!prize) throw Error{"nothing_to_claim"};
  const Json rewards = TourPrizes::open(world, user, *prize);
  // Moving the mark up to this prize makes stepsOf() count it as taken. It comes after open(), so
  // a throw there leaves the prize unclaimed.
  tour.claimed = prize->points;
  return {{"rewards", rewards}};
}

Json getLifetimeRewards(World& world, Json& user, const Request& request) {
  Json rewards = Json::array();
  for (const auto& prize : TourPrizes::ofLevel(request["points"].toInt())) {
    rewards.push_back(TourPrizes::card(prize, world.clubOf(user).tour));
  }
  return {{"rewards", rewards}};
}

Json buyTickets(World& world, Json& user, const Request& request) {
  Club& club = world.clubOf(user);
  Tour& tour = club.tour;
  const bool paysCash = request["pay_cash"] == "1";
  // Negative when a pack has run out and more tickets are left than the free number; the test of
  // the amount below then refuses the purchase.
  const int missing = mostTickets(world, tour) - tour.tickets;
  const int left = paysCash ? ticketsForCash - tour.boughtForCash : ticketsForCredits - tour.boughtForCredits;
  // The smallest of three limits decides: a request to fill up with 4 places free and 2 purchases
  // left today buys 2. Cash and credits have separate daily limits.
  const int amount = std::min({request["amount"] == "fill" ? 5 : 1, missing, left});
  if (amount < 1) throw Error{"no_tickets_needed"};
  if (paysCash) {
    // The cash is tested for the reduced amount, not for the five that a fill asks for.
    if (club.cash < amount * ticketCash) throw Error{"not_enough_cash"};
    pay(club, Maintenance, -amount * ticketCash);
  } else {
    charge(user, amount * ticketCredits);
  }
  (paysCash ? tour.boughtForCash : tour.boughtForCredits) += amount;
  tour.tickets += amount;
  return {{"success", true}};
}

/// Room for more tickets, and one now for each place.
Json buyGlobetrotter(World& world, Json& user, const Request&) {
  Tour& tour = world.clubOf(user).tour;
  // A running pack can't be extended, so its time never has to be added up.
  if (tour.packUntil > world.now()) throw Error{"already_active"};
  charge(user, packCredits);
  tour.packUntil = world.now() + Rules::packSeconds;
  // Set and not added: tickets that the club still has are part of this number.
  tour.tickets = Rules::mostTickets;
  return {{"success", true}};
}

// Serves both the tour's and the ladder's prizes, since they lie in one list and the requested
// type tells them apart.
Json claimPrize(World& world, Json& user, const Request& request) {
  Json& prizes = world.clubOf(user).prizes;
  for (auto prize = prizes.begin(); prize != prizes.end(); ++prize) {
    if ((*prize)["type"] != request["type"].toStdString()) continue;
    // Copied before the erase, which destroys the entry. The erase also spoils the iterator, which
    // does no harm because the function returns from here.
    const Json row = (*prize)["reward"];
    prizes.erase(prize);
    reward(world, user, row);
    return {{"rewards", Json::array({row})}};
  }
  throw Error{"nothing_to_claim"};
}

/// A page of the clubs by their points, those around the user's own, and where it stands in each of the four rankings.
Json ranksBy(World& world, const Json& user, const Request& request, Season::Ranking ranking, const char* name) {
  constexpr std::size_t clubsAround = 5;
  const auto points = [=](const Club& club) { return Season::pointsOf(club, ranking); };
  const Club& own = world.clubOf(user);
  Json ranks;
  // The first scope is the default. Each later scope whose field is in the request replaces it, so
  // with several fields the last one in Rules::scopes wins.
  const Rules::Scope* chosen = nullptr;
  for (const Rules::Scope& scope : Rules::scopes) {
    const auto isBetter = [&](const Club& club) { return isInScope(scope, club, own) && points(club) > points(own); };
    // One more than the number of clubs with strictly more points, so equal clubs share a rank. It
    // is worked out for each scope, whichever one the page shows.
    ranks[scope.name] = 1 + std::ranges::count_if(world.clubs(), isBetter);
    if (!chosen || !request[scope.field].isEmpty()) chosen = &scope;
  }
  std::vector<const Club*> clubs;
  for (const Club& club : world.clubs()) {
    if (isInScope(*chosen, club, own)) clubs.push_back(&club);
  }
  // Sorts pointers, as the position of a club in world.clubs() is its number and mustn't change.
  // Equal clubs keep their order there, so pages don't shift between requests with the same
  // points.
  std::ranges::stable_sort(clubs, std::greater(), [&](const Club* club) { return points(*club); });
  const auto rows = [&](std::size_t from, std::size_t count) {
    Json page = Json::array();
    // An offset beyond the end gives an empty page.
    for (std::size_t i = from; i < std::min(from + count, clubs.size()); ++i) {
      const int rating = points(*clubs[i]);  // who has as many shares the place, and its prize
      // The rank comes from the points and not from the row: with 60, 50, 50 and 40 points the
      // ranks are 1, 2, 2 and 4.
      const auto better = std::ranges::count_if(clubs, [&](const Club* club) { return points(*club) > rating; });
      Json& row = page.emplace_back(Json{{"club", rivalCard(world, *clubs[i])}, {"rank", better + 1}});
      row["rating"] = rating;
      const int credits = Season::rankPrize(*clubs[i], ranking, int(better) + 1);
      if (credits == 0) continue;
      row["reward_credits"] = credits;
      row["reward"] = {{"type", "credits"}, {"values", credits}};
    }
    return page;
  };
  const std::size_t place = std::size_t(std::ranges::find(clubs, &own) - clubs.begin());
  // The last start that still fills five rows, or 0 if there are fewer clubs.
  const std::size_t last = clubs.size() - std::min(clubs.size(), clubsAround);
  // The own club stands in the middle where possible: at index 10 the rows start at 8. Near an end
  // the window moves instead of shrinking: at index 19 of 20 it starts at 15, not 17. A missing
  // limit reads as 0 and is raised to 1.
  return {{"own_ranks", ranks},
          {name, rows(request["offset"].toUInt(), std::size_t(std::clamp(request["limit"].toInt(), 1, 50)))},
          {std::string(name) == "ladder" ? "own_ladder" : "surrounding_ranks",
           rows(std::min(place - std::min(place, clubsAround / 2), last), clubsAround)}};
}

Json getTourRanks(World& world, Json& user, const Request& request) {
  Json data = ranksBy(world, user, request, Season::Ranking::WorldTour, "ranks");
  data["current_season"] = world.seasonNumber();
  data["season_end"] = world.endOfSeason();
  return data;
}

Json getLadder(World& world, Json& user, const Request& request) {
  Json data = ranksBy(world, user, request, Season::Ranking::Ladder, "ladder");
  for (const char* list : {"ladder", "own_ladder"}) {
    // Only the nested form of the prize goes; reward_credits stays in the row.
    for (Json& row : data[list]) row.erase("reward");
  }
  return data;
}

int ladderMatchesLeft(const World& world, const Json& user) {
  const auto isToday = [&](const Match& match) {
    // challenge() puts the challenger at home, so only matches the club asked for use up its day,
    // not those that others ask of it.
    return match.type == "ld" && match.home == user["club"] && match.round / Rules::roundsInDay == world.day();
  };
  return ladderMatchesInDay - int(std::ranges::count_if(world.matches(), isToday));
}

Json opponentCard(const World& world, const Club& own, const Club& rival) {
  // The gains are worked out for 3, 1 and 0 match points, so the manager sees what is at stake
  // before choosing.
  return {{"club", rivalCard(world, rival)},
          {"win", Rules::ladderGain(own.ladder, rival.ladder, 3)},
          {"draw", Rules::ladderGain(own.ladder, rival.ladder, 1)},
          {"loss", Rules::ladderGain(own.ladder, rival.ladder, 0)}};
}

/// One who stands higher, one close by and one further down; others every day.
std::vector<const Club*> rivalsOnLadder(const World& world, const Club& own) {
  std::vector<const Club*> clubs;
  for (const Club& club : world.clubs()) clubs.push_back(&club);
  std::ranges::stable_sort(clubs, std::greater(), &Club::ladder);
  // Taken before the own club is erased; afterwards the same index belongs to the club just below.
  const int place = int(std::ranges::find(clubs, &own) - clubs.begin());
  std::erase(clubs, &own);
  const int day = world.day() % 5;
  // Three groups of five, ten apart, and the day picks one from each. At place 30 the start is 18,
  // so day 0 gives the indices 18, 28 and 38, and day 4 gives 22, 32 and 42. The limits keep first
  // + 24 inside the list, which needs at least 25 other clubs. At the top the start is 0, so no
  // rival there stands higher.
  const int first = std::clamp(place - 12, 0, int(clubs.size()) - 25);
  return {clubs[std::size_t(first + day)], clubs[std::size_t(first + 10 + day)], clubs[std::size_t(first + 20 + day)]};
}

Json getLadderMain(World& world, Json& user, const Request& request) {
  const Club& own = world.clubOf(user);
  // Only the own ranks are used, and these don't depend on the scope in the request. Rules::scopes
  // has to contain the four names read below, as a constant Json can't add a missing key.
  const Json ranks = ranksBy(world, user, request, Season::Ranking::Ladder, "ladder")["own_ranks"];
  Json data{{"ends_in", world.endOfSeason() - world.now()},
            {"rating", own.ladder},
            {"rewards", prizesOf(own, "ladder")},
            {"global_rank", ranks["global"]},
            {"country_rank", ranks["country"]},
            {"franchise_rank", ranks["franchise"]},
            {"division_rank", ranks["division"]}};
  for (const Club* rival : rivalsOnLadder(world, own)) data["opponents"].push_back(opponentCard(world, own, *rival));
  if (ladderMatchesLeft(world, user) < 1) data["ladder_max_reached"] = ladderMatchesInDay;
  for (const Match& match : world.matches()) {
    // Looks for a ladder match that the club asked for and hasn't played yet; if there are
    // several, the last one is shown.
    if (match.type != "ld" || match.isPlayed() || match.home != user["club"]) continue;
    data["live_match"] = opponentCard(world, own, world.clubs()[std::size_t(match.away)]);
    data["live_match"]["match_id"] = match.id;
  }
  return data;
}

Json createLadderMatch(World& world, Json& user, const Request& request) {
  const Club* rival = world.findClub(request["opponent_id"].toLongLong());
  if (!rival) throw Error{"club_does_not_exist"};
  // Unplayed matches count as well, so the limit can't be passed by leaving them open.
  if (ladderMatchesLeft(world, user) < 1) throw Error{.refusal = "ladder_max_reached", .limit = ladderMatchesInDay};
  return challenge(world, user, *rival, "ld");
}

}  // namespace

Endpoints tourEndpoints() {
  // Both claim paths lead to claimPrize, which goes by the type in the request and not by the
  // path.
  return {{"match/create-friendly", createFriendly},
          {"world-tour/get-world-tour", getWorldTour},
          {"world-tour/create-match", createTourMatch},
          {"world-tour/end-tour", endTour},
          {"world-tour/claim-lifetime-reward", claimLifetimeReward},
          {"world-tour/get-lifetime-rewards", getLifetimeRewards},
          {"world-tour/buy-tickets", buyTickets},
          {"world-tour/buy-globetrotter", buyGlobetrotter},
          {"world-tour/get-ranks", getTourRanks},
          {"world-tour/claim-season-reward", claimPrize},
          {"tournament/claim-ladder-reward", claimPrize},
          {"tournament/get-ladder", getLadder},
          {"tournament/get-ladder-main", getLadderMain},
          {"tournament/create-ladder-match", createLadderMatch}};
}
