#pragma once

#include "match/clips/ClipCast.h"
#include "match3d/MovingClip.h"
#include "presentation3d/model/Studio.h"

/// Somebody of the match as he appears in a clip. He is dressed once for each face that he makes, far and near.
class Performer {
 public:
  /// Keeps nothing of the player, who may change meanwhile.
  Performer(const ClipPart& part, bool hasName);

  const QString& name() const { return name_; }
  QColor shirt() const { return outfit_.kit.shirt.front(); }
  /// What his joints do, in his own build.
  std::vector<JointMove> moves(const MovingClip::Person& person) const;
  /// So many pixels of the picture are a metre of him: small, he needs fewer details.
  Placement place(const MovingClip::Person& person, const std::vector<JointMove>& moves, float pixelsPerMetre);

 private:
  const Figure& dressed(const Studio& studio, const QString& mouth);

  Appearance appearance_;
  Outfit outfit_;
  QString name_;  // over his head; stand-ins and the staff have none
  std::shared_ptr<const PatternPaint> paint_;
  QHash<std::pair<const Studio*, QString>, Figure> dressed_;
};
