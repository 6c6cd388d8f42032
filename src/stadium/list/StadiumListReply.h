#pragma once

#include "stadium/StadiumReply.h"
#include "stadium/island/Levels.h"
#include "ui/widgets/lists/Scroller.h"

class StadiumWorld;

/// A facility as the list has it.
struct StadiumUpgradeCellData : ScrollerData {
  enum class Status { Open, Building, Complete, Locked };

  QString type;  // its name at the server
  int level = 0, minLevel = 0;
  bool canUpgrade = false;
  std::optional<qint64> upgradeCost;
  qint64 buildingTimer = 0;  // seconds
  Boosts nextLevel;          // what it adds: two kinds at most

  // How it is shown.
  std::shared_ptr<StadiumWorld> world = nullptr;
  bool isChosen = false;

  Status status() const;
  /// One that this client doesn't know is called as the server calls it.
  std::optional<UpgradeType> known() const;
  QString name() const;
  QString description() const;

  /// Five bars are one star; a star with a number stands for the last five, ten … levels.
  struct Condition {
    int star = 0, bars = 0;
  };
  Condition condition() const;
};

struct StadiumListReply {
  static constexpr auto call = "club/getStadium2";

  int level = 1;  // of the whole stadium, up to 5
  Boosts boosts;
  std::optional<StadiumAppearance> appearance;
  std::vector<StadiumUpgradeCellData> facilities;  // in the order of the list

  const StadiumUpgradeCellData* building() const;
  const StadiumUpgradeCellData* find(const QString& type) const;
  /// What to build next: of all that the club can pay, the one that brings most; else the cheapest.
  const StadiumUpgradeCellData* bestUpgrade(qint64 cash) const;
  island::Levels levels() const;
};

void read(const Json& json, StadiumUpgradeCellData& facility);
void read(const Json& json, StadiumListReply& reply);

/// "Large stadium"; empty beyond the five that there are.
QString nameOfStadium(int level);
