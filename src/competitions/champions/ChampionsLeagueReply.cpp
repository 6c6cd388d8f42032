/*
 * Reads the champions league reply into groups and rounds. The server lists clubs and standings
 * apart, so each group joins them by club id into one table. The order of the groups is also that
 * of the slides, which is why ownSlide can return a plain index.
 */
#include "competitions/champions/ChampionsLeagueReply.h"

namespace {

struct GroupStanding {
  qint64 club = 0;
  Zarvo::Club::League_info info;
};

void read(const Json& json, GroupStanding& standing) {
  const Members member(json);
  member("club_id", standing.club);
  member("matches", standing.info.games_played);
  member("won", standing.info.won);
  member("lost", standing.info.lost);
  member("drawn", standing.info.drawn);
  member("goals", standing.info.goals);
  member("goals_against", standing.info.goals_against);
  member("points", standing.info.points);
}

}  // namespace

static void read(const Json& json, ChampionsGroup& group) {
  const Members member(json);
  std::vector<Zarvo::Club> clubs;
  std::vector<GroupStanding> standings;
  member("group_name", group.name);
  member("clubs", clubs);
  member("standings", standings);
  member("matches", group.matches);
  // The standings set the order of the table. Positions count the clubs added so far, so a
  // standing whose club isn't listed is skipped and leaves no gap.
  for (const GroupStanding& standing : standings) {
    const auto club = std::ranges::find(clubs, standing.club, &Zarvo::Club::id);
    if (club == clubs.end()) continue;
    club->league_info = standing.info;
    club->league_info->position = int(group.table.size()) + 1;
    group.table.push_back(*club);
  }
  if (standings.empty()) group.table = clubs;  // nobody has played yet
}

void read(const Json& json, ChampionsLeagueReply& reply) {
  const Members member(json);
  member("season_update", reply.isUpdating);
  member("cup_drawn", reply.isDrawn);
  // Before the draw everybody may still get in.
  reply.isIn = !reply.isDrawn;
  // Must follow the default above, which would otherwise overwrite the server's answer.
  member("in_cup", reply.isIn);
  member("status", reply.status);
  member("club_last_round", reply.lastRound);
  member("group_standings", "group_name", reply.ownGroup);
  std::map<QString, ChampionsGroup> groups;  // in the order of their letters
  member.filled("all_groups_standings", groups);
  for (auto& [letter, group] : groups) reply.groups.push_back(std::move(group));
  std::map<QString, std::vector<Zarvo::Fixture>> rounds;
  member("knockout", "knockout_rounds_info", rounds);
  // The keys arrive as text and become numbers here, "4" to 4, so that rounds can be looked up by
  // number.
  for (auto& [round, matches] : rounds) reply.rounds[round.toInt()] = std::move(matches);
}

int ChampionsLeagueReply::ownSlide() const {
  // With groups "A" to "H", the own group "C" gives 2.
  const auto own = std::ranges::find(groups, ownGroup, &ChampionsGroup::name);
  return own == groups.end() ? 0 : int(own - groups.begin());
}
