/*
 * Books what a finished match brings: ladder, table, experience, money, quests and mail for the
 * clubs, then figures, injuries and bans for the players. The public conclude copies the score
 * from the simulation, lets the inner conclude do the clubs' part and then calls tire for each
 * side. A forfeit takes the same inner path with a fixed score and leaves the players alone.
 * bonusFor and experienceFor are worked out from the match alone, so that the booking and the
 * cards told to managers agree. Nothing here guards against a second call, which would book
 * everything twice.
 */
#include "practice_server/world/MatchOutcome.h"

#include <numeric>

#include "practice_server/world/Budget.h"
#include "practice_server/world/Inbox.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Stadium.h"

namespace Matches {

// Gives 0 for anything but a win that pays, so callers can take a positive sum as the sign that
// there is something to book.
qint64 bonusFor(const World& world, const Match& match, int club) {
  const bool isForGlory = match.type == Match::Friendly || match.type == Match::Ladder;
  return match.leadOf(club) > 0 && !isForGlory && takesPart(world, club, match) ? Rules::winBonus : 0;
}

// A club that does not take part gets an empty object, which sumOf counts as 0. A 3:0 win gives 30
// + 6 + 5 = 41 points, and a goalless draw 15 + 5 = 20.
Json experienceFor(const World& world, const Match& match, int club) {
  const int lead = match.leadOf(club);
  Json points = Json::object();
  if (!takesPart(world, club, match)) return points;
  // The name and the points are picked by the same tests side by side, and a change to one needs
  // the same change to the other.
  points[lead > 0 ? "match_win" : lead == 0 ? "match_draw" : "match_loss"] = lead > 0 ? 30 : lead == 0 ? 15 : 5;
  if (match.goalsOf(club) > 0) points["match_goals"] = 2 * match.goalsOf(club);
  if (match.goalsAgainst(club) == 0) points["match_clean_sheet"] = 5;
  return points;
}

int sumOf(const Json& points) {
  return std::accumulate(points.begin(), points.end(), 0,
                         [](int sum, const Json& one) { return sum + one.get<int>(); });
}

namespace {

void addFigures(Player::Season& season, const MatchSimulation::Man& man, bool isBest) {
  ++season.matches;
  season.goals += man.goals;
  season.assists += man.assists;
  // A booking and a sending-off in the same match count as one card.
  season.cards += man.isBooked || man.isSentOff;
  season.mom += isBest;
  // This is a sum over the matches, each between 3 and 10, so it means something only together
  // with the number of matches.
  season.ratings += std::clamp(man.rating, 3.0, 10.0);
}

/// How many rounds somebody misses who was hurt. A good pitch and a medical centre spare the team some injuries, and
/// the physio shortens others.
int roundsToMiss(World& world, const Club& club) {
  const auto happens = [&](int perCent) { return world.dice().happens(perCent / 100.0); };
  // Returning 0 means that he is not hurt after all, and tire then writes neither a date nor a
  // message.
  if (happens(Stadiums::boost(world, club, "injury_reduction"))) return 0;
  const int rounds = world.dice().pick(1, Rules::longestInjury);
  // Half is rounded up: 5 rounds become 3, and 1 stays 1, so the physio never makes an injury
  // vanish.
  return happens(club.boost(Physio)) ? (rounds + 1) / 2 : rounds;
}

/// What a match means for those who were in it.
void tire(World& world, const Match& match, Club& club, const MatchSimulation& simulation, bool isHome) {
  if (!takesPart(world, world.numberOf(club), match)) return;
  // Old bans run down before new ones are given below. The other way round, a red card in this
  // match would already lose one of its matches here.
  for (Player& player : club.squad) {
    if (player.ban > 0 && counts(match)) --player.ban;
  }
  for (const MatchSimulation::Man& man : simulation.men(isHome)) {
    // The simulation knows men by their ids. Those who are no longer in the squad or stayed on the
    // bench gain and suffer nothing.
    const auto player = std::ranges::find(club.squad, man.id, &Player::id);
    if (player == club.squad.end() || !man.hasPlayed) continue;
    ++player->experience;
    // The season's figures are those of the league, while experience above grows in every kind of
    // match.
    if (match.type == Match::League) addFigures(player->season, man, man.id == simulation.manOfTheMatch());
    if (!counts(match)) continue;
    if (const int rounds = man.isHurt ? roundsToMiss(world, club) : 0; rounds > 0) {
      // Hurt in round 10 for 2 rounds, he is fit again in round 13 and misses 11 and 12.
      player->fitAgain = world.round() + 1 + rounds;
      Inbox::fromStaff(world, club, Inbox::News::Injured, player->id);
    }
    if (man.isSentOff) player->ban = Rules::redBan;
    // Enough yellow cards cost one match and the count starts anew. The maximum keeps a longer
    // ban, such as one for a red card just now, from being cut to 1.
    if (man.isBooked && ++player->yellows == Rules::yellowsForBan) {
      player->yellows = 0;
      player->ban = std::max(1, player->ban);
    }
  }
}

/// What the rival writes after he has won by so many goals.
const char* wordsAfter(Dice& dice, int lead) {
  static constexpr std::array all{"Good game! My team are still out of breath.", "No hard feelings, I hope?",
                                  "Fair result. Shall we do that again some day?",
                                  "You won't have it so easy next time.",
                                  "Who is your number nine? Asking for a friend."};
  // The lead is that of the writer, and the order of the words above matters: 1 is for his win, 2
  // for a draw, 3 and 4 for his defeat. Entry 0 fits them all and is taken in three of ten cases.
  const int kind = lead > 0 ? 1 : lead == 0 ? 2 : dice.pick(3, 4);
  return all[std::size_t(dice.happens(0.3) ? 0 : kind)];
}

/// What a manager has done counts for his quests, his achievements and his tour.
void countDeeds(const World& world, Match& match, Club& club, int number) {
  const int own = match.goalsOf(number), theirs = match.goalsAgainst(number), lead = match.leadOf(number);
  const int points = lead > 0 ? 3 : lead == 0 ? 1 : 0;
  const bool isCompetitive = match.type != Match::Friendly;
  ++club.deeds["matches"];
  club.deeds["wins"] += points == 3;
  club.deeds["play_ball"] += isCompetitive;
  club.deeds["powerhouse"] += isCompetitive && points == 3;
  if (match.type == Match::League) club.deeds["goals"] += own;
  club.deeds["clean_sheets"] += theirs == 0;
  if (match.type == Match::Cup && match.stage == 1 && points == 3) ++club.deeds["knockout_king"];
  // A match may belong to the current tour or to the earlier one. Only the current tour has its
  // points multiplied.
  for (Tour* tour : {&club.tour, &club.earlierTour.country}) {
    const auto leg = std::ranges::find(tour->matches, match.id, &Tour::Leg::match);
    if (leg == tour->matches.end()) continue;
    leg->result = std::to_string(own) + "-" + std::to_string(theirs);
    leg->points = points * (tour == &club.tour ? Rules::tourMultiplier(world.roundOfSeason()) : 1);
    tour->points += leg->points;
    tour->seasonPoints += leg->points;
    // toLeague counts down the matches left before the league. At 0 there is nothing to count, and
    // testing that first keeps it from going below. From 2 it drops to 1 and goes on; from 1 it
    // reaches 0, and the league begins now.
    if (tour->toLeague == 0 || --tour->toLeague > 0) continue;
    tour->inLeagueSince = world.round();
    match.leadsToLeague = true;
  }
}

/// The table and the form beside it tell of the same matches.
void enterInTable(Club& club, const Club::Result& result) {
  if (!result.isOfLeague) return;
  club.tally.count(result.own, result.theirs);
  club.form.push_back(result.own > result.theirs ? 3 : result.own == result.theirs ? 1 : 0);
  // The form holds five results at most, the newest last, so results must be entered in the order
  // in which they were played.
  if (club.form.size() > 5) club.form.erase(club.form.begin());
}

/// The result is known: all that follows from it for both clubs.
void conclude(World& world, Match& match) {
  match.isLive = false;
  match.ended = world.now();
  Club &home = world.clubs()[std::size_t(match.home)], &away = world.clubs()[std::size_t(match.away)];
  if (match.type == Match::Ladder) {
    const int points = match.homeScore > match.awayScore ? 3 : match.homeScore == match.awayScore ? 1 : 0;
    // Worked out from both standings before the home club's changes. Only the home club moves on
    // the ladder, and the gain stays on the match for resultOf.
    match.ladderGain = Rules::ladderGain(home.ladder, away.ladder, points);
    home.ladder += match.ladderGain;
    ++home.ladderMatches;
  }
  for (const int number : {match.home, match.away}) {
    Club& club = world.clubs()[std::size_t(number)];
    const int own = match.goalsOf(number), theirs = match.goalsAgainst(number);
    if (!takesPart(world, number, match)) continue;
    if (const Club::Result result = resultFor(world, match, number); isTold(world, match)) {
      enterInTable(club, result);
      // A result can count in the table and still be left out of this list.
      if (!isForgotten(world, match)) club.results.push_back(result);
    }
    club.experience += sumOf(experienceFor(world, match, number));
    if (const qint64 bonus = bonusFor(world, match, number); bonus > 0) pay(club, PrizeMoney, bonus);
    if (!club.isManaged) continue;
    // Has to be read before countDeeds, which may bring the club into the league. Only the change
    // from one to the other starts the league's budget.
    const bool wasInLeague = club.isInLeague();
    countDeeds(world, match, club, number);
    if (!wasInLeague && club.isInLeague()) Budget::beginLeague(world, club);
    if (world.dice().happens(0.15)) {
      // The sign is turned because the rival writes: after a 2:0 win the manager gets the words of
      // somebody who trails by two.
      const char* words = wordsAfter(world.dice(), -match.leadOf(number));
      Inbox::fromManager(world, club, &club == &home ? away : home, words);
    }
    // Goals decide here, so a win on kicks alone brings no present. The match id picks one win in
    // five, such as match 35.
    if (own > theirs && match.id % 5 == 0) {
      Inbox::present(world, club, Inbox::News::HatPassedAround, {{"type", "cash"}, {"amount", 50'000}});
    }
  }
  if (match.tickets > 0) pay(home, Stadium, match.tickets);
}

}  // namespace

void forget(World& world, int left) {
  for (Club& club : world.clubs()) {
    const auto isAgainst = [=](const Club::Result& result) { return result.rival == left; };
    // Clubs that never met him keep their table untouched. For the others nothing is subtracted:
    // tally and form are emptied and built again from the results that remain.
    if (std::erase_if(club.results, isAgainst) == 0) continue;
    club.tally = {};
    club.form.clear();
    for (const Club::Result& result : resultsOf(world, world.numberOf(club))) enterInTable(club, result);
  }
}

void conclude(World& world, Match& match, const MatchSimulation& simulation) {
  match.homeScore = simulation.goals(true);
  match.awayScore = simulation.goals(false);
  match.homeKicks = simulation.kicksScored(true);
  match.awayKicks = simulation.kicksScored(false);
  // This is the other conclude, with two arguments, and it reads the goals and kicks just set. The
  // players come after it.
  conclude(world, match);
  tire(world, match, world.clubs()[std::size_t(match.home)], simulation, true);
  tire(world, match, world.clubs()[std::size_t(match.away)], simulation, false);
}

// Without a simulation there are no kicks and no men, so tire is not called: nobody gains
// experience, and no ban runs down.
void forfeit(World& world, Match& match, bool isHomeThere) {
  constexpr int goals = 3;
  match.homeScore = isHomeThere ? goals : 0;
  match.awayScore = isHomeThere ? 0 : goals;
  conclude(world, match);
}

}  // namespace Matches
