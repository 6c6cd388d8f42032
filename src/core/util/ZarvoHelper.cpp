/*
 * Turns codes and numbers from the server into display texts or into the keys of terms. Most
 * functions look a value up in a fixed table; some return the key itself, others pass it through
 * text() for the current language. Several tables are indexed by enumerators of the header, so
 * both must keep the same order. Unknown input ends differently from function to function: as the
 * nearest value, the lowest rank, an empty text, the input itself or an exception. Shortening
 * names is separate and works on whole graphemes.
 */
#include "core/util/ZarvoHelper.h"

#include <QHash>
#include <QTextBoundaryFinder>
#include <algorithm>
#include <array>

#include "core/util/EnumUtils.h"
#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"

namespace {

/// Names may hold signs that take several places in a text; those are never cut in half.
QString cut(const QString& text, qsizetype length) {
  if (length >= text.size()) return text;
  QTextBoundaryFinder signs(QTextBoundaryFinder::Grapheme, text);
  // The budget is negative when the initial alone outgrows it, as a joined emoji of many QChars
  // can; nothing of the rest is kept then.
  signs.setPosition(std::max<qsizetype>(0, length));
  // "Bart⚽😀😀" cut to 6 would split the first 😀, which fills places 5 and 6, so the cut moves back
  // to 5 and leaves "Bart⚽".
  if (!signs.isAtBoundary()) signs.toPreviousBoundary();
  return text.left(signs.position());
}

QString initialOf(const QString& name) {
  QTextBoundaryFinder signs(QTextBoundaryFinder::Grapheme, name);
  return name.left(signs.toNextBoundary());
}

}  // namespace

