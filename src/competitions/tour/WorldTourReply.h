#pragma once

#include "competitions/tour/prizes/SeasonReward.h"
#include "records/Club.h"
#include "records/LiveMatch.h"

/// A prize that stands at a number of points, and is won once.
struct LifetimeReward {
  int points = 0;
  QString image;  // such as "cash3" or "player_rare"
  int rarity = 0;
  QString term;  // what it is called
  qint64 amount = 0;
  bool isClaimable = false, isClaimed = false;

  bool isChest() const { return image == "chest"; }
  QString sprite() const;
  QString text() const;
};

/// A match of the tour.
struct TourMatch {
  qint64 id = 0;    // 0 until it has been arranged
  QString result;   // empty while it is still to come
  QString outcome;  // "win", "draw" or "loss"
  int points = 0;
  Zarvo::Club club;
};

/// The journey through one country.
struct WorldTour {
  int number = 0;
  QString country;  // code
  bool isComplete = false;
  int bonusPoints = 0;
  qint64 startIn = 0;  // seconds that the club is still on its way there
  std::vector<TourMatch> matches;

  /// The number of matches that are over, which is the place of the next one.
  std::size_t played() const;
  const TourMatch* next() const { return played() < matches.size() ? &matches[played()] : nullptr; }
  bool isNext(qint64 rival) const { return next() && next()->club.id == rival; }
  /// Nothing when the tour doesn't lead to this club.
  const TourMatch* against(qint64 rival) const;
  QString lastOutcome() const { return played() > 0 ? matches[played() - 1].outcome : QString(); }
};

struct WorldTourReply {
  bool isRefused = true;  // then the rest is unknown

  struct Campaign {
    qint64 expiresIn = 0;  // seconds
    int multiplier = 1;
  };

  int tickets = 0, ticketsMax = 0;
  qint64 nextTicketIn = 0;  // seconds
  bool isInLeague = true;
  int matchesToLeague = 0;  // that a new club plays here before it gets into one
  int pointsTotal = 0, pointsSeason = 0;
  std::vector<LifetimeReward> lifetimeRewards;
  std::vector<SeasonReward> seasonRewards;
  std::optional<Campaign> campaign;
  std::optional<WorldTour> tour;
  std::vector<Zarvo::LiveMatch> liveMatches;

  /// The one that waits to be claimed, or none.
  const LifetimeReward* claimable() const;
  bool isLive(const TourMatch& match) const;
  /// A new club is told how many matches there are to its league.
  bool isIntroduction() const { return !isInLeague && tour && tour->number == 1 && tour->played() <= 4; }
};

/// Where the club goes when it has finished a tour.
struct NextCountry {
  QString code;
  qint64 availableIn = 0;  // seconds
};

void read(const Json& json, LifetimeReward& reward);
void read(const Json& json, NextCountry& next);
/// The whole reply, not only its "data".
void read(const Json& json, WorldTourReply& reply);

/// Where the prize stands that the manager is at: it waits to be claimed, or comes next. 0 when he has them all.
int nextPrize(const std::vector<LifetimeReward>& rewards, int points);
/// How far a manager has come among prizes that stand side by side: 0 to 1.
double shareOf(const std::vector<LifetimeReward>& rewards, int points);
