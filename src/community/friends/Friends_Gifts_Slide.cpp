/*
 * Shows credits that wait to be claimed, and lets the user pick Facebook friends in a grid and
 * send them gifts. OnData fills the texts and the claim, while ShowFriends fills the grid, whose
 * choice drives the send button through ShowChosen. Claiming is a single order to the server.
 * Sending takes two steps: Send asks Facebook first, and its answer leads to Report, which places
 * the order with the server.
 */
#include "community/friends/Friends_Gifts_Slide.h"

#include "account/DataManager.h"
#include "core/util/SpriteHelper.h"
#include "platform/Translations.h"
#include "services/accounts/Orvane_FBModule.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"

void Friends_Gifts_Slide::componentComplete() {
  Slide::componentComplete();
  selectMaximum->ButtonClick = [this] { grid->toggleMost(); };
  sendGift->ButtonClick = [this] { Send(); };
  claimButton->ButtonClick = [this] { Claim(); };
  grid->OnChosen = [this] { ShowChosen(); };
  search->onChanged.add(*this, [this](const QString& name) { grid->filter(name); });
  noFriends->setText(text("Users/FriendsCenter/Gifts are for Facebook friends") + "\n" +
                     text("Users/FriendsCenter/More friends"));
  // Gives the send button its label and state before anything has been chosen.
  ShowChosen();
}

void Friends_Gifts_Slide::OnData(const FriendsReply& reply) {
  sendText->setText(text("Users/FriendsCenter/Send [credits] to your friends and hope they send you [creditsicon] back")
                        .replace("[credits]", QString::number(reply.giftValue))
                        .replace("[creditsicon]", SpriteHelper::CREDIT_COIN));
  ShowClaim(reply.giftsCredits);
}

void Friends_Gifts_Slide::ShowFriends(const FriendsReply& known) {
  std::vector<GridFriend> friends;
  for (const Zarvo::Club& club : known.friends) {
    if (!club.is_facebook_friend) continue;
    // The name from Facebook goes first; the manager's name stands in when it is empty.
    const QString& name = club.facebook_name.isEmpty() ? club.managerName : club.facebook_name;
    friends.push_back({.id = club.facebook_id, .name = name, .userId = club.userId});
  }
  // The hint waits until the whole list is known. With 20 of 40 friends loaded and none of them
  // from Facebook, it stays hidden, as one may still follow.
  noFriends->setActive(friends.empty() && !known.goesOn());
  selectMaximum->SetInteractable(!friends.empty());
  // Comes last because it moves friends away, and the calls above still ask whether it is empty.
  // OnShowMore is copied here, so it has to be set before this method runs; with everything loaded
  // the grid gets none.
  grid->setFriends(std::move(friends), known.goesOn() ? OnShowMore : nullptr);
}

void Friends_Gifts_Slide::ShowClaim(int credits) {
  // Stored before the signal, since hasGifts reads it when the property is evaluated again.
  gifts_ = credits;
  Q_EMIT filled();
  claimObj->setActive(credits > 0);
  claimAmount->setText("+" + QString::number(credits));
  claimText->setText(
      text("Users/FriendsCenter/You have received [credits]").replace("[credits]", QString::number(credits)));
}

void Friends_Gifts_Slide::ShowChosen() {
  const std::size_t count = grid->chosen().size();
  sendGift->SetInteractable(count > 0);
  sendGift->SetLabel(text("Users/FriendsCenter/Send to [amount]").replace("[amount]", QString::number(count)));
}

void Friends_Gifts_Slide::Claim() {
  const auto celebrate = [this] {
    ParticleSpawner::StaticSpawner(*claimButton, topBar().buttonZarvo, ParticleType::Zarvo, 10, 0.5);
    // The claim disappears only once the server has granted it; until then the credits stay on
    // show.
    ShowClaim(0);
  };
  placeOrder({.call = {"user/claim-friend-gifts", {{"facebook_token", DataManager::Instance().FacebookToken}}},
              .ifLost = Order::claimAgain(isInClub),
              .button = claimButton,
              .onGranted = {*this, celebrate}});
}

/// The social network asks the user to confirm. Only its answer means that something was sent.
void Friends_Gifts_Slide::Send() {
  // Two lists of the same friends in the same order: Facebook knows them by one id, our server by
  // another.
  QStringList socialIds;
  std::vector<qint64> users;
  for (const GridFriend& one : grid->friends()) {
    if (!grid->isChosen(one.id)) continue;
    socialIds << one.id;
    users.push_back(one.userId);
  }
  if (users.empty()) return;
  sendGift->SetBusy(true);
  // Set before the request below, so that the answer finds its handler. The users are copied, as
  // the choice in the grid may change while Facebook asks, and the slide is held weakly because it
  // may be gone by then. An empty request means that nothing was sent: the button is freed and the
  // server hears nothing.
  Orvane_FBModule::Instance().OnFBGifst = [slide = QPointer(this), users](const QString& request) {
    if (!request.isEmpty()) return Report(slide, request, users);
    if (slide) slide->sendGift->SetBusy(false);
  };
  Orvane_FBModule::Instance().Orvane_FBGiftRequest(socialIds);
}

void Friends_Gifts_Slide::Report(const QPointer<Friends_Gifts_Slide>& slide, const QString& request,
                                 const std::vector<qint64>& users) {
  APICallManager::Fields fields{{"facebook_token", DataManager::Instance().FacebookToken}, {"request", request}};
  for (std::size_t i = 0; i < users.size(); ++i) {
    // Users 7 and 9 are sent as user_ids[0]=7 and user_ids[1]=9.
    fields.push_back({QStringLiteral("user_ids[%1]").arg(i), QString::number(users[i])});
  }
  const auto celebrate = [slide] {
    if (!slide) return;
    ParticleSpawner::StaticSpawner(*slide->sendGift, nullptr, ParticleType::Zarvo, 10, 0.5);
    slide->grid->chooseNobody();
  };
  // Bound to the page manager and not to the slide, so that the order does not depend on the
  // slide; celebrate looks for itself whether the slide is still there.
  placeOrder({.call = {"user/send-friend-gifts", fields},
              .ifLost = Order::sendAgain,
              .button = slide ? slide->sendGift : nullptr,
              .onGranted = {PageManager::Instance(), celebrate}});
}
