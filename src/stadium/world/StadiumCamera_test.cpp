/*
 * Checks that the camera's steps end at the outermost stops, that its glides settle on the chosen
 * stop, that a second camera takes over nothing but the distance, and that a squarer screen still
 * shows the full width.
 */
#include "stadium/world/StadiumCamera.h"

#include "account/DataManager.h"
#include "presentation3d/landscape/Projection.h"
#include "testing/Play.h"

using Angle = StadiumCamera::CameraHorizontalPostion;
using Height = StadiumCamera::CameraVerticalPostion;
using Zoom = StadiumCamera::ZoomLevelState;

class StadiumCameraTest : public Play {
 protected:
  void SetUp() override { DataManager::ResetDataManagerInstance(); }

  StadiumCamera camera;
};

TEST_F(StadiumCameraTest, StopsAtBothEnds) {
  // From CLOSE two steps reach FAR, and from MID one step reaches HIGH; the steps left over must
  // change nothing.
  for (int i = 0; i < 5; ++i) camera.UpdateZoomState(1), camera.UpdateVerticalCameraPosition(1);
  EXPECT_EQ(camera.ZoomLevel(), Zoom::FAR);
  EXPECT_EQ(camera.Vertical(), Height::HIGH);
  // The angles don't wrap round: from POS2 one step back is POS1, and the next four stay there.
  for (int i = 0; i < 5; ++i) camera.UpdateZoomState(-1), camera.UpdateHorizontalCameraPosition(-1);
  EXPECT_EQ(camera.ZoomLevel(), Zoom::CLOSE);
  EXPECT_EQ(camera.Horizontal(), Angle::POS1);
  EXPECT_THROW(StadiumCamera::GetCameraDistanceFromOrigin(Zoom(3), Height::LOW), std::out_of_range);
}

TEST_F(StadiumCameraTest, ComesToRestWhereItStops) {
  camera.LoadPrefabs();
  pass(2);
  const QVector3D eye = camera.CurrentView().eye;
  EXPECT_FLOAT_EQ(eye.y(), 310);
  EXPECT_NEAR(std::hypot(eye.x(), eye.z()), 300, 0.01);
  camera.LookAt({40, 0, 90}, 0, true);
  pass(1);
  EXPECT_FLOAT_EQ(camera.CurrentView().fieldOfView, 8);
  EXPECT_NEAR(camera.CurrentView().target.x(), 40, 0.01);
}

TEST_F(StadiumCameraTest, ANewVisitKeepsOnlyTheDistance) {
  // Moves all three away from their defaults, to MEDIUM, POS3 and LOW, so that a value carried
  // over can be told from one that was reset.
  camera.UpdateZoomState(1);
  camera.UpdateHorizontalCameraPosition(1);
  camera.UpdateVerticalCameraPosition(-1);
  StadiumCamera next;
  next.LoadLastCameraPosition();
  next.LoadPrefabs();
  EXPECT_EQ(next.ZoomLevel(), Zoom::MEDIUM);
  EXPECT_EQ(next.Horizontal(), Angle::POS2);
  EXPECT_EQ(next.Vertical(), Height::MID);
}

TEST_F(StadiumCameraTest, ATabletCutsNothingOffAtTheSides) {
  const auto carPark = [this](QSize screen) {
    camera.picture = screen;
    return Projection::throughCamera(camera.CurrentView(), screen).point({140, 8, 0}).x;
  };
  // Both screens are 1280 wide, so the two x can be compared directly, 4:3 against 16:9.
  EXPECT_NEAR(carPark({1280, 960}), carPark({1280, 720}), 0.1);
}
