/*
 * Makes the players of a club and works out what they add to its strength. squadOf() looks into
 * the world's "squads" and, for a club that has none there, lets a PlayerMaker create twenty
 * players: eleven for a formation, five substitutes and four reserves. Their skills follow the
 * club's "team_strength". lineupOf() copies those who have a place in the match, and strengthAt()
 * turns the sums of one player into his share of the team. The players come from one random
 * generator for each club, so one more draw changes all that is drawn after it.
 */
#include "practice_server/Squads.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <set>
#include <sstream>

#include "practice_server/Names.h"

namespace {

constexpr std::array formations{"gk dl dcl dcr dr ml mcl mcr mr fcl fcr", "gk dl dcl dcr dr dmcl mcl mcr oml omr fc",
                                "gk dcl dc dcr dml mcl mcr dmr omcl fcl fcr",
                                "gk dl dcl dcr dr dmcl dmcr oml omcl omr fc"};
constexpr std::array substitutes{"gk", "dcr", "mcl", "oml", "fc"};
constexpr std::array reserves{"dl", "dcl", "mcr", "omr"};

constexpr std::array characters{"technical", "powerful", "committed"};
constexpr std::array roles{"goalkeeper", "defender", "fullback", "midfield", "winger", "forward"};
// The values are indices into roles, mainSkills and the lines in level(), and part of "type_int":
// all of them must keep the same order.
enum Role { Goalkeeper, Defender, Fullback, Midfield, Winger, Forward };

// The order of the tests matters. "dcl" ends with l but has a c, so he is a Defender, while "dl"
// is a Fullback. "dml" is no defender because of its m and becomes a Winger, like "oml". The place
// must not be empty.
Role roleAt(const std::string& place) {
  const bool isWide = place.back() == 'l' || place.back() == 'r';
  const bool isCentral = place.find('c') != std::string::npos;
  if (place == "gk") return Goalkeeper;
  if (isForward(place)) return Forward;
  if (isDefender(place)) return isWide && !isCentral ? Fullback : Defender;
  return isWide && !isCentral ? Winger : Midfield;
}

/// Which of the ten skills matter to whom.
constexpr std::array<std::array<int, 4>, 6> mainSkills{
    {{3, 4, 5, 6}, {0, 3, 4, 5}, {1, 2, 3, 5}, {1, 5, 7, 8}, {2, 6, 7, 8}, {2, 4, 8, 9}}};

int average(const Json& skills, std::initializer_list<int> which) {
  int sum = 0;
  for (const int skill : which) sum += skills[skill].get<int>();
  return int(std::lround(double(sum) / double(which.size())));
}

class PlayerMaker {
 public:
  // The id is cut to 32 bits for the seed: 4'300'000'001 becomes 5'032'705. Neighbouring ids still
  // give different seeds.
  explicit PlayerMaker(const Json& club) : club_(club), random_(unsigned(club["id"].get<qint64>())) {}

  Json make(int number, const std::string& place);

 private:
  int pick(int from, int to) { return std::uniform_int_distribution<int>(from, to)(random_); }
  template <typename List>
  std::string oneOf(const List& list) {
    return list[pick(0, int(list.size()) - 1)];
  }
  double share() { return pick(0, 100) / 100.0; }

  int level(Role role);
  Json skills(Role role);
  Json name();
  Json appearance(Role role);

