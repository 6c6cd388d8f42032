/*
 * Decides from the server's reply how a competition stands, then turns that state into words, a
 * button and a way to go. The state comes first, out of the season flag, the cup status and the
 * match's own times, and it indexes one table that supplies the texts. The times then add a
 * countdown, or replace the words where no time is known. The world tour skips the table and
 * builds its panel straight from its status. Tabs take a coarser path of their own, which tells
 * the round or the fate but no times.
 */
#include "match_screens/next_match/MatchPanel.h"

#include "platform/Translations.h"
#include "records/roundNames.h"

namespace {

using enum NextMatchState;
constexpr auto League = Competition::League;
constexpr auto Cup = Competition::Cup;
constexpr auto ChampionsLeague = Competition::ChampionsLeague;
using Way = MatchPanel::Way;
using LeagueStatus = NextMatchReply::LeagueStatus;

// The strongest fact is asked first: a match that is live is Live even if it may also be kicked
// off. A season update is not asked here, so the caller has to rule it out before.
NextMatchState stateOfMatch(const ComingMatch& match, Competition competition, qint64 ownClub) {
  if (match.isLive) return Live;
  if (match.playNow) return Ready;
  const bool isLater = match.playIn > 0;
  // What leads here is that a preparation status was sent at all; its value then picks the state,
  // for the home and the away club alike. Without one the match is treated like any other.
  if (isLater && competition != League && match.isPrepared)
    return *match.isPrepared ? FinaleIsPrepared : PreparingFinale;
  const bool isSoon = match.playIn == ComingMatch::soon && competition != Cup;
  // Later is for the home club alone. A `playIn` of 0 is neither later nor soon, so at that moment
  // even the home club gets WaitingForHome.
  return match.isHome(ownClub) && (isLater || isSoon) ? Later : WaitingForHome;
}

std::optional<NextMatchState> fateOf(const QString& status) {
  static const std::map<QString, NextMatchState> fates{
      {"knocked_out", KnockedOut}, {"dnq", NotQualified}, {"to_be_drawn", WaitingForDraw},
      {"waiting", WaitingForDraw}, {"winner", Winner},    {"runner_up", RunnerUp}};
  // A round number such as "4" is not in the map and gives no fate, which lets stateOf go on to
  // the match itself.
  const auto fate = fates.find(status);
  return fate == fates.end() ? std::nullopt : std::optional(fate->second);
}

struct Texts {
  NextMatchState state;
  const char* words;
  const char* button;
  Way way;
};

// Indexed by NextMatchState, so the rows keep the order of that enum. NoLeague has no words here
// because whyNoLeague chooses among several reasons.
constexpr std::array texts{
    Texts{Ready, "Matches/homematch_playbefore_countdown", "Matches/NextMatch/GoToMatch", Way::Match},
    Texts{Live, "Matches/Live", "Matches/NextMatch/Watch", Way::Match},
    Texts{WaitingForHome, "Matches/next_home_countdown", "Matches/NextMatch/PrepareTactics", Way::Tactics},
    Texts{Later, "Matches/NextMatch/ReadyforKickoff_in", "Matches/NextMatch/PrepareTactics", Way::Tactics},
    Texts{PreparingFinale, "Matches/NextMatch/Kicks off in", "Matches/NextMatch/GoToMatch", Way::Match},
    Texts{FinaleIsPrepared, "Matches/NextMatch/Kicks off in", "Matches/NextMatch/GoToMatch", Way::Match},
    Texts{SeasonUpdate, "Matches/NextMatch/Season Done", "", Way::None},
    Texts{NoLeague, "", "Tournaments/TourneyNames/World Tour", Way::WorldTour},
    Texts{NotQualified, "Matches/NextMatch/NotQualified_CL", "Matches/NextMatch/GoToTournament", Way::Competition},
    Texts{KnockedOut, "Matches/NextMatch/KnockedOut", "Matches/NextMatch/GoToTournament", Way::Competition},
    Texts{WaitingForDraw, "Matches/NextMatch/WaitingForDraw", "Matches/NextMatch/GoToTournament", Way::Competition},
    Texts{RunnerUp, "Matches/NextMatch/RunnerUp", "Matches/NextMatch/GoToTournament", Way::Competition},
    Texts{Winner, "Tournaments/RoundNames/Winner", "Matches/NextMatch/GoToTournament", Way::Competition},
    Texts{Tour, "", "Matches/NextMatch/GoToTournament", Way::WorldTour}};

// A row that is moved or missing stops the build. The size check relies on Tour being the last
// state.
static_assert([] {
  for (std::size_t i = 0; i < texts.size(); ++i) {
    if (texts[i].state != NextMatchState(i)) return false;
  }
  return texts.size() == std::size_t(Tour) + 1;
}());

QString whyNoLeague(const NextMatchReply& reply, Competition competition) {
  // The cup gives one reason whatever the league's status is; only the league tells apart whether
  // the club has yet to earn its place or already waits for it.
  if (competition == Cup) return text("Matches/NextMatch/Nullleaguetext3");
  if (reply.leagueStatus() == LeagueStatus::WAITING) return text("Matches/NextMatch/Nullleaguetext2");
  return translations().counted("Matches/NextMatch/Nullleaguetext1", "[amount]", reply.tourMatchesRequired);
}

/// The words of a match depend on what the server tells of its times.
void addTimes(const ComingMatch& match, MatchPanel& panel) {
  switch (panel.state) {
    case Ready:
      // Without a positive time, such as with -1, the words that lead up to a countdown give way
      // to words that stand alone.
      if (match.playBefore > 0)
        panel.seconds = match.playBefore;
      else
        panel.words = text("Matches/bothmanagers_cankickoff");
      break;
    case WaitingForHome:
      // The time of the home club's turn goes first: with 30 here and a `playIn` of 60, the
      // countdown starts at 30. Only without it do the words change, and `playIn` then serves as
      // the countdown if it is positive.
      if (match.nextHomeMatch > 0) {
        panel.seconds = match.nextHomeMatch;
        break;
      }
      panel.words = text("Matches/NextMatch/Waitingfor_HomeTeam_KickOff");
      if (match.playIn > 0) panel.seconds = match.playIn;
      break;
    case Later:
    case PreparingFinale:
    case FinaleIsPrepared:
      if (match.playIn > 0)
        panel.seconds = match.playIn;
      else
        panel.words = text("Matches/NextMatch/KickOffSoon");
      break;
    default:
      break;
  }
}

QString noteOf(const ComingMatch& match, Competition competition) {
  if (competition == ChampionsLeague && !match.firstLeg.isEmpty()) {
    return text("Matches/first_leg_result").replace("[match_result]", match.firstLeg);
  }
  return competition == Cup && match.showsIntro ? text("Matches/NextMatch/Cup will begin Thursday") : QString();
}

MatchPanel worldTourPanel(const NextMatchReply& reply) {
  using enum NextMatchReply::WorldTourStatus;
  if (reply.worldTour == SEASON_UPDATE) return {.state = SeasonUpdate, .words = text("Misc/Season update")};
  if (reply.worldTour == LIVE) {
    return {.state = Live, .words = text("Matches/Live"), .button = "Matches/NextMatch/Watch", .way = Way::Match};
  }
  // NOT_STARTED, NO_OPPONENT and READY all end here, with the tickets as the large figure.
  return {.state = Tour,
          .words = text("Tournaments/Tickets"),
          .figure = QString::number(reply.tickets),
          .button = "Matches/NextMatch/GoToTournament",
          .way = Way::WorldTour};
}

QString roundOf(const QString& status, Competition competition) {
  bool isNumber = false;
  const int code = status.toInt(&isNumber);
  // An empty result tells cupTab that the status is a word, to be looked up with fateOf.
  if (!isNumber) return {};
  if (competition == Cup) {
    const QString name = cupRoundName(code);
    return name.isEmpty() ? text("Tournaments/RoundNames/Round") : name;
  }
  // The numbers 1 to 4 share the cup's names; any other, such as 5, is the group stage.
  return code >= 1 && code <= 4 ? cupRoundName(code) : text("Tournaments/RoundNames/Group Stage");
}

CompetitionTabText cupTab(const NextMatchReply& reply, Competition competition) {
  const bool isCup = competition == Cup;
  const QString& status = isCup ? reply.cupStatus : reply.championsLeagueStatus;
  const char* name = isCup ? "Tournaments/TourneyNames/Cup" : "Tournaments/TourneyNames/Champions League";
  if (reply.match(competition) && reply.match(competition)->isSeasonUpdate)
    return {name, text("Matches/Pending"), false};
  const QString round = roundOf(status, competition);
  if (!round.isEmpty()) return {name, round, true};
  // A word that fateOf does not know counts as the end of the competition and closes the tab. Of
  // the fates, only WaitingForDraw leaves it open, since the club is still in.
  const NextMatchState fate = fateOf(status).value_or(isCup ? KnockedOut : NotQualified);
  return {name, text(texts[std::size_t(fate)].words), fate == WaitingForDraw};
}

CompetitionTabText leagueTab(const NextMatchReply& reply) {
  const auto& match = reply.match(League);
  const bool isOpen = match && !match->isSeasonUpdate;
  return {"Tournaments/TourneyNames/League", isOpen ? matchDayName(reply.leagueDay.toInt()) : text("Matches/Pending"),
          isOpen};
}

CompetitionTabText worldTourTab(const NextMatchReply& reply) {
  constexpr auto name = "Tournaments/TourneyNames/World Tour";
  if (reply.seasonDay.isEmpty()) return {name, {}, true};
  if (reply.seasonDay == "season_done") return {name, text("Matches/NextMatch/Season Done"), false};
  return {name, text("Misc/Season day X of 14").replace("[day]", reply.seasonDay), true};
}

}  // namespace

