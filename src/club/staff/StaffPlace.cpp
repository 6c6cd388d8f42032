#include "club/staff/StaffPlace.h"

#include "core/config/ConfigManager.h"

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
  countdown->ResetSeconds(double(seconds)).Play();
  Q_EMIT changed();
}

void StaffPlace::waitNoMore() {
  waits_ = false;
  countdown->Reset().Pause();
  Q_EMIT changed();
}
