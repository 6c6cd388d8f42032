/*
 * Orders a training for the whole squad, daily or in a camp, and opens its result. Start turns the
 * plan into an Order with two checks: onlyIf compares the present terms with those of the plan,
 * and ifLost finds out whether a training without an answer took place. A granted answer may be
 * held back until the plan's reading time is over. The order stays listed in UntoldOrders until
 * its result has been seen or the user is told of it in another way.
 */
#include "training/result/SquadTraining.h"

#include "core/config/PageState.h"
#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "core/util/Numbers.h"
#include "training/camps/CampsReply.h"
#include "training/report/TrainingReport_Slide.h"
#include "training/result/StatOverlayScript.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"
#include "ui/orders/UntoldOrders.h"

namespace {

// Camp 0 stands for the daily training. The optional fields are sent only when they apply, because
// the proof for lost orders tells the kinds of training apart by whether they are empty.
APICallManager::Fields fieldsOf(const SquadTraining::Plan& plan) {
  APICallManager::Fields fields{{"camp_id", QString::number(plan.camp)}, {"minigame", QString::number(plan.score)}};
  if (plan.bonusPack) fields.push_back({"bonus_pack_id", QString::number(*plan.bonusPack)});
  if (plan.skipsGame) fields.push_back({"skip", "1"});
  return fields;
}

/// When the training isn't due or the camp is closed, it has taken place. Some days later both are open again, and only
/// the price can tell.
std::optional<bool> hasTakenPlace(bool isResting, qint64 price, const Purse& purse) {
  // A price of 0 leaves no trace in the purse, so free trainings are judged by passingProof alone.
  return price > 0 && !isResting && !purse.isRecent() ? purse.hasPaid(price) : passingProof(isResting, purse);
}

/// What skipping the game costs.
qint64 skipCost(const Json& nextTraining) {
  // Stays 0 when the reply names no cost.
  qint64 cost = 0;
  Members{nextTraining}("skip_cost", cost);
  return cost;
}

/// Nobody asks what a daily training has cost unless its game was skipped.
OrderProof proofOfDailyTraining(bool skipsGame) {
  const auto isOver = [skipsGame](const Json& now, const Purse& purse, const Json& before) {
    qint64 seconds = 0;  // until the next one
    Members{now}("seconds", seconds);
    // The cost comes from the reply before the order, as the later one already speaks of another
    // training.
    return hasTakenPlace(seconds > 0, skipsGame ? skipCost(before) : 0, purse);
  };
  return proofFrom<Json>({"training/get-next-training"}, isOver);
}

OrderProof proofOfCamp(std::size_t number) {
  const auto hasClosed = [number](const CampsReply& now, const Purse& purse, const CampsReply& before) {
    const CampsReply::Camp& camp = before.camps[number];
    // Only a change from open to closed counts; a camp that was closed before proves nothing.
    return hasTakenPlace(!now.camps[number].isOpen && camp.isOpen, camp.reducedPrice(), purse);
  };
  return proofFrom<CampsReply>(hasClosed);
}

const ProofFor trainings{"training/use-training-camp", isInClub, [](const Order& order) {
                           // A missing or unreadable number becomes 0 and so counts as a daily
                           // training.
                           const std::size_t camp = order.field("camp_id").toUInt();
                           if (camp == 0) return proofOfDailyTraining(!order.field("skip").isEmpty());
                           const bool isWon = !order.field("bonus_pack_id").isEmpty();
                           // Camps count from 1 and the array from 0, with higher numbers held to
                           // the last: camp 2 gives index 1, and 5 gives index 2.
                           return isWon ? Order::claimAgain(isInClub) : proofOfCamp(std::min<std::size_t>(camp, 3) - 1);
                         }};

OrderProof agreementOn(const SquadTraining::Plan& plan) {
  const auto isAsGood = [plan](const CampsReply& now) {
    const CampsReply::Camp& camp = now.camps[std::size_t(plan.camp - 1)];
    const bool isWon = now.bonusPack.has_value();  // since the page was loaded: nobody pays for what he has
    // With a plan of 20 credits and boost 3, an offer of 18 with boost 3 passes, but 18 with boost
    // 2 doesn't.
    return !isWon && camp.reducedPrice() <= plan.price && camp.boost >= plan.boost;
  };
  const auto isAsCheap = [price = plan.price](const Json& now) { return skipCost(now) <= price; };
  if (plan.skipsGame) return proofFrom<Json>({"training/get-next-training"}, isAsCheap);
  // Requiring a camp above 0 also keeps the index in isAsGood from falling below zero.
  const bool isPaid = plan.camp > 0 && !plan.bonusPack;
  return isPaid ? proofFrom<CampsReply>(isAsGood) : OrderProof();
}

}  // namespace

