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
  /// New managers are led to their weakest player, and can choose nobody else.
  void BeginLesson();
  void EndLesson();

  qint64 suggested_ = 0;
  std::optional<Zarvo::Player> currentSelectedPlayer_;
  qint64 matchIdToClick_ = 0;  // the player of the lesson; 0 without one
  TutorialHand hand_;
};
