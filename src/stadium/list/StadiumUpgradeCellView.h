#pragma once

#include "platform/items/Label.h"
#include "stadium/list/StadiumListReply.h"
#include "stadium/world/StadiumPicture.h"

/// A facility in the list: how it looks, its level as a star and bars, and whether one can build there.
class StadiumUpgradeCellView : public CellView, public ScrollerCellView<StadiumUpgradeCellData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(StadiumUpgradeCellViewBehaviour)
  WIDGET(StadiumPicture, icon)
  WIDGET(Label, type)
  Q_PROPERTY(int star READ star NOTIFY changed)
  Q_PROPERTY(int bars READ bars NOTIFY changed)
  Q_PROPERTY(bool isLocked READ isLocked NOTIFY changed)
  Q_PROPERTY(bool isBuilding READ isBuilding NOTIFY changed)
  Q_PROPERTY(bool isChosen READ isChosen NOTIFY changed)

 public:
  void SetData(const StadiumUpgradeCellData& facility) override;

  int star() const { return shown_.condition().star; }
  int bars() const { return shown_.condition().bars; }
  bool isLocked() const { return shown_.status() == StadiumUpgradeCellData::Status::Locked; }
  bool isBuilding() const { return shown_.status() == StadiumUpgradeCellData::Status::Building; }
  bool isChosen() const { return shown_.isChosen; }

 Q_SIGNALS:
  void changed();

 private:
  StadiumUpgradeCellData shown_;
};
