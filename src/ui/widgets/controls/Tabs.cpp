/*
 * Gathers the MainButton children of the row once, on completion, and wires their clicks. Layout
 * and colouring run over the first count_ of them, so showFirst narrows both. A click on another
 * tab chooses it before OnChosen hears of it.
 */
#include "ui/widgets/controls/Tabs.h"

void Tabs::componentComplete() {
  SceneItem::componentComplete();
  for (QQuickItem* item : row->childItems()) {
    if (auto* tab = qobject_cast<MainButton*>(item)) tabs_.push_back(tab);
  }
  count_ = int(tabs_.size());
  for (int i = 0; i < count_; ++i) {
    tabs_[i]->ButtonClick = [this, i] {
      if (i == current_) return;
      choose(i);
      if (OnChosen) OnChosen(i);
    };
  }
  connect(row, &QQuickItem::widthChanged, this, &Tabs::layOut);
  connect(row, &QQuickItem::heightChanged, this, &Tabs::layOut);
  layOut();
  choose(current_);
}

void Tabs::choose(int tab) {
  using enum MainButton::ButtonColors;
  current_ = tab;
  for (int i = 0; i < count(); ++i) tabs_[i]->SetButtonColor(i == tab ? White : Black);
  Q_EMIT changed();
}

void Tabs::showFirst(int count) {
  count_ = count;
  for (std::size_t i = 0; i < tabs_.size(); ++i) tabs_[i]->setActive(int(i) < count);
  layOut();
  Q_EMIT changed();
}

void Tabs::layOut() {
  // A row 900 wide with three tabs shown gives 300 each, beginning at 0, 300 and 600.
  const double each = count_ == 0 ? 0 : row->width() / count_;
  for (int i = 0; i < count_; ++i) {
    tabs_[i]->setX(each * i);
    tabs_[i]->setSize({each, row->height()});
  }
}
