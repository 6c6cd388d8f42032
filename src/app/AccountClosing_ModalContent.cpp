#include "app/AccountClosing_ModalContent.h"

#include "account/DataManager.h"
#include "app/AppManager.h"
#include "app/FacebookConnectionSystem.h"
#include "app/LoginManager.h"
#include "platform/device/Preferences.h"
#include "services/accounts/GooglePlayGames.h"
#include "services/messages/LocalNotificationHelper.h"
#include "ui/navigation/PageManager.h"

namespace {

/// Preferences, everything held in memory, and the logins of the services outside.
void ClearTokensAndData() {
  // Asked before the answers are forgotten.
  const DataManager& state = DataManager::Instance();
  const bool isLinked = state.FacebookIsConnected() && state.FacebookIsLoggedIn();
  auto& games = OrvaneGames::GooglePlayGames::Instance();
  const bool isSignedIn = games.IsAvailable() && games.IsAuthenticated();

  LocalNotificationHelper::CancelAll();
  preferences().removeAll();
  preferences().flush();
  DataManager::ApiToken().clear();
  DataManager::ResetDataManagerInstance();
  LoginManager::ResetLoginManager();
  if (isSignedIn) {
    games.SaveToken({});
    games.SetNotAuthenticated();
  }
  if (isLinked) FacebookConnectionSystem::FacebookDisconnect();
}

}  // namespace

void AccountClosing_ModalContent::Set(const AccountClosingModal& asked) {
  type_ = asked.type;
  const bool isRestart = type_ == AccountClosingModal::ConfirmType::RESTART;
  mainLabel->setTerm(isRestart ? "Users/confirm_restartaccount" : "Users/confirm_closeaccount");
  confirmButton->useConfirm = true;
  confirmButton->ButtonClick = [this] { closeAccount(); };
}

void AccountClosing_ModalContent::closeAccount() {
  PageManager::ShowLoadingOverlay();  // nobody leaves before the device has forgotten him
  const auto onReply = [this](const Json& reply) {
    PageManager::HideLoadingOverlay();
    if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "error")) return ModalConfig::PopFailure();
    showResult();
    ClearTokensAndData();
  };
  // The answer is lost. Whether the account is still there shows when it signs in again.
  const auto onFail = [](const QString& told) {
    PageManager::HideLoadingOverlay();
    if (told == APICallManager::stopped) return;
    LoginManager::Instance().isConnected = false;
    AppManager::Instance().GoToLoginPage();
  };
  APICallManager::Instance().Ask({.path = "user/delete-user", .isSentOnce = true}, {*this, onReply}, {*this, onFail});
}

void AccountClosing_ModalContent::showResult() {
  const bool isRestart = type_ == AccountClosingModal::ConfirmType::RESTART;
  mainLabel->setTerm(isRestart ? "Users/account_restarted" : "Users/account_closed");
  confirmButton->CancelConfirmAnimation(true);
  confirmButton->useConfirm = false;
  closeButton->setActive(false);
  confirmButton->ButtonClick = [this] { Close(); };
  isClosed_ = true;
}

/// When there is no user left to play on, the back key ends the program, too.
void AccountClosing_ModalContent::Close() { isClosed_ ? AppManager::Instance().QuitApp() : ModalContent::Close(); }
