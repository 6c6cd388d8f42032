/*
 * Keeps one sorted list of players and shows a window of eight of them on cards that are reused
 * for each spread. Page turns, a new order and the loss of a player change the list or the page,
 * emit turned() and end in RespawnCards, which schedules one Deal per card. Deals and price
 * reductions are named delayed calls, so RespawnCards can cancel those of the former spread. At
 * the last page of an unfinished list NextPage asks for more, and UpdatePlayersData or
 * RequestFailed must answer before it asks again.
 */
#include "players/binder/Binder.h"

#include <QRandomGenerator>

#include "core/sound/SoundConfig.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "players/PlayerDeals.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/effects/Shaking.h"

namespace {

constexpr auto dealing = "dealing";
constexpr auto priceDrop = "price drop";
constexpr double openTime = 0.6, pageTime = 0.4, betweenCards = 0.05, popTime = 0.3;  // seconds

double anyTime(double least, double most) {
  return least + QRandomGenerator::global()->generateDouble() * (most - least);
}

}  // namespace

void Binder::componentComplete() {
  CustomSwipe::componentComplete();
  OnSwipeLeft = [this] { PreviousPage(); };
  OnSwipeRight = [this] { NextPage(); };
  buttonLeft->ButtonClick = [this] { PreviousPage(); };
  buttonRight->ButtonClick = [this] { NextPage(); };
  singlePage->setActive(false);
  for (PlayerCardController2D* card : Places()) card->setActive(false);
  PlayerDeals::Instance().OnPlayerSold.add(*this, [this](qint64 player) { PlayerSoldNumber(player); });
  // A player who has been bought leaves a list by the same way as one who was sold. Books that
  // don't hold him stay as they are.
  PlayerDeals::Instance().OnPlayerBought.add(*this, [this](qint64 player) { PlayerSoldNumber(player); });
}

// The order of the child items is the order in which the cards are dealt. Children that are no
// cards are passed over.
std::vector<PlayerCardController2D*> Binder::Places() const {
  std::vector<PlayerCardController2D*> found;
  for (QQuickItem* item : cards->childItems()) {
    if (auto* card = qobject_cast<PlayerCardController2D*>(item)) found.push_back(card);
  }
  return found;
}

void Binder::Activate(std::vector<Zarvo::Player> players, SortingOption order) {
  constexpr double riseTime = 0.2;
  players_ = std::move(players);
  // With 15 players the list counts as complete, with 16 more may follow.
  continousLoadEndReached_ = players_.size() <= lastReplySize;
  requestForMorePlayersSent_ = false;
  sortingOption_ = order;
  currentPage_ = 0;
  sortPlayers(players_, order);
  Q_EMIT turned();

  sounds().squadBookAppearsAndOpens.Play();
  // An 800 wide book starts at -200: its left page lies folded over the right half, which is thus
  // in the middle.
  const double closedAt = -book->width() / 4;  // a closed book is half as wide
  book->setLocalPosition({closedAt, -book->height() / 2});
  book->setOpacity(0);
  tween::fadeTo(*book, 1, riseTime);
  tween::moveTo(*book, {closedAt, 0}, riseTime).ease(ease::outCubic).onEnd([this] {
    tween::moveTo(*book, {0, 0}, openTime).ease(ease::outExpo);
  });
  leftPage->turnPage(180, 0, openTime).delay(riseTime).ease(ease::outExpo);
  // The first card comes at 0.5 seconds, when half of the opening time has passed.
  RespawnCards(riseTime + openTime / 2);
}

void Binder::UpdatePlayersData(const std::vector<Zarvo::Player>& more, bool goToNextPage) {
  requestForMorePlayersSent_ = false;
  // Once reached, the end stays reached until Activate. An empty reply ends the list too.
  continousLoadEndReached_ = continousLoadEndReached_ || more.size() <= lastReplySize;
  players_.insert(players_.end(), more.begin(), more.end());
  sortPlayers(players_, sortingOption_);
  Q_EMIT turned();
  if (goToNextPage && !more.empty()) NextPage();
}

void Binder::SortPlayers(SortingOption order, bool goToFirstPage) {
  const bool isNew = std::exchange(sortingOption_, order) != order;
  sortPlayers(players_, order);
  if (goToFirstPage) currentPage_ = 0;
  Q_EMIT turned();
  if (isNew) RespawnCards(0);
}

// The list isn't sorted again here: with a new value he keeps his place until the next sorting.
void Binder::RefreshPlayer(const Zarvo::Player& player) {
  const auto known = std::ranges::find(players_, player.id, &Zarvo::Player::id);
  if (known == players_.end()) return;
  *known = player;
  for (PlayerCardController2D* card : Places()) {
    if (card->isActive() && card->CardInfo().id == player.id) ShowPlayer(*card, player);
  }
}

