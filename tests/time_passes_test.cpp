#include <QRegularExpression>

#include "AtTheHub.h"
#include "account/DataManager.h"
#include "core/config/PageState.h"
#include "core/util/EnumUtils.h"
#include "practice_server/world/World.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageConfig.h"

/// Pages that are left open while the world goes on.
class TimePasses : public HubTest {
 protected:
  /// All words in sight, without their running clocks, wherever they have come to on their way in.
  QStringList read() {
    static const QRegularExpression clock(R"(\b(\d+:)+\d\d\b)");
    live(2);  // numbers count up
    QStringList words;
    for (const Label* label : PageManager::Instance().findChildren<Label*>()) {
      const QString shown = label->isVisible() ? label->shownText().trimmed() : QString();
      if (!shown.isEmpty()) words += QString(shown).replace(clock, "(clock)");
    }
    words.sort();
    return words;
  }

  void open(PageState page) {
    PageManager::Instance().ShowPage(page);
    live(2);
    Modal::Instance().Reset();  // some greet on the first visit
  }

  /// What is only there when the page is opened anew, and what has stayed by mistake.
  static QString difference(const QStringList& left, const QStringList& anew) {
    QStringList missing, stale;
    for (const QString& words : anew) {
      if (!left.contains(words)) missing += words;
    }
    for (const QString& words : left) {
      if (!anew.contains(words)) stale += words;
    }
    return missing.isEmpty() && stale.isEmpty() ? QString()
                                                : stale.join(" | ") + "  instead of  " + missing.join(" | ");
  }

  qint64 cashInTheBooks() {
    qint64 cash = 0;
    server.change([&](World& world) { cash = world.clubOf(*world.user(DataManager::ApiToken())).cash; });
    return cash;
  }

  void expectTrueMoney() {
    EXPECT_EQ(DataManager::Instance().CASH, cashInTheBooks())
        << "The money in the top bar is old, since the page has asked the server for nothing. Waiting::Load does\n"
           "so by itself; a page that only leads on calls refreshBadges (src/ui/widgets/refreshBadges.h).";
  }

  /// Shortly before a round ends: the next one, or the last one of the season.
  void goOnToEnd(bool ofSeason) {
    constexpr qint64 lastSeconds = 20;
    server.change([=](World& world) {
      const int round = ofSeason ? world.round() - world.roundOfSeason() + Rules::roundsInSeason : world.round() + 1;
      world.skip(world.startOf(round) - lastSeconds - world.now());
    });
  }

  void expectToStayTrue(PageState page) {
    SCOPED_TRACE(UtilityFunctions::EnumUtils::NameOf(page).toStdString() + " was left open while a round ended");
    open(page);
    liveRounds(1);
    Modal::Instance().Reset();  // what the round has brought
    constexpr int untilAllHaveLooked = 70;
    live(untilAllHaveLooked, 1);
    live(1);
    Modal::Instance().Reset();  // a promotion, for example
    const QStringList left = read();
    expectTrueMoney();
    open(page);
    const QStringList anew = read();
    EXPECT_EQ(difference(left, anew).toStdString(), "")
        << "The page shows what was true before. Load it with Waiting::Load, which keeps it true, not with\n"
           "LoadOnce. What no Waiting has loaded needs refreshWhenDue (src/ui/widgets/refreshWhenDue.h). If the page "
           "has\n"
           "to stay as it was, it belongs to the others in pages() of this test.";
  }

 public:
  /// Pages whose content changes with the world. The others only lead on, are about a single match or moment, keep what
  /// the user has chosen, or come before the login.
  static std::vector<PageState> pages() {
    using enum PageState;
    constexpr std::array others{Page_Connecting,      Page_Login_Select_Team,
                                Page_MatchRedirect,   Page_PreMatch,
                                Page_MatchCenter,     Page_Training,
                                Page_Training_Report, Page_Training_Personal,
                                Page_Transfer,        Page_TransferSelectSuggestedPlayer,
                                Page_Inbox,           Page_Training_Redirect,
                                Page_League_Redirect, Page_InboxCompose,
                                Page_Landing_Page,    Page_Server_Select,
                                Page_ClubCreate,      Page_KitSelecion,
                                Page_Negotiation_Game};
    std::vector<PageState> all;
    for (const PageUIDefinition& page : PageConfig::Pages()) {
      if (std::ranges::count(others, page.pageState) == 0) all.push_back(page.pageState);
    }
    return all;
  }
};

/// One test for each page.
class TimePassesOn : public TimePasses, public testing::WithParamInterface<PageState> {};

TEST_P(TimePassesOn, WhatIsLeftOpenIsAsTrueAsWhatIsOpenedAnew) {
  goOnToEnd(false);
  expectToStayTrue(GetParam());
  if (GetParam() == PageState::Page_ManagerHub)
    return;  // tells of the season first, and holds back what it has brought
  goOnToEnd(true);
  expectToStayTrue(GetParam());
}

TEST_F(TimePasses, AnAnswerMayComeWhenItsPageHasGone) {
  open(PageState::Page_Club_Finances);
  for (int frames = 0; !isAsking() && frames < 1000; ++frames) frame(0.1);  // no answer comes in between
  ASSERT_TRUE(isAsking());
  const QPointer<QObject> page = PageManager::Instance().CurrentPage.data();
  PageManager::Instance().ShowPage(PageState::Page_Settings);
  for (int frames = 0; page && frames < 100; ++frames) frame();
  EXPECT_FALSE(page);
  live(1);
}

TEST_F(TimePasses, EveryTabCountsTheMoneyOfARound) {
  for (const PageState page : {PageState::Page_Settings, PageState::Page_Club_Finances, PageState::Page_Club}) {
    open(page);
    for (int tab = 1; tab < PageManager::Instance().CurrentNumberOfSlides; ++tab) {
      goOnToEnd(false);
      PageManager::Instance().GoToSlide(tab, false);
      liveRounds(1);
      Modal::Instance().Reset();  // what the round has brought
      live(70, 1);
      live(1);
      SCOPED_TRACE(UtilityFunctions::EnumUtils::NameOf(page).toStdString() + ", tab " + std::to_string(tab));
      expectTrueMoney();
    }
  }
}

TEST_F(TimePasses, WhoPutsHisClockBackIsToldTheTimeAnew) {
  open(PageState::Page_ManagerHub);
  const std::size_t before = server.requests("club/get-manager-hub").size();
  gameClock().setWallTime(gameClock().utcNow().addSecs(-7200));
  live(3);
  EXPECT_EQ(server.requests("club/get-manager-hub").size(), before + 1);
}

INSTANTIATE_TEST_SUITE_P(, TimePassesOn, testing::ValuesIn(TimePassesOn::pages()), [](const auto& page) {
  return UtilityFunctions::EnumUtils::NameOf(page.param).remove('_').toStdString();
});
