#pragma once

#include "players/PlayerDeals.h"
#include "players/small/PlayerCardController2D.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/TooManyPlayersModal.h"
#include "ui/widgets/Waiting.h"

/// The squad is full: its three least useful players can be sold on the spot, until there is room again.
class TooManyPlayers_ModalContent : public SceneItem, public ModalContent<TooManyPlayersModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(TooManyPlayers_ModalContentBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Label, amountOfPlayersToSellText)
  WIDGET(QQuickItem, cards)  // a card for each of them
  WIDGET(MainButton, buttonClose)

 public:
  void Set(const TooManyPlayersModal& squad) override;

 private:
  void ShowPlayers(const std::vector<Zarvo::Player>& worst);
  void ShowCount();

  int numberOfPlayersToSell_ = 0;
};
