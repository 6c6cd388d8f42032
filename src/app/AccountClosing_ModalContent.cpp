#include "app/AccountClosing_ModalContent.h"

#include "account/DataManager.h"
#include "app/AppManager.h"
#include "app/FacebookConnectionSystem.h"
#include "app/LoginManager.h"
#include "platform/device/Preferences.h"
#include "services/accounts/GooglePlayGames.h"
#include "services/messages/LocalNotificationHelper.h"
#include "ui/orders/Order.h"

namespace {

/// Preferences, everything held in memory, and the logins of the services outside.
void ClearTokensAndData() {
  // Read before DataManager is reset.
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
  isClosed_ = asked.isClosed;
  const bool isRestart = asked.type == AccountClosingModal::ConfirmType::RESTART;
  if (isClosed_) {
    mainLabel->setTerm(isRestart ? "Users/account_restarted" : "Users/account_closed");
  } else {
    mainLabel->setTerm(isRestart ? "Users/confirm_restartaccount" : "Users/confirm_closeaccount");
  }
  confirmButton->CancelConfirmAnimation(true);
  confirmButton->useConfirm = !isClosed_;
  confirmButton->ButtonClick = [this, type = asked.type] { isClosed_ ? Close() : CloseAccount(type); };
  cancelButton->ButtonClick = [this] { Close(); };
  for (MainButton* button : {cancelButton, closeButton}) button->setActive(!isClosed_);
}

/// Without a connection this may take long. The user may close the modal meanwhile; the result is shown on any page.
void AccountClosing_ModalContent::CloseAccount(AccountClosingModal::ConfirmType type) {
  static const Owner client;
  // Once the account is closed, the device's token leads to a new one.
  const auto isGone = [own = DataManager::Instance().USERID](const Json& login) {
    bool isNew = false;
    qint64 found = 0;
    const Members member(login);
    member("new_user", isNew);
    member("user", "id", found);
    return isNew || found != own;
  };
  const auto forget = [type] {
    const AccountClosingModal closed{.type = type, .isClosed = true};
    auto* question = Modal::Instance().Find<AccountClosing_ModalContent>();
    question ? question->Set(closed) : openModal(closed);
    ClearTokensAndData();
  };
  placeOrder({.call = {"user/delete-user"},
              .ifLost = proofFrom<Json>(LoginManager::LoginCall(), isGone),
              .blocksTaps = true,
              .onGranted = {client, forget}});
}

/// Once the account is closed, closing the modal ends the program.
void AccountClosing_ModalContent::Close() { isClosed_ ? AppManager::Instance().QuitApp() : ModalContent::Close(); }
