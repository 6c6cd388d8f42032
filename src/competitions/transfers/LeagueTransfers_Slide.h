#pragma once

#include "competitions/transfers/LeagueTransfersReply.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Scroller.h"

/// The transfers of a league, the latest first. A tap on a player opens his card.
class LeagueTransfers_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueTransfers_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Scroller, scroller)

 public:
  QString GetSlideName() const override;

 protected:
  void OnShow() override;

 private:
  APICallManager::Call NextPage() const;
  void ShowData(std::vector<LeagueTransfer> page);

  Scroller::Rows rows_;
  int loadOffset_ = 0;
};
