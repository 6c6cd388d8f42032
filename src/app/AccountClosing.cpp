/*
 * Runs the closing or restarting of an account inside one modal. Ask puts the question, its
 * confirm button posts the request through closeAccount, and a reply without an error lets
 * showResult turn the same modal into the final message before ClearTokensAndData wipes the
 * device. From then on the button and the hiding of the modal both quit the program.
 */
#include "app/AccountClosing.h"

#include "account/DataManager.h"
#include "app/AppManager.h"
#include "app/FacebookConnectionSystem.h"
#include "app/LoginManager.h"
#include "platform/Preferences.h"
#include "platform/Translations.h"
#include "services/accounts/GooglePlayGames.h"
#include "ui/modals/Modal.h"
#include "ui/modals/SystemMessages.h"

namespace AccountClosing {
namespace {

void showResult(ConfirmModal_ModalContent& question, ConfirmType type) {
  question.mainLabel->setTerm(type == ConfirmType::RESTART ? "Users/account_restarted" : "Users/account_closed");
  question.confirmButton->CancelConfirmAnimation(true);
  // Takes back what Ask has set: the button now ends the program and must act on the first click.
  question.confirmButton->useConfirm = false;
  question.confirmButton->setKind("go");
  question.closeButton->setActive(false);
  // There is no user left to play on, so the back key ends the program too.
  const auto quit = [] { AppManager::Instance().QuitApp(); };
  question.confirmButton->ButtonClick = Modal::Instance().OnBeforeHide = quit;
}

void closeAccount(ConfirmModal_ModalContent& question, ConfirmType type) {
  APICallManager::Instance().PostNoRepost({}, "user/delete-user",
                                          {question, [&question, type](const Json& reply) {
                                             // A refusal only hides the modal. Nothing on the
                                             // device is cleared, so the account stays usable.
                                             if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "error")) {
                                               return Modal::Instance().Hide();
                                             }
                                             showResult(question, type);
                                             ClearTokensAndData();
                                           }});
}

}  // namespace

void Ask(ConfirmType type) {
  auto* question = Modal::Instance().SetContent<ConfirmModal_ModalContent>("Modals/ConfirmModal_ModalContent");
  if (!question) return;
  question->mainLabel->setTerm(type == ConfirmType::RESTART ? "Users/confirm_restartaccount"
                                                            : "Users/confirm_closeaccount");
  question->cancelButton->setActive(false);
  question->closeButton->ButtonClick = [] { Modal::Instance().Hide(); };
  question->confirmButton->setKind("danger");
  question->confirmButton->useConfirm = true;
  question->confirmButton->SetLabel(translations().text("Misc/Buttons/Okay"));
  question->confirmButton->ButtonClick = [question, type] { closeAccount(*question, type); };
  Modal::Instance().Show();
}

void ClearTokensAndData() {
  // Asked before the answers are forgotten.
  const DataManager& state = DataManager::Instance();
  const bool isLinked = state.FacebookIsConnected() && state.FacebookIsLoggedIn();
  auto& games = OrvaneGames::GooglePlayGames::Instance();
  // Kept in a variable because the two calls that sign out below run only after everything else
  // has been reset.
  const bool isSignedIn = games.IsAvailable() && games.IsAuthenticated();

  preferences().removeAll();
  preferences().flush();
  // When a call is refused with status 403, AppManager::OnCallFailed takes an empty token as the
  // sign that the account is closed, and then neither shows a message nor signs in anew.
  DataManager::ApiToken().clear();
  DataManager::ResetDataManagerInstance();
  LoginManager::ResetLoginManager();
  if (isSignedIn) {
    games.SaveToken({});
    games.SetNotAuthenticated();
  }
  if (isLinked) FacebookConnectionSystem::FacebookDisconnect();
}

}  // namespace AccountClosing
