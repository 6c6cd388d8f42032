/*
 * Fills in three plain windows: a message, the question whether to quit, and a yes-or-no question.
 * Each Set writes the texts and binds the buttons; the buttons close the window, quit the
 * application or pass the answer on to the caller's callbacks.
 */
#include "ui/modals/SystemMessages.h"

#include <QCoreApplication>

#include "account/OwnClub.h"
#include "core/config/Config.h"
#include "core/config/PageState.h"
#include "core/util/SpriteHelper.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"

void DataError_MoadalContent::Set(const MessageModal& message) {
  // A wait that is still shown would go on taking the taps meant for this message.
  PageManager::HideLoadingOverlay();
  message_ = message;
  buttonClose->ButtonClick = [this] { Close(); };
  // No words at all leave the text of the template, while an empty string brings the one about the
  // missing connection.
  if (message.words) SetErrorMessge(*message.words);
  if (!message.details.isEmpty()) errorMsg->setText(errorMsg->text() + "\n\n<size=18>" + message.details + "</size>");
}

bool DataError_MoadalContent::Tells(const MessageModal& message) const {
  // The names are compared by their characters, as equal ones may lie at different addresses.
  return message.words == message_.words && QByteArray(message.modal) == message_.modal;
}

void DataError_MoadalContent::Close() {
  ModalContent::Close();
  if (!message_.leadsToNextMatch) return;
  PageManager& pages = PageManager::Instance();
  pages.ShowPage(PageState::Page_Next_Match);
  pages.PopPageOutOfHistory();  // otherwise "back" would only lead to this message again
}

void DataError_MoadalContent::SetErrorMessge(const QString& message) {
  errorMsg->setText(!message.isEmpty()
                        ? message
                        : text("Game/Error/No Connection") + "\n" + text("Game/Error/An Error occured when loading"));
}

void ExitApp_ModalContent::Set(const ExitAppModal&) {
  QString question = text("Game/Quit/Question").replace("[game]", Config::GAME_NAME);
  // An id of 0 means that there is no club which could wait for the user.
  if (ownClub().id != 0) question += " " + text("Game/Quit/Club waits");
  textLabel->setText(question);
  exitBtn->ButtonClick = [] { QCoreApplication::quit(); };
  cancelBtn->ButtonClick = [this] { Close(); };
}

void ConfirmModal_ModalContent::Set(const ConfirmModal& question) {
  SetContent(question.term, question.onConfirm, question.onCancel);
  // What the question is about may be over, such as a match.
  eachFrame([this, onConfirm = question.onConfirm] {
    // An empty callback is no reason to close; one whose owner has gone is.
    if (onConfirm && onConfirm.isOrphaned()) Close();
  });
  // Without a price the button keeps the label it has.
  if (question.price <= 0) return;
  confirmButton->SetLabel(text("Misc/Buttons/Confirm") + "  " + SpriteHelper::CREDIT_COIN + " " +
                          QString::number(question.price));
}

void ConfirmModal_ModalContent::SetContent(const QString& message, const Action& onConfirm, const Action& onCancel) {
  mainLabel->setTerm(message);
  // The untranslated term decides here: one that begins with this prefix gets a red button, any
  // other a green one.
  const bool givesUpClub = message.startsWith("Users/confirm_");
  confirmButton->SetButtonColor(givesUpClub ? MainButton::ButtonColors::Red : MainButton::ButtonColors::Green);
  // The window closes before the answer runs, so an answer that opens another window doesn't have
  // it closed again by this one. The action is copied, since the reference ends with SetContent.
  const auto closeThen = [this](const Action& answer) {
    return [this, answer] {
      Close();
      answer();
    };
  };
  confirmButton->ButtonClick = closeThen(onConfirm);
  cancelButton->ButtonClick = closeButton->ButtonClick = closeThen(onCancel);
}
