/*
 * Fits the coach's words, the welcome part and the countdown to one of three states read from the
 * reply.
 */
#include "academy/search/YouthCoach.h"

#include "platform/motion/ItemTween.h"

void YouthCoach::show(const YouthReply& reply) {
  const bool isResting = !reply.isSeasonUpdate && !reply.isFirstPull;
  setActive(true);
  // The first search is tested first, so its words win even when a season update is flagged as
  // well.
  words->setTerm(reply.isFirstPull ? "Players/Youth/Coach before the first search"
                 : isResting       ? "Players/Youth/Coach while searches rest"
                                   : "Players/Youth/Coach between seasons");
  welcomeHolder->setActive(reply.isFirstPull);
  postPullTimer->setActive(isResting);
  if (!isResting) return;
  youthPullTimer->ResetSeconds(double(reply.timeToMidnight)).Play();
  postPullTimer->setLocalScale(0);
  tween::scaleTo(*postPullTimer, 1, 0.1).ease(ease::outBack);
}
