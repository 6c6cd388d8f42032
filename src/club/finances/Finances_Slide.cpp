/*
 * Shows the club's books for a day or a season beside the period before. One reply holds all four
 * periods, so the toggle only switches between stored figures. Each frame the cash shown is
 * compared with the current cash, and a difference loads the books again. ShowPeriod() fills
 * texts, rows and bars from the two periods it is given.
 */
#include "club/finances/Finances_Slide.h"

#include "account/DataManager.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/ShopModals.h"

namespace {

// The values are the positions in periodToggle.
enum Period { Day, Season };

QString currency(qint64 cash) { return UtilityFunctions::FormatNumber(double(cash)); }
QString result(qint64 cash) { return (cash > 0 ? "+" : "") + currency(cash); }

// A source without a figure counts as 0, as in a period from before the club was founded.
qint64 amount(const std::map<QString, qint64>& figures, const QString& figure) {
  const auto found = figures.find(figure);
  return found == figures.end() ? 0 : found->second;
}

// Each row names its figure itself, so rows can be arranged in QML alone. Expenses are stored as
// positive amounts and come with a sign of -1: wages of 500 are shown as -500.
void showRows(const SceneItem& rows, const std::map<QString, qint64>& now, const std::map<QString, qint64>& before,
              int sign) {
  for (QQuickItem* item : rows.childItems()) {
    const auto* row = qobject_cast<FinanceRow*>(item);
    if (!row) continue;
    row->nowLabel->setPlainText(currency(sign * amount(now, row->figure)));
    row->beforeLabel->setPlainText(currency(sign * amount(before, row->figure)));
  }
}

}  // namespace

QString Finances_Slide::GetSlideName() const { return text("Clubs/Finances/Finances"); }

void Finances_Slide::OnShow() {
  buttonMoneyInjection->ButtonClick = [] { openModal(CashInjectionModal{}); };
  expenseButton->ButtonClick = [this] {
    expenseExpanded_ = !expenseExpanded_;
    Q_EMIT changed();
  };
  periodToggle->OnChosen = [this](int period) {
    if (period == Day) return ShowPeriod(financesData_.today, financesData_.yesterday);
    ShowPeriod(financesData_.season, financesData_.lastSeason);
  };
  waiting->Load<FinancesReply>([this](const FinancesReply& reply) {
    // Has to be asked before the balance is written below, since an empty label is the sign of the
    // first load.
    const bool isFirst = currentBalance->text().isEmpty();
    financesData_ = reply;
    shownCash_ = DataManager::Instance().CASH;
    currentBalance->setPlainText(currency(shownCash_));
    // After a reload the chosen period stays, and the books don't slide in again.
    if (!isFirst) return periodToggle->OnChosen(periodToggle->current());
    periodToggle->choose(Day);
    ShowPeriod(reply.today, reply.yesterday);
    finances->setOpacity(0);
    finances->setLocalPosition({-150, 0});
    tween::fadeTo(*finances, 1, 0.2);
    tween::moveXTo(*finances, 0, 0.2);
  });
  eachFrame([this] {  // after a cash injection or a match the figures have changed
    // While a reload runs the cash still differs, so without this check each frame would ask for
    // another.
    const bool isShown = waiting->stage() == Waiting::Stage::Done && !waiting->IsLoading();
    if (isShown && shownCash_ != DataManager::Instance().CASH) waiting->Reload();
  });
}

void Finances_Slide::ShowPeriod(const FinancePeriod& now, const FinancePeriod& before) {
  // The headings follow the toggle and not the arguments, so it must already stand on the period
  // that is passed.
  const bool isDay = periodToggle->current() == Day;
  headerForCurrentPeriod->setPlainText(text(isDay ? "Misc/Time/Today" : "Clubs/This season"));
  headerForLastPeriod->setPlainText(text(isDay ? "Misc/Time/Yesterday" : "Clubs/Last season"));
  currentTotal->setPlainText(result(now.total()));
  lastTotal->setPlainText(result(before.total()));
  incomeSum->setPlainText(currency(FinancePeriod::sum(now.income)));
  expensesSum->setPlainText(currency(-FinancePeriod::sum(now.expenses)));
  showRows(*incomeRows, now.income, before.income, 1);
  showRows(*expenseRows, now.expenses, before.expenses, -1);
  total_ = double(now.total());
  totalBefore_ = double(before.total());
  bars_ = {double(FinancePeriod::sum(now.income)), double(FinancePeriod::sum(now.expenses)),
           double(FinancePeriod::sum(before.income)), double(FinancePeriod::sum(before.expenses))};
  // All four bars share one scale: 200, 50, 100 and 0 become 1, 0.25, 0.5 and 0. At least 1 is
  // used, so that empty books don't divide by zero.
  const double longest = qMax(1.0, std::ranges::max(bars_));
  for (double& bar : bars_) bar = qMax(0.0, bar / longest);
  Q_EMIT changed();
}
