#pragma once

#include <QtGlobal>
#include <array>
#include <optional>
#include <string>

#include "practice_server/world/Dice.h"

/// Invented names that can be spoken. Nobody is called like that on purpose.
namespace Names {
inline constexpr std::array countries{"en", "dk", "de", "es", "it", "fr", "br", "nl", "pt", "se", "pl", "ar"};

std::string city(Dice& dice);
std::string club(Dice& dice, const std::string& city);
std::string person(Dice& dice, std::optional<bool> isWoman = {});
/// A first name goes with the face.
std::string manager(Dice& dice, qint64 id);

/// Women and men from everywhere play side by side; their first names go with their faces, too.
bool isWoman(qint64 player);

std::string countryOf(qint64 player);

/// Players who have come into the world together have different last names: the commentator calls them by it.
struct Player {
  std::string first, last;
};
Player player(qint64 id);
}  // namespace Names
