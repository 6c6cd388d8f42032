/*
 * Starts a login when the page is shown and repeats it on request or when the network returns.
 * Connect shows the waiting state and, after a minimum time, hands over to LoginManager; a failure
 * comes back through OnConnectFail to ShowFail, which enables the button again.
 */
#include "app/Connecting_Slide.h"

#include "account/DataManager.h"
#include "account/TokenStores.h"
#include "app/LoginManager.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/whenOnlineAgain.h"

static constexpr auto line = "line";

void Connecting_Slide::OnShow() {
  shownAt_ = gameClock().time();
  const Callback<> connectAgain{*this, [this] { Connect(); }};
  StaffModalNoButton_ModalContent::RetryWasClicked() = connectAgain;
  LoginManager::Instance().OnConnectFail = {*this, [this](const QString& reason) { ShowFail(reason); }};
  retryBtn->ButtonClick = connectAgain;
  tween::every(*this, 0, 0.5, [this] { MoveDots(); });
  PageManager::Instance().OnPageLeave.add(*this, [this] { FadePicture(); });
  Connect();
}

void Connecting_Slide::MoveDots() {
  // Runs through 0, 1, 2, 3 dots and back to none.
  dotCount_ = (dotCount_ + 1) % 4;
  dots->setText(QString(dotCount_, '.'));
}

void Connecting_Slide::FadePicture() {
  // Once handed to the PageManager the picture is no longer this slide's, so a second leave must
  // not touch it.
  if (picture->parentItem() != this) return;
  picture->setSceneParent(&PageManager::Instance(), false);
  tween::fadeTo(*picture, 0, 0.4).delay(0.2).onEnd([leaving = picture] { leaving->destroy(); });
}

void Connecting_Slide::Connect() {
  // Drops a pending wait for the network, or a tap on retry would be followed by a second login.
  tweens().cancelCalls(*this, line);
  ShowConnecting();
  DataManager::ApiToken() = OrvaneGames::TokenStores::ChooseToken();
  const double shown = gameClock().time() - shownAt_;
  // Shown for 0.2 seconds, it waits 0.3 more; a retry after 3 seconds starts with no delay.
  tween::after(*this, qMax(0.0, minConnectTime - shown), [] {
    LoginManager& login = LoginManager::Instance();
    login.isConnected = false;  // this page is only shown outside of the game
    login.Connect();
  });
}

void Connecting_Slide::ShowConnecting() {
  retryBtn->SetInteractable(false);
  // A delayed fade-in from ShowFail could otherwise bring the failure back over the new attempt.
  tweens().cancel(*failed);
  failed->setOpacity(0);
  failed->setActive(false);
  tween::fadeTo(*connecting, 1, 0.2);
}

void Connecting_Slide::ShowFail(const QString& reason) {
  errorText->setText(APICallManager::WordsOf(reason));
  if (isOffline(reason))
    whenOnlineAgain(
        *this, [this] { Connect(); }, line);
  retryBtn->SetInteractable(true);
  tween::fadeTo(*connecting, 0, 0.2);
  failed->setActive(true);
  tween::fadeTo(*failed, 1, 0.2).delay(0.1);
}