// The order settles what wins when several facts hold. A season update hides an old cup status,
// and a league without a match is NoLeague whatever the cups say.
NextMatchState stateOf(const NextMatchReply& reply, Competition competition, qint64 ownClub) {
  if (competition == Competition::WorldTour) return worldTourPanel(reply).state;
  const auto& match = reply.match(competition);
  if (match && match->isSeasonUpdate) return SeasonUpdate;
  if (competition == League) return match ? stateOfMatch(*match, competition, ownClub) : NoLeague;

  const auto fate = fateOf(competition == Cup ? reply.cupStatus : reply.championsLeagueStatus);
  if (fate == KnockedOut) return KnockedOut;
  // Stands between the two uses of `fate` on purpose: without a league, a cup club that is knocked
  // out still learns that, but "dnq" becomes NoLeague. The Champions League skips this and stays
  // NotQualified.
  if (competition == Cup && reply.leagueStatus() != LeagueStatus::AVAILABLE) return NoLeague;
  if (fate) return *fate;
  return match ? stateOfMatch(*match, competition, ownClub) : WaitingForDraw;
}

MatchPanel panelOf(const NextMatchReply& reply, Competition competition, qint64 ownClub) {
  if (competition == Competition::WorldTour) return worldTourPanel(reply);
  MatchPanel panel{.state = stateOf(reply, competition, ownClub)};
  // The `::` is needed, because the reference being declared has the same name and would otherwise
  // refer to itself.
  const Texts& texts = ::texts[std::size_t(panel.state)];
  panel.words = panel.state == NoLeague ? whyNoLeague(reply, competition) : text(texts.words);
  panel.button = texts.button;
  panel.way = texts.way;
  if (panel.state == WaitingForDraw) panel.figure = "?";
  // For these competitions a state with a match comes only out of stateOfMatch, which stateOf
  // calls only when there is one, so the dereference below holds. A new state placed before
  // SeasonUpdate must keep to that.
  if (panel.hasMatch()) {
    const ComingMatch& match = *reply.match(competition);
    addTimes(match, panel);
    panel.note = noteOf(match, competition);
  }
  return panel;
}

CompetitionTabText tabTextOf(const NextMatchReply& reply, Competition competition) {
  if (competition == League) return leagueTab(reply);
  return competition == Competition::WorldTour ? worldTourTab(reply) : cupTab(reply, competition);
}

bool isLocked(const NextMatchReply& reply, Competition competition) {
  const auto isLive = [&](Competition one) { return reply.match(one) && reply.match(one)->isLive; };
  // A competition that is itself live stays open, so of two live ones neither is locked. The world
  // tour is not locked, and a live match there locks nothing, as the last line does not ask about
  // it.
  if (competition == Competition::WorldTour || !reply.match(competition) || isLive(competition)) return false;
  return isLive(League) || isLive(Cup) || isLive(ChampionsLeague);
}
