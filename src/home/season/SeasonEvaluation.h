#pragma once

#include "core/util/Json.h"

/// How the last season went, as the server tells it.
struct SeasonEvaluation {
  struct Result {
    int image = 0;
    QString text;
    QString round;  // a number: the place or the round that was reached
  };
  struct Status {
    Result league, cup, champions;
  };
  Status tournaments;
  int boardComment = 0;
  std::optional<double> loginDays;
  Json rewards = Json::array();

  static constexpr int days = 14;  // of a season
};

void read(const Json& json, SeasonEvaluation& evaluation);

/// What has been reached in one competition, in the words of the player.
struct SeasonOutcome {
  QString words;
  bool isWon = false;
  bool isPromotion = false;
};
SeasonOutcome leagueOutcome(const SeasonEvaluation::Result& league);
SeasonOutcome cupOutcome(const SeasonEvaluation::Result& cup);
SeasonOutcome championsOutcome(const SeasonEvaluation::Result& champions);

/// The term of what the board says.
const char* boardTerm(int comment);
/// Whether that is a reproach.
bool isReproach(int comment);
