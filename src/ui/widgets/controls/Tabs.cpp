#include "ui/widgets/controls/Tabs.h"

void Tabs::componentComplete() {
  SceneItem::componentComplete();
  for (QQuickItem* item : row->childItems()) {
    if (auto* tab = qobject_cast<MainButton*>(item)) tabs_.push_back(tab);
  }
  for (int i = 0; i < count(); ++i) {
    tabs_[i]->ButtonClick = [this, i] {
      if (i == current_) return;
      Choose(i);
      if (OnChosen) OnChosen(i);
    };
  }
  connect(row, &QQuickItem::widthChanged, this, &Tabs::layOut);
  connect(row, &QQuickItem::heightChanged, this, &Tabs::layOut);
  layOut();
  Choose(current_);
}

void Tabs::Choose(int tab) {
  using enum MainButton::ButtonColors;
  current_ = tab;
  for (int i = 0; i < count(); ++i) tabs_[i]->SetButtonColor(i == tab ? White : Black);
  Q_EMIT changed();
}

void Tabs::layOut() {
  const double each = tabs_.empty() ? 0 : row->width() / count();
  for (int i = 0; i < count(); ++i) {
    tabs_[i]->setX(each * i);
    tabs_[i]->setSize({each, row->height()});
  }
}
