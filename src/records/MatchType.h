#pragma once

#include "core/util/Json.h"

namespace Navigation {
enum class PageState;
}

/// What is played. Every screen takes its names, its picture and its way on from here. A code that this client doesn't
/// know yet is simply a match.
struct MatchType {
  /// Those of a club's season come first: its fixtures are filtered by them.
  enum Competition {
    League,
    Cup,
    ChampionsLeague,
    FanLeague,
    Friendly,
    WorldTour,
    EarlierWorldTour,
    Ladder,
    PreSeason,  // the first match, which has no code
    Unknown
  };
  static constexpr std::size_t ofTheSeason = 5;

  /// By the server's code, such as "clf".
  static MatchType of(const QString& code);

  Competition competition = Unknown;
  bool isGroupStage = false;
  bool isKnockOut = false;  // the loser of this one match is out

  bool is(Competition one) const { return competition == one; }
  QString name() const;         // "Champions League"
  QString shortName() const;    // "CL", where it is narrow
  QString matchName() const;    // "Champions League match"
  QString matchesName() const;  // "Champions League matches", as within a sentence
  const char* picture() const;
  Navigation::PageState page() const;  // Page_Empty where there is none
  /// Whether its rounds are named before the match, on a plate that leads to the competition.
  bool hasRounds() const { return competition <= ChampionsLeague; }
};

void read(const Json& json, MatchType& type);

/// Whether the winner lifts the cup, by what the server tells of its competition.
bool isFinal(const MatchType& type, const Json& tournament);
