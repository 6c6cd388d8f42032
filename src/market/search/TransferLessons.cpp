/*
 * Leads the user through two purchases by leaving one button of the page live at a time.
 * AsksForPlayer runs before the page loads, Suggest while its search is put together and
 * PlayerShown once it is drawn; SkillChosen, SearchBegins and PlayersFound then follow the user's
 * taps. Which lesson is on isn't kept here but read anew from FirstTransfer and TransferGift.
 * WaitFor locks the filters for a step, and Release opens them again.
 */
#include "market/search/TransferLessons.h"

#include <algorithm>

#include "account/DataManager.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/StaffMembers.h"
#include "market/search/Transfer_Slide.h"
#include "platform/Translations.h"
#include "players/PlayerCard.h"
#include "players/TransferWishes.h"
#include "records/PlayerPositionChart.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/chrome/Alerts.h"
#include "ui/lessons/FirstTransfer.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"

namespace {

void say(const char* term, const char* answer) {
  ModalConfig::PopStaffModal(StaffMembers::SPORTING_DIRECTOR, text(term), text(answer));
}

bool isSearchTaught() { return FirstTransfer::step() == FirstTransfer::Step::Search; }

bool isClubOld() {
  constexpr qint64 hour = 3600, newFor = 72 * hour;
  // The limit is 72 * 3600 = 259200 seconds, or three days. Thanks to abs it doesn't matter which
  // way round the difference is taken.
  return std::abs(DateAndTimeHelper::TimeDifferenceDates(DataManager::Instance().CREATED_DATE)) > newFor;
}

/// The best buy comes first: a player who can play at once, in that place, and is strongest at what the other one does
/// best; of equals the cheapest.
auto orderOfBuys(const Zarvo::Player& buy, const Zarvo::Player& replaced) {
  // Positions count from 1 and the skills from 0, so the replaced player must have a position of
  // at least 1.
  const auto line = std::size_t(replaced.FieldPosToInt() - 1);
  const auto place = Zarvo::MatchPlayer::FieldPositionFromCode(replaced.fieldPosition);
  // Tuples compare from left to right and the smallest wins. False comes before true, hence the
  // negated conditions; the skill is negated so that 80 (-80) comes before 75 (-75). Without
  // transfer data the price counts as 0.
  return std::tuple(!buy.status.canPlay(), buy.IsRetired(), !PlayerPositionChart::PlayerFitsMatch(buy.type_int, place),
                    -buy.skillSum.SkillSumArray()[line], buy.transfer ? buy.transfer->price : 0);
}

}  // namespace

bool TransferLessons::IsMidfielderWanted() { return TransferGift::step() == TransferGift::Step::ToSpend; }

bool TransferLessons::AsksForPlayer() {
  if (TransferGift::isDue()) FirstTransfer::end();  // who is that far needs no lesson
  const bool hasLineUp = isDone(TutorialEvent::TACTICS_LONGPRESS_TUTORIAL_A);
  if (!hasLineUp || FirstTransfer::step() != FirstTransfer::Step::NotBegun) return false;
  say("Staff/Staff_modals/We need better players to win matches", "Misc/Buttons/Okay");
  // The step moves on at once, so that the next visit gets false here and loads the page as usual.
  FirstTransfer::goOnWith(FirstTransfer::Step::ChooseWeakest);
  WaitFor(*slide_.buttonSelectPlayer);
  return true;
}

void TransferLessons::Suggest(TransferSearch& search) {
  if (!isSearchTaught()) return;
  constexpr int clearlyBetter = 4, oldest = 27;
  // For a player with 112 this asks for at least 116. setSkill also ends the comparison with him,
  // so the request says 115, which the server has to exceed. Where three skills are alike there is
  // no position, and only age and price are set.
  if (const auto position = search.position) search.setSkill(*position, search.values[*position] + clearlyBetter);
  search.setMaxAge(oldest);
  search.maxPrice = TransferSearch::affordable;
}

