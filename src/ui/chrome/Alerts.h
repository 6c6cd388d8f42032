#pragma once

#include <QtQml/qqmlregistration.h>

#include <set>

#include "core/util/Json.h"
#include "platform/Event.h"

/// The places that carry a badge. Several alerts may share one.
namespace AlertSlot {
Q_NAMESPACE
QML_ELEMENT

enum class Slot {
  None,
  NextMatch,
  Tactics,
  Youth,
  Training,
  Club,
  Inbox,
  Friends,
  Fans,
  Squad,
  Cash,
  Shop,
  Help,
  Transfer,
  Tournaments,
  Settings
};
Q_ENUM_NS(Slot)
}  // namespace AlertSlot

/// What waits for the user, and where. The server reports most of it with its replies, tutorial and clock add some.
/// Screens read currentAlerts to mark their own buttons, and take an alert back when the user has been there.
class Alerts {
 public:
  using Slot = AlertSlot::Slot;
  enum class AlertType {
    Next_Match = 1,
    Tactics,
    Youth_Academy,
    Training,
    Sponsor,
    Inbox,
    Friends_Center,
    TrainingCamp,
    Personnel_LevelUp,
    CashInject,
    Shop,
    Help,
    Transfer,
    Tournaments,
    FanMenu,
    Squad,
    Stadium,
    Personal_Training,
    Club_Achievement,
    Fan_Section,
    Fan_League,
    Settings,
    Super_League,
    KTPlay
  };

  static std::set<AlertType> currentAlerts;
  /// Badges look again.
  static Event<>& Changed();

  static bool IsAt(Slot slot);
  /// Whether anything waits that the menu button should tell of. Cash and shop have their badges in sight anyway.
  static bool HasNewsForMenu();

  /// Rebuilds everything from the server's "menu" object.
  static void UpdateAlerts(const Json& alertData);
  /// Applies the client's own rules and refreshes the badges.
  static void AlertHandler();
  /// Whether a new user who knows his league has yet to hear of the Super League.
  static bool IsSuperLeagueNews();
  /// Sets the squad's alert while its lessons last. The badges change with the next refresh.
  static void SquadTutorialAlertHandler();

  static void RemoveSquadNotif() { RemoveAlert(AlertType::Squad); }
  static void RemoveNextMatchNotif() { RemoveAlert(AlertType::Next_Match); }
  static void ShowTransferNotif();
  static void HideTransferNotif();
  static void ShowStadiumNotif() { Add(AlertType::Stadium); }
  static void HideStadiumNotif() { RemoveAlert(AlertType::Stadium); }
  static void ShowYouthAcademyNotification() { Add(AlertType::Youth_Academy); }
  static void HideYouthAcademyNotification() { RemoveAlert(AlertType::Youth_Academy); }
  static void ShowStaffNotification() { Add(AlertType::Personnel_LevelUp); }
  static void RemoveAlert(AlertType type);

 private:
  static void Add(AlertType type);
};
