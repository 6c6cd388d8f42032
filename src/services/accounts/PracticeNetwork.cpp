/*
 * Plays a social network inside the program: what is asked of it is answered 0.3 seconds later,
 * and the login lives in a member, so it ends with the program.
 */
#include "services/accounts/PracticeNetwork.h"

#include "platform/Tween.h"

SocialNetwork& socialNetwork() { return PracticeNetwork::Instance(); }

PracticeNetwork& PracticeNetwork::Instance() {
  static PracticeNetwork network;
  return network;
}

/// Unscaled: the game stands still while the network covers it.
void PracticeNetwork::later(std::function<void()> call) { tween::after(owner_, 0.3, std::move(call)).unscaled(); }

bool PracticeNetwork::start(const QString&, std::function<void()> onReady, std::function<void(bool)> onCovered) {
  // Without a network neither callback is kept or called.
  if (answer == PracticeAnswer::Absence) return false;
  onCovered_ = std::move(onCovered);
  later([=, this] {
    isReady_ = true;
    onReady();
  });
  return true;
}

void PracticeNetwork::logIn(std::function<void(Result)> onResult) {
  // start must have set onCovered_ by now; an empty std::function throws when it is called.
  onCovered_(true);
  later([=, this] {
    onCovered_(false);
    // Set before onResult, whose receiver may ask for it. Without the setting the token is
    // "practice-member".
    if (answer == PracticeAnswer::Success) accessToken_ = "practice-" + Config::setting("PRACTICE_MEMBER", "member");
    onResult(answer == PracticeAnswer::Success  ? Result::Success
             : answer == PracticeAnswer::Cancel ? Result::Cancelled
                                                : Result::Failed);
  });
}

void PracticeNetwork::ask(const QStringList&, const QString&, std::function<void(const QString&)> onAsked) {
  later([=] { onAsked("practice"); });
}
