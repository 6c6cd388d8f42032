#include "academy/search/YouthCoach.h"

#include "core/util/ZarvoHelper.h"
#include "platform/motion/ItemTween.h"
#include "ui/navigation/PageManager.h"

void YouthCoach::Show(const YouthReply& reply) {
  const bool isResting = !reply.isSeasonUpdate && !reply.isFirstPull;
  setActive(true);
  words->setTerm(reply.isFirstPull ? "Players/Youth/Coach before the first search"
                 : isResting       ? "Players/Youth/Coach while searches rest"
                                   : "Players/Youth/Coach between seasons");
  welcomeHolder->setActive(reply.isFirstPull);
  postPullTimer->setActive(isResting);
  if (!isResting) return;
  youthPullTimer->OnCountdownEnd.set(*this, [](double) { PageManager::Instance().ReloadPage(); });
  // Never at once, or a server whose clock is a little behind would be asked without end.
  const qint64 rest = std::max<qint64>(5, reply.timeToMidnight);
  const auto write = [this, rest](double passed) {
    youthPullTimer->setText(ZarvoHelper::SecondsToHours(rest - qint64(passed)));
  };
  write(0);
  youthPullTimer->OnCountdownUpdate.set(*this, write);
  youthPullTimer->ResetSeconds(double(rest)).Play();
  postPullTimer->setLocalScale(0);
  tween::scaleTo(*postPullTimer, 1, 0.1).ease(ease::outBack);
}
