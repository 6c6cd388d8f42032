/*
 * Signs a second user in behind a running client, or lets the server forget the first user's
 * account, and checks what is left of the first: names on pages and in messages, alerts,
 * reminders, a kept negotiation, finished lessons, stored preferences. The client's singletons
 * live on through an account change, so each test first leaves traces in them and then looks for
 * these again. The fixture notes the first user's names before the change, and the page check
 * searches the visible texts for them.
 */
#include "AtTheHub.h"
#include "account/DataManager.h"
#include "account/Negotiation.h"
#include "account/OwnClub.h"
#include "app/AccountClosing_ModalContent.h"
#include "core/config/PageState.h"
#include "core/sound/SoundManager.h"
#include "new_client.h"
#include "practice_server/world/World.h"
#include "services/messages/LocalNotificationHelper.h"
#include "services/messages/ReminderScheduler.h"
#include "testing/Sight.h"
#include "ui/chrome/Alerts.h"
#include "ui/chrome/Reminders.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/ClubModals.h"
#include "ui/modals/Messages.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/StaffModal_ModalContent.h"

/// Two people share a device: the second one signs in behind the running client.
class AccountChange : public HubTest {
 protected:
  static constexpr auto second = "the token of the second";

  void SetUp() override {
    HubTest::SetUp();
    server.change([](World& world) { world.addUser(second).profile.language = "de-DE"; });
    // Copied here because the same calls answer with the second user's data once the account has
    // changed.
    first_ = {ownClub().name, ownClub().managerName, DataManager::Instance().User.managerName};
  }
  void TearDown() override { translations().setLanguage(Translations::fallbackLanguage); }

  void changeAccount() {
    const qint64 before = ownClub().id;
    LoginManager::Instance().ConnectAs(second);
    // The hub can already be the current page before the change, so the id of the club has to
    // differ as well.
    ASSERT_TRUE(passUntil([before] { return ownClub().id != before && hubIsShown(); }));
    live(8);
  }
  static bool hubIsShown() { return PageManager::Instance().CurrentPageState == PageState::Page_ManagerHub; }

  void expectNothingOfTheFirstOn(PageState page) {
    PageManager::Instance().ShowPage(page);
    settle();
    for (const Sight::Text& text : Sight::texts()) {
      for (const QString& name : first_) {
        EXPECT_FALSE(text.words.contains(name)) << text.words.toStdString() << " on page " << int(page);
      }
    }
  }

  QStringList first_;
};

TEST_F(AccountChange, NothingOfTheFirstOneIsLeft) {
  live(8);
  // The volume belongs to the device, not to the account: it is compared after the change, while
  // the language has to follow the second user.
  const double loudness = SoundManager::Instance().musicSource.volume();
  PageManager::Instance().ShowPage(PageState::Page_Settings);
  settle();
  // From here to the error message, each line plants something that belongs to the first user, so
  // that the checks after the change could find it if it stayed.
  Reminders::setYouthSearchAt(0, gameClock().utcNow().toString(Qt::ISODate));
  Alerts::ShowYouthAcademyNotification();
  LocalNotificationHelper::InitLocalNotifications();
  LocalNotificationHelper::Schedule(LocalNotificationHelper::NotificationType::STADIUM_UPGRADE_DONE, 3600);
  const QString ofHisStadium = text("Push/stadium_upgraded");
  Negotiation::Keep(12, false);
  openModal(ClubInfoModal{.first = first_.front(), .second = {}});
  ModalConfig::PopErrorMessage(first_.front() + " has a message");

  changeAccount();
  EXPECT_EQ(translations().language(), "de-DE");
  EXPECT_DOUBLE_EQ(SoundManager::Instance().musicSource.volume(), loudness);
  EXPECT_FALSE(PageManager::Instance().HistoryExists());
  EXPECT_FALSE(Alerts::IsAt(Alerts::Slot::Youth));
  EXPECT_FALSE(Negotiation::IsWaitingToBeSigned());
  // The last request for a picture has to carry the id of the new user, not one kept from the
  // first.
  EXPECT_EQ(server.requests("files/get-profile-image").back()["user_id"],
            QString::number(DataManager::Instance().USERID));
  for (const PageState page :
       {PageState::Page_ManagerHub, PageState::Page_Settings, PageState::Page_Club_Own_Hub, PageState::Page_Squad}) {
    expectNothingOfTheFirstOn(page);
  }
  QStringList reminders;
  ReminderScheduler::Instance().OnShown.add(owner, [&](const QString&, const QString& text) { reminders += text; });
  // The notification was due after 3600 seconds. An absence of 7200 goes well beyond that, so it
  // would be shown by now if the change had left it scheduled.
  beAway(7200);
  live(2);
  EXPECT_FALSE(reminders.contains(ofHisStadium));
}

