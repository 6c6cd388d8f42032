#pragma once

#include "rewards/Reward.h"
#include "rewards/bonus/BonusPack.h"
#include "rewards/pack/CardReveal.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

/// What a claim has brought, all at once.
struct BonusPacksModal {
  static constexpr auto modal = "BonusPacks_ModalContent";
  static constexpr auto news = "bonus";
  Json rewards;  // as the server tells them
};

inline Json toJson(const BonusPacksModal& won) { return won.rewards; }
inline void read(const Json& json, BonusPacksModal& won) { won.rewards = json; }

/// Rewards side by side; money flies to its counter at once. A player comes last, out of his pack, and may be sold.
class BonusPacks_ModalContent : public SceneItem, public ModalContent<BonusPacksModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(BonusPacks_ModalContentBehaviour)
  WIDGET(SceneItem, packs)
  WIDGET(BonusPack, cashObj)
  WIDGET(BonusPack, creditsObj)
  WIDGET(BonusPack, trainingObj)
  WIDGET(CardReveal, cardReveal)
  WIDGET(MainButton, buttonSellPlayer)
  WIDGET(MainButton, proceedButton)

 public:
  void Set(const BonusPacksModal& won) override;
  /// Goes on, like its button.
  void Close() override;

 protected:
  void onDisable() override;

 private:
  /// Returns the seconds until it has been seen.
  double Add(const Reward& reward);
  double AddMoney(BonusPack& pack, const Reward& reward);
  void ExplodeCardPack();
  void ShowSellButton();
  void SellPlayer();
  void ShowProceedButton();
  void Proceed();
  void MindFirstDay() const;

  std::optional<Zarvo::Player> rewardedPlayer_;
  bool hasTraining_ = false;
};
