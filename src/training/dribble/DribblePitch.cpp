/*
 * Keeps a copy of the latest run and hands it out in drawings.
 */
#include "training/dribble/DribblePitch.h"

#include "account/OwnClub.h"
#include "training/dribble/DribbleFilm.h"

void DribblePitch::show(const DribbleRun& run, double flight) {
  if (!film_) {
    const Zarvo::ClubKit own = ownKit();
    film_ = std::make_shared<DribbleFilm>(own);
  }
  run_ = run;
  flight_ = flight;
  redrawScene();
}

SceneView::Drawing DribblePitch::nextDrawing() {
  if (!run_) return [](QSize) { return QImage(); };
  // With copies show() can go on meanwhile, and the shared film lives as long as a drawing needs
  // it.
  return [film = film_, run = *run_, flight = flight_](QSize pixels) { return film->draw(run, flight, pixels); };
}
