/*
 * Asks for the season history of the club on show and hands the same reply to the stairs and the
 * scroller.
 */
#include "club/seasons/ClubStats_Slide.h"

#include "club/ShownClub.h"
#include "club/seasons/ClubStats_CellView.h"
#include "platform/Translations.h"
#include "ui/navigation/PageClub.h"
#include "ui/widgets/clubs/TeamFigures.h"

void ClubStats_Slide::OnShow() {
  // The kind of row is made known before a reply can bring rows.
  scroller->AddKind<ClubStats_CellView>();
  const Zarvo::Club* rival = PageClub::Instance().rival();
  captain->setActive(rival || ShownClub::isOwn());
  const auto team = rival ? TeamFigures::rivals(rival->kit, rival->name) : TeamFigures::own(ownKit());
  captain->SetPlayer(team.front(), "arms_up", 1);
  const auto onSeasons = [this](const ClubSeasonsReply& reply) {
    // Checked first, so seasons that come during an update are not drawn.
    if (reply.isUpdating) return waiting->ShowEmpty(text("Tournaments/season_update"));
    if (reply.seasons.empty()) return waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
    stairs->show(reply.seasons);
    scroller->SetRows(reply.seasons);
  };
  waiting->Load<ClubSeasonsReply>({"club/get-history-stats-2", ShownClub::fieldOfWish()}, onSeasons);
}
