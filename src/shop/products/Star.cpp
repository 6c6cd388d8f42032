#include "shop/products/Star.h"

#include "account/DataManager.h"

void Star::onStart() {
  team->ShowOwn(DataManager::Instance().CLUBKIT);
  team->captain->PlayerPose(pose);
}
