#pragma once

#include <QString>

#include "platform/Event.h"

/// Rewarded videos, for the screens that offer them. An engagement says whether one may be offered.
class OffersManager {
 public:
  static OffersManager& Instance();

  /// Once somebody is signed in.
  void Init();

  bool IsVideoAvailable() const;
  void ShowVideo();
  /// Its reward is claimed when it has been seen to the end, whatever lies below it by then.
  void ShowRewardedVideo();
  /// For a ticket of the world tour.
  void ShowTicketVideo();
  bool IsOfferwallAvailable() const;
  /// Asks anew, as a new day or another user has other tasks.
  void CheckOfferwall();
  void ShowOfferwall();

  bool VideoOfferable() const { return videoOfferable_; }
  void SetVideoOfferable(bool isOfferable);
  /// Of the engagement that offered the video.
  QString TransactionId;
  QString TicketTransactionId;  // empty unless one is offered for a ticket

  Event<const QString&, int> OnVideoRewarded;  // placement and amount
  Event<> OnVideoAvailabilityChanged;
  Event<> OnOfferWallAvailabilityChanged;

 private:
  OffersManager() = default;
  void ShowVideoFor(const QString& transaction, void (*claim)(const QString&));

  Owner client_;
  bool isStarted_ = false;
  bool videoOfferable_ = false;
};
