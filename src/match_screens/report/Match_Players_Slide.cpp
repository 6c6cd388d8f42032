#include "match_screens/report/Match_Players_Slide.h"

#include "platform/Translations.h"
#include "players/PlayerCard.h"
#include "players/card/PlayerCardController3D.h"

QString Match_Players_Slide::GetSlideName() const { return text("Matches/Players"); }

void Match_Players_Slide::componentComplete() {
  MatchFacts_Slide::componentComplete();
  for (Scroller* list : {homeList, awayList}) {
    list->AddKind<Match_PlayersSlide_Row>([](const MatchPlayerRow& row) {
      const auto& appearance = row.player->appearance;
      PlayerCard::GeneratePlayerCard3D(row.player->id, appearance ? appearance->kit : std::nullopt);
    });
  }
}

void Match_Players_Slide::ShowData() {
  const auto& [home, away] = Controller().match.clubs;
  homeList->SetRows(playerRowsOf(Controller(), home), true);
  awayList->SetRows(playerRowsOf(Controller(), away), true);
}
