/*
 * Plays a social network on the device itself, with answers that come 0.3 seconds after the call.
 * logIn and ask look at the member answer when that delay is over, not when they are called. The
 * login is a text in the preferences and outlasts the program, while isReady_ takes a new start in
 * each run.
 */
#include "services/accounts/SocialNetwork.h"

#include <QUuid>

#include "platform/device/Preferences.h"
#include "platform/motion/Tween.h"
#include "services/reports/Tracker.h"

static constexpr auto key = "practice-network-login";

SocialNetwork& SocialNetwork::Instance() {
  static SocialNetwork network;
  return network;
}

/// Unscaled: the game stands still while the network covers it.
void SocialNetwork::later(std::function<void()> call) { tween::after(owner_, 0.3, std::move(call)).unscaled(); }

bool SocialNetwork::start(const QString&, std::function<void()> onReady, std::function<void(bool)> onCovered) {
  // The caller hears of an absent network by this result alone; neither callback runs.
  if (answer == PracticeAnswer::Absence) return false;
  onCovered_ = std::move(onCovered);
  later([=, this] {
    isReady_ = true;
    onReady();
  });
  return true;
}

void SocialNetwork::logIn(std::function<void(Result)> onResult) {
  // Needs an earlier start that returned true, since that sets onCovered_.
  onCovered_(true);
  later([=, this] {
    onCovered_(false);
    if (answer == PracticeAnswer::Success) {
      // Written before onResult, whose receiver reads accessToken. A member "b7" gives
      // "practice-b7". After a cancelled or failed try an earlier token stays.
      preferences().setText(key, "practice-" + Config::Setting("PRACTICE_MEMBER", "member"));
    }
    onResult(answer == PracticeAnswer::Success  ? Result::Success
             : answer == PracticeAnswer::Cancel ? Result::Cancelled
                                                : Result::Failed);
  });
}

void SocialNetwork::logOut() { preferences().remove(key); }

QString SocialNetwork::accessToken() const { return preferences().getText(key); }

void SocialNetwork::reportActivation() {
  static Tracker network("social_network.jsonl");
  network.send("activation", {});
}

void SocialNetwork::ask(const QStringList&, const QString&, std::function<void(const QString&)> onAsked) {
  later([=, this] {
    // Cancel and Failure both give the empty id; a request that succeeds gets a new one each time.
    onAsked(answer == PracticeAnswer::Success ? QUuid::createUuid().toString(QUuid::WithoutBraces) : QString());
  });
}
