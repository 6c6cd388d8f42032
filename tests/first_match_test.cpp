/*
 * Plays the first match of a new user against a practice server, from the choice of a club to the
 * home screen. SetUp ends inside the game; the tests then line up the team, go to the next match
 * by the menu and enter it. From there the lessons follow in the order Welcome, Booster,
 * Mentality, Substitution, and the tests wait for each before they act. The first test keeps
 * leaving and coming back, the second starts with a tactic that already meets one lesson.
 */
#include "NewManager.h"
#include "account/DataManager.h"
#include "core/config/PageState.h"
#include "core/util/StaffMembers.h"
#include "home/ManagerHub_Slide.h"
#include "home/gifts/GiftContent.h"
#include "match/TutorialMatchController.h"
#include "match_screens/full_time/PostMatch_ModalContent.h"
#include "match_screens/live_tactics/LiveTactics_ModalContent.h"
#include "match_screens/match/Match_Page.h"
#include "match_screens/next_match/NextMatch_Slide.h"
#include "tactics/page/Tactics_Slide.h"
#include "tactics/presets/TacticsPresetSelect_ModalContent.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/lessons/TutorialHandController.h"
#include "ui/modals/StaffModal_ModalContent.h"

using Lesson = TutorialMatchController::Lesson;

/// Somebody who has never played: from the choice of his club to the home screen.
class FirstMatchTest : public NewManager {
 protected:
  void SetUp() override {
    expect(World::ChoosesTeam);
    start();
    // Both are awaited because the tile is dereferenced below. A failed assertion in SetUp keeps
    // the test body from running.
    ASSERT_TRUE(passUntil([] { return shown<TeamSelect_Slide>() && tileOf(0); }));
    pass(2.5);
    tap(*tileOf(0));
    ASSERT_TRUE(passUntil(isAsked));
    pass(0.5);
    confirm();
    ASSERT_TRUE(entersTheGame());
    answerStaff();
  }

  void answerStaff() {
    ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
    pressKey(Qt::Key_Escape);
    pass(0.5);
  }
  // Gives false at once, with the menu still open, when the entry can't be pressed. Otherwise the
  // result tells whether the page was reached.
  bool goByMenu(PageState page) {
    BurgerMenu& menu = *PageManager::Instance().burgerMenu;
    tap(*menu.buttonMenu);
    pass(0.5);
    MainButton& entry = *menu.Panel().entryTo(page).button;
    if (!entry.IsInteractable()) return false;
    tap(entry);
    return comesTo(page);
  }

  /// As the assistant shows it.
  void lineUpTheTeam() {
    ASSERT_TRUE(goByMenu(PageState::Page_Tactics));
    answerStaff();
    tap(*shown<Tactics_Slide>()->button_Refresh);
    pass(0.5);
    auto presets = onTop<TacticsPresetSelect_ModalContent>();
    ASSERT_TRUE(presets);
    // The first formation is tapped before the first line-up, and nothing is applied until the
    // button below.
    for (QQuickItem* tiles : {presets->formations, presets->lineUps}) {
      tap(*qobject_cast<SceneItem*>(tiles->childItems().constFirst()));
      pass(0.3);
    }
    tap(*presets->applyButton);
    answerStaff();
  }

  // The slide alone is not enough: the name of the away team shows that the data of the match has
  // been filled in.
  bool isAtNextMatch() {
    return passUntil([] {
      const auto slide = shown<NextMatch_Slide>();
      return slide && !slide->awayTeamName->text().isEmpty();
    });
  }
  void toTheMatch() {
    pass(1);
    tap(*shown<NextMatch_Slide>()->mainActionButton);
    ASSERT_TRUE(comesTo(PageState::Page_MatchCenter));
  }

  static Found<Match_Page> page() { return qobject_cast<Match_Page*>(PageManager::Instance().CurrentPage.data()); }
  // None stands for three cases: no match page, a controller of another kind, or a tutorial match
  // with no lesson at the moment. A test that waits for None must therefore know that it is on the
  // match page.
  static Lesson lesson() {
    const auto* match = page() ? dynamic_cast<const TutorialMatchController*>(&page()->Controller()) : nullptr;
    return match ? match->CurrentLesson() : Lesson::None;
  }
  // The extra second passes whether or not the lesson came, and gives the screen time to settle
  // before the next tap.
  bool comesTo(Lesson next) {
    const bool isThere = passUntil([=] { return lesson() == next; });
    pass(1);
    return isThere;
  }
  using NewManager::comesTo;

  static Found<LiveTactics_ModalContent> tactics() { return onTop<LiveTactics_ModalContent>(); }
  void openTactics() {
    tap(*page()->matchSlide->buttons->tacticsButton);
    pass(1);
    ASSERT_TRUE(tactics());
    EXPECT_FALSE(tactics()->submit->IsInteractable()) << "there is something to learn first";
  }
};

