#pragma once

#include "platform/items/Label.h"
#include "platform/items/Picture.h"
#include "records/Player.h"
#include "ui/players/CircleSkill.h"

/// What one sees of a player at a glance: the same on all his cards.
class CardFace : public SceneItem {
  Q_OBJECT
  QML_ANONYMOUS
  WIDGET(Label, guiPlayerFirstNameLabel)
  WIDGET(Label, guiPlayerSurnameLabel)
  WIDGET(Label, guiPlayerAgeLabel)
  WIDGET(Picture, guiPlayerFlag)
  WIDGET(CircleSkill, highCircle)
  WIDGET(CircleSkill, mediumCircle)
  WIDGET(CircleSkill, lowCircle)
  WIDGET(CircleSkill, goalCircle)
  WIDGET(SceneItem, retiredPlayerIcon)
  WIDGET(Label, skillDesctiption)  // what the strongest quality is called, for new managers
  WIDGET(Label, rarityLabel)
  Q_PROPERTY(int rarity READ rarity NOTIFY rarityChanged)
  Q_PROPERTY(QList<int> gains READ gains NOTIFY gainsChanged)

 public:
  void ShowPlayer(const Zarvo::Player& player, bool animateSkillCircles = false);
  void ApplyRarity(int rarity);

  /// What a training has added, beside the circles of the strongest quality, the next ones, and goalkeeping.
  void AnimateSkillCircleGains(int high, int medium, int low, int goalkeeping);
  void ShowGains(const Zarvo::Player& trained);
  std::vector<SceneItem*> GrownCircles(const Zarvo::Player& trained) const;

  int rarity() const { return rarity_; }
  QList<int> gains() const { return gains_; }

 Q_SIGNALS:
  void rarityChanged();
  void gainsChanged();

 protected:
  virtual QString AgeOf(const Zarvo::Player& player) const { return QString::number(player.age.ageInYears); }

 private:
  void ShowSkillDescription(const Zarvo::Player& player);

  int rarity_ = 0;  // common 0 to mythical 6
  QList<int> gains_{0, 0, 0, 0};
};
