/*
 * Drives a MatchController through a match on the test server and checks what becomes of a booster
 * card whose order is refused, accepted or lost on the way. The fixture's handlers carry the match
 * from loading to playing and note the events of MatchBoosters in seen, begin and end. The tests
 * let time pass until one of these has changed.
 */
#include "match/MatchBoosters.h"

#include "Online.h"
#include "account/DataManager.h"
#include "account/OwnClub.h"

using testing::ElementsAre;

/// A manager at the foot of the pitch, with three cards in his hand.
class MatchBoostersTest : public Online {
 protected:
  MatchBoostersTest() : Online({.matchSpeed = 30}) {}

  void SetUp() override {
    APICallManager::Instance().ApiToken = "manager";
    DataManager::Instance().Club.id = answerTo("public/connect")["club"]["id"];
    // Added before SetMatch() below, so that neither event can come before somebody listens.
    controller.OnMatchAvailable.add(owner, [this] { controller.SetMatchData(); });
    controller.OnMatchStart.add(owner, [this] { controller.Play(); });
    boosters.OnDeal.add(owner, [this] { seen << "dealt"; });
    boosters.OnWithdraw.add(owner, [this] { seen << "withdrawn"; });
    boosters.OnClear.add(owner, [this] { seen << "cleared"; });
    boosters.OnBegin.add(owner, [this](const auto& one) {
      // Cards of the other club are left out. The start is worked back from the end: endMinute 33
      // gives begin 23, and OnOver then has to come in minute 33.
      if (one.club == ownClub().id) begin = one.endMinute - 10;
    });
    boosters.OnOver.add(owner, [this](const auto& one) {
      if (one.club == ownClub().id) end = controller.currentMinute;
    });
    controller.SetMatch(answerTo("match/get-next-match")["match"]["l"]["match_id"].get<qint64>());
  }
  // The club id was put into a singleton that outlives the fixture, so the next test would inherit
  // it.
  void TearDown() override { DataManager::ResetDataManagerInstance(); }

  MatchController controller;
  MatchBoosters boosters{controller};
  QStringList seen;
  int begin = 0, end = 0;
};

TEST_F(MatchBoostersTest, ARefusedCardComesBackAndAPlayedOneWorksForTenMinutes) {
  ASSERT_TRUE(passUntil([&] { return boosters.CanPlay(); }));
  // The refusal must hold for one call, because the same order is sent again below and has to get
  // through.
  server.fail("match/run-live-orders", {.body = R"({"data": {"success": false}})"}, 1);
  boosters.Activate(Zarvo::MatchBooster::ACARD);
  // No time has passed since Activate(), so the card must leave the hand before the server
  // answers.
  EXPECT_FALSE(boosters.CanPlay());
  ASSERT_TRUE(passUntil([&] { return seen.contains("withdrawn"); }));
  EXPECT_FALSE(controller.boostUsed);

  ASSERT_TRUE(passUntil([&] { return boosters.CanPlay(); }));
  boosters.Activate(Zarvo::MatchBooster::ACARD);
  ASSERT_TRUE(passUntil([&] { return begin > 0; }));
  EXPECT_THAT(seen, ElementsAre("dealt", "withdrawn", "dealt", "cleared"));
  EXPECT_EQ(boosters.RunningCards().back().type, Zarvo::MatchBooster::ACARD);
  bool hasComeAgain = false;
  controller.OnMatchSlideCatchup.add(owner, [&] { hasComeAgain = true; });
  frameLoop().wasAway.raise(10);  // in the pocket
  ASSERT_TRUE(passUntil([&] { return hasComeAgain; }));
  // The catch-up reports the running card a second time, and that must not add a second entry for
  // the club.
  EXPECT_EQ(std::ranges::count(boosters.RunningCards(), ownClub().id, &MatchBoosters::Running::club), 1)
      << "though it is told anew";
  ASSERT_TRUE(passUntil([&] { return end > 0; }));
  EXPECT_EQ(end, begin + 10);
  EXPECT_FALSE(boosters.CanPlay()) << "one a match";
}

TEST_F(MatchBoostersTest, ACardThatGotLostInABreakOfTheLineComesBack) {
  ASSERT_TRUE(passUntil([&] { return boosters.CanPlay(); }));
  // Unlike the refusal above, no answer arrives here that could settle whether the card was
  // played.
  server.fail("match/run-live-orders", {.isCut = true});
  boosters.Activate(Zarvo::MatchBooster::ACARD);
  frameLoop().wasAway.raise(10);  // only the next minutes can tell
  ASSERT_TRUE(passUntil([&] { return seen.contains("withdrawn"); }));
  EXPECT_FALSE(controller.boostUsed);
  EXPECT_TRUE(passUntil([&] { return boosters.CanPlay(); }));
}
