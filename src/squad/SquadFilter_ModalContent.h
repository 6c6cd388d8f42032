#pragma once

#include "platform/Callback.h"
#include "players/binder/PlayerOrder.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/Tabs.h"

/// How the squad is shown, and in which order.
struct SquadFilterModal {
  static constexpr auto modal = "SquadFilter_ModalContent";
  int view;  // Squad_Slide::DisplayOption
  SortingOption order;
  Callback<int> OnDisplaySelect;
  Callback<SortingOption> OnFilterSelect;
};

/// One tap chooses, and the question is gone.
class SquadFilter_ModalContent : public SceneItem, public ModalContent<SquadFilterModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(SquadFilter_ModalContentBehaviour)
  WIDGET(QQuickItem, views)  // a tile for each, in their order
  WIDGET(Tabs, orders)

 public:
  void Set(const SquadFilterModal& asked) override;

 private:
  void CloseSoon();
};
