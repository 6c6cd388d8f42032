#pragma once

#include "platform/scene/Mirror.h"
#include "tactics/lineup/LineUp.h"
#include "tactics/style/Roles.h"
#include "tactics/style/TacticsRole.h"
#include "tactics/style/TacticsStyle.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/controls/Tabs.h"

/// How the team plays: its style and the side it attacks on, its captain, and who takes the set pieces. Whatever is
/// chosen goes to the server at once.
class TacticsAdvanced_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(TacticsAdvanced_SlideBehaviour)
  WIDGET(TacticsStyle, tacticsStyle)
  WIDGET(Tabs, focusSide)
  WIDGET(TacticsRole, captain)
  WIDGET(TacticsRole, freeKicks)
  WIDGET(TacticsRole, penalties)
  WIDGET(TacticsRole, corners)
  Q_PROPERTY(bool isMirrored READ isMirrored CONSTANT)

 public:
  QString GetSlideName() const override;
  bool isMirrored() const { return Mirror::isOn(); }

  /// The line-up is that of the other slide: only who starts now can have a role.
  void OnData(const LineUp& lineUp, const Tactics& tactics);
  void Show(const Tactics& tactics);

 private:
  void ShowHolder(Role role);
  void ChooseHolder(Role role);
  void SetHolder(Role role, qint64 player);
  TacticsRole& ButtonOf(Role role) const;

  const LineUp* lineUp_ = nullptr;
  Tactics tactics_;
};
