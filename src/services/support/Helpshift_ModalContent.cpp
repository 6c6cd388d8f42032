/*
 * Points the four buttons at the support site's page for this game: guilde and question open it
 * with the asker's fields as the query, bug and payment put contact=1 before them.
 */
#include "services/support/Helpshift_ModalContent.h"

#include "core/config/Config.h"
#include "platform/device/Links.h"

void Helpshift_ModalContent::Set(const SupportModal& opened) {
  QUrl answers(opened.site + (Config::GAME == Config::GAMES::ZARVO ? "/a/zarvo/" : "/a/zyk/"));
  answers.setQuery(QString::fromLatin1(Http::encode(opened.asker)));
  QUrl contact(answers);
  contact.setQuery("contact=1&" + answers.query(QUrl::FullyEncoded));
  for (MainButton* button : {guilde, question}) button->ButtonClick = [answers] { openLink(answers); };
  for (MainButton* button : {bug, payment}) button->ButtonClick = [contact] { openLink(contact); };
}
