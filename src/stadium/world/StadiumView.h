#pragma once

#include "platform/scene/Pointer.h"
#include "presentation3d/items/SceneView.h"
#include "stadium/world/StadiumCamera.h"
#include "stadium/world/StadiumWorld.h"

/// The stadium as a world to look at. One finger turns it and lifts the camera, two fingers zoom. What stands inside of
/// it in the template, such as labels, lies over the picture.
class StadiumView : public SceneView, public DragHandler {
  Q_OBJECT
  QML_ELEMENT

 public:
  explicit StadiumView(QQuickItem* parent = nullptr);

  void show(std::shared_ptr<StadiumWorld> world);
  const std::shared_ptr<StadiumWorld>& world() const { return world_; }

  /// Where a facility is in the picture that is shown: from its middle, y upwards.
  QPointF placeOf(UpgradeType facility) const;

  StadiumCamera camera;
  Event<> OnDrawn;  // another picture is shown, or the same from elsewhere

  bool wantsDrag(QPointF) const override { return world_ != nullptr; }
  void beginDrag(const PointerEvent& event) override { lastStop_ = event.pressPosition; }
  void drag(const PointerEvent& event) override;

 protected:
  void geometryChange(const QRectF& now, const QRectF& before) override;
  Drawing nextDrawing() override;
  bool isFilm() const override { return !stands_; }
  void onDrawn() override;
  QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData* data) override;

 private:
  void followCamera();
  void followPinch();
  /// Makes a picture from one side into one from another, as if all of it were as flat as the ground.
  QTransform bend(const Camera& from, const Camera& to) const;
  /// How much larger it would have to be to fill the view.
  double missing(const QTransform& bent) const;
  bool canBend(const Camera& from, const Camera& to) const;
  void showFromCamera();

  std::shared_ptr<StadiumWorld> world_;
  Camera drawn_;  // from where the picture under way is drawn
  bool stands_ = true;
  Camera shown_;
  Camera seen_;       // as the shown picture is bent: the camera, unless that has run ahead of it
  Camera shownFrom_;  // the camera when it was drawn
  Camera drawnFrom_;
  QPointF lastStop_;       // of the finger, when the camera went on
  double pinchBegan_ = 0;  // pixels between two fingers
  bool hasPinched_ = false;
};
