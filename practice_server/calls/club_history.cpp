// What a club has done in all its seasons.

#include <QDateTime>

#include "practice_server/calls/Forms.h"
#include "practice_server/world/History.h"

namespace {

Json getHistoryStats(World& world, User& user, const Request& request) {
  return {{"stats", History::seasonsOf(world, clubFrom(world, user, request))}};
}

Json transfersOf(World& world, const Club& club, std::size_t offset, std::size_t limit) {
  Json transfers = Json::array();
  for (auto transfer = world.transfers().rbegin(); transfer != world.transfers().rend(); ++transfer) {
    if (transfer->from != club.id()) continue;  // the client shows who was sold
    if (offset > 0 && offset--) continue;
    if (transfers.size() == limit) break;
    transfers.push_back(playerCard(world, transfer->player));
    transfers.back()["transfer_history"] = {{"time", transfer->time}, {"price", transfer->price}};
  }
  return transfers;
}

Json getHistoryTransfers(World& world, User& user, const Request& request) {
  const std::size_t limit = std::clamp(request["limit"].toInt(), 1, 50);
  return {{"transfers", transfersOf(world, clubFrom(world, user, request), request["offset"].toUInt(), limit)}};
}

Json getRecords(World& world, User& user, const Request& request) {
  return {{"records", History::recordsOf(world, clubFrom(world, user, request))}};
}

/// 1 for a cup that was won, 2 for a lost final; 0 for less.
int placeIn(const Json& season, const char* cup) {
  const std::string round = season[cup];
  return round == "won" ? 1 : round == "runnerup" ? 2 : 0;
}

/// When a club's user was last online. Clubs without a user count as online now.
qint64 lastSeen(World& world, const Club& club) {
  for (const auto& [token, user] : world.users()) {
    if (user.hasClub() && &world.clubOf(user) == &club) return user.visits.last.value_or(world.now());
  }
  return world.now();
}

Json getHistory(World& world, User& user, const Request& request) {
  const Club& club = clubFrom(world, user, request);
  Json total{{"matches", 0}, {"won", 0}, {"drawn", 0}, {"lost", 0}, {"goals", 0}, {"goals_against", 0}, {"points", 0}};
  Json trophies;
  for (const char* competition : {"1", "2", "3"}) trophies[competition] = {{"1", 0}, {"2", 0}, {"3", 0}};
  for (const Json& season : History::seasonsOf(world, club)) {
    for (auto& [key, value] : total.items()) value = value.get<int>() + season[key].get<int>();
    const bool isOver = season["season"] != world.seasonNumber();
    const auto count = [&](const char* competition, int place) {
      if (place > 0 && place <= 3) trophies[competition][std::to_string(place)].get_ref<Json::number_integer_t&>() += 1;
    };
    if (isOver) count("1", season["rank"]);
    count("2", placeIn(season, "cup_round"));
    count("3", placeIn(season, "cl_round"));
  }
  total["goals_diff"] = total["goals"].get<int>() - total["goals_against"].get<int>();
  const auto dateOf = [language = localeOf(user)](qint64 time) {
    const QDate date = QDateTime::fromSecsSinceEpoch(time).date();
    const QString point = language.dateFormat(QLocale::LongFormat).contains("d. ") ? "." : "";
    const QString month = language.monthName(date.month(), QLocale::ShortFormat);
    return QStringLiteral("%1%2 %3 %4").arg(date.day()).arg(point, month).arg(date.year()).toStdString();
  };
  return {{"transfers", transfersOf(world, club, 0, 5)},
          {"trophies", {{"trophy_count", trophies}}},
          {"club",
           {{"entered_league", club.isInLeague()},
            {"created_date", dateOf(club.card["created"])},
            {"id", club.id()},
            {"last_login_date", dateOf(lastSeen(world, club))}}},
          {"performance_history", total},
          {"achievement", bestAchievement(club)},
          {"records", {{"match", History::recordsOf(world, club)["biggest_win"]}}}};
}

}  // namespace

Endpoints clubHistoryEndpoints() {
  return {{"club/get-history2", getHistory},
          {"club/get-records", getRecords},
          {"club/get-history-stats-2", getHistoryStats},
          {"club/get-history-transfers", getHistoryTransfers}};
}
