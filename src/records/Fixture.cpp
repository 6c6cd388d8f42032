/*
 * Reads a fixture with its two teams and works out who leads. The public read wraps fill, so an
 * error ends the reading but keeps the members already set. That makes the order of the lines in
 * fill part of its behaviour. leadOf relies on it, since it trusts the scores only once show_score
 * is set.
 */
#include "records/Fixture.h"

#include "records/ReadAsFarAsPossible.h"
#include "records/readName.h"

namespace Zarvo {

static void read(const Json& json, Fixture::Kit& kit) {
  const Members member(json);
  member("shirt_main", kit.main);
  member("shirt_secondary", kit.secondary);
  member("shorts", kit.shorts);
  member("socks", kit.socks);
  member("logo_main_color", kit.logoMain);
  member("logo_secondary_color", kit.logoSecondary);
}

static void read(const Json& json, Fixture::Team_Info& team) {
  const Members member(json);
  member("country", team.country);
  readName(member, "stadium", team.stadium);
  readName(member, "name", team.name);
  readName(member, "name_short", team.name_short);
  readName(member, "name_medium", team.name_medium);
  readName(member, "nickname", team.nickname);
  member("logo", team.logo);
  readName(member, "manager_name", team.manager_name);
  member("id", team.id);
  member("user_id", team.user_id);
  member("franchise_id", team.clubs_franchise_id);
  member("group", team.group);
  member("division", team.division);
  // The plural key holds the simple colours of Fixture::Kit, the singular one a whole ClubKit.
  member("kits", team.kit);
  member("kit", team.clubkit);
}

// The clubs are read first: a match whose result makes no sense is shown without one.
static void fill(const Json& json, Fixture& fixture) {
  const Members member(json);
  member("id", fixture.id);
  member("match_id", fixture.match_id);
  // The long text is read only when the short one yields nothing.
  if (!member("match_type_text", fixture.matchType)) member("match_type_text_long", fixture.matchType);
  member("match_time", fixture.match_time);
  member("home_team_id", fixture.home_team_id);
  member("away_team_id", fixture.away_team_id);
  // An empty object leaves the team unset, so leadOf cannot match a club against it.
  member.filled("home_team_info", fixture.homeTeam_Info);
  member.filled("away_team_info", fixture.awayTeam_Info);
  member("season", fixture.season);
  member("is_live", fixture.is_live);
  member("play_info", "play_now", fixture.is_playable);
  // Read after the outer "is_live", so this value wins when both are sent.
  member("play_info", "is_live", fixture.is_live);
  member("home_score", fixture.home_score);
  member("away_score", fixture.away_score);
  member("shoot_out", "home", fixture.home_kicks);
  member("shoot_out", "away", fixture.away_kicks);
  // Has to stay last: a score that can't be read ends fill before this line, and show_score
  // remains false.
  member("show_score", fixture.show_score);
}

void read(const Json& json, Fixture& fixture) {
  readAsFarAsPossible("Construct Fixture error", [&] { fill(json, fixture); });
}

int Fixture::leadOf(qint64 club) const {
  const auto is = [club](const std::optional<Team_Info>& team) { return team && team->id == club; };
  // Seen from the home side. A 2:0 gives 2; a 0:0 with kicks of 4:3 gives 1; a 0:1 gives -1
  // whatever the kicks say.
  const int lead = home_score == away_score ? home_kicks - away_kicks : home_score - away_score;
  if (!show_score) return 0;
  // The ids come from the team infos, not from home_team_id and away_team_id. A club found in
  // neither gets 0, the same as a draw.
  return is(homeTeam_Info) ? lead : is(awayTeam_Info) ? -lead : 0;
}

}  // namespace Zarvo
