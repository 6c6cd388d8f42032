#pragma once

#include "account/Purse.h"
#include "core/config/PageStateForward.h"
#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "core/util/StaffMembers.h"

/// What the user reads of an order that has worked after he has left it, or has closed the game. `words` has no start
/// value: an order without them doesn't compile.
struct ToldLater {
  struct Term {
    Term(const char* name) : name(name) {}
    QString name;
  };

  Term words;
  int speaker = StaffMembers::SECRETARY;
  QString amount = {};          // that it has brought, for the [amount] in the words
  PageState page{};             // where he sees it, if that isn't where he has ordered it
  const char* title = nullptr;  // of that place, if it could be ordered anywhere

  QString inWords() const;
};

/// Says that everything is in his club: only for what he has really ordered for it.
inline const ToldLater isInClub{"Game/Orders/Worked while away"};

/// A question to the server, and what its answer has to say: that an order was carried out, or that an offer still
/// stands. See proofFrom.
///
/// After a lost answer the question may be asked days later, when the device is online again. So it has to be about
/// what stays, such as a level that has risen. Where all that can be seen passes with time, such as a closed camp,
/// there is passingProof.
struct OrderProof {
  /// How to find out what has become of an order. All but the last one send it once more: see Order::sendAgain.
  enum class Way { SendAgain, SetAgain, ClaimAgain, AskServer } way = Way::AskServer;
  /// If the user has closed the game meanwhile, he is told at the next start. Not where there is nothing to tell.
  std::optional<ToldLater> told = {};
  /// The state when the order was sent. Another device may have changed it since the screen was loaded.
  struct Before {
    Purse purse;
    Json told = Json::object();  // by the server, when onlyIf has asked it
  };

  APICallManager::Call question = {};
  /// Nothing when that can no longer be told; the user reads that, too.
  std::function<std::optional<bool>(const Json& data, const Before& before)> holds = {};
};

/// Asks the server, and `check` looks at its reply: check(now), check(now, purse) with what was paid since, or
/// check(now, purse, before) with the earlier reply, if onlyIf asks the same.
template <class Reply, class Check>
OrderProof proofFrom(APICallManager::Call question, Check check) {
  return {
      .question = std::move(question),
      .holds = [check = std::move(check)](const Json& data, const OrderProof::Before& before) -> std::optional<bool> {
        if constexpr (std::is_invocable_v<const Check&, const Reply&, const Purse&, const Reply&>) {
          return check(recordFrom<Reply>(data), before.purse, recordFrom<Reply>(before.told));
        } else if constexpr (std::is_invocable_v<const Check&, const Reply&, const Purse&>) {
          return check(recordFrom<Reply>(data), before.purse);
        } else {
          return check(recordFrom<Reply>(data));
        }
      }};
}

/// For a reply that names its call.
template <class Reply, class Check>
OrderProof proofFrom(Check check) {
  return proofFrom<Reply>({Reply::call}, std::move(check));
}

struct Order;

/// What tells whether orders of one kind were carried out. It knows nothing but the order itself, so that it also
/// serves one of an earlier start, which only the device remembers:
///
///     const ProofFor cash{"club/buy-cash", isInClub, [](const Order&) {
///                           return proofFrom<CashOffer>(isTaken);
///                         }};
class ProofFor {
 public:
  using Make = std::function<OrderProof(const Order& order)>;

  ProofFor(const char* path, ToldLater told, Make make) : told_(std::move(told)), make_(std::move(make)) {
    all()[path] = this;
  }
  ProofFor(const ProofFor&) = delete;
  ProofFor& operator=(const ProofFor&) = delete;

  /// Nothing for orders that have a proof of their own.
  static OrderProof find(const Order& order);

 private:
  static std::map<QString, const ProofFor*>& all();

  ToldLater told_;
  Make make_;
};

/// How to find out what has become of an order when its answer is lost. There is no order without one.
struct IfLost : OrderProof {
  IfLost(OrderProof proof) : OrderProof(std::move(proof)) {}
  /// The order's call leads to it, here as at the next start.
  IfLost(const ProofFor&) {}
};

/// For an order whose only trace disappears with time, such as a camp that is closed for a while. If the trace is seen,
/// the order was carried out. If not, it wasn't, but only shortly after the order: later nobody can tell.
inline std::optional<bool> passingProof(bool isSeen, const Purse& before) {
  return isSeen || before.isRecent() ? std::optional(isSeen) : std::nullopt;
}