namespace ZarvoHelper {

// Clamping comes before the shift to counting from 1: 9 becomes 6, then 7.
QString GetPlayerRarityName(int rarity) { return LocalizeHelper::GetRarityName(std::clamp(rarity, 0, 6) + 1); }

ManagerRankType GetManagerRankTypeFromReputationLevel(int reputationLevel) {
  const bool isKnown = reputationLevel >= 1 && reputationLevel <= 20;
  // Level 1 is enumerator 0 and level 20 is 19. Levels above 20 fall back to Novice too, not to
  // the highest rank.
  return isKnown ? ManagerRankType(reputationLevel - 1) : ManagerRankType::Novice;
}

QString GetManagerRankTextFromManagerType(ManagerRankType type) {
  // Indexed by ManagerRankType, so a new rank needs its entry at the same position. The strings
  // are parts of term keys, not what is shown: "World famous" leads to the English "World-famous".
  static constexpr std::array names{"Novice",       "Rookie",      "Prospect",      "Promising",  "Intermediate",
                                    "Upcoming",     "Noteworthy",  "Skilled",       "Well-known", "Respected",
                                    "Reputable",    "Outstanding", "Extraordinary", "Renowned",   "Expert",
                                    "World famous", "Legend",      "Myth",          "Divine",     "Alien"};
  return text(QStringLiteral("Misc/Rank/") + names.at(std::size_t(type)));
}

QString GetManagerRankTextFromManagerWorldRank(int reputationLevel) {
  return GetManagerRankTextFromManagerType(GetManagerRankTypeFromReputationLevel(reputationLevel));
}

QString GetPlayerTypeI2LKey(int playerType) {
  static constexpr std::array kinds{"Technical", "Powerful", "Committed"};
  static constexpr std::array places{"Goalkeeper", "Defender", "Fullback", "Midfielder", "Winger", "Forward"};
  // The remainder gives the kind and the quotient the place: 17 is 2 and 5, "CommittedForward".
  // From 18 on, and for negative numbers, which turn huge as std::size_t, at() throws
  // std::out_of_range.
  return QStringLiteral("Players/PlayerTypes/") + kinds[std::size_t(playerType) % kinds.size()] +
         places.at(std::size_t(playerType) / kinds.size());
}

QString TypeToI2LConverter(const QString& questType, const QString& scope) {
  // Indexed by I2LConversionTypes from 0 to 26. The first of the two equal goals entries, at 11,
  // belongs to score_top_x and serves its "country" scope.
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
  // The match is exact in case. An unknown name becomes 99, which lies beyond the table and so
  // yields the empty text below.
  const auto type = UtilityFunctions::EnumUtils::ParseNotNull(questType, I2LConversionTypes::non_existing);
  if (type == I2LConversionTypes::score_top_x && scope != "country") return "Game/Quests/goals_topx_fan";
  return std::size_t(type) < terms.size() ? terms[std::size_t(type)] : QString();
}

QString AchievementConverter(const QString& achievement) {
  static const QHash<QString, QString> titles{
      {"mornas", "Mornas"},
      {"locallegend", "Local Legend"},
      {"tikitaka", "Tiki-taka"},
      {"entrepreneur", "Entrepreneur"},
      {"hattrickhero", "Hattrick Hero"},
      {"pellwin", "Pellwin"},
      {"dynasty", "Dynasty"},
      {"majestic", "Majestic"},
      {"treble", "Treble"},
      {"uprising", "Up & rising"},
      {"safesecure", "Safe & secure"},
      {"fairplay", "Fair play"},
      {"knockoutking", "Knockout King"},
      {"hadriktime", "Hadrik time"},
      {"golazo", "Golazo"},
      {"alien", "Alien"},
      {"world_tour_v2", "Globetrotter"},
      {"olvacadabra", "Olvacadabra"},
      {"comebackkid", "Comeback Kid"},
      {"catenaccio", "Catenaccio"},
      {"dastel", "Dastel"},
      {"easypeasy", "Easy Peasy"},
      {"bigear", "The Big Ear"},
      {"socializer", "Socializer"},
      {"steaua", "Steaua"},
      {"stonecold", "Stone Cold"},
      {"mvp", "MVP"},
      {"goldenboot", "Golden Boot"},
      {"champion", "Champion"},
      {"giantkiller", "Giant Killer"},
      {"loyalty", "Loyalty"},
  };
  return titles.value(achievement, achievement);
}

QString SetCupRoundHeader(const QString& round) {
  static const QHash<QString, QString> names{
      {"final", "Final"}, {"1/2", "SemiFinals"}, {"1/4", "QuarterFinals"}, {"1/8", "Roundof16"}, {"1/16", "Roundof32"},
  };
  static const QStringList numbers{"1", "2", "3", "4"};
  // A leading "q" is dropped, so "q1/8" is named like "1/8", Round of 16, and "q2" like "2".
  const QString code = round.startsWith('q') ? round.mid(1) : round;
  if (numbers.contains(code)) return text("Tournaments/RoundNames/Round") + " " + code;
  return names.contains(code) ? text("Tournaments/RoundNames/" + names[code]) : QString();
}

QString SetChampionsLeagueHeader(const QString& stage, int knockoutRound) {
  if (stage == "final") return text("Tournaments/RoundNames/Final");
  if (stage == "group") return text("Tournaments/RoundNames/Group Stage");
  if (stage != "knockout") return {};
  static const QHash<int, QString> names{{2, "SemiFinal"}, {3, "QuarterFinal"}, {4, "Roundof16"}, {5, "Roundof32"}};
  // Rounds count backwards to the final, and round n has 2 to the power of n clubs: 4 is the round
  // of 16. Numbers outside the table get the general name.
  if (!names.contains(knockoutRound)) return text("Tournaments/Knockout Phase");
  return text("Tournaments/RoundNames/" + names[knockoutRound]);
}

QString GetShortenedManagerName(const QString& name, int maxCharacters) {
  // An initial, its dot and a blank take three places, so 3 is the least that can be served.
  if (maxCharacters < 3) {
    qCritical("Max characters should be more than 3");
    return {};
  }
  if (name.size() <= maxCharacters) return name;
  const qsizetype firstBlank = name.indexOf(' ');
  if (firstBlank < 0) return cut(name, maxCharacters);
  const QString start = initialOf(name) + ". ";
  // The rest still begins with its own blank, which counts: "Maria Sanchez" with 10 gives "M. "
  // and the seven places " Sanche".
  return start + cut(name.mid(firstBlank), maxCharacters - start.size());
}

}  // namespace ZarvoHelper
