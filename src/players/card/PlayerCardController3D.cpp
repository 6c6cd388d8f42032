/*
 * Runs the large card from loading to closing. A player comes either as a finished record or by a
 * request for his id, and both ways lead to SetupCard, which works out the status, fills the sides
 * and sets up the buttons. The first time, while the status is still INIT, it also starts the
 * entrance; later calls refill the card in place. `canClose_` is the shared lock: while it is
 * false, Close and CardTurn do nothing and a periodic refresh doesn't replace the player.
 */
#include "players/card/PlayerCardController3D.h"

#include "account/PlayerPrefsHelper.h"
#include "core/net/APICallManager.h"
#include "core/sound/SoundConfig.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "players/PlayerCard.h"
#include "ui/chrome/PageAssistantButton.h"
#include "ui/navigation/LoadingSpinner.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {
constexpr auto autoSwipe = "auto swipe";
constexpr double autoSwipeOnceTimer = 1.5;  // seconds

qint64 listedUntil(const Zarvo::Player& player) { return player.transfer ? player.transfer->expiry : 0; }

APICallManager::Call question(qint64 player) { return {"player/get-player", {{"player_id", QString::number(player)}}}; }

/// All that a reply says of the player, but for the seconds and the price that the card counts down by itself.
Json withoutClocks(const Json& reply) {
  // Works on a copy. A clock that is present becomes null and a missing one stays missing, so a
  // listing that appears or goes still counts as a change, while a falling price doesn't.
  Json told = reply.at("data");
  for (const char* clock : {"/player/status/injury", "/player/status/injury_end", "/player/transfer/price",
                            "/player/transfer/time_left", "/player/transfer/time_on_list", "/offer/expires_in"}) {
    const Json::json_pointer path(clock);
    if (told.contains(path)) told[path] = nullptr;
  }
  return told;
}
}  // namespace

void PlayerCardController3D::componentComplete() {
  CustomSwipe::componentComplete();
  // Nothing of the card is seen until StartAnimatingCard lets it grow.
  cardHolder->setLocalScale(0);
  buttonSlideLeft->ButtonClick = [this] { CardTurn(-1); };
  buttonSlideRight->ButtonClick = [this] { CardTurn(1); };
  OnSwipeLeft = [this] { CardTurn(-1); };
  OnSwipeRight = [this] { CardTurn(1); };
  for (SceneItem* button : std::initializer_list<SceneItem*>{buttonSlideLeft, buttonSlideRight, pageAssistantButton}) {
    button->setActive(false);
  }
  besides->OnButtonClick = [this] { Close(); };
}

void PlayerCardController3D::LoadData(const Zarvo::Player& player, const std::optional<Zarvo::ClubKit>& kit) {
  preLoadedKitForPlayer_ = kit;
  SetupCard(player);
}

void PlayerCardController3D::LoadData(qint64 playerId, const std::optional<Zarvo::ClubKit>& kit) {
  preLoadedKitForPlayer_ = kit;
  // A failed load leaves the status at INIT, so a retry that succeeds still counts as the first
  // filling and gets the full entrance.
  buttonRetry->ButtonClick = [this, playerId] { LoadData(playerId, preLoadedKitForPlayer_); };
  PageManager::Instance().loadingSpinner->OnAbort = {*this, [this] { AnyModalContent::Close(); }};
  PageManager::ShowLoadingOverlay();
  AskForPlayer(playerId, [this] { OnDataFail(); });
}

void PlayerCardController3D::AskForPlayer(qint64 playerId, std::function<void()> onFail) {
  const auto onReply = [this, onFail](const Json& reply) {
    // A reply without a player is treated like a failed request.
    JsonUtilityFunctions::CheckIfJTokenExists(reply, "data", "player") ? TakeOver(reply) : onFail();
  };
  APICallManager::Instance().Ask(question(playerId), {*this, onReply}, {*this, [this, onFail](const QString& reason) {
                                                                          failure_ = reason;
                                                                          onFail();
                                                                        }});
}

