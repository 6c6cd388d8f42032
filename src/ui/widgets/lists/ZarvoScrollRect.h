#pragma once

#include "platform/items/ScrollView.h"

/// The client's scroll view: it stands still while the finger swipes the page.
class ZarvoScrollRect : public ScrollView {
  Q_OBJECT
  QML_NAMED_ELEMENT(ZarvoScrollRectBehaviour)
  Q_PROPERTY(bool disableVerticalScrolling MEMBER disableVerticalScrolling)

 public:
  /// Scrolling stays as it is, whatever the page does: for lists whose rows all fit.
  bool disableVerticalScrolling = false;

  void drag(const PointerEvent& event) override;
  void endDrag(const PointerEvent& event) override;
};
