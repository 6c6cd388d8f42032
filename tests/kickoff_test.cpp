#include "AtTheHub.h"
#include "match_screens/next_match/NextMatch_Slide.h"
#include "match_screens/pre_match/PreMatch_Slide.h"

/// The way from the home screen to the kick-off.
class KickoffTest : public HubTest {
 protected:
  template <class Slide>
  Slide* current() const {
    return qobject_cast<Slide*>(PageManager::Instance().CurrentSlide.data());
  }

  NextMatch_Slide* toNextMatch() {
    tap(*hub()->nextMatch->btnKickoff);
    passUntil(
        [&] { return current<NextMatch_Slide>() && !current<NextMatch_Slide>()->homeTeamName->text().isEmpty(); });
    Modal_Staff::Instance().Reset();  // the assistant greets on the first visit
    pass(1);
    return current<NextMatch_Slide>();
  }
};

TEST_F(KickoffTest, TheNextMatchLeadsToBothLineUps) {
  NextMatch_Slide* next = toNextMatch();
  ASSERT_TRUE(next);
  EXPECT_TRUE(next->mainActionButton->isActive());
  tap(*next->mainActionButton);
  ASSERT_TRUE(
      passUntil([&] { return current<PreMatch_Slide>() && current<PreMatch_Slide>()->waiting->content->isActive(); }));
  PreMatch_Slide* before = current<PreMatch_Slide>();
  pass(3);
  EXPECT_EQ(before->homeField->innerField->childItems().size(), 11);
  EXPECT_NE(before->homeStrength->text(), "0");

  const bool wasAway = before->showingAway;
  tap(*before->otherSide);
  EXPECT_NE(before->showingAway, wasAway);
  EXPECT_TRUE(before->gotoClub->isActive()) << "the other half leads to its club";
}

TEST_F(KickoffTest, TheEndOfACountdownBringsWhatComesNow) {
  NextMatch_Slide* next = toNextMatch();
  ASSERT_TRUE(next);
  ASSERT_FALSE(next->timeLeftText->text().isEmpty());
  const std::size_t asked = server.requests("match/get-next-match").size();
  // As after a long time in the background.
  gameClock().setWallTime(gameClock().utcNow().addDays(3));
  EXPECT_TRUE(passUntil([&] { return server.requests("match/get-next-match").size() == asked + 1; }));
}
