#pragma once

#include "players/card/DealCorner.h"
#include "players/card/SkillBar.h"

/// The side of a player's card with his ten skills.
class SkillsSide : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SkillsSideBehaviour)
  WIDGET(QQuickItem, skills)  // holds a bar for each
  WIDGET(Label, routine)
  WIDGET(DealCorner, deal)

 public:
  void GenerateStatsPage(const Zarvo::Player& player);
  /// What a training has added, beside the skills.
  void ShowGains(const Zarvo::Player::Skills& gains) { showGains(Bars(), gains); }
  /// In the order of Player::Skill.
  std::vector<SkillBar*> Bars() const { return skillBarsIn(*skills); }
};
