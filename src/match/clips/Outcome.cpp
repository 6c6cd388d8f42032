#include "match/clips/Outcome.h"

#include <algorithm>

#include "match/clips/Attempt.h"
#include "match/clips/Track.h"

static const Story::Deed* diveOf(const Story& story) {
  const double kick = lastAttempt(story)->at;
  const auto dive =
      std::ranges::find_if(story.deeds, [=](const Story::Deed& deed) { return deed.who == "gk" && deed.at > kick; });
  return dive == story.deeds.end() ? nullptr : &*dive;
}

bool isSameCorner(const Story& shot, const Story& outcome) {
  const Story::Deed *told = diveOf(shot), *real = diveOf(outcome);
  return !told || !real || told->isMirrored == real->isMirrored;
}

Story withOutcome(Story shot, Story outcome) {
  constexpr float quick = 7;  // metres a second
  const Attempt attempt = *lastAttempt(shot);
  const double later = attempt.decided - lastAttempt(outcome)->decided;
  outcome.postpone(later);
  outcome.start += later;
  // The keeper sees it come; the others only know what to do when it's decided.
  const auto isNews = [&](const QString& who, double at) {
    const bool isThere = std::ranges::count(shot.people, who, &std::pair<QString, QVector2D>::first) > 0;
    return isThere && at >= (who == "gk" ? outcome.start : attempt.decided);
  };
  std::erase_if(shot.deeds, [&](const Story::Deed& deed) {
    return (deed.who == "gk" && deed.at > attempt.at) || deed.at >= attempt.decided;
  });
  std::ranges::copy_if(outcome.deeds, std::back_inserter(shot.deeds),
                       [&](const Story::Deed& deed) { return isNews(deed.who, deed.at); });
  std::ranges::copy_if(outcome.gazes, std::back_inserter(shot.gazes),
                       [&](const Story::Gaze& gaze) { return isNews(gaze.who, gaze.from); });
  for (const Story::Way& way : outcome.ways) {
    if (!isNews(way.who, way.from)) continue;
    const Track track = trackIn(shot, way.who);
    const bool isTooFar = (way.place - track[moment(way.from)]).length() > quick * float(way.to - way.from);
    if (isTooFar) continue;
    endWays(shot, way.who, way.from, track);
    shot.ways.push_back(way);
  }
  shot.ballStops = outcome.ballStops;
  shot.shots = outcome.shots;
  shot.slowMotions = outcome.slowMotions;
  shot.start = outcome.start;
  shot.cue = outcome.cue;
  shot.afterCue = outcome.afterCue;
  shot.crowdRises = outcome.crowdRises;
  shot.confetti = outcome.confetti;
  return shot;
}

void seeShotAgain(Story& story, int time, bool isFreeKick) {
  constexpr double after = 0.25;  // seconds
  const double kick = lastAttempt(story)->at;
  story.seeAgain(time);
  Story::CameraShot& first = story.shots.front();
  if (isFreeKick) first.camera = "again_free";
  if (isFreeKick || first.camera == "again3") return;  // from there one sees who kicks it, too
  first.from = kick + after;
  story.shots.insert(story.shots.begin(), {story.start, "ahead", "att1"});
}
