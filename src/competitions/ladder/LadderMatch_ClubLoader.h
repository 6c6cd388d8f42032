#pragma once

#include "competitions/ladder/LadderRivalCard.h"

/// A rival of the ladder whose card leads to the next match.
class LadderMatch_ClubLoader : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(LadderMatch_ClubLoaderBehaviour)
  WIDGET(LadderRivalCard, card)

 public:
  void SetClubData(const LadderRival& rival);
};
