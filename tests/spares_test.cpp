/*
 * Puts one copy of the spare widgets on the stage's canvas for each test, then scrolls, taps or
 * lets time pass and reads the widgets themselves. The fixture lets 1.5 seconds go by first.
 */
#include "testing/demo/Spares.h"
#include "platform/scene/Templates.h"
#include "players/rows/PlayerCardCellView.h"
#include "testing/Play.h"

/// What no screen shows yet: it works, and leaves nothing in the log.
class SparesTest : public Play {
 protected:
  void SetUp() override { pass(1.5); }
  // The reference stands for a heap object that the fixture owns.
  ~SparesTest() override { delete &spares; }

  Spares& spares = *copyTemplate<Spares>("Spares", stage().canvas());
};

TEST_F(SparesTest, CardsLieFiveInARowFromTheCheapestOn) {
  const auto& rows = spares.cards->GetRows();
  ASSERT_EQ(rows.size(), 2u);
  std::vector<qint64> millions;
  for (const auto& row : rows) {
    for (const auto& player : static_cast<const PlayerCardData&>(*row).players) {
      millions.push_back(player.transfer->price / 1'000'000);
    }
  }
  // Six players in two rows: five and one.
  EXPECT_EQ(millions, (std::vector<qint64>{1, 2, 3, 5, 8, 9})) << "who has no price isn't for sale";
}

TEST_F(SparesTest, AClockCountsUpAndAHeadStaysWithinReach) {
  spares.clock->Reset().Play();
  pass(65.5);
  EXPECT_EQ(spares.clock->text(), "01:05");
  MagicScroll& head = *spares.findChild<MagicScroll*>();
  spares.list->setPosition(15);
  EXPECT_EQ(head.y(), -15);
  spares.list->setPosition(300);
  // The head follows the list until 40: 15 gives -15, but 300 gives only -40.
  EXPECT_EQ(head.y(), -40);
}

TEST_F(SparesTest, ACountryIsChosenWithATap) {
  tap(*spares.countries->list->CellViewAt(3));
  EXPECT_EQ(spares.countries->ChosenCountry(), "jp");
}
