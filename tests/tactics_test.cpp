/*
 * Drives the tactics page with simulated touches, keys and passing time against a practice server,
 * and compares the page, its line-up record and the server's answers. The fixtures build on each
 * other: the first logs in and opens the page, the next adds the presets window, and others put
 * the user into a lesson or hand him a new player. Tests reach the page through helpers that look
 * it up anew, so it must be open before the pitch or a reserve is touched. Changes are sent with a
 * delay, so the server is compared only once the saver reports that it is done.
 */
#include <random>

#include "Online.h"
#include "account/OwnClub.h"
#include "account/StoredOf.h"
#include "app/AppManager.h"
#include "app/LoginManager.h"
#include "carry.h"
#include "core/config/PageState.h"
#include "platform/Translations.h"
#include "platform/device/Preferences.h"
#include "players/wonPlayer.h"
#include "practice_server/world/Squads.h"
#include "practice_server/world/World.h"
#include "tactics/lineup/LineUpSaver.h"
#include "tactics/page/Tactics_Page.h"
#include "tactics/presets/SavedPresets.h"
#include "tactics/presets/TacticsPresetSelect_ModalContent.h"
#include "tactics/record/StrengthRecord.h"
#include "tactics/record/TacticsLineupConfetti_ModalContent.h"
#include "tactics/style/TacticsPlayerSelectButton.h"
#include "tactics/style/TacticsPlayerSelect_ModalContent.h"
#include "testing/Touchscreen.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"

/// The line-up of a club in the practice server's world.
class TacticsTest : public Online {
 protected:
  using Player = LineUp::Player;

