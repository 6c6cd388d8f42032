/*
 * Fills a place with its label, player and circle; the player box is built when first needed,
 * later only switched on or off, and changes of player or circle are announced.
 */
#include "tactics/pitch/FieldPositionBox.h"

#include "core/util/EnumUtils.h"
#include "platform/scene/Templates.h"
#include "ui/players/FavPos.h"

void FieldPositionBox::SetBoxPosition(LineUp::Position position) {
  _boxPos = position;
  if (!LineUp::isBench(position))
    text_Position->setText(FavPos::GetString(UtilityFunctions::EnumUtils::NameOf(position)));
}

void FieldPositionBox::ShowPlayer(const LineUp::Player* player, bool liveMatch) {
  if (player && !playerbox) {
    playerbox = copyTemplate<TacticsPlayerBox>("TacticsPlayerBox", this);
    // The circle may have been set while there was no box to mark, so a new box catches up here.
    playerbox->Mark(circle_, isSelected_);
  }
  if (playerbox) playerbox->setActive(player != nullptr);
  if (player) playerbox->SetPlayerBox(*player, liveMatch);
  Q_EMIT changed();
}

void FieldPositionBox::SetCircle(const QColor& colour, bool isSelected) {
  circle_ = colour;
  isSelected_ = isSelected;
  if (playerbox) playerbox->Mark(colour, isSelected);
  Q_EMIT changed();
}
