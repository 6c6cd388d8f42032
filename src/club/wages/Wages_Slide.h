#pragma once

#include "platform/items/Label.h"
#include "records/Player.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Scroller.h"

/// What the players cost together, and who pays for them; then each of them, the dearest first. A tap opens his card.
class Wages_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Wages_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Scroller, wages)
  WIDGET(Label, totalDailyWage)
  WIDGET(Label, totalSeasonWage)
  WIDGET(Label, boardsShare)

 public:
  QString GetSlideName() const override;

 protected:
  void OnShow() override;

 private:
  void LoadData();
  void FillWagesData(std::vector<Zarvo::Player> players);
  void ShowBoardsShare(qint64 cash);
};
