#pragma once

#include "platform/items/Label.h"
#include "presentation3d/items/PlayerModel.h"
#include "ui/effects/ConfettiController.h"

/// A club has a new manager: shirts fly, its captain cheers, the crowd sings, and three seconds later the game begins.
/// Leaving the page before that ends it.
class Celebration : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(CelebrationBehaviour)
  WIDGET(PlayerModel, teamPlayerModelHeld)
  WIDGET(SceneItem, effect1)
  WIDGET(ConfettiController, confetti)
  WIDGET(QQuickItem, shirts)  // ShirtPictures, which burst out of the middle
  WIDGET(Label, clubName)
  WIDGET(Label, welcome)

 public:
  /// For the club that the user has now. The place is empty and hidden until then.
  static void StartIn(SceneItem& place);

 private:
  void Start();
  void StartParticles();
  void StartPlayerAnimation();
  void ConfirmTweens();
};