void PlayerCardController3D::TakeOver(const Json& reply) {
  told_ = withoutClocks(reply);
  // Nothing of the previous reply's offer may be left when this one is read.
  offer_.reset();
  Members(reply.at("data")).filled("offer", offer_);
  if (offer_ && offer_->type != "training_price") offer_->discount = 0;  // it is for the squad's training page alone
  SetupCard(Zarvo::Player::PlayerFromToken(reply.at("data").at("player")));
  // Comes after SetupCard, because that is where `player_` gets the new record.
  PlayerDeals::Instance().OnPlayerPriced.raise(player_);
}

/// An empty card, which asks again or is closed.
void PlayerCardController3D::OnDataFail() {
  whyEmpty->setText(APICallManager::WordsOf(failure_));
  StartAnimatingCard();
}

void PlayerCardController3D::SetupCard(Zarvo::Player player) {
  // Has to be read before StatusOf replaces INIT below.
  const bool isNew = cardStatus_ == CardStatus::INIT;
  player_ = std::move(player);
  // The kit given at the opening is put on each record that passes through here, so a refresh
  // doesn't change his shirt.
  if (preLoadedKitForPlayer_ && player_.appearance) player_.appearance->kit = preLoadedKitForPlayer_;
  cardStatus_ = StatusOf(player_);
  ShowPlayer();
  SetupButtons();
  if (!isNew) return;
  if (cardStatus_ != CardStatus::PURCHASEABLE_SHOP) KeepTrue();
  SetupPageAssistant();
  lessons_.cardOpened();
  StartAnimatingCard();
}

/// Asks again when a round or a season ends while the card is open, and fills the card only if something has changed.
void PlayerCardController3D::KeepTrue() {
  const auto onReply = [this](const Json& reply) -> DueIn {
    const Zarvo::Player now = Zarvo::Player::PlayerFromToken(reply.at("data").at("player"));
    // The seconds of an injury are left out of the comparison, so being injured at all is compared
    // separately: from 3600 to 1800 nothing has changed, from 1800 to 0 it has.
    const bool isSame = withoutClocks(reply) == told_ && (now.status.injury > 0) == (player_.status.injury > 0);
    // A reply that comes while the card is locked is dropped. `told_` keeps its old value then, so
    // a later reply is still seen as different.
    if (canClose_ && !isSame) TakeOver(reply);
    return WhenDue();
  };
  refreshWhenDue(*this, question(player_.id), onReply, WhenDue());
}

/// When the listing or the training offer ends, since the price changes then.
DueIn PlayerCardController3D::WhenDue() const {
  const qint64 now = gameClock().unixTime();
  return soonest({listedUntil(player_) - now, offer_ ? offer_->endsAt - now : 0});
}

/// The help takes the card's place.
void PlayerCardController3D::SetupPageAssistant() {
  constexpr auto shown = PlayerPrefsEvent::PAGE_ASSISTANT_PLAYER_CARD_SHOWN;
  if (cardStatus_ == CardStatus::PURCHASEABLE_SHOP) return;
  pageAssistantButton->Setup(PageAssistant_ModalContent::GetContentPlayerCard(), PlayerPrefsHelper::IsComplete(shown));
  pageAssistantButton->OnClick = [this] {
    PlayerPrefsHelper::MarkAsComplete(shown);
    Close();
  };
}

void PlayerCardController3D::StartAnimatingCard() {
  ShowSide();
  cardHolder->growIn();
  cardHolder->sway();
  // Turns to the second side by itself after 1.5 seconds, unless a turn by the user has cancelled
  // it by its name. An empty card has one side and stays.
  if (AmountOfSides() > 1) tween::after(*this, autoSwipeOnceTimer, [this] { CardTurn(1); }).named(autoSwipe);
  sounds().playerCardOpened.Play();
  PageManager::HideLoadingOverlay();
  PlayerCard::OnPlayerCard3DSpawn.raise();
}

