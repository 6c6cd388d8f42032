#pragma once

#include "platform/items/Label.h"
#include "records/Fixture.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/lists/Scroller.h"

struct ManagerHubCellData : ScrollerData {
  explicit ManagerHubCellData(Zarvo::Fixture match) : fixture(std::move(match)) {}
  Zarvo::Fixture fixture;
  bool canPlay = false;     // now
  bool isOfLeague = false;  // a list of one league: only the own matches stand out, and none names the competition
  qint64 club = 0;          // the colours tell its results; 0 for the user's own
};

/// A match of the club: played, waiting, or live now.
class ManagerHubFixtureCell : public CellView, public ScrollerCellView<ManagerHubCellData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ManagerHubFixtureCellBehaviour)
  WIDGET(Label, matchType)
  WIDGET(Label, clubName1)
  WIDGET(Label, clubName2)
  WIDGET(Label, managerName1)
  WIDGET(Label, managerName2)
  WIDGET(ShirtPicture, homeShirt)
  WIDGET(ShirtPicture, awayShirt)
  WIDGET(Label, scoreLabel)
  WIDGET(SceneItem, playMatchButton)
  WIDGET(Label, playMatchLabel)
  Q_PROPERTY(QColor result MEMBER result_ NOTIFY changed)

 public:
  void SetData(const ManagerHubCellData& row) override;

 Q_SIGNALS:
  void changed();

 protected:
  void onDisable() override;

 private:
  QColor result_;
};
