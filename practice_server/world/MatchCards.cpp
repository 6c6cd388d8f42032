/*
 * Turns clubs, matches and simulations into the JSON that a client gets. Line-ups start from a
 * Team, either picked now by teamOf or handed in from an earlier match, and clubInMatch lays the
 * team's own places and skills over the current player cards. clubsInMatch joins both sides,
 * because kits and namesakes can be settled only when both are known. resultOf mixes what the
 * simulation knows with what was booked on the match, so the match has to be concluded first.
 * Clubs are addressed by their index in world.clubs() within a Match, but by their id within a
 * Team.
 */
#include "practice_server/world/MatchCards.h"

#include "practice_server/world/Clubs.h"
#include "practice_server/world/Cups.h"
#include "practice_server/world/Kits.h"
#include "practice_server/world/MatchOutcome.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Squads.h"

namespace Matches {
namespace {

Json sides(const Json& home, const Json& away) { return {{"home", home}, {"away", away}}; }

/// A club with its line-up, as the client knows those who play, in what they wear.
Json clubInMatch(World& world, const Team& team, const Json& kit, const Json& keeperKit) {
  const Club& club = *world.findClub(team.club);
  Json card = clubCard(world, club);
  // The same card is made for both sides, so the money would otherwise be told to the rival as
  // well.
  card.erase("cash");
  card["kits"] = kitsOf(club);
  // The keeper's kit is chosen for this pairing and replaces what the club's own kits say.
  card["kits"]["keeper"] = keeperKit;
  card["kit"] = kit;
  card["team_strength"] = lineStrengths(team);
  card["match_data"] = {{"mentality", team.mentality}, {"attacking_style", team.style}, {"focus", team.focus}};
  card["lineup"] = Json::array();
  for (const Team::Man& man : team.men) {
    // Line-ups of old matches can name somebody who is no longer in the world. He is then made up
    // from his id and best place, so that the match can still be shown.
    const Player* known = findPlayer(world, man.id);
    Json player = playerCard(world, club, known ? *known : longRetired(world, man.id, man.best));
    player["field_position"] = player["match_position"] = man.place;
    // The card brings the skills of today, but the match was played with those in the team. The
    // lines in skill_sum must bear the same names as the fields of the skill, or their values are
    // lost.
    for (auto& [line, value] : player["skill_sum"].items()) value = Json(man.skill)[line];
    // A keeper on the bench gets the keeper's kit too, and so does a field player who stands in
    // goal.
    player["appearance"]["kit"] = man.place == goalPlace || man.skill.isKeeper() ? card["kits"]["keeper"] : kit;
    card["lineup"].push_back(std::move(player));
  }
  return card;
}

/// The commentator calls players by their last names, and namesakes by their initials as well. If these are the same,
/// too, he says both names, and in the end one of them is the junior.
void tellNamesakesApart(Json& clubs) {
  // Holds pointers into the cards, so no player may be added to or removed from a line-up until
  // the names are written. The key is a copy and survives the change of last_name.
  std::map<std::string, std::vector<Json*>> sharing;
  for (Json& club : clubs) {
    for (Json& player : club["lineup"]) sharing[player["name"]["last_name"]].push_back(&player["name"]);
  }
  for (const auto& [last, namesakes] : sharing) {
    if (namesakes.size() == 1) continue;
    std::set<char> initials;
    // Initials help only if all of them differ. With Adam, Ben and Bob Smith there are two
    // initials for three players, so all three get their full names.
    for (const Json* name : namesakes) initials.insert((*name)["first_name"].get<std::string>()[0]);
    const char* called = initials.size() == namesakes.size() ? "short_name" : "full_name";
    std::set<std::string> told;
    for (Json* name : namesakes) {
      // The first of two John Smiths stays "John Smith", and the second becomes "John Smith jr.".
      const std::string full = (*name)[called];
      (*name)["last_name"] = told.insert(full).second ? full : full + " jr.";
    }
  }
}

Json shootOutOf(const Match& match) { return sides(match.homeKicks, match.awayKicks); }

/// What the assistant thinks of it: one of a few remarks for such a result.
std::string remarkOn(const World& world, const Match& match, int club) {
  // The order of these tests decides: a final won on kicks gets the remark for a final, not the
  // one for a shoot-out.
  if (isCup(match) && match.stage == 1) return match.leadOf(club) > 0 ? "finalwin1" : "finalloss1";
  if (match.homeKicks != match.awayKicks) return match.leadOf(club) > 0 ? "shootoutwin1" : "shootoutloss1";
  // Cups names the winner here instead of the goals of this match, which may not settle it when
  // there was a first leg.
  if (needsWinner(world, match)) return Cups::winnerOf(world, match) == club ? "cupwin1" : "cuploss1";
  const int own = match.goalsOf(club), theirs = match.goalsAgainst(club);
  struct Remarks {
    const char* result;
    int count;
  };
  const int lead = own - theirs;
  // The first test that fits wins, so each needs to state only its lower bound. 4:0 is a bigwin,
  // 3:1 a win, 0:3 still a loss and 0:4 a bigloss.
  const Remarks remarks = lead > 3                ? Remarks{"bigwin", 3}
                          : lead > 1              ? Remarks{"win", 5}
                          : lead == 1             ? Remarks{"narrowwin", 2}
                          : own == 0 && lead == 0 ? Remarks{"goalless", 2}
                          : lead == 0             ? Remarks{"draw", 4}
                          : lead == -1            ? Remarks{"narrowloss", 2}
                          : lead > -4             ? Remarks{"loss", 4}
                                                  : Remarks{"bigloss", 3};
  // Taken from the match id, not from the dice, so that the remark is the same whenever it is
  // asked for. Match 12, won by two goals, gives 1 + 12 % 5 = 3 and so "win3".
  return remarks.result + std::to_string(1 + match.id % remarks.count);
}

}  // namespace

Json clubsInMatch(World& world, const Team& home, const Team& away) {
  const Club &host = *world.findClub(home.club), &guest = *world.findClub(away.club);
  const MatchKits kits = kitsIn(host, guest), keepers = keeperKitsIn(host, guest, kits);
  Json clubs =
      sides(clubInMatch(world, home, kits.host, keepers.host), clubInMatch(world, away, kits.guest, keepers.guest));
  // Has to wait for both line-ups, since namesakes may play against each other.
  tellNamesakesApart(clubs);
  return clubs;
}

Json resultOf(const World& world, const Match& match, const MatchSimulation& simulation) {
  // Each function passed in takes the same three arguments and is asked once for either club.
  const auto ofBoth = [&](auto tell) { return sides(tell(world, match, match.home), tell(world, match, match.away)); };
  const auto experience = [](const World& world, const Match& match, int club) -> Json {
    const Json points = experienceFor(world, match, club);
    return {{"total_xp", sumOf(points)}, {"breakdown", points}};
  };
  // Gate money goes to the home club alone, hence the 0 for the guests. The ladder points and the
  // entry into the league are read from the match, where conclude has put them.
  Json result{{"xp", ofBoth(experience)},
              {"ratings", simulation.ratings()},
              {"ladder_pts", match.ladderGain},
              {"score", simulation.score()},
              {"mom", simulation.manOfTheMatch()},
              {"attendance_cash", sides(match.tickets, 0)},
              {"bonus_cash", ofBoth(bonusFor)},
              {"personnel_text", ofBoth(remarkOn)},
              {"routine", sides(0.1, 0.1)},
              {"possession", simulation.possession()},
              {"entering_league", match.leadsToLeague}};
  // The kicks differ only after a shoot-out, which cannot end level. Without one both are equal,
  // and the client gets no such entry.
  if (match.homeKicks != match.awayKicks) result["shoot_out"] = shootOutOf(match);
  return result;
}

const char* nameOf(Match::Type type) {
  switch (type) {
    case Match::League:
      return "league";
    case Match::Cup:
      return "cup";
    case Match::InternationalGroup:
      return "international_cup_group";
    case Match::InternationalKnockout:
      return "international_cup_knockout";
    case Match::InternationalFinal:
      return "international_cup_final";
    // Ladder matches end up here as well and are told as friendly.
    default:
      return "friendly";
  }
}

Json playInfo(const World& world, const Match& match, int club) {
  const qint64 toKickOff = secondsToKickOff(world, match);
  // Being due is not enough: a match that runs or is over cannot begin again. Ninety seconds
  // before kick-off the client gets play_now false, play_in 90 and play_before -1.
  const bool mayBegin = toKickOff == 0 && !match.isLive && !match.isPlayed() && takesPart(world, club, match);
  Json info{{"play_now", mayBegin},
            {"is_live", match.isLive},
            {"play_in", toKickOff},
            {"play_before", mayBegin ? secondsLeft(world, match) : -1}};
  if (match.home == club) info["next_home_match"] = toKickOff;
  if (isCup(match) && match.stage == 1) info["prep_status"] = match.isPrepared;
  if (const Json firstLeg = Cups::firstLegTold(world, match); !firstLeg.is_null()) info["previous_match"] = firstLeg;
  return info;
}

Json fixture(const World& world, const Match& match, int club) {
  const Club &home = world.clubs()[std::size_t(match.home)], &away = world.clubs()[std::size_t(match.away)];
  // Rounds count on through the seasons from 0. Whole division puts rounds 0 to roundsInSeason - 1
  // into season seasonsBefore + 1, and the next round into the one after.
  Json fixture{{"id", match.id},
               {"match_id", match.id},
               {"match_type_text", match.type},
               {"match_type_text_long", nameOf(match.type)},
               {"match_time", kickOffOf(world, match)},
               {"season", Rules::seasonsBefore + 1 + match.round / Rules::roundsInSeason},
               {"show_score", match.isPlayed()},
               {"is_live", match.isLive},
               {"play_info", playInfo(world, match, club)},
               {"home_team_id", home.id()},
               {"away_team_id", away.id()},
               {"home_team_info", teamInfo(home)},
               {"away_team_info", teamInfo(away)}};
  if (match.isPlayed()) {
    fixture["home_score"] = match.homeScore;
    fixture["away_score"] = match.awayScore;
    if (match.homeKicks != match.awayKicks) fixture["shoot_out"] = shootOutOf(match);
  }
  return fixture;
}

Json clubsOf(World& world, const Match& match) {
  return clubsInMatch(world, teamOf(world, world.clubs()[std::size_t(match.home)]),
                      teamOf(world, world.clubs()[std::size_t(match.away)]));
}

Json clubsOfLesson(World& world, int club, bool isOwnChoice) {
  Club& own = world.clubs()[std::size_t(club)];
  // chooseLineup changes the squad itself, so a copy is kept and put back once the cards are made.
  // The lesson leaves the manager's own line-up as it was.
  const std::vector<Player> squad = own.squad;
  if (!isOwnChoice) chooseLineup(world, own);
  // The rival is the next club in the list, and the last club meets the first: of 20 clubs, number
  // 19 plays number 0.
  Json clubs = clubsOf(world, {.home = club, .away = (club + 1) % int(world.clubs().size())});
  own.squad = squad;
  // Only the cards are changed. Both places are set together, as clubInMatch has made them equal.
  for (Json& player : clubs["home"]["lineup"]) {
    if (player["match_position"] == "fc") player["field_position"] = player["match_position"] = "fcr";
  }
  return clubs;
}

// Makes up a match that is not kept in the world, just to carry the score into resultOf. As a
// friendly it brings no win bonus.
Json resultOfLesson(const World& world, const MatchSimulation& simulation) {
  return resultOf(
      world,
      {.away = 1, .type = Match::Friendly, .homeScore = simulation.goals(true), .awayScore = simulation.goals(false)},
      simulation);
}

}  // namespace Matches
