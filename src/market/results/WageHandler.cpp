/*
 * Sets both wage labels and the filled share of the bar.
 */
#include "market/results/WageHandler.h"

#include "core/util/Numbers.h"
#include "platform/Translations.h"

void WageHandler::SetWagesStats(double available, double spent, bool isUnlimited) {
  wageUnlimitedMode_ = isUnlimited;
  spendingExceedsFunds_ = !isUnlimited && available < spent;
  // 50 of 200 gives 0.25, and 300 of 200 is held at 1. No limit is tested first, as it may come
  // with a budget of 0, which can't be divided by.
  share_ = isUnlimited ? 0 : spendingExceedsFunds_ ? 1 : spent / available;
  wageSpentLabel->setText(UtilityFunctions::CashToString(spent, true));
  wageAvailableLabel->setText(isUnlimited ? text("Clubs/Finances/NoLimit")
                                          : UtilityFunctions::CashToString(available, true));
  Q_EMIT changed();
}
