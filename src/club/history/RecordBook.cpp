/*
 * Turns the raw marks of a record book into rows of text that a page can show unchanged. The two
 * public builders fix which records appear and in what order; for each, the type of the mark picks
 * the overload of row that words it. A missing mark still gives a row, with a dash for both texts,
 * so the length of a list never depends on the data. RecordRow keeps icon and term as bare
 * pointers, which is why string literals are passed.
 */
#include "club/history/RecordBook.h"

#include "core/util/DateAndTimeHelper.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"

namespace {

using LocalizeHelper::Listed;
using Record = Zarvo::Record;

constexpr auto none = RecordRow::none;
constexpr auto ball = "icons/matchGoal", boot = "icons/matchShotON", star = "icons/star", cash = "effects/cash",
               up = "icons/zoneUp", down = "icons/zoneDown";

// Zero or less means that the time is unknown and gives the dash.
QString day(qint64 time) {
  using enum DateAndTimeHelper::TimeConvertOptionsEnum;
  return time > 0 ? DateAndTimeHelper::TimeConverter(time, DateMonthAbbrYearAbbar) : none;
}

// Gives an empty text for zero or less, unlike day, so that callers can test for it and leave the
// season out.
QString inSeason(qint64 season) {
  return season > 0 ? text("Clubs/Season number").replace("[season]", QString::number(season)) : "";
}

// An amount of 0 counts as no record, and the player's id then stays 0, for which PlayerHero shows
// nobody. Otherwise 5 goals in season 3 give the name with the season as who, and "5" as value.
// For cash the season is left out and the amount is written as money.
RecordRow row(const char* icon, const char* term, const std::optional<Record::PlayerMark>& mark, bool isCash = false) {
  if (!mark || mark->amount == 0) return {icon, term, none, none};
  const QString season = inSeason(mark->season);
  return {icon, term, isCash || season.isEmpty() ? mark->player_name : Listed({mark->player_name, season}),
          isCash ? UtilityFunctions::CashToString(double(mark->amount), true) : QString::number(mark->amount),
          mark->player_id};
}

RecordRow row(const char* icon, const char* term, const std::optional<Record::MatchMark>& mark) {
  // The server's own dash for a result counts as none, too, so it never appears beside an
  // opponent.
  if (!mark || mark->result.isEmpty() || mark->result == none) return {icon, term, none, none};
  const QString opponent = against(mark->opponent);
  return {icon, term, mark->time > 0 ? Listed({opponent, day(mark->time)}) : opponent, mark->result};
}

RecordRow row(const char* icon, const char* term, const std::optional<Record::Streak>& mark) {
  if (!mark || mark->amount == 0) return {icon, term, none, none};
  const QString from = day(mark->time), to = day(mark->time_to);
  // A streak that began and ended on the same day shows that day once. Two unknown times also
  // compare equal, as both are dashes, and give a single dash.
  return {icon, term, from == to ? from : from + " - " + to, QString::number(mark->amount)};
}

// An amount of 0 is kept here, unlike in the overloads for players and streaks: for a record such
// as the fewest goals scored in a season, 0 is a real value. Only a missing mark gives dashes.
RecordRow row(const char* icon, const char* term, const std::optional<Record::SeasonMark>& mark) {
  return mark ? RecordRow{icon, term, inSeason(mark->season), QString::number(mark->amount)}
              : RecordRow{icon, term, none, none};
}

}  // namespace

// Shared with the history page, so it stands outside the unnamed namespace. The name appears only
// where the translation has the placeholder.
QString against(const QString& opponent) { return text("Clubs/Records/Against").replace("[opponent]", opponent); }

// The goal scorer has to stay first, here and in seasonRecords: ClubRecords_Slide takes the front
// row for the large player and lists the rest.
std::vector<RecordRow> allTimeRecords(const Record& book) {
  return {row(ball, "Clubs/Records/MostGoals", book.mostGoals),
          row("icons/nextMatch", "Clubs/Records/MostMatchesPlayed", book.mostMatches),
          row(boot, "Clubs/Records/MostAssists", book.mostAssists),
          row(cash, "Clubs/Records/MostExpensivePurchase", book.mostExpensivePurchase, true),
          row(cash, "Clubs/Records/MostExpensiveSale", book.mostExpensiveSale, true),
          row(up, "Clubs/Records/BiggestWin", book.biggestVictory),
          row(down, "Clubs/Records/GreatestLoss", book.biggestDefeat),
          row(ball, "Clubs/Records/MostGoalsInAMatch", book.mostGoalsInMatch),
          row(up, "Clubs/Records/MostMatchesWonInARow", book.matchesWonInARow),
          row(down, "Clubs/Records/MostMatchesLostInARow", book.matchesLostInARow),
          row(up, "Clubs/Records/LongestStreakWithoutConceeding", book.matchesWithoutConceding),
          row(down, "Clubs/Records/LongestStreakWithoutScoring", book.matchesWithoutScoring)};
}

std::vector<RecordRow> seasonRecords(const Record& book) {
  return {row(ball, "Clubs/Records/MostGoals", book.seasonGoals),
          row(boot, "Clubs/Records/MostAssists", book.seasonAssists),
          row(star, "Clubs/Records/BestAverageRating", book.seasonRating),
          row(up, "Clubs/Records/MostPoints", book.mostPointsSeason),
          row(down, "Clubs/Records/FewestPoints", book.fewestPointsSeason),
          row(up, "Clubs/Records/MostGoalsScored", book.mostGoalsSeason),
          row(down, "Clubs/Records/FewestGoalsScored", book.fewestGoalsSeason),
          row(up, "Clubs/Records/FewestGoalsAgainst", book.fewestGoalsAgainstSeason),
          row(down, "Clubs/Records/MostGoalsAgainst", book.mostGoalsAgainstSeason)};
}
