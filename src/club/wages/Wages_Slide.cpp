#include "club/wages/Wages_Slide.h"

#include "account/OwnClub.h"
#include "club/wages/PlayerWagesCellView.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "players/PlayerCard.h"
#include "players/PlayerDeals.h"

namespace {

struct WagesReply {
  std::vector<Zarvo::Player> players;
  qint64 paidByBoard = 0;  // a day
};

void read(const Json& json, WagesReply& reply) {
  reply.players = Zarvo::Player::PlayersFromToken(json.at("players"));
  const Members member(json);
  member("paid_by_board", reply.paidByBoard);
}

QString whole(qint64 cash) { return UtilityFunctions::CashToString(double(cash), false); }

}  // namespace

QString Wages_Slide::GetSlideName() const {
  return text("Clubs/Finances/Finances") + " - " + text("Clubs/Finances/Wages");
}

void Wages_Slide::OnShow() {
  wages->AddKind<PlayerWagesCellView>(
      [](const PlayerWagesData& row) { PlayerCard::GeneratePlayerCard3D(row.playerData.id); });
  PlayerDeals::Instance().OnPlayerSold.add(*this, [this](qint64) { LoadData(); });
  LoadData();
}

void Wages_Slide::LoadData() {
  waiting->Load<WagesReply>({"club/get-wages", {{"club_id", QString::number(ownClub().id)}}},
                            [this](const WagesReply& reply) {
                              FillWagesData(reply.players);
                              ShowBoardsShare(reply.paidByBoard);
                            });
}

void Wages_Slide::FillWagesData(std::vector<Zarvo::Player> players) {
  std::ranges::stable_sort(players, std::greater(), &Zarvo::Player::wage);
  qint64 day = 0, season = 0;
  Scroller::Rows rows;
  for (const Zarvo::Player& player : players) {
    day += player.wage;
    season += player.wagePerSeason;
    auto row = std::make_shared<PlayerWagesData>();
    row->playerData = player;
    row->share = players.front().wage > 0 ? double(player.wage) / double(players.front().wage) : 0;
    row->isEven = rows.size() % 2 == 0;
    rows.push_back(row);
  }
  totalDailyWage->setText(whole(day));
  totalSeasonWage->setText(whole(season));
  wages->SetRows(rows);
}

void Wages_Slide::ShowBoardsShare(qint64 cash) {
  boardsShare->setActive(cash > 0);
  boardsShare->setText(text("Clubs/Finances/Board pays").replace("[amount]", whole(cash)));
}
