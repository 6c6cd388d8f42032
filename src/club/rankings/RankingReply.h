#pragma once

#include "records/Club.h"

/// A page of a ranking, of clubs or of managers.
struct RankingReply {
  std::vector<Zarvo::Club> clubs;
  std::optional<Zarvo::Club> own;  // wherever it stands
  QStringList countries;           // that can be chosen
  bool isUpdating = false;
};

inline void read(const Json& json, RankingReply& reply) {
  const Members member(json);
  Json update, list;
  reply.isUpdating = member("season_update", update);
  if (member("clubs", list) || member("managers", list)) reply.clubs = Zarvo::Club::ClubsFromToken(list);
  if (member.filled("own", list)) reply.own = Zarvo::Club::ClubFromToken(list);
  std::vector<QString> countries;
  member("countries", countries);
  reply.countries = QStringList(countries.begin(), countries.end());
}
