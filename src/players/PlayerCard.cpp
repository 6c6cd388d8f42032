#include "players/PlayerCard.h"

#include "core/config/ConfigManager.h"
#include "platform/scene/Templates.h"
#include "players/card/PlayerCardController3D.h"
#include "players/small/PlayerCardController2D.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/PageManager.h"

QPointer<PlayerCardController3D> PlayerCard::activePlayerCard_;

PlayerCardController3D* PlayerCard::activePlayerCard() { return activePlayerCard_; }

void PlayerCard::GeneratePlayerCard3D(qint64 playerId, const std::optional<Zarvo::ClubKit>& kit) {
  if (PlayerCardController3D* card = open()) card->LoadData(playerId, kit);
}

void PlayerCard::GeneratePlayerCard3D(const Zarvo::Player& player, const std::optional<Zarvo::ClubKit>& kit) {
  if (PlayerCardController3D* card = open()) card->LoadData(player, kit);
}

PlayerCardController3D* PlayerCard::open() {
  if (playerCard3DIsActive()) return nullptr;
  const PageManager& pages = PageManager::Instance();
  pages.playerCardLayer->stackAfter(pages.modal);
  activePlayerCard_ =
      qobject_cast<PlayerCardController3D*>(fillWithTemplate("Cards/PlayerCardController3D", pages.playerCardLayer));
  if (activePlayerCard_) pages.topAppBar->ShowDarknessOverlay(true);
  return activePlayerCard_;
}

PlayerCardController2D* PlayerCard::GeneratePlayerCard2D(double x, double y, double scale, SceneItem& parent,
                                                         const Zarvo::Player& player) {
  auto* card = copyTemplate<PlayerCardController2D>("Cards/PlayerCardController2D", &parent);
  if (!card) return nullptr;
  card->setLocalPosition({x, y});
  card->setLocalScale(scale);
  card->GenerateCardInfo(player);
  return card;
}

void PlayerCard::ClosePlayerCard3D() {
  if (!playerCard3DIsActive()) return;
  ConfigManager::Instance().soundConfig.generalClose.Play();
  PageManager::Instance().topAppBar->ShowDarknessOverlay(false);
  activePlayerCard_->destroy();
  activePlayerCard_.clear();
  OnPlayerCard3DDestroy.raise();
}
