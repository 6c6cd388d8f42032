#include "practice_server/world/Squads.h"

#include <sstream>

#include "practice_server/world/History.h"
#include "practice_server/world/Inbox.h"

namespace {

// Eleven places in each, the goalkeeper first. The club's id picks one, so its formation needn't
// be stored: id 6 gets the third of the four.
constexpr std::array formations{"gk dl dcl dcr dr ml mcl mcr mr fcl fcr", "gk dl dcl dcr dr dmcl mcl mcr oml omr fc",
                                "gk dcl dc dcr dml mcl mcr dmr omcl fcl fcr",
                                "gk dl dcl dcr dr dmcl dmcr oml omcl omr fc"};
// The order numbers the seats: "mcl" is "sub3". fillPlace turns that one digit back into an index.
constexpr std::array bench{"gk", "dcr", "mcl", "oml", "fc"};
constexpr std::array reserves{"dl", "dcl", "mcr", "omr"};

std::vector<std::string> formationOf(const Club& club) {
  std::istringstream words(formations[std::size_t(club.id()) % formations.size()]);
  return {std::istream_iterator<std::string>(words), {}};
}

int worthAt(const std::string& place, const Player& player) {
  // This only ranks such a player far down. With nobody else free, a field player still ends up in
  // goal.
  if (player.isKeeper() != (place == goalPlace)) return -100;
  const SkillSum skill = skillSumOf(player);
  if (place == goalPlace) return skill.goal;
  return isForward(place) ? skill.attack : isDefender(place) ? skill.defence : skill.midfield;
}

/// For sorting by claim to a free place: those who can play there first, then those from the bench, then the better.
auto claimTo(const std::string& place, const Player& player) {
  // Compared from left to right: a substitute worth 40 goes before a reserve worth 60, but one
  // worth -100 fails the first test and comes after both.
  const int worth = worthAt(place, player);
  return std::tuple(worth > 0, player.position != noPlace, worth);
}

}  // namespace

void makeSquad(World& world, Club& club) {
  std::vector<std::string> places = formationOf(club);
  places.insert(places.end(), bench.begin(), bench.end());
  places.insert(places.end(), reserves.begin(), reserves.end());
  const int level = Rules::strengthOf(club.league) + world.dice().pick(-4, 4);
  for (const std::string& place : places) {
    club.squad.push_back(makePlayer(world, place, level + world.dice().pick(-5, 5), world.dice().pick(17, 33)));
  }
  chooseLineup(world, club);
}

void chooseLineup(const World& world, Club& club) {
  // send takes noPlace as the sign of a free player, so the old line-up has to go first.
  for (Player& player : club.squad) player.position = noPlace;
  // Judges by the place but writes down the position: the second keeper is sought for "gk" and
  // gets "sub1".
  const auto send = [&](const std::string& place, const std::string& position) {
    Player* best = nullptr;
    for (Player& player : club.squad) {
      if (player.position != noPlace || !canPlay(world, player)) continue;
      if (!best || worthAt(place, player) > worthAt(place, *best)) best = &player;
    }
    if (best) best->position = position;
  };
  for (const std::string& place : formationOf(club)) send(place, place);
  for (std::size_t i = 0; i < bench.size(); ++i) send(bench[i], "sub" + std::to_string(i + 1));
}

qint64 wagesOf(const Club& club) {
  qint64 sum = 0;
  for (const Player& player : club.squad) sum += wageOf(club, player);
  return sum;
}

qint64 wagesToPay(const Club& club) {
  if (club.isInLeague()) return wagesOf(club);
  // With 300 from TV and 100 for maintenance, 200 is there: wages of 250 are paid in part, wages
  // of 150 in full.
  return std::clamp<qint64>(Rules::tvMoney(club.league) - Rules::maintenance(club.league), 0, wagesOf(club));
}

bool isLastKeeper(const Club& club, const Player& player) {
  return player.isKeeper() && std::ranges::count_if(club.squad, &Player::isKeeper) == 1;
}

/// Players whom a user's club has had are kept longer: its mails, sales and history still name them.
static void forgetOldest(World& world) {
  std::vector<Retired>& all = world.retired();
  const auto isManaged = [&](qint64 club) { return world.findClub(club)->isManaged; };
  const auto isKnown = [&](const Retired& one) {
    return isManaged(one.club) || std::ranges::any_of(world.transfers(), [&](const Transfer& transfer) {
             return transfer.player == one.player.id && (isManaged(transfer.from) || isManaged(transfer.to));
           });
  };
  // Retired players are added at the end, so the first one found is the oldest. If all are known,
  // the very first goes, or the list would outgrow its limit.
  const auto oldest = std::ranges::find_if_not(all, isKnown);
  all.erase(oldest == all.end() ? all.begin() : oldest);
}

