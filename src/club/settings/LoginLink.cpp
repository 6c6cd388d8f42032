/*
 * Switches a login between linked and offered, setting the flag before changed() goes out.
 */
#include "club/settings/LoginLink.h"

void LoginLink::ShowLinked(const QString& as) {
  isLinked_ = true;
  description->setPlainText(as);
  Q_EMIT changed();
}

void LoginLink::ShowOffer(const char* term) {
  isLinked_ = false;
  description->setTerm(term);
  Q_EMIT changed();
}
