/*
 * Gives each test a client without a past. A listener, registered before main runs, closes the
 * screens and drops the requests of the previous test, then wipes what is stored and what is held
 * in memory. endProgram does the first part and forgets the user, but leaves preferences and saved
 * games, so that a test can play a later start on the same device.
 */
#include "new_client.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QGuiApplication>
#include <QNetworkReply>

#include "account/DataManager.h"
#include "account/EventMarks.h"
#include "app/AppManager.h"
#include "app/LoginManager.h"
#include "core/config/PageState.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/Workers.h"
#include "platform/device/DataFolder.h"
#include "platform/device/Preferences.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/Tween.h"
#include "services/messages/ReminderScheduler.h"
#include "services/store/Store.h"
#include "ui/chrome/Alerts.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"

namespace {

/// Replies that the last journey did not wait for would come to this one.
void dropRequests() {
  // Work that is still running could make new requests, so it has to end before they are
  // collected.
  workers().waitForDone();
  for (const QNetworkReply* reply : qApp->findChildren<QNetworkReply*>()) delete reply->parent();  // the transfer
}

void closeScreens() {
  // Asking for the instance would create a manager where there was none.
  if (!PageManager::IsInstantiated()) return;
  PageManager& pages = PageManager::Instance();
  pages.burgerMenu->LiveMatchNotif({});
  pages.burgerMenu->CloseMenuPanel(false);
  pages.topAppBar->DisableTutorialArrow();
  tweens().cancelCalls(*pages.modal);
  pages.modal->Reset();
  PageManager::HideLoadingOverlay();
  for (int frame = 0; frame < FrameLoop::framesPerSecond; ++frame) frameLoop().step();  // a page on its way arrives

  // The frame after it lets the destruction take effect before the history and the page state are
  // cleared.
  if (pages.CurrentPage) pages.CurrentPage->destroy();
  frameLoop().step();
  pages.modal->Reset();  // what was said meanwhile
  pages.ClearHistory();
  pages.CurrentPageState = PageState::Page_Empty;
  pages.interceptBack = nullptr;
}

void leave() {
  dropRequests();
  closeScreens();
  dropRequests();  // what closing has asked for
}

void forgetUser() {
  EventMarks<TutorialEvent>::forget();
  DataManager::ResetDataManagerInstance();
  DataManager::ApiToken().clear();
  LoginManager::ResetLoginManager();
  AppManager::Instance().FirstPageAfterLogin = PageState::Page_Empty;
  StaffMembers::hired().clear();
  Alerts::currentAlerts.clear();
}

/// Each journey sets out with a client that was just installed, whichever went before it.
class NewClient : public testing::EmptyTestEventListener {
  // Pages added by a suite last until the next suite starts, not just for one test.
  void OnTestSuiteStart(const testing::TestSuite&) override { PageConfig::RemoveAddedPages(); }
  void OnTestStart(const testing::TestInfo&) override {
    // Comes before the wiping, so that whatever closing stores is wiped as well.
    leave();

    preferences().removeAll();
    QDir(dataFolder() + "/saved_games").removeRecursively();
    // What was paid would be delivered to this one.
    for (const char* file : {"/practice_store.json", "/practice_store.json.copy"}) QFile::remove(dataFolder() + file);
    Store::restart();
    ReminderScheduler::Instance().cancelAll();
    EventMarks<PlayerPrefsEvent>::forget();
    forgetUser();
    translations().setLanguage(Translations::fallbackLanguage);
    gameClock().setWallTime({});
    gameClock().setTimeScale(1);
  }
};

// Append returns nothing, so the comma supplies the value that initialises the constant. The
// listener belongs to GoogleTest from here on.
const bool isListening = (testing::UnitTest::GetInstance()->listeners().Append(new NewClient), true);

}  // namespace

void endProgram() {
  leave();
  EventMarks<PlayerPrefsEvent>::forget();
  forgetUser();
}
