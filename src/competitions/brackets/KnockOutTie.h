#pragma once

#include "presentation3d/things/PrizeModel.h"
#include "records/Fixture.h"
#include "ui/widgets/lists/Scroller.h"

/// Two clubs of which one goes through: what a bracket shows of one match, or of two legs.
struct KnockOutTie : ScrollerData {
  using Fixtures = std::vector<Zarvo::Fixture>;

  struct Side {
    std::optional<Zarvo::Fixture::Team_Info> team;  // none until it is known who comes here
    std::vector<int> goals;                         // of each leg that has been played
    std::optional<int> kicks;                       // scored in the shoot-out that has decided it
    int sum() const;
    bool is(qint64 club) const { return team && team->id == club; }
  };

  std::array<Side, 2> sides;  // the first one begins at home
  int legs = 1;
  int winner = -1;
  bool isLevel = false;                     // over both legs, away goals included
  std::optional<Zarvo::Fixture> next;       // of both legs, the one to be played
  std::optional<PrizeModel::Thing> trophy;  // of the final

  KnockOutTie() = default;
  /// The second match is the second leg.
  explicit KnockOutTie(const Fixtures& matches);

  bool has(qint64 club) const { return sides[0].is(club) || sides[1].is(club); }
  bool isBye() const { return winner >= 0 && !sides[std::size_t(1 - winner)].team; }
  bool isOpen() const { return winner < 0 && sides[0].team && sides[1].team; }
};

/// Finds the clubs that have a bye: they stand in the next round, and no match leads there.
void findByes(std::vector<KnockOutTie>& ties, const std::vector<KnockOutTie>& next);
/// Penalties are no part of a score. Where they aren't told, their winner is the club that stands in the next round.
void findShootOutWinners(std::vector<KnockOutTie>& ties, const std::vector<KnockOutTie>& next);