  void SetUp() override {
    AppManager::Instance().GoToLoginPage();
    ASSERT_TRUE(passUntil([] { return LoginManager::Instance().isClubLoaded; }));
    StrengthRecord::keep(100'000);  // nothing is celebrated
    ASSERT_TRUE(open());
  }

  // The QPointer turns null when the old page is destroyed, so the wait cannot end on the slide
  // that is being left. Only then is a new slide looked for, and after that a squad, because
  // lineUp() dereferences the slide. An empty squad means that the reply has not arrived yet.
  bool open() {
    const QPointer<OrvanePage> before = PageManager::Instance().CurrentPage;
    PageManager::Instance().ShowPage(PageState::Page_Tactics);
    const bool isOpen = passUntil([&] { return !before && slide() && !lineUp().squad().empty(); });
    pass(1);
    return isOpen;
  }

  // Looked up at each call, since open() replaces the page. What field() and lineUp() return
  // belongs to the slide found at that moment, so tests copy ids() before they move anybody or
  // leave the page.
  Found<Tactics_Slide> slide() const { return shown<Tactics_Slide>(); }
  TacticsField& field() const { return *slide()->tacticsField; }
  const LineUp& lineUp() const { return field().GetLineUp(); }

  /// What the server would play the next match with.
  LineUp atTheServer() { return LineUp(recordFrom<TacticsReply>(answerTo("tactics/get-tactics")).players); }

  /// Until the server has heard everything.
  void waitUntilSaved() {
    // The callback writes to a local variable, so it is registered with an owner of the same scope
    // instead of one that lives on after the return.
    const Owner listener;
    bool isSaved = false;
    LineUpSaver::Instance().WhenSaved({listener, [&] { isSaved = true; }});
    // A failed ASSERT leaves only this helper. The failure is recorded, but the calling test goes
    // on.
    ASSERT_TRUE(passUntil([&] { return isSaved; }));
  }

  int strengthOfTheClub() { return Zarvo::Club::ClubFromToken(answerTo("club/get-club")).strenght->total(); }

  /// Pitch, records and server hold one line-up.
  void expectOneLineUp() {
    // Needs a closed side panel: while a player is picked, free places are shown as active too,
    // and the comparison with the record would fail.
    for (const LineUp::Position place : LineUp::places()) {
      const Player* player = lineUp().at(place);
      const FieldPositionBox& shown = *field().At(place);
      ASSERT_EQ(shown.isActive(), player != nullptr) << place;
      if (player) EXPECT_EQ(shown.playerbox->text_Name->shownText(), player->name.lastName);
    }
    // The server may still hold the earlier team while a change waits to be sent, so it is asked
    // only after this.
    waitUntilSaved();
    const LineUp told = atTheServer();
    EXPECT_EQ(told.formation(), lineUp().formation());
    EXPECT_EQ(told.ids(), lineUp().ids());
    EXPECT_EQ(told.strength(), lineUp().strength());
    EXPECT_EQ(strengthOfTheClub(), lineUp().strength()) << "as its page and the rankings tell it";
    EXPECT_EQ(slide()->strength->strength->text(), QString::number(lineUp().strength()));
  }

  QPointF placeOf(LineUp::Position position) const { return field().At(position)->worldPosition(); }
  // Zero stands for an empty place, which lets tests compare ids without a null check.
  qint64 at(LineUp::Position position) const {
    const Player* player = lineUp().at(position);
    return player ? player->id : 0;
  }
  // The first row stands for somebody else once its player has joined the team, so tests read
  // PlayerId() before they tap or carry him.
  TacticsPlayerRow& firstReserve() const {
    return *qobject_cast<TacticsPlayerRow*>(slide()->tacticsList->tacticsScroller->CellViewAt(0));
  }

  // Hides the free function of the same name, which is why the call inside needs the leading
  // colons; without them it would look for this member.
  void carry(QPointF from, QPointF to, const std::function<void()>& onTheWay = {}) {
    ::carry(*this, *slide()->flyingMan, from, to, onTheWay);
  }
};

TEST_F(TacticsTest, APlayerIsTappedAndThenHisPlace) {
  // Both ids are taken before the first tap, because after the exchange each place answers with
  // the other man.
  const qint64 left = at(Player::ML), right = at(Player::MR);
  tap(placeOf(Player::ML));
  pass(0.5);
  EXPECT_TRUE(slide()->sidebar->isActive());
  EXPECT_TRUE(field().At(Player::OML)->isActive()) << "free places are shown";
  tap(placeOf(Player::MR));
  pass(1);
  EXPECT_EQ(at(Player::ML), right);
  EXPECT_EQ(at(Player::MR), left);
  expectOneLineUp();

  const qint64 newcomer = firstReserve().PlayerId();
  tap(firstReserve());
  pass(0.5);
  EXPECT_FALSE(field().At(Player::OML)->isActive()) << "there is no room for a twelfth";
  tap(placeOf(Player::ML));
  pass(1);
  EXPECT_EQ(at(Player::ML), newcomer);
  expectOneLineUp();
}

// The loop runs twice. In the first round the panel must be open, and Back closes it; in the
// second it must be closed, and Back leaves the page. The QPointer to the slide then reads as
// null, which proves that the page is gone.
TEST_F(TacticsTest, BackClosesThePanelOfAPlayerBeforeItLeavesThePage) {
  TutorialProgress::MarkALLEventsAsCompleted();
  const QPointer<Tactics_Slide> before(slide());
  tap(placeOf(Player::ML));
  pass(0.5);
  for (const bool isOpen : {true, false}) {
    ASSERT_EQ(before && before->sidebar->isActive(), isOpen);
    pressKey(Qt::Key_Back);
    pass(1);
  }
  EXPECT_FALSE(before);
}

TEST_F(TacticsTest, APlayerIsCarriedToHisPlaceOrOffThePitch) {
  // Ids are noted first, as every carry below changes who stands where: the forward goes to the
  // bench, a reserve takes the goal, and then the goal is emptied by dropping its man on the list.
  const qint64 forward = at(Player::FCL), newcomer = firstReserve().PlayerId();
  carry(placeOf(Player::FCL), placeOf(Player::SUB3));
  EXPECT_EQ(at(Player::SUB3), forward);
  carry(firstReserve().worldPosition(), placeOf(Player::GK));
  EXPECT_EQ(at(Player::GK), newcomer);
  carry(placeOf(Player::GK), slide()->tacticsList->worldPosition());
  EXPECT_EQ(at(Player::GK), 0);
  expectOneLineUp();

  // Somebody who is already on the pitch may take a free place, since the number of players stays
  // the same. His old place is left empty instead of being filled by another.
  carry(placeOf(Player::ML), placeOf(Player::OML));
  EXPECT_NE(at(Player::OML), 0) << "a free place";
  EXPECT_EQ(at(Player::ML), 0);
  expectOneLineUp();

  const auto before = lineUp().ids();
  carry(placeOf(Player::SUB3), {0, 330});  // nowhere
  EXPECT_EQ(lineUp().ids(), before);
  EXPECT_FALSE(slide()->sidebar->isActive());
}

TEST_F(TacticsTest, WhateverHappensOnTheWayNobodyIsLost) {
  // Kept so that each round can undo the resize, whichever surprise came before.
  const QSize window = stage().window().size();
  // The keys are pointers, so the map runs by address and not in the order written here. Each
  // surprise therefore has to work on its own, and the loop puts message, window and page back
  // after every one.
  const std::map<const char*, std::function<void()>> surprises{
      {"a message", [] { ModalConfig::PopErrorMessage("Hello", false); }},
      {"another window", [] { stage().window().resize(1440, 1080); }},
      {"the finger leaves the window",
       [this] {
         moveTo({3000, 200});
       }},
      {"another page", [] { PageManager::Instance().ShowPage(PageState::Page_Squad); }}};
  for (const auto& [what, happens] : surprises) {
    SCOPED_TRACE(what);
    // Read anew in each round, because the carry at the end of the round before has really changed
    // the team.
    const auto team = lineUp().ids();
    carry(placeOf(Player::ML), {0, 330}, happens);
    Modal::Instance().Reset();
    stage().window().resize(window);
    // Only a change of page takes the slide away. After the other surprises the same page must go
    // on working, so it is not opened again.
    if (!slide()) ASSERT_TRUE(open());
    pass(1);
    EXPECT_EQ(lineUp().ids(), team);
    EXPECT_FALSE(slide()->flyingMan->picture->isActive());
    EXPECT_FALSE(slide()->sidebar->isActive());
    EXPECT_FALSE(PageManager::IsSlidingBlocked());
    const qint64 left = at(Player::ML);
    carry(placeOf(Player::ML), placeOf(Player::MR));
    EXPECT_EQ(at(Player::MR), left) << "and he can be carried again";
  }
}

// The places are asked for their position on the screen, so the same gestures follow the mirrored
// pitch. The page is opened again after the change of language, and the ids are read only then.
TEST_F(TacticsTest, InArabicThePitchIsMirroredAndTheHandsWithIt) {
  translations().setLanguage("ar-QA");
  ASSERT_TRUE(open());
  const qint64 left = at(Player::ML), newcomer = firstReserve().PlayerId();
  carry(placeOf(Player::ML), placeOf(Player::OML));
  EXPECT_EQ(at(Player::OML), left);
  carry(firstReserve().worldPosition(), placeOf(Player::OML));
  EXPECT_EQ(at(Player::OML), newcomer);
  expectOneLineUp();
}

TEST_F(TacticsTest, ByHisGripAPlayerComesAtOnceAndATabPutsHimDown) {
  const qint64 newcomer = firstReserve().PlayerId();
  const QPointF grip = firstReserve().grip->worldPosition();
  press(grip);
  // Three quick steps sideways with one frame each and no waiting: by the grip he has to be in the
  // hand at once, without a long press.
  for (int way : {60, 120, 180}) {
    moveTo(grip - QPointF(way, 0));
    frame();
  }
  EXPECT_TRUE(slide()->flyingMan->picture->isActive());
  moveTo(placeOf(Player::DL));
  lift();
  pass(1);
  EXPECT_EQ(at(Player::DL), newcomer);

  tap(placeOf(Player::ML));
  pass(0.5);
  // The reference is taken while the slide is shown. The tab changes the slide but not the page,
  // so it can still be asked afterwards whether its panel has closed.
  const Tactics_Slide& held = *slide();
  EXPECT_TRUE(held.sidebar->isActive());
  PageManager::Instance().CurrentPage->tabs->OnChosen(1);
  pass(1);
  EXPECT_FALSE(held.sidebar->isActive());
  EXPECT_FALSE(held.IsCurrentSlide()) << "the style is shown";
}

TEST_F(TacticsTest, AThumbMayRestWhileTheOtherHandCarries) {
  Touchscreen glass;
  const QPointF edge(-630, -340);
  const qint64 left = at(Player::ML), newcomer = firstReserve().PlayerId();
  // Touch point 1 stays down from here to the last line, so every carry and tap in between happens
  // beside a resting finger.
  glass.press(1, edge), frame();
  carry(placeOf(Player::ML), placeOf(Player::MR));
  EXPECT_EQ(at(Player::MR), left);
  carry(firstReserve().grip->worldPosition(), placeOf(Player::DL));
  EXPECT_EQ(at(Player::DL), newcomer);
  tap(placeOf(Player::ML));
  pass(0.5);
  EXPECT_TRUE(slide()->sidebar->isActive()) << "taps count, too";
  glass.lift(1, edge), frame();
}

TEST_F(TacticsTest, BesideAnOpenPanelTheTeamStaysTrue) {
  const qint64 picked = at(Player::ML), other = at(Player::FCL);
  // Retires the player in the server's world, lets enough time pass for the page to ask, and waits
  // until the line-up no longer finds him. The leading colons in the search name the server's
  // Player, because inside this fixture the plain name means the one of the line-up.
  const auto isLeftBy = [this](qint64 player) {
    server.change([player](World& world) {
      Club& club = world.clubOf(*world.user(DataManager::ApiToken()));
      retire(world, club, *std::ranges::find(club.squad, player, &::Player::id));
    });
    live(70);  // the page asks what has changed
    return passUntil([&] { return !lineUp().find(player); });
  };
  tap(placeOf(Player::ML));
  // The other man leaves first, while the panel belongs to the picked one, so the panel must
  // survive a change of the team. Only when the picked man himself goes does it close and give way
  // to the list.
  EXPECT_TRUE(isLeftBy(other));
  EXPECT_TRUE(slide()->sidebar->isActive()) << "he is still there";
  EXPECT_TRUE(field().At(Player::OML)->isActive()) << "and may go elsewhere";
  EXPECT_TRUE(isLeftBy(picked));
  EXPECT_FALSE(slide()->sidebar->isActive());
  EXPECT_TRUE(slide()->tacticsList->isActive());
}

TEST_F(TacticsTest, WhateverIsMovedThereIsOneLineUp) {
  // A fixed seed repeats the same moves at each run with the same standard library, so a failure
  // can be reproduced.
  std::mt19937 dice(7);
  // Gives an index from 0 to size - 1. The size must be at least 1, because 0 - 1 wraps round to
  // the largest value.
  const auto pick = [&](std::size_t size) { return std::uniform_int_distribution<std::size_t>(0, size - 1)(dice); };
  const auto anybody = [&] { return lineUp().squad()[pick(lineUp().squad().size())].id; };
  const auto anywhere = [&] { return LineUp::places()[pick(LineUp::places().size())]; };
  for (int round = 0; round < 5 && !HasFailure(); ++round) {
    for (int move = 0; move < 15; ++move) {
      // One move in four on average takes somebody off; the others put anybody from the squad
      // anywhere, even where he already stands. The pause after about every third move lets some
      // changes come in bursts and others apart.
      if (pick(4) == 0)
        field().RemovePlayerFromField(anybody());
      else
        field().SetPlayerFieldBox(anywhere(), anybody());
      if (pick(3) == 0) pass(0.1);
    }
    // Rounds 0, 2 and 4 wait until everything is saved before the page is left. Rounds 1 and 3
    // leave it straight after the last move, so changes that are still waiting must survive the
    // reopening as well.
    if (round % 2 == 0) expectOneLineUp();
    const auto left = lineUp().ids();
    ASSERT_TRUE(open());  // the page is left at once, and opened again
    EXPECT_EQ(lineUp().ids(), left);
  }
  expectOneLineUp();
}

class PresetsTest : public TacticsTest {
 protected:
  // Opens the window if none is visible, so the helpers below can be called in any order. Any
  // visible window is taken for this one, so a message has to be closed before.
  TacticsPresetSelect_ModalContent& presets() {
    if (!Modal::Instance().IsVisible()) {
      tap(*slide()->button_Refresh);
      pass(0.5);
    }
    return *dynamic_cast<TacticsPresetSelect_ModalContent*>(Modal::Instance().CurrentContent());
  }
  // The number of a tile is also the index into Formations::fixed(): tile 1 sets the formation
  // fixed()[1].
  void chooseFormation(int tile) { tap(*qobject_cast<SceneItem*>(presets().formations->childItems()[tile])); }
  // Choice 0 has a new team picked. Choice 1 is the first place for a kept line-up, which
  // SavedPresets counts as 0.
  void chooseLineUp(int choice) { tap(*qobject_cast<SceneItem*>(presets().lineUps->childItems()[choice])); }
  void apply() {
    tap(*presets().applyButton);
    pass(0.2);
  }
};

TEST_F(PresetsTest, ANewTeamIsKeptThoughThePageIsLeftAtOnce) {
  chooseFormation(1);
  chooseLineUp(0);
  apply();
  EXPECT_EQ(lineUp().formation(), Formations::fixed()[1]);
  const auto best = lineUp().ids();
  EXPECT_EQ(best.size(), 16u);
  ASSERT_TRUE(open());
  EXPECT_EQ(lineUp().ids(), best);
  expectOneLineUp();
  // Leaving at once must neither lose the team nor send it twice: the sixteen ids travel in a
  // single request.
  EXPECT_EQ(server.requests("tactics/set-full-lineup").size(), 1u);
}

TEST_F(PresetsTest, ATeamThatTheLineHasLostIsSentAgain) {
  chooseFormation(1);
  chooseLineUp(0);
  // Five requests are cut off, so a count above five below means that a sixth was sent, which the
  // server answers normally.
  server.fail("tactics/set-full-lineup", {.isCut = true}, 5);
  apply();
  // The saver waits for a quiet moment before it sends, so no failure can be told earlier than
  // this.
  pass(LineUpSaver::quietTime + 0.5);
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>() != nullptr; })) << "he knows that it is not saved yet";
  Modal::Instance().Hide();
  ASSERT_TRUE(passUntil([this] { return server.requests("tactics/set-full-lineup").size() > 5; }));
  pass(0.5);
  expectOneLineUp();
  takeLog();
}

