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

TEST_F(KickoffTest, TheEndOfACountdownShowsTheKickOff) {
  const auto say = [this](const Json& playInfo) {
    server.alter("match/get-next-match", {{"data", {{"match", {{"l", {{"play_info", playInfo}}}}}}}});
  };
  say({{"play_now", false}, {"play_in", 3590}});
  NextMatch_Slide* next = toNextMatch();
  ASSERT_TRUE(next);
  const QString button = next->mainActionButton->labelText->text();
  EXPECT_EQ(next->timeLeftText->text().left(3), "59:");

  say({{"play_now", true}, {"play_before", 0}});
  const std::size_t asked = server.requests("match/get-next-match").size();
  gameClock().setWallTime(gameClock().utcNow().addDays(3));  // as after a long time in the background
  ASSERT_TRUE(passUntil([&] { return next->mainActionButton->labelText->text() != button; }));
  EXPECT_EQ(next->mainActionButton->labelText->text(), "To the match");
  live(5);
  EXPECT_EQ(server.requests("match/get-next-match").size(), asked + 1);
}
