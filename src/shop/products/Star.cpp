#include "shop/products/Star.h"

#include "account/OwnClub.h"

void Star::onStart() {
  team->ShowOwn(ownKit());
  team->captain->PlayerPose(pose);
}
