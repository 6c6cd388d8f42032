#pragma once

#include <deque>
#include <set>

#include "home/HubReply.h"
#include "home/gifts/GiftPanel.h"
#include "ui/modals/News.h"

/// The modals that open by themselves on the home screen: a welcome after a long absence, the end of a match that he
/// left, the season's evaluation, the gift of the day. They open one after the other, and only while nothing else is
/// open. What is not shown on this visit comes at the next one.
class Surprises : public Owner {
 public:
  Surprises();

  void await(const HubReply& hub, GiftPanel& giftPanel);
  /// Offers wait behind them.
  bool areWaiting() const;

 private:
  void openNext();
  bool isFirst(const QString& surprise);
  void askForMatch(qint64 match);
  void claimEvaluation();

  std::deque<std::function<void()>> waiting_;
  std::set<QString> opened_;        // on this visit: a closed one doesn't open again
  std::map<qint64, qint64> asked_;  // when, for each match that may still be played
  bool isLive_ = false;             // the next one is
  bool isAsking_ = false;
  bool claimsSeason_ = false;  // before an earlier one is told, as they are told together
};
