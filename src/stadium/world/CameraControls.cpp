#include "stadium/world/CameraControls.h"

#include "stadium/world/StadiumCamera.h"

void CameraControls::drive(StadiumCamera& camera) {
  const auto turn = [&camera](int direction) {
    return [&camera, direction] {
      camera.UpdateHorizontalCameraPosition(direction);
      camera.UpdateZoomState(0);
    };
  };
  const auto lift = [&camera](int direction) {
    return [&camera, direction] {
      if (camera.IsCameraAnimating()) return;
      camera.UpdateVerticalCameraPosition(direction);
      camera.UpdateZoomState(0);  // how far it is depends on the height
    };
  };
  buttonLeft->ButtonClick = turn(-1);
  buttonRight->ButtonClick = turn(1);
  buttonUp->ButtonClick = lift(1);
  buttonDown->ButtonClick = lift(-1);
  buttonZoomIn->ButtonClick = [&camera] { camera.UpdateZoomState(-1); };
  buttonZoomOut->ButtonClick = [&camera] { camera.UpdateZoomState(1); };
  camera.OnStop.add(*this, [this, &camera] { showEnds(camera); });
  showEnds(camera);
}

void CameraControls::showEnds(const StadiumCamera& camera) const {
  using Angle = StadiumCamera::CameraHorizontalPostion;
  using Height = StadiumCamera::CameraVerticalPostion;
  using Zoom = StadiumCamera::ZoomLevelState;
  const auto show = [](MainButton* button, bool isEnd) {
    button->SetButtonColor(isEnd ? MainButton::ButtonColors::Grey : MainButton::ButtonColors::Blue);
  };
  show(buttonLeft, camera.Horizontal() == Angle::POS1);
  show(buttonRight, camera.Horizontal() == Angle::POS4);
  show(buttonUp, camera.Vertical() == Height::HIGH);
  show(buttonDown, camera.Vertical() == Height::LOW);
  show(buttonZoomIn, camera.ZoomLevel() == Zoom::CLOSE);
  show(buttonZoomOut, camera.ZoomLevel() == Zoom::FAR);
}
