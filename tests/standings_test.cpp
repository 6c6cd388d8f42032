/*
 * Shows a league table from a canned reply and checks column alignment, opening a row, filtering
 * and the empty case. Each test hands its JSON to open(), which waits until the slide has either
 * rows or the message for none. The page is registered once for the whole suite, before the first
 * test asks for it.
 */
#include "AtTheHub.h"
#include "core/config/PageState.h"
#include "testing/demo/standings/Standings_Slide.h"
#include "ui/navigation/PageConfig.h"

/// The example of docs/a-screen.md: a table with a filter, whose rows open a modal.
class StandingsTest : public HubTest {
 protected:
  static constexpr auto page = PageState::Page_Tournaments_League;

  static void SetUpTestSuite() { PageConfig::AddPage({page, "Standings_Slide", "Tournaments/TourneyNames/League"}); }

  void open(const char* reply) {
    // Only the body is given, so the page reads it as an ordinary answer.
    server.fail("tournament/get-league", {.body = reply});
    PageManager::Instance().ShowPage(page);
    ASSERT_TRUE(passUntil([&] { return slide() && slide()->waiting->stage() >= Waiting::Stage::Empty; }));
    pass(1);
  }

  Found<Standings_Slide> slide() const { return shown<Standings_Slide>(); }
  Found<StandingCellView> row(int index) const {
    return qobject_cast<StandingCellView*>(slide()->scroller->CellViewAt(index));
  }
};

TEST_F(StandingsTest, ATableIsFilteredAndItsRowsOpenAModal) {
  open(R"({"data": {"clubs": [{"place": 1, "name": "Rovers & Co", "points": 12}, {"place": 2, "name": "United"},
           {"place": 3, "name": "City"}, {"place": 4, "name": "Town", "own": true}]}})");
  EXPECT_EQ(slide()->scroller->GetNumberOfCells(), 4);
  const auto x = [](const QQuickItem& item) { return item.mapToScene({0, 0}).x(); };
  EXPECT_EQ(x(*row(0)->points), x(*slide()->head->childItems()[2])) << "the head stands above its column";

  // The press wanders 12 down before it is lifted and must still count as a tap on the row, not as
  // scrolling.
  const QPointF place = row(0)->worldPosition();
  press(place);
  moveTo(place + QPointF(0, 12));  // a finger is never still
  lift();
  pass(1);
  const auto card = onTop<ClubCard_ModalContent>();
  ASSERT_TRUE(card);
  EXPECT_EQ(card->name->shownText(), "Rovers & Co");
  Modal::Instance().GoBack();
  pass(1);

  tap(*slide()->buttonFilter);
  // Four clubs came in; the filter leaves out one.
  EXPECT_EQ(slide()->scroller->GetNumberOfCells(), 3);
}

TEST_F(StandingsTest, WithoutClubsThereAreWords) {
  open(R"({"data": {"clubs": []}})");
  EXPECT_EQ(slide()->waiting->stage(), Waiting::Stage::Empty);
  EXPECT_FALSE(slide()->scroller->isActiveInScene());
}
