/*
 * Makes up names in two ways. Cities, clubs and managers draw from the caller's dice, so each call
 * moves those dice on and may give another name. What concerns a player is worked out from his id
 * alone, with dice seeded by it, and is stored nowhere: asking again gives the same answer.
 * Therefore changing a list, its order or a seed renames players who already exist.
 */
#include "practice_server/world/Names.h"

#include <array>

#include "account/managerFace.h"

namespace Names {
namespace {

// Must stay as long as the list of women: person() uses one index for both, and a static_assert
// there checks it.
constexpr std::array men{"Arlo", "Benno", "Cass", "Dario", "Edo",  "Finn", "Goran", "Hal",  "Ivo",
                         "Jory", "Kaj",   "Lino", "Milo",  "Nils", "Orin", "Paco",  "Quin", "Ruben",
                         "Sami", "Tavi",  "Ugo",  "Viggo", "Wim",  "Yaro", "Zeno"};
constexpr std::array women{"Alba",  "Bente", "Carla", "Dilara", "Elin", "Fenna", "Greta", "Hedda", "Ines",
                           "Jule",  "Kaya",  "Lotte", "Mira",   "Nora", "Oda",   "Pilar", "Romy",  "Saga",
                           "Tilda", "Una",   "Vera",  "Wanda",  "Ylva", "Zoe",   "Amani"};
constexpr std::array lastNames{
    "Abberton",   "Adderlo",    "Aldermoy",   "Ambrosky",   "Arvandel",   "Ashkerro",    "Baldemar",   "Barrowen",
    "Belstrana",  "Birkholt",   "Bjorkwell",  "Brakkan",    "Bramantis",  "Brindolf",    "Calverano",  "Carnhurst",
    "Castelvik",  "Cavendro",   "Coldwen",    "Corvenna",   "Cresswoll",  "Dahlqvern",   "Dandrello",  "Delacorve",
    "Dorrimel",   "Dresmond",   "Drummel",    "Dunhavel",   "Ebbertoft",  "Elderquist",  "Elvanore",   "Emmerdal",
    "Eskander",   "Esterlund",  "Estrano",    "Fabrizant",  "Falkenro",   "Farrowin",    "Fennimar",   "Ferrowick",
    "Fjellgard",  "Fontanesk",  "Galdamor",   "Gantero",    "Gerrinsen",  "Glenhoven",   "Gormaldi",   "Grinwald",
    "Gullestro",  "Hallindro",  "Harbeldt",   "Havermoor",  "Hesselquin", "Hollvik",     "Holtemark",  "Hurstendal",
    "Ibbenholt",  "Illingsro",  "Imperano",   "Ingermoor",  "Isserby",    "Iversgate",   "Jantola",    "Jarrendo",
    "Jespertun",  "Jessenholm", "Jolivarra",  "Jundertal",  "Kallowen",   "Kaltervik",   "Karrimond",  "Kestrelli",
    "Klingavar",  "Kordalen",   "Kronefeld",  "Lavendrino", "Leckerby",   "Lindorra",    "Lorentin",   "Lostwithal",
    "Lumbrik",    "Maldorane",  "Marchello",  "Marothal",   "Melkhavn",   "Mirrowby",    "Montaverro", "Mossingham",
    "Nadderson",  "Navarrine",  "Nettelund",  "Nibelstam",  "Nordquell",  "Norwend",     "Oakenfell",  "Odenbrook",
    "Olivastro",  "Orbansky",   "Orrelund",   "Ostravey",   "Paddermore", "Palvenski",   "Pellaro",    "Petrowald",
    "Pintarro",   "Pommerin",   "Quarnstrom", "Querimond",  "Quessen",    "Quillmar",    "Rakeberg",   "Ravensholt",
    "Redelmayr",  "Rimakuhn",   "Rostelli",   "Roswinter",  "Rundavist",  "Salverino",   "Sandvile",   "Schellbrook",
    "Silverdahl", "Skarsgord",  "Sorrentag",  "Stellanco",  "Strandovar", "Tallborough", "Tammerik",   "Tegelmark",
    "Terravino",  "Tollemar",   "Torvanen",   "Trevandir",  "Udderholm",  "Ulverstam",   "Umbrecht",   "Undelay",
    "Valdossa",   "Varnholm",   "Vellacourt", "Verhoolen",  "Vintergard", "Vossberry",   "Wallendorn", "Wendelhart",
    "Wexelby",    "Whitlocken", "Winterlo",   "Yarrowick",  "Yostrand",   "Zandermoor",  "Zellingoak"};

/// As many players as there are names follow each other with different ones, each time in another order.
std::size_t lastNameOf(qint64 player) {
  // Steps run from 20 to 130. Because 130 forward is the same as 21 back in a ring of 151, two
  // players in a row are at least 20 names apart in either direction.
  constexpr qint64 count = lastNames.size(), smallestStep = 20;  // nobody is to notice the alphabet
  static_assert(count == 151, "a prime number, so that every step leads to all of them");
  // Ids 0 to 150 share one seed, 151 to 301 the next, so all players of such a block agree on the
  // start and the step.
  Dice order{std::uint64_t(player / count)};
  const qint64 first = qint64(order() % count), step = smallestStep + qint64(order() % (count - 2 * smallestStep));
  // With a start of 5 and a step of 20, the first three players of a block get the names 5, 25 and
  // 45, and the ninth gets 165 % 151 = 14.
  return std::size_t((first + player % count * step) % count);
}

}  // namespace

std::string city(Dice& dice) {
  static constexpr std::array beginnings{"Wen", "Har", "Tol", "Brim", "Ash", "Cor", "Dun", "Elm", "Fen", "Gals",
                                         "Hol", "Kel", "Lar", "Mar",  "Nor", "Ost", "Pel", "Rav", "Sel", "Thorn"};
  static constexpr std::array endings{"bridge", "mouth", "wick",    "haven", "ford", "field", "stead",
                                      "combe",  "well",  "minster", "gate",  "holm", "moor",  "cross"};
  // 20 beginnings and 14 endings make 280 cities. Nothing remembers which were given out, so a
  // caller who needs different ones has to compare.
  return std::string(dice.oneOf(beginnings)) + dice.oneOf(endings);
}

std::string club(Dice& dice, const std::string& city) {
  static constexpr std::array kinds{"Rovers",   "Athletic", "Wanderers", "Town",  "Rangers", "Albion",
                                    "Harriers", "Mariners", "Lanterns",  "Foxes", "Harbour", "Borough"};
  return city + " " + dice.oneOf(kinds);
}

std::string person(Dice& dice, std::optional<bool> isWoman) {
  static_assert(women.size() == men.size());
  constexpr std::size_t longest = 15;  // home has four managers side by side
  // Drawn from both lists together, 0 to 49: without a wish the lower half means a woman. With
  // one, the number only chooses the name, but the dice move on just the same.
  const auto first = std::size_t(dice.pick(0, int(women.size() + men.size()) - 1));
  const std::string known = (isWoman.value_or(first < women.size()) ? women : men)[first % women.size()];
  // A last name that is too long gives way to the next in the list: "Benno Lostwithal" has 16
  // letters with the space, so it becomes "Benno Lumbrik". The search ends because even the
  // longest first name, with 6 letters, leaves room for 8.
  auto last = std::size_t(dice.pick(0, int(lastNames.size()) - 1));
  while (known.size() + 1 + std::string_view(lastNames[last]).size() > longest) last = (last + 1) % lastNames.size();
  return known + " " + lastNames[last];
}

std::string manager(Dice& dice, qint64 id) { return person(dice, isWomansFace(managerFaceOf(id, 0))); }

// The factors 31, 37 and 41 give each question its own seed, so that sex, country and first name
// don't follow from one another.
bool isWoman(qint64 player) { return Dice{std::uint64_t(player) * 31}() % 2 == 0; }

std::string countryOf(qint64 player) { return countries[Dice{std::uint64_t(player) * 37}() % countries.size()]; }

Player player(qint64 id) {
  const auto& firstNames = isWoman(id) ? women : men;
  const std::size_t first = Dice{std::uint64_t(id) * 41}() % firstNames.size();
  return {firstNames[first], lastNames[lastNameOf(id)]};
}

}  // namespace Names
