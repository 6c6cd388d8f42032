#pragma once

#include "platform/scene/SceneItem.h"
#include "records/Player.h"
#include "ui/lessons/TutorialHand.h"

class PlayerCardController3D;

/// What new managers learn on a player's card: that it turns, and that players are trained, sold and bought there. Each
/// lesson is given once.
class CardLessons : public Owner {
 public:
  /// The players that the squad's lessons are about; 0 for none.
  static inline qint64 playerToSellID = 0;
  static inline qint64 playerToTrainID = 0;

  explicit CardLessons(PlayerCardController3D& card) : card_(card) {}

  void CardOpened();
  void SideShown(int side);
  void PlayerSold();
  /// After the first training the card closes by itself, and PraiseFirstTraining follows.
  void PlayerTrained();
  bool isFirstTrained() const { return isFirstTrained_; }
  /// The assistant's message after the user's first training, on whichever screen that was.
  static void PraiseFirstTraining(const Zarvo::Player& player);
  void TrainingRefused();
  void PlayerBought();
  /// To be called last: it may open a message.
  void CardClosed();

 private:
  void LeaveFront();
  void ReachDetails();
  void ShowHand();

  PlayerCardController3D& card_;
  TutorialHand hand_;
  bool isFirstTrained_ = false;
  bool isLessonBought_ = false;
};
