/*
 * Switches to the chosen language at once and marks it as untold until the server replies.
 */
#include "account/ChosenLanguage.h"

#include "account/StoredOf.h"
#include "core/net/APICallManager.h"

static StoredOfUser<int> isNewest{"language-untold"};

void ChosenLanguage::tell(const QString& language) {
  DataManager::Instance().LANGUAGE = language;
  isNewest = true;
  const auto onReply = [language](const APICallManager::Json&) {
    // After "de" and then "fr", the reply to "de" finds "fr" here and leaves the mark for the
    // second reply.
    if (language == DataManager::Instance().LANGUAGE) isNewest.forget();
  };
  static const Owner client;
  APICallManager::Instance().Ask({.path = "user/set-language", .fields = {{"language", language}}, .isSilent = true},
                                 {client, onReply});
}

bool ChosenLanguage::isUntold() { return isNewest; }