static Player makeYoungster(World& world, const Club& club, const std::string& place) {
  const int level = Rules::strengthOf(club.league) - Rules::youthLacks + world.dice().pick(-6, 6);
  return makePlayer(world, place, level + club.boost(YouthCoach), Rules::youthAge);
}

void findKeeper(World& world, Club& club) {
  const auto canKeep = [&](const Player& player) { return player.isKeeper() && canPlay(world, player); };
  if (std::ranges::any_of(club.squad, canKeep)) return;
  join(world, club, makeYoungster(world, club, std::string(goalPlace)));
}

void retire(World& world, Club& club, Player& player) {
  // Message and history come before the exchange: after it, "player" is the successor in the same
  // slot of the squad, with another id.
  Inbox::fromStaff(world, club, Inbox::News::Retired, player.id);
  History::remember(world, club, player);
  Player successor = makeYoungster(world, club, player.place);
  world.retired().push_back({club.id(), std::exchange(player, std::move(successor))});
  if (world.retired().size() > Rules::retiredKept) forgetOldest(world);
}

Player& join(const World& world, Club& club, Player player) {
  player.more["came"] = world.round();
  return club.squad.emplace_back(std::move(player));
}

static int knowHowOf(const Player& player) { return std::min(100, player.experience / 4); }

// Needs a squad with at least one player, because find has to return somebody.
Team::Takers takersOf(const Club& club) {
  const auto find = [&](const char* role, auto worth) -> const Player& {
    // The manager's choice counts even from the bench. Once that player has left the club, his id
    // isn't found and the ranking decides.
    const auto chosen = std::ranges::find(club.squad, club.tactics.value(role, 0LL), &Player::id);
    if (chosen != club.squad.end()) return *chosen;
    const auto rank = [&](const Player& player) {
      // The first part outweighs the second: a weak field player on the pitch goes before the
      // keeper and before a star on the bench.
      return std::pair(isOnPitch(player.position) && !player.isKeeper(), worth(player));
    };
    return *std::ranges::max_element(club.squad, {}, rank);
  };
  const auto taker = [&](const char* role, std::size_t skill) {
    // Know-how adds up to a tenth: a skill of 80 with an experience of 400 gives 80 * 1100 / 1000
    // = 88. Dividing first would lose the extra in whole numbers.
    const auto worth = [=](const Player& player) { return player.skills[skill] * (1000 + knowHowOf(player)) / 1000; };
    const Player& player = find(role, worth);
    return Team::Taker{player.id, worth(player)};
  };
  constexpr std::size_t crossing = 6, technique = 8, finishing = 9;
  return {.penalty = taker("penalty", finishing),
          .freeKick = taker("freekick", technique),
          .corner = taker("corners", crossing),
          .captain = find("captain", [](const Player& player) { return player.experience; }).id};
}

static Team::Man manOf(const Player& player, const std::string& place, const Team& team) {
  return {player.id, place, skillSumOf(player), knowHowOf(player) + worthInStyle(player, team.style), player.place};
}

/// The club's tactics, still without players.
static Team emptyTeam(const Club& club) {
  const Json& tactics = club.tactics;
  Team team{club.id(), tactics.value("mentality", 4), tactics.value("playing_style", 1),
            tactics.value("focus_side", 1)};
  team.takers = takersOf(club);
  return team;
}

Team teamAsSet(const Club& club) {
  Team team = emptyTeam(club);
  for (const Player& player : club.squad) {
    if (player.position != noPlace) team.men.push_back(manOf(player, player.position, team));
  }
  return team;
}

