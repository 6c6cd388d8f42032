#include "ui/lessons/FirstMatchReport.h"

#include "account/DataManager.h"
#include "account/Stored.h"
#include "core/net/APICallManager.h"
#include "ui/lessons/TutorialProgress.h"

namespace {

StoredText whoseIsUnheard{"first-match-unheard"};

QString user() { return QString::number(DataManager::Instance().USERID); }

}  // namespace

void FirstMatchReport::send() {
  whoseIsUnheard = user();
  const auto onReply = [](const Json& reply) {
    whoseIsUnheard = QString();
    if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "error")) markDone(TutorialEvent::RETENTION_REWARD_CHECK);
  };
  static const Owner client;
  APICallManager::Instance().Ask({.path = "tutorial/start-tutorial-retention", .isSilent = true}, {client, onReply});
}

void FirstMatchReport::sendIfUnheard() {
  if (whoseIsUnheard == user()) send();
}
