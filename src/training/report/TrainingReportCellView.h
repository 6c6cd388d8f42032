#pragma once

#include "platform/items/Label.h"
#include "presentation3d/items/PhotoShootRequester.h"
#include "training/TrainedQualities.h"
#include "ui/widgets/lists/Scroller.h"

/// A player with what he has gained. The row shows his qualities, or all ten skills.
struct TrainingReportCellData : ScrollerData {
  TrainingReportCellData(const Zarvo::Player& player, bool isEven, bool showsSkills)
      : player(player), isEven(isEven), showsSkills(showsSkills) {}

  Zarvo::Player player;
  bool isEven;
  bool showsSkills;
};

class TrainingReportCellView : public CellView, public ScrollerCellView<TrainingReportCellData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(TrainingReportCellViewBehaviour)
  WIDGET(PhotoShootRequester, playerProfileTexture)
  WIDGET(Label, playerNameText)
  WIDGET(Label, playerAgeText)  // beside the skills
  WIDGET(Label, playerYears)    // below the name
  WIDGET(Label, totalGainText)
  WIDGET(TrainedQualities, qualities)
  WIDGET(QQuickItem, skills)  // holds a place for each
  Q_PROPERTY(bool isEven MEMBER isEven_ NOTIFY changed)
  Q_PROPERTY(bool showsSkills MEMBER showsSkills_ NOTIFY changed)
  Q_PROPERTY(QList<int> skillGains MEMBER skillGains_ NOTIFY changed)

 public:
  void SetData(const TrainingReportCellData& row) override;

 Q_SIGNALS:
  void changed();

 private:
  bool isEven_ = false;
  bool showsSkills_ = false;
  QList<int> skillGains_ = QList<int>(10);
};

/// Stands above the goalkeepers, whose skills have other names.
struct TrainedKeepersData : ScrollerData {
  explicit TrainedKeepersData(bool showsSkills) : showsSkills(showsSkills) {}

  bool showsSkills;
};

class TrainedKeepersCellView : public CellView, public ScrollerCellView<TrainedKeepersData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(TrainedKeepersCellViewBehaviour)
  WIDGET(SceneItem, nameOnly)
  WIDGET(SceneItem, allSkills)

 public:
  void SetData(const TrainedKeepersData& row) override {
    nameOnly->setActive(!row.showsSkills);
    allSkills->setActive(row.showsSkills);
  }
};
