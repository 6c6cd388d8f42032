#pragma once

#include "records/MatchClub.h"
#include "tactics/pitch/FieldPositionBox.h"
#include "tactics/pitch/PitchPlaces.h"

/// One club's eleven on its half, which lies in the dark until somebody looks there. Then the three best come on their
/// cards, and the others step into the light. A tap opens a player's card.
class MatchField : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchFieldBehaviour)
  WIDGET(SceneItem, innerField)
  Q_PROPERTY(bool tacticsAlert MEMBER turnOnTacticsAlert NOTIFY changed)
  Q_PROPERTY(bool isLit MEMBER isLit_ NOTIFY changed)

 public:
  static constexpr double entrance = 2.2;  // seconds until everybody has his place

  /// Measures the eleven, who are still to come. Later it shows what has changed.
  void InitField(const Zarvo::MatchClub& club);
  /// All at once, for a small picture: nobody could read more there.
  void ShowFaces();
  void ShowInTheDark();
  /// The best from the left or the right, once.
  void MoveObjectsIn(bool fromLeft);

  int teamStrength = 0;
  bool turnOnTacticsAlert = false;  // the user's own line-up has a gap, or somebody who cannot play

 Q_SIGNALS:
  void changed();

 protected:
  void componentComplete() override;

 private:
  struct Place {
    FieldPositionBox* box;
    qint64 player;
    QPointF spot;
    int star;  // 0 the best one, -1 none
  };
  QPointF PositionOf(const Place& place) const;
  void ShowPlayers();
  void PlacePlayers();
  void PresentStar(const Place& place, bool fromLeft);

  LineUp lineUp_;
  PitchPlaces::FieldStance stance_ = PitchPlaces::NORMAL;
  std::vector<Place> places_;
  bool isLit_ = false;
};
