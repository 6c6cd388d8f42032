#include "club/staff/StaffPlace.h"

#include "core/config/ConfigManager.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"

void StaffPlace::show(int role, int level, bool isHired, bool isChosen) {
  face->setSprite(ConfigManager::Instance().iconsConfig.GetStaffSpriteSmall(role));
  level_ = level;
  isHired_ = isHired;
  isChosen_ = isChosen;
  SetInteractable(isHired);
  Q_EMIT changed();
}

void StaffPlace::wait(qint64 seconds) {
  waits_ = true;
  whatComes->setText(text("Staff/staff_unlockcountdown").remove("[countdown]").trimmed());
  countdown->ResetSeconds(double(seconds)).Play();
  Q_EMIT changed();
}

void StaffPlace::waitNoMore() {
  waits_ = false;
  countdown->Reset().Pause();
  Q_EMIT changed();
}

void StaffPlace::celebrate() {
  const double way = (width() + light->width()) / 2;
  tweens().cancel(*light);
  light->setActive(true);
  light->setLocalPosition({-way, 0});
  tween::moveXTo(*light, way, 0.8).ease(ease::outQuad).onEnd([this] { light->setActive(false); });
}
