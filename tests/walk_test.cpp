/*
 * Goes through the modals and the pages of the page table and gathers what goes wrong on the way.
 * The modals come first from the examples, then from the template files that no example has shown.
 * Each page is tested twice, once slide by slide with a working server and once with a failing one
 * that recovers before the user tries again. Both kinds end in expectNoFault(), which waits for
 * the page and then reads the log, the missing terms and the requests.
 */
#include <QDirIterator>
#include <QQmlContext>
#include <atomic>

#include "AtTheHub.h"
#include "core/config/PageState.h"
#include "core/util/EnumUtils.h"
#include "platform/Translations.h"
#include "testing/modal_examples.h"
#include "testing/page_examples.h"
#include "ui/modals/ModalContent.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageConfig.h"

/// Opens whatever there is, as a user who has logged in. A fault is what a template or its class leaves in the log (a
/// warning, an unfilled widget, an exception, a missing picture), a text without its words, or a report to the server.
class Walk : public HubTest {
 protected:
  Walk() {
    // The listener is the context of the connection, which therefore ends with this test and
    // doesn't call into a destroyed one.
    QObject::connect(&translations(), &Translations::termMissing, &listener_,
                     [this](const QString& term) { missingTerms_.append(term); });
  }

  // A failed ASSERT leaves this function alone, and the caller goes on. The log is emptied by
  // reading, so a problem is told once, while missing terms stay and are told again at each later
  // call in the same test.
  void expectNoFault() {
    ASSERT_TRUE(passUntil([] { return !pages().IsLoading(); })) << "it still loads";
    pass(1);
    look();
    EXPECT_EQ(missingTerms_, QStringList()) << "They have no words in assets/texts/en-GB.json.";
    EXPECT_TRUE(server.requests("public/log-error").empty()) << "The client has reported an error to the server.";
    for (const QString& problem : takeLog()) ADD_FAILURE() << qPrintable(problem);
  }

  static PageManager& pages() { return PageManager::Instance(); }

 private:
  QObject listener_;
  QStringList missingTerms_;
};

TEST_F(Walk, EveryModal) {
  QStringList seen;
  const auto open = [&](const std::function<void()>& show) {
    try {
      show();
      pass(0.5);
      // Noted once the modal stands. If show() throws, its file stays unseen and the second loop
      // tries it without a value.
      for (const SceneItem* open : Modal::Instance().Contents()) seen += qmlContext(open)->baseUrl().fileName();
      expectNoFault();
    } catch (const std::exception& fault) {
      ADD_FAILURE() << fault.what();  // while it is known which one has failed
    }
    Modal::Instance().Reset();
  };
  for (const ModalExample& example : modalExamples()) {
    SCOPED_TRACE(example.name);
    open(example.show);
  }
  for (QDirIterator rooms(":/Zyk", {"*_ModalContent.qml", "*_MoadalContent.qml"}, QDir::Files,
                          QDirIterator::Subdirectories);
       rooms.hasNext();) {
    // next() moves the iterator on, so it has to come before fileName().
    const bool isDemo = rooms.next().contains("/Demo/");
    const QString file = rooms.fileName();
    if (isDemo || seen.contains(file)) continue;
    SCOPED_TRACE(qPrintable(file + " was opened without its value. If it needs one, add it to modal_examples.cpp."));
    open([&] {
      // The name is cut at the first dot: DataError_MoadalContent.qml becomes
      // Modals/DataError_MoadalContent.
      Modal::Instance().Open("Modals/" + file.section('.', 0, 0), [](SceneItem&) { return true; });
      EXPECT_TRUE(Modal::Instance().IsVisible());
    });
  }
}

// GoogleTest finds this by its parameter type and names the page by its path instead of printing
// its bytes.
void PrintTo(const PageUIDefinition& page, std::ostream* stream) { *stream << page.loadPath; }

/// One test for each page of the table.
class WalkToPage : public Walk, public testing::WithParamInterface<PageUIDefinition> {
 protected:
  void SetUp() override {
    HubTest::SetUp();
    live(1);
    LoginManager::Instance().isConnected = false;  // the first page logs in anew
  }
  // The handler of the failing server holds a pointer to this fixture, so it is taken away before
  // the fixture is destroyed.
  void TearDown() override { server.rework({}); }

  bool open() {
    const QPointer<OrvanePage> before = pages().CurrentPage;
    pages().ShowPage(GetParam().pageState, pageExample(GetParam().pageState));
    return passUntil([&] { return !before && pages().CurrentPage; });
  }

  std::atomic<bool> isDown = true, isAsked = false;
};

TEST_P(WalkToPage, ShowsAllThatItHas) {
  ASSERT_TRUE(open());
  for (int slide = 0; slide < pages().CurrentNumberOfSlides; ++slide) {
    SCOPED_TRACE("slide " + std::to_string(slide) + ", told what src/testing/page_examples.cpp has for it");
    pages().GoToSlide(slide, false);
    expectNoFault();
  }
}

TEST_P(WalkToPage, CanBeTriedAgainWhenTheServerFails) {
  server.rework([this](const Request& request, const Answer& answer) {
    if (!isDown || !request.path.contains("/api/v1/")) return answer;
    // Nobody waits for anything else, such as a portrait, what it costs to skip a game, or whether something has
    // changed.
    static const std::map<PageState, QString> unawaited{{PageState::Page_Negotiation_Game, "club/get-club"},
                                                        {PageState::Page_Tournaments, "tournament/get-league-2"},
                                                        {PageState::Page_Club_Own_Hub, "tournament/get-league-2"},
                                                        {PageState::Page_Fan_Menu, "club/get-club"}};
    // Leaves what follows the prefix, such as club/get-club.
    const QString call = request.path.section("/api/v1/", -1);
    const auto other = unawaited.find(GetParam().pageState);
    if (other != unawaited.end() && other->second == call) return Answer{.status = 500};
    // Decides whether a way to try again is owed. A call like club/get-club counts, one that
    // starts with files/ doesn't, and neither does one without /get- other than the connect. The
    // unawaited call has returned above, so it fails without counting.
    if (call == "public/connect" || (call.contains("/get-") && !call.startsWith("files/"))) isAsked = true;
    return Answer{.status = 500};
  });
  ASSERT_TRUE(open());
  live(4);
  if (!isAsked) return;
  ASSERT_TRUE(passUntil([this] { return wayToTryAgain(); }))
      << "The page has asked the server, which fails, and offers no \"Try again\". A Waiting does so by itself. When\n"
         "nobody waits for the answer, the call belongs to the unawaited ones of this test.";

  // Has to come before the tap, or the second attempt would fail like the first.
  isDown = false;
  tap(*wayToTryAgain());
  pass(0.1);
  expectNoFault();
  EXPECT_FALSE(wayToTryAgain());
}

INSTANTIATE_TEST_SUITE_P(, WalkToPage, testing::ValuesIn(PageConfig::Pages().begin(), PageConfig::Pages().end()),
                         [](const auto& page) {
                           // GoogleTest wants names that are unique and without odd characters, so
                           // Page_Squad becomes PageSquad. Two entries of the table with the same
                           // state would clash here.
                           return UtilityFunctions::EnumUtils::NameOf(page.param.pageState).remove('_').toStdString();
                         });