void SquadTraining::Start(const Plan& plan, const Callback<Outcome>& onEnd) {
  const APICallManager::Call call{"training/use-training-camp", fieldsOf(plan)};
  const auto reveal = [plan, call, onEnd](const Json& reply) {
    constexpr double untilSeen = 1.5;  // seconds: the total has counted up
    // Tied to the page manager, not to a page, so the order is forgotten even if the user moves
    // on.
    tween::after(PageManager::Instance(), untilSeen, [call] { UntoldOrders::forget(call); });
    if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "data", "players")) {
      const auto squad = recordFrom<TrainedSquad>(reply.at("data"));
      // Both statics must be set before the result opens, since the report reads them when it is
      // shown. A daily training overwrites them too, which removes what an earlier camp left.
      TrainingReport_Slide::trainingDataIsFromCamp = plan.camp > 0;
      TrainingReport_Slide::clubValueIncrease =
          plan.camp > 0 ? UtilityFunctions::CashToString(double(squad.valueGain), true) : QString();
      StatOverlayScript::Open(squad, plan.score);
    } else {
      PageManager::Instance().ShowPage(PageState::Page_Training_Report);  // the answer was lost: this page asks for it
    }
    onEnd(Outcome::Trained);
  };
  Order order{.call = call, .ifLost = trainings, .onlyIf = agreementOn(plan), .blocksTaps = true, .isSeenLater = true};
  // The reading time runs from the placing of the order, so waiting for the answer counts: with 4
  // seconds to read and an answer after 3, the result opens 1 second later.
  const auto show = [call, reveal, onEnd, place = UntoldOrders::placeOf(order),
                     hasReadAt = gameClock().unscaledTime() + plan.readsFor](const Json& reply) {
    const double left = hasReadAt - gameClock().unscaledTime();
    if (left <= 0) return reveal(reply);
    // He may open another page meanwhile.
    tween::after(PageManager::Instance(), left, [=] {
      // If the caller is gone by then, no result opens over the page the user has moved to; he is
      // merely told that the training is done.
      if (!onEnd.isOrphaned()) return reveal(reply);
      UntoldOrders::forget(call);
      UntoldOrders::tellDone(place);
    });
  };
  const auto sayWhy = [onEnd](const Order::Refusal& refusal) {
    using Why = Order::Refusal::Why;
    refusal.tell();
    const bool isAnswered = refusal.wasAnswered() || refusal.why == Why::Unclear;
    // The first match wins. An unclear refusal counts as answered and ends as Refused, so
    // NotArrived is left for orders that got no reply.
    onEnd(refusal.says("not_enough_credits") ? Outcome::TooFewCredits
          : refusal.why == Why::Overtaken    ? Outcome::Trained  // by the one that was on its way
          : isAnswered                       ? Outcome::Refused
                                             : Outcome::NotArrived);
  };
  order.onGranted = {onEnd, show};
  order.onRefused = onEnd.with<const Order::Refusal&>(sayWhy);
  placeOrder(std::move(order));
}
