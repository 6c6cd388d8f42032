#pragma once

#include "ui/widgets/lists/ZarvoScrollRect.h"

/// A head above a list that moves with it. It may stay within reach: `most` says how far it goes away, and `waitAtY`
/// how far the list scrolls before it does.
class MagicScroll : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(ScrollView* list MEMBER list_ REQUIRED)
  Q_PROPERTY(double waitAtY MEMBER waitAtY_)
  Q_PROPERTY(double most MEMBER most_)

 protected:
  void componentComplete() override;

 private:
  void UpdateScroller(double position);

  ScrollView* list_ = nullptr;
  double waitAtY_ = 0;
  double most_ = std::numeric_limits<double>::infinity();
  double home_ = 0;
};
