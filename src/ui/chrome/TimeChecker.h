#pragma once

#include "platform/scene/SceneItem.h"

/// Looks every few minutes whether something has become due by the clock: a stadium never improved, a youth search
/// that is free again, a member of staff who can learn more.
class TimeChecker : public SceneItem {
  Q_OBJECT
  QML_ELEMENT

 public:
  static constexpr double DEFAULT_TIMER_IN_SECONDS = 300;

  void RunAllChecksNow();

 protected:
  void onStart() override;
};
