#pragma once

#include "core/util/Json.h"
#include "players/card/ContractSide.h"
#include "players/card/LargeCardFace.h"
#include "players/card/SkillsSide.h"
#include "players/card/TurningCard.h"
#include "ui/widgets/controls/ButtonClickBehaviour.h"
#include "ui/widgets/controls/MainButton.h"

/// A player, as large as the screen. His card turns under the finger: he himself, his skills, what he costs. PlayerCard
/// opens it from anywhere.
class PlayerCardController3D : public SceneItem, public DragHandler {
  Q_OBJECT
  QML_NAMED_ELEMENT(PlayerCardController3DBehaviour)
  WIDGET(TurningCard, cardHolder)
  WIDGET(LargeCardFace, front)
  WIDGET(SceneItem, back)
  WIDGET(LargeCardFace, person)
  WIDGET(SkillsSide, skills)
  WIDGET(ContractSide, contract)
  WIDGET(MainButton, buttonSlideLeft)
  WIDGET(MainButton, buttonSlideRight)
  WIDGET(MainButton, buttonClose)
  WIDGET(ButtonClickBehaviour, besides)  // a tap there closes the card, too
  WIDGET(SceneItem, emptyFace)
  WIDGET(Label, whyEmpty)
  Q_PROPERTY(int currentCardSide READ currentCardSide NOTIFY changed)
  Q_PROPERTY(int AmountOfSides READ AmountOfSides NOTIFY changed)

 public:
  enum class CardStatus { OWNED, PURCHASEABLE_TRANSFER, PURCHASEABLE_SHOP, UNOWNED_AND_UNAVAILABLE, INIT };
  Q_ENUM(CardStatus)

  explicit PlayerCardController3D(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void LoadData(qint64 playerId, const std::optional<Zarvo::ClubKit>& kit);
  void LoadData(const Zarvo::Player& player, const std::optional<Zarvo::ClubKit>& kit);

  /// One side on (1) or back (-1).
  void CardTurn(int direction);
  /// What the user does to leave; nothing while the card is at work.
  void ClosePlayerCard();

  int currentCardSide() const { return currentCardSide_; }
  int AmountOfSides() const { return cardStatus_ == CardStatus::INIT ? 1 : 3; }
  CardStatus cardStatus() const { return cardStatus_; }

  void beginDrag(const PointerEvent&) override { allowedToDrag_ = true; }
  void drag(const PointerEvent& event) override;

 Q_SIGNALS:
  void changed();

 protected:
  void componentComplete() override;

 private:
  void OnDataFail();
  void SetupCard(Zarvo::Player player);
  static CardStatus statusOf(const Zarvo::Player& player);
  void StartAnimatingCard();
  void ShowSide();
  void ShowTimeOut();
  void AnimatePlayerCardAway();

  Zarvo::Player player_;
  std::optional<Zarvo::ClubKit> preLoadedKitForPlayer_;
  CardStatus cardStatus_ = CardStatus::INIT;
  int currentCardSide_ = 1;
  bool allowedToDrag_ = false;
  bool canClose_ = true;
  QString failure_;          // what the user reads when the player can't be had
  qint64 injuryEndsAt_ = 0;  // Unix time
};
