// The line-up, the orders for every match, and who takes the set pieces.

#include <QRegularExpression>
#include <set>

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Squads.h"

namespace {

// Shows the line-up with its orders and takes changes to both. Positions are kept with the
// players, while orders and set-piece takers are numbers in club.tactics. A new line-up is tried
// on a copy of the club: place moves the players there, and lineUp takes the squad over only if
// the result is allowed, so a request that fails halfway changes nothing.
Json getTactics(World& world, User& user, const Request&) {
  const Club& club = world.clubOf(user);
  Json players = playerCards(world, club);
  for (Json& player : players) player["match_position"] = player["field_position"];
  Json tactics{{"mentality", 4}, {"playing_style", 1}, {"focus_side", 1}};
  // The order matters: first the defaults, then what the manager has set, and last the takers that
  // takersOf names, which replace the stored ones.
  tactics.update(club.tactics);
  const auto [penalty, freeKick, corner, captain] = takersOf(club);
  tactics.update({{"captain", captain}, {"corners", corner.id}, {"penalty", penalty.id}, {"freekick", freeKick.id}});
  Json finals = Json::object();
  for (const auto& [key, cup] : {std::pair("c", Match::Cup), std::pair("cl", Match::InternationalGroup)}) {
    const Match* next = Matches::nextOf(world, user.club(), cup);
    // A key appears only if the next match of that cup is a final, which is stage 1. Group matches
    // of the international cup are left out whatever their stage.
    if (next && next->type != Match::InternationalGroup && next->stage == 1) finals[key] = true;
  }
  return {{"players", players}, {"tactics", tactics}, {"finals_info", finals}};
}

// The set has to contain noPlace too, since place puts it in for an empty position before it asks
// here.
bool isPosition(const std::string& name) {
  static const std::set<std::string> all{"gk", "dl",  "dcl",  "dc",   "dcr",  "dr",   "dml",  "dmcl", "dmcr", "dmr",
                                         "ml", "mcl", "mc",   "mcr",  "mr",   "oml",  "omcl", "omcr", "omr",  "fcl",
                                         "fc", "fcr", "sub1", "sub2", "sub3", "sub4", "sub5", "none"};
  return all.contains(name);
}

/// The player who stood there makes room.
void place(Club& club, qint64 id, std::string position) {
  if (position.empty()) position = noPlace;
  const auto player = std::ranges::find(club.squad, id, &Player::id);
  if (player == club.squad.end()) throw Error{"player_not_found"};
  if (!isPosition(position)) throw Error{"invalid_request"};
  for (Player& other : club.squad) {
    // Any number of players may be without a place, so nobody has to make room for that. If the
    // player already stood there himself, he is cleared too and gets the place back below.
    if (position != noPlace && other.position == position) other.position = noPlace;
  }
  player->position = position;
}

Json lineUp(Club& club, const Club& changed) {
  const auto isStarter = [](const Player& player) { return isOnPitch(player.position); };
  // Only too many starters are refused. Fewer are accepted, so a line-up may have gaps.
  if (std::ranges::count_if(changed.squad, isStarter) > startersInTeam) throw Error{"invalid_request"};
  club.squad = changed.squad;
  return {{"success", true}};
}

Json setPlayersPosition(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  Club changed = club;
  for (const char* player : {"player1", "player2"}) {
    const QString id = request[QString(player) + "_id"];
    // This makes a swap work. With A at dc and B at sub1, moving A to sub1 leaves B without a
    // place, and the second round puts B at dc. If only A is sent, B stays without one.
    if (!id.isEmpty()) place(changed, id.toLongLong(), request[QString(player) + "_pos"].toStdString());
  }
  return lineUp(club, changed);
}

Json setFullLineup(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  Club changed = club;
  // Everybody leaves his place first, so players whom the request doesn't name end up without one.
  for (Player& player : changed.squad) player.position = noPlace;
  static const QRegularExpression key(R"(^lineup\[(\d+)\]$)");
  for (const auto& [name, position] : request.fields.asKeyValueRange()) {
    // A field called lineup[123] gives the place of player 123, and fields with other names are
    // passed over. If two players are sent to the same place, the one handled later gets it.
    if (const auto match = key.match(name); match.hasMatch()) {
      place(changed, match.captured(1).toLongLong(), position.toStdString());
    }
  }
  return lineUp(club, changed);
}

/// Answers a call that sets one of the tactics to a number.
Endpoint setting(const char* tactic, const char* field, int highest) {
  return [=](World& world, User& user, const Request& request) -> Json {
    const int value = request[field].toInt();
    // Text that is no number, or a missing field, reads as 0 and is refused here as well.
    if (value < 1 || value > highest) throw Error{"invalid_request"};
    world.clubOf(user).tactics[tactic] = value;
    return {{"success", true}};
  };
}

// Makes the answer to a call that names a player for a task. The player is looked up in the own
// club and only his id is stored. The lambda copies the pointer and not the text, so what has to
// outlive the endpoint, as the literals in the table do.
Endpoint taking(const char* what) {
  return [=](World& world, User& user, const Request& request) -> Json {
    Club& club = world.clubOf(user);
    club.tactics[what] = playerOf(club, request).id;
    return {{"success", true}};
  };
}

}  // namespace

Endpoints tacticsEndpoints() {
  return {{"tactics/get-tactics", getTactics},
          {"tactics/set-players-pos", setPlayersPosition},
          {"tactics/set-full-lineup", setFullLineup},
          {"tactics/set-mentality", setting("mentality", "mentality", 7)},
          {"tactics/set-attacking-style", setting("playing_style", "attacking_style", 6)},
          {"tactics/set-focus-side", setting("focus_side", "focus_side", 4)},
          {"tactics/set-captain", taking("captain")},
          {"tactics/set-corner", taking("corners")},
          {"tactics/set-penalty", taking("penalty")},
          {"tactics/set-freekick", taking("freekick")}};
}
