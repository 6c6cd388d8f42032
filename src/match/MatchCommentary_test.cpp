/*
 * Plays minutes into a live match and checks the line and the effects that come of them. The
 * fixture opens the match with chosen kits and writes down in order when an effect comes, goes and
 * is gone. Time moves when a test calls pass, so the limits are tried from both sides, just before
 * and just after.
 */
#include "match/MatchCommentary.h"

#include "match/ToldMatch_test.h"
#include "platform/items/RichText.h"
#include "platform/scene/Look.h"

using namespace told;
using testing::ElementsAre;

class MatchCommentaryTest : public ToldMatch {
 protected:
  void SetUp() override {
    ToldMatch::SetUp();
    MatchEffectsPresenter& effects = commentary.effectsPresenter;
    effects.OnEffectComes.add(owner, [this](const ShownEffect& effect) { seen << "comes " + name(effect); });
    effects.OnEffectGoes.add(owner, [this] { seen << "goes"; });
    effects.OnEffectGone.add(owner, [this] { seen << "gone"; });
  }

  // The icon, followed by the last name of the player on the right if there is one, such as
  // "icons/matchGoal Ace".
  static QString name(const ShownEffect& effect) {
    return QString(effect.icon) + (effect.right ? " " + effect.right->player->name.lastName : QString());
  }

  // The away club's default colours are white and nearly white, so its lines can't be read in its
  // own ink. Its manager's name contains markup to show that it is escaped.
  void openLive(const std::pair<const char*, const char*>& away = {"FFFFFF", "FFFFEE"}) {
    Json clubs = match();
    clubs["clubs"]["home"]["kit"] = {{"two_colors_1", "AA0000"}, {"two_colors_2", "FFFFFF"}};
    clubs["clubs"]["away"]["kit"] = {{"two_colors_1", away.first}, {"two_colors_2", away.second}};
    clubs["clubs"]["away"]["name_medium"] = "Rovers";
    clubs["clubs"]["away"]["manager_name"] = "<b>Bo";
    clubs["settings"]["effects"] = {{"goal", 3000}};
    controller.SetMatch({{"data", {{"match", clubs}, {"is_live", true}}}}, 7);
  }

  MatchCommentary commentary{controller};
  QStringList seen;
};

TEST_F(MatchCommentaryTest, AGoalWearsTheClubsColoursAndItsEffectGoesInTime) {
  openLive();
  Json goal = event(homeId, "[goal] [player=430000000111]! [score]", goalOf(striker, homeId));
  goal["content"][0]["texts"][0]["effect"] = "goal";
  tell(minute(1, {goal}));
  EXPECT_EQ(commentary.CurrentLine().text, "<sprite=18> Ace! 1\u00A0-\u2060\u00A00");
  EXPECT_EQ(commentary.CurrentLine().ground, QColor(0xAA0000));
  EXPECT_EQ(commentary.CurrentLine().blinksTo, QColor(Qt::white));
  EXPECT_TRUE(commentary.CurrentLine().isOfHome);
  EXPECT_FALSE(commentary.CurrentLine().isSad);
  // The goal is set to 3 seconds. Its effect still stands at 2.4, is leaving at 2.6 and is gone by
  // 2.85, so the fading fits within the time given.
  pass(2.4);
  EXPECT_THAT(seen, ElementsAre("comes icons/matchGoal Ace"));
  pass(0.2);
  EXPECT_EQ(seen.back(), "goes");
  pass(0.25);
  EXPECT_EQ(seen.back(), "gone");
}

// The kit asks for white on light blue; the ground is kept and the ink alone gives way.
TEST_F(MatchCommentaryTest, WhiteLettersOfAClubInLightBlueGiveWayToDarkOnes) {
  openLive({"6EC1E4", "FFFFFF"});
  tell(minute(1, {event(awayId, "[fanclub] sing")}));
  EXPECT_EQ(commentary.CurrentLine().ground, QColor(0x6EC1E4));
  EXPECT_EQ(commentary.CurrentLine().ink, Look::ink());
}

