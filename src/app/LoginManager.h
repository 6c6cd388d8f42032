#pragma once

#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "platform/Callback.h"
#include "platform/Event.h"

namespace Zarvo {
struct Club;
struct User;
}  // namespace Zarvo

/// Signs the device's account in, fills the user's state from the reply and opens the first page. It also makes the
/// club of an account that has none.
class LoginManager : public Owner {
 public:
  static LoginManager& Instance();
  /// What a login asks: whose account the device's token leads to.
  static APICallManager::Call LoginCall();
  /// Forgets the login; the next Connect is a first one.
  static void ResetLoginManager();

  /// Does nothing while signed in.
  void Connect();
  /// Moves to the account of that token. Until its login has succeeded, the present one stays.
  void ConnectAs(const QString& token, std::function<void()> onMoved = {});
  /// With the reason in the player's words, or APICallManager::stopped when he has read it.
  void OnFail(const QString& reason);
  Callback<const QString&> OnConnectFail;

  /// The user has a club: he is led home, and the shop gets its goods.
  void ClubLoaded();
  void GoToHome();
  /// The user has read the president's greeting, which a new club has for him until then.
  static void MarkWelcomed();
  /// In the background. onFail is called when there are none.
  void LoadShopProducts(std::function<void()> onFail = {});

  using OnClubCreated = Callback<bool, const QString&>;  // whether, and why not
  void CreateClub(qint64 franchiseId, OnClubCreated callback);
  void CreateClub(const Zarvo::Club& club, OnClubCreated callback);
  static constexpr auto foundsClub = "user/create-club-2";
  static APICallManager::Call FoundingCall(const Zarvo::Club& club);
  /// The game may have slept for weeks, and goes on without a login. This takes over what the next one would tell: the
  /// reward for coming back, and the club, which may be another one by now.
  void LearnWhatIsNew();
  /// The user has given up his club for another one, which the next login brings. What is still under way was for the
  /// old one.
  void LeaveClub();

  /// The login that is under way leads back to the page that is open then, not home.
  bool staysOnPage = false;

  /// It leads back to where the user was, which has its place in the history already.
  bool leadsBack = false;

  /// Set it to false to log in with another token.
  bool isConnected = false;
  bool isClubLoaded = false;
  bool noClub = true;
  Json languages;
  bool wasClubDeleted = false;   // nobody had looked after it
  bool hasReturnReward = false;  // for coming back, until it is taken

  // Services outside of the game that start after a login.
  Event<bool> OnUserLoaded;  // whether the account is new
  Event<> OnClubLoaded;
  Event<> OnClubMade;
  Event<const QStringList&> OnShopProducts;

 private:
  void Connect(const QString& token, std::function<void(const QString&)> onFail, std::function<void()> onDone = {});
  void OnConnect(const QString& token, const Json& data);
  void TakeReturnReward(const Json& data);
  void ChooseClub(const Json& data);
  void OnUserData(const Zarvo::User& user, bool hasClub, bool isNewUser);
  void OnClubData(const Zarvo::Club& club);
  void CreateClub(const APICallManager::Call& call, OnClubCreated callback);

  int attempts_ = 0;
};
