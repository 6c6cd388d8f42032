/*
 * Fills a row from its player. Both icons are switched on or off with each call, so nothing stays
 * from a player shown before.
 */
#include "tactics/page/TacticsPlayerRow.h"

#include "tactics/pitch/TacticsPlayerBox.h"

void TacticsPlayerRow::SetData(const ReserveRow& row) {
  const Zarvo::MatchPlayer& player = row.player;
  player_ = player.id;
  playerCircle->SetTexture(player);
  player_name->setPlainText(player.name.shortName);
  newPlayerIcon->setActive(player.is_new);
  statusIcon->setSprite(TacticsPlayerBox::IconOf(player.status));
  // An empty sprite name means there is no status to show.
  statusIcon->setActive(!statusIcon->sprite().isEmpty());
  bestQuality->SetupSkillCircle(player.FieldPosToInt(), player.GetBestQualityVal(), false, CircleSkill::Scale::PLAYER);
}