void PlayerCardController3D::ShowPlayer() {
  front->ShowInPose(player_);
  person->ShowInPose(player_, player_.isGoalkeeper ? "FP_Pose_14" : "FP_Pose_10");  // his column has no room for elbows
  skills->GenerateStatsPage(player_);
  contract->GenerateDetailsPage(player_);
  career->GenerateHistoryPage(player_.playerTransfer);
  // The record holds the seconds that are left, so the end is fixed once as a point in time.
  // ShowTimeOut measures from it and stays right even if a tick comes late.
  injuryEndsAt_ = gameClock().unixTime() + player_.status.injury;
  // This method runs at each refill; without the cancelling, one more ticking call would be added
  // every time.
  tweens().cancelCalls(*this, "time out");
  tween::every(
      *this, 0, 1, [this] { ShowTimeOut(); }, "time out");
}

void PlayerCardController3D::ShowTimeOut() {
  // What is left may fall below 0 after the end: 61 seconds into an injury of 60 gives -1, which
  // LargeCardFace hides just like 0.
  const qint64 injury = player_.status.injury > 0 ? injuryEndsAt_ - gameClock().unixTime() : 0;
  // An injury hides a ban, which is then not shown until the card opens again.
  const qint64 ban = player_.status.injury > 0 ? 0 : player_.status.red;
  for (LargeCardFace* face : {front, person}) face->ShowTimeOut(injury, ban);
}

void PlayerCardController3D::ShowSide() {
  const bool isEmpty = cardStatus_ == CardStatus::INIT;
  emptyFace->setActive(isEmpty);
  front->setActive(!isEmpty && currentCardSide_ == 1);
  // Sides 2 to 4 share the back, and one of the three panels is shown on it.
  back->setActive(currentCardSide_ > 1);
  skills->setActive(currentCardSide_ == 2);
  contract->setActive(currentCardSide_ == 3);
  career->setActive(currentCardSide_ == 4);
  buttonSlideLeft->setActive(currentCardSide_ > 1);
  buttonSlideRight->setActive(currentCardSide_ < AmountOfSides());
  Q_EMIT changed();
}

void PlayerCardController3D::CardTurn(int direction) {
  const int side = currentCardSide_ + direction;
  // No turn goes past either end: with 3 sides, a turn on from side 3 would give 4 and is refused.
  if (!canClose_ || cardHolder->isTurning() || side < 1 || side > AmountOfSides()) return;
  tweens().cancelCalls(*this, autoSwipe);
  // A confirmation that was begun on one side must not still be waiting when the user comes back
  // to it.
  for (const DealCorner* deal : {skills->deal, contract->deal}) deal->button->CancelConfirmAnimation(true);
  sounds().playerCardSwiped.Play();
  const auto changeSides = [this, side] {
    // `currentCardSide_` is still the old side here, so he shows his move just when the front is
    // left.
    if (currentCardSide_ == 1) person->ShowMove(player_);
    currentCardSide_ = side;
    ShowSide();
    lessons_.sideShown(side);
  };
  cardHolder->turnOver(direction, changeSides, [this, side] {
    if (side == 1) cardHolder->sway();
  });
}

void PlayerCardController3D::Close() {
  if (canClose_) AnimatePlayerCardAway();
}

void PlayerCardController3D::AnimatePlayerCardAway(std::function<void()> onEnd) {
  // Keeps a second Close or a turn from starting while the card shrinks.
  canClose_ = false;
  sounds().generalClose.Play();
  for (SceneItem* button :
       std::initializer_list<SceneItem*>{buttonSlideLeft, buttonSlideRight, buttonClose, pageAssistantButton})
    button->setActive(false);
  cardHolder->shrinkAway([this, onEnd = std::move(onEnd)] {
    // The base method is called by name, since the card's own Close does nothing while `canClose_`
    // is false.
    AnyModalContent::Close();
    if (onEnd) onEnd();
  });
}
