#pragma once

#include "ui/orders/Order.h"

class PlacedOrder;

/// Finds out what has become of an order whose answer was lost. It asks the server until that is known, be it days
/// later, when the device is online again.
class LostAnswer : public Owner {
 public:
  /// An order that hasn't left the device can't have been carried out.
  LostAnswer(PlacedOrder& placed, bool mayHaveArrived) : placed_(placed), mayHaveArrived_(mayHaveArrived) {}

  void findOutLater();
  /// Nobody waits any more.
  void end() const;

 private:
  void findOut();
  void sendAgain();
  void ask(const APICallManager::Call& call, void (LostAnswer::*onReply)(const Json& reply));
  void onProof(const Json& reply);
  void onSecondReply(const Json& reply);
  void onFail(const QString& why);

  PlacedOrder& placed_;
  bool mayHaveArrived_;
  int attempts_ = 0;
  QPointer<SceneItem> message_;  // tells the user to wait
};
