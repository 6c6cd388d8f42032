#include "stadium/world/CameraControls.h"

#include "stadium/world/StadiumCamera.h"

void CameraControls::Drive(StadiumCamera& camera) {
  const auto turn = [&camera](int direction) {
    return [&camera, direction] {
      camera.UpdateHorizontalCameraPosition(direction);
      camera.UpdateZoomState(0);
    };
  };
  const auto lift = [&camera](int direction) {
    return [&camera, direction] {
      if (camera.isCameraAnimating()) return;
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
  camera.OnStop.add(*this, [this, &camera] { ShowEnds(camera); });
  ShowEnds(camera);
}

void CameraControls::ShowEnds(const StadiumCamera& camera) const {
  using Angle = StadiumCamera::CameraHorizontalPostion;
  using Height = StadiumCamera::CameraVerticalPostion;
  using Zoom = StadiumCamera::ZoomLevelState;
  const auto show = [](MainButton* button, bool isEnd) {
    button->SetButtonColor(isEnd ? MainButton::ButtonColors::Grey : MainButton::ButtonColors::Blue);
  };
  show(buttonLeft, camera.horizontal() == Angle::POS1);
  show(buttonRight, camera.horizontal() == Angle::POS4);
  show(buttonUp, camera.vertical() == Height::HIGH);
  show(buttonDown, camera.vertical() == Height::LOW);
  show(buttonZoomIn, camera.zoom() == Zoom::CLOSE);
  show(buttonZoomOut, camera.zoom() == Zoom::FAR);
}