TEST_F(AccountChange, WhoseAccountWasClosedReadsSoBeforeHeBeginsAnew) {
  server.rework([](const Request& request, Answer answer) {
    // The delay keeps the deletion unanswered while the request for the settings goes out below.
    if (request.path.endsWith("user/delete-user")) answer.delay = 1500;
    return answer;
  });
  openModal(AccountClosingModal{AccountClosingModal::ConfirmType::CLOSE});
  pass(1);
  MainButton& confirm = *opened<AccountClosing_ModalContent>()->confirmButton;
  tap(confirm);
  pass(1);
  tap(confirm);
  ASSERT_TRUE(passUntil([this] { return !server.requests("user/delete-user").empty(); }));
  APICallManager::Instance().Ask(
      {.path = "user/get-settings", .tellsUser = true});  // the page below asks, and is refused
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  live(2);
  // Asked again after two seconds: the refused request must not have pushed the message about the
  // closed account away.
  ASSERT_TRUE(opened<StaffSpeech>());
  EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(), text("Users/account_closed"));
  takeLog();
}

/// He has closed his account on another device: his token leads to a new one.
TEST_F(AccountChange, ANewManagerHearsNothingOfTheOneBefore) {
  TutorialProgress::MarkALLEventsAsCompleted();
  server.change([](World& world) {
    // The token stays in the client but is unknown to the server, whose sign-up now lets the user
    // choose a team.
    world.users().erase(DataManager::ApiToken().toStdString());
    world.signup = World::ChoosesTeam;
  });
  PushService::Message letter;
  letter.Body = "A letter for " + first_.front();
  LoginManager::Instance().isConnected = false;
  AppManager::Instance().GoToLoginPage();
  // The letter names the first club and arrives during the login. After the first message is
  // hidden no second one may follow, so the letter has to be dropped.
  AppManager::Instance().OnPushMessageReceived(letter);
  ASSERT_TRUE(passUntil([] { return PageManager::Instance().CurrentPageState == PageState::Page_Login_Select_Team; }));
  live(1);
  ASSERT_TRUE(opened<StaffSpeech>());
  EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(), text("Users/account_closed"));
  Modal::Instance().Hide();
  live(1);
  EXPECT_FALSE(opened<StaffSpeech>());
  EXPECT_FALSE(isDone(TutorialEvent::YOUTHPULL_EVENT)) << "he has his own lessons";
}

/// The answers to both were lost: to the closing, and to the question whether it has worked, which began a new account.
TEST_F(AccountChange, WhoHasClosedTheGameBeforeHeHeardOfItsEndBeginsAnew) {
  TutorialProgress::MarkALLEventsAsCompleted();
  preferences().setText("his own", "kept");
  server.change([](World& world) {
    const std::string token = DataManager::ApiToken().toStdString();
    world.users().erase(token);
    world.signup = World::ChoosesTeam;
    // The same token is added again at once. The server therefore knows it, unlike in the test
    // above, and the client has to notice by other signs that the account is a new one.
    world.addUser(QString::fromStdString(token));
  });
  endProgram();
  AppManager::Instance().GoToLoginPage();
  ASSERT_TRUE(passUntil([] { return PageManager::Instance().CurrentPageState == PageState::Page_Login_Select_Team; }));
  EXPECT_FALSE(isDone(TutorialEvent::YOUTHPULL_EVENT)) << "he has his own lessons";
  EXPECT_FALSE(preferences().has("his own"));
}
