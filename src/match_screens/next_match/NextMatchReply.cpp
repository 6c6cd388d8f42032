/*
 * Reads the server's reply into a NextMatchReply and answers two questions about it: how far the
 * club is from a league, and whether all competitions pause. The top-level read takes the statuses
 * first, then the tour, then each competition's match on its own. Fields that the reply lacks are
 * meant to be optional, so the order of reading matters mainly where two sources set the same
 * field, as with the tour's status.
 */
#include "match_screens/next_match/NextMatchReply.h"

#include "records/ReadAsFarAsPossible.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

NextMatchReply::LeagueStatus NextMatchReply::leagueStatus() const {
  // A league match between seasons still counts as AVAILABLE, since only its presence is asked.
  if (match(Competition::League)) return LeagueStatus::AVAILABLE;
  // With 1 match played of 3 required the answer is NOT_AVAILABLE; at 3 of 3 it is WAITING, unless
  // the tour has not started.
  const bool hasEarnedIt = tourMatches >= tourMatchesRequired && worldTour != WorldTourStatus::NOT_STARTED;
  return hasEarnedIt ? LeagueStatus::WAITING : LeagueStatus::NOT_AVAILABLE;
}

bool NextMatchReply::isSeasonUpdate() const {
  // A competition without a match does not count as over, so one missing block makes the whole
  // answer false.
  const auto isOver = [this](Competition one) { return match(one) && match(one)->isSeasonUpdate; };
  return worldTour == WorldTourStatus::SEASON_UPDATE && isOver(Competition::League) && isOver(Competition::Cup) &&
         isOver(Competition::ChampionsLeague);
}

static void readPlayInfo(const Json& json, ComingMatch& match) {
  const Members member(json);
  member("play_now", match.playNow);
  member("is_live", match.isLive);
  member("play_in", match.playIn);
  member("play_before", match.playBefore);
  member("next_home_match", match.nextHomeMatch);
  member("prep_status", match.isPrepared);
  member("previous_match", match.firstLeg);
  member("show_intro", match.showsIntro);
}

static void read(const Json& json, ComingMatch& match) {
  const Members member(json);
  member("season_update", match.isSeasonUpdate);
  // Between seasons nothing but the flag is read, and the other fields keep their initial values.
  if (match.isSeasonUpdate) return;
  member("match_id", match.id);
  if (CheckIfJTokenExists(json, "play_info")) readPlayInfo(json["play_info"], match);
  member.filled("home_team", match.home);
  member.filled("away_team", match.away);
  if (!CheckIfJTokenExists(json, "best_players")) return;
  const Json& best = json["best_players"];
  if (CheckIfJTokenExists(best, "home_team")) match.bestOfHome = Zarvo::Player::PlayersFromToken(best["home_team"]);
  if (CheckIfJTokenExists(best, "away_team")) match.bestOfAway = Zarvo::Player::PlayersFromToken(best["away_team"]);
}

static void read(const Json& json, NextMatchReply::Campaign& campaign) {
  const Members member(json);
  member("expires_in", campaign.expiresIn);
  member("multiplier", campaign.multiplier);
}

static void readWorldTour(const Json& json, NextMatchReply& reply) {
  using enum NextMatchReply::WorldTourStatus;
  const Members member(json);
  member("tickets", reply.tickets);
  member("total_matches", reply.tourMatches);
  member("total_matches_required", reply.tourMatchesRequired);
  member.filled("campaign", reply.campaign);
  bool hasNotStarted = false, isSeasonUpdate = false;
  member("not_started", hasNotStarted);
  member("season_update", isSeasonUpdate);
  // The first condition that holds wins, so `not_started` outranks a `match_id` in the same block.
  // The last two tests ask only whether the field exists and do not read its value.
  reply.worldTour = hasNotStarted                              ? NOT_STARTED
                    : isSeasonUpdate                           ? SEASON_UPDATE
                    : CheckIfJTokenExists(json, "no_opponent") ? NO_OPPONENT
                    : CheckIfJTokenExists(json, "match_id")    ? LIVE
                                                               : READY;
}

static Competition tabOf(const QString& code) {
  if (code == "c") return Competition::Cup;
  if (code == "cl") return Competition::ChampionsLeague;
  // An unknown or missing code opens the league's tab.
  return code == "ch" ? Competition::WorldTour : Competition::League;
}

void read(const Json& json, NextMatchReply& reply) {
  const Members data(json);
  data("season_day", reply.seasonDay);
  reply.hasMatch = CheckIfJTokenExists(json, "match") && json["match"].is_object();
  // Without a match object the season day is all that is read.
  if (!reply.hasMatch) return;

  const Members member(json["match"]);
  QString tab;
  member("match_status", "match_tab", tab);
  reply.firstTab = tabOf(tab);
  member("match_status", "l", reply.leagueDay);
  member("match_status", "c", reply.cupStatus);
  member("match_status", "cl", reply.championsLeagueStatus);
  bool isEarlierTourOver = false;
  // Has to be read before `wt2`, because readWorldTour always sets the status and so overrides the
  // earlier tour.
  member("wt", "season_update", isEarlierTourOver);
  if (isEarlierTourOver) reply.worldTour = NextMatchReply::WorldTourStatus::SEASON_UPDATE;
  if (Json tour; member.filled("wt2", tour)) readWorldTour(tour, reply);

  // A match that cannot be read counts as none: the other tabs still have theirs.
  constexpr std::array keys{"l", "c", "cl", "wt2"};
  // The index links a key to its place in `matches`, so the keys have to keep the order by which
  // matches are looked up.
  for (std::size_t i = 0; i < keys.size(); ++i) {
    Zarvo::readAsFarAsPossible("A next match:", [&] {
      // The match is filled in a local first, so one that fails halfway is not stored half read.
      if (std::optional<ComingMatch> match; member.filled(keys[i], match)) reply.matches[i] = match;
    });
  }
}
