#include "practice_server/world/Names.h"

#include <array>

namespace Names {
namespace {

constexpr std::array men{"Arlo", "Benno", "Cass", "Dario", "Edo",  "Finn", "Goran", "Hal",  "Ivo",
                         "Jory", "Kaj",   "Lino", "Milo",  "Nils", "Orin", "Paco",  "Quin", "Ruben",
                         "Sami", "Tavi",  "Ugo",  "Viggo", "Wim",  "Yaro", "Zeno"};
constexpr std::array women{"Alba",  "Bente", "Carla", "Dilara", "Elin", "Fenna", "Greta", "Hedda", "Ines",
                           "Jule",  "Kaya",  "Lotte", "Mira",   "Nora", "Oda",   "Pilar", "Romy",  "Saga",
                           "Tilda", "Una",   "Vera",  "Wanda",  "Ylva", "Zoe",   "Amani"};
constexpr std::array lastNames{
    "Adderlo",  "Brakkan",    "Coldwen",   "Drummel",   "Estrano",   "Farrowin",  "Gantero",    "Hollvik",   "Isserby",
    "Jantola",  "Kordalen",   "Lumbrik",   "Marothal",  "Norwend",   "Ostravey",  "Pellaro",    "Quessen",   "Rimakuhn",
    "Sandvile", "Tammerik",   "Undelay",   "Varnholm",  "Wexelby",   "Yostrand",  "Zellingoak", "Abberton",  "Birkholt",
    "Cavendro", "Dorrimel",   "Eskander",  "Fjellgard", "Grinwald",  "Havermoor", "Illingsro",  "Jespertun", "Kallowen",
    "Lorentin", "Mirrowby",   "Nettelund", "Orbansky",  "Pintarro",  "Quillmar",  "Roswinter",  "Stellanco", "Torvanen",
    "Umbrecht", "Vellacourt", "Winterlo",  "Yarrowick", "Zandermoor"};

}  // namespace

std::string city(Dice& dice) {
  static constexpr std::array beginnings{"Wen", "Har", "Tol", "Brim", "Ash", "Cor", "Dun", "Elm", "Fen", "Gals",
                                         "Hol", "Kel", "Lar", "Mar",  "Nor", "Ost", "Pel", "Rav", "Sel", "Thorn"};
  static constexpr std::array endings{"bridge", "mouth", "wick",    "haven", "ford", "field", "stead",
                                      "combe",  "well",  "minster", "gate",  "holm", "moor",  "cross"};
  return std::string(dice.oneOf(beginnings)) + dice.oneOf(endings);
}

std::string club(Dice& dice, const std::string& city) {
  static constexpr std::array kinds{"Rovers",   "Athletic", "Wanderers", "Town",  "Rangers", "Albion",
                                    "Harriers", "Mariners", "Lanterns",  "Foxes", "Harbour", "Borough"};
  return city + " " + dice.oneOf(kinds);
}

std::string person(Dice& dice) {
  const auto first = std::size_t(dice.pick(0, int(women.size() + men.size()) - 1));
  return std::string(first < women.size() ? women[first] : men[first - women.size()]) + " " + dice.oneOf(lastNames);
}

bool isWoman(qint64 player) { return Dice{std::uint64_t(player) * 31}() % 2 == 0; }

std::string countryOf(qint64 player) { return countries[Dice{std::uint64_t(player) * 37}() % countries.size()]; }

Player player(qint64 id) {
  const auto& firstNames = isWoman(id) ? women : men;
  const std::size_t first = Dice{std::uint64_t(id) * 41}() % firstNames.size();
  return {firstNames[first], lastNames[std::size_t(id) % lastNames.size()]};
}

}  // namespace Names
