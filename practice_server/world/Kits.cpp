/*
 * Makes the clubs' kits and decides who wears what when two of them meet. kitsOf supplies a club's
 * three kits, lookAlike judges two shirts, and kitsIn settles first the shirts, then shorts and
 * socks. keeperKitsIn needs the result of kitsIn, because goalkeepers have to differ from both
 * teams. Wherever a shirt's colours change, followShirt has to run afterwards.
 */
#include "practice_server/world/Kits.h"

namespace {

constexpr auto plain = "FPlayer_Color_PT00";

// Each colour is six hex digits, two each for red, green and blue, as distance reads them.
struct Colours {
  const char *one, *two, *three;
};
constexpr std::array kitColours{Colours{"D81E2C", "FFFFFF", "7A0C14"}, Colours{"1455C0", "FFFFFF", "0A2F6E"},
                                Colours{"F5C518", "1A1A1A", "1A1A1A"}, Colours{"0E7A3B", "FFFFFF", "06401E"},
                                Colours{"FFFFFF", "1A1A1A", "C8102E"}, Colours{"6A1B9A", "F5C518", "3B0A59"},
                                Colours{"F36F21", "16212C", "16212C"}, Colours{"6EC1E4", "FFFFFF", "12416A"},
                                Colours{"1A1A1A", "D81E2C", "D81E2C"}};

}  // namespace

Json makeKit(Dice& dice, int number) {
  const Colours& colours = kitColours[number % kitColours.size()];
  char pattern[24];
  std::snprintf(pattern, sizeof pattern, "FPlayer_Color_PT%02d", dice.pick(0, 15));
  Json kit;
  for (const char* part : {"shirt", "shorts", "socks"}) {
    const std::string name = part;
    kit[name + "_color_1"] = name == "shorts" ? colours.two : colours.one;
    kit[name + "_color_2"] = colours.two;
    kit[name + "_color_3"] = colours.three;
    kit[name + "_pattern"] = name == "shirt" ? pattern : plain;
  }
  kit["polo_collar"] = false;
  followShirt(kit);
  return kit;
}

// The colours are copied, so a later change of the shirt needs another call.
void followShirt(Json& kit) {
  kit["single_color"] = kit["two_colors_1"] = kit["shirt_color_1"];
  kit["two_colors_2"] = kit["shirt_color_2"];
}

// D81E2C and F36F21 are 27 + 81 + 11 = 119 apart and count as alike; 1455C0 and 6EC1E4 are 90 +
// 108 + 36 = 234 apart and don't.
constexpr int alike = 150;  // are two colours that are nearer to each other

/// From 0 to three times 255.
static int distance(const std::string& colour, const std::string& other) {
  const auto part = [](const std::string& from, std::size_t at) { return std::stoi(from.substr(at, 2), nullptr, 16); };
  int sum = 0;
  for (const std::size_t at : {0, 2, 4}) sum += std::abs(part(colour, at) - part(other, at));
  return sum;
}

Json kitsOf(const Club& club) {
  if (club.card.contains("kits")) return club.card["kits"];
  const Json& primary = club.card["kit"];
  const auto difference = [&](const std::string& colour) {
    return std::min(distance(colour, primary["shirt_color_1"]), distance(colour, primary["shirt_color_2"]));
  };
  // Of each colour the smaller distance to the shirt's two counts, and the greatest of these wins.
  // Against D81E2C and FFFFFF, 2FB56A has 382 and 431, so 382, which beats 184, 267 and 72.
  const std::string keeperColour =
      std::ranges::max(std::array<std::string, 4>{"2FB56A", "F2B632", "7A3FB8", "E8552D"}, {}, difference);
  Json secondary = primary, keeper = primary;
  for (const char* part : {"shirt", "shorts", "socks"}) {
    const std::string first = std::string(part) + "_color_1", second = std::string(part) + "_color_2";
    // Both are read from the primary kit, or the second line would undo the swap.
    secondary[first] = primary[second];
    secondary[second] = primary[first];
    keeper[first] = keeperColour;
  }
  keeper["shirt_color_2"] = "1B2430";
  // If the shirt's two colours are the same, swapping them changes nothing, so white steps in.
  if (secondary["shirt_color_1"] == primary["shirt_color_1"]) secondary["shirt_color_1"] = "FFFFFF";
  secondary["shirt_pattern"] = plain;  // the same stripes the other way round would look the same from afar
  for (Json* kit : {&secondary, &keeper}) followShirt(*kit);
  return {{"primary", primary}, {"secondary", secondary}, {"keeper", keeper}};
}

/// A shirt as one sees it from the stands, where a pattern's two colours run together.
static std::array<int, 3> colourFromAfar(const Json& kit) {
  const auto part = [&](const char* colour, std::size_t at) {
    return std::stoi(kit[colour].get<std::string>().substr(at, 2), nullptr, 16);
  };
  // A plain shirt is mixed with itself, so its second colour doesn't count.
  const char* second = kit["shirt_pattern"] == plain ? "shirt_color_1" : "shirt_color_2";
  std::array<int, 3> mixed{};
  for (std::size_t i = 0; i < mixed.size(); ++i) mixed[i] = (part("shirt_color_1", 2 * i) + part(second, 2 * i)) / 2;
  return mixed;
}

