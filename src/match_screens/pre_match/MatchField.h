#pragma once

#include "records/MatchClub.h"
#include "tactics/pitch/FieldPositionBox.h"

/// One club's eleven on its half. The three best come first, on their cards; then all take their places. A tap opens a
/// player's card.
class MatchField : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchFieldBehaviour)
  WIDGET(SceneItem, innerField)
  Q_PROPERTY(bool tacticsAlert MEMBER turnOnTacticsAlert NOTIFY alerted)

 public:
  static constexpr double entrance = 2.2;  // seconds until everybody has his place

  void InitField(const Zarvo::MatchClub& club);
  /// On a small picture nobody can read more.
  void ShowFacesOnly();
  /// From the left or the right, once.
  void MoveObjectsIn(bool fromLeft);

  int teamStrength = 0;
  bool turnOnTacticsAlert = false;  // the user's own line-up has a gap, or somebody who cannot play

 Q_SIGNALS:
  void alerted();

 protected:
  void componentComplete() override;

 private:
  struct Place {
    FieldPositionBox* box;
    QPointF spot;
    int star;  // 0 the best one, -1 none
  };
  QPointF positionOf(const Place& place) const;
  void PlacePlayers();
  void PresentStar(const Place& place, bool fromLeft);

  std::vector<Place> places_;
  std::vector<Zarvo::Player> stars_;  // the best first
  bool hasEntered_ = false;
};
