#pragma once

#include "platform/items/Label.h"
#include "platform/items/Picture.h"
#include "ui/widgets/controls/ButtonClickBehaviour.h"

/// A pack of credits in a small box: how many, and their price. One that can't be had now fades, and takes no taps.
class Shop_ModalProduct : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(Shop_ModalProductBehaviour)
  WIDGET(Label, creditAmountText)
  WIDGET(Label, priceText)
  WIDGET(Picture, productImage)
  WIDGET(ButtonClickBehaviour, box)

 public:
  void Enable() { SetAvailable(true); }
  void Disable() { SetAvailable(false); }

 private:
  void SetAvailable(bool isAvailable);
};
