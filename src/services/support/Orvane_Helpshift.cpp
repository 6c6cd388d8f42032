#include "services/support/Orvane_Helpshift.h"

#include "core/config/Config.h"
#include "services/support/Helpshift_ModalContent.h"

void Orvane_Helpshift::ShowHelp() {
  const QString site = Config::setting("SUPPORT_URL");
  site.isEmpty() ? openModal(HelpPageModal{}) : openModal(SupportModal{site});
}

void HelpPage::Set(const HelpPageModal&) {
  closeButton->ButtonClick = [this] { Close(); };
}
