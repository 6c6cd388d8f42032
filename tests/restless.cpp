// A player who does whatever comes to mind. See tools/restless.

#include <QDesktopServices>
#include <QKeyEvent>
#include <algorithm>
#include <atomic>
#include <random>

#include "Online.h"
#include "app/AppManager.h"
#include "app/OutsideServices.h"
#include "core/util/EnumUtils.h"
#include "platform/device/ImagePicker.h"
#include "platform/items/InputField.h"
#include "platform/scene/Pointer.h"
#include "practice_server/world/World.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/controls/MainButton.h"

namespace {

int setting(const char* name, int otherwise) {
  return qEnvironmentVariableIsSet(name) ? qEnvironmentVariableIntValue(name) : otherwise;
}

/// What goes wrong between the client and the server.
Answer trouble(std::mt19937& random, const Answer& answer) {
  const std::vector<Answer> kinds{
      {.status = 500},
      {.status = 503},
      {.status = 403, .body = R"({"status": 403})"},
      {.isCut = true},
      {.body = answer.body, .isHalf = true},
      {.body = answer.body, .delay = 300},
      {.body = R"({"data": {}})"},
      {.body = R"({"error": "not_possible"})"},
      {.body = R"({"error": "not_enough_credits"})"},
      {.body = "<html>"},
  };
  return kinds[random() % kinds.size()];
}

}  // namespace

/// What would open in the browser.
class LinksToNowhere : public QObject {
  Q_OBJECT
 public Q_SLOTS:
  void open(const QUrl&) {}
};

/// Minutes of play pass in seconds, for frames are stepped by hand. The same seed plays the same way, as far as the
/// server's answers come in the same frames. What he does goes to the log, whose end is printed with a fault.
class Restless : public Online, public testing::WithParamInterface<int> {
 protected:
  static constexpr double longestLoading = 75;  // seconds; the loading ball itself gives up after a minute
  static constexpr int actionsBetweenChecks = 40;

  void SetUp() override {
    QDesktopServices::setUrlHandler("https", &links_, "open");
    imagePicker() = [](const QString&, const auto& onPicked) { onPicked({}); };
    server.rework([this, random = std::mt19937(unsigned(GetParam()))](const Request&, const Answer& answer) mutable {
      if (random() % 100 >= unsigned(failing_)) return answer;
      hasFailed_ = true;
      return trouble(random, answer);
    });
    server.change([](World& world) { world.signup = World::Signup(setting("ZYK_PRACTICE_SIGNUP", world.signup)); });
    AppManager::Instance();
    OutsideServices::Instance();
    AppManager::Instance().GoToLoginPage();
    live(5);
  }

  void TearDown() override {
    server.rework({});
    QDesktopServices::unsetUrlHandler("https");
  }

  // --- What he does ---

  int pick(int count) { return int(random_() % unsigned(count)); }

  void act() {
    const int mood = pick(100);
    if (mood < 60) return tapSomething();
    if (mood < 68) return say("taps"), tap(somewhere());
    if (mood < 80) return swipe();
    if (mood < 86) return type();
    if (mood < 94) return say("goes back"), pressKey(Qt::Key_Back);
    if (mood < 96) return say("waits"), live(pick(10));
    if (mood < 97) return jump();
    server.cutLive();
    failing_ = pick(3) * 30;
    qInfo("the server fails in %d of 100 cases", failing_.load());
  }

  void tapSomething() {
    std::vector<SceneItem*> items = tappable();
    if (items.empty()) return;
    SceneItem& item = *items[pick(int(items.size()))];
    say("taps " + nameOf(item));
    const QPointF place = item.worldPosition();
    tap(place);
    if (pick(6) == 0) tap(place);  // impatient
  }

  /// As a push message or a way that is still to be built would lead him.
  void jump() {
    const PageUIDefinition& page = PageConfig::pages()[std::size_t(pick(int(PageConfig::pages().size())))];
    say(QString("jumps to ") + page.loadPath);
    pages().ShowPage(page.pageState);
  }

  void swipe() {
    const QPointF from = somewhere();
    const QPointF to = pick(2) ? QPointF(-from.x(), from.y()) : somewhere();
    say("drags");
    drag(from, to, 0.1 + pick(10) / 10.0);
  }

