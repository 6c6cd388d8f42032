#include "app/AccountClosing_ModalContent.h"

#include "account/DataManager.h"
#include "app/AppManager.h"
#include "app/FacebookConnectionSystem.h"
#include "app/LoginManager.h"
#include "platform/device/Preferences.h"
#include "services/accounts/GooglePlayGames.h"
#include "services/messages/LocalNotificationHelper.h"
#include "ui/widgets/Order.h"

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
  // When it is gone, the device's token leads to a new one.
  const auto isGone = [own = DataManager::Instance().USERID](const Json& login) {
    bool isNew = false;
    qint64 found = 0;
    const Members member(login);
    member("new_user", isNew);
    member("user", "id", found);
    return isNew || found != own;
  };
  const auto forget = [this](const Json&) {
    setSent(false);
    showResult();
    ClearTokensAndData();
  };
  const auto stay = [this](const Order::Refusal& refusal) {
    setSent(false);
    refusal.Tell();
  };
  placeOrder({.call = {"user/delete-user"},
              .ifLost = lookAt<Json>(LoginManager::question(), isGone),
              .button = confirmButton,
              .blocksTaps = true,
              .onGranted = {*this, forget},
              .onRefused = {*this, stay}});
}

/// Nobody leaves before the device has forgotten him.
void AccountClosing_ModalContent::setSent(bool isSent) {
  isSent_ = isSent;
  closeButton->SetInteractable(!isSent);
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
