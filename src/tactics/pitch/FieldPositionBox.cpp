#include "tactics/pitch/FieldPositionBox.h"

#include "core/util/EnumUtils.h"
#include "ui/players/FavPos.h"

void FieldPositionBox::SetBoxPosition(LineUp::Position position) {
  _boxPos = position;
  if (!LineUp::isBench(position))
    text_Position->setText(FavPos::GetString(UtilityFunctions::EnumUtils::nameOf(position)));
}

void FieldPositionBox::ShowPlayer(const LineUp::Player* player, bool liveMatch) {
  playerbox->setActive(player != nullptr);
  if (player) playerbox->SetPlayerBox(*player, liveMatch);
}

void FieldPositionBox::setCircle(const QColor& colour, bool isSelected) {
  circle_ = colour;
  isSelected_ = isSelected;
  Q_EMIT circleChanged();
}
