#pragma once

#include "shop/bank/CashOffer.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/ShopModals.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/Waiting.h"

/// The bank: so much cash, for nothing or for credits. When the club has had its share, it says when it opens again.
class CashInjection_ModalContent : public SceneItem, public ModalContent<CashInjectionModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(CashInjection_ModalContentBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(SceneItem, safe)
  WIDGET(Label, amountOfMoney)
  WIDGET(MainButton, buttonFreeInjection)
  WIDGET(MainButton, buttonZarvoInjection)
  WIDGET(Countdown, countdownLabel)       // of an offer
  WIDGET(Countdown, countdownTimerLabel)  // until it opens again
  WIDGET(Label, banksAreClosed)
  Q_PROPERTY(bool isClosed MEMBER isClosed_ NOTIFY changed)
  Q_PROPERTY(bool isClosedForDays MEMBER isClosedForDays_ NOTIFY changed)
  Q_PROPERTY(bool isOffer MEMBER isOffer_ NOTIFY changed)
  Q_PROPERTY(QString percent MEMBER percent_ NOTIFY changed)
  Q_PROPERTY(QString cashBefore MEMBER cashBefore_ NOTIFY changed)
  Q_PROPERTY(QString costBefore MEMBER costBefore_ NOTIFY changed)

 public:
  void Set(const CashInjectionModal&) override;

 Q_SIGNALS:
  void changed();

 private:
  void OnData(const CashOffer& offer);
  void ShowOffer(const CashOffer& offer);
  void CashInjectionUsedUp(const CashOffer& offer);
  void BuyCash(MainButton& button);

  CashOffer offer_;
  bool isClosed_ = false;
  bool isClosedForDays_ = false;
  bool isOffer_ = false;
  QString percent_, cashBefore_, costBefore_;
};
