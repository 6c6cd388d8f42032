#pragma once

#include "platform/items/Label.h"
#include "platform/items/Picture.h"
#include "presentation3d/items/PlayerModel.h"
#include "records/Club.h"
#include "ui/widgets/controls/ButtonClickBehaviour.h"

/// One of the best three: somebody who cheers in the club's kit, and what the place is for. A tap on him is up to the
/// screen.
class PodiumPlace : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(PodiumPlaceBehaviour)
  WIDGET(PlayerModel, winner)
  WIDGET(Picture, flag)  // where countries matter
  WIDGET(Label, league)
  WIDGET(Label, name)
  WIDGET(Label, note)
  WIDGET(Label, figure)
  WIDGET(ButtonClickBehaviour, clickBehaviour)
  Q_PROPERTY(int rank MEMBER rank_ NOTIFY changed)     // may be shared
  Q_PROPERTY(bool isOwn MEMBER isOwn_ NOTIFY changed)  // the user's club

 public:
  /// Somebody of the club, who cheers as its place on the podium deserves: 0 is the middle.
  void cheer(std::size_t place, const Zarvo::Club& club, int rank);

 Q_SIGNALS:
  void changed();

 private:
  int rank_ = 0;
  bool isOwn_ = false;
};
