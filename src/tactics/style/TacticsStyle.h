#pragma once

#include "platform/items/Picture.h"
#include "ui/widgets/controls/MainButton.h"

/// How the team attacks: six styles, one after the other in a ring. Each step is an order for the server.
class TacticsStyle : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TacticsStyleBehaviour)
  WIDGET(Label, text_Style)
  WIDGET(Picture, image_Attack)
  WIDGET(MainButton, button_Left)
  WIDGET(MainButton, button_Right)
  Q_PROPERTY(int style MEMBER style_ NOTIFY styleChanged)

 public:
  void InitStyle(int style);

 Q_SIGNALS:
  void styleChanged();

 private:
  void ChangeStyle(int increment);

  int style_ = 0;  // 1 to 6, see LocalizeHelper::AttackingStyle
};
