#pragma once

#include "platform/items/Picture.h"
#include "ui/widgets/controls/MainButton.h"

/// The bar of somebody who has no club yet: what to do, the way back to an old club, and the sound.
class StartBar : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(StartBarBehaviour)
  WIDGET(MainButton, existingClub)
  WIDGET(MainButton, mute)
  WIDGET(Picture, muteIcon)

 protected:
  void onEnable() override;

 private:
  void showSound();
};
