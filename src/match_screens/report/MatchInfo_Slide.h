#pragma once

#include "match_screens/report/MatchFacts_Slide.h"
#include "platform/items/Label.h"
#include "ui/widgets/clubs/ProfilePicture.h"

/// Where the match is played, who the managers are, and what they have in mind.
class MatchInfo_Slide : public MatchFacts_Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchInfo_SlideBehaviour)
  WIDGET(Label, header)
  WIDGET(Label, matchId)
  WIDGET(ProfilePicture, homeManager)
  WIDGET(ProfilePicture, awayManager)
  WIDGET(Label, textH_Manager)
  WIDGET(Label, textA_Manager)
  WIDGET(Picture, reputationIconHome)
  WIDGET(Picture, reputationIconAway)
  WIDGET(Label, textH_Reputation)
  WIDGET(Label, textA_Reputation)
  WIDGET(Label, textH_Style)
  WIDGET(Label, textA_Style)
  WIDGET(Label, textH_Mentality)
  WIDGET(Label, textA_Mentality)
  WIDGET(Label, textH_FocusSide)
  WIDGET(Label, textA_FocusSide)
  WIDGET(Label, textH_TeamStrength)
  WIDGET(Label, textA_TeamStrength)

 public:
  QString GetSlideName() const override;
  /// What those on the pitch are worth in the places where they play now.
  static int GetSquadStrenght(const std::vector<Zarvo::MatchPlayer>& players);

 protected:
  void ShowData() override;
};
