#include "AtTheHub.h"
#include "club/finances/Finances_Slide.h"

class FinancesTest : public HubTest {
 protected:
  Finances_Slide* open() {
    PageManager::Instance().ShowPage(PageState::Page_Club_Finances);
    EXPECT_TRUE(passUntil([this] { return slide() && slide()->waiting->stage() == Waiting::Stage::Done; }));
    pass(0.5);
    return slide();
  }
  Finances_Slide* slide() const { return qobject_cast<Finances_Slide*>(PageManager::Instance().CurrentSlide.data()); }

  static qint64 figure(const Label& label) {
    QString text = label.text();
    return text.remove(',').remove('+').toLongLong();
  }
  static qint64 sum(const SceneItem& rows) {
    qint64 all = 0;
    for (QQuickItem* row : rows.childItems()) all += figure(*qobject_cast<FinanceRow*>(row)->nowLabel);
    return all;
  }
};

TEST_F(FinancesTest, TheRowsOfEachPeriodAddUpToItsTotal) {
  Finances_Slide* slide = open();
  const QString day = slide->currentTotal->text();
  for (int period : {0, 1}) {
    slide->periodToggle->Choose(period);
    slide->periodToggle->OnChosen(period);
    EXPECT_EQ(sum(*slide->incomeRows), figure(*slide->incomeSum));
    EXPECT_EQ(sum(*slide->expenseRows), figure(*slide->expensesSum));
    EXPECT_EQ(figure(*slide->incomeSum) + figure(*slide->expensesSum), figure(*slide->currentTotal));
    EXPECT_NE(figure(*slide->incomeSum), 0);
  }
  EXPECT_NE(slide->currentTotal->text(), day);
}
