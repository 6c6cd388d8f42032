/*
 * Shows a planned move as one or two players with an icon for its kind, or just a number while the
 * row is empty.
 */
#include "match_screens/live_tactics/PlayerChangeRow.h"

#include "platform/Translations.h"

void PlayerChangeRow::SetEmpty(int number) {
  emptyText->setText(text("Matches/LiveTactics/Move").replace("[number]", QString::number(number)));
  for (SceneItem* part : std::initializer_list<SceneItem*>{leftFace, rightFace, icon}) part->setActive(false);
}

void PlayerChangeRow::SetRow(const LiveOrder& order) {
  const auto show = [](const LineUp::Player& player, Label& name, PhotoShootRequester& face) {
    name.setPlainText(player.name.lastName);
    face.SetTexture(player);
    face.setActive(true);
  };
  show(order.player1, *leftText, *leftFace);
  // Without a second player the right side stays as it was; a later call for the same row fills it
  // when a substitute comes.
  if (order.player2) show(*order.player2, *rightText, *rightFace);
  icon->setSprite(order.isSubstitution ? "tactics/substitution" : order.player2 ? "tactics/exchange" : "tactics/move");
  icon->setActive(true);
  isFilled_ = true;
  Q_EMIT filled();
}
