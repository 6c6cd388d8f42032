/*
 * Defines the two kinds of row in the list beside the pitch, players and the splitter, each as a
 * data type with the view that shows it. The data holds its own copy of the player, so a row
 * doesn't depend on the line-up it was made from.
 */
#pragma once

#include "presentation3d/items/PhotoShootRequester.h"
#include "records/MatchPlayer.h"
#include "ui/players/CircleSkill.h"
#include "ui/widgets/lists/Scroller.h"

/// A player beside the pitch.
struct ReserveRow : ScrollerData {
  explicit ReserveRow(Zarvo::MatchPlayer player) : player(std::move(player)) {}
  Zarvo::MatchPlayer player;
};

class TacticsPlayerRow : public CellView, public ScrollerCellView<ReserveRow> {
  Q_OBJECT
  QML_NAMED_ELEMENT(TacticsPlayerRowBehaviour)
  WIDGET(PhotoShootRequester, playerCircle)
  WIDGET(Label, player_name)
  WIDGET(SceneItem, newPlayerIcon)
  WIDGET(Picture, statusIcon)
  WIDGET(CircleSkill, bestQuality)
  WIDGET(SceneItem, grip)

 public:
  void SetData(const ReserveRow& row) override;
  // Tells which player lies under the finger; 0 until SetData has run.
  qint64 PlayerId() const { return player_; }

 private:
  qint64 player_ = 0;
};

/// What stands between the newcomers and the others.
struct NewcomersEnd : ScrollerData {};

class TacticsSplitterRow : public CellView, public ScrollerCellView<NewcomersEnd> {
  Q_OBJECT
  QML_NAMED_ELEMENT(TacticsSplitterRowBehaviour)

 public:
  void SetData(const NewcomersEnd&) override {}
};
