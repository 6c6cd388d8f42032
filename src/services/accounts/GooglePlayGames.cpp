/*
 * Keeps a token as a saved game of the games service and remembers whether the user is signed in.
 * Authenticate() only passes the result on; SetAuthenticated() and SetNotAuthenticated() record
 * it, also in the preferences, where SignInAgain() looks. Loading and saving report through the
 * events OnTokenLoaded and OnTokenSaved.
 */
#include "services/accounts/GooglePlayGames.h"

#include <QLocale>

#include "platform/device/Preferences.h"
#include "platform/motion/FrameLoop.h"
#include "services/accounts/GamesService.h"

namespace OrvaneGames {
namespace {

constexpr auto savedGame = "zarvo_token";
constexpr auto signedInKey = "games-signed-in";

}  // namespace

GooglePlayGames& GooglePlayGames::Instance() {
  static GooglePlayGames instance;
  return instance;
}

bool GooglePlayGames::IsAvailable() { return GamesService::Instance().isAvailable(); }

void GooglePlayGames::Authenticate(std::function<void(bool)> callback) {
  GamesService::Instance().signIn(std::move(callback));
}

void GooglePlayGames::SignInAgain() {
  // Only a user with the stored mark is signed in again. A failure leaves the mark in place, so a
  // later call tries once more.
  if (!IsAvailable() || !preferences().has(signedInKey)) return;
  Authenticate([this](bool isSignedIn) { isAuthenticated_ = isSignedIn; });
}

void GooglePlayGames::SetAuthenticated() {
  isAuthenticated_ = true;
  preferences().setInt(signedInKey, 1);
}

void GooglePlayGames::SetNotAuthenticated() {
  isAuthenticated_ = false;
  preferences().remove(signedInKey);
}

QString GooglePlayGames::GetUserName() const { return GamesService::Instance().userName(); }

void GooglePlayGames::LoadToken() {
  GamesService::Instance().load(savedGame, [this](const std::optional<QByteArray>& content) {
    // No content means that reading failed, while empty content means that no token was saved yet.
    // Both hand on an empty text, so listeners must go by the status.
    if (!content) return OnTokenLoaded.raise(TokenStatus::LOAD_ERROR, {});
    OnTokenLoaded.raise(content->isEmpty() ? TokenStatus::NO_TOKEN : TokenStatus::SUCCESS, QString::fromUtf8(*content));
  });
}

void GooglePlayGames::SaveToken(const QString& token) {
  const QString description =
      "Saved game at " + QLocale().toString(gameClock().utcNow().toLocalTime(), QLocale::ShortFormat);
  GamesService::Instance().save(savedGame, token.toUtf8(), description, [=, this](bool isSaved) {
    // The token is handed back only when it was saved; after an error the text is empty.
    OnTokenSaved.raise(isSaved ? TokenStatus::SUCCESS : TokenStatus::SAVE_ERROR, isSaved ? token : QString());
  });
}

}  // namespace OrvaneGames
