/*
 * Holds the state behind a page that sets one period's money beside the period before it. The
 * reply is kept in a field, ShowPeriod takes the two periods to compare, and QML reads the totals
 * and bars as properties. Those properties share one signal. Code here that writes their fields
 * directly has to emit changed() afterwards, or the bindings keep the old values.
 */
#pragma once

#include "club/finances/FinanceRow.h"
#include "club/finances/FinancesReply.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/controls/Tabs.h"

/// What the club earned and spent, today or in this season, beside the period before.
class Finances_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Finances_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Tabs, periodToggle)
  WIDGET(SceneItem, finances)
  WIDGET(Label, headerForCurrentPeriod)
  WIDGET(Label, currentTotal)
  WIDGET(Label, headerForLastPeriod)
  WIDGET(Label, lastTotal)
  WIDGET(Label, currentBalance)
  WIDGET(MainButton, buttonMoneyInjection)
  WIDGET(Label, incomeSum)
  WIDGET(Label, expensesSum)
  WIDGET(SceneItem, incomeRows)
  WIDGET(SceneItem, expenseRows)
  WIDGET(MainButton, expenseButton)
  Q_PROPERTY(bool expenseExpanded MEMBER expenseExpanded_ NOTIFY changed)
  Q_PROPERTY(double total MEMBER total_ NOTIFY changed)
  Q_PROPERTY(double totalBefore MEMBER totalBefore_ NOTIFY changed)
  Q_PROPERTY(QList<double> bars MEMBER bars_ NOTIFY changed)

 public:
  QString GetSlideName() const override;

 Q_SIGNALS:
  void changed();

 protected:
  void OnShow() override;

 private:
  void ShowPeriod(const FinancePeriod& now, const FinancePeriod& before);

  FinancesReply financesData_;
  qint64 shownCash_ = 0;
  // A write from QML through the property emits changed() by itself when the value differs; a
  // direct write in C++ does not.
  bool expenseExpanded_ = true;
  double total_ = 0, totalBefore_ = 0;
  // Four zeros from the start, so a binding that reads index 0 to 3 finds a number before the
  // first reply.
  QList<double> bars_{0, 0, 0, 0};  // in and out, now and before: shares of the longest
};
