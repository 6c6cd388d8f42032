#include "NewManager.h"
#include "account/OwnClub.h"
#include "app/Connecting_Slide.h"
#include "core/config/PageState.h"

namespace {

/// Presses whatever leads on, as long as it takes: no step may lock him in.
class PersistentPlayer : public NewManager, public testing::WithParamInterface<World::Signup> {
 protected:
  void SetUp() override { expect(GetParam()); }

  /// One press, when there is something to press.
  void goOn() {
    if (MainButton* button = next()) tap(*button);
    live(0.4);
  }
  bool comesIntoTheGame() {
    for (int presses = 0; presses < 60 && !isInTheGame(); ++presses) goOn();
    return isInTheGame();
  }

  void beginAnew() {
    preferences().removeAll();
    restart();
  }
  /// The program was ended, and starts again.
  void restart() {
    Modal::Instance().Reset();
    LoginManager::ResetLoginManager();
    DataManager::ResetDataManagerInstance();
    start();
    live(0.5);
  }

 private:
  static Found<MainButton> ifItLeadsOn(MainButton* button) {
    const bool isIt = button && button->isActiveInScene() && button->IsInteractable() && !button->isBusy();
    return isIt && button->ButtonClick ? button : nullptr;
  }
  static Found<MainButton> withTerm(const QQuickItem& parent, const char* term) {
    for (MainButton* button : parent.findChildren<MainButton*>()) {
      const bool isIt = button->labelText && button->labelText->text() == text(term);
      if (isIt && ifItLeadsOn(button)) return button;
    }
    return nullptr;
  }
  Found<MainButton> next() {
    if (ConfirmClub* asked = question()) {
      if (asked->playerName->isEmpty()) asked->playerName->setText("Ada");
      return ifItLeadsOn(asked->btnConfirm);
    }
    if (Modal::Instance().IsVisible()) return withTerm(Modal::Instance(), "Misc/Buttons/Okay");
    if (auto connecting = shown<Connecting_Slide>()) return ifItLeadsOn(connecting->retryBtn);
    if (MainButton* retry = withTerm(PageManager::Instance(), "Game/Retry")) return retry;
    if (shown<TeamSelect_Slide>()) return ifItLeadsOn(tileOf(0));
    auto founding = shown<CreateClub_Slide>();
    if (!founding) return nullptr;
    return ifItLeadsOn(founding->step() == CreateClub_Slide::Hello ? founding->startButton : founding->nextObject);
  }
};

TEST_P(PersistentPlayer, ComesIntoTheGameThoughTheLineIsCutAtAnyStep) {
  for (const char* call : {"public/connect", "public/get-team-create", "public/get-random-manager-name",
                           "user/create-club", "user/create-club-2", "user/set-manager-name"}) {
    server.fail(call, {.isCut = true}, 4);  // it is sent again by itself
    beginAnew();
    EXPECT_TRUE(comesIntoTheGame()) << call;
    EXPECT_NE(ownClub().id, 0) << call;
  }
}

/// The server has heard him, but he has not heard the server.
TEST_P(PersistentPlayer, ComesIntoTheGameThoughAnAnswerIsLost) {
  for (const char* call : {"user/create-club", "user/create-club-2", "user/set-manager-name"}) {
    server.rework([call, lost = 0](const Request& request, Answer answer) mutable {
      if (request.path.endsWith(call) && lost++ == 0) answer.isCut = true;
      return answer;
    });
    beginAnew();
    EXPECT_TRUE(comesIntoTheGame()) << call;
  }
  server.rework({});
}

TEST_P(PersistentPlayer, ComesIntoTheGameThoughTheProgramEndsAtAnyStep) {
  for (int presses = 0; presses < 9; ++presses) {
    beginAnew();
    for (int i = 0; i < presses; ++i) goOn();
    restart();
    // When the club is there already, he comes home instead.
    EXPECT_TRUE(comesIntoTheGame() || PageManager::Instance().CurrentPageState == PageState::Page_ManagerHub)
        << presses << " presses";
    EXPECT_NE(ownClub().id, 0);
  }
}

INSTANTIATE_TEST_SUITE_P(BothWays, PersistentPlayer, testing::Values(World::ChoosesTeam, World::FoundsClub));

}  // namespace
