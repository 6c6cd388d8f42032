// Clubs: who they are, and whom they play.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Kits.h"
#include "practice_server/world/MatchCards.h"
#include "practice_server/world/Matches.h"

namespace {

Json getClub(World& world, User& user, const Request& request) {
  const Club& club = clubFrom(world, user, request);
  const bool isOwn = &club == &world.clubOf(user);
  Json card = isOwn ? ownClubCard(world, user) : clubCard(world, club);
  card["ranks"] = ranksOf(world, club);
  card["kits"] = kitsOf(club);
  if (isOwn) {
    card["own_club"] = true;
    card["sponsor_skip_cost"] = Rules::skipCost;
    card["sponsor_expiry"] = secondsWithSponsor(world, club);
  } else {
    card.erase("cash");
    card["is_blocked"] = isBlocked(user, club);
    if (user.friends.contains(card["user_id"].dump())) card["friend_info"] = {{"is_facebook_friend", 0}};
  }
  return card;
}

Json search(World& world, User&, const Request& request) {
  constexpr std::size_t most = 30;
  const QString wanted = request["q"].trimmed();
  const auto isFound = [&](const Club& club) {
    const auto has = [&](const char* key) {
      return QString::fromStdString(club.card[key]).contains(wanted, Qt::CaseInsensitive);
    };
    return has("name") || has("manager_name") || wanted == QString::number(club.id());
  };
  Json clubs = Json::array();
  for (const Club& club : world.clubs()) {
    if (clubs.size() == most || !isFound(club)) continue;
    clubs.push_back(rivalCard(world, club));
    clubs.back()["ranks"] = ranksOf(world, club);
  }
  return {{"clubs", clubs}};
}

Json getFixtures(World& world, User& user, const Request& request) {
  const Club& club = clubFrom(world, user, request);
  Json fixtures = Json::array();
  for (const Match* match : Matches::allOf(world, world.numberOf(club))) {
    const bool isOfSeason = match->round / Rules::roundsInSeason == world.season();
    if (isOfSeason) fixtures.push_back(Matches::fixture(world, *match, user.club()));
  }
  return {{"league_status", club.leagueStatus()},
          {"wt_amount", Rules::matchesToLeague},
          {"has_live_match", isPlaying(world, user)},
          {"fixtures", fixtures}};
}

}  // namespace

Endpoints clubEndpoints() {
  return {{"club/get-club", getClub},
          {"club/search", search},
          {"club/report-club", accept},
          {"club/get-fixtures-2", getFixtures}};
}