  // Not a copy: the club has to outlive the maker.
  const Json& club_;
  std::mt19937 random_;
  std::set<std::string> lastNames_;
};

int PlayerMaker::level(Role role) {
  static constexpr std::array lines{"g", "d", "d", "m", "m", "a"};
  return club_["team_strength"][lines[role]].get<int>() + pick(-5, 5);
}

// First all ten skills are set low, then the four main ones are overwritten. With a top of 60 the
// main skills lie between 57 and 63, the others between 35 and 50.
Json PlayerMaker::skills(Role role) {
  const int top = level(role);
  Json all;
  for (int i = 0; i < 10; ++i) all.push_back(std::max(1, top - pick(10, 25)));
  for (const int skill : mainSkills[role]) all[skill] = top + pick(-3, 3);
  return all;
}

// Draws again until the last name is new in this squad. Names must therefore know at least as many
// last names as a squad has players, or the loop wouldn't end. Only the first two words of a
// person's name are used.
Json PlayerMaker::name() {
  std::string first, last;
  do {
    std::istringstream(Names::person(random_)) >> first >> last;
  } while (!lastNames_.insert(last).second);  // the commentator calls them by it
  return {{"first_name", first},
          {"last_name", last},
          {"full_name", first + " " + last},
          {"short_name", first.substr(0, 1) + ". " + last}};
}

Json PlayerMaker::appearance(Role role) {
  static constexpr std::array hair{"2B1B10", "5A3A1E", "A85530", "D9B26A", "111111", "8C8C8C"};
  static constexpr std::array eyes{"AC5D20", "1E946D", "3C6FA8", "4A2F1A"};
  static constexpr std::array leather{"FFFFFF", "0041FF", "D81E2C", "F5C518", "1A1A1A"};
  Json looks{{"skin_color", pick(0, 7)},
             {"hair_color", oneOf(hair)},
             {"eye_color", oneOf(eyes)},
             {"hair_style", pick(1, 28)},
             {"facial_hair", pick(0, 4) == 0 ? pick(1, 9) : 0},
             {"head_type", pick(0, 11)}};
  if (pick(0, 9) == 0) looks["hair_band"] = pick(0, 3);
  for (const char* part :
       {"head", "ears", "nose_top", "nose_mid", "nose_base", "nose_sides", "lips_side", "lips_inf", "maxilars"}) {
    looks["face"][part] = share();
  }
  for (const char* part : {"height", "feet", "hands", "gluteus", "forearms", "arms", "upper_legs", "legs", "shoulders",
                           "lower_back", "lower_back_belly", "spine", "spine1", "neck", "chest"}) {
    looks["body"][part] = 0.3 + share() * 0.4;
  }
  const Json colours{{"color1", oneOf(leather)}, {"color2", oneOf(leather)}, {"color3", oneOf(leather)}};
  looks["boots"] = colours;
  // Set after the copy of the colours, so boots and gloves share their colours but not the
  // pattern.
  looks["boots"]["pattern"] = pick(0, 3);
  if (role == Goalkeeper) {
    looks["gloves"] = colours;
    looks["gloves"]["pattern"] = 0;
  }
  return looks;
}

// The number has to be unique in the club and below 100, since it forms the last two digits of the
// player's id: number 7 of club 4'300'000'001 gets 430'000'000'107.
Json PlayerMaker::make(int number, const std::string& place) {
  const Role role = roleAt(place);
  const Json skill = skills(role);
  Json sums{
      {"a", average(skill, {2, 4, 8, 9})}, {"m", average(skill, {1, 5, 7, 8})}, {"d", average(skill, {0, 3, 4, 5})}};
  // A goalkeeper counts for next to nothing elsewhere. Other players have no "g" at all, which is
  // why it is read with a default below.
  if (role == Goalkeeper) sums = {{"a", 1}, {"m", 1}, {"d", 1}, {"g", average(skill, {3, 4, 5, 6})}};
  const int best = std::max({sums["a"].get<int>(), sums["m"].get<int>(), sums["d"].get<int>(), sums.value("g", 0)});
  const int character = pick(0, 2), years = pick(17, 34), days = pick(0, 28), months = pick(0, 11);

  // Wage, price and rarity follow from the best sum. With 60 the wage is 60 * 60 * 3 = 10'800, the
  // price 60 * 60 * 400 = 1'440'000 and the rarity (60 - 45) / 6 = 2. A powerful midfield player
  // has the "type_int" 3 * 3 + 1 = 10.
  return {{"id", club_["id"].get<qint64>() * 100 + number},
          {"club_id", club_["id"]},
          {"is_gk", role == Goalkeeper},
          {"fp", place},
          {"field_position", "none"},
          {"country", club_["country"]},
          {"skills", skill},
          {"skill_sum", sums},
          {"development", pick(1, 3)},
          {"wage", best * best * 3},
          {"wage_season", best * best * 3 * 28},
          {"age", {{"years", years}, {"months", months}, {"days", days}}},
          {"contract_status", years > 33 ? "retiring" : "playing"},
          {"born", now() - qint64((years * 365.25 + months * 30.44 + days) * 86400)},
          {"name", name()},
          {"picture", number},
          {"sell_price", qint64(best) * best * 400},
          {"shirt_number", number},
          {"potential_current", pick(100, 900)},
          {"potential_left", std::max(0, 34 - years) * pick(40, 90)},
          {"potential", best + pick(0, 12)},
          {"routine", std::to_string(years - 16) + ".5"},
          {"status", {{"injury", 0}, {"ban", 0}, {"is_fit", true}, {"yellow", 0}, {"red", 0}}},
          {"rarity", std::clamp((best - 45) / 6, 0, 6)},
          {"type", std::string(characters[character]) + " " + roles[role]},
          {"type_int", role * 3 + character},
          {"extra_training_cost", best / 10},
          {"appearance", appearance(role)}};
}

}  // namespace