TEST_F(PresetsTest, ATeamThatTheServerRefusesIsNotShownAsSaved) {
  const auto before = lineUp().ids();
  chooseFormation(1);
  chooseLineUp(0);
  // Here the server answers, but with an error. Unlike a lost line this is final: the code in the
  // reply selects the text of the message, and the page returns to the team it had before.
  server.fail("tactics/set-full-lineup", {.body = R"({"error": "player_not_found"})"});
  apply();
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>() != nullptr; }));
  EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(), text("Game/Refused/player_not_found"));
  Modal::Instance().Hide();
  live(15);
  EXPECT_EQ(lineUp().ids(), before);
}

TEST_F(PresetsTest, ATeamThatTheLineHasLostIsThereWhenHeComesBack) {
  constexpr int twoTries = 8;
  chooseFormation(1);
  chooseLineUp(0);
  server.fail("tactics/set-full-lineup", {.isCut = true}, twoTries);
  apply();
  const auto best = lineUp().ids();
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>() != nullptr; }));
  Modal::Instance().Hide();
  ASSERT_TRUE(open());
  // The reopened page may first show what the server still holds, so the chosen team is waited for
  // and not expected at once.
  ASSERT_TRUE(passUntil([&] { return lineUp().ids() == best; }));
  expectOneLineUp();
  takeLog();
}

