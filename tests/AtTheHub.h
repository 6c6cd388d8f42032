#pragma once

#include "Online.h"
#include "app/AppManager.h"
#include "app/LoginManager.h"
#include "home/ManagerHub_Slide.h"
#include "platform/Translations.h"
#include "platform/device/Preferences.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/PageManager.h"

/// The home screen after a login.
class HubTest : public Online {
 protected:
  void SetUp() override {
    AppManager::Instance().GoToLoginPage();
    ASSERT_TRUE(passUntil([&] { return hub() && !hub()->quests->dailyQuestsHolder->childItems().isEmpty(); }));
    pass(1);
  }

  /// The button that every failure offers.
  MainButton* wayToTryAgain() const {
    for (MainButton* button : PageManager::Instance().findChildren<MainButton*>()) {
      const bool isIt = button->labelText && button->labelText->text() == translations().text("Game/Retry");
      if (isIt && button->isActiveInScene() && button->IsInteractable()) return button;
    }
    return nullptr;
  }

  ManagerHub_Slide* hub() const { return qobject_cast<ManagerHub_Slide*>(PageManager::Instance().CurrentSlide.data()); }
};
