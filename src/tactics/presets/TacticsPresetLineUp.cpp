/*
 * Fills a line-up tile in two steps: show sets state, name and selection, showPlayers the faces.
 * With two stars the third face is switched off.
 */
#include "tactics/presets/TacticsPresetLineUp.h"

void TacticsPresetLineUp::show(State state, const QString& text, bool isSelected) {
  state_ = state;
  isSelected_ = isSelected;
  lineUpName->setText(text);
  Q_EMIT changed();
}

void TacticsPresetLineUp::showPlayers(const LineUp& lineUp) {
  const std::vector<qint64> stars = lineUp.stars();
  const std::array faces{first, second, third};
  for (std::size_t i = 0; i < faces.size(); ++i) {
    faces[i]->setActive(i < stars.size());
    if (i < stars.size()) faces[i]->SetTexture(*lineUp.find(stars[i]));
  }
}
