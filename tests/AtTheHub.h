/*
 * Brings the client to its home slide before each test and lets the test move on from there. SetUp
 * goes to the login page and waits until the daily quests have items, so a test begins with a hub
 * that is filled. From there open leads to other pages and hands back the slide shown, or nothing.
 */
#pragma once

#include "Online.h"
#include "app/AppManager.h"
#include "app/LoginManager.h"
#include "home/ManagerHub_Slide.h"
#include "platform/Translations.h"
#include "platform/device/Preferences.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

/// The home screen after a login.
class HubTest : public Online {
 protected:
  using Online::Online;

  void SetUp() override {
    AppManager::Instance().GoToLoginPage();
    ASSERT_TRUE(passUntil([&] { return hub() && !hub()->quests->dailyQuestsHolder->childItems().isEmpty(); }));
    pass(1);
  }

  /// The slide that a page leads to, when the server has answered.
  template <class Screen>
  Found<Screen> open(PageState page, const PageOptions& options = {}) {
    // Turns null when the old slide is destroyed, so the wait below can't take it for a new slide
    // of the same kind.
    const QPointer<Slide> before = PageManager::Instance().CurrentSlide;
    PageManager::Instance().ShowPage(page, options);
    EXPECT_TRUE(passUntil([&] { return !before && shown<Screen>() && !PageManager::Instance().IsLoading(); }))
        << Screen::staticMetaObject.className();
    live(1);
    return shown<Screen>();
  }

  /// The button that every failure offers.
  Found<MainButton> wayToTryAgain() const {
    for (MainButton* button : PageManager::Instance().findChildren<MainButton*>()) {
      const bool isIt = button->labelText && button->labelText->text() == text("Game/Retry");
      if (isIt && button->isActiveInScene() && button->IsInteractable()) return button;
    }
    return nullptr;
  }

  Found<ManagerHub_Slide> hub() const { return shown<ManagerHub_Slide>(); }
};
