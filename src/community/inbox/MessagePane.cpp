/*
 * Fills the pane with one message. It first hides and resets whatever the last message may have
 * left behind, then the kind of sender decides what is turned on: actions for the staff, an answer
 * for a manager, nothing more for the game. The two buttons and their pictures are shared by all
 * messages, so bind and showAnswer set them up anew. Presses go out through OnAction, OnReply and
 * OnSendersClub, which the owner has to set before a button is pressed.
 */
#include "community/inbox/MessagePane.h"

#include "core/util/DateAndTimeHelper.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"

using Kind = InboxMessage::Action::Kind;

void MessagePane::show(const InboxMessage& message) {
  setActive(true);
  using DateAndTimeHelper::TimeConvertOptionsEnum;
  messageDate->setText(DateAndTimeHelper::TimeConverter(message.time, TimeConvertOptionsEnum::HourMinuteDateMonthYear));
  messageContentBox->setText(message.text());
  // A letter still gliding from a flick would move away from the top again.
  letter->stop();
  letter->setPosition(0);
  for (SceneItem* item : {gift, static_cast<SceneItem*>(playerPicture), static_cast<SceneItem*>(buttonCenter),
                          static_cast<SceneItem*>(buttonLeft), static_cast<SceneItem*>(centerPhotoShoot),
                          static_cast<SceneItem*>(leftPhotoshoot)}) {
    item->setActive(false);
  }
  for (MainButton* button : {buttonCenter, buttonLeft}) button->SetBusy(false);  // with another message's gift
  buttonDelete->CancelConfirmAnimation(true);
  // A message can't be deleted while its present waits, or the present would be lost with it.
  buttonDelete->setActive(!message.hasGift());
  switch (message.sender) {
    case InboxMessage::Sender::Staff:
      sender->showStaff(message.personnelType);
      return showActions(message);
    case InboxMessage::Sender::Manager:
      sender->showManager(QString::number(message.from), message.fromName, message.fromClubName, message.shirt);
      return showAnswer(message);
    case InboxMessage::Sender::Game:
      return sender->showNews(message.subject);
  }
}

void MessagePane::showActions(const InboxMessage& message) {
  const std::array buttons{buttonCenter, buttonLeft};
  std::size_t next = 0;
  for (const InboxMessage::Action& action : message.actions) {
    // Actions of no known kind take no button: None, Page, Claim puts Page in the centre and Claim
    // on the left. A third usable one is left out.
    if (action.kind == Kind::None || next == buttons.size()) continue;
    bind(*buttons[next++], action, message);
    if (action.kind == Kind::Claim) showGift(action.offer, message.amount());
    // The large picture needs an appearance; without one the player is still shown on his button.
    if (action.kind != Kind::Player || !action.player || !action.player->appearance) continue;
    playerPicture->setActive(true);
    playerPicture->GenerateCardInfo(*action.player);
  }
}

/// What is neither cash nor credits stays a surprise.
void MessagePane::showGift(const QString& offer, qint64 amount) {
  const bool isCash = offer == "cash", isCredits = offer == "credits" || offer == "zarvo";
  gift->setActive(true);
  giftPicture->setSprite(isCash ? "effects/cash" : isCredits ? "effects/credits" : "shop/gift");
  if (!isCash && !isCredits) amount = 0;
  const QString sum = isCash ? UtilityFunctions::CashToString(double(amount), true) : QString::number(amount);
  // A sum of zero or less shows no figure, and neither does a surprise.
  giftAmount->setText(amount > 0 ? "+" + sum : QString());
}

void MessagePane::bind(MainButton& button, const InboxMessage::Action& action, const InboxMessage& message) {
  // A claimed present keeps its button, which can no longer be pressed and says so.
  const bool isOver = action.kind == Kind::Claim && message.isClaimed;
  button.setActive(true);
  button.SetInteractable(!isOver);
  button.SetBusy(action.kind == Kind::Claim && message.isBeingClaimed);
  button.setKind(action.kind == Kind::Claim ? "reward" : &button == buttonCenter ? "go" : "plain");
  button.SetLabel(isOver ? text("Misc/Claimed") : action.label());
  // The action is copied, since the message may get other actions while the button is in use. The
  // button itself belongs to the pane and can be held by reference.
  button.ButtonClick = [this, action, &button] { OnAction(action, button); };
  if (action.kind == Kind::Player && action.player) showFace(button, *action.player);
  if (action.kind == Kind::Club) showShirt(button, action.kit);
}

PhotoShootRequester& MessagePane::pictureOn(const MainButton& button) {
  return &button == buttonCenter ? *centerPhotoShoot : *leftPhotoshoot;
}

void MessagePane::showFace(const MainButton& button, const Zarvo::Player& player) {
  PhotoShootRequester& picture = pictureOn(button);
  picture.setActive(true);
  picture.photoType = PhotoShootRequester::HEAD;
  picture.SetTexture(player);
}

void MessagePane::showShirt(const MainButton& button, const std::optional<Zarvo::ClubKit>& kit) {
  PhotoShootRequester& picture = pictureOn(button);
  // Without a kit the picture is hidden, so no other club's shirt stays on the button.
  picture.setActive(kit.has_value());
  picture.photoType = PhotoShootRequester::SHIRT;
  if (kit) picture.SetTexture(kit);
}

void MessagePane::showAnswer(const InboxMessage& message) {
  // A manager without a club can't be answered, and both buttons stay hidden.
  if (!message.canBeAnswered()) return;
  buttonCenter->setActive(true);
  // Needed because a claimed present may have left the button disabled, and show doesn't reset
  // that.
  buttonCenter->SetInteractable(true);
  buttonCenter->setKind("go");
  buttonCenter->SetLabel(text("Users/Inbox/Reply"));
  buttonCenter->ButtonClick = [this] { OnReply(); };
  buttonLeft->setActive(true);
  buttonLeft->SetInteractable(true);
  buttonLeft->setKind("plain");
  // Markup in a club's name must appear as plain characters on the button.
  buttonLeft->SetLabel(RichText::plain(message.fromClubName));
  buttonLeft->ButtonClick = [this] { OnSendersClub(); };
  showShirt(*buttonLeft, message.shirt);
}
