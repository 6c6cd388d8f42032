#pragma once

#include <optional>
#include <vector>

#include "records/MatchPlayer.h"

/// The squad, and where everybody stands. It is a value: to try something, copy it.
///
/// Each place is taken once, eleven players start at most, and a player's record always says where he stands. In a
/// running match only so much may be changed, and a player who has left the pitch stays out.
class LineUp {
 public:
  using Player = Zarvo::MatchPlayer;
  using Position = Player::FieldPositions;

  static constexpr int mostStarters = 11;

  /// What a manager may still change while his match runs. A substitution is a move as well.
  struct Changes {
    int moves = 5;
    int substitutions = 3;
  };

  /// The places that a pitch has, then those of the bench.
  static const std::vector<Position>& places();
  static bool isBench(Position position) { return position >= Player::SUB1 && position <= Player::SUB5; }

  /// Players whose place doesn't exist, and starters beyond the eleventh, stand beside the pitch.
  explicit LineUp(std::vector<Player> squad = {});
  /// Of a running match.
  LineUp(std::vector<Player> squad, Changes left) : LineUp(std::move(squad)) { changesLeft_ = left; }

  const std::vector<Player>& squad() const { return squad_; }
  const Player* find(qint64 player) const;
  const Player* at(Position position) const;
  /// By place, from the own goal to the other.
  std::vector<const Player*> starters() const;
  std::vector<const Player*> bench() const;

  /// Whether the player may go there: a free place on the pitch is refused to a twelfth starter.
  bool mayStand(qint64 player, Position position) const;
  /// None before a match.
  const std::optional<Changes>& changesLeft() const { return changesLeft_; }
  /// Puts a player on a place. The player who stood there takes his place in
  /// exchange, or leaves the line-up when the new one comes from outside.
  struct Change {
    bool isDone = false;
    qint64 displaced = 0;  // the player who stood there, or has left the place free; 0 for nobody
  };
  Change place(qint64 player, Position position);
  void remove(qint64 player);
  void clear();

  /// What the starters are worth together: each counts with the quality of his place.
  int strength() const;
  /// Whether eleven start, and all of them can play.
  bool isReady() const;
  /// The best three who start and can play.
  std::vector<qint64> stars() const;

  std::vector<Position> formation() const;  // of the starters, from the own goal to the other
  std::vector<qint64> ids() const;          // of the starters, then of the bench

 private:
  /// In a running match: somebody has left for an empty place of the bench, and a substitute may still come for him.
  struct Gap {
    Position place;
    qint64 left;  // the player
  };
  const Gap* gapAt(Position position) const;

  Player* get(qint64 player);
  bool mayChange(const Player& player, Position position) const;
  void countChange(Player& player, Player* displaced);
  std::vector<const Player*> between(Position first, Position last) const;
  static void stand(Player& player, Position position);

  std::vector<Player> squad_;
  std::optional<Changes> changesLeft_;
  std::vector<Gap> gaps_;
};

/// The part of a team that a place belongs to.
enum class Line { Goal, Defence, Midfield, Attack };
/// The five places of the bench are kept for a keeper, a defender, two midfielders and a forward.
Line lineOf(LineUp::Position position);
/// How good a player is there.
int qualityIn(Line line, const Zarvo::Player& player);
