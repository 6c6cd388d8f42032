#pragma once

#include "platform/Event.h"
#include "ui/widgets/controls/MainButton.h"

/// Dots that stand for pages, between two buttons that go round them.
class Carousel : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(CarouselBehaviour)
  WIDGET(MainButton, button_Left)
  WIDGET(MainButton, button_Right)
  Q_PROPERTY(int count READ count NOTIFY changed)
  Q_PROPERTY(int activeDot READ activeDot NOTIFY changed)

 public:
  Event<int> OnCarouselMove;  // the new active dot

  void SetCarousel(int count);
  int count() const { return count_; }
  int activeDot() const { return activeDot_; }

 Q_SIGNALS:
  void changed();

 private:
  void Move(int steps);

  int count_ = 0;
  int activeDot_ = 0;
};
