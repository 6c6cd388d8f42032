#pragma once

#include "platform/scene/SceneItem.h"
#include "records/Player.h"

class PlayerCardController3D;
class TutorialHandController;

/// What new managers learn on a player's card: that it turns, and that players are trained, sold and bought there. Each
/// lesson is given once.
class CardLessons : public Owner {
 public:
  /// The players that the squad's lessons are about; 0 for none.
  static inline qint64 playerToSellID = 0;
  static inline qint64 playerToTrainID = 0;

  explicit CardLessons(PlayerCardController3D& card) : card_(card) {}
  ~CardLessons() { RemoveHand(); }

  void CardOpened();
  void SideShown(int side);
  void PlayerSold();
  /// The first time the card closes by itself, and the praise follows.
  void PlayerTrained();
  bool isFirstTrained() const { return isFirstTrained_; }
  /// The assistant is proud of the very first one, wherever it was.
  static void PraiseFirstTraining(const Zarvo::Player& player);
  void TrainingRefused();
  void PlayerBought();
  /// After all else, since it may lead on to a message.
  void CardClosed();

 private:
  void LeaveFront();
  void ReachDetails();
  void ShowHand();
  void RemoveHand();

  PlayerCardController3D& card_;
  QPointer<TutorialHandController> hand_;
  bool isFirstTrained_ = false;
  bool isLessonBought_ = false;
};
