#pragma once

#include <QPointer>
#include <optional>

#include "ui/effects/SpriteBatch.h"

/// What the user earns springs out of the place where he earned it and flies to the counter that will show it. The
/// burst flies above everything and goes on when its screen is left:
///
///     ParticleSpawner::StaticSpawner(*claimButton, topBar().buttonCash, ParticleType::Cash, 20, 0.5);
class ParticleSpawner : public SpriteBatch {
  Q_OBJECT
  QML_ANONYMOUS

 public:
  enum class ParticleType { Cash = 1, Zarvo, TrainingTi, XP, Friend, Plus };
  enum class EffectType { Flash = 1, Flash2, Cloud, Implosiom, Twinkle, Nothing };

  /// Without a destination the icons burst and are gone. A destination that goes while they fly is remembered.
  static void StaticSpawner(const SceneItem& start, SceneItem* destination, ParticleType type, int amountOfIcons,
                            double movementTime, EffectType effect = EffectType::Nothing, bool hasShrapnel = false);
  static void StaticSpawner(QPointF start, SceneItem* destination, ParticleType type, int amountOfIcons,
                            double movementTime, EffectType effect = EffectType::Nothing, bool hasShrapnel = false);

 private:
  using SpriteBatch::SpriteBatch;

  void Play();
  void Step();
  void AddIcons(std::vector<Sprite>& sprites) const;
  void AddEffect(std::vector<Sprite>& sprites) const;
  void AddShrapnel(std::vector<Sprite>& sprites) const;
  double FlightBegins(int icon) const;
  bool IsOver() const;

  QPointF start_;
  QPointer<SceneItem> endingDestination_;
  std::optional<QPointF> goal_;  // where the destination is, or was last
  std::vector<QPointF> spread_;  // where each icon is thrown to
  double movementTime_ = 0;
  EffectType usedEffect_ = EffectType::Nothing;
  bool shrapnelIsUsed_ = false;
  int icon_ = 0, effect_ = 0, shrapnel_ = 0;  // pictures
  double time_ = 0;
};

using ParticleType = ParticleSpawner::ParticleType;
using EffectType = ParticleSpawner::EffectType;
