/*
 * Ties the store, the messages, the reports and the accounts to the game's events. The constructor
 * runs once, on the first call of Instance, and mostly leaves handlers behind; those on
 * LoginManager run when a login has loaded the user or the club. Instance therefore has to be
 * called before the login whose events the services should hear. The handlers read the user and
 * the club when they run, not when they are joined, because another login may have changed both by
 * then.
 */
#include "app/OutsideServices.h"

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "account/Stored.h"
#include "account/TokenStores.h"
#include "app/AppManager.h"
#include "app/FacebookConnectionSystem.h"
#include "app/LoginManager.h"
#include "core/config/Config.h"
#include "services/accounts/GooglePlayGames.h"
#include "services/messages/LocalNotificationHelper.h"
#include "services/messages/Orvane_PushNotifications.h"
#include "services/offers/OffersManager.h"
#include "services/reports/Orvane_Analytics.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "services/store/ShopManager.h"
#include "services/support/Orvane_Helpshift.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/FirstTransfer.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/navigation/PageManager.h"

OutsideServices& OutsideServices::Instance() {
  static OutsideServices instance;
  return instance;
}

OutsideServices::OutsideServices() {
  joinStore();
  joinMessages();
  joinReports();
  joinAccounts();
}

// The goods reach the shop in two steps: LoadShopProducts asks for them, and OnShopProducts passes
// them to InitializeShop. As long as topBar().loadStore is set, the shop can still be asked to
// open; isOpen clears it.
void OutsideServices::joinStore() {
  ShopManager& shop = ShopManager::Instance();
  shop.OnPurchaseProcess = [](const auto& receipt, const auto& product) {
    AppManager::Instance().ProcessPurchase(receipt, product);
  };
  const auto isOpen = [] { topBar().loadStore = nullptr; };
  // Goods can also arrive without anybody having called loadStore. Then there is no onEnd to call,
  // and clearing loadStore is enough.
  shop.OnInitialize = isOpen;
  topBar().loadStore = [&shop, isOpen](std::function<void()> onEnd) {
    shop.OnInitialize = [isOpen, onEnd] {
      isOpen();
      onEnd();
    };
    // Serves both ways to fail: no goods came, or the shop couldn't start with them. loadStore
    // stays set, so that the user can try again.
    const auto fail = [&shop, isOpen, onEnd] {
      if (shop.IsInitialized()) return;  // another answer was quicker
      shop.OnInitialize = isOpen;        // a late answer doesn't open the shop by itself
      onEnd();
    };
    shop.OnInitializeFail = fail;
    LoginManager::Instance().LoadShopProducts(fail);
  };
  LoginManager::Instance().OnShopProducts.add(*this,
                                              [&](const QStringList& products) { shop.InitializeShop(products); });
}

void OutsideServices::joinMessages() {
  Orvane_PushNotifications& push = Orvane_PushNotifications::Instance();
  push.OnMessage.add(*this, [](const auto& message) { AppManager::Instance().OnPushMessageReceived(message); });
  LoginManager::Instance().OnUserLoaded.add(*this, [&](bool) {
    LocalNotificationHelper::InitLocalNotifications();
    // Stands after the local notifications, which are set up on Amazon devices too.
    if (Config::IsForAmazon()) return;  // its devices lack the push service
    push.Register(Config::Setting("ORVANE_NOTIFICATIONS_API_TOKEN"), QString::number(DataManager::Instance().USERID),
                  Config::APP_VERSION);
  });
}

void OutsideServices::joinReports() {
  Orvane_Analytics::LogFirebaseAppOpenEvent();
  LoginManager& login = LoginManager::Instance();
  login.OnUserLoaded.add(*this, [](bool isNewUser) {
    Orvane_DeltaDNA::Init();
    // The id is set before the login event is logged; keep this order if the event is to count for
    // this user.
    Orvane_Analytics::SetUserId(QString::number(DataManager::Instance().USERID));
    Orvane_Analytics::LogFirebaseLoginEvent();
    if (isNewUser) Orvane_Analytics::SetFirstSession();
  });
  login.OnClubLoaded.add(*this, [] {
    Orvane_DeltaDNA::AddGlobalParam("userClubId", ownClub().id);
    Orvane_Analytics::LogLoginDays();
  });
  login.OnClubMade.add(*this, [] {
    // The club's id and the creation date are read here, so both must be in place before
    // OnClubMade is raised.
    const DataManager& state = DataManager::Instance();
    Orvane_Analytics::LogFirebaseSignupEvent();
    Orvane_Analytics::LogApsFlyerEvent("Signup", {{"userId", QString::number(state.USERID)},
                                                  {"clubId", QString::number(ownClub().id)},
                                                  {"creationDate", QString::number(state.CREATED_DATE)}});
  });
  TutorialProgress::OnTutorialEnd() = [] {
    // The stored mark lets the event through the first time only. Under another key it would be
    // logged once more for players who have already finished.
    if (StoredOnce("Tutorial-complete-analytics-event").isFirst()) Orvane_Analytics::LogFirebaseTutorialEndEvent();
  };
  FirstTransfer::ended().add(*this, [] {
    if (StoredOnce("AppsFlyerTutorialDone").isFirst()) Orvane_Analytics::LogApsFlyerEvent("tutorial_done");
  });
}

void OutsideServices::joinAccounts() {
  LoginManager& login = LoginManager::Instance();
  login.OnUserLoaded.add(*this, [](bool) {
    OffersManager::Instance().Init();
    FacebookConnectionSystem::CheckLinkedAccount();
    OrvaneGames::GooglePlayGames::Instance().SignInAgain();
  });
  login.OnClubLoaded.add(*this, [] {
    const DataManager& state = DataManager::Instance();
    Orvane_Helpshift::Login(state.USERID, ownClub().name);
  });
  // Needs the burger menu to exist already, so the first call of Instance has to come after the
  // page manager has got it.
  PageManager::Instance().burgerMenu->OpenHelp = Orvane_Helpshift::ShowHelp;
  OrvaneGames::TokenStores::OnTokenSaved().add(*this, [](const QString& token) {
    auto& games = OrvaneGames::GooglePlayGames::Instance();
    // A token saved while the user isn't signed in to the games service isn't passed on from here.
    if (games.IsAvailable() && games.IsAuthenticated()) games.SaveToken(token);
  });
}
