#include "app/LoginManager.h"

#include <QCryptographicHash>

#include "account/ChosenLanguage.h"
#include "account/ChosenName.h"
#include "account/DataManager.h"
#include "account/EventMarks.h"
#include "account/OfUser.h"
#include "account/OwnClub.h"
#include "account/Stored.h"
#include "account/StoredOf.h"
#include "account/SuperLeague.h"
#include "account/TokenStores.h"
#include "app/AppManager.h"
#include "app/Franchises.h"
#include "core/config/PageState.h"
#include "core/net/APICallManager.h"
#include "core/net/Refusals.h"
#include "core/sound/SoundConfig.h"
#include "core/sound/SoundManager.h"
#include "core/util/EnumUtils.h"
#include "core/util/OGUtil.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/scene/Look.h"
#include "services/messages/LocalNotificationHelper.h"
#include "services/store/ShopManager.h"
#include "ui/chrome/Reminders.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/Messages.h"
#include "ui/modals/Modal.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"
#include "ui/widgets/refreshWhenDue.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

namespace {

/// The president has yet to greet the user. The game may be closed while the new club is celebrated.
StoredOfClub<int> isNewcomer{"newcomer"};

/// The last login on this device: by which token, which is kept as a hash, as which user, and with which club ("0" for
/// none). Empty before the first login.
StoredText lastToken{"LastToken"}, lastUser{"LastUser"}, lastClub{"RemindedClub"};

QString hashOf(const QString& token) {
  return QString::fromLatin1(QCryptographicHash::hash(token.toUtf8(), QCryptographicHash::Sha256).toHex());
}

/// How the user who signs in compares with the one before, be it at an earlier start.
enum class Visitor {
  Same,             // He goes on where he was.
  WithAnotherClub,  // He has chosen it here or on another device, or the old one is gone.
  SomebodyElse,     // The user has moved to another account of his.
  AfterClosing      // The account was closed, here (and the answer was lost) or on another device: this is a new one.
};

Visitor visitorWith(const QString& token, const std::optional<Zarvo::User>& user, qint64 club) {
  if (QString(lastUser).isEmpty()) return Visitor::Same;
  if (lastToken != hashOf(token)) return Visitor::SomebodyElse;
  if (user && lastUser != QString::number(user->id)) return Visitor::AfterClosing;
  return lastClub == QString::number(club) ? Visitor::Same : Visitor::WithAnotherClub;
}

/// Forgets the previous user, but for two things: the login to the social network, which may have led to this account,
/// and the money, which the reply of this login has already set.
void forgetUser() {
  const DataManager& before = DataManager::Instance();
  const std::tuple kept{before.FacebookToken, before.CASH, before.ZARVO};
  DataManager::ResetDataManagerInstance();
  DataManager& state = DataManager::Instance();
  std::tie(state.FacebookToken, state.CASH, state.ZARVO) = kept;
}

/// The device's reminders are about one club only.
void goOnWith(qint64 club) {
  const QString id = QString::number(club);
  if (lastClub == id) return;
  Reminders::forget();
  LocalNotificationHelper::CancelAll();
  lastClub = id;
}

/// Whatever was to open first was about the old club.
void forgetFirstPage() {
  AppManager& app = AppManager::Instance();
  app.FirstPageAfterLogin = PageState::Page_Empty;
  app.FirstPageOptionsAfterLogin = {};
  LoginManager::Instance().leadsBack = false;
}

/// A new account starts with empty preferences.
void forgetDevice() {
  preferences().removeAll();
  EventMarks<TutorialEvent>::forget();
  EventMarks<PlayerPrefsEvent>::forget();
  OrvaneGames::TokenStores::SaveToken(DataManager::ApiToken());
}

/// Clears away what belonged to the user before: open windows, the way back, data.
void makeRoomFor(Visitor visitor) {
  if (visitor == Visitor::Same) return;
  const bool wasClosed = visitor == Visitor::AfterClosing;
  if (wasClosed) forgetDevice();
  Modal::Instance().LeaveAccount();
  PageManager::Instance().ClearHistory();
  // In the middle of the game he has to be told why he is in another club.
  if (wasClosed && DataManager::Instance().IsLoggedIn) {
    openModal(staffNews(StaffMembers::SECRETARY, text("Users/account_closed")));
  }
  if (visitor != Visitor::SomebodyElse) forgetFirstPage();
  forgetUser();
}

}  // namespace

