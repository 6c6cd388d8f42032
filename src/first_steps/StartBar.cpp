#include "first_steps/StartBar.h"

#include "account/DataManager.h"

void StartBar::onEnable() {
  showSound();
  mute->ButtonClick = [this] {
    DataManager::Instance().ToggleSoundMute();
    showSound();
  };
}

void StartBar::showSound() { muteIcon->setSprite(DataManager::Instance().SOUNDMUTED() ? "text/23" : "text/22"); }
