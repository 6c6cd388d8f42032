/*
 * Turns the server's name of a daily quest into its term, by parsing the name to an enum value and
 * using that as the index into a table.
 */
#include "home/QuestType.h"

#include <array>

#include "core/util/EnumUtils.h"

QString ZarvoHelper::TypeToI2LConverter(const QString& questType, const QString& scope) {
  static constexpr std::array terms{
      "Game/Quests/pt",
      "Game/Quests/youth",
      "Game/Quests/stadium",
      "Game/Quests/camp",
      "Game/Quests/motivational",
      "Game/Quests/dribble",
      "Game/Quests/sponsor",
      "Game/Quests/higherleague",
      "Game/Quests/win_topx_fan",
      "Game/Quests/win_topx_country",
      "Game/Quests/win_topx_club",
      "Game/Quests/goals_topx_country",
      "Game/Quests/goals_topx_country",
      "Game/Quests/goals_topx_club",
      "Game/Quests/getpoint_topx_fan",
      "Game/Quests/getpoint_topx_country",
      "Game/Quests/getpoint_topx_club",
      "Game/Quests/scorex",
      "Game/Quests/cleansheet",
      "Game/Quests/mom",
      "Game/Quests/hattrick",
      "Game/Quests/rating",
      "Game/Quests/win",
      "Game/Quests/subs",
      "Game/Quests/teen",
      "Game/Quests/fairplay",
      "Game/Quests/stadium2",
  };
  // Counts only: 26 + 1 = 27 terms. The order must follow the enum by hand, since two swapped
  // terms still compile.
  static_assert(terms.size() == std::size_t(I2LConversionTypes::stadium_facilities) + 1);
  const auto type = UtilityFunctions::EnumUtils::ParseNotNull(questType, I2LConversionTypes::non_existing);
  // The table holds the country's term for this type, so another scope, even an empty one, must be
  // caught before the lookup.
  if (type == I2LConversionTypes::score_top_x && scope != "country") return "Game/Quests/goals_topx_fan";
  // An unknown name is parsed to 99, which lies past the table and gives an empty string.
  return std::size_t(type) < terms.size() ? terms[std::size_t(type)] : QString();
}
