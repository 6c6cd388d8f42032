#include "fans/section/FanSectionReply.h"

#include "core/util/LocalizeHelper.h"
#include "records/PlayerKind.h"

static void read(const Json& json, FanDuel& duel) {
  const Members member(json);
  member("quest", "type", duel.type);
  member("quest", "ends", duel.ends);
  member("quest", "score", duel.score);
  member("quest", "replace", duel.replace);
  member("franchises", duel.rivals);
  std::vector<Json> rewards;
  member("rewards", rewards);
  if (rewards.empty()) return;
  const Members chest(rewards.front());
  chest("rarity", duel.chestRarity);
  chest("claimable", duel.isClaimable);
}

void read(const Json& json, FanSectionReply& reply) {
  const Members member(json);
  member.filled("franchise", reply.franchise);
  member.filled("quest_info", reply.duel);
  const bool isOn = reply.duel && (reply.duel->isClaimable || !reply.duel->type.isEmpty());
  if (!isOn) reply.duel.reset();
  member("new_clubs", reply.newest);
  Json ranks;
  if (!member.filled("rank_info", ranks)) return;
  const Members rank(ranks);
  rank("clubs_count", reply.managers);
  rank("clubs_ranks", "clubs", reply.best);
  for (Zarvo::Club& club : reply.best) {  // these come with another name for their league's level
    if (club.division == 0) continue;
    club.league_division = club.division;
    if (club.hasLeagueType)
      club.league_type = Zarvo::Club::ClubLeagueTypeFromToken(club.LeagueLevelTypeAbbr, club.division);
  }
  rank("world_rank", reply.worldRank);
  rank("country_rank", reply.countryRank);
}

QString FanDuel::description() const {
  QString text = LocalizeHelper::FanSectionQuestDescription(type);
  for (const auto& [placeholder, value] : replace) {
    const bool isRarity = placeholder.contains("rarity");
    text.replace(placeholder, isRarity ? ZarvoHelper::GetPlayerRarityName(value.toInt()) : value);
  }
  return text;
}

QString FanDuel::shownScore(int side) const {
  const QString number = QString::number(score[std::size_t(side)]);
  return type.contains("cash", Qt::CaseInsensitive) ? number + " M <sprite=4>" : number;
}

double FanDuel::homeShare() const {
  constexpr double least = 0.01;  // so that nobody disappears
  const double home = score[0] == 0 ? least : double(score[0]), away = score[1] == 0 ? least : double(score[1]);
  return home / (home + away);
}
