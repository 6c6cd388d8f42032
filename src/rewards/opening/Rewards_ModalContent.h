#pragma once

#include "presentation3d/things/PrizeModel.h"
#include "rewards/Reward.h"
#include "rewards/opening/RewardChest.h"
#include "rewards/pack/CardReveal.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/ShopModals.h"
#include "ui/widgets/controls/MainButton.h"

/// What the user has been given, one after the other: he may have to choose a chest; a coin flies to its counter, a
/// player comes out of his pack. In the end it leads to where the reward is used.
class Rewards_ModalContent : public SceneItem, public ModalContent<RewardsModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(Rewards_ModalContentBehaviour)
  WIDGET(Label, headerLabel)
  WIDGET(Label, chestLabel)  // how rare they are
  WIDGET(RewardChest, giftL)
  WIDGET(RewardChest, giftM)
  WIDGET(RewardChest, giftR)
  WIDGET(PrizeModel, rewardMainObj)
  WIDGET(SceneItem, smallRewards)  // what flies out around it
  WIDGET(Label, rewardLabel)
  WIDGET(CardReveal, cardReveal)
  WIDGET(SceneItem, confettiHolder)
  WIDGET(MainButton, continueBtn)

 public:
  void Set(const RewardsModal& granted) override;
  /// Goes on, as a tap would.
  void Close() override;

 protected:
  void onDisable() override;

 private:
  void SetupRewardFlow(int chests);
  void SpawnGift(int chests);
  void OpenGift(RewardChest& chosen);
  void SpawnReward();
  void ShowMainObject();
  void SpawnSmallRewards();
  void OnCardTurned(PlayerCardController2D& card);
  void OnSold(qint64 player);
  void ShowContinueButton();
  void Continue();
  void RemoveGift();
  void PostGiftHandler();
  void LeadOn();

  RewardsModal granted_;
  std::vector<Reward> rewardList_;
  Reward shown_;
  int rarity_ = 0;
  bool isForTactics_ = false;
  bool leadsOn_ = true;
};
