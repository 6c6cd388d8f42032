/*
 * Shows a button for each server that can be chosen, and a press sets that server's domain before
 * it opens the login page.
 */
#include "app/ServerSelect_Slide.h"

#include "app/AppManager.h"
#include "core/config/Config.h"

void ServerSelect_Slide::OnShow() {
  using Server = Config::SERVER_SELECT;
  struct Choice {
    MainButton* button;
    Server server;
    const char* address;
  };
  for (const auto& [button, server, address] : {Choice{live, Server::LIVE, "API_DOMAIN"},
                                                {dev, Server::DEV, "API_DOMAIN_DEV"},
                                                {test, Server::TEST, "API_DOMAIN_TEST"},
                                                {local, Server::LOCAL, "API_DOMAIN_LOCAL"}}) {
    // Live is shown even without an address; an empty API_DOMAIN_DEV, for example, hides dev.
    button->setActive(server == Server::LIVE || !Config::Setting(address).isEmpty());
    // Holds its own copy, as the list is gone by the time of a press.
    button->ButtonClick = [server = server] {
      Config::SetDomain(server);
      AppManager::Instance().GoToLoginPage();
    };
  }
}
