#include "community/friends/FriendGrid.h"

#include <ranges>

#include "platform/Translations.h"
#include "ui/widgets/lists/ShowMoreCellView.h"

void FriendBox::SetBox(const GridFriend& one, bool isChosen) {
  isChosen_ = isChosen;
  Q_EMIT shown();
  name->setPlainText(one.name);
  picture->SetFacebookPicture(one.id, one.picture);
  profilePicture->SetPicture(one.userId ? QString::number(one.userId) : QString());
}

void FriendGridCellView::SetData(const FriendGridRow& row) {
  std::size_t next = 0;
  for (QQuickItem* item : childItems()) {
    auto* box = qobject_cast<FriendBox*>(item);
    if (!box) continue;
    box->setActive(next < row.friends.size());
    if (next == row.friends.size()) continue;
    const GridFriend& one = row.friends[next++];
    box->SetBox(one, row.grid->isChosen(one.id));
    box->button->OnButtonClick = [grid = row.grid, id = one.id] { grid->toggle(id); };
  }
}

void FriendGrid::componentComplete() {
  SceneItem::componentComplete();
  scroller->AddKind<FriendGridCellView>(rowHeight_);
  scroller->AddKind<ShowMoreCellView>();
}

void FriendGrid::setFriends(std::vector<GridFriend> friends, std::function<void()> onShowMore) {
  friends_ = std::move(friends);
  onShowMore_ = std::move(onShowMore);
  showRows(true);
}

void FriendGrid::filter(const QString& text) {
  filter_ = text;
  showRows(false);
}

void FriendGrid::showRows(bool keepsPosition) {
  visible_ = friends_;
  std::erase_if(visible_, [&](const GridFriend& one) { return !one.name.contains(filter_, Qt::CaseInsensitive); });
  Scroller::Rows rows;
  for (std::size_t i = 0; i < visible_.size(); i += columns) {
    const auto row = std::make_shared<FriendGridRow>();
    const auto first = visible_.begin() + std::ptrdiff_t(i);
    row->friends.assign(first, first + std::ptrdiff_t(std::min(columns, visible_.size() - i)));
    row->grid = this;
    rows.push_back(row);
  }
  if (onShowMore_) {
    rows.push_back(std::make_shared<ShowMoreScrollerData>(text("Misc/Buttons/Show More"), onShowMore_));
  }
  scroller->SetRows(std::move(rows), keepsPosition);
  Q_EMIT chosenChanged();
}

void FriendGrid::choose(std::vector<QString> ids) {
  chosen_ = std::move(ids);
  scroller->RefreshActiveCellViews();
  Q_EMIT chosenChanged();
  if (OnChosen) OnChosen();
}

void FriendGrid::chooseNobody() { choose({}); }

void FriendGrid::toggle(const QString& id) {
  std::vector<QString> ids = chosen_;
  if (std::erase(ids, id) == 0) ids.push_back(id);
  choose(std::move(ids));
}

std::vector<QString> FriendGrid::first() const {
  std::vector<QString> ids;
  for (const GridFriend& one : visible_ | std::views::take(std::min(most, visible_.size()))) ids.push_back(one.id);
  return ids;
}

bool FriendGrid::hasMost() const {
  return !visible_.empty() && std::ranges::all_of(first(), [this](const QString& id) { return isChosen(id); });
}

/// Friends whom the search hides keep their state.
void FriendGrid::toggleMost() {
  std::vector<QString> ids = chosen_;
  for (const GridFriend& one : visible_) std::erase(ids, one.id);
  if (!hasMost()) std::ranges::copy(first(), std::back_inserter(ids));
  choose(std::move(ids));
}
