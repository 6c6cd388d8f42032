/*
 * Loads a club's squad and shows it twice: the best of each line on four cards, and everyone in a
 * list below them. ClubPlayers does the choosing and sorting, so this slide only places the
 * results.
 */
#include "club/players/ClubPlayers_Slide.h"

#include "club/ShownClub.h"
#include "club/players/ClubPlayers.h"
#include "platform/Translations.h"
#include "players/PlayerCard.h"
#include "players/rows/SimpleCellView.h"

namespace {

struct PlayersReply {
  std::vector<Zarvo::Player> players;
};

void read(const Json& json, PlayersReply& reply) {
  reply.players = Zarvo::Player::PlayersFromToken(json.at("players"));
}

}  // namespace

QString ClubPlayers_Slide::GetSlideName() const { return text("Clubs/Club") + " - " + text("Players/Players"); }

void ClubPlayers_Slide::OnShow() {
  // The row kind and its tap are set up before loading, so they are there when the rows arrive.
  scroller->AddKind<SimpleCellView>(
      [](const SimpleScrollerData& row) { PlayerCard::GeneratePlayerCard3D(row.playerData.id); });
  waiting->Load<PlayersReply>({"player/get-players", ShownClub::field()},
                              [this](const PlayersReply& reply) { ShowPlayers(reply.players); });
}

void ClubPlayers_Slide::ShowPlayers(std::vector<Zarvo::Player> squad) {
  if (squad.empty()) return waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
  const ClubPlayers club(std::move(squad));
  // In the order of ClubPlayers::best, because both are read with the same index.
  const std::array cards{cardGoalKeeper, cardDefence, cardMidfield, cardAttacker};
  for (std::size_t i = 0; i < cards.size(); ++i) {
    // A squad may lack a whole line, for instance goalkeepers; that card is then hidden.
    cards[i]->setActive(club.best[i].has_value());
    if (club.best[i]) cards[i]->GenerateCardInfo(*club.best[i]);
  }
  Scroller::Rows rows;
  for (const Zarvo::Player& player : club.players) {
    // The size is read before the row is added, so the first player gets 0 and the next 1.
    rows.push_back(std::make_shared<SimpleScrollerData>(player, rows.size()));
  }
  scroller->SetRows(std::move(rows));
}