  void type() {
    static const QStringList texts{"Rovers", "a", " ", "العربية", "<b>&amp;", "12", "\b", "🙂"};
    const QString text = texts[pick(texts.size())];
    say("types " + text);
    for (const QChar letter : text) {
      QKeyEvent press(QEvent::KeyPress, letter == '\b' ? Qt::Key_Backspace : 0, Qt::NoModifier, letter);
      QCoreApplication::sendEvent(&stage().window(), &press);
    }
    if (pick(3) == 0) pressKey(Qt::Key_Return);
  }

  // --- What must always hold ---

  /// Only what the failing server has sent may be complained of.
  void expectCleanLog() {
    for (const QString& problem : takeLog()) {
      const bool isOrdered = problem.contains("PARSE_ERROR") || (hasFailed_ && problem.contains("SUCCESS_ERROR"));
      if (!isOrdered) ADD_FAILURE() << qPrintable(problem);
    }
  }

  /// With a server that answers, all loading ends, and something that can be tapped leads on.
  void expectWayOn() {
    failing_ = 0;
    for (double waited = 0; pages().IsLoading(); waited += 1) {
      ASSERT_LT(waited, longestLoading) << "still loading: " << qPrintable(where());
      live(1);
    }
    const QString start = where();
    for (int tries = 0; tries < 60 && where() == start; ++tries) {
      tries % 10 == 9 ? pressKey(Qt::Key_Back) : tapSomething();
      live(1);
    }
    EXPECT_NE(where(), start) << "nothing leads on from here";
    expectCleanLog();
    hasFailed_ = false;
  }

  /// Everything by which the user knows where he is.
  QString where() const {
    const auto content = [](const ModalHost* host) {
      return host->IsVisible() && host->CurrentContent() ? className(*host->CurrentContent()) : QString();
    };
    return QStringLiteral("%1/%2 %3 %4 %5")
        .arg(UtilityFunctions::EnumUtils::nameOf(pages().CurrentPageState))
        .arg(pages().CurrentSlideIndex)
        .arg(content(pages().modal), content(pages().modalStaff))
        .arg(pages().burgerMenu->MenuIsOpen() ? "menu" : "");
  }

 private:
  static PageManager& pages() { return PageManager::Instance(); }

  QPointF somewhere() { return {pick(1280) - 640.0, pick(720) - 360.0}; }
  void say(const QString& deed) { qInfo("%s on %s", qPrintable(deed), qPrintable(where())); }

  template <class Item>
  static std::vector<Item*> visible() {
    std::vector<Item*> found;
    for (Item* item : stage().canvas()->findChildren<Item*>()) {
      if (item->isActiveInScene()) found.push_back(item);
    }
    return found;
  }

  /// What answers to a finger in its middle, which is on the screen.
  static std::vector<SceneItem*> tappable() {
    std::vector<SceneItem*> items = visible<SceneItem>();
    std::erase_if(items, [](SceneItem* item) {
      if (!dynamic_cast<PressHandler*>(item)) return true;
      const auto* button = qobject_cast<MainButton*>(item);
      if (button && !button->IsInteractable()) return true;
      const QPointF middle = item->mapToScene({item->width() / 2, item->height() / 2});
      if (!QRectF(QPointF(), stage().window().size()).contains(middle)) return true;
      QQuickItem* hit = pointer().itemAt(middle);
      while (hit && hit != item) hit = hit->parentItem();
      return !hit;
    });
    return items;
  }

  static QString className(const SceneItem& item) {
    return QString(item.metaObject()->className()).section("_QML", 0, 0);
  }
  static QString nameOf(const SceneItem& item) {
    const auto* button = qobject_cast<const MainButton*>(&item);
    const QString label = button && button->labelText ? button->labelText->shownText() : QString();
    return label.isEmpty() ? className(item) : className(item) + " \"" + label + '"';
  }

  LinksToNowhere links_;
  std::mt19937 random_{unsigned(GetParam())};
  std::atomic<int> failing_ = 0;         // percent of the requests
  std::atomic<bool> hasFailed_ = false;  // of late: such an answer may still be on its way
};

TEST_P(Restless, FindsNoFault) {
  for (int action = 1; action <= setting("ZYK_ACTIONS", 160) && !HasFailure(); ++action) {
    act();
    live(pick(4) * 0.4);
    expectCleanLog();
    if (action % actionsBetweenChecks == 0) expectWayOn();
  }
}

INSTANTIATE_TEST_SUITE_P(Seed, Restless,
                         testing::Range(setting("ZYK_SEED", 1), setting("ZYK_SEED", 1) + setting("ZYK_SEEDS", 4)),
                         testing::PrintToStringParamName());

#include "restless.moc"
