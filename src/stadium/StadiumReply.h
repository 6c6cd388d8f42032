#pragma once

#include "core/util/Json.h"
#include "platform/scene/Look.h"
#include "stadium/UpgradeType.h"

/// What a stadium is good for, in the order in which it is shown.
enum class Boost { MatchRevenue, HomeAdvantage, InjuryReduction, SponsorRevenue };
constexpr std::size_t boostKinds = 4;
QString termOf(Boost boost);

/// In per cent. What the server doesn't name has no value.
using Boosts = std::array<std::optional<double>, boostKinds>;
/// Those of the next level are called the same, with an ending.
Boosts boostsFrom(const Json& json, const std::string& ending = {});

struct RequiredFacility {
  bool passed = false;
  int req_lvl = 0, req_min_lvl = 0;
};
struct RequiredPoints {  // of the world tour
  bool passed = false;
  std::optional<QString> req_wp_points;
};
struct RequiredStaff {
  std::optional<bool> passed;
  std::optional<int> req_staff;
};
struct RequiredLeague {
  bool passed = false;
  int req_division = 0;
};

/// What must be there before a facility may be made better.
struct Requirements {
  bool passed = false;
  RequiredPoints wt_points;
  std::vector<std::pair<QString, RequiredFacility>> facilities;
  RequiredStaff staff;
  std::optional<RequiredLeague> league_division;

  struct Line {
    bool isMet;
    QString text;
  };
  std::vector<Line> lines() const;
};

enum class SlideOverStates { READY, LOCKED, UPGRADING, UNAVAILABLE, FULLY_UPGRADED };

/// One of the ten, as the server has it.
struct Facility {
  int level = -1;
  QString state;
  bool can_upgrade = false;
  double upgrade_cost = 0;
  int instant_upgrade_cost = 0;
  double upgrade_finished = 0;  // seconds until the builders are done; 0 when they aren't there
  std::optional<Requirements> upgrade_requirements;
  std::optional<Boosts> curr_level, next_level;

  SlideOverStates GetFacilityState() const;
  /// What its label promises: the next level can be had at once.
  bool IsWaiting() const { return can_upgrade && upgrade_requirements && upgrade_requirements->passed; }
};

/// What its manager has chosen. Where he has not, it is in the club's colours.
struct StadiumAppearance {
  int grade = 1, environment = 1;
  QColor color1 = Look::club(), color2 = Look::clubSecond();
};

struct StadiumReply {
  static constexpr auto call = "club/get-stadium-3";

  Boosts boosts;
  QString prev_facility;                        // the one that was finished last
  std::optional<StadiumAppearance> appearance;  // none on the first visit
  std::optional<std::array<Facility, upgradeTypes>> facilities;

  const Facility& of(UpgradeType facility) const;
  /// Some facilities can be built only when the first five have reached a level.
  bool isDue(UpgradeType facility) const;
  /// The one that the builders work on.
  std::optional<UpgradeType> upgrading() const;
};

void read(const Json& json, Requirements& requirements);
void read(const Json& json, Facility& facility);
void read(const Json& json, StadiumAppearance& appearance);
void read(const Json& json, StadiumReply& reply);
