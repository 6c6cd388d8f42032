#pragma once

#include "club/history/Sale.h"
#include "platform/items/Label.h"
#include "presentation3d/items/PlayerModel.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/controls/ButtonClickBehaviour.h"
#include "ui/widgets/lists/Scroller.h"
#include "ui/widgets/panels/CalendarIcon.h"

/// The players that a club has sold. The latest says goodbye; those before him stand in a list. A tap on a player opens
/// his card.
class ClubTransfer_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubTransfer_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(PlayerModel, latest)
  WIDGET(ButtonClickBehaviour, latestCard)
  WIDGET(Label, latestName)
  WIDGET(Label, latestPrice)
  WIDGET(CalendarIcon, latestDay)
  WIDGET(Scroller, scroller)
  WIDGET(Label, nobodyBefore)

 protected:
  void OnShow() override;

 private:
  APICallManager::Call NextPage() const;
  void FillClubTransfers(std::vector<Sale> page);
  void ShowLatest(const Sale& sale);

  std::vector<Sale> sales_;
  int loadOffset_ = 0;
};
