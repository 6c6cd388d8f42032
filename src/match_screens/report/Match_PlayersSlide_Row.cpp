#include "match_screens/report/Match_PlayersSlide_Row.h"

#include "core/util/Numbers.h"
#include "match_screens/report/MatchIcons.h"

using Zarvo::MatchIcon;
using Zarvo::MatchPlayer;

std::vector<MatchPlayerRow> playerRowsOf(const MatchController& match, const Zarvo::MatchClub& club) {
  const bool isOver = match.matchState == MatchState::ENDGAME;
  const Zarvo::PostMatch* verdict = isOver ? match.Verdict() : nullptr;
  std::vector<MatchPlayerRow> rows;
  for (const MatchPlayer& player : club.players) {
    const MatchStanding::Player& now = match.Told().players.at(player.id);
    MatchPlayerRow& row = rows.emplace_back();
    row.player = &player;
    row.position = isOver ? player.fieldPositionEnum : now.place;
    row.isOnPitch = row.position < MatchPlayer::SUB1;
    row.icons = now.icons;
    if (!verdict) continue;
    row.rating = verdict->ratingOf(player.id);
    if (verdict->mom == player.id) row.icons.push_back(MatchIcon::MOM);
  }
  std::ranges::stable_sort(rows, {}, &MatchPlayerRow::position);
  return rows;
}

void Match_PlayersSlide_Row::SetData(const MatchPlayerRow& row) {
  nameText->setPlainText(row.player->name.shortName);
  photo->SetTexture(*row.player);
  favpos->setActive(row.position != MatchPlayer::NONE);
  favpos->SetFavPos(row.position);
  icons_.clear();
  for (const MatchIcon icon : row.icons) icons_ << pictureOf(icon);
  isOnPitch_ = row.isOnPitch;
  mark_ = row.rating.value_or(0);
  rating->setText(mark_ > 0 ? UtilityFunctions::FormatNumber(mark_, 1) : QString());
  Q_EMIT changed();
}
