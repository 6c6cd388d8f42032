#include "match3d/ClipFilm.h"

#include "match3d/stadium/Stadium.h"

ClipFilm::ClipFilm(const ClipAction& action, bool hasNames)
    : clip_(action.clipName), boardNumber_(action.ClipMatchAction.vid.property) {
  for (const ClipPart& part : action.cast) performers_.emplace_back(part, hasNames);
}

QImage ClipFilm::draw(double seconds, QSize pixels, int samples) {
  return Stadium::Instance().draw(clip_.at(seconds), performers_, boardNumber_, pixels, samples);
}
