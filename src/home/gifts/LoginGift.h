#pragma once

#include "core/net/APICallManager.h"
#include "records/Gift.h"

/// The present that a new manager finds when he comes back: one on each of his first four days, then a player for
/// whoever comes on seven more.
class LoginGift {
  Q_GADGET

 public:
  enum class Stage { Unknown, FirstDay, SecondDay, ThirdDay, FourthDay, Campaign };
  Q_ENUM(Stage)

  static constexpr int campaignDays = 7;

  LoginGift() = default;
  /// Counts the gift's waiting time from now on.
  explicit LoginGift(const Zarvo::Gift& gift);

  const QString& type() const { return gift_.type; }
  APICallManager::Call claimCall() const { return {"tutorial/claim-gift2", {{"gift_type", type()}}}; }
  Stage stage() const;
  int campaignDay() const { return gift_.day; }
  bool isPlayer() const;  // else a surprise in a box

  bool hasTime() const { return gift_.hasCountdown; }
  qint64 secondsLeft() const;
  bool isReady() const { return hasTime() && secondsLeft() == 0; }
  /// How long it takes, for all to see: "5:12:40" or "3 days".
  QString waitingTime() const;

  /// Whether the gift opens by itself: always when it is ready, and once for each new state.
  bool takeNews() const;
  /// What comes after it, in so many seconds. The server tells when the campaign begins.
  LoginGift next(qint64 seconds) const;

 private:
  Zarvo::Gift gift_;
  qint64 readyAt_ = 0;  // Unix time
};
