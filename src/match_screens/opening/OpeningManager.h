#pragma once

#include "platform/items/Label.h"
#include "records/MatchClub.h"
#include "ui/widgets/clubs/ProfilePicture.h"

/// A manager before his match: his face, his reputation, and where his club stands in the world.
class OpeningManager : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(OpeningManagerBehaviour)
  WIDGET(ProfilePicture, managerInfoProfilePicture)
  WIDGET(Label, managerInfoName)
  WIDGET(Picture, managerReputationIcon)
  WIDGET(Label, managerReputationText)
  WIDGET(Label, worldRankLabel)

 public:
  void Show(const Zarvo::Club& club);
};
