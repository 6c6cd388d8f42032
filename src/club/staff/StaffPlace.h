#pragma once

#include "platform/items/Picture.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/controls/MainButton.h"

/// A job in the club's staff, with the person who has it and his level. As long as nobody has, it shows a lock, or the
/// time until somebody may be hired.
class StaffPlace : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(StaffPlaceBehaviour)
  WIDGET(Picture, face)
  WIDGET(Label, whatComes)
  WIDGET(Countdown, countdown)
  WIDGET(SceneItem, light)
  Q_PROPERTY(int level READ level NOTIFY changed)
  Q_PROPERTY(bool isHired READ isHired NOTIFY changed)
  Q_PROPERTY(bool isChosen READ isChosen NOTIFY changed)
  Q_PROPERTY(bool waits READ waits NOTIFY changed)

 public:
  void show(int role, int level, bool isHired, bool isChosen);
  /// Until somebody may be hired for it, or for another empty place.
  void wait(qint64 seconds);
  void waitNoMore();
  /// He has reached another level: a light sweeps over him.
  void celebrate();

  int level() const { return level_; }
  bool isHired() const { return isHired_; }
  bool isChosen() const { return isChosen_; }
  bool waits() const { return waits_; }

 Q_SIGNALS:
  void changed();

 private:
  int level_ = 0;
  bool isHired_ = false, isChosen_ = false, waits_ = false;
};
