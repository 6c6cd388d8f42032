#pragma once

#include "presentation3d/model/Figure.h"
#include "presentation3d/model/Kit.h"
#include "presentation3d/model/Poses.h"

/// Shows what a view is about, such as a player from head to toe.
Camera cameraOf(View view);
/// On his upper body it goes along with him for most of his height: tall hair stays in the picture, short people do,
/// too.
Camera cameraOf(View view, const Appearance& appearance);
/// Head and shoulders of somebody, up to the top of hair or hat: short people fill as much of it as tall ones. Of a
/// substitute the vest is seen, too.
Camera portraitCamera(const Mesh& figure, const Appearance& appearance, bool isSubstitute = false);
/// Shoulders end in the round frame of a portrait; hair and hats may reach beyond it.
QImage inRoundFrame(const QImage& portrait);

/// Dresses people and puts them into their poses: meshes, skeleton, poses and patterns, read once and shared by all
/// threads.
class Studio {
 public:
  explicit Studio(Wardrobe wardrobe);

  /// For portraits and cards, for figures on pages, for small ones and many that move, or for the faces of lists.
  enum class Distance { Near, Middle, Far, Tiny };
  /// What the client brings along for players.
  static const Studio& at(Distance distance);
  /// With the details that such a picture shows.
  static const Studio& fitting(const Camera& camera, QSize pixels);

  /// Somebody as they stand at that moment of a pose, with the mouth and eyes that belong to it; a negative time is the
  /// pose's end.
  Placement place(const Appearance& appearance, const Outfit& outfit, const QString& pose, double seconds = -1) const;
  Placement place(const Appearance& appearance, const Outfit& outfit, const Stance& stance) const;
  /// With the mouth and eyes of a pose, unless he is in another mood.
  static Outfit withFace(Outfit outfit, const QString& pose, bool blinks = false);
  /// Where a joint is then.
  QVector3D placeOf(const QString& joint, const Appearance& appearance, const QString& pose) const;

  // For those who move on: dressed once, posed for each picture.
  Figure dress(const Appearance& appearance, const Outfit& outfit) const { return {wardrobe_, appearance, outfit}; }
  const Skeleton& skeleton() const { return skeleton_; }
  static const KitPatterns& patterns();

 private:
  Wardrobe wardrobe_;
  Skeleton skeleton_;
};
