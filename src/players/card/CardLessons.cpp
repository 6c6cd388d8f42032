/*
 * Follows what happens on a card and moves the lessons on, by stored marks for what is done once
 * and by the steps of FirstTransfer. Turning the card brings up a hand or points at a deal button;
 * a sale, training or purchase sets marks and reports events. What has to wait for the card to go
 * is kept in two flags, which cardClosed reads and clears before it opens a message.
 */
#include "players/card/CardLessons.h"

#include "account/DataManager.h"
#include "account/Stored.h"
#include "core/config/PageState.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "players/card/PlayerCardController3D.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/lessons/FirstTransfer.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"

namespace {

using enum TutorialEvent;

bool isAt(PageState page) { return PageManager::Instance().CurrentPageState == page; }
bool isBuyingTaught() { return FirstTransfer::step() == FirstTransfer::Step::Buy; }

/// The player that was bought needs a place: the lesson goes on in the line-up.
void goOnInLineUp() {
  // This is handed to the message that cardClosed opens. The user may have moved on by the time it
  // runs, so step and page are checked only here.
  const bool isNext = FirstTransfer::step() == FirstTransfer::Step::LineUp;
  if (isNext && isAt(PageState::Page_Transfer)) PageManager::Instance().ShowPage(PageState::Page_Tactics);
}

}  // namespace

void CardLessons::cardOpened() {
  using enum FirstTransfer::Step;
  const FirstTransfer::Step step = FirstTransfer::step();
  // Opening a card ends the choosing or searching; at other steps the lesson stays where it is.
  if (step == ChooseWeakest || step == Search) FirstTransfer::goOnWith(Buy);
}

void CardLessons::sideShown(int side) {
  if (side == 2) leaveFront();
  if (side == 3) reachDetails();
  if (card_.Status() != PlayerCardController3D::CardStatus::PURCHASEABLE_TRANSFER) return;
  // Until turning the card has been learnt, the skills side doesn't point at its button, so that
  // the user goes on to the contract side. That one points as soon as buying is taught.
  card_.skills->deal->point(isBuyingTaught() && isDone(PLAYER_CARD_3D_SWIPE_TUTORIAL));
  card_.contract->deal->point(isBuyingTaught());
}

void CardLessons::leaveFront() {
  const qint64 player = card_.ShownPlayer().id;
  if (isAt(PageState::Page_Transfer) && !isDone(PLAYER_CARD_3D_SWIPE_TUTORIAL)) showHand();
  if (!isAt(PageState::Page_Squad)) return;
  if (player == playerToSellID) {
    // Clearing the id keeps the lesson from starting again when the card is turned once more.
    playerToSellID = 0;
    showHand();
    markDone(SQUAD_CHECK_SELLPLAYER_EVENT_OPENCARD);
  }
  if (player == playerToTrainID) {
    playerToTrainID = 0;
    card_.skills->deal->point(true);
    markDone(SQUAD_CHECK_PT_EVENT_OPENCARD);
  }
}

/// On the side with the details the lesson about turning the card is over.
void CardLessons::reachDetails() {
  if (!isAt(PageState::Page_Transfer) && !isAt(PageState::Page_Squad)) return;
  // Asked before the hand is hidden: a visible hand means that the user was led here, and the
  // button is the next thing to show him.
  if (hand_.isShown()) card_.contract->deal->point(true);
  hand_.hide();
  markDone(PLAYER_CARD_3D_SWIPE_TUTORIAL);
}

void CardLessons::playerSold() {
  // The event is sent only for the first sale, so the mark must be read before it is set.
  if (!isDone(SQUAD_CHECK_SELLPLAYER_EVENT)) Orvane_DeltaDNA::SendTutorialEvent(3, 11, 10);
  markDone(SQUAD_CHECK_SELLPLAYER_EVENT);
  markDone(SQUAD_CHECK_SELLPLAYER_EVENT_OPENCARD);
}

void CardLessons::trainingRefused() {
  markDone(SQUAD_CHECK_PT_EVENT);
  hand_.hide();
}

void CardLessons::playerTrained() {
  // The mark itself is set later, in praiseFirstTraining. The flag carries the answer until the
  // card closes, by itself or by the user.
  isFirstTrained_ = !isDone(PERSONAL_TRAINING_DONE);
  constexpr double gainsAreSeen = 3.5;  // seconds
  if (isFirstTrained_) tween::after(*this, gainsAreSeen, [this] { card_.Close(); });
}

void CardLessons::praiseFirstTraining(const Zarvo::Player& player) {
  markDone(SQUAD_CHECK_PT_EVENT);
  if (!isFirstTime(PERSONAL_TRAINING_DONE)) return;
  openModal(StaffNews{staffNews(StaffMembers::ASSISTANT_MANAGER,
                                text("Staff/Staff_modals/first_pt_done").replace("[player]", player.name.lastName),
                                "Misc/Buttons/Awesome")});
}

/// Marks the step of the lesson, which goes on in the line-up, and reports each of the first three signings.
void CardLessons::playerBought() {
  // Read before goOnWithSigning moves the step on; afterwards the purchase could no longer be told
  // from one outside the lesson.
  isLessonBought_ = isBuyingTaught();
  if (isLessonBought_) FirstTransfer::goOnWithSigning(card_.ShownPlayer().id);
  if (!isDone(TRANSFER_PLAYER_BOUGHT)) {
    Orvane_DeltaDNA::SendTutEvent("tut_transfer");
    Orvane_DeltaDNA::SendTutorialEvent(3, 10, 10);
    return markDone(TRANSFER_PLAYER_BOUGHT);
  }
  // The second signing uses up the first mark, and the short circuit leaves the other for the
  // third. From the fourth on neither is new, and nothing is sent.
  const bool isNews = StoredOnce("second_player_signed").isFirst() || StoredOnce("third_player_signed").isFirst();
  if (isNews) Orvane_DeltaDNA::SendTutorialEvent(3, 7, 10);
}

void CardLessons::cardClosed() {
  // On the transfer page, closing the card while the hand is shown also ends the lesson about
  // turning. In the squad it stays open.
  if (hand_.isShown() && isAt(PageState::Page_Transfer)) markDone(PLAYER_CARD_3D_SWIPE_TUTORIAL);
  hand_.hide();
  if (std::exchange(isFirstTrained_, false)) praiseFirstTraining(card_.ShownPlayer());
  if (!std::exchange(isLessonBought_, false)) return;
  openModal(StaffModal{.personnelType = StaffMembers::SPORTING_DIRECTOR,
                       .mainText = text("Staff/Staff_modals/Great signing"),
                       .buttonText = text("Misc/Buttons/Okay")},
            goOnInLineUp);
}

/// A hand shows how to swipe to the card's next side.
void CardLessons::showHand() {
  if (!hand_.isShown())
    hand_.swipeAbove(*card_.buttonSlideRight, TutorialHandController::TutorialHandState::SWIPE_LEFT);
}
