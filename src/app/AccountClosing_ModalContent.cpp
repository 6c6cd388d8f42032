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
  setSent(true);
  const auto onReply = [this](const Json& reply) {
    setSent(false);
    if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "error")) return ModalConfig::PopFailure();
    showResult();
    ClearTokensAndData();
  };
  // The answer is lost. Whether the account is still there shows when it signs in again.
  const auto onFail = [this](const QString& told) {
    setSent(false);
    if (told == APICallManager::stopped) return;
    LoginManager::Instance().isConnected = false;
    AppManager::Instance().GoToLoginPage();
  };
  APICallManager::Instance().Ask({.path = "user/delete-user", .isSentOnce = true}, {*this, onReply}, {*this, onFail});
}

/// Nobody leaves before the device has forgotten him, also when a message from outside opens another page meanwhile.
void AccountClosing_ModalContent::setSent(bool isSent) {
  isSent_ = isSent;
  confirmButton->SetBusy(isSent);
  isSent ? PageManager::ShowLoadingOverlay() : PageManager::HideLoadingOverlay();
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
void AccountClosing_ModalContent::Close() {
  if (isSent_) return;
  isClosed_ ? AppManager::Instance().QuitApp() : ModalContent::Close();
}
