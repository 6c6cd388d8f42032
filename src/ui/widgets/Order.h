#pragma once

#include "account/Purse.h"
#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "ui/widgets/controls/MainButton.h"

/// A question to the server, and what its answer has to say. After a lost answer it tells whether the order has been
/// carried out; which way is right, the order itself says: Order::sendAgain, Order::claimAgain, lookAtCredits or
/// lookAt.
struct OrderProof {
  enum class Way { SendAgain, ClaimAgain, LookAt } way;
  /// How things were when the order was sent. Another device may have changed them since he saw them.
  struct Before {
    Purse purse;
    Json told = Json::object();  // by the server, when onlyIf has asked it
  };

  APICallManager::Call question;
  std::function<bool(const Json& data, const Before& before)> isDone;
};

/// What the user wants the game server to do: buy, claim, change. It is sent once, however often he taps, and ends in
/// one of two ways: granted or refused.
///
///     placeOrder({.call = {"club/buy-cash"},
///                 .ifLost = lookAt<CashOffer>({"club/get-cash-buy"}, isAnother),
///                 .onlyIf = lookAt<CashOffer>({"club/get-cash-buy"}, isAsGood),
///                 .button = buttonZarvoInjection,
///                 .onGranted = {*this, [this](const Json&) { Celebrate(); }}});
///
/// When the answer is lost, it is no failure: the button stays busy until the server has told what holds. An order
/// outlives the screen that gave it.
struct Order {
  /// For orders that set a value: sending them twice changes nothing.
  static const OrderProof sendAgain;
  /// For what can be claimed only once: a refusal of the second call means that the first one has worked.
  static const OrderProof claimAgain;

  struct Refusal {
    static constexpr auto noAnswer = "no_answer";
    static constexpr auto changed = "changed";      // for the worse, since he saw it: nothing has been sent
    static constexpr auto overtaken = "overtaken";  // by an earlier one, which has worked: nothing has been sent

    QString error;                // the server's word for it; none when the order has not been carried out at all
    Json reply = Json::object();  // after "changed" the one that tells how things are now
    QString limit = {};           // that he has reached, where the server names it

    /// The server has heard of the order, and said no.
    bool wasAnswered() const;
    /// What he saw is over.
    bool isNews() const;
    /// For a place of the screen's own. Empty for what he reads elsewhere: missing money leads to where there is some.
    QString words() const;
    /// By whom of the staff it concerns; an order about a player names him. Whatever is open looks again.
    void Tell(const QString& player = {}) const;
  };

  /// For who has not waited for it, and sees nothing of it where he is now.
  static void TellDone();

  APICallManager::Call call;
  OrderProof ifLost;
  /// What he agreed to, wherever something is paid or comes: that the server offers now what the screen shows, or
  /// better. The server is asked first, and when it says no, nothing is sent.
  OrderProof onlyIf = {};
  MainButton* button = nullptr;  // busy meanwhile
  bool blocksTaps = false;       // on anything, since what follows belongs to where the user is, as long as he waits
  /// Shows what came, wherever the user is by then. The money waits for it.
  std::function<void(const Json& reply)> brings = {};
  /// What else changes where he gave the order. After a lost answer it gets the reply that told how things are. When he
  /// has left, he hears that it has worked.
  Callback<const Json&> onGranted = {};
  /// Without it the refusal is told. When the order was about something that is over, its window closes.
  Callback<const Refusal&> onRefused = {};
};

void placeOrder(Order order);

/// The first step of every order, which a purchase in the device's store has to take by itself: asks the server whether
/// he would still get what he has seen, and goes on with what it has told.
void lookFirst(const OrderProof& onlyIf, const Callback<const Json&>& goOn,
               const Callback<const Order::Refusal&>& onRefused);

/// For what costs credits: it is done when there are fewer than before.
OrderProof lookAtCredits();

/// The server has carried it out when its answer to the question says so, what was paid since, or what has changed:
/// isDone(now), isDone(now, purse) or isDone(now, purse, before), where onlyIf has the same question.
template <class Reply, class Check>
OrderProof lookAt(APICallManager::Call question, Check isDone) {
  return {OrderProof::Way::LookAt, std::move(question),
          [isDone = std::move(isDone)](const Json& data, const OrderProof::Before& before) {
            if constexpr (std::is_invocable_v<const Check&, const Reply&, const Purse&, const Reply&>) {
              return isDone(recordFrom<Reply>(data), before.purse, recordFrom<Reply>(before.told));
            } else if constexpr (std::is_invocable_v<const Check&, const Reply&, const Purse&>) {
              return isDone(recordFrom<Reply>(data), before.purse);
            } else {
              return isDone(recordFrom<Reply>(data));
            }
          }};
}
