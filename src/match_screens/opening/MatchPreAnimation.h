#pragma once

#include "match_screens/opening/MatchPreAnimation_ShirtRotate.h"
#include "match_screens/opening/OpeningClub.h"
#include "ui/navigation/PageHold.h"

/// The opening of a match: both shirts fly in, "VS" pops up between them, and the clubs are announced. At the kick-off
/// all of it makes way, and the shirts fly to their places beside the score.
class MatchPreAnimation : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchPreAnimationBehaviour)
  WIDGET(MatchPreAnimation_ShirtRotate, shirtHome)
  WIDGET(MatchPreAnimation_ShirtRotate, shirtAway)
  WIDGET(SceneItem, labels)
  WIDGET(OpeningClub, home)
  WIDGET(OpeningClub, away)
  WIDGET(Label, matchTypeLabel)
  WIDGET(SceneItem, versus)
  WIDGET(SceneItem, ground)  // darkens the pitch

 public:
  void Setup(const Zarvo::MatchClubs& clubs, const QString& matchTypeAndDescription);
  /// For a film: all that stays are the clubs, each with its shirt beside its name.
  void SendTShirtsToName();
  /// The shirts end where the score bar has its own.
  void EndAnimation(SceneItem& homePlace, SceneItem& awayPlace);
  /// The stands greet the teams, for so many seconds.
  static void PlayCrowd(double seconds);

 private:
  void FlyIn(MatchPreAnimation_ShirtRotate& shirt, int side);
  void SendShirtOut(MatchPreAnimation_ShirtRotate& shirt, SceneItem& place);
  void PlayTShirtSound();

  PageHold pageHold_;  // beside the pitch there is nothing to see yet
};
