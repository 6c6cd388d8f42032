/*
 * Gives the server's answers one match type code after another and checks that the hub, the club's
 * fixtures, the page before the match and the match page name it as expected, in the long or the
 * short form. SetUp picks a coming and a played match out of the hub's answer; play() rewrites the
 * type in three answers, and the pages are opened after that, so that they read the new code.
 */
#include "AtTheHub.h"
#include "club/fixtures/ClubFixtureCellView.h"
#include "club/fixtures/ClubFixtures_Slide.h"
#include "core/config/PageState.h"
#include "match_screens/match/Match_Page.h"
#include "match_screens/pre_match/PreMatch_Slide.h"

/// A kind of match, on every screen that names it.
class MatchTypesTest : public HubTest {
 protected:
  void SetUp() override {
    HubTest::SetUp();
    const Json hub = answerTo("club/get-manager-hub");
    // A match whose show_score is not true counts as still to come. Of several of one sort the
    // last one stays.
    for (const Json& match : hub["matches"]) (match["show_score"] == true ? played : next) = match;
  }

  /// From now on all that the server tells is of that type.
  void play(const char* code) {
    next["match_type_text"] = code;
    // The altered lists hold this single match, so nameInRow() can look at row 0.
    server.alter("club/get-manager-hub", {{"data", {{"matches", {next}}, {"next_match", {{"match_type", code}}}}}});
    server.alter("club/get-fixtures-2", {{"data", {{"fixtures", {next}}}}});
    server.alter("match/get-match-info", {{"data", {{"match_type", code}, {"prematch", {{"match_type", code}}}}}});
  }

  // Empty also when the row is missing or is a cell of another class, as qobject_cast then gives
  // null.
  QString nameInRow(const Scroller& list) const {
    const auto* row = qobject_cast<const ManagerHubFixtureCell*>(list.CellViewAt(0));
    return row ? row->matchType->text() : "";
  }

  Json next, played;
};

TEST_F(MatchTypesTest, HasTheSameNameEverywhere) {
  struct Case {
    const char* code;
    QString name, shortName;
    QString plate = "";  // before the match
    bool isOfTheSeason = true;
  };
  for (const auto& [code, name, shortName, plate, isOfTheSeason] :
       {Case{"l", "League", "League", "League"}, Case{"c", "Cup", "Cup", "Cup"},
        Case{"cl", "Champions League", "CL", "Champions League"},
        Case{"clknl", "Champions League", "CL", "Champions League"},
        Case{"clf", "Champions League", "CL", "Champions League"}, Case{"fl", "Fan League", "Fan League"},
        Case{"f", "Friendly", "Friendly"}, Case{"wt2", "World tour", "Tour", "", false},
        Case{"wt", "World tour", "Tour", "", false}, Case{"ld", "Ladder match", "Ladder match", "", false},
        Case{"not yet known", "Match", "Match", "", false}}) {
    SCOPED_TRACE(code);
    play(code);
    const auto home = open<ManagerHub_Slide>(PageState::Page_ManagerHub);
    EXPECT_EQ(home->nextMatch->matchTypeLabel->text(), "<uppercase>" + name);
    EXPECT_EQ(nameInRow(*home->fixtures), shortName);

    const auto fixtures = open<ClubFixtures_Slide>(PageState::Page_Club, ClubPage{.onlySlide = "Fixtures"});
    // Types outside the season leave no named first row here, though the hub lists them: wt2 reads
    // "Tour" there and "" here.
    EXPECT_EQ(nameInRow(*fixtures->scroller), isOfTheSeason ? shortName : "");

    const auto match = MatchPage{.match = next["match_id"].get<qint64>()};
    const auto before = open<PreMatch_Slide>(PageState::Page_PreMatch, match);
    // A button that is not active reads as "", so f, which has no plate, passes when the button is
    // hidden.
    EXPECT_EQ(before->tournamentButton->isActive() ? before->tournamentButton->labelText->text() : "", plate);

    open<Match_Slide>(PageState::Page_MatchCenter, MatchPage{.match = played["match_id"].get<qint64>()});
    const auto* page = qobject_cast<Match_Page*>(PageManager::Instance().CurrentPage.data());
    ASSERT_TRUE(passUntil([&] { return page->Controller().matchActive; }));
    // section() keeps what stands before the first " - ", so "Cup - Final" would count as "Cup".
    EXPECT_EQ(page->Controller().matchTypeAndDescription.section(" - ", 0, 0), name);
  }
}
