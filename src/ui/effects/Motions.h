#pragma once

#include <QtQml/qqmlregistration.h>

#include <vector>

#include "platform/scene/Pointer.h"
#include "platform/scene/SceneItem.h"

// Small motions that templates wrap around what is to move:
//
//     GlowRotate { Picture { sprite: "effects/ray" } }

/// Breathes a few times, so that a notice is not overlooked.
class NotificationPulseScript : public SceneItem {
  Q_OBJECT
  QML_ELEMENT

 protected:
  void onEnable() override;
  void onDisable() override;

 private:
  void Pulse();
};

/// A star that lights up, turns twice and is gone again, a few times.
class ShineRotation : public SceneItem {
  Q_OBJECT
  QML_ELEMENT

 protected:
  void onEnable() override;
  void onDisable() override;

 private:
  void ActivateStar();
};

/// A glint that flares up a few times, each time a little different. A blitz is smaller and quicker.
class Shine : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(bool blitz MEMBER blitz_)

 protected:
  void onEnable() override;
  void onDisable() override;

 private:
  void StartShine();

  bool blitz_ = false;
};

/// A light that runs over a choice when another one is made.
class ButtonShine : public SceneItem {
  Q_OBJECT
  QML_ELEMENT

 public:
  ButtonShine() { setOpacity(0); }

  void KickOffShine(int leagueID);

 private:
  int currentID_ = 1;
};

/// A light that runs over a button when it is pressed.
class ActivateSwoosh : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(SceneItem* theButton MEMBER theButton)

 public:
  ActivateSwoosh() { setOpacity(0); }

  Q_INVOKABLE void goSwoosh();

  SceneItem* theButton = nullptr;
};

/// A light that leaves a play button to the right when it is pressed.
class SwooshPlayButton : public SceneItem {
  Q_OBJECT
  QML_ELEMENT

 public:
  SwooshPlayButton() { setOpacity(0); }

  void ActivatePlaySwoosh();
};

/// A light that runs once over what was confirmed, each time it is switched on.
class SwooshConfirmation : public SceneItem {
  Q_OBJECT
  QML_ELEMENT

 protected:
  void onEnable() override;
};

/// A light that runs once over a country's name when the tour has come there, each time it is switched on.
class SwooshCountry : public SceneItem {
  Q_OBJECT
  QML_ELEMENT

 protected:
  void onEnable() override;
};

/// A window slams shut, each time it is switched on: a line flashes, and the sparks beside it fly off.
class WindowSlamEffect : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(SceneItem* line MEMBER line_ REQUIRED)
  Q_PROPERTY(SceneItem* sparks MEMBER sparks_ REQUIRED)

 protected:
  void onEnable() override;

 private:
  SceneItem* line_ = nullptr;
  SceneItem* sparks_ = nullptr;
};

/// Lights up once and fades again, each time it is switched on.
class FlashEffect : public SceneItem {
  Q_OBJECT
  QML_ELEMENT

 protected:
  void onEnable() override;
};

/// A ring on a map that closes in on its place, or spreads from it, as long as it is shown.
class Blip : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(bool inwards MEMBER inwards_)

 protected:
  void onEnable() override;
  void onDisable() override;

 private:
  bool inwards_ = false;
};

/// Turns once and comes to rest, as light behind a prize does. A sign that something is under way turns on and on.
class GlowRotate : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(double rotateTime MEMBER rotateTime_)
  Q_PROPERTY(double rotateTo MEMBER rotateTo_)
  Q_PROPERTY(bool rests MEMBER rests_)

 protected:
  void onEnable() override;
  void onDisable() override;

 private:
  double rotateTime_ = 10;  // seconds
  double rotateTo_ = -360;  // degrees
  bool rests_ = true;
};

/// Turns about its upright axis for as long as it is shown.
class GlobeSpin : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(double spinRatio MEMBER spinRatio_)

 protected:
  void onStart() override;

 private:
  double spinRatio_ = 1;  // degrees a second
};

/// A pattern that moves on and on, as a belt does: its sprite, again and again.
class TexScroll : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TexScrollBehaviour)
  Q_PROPERTY(QPointF uvAnimationRate MEMBER uvAnimationRate_)
  Q_PROPERTY(bool shouldAnimate MEMBER shouldAnimate_)
  Q_PROPERTY(QPointF uvOffset MEMBER uvOffset_ NOTIFY scrolled)  // 0 to 1, to the left and down

 Q_SIGNALS:
  void scrolled();

 protected:
  void onStart() override;

 private:
  QPointF uvAnimationRate_{1, 1};  // sprites a second
  QPointF uvOffset_;
  bool shouldAnimate_ = true;
};

/// A logo that spins twice when it is tapped.
class LogoRoll : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_ELEMENT

 public:
  void doButton();
  void pointerClick(const PointerEvent&) override { doButton(); }
};

/// Bobs up and down where it stands.
class FloatWobble : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(double amplitude MEMBER amplitude_)
  Q_PROPERTY(double frequency MEMBER frequency_)
  Q_PROPERTY(bool stop MEMBER stop)

 public:
  bool stop = false;

 protected:
  void onStart() override;

 private:
  double amplitude_ = 0.5;  // canvas units
  double frequency_ = 1;    // half swings a second
};

/// A card that grows from nothing on its way to its place.
class GhostCardAnimation : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QPointF startPosition MEMBER startPosition_)
  Q_PROPERTY(QPointF endPosition MEMBER endPosition_)
  Q_PROPERTY(double endSize MEMBER endSize_)
  Q_PROPERTY(double delay MEMBER delay_)
  Q_PROPERTY(double speed MEMBER speed_)

 protected:
  void onEnable() override;

 private:
  QPointF startPosition_, endPosition_;
  double endSize_ = 1;
  double delay_ = 0;
  double speed_ = 0.3;  // seconds
};

/// A flash that fills the screen for a moment, each time it is switched on.
class ParticleExplosionsScript : public SceneItem {
  Q_OBJECT
  QML_ELEMENT

 protected:
  void onEnable() override;
};

/// A flash throws its ten children apart, each to its own place, from where they fly to the target: each time it is
/// switched on.
class ExplosionScript : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(SceneItem* target MEMBER target_ REQUIRED)

 protected:
  void onEnable() override;

 private:
  SceneItem* target_ = nullptr;
};

/// Throws its ten children apart, as sparks fly from a reward, each time it is switched on. They are soon gone.
class ParticleSystemScript : public SceneItem {
  Q_OBJECT
  QML_ELEMENT

 public:
  /// The sparks come together again and are gone.
  void RetractParticles();

 protected:
  void onEnable() override;

 private:
  std::vector<SceneItem*> Sparks() const;
};