// The first round finds the server as it was, and the waiting team is sent after the outage. In
// the second the server's team has changed meanwhile, so the waiting one is dropped. In both, page
// and server must agree at the end.
TEST_F(PresetsTest, AfterALongOutageATeamIsSentUnlessAnotherDeviceHasChangedIt) {
  constexpr double longOutage = 600;  // seconds
  for (const bool isChanged : {false, true}) {
    SCOPED_TRACE(isChanged);
    server.plug(false);
    // The second round takes another formation, because the first one has already been saved and
    // choosing it again might change nothing.
    chooseFormation(isChanged ? 2 : 1);
    chooseLineUp(0);
    apply();
    ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>() != nullptr; }));
    Modal::Instance().Reset();
    const auto wanted = lineUp().ids();
    live(longOutage, 0.5);
    if (isChanged) {
      // This changes the server's world directly, so it works while the line is unplugged, just as
      // another device would with a line of its own.
      server.change([](World& world) {
        auto& squad = world.clubOf(*world.user(DataManager::ApiToken())).squad;
        std::swap(squad[0].position, squad[1].position);
      });
    }
    server.plug(true);
    live(90, 0.5);
    EXPECT_EQ(lineUp().ids() == wanted, !isChanged);
    expectOneLineUp();
    Modal::Instance().Reset();
  }
  takeLog();
}

