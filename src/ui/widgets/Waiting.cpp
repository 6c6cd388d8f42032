/*
 * Leads a screen's content through asking, waiting, showing and failing. Ask stores a request and
 * Reload sends it; the answer ends in OnReply or ShowFailed, and each change of stage goes through
 * Enter, which resets the words and both buttons. Delayed steps carry one of two names, by which
 * they are cancelled when a new stage makes them pointless. After a reply is shown, a request that
 * is kept true is handed on to refreshWhenDue.
 */
#include "ui/widgets/Waiting.h"

#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "ui/modals/Messages.h"
#include "ui/widgets/longWait.h"
#include "ui/widgets/whenOnlineAgain.h"

namespace {
constexpr auto showBall = "show ball";
constexpr auto reassure = "reassure";
constexpr double oldStaysFor = 1;  // seconds: on the road most answers come sooner, and the page doesn't flash
}  // namespace

void Waiting::componentComplete() {
  SceneItem::componentComplete();
  content->setActive(false);
  for (MainButton* way : {wayOn, otherWay}) way->setActive(false);
}

void Waiting::Enter(Stage stage, const QString& words) {
  tweens().cancelCalls(*this, showBall);
  // The reassurances outlive the step to Loading, because that step is itself taken by a timer in
  // the middle of the wait.
  if (stage != Stage::Loading) tweens().cancelCalls(*this, reassure);
  stage_ = stage;
  words_ = words;
  content->setActive(stage == Stage::Done);
  // Since both buttons are hidden on each change of stage, a button has to be offered after Enter,
  // not before.
  for (MainButton* way : {wayOn, otherWay}) way->setActive(false);
  Q_EMIT changed();
}

void Waiting::Ask(Request request) {
  stopRefreshing(*this);
  request_ = std::move(request);
  Reload();
}

void Waiting::Reload() {
  isLoading_ = true;
  // Both callbacks below belong to this owner, so replacing it drops those of an older request.
  question_ = std::make_unique<Owner>();
  APICallManager::Instance().Ask(request_.call, {*question_, [this](const Json& reply) { OnReply(reply); }},
                                 {*question_, [this](const QString& reason) { ShowFailed(reason); }});
  // What stands here already stays until the ball appears, but can no longer be tapped.
  content->setEnabled(false);
  wayOn->SetInteractable(false);
  ShowLoading();
  // This has to follow ShowLoading, which cancels everything named reassure and would take this
  // timer with it.
  tween::after(*this, wayOutAfter, [this] { OfferRetry(); }).named(reassure);
}

void Waiting::ShowLoading() {
  tweens().cancelCalls(*this, reassure);
  // With content on screen, an answer after 0.6 seconds replaces it without a ball; from any other
  // stage the ball would have come at 0.3.
  const double patience = stage_ == Stage::Done ? oldStaysFor : ballAppearsAfter;
  tween::after(*this, patience, [this] { Enter(Stage::Loading); }).named(showBall);
  for (const Reassurance& next : reassurances) {
    const auto say = [this, &next] {
      words_ = text(next.term);
      Q_EMIT changed();
    };
    tween::after(*this, next.after, say).named(reassure);
  }
}

void Waiting::OfferRetry() {
  wayOn->setActive(true);
  wayOn->SetInteractable(true);
  wayOn->SetLabel(text("Game/Retry"));
  wayOn->ButtonClick = [this] { Reload(); };
}

bool Waiting::Request::hasFailed(const Json& reply) const {
  using JsonUtilityFunctions::CheckIfJTokenExists;
  return kind != Kind::Whole && (CheckIfJTokenExists(reply, "error") || !CheckIfJTokenExists(reply, "data"));
}

void Waiting::OnReply(const Json& reply) {
  if (request_.hasFailed(reply)) return ShowFailed();
  ShowContent();
  const Request request = request_;  // what is shown may ask for more
  const DueIn due = request.show(reply);
  // ShowContent has just cleared isLoading_, so if it is set here, show itself has asked for
  // something new, and refreshing the old request would get in its way.
  if (!request.isKeptTrue || isLoading_) return;
  const auto refresh = [this, request](const Json& now) -> DueIn {
    // A refresh that fails leaves the page as it stands and gives no new due time.
    if (request.hasFailed(now)) return {};
    ShowContent();
    return request.show(now);
  };
  refreshWhenDue(*this, request.call, refresh, due);
}

void Waiting::ShowFailed(const QString& reason) {
  // Reload has disabled the content, so ShowContent is needed here to make the list usable again;
  // a request that was stopped gets no message.
  if (request_.kind == Kind::More) {
    ShowContent();
    if (reason != APICallManager::stopped) ModalConfig::PopErrorMessage(APICallManager::WordsOf(reason));
    return;
  }
  isLoading_ = false;
  Enter(Stage::Failed, APICallManager::WordsOf(reason));
  OfferRetry();
  if (isOffline(reason)) AwaitLine();
}

/// Loads by itself when the device is online again.
void Waiting::AwaitLine() {
  const auto reload = [this] {
    // The stage may have moved on before the device is online again, and then there is nothing
    // left to retry.
    if (stage_ == Stage::Failed) Reload();
  };
  whenOnlineAgain(*this, reload, reassure);
}

void Waiting::ShowContent() {
  isLoading_ = false;
  Enter(Stage::Done);
  content->setEnabled(true);
}

void Waiting::ShowEmpty(const QString& words, const QString& wayOnText, std::function<void()> onWayOn) {
  Enter(Stage::Empty, words);
  // The function has to be tested before it is moved into the button below; without one, no button
  // appears.
  wayOn->setActive(onWayOn != nullptr);
  wayOn->SetInteractable(true);
  wayOn->SetLabel(wayOnText);
  wayOn->ButtonClick = std::move(onWayOn);
}

void Waiting::OfferOtherWay(const QString& words, std::function<void()> onPress) {
  otherWay->setActive(true);
  otherWay->SetLabel(words);
  otherWay->ButtonClick = std::move(onPress);
}
