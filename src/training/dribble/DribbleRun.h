#pragma once

#include <QRandomGenerator>
#include <array>
#include <vector>

/// The rules of the dribbling game, without a screen. The runner stays at z 8 and changes between two lanes, defenders
/// come from smaller z towards him. Taps are worth points, and so is every defender who runs past; a tackle costs some.
/// The pulse is how many points he makes in a second, and the last one shown is the bonus.
///
/// A run is a value: copies go on by themselves.
class DribbleRun {
 public:
  static constexpr double step = 0.02;  // seconds
  static constexpr int defenderCount = 5;
  static constexpr int leastScore = 95, span = 95;

  enum class Duel { Easy, Close, Tackle };

  struct Defender {
    double x = 0, z = 0;
    double speed = 0;      // units a second
    int lane = -1;         // that he follows
    double sideTime = 0;   // seconds left of his change of lane
    double sideSpeed = 0;  // meanwhile
    bool isLunging = false, isTouching = false, hasHit = false;
    bool isGone = false;
  };

  /// The first runs of a manager forgive tackles and count more.
  DribbleRun(bool isEasy, QRandomGenerator& random);

  /// A tap on the free half dodges. While he changes the lane, a tap only counts.
  void tap(bool onRightHalf);
  /// Moves the run on by one step.
  void advance();

  double time() const { return time_; }
  double length() const { return length_; }
  bool isOver() const { return time_ >= length_; }

  int lane() const { return lane_; }  // 0 is the left one
  double x() const { return x_; }
  bool isChangingLane() const { return changeTime_ < laneChange; }
  static double laneX(int lane) { return lane == 0 ? -1.51 : 1.51; }

  /// Those who have come so far, in their order.
  const std::vector<Defender>& defenders() const { return defenders_; }
  /// When each of them comes, in seconds.
  const std::array<double, defenderCount>& arrivals() const { return arrivals_; }
  /// One for each defender who has run past or into him.
  const std::vector<Duel>& duels() const { return duels_; }

  int points() const { return points_; }
  double pulse() const;  // 0 to 1
  int shownScore() const { return shownScore_; }
  /// What the training is worth, 100 to 120 per cent.
  int result() const { return resultOf(shownScore_); }
  static int resultOf(int score);

  static constexpr double runnerZ = 8;
  static constexpr double laneChange = 0.2;  // seconds

 protected:
  DribbleRun() = default;  // nobody comes yet

  void changeLane();
  void move();  // on his way to the other lane

  double time_ = 0, length_ = 0;
  std::vector<Defender> defenders_;
  int lane_ = 0;

 private:
  void move(Defender& defender);
  void meet(Defender& defender);
  void losePoints();

  bool isEasy_ = false;
  std::array<double, defenderCount> arrivals_{};
  std::vector<Duel> duels_;

  double x_ = laneX(0), startX_ = laneX(0), changeTime_ = laneChange;
  int taps_ = 0, points_ = 0;
  int shownScore_ = leastScore;
  double nextShown_ = 0;
};
