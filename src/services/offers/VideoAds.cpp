#include "services/offers/VideoAds.h"

#include "platform/motion/FrameLoop.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "services/reports/Orvane_DeltaDNA.h"

VideoAds& VideoAds::Instance() {
  static VideoAds videos;
  return videos;
}

void PracticeVideo::play(std::function<void()> onEnd) { frameLoop().start(*this, show(std::move(onEnd))); }

Routine PracticeVideo::show(std::function<void()> onEnd) {
  for (int left = length; left > 0; --left) {
    timeLeft->setText(QString::number(left));
    co_await unscaledSeconds(1);
  }
  destroy();
  onEnd();
}

void VideoAds::start(const QString&, const QString&, Reports reports) {
  reports_ = std::move(reports);
  reports_.videoAvailability(true);
}

/// Only the practice server has any.
void VideoAds::lookForTasks() {
  Orvane_DeltaDNA::RequestEngagement("offer_wall", [this](const Json& engagement) {
    tasks_.clear();
    Members{engagement}("parameters", "tasks", tasks_);
    std::erase_if(tasks_, [this](const WallTask& task) { return done_->contains(task.transaction); });
    reports_.offerwallAvailability(isOfferwallReady());
  });
}

void VideoAds::showOfferwall() {
  openModal(PracticeWallModal{tasks_, [this](const WallTask& task) {
                                done_->insert(task.transaction);
                                reports_.taskDone(task.transaction);
                                lookForTasks();
                              }});
}

void VideoAds::showVideo(const QString& placement) {
  auto* video = isPlaying_ ? nullptr : copyTemplate<PracticeVideo>("Services/PracticeVideo", stage().canvas());
  if (!video) return;
  setPlaying(true);
  reports_.videoOpened();
  video->play([=, this] {
    setPlaying(false);
    reports_.videoRewarded(placement, 1);
  });
}

void VideoAds::setPlaying(bool isPlaying) {
  isPlaying_ = isPlaying;
  reports_.videoAvailability(!isPlaying);
}
