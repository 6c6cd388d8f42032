#include "settings/GoogleLink.h"

#include "account/DataManager.h"
#include "app/SelectClubModal.h"
#include "core/net/APICallManager.h"
#include "platform/Translations.h"
#include "services/accounts/GooglePlayGames.h"
#include "ui/modals/ModalContent.h"
#include "ui/navigation/PageManager.h"

using JsonUtilityFunctions::CheckIfJTokenExists;
using OrvaneGames::GooglePlayGames;

namespace GoogleLink {
namespace {

using Status = GooglePlayGames::TokenStatus;

GooglePlayGames& games() { return GooglePlayGames::Instance(); }

/// Goes on when its page is left: half a link would keep the user out of both accounts.
struct Attempt {
  static inline const Owner owner;

  Callback<> onDone;

  void end() const {
    PageManager::HideLoadingOverlay();
    onDone();
  }

  /// Signed out again, so that the next attempt starts from the beginning.
  void giveUp() const {
    games().SetNotAuthenticated();
    end();
  }

  void fail() const {
    giveUp();
    ModalConfig::PopErrorMessage(text("Game/Error/auth_failed"));
  }

  /// For a refusal that the user has already been told.
  APICallManager::OnFail onFail() const {
    return {owner, [attempt = *this](const QString&) { attempt.giveUp(); }};
  }

  void tellServer() const {
    const auto onReply = [attempt = *this](const Json& reply) {
      if (CheckIfJTokenExists(reply, "error")) return attempt.fail();
      games().SetAuthenticated();
      attempt.end();
    };
    APICallManager::Instance().Ask({.path = "user/connect-google", .isGet = true, .tellsUser = true}, {owner, onReply},
                                   onFail());
  }

  void keepThisLogin() const {
    games().OnTokenSaved.set(owner, [attempt = *this](Status status, const QString&) {
      games().OnTokenSaved.clear();
      status == Status::SUCCESS ? attempt.tellServer() : attempt.fail();
    });
    games().SaveToken(DataManager::ApiToken());
  }

  /// The service already keeps the login of another account.
  void compareWith(const QString& token) const {
    const auto onReply = [attempt = *this, token](const Json& reply) {
      if (CheckIfJTokenExists(reply, "error")) return attempt.fail();
      Zarvo::DoubleClubs clubs;
      Members{reply}("data", "double_clubs", clubs);
      if (!clubs.areTwo()) return attempt.keepThisLogin();  // the other account has no club
      PageManager::HideLoadingOverlay();                    // the login is linked only when the user has chosen
      openModal(SelectClubModal{clubs, ClubConflictLoginType::Google, "Google", token}, attempt.onDone);
    };
    APICallManager::Instance().Ask({.path = "user/get-double-users-google",
                                    .fields = {{"google_token", token}},
                                    .isSentOnce = true,
                                    .tellsUser = true},
                                   {owner, onReply}, onFail());
  }

  void onToken(Status status, const QString& token) const {
    if (status == Status::NO_TOKEN) return keepThisLogin();
    if (status != Status::SUCCESS) return fail();
    token == DataManager::ApiToken() ? tellServer() : compareWith(token);
  }
};

}  // namespace

bool isPossible() { return GooglePlayGames::IsAvailable(); }
bool isMade() { return isPossible() && games().IsAuthenticated(); }

void make(const Owner& owner, std::function<void()> onDone) {
  const Attempt attempt{{owner, std::move(onDone)}};
  PageManager::ShowLoadingOverlay();
  games().Authenticate([attempt](bool isSignedIn) {
    if (!isSignedIn) return attempt.fail();
    games().OnTokenLoaded.set(attempt.owner,
                              [attempt](Status status, const QString& token) { attempt.onToken(status, token); });
    games().LoadToken();
  });
}

}  // namespace GoogleLink
