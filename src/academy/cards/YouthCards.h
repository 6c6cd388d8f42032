#pragma once

#include "academy/cards/YouthCard.h"
#include "rewards/pack/BoosterPackController.h"
#include "rewards/pack/RarityYouth.h"
#include "ui/lessons/TutorialHand.h"

/// What a search has brought: the pack bursts, three cards fly out, the strongest last. Each turns by a tap, as a hand
/// shows, or all by themselves. Then every player can be sold at once. They belong to the club from the start, whatever
/// happens here.
class YouthCards : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(YouthCardsBehaviour)
  WIDGET(BoosterPackController, boosterPackEffect)
  WIDGET(QQuickItem, playerCardsHolder)  // a YouthCard for each player
  WIDGET(RarityYouth, rarityHolder)
  WIDGET(SceneItem, confettiHolder)
  WIDGET(MainButton, buttonContinue)

 public:
  void ShowCardPack(std::vector<Zarvo::Player> players, int tier, bool isPresent);
  std::function<void()> OnContinue;
  std::function<void()> OnSeen;
  /// The back key turns the cards, and then does what the button does.
  void GoOn();

  /// The cards that hold a player.
  std::vector<YouthCard*> Cards() const;

 protected:
  void componentComplete() override;

 private:
  void SpawnPlayerCards();
  void ArmTurning();
  void TurnByTap(YouthCard& card);
  void TurnCard(YouthCard& card);
  void IsEveryCardTurned();
  void ShowSellButtons();
  void ExplainFirstPulls();

  bool isPresent_ = false;  // of the very first search: nobody sells it before he knows what it is
  bool isArmed_ = false;
  bool hasConfetti_ = false;
  TutorialHand hand_;
};
