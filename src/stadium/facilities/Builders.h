#pragma once

#include "platform/Event.h"
#include "platform/device/Http.h"
#include "stadium/UpgradeType.h"
#include "ui/orders/Order.h"

/// Orders upgrades. There is no second order before the stadium was loaded again after the first one, as each costs
/// money.
class Builders : public Owner {
 public:
  /// For the price that the user has seen. `more` are further fields of the request.
  void UpgradeFacility(const QString& facility, double cash, Http::Fields more = {});
  /// Pays credits to finish the upgrade at once.
  void SkipUpgrade(const QString& facility, int credits);
  /// The facility that the builders work on, and for how many seconds more, as the server tells it.
  void Saw(const QString& facility, double seconds);

  Event<QString> OnCame;  // to the facility they were sent to
  Event<> OnAnswered;     // it is time to look at the stadium again

 private:
  void Came(const QString& facility, double seconds, bool showNotification);
  void Refused(const Order::Refusal& refusal);

  bool isOrdering_ = false;
};

/// After his first transfers the manager is sent to his stadium, and welcomed there.
void welcomeToStadium();