TEST_F(FirstMatchTest, LeadsToTheHomeScreenThoughItIsLeftNowAndThen) {
  lineUpTheTeam();
  ASSERT_TRUE(goByMenu(PageState::Page_Next_Match));
  ASSERT_TRUE(isAtNextMatch());
  // The tutorial match hides these buttons; at the end of this test they must be there for the
  // next match.
  EXPECT_FALSE(shown<NextMatch_Slide>()->leagueButtons->isActive());
  toTheMatch();
  ASSERT_TRUE(comesTo(Lesson::Welcome));
  answerStaff();

  // He looks at another slide and has a message open when the lesson falls due. Once the staff is
  // answered, the pitch must be back in front by itself.
  PageManager::Instance().GoToSlide(1, false);
  openModal(StaffModal{.personnelType = StaffMembers::SECRETARY, .mainText = "A message", .buttonText = "OK"});
  ASSERT_TRUE(comesTo(Lesson::Booster));
  answerStaff();
  EXPECT_TRUE(passUntil([] { return shown<Match_Slide>(); })) << "what he is to tap is on the pitch";
  EXPECT_TRUE(page()->tutorialOverlay->staffBox->isActive());
  pressKey(Qt::Key_Escape);
  ASSERT_TRUE(isAtNextMatch()) << "nobody is locked in";
  toTheMatch();
  ASSERT_TRUE(comesTo(Lesson::Booster)) << "where he left";
  BoosterCard& card = *page()->matchSlide->boosters->attack;
  // The card is raised when the lesson begins, so this tap lowers it. The second tap raises it
  // again, and only then is its button used.
  tap(*card.cardTitle);
  pass(1);
  EXPECT_FALSE(card.isRaised());
  const auto* hand = PageManager::Instance().effectsLayer->findChild<TutorialHandController*>();
  ASSERT_TRUE(hand);
  EXPECT_EQ(hand->opacity(), 1) << "the match waits for his card";
  tap(*card.cardTitle);
  pass(1);
  tap(*card.activateButton);

  ASSERT_TRUE(comesTo(Lesson::Mentality));
  openTactics();
  // The value 2 is the order the lesson waits for; the other test puts the same number into the
  // tactics on the server.
  tactics()->tacticsSlider->slider->setValue(2);
  tap(*tactics()->submit);
  ASSERT_TRUE(passUntil([] { return lesson() == Lesson::None; }));
  pass(1);
  // He leaves between two lessons. On his return the match must go on to Substitution and not
  // repeat Mentality.
  tap(*page()->bar->buttonBack);
  ASSERT_TRUE(isAtNextMatch());
  toTheMatch();

  ASSERT_TRUE(comesTo(Lesson::Substitution));
  openTactics();
  // Closing the tactics without submitting gives no order, so the lesson must stay the same.
  pressKey(Qt::Key_Escape);
  pass(1);
  EXPECT_EQ(lesson(), Lesson::Substitution);
  EXPECT_TRUE(page()->tutorialOverlay->staffBox->isActive()) << "he is asked once more";
  openTactics();
  for (const LineUp::Position place : {LineUp::Player::SUB4, LineUp::Player::SUB5, LineUp::Player::FCR}) {
    tap(*tactics()->tacticsField->At(place));
    pass(0.5);
  }
  tap(*tactics()->submit);

  ASSERT_TRUE(passUntil([] { return page()->Controller()._matchEnded; }));
  pass(1);
  auto victory = onTop<PostMatch_ModalContent>();
  ASSERT_TRUE(victory);
  EXPECT_TRUE(victory->isWon());
  // This window lies on top of the page and is closed before the button beneath it is tapped.
  tap(*victory->buttonClose);
  pass(1);
  tap(*page()->outcome->fulltimeButton);
  ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
  live(1);
  QStringList reported;
  for (const Request& event : server.requests("public/send-delta-event")) {
    // The parameters arrive as JSON in a string. The empty defaults let events without these keys
    // be skipped instead of raising an exception.
    const Json params = Json::parse(event["params"].toStdString());
    if (params.value("tutorialPart", "") != "3" || params.value("tutorialStep", "") != "1") continue;
    reported << QString::fromStdString(params.value("tutorialSubstep", ""));
  }
  EXPECT_EQ(reported.join(' '), "10 20 30 30 40 50")
      << "each step once, and the tactics that were left without an order";
  auto gift = onTop<GiftContent>();
  ASSERT_TRUE(gift) << "he sees what waits for him tomorrow";
  tap(*gift->closeButton);
  live(1);
  ASSERT_TRUE(shown<ManagerHub_Slide>()->nextMatch->btnKickoff->isActiveInScene());
  tap(*shown<ManagerHub_Slide>()->nextMatch->btnKickoff);
  ASSERT_TRUE(comesTo(PageState::Page_Next_Match));
  live(1);
  EXPECT_TRUE(shown<NextMatch_Slide>()->leagueButtons->isActiveInScene()) << "now the real ones count";
  EXPECT_TRUE(shown<NextMatch_Slide>()->mainActionButton->isActiveInScene());
}

TEST_F(FirstMatchTest, WhoDefendsAlreadyNeedsNoOrderForIt) {
  lineUpTheTeam();
  // Changes the club on the server directly, before the match page is opened, so the client meets
  // a mentality that he never set in the match.
  server.change([](World& world) { world.clubOf(*world.user(DataManager::ApiToken())).tactics["mentality"] = 2; });
  ASSERT_TRUE(goByMenu(PageState::Page_Next_Match));
  ASSERT_TRUE(isAtNextMatch());
  toTheMatch();
  ASSERT_TRUE(comesTo(Lesson::Welcome));
  answerStaff();
  ASSERT_TRUE(comesTo(Lesson::Booster));
  tap(*page()->matchSlide->boosters->attack->activateButton);
  ASSERT_TRUE(comesTo(Lesson::Mentality));
  tap(*page()->matchSlide->buttons->tacticsButton);
  pass(1);
  ASSERT_TRUE(tactics());
  EXPECT_FALSE(tactics()->refreshButton->IsInteractable()) << "it would end the lesson";
  // The slider is not touched. Submitting the tactics as they are must be enough to end the
  // lesson.
  tap(*tactics()->submit);
  EXPECT_TRUE(passUntil([] { return lesson() == Lesson::None; }));
}
