#include "club/identity/sendChange.h"

#include "platform/Translations.h"

void sendChange(MainButton& confirm, Label& mistake, const QString& path, APICallManager::Fields fields,
                std::function<void(const Json&)> onChanged) {
  if (confirm.isBusy()) return;
  confirm.SetBusy(true);
  mistake.setText({});
  const auto onReply = [&confirm, &mistake, onChanged = std::move(onChanged)](const Json& reply) {
    confirm.SetBusy(false);
    if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "error")) {
      return mistake.setText(translations().text("Users/Not accepted"));
    }
    onChanged(reply.value("data", Json::object()));
  };
  const auto onFail = [&confirm, &mistake](const QString&) {
    confirm.SetBusy(false);
    if (mistake.text().isEmpty()) mistake.setText(translations().text("Game/Error/No Connection"));
  };
  const auto onReason = [&mistake](const QString& reason) { mistake.setPlainText(reason); };
  APICallManager::Instance().PostNoRepost(std::move(fields), path, {confirm, onReply}, {confirm, onFail},
                                          {confirm, onReason});
}
