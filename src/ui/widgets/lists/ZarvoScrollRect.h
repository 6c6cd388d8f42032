#pragma once

#include "platform/items/ScrollView.h"

/// The client's scroll view: it stands still while the finger swipes the page, and when everything fits.
class ZarvoScrollRect : public ScrollView {
  Q_OBJECT
  QML_NAMED_ELEMENT(ZarvoScrollRectBehaviour)

 public:
  void drag(const PointerEvent& event) override;
};
