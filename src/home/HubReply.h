#pragma once

#include "records/Fixture.h"
#include "records/Gift.h"
#include "records/LeagueStatus.h"

/// What the server tells about the home screen.
struct HubReply {
  static constexpr auto call = "club/get-manager-hub";

  /// The next opponent, and from when on the match can be played.
  struct NextMatch {
    MatchType matchType;
    QString opponent;
    QString opponentManager;
    std::optional<Zarvo::ClubKit> opponentKit;
    std::optional<Zarvo::ClubKit> ownKit;  // where the club changes into another one
    qint64 playIn = 0;                     // seconds until it begins
    qint64 playBefore = 0;                 // seconds in which the user may begin it
    qint64 nextHomeMatch = -1;
    bool isLive = false;
    bool playNow = false;
    bool isScripted = false;  // the tutorial's first match, which has no time

    /// The deadline that is shown.
    qint64 secondsLeft() const { return playBefore > 0 ? playBefore : qMax<qint64>(0, playIn); }
    /// What the countdown says, as a term with "[countdown]".
    const char* countdownTerm() const;
  };

  struct Quest {
    qint64 id = 0;
    QString type;
    std::vector<std::pair<QString, qint64>> reward;    // kind and amount
    std::vector<std::pair<QString, QString>> replace;  // placeholders of the description
    double current = 0;
    double goal = 0;
    bool claimable = false;

    bool operator==(const Quest&) const = default;
  };

  struct Achievement {
    QString type;
    double progress = 0;  // per cent
    int gift_rarity = 0;
    int current_level = 0;
    bool claimable = false;
    int current_value = 0;
    int goal_value = 0;
    QString league_type;
    int league_division = 0;
  };

  struct ManagerInfo {
    int xp = 0;
    int nextXp = 0;
    int level = 0;
    double percent = 0;
    int available_boosters = 0;
  };

  bool seasonEvaluationClaim = false;
  LeagueStatus leagueStatus = LeagueStatus::NOT_ENTERED;
  qint64 toNextQuest = 0;  // seconds
  std::optional<Zarvo::Gift> gift;
  bool showConnect = false;
  std::optional<Achievement> achievement;
  std::optional<ManagerInfo> managerInfo;
  std::vector<Quest> quests;
  std::optional<NextMatch> nextMatch;
  std::optional<std::vector<Zarvo::Fixture>> matches;
  int worldTourAmount = 0;  // matches to play before the club gets into a league

  /// What a club without matches is waiting for.
  QString whyNoMatches() const;
};

void read(const Json& json, HubReply& reply);
