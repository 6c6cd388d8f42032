/*
 * Reads the season's evaluation from the server and turns each competition's result into words and
 * flags for the screen. The words come from the round or text, while a win is judged by the
 * picture's number alone, so the two are independent. The board's comment is mapped to a term
 * separately.
 */
#include "home/season/SeasonEvaluation.h"

#include "platform/Translations.h"

namespace {

QString earlyRound(int number) { return text("Tournaments/RoundNames/Round") + " " + QString::number(number); }

/// The server counts back from the final, or writes a word.
QString wordsOf(const SeasonEvaluation::Result& result, QString (*nameOf)(int round)) {
  // The round has priority; the text only stands in when there is none.
  const QString reached = result.round.isEmpty() ? result.text : result.round;
  if (reached.isEmpty()) return "-";
  bool isNumber = false;
  const int round = reached.toInt(&isNumber);
  // In the cup "3" gives the semi-final. Anything that isn't a number is searched for known words,
  // and otherwise ends as a dash.
  if (isNumber) return nameOf(round);
  if (reached.contains("win")) return text("Tournaments/Winner");
  if (reached.contains("runner")) return text("Matches/NextMatch/RunnerUp");
  if (reached.contains("dnq")) return text("Matches/NextMatch/NotQualified_CL");
  return "-";
}

QString cupRound(int round) {
  static constexpr std::array terms{"Winner", "RunnerUp", "SemiFinal", "QuarterFinal", "Roundof16", "Roundof32"};
  if (round >= 1 && round <= int(terms.size())) {
    return text(QStringLiteral("Tournaments/RoundNames/") + terms[std::size_t(round - 1)]);
  }
  constexpr int firstRound = 10;
  // Rounds beyond the named six are turned round to count from the start: 7 gives round 4 and 9
  // gives round 2. From 10 on, and for zero or less, it is round 1.
  return earlyRound(round > 0 && round < firstRound ? firstRound + 1 - round : 1);
}

QString championsRound(int round) {
  static constexpr std::array terms{"Winner", "RunnerUp", "SemiFinal", "QuarterFinal", "Roundof16"};
  const bool isKnockout = round >= 1 && round <= int(terms.size());
  // Any number outside 1 to 5, zero and negative ones included, means the group stage.
  return text(QStringLiteral("Tournaments/RoundNames/") + (isKnockout ? terms[std::size_t(round - 1)] : "Group Stage"));
}

}  // namespace

static void read(const Json& json, SeasonEvaluation::Result& result) {
  const Members member(json);
  member("image", result.image);
  member("text", result.text);
  member("round_number", result.round);
}

static void read(const Json& json, SeasonEvaluation::Status& status) {
  const Members member(json);
  member("league", status.league);
  member("cup", status.cup);
  member("cl", status.champions);
}

void read(const Json& json, SeasonEvaluation& evaluation) {
  const Members member(json);
  member("tournament_status", evaluation.tournaments);
  member("board_comment", evaluation.boardComment);
  member("unique_daily_logins", evaluation.loginDays);
  member("rewards", evaluation.rewards);
}

SeasonOutcome leagueOutcome(const SeasonEvaluation::Result& league) {
  constexpr int promotion = 2, title = 3;  // pictures
  const QString& place = league.round.isEmpty() ? league.text : league.round;
  bool isNumber = false;
  const int number = place.toInt(&isNumber);
  const bool isPromotion = league.image == promotion;
  QString words = "-";
  // The promotion picture outranks a place: place 2 reads "#2" with another picture, but as a
  // promotion with this one.
  if (isNumber && !isPromotion) {
    words = "#" + QString::number(number);
  } else if (isPromotion || league.text.contains("promotion")) {
    words = text("Tournaments/Promotion");
  } else if (league.text.contains("win")) {
    words = text("Tournaments/Winner");
  }
  // The flag follows the picture only, so a text that says promotion can give the words without
  // it.
  return {.words = words, .isWon = league.image == title, .isPromotion = isPromotion};
}

SeasonOutcome cupOutcome(const SeasonEvaluation::Result& cup) {
  // Every picture above 1 counts as won here, whereas the Champions League accepts only 2.
  return {.words = wordsOf(cup, cupRound), .isWon = cup.image > 1};
}

SeasonOutcome championsOutcome(const SeasonEvaluation::Result& champions) {
  return {.words = wordsOf(champions, championsRound), .isWon = champions.image == 2};
}

const char* boardTerm(int comment) {
  static constexpr std::array terms{"Staff/Seasonevaluation/v1",      "Staff/Seasonevaluation/v2andv3",
                                    "Staff/Seasonevaluation/v2andv3", "Staff/Seasonevaluation/v4",
                                    "Staff/Seasonevaluation/v5",      "Staff/Seasonevaluation/v6",
                                    "Staff/Seasonevaluation/v7"};
  constexpr int solid = 4;
  // Comments count from 1, the table from 0. Numbers outside 1 to 7 take the fourth term, so 0 and
  // 9 both give v4.
  return terms[std::size_t((comment >= 1 && comment <= int(terms.size()) ? comment : solid) - 1)];
}

// Must stay in step with the table above: these are its last two terms.
bool isReproach(int comment) { return comment == 6 || comment == 7; }
