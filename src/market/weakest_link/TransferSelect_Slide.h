#pragma once

#include "players/small/PlayerCardController2D.h"
#include "tactics/pitch/TacticsField.h"
#include "ui/lessons/TutorialHand.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

struct TacticsReply;

/// The user chooses the player to replace. The line-up stands on its pitch, and the server suggests its weakest player.
/// A tap on another one shows his card; then the market is searched for somebody better.
class TransferSelect_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(TransferSelect_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(SceneItem, mainObject)  // the content, until all of it is known
  WIDGET(TacticsField, playersOnField)
  WIDGET(SceneItem, arrow)  // hangs over the chosen player
  WIDGET(SceneItem, weakestSign)
  WIDGET(PlayerCardController2D, playerCard)
  WIDGET(MainButton, selectButton)

 public:
  void SelectPlayer(const Zarvo::Player& player);
  void SelectNewPlayer();

 protected:
  void componentComplete() override;
  void OnShow() override;

 private:
  void ShowTeam(const TacticsReply& reply);
  void ShowChoice();
  void PointAt(FieldPositionBox& place);
  /// New managers are led to the weakest player who is fit, and can choose nobody who is stronger.
  void BeginLesson();
  void EndLesson();

  qint64 suggested_ = 0;
  std::optional<Zarvo::Player> currentSelectedPlayer_;
  std::optional<int> weakest_;  // the skill of the lesson's player; none without a lesson
  TutorialHand hand_;
};
