#pragma once

#include "platform/items/InputField.h"
#include "platform/items/Picture.h"
#include "shop/codes/PromoGames.h"
#include "ui/widgets/controls/MainButton.h"

/// Another game: its code, typed in here, brings credits once.
class CrossPromoTemplate : public CellView, public ScrollerCellView<PromoGame> {
  Q_OBJECT
  QML_NAMED_ELEMENT(CrossPromoTemplateBehaviour)
  WIDGET(Picture, background)
  WIDGET(Label, headerLabel)
  WIDGET(Label, objectiveLabel)
  WIDGET(SceneItem, reward)
  WIDGET(Label, rewardLabel)
  WIDGET(InputField, inputField)
  WIDGET(MainButton, claimBtn)
  WIDGET(MainButton, playGameBtn)
  Q_PROPERTY(bool isClaimed MEMBER isClaimed_ NOTIFY changed)
  Q_PROPERTY(bool isWrong MEMBER isWrong_ NOTIFY changed)
  Q_PROPERTY(QString hint MEMBER hint_ NOTIFY changed)

 public:
  void SetData(const PromoGame& game) override;

 Q_SIGNALS:
  void changed();

 private:
  void ClaimPromoCode();
  void SayWrong(bool isWrong);

  QString gameToClaim_, hint_;
  bool isClaimed_ = false;
  bool isWrong_ = false;
};
