/*
 * Keeps a stored flag around a silent server call, so that a report without a reply is sent again
 * by sendIfUnheard(), even in a later run.
 */
#include "ui/lessons/FirstMatchReport.h"

#include "account/StoredOf.h"
#include "core/net/APICallManager.h"
#include "ui/lessons/TutorialProgress.h"

namespace {

StoredOfUser<int> isUnheard{"first-match-unheard"};

}  // namespace

void FirstMatchReport::send() {
  // Set before the call goes out: if the program ends while it waits, the flag is still there.
  isUnheard = true;
  const auto onReply = [](const Json& reply) {
    isUnheard.forget();
    if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "error")) markDone(TutorialEvent::RETENTION_REWARD_CHECK);
  };
  // Static, so that the owner of the callback outlives whatever page called send().
  static const Owner client;
  APICallManager::Instance().Ask({.path = "tutorial/start-tutorial-retention", .isSilent = true}, {client, onReply});
}

void FirstMatchReport::sendIfUnheard() {
  if (isUnheard) send();
}
