#pragma once

#include "players/PlayerDeals.h"
#include "players/TrainingFlex.h"
#include "players/card/CardLessons.h"
#include "players/card/CareerSide.h"
#include "players/card/ContractSide.h"
#include "players/card/LargeCardFace.h"
#include "players/card/SkillsSide.h"
#include "players/card/TrainingOffer.h"
#include "players/card/TurningCard.h"
#include "ui/modals/Modal.h"
#include "ui/widgets/controls/ButtonClickBehaviour.h"
#include "ui/widgets/lists/CustomSwipe.h"
#include "ui/widgets/panels/Stamp.h"
#include "ui/widgets/refreshWhenDue.h"

class PageAssistantButton;

/// A player, as large as the screen. His card turns under the finger: he himself, his skills, what he costs, his
/// career. One's own players are trained and sold here, those on offer are bought, and for all others a similar one is
/// looked for. PlayerCard opens it from anywhere.
class PlayerCardController3D : public CustomSwipe, public AnyModalContent {
  Q_OBJECT
  QML_NAMED_ELEMENT(PlayerCardController3DBehaviour)
  Q_MOC_INCLUDE("ui/chrome/PageAssistantButton.h")
  WIDGET(TurningCard, cardHolder)
  WIDGET(LargeCardFace, front)
  WIDGET(SceneItem, back)
  WIDGET(LargeCardFace, person)
  WIDGET(SkillsSide, skills)
  WIDGET(ContractSide, contract)
  WIDGET(CareerSide, career)
  WIDGET(TrainingFlex, flexMan)
  WIDGET(Stamp, stamp)
  WIDGET(MainButton, buttonSlideLeft)
  WIDGET(MainButton, buttonSlideRight)
  WIDGET(MainButton, buttonClose)
  WIDGET(PageAssistantButton, pageAssistantButton)
  WIDGET(ButtonClickBehaviour, besides)  // a tap there closes the card, too
  WIDGET(SceneItem, emptyFace)
  WIDGET(Label, whyEmpty)
  WIDGET(MainButton, buttonRetry)
  Q_PROPERTY(int currentCardSide READ currentCardSide NOTIFY changed)
  Q_PROPERTY(int AmountOfSides READ AmountOfSides NOTIFY changed)

 public:
  enum class CardStatus { OWNED, PURCHASEABLE_TRANSFER, PURCHASEABLE_SHOP, UNOWNED_AND_UNAVAILABLE, INIT };
  Q_ENUM(CardStatus)

  void LoadData(qint64 playerId, const std::optional<Zarvo::ClubKit>& kit);
  void LoadData(const Zarvo::Player& player, const std::optional<Zarvo::ClubKit>& kit);

  /// One side on (1) or back (-1).
  void CardTurn(int direction);
  /// What the user does to leave; nothing while the card shows what has just been done.
  void Close() override;
  bool IsLit() const override { return true; }
  bool HasOwnEntrance() const override { return true; }

  int currentCardSide() const { return currentCardSide_; }
  /// A player without a club has no career to show.
  int AmountOfSides() const {
    return cardStatus_ == CardStatus::INIT ? 1 : cardStatus_ == CardStatus::PURCHASEABLE_SHOP ? 3 : 4;
  }
  CardStatus Status() const { return cardStatus_; }
  const Zarvo::Player& ShownPlayer() const { return player_; }

 Q_SIGNALS:
  void changed();

 protected:
  void componentComplete() override;
  void onDisable() override { lessons_.cardClosed(); }

 private:
  using Answer = PlayerDeals::Answer;

  void AskForPlayer(qint64 playerId, std::function<void()> onFail);
  void TakeOver(const Json& reply);
  void OnDataFail();
  void SetupCard(Zarvo::Player player);
  void KeepTrue();
  DueIn WhenDue() const;
  void StartAnimatingCard();
  void ShowPlayer();
  void SetupPageAssistant();
  void ShowTimeOut();
  void ShowSide();
  void AnimatePlayerCardAway(std::function<void()> onEnd = {});

  // What the user can do with the player: PlayerCardController3D_actions.cpp
  static CardStatus StatusOf(const Zarvo::Player& player);
  void SetupButtons();
  void OfferTraining();
  void OfferSale();
  void OfferPurchase(DealCorner& deal);
  void TrainPlayer();
  void SellPlayer();
  void BuyPlayer();
  void FindSimilarPlayer();
  void OnTrainSuccess(const Zarvo::Player& trained);
  void OnSellSuccess();
  void BuySuccess(const std::optional<Zarvo::Player>& bought);
  void OnRefused(const Answer& answer);
  void ReducePrices();

  Zarvo::Player player_;
  std::optional<Zarvo::ClubKit> preLoadedKitForPlayer_;
  std::optional<TrainingOffer> offer_;
  Json told_;  // by the server, when the card was filled last
  CardLessons lessons_{*this};
  CardStatus cardStatus_ = CardStatus::INIT;
  int currentCardSide_ = 1;
  bool canClose_ = true;
  QString failure_;          // what the user reads when the player can't be had
  qint64 injuryEndsAt_ = 0;  // Unix time
};
