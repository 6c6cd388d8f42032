/*
 * Turns the server's JSON into a HubReply and picks the wording for a missing match and for the
 * countdown. The public read() at the end walks the top level, and the static overloads above it
 * fill the nested records. Keys may be missing, and then the defaults in the structs matter: the
 * countdown, for one, tells -1 from 0. The scripted match comes last, since it only fills a gap
 * that the real one left.
 */
#include "home/HubReply.h"

#include "platform/Translations.h"
#include "records/readName.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

// Only the last case has a number to fill in: with worldTourAmount at 5, the English text begins
// "Play 5 world tour matches".
QString HubReply::whyNoMatches() const {
  switch (leagueStatus) {
    case LeagueStatus::ENTERED:
      return text("Matches/NextMatch/No More Matches This Season") + "<br>" +
             text("Matches/NextMatch/New Season Starts Monday");
    case LeagueStatus::PENDING:
      return text("Matches/NextMatch/Nullleaguetext2");
    default:
      return translations().counted("Matches/NextMatch/Nullleaguetext1", "[amount]", worldTourAmount);
  }
}

// The same times mean different things by match type. With playNow false, playIn 60 and playBefore
// -1, a cup match waits for the home team, while a league match does so only if nextHomeMatch is
// -1; at 90 it says when it will be ready.
const char* HubReply::NextMatch::countdownTerm() const {
  constexpr auto mayKickOff = "Matches/homematch_playbefore_countdown";
  constexpr auto readyIn = "Matches/NextMatch/ReadyforKickoff_in";
  constexpr auto waiting = "Matches/NextMatch/Waitingfor_HomeTeam_KickOff";
  if (matchType.is(MatchType::Cup)) {
    if (playNow) return playIn == 0 && playBefore >= 1 ? mayKickOff : readyIn;
    return playBefore == -1 && playIn >= 1 ? waiting : readyIn;
  }
  if (matchType.is(MatchType::League)) {
    if (playNow && playIn == 0 && playBefore >= 1) return mayKickOff;
    if (playNow && playIn == 0 && playBefore == -1) return "Matches/bothmanagers_cankickoff";
    // The fallback for a league match is "waiting", where the cup above falls back to "ready in".
    return !playNow && playBefore == -1 && playIn >= 1 && nextHomeMatch != -1 ? readyIn : waiting;
  }
  return matchType.is(MatchType::ChampionsLeague) ? "Matches/NextMatch/Kicks off in" : mayKickOff;
}

static void readOpponent(const Json& club, HubReply::NextMatch& match) {
  const Members member(club);
  readName(member, "name", match.opponent);
  readName(member, "manager_name", match.opponentManager);
  member("kit", match.opponentKit);
}

static void read(const Json& json, HubReply::NextMatch& match) {
  const Members member(json);
  member("match_type", match.matchType);
  Json opponent;
  if (member.filled("opponent_info", opponent)) readOpponent(opponent, match);
  member("own_kit", match.ownKit);
  member("play_info", "play_in", match.playIn);
  member("play_info", "play_before", match.playBefore);
  member("play_info", "next_home_match", match.nextHomeMatch);
  member("play_info", "is_live", match.isLive);
  member("play_info", "play_now", match.playNow);
}

static void read(const Json& json, HubReply::Quest& quest) {
  const Members member(json);
  member("id", quest.id);
  member("type", quest.type);
  member("reward", quest.reward);
  member("text_replace", quest.replace);
  member("current_amount", quest.current);
  member("goal", quest.goal);
  member("claimable", quest.claimable);
}

static void read(const Json& json, HubReply::Achievement& achievement) {
  const Members member(json);
  member("type", achievement.type);
  member("progress", achievement.progress);
  member("gift_rarity", achievement.gift_rarity);
  member("current_level", achievement.current_level);
  member("claimable", achievement.claimable);
  member("current_value", achievement.current_value);
  member("goal_value", achievement.goal_value);
  member("league_type", achievement.league_type);
  member("league_division", achievement.league_division);
}

static void read(const Json& json, HubReply::ManagerInfo& info) {
  const Members member(json);
  member("xp", info.xp);
  // The two numbers come from different levels: the goal in points from "next", the level itself
  // from "current".
  member("next", "xp", info.nextXp);
  member("current", "level", info.level);
  member("percent", info.percent);
  // A count that doesn't fit an int, such as 99999999999, leaves the boosters at 0, and the level
  // and points beside it are still read.
  member.ifReadable("available_boosters", info.available_boosters);
}

void read(const Json& json, HubReply& reply) {
  const Members member(json);
  member("season_evaluation_claim", reply.seasonEvaluationClaim);
  member("league_status", reply.leagueStatus);
  member("to_next_quest", reply.toNextQuest);
  if (Json gift; member.filled("gifts", gift)) reply.gift = Zarvo::Gift::GiftFromToken(gift);
  // Side panels: a value that can't be read leaves them out instead of failing the page.
  member.ifReadable("show_connect", reply.showConnect);
  member.ifReadable("achievement", reply.achievement);
  member.ifReadable("manager_info", reply.managerInfo);
  member.ifReadable("quests", reply.quests);
  // An empty list stands for no match here, so nextMatch stays unset and the check for a scripted
  // one below can apply.
  member.filled("next_match", reply.nextMatch);
  member("matches", reply.matches);
  member("wt_amount", reply.worldTourAmount);

  // A real match goes first. The whole path is checked before it is indexed below, and the match
  // gets no times, which isScripted tells the box that shows it.
  if (!reply.nextMatch && CheckIfJTokenExists(json, "fake_match", "match", "clubs", "away")) {
    reply.nextMatch = HubReply::NextMatch{};
    reply.nextMatch->matchType = {MatchType::PreSeason};
    reply.nextMatch->isScripted = true;
    readOpponent(json["fake_match"]["match"]["clubs"]["away"], *reply.nextMatch);
  }
}
