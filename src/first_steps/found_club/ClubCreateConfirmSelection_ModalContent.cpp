/*
 * Asks for the last word on a new club and then brings it about. A first club is created through
 * LoginManager; when the offer in founded_ names a club that he has already, an order replaces it.
 * Success leads to Celebrate as long as the window is there, and a refusal goes back to the
 * confirm view with its reason. founded_ holds both the club and the offer, and is kept up to date
 * on the way.
 */
#include "first_steps/found_club/ClubCreateConfirmSelection_ModalContent.h"

#include "account/ChosenName.h"
#include "account/OwnClub.h"
#include "app/LoginManager.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/SpriteHelper.h"
#include "platform/Translations.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/navigation/PageManager.h"

void ClubCreateConfirmSelection_ModalContent::Set(const ClubCreateConfirmSelectionModal& founded) {
  founded_ = founded;
  const Zarvo::Club& club = founded_.club;
  confirm->Info({.clubName = club.name,
                 .country = club.country,
                 .place = club.city.isEmpty() ? LocalizeHelper::CountryName(club.country) : club.city,
                 .kit = club.kit});
  confirm->OnConfirm = [this](const QString& managerName) { CreateClub(managerName); };
  confirm->OnCancel = [this] { Close(); };
  ShowPrice();
}

void ClubCreateConfirmSelection_ModalContent::ShowPrice() {
  const int price = founded_.change.price;
  confirm->btnConfirm->SetLabelZarvo(price);
  const QString words = text("Users/My club");
  confirm->btnConfirm->SetLabel(price > 0 ? words + " " + SpriteHelper::CREDIT_PRICE + QString::number(price) : words);
}

/// A manager who has a club needn't wait for the new one: he may leave when nothing holds his taps any more.
void ClubCreateConfirmSelection_ModalContent::Close() {
  if (!confirm->IsBusy()) return ModalContent::Close();
  // While busy, the window stays for a first club, where the id is 0, and once the new club is
  // there. In between, somebody who changes clubs can go, and the order runs on without the
  // window.
  const bool mayLeave = founded_.change.club != 0 && !isThere_;
  if (!mayLeave) return;
  ModalContent::Close();
  founded_.onLeft();
}

void ClubCreateConfirmSelection_ModalContent::CreateClub(const QString& managerName) {
  Orvane_DeltaDNA::SendTutorialEvent(1, 6, 10);
  founded_.club.managerName = managerName;
  ChosenName::forget();  // an earlier one, which nobody has heard of
  if (founded_.change.club != 0) return ChangeClub();
  const auto onCreated = [this](bool isMade, const QString& why) {
    if (!isMade) return confirm->Refuse(why);
    // The draft gives way to the club that the client has now, so that Celebrate passes on the
    // real one.
    founded_.club = ownClub();
    Celebrate();
  };
  LoginManager::Instance().CreateClub(founded_.club, {*this, onCreated});
}

void ClubCreateConfirmSelection_ModalContent::ChangeClub() {
  LoginManager& login = LoginManager::Instance();
  // This is bound to the login and not to the window, since a granted change has to be finished
  // even when the window is closed. The old club is left first; then either the window celebrates
  // or, without it, ClubLoaded carries on.
  const auto enter = [&login, celebrate = Callback<>(*this, [this] { Celebrate(); })] {
    login.LeaveClub();
    celebrate.isOrphaned() ? login.ClubLoaded() : celebrate();
  };
  Order order = founded_.change.order(founded_.club);
  order.onGranted = {login, enter};
  order.onRefused = {*this, [this](const Order::Refusal& refusal) { OnRefused(refusal); }};
  placeOrder(order);
  confirm->btnCancel->SetLabel(text("Misc/Buttons/Back"));  // nothing is cancelled any more
  confirm->btnCancel->SetInteractable(true);
}

/// It may be one that he has chosen on another device meanwhile.
void ClubCreateConfirmSelection_ModalContent::OnRefused(const Order::Refusal& refusal) {
  if (!refusal.says("already_has_club")) return Explain(refusal);
  // The condition of the order is asked once more. If it still holds, the refusal is explained as
  // a plain one; if not, the reply tells what has changed.
  checkOffer(founded_.change.order(founded_.club).onlyIf,
             {*this, [this](const Json&) { Explain({.why = Order::Refusal::Why::Refused}); }},
             {*this, [this](const Order::Refusal& now) { Explain(now); }});
}

void ClubCreateConfirmSelection_ModalContent::Explain(const Order::Refusal& refusal) {
  using enum Order::Refusal::Why;
  // Only Changed brings a new offer along; after any other refusal the old one stands.
  const auto now = refusal.why == Changed ? recordFrom<ClubChange>(dataOf(refusal.reply)) : founded_.change;
  // Another club id means that his club was replaced elsewhere, so a new price alone would not do.
  if (now.club != founded_.change.club) return ownClubReplaced().raise();
  confirm->Refuse(refusal.words(LoginManager::foundsClub));
  // The page options get the same offer, or the page would still hold the old price when it is
  // used again.
  founded_.change = PageManager::Instance().GetPageOptions().Get<CreateClubPage>().change = now;
  ShowPrice();
}

void ClubCreateConfirmSelection_ModalContent::Celebrate() {
  // Set before the shirt is hidden, so that a busy window can no longer be left and onFounded
  // still gets its turn.
  isThere_ = true;
  confirm->HideTShirt({*this, [this] { founded_.onFounded(founded_.club); }});
}
