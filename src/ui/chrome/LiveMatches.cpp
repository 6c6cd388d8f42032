#include "ui/chrome/LiveMatches.h"

#include "ui/chrome/BurgerMenu.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"

namespace {

constexpr int nameLength = 3;

QString abbreviate(const QString& name) { return name.size() > nameLength ? name.left(nameLength).toUpper() : name; }

void read(const Json& json, TopBarLiveMatchesCellData& match) {
  const Members member(json);
  member("match_id", match.thisMatchId);
  Json shirts = Json::object(), names = Json::object();
  member("shirts", shirts);
  member("names", names);
  Members{shirts}("home", match.homeKit);
  Members{shirts}("away", match.awayKit);
  for (const auto& [side, name] : {std::pair("home", &match.homeName), std::pair("away", &match.awayName)}) {
    Json club = Json::object();
    Members{names}(side, club);
    Members{club}("name_short", *name);
  }
}

}  // namespace

void TopBarLiveMatchesCellView::SetData(const TopBarLiveMatchesCellData& row) {
  labelA->setPlainText(abbreviate(row.homeName));
  labelB->setPlainText(abbreviate(row.awayName));
  shirtA->SetKit(row.homeKit);
  shirtB->SetKit(row.awayKit);
  goToMatchButton->ButtonClick = [id = row.thisMatchId] {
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

void TopBarLiveMatchesScrollerController::ShowData(const Json& matches) {
  Scroller::Rows rows{std::make_shared<TopBarLiveMatchesHeader>()};
  for (const Json& match : matches) {
    auto row = std::make_shared<TopBarLiveMatchesCellData>();
    read(match, *row);
    rows.push_back(std::move(row));
  }
  scroller->setPaddingTop(0);
  scroller->SetRows(std::move(rows));
  const double free = scroller->height() - scroller->contentLength();
  scroller->setPaddingTop(free > 0 ? int(free / 2) : 0);
}
