#pragma once

#include "community/inbox/InboxMessage.h"
#include "community/inbox/Sender.h"
#include "platform/items/ScrollView.h"
#include "players/small/PlayerCardController2D.h"

/// One message: its sender stands there and speaks, and below his words are the ways to what they are about.
class MessagePane : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MessagePaneBehaviour)
  WIDGET(Sender, sender)
  WIDGET(ScrollView, letter)
  WIDGET(Label, messageContentBox)
  WIDGET(Label, messageDate)
  WIDGET(SceneItem, gift)  // waits to be claimed
  WIDGET(Picture, giftPicture)
  WIDGET(Label, giftAmount)
  WIDGET(PlayerCardController2D, playerPicture)
  WIDGET(MainButton, buttonCenter)               // the first thing to do
  WIDGET(PhotoShootRequester, centerPhotoShoot)  // whom it leads to: a face or a shirt
  WIDGET(MainButton, buttonLeft)                 // the second
  WIDGET(PhotoShootRequester, leftPhotoshoot)
  WIDGET(MainButton, buttonNextUnread)
  WIDGET(MainButton, buttonDelete)

 public:
  void show(const InboxMessage& message);

  std::function<void(const InboxMessage::Action&, MainButton&)> OnAction;
  std::function<void()> OnReply;
  std::function<void()> OnSendersClub;

 private:
  void showActions(const InboxMessage& message);
  void showGift(const QString& offer, qint64 amount);
  void showAnswer(const InboxMessage& message);
  void bind(MainButton& button, const InboxMessage::Action& action, const InboxMessage& message);
  PhotoShootRequester& pictureOn(const MainButton& button);
  void showFace(const MainButton& button, const Zarvo::Player& player);
  void showShirt(const MainButton& button, const std::optional<Zarvo::ClubKit>& kit);
};
