#include "ui/orders/LostAnswer.h"

#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "ui/modals/Modal.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/orders/PlacedOrder.h"

using JsonUtilityFunctions::CheckIfJTokenExists;
using Way = OrderProof::Way;
using enum Order::Refusal::Why;

namespace {

constexpr double firstPause = 0.5, longestPause = 30;  // seconds
constexpr int patience = 2;                            // attempts until the user is told that it takes longer
constexpr int mostRepeats = 4;                         // while the device is online
constexpr qint64 longestWish = 60;                     // seconds until a value is no longer set

/// Whether a claim that was sent again found nothing left to claim. Other refusals, such as that of a full squad, mean
/// that it still waits.
bool isClaimed(const Order::Refusal& refusal) {
  const Reason& reason = refusal.reason();
  return !reason.isKnown() || reason.isNews;
}

}  // namespace

void LostAnswer::findOutLater() {
  const double pause = std::min(longestPause, firstPause * std::pow(2, attempts_++));
  tween::after(*this, pause, [this] { onceSignedIn(*this, [this] { findOut(); }); });
}

void LostAnswer::findOut() {
  const OrderProof& proof = placed_.order().ifLost;
  proof.way == Way::AskServer ? ask(proof.question, &LostAnswer::onProof) : sendAgain();
}

void LostAnswer::sendAgain() {
  const Order& order = placed_.order();
  if (order.ifLost.way == Way::SetAgain && placed_.before().purse.age() > longestWish) {
    return placed_.refuse({.why = mayHaveArrived_ ? Unclear : NotArrived});
  }
  // Hours may have passed: the user still has to want what he wanted.
  const auto onRefused = [this](const Order::Refusal& refusal) {
    refusal.why == Changed ? placed_.refuse({.why = Unclear})
                           : onFail(refusal.why == Told ? APICallManager::stopped : "");
  };
  checkOffer(order.onlyIf, {*this, [this](const Json&) { ask(placed_.order().call, &LostAnswer::onSecondReply); }},
             {*this, onRefused});
}

void LostAnswer::ask(const APICallManager::Call& call, void (LostAnswer::*onReply)(const Json& reply)) {
  if (placed_.isOver()) return placed_.drop();
  APICallManager::Instance().Ask(call, {*this, [this, onReply](const Json& reply) { (this->*onReply)(reply); }},
                                 {*this, [this](const QString& why) { onFail(why); }});
}

void LostAnswer::onProof(const Json& reply) {
  if (CheckIfJTokenExists(reply, "error")) {  // which says nothing about the order
    return attempts_ < mostRepeats ? findOutLater() : placed_.refuse({.why = NoAnswer});
  }
  placed_.doubtSharedCredits();
  const std::optional<bool> isDone = placed_.order().ifLost.holds(dataOf(reply), placed_.before());
  if (!isDone) return placed_.refuse({.why = Unclear});
  *isDone ? placed_.grantLate(reply) : placed_.refuse({});
}

void LostAnswer::onSecondReply(const Json& reply) {
  const std::optional<Order::Refusal> refusal = Order::Refusal::in(reply);
  const Way way = placed_.order().ifLost.way;
  const bool hadWorked = refusal && ((way == Way::SendAgain && refusal->says("already_claimed")) ||
                                     (way == Way::ClaimAgain && isClaimed(*refusal)));
  hadWorked ? placed_.grantLate(reply) : placed_.onReply(reply);
}

void LostAnswer::onFail(const QString& why) {
  if (placed_.isOver()) return placed_.drop();
  if (why == APICallManager::stopped) return findOutLater();  // such as maintenance, which the user has been told
  mayHaveArrived_ |= why != APICallManager::unsent;
  if (attempts_ == patience) {
    openModal(staffNews(StaffMembers::SECRETARY, text("Game/Orders/Asking")));
    message_ = Modal::Instance().CurrentContent();
  }
  if (placed_.order().ifLost.way == Way::AskServer || attempts_ < mostRepeats) return findOutLater();
  // While the device is offline, the order waits. If it is online, the server has failed.
  const auto onCheck = [this](bool isOnline) { isOnline ? placed_.refuse({.why = NoAnswer}) : findOutLater(); };
  APICallManager::Instance().CheckInternetConnection({*this, onCheck});
}

void LostAnswer::end() const {
  if (message_) Modal::Instance().Close(*message_);
}
