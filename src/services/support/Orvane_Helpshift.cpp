#include "services/support/Orvane_Helpshift.h"

#include "core/config/Config.h"
#include "platform/device/Links.h"

void Orvane_Helpshift::ShowHelp() {
  if (openLink(QUrl(Config::setting("SUPPORT_URL")))) return;
  openModal(HelpPageModal{});
}

void HelpPage::Set(const HelpPageModal&) {
  closeButton->ButtonClick = [] { Modal::Instance().Hide(); };
}
