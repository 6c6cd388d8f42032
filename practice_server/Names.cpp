/*
 * Puts invented names together from fixed lists, drawing each part with the caller's generator.
 * Nothing is remembered between calls, so names can repeat, and a caller that needs them to differ
 * has to compare them. An additional draw anywhere shifts the generator and with it the names that
 * follow.
 */
#include "practice_server/Names.h"

#include <array>

namespace Names {
namespace {

template <std::size_t size>
std::string pick(std::mt19937& random, const std::array<const char*, size>& from) {
  // Both bounds are inclusive, hence size - 1. The size comes from the array's type, so a list can
  // grow without a change here.
  return from[std::uniform_int_distribution<std::size_t>(0, size - 1)(random)];
}

}  // namespace

// 20 beginnings and 14 endings allow 280 cities.
std::string city(std::mt19937& random) {
  static constexpr std::array beginnings{"Wen", "Har", "Tol", "Brim", "Ash", "Cor", "Dun", "Elm", "Fen", "Gals",
                                         "Hol", "Kel", "Lar", "Mar",  "Nor", "Ost", "Pel", "Rav", "Sel", "Thorn"};
  static constexpr std::array endings{"bridge", "mouth", "wick",    "haven", "ford", "field", "stead",
                                      "combe",  "well",  "minster", "gate",  "holm", "moor",  "cross"};
  return pick(random, beginnings) + pick(random, endings);
}

// Takes a finished city, so the caller can use the same one elsewhere: "Brimford" may become
// "Brimford Foxes".
std::string club(std::mt19937& random, const std::string& city) {
  static constexpr std::array kinds{"Rovers",   "Athletic", "Wanderers", "Town",  "Rangers", "Albion",
                                    "Harriers", "Mariners", "Lanterns",  "Foxes", "Harbour", "Borough"};
  return city + " " + pick(random, kinds);
}

// 25 first and 50 last names make 1250 pairs.
std::string person(std::mt19937& random) {
  static constexpr std::array first{"Arlo", "Benno", "Cass", "Dario", "Edo",  "Finn", "Goran", "Hal",  "Ivo",
                                    "Jory", "Kaj",   "Lino", "Milo",  "Nils", "Orin", "Paco",  "Quin", "Ruben",
                                    "Sami", "Tavi",  "Ugo",  "Viggo", "Wim",  "Yaro", "Zeno"};
  static constexpr std::array last{
      "Adderlo",    "Brakkan",   "Coldwen",   "Drummel",   "Estrano",  "Farrowin", "Gantero",    "Hollvik",
      "Isserby",    "Jantola",   "Kordalen",  "Lumbrik",   "Marothal", "Norwend",  "Ostravey",   "Pellaro",
      "Quessen",    "Rimakuhn",  "Sandvile",  "Tammerik",  "Undelay",  "Varnholm", "Wexelby",    "Yostrand",
      "Zellingoak", "Abberton",  "Birkholt",  "Cavendro",  "Dorrimel", "Eskander", "Fjellgard",  "Grinwald",
      "Havermoor",  "Illingsro", "Jespertun", "Kallowen",  "Lorentin", "Mirrowby", "Nettelund",  "Orbansky",
      "Pintarro",   "Quillmar",  "Roswinter", "Stellanco", "Torvanen", "Umbrecht", "Vellacourt", "Winterlo",
      "Yarrowick",  "Zandermoor"};
  return pick(random, first) + " " + pick(random, last);
}

}  // namespace Names
