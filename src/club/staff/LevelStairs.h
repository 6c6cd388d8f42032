#pragma once

#include <QStringList>

#include "club/staff/PersonnelReply.h"
#include "platform/items/Slider.h"

/// Seven levels as a staircase, with what each of them brings. Gold is reached, green comes next, and one that brings
/// something else, too, has a star. A tap chooses the level to read about.
class LevelStairs : public Slider {
  Q_OBJECT
  QML_NAMED_ELEMENT(LevelStairsBehaviour)
  Q_PROPERTY(QStringList gains MEMBER gains_ NOTIFY filled)
  Q_PROPERTY(int level READ level NOTIFY filled)
  Q_PROPERTY(int star MEMBER star_ NOTIFY filled)
  Q_PROPERTY(bool canRise MEMBER canRise_ NOTIFY filled)

 public:
  void show(const PersonnelObject& member, bool canRise);
  int level() const { return level_; }

 Q_SIGNALS:
  void filled();

 private:
  QStringList gains_;
  int role_ = 0;
  int level_ = 0;
  int star_ = 0;
  bool canRise_ = false;
};
