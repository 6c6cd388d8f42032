#pragma once

#include "core/net/Refusals.h"
#include "core/util/Replies.h"
#include "ui/orders/OrderProof.h"
#include "ui/widgets/controls/MainButton.h"

/// What the user wants the game server to do: buy, claim, change. It is sent once, however often he taps, and ends in
/// one of two ways: granted or refused.
///
///     placeOrder({.call = {"club/buy-cash"},
///                 .ifLost = injections,
///                 .onlyIf = proofFrom<CashOffer>(isAsGood),
///                 .button = buttonZarvoInjection,
///                 .onGranted = {*this, [this] { Celebrate(); }}});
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
  static OrderProof claimAgain(const ToldLater& told);
  /// For gifts that the server may not have for him: only "already claimed" means that the first call has worked.
  static OrderProof claimIfOpen(const ToldLater& told);
  /// For what is gone after the first call. It brings nothing, so there is nothing to tell later.
  static const OrderProof deleteAgain;

  /// Why it wasn't carried out, or why nobody knows.
  struct Refusal {
    enum class Why {
      NotArrived,  // it has not been carried out at all
      Refused,     // the server has said no, with its `word`
      Changed,     // the offer has got worse since the user saw it: nothing was sent
      Overtaken,   // an earlier order has done the same: nothing was sent
      NoAnswer,    // the next start asks again
      Unclear,     // the answer was lost, and by now nothing tells what became of it
      Told         // the server has said something else, such as maintenance, which the user has read
    };

    Why why = Why::NotArrived;
    Json reply = Json::object();  // after `Changed` the one that tells how things are now
    QString word = {};            // the server's; none where the client knows by itself
    QString limit = {};           // that he has reached, where the server names it
    bool isFree = false;          // nothing was for sale, so nobody speaks of money

    /// None when the reply grants the order.
    static std::optional<Refusal> in(const Json& reply);
    /// As if the server had said it.
    static Refusal by(RefusalWord word);
    /// Of a call that has failed.
    static Refusal after(const QString& failure);

    bool says(RefusalWord one) const { return word == one; }
    /// The server has heard of the order, and said no.
    bool wasAnswered() const { return why == Why::Refused; }
    /// What the user saw has changed, so the screen has to load again.
    bool isNews() const;
    /// The sentence for it, and the member of staff who says it. `call` is for those that have a reason of their own.
    const Reason& reason(const QString& call = {}) const;
    /// The reason, for a label on the screen. Empty for missing money, which opens the shop or the bank.
    QString words(const QString& call = {}) const;
    /// Shows the reason as a message of the staff, with the player's name if the order is about one. Open pages load
    /// again.
    void tell(const QString& player = {}) const;
  };

  /// Tells a user whose rewards have come, but not the answer that says which.
  static void tellWorked();

  /// What the server has answered: the function takes the record that it tells, the whole as JSON, or nothing.
  struct OnGranted : Callback<const Json&> {
    using Callback::Callback;
    OnGranted() = default;
    OnGranted(Callback<const Json&> callback) : Callback(std::move(callback)) {}
    template <class Show>
    OnGranted(const Owner& owner, Show show) : Callback(owner, replyTo(std::function(std::move(show)))) {}
    /// For the owner of another callback.
    template <class... Told, class Show>
    OnGranted(const Callback<Told...>& other, Show show)
        : Callback(other.template with<const Json&>(replyTo(std::function(std::move(show))))) {}
  };

  APICallManager::Call call;
  /// Its ProofFor, if it costs or brings something, or else one of those above.
  IfLost ifLost;
  /// For orders that cost or bring something: checks first whether the server still offers what the screen shows, or
  /// better. If it doesn't, nothing is sent, neither the first time nor again after a lost answer.
  OrderProof onlyIf = {};
  /// For what can be had again and again: a number on the screen that every purchase changes, such as the price or the
  /// level. With another one, the order is a further one. It waits until the result of the first is known.
  qint64 shownFigure = 0;
  /// What it brings, or what for, as the screen shows it. Whoever reads later how it went may wait for several.
  QString reward = {};
  QPointer<MainButton> button = {};  // busy meanwhile; its window may close before
  bool blocksTaps = false;           // all over the screen, because the result opens another page
  bool isSeenLater = false;  // the screen says when, with UntoldOrders::forget; until then the next start tells of it
  /// Shows the rewards on whichever page the user is by then. The money counters don't change before that.
  std::function<void(const Json& reply)> brings = {};
  /// Updates the screen that placed the order. After a lost answer it gets the reply of `ifLost` instead. When the
  /// screen is gone, a message tells the user that it has worked, if the order has `onlyIf` or `blocksTaps`.
  OnGranted onGranted = {};
  /// Without it the user is told the reason, and the modal closes if what it shows is no longer true.
  Callback<const Refusal&> onRefused = {};

  /// What the server is told under this name.
  QString field(const char* name) const;
  bool isSame(const Order& other) const {
    return call.path == other.call.path && call.fields == other.call.fields && shownFigure == other.shownFigure;
  }
};

void placeOrder(Order order);

/// Something that the user has ordered hasn't been answered yet.
bool areOrdersUnderWay();
/// Something that he has claimed or bought is on its way, and opens by itself.
bool isRewardUnderWay();

/// Runs as soon as nobody is being signed in.
void onceSignedIn(const Owner& owner, std::function<void()> act);

/// The first step of every order; purchases in the device's store call it themselves. Asks the server whether the offer
/// is still as good as the user has seen it, and passes its reply on.
void checkOffer(const OrderProof& onlyIf, const Callback<const Json&>& goOn,
                const Callback<const Order::Refusal&>& onRefused);
