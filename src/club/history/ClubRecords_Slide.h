#pragma once

#include "club/history/ClubRecord.h"
#include "club/history/PlayerHero.h"
#include "club/history/RecordBook.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/controls/Tabs.h"

/// The best and the worst that a club has seen, of all time or in a single season. The best scorer stands beside
/// it.
class ClubRecords_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubRecords_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Tabs, tabs)
  WIDGET(PlayerHero, scorer)
  WIDGET(Label, scorerHeader)
  WIDGET(Label, scorerName)
  WIDGET(Label, scorerGoals)
  WIDGET(QQuickItem, records)  // a ClubRecord for each row
  Q_PROPERTY(int rowCount READ rowCount NOTIFY changed)

 public:
  int rowCount() const { return rowCount_; }

 Q_SIGNALS:
  void changed();

 protected:
  void OnShow() override;

 private:
  void ShowRecords(const std::vector<RecordRow>& rows);

  Zarvo::Record book_;
  int rowCount_ = 0;
};
