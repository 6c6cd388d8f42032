#pragma once

#include "platform/items/Label.h"
#include "records/Player.h"
#include "ui/players/SkillNumbers.h"

/// One skill: its name, its figure, and how far it has come.
class SkillBar : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SkillBarBehaviour)
  WIDGET(Label, skillName)
  WIDGET(SkillNumbers, number)
  Q_PROPERTY(int value READ value NOTIFY valueChanged)
  Q_PROPERTY(int gain MEMBER gain_ NOTIFY gainChanged)  // of the training that has just ended

 public:
  void showSkill(const QString& term, int value);

  void showGain(int gain) { setProperty("gain", gain); }

  int value() const { return value_; }

 Q_SIGNALS:
  void valueChanged();
  void gainChanged();

 private:
  int value_ = 0;
  int gain_ = 0;
};

/// The bars that a template holds, in the order of Player::Skill.
std::vector<SkillBar*> skillBarsIn(const QQuickItem& holder);
void showSkills(const std::vector<SkillBar*>& bars, const Zarvo::Player& player);
/// What a training has added, beside the skills.
void showGains(const std::vector<SkillBar*>& bars, const Zarvo::Player::Skills& gains);

/// What a skill is called; goalkeepers have others.
QString skillTerm(int skill, bool isGoalkeeper);
