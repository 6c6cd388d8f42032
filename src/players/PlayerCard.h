#pragma once

#include "platform/Event.h"
#include "platform/scene/SceneItem.h"
#include "records/Player.h"

class PlayerCardController2D;
class PlayerCardController3D;

/// The way to a player's card, for every screen:
///
///     PlayerCard::GeneratePlayerCard3D(player.id);
///
/// The card lies over whatever is shown, asks the server for the player, and closes by itself.
/// Small cards lie among others on a page, and open the large one; a template may also hold one of its own.
class PlayerCard {
 public:
  /// With a kit, the player wears it instead of his own: that of a match, for instance.
  static void GeneratePlayerCard3D(qint64 playerId, const std::optional<Zarvo::ClubKit>& kit = {});
  /// For players without an id, such as those in the shop.
  static void GeneratePlayerCard3D(const Zarvo::Player& player, const std::optional<Zarvo::ClubKit>& kit = {});

  /// A small card below the parent. Places are measured from its middle.
  static PlayerCardController2D* GeneratePlayerCard2D(double x, double y, double scale, SceneItem& parent,
                                                      const Zarvo::Player& player);

  static PlayerCardController3D* ActivePlayerCard();
  static bool PlayerCard3DIsActive() { return ActivePlayerCard() != nullptr; }
  /// At once; the card's own way out is PlayerCardController3D::Close.
  static void ClosePlayerCard3D();

  /// There is something to see on the card, if only that it has failed.
  static inline Event<> OnPlayerCard3DSpawn;
  static inline Event<> OnPlayerCard3DDestroy;

 private:
  static void Open(const std::function<void(PlayerCardController3D&)>& load);
};
