#include <QRegularExpression>

#include "AtTheHub.h"
#include "core/util/EnumUtils.h"
#include "ui/navigation/OrvanePage.h"

/// Pages that are left open while the world goes on.
class TimePasses : public HubTest {
 protected:
  /// All words of the page and the bar, without their running clocks, wherever they have come to on their way in.
  QStringList read() {
    static const QRegularExpression clock(R"(\b(\d+:)+\d\d\b)");
    settle();
    QStringList words;
    for (const SceneItem* part : {PageManager::Instance().panelScreen, PageManager::Instance().panelTopBar}) {
      for (const Label* label : part->findChildren<Label*>()) {
        const QString shown = label->isVisible() ? label->shownText().trimmed() : QString();
        if (!shown.isEmpty()) words += QString(shown).replace(clock, "(clock)");
      }
    }
    words.sort();
    return words;
  }

  void open(PageState page) {
    PageManager::Instance().ShowPage(page);
    load();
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

  void expectToStayTrue(PageState page, int rounds) {
    open(page);
    liveRounds(rounds);
    Modal::Instance().Reset();  // what the round has brought
    live(75, 0.2);
    const QStringList left = read();
    open(page);
    const QStringList anew = read();
    EXPECT_EQ(difference(left, anew).toStdString(), "")
        << UtilityFunctions::EnumUtils::nameOf(page).toStdString() << "\nleft open: " << left.join(" | ").toStdString()
        << "\nopened anew: " << anew.join(" | ").toStdString();
  }
};

TEST_F(TimePasses, APageThatIsLeftOpenOverARoundIsAsTrueAsOneOpenedAnew) {
  using enum PageState;
  for (const PageState page : {Page_ManagerHub, Page_Next_Match, Page_Tournaments_Cup, Page_Tournaments_League,
                               Page_Club_Finances, Page_Squad, Page_Club}) {
    expectToStayTrue(page, 1);
  }
}

TEST_F(TimePasses, AnAnswerMayComeWhenItsPageHasGone) {
  open(PageState::Page_Club_Finances);
  for (int frames = 0; !isAsking() && frames < 1000; ++frames) frame(0.1);  // no answer comes in between
  ASSERT_TRUE(isAsking());
  const QPointer<QObject> page = PageManager::Instance().CurrentPage.data();
  PageManager::Instance().ShowPage(PageState::Page_Settings);
  for (int frames = 0; page && frames < 100; ++frames) frame();
  EXPECT_FALSE(page);
  while (isAsking()) QCoreApplication::processEvents();
  live(1);
}