/// Screens show a club in the first colour of its shirt alone.
bool lookAlike(const Json& kit, const Json& other) {
  if (distance(kit["shirt_color_1"], other["shirt_color_1"]) < alike) return true;
  // Nor does black meet black and white.
  const auto isInPattern = [](const Json& one, const Json& striped) {
    return one["shirt_pattern"] == plain && striped["shirt_pattern"] != plain &&
           distance(one["shirt_color_1"], striped["shirt_color_2"]) < alike;
  };
  if (isInPattern(kit, other) || isInPattern(other, kit)) return true;
  // Finds what single colours miss: plain 8C8C8C is more than 340 away from both 1A1A1A and
  // FFFFFF, yet it is exactly their mixture.
  const auto one = colourFromAfar(kit), two = colourFromAfar(other);
  int difference = 0;
  for (std::size_t i = 0; i < one.size(); ++i) difference += std::abs(one[i] - two[i]);
  return difference < alike;
}

static Json keeperKitAmong(const std::vector<Json>& others, const Club& club) {
  constexpr auto referees = "000000";
  const Json usual = kitsOf(club)["keeper"];
  const auto isMistaken = [&](const Json& kit) {
    // Nor may a goalkeeper pass for a referee in black: 1A1A1A is only 78 away from it.
    return distance(kit["shirt_color_1"], referees) < alike ||
           std::ranges::any_of(others, [&](const Json& other) { return lookAlike(kit, other); });
  };
  if (!isMistaken(usual)) return usual;
  Json borrowed = usual;
  borrowed["shirt_pattern"] = plain;
  // The first colour that can't be mistaken is kept; if there is none, the last one tried stays.
  for (const char* colour : {"F2B632", "7A3FB8", "E8552D", "F27EB2", "1FC3D6", "2FB56A", "FF4FD8"}) {
    for (const char* part : {"shirt_color_1", "shorts_color_1", "socks_color_1"}) borrowed[part] = colour;
    if (!isMistaken(borrowed)) break;
  }
  followShirt(borrowed);
  return borrowed;
}

MatchKits keeperKitsIn(const Club& host, const Club& guest, const MatchKits& teams) {
  // The hosts' goalkeeper is settled first, so that the guests' can avoid him, too.
  const Json hosts = keeperKitAmong({teams.host, teams.guest}, host);
  return {hosts, keeperKitAmong({teams.host, teams.guest, hosts}, guest)};
}

/// One of the club's kits in which it can't be taken for the other team, or null.
static Json ownKitAgainst(const Json& other, const Club& club) {
  const Json kits = kitsOf(club);
  const bool hasChosen = club.card.contains("kits");  // its manager has made one for this
  // A secondary kit that a manager has made comes first even where the primary would do; a derived
  // one is only the second choice.
  for (const char* own : {hasChosen ? "secondary" : "primary", hasChosen ? "primary" : "secondary"}) {
    if (!lookAlike(kits[own], other)) return kits[own];
  }
  return {};
}

static Json borrowedKitAgainst(const Json& other, const Club& club) {
  Json borrowed = kitsOf(club)["secondary"];
  borrowed["shirt_pattern"] = plain;
  // The shirt is plain now, so changing its first colour is enough. If all four look like the
  // other's, 1455C0 stays.
  for (const char* colour : {"FFFFFF", "1A1A1A", "F5C518", "1455C0"}) {
    borrowed["shirt_color_1"] = colour;
    if (!lookAlike(borrowed, other)) break;
  }
  followShirt(borrowed);
  return borrowed;
}

static MatchKits shirtsIn(const Club& host, const Club& guest) {
  // The hosts keep their kit if the guests own one that fits. Otherwise the guests borrow a shirt,
  // unless only they have a manager: then they wear their secondary kit and the hosts change.
  const Json& hosts = host.card["kit"];
  if (const Json own = ownKitAgainst(hosts, guest); !own.is_null()) return {hosts, own};
  if (!guest.isManaged || host.isManaged) return {hosts, borrowedKitAgainst(hosts, guest)};
  const Json guests = kitsOf(guest)["secondary"];  // a manager has seen no other: here the hosts change
  const Json others = ownKitAgainst(guests, host);
  return {others.is_null() ? borrowedKitAgainst(guests, host) : others, guests};
}

/// Gives it shorts and socks in another of its shirt's colours where they look like the others'.
static void tellLegsApart(Json& kit, const Json& other) {
  for (const char* part : {"shorts_color_1", "socks_color_1"}) {
    const auto isMistaken = [&](const char* colour) { return distance(kit[colour], other[part]) < alike; };
    // The present colour is tried first, so legs that differ already stay. If none of the four
    // differs, nothing changes.
    for (const char* own : {part, "shirt_color_1", "shirt_color_2", "shirt_color_3"}) {
      if (isMistaken(own)) continue;
      kit[part] = kit[own];
      break;
    }
  }
}

MatchKits kitsIn(const Club& host, const Club& guest) {
  MatchKits kits = shirtsIn(host, guest);
  // This comes after the shirts, whose colours the legs borrow. Only one side changes, and between
  // two managed clubs neither does.
  if (!guest.isManaged)
    tellLegsApart(kits.guest, kits.host);
  else if (!host.isManaged)
    tellLegsApart(kits.host, kits.guest);
  return kits;
}
