/*
 * Links a network login with the game account through a chain of callbacks. FacebookConnect leads
 * to OnLogIn, which first asks whose login it is if the account already has a link;
 * TeamAvailableToConnect then places the order, and OnGetFBTeamToken decides from the answer
 * whether the user stays, moves to another account or has to choose a club. CheckLinkedAccount
 * takes a separate path that links nothing. Both leave the accepted token in DataManager, from
 * where later login calls send it along.
 */
#include "app/FacebookConnectionSystem.h"

#include "account/DataManager.h"
#include "app/AppManager.h"
#include "app/LoginManager.h"
#include "app/SelectClubModal.h"
#include "core/net/APICallManager.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "records/readName.h"
#include "services/accounts/Orvane_FBModule.h"
#include "ui/modals/Modal.h"
#include "ui/modals/ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"
#include "ui/widgets/refreshWhenDue.h"

namespace FacebookConnectionSystem {
namespace {

// Free functions have no object to own their callbacks, so this one does, for as long as the
// program runs.
const Owner linking;

/// The account that a login of the network is linked with.
struct LinkedUser {
  qint64 id = 0;
  QString name = "username";

  // Before a login USERID may be 0 as well; without the first test an unlinked login would then
  // count as ours.
  bool isOurs() const { return id != 0 && id == DataManager::Instance().USERID; }
};

void read(const Json& json, LinkedUser& user) {
  const Members member(json);
  member("user_id", user.id);
  readName(member, "name", user.name);
}

/// What has come of linking it with this account.
struct LinkReply {
  bool isLinked = false;
  bool isSameUser = true;  // else the login leads to another account, whose token is told
  std::optional<QString> networkId, token;
  Zarvo::DoubleClubs clubs;  // when both accounts have one
};

void read(const Json& json, LinkReply& reply) {
  const Members member(json);
  member("success", reply.isLinked);
  member("same_user", reply.isSameUser);
  member("fbid", reply.networkId);
  member("token", reply.token);
  member("double_clubs", reply.clubs);
}

void done() {
  // The first call fetches the slot, the second runs the listener in it, if there is one.
  if (OnFacebookDone()) OnFacebookDone()();
}

void askWhoseItIs(const QString& accessToken, std::function<void(const LinkedUser& user)> onAnswer,
                  APICallManager::OnFail onFail = {}) {
  const auto onReply = [onAnswer](const Json& reply) { onAnswer(recordFrom<LinkedUser>(dataOf(reply))); };
  APICallManager::Instance().Ask(
      {.path = "public/get-facebook-user", .fields = {{"facebook_token", accessToken}}, .isSentOnce = true},
      {linking, onReply}, std::move(onFail));
}

void UpdateFacebookFriends() {
  const DataManager& state = DataManager::Instance();
  if (!state.FacebookIsLoggedIn()) return;
  APICallManager::Instance().Ask({"user/update-facebook-friends", {{"facebook_token", state.FacebookToken}}});
}

void refuse() {
  PageManager::HideLoadingOverlay();
  AppManager::Instance().PopErrorMessage(text("Game/Error/auth_failed"));
  done();
}

void OnGetFBTeamToken(const QString& accessToken, const Json& reply) {
  DataManager& state = DataManager::Instance();
  const auto answer = recordFrom<LinkReply>(dataOf(reply));
  if (!answer.isLinked) {
    // Not linked and no two clubs to choose from means a plain refusal. With two, nothing is
    // linked yet: the modal takes over, and done is not called here.
    if (!answer.clubs.areTwo()) return refuse();
    state.FacebookToken = accessToken;  // the choice goes out with it
    PageManager::HideLoadingOverlay();
    openModal(SelectClubModal{answer.clubs, ClubConflictLoginType::Facebook, "Facebook"});
    return UpdateFacebookFriends();
  }
  // Has to be set before ConnectAs: LoginCall reads it from DataManager, and the change of user
  // carries it over to the other account.
  state.FacebookToken = accessToken;
  if (answer.isSameUser) {  // the user is signed in, and stays where he is
    // A reply that names no network id leaves the known one in place, and both copies are kept
    // equal.
    state.User.facebookId = state.FACEBOOK_ID = answer.networkId.value_or(state.FACEBOOK_ID);
    UpdateFacebookFriends();
    comesDueIn(0);  // the page may have offered the link
  } else {
    // Without a token in the answer this logs in again with the present one. The login is still
    // under way when done is called below.
    LoginManager::Instance().ConnectAs(answer.token.value_or(DataManager::ApiToken()));
  }
  done();
}

void TeamAvailableToConnect(const QString& accessToken) {
  const auto take = [accessToken](const Json& reply) { OnGetFBTeamToken(accessToken, reply); };
  const auto onRefused = [take](const Order::Refusal& refusal) {
    // The refusal's reply has the same form as a granted one, so both are read in one place. Only
    // a refusal without an answer is told here.
    if (refusal.wasAnswered()) return take(refusal.reply);  // the user may have to choose between two clubs
    PageManager::HideLoadingOverlay();
    refusal.tell();
    done();
  };
  placeOrder({.call = {"user/connect-facebook", {{"facebook_token", accessToken}}},
              .ifLost = Order::sendAgain,
              .onGranted = {linking, take},
              .onRefused = {linking, onRefused}});
}

void OnLogIn(const QString& accessToken) {
  // An account without a link has nothing to compare. One with a link goes on only if the login
  // belongs to it; otherwise the user is told the other account's name and the network is logged
  // out.
  if (DataManager::Instance().User.facebookId.isEmpty()) return TeamAvailableToConnect(accessToken);
  const auto onAnswer = [accessToken](const LinkedUser& user) {
    if (user.isOurs()) return TeamAvailableToConnect(accessToken);
    AppManager::Instance().PopErrorMessage(
        text("Users/fbaccount_notmatching").replace("[user]", RichText::plain(user.name)));
    Orvane_FBModule::Instance().Orvane_LogOut();
  };
  const auto onFail = [](const QString& reason) {
    // A stopped request is no failure that the user has to read about.
    if (reason != APICallManager::stopped) ModalConfig::PopErrorMessage(APICallManager::WordsOf(reason));
  };
  askWhoseItIs(accessToken, onAnswer, {linking, onFail});
}

}  // namespace

Callback<>& OnFacebookDone() {
  static Callback<> listener;
  return listener;
}

void FacebookConnect() {
  Orvane_FBModule& network = Orvane_FBModule::Instance();
  // The listeners are set before the module starts, since any of them may be called from then on.
  network.OnFBLogIn = OnLogIn;
  network.OnFBLoginFail = [] { PageManager::HideLoadingOverlay(); };
  network.OnFBInitNoToken = refuse;
  network.InitializeAndLogin();
}

void FacebookDisconnect() {
  Orvane_FBModule::Instance().Orvane_LogOut();
  done();
}

void CheckLinkedAccount() {
  if (DataManager::Instance().User.facebookId.isEmpty()) return;
  Orvane_FBModule& network = Orvane_FBModule::Instance();
  const auto check = [&network] {
    const QString accessToken = network.GetAccessToken();
    if (accessToken.isEmpty()) return;
    askWhoseItIs(accessToken, [&network, accessToken](const LinkedUser& user) {
      // A login of another account is ended without a message, because the user did not start this
      // check.
      if (!user.isOurs()) return network.Orvane_LogOut();
      DataManager::Instance().FacebookToken = accessToken;
      network.Activate();
      // Friends are updated only for a user who has a club; noClub was set by the login just
      // before.
      if (!LoginManager::Instance().noClub) UpdateFacebookFriends();
    });
  };
  // An initialized module can be asked for its token at once; otherwise the same check waits for
  // OnFBInit.
  if (network.Orvane_FBIsInitialized()) return check();
  network.OnFBInit = check;
  // An earlier FacebookConnect may have left refuse here, which would show an error out of
  // nowhere.
  network.OnFBInitNoToken = nullptr;  // nobody has asked for it
  network.Orvane_FBInitialize();
}

}  // namespace FacebookConnectionSystem
