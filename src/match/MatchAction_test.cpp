/*
 * Checks how events become lines of commentary, where the ball counts as being, how long a line
 * stays and which clips come before kick-off. The fixture holds a match of clubs 1 and 2 with
 * three home players. Its helper builds an event of club 1 with a single line, which the tests
 * alter before they hand it to actionsOf. Zones, pace and intro need no fixture and work on values
 * of their own.
 */
#include "match/MatchAction.h"

#include "testing/Play.h"

using Zarvo::Match;
using Zarvo::MatchReport;

class MatchActionTest : public testing::Test {
 protected:
  // The priorities 0, 2 and 3 further down are measured against this level of 2.
  MatchActionTest() {
    match.settings = Match::MatchSettings{.priorityLevel = 2};
    match.clubs.home.id = 1;
    match.clubs.away.id = 2;
    for (const qint64 id : {10, 11, 12}) match.clubs.home.players.emplace_back().id = id;
  }

  // Side "a" makes the line one of the event's own club, here 1; "d" makes it one of the other
  // club.
  static MatchReport::MinuteEvent tell(const char* effect, const char* side = "a") {
    MatchReport::MinuteEvent event;
    event.club = 1;
    event.priority = 1;
    event.minuteContent.emplace_back().texts = {{"A line", side, effect}};
    return event;
  }

  Match match;
};

// A substitution puts 11 first and 12 beside him, the reverse of their order in sub. An injury
// takes 11 from the same pair but shows no partner.
TEST_F(MatchActionTest, AnEffectShowsWhomTheEventIsAbout) {
  MatchReport::Parameters change;
  change.shot = MatchReport::Shot{.player = 10};
  change.sub = {12, 11};
  change.yellow_red = 10;
  struct Case {
    const char* name;
    MatchEffect effect;
    qint64 main, partner;
  };
  for (const Case& expected : {Case{"goal", MatchEffect::GOAL, 10, 0}, Case{"sub", MatchEffect::SUBSTITUTION, 11, 12},
                               Case{"injury", MatchEffect::INJURY, 11, 0}, Case{"yellow", MatchEffect::YELLOW, 10, 0},
                               Case{"red", MatchEffect::RED, 10, 0}, Case{"save", MatchEffect::SHOTON, 0, 0},
                               Case{"unheard of", MatchEffect::NONE, 0, 0}}) {
    SCOPED_TRACE(expected.name);
    MatchReport::MinuteEvent event = tell(expected.name);
    // The values stand in the second set, behind an empty one, so a search that stops at the first
    // set finds nobody.
    event.parameters = {{}, change};
    const MatchAction action = actionsOf(event, 20, match).at(0);
    EXPECT_EQ(action.effect, expected.effect);
    // 0 stands for no player, which works because the fixture gives nobody that id.
    EXPECT_EQ(action.p1 ? action.p1->id : 0, expected.main);
    EXPECT_EQ(action.p2 ? action.p2->id : 0, expected.partner);
  }
  // The same word has two meanings by minute: at 50 it brings no effect, from 51 on the referee's
  // whistle.
  EXPECT_EQ(actionsOf(tell("whistle"), 50, match)[0].effect, MatchEffect::NONE) << "half-time";
  EXPECT_EQ(actionsOf(tell("whistle"), 51, match)[0].effect, MatchEffect::REFBLOW);
}

// Depths mirror around 6: a2 is 2 for the away club and 6 - 2 = 4 for the home club. The unknown
// place a99 has depth 0 and stays 0 for both.
TEST(BallZoneTest, IsTheSamePlaceForBothClubs) {
  struct Case {
    const char* told;
    int home, away;  // how far each has come
  };
  for (const Case& it : {Case{"h1", 1, 5}, Case{"a2", 4, 2}, Case{"a99", 0, 0}}) {
    const auto ball = BallZone::toldBy(it.told);
    ASSERT_TRUE(ball) << it.told;
    EXPECT_EQ(ball->depthFor(true), it.home) << it.told;
    EXPECT_EQ(ball->depthFor(false), it.away) << it.told;
  }
  // A side without a number, a depth beyond 5, an unknown side and a number without a side give no
  // zone at all, unlike a99.
  for (const char* other : {"", "h", "h6", "b2", "3"}) EXPECT_FALSE(BallZone::toldBy(other)) << other;
}

TEST_F(MatchActionTest, ALineBelongsToTheClubItIsAbout) {
  EXPECT_EQ(actionsOf(tell("", "a"), 1, match)[0].team, 1);
  EXPECT_EQ(actionsOf(tell("", "d"), 1, match)[0].team, 2);
  MatchReport::MinuteEvent referee = tell("", "d");
  // The side "d" alone would give club 2; the referee's mark overrides it and leaves the line
  // without a club.
  referee.minuteContent[0].refText = true;
  EXPECT_EQ(actionsOf(referee, 1, match)[0].team, 0);
}

