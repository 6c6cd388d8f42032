#include "ui/lessons/FirstMatchReport.h"

#include "account/DataManager.h"
#include "core/net/APICallManager.h"
#include "platform/device/Preferences.h"
#include "ui/lessons/TutorialProgress.h"

namespace {

constexpr auto key = "first-match-unheard";

QString user() { return QString::number(DataManager::Instance().USERID); }

}  // namespace

void FirstMatchReport::send() {
  preferences().setText(key, user());
  const auto onReply = [](const Json& reply) {
    preferences().remove(key);
    if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "error")) markDone(TutorialEvent::RETENTION_REWARD_CHECK);
  };
  static const Owner client;
  APICallManager::Instance().Ask({.path = "tutorial/start-tutorial-retention", .isSilent = true}, {client, onReply});
}

void FirstMatchReport::sendIfUnheard() {
  if (preferences().getText(key) == user()) send();
}
