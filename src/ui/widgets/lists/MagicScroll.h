#pragma once

#include "ui/widgets/lists/Scroller.h"

/// Something that moves along with a list, such as the header above it; and it holds lists still whose rows all fit.
class MagicScroll : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  WIDGET(Scroller, scroller)
  WIDGET(SceneItem, magicScrollContent)
  Q_PROPERTY(ScrollType scrollType MEMBER scrollType)
  Q_PROPERTY(double waitAtY MEMBER waitAtY)

 public:
  enum class ScrollType {
    AlwaysFollow,
    Lock,        // until the list's first row has reached the top
    WaitAndLock  // the same, but only after the list has gone some way
  };
  Q_ENUM(ScrollType)

  ScrollType scrollType = ScrollType::AlwaysFollow;
  double waitAtY = 0;

  /// To be called when the list has its rows.
  void Set();
  void UnSet();
  void EnabledScroller();

 private:
  void UpdateScroller(double position);
};
