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

  void cardOpened();
  void sideShown(int side);
  void playerSold();
  /// After the first training the card closes by itself, and praiseFirstTraining follows.
  void playerTrained();
  bool isFirstTrained() const { return isFirstTrained_; }
  /// The assistant's message after the user's first training, on whichever screen that was.
  static void praiseFirstTraining(const Zarvo::Player& player);
  void trainingRefused();
  void playerBought();
  /// To be called last: it may open a message.
  void cardClosed();

 private:
  void leaveFront();
  void reachDetails();
  void showHand();

  PlayerCardController3D& card_;
  TutorialHand hand_;
  bool isFirstTrained_ = false;
  bool isLessonBought_ = false;
};
