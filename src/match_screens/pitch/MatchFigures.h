#pragma once

#include "match/MatchAction.h"
#include "presentation3d/items/PlayerModel.h"

/// The players of a line of commentary, on the pitch before a goal: the one with the ball, a team mate, an opponent and
/// the goalkeeper.
class MatchFigures : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchFiguresBehaviour)
  WIDGET(PlayerModel, attacker)
  WIDGET(PlayerModel, mate)
  WIDGET(PlayerModel, defender)
  WIDGET(PlayerModel, keeper)
  Q_PROPERTY(QList<QColor> shines MEMBER shines_ NOTIFY changed)  // the lights below them, in this order

 public:
  /// The light in which somebody of a club stands; an invalid colour for none.
  using ShineOf = std::function<QColor(const Zarvo::MatchPlayer&, qint64 club)>;

  /// An action without players leaves those who are there.
  void showPlayers(const MatchAction& action, Zarvo::MatchClubs& clubs, const ShineOf& shineOf);

 Q_SIGNALS:
  void changed();

 private:
  QList<QColor> shines_{{}, {}, {}, {}};
};
