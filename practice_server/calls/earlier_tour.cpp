// The earlier world tour: many countries in a row, a chest for the points of each, and a grand prize at the end.

#include <ranges>

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Names.h"

namespace {

// Runs a tour through five countries in turn, with its whole state in the club's earlierTour: the
// points of the countries already claimed, the country now being played, and the time from which a
// new tour may start. getTour enters the first country when asked to start, createMatch arranges
// the next match there, and claim closes a country and enters the next. After the fifth country
// one more claim pays the grand prize and clears the state.
constexpr int countries = 5, matchesInCountry = 4;
constexpr int grandPrizeRarity = 5, leastForChest = 5;
constexpr int pauseSeconds = 60;

struct Chest {
  int points, rarity;
};
// Kept in rising order of points: claim walks it backwards and takes the first chest that the
// points reach.
constexpr std::array chests{Chest{leastForChest, 0}, Chest{8, 2}, Chest{11, 4}};

// points gains one entry when a country is claimed, so five entries mean that only the grand prize
// is left.
bool isOver(const EarlierTour& tour) { return int(tour.points.size()) == countries; }

// The remainder starts the list of names again if it is shorter than the tour.
const char* countryOf(int number) { return Names::countries[std::size_t(number) % Names::countries.size()]; }

/// Its clubs are others than those of the new tour.
void enterCountry(World& world, Club& club) {
  Tour& tour = club.earlierTour.country;
  tour.country = countryOf(int(club.earlierTour.points.size()));
  tour.matches.clear();
  tour.points = 0;
  // Walks from the end of the world's clubs. A country with fewer than four other clubs gives a
  // shorter list, which is why the other functions compare with matches.size() and not with
  // matchesInCountry.
  for (auto rival = world.clubs().rbegin(); rival != world.clubs().rend(); ++rival) {
    const bool isFull = int(tour.matches.size()) == matchesInCountry;
    if (!isFull && &*rival != &club && rival->card["country"] == tour.country)
      tour.matches.push_back({.rival = rival->id()});
  }
}

// The number of claimed countries is also the index of the current one. Lower numbers are shown as
// done, and higher ones get nothing but their name.
Json countryCard(World& world, const Club& club, int number) {
  const EarlierTour& tour = club.earlierTour;
  Json card{{"country", countryOf(number)}};
  const int current = int(tour.points.size());
  if (number < current) {
    card.update({{"done", true}, {"claimed", true}, {"points", tour.points[std::size_t(number)]}});
  } else if (number == current) {
    card.update({{"active", true}, {"points", tour.country.points}});
    // Nought once the flight is over, never a negative wait.
    card["available_in"] = std::max<qint64>(0, tour.country.startsAt - world.now());
    for (const Tour::Leg& leg : tour.country.matches) {
      card["matches"].push_back({{"franchise_id", leg.rival},
                                 {"franchise", rivalCard(world, *world.findClub(leg.rival))},
                                 {"match_id", leg.match},
                                 {"result", leg.result.empty() ? "x-x" : leg.result},
                                 {"points", leg.points}});
    }
  }
  return card;
}

Json getTour(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  EarlierTour& tour = club.earlierTour;
  Json data{{"rewards", {{"grand_prize", {{"gift_rarity", grandPrizeRarity}}}}}};
  for (const Chest& chest : chests) {
    data["rewards"]["country"].push_back({{"min_points", chest.points}, {"gift_rarity", chest.rarity}});
  }
  if (tour.nextAt > world.now()) data["next_world_tour"] = tour.nextAt - world.now();
  // Starting changes the club, so it must come before isRunning is worked out: the same answer
  // then shows the country just entered.
  if (tour.country.matches.empty() && request["start"] == "1" && tour.nextAt <= world.now()) enterCountry(world, club);
  const bool isRunning = !tour.country.matches.empty();
  for (int i = 0; i < countries; ++i) {
    isRunning ? data["world_tour"].push_back(countryCard(world, club, i)) : data["countries"].push_back(countryOf(i));
  }
  return data;
}

Json createMatch(World& world, User& user, const Request&) {
  Tour& tour = world.clubOf(user).earlierTour.country;
  const std::size_t next = tour.next();
  if (next == tour.matches.size() || tour.startsAt > world.now()) throw Error{"no_matches"};
  Tour::Leg& leg = tour.matches[next];
  const int rival = world.numberOf(*world.findClub(leg.rival));
  // A match is arranged once for each leg. Whoever asks again before playing gets the same id.
  if (leg.match == 0)
    leg.match = Matches::arrange(world, user.club(), rival, Match::EarlierWorldTour, world.round()).id;
  return {{"match_id", leg.match}};
}

// Rarity 0 pays 100,000 cash and 5 credits, rarity 5 pays 600,000 and 30.
Json open(World& world, User& user, int rarity) {
  const Json rows{{{"type", "cash"}, {"amount", 100'000 * (rarity + 1)}},
                  {{"type", "credits"}, {"amount", 5 * (rarity + 1)}}};
  for (const Json& row : rows) reward(world, user, row);
  return rows;
}

Json claim(World& world, User& user, const Request&) {
  Club& club = world.clubOf(user);
  EarlierTour& tour = club.earlierTour;
  if (tour.country.matches.empty()) throw Error{"nothing_to_claim"};
  if (isOver(tour)) {
    // Replacing the whole state empties the matches too, so a repeated claim ends at the check
    // above.
    tour = EarlierTour{.nextAt = world.now() + pauseSeconds};
    return {{"rewards", open(world, user, grandPrizeRarity)}, {"next_world_tour", pauseSeconds}};
  }
  if (tour.country.next() < tour.country.matches.size()) throw Error{"nothing_to_claim"};
  Json data = Json::object();
  // With 9 points the chest for 11 is passed over and the one for 8 is opened. With 4 points none
  // is, and the answer has no rewards.
  for (const Chest& chest : chests | std::views::reverse) {
    if (tour.country.points < chest.points) continue;
    data["rewards"] = open(world, user, chest.rarity);
    break;
  }
  // This must come before enterCountry, which picks the country by the number of entries.
  tour.points.push_back(tour.country.points);
  // The last country's matches stay in place, so that the next claim gets past the first check and
  // reaches the grand prize.
  if (isOver(tour)) return data;
  enterCountry(world, club);
  tour.country.startsAt = world.now() + Tour::flightSeconds;
  data["next_country_available_in"] = Tour::flightSeconds;
  return data;
}

}  // namespace

Endpoints earlierTourEndpoints() {
  return {{"tournament/get-world-tour", getTour},
          {"tournament/create-world-tour-match", createMatch},
          {"tournament/claim-world-tour-reward", claim}};
}