// Looking up a missing club adds a null, which marks a squad still to be made. Don't keep the
// reference while asking for another club: its new entry in "squads" can move this one.
Json& squadOf(World& world, const Json& club) {
  Json& squad = world.data()["squads"][std::to_string(club["id"].get<qint64>())];
  if (!squad.is_null()) return squad;

  PlayerMaker maker(club);
  int number = 0;
  // The id chooses the formation: 4'300'000'001 leaves 1 when divided by 4, so that club plays the
  // second one.
  std::istringstream formation(formations[club["id"].get<qint64>() % qint64(formations.size())]);
  for (std::string place; formation >> place;) {
    squad.push_back(maker.make(++number, place));
    squad.back()["field_position"] = place;
  }
  for (std::size_t i = 0; i < substitutes.size(); ++i) {
    squad.push_back(maker.make(++number, substitutes[i]));
    squad.back()["field_position"] = "sub" + std::to_string(i + 1);
  }
  // Reserves keep the "none" from make(), and so lineupOf() passes over them.
  for (const char* place : reserves) squad.push_back(maker.make(++number, place));
  return squad;
}

Json lineupOf(World& world, const Json& club) {
  Json lineup = Json::array(), bench = Json::array();
  for (const Json& player : squadOf(world, club)) {
    const std::string place = player["field_position"];
    if (place == "none" || place.empty()) continue;
    (isOnPitch(place) ? lineup : bench).push_back(player);
    // This is the copy just added, so the place and the kit don't get into the stored squad.
    Json& chosen = (isOnPitch(place) ? lineup : bench).back();
    chosen["match_position"] = place;
    chosen["appearance"]["kit"] = club["kit"];  // or he would wear the kit of whoever watches
  }
  lineup.insert(lineup.end(), bench.begin(), bench.end());
  return lineup;
}

bool isOnPitch(const std::string& place) { return !place.empty() && place != "none" && !place.starts_with("sub"); }
// The second letter tells "dcl", a defender, from "dmcl", who belongs to the midfield.
bool isDefender(const std::string& place) { return place[0] == 'd' && place[1] != 'm'; }
bool isForward(const std::string& place) { return place[0] == 'f'; }

Strength& Strength::operator+=(const Strength& other) {
  attack += other.attack;
  midfield += other.midfield;
  defence += other.defence;
  goal += other.goal;
  return *this;
}

Strength strengthAt(const std::string& place, const Json& skillSum) {
  if (!isOnPitch(place)) return {};
  // Whoever stands in goal adds to nothing else. A player without "g" counts as 5 there.
  if (place == "gk") return {0, 0, 0, skillSum.value("g", 5.0)};

  // A line leans on its neighbours. The sums of a 4-4-2 are those of an average player.
  struct Share {
    double attack, midfield, defence;
  };
  // The whole is the sum of the shares in a 4-4-2. Attack: 2 * 1 + 4 * 0.4 + 4 * 0.1 = 4;
  // midfield: 2 * 0.2 + 4 * 1 + 4 * 0.2 = 5.2; defence: 4 * 0.4 + 4 * 1 = 5.6. Ten players with 60
  // everywhere thus make a team of 60. Whoever changes a share must change the whole too.
  static constexpr Share forward{1, .2, 0}, midfield{.4, 1, .4}, defence{.1, .2, 1}, whole{4, 5.2, 5.6};
  const Share& share = isForward(place) ? forward : isDefender(place) ? defence : midfield;
  return {skillSum.value("a", 0) * share.attack / whole.attack,
          skillSum.value("m", 0) * share.midfield / whole.midfield,
          skillSum.value("d", 0) * share.defence / whole.defence, 0};
}

// Rounded only here, so that the small parts of single players add up exactly enough before.
Json toJson(const Strength& strength) {
  return {{"a", std::lround(strength.attack)},
          {"m", std::lround(strength.midfield)},
          {"d", std::lround(strength.defence)},
          {"g", std::lround(strength.goal)}};
}
