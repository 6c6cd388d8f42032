/*
 * Searches for an earlier account through a social network or the games service, and connects the
 * game to it by the token that is found. Both ways show the loading overlay, wait for a login and
 * end in moveTo or, with a message where there is something to say, in end. moveTo notes whether
 * the account has a club, and wasFound hands that on once. The callbacks belong to one owner that
 * lasts as long as the program, not to a page.
 */
#include "first_steps/old_club/OldClub.h"

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "app/LoginManager.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "services/accounts/GooglePlayGames.h"
#include "services/accounts/Orvane_FBModule.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"

using OrvaneGames::GooglePlayGames;

namespace OldClub {
namespace {

const Owner search;
bool isBack = false;

// Without a reason the overlay goes and nothing is said, as when the login itself failed.
void end(const char* reason = nullptr) {
  PageManager::HideLoadingOverlay();
  if (reason) ModalConfig::PopErrorMessage(text(reason));
}

void endWithoutClub() { end("Game/Error/Club could not be found"); }

void moveTo(const QString& token, std::function<void()> onMoved = {}) {
  LoginManager::Instance().ConnectAs(token, [onMoved] {
    // Worked out after the connection, when ownClub is that of the account moved to.
    isBack = ownClub().id != 0;
    Orvane_DeltaDNA::SendTutorialEvent(1, 2, 20);
    if (onMoved) onMoved();
  });
}

/// The search failed: it is unknown whether there is an old club.
void onNoAnswer(const QString& reason) {
  end();
  // A request that was stopped isn't worth a message, other failures are.
  if (reason != APICallManager::stopped) ModalConfig::PopErrorMessage(APICallManager::WordsOf(reason));
}

void onNetworkLogin(const QString& facebookToken) {
  const auto onReply = [facebookToken](const Json& reply) {
    if (reply.contains("error") || !JsonUtilityFunctions::CheckIfJTokenExists(reply, "data")) return endWithoutClub();
    QString token;
    Members{reply["data"]}.ifReadable("token", token);
    if (token.isEmpty()) return end("Users/Sorry, no club was found");
    // Kept once the server knows an account for it, and before the game moves there.
    DataManager::Instance().FacebookToken = facebookToken;
    moveTo(token);
  };
  APICallManager::Instance().Ask(
      {.path = "user/reconnect-facebook", .fields = {{"facebook_token", facebookToken}}, .isSentOnce = true},
      {search, onReply}, {search, onNoAnswer});
}

void onSavedGame(GooglePlayGames::TokenStatus status, const QString& token) {
  GooglePlayGames::Instance().SetNotAuthenticated();  // set again only when the user chooses the club that it leads to
  if (status != GooglePlayGames::TokenStatus::SUCCESS) return endWithoutClub();
  // Token and user id are read before moveTo, since they change with the account. The callback
  // needs those of the account that was left, to unlink it.
  const QString left = DataManager::ApiToken();
  const qint64 leftUser = DataManager::Instance().USERID;
  moveTo(token, [=] {
    GooglePlayGames::Instance().SetAuthenticated();
    // The saved token led back to the same account, so there is nothing to unlink. Without this
    // the account in use would be disconnected.
    if (token == left) return;
    APICallManager::Instance().Ask(
        {.path = "user/reconnect-google",
         .fields = {{"disconnect_token", left}, {"disconnect_user_id", QString::number(leftUser)}},
         .isSilent = true});
  });
}

}  // namespace

void findWithNetwork() {
  PageManager::ShowLoadingOverlay();
  Orvane_FBModule& network = Orvane_FBModule::Instance();
  network.OnFBLogIn = onNetworkLogin;
  network.OnFBLoginFail = [] { end(); };
  network.OnFBInitNoToken = [] { end("Game/Error/auth_failed"); };  // this device has no such network
  network.InitializeAndLogin();
}

void findWithGamesService() {
  PageManager::ShowLoadingOverlay();
  GooglePlayGames& games = GooglePlayGames::Instance();
  games.Authenticate([&games](bool isSignedIn) {
    if (!isSignedIn) return endWithoutClub();
    // Removing first keeps a repeated search from being answered twice. The handler is added
    // before LoadToken, so the answer can't be missed.
    games.OnTokenLoaded.remove(search);
    games.OnTokenLoaded.add(search, onSavedGame);
    games.LoadToken();
  });
}

// Reading clears the flag, so a later visit to the landing page gets the usual greeting.
bool wasFound() { return std::exchange(isBack, false); }

void tellIfDeleted() {
  if (!LoginManager::Instance().wasClubDeleted) return;
  ModalConfig::PopStaffModalNoButton(StaffMembers::SECRETARY, text("Users/clubinactive_startnew"), true);
}

}  // namespace OldClub
