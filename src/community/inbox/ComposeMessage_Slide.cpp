/*
 * Writes a message to one manager and sends it, keeping the draft outside of the slide so that it
 * survives leaving the page. OnShow takes the recipient from the page options and puts an earlier
 * draft back; from then on each edit is stored under the pair of user and club id. The draft goes
 * away when the user cancels or the server accepts the message. A refusal or a failure leaves it,
 * so that he can try again.
 */
#include "community/inbox/ComposeMessage_Slide.h"

#include "account/DataManager.h"
#include "account/OfUser.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "platform/motion/ItemTween.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"
#include "ui/navigation/whenUncovered.h"
#include "ui/orders/Order.h"

namespace {

constexpr double statusTime = 1.5;  // seconds

/// What the user has written to a manager, until it is sent or he cancels it. It stands there when he comes back.
OfUser<std::map<std::pair<QString, qint64>, QString>> unsentLetters;

void openInbox() { PageManager::Instance().ShowPage(PageState::Page_Inbox); }

}  // namespace

void ComposeMessage_Slide::componentComplete() {
  Slide::componentComplete();
  messageSentOverlay->setActive(false);
  buttonCancel->ButtonClick = [this] {
    unsentLetters->erase({userId_, clubId_});
    openInbox();
  };
  buttonSendMessage->ButtonClick = [this] { SendMessage(); };
}

void ComposeMessage_Slide::OnShow() {
  const auto told = PageManager::Instance().GetPageOptions().Get<ComposePage>();
  userId_ = QString::number(told.user);
  clubId_ = told.club;
  // "manager / club"; a flag may stand in it.
  const QStringList names = RichText::withoutTags(told.to).split(" / ");
  // Only the first " / " separates: "Anna / Red / Blue" gives the manager "Anna" and the club "Red
  // / Blue". Without a separator the club is empty.
  recipient->showManager(userId_, names.front().trimmed(), names.mid(1).join(" / ").trimmed(), {});
  answered->setActive(!told.answers.isEmpty());
  answeredText->setPlainText(told.answers);
  const auto unsent = unsentLetters->find({userId_, clubId_});
  if (unsent != unsentLetters->end()) mailContent->setText(unsent->second);
  // Connected after the draft has been put back, so that filling the field is not taken for an
  // edit.
  connect(mailContent, &MessageField::textChanged, this, [this] {
    (*unsentLetters)[{userId_, clubId_}] = mailContent->text();
  });
}

void ComposeMessage_Slide::SendMessage() {
  constexpr int shortest = 2;  // characters
  const QString text = mailContent->text().trimmed();
  // One of the two ids is enough. A user id that is no number counts as 0.
  const bool hasRecipient = clubId_ != 0 || userId_.toLongLong() != 0;
  // Measured after trimming: " a " has one character and is refused, while "ok" passes.
  if (text.size() < shortest || !hasRecipient) return MessageError();
  // Copied, because the answer may come when the slide no longer exists, and the draft must still
  // be found then.
  const std::pair to(userId_, clubId_);
  // The user is told in any case; only the button needs the slide to be alive.
  const auto refuse = [page = QPointer(this)](const Order::Refusal& refusal) {
    if (page) page->buttonSendMessage->SetBusy(false);
    refusal.tell();
  };
  const auto onReply = [page = QPointer(this), refuse, to](const Json& reply) {
    // An answer that arrives can still be a refusal, so this is checked before the draft is
    // erased.
    if (const auto refusal = Order::Refusal::in(reply)) return refuse(*refusal);
    unsentLetters->erase(to);
    if (page) page->MessageSent();
  };
  const auto onFail = [refuse](const QString& failure) { refuse(Order::Refusal::after(failure)); };
  const DataManager& user = DataManager::Instance();  // who hears of it wherever he is by then
  buttonSendMessage->SetBusy(true);
  // When the answer is lost, nothing can tell whether the message was sent, and nobody wants to read it twice.
  APICallManager::Instance().Ask(
      {.path = "user/send-message",
       .fields = {{"user_id", userId_}, {"club_id", QString::number(clubId_)}, {"content", text}},
       .isOrder = true},
      {user, onReply}, {user, onFail});
}

/// What was written stays.
void ComposeMessage_Slide::MessageError() {
  ShowStatus("Game/Error/Oops");
  tween::after(*this, statusTime, [this] { messageSentOverlay->setActive(false); });
}

void ComposeMessage_Slide::MessageSent() {
  buttonSendMessage->SetBusy(false);
  sounds().inboxSendMessage.Play();
  ShowStatus("Users/Message sent");
  // Stays locked while the status is shown, so that the same message cannot be sent again before
  // the inbox opens.
  buttonSendMessage->SetInteractable(false);
  tween::after(*this, statusTime, [this] { whenUncovered(*this, openInbox); });
}

void ComposeMessage_Slide::ShowStatus(const char* term) {
  messageStatusText->setTerm(term);
  messageSentOverlay->setActive(true);
  // Starts slightly small and springs to full size, going a little beyond it on the way.
  messageSentOverlay->setLocalScale(0.85);
  tween::scaleTo(*messageSentOverlay, 1, 0.26).ease(ease::outBack);
}
