#pragma once

#include "core/util/Json.h"
#include "platform/Event.h"
#include "platform/device/Http.h"
#include "stadium/UpgradeType.h"

/// What they are told to do is paid for: there is no second order until the stadium has shown what came of the first.
/// When its answer is lost, the stadium itself tells whether they came.
class Builders : public Owner {
 public:
  /// "More" is what else that page says to the server.
  void UpgradeFacility(const QString& facility, Http::Fields more = {});
  /// They finish at once, for credits.
  void SkipUpgrade(const QString& facility);
  /// Where the server says they are, and for how many more seconds.
  void Saw(const QString& facility, double seconds);

  Event<QString> OnCame;  // to the facility they were sent to
  Event<> OnAnswered;     // it is time to look at the stadium again

 private:
  void came(const QString& facility, double seconds, bool showNotification);
  void refused(const Json& reply);

  bool isOrdering_ = false;
  QString lost_;  // whose upgrade was asked for, and the answer was lost
};

/// After his first transfers the manager is sent to his stadium, and welcomed there.
void welcomeToStadium();
