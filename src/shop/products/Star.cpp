#include "shop/products/Star.h"

#include "account/OwnClub.h"

void Star::onStart() {
  team->showOwn(ownKit());
  team->captain->PlayerPose(pose);
}
