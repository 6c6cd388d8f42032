#include "players/card/PlayerCardController3D.h"

#include "account/DataManager.h"
#include "core/config/ConfigManager.h"
#include "core/net/APICallManager.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/scene/Stage.h"
#include "players/PlayerCard.h"
#include "ui/navigation/PageManager.h"

namespace {
constexpr auto autoSwipe = "auto swipe";
constexpr double autoSwipeOnceTimer = 1.5;  // seconds
}  // namespace

void PlayerCardController3D::componentComplete() {
  SceneItem::componentComplete();
  cardHolder->setLocalScale(0);
  buttonSlideLeft->ButtonClick = [this] { CardTurn(-1); };
  buttonSlideRight->ButtonClick = [this] { CardTurn(1); };
  buttonClose->ButtonClick = [this] { ClosePlayerCard(); };
  besides->OnButtonClick = [this] { ClosePlayerCard(); };
}

void PlayerCardController3D::LoadData(const Zarvo::Player& player, const std::optional<Zarvo::ClubKit>& kit) {
  preLoadedKitForPlayer_ = kit;
  SetupCard(player);
}

void PlayerCardController3D::LoadData(qint64 playerId, const std::optional<Zarvo::ClubKit>& kit) {
  preLoadedKitForPlayer_ = kit;
  PageManager::ShowLoadingOverlay();
  const auto onReply = [this](const Json& reply) {
    if (!JsonUtilityFunctions::CheckIfJTokenExists(reply, "data", "player")) return OnDataFail();
    SetupCard(Zarvo::Player::PlayerFromToken(reply.at("data").at("player")));
  };
  APICallManager::Instance().Ask({"player/get-player", {{"player_id", QString::number(playerId)}}}, {*this, onReply},
                                 {*this, [this](const QString&) { OnDataFail(); }},
                                 {*this, [this](const QString& reason) { failure_ = reason; }});
}

/// An empty card, which can only be closed.
void PlayerCardController3D::OnDataFail() {
  whyEmpty->setText(failure_.isEmpty() ? translations().text("Game/Error/An Error occured when loading") : failure_);
  StartAnimatingCard();
}

void PlayerCardController3D::SetupCard(Zarvo::Player player) {
  if (preLoadedKitForPlayer_ && player.appearance) player.appearance->kit = preLoadedKitForPlayer_;
  player_ = std::move(player);
  cardStatus_ = statusOf(player_);
  front->ShowInPose(player_);
  person->ShowInPose(player_);
  skills->GenerateStatsPage(player_);
  contract->GenerateDetailsPage(player_);
  injuryEndsAt_ = gameClock().unixTime() + player_.status.injury;
  tween::every(*this, 0, 1, [this] { ShowTimeOut(); });
  StartAnimatingCard();
  tween::after(*this, autoSwipeOnceTimer, [this] { CardTurn(1); }).named(autoSwipe);
}

/// What the user may do with the player.
PlayerCardController3D::CardStatus PlayerCardController3D::statusOf(const Zarvo::Player& player) {
  if (player.isForSaleInShop()) return CardStatus::PURCHASEABLE_SHOP;
  if (player.clubID == DataManager::Instance().CLUBID && !player.transfer) return CardStatus::OWNED;
  const bool isMarket = PageManager::Instance().CurrentPageState == PageState::Page_Transfer;
  return player.transfer && isMarket ? CardStatus::PURCHASEABLE_TRANSFER : CardStatus::UNOWNED_AND_UNAVAILABLE;
}

void PlayerCardController3D::ShowTimeOut() {
  const qint64 injury = player_.status.injury > 0 ? injuryEndsAt_ - gameClock().unixTime() : 0;
  // Once he has recovered, a ban doesn't come back into sight.
  const qint64 ban = player_.status.injury > 0 ? 0 : player_.status.red;
  for (LargeCardFace* face : {front, person}) face->ShowTimeOut(injury, ban);
}

void PlayerCardController3D::StartAnimatingCard() {
  ShowSide();
  cardHolder->GrowIn();
  cardHolder->Sway();
  ConfigManager::Instance().soundConfig.playerCardOpened.Play();
  PageManager::HideLoadingOverlay();
  PlayerCard::OnPlayerCard3DSpawn.raise();
}

void PlayerCardController3D::ShowSide() {
  const bool isEmpty = cardStatus_ == CardStatus::INIT;
  emptyFace->setActive(isEmpty);
  front->setActive(!isEmpty && currentCardSide_ == 1);
  back->setActive(currentCardSide_ > 1);
  skills->setActive(currentCardSide_ == 2);
  contract->setActive(currentCardSide_ == 3);
  buttonSlideLeft->setActive(currentCardSide_ > 1);
  buttonSlideRight->setActive(currentCardSide_ < AmountOfSides());
  Q_EMIT changed();
}

void PlayerCardController3D::CardTurn(int direction) {
  const int side = currentCardSide_ + direction;
  if (!canClose_ || cardHolder->isTurning() || side < 1 || side > AmountOfSides()) return;
  tweens().cancelCalls(*this, autoSwipe);
  ConfigManager::Instance().soundConfig.playerCardSwiped.Play();
  cardHolder->Turn(direction, [this, side] {
    currentCardSide_ = side;
    ShowSide();
  });
}

void PlayerCardController3D::drag(const PointerEvent& event) {
  const double dragThreshold = 0.025 * stage().screenSize().width();
  if (!allowedToDrag_ || std::abs(event.movement.x()) < dragThreshold) return;
  allowedToDrag_ = false;  // one turn for each gesture
  CardTurn(event.movement.x() > 0 ? -1 : 1);
}

void PlayerCardController3D::ClosePlayerCard() {
  if (canClose_) AnimatePlayerCardAway();
}

void PlayerCardController3D::AnimatePlayerCardAway() {
  canClose_ = false;
  buttonSlideLeft->setActive(false);
  buttonSlideRight->setActive(false);
  cardHolder->ShrinkAway([] { PlayerCard::ClosePlayerCard3D(); });
}
