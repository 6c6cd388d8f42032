/*
 * Turns a career into one row per season and sums up the totals beneath in the same pass.
 */
#include "players/card/CareerSide.h"

#include "core/util/SpriteHelper.h"
#include "players/card/PlayerCard3DCellView.h"
#include "players/ratingText.h"

void CareerSide::componentComplete() {
  SceneItem::componentComplete();
  scroller->AddKind<PlayerCard3DCellView>();
}

void CareerSide::GenerateHistoryPage(const std::vector<Zarvo::PlayerTransfer>& career) {
  Scroller::Rows rows;
  int matches = 0, goals = 0, assists = 0, cards = 0;
  double ratings = 0;
  for (const Zarvo::PlayerTransfer& season : career) {
    // Seasons without a club count neither as rows nor in the totals.
    if (!season.club) continue;
    matches += season.matches;
    goals += season.goals;
    assists += season.assists;
    cards += season.cards;
    // Weighted by matches: 7.0 in 10 and 6.0 in 30 give 250 / 40 = 6.25.
    ratings += double(season.avg_rating) * season.matches;
    rows.push_back(std::make_shared<PlayerCard3DCellData>(season, int(rows.size())));
  }
  scroller->SetRows(rows);
  totalMatches->setText(QString::number(matches));
  totalGoals->setText(QString::number(goals));
  totalAssists->setText(QString::number(assists));
  totalCards->setText(SpriteHelper::YELLOW_CARD + " " + QString::number(cards));
  // Without matches the divisor is 1 instead of 0, and the flag tells ratingText that there is no
  // rating.
  totalRating->setText(ratingText(ratings / std::max(1, matches), matches > 0));
}
