#pragma once

#include "records/Player.h"
#include "ui/players/CircleSkill.h"

/// How good a player is in attack, midfield and defence, or in goal, and what a training has added.
class TrainedQualities : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TrainedQualitiesBehaviour)
  WIDGET(CircleSkill, defenseCircle)
  WIDGET(CircleSkill, midCircle)
  WIDGET(CircleSkill, attackCircle)
  WIDGET(CircleSkill, keeperCircle)
  Q_PROPERTY(QList<int> gains MEMBER gains_ NOTIFY changed)  // attack, midfield, defence, goalkeeping

 public:
  void show(const Zarvo::Player& player);
  void showGains(const Zarvo::Player::SkillSum& gained);

 Q_SIGNALS:
  void changed();

 private:
  QList<int> gains_{0, 0, 0, 0};
};
