#pragma once

#include "platform/Event.h"
#include "platform/items/Picture.h"

/// A row of sections as wide as the canvas, shown one at a time; pulsing arrows say where more lie.
class SnapScroll : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SnapScrollBehaviour)
  WIDGET(SceneItem, scrollSection)
  WIDGET(Picture, swipeArrowLeft)
  WIDGET(Picture, swipeArrowRight)

 public:
  enum class SwipeDirection { LEFT, RIGHT };

  static constexpr double SECTION_WIDTH = 1280;

  Event<int> OnNewIndex;

  void SetupScrollSnap(int sections);
  void JumpToSectionAnchor(int index);
  /// Does nothing beyond the first and the last section.
  void GoToSectionNeighbour(SwipeDirection direction);

 protected:
  void onEnable() override;
  void onDisable() override;

 private:
  void SetSwipeArrows();

  int sectionsCount_ = 0;
  int currentSectionIndex_ = 0;
  QPointF leftHome_, rightHome_;  // of the arrows
};
