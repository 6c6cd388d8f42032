#pragma once

#include "match/MatchCommentary.h"
#include "platform/items/Label.h"
#include "presentation3d/items/PhotoShootRequester.h"

/// What is said about the match, in the colours of the club that has the ball, with the face of the player it names,
/// and a small pitch that shows where the ball is.
class CommentaryPlate : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(CommentaryPlateBehaviour)
  WIDGET(Label, matchText)
  WIDGET(PhotoShootRequester, speaker)
  Q_PROPERTY(QColor ground MEMBER ground_ NOTIFY changed)
  Q_PROPERTY(QColor ink MEMBER ink_ NOTIFY changed)
  Q_PROPERTY(int litZone MEMBER litZone_ NOTIFY changed)
  Q_PROPERTY(QColor attackers MEMBER attackers_ NOTIFY changed)

 public:
  void ShowLine(const MatchCommentary::Line& line);
  /// "h1" to "h5" and "a1" to "a5": how far the home or the away club has come. 99 is nowhere.
  void DoEffects(const QString& zone, const Zarvo::MatchClubs& clubs);

 Q_SIGNALS:
  void changed();

 private:
  QColor ground_ = Look::night(), ink_ = Look::white();
  int litZone_ = -1;  // 0 to 4 from where one begins to read; none with -1
  QColor attackers_;  // who have the ball there
};
