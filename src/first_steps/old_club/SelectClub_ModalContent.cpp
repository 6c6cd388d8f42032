/*
 * Lets the user choose which of two clubs a login shall belong to. Set fills both sides and binds
 * each button to Keep, with the account to keep first and the one to leave second. Keep blocks the
 * buttons and sends the order for the platform. If it is granted, the game moves to the kept
 * account or stays with it; if it is refused, the modal stays open for another try. isDecided_
 * tells onDisable whether the login may stay linked.
 */
#include "first_steps/old_club/SelectClub_ModalContent.h"

#include "account/DataManager.h"
#include "app/FacebookConnectionSystem.h"
#include "app/LoginManager.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "platform/motion/Tween.h"
#include "services/accounts/GooglePlayGames.h"
#include "ui/orders/Order.h"

using OrvaneGames::GooglePlayGames;

namespace {

struct KeptAccount {
  QString token;
};

// An unreadable token leaves the field empty, which onKept treats as a refusal.
void read(const Json& json, KeptAccount& account) { Members{json}.ifReadable("token", account.token); }

}  // namespace

void SelectClub_ModalContent::Set(const SelectClubModal& conflict) {
  login_ = conflict.loginType;
  headerLabel->setText(
      text("Users/Settings/club_connected_already").replace("[platform]", RichText::plain(conflict.userAccount)));
  warningLabel->setTerm("Users/Settings/doubleclub_connect_warning");

  // A missing club is shown as an empty one, so each side is filled in either case.
  oldClub->SetDataForClub(conflict.clubs.found.value_or(Zarvo::OwnedClub()));
  newClub->SetDataForClub(conflict.clubs.own.value_or(Zarvo::OwnedClub()));
  // The ids come from the two sides, so both must have been filled before.
  const Account found{conflict.tokenOld, oldClub->UserId()};
  const Account own{DataManager::ApiToken(), newClub->UserId()};
  // Without its token an account of the games service can't be signed in.
  if (login_ == ClubConflictLoginType::Google && found.token.isEmpty()) oldClub->selectButton->setActive(false);
  oldClub->selectButton->ButtonClick = [=, this] { Keep(found, own); };
  newClub->selectButton->ButtonClick = [=, this] { Keep(own, found); };
  // If the other account has no club to keep, there is nothing to choose, and the own one is kept
  // at once.
  if (!oldClub->HasClub()) Keep(own, found);
}

void SelectClub_ModalContent::Keep(const Account& kept, const Account& left) {
  SetBusy(true);
  login_ == ClubConflictLoginType::Facebook ? SelectPlatformTokenFacebook(kept) : SelectPlatformTokenGoogle(kept, left);
}

void SelectClub_ModalContent::SelectPlatformTokenFacebook(const Account& kept) {
  const auto onKept = [this](const KeptAccount& account) {
    // The server answers with the token of the account that was kept. Without one the game
    // couldn't move there.
    if (account.token.isEmpty()) return Refuse();
    // Must come before MoveTo, which closes the modal: onDisable would otherwise disconnect the
    // login that has just been linked.
    isDecided_ = true;
    MoveTo(account.token);
    if (const auto done = FacebookConnectionSystem::OnFacebookDone()) done();
  };
  placeOrder({.call = {"user/select-from-double-users-facebook",
                       {{"facebook_token", DataManager::Instance().FacebookToken},
                        {"selected_user_id", QString::number(kept.userId)}}},
              .ifLost = Order::sendAgain,
              .onGranted = {*this, onKept},
              .onRefused = {*this, [this](const Order::Refusal&) { Refuse(); }}});
}

void SelectClub_ModalContent::SelectPlatformTokenGoogle(const Account& kept, const Account& left) {
  const auto onKept = [this, token = kept.token] {
    // The kept account is either the other one, and the game moves there, or the one in use. In
    // that case its token is saved with the games service, so that the login leads here from now
    // on.
    if (token != DataManager::ApiToken()) {
      return MoveTo(token, [] { GooglePlayGames::Instance().SetAuthenticated(); });
    }
    auto& games = GooglePlayGames::Instance();
    // Set before SaveToken, so that the answer finds its handler. If saving fails, isDecided_
    // stays false and closing marks the login as not authenticated.
    games.OnTokenSaved.set(*this, [this, &games](GooglePlayGames::TokenStatus status, const QString&) {
      isDecided_ = status == GooglePlayGames::TokenStatus::SUCCESS;
      if (isDecided_) games.SetAuthenticated();
      SetBusy(false);
      Close();
    });
    games.SaveToken(token);
  };
  // Sent in the name of the kept account, while the fields name the one to unlink. That may be the
  // account the game is using right now.
  placeOrder(
      {.call = {.path = "user/select-from-double-users-google",
                .fields = {{"disconnect_token", left.token}, {"disconnect_user_id", QString::number(left.userId)}},
                .token = kept.token},
       .ifLost = Order::deleteAgain,
       .onGranted = {*this, onKept},
       .onRefused = {*this, [this](const Order::Refusal&) { Refuse(); }}});
}

/// While the server is asked, the modal stays open for its answer.
void SelectClub_ModalContent::Close() {
  // One button stands for both, as SetBusy changes them together. Whoever wants to close after an
  // answer must call SetBusy(false) first.
  if (!newClub->selectButton->isBusy()) ModalContent::Close();
}

/// Closed without a choice: the login still leads to the other club, so this one doesn't count as linked.
void SelectClub_ModalContent::onDisable() {
  if (isDecided_) return;
  login_ == ClubConflictLoginType::Google ? GooglePlayGames::Instance().SetNotAuthenticated()
                                          : FacebookConnectionSystem::FacebookDisconnect();
}

void SelectClub_ModalContent::MoveTo(const QString& token, std::function<void()> onMoved) {
  // Close does nothing while the buttons are busy, so they are released first.
  SetBusy(false);
  Close();
  LoginManager& login = LoginManager::Instance();
  login.ConnectAs(token, std::move(onMoved));
  login.staysOnPage = true;
}

void SelectClub_ModalContent::Refuse() {
  // Frees the buttons, so the user can choose again or close the modal.
  SetBusy(false);
  warningLabel->setTerm("Users/club_not_made");
}

void SelectClub_ModalContent::SetBusy(bool isBusy) {
  for (ClubSelectionOverview* side : {oldClub, newClub}) side->selectButton->SetBusy(isBusy);
}
