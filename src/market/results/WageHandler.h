#pragma once

#include "platform/items/Label.h"

/// How much of the budget for wages is spent. It lies, or stands upright.
class WageHandler : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(WageHandlerBehaviour)
  WIDGET(Label, wageSpentLabel)
  WIDGET(Label, wageAvailableLabel)
  Q_PROPERTY(double share READ share NOTIFY changed)
  Q_PROPERTY(bool wageUnlimitedMode READ wageUnlimitedMode NOTIFY changed)
  Q_PROPERTY(bool spendingExceedsFunds READ spendingExceedsFunds NOTIFY changed)

 public:
  void SetWagesStats(double available, double spent, bool isUnlimited);

  double share() const { return share_; }  // spent, of the whole bar
  bool wageUnlimitedMode() const { return wageUnlimitedMode_; }
  bool spendingExceedsFunds() const { return spendingExceedsFunds_; }

 Q_SIGNALS:
  void changed();

 private:
  double share_ = 0;
  bool wageUnlimitedMode_ = false;
  bool spendingExceedsFunds_ = false;
};
