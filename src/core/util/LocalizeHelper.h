#pragma once

#include <QStringList>
#include <nlohmann/json_fwd.hpp>
#include <vector>

/// Display texts of the game's codes. Plain texts are looked up in platform/Translations.h.
namespace LocalizeHelper {

/// A language that the server offers.
struct Language {
  QString suffix;  // its code, such as "en-GB"
  QString name;    // in the language itself
  QString nameEN;
  QString suffixTwoChar;
  QString nameTable;
  QString country;  // its flag stands for the language

  /// Empty for anything but a list.
  static std::vector<Language> CreateList(const nlohmann::ordered_json& list);
};

/// The codes of those that the game is made in.
const QStringList& OwnLanguages();

/// "Founded: May 2024": what it is, and its value. Each language has its own way with the colon.
QString Labelled(const QString& label, const QString& value);

/// "Ada Pell, season 3": commas differ, too.
QString Listed(const QStringList& things);

/// The text of a term; without one the fallback, or the term itself where no fallback is given.
QString Get(const QString& term, const QString& fallback = {});

// Tactics as the server numbers them.
QString AttackingStyle(int value);
QString Mentality(int value);
QString FocusSide(int value);

/// "-" for an unknown achievement.
QString AchievementsTitle(const QString& achievement);
QString AchievementsDescription(const QString& achievement);

/// "missing" for an unknown contest.
QString FanSectionQuestDescription(const QString& contest);

/// By PersonnelTypes; empty for others.
QString StaffTitle(int personnelType);

/// Of a player's card: Common 1 to Mythical 7; others count as the nearest.
QString GetRarityName(int rarity);
/// "Rare chest"
QString GetChestName(int rarity);

/// "sl2" gives "Super League 2"; empty for what is no league.
QString GetFormattedLeagueNameFromAbbreviation(const QString& abbreviation);

/// "Unknown" for a code that is no country's.
QString CountryName(const QString& countryCode);
/// Names in the order of the user's language, which need not be the device's.
bool IsBefore(const QString& name, const QString& other);

}  // namespace LocalizeHelper
