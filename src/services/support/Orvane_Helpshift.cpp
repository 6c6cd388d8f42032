#include "services/support/Orvane_Helpshift.h"

#include "core/config/Config.h"
#include "platform/Links.h"
#include "ui/modals/Modal.h"

void Orvane_Helpshift::ShowHelp() {
  if (openLink(QUrl(Config::setting("SUPPORT_URL")))) return;
  if (Modal::Instance().SetContent<HelpPage>("Services/HelpPage")) Modal::Instance().Show();
}

void HelpPage::componentComplete() {
  SceneItem::componentComplete();
  closeButton->ButtonClick = [] { Modal::Instance().Hide(); };
}
