#include "account/ChosenLanguage.h"

#include "account/DataManager.h"
#include "core/net/APICallManager.h"
#include "platform/device/Preferences.h"

namespace {

constexpr auto key = "language-untold";

QString user() { return QString::number(DataManager::Instance().USERID); }

}  // namespace

void ChosenLanguage::tell(const QString& language) {
  DataManager::Instance().LANGUAGE = language;
  preferences().setText(key, user());
  const auto onReply = [language](const APICallManager::Json&) {
    if (language == DataManager::Instance().LANGUAGE) preferences().remove(key);
  };
  static const Owner client;
  APICallManager::Instance().Ask({.path = "user/set-language", .fields = {{"language", language}}, .isSilent = true},
                                 {client, onReply});
}

bool ChosenLanguage::isUntold() { return preferences().getText(key) == user(); }
