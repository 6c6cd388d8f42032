#pragma once

#include "platform/items/Label.h"
#include "records/MatchClub.h"
#include "ui/widgets/clubs/ProfilePicture.h"

/// A manager before his match, above the name of his club: his face, and where the club stands in the world.
class OpeningManager : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(OpeningManagerBehaviour)
  WIDGET(ProfilePicture, managerInfoProfilePicture)
  WIDGET(Label, worldRankLabel)

 public:
  void show(const Zarvo::Club& club);
};