void TransferLessons::PlayerShown() {
  // An earlier step may have left buttons locked or a hand waiting, so each showing starts from an
  // open page.
  Release();
  if (isSearchTaught()) {
    say("Staff/Staff_modals/Now search for a replacement", "Misc/Buttons/Got It");
    return WaitFor(*slide_.buttonSearch);
  }
  // After three days a gift that was merely announced is no longer brought; one that was promised
  // still is.
  if (isClubOld() && TransferGift::step() != TransferGift::Step::Promised) return Alerts::HideTransferNotif();
  if (TransferGift::isDue()) return BringGift();
  if (IsMidfielderWanted()) AskForMidfielder();
}

void TransferLessons::BringGift() {
  gift_.bring();
  // The step is read again when the page is free, since bringing the gift may have changed it in
  // the meantime.
  WhenUncovered([this] {
    if (!IsMidfielderWanted()) return;  // the gift didn't come; it will at the next visit
    Orvane_DeltaDNA::SendTutEvent("tut_transferGift");
    AskForMidfielder();
  });
}

void TransferLessons::AskForMidfielder() {
  slide_.BeginAnew();  // no age or price of an earlier search counts for him
  // While this lesson is on, the slide answers the first tap here with the choice of skill instead
  // of toggling the position.
  WaitFor(*slide_.midfield);
}

void TransferLessons::SkillChosen() {
  if (IsMidfielderWanted()) WaitFor(*slide_.buttonSearch);
}

void TransferLessons::SearchBegins() {
  if (IsMidfielderWanted()) {
    Alerts::ShowStadiumNotif();
    Alerts::HideTransferNotif();
  }
  // This comes with any search, lesson or not, so that the filters answer when the user returns to
  // them.
  Release();
}

/// A hand points at the best buy among those who were found. When there is nobody, the user may search as he likes.
void TransferLessons::PlayersFound(bool isAnybodyThere) {
  if (!isSearchTaught()) return;
  if (!isAnybodyThere) {
    transferWishes->last.reset();  // the user didn't ask for so much himself
    return FirstTransfer::goOnWith(FirstTransfer::Step::Buy);
  }
  PlayerCard::OnPlayerCard3DSpawn.add(*this, [this] { Release(); });
  constexpr double cardsAreDealt = 1.5;  // seconds
  tween::after(*this, cardsAreDealt, [this] {
    const Binder& binder = *slide_.results->binder;
    // In that time the user may have gone back to the filters or opened a card himself.
    if (!binder.isActiveInScene() || PlayerCard::PlayerCard3DIsActive()) return;
    auto places = binder.Places();
    // Cards that are switched off would otherwise take part in the comparison and could be pointed
    // at.
    std::erase_if(places, [](const auto* card) { return !card->isActive(); });
    const auto order = [this](const auto* card) {
      return orderOfBuys(card->CardInfo(), slide_.playerCard->CardInfo());
    };
    // min_element needs at least one card to point to; of equals it takes the first.
    if (!places.empty()) hand_.pointBeside(**std::ranges::min_element(places, {}, order));
  });
}

void TransferLessons::WaitFor(MainButton& button) {
  // The lock holds from now on, while the hand waits until nothing covers the page. The button is
  // kept by reference and has to outlive that wait.
  for (MainButton* other : slide_.filters->findChildren<MainButton*>()) other->SetInteractable(other == &button);
  slide_.playerCard->ToggleCollider(false);
  WhenUncovered([this, &button] { hand_.pointBeside(button); });
}

void TransferLessons::Release() {
  // Without this a hand still waiting, or the one that PlayersFound has delayed, would appear
  // after the lesson has let go.
  tweens().cancelCalls(*this);
  hand_.hide();
  for (MainButton* button : slide_.filters->findChildren<MainButton*>()) button->SetInteractable(true);
  slide_.playerCard->ToggleCollider(true);
}

void TransferLessons::WhenUncovered(std::function<void()> action) {
  constexpr auto waiting = "waiting";
  constexpr double often = 0.5;  // seconds
  // There is one wait at a time: a newer one takes the place of the older.
  tweens().cancelCalls(*this, waiting);
  tween::every(
      *this, often, often,
      [this, action = std::move(action)] {
        if (PageManager::Instance().IsCovered()) return;
        const auto now = action;  // what it does may end this call
        // Cancelled before the action runs, since the action may start a wait of the same name, as
        // AskForMidfielder does by way of WaitFor. Cancelling afterwards would end that one.
        tweens().cancelCalls(*this, waiting);
        now();
      },
      waiting);
}