TEST_F(PresetsTest, WhoseTeamCannotBeSavedIsTold) {
  chooseFormation(1);
  chooseLineUp(0);
  // Far more failures than the test has time for, so no attempt gets through and the message has
  // to come again on the reopened page.
  server.fail("tactics/set-full-lineup", {.isCut = true}, 1000);
  apply();
  const auto isTold = [] { return opened<StaffSpeech>() != nullptr; };
  ASSERT_TRUE(passUntil(isTold));
  Modal::Instance().Hide();
  pass(1);
  ASSERT_TRUE(open());
  EXPECT_TRUE(passUntil(isTold)) << "the page shows the earlier one";
  Modal::Instance().Reset();
  takeLog();
}

TEST_F(PresetsTest, ATeamThatTheLineHasLostStaysOnThePageMeanwhile) {
  chooseFormation(1);
  chooseLineUp(0);
  server.fail("tactics/set-full-lineup", {.isCut = true}, 1000);
  apply();
  const auto best = lineUp().ids();
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>() != nullptr; }));
  Modal::Instance().Hide();
  const auto looks = [this] { return server.requests("tactics/get-tactics").size(); };
  // Counted before time passes: only a higher number afterwards proves that the page has asked and
  // been told the old team, which must not replace the chosen one.
  const auto before = looks();
  live(70);  // the page asks what has changed
  ASSERT_TRUE(passUntil([&] { return looks() > before; }));
  pass(0.5);
  EXPECT_EQ(lineUp().ids(), best);
  // Takes the place of the thousand cuts ordered above, so that the team can reach the server soon
  // after.
  server.fail("tactics/set-full-lineup", {.isCut = true});  // for the last time
  live(5);
  expectOneLineUp();
  takeLog();
}

TEST_F(PresetsTest, TheNextMatchIsPlayedWithThisStrength) {
  chooseFormation(2);
  chooseLineUp(0);
  apply();
  pass(LineUpSaver::quietTime + 1);
  expectOneLineUp();
  const auto match = answerTo("match/get-next-match")["match"]["l"]["match_id"].get<qint64>();
  const Json info = answerTo("match/get-match-info", {{"match_id", QString::number(match)}});
  // The club may play at home or away, and its line-up stands under the matching key. Taking the
  // wrong side would compare the opponent's team.
  const bool isHome = info["home_team"]["id"] == ownClub().id;
  const LineUp playing(Player::MatchPlayersFromToken(info["prematch"][isHome ? "home" : "away"]["lineup"]));
  EXPECT_EQ(playing.ids(), lineUp().ids());
  EXPECT_EQ(QString::number(playing.strength()), slide()->strength->strength->text());
}

TEST_F(PresetsTest, AKeptLineUpComesBack) {
  const auto kept = lineUp().ids();
  // Choosing a free place keeps the present line-up there at once, without applying anything. The
  // same two taps further down find the place filled and bring that line-up back.
  chooseLineUp(1);
  chooseFormation(4);  // an empty place
  Modal::Instance().Hide();
  pass(0.5);
  // Each step takes whoever is first in the list at that moment. With the substitute removed
  // below, keeper, bench and attack all differ from the kept team.
  for (const LineUp::Position place : {Player::GK, Player::SUB4, Player::FCL}) {
    field().SetPlayerFieldBox(place, firstReserve().PlayerId());
    pass(0.1);
  }
  field().RemovePlayerFromField(at(Player::SUB1));

  // The window was hidden, so this opens it afresh with nothing chosen, and applying must give an
  // error instead of a team.
  apply();
  EXPECT_NE(presets().text_error->text(), "") << "one is missing";
  chooseLineUp(1);
  chooseFormation(4);
  apply();
  pass(1);
  EXPECT_EQ(lineUp().ids(), kept);
  pass(LineUpSaver::quietTime);
  expectOneLineUp();
}

/// The device keeps it when the manager changes his club.
TEST_F(PresetsTest, ALineUpOfAnotherClubLeavesItsPlaceFree) {
  // Sixteen times the id 1 stands for players who are not in this squad. Such an entry counts as
  // free, so choosing it stores the present line-up over it.
  SavedPresets::keepLineUp(0, std::vector<qint64>(16, 1));
  chooseLineUp(1);
  EXPECT_EQ(SavedPresets::lineUp(0), lineUp().ids());
}

TEST_F(TacticsTest, ThePitchCannotBeSetBeforeTheSquadIsThere) {
  server.fail("tactics/get-tactics", {.body = R"({"error": "server_error"})"});
  // Not through open(), which waits for a squad that cannot come while the request fails.
  PageManager::Instance().ShowPage(PageState::Page_Tactics);
  const auto page = [] { return qobject_cast<Tactics_Page*>(PageManager::Instance().CurrentPage.data()); };
  // Waits for the failed stage, so that the tap below meets a page without a squad. The button
  // must then stay without effect until the way on has loaded one.
  ASSERT_TRUE(passUntil([&] { return page() && page()->waiting->stage() == Waiting::Stage::Failed; }));
  tap(*slide()->button_Refresh);
  pass(0.5);
  EXPECT_FALSE(Modal::Instance().IsVisible());
  tap(*page()->waiting->wayOn);
  ASSERT_TRUE(passUntil([&] { return !lineUp().squad().empty(); }));
  pass(0.5);
  tap(*slide()->button_Refresh);
  EXPECT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
}

