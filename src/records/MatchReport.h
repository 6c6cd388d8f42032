#pragma once

#include "core/util/Json.h"

namespace Zarvo {

/// A manager's card that strengthens one line of his team for some minutes.
enum class MatchBooster { NONE, DCARD, MCARD, ACARD };

/// What happened in a match, minute by minute: the words and clips that tell it and the changes behind them.
struct MatchReport {
  struct MatchText {
    QString text;    // with placeholders
    QString team;    // "a": about the event's club, "d": about the other one
    QString effect;  // what appears with it, such as "goal"
  };
  /// The clip of the text at the same place.
  struct MatchVideo {
    QString id;
    int property = 0;  // number on the sign that the clip shows
    qint64 goalkeeper = 0;
    std::array<qint64, 5> def{}, att{};  // the players in it; 0 for anyone
    bool empty = true;
  };
  struct MinuteContent {
    QString highlight;  // the part of the pitch to light up
    std::vector<MatchText> texts;
    std::vector<MatchVideo> clips;
    bool refText = false;
    bool boost = false;
  };

  /// Only one of the three is set.
  struct TacticalChange {
    qint64 team = 0;
    int mentality = 0;
    int style = 0;
    int focus = 0;
  };
  struct PlayerChange {
    qint64 player = 0;
    QString position;
  };
  struct Sub {
    qint64 player_in = 0;  // 0 when an injured player is not replaced
    qint64 player_out = 0;
    qint64 injury = 0;  // the injured player
  };
  struct Shot {
    qint64 assist = 0;
    qint64 player = 0;
    qint64 team = 0;
    QString target;  // "on" or "off"
    bool goal = false;
    bool setPiece = false;
    bool penalty = false;
  };
  struct Boost {
    qint64 team = 0;
    int mins = 0;
    MatchBooster type = MatchBooster::NONE;
  };
  struct Parameters {
    std::optional<TacticalChange> tacticalChange;
    std::optional<PlayerChange> player_change;
    std::optional<Sub> sub;
    std::optional<Shot> shot;
    std::optional<Boost> boost;
    // The players who were shown a card.
    qint64 yellow = 0;
    qint64 yellow_red = 0;
    qint64 red = 0;
  };

  struct MinuteEvent {
    QString name;
    qint64 club = 0;
    std::vector<MinuteContent> minuteContent;
    std::vector<Parameters> parameters;
    int priority = 0;  // above that of the match's settings, it is counted but not told
    QString score;
    int ms = 0;  // how long the minute lasts
  };
  using Minutes = std::map<int, std::vector<MinuteEvent>>;

  /// A match that was not played has a winner all the same.
  struct Forfeit {
    qint64 winner = 0;
    int home_score = 0, away_score = 0;
  };

  // Added time of the first half goes past 45; the second half starts at 46 all the same.
  Minutes half1, half2, extra1, extra2, penalties;
  /// Their names in JSON, in the order of play.
  static const std::array<std::pair<const char*, Minutes MatchReport::*>, 5> phases;
  std::optional<Forfeit> forfeit;

  /// Takes up the minute that a live message tells of. Null when it is known already or there is none in the message.
  const std::vector<MinuteEvent>* AddToLiveReport(const Json& message);
};

/// An event, a line or a clip that makes no sense is left out; the rest of the match is told.
void read(const Json& json, MatchReport& report);

}  // namespace Zarvo
