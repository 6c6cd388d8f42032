/*
 * Hands the game's start, login, logout and request calls to SocialNetwork and turns what comes
 * back into calls of the handlers, any of which may be unset. For start, login and gifts the
 * handler is looked up when the answer arrives, so one that was set in between gets it. A login
 * needs an earlier start, because start gives the network the callback with which logIn reports
 * its screen.
 */
#include "services/accounts/Orvane_FBModule.h"

#include "account/DataManager.h"
#include "core/config/Config.h"
#include "core/util/OGUtil.h"
#include "platform/motion/FrameLoop.h"
#include "services/accounts/SocialNetwork.h"

namespace {

void run(const std::function<void()>& handler) {
  if (handler) handler();
}

}  // namespace

Orvane_FBModule& Orvane_FBModule::Instance() {
  static Orvane_FBModule instance;
  return instance;
}

void Orvane_FBModule::Orvane_FBInitialize() {
  if (Orvane_FBIsInitialized()) return;
  // Uncovering sets the scale to 1, whatever it was before the network's screen came up.
  const bool exists = SocialNetwork::Instance().start(
      Config::Setting("SOCIAL_APP_ID"), [this] { run(OnFBInit); },
      [](bool isCovered) { gameClock().setTimeScale(isCovered ? 0 : 1); });
  if (!exists) run(OnFBInitNoToken);
}

bool Orvane_FBModule::Orvane_FBIsInitialized() const { return SocialNetwork::Instance().isReady(); }

void Orvane_FBModule::Orvane_FBLogin() {
  SocialNetwork::Instance().logIn([this](SocialNetwork::Result result) {
    if (result == SocialNetwork::Result::Success) {
      Activate();
      // logIn stores the token before it reports success, so it can be read here.
      if (OnFBLogIn) OnFBLogIn(GetAccessToken());
      return;
    }
    OGUtil::Log("Orvane_FB:", result == SocialNetwork::Result::Cancelled ? "cancelled" : "failed");
    run(OnFBLoginFail);
  });
}

void Orvane_FBModule::InitializeAndLogin() {
  if (Orvane_FBIsInitialized()) return Orvane_FBLogin();
  // Takes the place of the caller's OnFBInit. On a device without the network OnFBInitNoToken runs
  // instead, and OnFBLoginFail stays silent.
  OnFBInit = [this] { Orvane_FBLogin(); };
  Orvane_FBInitialize();
}

void Orvane_FBModule::Orvane_LogOut() {
  // Both places lose the token before the handler runs, so it finds nobody logged in.
  DataManager::Instance().FacebookToken.clear();
  SocialNetwork::Instance().logOut();
  run(OnFBLogout);
}

void Orvane_FBModule::Activate() { SocialNetwork::Instance().reportActivation(); }

QString Orvane_FBModule::GetAccessToken() const { return SocialNetwork::Instance().accessToken(); }

void Orvane_FBModule::Orvane_FBFriendsRequest(const QStringList& socialIds, const QString& message) {
  SocialNetwork::Instance().ask(socialIds, message, [](const QString&) {});
}

void Orvane_FBModule::Orvane_FBGiftRequest(const QStringList& socialIds) {
  SocialNetwork::Instance().ask(socialIds,
                                "Here is a few Zarvo credits to help you improve your team. It looks like you need it.",
                                [this](const QString& requestId) {
                                  // The id is empty when nothing was sent; the handler has to tell
                                  // the two apart.
                                  if (OnFBGifst) OnFBGifst(requestId);
                                });
}
