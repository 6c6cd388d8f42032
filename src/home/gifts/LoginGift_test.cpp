/*
 * Plays a table of visits, each a gift from the server and the events already done, and compares
 * the waiting time and whether the gift opens by itself.
 */
#include "home/gifts/LoginGift.h"

#include <gtest/gtest.h>

#include "platform/Translations.h"
#include "testing/Play.h"
#include "ui/lessons/TutorialProgress.h"

using enum TutorialEvent;

namespace {

// One row: the gift as JSON, the events done before, and what is expected.
struct Visit {
  const char* gift;
  std::vector<TutorialEvent> seen;
  bool isNews;
  const char* time;
};

}  // namespace

class LoginGiftTest : public Play {};

TEST_F(LoginGiftTest, ShowsItselfWhenItIsReadyAndOnceForWhatIsNew) {
  const std::vector<Visit> visits{
      {R"({"type": "DAY_1", "countdown": 3725})", {}, true, "1:02:05"},
      {R"({"type": "DAY_1", "countdown": 3725})", {NEXTMATCH_REWARD_CHECK}, false, "1:02:05"},
      {R"({"type": "DAY_1", "countdown": 0})", {NEXTMATCH_REWARD_CHECK}, true, "0"},
      {R"({"type": "DAY_1"})", {}, false, ""},
      {R"({"type": "DAY_3", "countdown": 500})", {}, true, "8:20"},
      {R"({"type": "DAY_3", "countdown": 500})", {NEXTMATCH_REWARD_DAY2_CHECK}, false, "8:20"},
      {R"({"type": "DAY_4", "countdown": -5})", {NEXTMATCH_REWARD_DAY2_CHECK}, true, "0"},
      {R"({"type": "DAY_11", "days": 3})", {NEXTMATCH_REWARD_DAY5_CHECK}, true, "4 days"},
      {R"({"type": "DAY_11", "days": 3})", {NEXTMATCH_REWARD_DAY5_CHECK, NEXTMATCH_REWARD_DAY8_CHECK}, false, "4 days"},
      {R"({"type": "DAY_11", "days": 6})", {}, true, "1 day"},
      {R"({"type": "DAY_11", "days": 8})", {NEXTMATCH_REWARD_DAY5_CHECK}, false, ""},
      {R"({"type": "DAY_11", "days": 7, "countdown": 0})", {}, true, "0"},
      {R"({"type": "DAY_99", "countdown": 0})", {}, false, "0"}};
  for (const Visit& visit : visits) {
    // Progress outlives a row, so each visit starts with the whole range of events undone.
    for (int event = int(NEXTMATCH_REWARD_CHECK); event <= int(NEXTMATCH_REWARD_DAY12_CHECK); ++event) {
      TutorialProgress::MarkEventAsUncompleted(TutorialEvent(event));
    }
    for (const TutorialEvent event : visit.seen) markDone(event);
    const LoginGift gift(Zarvo::Gift::GiftFromToken(Json::parse(visit.gift)));
    // The row with -5 seconds must read as 0, and day 8 of the campaign, past its seven days, as
    // no text.
    EXPECT_EQ(gift.waitingTime(), visit.time) << visit.gift;
    EXPECT_EQ(gift.takeNews(), visit.isNews) << visit.gift << visit.seen.size();
    // The first call has marked the events, so only a ready gift may be news again.
    if (!gift.isReady()) EXPECT_FALSE(gift.takeNews()) << "again: " << visit.gift;
    // Holds even for the row without a countdown, where the gift isn't news: the event is marked
    // before that is decided.
    if (gift.stage() == LoginGift::Stage::FirstDay) EXPECT_TRUE(isDone(NEXTMATCH_REWARD_CHECK));
  }
}
