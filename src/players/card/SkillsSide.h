#pragma once

#include "players/card/SkillBar.h"
#include "records/Player.h"

/// The side of a player's card with his ten skills.
class SkillsSide : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SkillsSideBehaviour)
  WIDGET(QQuickItem, skills)  // holds a bar for each
  WIDGET(Label, routine)

 public:
  explicit SkillsSide(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void GenerateStatsPage(const Zarvo::Player& player);
};