// Clearing is asked for after 1 second, but the line has 3 to be read: it still stands at 2.5 and
// is gone at 3.1.
TEST_F(MatchCommentaryTest, ALineStaysUntilItIsReadThoughTheNextMinuteBegins) {
  openLive();
  tell(minute(1, {event(homeId, "Long words")}));
  pass(1);
  controller.OnMatchTextClearAction.raise();
  pass(1.5);
  EXPECT_EQ(commentary.CurrentLine().text, "Long words");
  pass(0.6);
  EXPECT_EQ(commentary.CurrentLine().text, "");

  tell(minute(2, {event(homeId, "Two")}));
  controller.OnMatchTextClearAction.raise();
  pass(1);
  tell(minute(3, {event(homeId, "Three")}));
  // 3.5 seconds after "Two" its planned clearing would have struck, yet "Three" is 2.5 seconds old
  // and must remain.
  pass(2.5);
  EXPECT_EQ(commentary.CurrentLine().text, "Three") << "this one was new";

  tell(minute(4, {event(homeId, "Four")}));
  // From here on clips are shown, where an action without words mustn't take the line away early.
  controller.useMatchSequence = true;
  pass(1);
  controller.OnMatchAction.raise({});
  EXPECT_EQ(commentary.CurrentLine().text, "Four") << "a clip without a word has begun";
  pass(2.1);
  EXPECT_EQ(commentary.CurrentLine().text, "");
}

TEST_F(MatchCommentaryTest, EveryLineCanBeRead) {
  openLive();
  tell(minute(1, {event(awayId, "[fanclub] sing")}));
  EXPECT_EQ(commentary.CurrentLine().text, "The Rovers fans sing");
  // Both kit colours are nearly the same, so the dark ink replaces the club's.
  EXPECT_EQ(commentary.CurrentLine().ink, Look::ink()) << "white on white";
  Json booking = event(awayId, "[yellow] Booked");
  booking["content"][0]["texts"][0]["effect"] = "yellow";
  tell(minute(2, {booking}));
  // The mark in the text outranks the white of the away club.
  EXPECT_EQ(commentary.CurrentLine().ground, Look::reward());
  EXPECT_TRUE(commentary.CurrentLine().isSad);
  pass(2);
  tell({{"pause", "7"}, {"club_id", awayId}});
  // One of several texts is drawn at random, so the check looks for the escaped name instead of
  // the whole sentence.
  EXPECT_TRUE(commentary.CurrentLine().text.contains(RichText::plain("<b>Bo")))
      << commentary.CurrentLine().text.toStdString();
  EXPECT_EQ(seen.back(), "comes icons/tactics");
}

// Both clips show the same two players, and their order alone decides: with the striker first his
// card stays, with the substitute first it goes.
TEST_F(MatchCommentaryTest, ACardLeavesWhenAClipBeginsThatIsAboutSomebodyElse) {
  openLive();
  Json goal = event(homeId, "[goal] [player=430000000111]!", goalOf(striker, homeId));
  goal["content"][0]["texts"][0]["effect"] = "goal";
  tell(minute(1, {goal}));
  commentary.effectsPresenter.MakeWayFor({.att = {striker, substitute}});
  EXPECT_THAT(seen, ElementsAre("comes icons/matchGoal Ace")) << "he celebrates";
  commentary.effectsPresenter.MakeWayFor({.att = {substitute, striker}});
  EXPECT_EQ(seen.back(), "goes");
}

// The event is the home club's, but side "d" gives the line to the other club, whose keeper the
// clip names. A save is sad for the shooter, so the face must be both the keeper's and happy.
TEST_F(MatchCommentaryTest, ALineOfTheKeepersClubAboutHisSaveHasHisHappyFace) {
  openLive();
  Json shot = event(homeId, "What a save!");
  shot["content"][0]["video"] = Json::array({{{"v", "save1"}, {"a1", striker}, {"gk", rival}}});
  Json& line = shot["content"][0]["texts"][0];
  line["effect"] = "save";
  line["team"] = "d";
  tell(minute(1, {shot}));
  ASSERT_TRUE(commentary.CurrentLine().about);
  EXPECT_EQ(commentary.CurrentLine().about->id, rival);
  EXPECT_FALSE(commentary.CurrentLine().isSad);
}

// The same missed penalty is told twice. In the words of the striker's club he appears beside the
// line; told by side "d" it has no face, since he isn't one of theirs.
TEST_F(MatchCommentaryTest, WhatTheOthersSayHasNoFaceOfTheirRival) {
  openLive();
  Json kick = event(homeId, "Saved, and it is over!", goalOf(striker, homeId));
  Json& line = kick["content"][0]["texts"][0];
  line["effect"] = "pen_miss";
  tell(minute(1, {kick}));
  EXPECT_TRUE(commentary.CurrentLine().about);
  line["team"] = "d";
  tell(minute(2, {kick}));
  pass(5);
  EXPECT_FALSE(commentary.CurrentLine().about);
}
