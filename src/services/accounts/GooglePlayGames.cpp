#include "services/accounts/GooglePlayGames.h"

#include "services/accounts/GamesService.h"

namespace OrvaneGames {
namespace {

constexpr auto savedGame = "zarvo_token";

}  // namespace

GooglePlayGames& GooglePlayGames::Instance() {
  static GooglePlayGames instance;
  return instance;
}

bool GooglePlayGames::IsAvailable() { return GamesService::Instance().isAvailable(); }

void GooglePlayGames::Authenticate(std::function<void(bool)> callback) {
  GamesService::Instance().signIn([=, this](bool isSignedIn) {
    isAuthenticated_ = isSignedIn;
    callback(isSignedIn);
  });
}

QString GooglePlayGames::GetUserName() const { return GamesService::Instance().userName(); }

void GooglePlayGames::LoadToken() {
  GamesService::Instance().load(savedGame, [this](const std::optional<QByteArray>& content) {
    if (!content) return OnTokenLoaded.raise(TokenStatus::LOAD_ERROR, {});
    OnTokenLoaded.raise(content->isEmpty() ? TokenStatus::NO_TOKEN : TokenStatus::SUCCESS, QString::fromUtf8(*content));
  });
}

void GooglePlayGames::SaveToken(const QString& token) {
  GamesService::Instance().save(savedGame, token.toUtf8(), [=, this](bool isSaved) {
    OnTokenSaved.raise(isSaved ? TokenStatus::SUCCESS : TokenStatus::SAVE_ERROR, isSaved ? token : QString());
  });
}

}  // namespace OrvaneGames
