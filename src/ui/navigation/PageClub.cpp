#include "ui/navigation/PageClub.h"

#include <QQmlEngine>

#include "account/OwnClub.h"
#include "records/clubColour.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

namespace {

qint64 shownClub() { return PageManager::Instance().GetPageOptions().Get<ClubPage>().club; }

}  // namespace

PageClub::PageClub() { connect(&Look::Instance(), &Look::clubChanged, this, &PageClub::changed); }

PageClub& PageClub::Instance() {
  static PageClub instance;
  return instance;
}

PageClub* PageClub::create(QQmlEngine*, QJSEngine*) {
  QQmlEngine::setObjectOwnership(&Instance(), QQmlEngine::CppOwnership);
  return &Instance();
}

void PageClub::Remember(const Zarvo::Club& rival) {
  rivals_[rival.id] = rival;
  Q_EMIT changed();
}

bool PageClub::isOwn() { return shownClub() == 0 || shownClub() == ownClub().id; }

const Zarvo::Club* PageClub::rival() const {
  const auto found = isOwn() ? rivals_.end() : rivals_.find(shownClub());
  return found == rivals_.end() ? nullptr : &found->second;
}

QColor PageClub::colour() const { return rival() ? colourOf(*rival()) : Look::club(); }

QColor PageClub::second() const { return rival() ? secondColourOf(*rival()) : Look::clubSecond(); }
