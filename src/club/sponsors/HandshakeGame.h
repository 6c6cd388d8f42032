#pragma once

#include <QRandomGenerator>
#include <array>

/// The rules of the handshake: the sponsor's hand follows the user's as long as that is near, but not so near that they
/// touch. What lies on the table distracts him now and then. Places run from -412, where he starts and the deal stands
/// at 100 %, to 0, where it stands at 120 %; the user's own hand starts at 412.
class HandshakeGame {
 public:
  static constexpr double step = 0.02;  // seconds: the rules count in steps
  static constexpr double length = 20;  // seconds
  static constexpr double start = 412;
  static constexpr int thingsOnTheTable = 3;

  explicit HandshakeGame(quint32 seed = QRandomGenerator::global()->generate());

  void drag(double place);
  void advance();
  void distract(std::size_t thing) { distractions_[thing] = true; }
  void dismiss(std::size_t thing) { distractions_[thing] = false; }

  double his() const { return his_; }
  double own() const { return own_; }
  /// For the lesson, which moves both hands by itself.
  void place(double his, double own) { his_ = his, own_ = own; }

  int bonus() const;  // per cent
  double timeLeft() const { return qMax(0.0, length - time_); }
  bool isDistractedBy(std::size_t thing) const { return distractions_[thing]; }
  bool isDistracted() const;
  /// The sponsor was touched far too early, and waits until the hand is pulled back. This is forgiven once.
  bool isWarning() const { return warning_ == Warning::Shown; }
  bool isOver() const { return isStruck_ || time_ >= length; }

 private:
  enum class Warning { None, Shown, Over };

  void lure(double distance);
  void touch();
  double untilNextDistraction();

  QRandomGenerator random_;
  double his_ = -start, own_ = start;
  double time_ = 0;
  double nextDistraction_;
  std::array<bool, thingsOnTheTable> distractions_{};
  Warning warning_ = Warning::None;
  bool isTouching_ = false;
  bool isStruck_ = false;
};
