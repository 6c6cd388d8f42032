#pragma once

#include "presentation3d/items/PhotoShootRequester.h"
#include "presentation3d/items/SceneView.h"
#include "presentation3d/model/PlayerPoses.h"
#include "records/Player.h"

class Figure;
class MovementLoop;
class StandingLife;

/// A face for a model that stands for no player.
struct PlayerModelData {
  int headType, hairType, facialHairType, skinColor, hairColor;
  bool hasHair, hasFacialHair, hasHairBand;
  int hairBandType;
};

/// A footballer in 3D, for cards, dialogs and scenes. A template gives the place, the screen's class the player:
///
///     PlayerModel { id: captain; width: 300; height: 420; viewMode: PhotoShootRequester.UPPER_BODY; facing: 20 }
///
///     captain->SetPlayer(player);            // takes the pose of the player's rarity
///     captain->PlayerPose("FP_Pose_10");     // or a still of assets/models/poses.txt: arms crossed
///     captain->PlayerAnimPose("MG_run_loop");  // or a clip, which plays from then on
///
/// The figure fills the height; give the item room at the sides for arms. Team mates behind others get less brightness.
/// A figure that stands still blinks now and then; the one that a screen is about `breathes`, too.
/// Figures are drawn on other threads, so a page may hold several that move.
class PlayerModel : public SceneView {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(PhotoShootRequester::ViewModes viewMode READ viewMode WRITE setViewMode)
  Q_PROPERTY(double facing READ facing WRITE setFacing)
  Q_PROPERTY(double brightness READ brightness WRITE setBrightness)
  Q_PROPERTY(bool isCaptain READ isCaptain WRITE setCaptain)
  Q_PROPERTY(bool breathes MEMBER breathes_)

 public:
  using ViewModes = PhotoShootRequester::ViewModes;

  explicit PlayerModel(QQuickItem* parent = nullptr);

  /// Without a pose it is that of the player's rarity; a time holds the pose at that share of its length.
  void SetPlayer(const Zarvo::Player& player, const QString& pose = {}, double time = 0);
  /// Keeps the pose in which somebody stood here before.
  void SetPlayer3DCard(const Zarvo::Player& player);
  /// Only the shirt, with nobody in it.
  void SetShirt(const std::optional<Zarvo::ClubKit>& kit);
  /// Anybody, or somebody with that face.
  void RandomizeModel(const std::optional<PlayerModelData>& face = {});
  /// Other clothes for the player who is shown.
  void SetShirtOnActivePlayer(const std::optional<Zarvo::ClubKit>& kit);

  /// A silhouette: an opponent who isn't known yet.
  void SetAsUnknown();

  /// Stands as the pose ends.
  void PlayerPose(const QString& pose) { TakePose(pose, 1, false); }
  /// Stands still at a share of the pose's length.
  void PlayerPoseFreezeAtTime(const QString& pose, double time) { TakePose(pose, time, false); }
  /// Plays from its start, or from a share of its length on.
  void PlayerAnimPose(const QString& pose) { TakePose(pose, 0, true); }
  void PlayerAnimPoseShifted(const QString& pose, double time) { TakePose(pose, time, true); }
  /// Shows what he can do for so many seconds, from head to toe and with his ball; then he stands as before.
  void ShowMove(const QString& move, double seconds);
  void HomeTeamMatchPose(int slot) { PlayerPose(PlayerPoses::ofHomeTeam(slot)); }
  void AwayTeamMatchPose(int slot) { PlayerPose(PlayerPoses::ofAwayTeam(slot)); }

  ViewModes viewMode() const { return ViewModes(outfit_.view); }
  void setViewMode(ViewModes mode);
  /// Degrees that the figure turns to its left.
  double facing() const { return facing_; }
  void setFacing(double degrees);
  double brightness() const { return brightness_; }
  void setBrightness(double brightness);
  bool isCaptain() const { return outfit_.isCaptain; }
  void setCaptain(bool isCaptain);

 protected:
  Drawing nextDrawing() override;
  bool isFilm() const override { return move_ || (isPlaying_ && !loop_); }
  bool isSoft() const override { return isFilm() || loop_ || brightness_ < 1; }

 private:
  void Dress(const Zarvo::Player& player);
  void TakePose(const QString& pose, double time, bool plays);
  void PlayOn();
  /// Draws the figure anew after its looks have changed.
  void DrawAnew();

  bool isDressed_ = false;
  Appearance appearance_;
  Outfit outfit_;
  double facing_ = 0;
  double brightness_ = 1;
  QString pose_;
  double seconds_ = 0;
  bool isPlaying_ = false;
  std::shared_ptr<std::optional<Figure>> mover_;  // who moves is dressed once
  std::shared_ptr<MovementLoop> loop_;            // while he repeats a movement
  std::shared_ptr<StandingLife> life_;            // while he stands
  bool breathes_ = false;
  double standsFor_ = 0;  // seconds

  struct Move {
    QString name;
    double seconds = 0, played = 0;
  };
  std::optional<Move> move_;
};