TEST_F(TacticsTest, OrdersReachTheServer) {
  PageManager::Instance().GoToSlide(1, false);
  pass(0.5);
  auto& slide = *shown<TacticsAdvanced_Slide>();
  tap(*slide.tacticsStyle->button_Left);  // from the first style to the last
  // The third button has index 2 on the page, but the server counts the sides from 1 and so is
  // told 3.
  tap(*qobject_cast<SceneItem*>(slide.focusSide->row->childItems()[2]));
  tap(*slide.captain);
  ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
  pass(0.5);
  const auto& players = *dynamic_cast<TacticsPlayerSelect_ModalContent&>(*Modal::Instance().CurrentContent()).players;
  // The row and the tapped cell must have the same index, or another man would be expected than
  // the one chosen. The player is copied, so the checks do not depend on the list after the tap.
  const auto chosen = std::static_pointer_cast<Candidate>(players.GetRows()[players.LastVisibleIndex() - 1])->player;
  tap(*players.CellViewAt(players.LastVisibleIndex() - 1));
  pass(0.5);
  EXPECT_EQ(slide.captain->playerName->shownText(), chosen.name.shortName);
  waitUntilSaved();

  const Tactics told = recordFrom<TacticsReply>(answerTo("tactics/get-tactics")).tactics;
  // Nobody has touched the mentality here, so it must arrive with its earlier value and not be
  // reset to zero by the other orders.
  EXPECT_NE(told.mentality, 0);
  EXPECT_EQ(told.playingStyle, 6);
  EXPECT_EQ(told.focusSide, 3);
  EXPECT_EQ(told.captain, chosen.id);
}

TEST_F(TacticsTest, ALateReplyDoesNotUndoHisChoice) {
  const auto asked = [this] { return server.requests("tactics/get-tactics").size(); };
  const std::size_t before = asked();
  // The request is answered late with what was true when it was asked. The choice is made and
  // saved in between, so the reply that arrives last is the older one and must not win.
  server.rework([](const Request& request, Answer answer) {
    if (request.path.endsWith("get-tactics")) answer.delay = 1500;  // it tells how things were when it was asked for
    return answer;
  });
  PageManager::Instance().GoToSlide(1, false);
  // The request has to be on its way before the tap, otherwise its answer would already contain
  // the new choice.
  ASSERT_TRUE(passUntil([&] { return asked() > before; }));
  auto& style = *shown<TacticsAdvanced_Slide>();
  tap(*qobject_cast<SceneItem*>(style.focusSide->row->childItems()[2]));
  waitUntilSaved();
  ASSERT_TRUE(passUntil([] { return !isAsking(); }));
  EXPECT_EQ(style.focusSide->current(), 2);
  server.rework({});
}

TEST_F(TacticsTest, ACaptainWhoLeavesTheTeamIsFollowedByAnother) {
  const auto captain = [this] { return recordFrom<TacticsReply>(answerTo("tactics/get-tactics")).tactics.captain; };
  const qint64 first = captain();
  // A copy made while everybody is still in place; it gives the name of the new captain after the
  // page has moved on to the other slide.
  const LineUp squad = lineUp();
  field().RemovePlayerFromField(first);
  PageManager::Instance().GoToSlide(1, false);
  live(3);
  const qint64 now = captain();
  ASSERT_NE(now, first);
  const Label& named = *shown<TacticsAdvanced_Slide>()->captain->playerName;
  EXPECT_EQ(named.shownText(), squad.find(now)->name.shortName);
}

TEST_F(TacticsTest, OnlyAClearRecordIsCelebratedAndOnlyOnce) {
  const int whole = lineUp().strength();
  const qint64 keeper = at(Player::GK);
  // Without the keeper the team is weaker, and his return brings back the full strength. The
  // record is set 5 below that while he is away: for a strength of 300 it is 295, which counts as
  // clearly beaten.
  const auto leaveAndReturn = [&] {
    field().RemovePlayerFromField(keeper);
    pass(0.5);
    StrengthRecord::keep(whole - 5);
    field().SetPlayerFieldBox(Player::GK, keeper);
    pass(0.5);
  };
  leaveAndReturn();
  ASSERT_TRUE(Modal::Instance().IsVisible());
  pass(2);
  tap(*dynamic_cast<TacticsLineupConfetti_ModalContent&>(*Modal::Instance().CurrentContent()).confirmButton);
  pass(0.5);
  // The record is lowered again here, so it cannot be the reason for the silence: the same
  // strength has simply been celebrated before.
  leaveAndReturn();
  EXPECT_FALSE(Modal::Instance().IsVisible());
}

