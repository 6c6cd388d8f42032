#include "match_screens/full_time/lostMatchAdvice.h"

#include "account/StoredOf.h"
#include "core/config/PageState.h"
#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/UntoldOrders.h"

namespace LostMatch {
namespace {

constexpr double afterTheResult = 1;  // seconds

/// The first defeat. Its result may be told again at the next start, and is no second one.
StoredOfClub<qint64> firstDefeat{"first-defeat"};

/// Owned by the page manager, so that the message comes even when the match page is left.
void say(int who, const QString& words, const char* answer, const Callback<>& onRead) {
  const StaffModal news = staffNews(who, words, answer);
  tween::after(PageManager::Instance(), afterTheResult, [news, onRead] { openModal(news, onRead); });
}

const APICallManager::Call money{"tutorial/claim-gift2", {{"type", "MATCH_LOST"}}};

ToldLater wordsAboutMoney() {
  return {.words = "Staff/Staff_modals/Heres amount to buy a new player.",
          .speaker = StaffMembers::PRESIDENT,
          .amount = UtilityFunctions::CashToString(10'000'000, true, 0) + SpriteHelper::CASH_COIN,
          .page = PageState::Page_Transfer};
}

void giveMoney(const Json&) {
  const ToldLater told = wordsAboutMoney();
  say(told.speaker, told.inWords(), "Misc/Buttons/Thanks", [] { UntoldOrders::forget(money); });
}

/// Not every manager gets it, at least not yet. Without any answer the next start finds out.
void awaitNextDefeat(const Order::Refusal& refusal) {
  const bool isOpen = !refusal.says("already_claimed") && refusal.why != Order::Refusal::Why::NoAnswer;
  if (isOpen) TutorialProgress::MarkEventAsUncompleted(TutorialEvent::MATCH_LOST_2);
}

}  // namespace

void advise(qint64 match) {
  using enum TutorialEvent;
  if (!isDone(MATCH_LOST_1)) {
    const auto onRead = [match] {
      markDone(MATCH_LOST_1);
      firstDefeat = match;
    };
    return say(StaffMembers::ASSISTANT_MANAGER, text("Staff/Staff_modals/We need to buy better players to win matches"),
               "Misc/Buttons/Okay", {PageManager::Instance(), onRead});
  }
  if (isDone(MATCH_LOST_2) || firstDefeat == match) return;
  markDone(MATCH_LOST_2);  // before the answer: when the game is closed until then, the next start tells of the money
  placeOrder({.call = money,
              .ifLost = Order::claimIfOpen(wordsAboutMoney()),
              .isSeenLater = true,
              .onGranted = giveMoney,
              .onRefused = awaitNextDefeat});
}

}  // namespace LostMatch
