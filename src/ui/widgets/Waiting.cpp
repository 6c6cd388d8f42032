#include "ui/widgets/Waiting.h"

#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "ui/modals/Messages.h"
#include "ui/widgets/keepTrue.h"

namespace {
constexpr auto showBall = "show ball";
}

void Waiting::componentComplete() {
  SceneItem::componentComplete();
  content->setActive(false);
  wayOn->setActive(false);
}

void Waiting::enter(Stage stage, const QString& words) {
  tweens().cancelCalls(*this, showBall);
  stage_ = stage;
  words_ = words;
  content->setActive(stage == Stage::Done);
  wayOn->setActive(stage == Stage::Failed);
  Q_EMIT changed();
}

void Waiting::load(Call call, Show show, Kind kind) {
  stopLooking(*this);
  call_ = std::move(call);
  show_ = std::move(show);
  kind_ = kind;
  Reload();
}

void Waiting::Reload() {
  isLoading_ = true;
  question_ = std::make_unique<Owner>();
  APICallManager::Instance().Ask(call_, {*question_, [this](const Json& reply) { OnReply(reply); }},
                                 {*question_, [this](const QString& reason) { ShowFailed(reason); }});
  // What stands here already stays until the ball appears, but can no longer be tapped.
  content->setEnabled(false);
  wayOn->SetInteractable(false);
  ShowLoading();
}

void Waiting::ShowLoading() {
  tween::after(*this, ballAppearsAfter, [this] { enter(Stage::Loading); }).named(showBall);
}

void Waiting::OnReply(const Json& reply) {
  using JsonUtilityFunctions::CheckIfJTokenExists;
  const bool hasFailed = CheckIfJTokenExists(reply, "error") || !CheckIfJTokenExists(reply, "data");
  if (hasFailed && kind_ != Kind::Whole) return ShowFailed();
  ShowContent();
  const Show show = show_;  // it may ask for more
  show(reply);
}

void Waiting::ShowFailed(const QString& reason) {
  if (kind_ == Kind::More) {
    ShowContent();
    if (reason != APICallManager::stopped) ModalConfig::PopErrorMessage(APICallManager::wordsOf(reason));
    return;
  }
  isLoading_ = false;
  enter(Stage::Failed, APICallManager::wordsOf(reason));
  wayOn->SetInteractable(true);
  wayOn->SetLabel(text("Game/Retry"));
  wayOn->ButtonClick = [this] { Reload(); };
}

void Waiting::ShowContent() {
  isLoading_ = false;
  enter(Stage::Done);
  content->setEnabled(true);
}

void Waiting::ShowEmpty(const QString& words, const QString& wayOnText, std::function<void()> onWayOn) {
  enter(Stage::Empty, words);
  wayOn->setActive(onWayOn != nullptr);
  wayOn->SetInteractable(true);
  wayOn->SetLabel(wayOnText);
  wayOn->ButtonClick = std::move(onWayOn);
}