TEST(StrengthRecordTest, MustBeBeatenClearly) {
  struct Case {
    int record, before, now;
    bool isBeaten;
    // The larger of record and earlier strength, never the new one: 310 and 312 leave 312 although
    // the team now has 318. Asking isBeaten() stores it, so it is read only after the question.
    int kept;
  };
  // The new strength is measured against the stored record: 314 is only 4 above 310 and does not
  // count, 318 is 8 above and does. A team that had 0 before, or that has become weaker as from
  // 400 to 390, beats nothing.
  for (const Case& change :
       {Case{0, 300, 302, true, 300}, Case{310, 300, 314, false, 310}, Case{310, 312, 318, true, 312},
        Case{0, 0, 500, false, 0}, Case{310, 400, 390, false, 400}}) {
    StrengthRecord::keep(change.record);
    EXPECT_EQ(StrengthRecord::isBeaten(change.before, change.now), change.isBeaten) << change.now;
    EXPECT_EQ(StoredOfClub<int>("lastBestStrength"), change.kept) << change.now;
  }
}

TEST(StrengthRecordTest, IsNotBelowWhatHeHadBefore) {
  StrengthRecord::keep(300);
  EXPECT_TRUE(StrengthRecord::isBeaten(300, 350));  // but nobody celebrates it
  // The order of these calls matters. 320 is well above the stored 300, but 350 has been reached
  // in the call before. In the same way see(400) lifts the bar, so 390 fails and 410 passes.
  EXPECT_FALSE(StrengthRecord::isBeaten(290, 320)) << "somebody was injured since";
  StrengthRecord::see(400);
  EXPECT_FALSE(StrengthRecord::isBeaten(290, 390));
  EXPECT_TRUE(StrengthRecord::isBeaten(290, 410));
}

/// Somebody who sets a line-up for the first time.
class TacticsLessonTest : public PresetsTest {
 protected:
  // The inherited set-up opens the page as for an experienced user. The events are cleared only
  // then, so the page must be opened a second time to begin the lesson.
  void SetUp() override {
    PresetsTest::SetUp();
    setDone(false);
    ASSERT_TRUE(open());
  }
  // Progress outlives the fixture, so it is completed again to keep the lesson out of the tests
  // that follow.
  void TearDown() override { setDone(true); }

  static void setDone(bool isDone) {
    using enum TutorialEvent;
    for (const TutorialEvent event : {TACTICS_ADD_PLAYER_TO_LINEUP, TACTICS_LONGPRESS_TUTORIAL_A,
                                      TACTICS_LONGPRESS_TUTORIAL_B, TACTICS_PRESET_SAVED, FIRST_MATCH_DONE}) {
      isDone ? TutorialProgress::MarkEventAsCompleted(event) : TutorialProgress::MarkEventAsUncompleted(event);
    }
  }
  void answerStaff() {
    ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>() != nullptr; }));
    Modal::Instance().Hide();
    pass(0.5);
  }
  void setTeam() {
    // The assistant's message must be closed first, because presets() would take it for its own
    // window.
    answerStaff();
    chooseFormation(0);
    chooseLineUp(0);
    apply();
  }
};

TEST_F(TacticsLessonTest, TheAssistantFillsTheEmptyPitch) {
  answerStaff();
  EXPECT_TRUE(lineUp().ids().empty());
  tap(firstReserve());
  EXPECT_FALSE(slide()->sidebar->isActive()) << "first things first";
  // The choices are made in both orders and changed once. Only the last ones count, so the
  // formation applied is number 0 and not 3.
  chooseLineUp(0);
  chooseFormation(3);
  chooseFormation(0);
  chooseLineUp(0);
  apply();
  pass(1);
  EXPECT_EQ(lineUp().formation(), Formations::fixed()[0]);
  answerStaff();
  tap(firstReserve());
  EXPECT_TRUE(slide()->sidebar->isActive());
  slide()->sidebar->closeButton->ButtonClick();
  pass(0.5);
  expectOneLineUp();
}

TEST_F(TacticsLessonTest, WhoLeavesBeforeTheLastWordsHearsThemAtHisNextVisit) {
  setTeam();
  // The page is left without waiting for the assistant's closing message, which therefore has to
  // come at this visit.
  ASSERT_TRUE(open());
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>() != nullptr; }));
  EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(), text("Staff/Staff_modals/When you are ready lets play a match"));
}

TEST_F(TacticsLessonTest, WhoHasPlayedMeanwhileIsNotCalledToHisFirstMatch) {
  setTeam();
  TutorialProgress::MarkEventAsCompleted(TutorialEvent::FIRST_MATCH_DONE);
  ASSERT_TRUE(open());
  pass(2);
  EXPECT_FALSE(opened<StaffSpeech>());
}

TEST_F(TacticsLessonTest, TheWayOfAPageThatHasGoneLeadsNowhere) {
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>() != nullptr; }));
  pass(1);
  const auto message = opened<StaffModal_ModalContent>();
  PageManager::Instance().ReloadPage();
  pass(0.2);
  // The same message must still be open after the reload. Otherwise the tap below would prove
  // nothing about a way that belongs to the old page.
  ASSERT_EQ(message, Modal::Instance().CurrentContent());
  tap(*message->wayOn);
  pass(0.2);
  EXPECT_FALSE(opened<TacticsPresetSelect_ModalContent>());
}

