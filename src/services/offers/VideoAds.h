#pragma once

#include <QtQml/qqmlregistration.h>

#include <functional>
#include <set>

#include "account/OfUser.h"
#include "platform/items/Label.h"
#include "platform/motion/Routine.h"
#include "services/offers/PracticeWall_ModalContent.h"

/// What is watched where there are no videos: a ball in play, and how long it still is.
class PracticeVideo : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(PracticeVideoBehaviour)
  WIDGET(Label, timeLeft)

 public:
  static constexpr int length = 5;  // seconds

  void play(std::function<void()> onEnd);

 private:
  Routine show(std::function<void()> onEnd);
};

/// Videos that the user is rewarded for, and a wall of tasks. What it reports comes on the frame loop.
class VideoAds {
 public:
  struct Reports {
    std::function<void(bool isAvailable)> videoAvailability;
    std::function<void()> videoOpened;
    std::function<void(const QString& placement, int amount)> videoRewarded;
    std::function<void(bool isAvailable)> offerwallAvailability;
    std::function<void(const QString& transaction)> taskDone;
  };

  static VideoAds& Instance();

  void start(const QString& appKey, const QString& userId, Reports reports);
  bool isVideoReady() const { return !isPlaying_; }
  /// Whether the user has seen enough of them for now.
  bool isCapped(const QString& /*placement*/) const { return false; }
  void showVideo(const QString& placement);
  bool isOfferwallReady() const { return !tasks_.empty(); }
  void showOfferwall();
  /// There are new ones each day, for each user.
  void lookForTasks();

 private:
  void setPlaying(bool isPlaying);

  Reports reports_;
  bool isPlaying_ = false;
  std::vector<WallTask> tasks_;
  OfUser<std::set<QString>> done_;  // transactions, which the server may not have heard of yet
};
