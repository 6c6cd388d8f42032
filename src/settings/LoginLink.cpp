#include "settings/LoginLink.h"

void LoginLink::showLinked(const QString& as) {
  isLinked_ = true;
  description->setPlainText(as);
  Q_EMIT changed();
}

void LoginLink::showOffer(const char* term) {
  isLinked_ = false;
  description->setTerm(term);
  Q_EMIT changed();
}
