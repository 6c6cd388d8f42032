#pragma once

#include <QtQml/qqmlregistration.h>

#include "platform/scene/SceneItem.h"

// Small motions that tell of a match being played. Templates wrap them around what is to move.

/// Bounces for ever, as a ball does.
class LiveBallAnimation : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(double moveUpTo MEMBER moveUpTo)
  Q_PROPERTY(double moveDownTo MEMBER moveDownTo)

 public:
  // Heights from the middle of the parent.
  double moveUpTo = -1, moveDownTo = -20;

 protected:
  void onEnable() override;
  void onDisable() override;

 private:
  void Down();
  void Up();
};

/// Swells and shrinks for ever: a badge that says "live".
class LiveMatchEffect : public SceneItem {
  Q_OBJECT
  QML_ELEMENT

 protected:
  void onEnable() override;
  void onDisable() override;
};

/// Photographers in the stands: of all that lies in it, one thing after the other flashes up, by chance.
class BlitzHolder : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(double repeaTime MEMBER repeaTime)

 public:
  double repeaTime = 0.3;  // seconds from one flash to the next

 protected:
  void onStart() override;

 private:
  void Step();
  void Blitz();

  std::vector<SceneItem*> objectpool_;
  SceneItem* current_ = nullptr;
  double elapsedTime_ = 0;
};
