#pragma once

#include "match3d/stadium/Stadium.h"
#include "training/dribble/DribbleRun.h"

/// Shows a run of the dribbling game from behind the runner, who dribbles towards the goal. It draws on any thread,
/// though only on one at a time.
class DribbleFilm {
 public:
  explicit DribbleFilm(const Zarvo::ClubKit& own);

  /// Before a run the camera flies around the runner, from his face at 0 to behind him at 1. The first picture takes
  /// longer: everybody has to be dressed.
  QImage draw(const DribbleRun& run, double flight, QSize pixels);

 private:
  std::vector<Performer> everybody_;  // the runner first
  Stadium::Additions course_;
};
