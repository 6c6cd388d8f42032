#include "AtTheHub.h"
#include "account/DataManager.h"
#include "competitions/hub/Tournaments_Slide.h"
#include "competitions/league/LeagueTable_Slide.h"
#include "ui/modals/StaffModal_ModalContent.h"

class CompetitionsTest : public HubTest {
 protected:
  /// The door as a club of this level finds it.
  Tournaments_Slide* enterAs(Zarvo::Club::LeaguelLevelType level, bool isSuperLeagueOpen) {
    DataManager::Instance().LEAGUETYPE = level;
    DataManager::Instance().SL_ENABLED = isSuperLeagueOpen;
    PageManager::Instance().ShowPage(PageState::Page_Tournaments);
    EXPECT_TRUE(passUntil([] { return slideOf<Tournaments_Slide>() && !PageManager::Instance().IsLoading(); }));
    pass(0.5);
    return slideOf<Tournaments_Slide>();
  }
  template <typename T>
  static T* slideOf() {
    return qobject_cast<T*>(PageManager::Instance().CurrentSlide.data());
  }
};

TEST_F(CompetitionsTest, TheDoorLeadsToTheOwnLeague) {
  using League = Zarvo::Club::LeaguelLevelType;
  tap(*enterAs(League::normal, true)->buttonLeague);
  ASSERT_TRUE(passUntil([] { return slideOf<LeagueTable_Slide>() && !PageManager::Instance().IsLoading(); }));
  EXPECT_EQ(PageManager::Instance().CurrentPage->pageState, PageState::Page_Tournaments_League);
}

TEST_F(CompetitionsTest, WhatIsClosedIsExplained) {
  using League = Zarvo::Club::LeaguelLevelType;
  struct Case {
    League level;
    MainButton* Tournaments_Slide::*closed;
  };
  for (const auto& [level, closed] : {Case{League::normal, &Tournaments_Slide::buttonSuperLeague},
                                      Case{League::gold, &Tournaments_Slide::buttonMasterLeague}}) {
    Tournaments_Slide* slide = enterAs(level, false);
    EXPECT_TRUE(slide->comingSoonObj->isActive());
    tap(*(slide->*closed));
    pass(1);
    EXPECT_TRUE(qobject_cast<StaffModal_ModalContent*>(Modal_Staff::Instance().CurrentContent()));
    EXPECT_EQ(PageManager::Instance().CurrentPage->pageState, PageState::Page_Tournaments);
    Modal_Staff::Instance().Reset();
    pass(1);
    PageManager::Instance().ShowPage(PageState::Page_ManagerHub);
    pass(1);
  }
}
