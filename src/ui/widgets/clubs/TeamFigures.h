#pragma once

#include "platform/scene/Mirror.h"
#include "presentation3d/items/PlayerModel.h"

/// Footballers of a club, from the waist up: the captain, and his team mates behind him.
class TeamFigures : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TeamFiguresBehaviour)
  WIDGET(PlayerModel, captain)
  WIDGET(PlayerModel, second)
  WIDGET(PlayerModel, third)
  Q_PROPERTY(bool isMirrored READ isMirrored CONSTANT)

 public:
  /// Then both teams have changed sides, though not the way they look: pictures are never mirrored.
  bool isMirrored() const { return Mirror::isOn(); }

  using Players = std::vector<Zarvo::Player>;

  /// Stand-ins for players whom the server has not told: four, the captain first. Every club has faces of its own,
  /// which are the same wherever it is shown.
  static Players own(const std::optional<Zarvo::ClubKit>& kit);
  static Players rivals(const std::optional<Zarvo::ClubKit>& kit, const QString& club);

  void showOwn(const std::optional<Zarvo::ClubKit>& kit);
  /// The user's team is happy.
  void showCheering(const Zarvo::ClubKit& kit);
  /// It had hoped for more.
  void showBeaten(const Zarvo::ClubKit& kit);
  void showRivals(const std::optional<Zarvo::ClubKit>& kit, const QString& club);

 private:
  void show(const Players& players);
};
