#pragma once

#include "account/Purse.h"
#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "ui/widgets/controls/MainButton.h"

/// A question to the server, and what its answer has to say. After a lost answer it tells whether the order has been
/// carried out; which way is right, the order itself says: Order::sendAgain, Order::setAgain, Order::claimAgain,
/// lookAtCredits or lookAt.
///
/// The question may be asked days later, when the device is online again. So isDone has to look at what stays, such as
/// a level that has risen. Where all that can be seen passes with time, such as a closed camp, there is passingProof.
/// When isDone returns nothing, the user reads that it can no longer be told.
struct OrderProof {
  enum class Way { SendAgain, SetAgain, ClaimAgain, LookAt } way;
  /// The state when the order was sent. Another device may have changed it since the screen was loaded.
  struct Before {
    Purse purse;
    Json told = Json::object();  // by the server, when onlyIf has asked it
  };

  APICallManager::Call question;
  std::function<std::optional<bool>(const Json& data, const Before& before)> isDone;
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
/// A lost answer is no failure: the button stays busy until the server has told whether the order was carried out. The
/// order goes on when its screen is closed.
struct Order {
  /// For orders that change nothing when they are sent twice. They go out one after the other, so that the last one
  /// counts.
  static const OrderProof sendAgain;
  /// For those that set a value. After a minute they aren't sent again: another device may have set a newer one.
  static const OrderProof setAgain;
  /// For what can be claimed only once: when the second call finds nothing to claim, the first one has worked.
  static const OrderProof claimAgain;

  struct Refusal {
    static constexpr auto noAnswer = "no_answer";
    static constexpr auto changed = "changed";      // the offer has got worse since the user saw it: nothing was sent
    static constexpr auto overtaken = "overtaken";  // an earlier order has done the same: nothing was sent
    static constexpr auto unclear = "unclear";      // the answer was lost, and by now nothing tells what became of it

    QString error;                // the server's word for it; none when the order has not been carried out at all
    Json reply = Json::object();  // after "changed" the one that tells how things are now
    QString limit = {};           // that he has reached, where the server names it

    /// The server has heard of the order, and said no.
    bool wasAnswered() const;
    /// What the user saw has changed, so the screen has to load again.
    bool isNews() const;
    /// The reason, for a label on the screen. Empty for missing money, which opens the shop or the bank.
    QString words() const;
    /// Shows the reason as a message of the staff, with the player's name if the order is about one. Open pages load
    /// again.
    void Tell(const QString& player = {}) const;
  };

  /// Tells a user who has left the screen that his order was carried out.
  static void TellDone();
  /// Tells a user whose rewards have come, but not the answer that says which.
  static void TellWorked();

  APICallManager::Call call;
  OrderProof ifLost;
  /// For orders that cost or bring something: checks first whether the server still offers what the screen shows, or
  /// better. If it doesn't, nothing is sent, neither the first time nor again after a lost answer.
  OrderProof onlyIf = {};
  /// For what can be had again and again: a number on the screen that every purchase changes, such as the price or the
  /// level. With another one, the order is a further one. It waits until the result of the first is known.
  qint64 stage = 0;
  MainButton* button = nullptr;  // busy meanwhile
  bool blocksTaps = false;       // all over the screen, because the result opens another page
  /// Shows the rewards on whichever page the user is by then. The money counters don't change before that.
  std::function<void(const Json& reply)> brings = {};
  /// Updates the screen that placed the order. After a lost answer it gets the reply of `ifLost` instead. When the
  /// screen is gone, a message tells the user that it has worked.
  Callback<const Json&> onGranted = {};
  /// Without it the user is told the reason, and the modal closes if what it shows is no longer true.
  Callback<const Refusal&> onRefused = {};
};

void placeOrder(Order order);

/// The first step of every order; purchases in the device's store call it themselves. Asks the server whether the offer
/// is still as good as the user has seen it, and passes its reply on.
void lookFirst(const OrderProof& onlyIf, const Callback<const Json&>& goOn,
               const Callback<const Order::Refusal&>& onRefused);

/// For orders that cost credits: carried out if these have gone. See Purse::hasPaid.
OrderProof lookAtCredits(qint64 price);

/// For an order that is known by something that passes: when it is seen, the order was carried out. When it isn't, that
/// says something only as long as it can't have passed yet.
inline std::optional<bool> passingProof(bool isSeen, const Purse& before) {
  return isSeen || before.isRecent() ? std::optional(isSeen) : std::nullopt;
}

/// Asks the server, and isDone decides whether the order was carried out, if that can still be told: isDone(now),
/// isDone(now, purse) with what was paid since, or isDone(now, purse, before) with the earlier reply, if onlyIf has the
/// same call.
template <class Reply, class Check>
OrderProof lookAt(APICallManager::Call question, Check isDone) {
  return {OrderProof::Way::LookAt, std::move(question),
          [isDone = std::move(isDone)](const Json& data, const OrderProof::Before& before) -> std::optional<bool> {
            if constexpr (std::is_invocable_v<const Check&, const Reply&, const Purse&, const Reply&>) {
              return isDone(recordFrom<Reply>(data), before.purse, recordFrom<Reply>(before.told));
            } else if constexpr (std::is_invocable_v<const Check&, const Reply&, const Purse&>) {
              return isDone(recordFrom<Reply>(data), before.purse);
            } else {
              return isDone(recordFrom<Reply>(data));
            }
          }};
}
