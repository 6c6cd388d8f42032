#include "community/friends/FriendGrid.h"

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
    box->button->OnButtonClick = [grid = row.grid, id = one.id] { grid->Toggle(id); };
  }
}

void FriendGrid::componentComplete() {
  SceneItem::componentComplete();
  scroller->AddKind<FriendGridCellView>(205);
}

void FriendGrid::SetFriends(std::vector<GridFriend> friends) {
  friends_ = std::move(friends);
  Filter({});
}

void FriendGrid::Filter(const QString& text) {
  shown_ = friends_;
  std::erase_if(shown_, [&](const GridFriend& one) { return !one.name.contains(text, Qt::CaseInsensitive); });
  std::vector<FriendGridRow> rows;
  for (std::size_t i = 0; i < shown_.size(); ++i) {
    if (i % columns == 0) rows.emplace_back().grid = this;
    rows.back().friends.push_back(shown_[i]);
  }
  scroller->SetRows(rows);
}

void FriendGrid::Choose(std::vector<QString> ids) {
  chosen_ = std::move(ids);
  scroller->RefreshActiveCellViews();
  if (OnChosen) OnChosen();
}

void FriendGrid::ChooseNobody() { Choose({}); }

void FriendGrid::Toggle(const QString& id) {
  std::vector<QString> ids = chosen_;
  if (std::erase(ids, id) == 0) ids.push_back(id);
  Choose(std::move(ids));
}

void FriendGrid::ToggleFirst(std::size_t most) {
  most = std::min(most, shown_.size());
  std::vector<QString> first;
  for (std::size_t i = 0; i < most; ++i) first.push_back(shown_[i].id);
  const bool isDone = std::ranges::all_of(first, [this](const QString& id) { return isChosen(id); });
  Choose(isDone ? std::vector<QString>() : std::move(first));
}
