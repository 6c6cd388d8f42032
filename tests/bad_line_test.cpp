#include "NewDevice.h"
#include "app/Connecting_Slide.h"
#include "home/ManagerHub_Slide.h"
#include "platform/Translations.h"
#include "ui/navigation/LoadingSpinner.h"

/// What a server may do instead of answering.
struct Trouble {
  const char* name;
  Answer answer;
  int times = 1;
};

std::ostream& operator<<(std::ostream& out, const Trouble& trouble) { return out << trouble.name; }

/// From the first start to the home screen, with a server that fails at one of the steps: whatever it does, a few taps
/// on what is offered lead home.
class BadLineTest : public NewDevice, public testing::WithParamInterface<std::tuple<const char*, Trouble>> {
 protected:
  void SetUp() override {
    NewDevice::SetUp();
    // The client gives up by real time: only the answer that never comes is that late, however slow the machine is.
    if (std::get<Trouble>(GetParam()).answer.delay > 0) APICallManager::longestCall = 2000;
  }
  void TearDown() override {
    APICallManager::longestCall = usually_;
    NewDevice::TearDown();
  }

  static bool isHome() {
    const auto hub = shown<ManagerHub_Slide>();
    return hub && !hub->quests->dailyQuestsHolder->childItems().isEmpty();
  }
  /// The first one that can be tapped; with a label only one that says so.
  static Found<MainButton> buttonIn(QQuickItem* item, const QString& label = {}) {
    if (!item || !item->isVisible()) return nullptr;
    if (auto* button = qobject_cast<MainButton*>(item)) {
      const bool isMeant = label.isEmpty() || button->labelText->shownText() == label;
      return isMeant && button->IsInteractable() ? button : nullptr;
    }
    for (QQuickItem* child : item->childItems()) {
      if (MainButton* button = buttonIn(child, label)) return button;
    }
    return nullptr;
  }
  /// What the player is offered: a message's answer, or the page's way to try again.
  static Found<MainButton> offered() {
    if (PageManager::Instance().loadingSpinner->IsShown()) return nullptr;
    if (Modal::Instance().IsVisible()) return buttonIn(Modal::Instance().CurrentContent());
    return buttonIn(PageManager::Instance().CurrentSlide.data(), text("Game/Retry"));
  }

 private:
  const int usually_ = APICallManager::longestCall;
};

TEST_P(BadLineTest, AFewTapsLeadHome) {
  const auto& [path, trouble] = GetParam();
  server.fail(path, trouble.answer, trouble.times);
  const QPointer<Slide> before = PageManager::Instance().CurrentSlide.data();
  start();
  ASSERT_TRUE(passUntil([&] { return !before && shown<Connecting_Slide>(); }));
  for (int taps = 0; taps < 6 && !isHome(); ++taps) {
    ASSERT_TRUE(passUntil([] { return isHome() || offered(); })) << "nothing leads on after " << taps << " taps";
    if (!offered()) break;
    pass(1);  // until it has come in
    if (MainButton* button = offered()) tap(*button);
  }
  EXPECT_TRUE(passUntil(isHome));
  takeLog();
}

INSTANTIATE_TEST_SUITE_P(
    All, BadLineTest,
    testing::Combine(testing::Values("public/connect", "club/get-manager-hub", "shop/get-skus"),
                     testing::Values(Trouble{"Cut", {.isCut = true}, 4},
                                     Trouble{"Half", {.body = "{}  ", .isHalf = true}, 4},
                                     Trouble{"Silence", {.delay = 600'000}},
                                     Trouble{"Forbidden", {.status = 403, .body = R"({"status": 403})"}},
                                     Trouble{"Broken", {.status = 500}}, Trouble{"ErrorPage", {.body = "<html>"}},
                                     Trouble{"EmptyData", {.body = R"({"data": []})"}},
                                     Trouble{"NoData", {.body = "{}"}},
                                     Trouble{"Refusal", {.body = R"({"error": "auth_failed"})"}},
                                     Trouble{"Maintenance", {.body = R"({"backup": 1})"}},
                                     Trouble{"OldVersion", {.body = R"({"version_deprecated": 1})"}})),
    [](const auto& info) {
      return QString(std::get<0>(info.param)).section('/', -1).remove('-').toStdString() + std::get<1>(info.param).name;
    });
