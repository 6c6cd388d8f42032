#pragma once

#include <memory>

#include "account/OfUser.h"
#include "core/config/PageStateForward.h"
#include "ui/orders/LostAnswer.h"
#include "ui/orders/Order.h"
#include "ui/orders/OrderState.h"
#include "ui/orders/UntoldOrders.h"

/// An order from the tap until its result is known. Whatever happens to it, enter() says how far it has come:
///
///     Tapped   placeOrder()
///     InLine   waitFor() ──────── the earlier one has done the same ──> refuse(Overtaken)
///     Checked  begin() ────────── the offer has got worse ────────────> refuse(Changed)
///     Sent     send() ─────────── the server says yes, or no ─────────> grant(), or refuse()
///                └─────────────── the login had expired, or a round
///                                 has ended on the way ───────────────> InLine again
///     Lost     LostAnswer ─────── he has it after all ────────────────> grantLate()
///                ├─────────────── sent again, and answered ───────────> grant(), or refuse()
///                └─────────────── it came to nothing ─────────────────> refuse(), Unclear if nobody can tell
///
/// It goes on when the screen that placed it is closed, and at the next start when the game is. When somebody else
/// signs in, it is dropped.
class PlacedOrder : public Owner, public std::enable_shared_from_this<PlacedOrder> {
 public:
  /// Those whose result isn't known yet, the earliest first.
  static std::vector<std::shared_ptr<PlacedOrder>>& underWay();

  static bool isUnderWay(const Order& order);

  explicit PlacedOrder(Order order);
  /// One of an earlier start, whose answer never came. False if he has placed it again since.
  static bool resume(Order order, const OrderProof::Before& before, OrderState state);

  const Order& order() const { return order_; }
  const OrderProof::Before& before() const { return before_; }
  bool isOver() const { return hasEnded() || isAbandoned(); }
  bool isOfEarlierStart() const { return isOfEarlierStart_; }

  /// The user asks for the same again, and for nothing else in between that it would undo.
  bool isRepeatedBy(const Order& other) const;
  /// The same order was placed again, maybe from another screen: that one gets the answer.
  void take(Order order);

  /// Whether the other one can only be sent when the result of this one is known.
  bool goesBefore(const Order& other) const;
  void waitFor(const PlacedOrder& earlier);

  void begin();
  void onReply(const Json& reply);
  /// Before the credits that are missing may prove that it was carried out. When another order without an answer was
  /// sent with the same balance, nobody can tell which of them has cost what, and they prove neither.
  void doubtSharedCredits();
  void grant(const Json& reply);
  /// It was carried out, but the answer is lost, and with it what it has brought. `found` is what has told so.
  void grantLate(const Json& found);
  void refuse(Order::Refusal refusal);
  void drop();

 private:
  void enter(OrderState state);
  bool hasEnded() const { return state_ >= OrderState::PutOff; }
  bool isAbandoned() const { return user_ != SignedIn::number; }
  bool asksFor(const Order& other) const;
  bool makesNeedless(const Order& other) const;
  bool isWaitedFor() const;
  void setBusy(bool isBusy);
  void send(const Json& told);
  void leave();
  void goBack();
  void onLost(const QString& why);
  void end(OrderState last, bool hasWorked, const std::function<void()>& tell);
  void onEarlierEnd(const PlacedOrder& earlier, bool hasWorked);
  void keepUntilSeen();
  void tellOthersPrice() const;
  void correct(const Purse& purse);
  bool hasLeft() const;
  bool isScreenGone() const;
  void tellFromAfar(const Json& reply) const;
  void reloadPage() const;
  const SceneItem* window() const;
  void closeWindow() const;
  bool isOnPage() const;

  Order order_;
  OrderState state_ = OrderState::Tapped;
  int user_ = SignedIn::number;
  const PlacedOrder* earlier_ = nullptr;  // whose result has to be known first
  bool isSentAnew_ = false;               // the server had done nothing the first time
  bool isOfEarlierStart_ = false;

  bool hadButton_ = false;  // it may have gone with its window
  Pointer::Tap tap_;        // that has placed it
  PageState page_{};
  UntoldOrders::Place place_;
  int wait_ = 0;  // that of the overlay

  static inline int steps = 0;  // of all orders, which are counted to know what came first
  int begunAt_ = 0, sentAt_ = 0;
  qint64 offerSeenAt_ = 0;  // Unix time
  OrderProof::Before before_;
  std::optional<LostAnswer> lost_;
};
