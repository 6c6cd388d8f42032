/*
 * Draws a player's looks from dice seeded with his id, so that they need not be stored and come
 * out the same each time. Each draw moves the dice on: one that is added, removed or moved changes
 * what follows it for players who exist already.
 */
#include "practice_server/world/Looks.h"

#include <array>

#include "practice_server/world/Names.h"

namespace {

// Of the twelve entries 0 to 3 appear twice, so each of these comes up 1 time in 6 and each of the
// others 1 time in 12.
constexpr std::array skins{0, 0, 1, 1, 2, 2, 3, 3, 4, 5, 6, 7};  // from light to dark
constexpr int heads = 12;
constexpr int firstBeard = 20;  // years

/// Natural colours by skin; now and then somebody dyes the hair.
const char* hairColour(Dice& dice, int skin) {
  static constexpr std::array light{"2B1B10", "5A3A1E", "7A4A24", "A85530", "D9B26A", "E8CB8C"};
  static constexpr std::array middle{"111111", "2B1B10", "3A2416", "5A3A1E"};
  static constexpr std::array dark{"111111", "1A1210", "2B1B10"};
  static constexpr std::array dyed{"E8CB8C", "F2F2F2", "C23A5B", "2F9FC4"};
  // One in 14 has dyed hair, whatever the skin.
  if (dice.pick(0, 13) == 0) return dice.oneOf(dyed);
  return skin < 3 ? dice.oneOf(light) : skin < 5 ? dice.oneOf(middle) : dice.oneOf(dark);
}

int hairStyle(Dice& dice, bool isWoman) {
  static constexpr std::array women{5, 6, 8, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 21, 23, 24, 25, 26};
  static constexpr std::array men{1, 2, 2, 3, 3, 4, 5, 6, 7, 8, 9, 19, 20, 21, 22, 27, 28};
  return isWoman ? dice.oneOf(women) : dice.oneOf(men);
}

Json colours(Dice& dice) {
  static constexpr std::array leather{"FFFFFF", "0041FF", "D81E2C", "F5C518", "1A1A1A"};
  return {{"color1", dice.oneOf(leather)}, {"color2", dice.oneOf(leather)}, {"color3", dice.oneOf(leather)}};
}

}  // namespace

Json looksOf(const Player& player, int age) {
  static constexpr std::array eyes{"AC5D20", "1E946D", "3C6FA8", "4A2F1A"};
  Dice dice{std::uint64_t(player.id)};
  const bool isWoman = Names::isWoman(player.id);
  const int skin = dice.oneOf(skins);
  // Braces are evaluated from left to right, which fixes the order of the draws. One man in three
  // gets a beard. Men have the odd heads from 1 to 11, women the even ones from 0 to 10.
  Json looks{{"skin_color", skin},
             {"hair_color", hairColour(dice, skin)},
             {"eye_color", skin < 4          ? dice.oneOf(eyes)
                           : dice.pick(0, 1) ? eyes.front()
                                             : eyes.back()},
             {"hair_style", hairStyle(dice, isWoman)},
             {"facial_hair", isWoman || dice.pick(0, 2) > 0 ? 0 : dice.pick(1, 5)},
             {"head_type", 2 * dice.pick(0, heads / 2 - 1) + (isWoman ? 0 : 1)}};
  // The beard is drawn at any age and only taken off here, so that the same draws follow at 19 as
  // at 20.
  if (age < firstBeard) looks["facial_hair"] = 0;
  if (dice.pick(0, 9) == 0) looks["hair_band"] = dice.pick(0, 3);
  for (const char* part :
       {"head", "ears", "nose_top", "nose_mid", "nose_base", "nose_sides", "lips_side", "lips_inf", "maxilars"}) {
    looks["face"][part] = dice.pick(0, 100) / 100.0;
  }
  looks["body"]["height"] = dice.pick(0, 100) / 100.0;
  for (const char* part : {"feet", "hands", "gluteus", "forearms", "arms", "upper_legs", "legs", "shoulders",
                           "lower_back", "lower_back_belly", "spine", "spine1", "neck", "chest"}) {
    looks["body"][part] = dice.pick(30, 70) / 100.0;
  }
  looks["boots"] = colours(dice);
  looks["boots"]["pattern"] = dice.pick(0, 3);
  // Drawn last, the gloves shift none of the other draws.
  if (player.isKeeper()) {
    looks["gloves"] = colours(dice);
    looks["gloves"]["pattern"] = 0;
  }
  return looks;
}
