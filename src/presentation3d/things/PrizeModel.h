#pragma once

#include "presentation3d/items/SceneView.h"
#include "presentation3d/things/CardPack.h"

/// A reward in 3D, or what it comes in, or a trophy. All that moves is a property, so that tweens and templates turn,
/// open and tear.
class PrizeModel : public SceneView {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(Thing thing READ thing WRITE setThing)
  Q_PROPERTY(int grade READ grade WRITE setGrade)
  Q_PROPERTY(QVector3D facing READ facing WRITE setFacing)
  Q_PROPERTY(double openness READ openness WRITE setOpenness)

 public:
  enum class Thing {
    Cash,
    Credits,
    TrainingCamp,
    StaffBooster,
    Star,
    Chest,
    CardPack,
    LeagueTrophy,
    CupTrophy,
    ChampionsTrophy,
    SuperTrophy
  };
  Q_ENUM(Thing)

  PrizeModel() { redrawScene(); }

  Thing thing() const { return thing_; }
  void setThing(Thing thing) { change(thing_, thing); }
  /// The rarity of a chest or a pack, the level of a training camp.
  int grade() const { return grade_; }
  void setGrade(int grade) { change(grade_, grade); }
  /// Degrees about the axes to the right, upwards and towards the viewer.
  QVector3D facing() const { return facing_; }
  void setFacing(QVector3D degrees) { change(facing_, degrees); }
  /// Of a chest.
  double openness() const { return openness_; }
  void setOpenness(double openness) { change(openness_, openness); }
  const PackPose& pack() const { return pack_; }
  void setPack(const PackPose& pose) {
    pack_ = pose;
    redrawScene();
  }

 protected:
  Drawing nextDrawing() override;

 private:
  template <class Value>
  void change(Value& value, Value now) {
    if (value == now) return;
    value = now;
    redrawScene();
  }

  Thing thing_ = Thing::Star;
  int grade_ = 0;
  QVector3D facing_;
  double openness_ = 0;
  PackPose pack_;
};
