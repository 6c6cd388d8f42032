#include "squad/SquadFilter_ModalContent.h"

void SquadFilter_ModalContent::Set(const SquadFilterModal& asked) {
  int view = 0;
  for (QQuickItem* item : views->childItems()) {
    auto* tile = qobject_cast<MainButton*>(item);
    if (!tile) continue;
    if (view == asked.view) tile->SetButtonColor(MainButton::ButtonColors::White);
    tile->ButtonClick = [this, select = asked.OnDisplaySelect, view] {
      select(view);
      CloseSoon();
    };
    ++view;
  }
  constexpr int first = int(SortingOption::QUALITY);
  orders->choose(int(asked.order) - first);
  orders->OnChosen = [this, select = asked.OnFilterSelect](int order) {
    select(SortingOption(order + first));
    CloseSoon();
  };
}

/// So that the user sees what he has chosen.
void SquadFilter_ModalContent::CloseSoon() {
  tween::after(*this, 0.1, [this] { Close(); });
}
