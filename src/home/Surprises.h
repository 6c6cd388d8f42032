#pragma once

#include <deque>
#include <set>

#include "home/HubReply.h"
#include "home/gifts/GiftPanel.h"

/// What a manager finds when he comes home: a welcome after a long time, how the match has ended that he was watching,
/// how the season went, the gift of the day. One follows the other, and none lies over anything else. What he leaves
/// behind waits for his next visit.
class Surprises : public Owner {
 public:
  Surprises();

  void Await(const HubReply& hub, GiftPanel& giftPanel);
  bool AreWaiting() const { return !waiting_.empty(); }

 private:
  void OpenNext();
  bool IsFirst(const QString& surprise);
  void AskForMatch();
  void ClaimEvaluation();

  std::deque<std::function<void()>> waiting_;
  std::set<QString> opened_;  // on this visit: what he puts away stays away
  bool isAsking_ = false;
};
