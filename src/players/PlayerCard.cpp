#include "players/PlayerCard.h"

#include "platform/scene/Templates.h"
#include "players/card/PlayerCardController3D.h"
#include "players/small/PlayerCardController2D.h"
#include "ui/modals/Modal.h"

PlayerCardController3D* PlayerCard::ActivePlayerCard() { return Modal::Instance().Find<PlayerCardController3D>(); }

void PlayerCard::GeneratePlayerCard3D(qint64 playerId, const std::optional<Zarvo::ClubKit>& kit) {
  Open([&](PlayerCardController3D& card) { card.LoadData(playerId, kit); });
}

void PlayerCard::GeneratePlayerCard3D(const Zarvo::Player& player, const std::optional<Zarvo::ClubKit>& kit) {
  Open([&](PlayerCardController3D& card) { card.LoadData(player, kit); });
}

/// While a card is open, a second tap opens no other one.
void PlayerCard::Open(const std::function<void(PlayerCardController3D&)>& load) {
  if (qobject_cast<PlayerCardController3D*>(Modal::Instance().CurrentContent())) return;
  const auto fill = [&load](SceneItem& card) {
    load(dynamic_cast<PlayerCardController3D&>(card));
    return true;
  };
  Modal::Instance().Open("Cards/PlayerCardController3D", fill, [] { OnPlayerCard3DDestroy.raise(); });
}

PlayerCardController2D* PlayerCard::GeneratePlayerCard2D(double x, double y, double scale, SceneItem& parent,
                                                         const Zarvo::Player& player) {
  auto* card = copyTemplate<PlayerCardController2D>("Cards/PlayerCardController2D", &parent);
  if (!card) return nullptr;
  card->setLocalPosition({x, y});
  card->setLocalScale(scale);
  // A card that grows in starts at 0, but its pictures are drawn for the full size.
  if (scale > 0) card->setProperty("detail", scale);
  card->GenerateCardInfo(player);
  return card;
}

void PlayerCard::ClosePlayerCard3D() {
  if (const PlayerCardController3D* card = ActivePlayerCard()) Modal::Instance().Close(*card);
}
