#pragma once

#include "Online.h"
#include "account/DataManager.h"
#include "app/AppManager.h"
#include "app/LoginManager.h"
#include "platform/device/Preferences.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/PageManager.h"

/// The client on a device that has never seen it.
class NewDevice : public Online {
 protected:
  using Online::Online;

  void start() { AppManager::Instance().GoToLoginPage(); }
  bool comesTo(PageState state) {
    return passUntil([=] { return PageManager::Instance().CurrentPageState == state; });
  }
};
