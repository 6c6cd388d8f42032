#pragma once

#include "platform/items/Picture.h"
#include "platform/scene/Look.h"
#include "presentation3d/items/PhotoShoot.h"
#include "records/Player.h"

/// A picture of a player or a shirt inside of a 2D screen. It fades in when it has been taken; until then, and when the
/// row stands for somebody else by now, nobody wrong is shown.
///
/// Templates use `Portrait` (a face in a round frame) and `PlayerPicture` (without a frame: upper body, full body or
/// shirt, by photoType); the screen's class calls SetTexture().
class PhotoShootRequester : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(ViewModes photoType MEMBER photoType)
  Q_PROPERTY(double side MEMBER side_)
  Q_PROPERTY(QColor backgroundColor READ backgroundColor WRITE SetBackgroundColor NOTIFY backgroundColorChanged)
  WIDGET(Picture, rawImage)

 public:
  enum ViewModes { FULL, HEAD, UPPER_BODY, SHIRT, SHORTS, SOCKS };
  Q_ENUM(ViewModes)

  void SetTexture(const Zarvo::Player& player);
  void SetTexture(const Zarvo::Player& player, const QColor& background);
  /// A part of a kit alone: the shirt, unless photoType says otherwise.
  void SetTexture(const std::optional<Zarvo::ClubKit>& kit);
  void SetTexture(const std::optional<Zarvo::ClubKit>& kit, const QColor& background);
  /// Shows nobody.
  void ReleaseRenderTexture();

  QColor backgroundColor() const { return backgroundColor_; }
  void SetBackgroundColor(const QColor& color);
  /// For the next picture; without it a player smiles, and stands as his rarity does.
  void SetAnimationFreezePose(const QString& pose, double seconds);
  /// From the next picture on: a substitute waits in a training vest.
  void WearVest(bool isSubstitute) { wearsVest_ = isSubstitute; }
  /// Pixels of both sides, from the next picture on; without it, those of the picture's place.
  void CustomRenderSize(int size) { customRenderSize_ = size; }

  ViewModes photoType = HEAD;

 Q_SIGNALS:
  void backgroundColorChanged();

 protected:
  /// Only what can be seen is photographed, and only what is seen is held.
  void onEnable() override { Show(); }
  void onDisable() override { Hide(); }
  void componentComplete() override;

 private:
  void Take(Shot shot);
  int Pixels() const;
  QRect PartOf(int pixels) const;
  void FitPlace();
  void Show();
  void Hide();

  std::optional<Shot> shot_;
  std::shared_ptr<Photo> photo_;
  int photoSize_ = 0;  // pixels
  QColor backgroundColor_ = Look::raised();
  QString pose_;
  double poseSeconds_ = -1;
  bool wearsVest_ = false;
  int customRenderSize_ = 0;
  double side_ = 0;  // of the whole picture, where its place is smaller: that cuts the player at both sides and below
};
