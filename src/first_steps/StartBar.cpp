/*
 * Switches the sound of the whole client, and reads the icon from SoundManager each time instead
 * of keeping a state of its own.
 */
#include "first_steps/StartBar.h"

#include "core/sound/SoundManager.h"

void StartBar::onEnable() {
  showSound();
  mute->ButtonClick = [this] {
    SoundManager& sounds = SoundManager::Instance();
    sounds.SetMuted(!sounds.IsMuted());
    showSound();
  };
}

void StartBar::showSound() { muteIcon->setSprite(SoundManager::Instance().IsMuted() ? "text/23" : "text/22"); }