Team teamOf(const World& world, const Club& club) {
  Team team = emptyTeam(club);
  const auto send = [&](const Player& player, const std::string& place) {
    team.men.push_back(manOf(player, place, team));
  };
  std::vector<const Player*> others;
  std::vector<std::string> holes;
  for (const Player& player : club.squad) {
    const bool isStarter = isOnPitch(player.position);
    if (isStarter && canPlay(world, player)) send(player, player.position);
    if (isStarter && !canPlay(world, player)) holes.push_back(player.position);
    if (!isStarter && canPlay(world, player)) others.push_back(&player);
  }
  // Covers places that the manager left empty. Nine fit starters and one hurt make ten, so one
  // more place is added, one that nobody in the squad holds.
  for (const std::string& place : formationOf(club)) {
    if (int(team.men.size() + holes.size()) >= startersInTeam) break;
    if (std::ranges::count(club.squad, place, &Player::position) == 0) holes.push_back(place);
  }
  for (const std::string& place : holes) {
    if (others.empty()) break;
    const auto standIn =
        std::ranges::max_element(others, {}, [&](const Player* player) { return claimTo(place, *player); });
    // Has to come before the erase, which makes the iterator invalid.
    send(**standIn, place);
    others.erase(standIn);
  }
  const auto line = [](const Team::Man& man) { return std::string("gdmof").find(man.place[0]); };
  std::ranges::stable_sort(team.men, {}, line);
  for (const Player* player : others) {
    if (player->position != noPlace) send(*player, player->position);
  }
  return team;
}

void fillPlace(World& world, Club& club, const std::string& place) {
  if (place == noPlace) return;
  // "sub2" gives index 1, so its next holder is judged as a "dcr".
  const std::string duty = isOnPitch(place) ? place : bench[std::size_t(place.back() - '1')];
  Player* next = nullptr;
  for (Player& player : club.squad) {
    // A gap on the pitch may be filled from the bench, but a gap on the bench only by somebody
    // without a position; otherwise substitutes would just swap seats.
    const bool isFree = !isOnPitch(player.position) && (isOnPitch(place) || player.position == noPlace);
    if (isFree && canPlay(world, player) && (!next || claimTo(duty, player) > claimTo(duty, *next))) next = &player;
  }
  if (!next) return;
  const std::string left = std::exchange(next->position, place);
  if (isOnPitch(place)) Inbox::fromStaff(world, club, Inbox::News::SteppedIn, next->id);
  // If the man of "sub2" steps in at "dcl", "sub2" is filled next, from the reserves. Whoever
  // comes from there leaves noPlace, which ends the chain.
  fillPlace(world, club, left);
}

bool canField(const Team& team) {
  return std::ranges::count_if(team.men, [](const Team::Man& man) { return isOnPitch(man.place); }) >= 7;
}

bool isReady(const World& world, const Club& club) {
  const auto plays = [&](const Player& player) { return isOnPitch(player.position) && canPlay(world, player); };
  return std::ranges::count_if(club.squad, plays) == startersInTeam;
}

Strength& Strength::operator+=(const Strength& other) {
  attack += other.attack;
  midfield += other.midfield;
  defence += other.defence;
  goal += other.goal;
  return *this;
}

Strength Strength::operator*(double factor) const {
  return {attack * factor, midfield * factor, defence * factor, goal * factor};
}

Strength strengthAt(const std::string& place, const SkillSum& skill) {
  if (!isOnPitch(place)) return {};
  if (place == goalPlace) return {0, 0, 0, skill.goal > 0 ? double(skill.goal) : 5};

  // A line leans on its neighbours. The sums of a 4-4-2 are those of an average player.
  struct Share {
    double attack, midfield, defence;
  };
  // "whole" sums the shares of four defenders, four midfielders and two forwards; for attack, 4 *
  // .1 + 4 * .4 + 2 * 1 = 4. Ten such players with an attack of 60 thus make 60 together.
  static constexpr Share forward{1, .2, 0}, midfield{.4, 1, .4}, defence{.1, .2, 1}, whole{4, 5.2, 5.6};
  const Share& share = isForward(place) ? forward : isDefender(place) ? defence : midfield;
  return {skill.attack * share.attack / whole.attack, skill.midfield * share.midfield / whole.midfield,
          skill.defence * share.defence / whole.defence, 0};
}

static void add(SkillSum& lines, const std::string& place, const SkillSum& skill) {
  // Substitutes add nothing. A starter counts with the one skill of his line, while strengthAt
  // spreads a field player over three.
  if (!isOnPitch(place)) return;
  if (place == goalPlace)
    lines.goal += skill.goal;
  else if (isDefender(place))
    lines.defence += skill.defence;
  else if (isForward(place))
    lines.attack += skill.attack;
  else
    lines.midfield += skill.midfield;
}

SkillSum lineStrengths(const Club& club) {
  SkillSum lines{0, 0, 0, 0};
  for (const Player& player : club.squad) add(lines, player.position, skillSumOf(player));
  return lines;
}

SkillSum lineStrengths(const Team& team) {
  SkillSum lines{0, 0, 0, 0};
  for (const Team::Man& man : team.men) add(lines, man.place, man.skill);
  return lines;
}
