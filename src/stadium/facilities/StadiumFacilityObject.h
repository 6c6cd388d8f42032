#pragma once

#include "stadium/StadiumReply.h"
#include "ui/widgets/controls/MainButton.h"

/// The sign over a facility: its level and its name, or how long the builders still need. A tap opens it.
class StadiumFacilityObject : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(StadiumFacilityObjectBehaviour)
  WIDGET(Label, levelText)
  Q_PROPERTY(QColor levelColour MEMBER levelColour_ NOTIFY changed)
  Q_PROPERTY(bool isUpgrading MEMBER isUpgrading_ NOTIFY changed)
  Q_PROPERTY(bool canUpgrade MEMBER canUpgrade_ NOTIFY changed)

 public:
  void Show(UpgradeType type, const Facility& facility);
  void ShowUpgrading(UpgradeType type, const QString& timeLeft);

 Q_SIGNALS:
  void changed();

 private:
  QColor levelColour_;
  bool isUpgrading_ = false;
  bool canUpgrade_ = false;
};
