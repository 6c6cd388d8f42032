#include "app/ServerSelect_Slide.h"

#include "app/AppManager.h"
#include "core/config/Config.h"

void ServerSelect_Slide::OnShow() {
  using Server = Config::SERVER_SELECT;
  for (const auto& [button, server] : {std::pair(live, Server::LIVE), std::pair(dev, Server::DEV),
                                       std::pair(test, Server::TEST), std::pair(local, Server::LOCAL)}) {
    button->ButtonClick = [server = server] {
      Config::SetDomain(server);
      AppManager::Instance().GoToLoginPage();
    };
  }
}
