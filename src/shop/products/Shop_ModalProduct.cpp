#include "shop/products/Shop_ModalProduct.h"

#include "platform/motion/ItemTween.h"

void Shop_ModalProduct::SetAvailable(bool isAvailable) {
  box->isInteractable = isAvailable;
  tween::fadeTo(*this, isAvailable ? 1 : 0.5, 0.5);
}
