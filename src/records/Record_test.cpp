#include "records/Record.h"

#include <gtest/gtest.h>

#include "records/Gift.h"
#include "records/InvitableFriend.h"

using namespace Zarvo;

TEST(RecordBook, KeepsWhatStandsBeforeABrokenMark) {
  const Record record = Record::RecordFromToken(Json::parse(R"({
    "biggest_win": {"result": "9 - 0"}, "most_matches_played": {"player_name": "Ada Vale", "amount": 5000000000},
    "most_goals": {"amount": "many"}, "first_season": true})"));
  EXPECT_TRUE(record.first_season);
  EXPECT_EQ(record.mostMatches->amount, 5'000'000'000);
  EXPECT_FALSE(record.mostGoals);
  EXPECT_FALSE(record.biggestVictory);
}

TEST(GiftRecord, KnowsWhetherItHasACountdown) {
  const Gift ready = Gift::GiftFromToken(Json::parse(R"({"type": "DAY_2", "countdown": 0})"));
  EXPECT_TRUE(ready.hasCountdown);
  EXPECT_FALSE(ready.hasDays);
  const Gift broken = Gift::GiftFromToken(Json::parse(R"({"type": "DAY_2", "countdown": "soon"})"));
  EXPECT_EQ(broken.type, "");
  EXPECT_EQ(broken.timeLeft, 1000);
}

TEST(InvitableFriendRecord, ReadsNumbersAsTextsAndThePictureWithin) {
  const auto friends = InvitableFriend::FriendsFromToken(Json::parse(R"([
    null, {"id": 42, "name": "Ada", "picture": {"data": {"url": "ada.png"}}}, {"id": "7", "picture": []}])"));
  ASSERT_EQ(friends.size(), 2u);
  EXPECT_EQ(friends[0].id, "42");
  EXPECT_EQ(friends[0].url, "ada.png");
  EXPECT_EQ(friends[1].id, "7");
}
