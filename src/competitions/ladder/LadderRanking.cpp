#include "competitions/ladder/LadderRanking.h"

static void read(const Json& json, LadderRanksScrollerData& row) {
  const Members member(json);
  member("club", row.club);
  member("rank", row.rankPosition);
  if (!member("rating", row.clubRating)) member("points_season", row.clubRating);
  Json prize;
  if (member.filled("reward", prize)) {
    readPrize(prize, row.reward.emplace());
  } else if (SeasonReward credits; member("reward_credits", credits.amount) && credits.amount > 0) {
    row.reward = credits;
  }
}

static void read(const Json& json, LadderRanksReply::OwnRanks& ranks) {
  const Members member(json);
  member("global", ranks.global);
  member("country", ranks.country);
  member("franchise", ranks.franchise);
  member("division", ranks.division);
}

void read(const Json& json, LadderRanksReply& reply) {
  const Members member(json);
  member.filled("own_ranks", reply.ownRanks);
  if (!member("ladder", reply.ranks)) member("ranks", reply.ranks);
  if (!member("own_ladder", reply.around)) member("surrounding_ranks", reply.around);
  member("current_season", reply.currentSeason);
  member("show_season_tabs", reply.hasSeasonTabs);
  member("season_end", reply.seasonEnd);
}

void LadderRanking::add(const LadderRanksReply& page, int ownRank) {
  constexpr int nearTheTop = 8;
  constexpr std::size_t neighbours = 5;
  const std::size_t count = std::min(page.ranks.size(), pageSize);
  if (loaded_ == 0) isShort_ = ownRank > nearTheTop && page.around.size() == neighbours;
  for (std::size_t i = 0; i < count; ++i) {
    const auto isHere = [&](const Row& row) { return row.club.id == page.ranks[i].club.id; };
    if (std::ranges::none_of(rows_, isHere)) rows_.push_back(page.ranks[i]);
  }
  loaded_ += count;
  goesOn_ = page.ranks.size() > pageSize;
  around_ = page.around;
}

bool LadderRanking::showMore() { return std::exchange(isShort_, false); }

std::vector<LadderRanking::Row> LadderRanking::top() const {
  constexpr std::size_t podium = 3;
  return {rows_.begin(), isShort_ ? rows_.begin() + std::ptrdiff_t(std::min(podium, rows_.size())) : rows_.end()};
}

std::vector<LadderRanking::Row> LadderRanking::below(qint64 ownClub) const {
  const std::vector<Row> shown = top();
  const auto isShown = [&](qint64 club) {
    return std::ranges::any_of(shown, [club](const Row& row) { return row.club.id == club; });
  };
  std::vector<Row> rows;
  if (isShown(ownClub)) return rows;
  std::ranges::copy_if(around_, std::back_inserter(rows), [&](const Row& row) { return !isShown(row.club.id); });
  return rows;
}