LoginManager& LoginManager::Instance() {
  static LoginManager instance;
  return instance;
}

APICallManager::Call LoginManager::LoginCall() {
  Http::Fields fields{{"token_type", UtilityFunctions::EnumUtils::NameOf(OrvaneGames::TokenStores::PlatForm())}};
  const QString facebookToken = DataManager::Instance().FacebookToken;
  if (!facebookToken.isEmpty()) fields.emplace_back("facebook_token", facebookToken);
  return {"public/connect", fields};
}

void LoginManager::ResetLoginManager() {
  // The object itself stays, and with it the listeners to its events.
  LoginManager& login = Instance();
  login.isConnected = login.isClubLoaded = false;
  login.noClub = true;
  login.languages = {};
  login.wasClubDeleted = login.hasReturnReward = false;
  ++login.attempts_;  // replies to an earlier login are ignored from now on
}

void LoginManager::Connect() {
  if (isConnected) return;
  Connect(DataManager::ApiToken(), [this](const QString& reason) { OnFail(reason); });
}

void LoginManager::ConnectAs(const QString& token, std::function<void()> onMoved) {
  PageManager::ShowLoadingOverlay();
  SoundManager& sounds = SoundManager::Instance();
  const auto fail = [&sounds, loudness = sounds.musicSource.volume()](const QString& reason) {
    sounds.AlterMusicLoudness(1, loudness);
    PageManager::HideLoadingOverlay();
    if (reason != APICallManager::stopped) ModalConfig::PopErrorMessage(reason);
  };
  Connect(token, fail, std::move(onMoved));
  sounds.AlterMusicLoudness(1, 0.08);
}

/// Only the last login counts: an answer to an older one comes too late.
void LoginManager::Connect(const QString& token, std::function<void(const QString&)> onFail,
                           std::function<void()> onDone) {
  staysOnPage = false;
  const auto ifLast = [this, attempt = ++attempts_](auto call) {
    return [this, attempt, call](const auto& answer) {
      if (attempt == attempts_) call(answer);
    };
  };
  const QString refused = text("Game/Error/auth_failed");
  const auto onReply = [this, token, onFail, onDone, refused](const Json& reply) {
    if (reply.contains("error") || !CheckIfJTokenExists(reply, "data")) return onFail(refused);
    OnConnect(token, reply["data"]);
    if (onDone) onDone();
  };
  const auto onEnd = [onFail, refused](const QString& reason) { onFail(reason.isEmpty() ? refused : reason); };
  APICallManager::Call login = LoginCall();
  login.isSentOnce = true;
  login.token = token;
  APICallManager::Instance().Ask(login, {*this, ifLast(onReply)}, {*this, ifLast(onEnd)});
}

void LoginManager::OnFail(const QString& reason) {
  isConnected = isClubLoaded = false;
  PageManager::HideLoadingOverlay();
  OGUtil::LogError("Connect Error", reason);
  if (OnConnectFail) OnConnectFail(reason);
}

void LoginManager::OnConnect(const QString& token, const Json& data) {
  PageManager::HideLoadingOverlay();
  // Everything is read before anything is changed: a reply that can't be read to its end signs nobody in.
  const Members member(data);
  std::optional<Zarvo::User> user;
  std::optional<Zarvo::Club> club;
  member.filled("user", user);
  member.filled("club", club);
  if (!user && !club) throw std::runtime_error("a login of nobody");
  if (club && club->id == 0) throw std::runtime_error("a login with an unreadable club");

  bool isNewUser = false;
  member.ifReadable("new_user", isNewUser);
  const Visitor visitor = visitorWith(token, user, club ? club->id : 0);
  if (std::exchange(DataManager::ApiToken(), token) != token) OrvaneGames::TokenStores::SaveToken(token);
  makeRoomFor(visitor);
  lastToken = hashOf(token);
  member.ifReadable("staff", StaffMembers::hired());
  member.ifReadable("club_deleted", wasClubDeleted);
  member.ifReadable("sl_enabled", *isSuperLeagueOpen);
  member.ifReadable("languages", languages);
  if (user) OnUserData(*user, club.has_value(), isNewUser);
  if (!club) return ChooseClub(data);

  sounds().nextMatchLandingOnHomeAfterLogin.PlayWithFadeOut(6, 4);
  OnClubData(*club);
  if (visitor == Visitor::WithAnotherClub) isNewcomer = 1;
  ChosenName::tellIfUntold();
  TakeReturnReward(data);
  ClubLoaded();
}

