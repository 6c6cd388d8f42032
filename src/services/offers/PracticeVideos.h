#pragma once

#include <QtQml/qqmlregistration.h>

#include "platform/Label.h"
#include "platform/Routine.h"
#include "platform/SceneItem.h"
#include "services/offers/VideoAds.h"

/// What is watched where there are no videos: a ball in play, and how long it still is.
class PracticeVideo : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(PracticeVideoBehaviour)
  WIDGET(Label, timeLeft)

 public:
  static constexpr int length = 5;  // seconds

  explicit PracticeVideo(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void play(std::function<void()> onEnd);

 private:
  Routine show(std::function<void()> onEnd);
};

class PracticeVideos : public VideoAds {
 public:
  void start(const QString& appKey, const QString& userId, Reports reports) override;
  bool isVideoReady() const override { return !isPlaying_; }
  bool isCapped(const QString&) const override { return false; }
  void showVideo(const QString& placement) override;
  bool isOfferwallReady() const override { return false; }
  void showOfferwall() override {}

 private:
  void setPlaying(bool isPlaying);

  Reports reports_;
  bool isPlaying_ = false;
};
