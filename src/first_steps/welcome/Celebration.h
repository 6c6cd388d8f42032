#pragma once

#include "platform/items/Label.h"
#include "presentation3d/items/PlayerModel.h"
#include "records/Club.h"
#include "ui/effects/ConfettiController.h"

/// What is celebrated, and what comes after it.
struct Celebrated {
  QString club;
  std::optional<Zarvo::ClubKit> kit;
  QString words;
  std::function<void()> onEnd;
};

/// Shirts fly, a captain cheers, the crowd sings, and it is over after three seconds. Leaving the page ends it before.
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
  /// A club has a new manager, and the game begins. The place is empty and hidden until then.
  static void StartIn(SceneItem& place, const Zarvo::Club& club);
  /// The same for any club, such as the great one that he supports.
  static void StartIn(SceneItem& place, const Celebrated& event);

 private:
  void Start(const Celebrated& event);
  void StartParticles(const std::optional<Zarvo::ClubKit>& kit);
  void StartPlayerAnimation(const std::optional<Zarvo::ClubKit>& kit);
  void ConfirmTweens(const std::function<void()>& onEnd);
};
