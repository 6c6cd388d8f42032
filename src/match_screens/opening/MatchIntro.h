#pragma once

#include "match/MatchController.h"
#include "match3d/ClipScreen.h"
#include "match_screens/opening/OpeningLineUp.h"
#include "match_screens/opening/OpeningManager.h"
#include "platform/motion/Routine.h"

/// The film before a live match: the teams come out and stand in line, the captains shake hands. Meanwhile the managers
/// are introduced, then the line-ups.
class MatchIntro : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchIntroBehaviour)
  WIDGET(ClipScreen, rendertexture)
  WIDGET(OpeningManager, homeManager)
  WIDGET(OpeningManager, awayManager)
  WIDGET(OpeningLineUp, homeLineUp)
  WIDGET(OpeningLineUp, awayLineUp)

 public:
  /// Nobody is filmed on a tour, in a friendly match, or where an eleven isn't complete.
  static bool isFor(const MatchController& controller);

  void play(const Zarvo::MatchClubs& clubs);
  /// Whatever is still on fades away.
  void end();

  Event<> OnCaptainsMet;  // time for the kick-off

 private:
  Routine introduce();

  Zarvo::MatchClubs clubs_;  // its own, for the match is read anew meanwhile
  ClipViewer clipViewer_{clubs_};
};