void LoginManager::TakeReturnReward(const Json& data) {
  std::vector<QString> rewards;
  hasReturnReward = Members(data).ifReadable("welcome_back_reward", rewards) && !rewards.empty();
}

void LoginManager::LearnWhatIsNew() {
  APICallManager::Call login = LoginCall();
  login.isSilent = true;
  const auto onReply = [this](const Json& reply) {
    TakeReturnReward(dataOf(reply));
    if (hasReturnReward) comesDueIn(0);  // home shows it
    takeOwnClub(dataOf(reply));
  };
  APICallManager::Instance().Ask(login, {*this, onReply});
}

void LoginManager::ChooseClub(const Json& data) {
  qInfo("CLUB IS NULL");
  isClubLoaded = false;
  goOnWith(0);
  read(data, *franchises);
  int signupVersion = 0;
  Members{data}.ifReadable("signup_version", signupVersion);
  const PageState page = signupVersion == 1 ? PageState::Page_Login_Select_Team : PageState::Page_ClubCreate;
  PageManager::Instance().ClearHistory();  // nothing leads back to the club of somebody else, or one that is gone
  PageManager::Instance().ShowPage(page, {}, false);
  if (PageManager::Instance().CurrentPageState != page) OnFail(text("Game/Error/auth_failed"));
}

void LoginManager::OnUserData(const Zarvo::User& user, bool hasClub, bool isNewUser) {
  DataManager& state = DataManager::Instance();
  state.User = user;
  state.USERID = user.id;
  if (state.CREATED_DATE == 0) state.CREATED_DATE = user.userCreated;
  if (user.hasStartedRetentionFlow) TutorialProgress::MarkFirstMatchAsCompleted();
  if (user.hasCompletedTutorial) TutorialProgress::MarkALLEventsAsCompleted();
  noClub = !hasClub;
  // A new user keeps the device's language, also when the answer to his first login was lost. The server is told it
  // with his first club.
  const bool isFirstLogin = QString(lastUser).isEmpty();
  lastUser = QString::number(user.id);
  if (!isNewUser && !isFirstLogin && hasClub && !ChosenLanguage::isUntold()) {
    state.LANGUAGE = user.language;
    if (!user.language.isEmpty()) translations().setLanguage(user.language);
  } else if (hasClub) {
    ChosenLanguage::tell(translations().language());
  }
  state.FACEBOOK_ID = user.facebookId;
  isConnected = true;
  OnUserLoaded.raise(isNewUser);
}

void LoginManager::OnClubData(const Zarvo::Club& club) {
  DataManager& state = DataManager::Instance();
  goOnWith(club.id);
  takeOwnClub(club);
  isConnected = state.IsLoggedIn = true;
  state.User.managerName = club.managerName;
  state.NATIONALITY = club.managerCountry;
  OnClubLoaded.raise();
}

void LoginManager::ClubLoaded() {
  if (!isConnected) return AppManager::Instance().GoToLoginPage();  // for the club that he has now
  isClubLoaded = true;
  GoToHome();
  LoadShopProducts();
}

