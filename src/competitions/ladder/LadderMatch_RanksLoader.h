#pragma once

#include "competitions/ladder/LadderReply.h"
#include "ui/widgets/controls/MainButton.h"

/// The club's places on the ladder as buttons, for a page that isn't about them.
class LadderMatch_RanksLoader : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(LadderMatch_RanksLoaderBehaviour)
  WIDGET(Label, clubName)
  WIDGET(MainButton, worldRank)
  WIDGET(MainButton, countryRank)
  WIDGET(MainButton, leagueRank)
  WIDGET(MainButton, clubRank)  // leads on, and tells no place

 public:
  void SetRanksData(const LadderReply& ladder);
};
