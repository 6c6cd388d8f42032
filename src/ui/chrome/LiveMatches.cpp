/*
 * Fills the list of live matches: a header, then a row for each match with short names, kits and a
 * button that closes an open menu and goes to the match.
 */
#include "ui/chrome/LiveMatches.h"

#include "ui/chrome/BurgerMenu.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"

namespace {

constexpr int nameLength = 3;

// "Rovers" becomes "ROV"; a name of three letters or fewer keeps its case.
QString abbreviate(const QString& name) { return name.size() > nameLength ? name.left(nameLength).toUpper() : name; }

}  // namespace

void TopBarLiveMatchesCellView::SetData(const TopBarLiveMatchesCellData& row) {
  labelA->setPlainText(abbreviate(row.match.homeName));
  labelB->setPlainText(abbreviate(row.match.awayName));
  shirtA->setKit(row.match.homeKit);
  shirtB->setKit(row.match.awayKit);
  goToMatchButton->ButtonClick = [id = row.match.id] {
    // A match without an id has no page to go to, so the menu stays open as well.
    if (id == 0) return;
    BurgerMenu& menu = *PageManager::Instance().burgerMenu;
    if (menu.MenuIsOpen()) menu.CloseMenuPanel(true);
    goToMatch(id);
  };
}

void TopBarLiveMatchesScrollerController::componentComplete() {
  SceneItem::componentComplete();
  scroller->AddKind<TopBarLiveMatchesHeaderView>();
  scroller->AddKind<TopBarLiveMatchesCellView>();
}

void TopBarLiveMatchesScrollerController::showData(const std::vector<Zarvo::LiveMatch>& matches) {
  Scroller::Rows rows{std::make_shared<TopBarLiveMatchesHeader>()};
  for (const Zarvo::LiveMatch& match : matches) {
    rows.push_back(std::make_shared<TopBarLiveMatchesCellData>(match));
  }
  // Cleared first, so that padding from an earlier list can't distort the measurement. With a
  // height of 300 and rows of 200, 50 go on top to centre them; a longer list starts at the top.
  scroller->setPaddingTop(0);
  scroller->SetRows(std::move(rows));
  const double free = scroller->height() - scroller->contentLength();
  scroller->setPaddingTop(free > 0 ? int(free / 2) : 0);
}
