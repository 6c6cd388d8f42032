#pragma once

#include "presentation3d/items/SceneView.h"
#include "training/dribble/DribbleRun.h"

class DribbleFilm;

/// The pitch of the dribbling game. It shows a run as it stands when a picture is begun.
class DribblePitch : public SceneView {
  Q_OBJECT
  QML_ELEMENT

 public:
  /// In the colours of the user's club. The flight is that of the camera, see DribbleFilm.
  void show(const DribbleRun& run, double flight);

 protected:
  Drawing nextDrawing() override;
  bool isFilm() const override { return true; }

 private:
  std::optional<DribbleRun> run_;
  double flight_ = 1;
  std::shared_ptr<DribbleFilm> film_;
};