// With the level at 2, priority 0 tells the line twice, 2 once and 3 not at all.
TEST_F(MatchActionTest, ThePriorityDecidesHowOftenALineIsTold) {
  for (const auto& [priority, times] : {std::pair(0, 2u), {2, 1u}, {3, 0u}}) {
    MatchReport::MinuteEvent event = tell("");
    event.priority = priority;
    EXPECT_EQ(actionsOf(event, 1, match).size(), times) << priority;
  }
}

// Texts and clips are paired by position: the first text gets the one clip, and the second is
// still told, with an empty clip.
TEST_F(MatchActionTest, MoreTextsThanClips) {
  MatchReport::MinuteEvent event = tell("");
  MatchReport::MinuteContent& content = event.minuteContent[0];
  content.texts.push_back({"Another", "a", ""});
  content.clips.emplace_back().empty = false;
  const MatchActions actions = actionsOf(event, 1, match);
  ASSERT_EQ(actions.size(), 2u);
  EXPECT_FALSE(actions[0].vid.empty);
  EXPECT_TRUE(actions[1].vid.empty);
}

// Settings are in milliseconds, results in seconds. The goal's 2500 count as 2 whole seconds live;
// a replay multiplies them by 2 at speed 1, giving 4, and by 0.5 at speed 3, giving 1. With clips
// the goal takes 5 and the whistle 6, each 3 more than its whole seconds. A live line without an
// effect keeps the full 2.5, while an empty one in the tutorial takes 0.4.
TEST(MatchPaceTest, HowLongALineStays) {
  Match::MatchSettings settings;
  settings.timeout = 2500;
  settings.timeout_empty = 400;
  settings.effects.goal = 2500;
  settings.effects.whistle = 3900;
  settings.reliveTimes = {2, 1, 0.5, 3000};
  using Type = MatchRunningType;
  using Effect = MatchEffect;
  struct Case {
    Type type;
    int speed;
    bool clips;
    Effect effect;
    bool hasText;
    double seconds;
  };
  for (const Case& it :
       {Case{Type::RELIVE, 1, false, Effect::GOAL, true, 4}, Case{Type::RELIVE, 3, false, Effect::GOAL, true, 1},
        Case{Type::RELIVE, 4, true, Effect::GOAL, true, 5}, Case{Type::RELIVE, 4, true, Effect::REFBLOW, true, 6},
        Case{Type::LIVEMATCH, 1, false, Effect::GOAL, true, 2},
        Case{Type::LIVEMATCH, 1, false, Effect::NONE, true, 2.5},
        Case{Type::LIVEMATCH, 1, false, Effect::NONE, false, 2.5},
        Case{Type::TUTORIALMATCH, 1, false, Effect::NONE, false, 0.4},
        Case{Type::RELIVE, 2, false, Effect::SHOTON, true, 3}}) {
    const MatchPace pace{it.type, it.speed, it.clips, settings};
    EXPECT_DOUBLE_EQ(pace.secondsOf(it.effect, it.hasText), it.seconds)
        << int(it.type) << " at speed " << it.speed << ", effect " << int(it.effect);
  }
}

// The fielders' clip leaves out the keeper, so home shows 2 to 6 and then 1 on his own.
TEST(IntroTest, FieldersFirstAndEachClubsOwnKeeper) {
  Zarvo::MatchClub home, away;
  for (qint64 id = 1; id <= 6; ++id) home.players.emplace_back().id = id;
  home.players[0].isGoalkeeper = true;
  for (qint64 id = 11; id <= 16; ++id) away.players.emplace_back().id = id;
  // Two away players are marked as keepers; the one whose position on the field is GK, number 14,
  // has to win over 12, who comes earlier in the list.
  away.players[1].isGoalkeeper = away.players[3].isGoalkeeper = true;
  away.players[3].fieldPositionEnum = Zarvo::MatchPlayer::GK;
  const std::vector<MatchActions> intro = introActions(home, away);
  ASSERT_EQ(intro.at(0).size(), 4u);
  EXPECT_EQ(intro[0][3].vid.id, "intro5");
  EXPECT_THAT(intro[0][0].vid.att, testing::ElementsAre(2, 3, 4, 5, 6));
  EXPECT_EQ(intro[0][1].vid.goalkeeper, 1);
  EXPECT_EQ(intro[0][3].vid.goalkeeper, 14);
}