void LoginManager::GoToHome() {
  AppManager& app = AppManager::Instance();
  PageManager& pages = PageManager::Instance();
  const PageState first = std::exchange(app.FirstPageAfterLogin, PageState::Page_Empty);
  const PageOptions options = std::exchange(app.FirstPageOptionsAfterLogin, {});
  if (std::exchange(staysOnPage, false) && first == PageState::Page_Empty) {
    pages.UpdateOptionsSlideIndex();
    pages.ShowPage(pages.CurrentPageState, pages.GetPageOptions());
  } else {
    const PageState home = isNewcomer.isThere() ? PageState::Page_Landing_Page : AppManager::HOME_PAGE;
    pages.ShowPage(first == PageState::Page_Empty ? home : first, options, !std::exchange(leadsBack, false),
                   options.startSlide);
  }
  app.TellPushMessages();
  sounds().generalBackGroundMusic.Play();
}

void LoginManager::MarkWelcomed() { isNewcomer.forget(); }

void LoginManager::LoadShopProducts(std::function<void()> onFail) {
  const auto fail = [onFail](const QString& = {}) {
    if (onFail) onFail();
  };
  const auto onReply = [this, fail](const Json& reply) {
    std::vector<QString> products;
    if (CheckIfJTokenExists(reply, "data", "skus")) read(reply["data"]["skus"], products);
    products.empty() ? fail() : OnShopProducts.raise(QStringList(products.begin(), products.end()));
  };
  APICallManager::Instance().Ask(
      {"shop/get-skus", {{"platform", ShopManager::NameOf(ShopManager::GetStorePlatform())}}}, {*this, onReply},
      {*this, fail});
}

void LoginManager::CreateClub(qint64 franchiseId, OnClubCreated callback) {
  CreateClub({"user/create-club",
              {{"franchise_id", QString::number(franchiseId)},
               {"no_league", "true"},
               {"language", translations().language()}}},
             std::move(callback));
}

void LoginManager::CreateClub(const Zarvo::Club& club, OnClubCreated callback) {
  CreateClub(FoundingCall(club), std::move(callback));
}

APICallManager::Call LoginManager::FoundingCall(const Zarvo::Club& club) {
  const Json kit = club.kit.value_or(Zarvo::ClubKit::CreateDefault()).ToJson();
  return {foundsClub,
          {{"country", club.country},
           {"club_name", club.name},
           {"club_name_medium", club.nameMed},
           {"city", club.city},
           {"manager_name", club.managerName},
           {"kit_type", "primary"},
           {"kit", QString::fromStdString(kit.dump())},
           {"no_league", "true"},
           {"language", translations().language()}}};
}

void LoginManager::LeaveClub() {
  isConnected = isClubLoaded = false;
  ++SignedIn::number;
}

/// The server refuses a second club, though the user may not know of the first: then it is shown to him.
void LoginManager::CreateClub(const APICallManager::Call& call, OnClubCreated callback) {
  DataManager::Instance().LANGUAGE = translations().language();
  const auto refuse = [callback](const QString& known) {
    const QString why = known.isEmpty() ? text("Users/club_not_made") : known;
    if (callback.isOrphaned()) ModalConfig::PopErrorMessage(why);  // he has left the screen where he would read it
    callback(false, why);
  };
  const auto onReply = [this, callback, refuse](const Json& reply, const QString& why = {}) {
    const bool isMade = CheckIfJTokenExists(reply, "data", "club");
    if (!isMade) return refuse(why);
    OnClubData(Zarvo::Club::ClubFromToken(reply["data"]["club"]));
    isNewcomer = 1;
    OnClubMade.raise();
    if (!callback.isOrphaned()) return callback(true, {});  // it is celebrated where he has founded it
    ChosenName::tellIfUntold();
    ClubLoaded();
  };
  const auto findMadeClub = [this, onReply, refuse, path = call.path](const Order::Refusal& refusal) {
    const Reason& reason = refusal.reason(path);
    const QString why = refusal.wasAnswered() && reason.isKnown() ? text(reason.term) : QString();
    APICallManager::Instance().Ask(LoginCall(), {*this, [=](const Json& reply) { onReply(reply, why); }},
                                   {*this, [=](const QString&) { refuse(why); }});
  };
  placeOrder({.call = call,
              .ifLost = Order::sendAgain,
              .blocksTaps = true,
              .onGranted = {*this, [onReply](const Json& reply) { onReply(reply); }},
              .onRefused = {*this, findMadeClub}});
}
