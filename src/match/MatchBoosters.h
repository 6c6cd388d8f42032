#pragma once

#include "match/MatchController.h"

/// The booster cards of a match: three to choose from, one of which the user's club may play, and those that work now
/// for either club. A screen deals, raises and moves them; the game server decides.
class MatchBoosters : public Owner {
 public:
  using MatchBooster = Zarvo::MatchBooster;

  struct Running {
    MatchBooster type = MatchBooster::NONE;
    qint64 club = 0;
    int endMinute = 0;
    bool isOld = false;  // it was played before one came
  };

  /// What the server calls the order to play it.
  static const char* CommandOf(MatchBooster card);

  /// The controller has to live longer.
  explicit MatchBoosters(MatchController& controller);

  bool AreDealt() const { return areDealt_; }
  /// Orders are locked now and then: the cards are dimmed meanwhile.
  bool CanPlay() const { return areDealt_ && !controller_.tacticsLocked && !isPending_; }
  /// Played, but no minute has told of it yet.
  bool IsPending() const { return areDealt_ && isPending_; }
  void Activate(MatchBooster card);
  const std::vector<Running>& RunningCards() const { return running_; }

  Event<> OnDeal;
  Event<> OnWithdraw;  // the server refused the card; all are dealt anew
  Event<> OnClear;     // no card can be played any more
  Event<const Running&> OnBegin, OnOver;

 private:
  void Deal();
  void Clear();
  void Withdraw();
  void OnBoostUsed(int startMinute, const Zarvo::MatchReport::Boost& boost, bool isPast);
  void EndRunning(bool all);

  MatchController& controller_;
  bool areDealt_ = false;
  bool isPending_ = false;
  std::vector<Running> running_;
};
