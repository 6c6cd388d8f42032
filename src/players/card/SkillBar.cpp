#include "players/card/SkillBar.h"

void SkillBar::showSkill(const QString& term, int value) {
  skillName->setTerm(term);
  number->SetSkill(value);
  value_ = value;
  Q_EMIT valueChanged();
}

std::vector<SkillBar*> skillBarsIn(const QQuickItem& holder) {
  std::vector<SkillBar*> found;
  for (QQuickItem* item : holder.childItems()) {
    if (auto* bar = qobject_cast<SkillBar*>(item)) found.push_back(bar);
  }
  return found;
}

void showSkills(const std::vector<SkillBar*>& bars, const Zarvo::Player& player) {
  for (std::size_t i = 0; i < bars.size(); ++i) {
    bars[i]->showSkill(skillTerm(int(i), player.isGoalkeeper), player.skills[i]);
  }
}

void showGains(const std::vector<SkillBar*>& bars, const Zarvo::Player::Skills& gains) {
  for (std::size_t i = 0; i < bars.size(); ++i) bars[i]->showGain(gains[i]);
}

QString skillTerm(int skill, bool isGoalkeeper) {
  static constexpr std::array outfield{"Strength",    "Stamina",  "Pace",    "Tackling",  "Heading",
                                       "Positioning", "Crossing", "Passing", "Technique", "Finishing"};
  static constexpr std::array goalkeeper{"Strength", "Stamina",       "Pace",    "Handling",      "OneOnOnes",
                                         "Reflexes", "AerialAbility", "Jumping", "Communication", "Distribution"};
  return QStringLiteral("Players/Attributes/") + (isGoalkeeper ? goalkeeper : outfield).at(std::size_t(skill));
}
