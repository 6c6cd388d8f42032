#pragma once

#include <QString>
#include <functional>

/// Videos that the user is rewarded for, and a wall of other offers. What it reports comes on the frame loop.
class VideoAds {
 public:
  struct Reports {
    std::function<void(bool isAvailable)> videoAvailability;
    std::function<void()> videoOpened;
    std::function<void(const QString& placement, int amount)> videoRewarded;
    std::function<void(bool isAvailable)> offerwallAvailability;
  };

  virtual ~VideoAds() = default;

  virtual void start(const QString& appKey, const QString& userId, Reports reports) = 0;
  virtual bool isVideoReady() const = 0;
  /// Whether the user has seen enough of them for now.
  virtual bool isCapped(const QString& placement) const = 0;
  virtual void showVideo(const QString& placement) = 0;
  virtual bool isOfferwallReady() const = 0;
  virtual void showOfferwall() = 0;
};

VideoAds& videoAds();