/// The button to the team can be tapped while the assistant's message is open, and again after coming back without a
/// team.
TEST_F(TacticsLessonTest, TheWayToATeamStaysOpen) {
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>() != nullptr; }));
  pass(1);
  const auto isHandShown = [] { return PageManager::Instance().effectsLayer->findChild<TutorialHandController*>(); };
  // The first visit taps the button while the message is open, the second after Back has closed
  // the presets without a team. Both times the hand must point the way and the button must work.
  for (int visit = 0; visit < 2; ++visit) {
    EXPECT_TRUE(isHandShown());
    tap(*slide()->button_Refresh);
    pass(0.5);
    ASSERT_TRUE(dynamic_cast<TacticsPresetSelect_ModalContent*>(Modal::Instance().CurrentContent()));
    pressKey(Qt::Key_Back);
    pass(0.5);
  }
  EXPECT_FALSE(Modal::Instance().IsVisible());
  EXPECT_TRUE(PageManager::IsSlidingBlocked()) << "a swipe leads out of the lesson";

  QWindow& window = stage().window();
  const QSize before = window.size();
  // Half as high again, so 720 would become 1080. The layout moves the button, and the hand has to
  // follow it to within the button's width.
  window.resize(before.width(), before.height() * 3 / 2);
  pass(0.5);
  const MainButton& way = *slide()->button_Refresh;
  ASSERT_TRUE(isHandShown());
  EXPECT_LT(QLineF(isHandShown()->worldPosition(), way.worldPosition()).length(), way.width()) << "it stays there";
  window.resize(before);

  pressKey(Qt::Key_Back);
  pass(0.5);
  EXPECT_FALSE(slide()) << "the menu is closed to him, but not the device's key";
}

/// The worst of the reserves becomes a star whom the user has just won.
class NewPlayerTest : public TacticsTest {
 protected:
  void SetUp() override {
    TacticsTest::SetUp();
    won = std::static_pointer_cast<ReserveRow>(slide()->tacticsList->tacticsScroller->GetRows().back())->player;
    *wonPlayer = won;
    // Checked before his skills are raised: as the worst reserve he would improve nobody's place,
    // so a later suggestion can only come from the change.
    EXPECT_FALSE(NewPlayerLesson::whomToReplace(lineUp(), won.id)) << "the team would lose by it";
    server.change([id = won.id](World& world) {
      auto& squad = world.clubOf(*world.user(DataManager::ApiToken())).squad;
      std::ranges::find(squad, id, &::Player::id)->skills.fill(90);
    });
    TutorialProgress::MarkEventAsCompleted(TutorialEvent::RETENTION_DAY1_ISON);
    TutorialProgress::MarkEventAsUncompleted(TutorialEvent::RETENTION_DAY1_ISDONE);
    TutorialProgress::MarkEventAsUncompleted(TutorialEvent::TACTICS_ADD_PLAYER_TO_LINEUP);  // that lesson waits
    // Fetches the raised skills and starts the lesson. The copy in won keeps the old skills, so
    // the tests use only its id.
    ASSERT_TRUE(open());
    EXPECT_EQ(slide()->tacticsList->tacticsScroller->GetNumberOfCells(), 1) << "only he stands in the list";
  }

  Player won;
};

TEST_F(NewPlayerTest, MayAlsoBePlacedByTheAssistant) {
  tap(*slide()->button_Refresh);
  pass(0.5);
  auto presets = onTop<TacticsPresetSelect_ModalContent>();
  ASSERT_TRUE(presets);
  // The first tile of each row, like choices 0 and 0 in the presets tests, whose helpers this
  // fixture does not inherit.
  for (QQuickItem* tiles : {presets->formations, presets->lineUps}) {
    tap(*qobject_cast<SceneItem*>(tiles->childItems().constFirst()));
    pass(0.3);
  }
  tap(*presets->applyButton);
  EXPECT_TRUE(passUntil([this] { return slide()->tacticsList->tacticsScroller->GetNumberOfCells() > 1; }));
  EXPECT_TRUE(TutorialProgress::IsEventCompleted(TutorialEvent::RETENTION_DAY1_ISDONE));
}

TEST_F(NewPlayerTest, IsShownHisPlace) {
  const Player* weakest = NewPlayerLesson::whomToReplace(lineUp(), won.id);
  ASSERT_TRUE(weakest);
  // Noted before the tap, since the pointer leads into a line-up that is about to change.
  const LineUp::Position place = weakest->fieldPositionEnum;
  tap(firstReserve());
  pass(0.5);
  const auto* hand = PageManager::Instance().effectsLayer->findChild<TutorialHandController*>();
  ASSERT_TRUE(hand);
  EXPECT_LT(QLineF(hand->worldPosition(), placeOf(place)).length(), 100) << "beside him";
  tap(placeOf(place));
  pass(1);
  EXPECT_EQ(at(place), won.id);
  EXPECT_GT(slide()->strength->flare->localScale().x(), 1.5) << "nobody overlooks what it has brought";
  EXPECT_GT(slide()->tacticsList->tacticsScroller->GetNumberOfCells(), 1);
  EXPECT_TRUE(TutorialProgress::IsEventCompleted(TutorialEvent::RETENTION_DAY1_ISDONE));
  ASSERT_TRUE(open());
  EXPECT_EQ(at(place), won.id) << "the team still stands at the next visit";

  TutorialProgress::MarkEventAsUncompleted(TutorialEvent::RETENTION_DAY1_ISDONE);
  // The first opening starts the lesson although he already has his place; the second leaves that
  // page, and leaving must complete the event.
  ASSERT_TRUE(open());
  ASSERT_TRUE(open());
  EXPECT_TRUE(TutorialProgress::IsEventCompleted(TutorialEvent::RETENTION_DAY1_ISDONE)) << "the page was left";
}
