#include "services/support/Helpshift_ModalContent.h"

#include "core/config/Config.h"
#include "platform/device/Links.h"

void Helpshift_ModalContent::Set(const SupportModal& opened) {
  const QString pages = opened.site + (Config::GAME == Config::GAMES::ZARVO ? "/a/zarvo/" : "/a/zyk/");
  for (MainButton* button : {guilde, question}) button->ButtonClick = [pages] { openLink(QUrl(pages)); };
  for (MainButton* button : {bug, payment}) button->ButtonClick = [pages] { openLink(QUrl(pages + "?contact=1")); };
}
