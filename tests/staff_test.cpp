/*
 * Drives the staff page against the practice server: levelling a role with boosters, buying all
 * boosters back, and hiring one of two candidates. A test changes the server's world first and
 * then opens or reloads the page, because the page shows what it was told when it loaded. After
 * the taps both sides are checked, the page for what is seen and the world for what was really
 * booked. Where a refusal is tried it comes before the success, so a failed call must leave the
 * page usable.
 */
#include "AtTheHub.h"
#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "club/staff/ClubStaff_Slide.h"
#include "core/config/PageState.h"
#include "practice_server/world/World.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/SystemMessages.h"

/// The club's staff, with a booster to spend.
class StaffTest : public HubTest {
 protected:
  void SetUp() override {
    HubTest::SetUp();
    server.change([](World& world) {
      for (Club& club : world.clubs()) club.experience = Rules::experienceFor(1);
    });
    open();
  }

  void open() {
    // A reopened page could satisfy the wait at once with its old slide, whose stage is already
    // Done, so the wait also asks that the old one has been destroyed. QPointer turns null by
    // itself when that happens.
    const QPointer<Slide> before = PageManager::Instance().CurrentSlide;
    PageManager::Instance().ShowPage(PageState::Page_Club_Own_Staff);
    ASSERT_TRUE(passUntil([&] { return !before && slide() && slide()->waiting->stage() == Waiting::Stage::Done; }));
    live(1);
    if (opened<StaffSpeech>()) Modal::Instance().Hide();
    live(1);
  }
  static Found<ClubStaff_Slide> slide() { return shown<ClubStaff_Slide>(); }
  int levelAtTheServer(StaffRole role) {
    int level = 0;
    // Asks the world and not the page, so a level that was only drawn is not taken for one that
    // was booked.
    server.change([&](World& world) { level = world.findClub(ownClub().id)->staff[std::size_t(role)]; });
    return level;
  }
};

TEST_F(StaffTest, ABoosterIsSpentOnce) {
  ASSERT_EQ(slide()->boosterCounter->text(), "1");
  tap(*slide()->Jobs()[3]);
  live(0.5);
  server.fail("club/add-booster", {.body = R"({"error": "no_boosters"})"});
  tap(*slide()->buttonLevelUp);
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  Modal::Instance().Hide();
  live(1.5);
  EXPECT_EQ(slide()->stairs->level(), 1) << "refused";

  // One booster and three quick taps: the level must stop at 2 and not reach 4.
  for (int i = 0; i < 3; ++i) tap(*slide()->buttonLevelUp);
  ASSERT_TRUE(passUntil([] { return slide()->stairs->level() == 2; }));
  live(0.2);
  const auto isLit = [](const StaffPlace* place) { return place->light->isActive(); };
  EXPECT_EQ(std::ranges::count_if(slide()->Jobs(), isLit), 1);
  EXPECT_TRUE(isLit(slide()->Jobs()[3]));
  live(2);
  EXPECT_TRUE(std::ranges::none_of(slide()->Jobs(), isLit)) << "it would be seen in a wider window";
  EXPECT_EQ(levelAtTheServer(AssistantManager), 2);
  EXPECT_FALSE(slide()->buttonLevelUp->isActive());
  EXPECT_TRUE(slide()->levelUpNOTReady->isActive());
}

TEST_F(StaffTest, SomebodyWhoIsThereStandsLarge) {
  // With nobody at President the page must choose the next place by itself, so the booster goes to
  // SportingDirector, who rises from 1 to 2.
  server.change([](World& world) { world.findClub(ownClub().id)->staff[President] = 0; });
  open();
  EXPECT_TRUE(slide()->Jobs()[1]->isChosen());
  tap(*slide()->buttonLevelUp);
  EXPECT_TRUE(passUntil([] { return slide()->stairs->level() == 2; }));
  EXPECT_EQ(levelAtTheServer(SportingDirector), 2);
}

TEST_F(StaffTest, StartingOverAsksNamesItsPriceAndGivesTheBoostersBack) {
  const auto setUp = [this](qint64 credits) {
    server.change([=](World& world) {
      Club& club = *world.findClub(ownClub().id);
      club.experience = 0;
      // Nine levels passed earn nine boosters. Reaching 7 takes six of them and reaching 4 takes
      // three, 6 + 3 = 9, which is why the counter shows 9 after starting over.
      for (int level = 1; level < 10; ++level) club.experience += Rules::experienceFor(level);
      club.staff[AssistantManager] = 7;  // all nine boosters are spent
      club.staff[Physio] = 4;
      world.users().begin()->second.credits = credits;
    });
    open();
  };
  const auto startOver = [this] {
    tap(*slide()->resetStaffButton);
    live(0.5);
    auto question = opened<ConfirmModal_ModalContent>();
    ASSERT_TRUE(question);
    EXPECT_EQ(levelAtTheServer(AssistantManager), 7) << "it only asks";
    tap(*question->confirmButton);
  };
  setUp(99);
  EXPECT_TRUE(slide()->resetStaffButton->property("labelTextCurrency").value<Label*>()->shownText().contains("100"));
  startOver();
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  EXPECT_EQ(levelAtTheServer(AssistantManager), 7) << "too few credits";
  Modal::Instance().Reset();

  // The price is 100: 99 was one too few, and 150 leaves 50.
  setUp(150);
  startOver();
  ASSERT_TRUE(passUntil([] { return slide()->boosterCounter->text() == "9"; }));
  EXPECT_EQ(levelAtTheServer(AssistantManager), 1);
  EXPECT_EQ(DataManager::Instance().ZARVO, 50);
  EXPECT_FALSE(slide()->resetStaffButton->IsInteractable()) << "there is nothing left to give back";
}

TEST_F(StaffTest, OneOfTwoIsHiredWhenTheTimeHasCome) {
  EXPECT_TRUE(slide()->Jobs()[6]->waits());
  server.change([](World& world) { world.skipDays(1); });
  open();
  ASSERT_TRUE(slide()->hireView->isActive());
  server.fail("personnel/hire-personnel", {.status = 500});
  tap(*slide()->hireRight->hireButton);
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  Modal::Instance().Hide();
  live(1);
  EXPECT_TRUE(slide()->hireLeft->hireButton->IsInteractable()) << "nobody has been hired";
  // Read before the tap, since the hire view is put away once somebody has been hired.
  const int role = slide()->hireRight->TypeOfStaff();
  tap(*slide()->hireRight->hireButton);
  live(4);
  EXPECT_GT(levelAtTheServer(StaffRole(role)), 0);
  EXPECT_TRUE(slide()->staffView->isActiveInScene());
  EXPECT_FALSE(slide()->hireView->isActive());
  EXPECT_EQ(std::ranges::count_if(slide()->Jobs(), &StaffPlace::isHired), 7);

  server.change([](World& world) { world.skipDays(Rules::roundsBetweenHires); });
  // Reloads the slide that is already there instead of opening a new one, so anything the first
  // hire did to the left card would still show.
  slide()->waiting->Reload();
  ASSERT_TRUE(passUntil([] { return slide()->hireView->isActive(); }));
  EXPECT_EQ(slide()->hireLeft->opacity(), 1) << "whoever was left over can be seen again";
  tap(*slide()->hireLeft->hireButton);
  live(4);
  EXPECT_EQ(std::ranges::count_if(slide()->Jobs(), &StaffPlace::isHired), 8);
}
