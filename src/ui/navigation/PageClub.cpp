/*
 * Tells whose club the current page is about and gives its colours. The club's id comes from the
 * page options, its data from the rivals remembered so far. Where either is lacking, the user's
 * own colours serve.
 */
#include "ui/navigation/PageClub.h"

#include <QQmlEngine>

#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "records/clubColour.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

namespace {

// The options are read only on pages that can be about a club; 0 stands for no particular one.
qint64 shownClub() {
  PageManager& pages = PageManager::Instance();
  return PageClub::canBeOf(pages.CurrentPageState) ? pages.GetPageOptions().Get<ClubPage>().club : 0;
}

}  // namespace

bool PageClub::canBeOf(PageState page) {
  using enum PageState;
  static constexpr std::array pages{Page_Club, Page_ClubRecords, Page_Club_HistoryStats, Page_Club_Transfers,
                                    Page_Achievements};
  return std::ranges::count(pages, page) > 0;
}

PageClub::PageClub() { connect(&Look::Instance(), &Look::clubChanged, this, &PageClub::changed); }

PageClub& PageClub::Instance() {
  static PageClub instance;
  return instance;
}

PageClub* PageClub::create(QQmlEngine*, QJSEngine*) {
  // Without this the QML engine would take the static object as its own and delete it.
  QQmlEngine::setObjectOwnership(&Instance(), QQmlEngine::CppOwnership);
  return &Instance();
}

// A club with the same id is replaced. The signal makes bindings read the colours again.
void PageClub::remember(const Zarvo::Club& rival) {
  rivals_[rival.id] = rival;
  Q_EMIT changed();
}

bool PageClub::isOwn() { return shownClub() == 0 || shownClub() == ownClub().id; }

// Null for the own club and also for a rival not yet remembered.
const Zarvo::Club* PageClub::rival() const {
  const auto found = isOwn() ? rivals_.end() : rivals_.find(shownClub());
  return found == rivals_.end() ? nullptr : &found->second;
}

QColor PageClub::colour() const { return rival() ? colourOf(*rival()) : Look::club(); }

QColor PageClub::second() const { return rival() ? secondColourOf(*rival()) : Look::clubSecond(); }
