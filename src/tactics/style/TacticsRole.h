#pragma once

#include "presentation3d/items/PhotoShootRequester.h"
#include "ui/widgets/controls/MainButton.h"

/// A role, and who has it. A tap asks for somebody else.
class TacticsRole : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(TacticsRoleBehaviour)
  WIDGET(PhotoShootRequester, playerCircle)
  WIDGET(Label, playerName)

 public:
  void showPlayer(const Zarvo::Player& player) {
    playerCircle->SetTexture(player);
    playerName->setPlainText(player.name.shortName);
  }
};
