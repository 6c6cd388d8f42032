#pragma once

#include "platform/items/Picture.h"
#include "shop/codes/PromoGames.h"
#include "ui/widgets/controls/MainButton.h"

/// A code of this game for another one. The user asks for it once he has come far enough.
class PromoCodeCellView : public CellView, public ScrollerCellView<PromoCode> {
  Q_OBJECT
  QML_NAMED_ELEMENT(PromoCodeCellViewBehaviour)
  WIDGET(Picture, picture)
  WIDGET(Label, labelReward)
  WIDGET(Label, promoText)
  WIDGET(MainButton, rewardCodeButton)
  Q_PROPERTY(QString code MEMBER code_ NOTIFY changed)
  Q_PROPERTY(bool isUsed MEMBER isUsed_ NOTIFY changed)
  Q_PROPERTY(bool isOpen MEMBER isOpen_ NOTIFY changed)

 public:
  void SetData(const PromoCode& row) override;

 Q_SIGNALS:
  void changed();

 private:
  void GetRewardCode(const QString& game);

  QString code_;
  bool isUsed_ = false;
  bool isOpen_ = false;
};
