/*
 * Answers with the colours of the remembered rival while the current page is about that club, and
 * with the user's own otherwise.
 */
#include "club/PageClub.h"

#include <QQmlEngine>

#include "club/ShownClub.h"
#include "records/clubColour.h"

PageClub::PageClub() { connect(&Look::Instance(), &Look::clubChanged, this, &PageClub::changed); }

PageClub& PageClub::Instance() {
  static PageClub instance;
  return instance;
}

PageClub* PageClub::create(QQmlEngine*, QJSEngine*) {
  // The instance is static, so the QML engine must not delete it.
  QQmlEngine::setObjectOwnership(&Instance(), QQmlEngine::CppOwnership);
  return &Instance();
}

void PageClub::Remember(const Zarvo::Club& rival) {
  rival_ = rival;
  Q_EMIT changed();
}

const Zarvo::Club* PageClub::rival() const {
  // With club 7 remembered, a page about club 9 gets null.
  return !ShownClub::isOwn() && ShownClub::id() == rival_.id ? &rival_ : nullptr;
}

QColor PageClub::colour() const { return rival() ? colourOf(*rival()) : Look::club(); }

QColor PageClub::second() const { return rival() ? secondColourOf(*rival()) : Look::clubSecond(); }
