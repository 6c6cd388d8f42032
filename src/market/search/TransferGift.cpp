/*
 * Announces a cash gift, claims it from the server and lets the money fly from the message to the
 * top bar. Two marks carry the state: promised is set with the announcement, paid is confirmed
 * when the server grants the gift or says that it was claimed. The cash counter is delayed during
 * the claim, so every way out has to resume it.
 */
#include "market/search/TransferGift.h"

#include "account/PlayerPrefsHelper.h"
#include "core/sound/SoundConfig.h"
#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"
#include "ui/orders/UntoldOrders.h"

namespace {

// Just for the words; the request carries no sum.
constexpr qint64 amount = 3'000'000;
constexpr auto promised = PlayerPrefsEvent::TRANSFER_GIFT_PROMISED;
constexpr auto paid = TutorialEvent::TRANSFER_AFTER_TUT_DONE_STEP_1_STAFFMODALDONE;

const APICallManager::Call gift{"tutorial/claim-gift2", {{"gift_type", "TRANSFER_2"}}};

ToldLater announcement() {
  return {.words = "Staff/Messages/MSG_87",
          .speaker = StaffMembers::SPORTING_DIRECTOR,
          .amount = UtilityFunctions::CashToString(double(amount), true) + SpriteHelper::CASH_COIN};
}

void announce(const Callback<const SceneItem&>& onLeaving) {
  PlayerPrefsHelper::MarkAsComplete(promised);
  const ToldLater told = announcement();
  StaffModal news = staffNews(told.speaker, told.inWords());
  news.onLeaving = onLeaving;
  openModal(news, {PageManager::Instance(), [] { UntoldOrders::forget(gift); }});
}

}  // namespace

TransferGift::Step TransferGift::step() {
  using enum TutorialEvent;
  // Asked first, so a gift that was promised but not paid is taken up again whatever the other
  // events say.
  if (PlayerPrefsHelper::IsComplete(promised) && !isDone(paid)) return Step::Promised;
  if (!isDone(TRANSFER_AFTER_TUT_DONE_SHOW_ALERT)) return Step::NotYet;
  if (isDone(TRANSFER_AFTER_TUT_DONE_COMPLETED)) return Step::Over;
  return isDone(paid) ? Step::ToSpend : Step::Announced;
}

/// A gift that was announced at an earlier start, and may have come since, is only told of again if it comes now.
void TransferGift::bring() {
  // Read before announce() sets the mark, or a first claim would pass for a repeated one.
  const bool isAnnounced = PlayerPrefsHelper::IsComplete(promised);
  const Callback<const SceneItem&> onLeaving{*this, [this](const SceneItem& message) { flyOut(message); }};
  if (!isAnnounced) announce(onLeaving);
  claim(isAnnounced, onLeaving);
}

void TransferGift::claim(bool isAnnounced, const Callback<const SceneItem&>& onLeaving) {
  // For the time being: markDone() confirms it, and a refusal other than "already_claimed" takes
  // it back.
  TutorialProgress::MarkEventForNow(paid);
  topBar().delayCurrencyCount = true;  // counts up when the cash has flown there
  const Callback<> arrive{*this, [this] { isInMessage_ = true; }};
  const auto granted = [isAnnounced, onLeaving, arrive](const Json& reply) {
    markDone(paid);
    // A refusal in the reply to a repeated claim means that the gift came before, so it isn't
    // announced again.
    const bool cameEarlier = isAnnounced && Order::Refusal::in(reply);
    if (cameEarlier) UntoldOrders::forget(gift);
    // With the page gone there is no flyOut() to resume the counter, so it is done here.
    cameEarlier || arrive.isOrphaned() ? topBar().ResumeCurrencies() : arrive();
    if (isAnnounced && !cameEarlier) announce(onLeaving);
  };
  const auto notNow = [](const Order::Refusal& refusal) {
    // An answered refusal ends the promise. Without an answer it stays, so step() gives Promised
    // again.
    if (refusal.wasAnswered()) PlayerPrefsHelper::MarkAsIncomplete(promised);
    refusal.says("already_claimed") ? markDone(paid) : TutorialProgress::MarkEventAsUncompleted(paid);
    topBar().ResumeCurrencies();
  };
  // Both callbacks hang on the PageManager and not on this page, which may have gone when the
  // answer comes.
  placeOrder({.call = gift,
              .ifLost = Order::claimIfOpen(announcement()),
              .isSeenLater = true,
              .onGranted = {PageManager::Instance(), granted},
              .onRefused = {PageManager::Instance(), notNow}});
}

/// What comes after the message has gone is just counted.
void TransferGift::flyOut(const SceneItem& message) {
  if (!std::exchange(isInMessage_, false)) return topBar().ResumeCurrencies();
  constexpr double flight = 0.3;  // seconds
  sounds().cashInjectionBought.Play();
  ParticleSpawner::StaticSpawner(message, topBar().buttonCash, ParticleType::Cash, 20, flight);
  // The counter waits 0.3 seconds, as long as the cash is in flight.
  tween::after(topBar(), flight, [] { topBar().ResumeCurrencies(); });
}
