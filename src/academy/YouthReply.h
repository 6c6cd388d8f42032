#pragma once

#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "records/Player.h"

/// What the academy offers: the kinds of search, what each costs and may find, and the goodwill that they earn.
struct YouthReply {
  struct Pull {
    int type = 0;
    double cost = 0;  // credits
    qint64 drop = 0;  // what it gets cheaper every day
    bool isAvailable = false;
    qint64 freeIn = -1;               // seconds until it can be used again, unless the server says nothing
    std::array<double, 2> chances{};  // per cent: of good players, and of a wonder kid
    // What an offer changes, per cent.
    int priceOff = 0;
    int morePotential = 0;

    bool isFree() const { return cost < 1; }
    double raisedChance(std::size_t which) const;
  };
  struct Goodwill {
    int points = 0;
    int pointsMax = 50;
    int rewardRarity = 5;  // of the chest
    bool isClaimable = false;
  };

  bool isSeasonUpdate = false;
  bool isFirstPull = false;
  qint64 timeToMidnight = 0;  // seconds
  std::vector<Pull> pulls;    // the cheapest first
  std::size_t shownFirst = 0;
  qint64 offerExpiresIn = 0;  // seconds; 0 without an offer
  bool isPriceOffer = false;
  std::array<double, 3> priceFactors{1, 1, 1};  // by how many wishes there are: for a position, for a type
  Goodwill goodwill;

  bool canChoose() const;
  /// Nothing to do but to wait for tomorrow, or for the first search.
  bool isResting() const { return !canChoose() && (isFirstPull || !goodwill.isClaimable); }
  /// While an offer lowers prices, wishes cost nothing.
  std::array<double, 3> priceFactorsNow() const { return isPriceOffer ? std::array{1.0, 1.0, 1.0} : priceFactors; }
  /// In credits.
  qint64 priceOf(const Pull& pull, int wishes) const;
  void endOffer();
};

/// What a search has brought. After a lost answer nobody tells the players.
struct FoundPlayers {
  std::optional<std::vector<Zarvo::Player>> players;
  int goodwill = 0;
};
void read(const Json& json, FoundPlayers& found);

/// Takes the whole reply: an error means that there is no academy between two seasons.
YouthReply youthReplyFrom(const Json& reply);
inline APICallManager::Call youthQuestion() { return {"player/get-youth", {{"goodwill", "1"}}}; }