void Binder::PlayerSoldNumber(qint64 playerId) {
  if (std::erase_if(players_, [=](const Zarvo::Player& player) { return player.id == playerId; }) == 0) return;
  // With 17 players on page 2, one sale leaves two pages, so the book goes back to page 1. An
  // empty book has no pages, and the outer max keeps the page at 0.
  currentPage_ = std::max(0, std::min(currentPage_, numberOfPages() - 1));
  Q_EMIT turned();
  RespawnCards(0);
}

void Binder::NextPage() {
  const bool isAtEnd = currentPage_ + 1 >= numberOfPages();
  // The exchange comes after the first two conditions, so the flag is set only when more is wanted
  // at the end. Further swipes then don't repeat the request while it is under way.
  if (isAtEnd && goesOn() && !std::exchange(requestForMorePlayersSent_, true) && OnAdditionalPlayersRequest) {
    OnAdditionalPlayersRequest();
  }
  if (isAtEnd) return;
  if (OnGoToNextPage) OnGoToNextPage();
  sounds().squadBookIsSwipedToNextPage.Play();
  singlePage->turnPage(0, -180, pageTime).ease(ease::inOutSine).onEnd([this] { singlePage->setActive(false); });
  GoToPage(currentPage_ + 1);
}

void Binder::PreviousPage() {
  if (currentPage_ == 0) return;
  sounds().squadBookIsSwipedToPreviousPage.Play();
  singlePage->turnPage(-180, 0, pageTime).ease(ease::inOutSine).onEnd([this] { singlePage->setActive(false); });
  GoToPage(currentPage_ - 1);
}

void Binder::GoToPage(int page) {
  // The leaf is shown after turnPage has set its starting angle, so it doesn't appear where the
  // last turn left it.
  singlePage->setActive(true);
  currentPage_ = page;
  Q_EMIT turned();
  RespawnCards(pageTime / 2);
}

/// Clears the spread, and deals the cards of the present one.
void Binder::RespawnCards(double delay) {
  // Waiting deals hold indices into players_ and cards of the old spread. They must go before the
  // list or page they were made for is shown differently.
  tweens().cancelCalls(*this, dealing);
  tweens().cancelCalls(*this, priceDrop);
  std::size_t next = std::size_t(currentPage_) * cardsOnSpread;
  for (PlayerCardController2D* card : Places()) {
    card->setActive(false);
    // Page 2 of 20 players begins at index 16 and fills four cards. The loop goes on for the
    // others, to hide what they showed before.
    if (next >= players_.size()) continue;
    // The player is looked up when the card appears, not now. Whoever shortens players_ must
    // therefore call RespawnCards, as PlayerSoldNumber does.
    tween::after(*this, delay, [this, card, next] { Deal(*card, players_[next]); }).named(dealing);
    delay += betweenCards;
    ++next;
  }
  if (showTransferPriceLabels) {
    tween::after(*this, anyTime(2, 8), [this] { ReducePrices(); }).named(priceDrop);
  }
}

void Binder::Deal(PlayerCardController2D& card, const Zarvo::Player& player) {
  sounds().squadCardsAreAddedOnBook.Play();
  card.setActive(true);
  ParticleSpawner::StaticSpawner(card, nullptr, ParticleType::Plus, 0, 0, EffectType::Flash, true);
  ShowPlayer(card, player);
  card.setLocalScale(0.6);
  tween::scaleTo(card, 1, popTime).ease(ease::outBack);
}

void Binder::ShowPlayer(PlayerCardController2D& card, const Zarvo::Player& player) {
  card.GenerateCardInfo(player);
  // The card may still carry the price and the shaking of the player it showed before.
  card.DeactivatePriceLabel();
  ZarvoHelper::StopShaking(*card.priceLabelText);
  if (showTransferPriceLabels && player.transfer) card.SetPriceLabel(player.transfer->price);
  // Coming second, the sell price replaces the transfer price when both are to be shown.
  if (showSellPriceIfValueSorted && sortingOption_ == SortingOption::VALUE) card.SetPriceLabel(player.sellPrice);
}

/// One card after the other shows by how much its player has become cheaper.
void Binder::ReducePrices() {
  std::vector<PlayerCardController2D*> waiting;
  for (PlayerCardController2D* card : Places()) {
    if (card->isActive() && card->CardInfo().transfer && !card->CardInfo().hasBeenReduced) waiting.push_back(card);
  }
  // Without candidates no further call is scheduled; the next RespawnCards starts the chain anew.
  if (waiting.empty()) return;
  PlayerCardController2D& card = *waiting[std::size_t(QRandomGenerator::global()->bounded(int(waiting.size())))];
  const auto known = std::ranges::find(players_, card.CardInfo().id, &Zarvo::Player::id);
  // Only a real reduction is shown and marked. The mark goes into players_, so that it outlasts
  // the card when the page is turned.
  if (const qint64 amount = known == players_.end() ? 0 : known->transfer->LowerPrice(); amount > 0) {
    card.PriceReduction(amount);
    known->hasBeenReduced = true;
  }
  tween::after(*this, anyTime(4.5, 10.5), [this] { ReducePrices(); }).named(priceDrop);
}
