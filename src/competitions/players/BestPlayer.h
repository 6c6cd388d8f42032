#pragma once

#include "competitions/players/PlayerRanking.h"
#include "players/CardFace.h"
#include "presentation3d/items/PlayerModel.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/controls/ButtonClickBehaviour.h"
#include "ui/widgets/controls/MainButton.h"

/// The first of a ranking of the league, with the figures of his card. A tap on him opens it. Before the first match
/// there is none.
class BestPlayer : public CardFace {
  Q_OBJECT
  QML_NAMED_ELEMENT(BestPlayerBehaviour)
  WIDGET(PlayerModel, model)
  WIDGET(SceneItem, figures)  // what only a known player has
  WIDGET(ShirtPicture, shirt)
  WIDGET(Label, clubLabel)
  WIDGET(Label, whatLabel)
  WIDGET(Label, amountLabel)
  WIDGET(Label, noDataLabel)
  WIDGET(ButtonClickBehaviour, clickBehaviour)
  WIDGET(MainButton, buttonShowMore)
  Q_PROPERTY(QColor colour MEMBER colour_ NOTIFY colourChanged)  // of his club

 public:
  void show(const PlayerRanking& ranking, const std::vector<Zarvo::Player>& best);

 Q_SIGNALS:
  void colourChanged();

 private:
  void showNobody();

  QColor colour_ = Look::raised();
};
