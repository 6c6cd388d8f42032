/*
 * Remembers the user last named by Login and, when help is asked for, passes him to the support
 * site's dialog, or opens the built-in help page where SUPPORT_URL is empty.
 */
#include "services/support/Orvane_Helpshift.h"

#include "core/config/paymentsEmail.h"
#include "platform/Translations.h"
#include "services/support/Helpshift_ModalContent.h"

static Http::Fields asker;

void Orvane_Helpshift::Login(qint64 userId, const QString& clubName) {
  asker = {{"userId", QString::number(userId)}, {"userName", clubName}};
}

void Orvane_Helpshift::ShowHelp() {
  const QString site = Config::Setting("SUPPORT_URL");
  site.isEmpty() ? openModal(HelpPageModal{}) : openModal(SupportModal{site, asker});
}

void HelpPage::Set(const HelpPageModal&) {
  // Without an address for payments the whole line is hidden.
  paymentsContact->setActive(!paymentsEmail().isEmpty());
  paymentsContact->setText(text("Help/Advice/payments13").replace("[email]", paymentsEmail()));
  closeButton->ButtonClick = [this] { Close(); };
}
