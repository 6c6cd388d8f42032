/*
 * Turns numbers and codes of the game into translated texts. Most functions take the same path:
 * the value picks the last part of a translation key, text() looks the key up, and a fallback
 * steps in when the pick or the translation is empty. The fallbacks differ, from the key itself to
 * "[missing]", a dash or an empty text, so callers have to know which one they get. The list of
 * offered languages, the reading of language records and the ordering of names by locale belong
 * here as well.
 */
#include "core/util/LocalizeHelper.h"

#include <QCollator>
#include <QHash>
#include <algorithm>
#include <array>

#include "core/config/Config.h"
#include "core/util/Json.h"
#include "platform/textLocale.h"

namespace {

QString otherwise(const QString& found, const QString& fallback) { return found.isEmpty() ? fallback : found; }

// Any index outside the array, negative ones included, gives the fallback. Callers first subtract
// the code of their first name, so that it lands on index 0.
template <std::size_t count>
QString pick(const std::array<const char*, count>& names, int index, const char* fallback) {
  return index >= 0 && index < int(count) ? names[index] : fallback;
}

// Rarities count from 1. Values beyond either end are pulled to the nearest one, so 0 gives Common
// and 9 gives Mythical, and the index cannot leave the array.
QString rarityCode(int rarity) {
  static constexpr std::array codes{"Common", "Uncommon", "Rare", "SuperRare", "Epic", "Legendary", "Mythical"};
  return codes[std::size_t(std::clamp(rarity, 1, int(codes.size())) - 1)];
}

// Both fields hold translation keys, not texts. The table is built once, and the keys are looked
// up at each call, so a change of language needs no new table.
struct AchievementTerms {
  QString title;
  QString description;
};

// Null for an achievement that the table lacks; codes must match exactly, case included. The
// pointer leads into a static table that is never changed, so it stays valid after the call.
const AchievementTerms* termsOf(const QString& achievement) {
  // The keys are looked up letter for letter as they are spelled here, so correcting a spelling
  // also changes which translation is asked for. Some entries use one key for both title and
  // description, and two take their title from the names of tournaments.
  static const QHash<QString, AchievementTerms> terms{
      {"play_ball", {"Clubs/Achievements/Play Ball", "Clubs/Achievements/Play competitive matches"}},
      {"powerhouse", {"Clubs/Achievements/Powerhouse", "Clubs/Achievements/Win comptetive matches"}},
      {"devotion", {"Clubs/Achievements/Devotion", "Clubs/Achievements/Total unique day logins"}},
      {"entrepreneur", {"Clubs/Achievements/Entrepreneur", "Clubs/Achievements/Upgrade your stadium"}},
      {"starter_pack", {"Clubs/Achievements/Perfect Start", "Clubs/Achievements/Buy the starter pack"}},
      {"up_rising", {"Clubs/Achievements/Up & rising", "Clubs/Achievements/Promote to a higher league"}},
      {"world_beater", {"Clubs/Achievements/World Beater", "Clubs/Achievements/Reach global top rank"}},
      {"grinder", {"Clubs/Achievements/Grinder", "Clubs/Achievements/Watch ads"}},
      {"socializer", {"Clubs/Achievements/Socializer", "Clubs/Achievements/Socializer"}},
      {"hard_work", {"Clubs/Achievements/Hard Work", "Clubs/Achievements/Do daily tranings"}},
      {"boot_camp", {"Clubs/Achievements/Boot Camp", "Clubs/Achievements/Do training camps"}},
      {"extra_hours", {"Clubs/Achievements/Extra Hours", "Clubs/Achievements/Do personal tranings"}},
      {"youth_bias", {"Clubs/Achievements/Youth bias", "Clubs/Achievements/Do youth searches"}},
      {"negotiator", {"Clubs/Achievements/Negotiator", "Clubs/Achievements/Negoatiate Sponsor Deals"}},
      {"sheik", {"Clubs/Achievements/Sheik", "Clubs/Achievements/Get cash injections"}},
      {"preparation", {"Clubs/Achievements/Preparation", "Clubs/Achievements/Win friendly matches"}},
      {"safe_secure", {"Clubs/Achievements/Safe & secure", "Clubs/Achievements/Avoid relegation"}},
      {"champion", {"Clubs/Achievements/Champion", "Clubs/Achievements/Win the league"}},
      {"fair_play", {"Clubs/Achievements/Fair play", "Clubs/Achievements/Receive no cards"}},
      {"tiki_taka", {"Clubs/Achievements/Tiki-taka", "Clubs/Achievements/Have X possession"}},
      {"hattrick_hero", {"Clubs/Achievements/Hattrick Hero", "Clubs/Achievements/Have a player score a hattrick"}},
      {"olvacadabra", {"Clubs/Achievements/Olvacadabra", "Clubs/Achievements/Score a specialist skill goal"}},
      {"hadrik_time", {"Clubs/Achievements/Hadrik time", "Clubs/Achievements/Score goal in injury time"}},
      {"stone_cold", {"Clubs/Achievements/Stone Cold", "Clubs/Achievements/Win a penalty shoot-out"}},
      {"giant_killer", {"Clubs/Achievements/Giant Killer", "Clubs/Achievements/Beat a team from a higher league"}},
      {"comeback_kid", {"Clubs/Achievements/Comeback Kid", "Clubs/Achievements/Win after trailing with 3 goals"}},
      {"easy_peasy", {"Clubs/Achievements/Easy Peasy", "Clubs/Achievements/Win X matches"}},
      {"dastel", {"Clubs/Achievements/Dastel", "Clubs/Achievements/Keep a clean sheet X matches"}},
      {"knockout_king", {"Clubs/Achievements/Knockout King", "Clubs/Achievements/Win the cup"}},
      {"the_big_ears", {"Clubs/Achievements/The Big Ear", "Clubs/Achievements/Win the Champions League"}},
      {"mvp", {"Clubs/Achievements/MVP", "Clubs/Achievements/Have your player become top performer"}},
      {"golden_boot", {"Clubs/Achievements/Golden Boot", "Clubs/Achievements/Have your player become top goal scorer"}},
      {"mornas", {"Clubs/Achievements/Mornas", "Clubs/Achievements/Have a player from own academy retire"}},
      {"pellwin", {"Clubs/Achievements/Pellwin", "Clubs/Achievements/Finish #1 in the season after being promoted"}},
      {"golazo", {"Clubs/Achievements/Golazo", "Clubs/Achievements/Score 100 league goals in a season"}},
      {"catenaccio",
       {"Clubs/Achievements/Catenaccio", "Clubs/Achievements/Go a season without conseding more than 10 goals"}},
      {"steaua", {"Clubs/Achievements/Steaua", "Clubs/Achievements/Go a season without losing"}},
      {"treble", {"Clubs/Achievements/Treble", "Clubs/Achievements/Win the treble"}},
      {"dynasty", {"Clubs/Achievements/Dynasty", "Clubs/Achievements/Win the Premier Division"}},
      {"majestic", {"Clubs/Achievements/Majestic", "Clubs/Achievements/Win 3 Zarvo cups"}},
      {"alien", {"Clubs/Achievements/Alien", "Clubs/Achievements/Win 3 Masters Leagues"}},
      {"world_tour", {"Tournaments/TourneyNames/World Tour", "Clubs/Achievements/World Tour"}},
      {"ladder", {"Tournaments/TourneyNames/Ladder Match", "Clubs/Achievements/Ladder Match"}},
      {"world_tour_v2", {"Clubs/Achievements/Globetrotter", "Clubs/Achievements/globetrottertext"}},
      {"locallegend", {"Clubs/Achievements/Local Legend", "Clubs/Achievements/Local Legend"}},
      {"loyalty", {"Clubs/Achievements/Loyalty", "Clubs/Achievements/Loyalty"}},
  };
  // Searching with an iterator gives the address of the entry itself; value() would return a copy
  // that is gone when the function ends.
  const auto found = terms.constFind(achievement);
  return found != terms.constEnd() ? &*found : nullptr;
}

}  // namespace

namespace LocalizeHelper {

// recordsFrom reaches this through the templates of Json.h, which find it because it shares a
// namespace with Language. Members that are missing or null leave their fields as they were.
static void read(const Json& json, Language& language) {
  const Members member(json);
  member("suffix", language.suffix);
  member("language", language.name);
  member("language_en", language.nameEN);
  member("suffix_2char", language.suffixTwoChar);
  member("language_unity", language.nameTable);
  member("country", language.country);
  // Has to follow the reading of the member, as it replaces what was read; other names pass
  // unchanged.
  if (language.nameTable == "Brazilian") language.nameTable = "Portuguese/Brazil";
}

std::vector<Language> Language::CreateList(const Json& list) {
  // Anything but a list gives no languages, where recordsFrom alone would throw. Within a list
  // unreadable records are logged and left out, but when none can be read the error still reaches
  // the caller.
  return list.is_array() ? recordsFrom<Language>(list) : std::vector<Language>();
}

const QStringList& OwnLanguages() {
  static const QStringList zyk{"en-GB", "da-DK", "es-ES", "fr-FR", "de-DE", "pt-PT", "it-IT", "pl-PL",
                               "ro-RO", "gr-GR", "tr-TR", "ru-RU", "ar-QA", "id-ID", "no-NO", "nl-NL"};
  // Extends the first list, so a language added there shows up in both games, while one added here
  // stays with this game. Both lists are static because the function returns a reference.
  static const QStringList zarvo = zyk + QStringList{"pt-BR", "se-SE", "zh-CN", "sr-SP", "bg-BG"};
  return Config::GAME == Config::GAMES::ZARVO ? zarvo : zyk;
}

QString Labelled(const QString& label, const QString& value) {
  // The translation holds both placeholders, so a language decides what stands between label and
  // value and in which order.
  return text("Misc/Labelled").replace("[label]", label).replace("[value]", value);
}

// The comma is translated because scripts have different ones; the blank after it is the same for
// all. A single thing comes back without a comma.
QString Listed(const QStringList& things) { return things.join(text("Misc/Comma") + " "); }

QString Get(const QString& term, const QString& fallback) {
  // Only a null fallback stands for the key itself. An empty but non-null one is kept, so a caller
  // passing "" gets an empty text when the translation is missing.
  return otherwise(text(term), fallback.isNull() ? term : fallback);
}

// Named styles begin at 2: 2 gives Wing and 6 gives Shortpassing. Any other number means Balanced,
// whose key lies outside AttackStyle and is shared with FocusSide.
QString AttackingStyle(int value) {
  static constexpr std::array names{"Wing", "ThroughBalls", "Direct", "LongBalls", "Shortpassing"};
  const QString name = pick(names, value - 2, "");
  return otherwise(text(name.isEmpty() ? "Matches/Balanced" : "Matches/AttackStyle/" + name), "[missing]");
}

// Counts from 1, so 1 gives Catenaccio, 4 Normal and 7 AllOutAttack. Numbers outside that range
// are shown as Normal.
QString Mentality(int value) {
  static constexpr std::array names{"Catenaccio",        "Defensive", "SlightlyDefensive", "Normal",
                                    "SlightlyAttacking", "Attacking", "AllOutAttack"};
  return otherwise(text("Matches/Mentality/" + pick(names, value - 1, "Normal")), "[missing]");
}

// 2 is Left, 3 Central and 4 Right; any other number gives Balanced.
QString FocusSide(int value) {
  static constexpr std::array names{"Left", "Central", "Right"};
  const QString name = pick(names, value - 2, "");
  return otherwise(text(name.isEmpty() ? "Matches/Balanced" : "Matches/FocusSide/" + name), "[missing]");
}

QString AchievementsTitle(const QString& achievement) {
  const AchievementTerms* terms = termsOf(achievement);
  return terms ? text(terms->title) : "-";
}

QString AchievementsDescription(const QString& achievement) {
  const AchievementTerms* terms = termsOf(achievement);
  return terms ? text(terms->description) : "-";
}

// Contest codes differ from the names in the translation keys, so the table pairs them: cl_wins
// leads to Clubs/FanSection/mostwins. A contest that is not listed gives the plain word "missing",
// which is not translated.
QString FanSectionQuestDescription(const QString& contest) {
  static const QHash<QString, QString> names{
      {"youth_pulls", "mostyouth"},     {"cl_goals", "mostgoals"},     {"most_quests", "mostquests"},
      {"ti_intensity", "mosttraining"}, {"sponsor_deals", "mostcash"}, {"cl_wins", "mostwins"},
  };
  const QString name = names.value(contest);
  return name.isEmpty() ? "missing" : text("Clubs/FanSection/" + name);
}

// Types run from 1, ClubPresident, to 8, Secretary; outside them the title is empty. The blanks in
// some names are part of their keys.
QString StaffTitle(int personnelType) {
  static constexpr std::array names{"ClubPresident", "SportingDirector", "FinancialDirector", "AssistantManager",
                                    "Physio",        "Stadium Manager",  "Youth Coach",       "Secretary"};
  const QString name = pick(names, personnelType - 1, "");
  return name.isEmpty() ? QString() : text("Staff/Titles/" + name);
}

QString GetRarityName(int rarity) { return text("Players/Rarity/" + rarityCode(rarity)); }

QString GetChestName(int rarity) {
  // Takes two lookups: for rarity 3 the translation of raritychest/Rare replaces [rarity] in the
  // pattern. These names are apart from those that GetRarityName uses for players.
  return text("Game/Shop/raritychest").replace("[rarity]", text("Game/Shop/raritychest/" + rarityCode(rarity)));
}

// The first two letters name the competition, in either case, and the rest is the division: "SL3"
// gives the translated Super League followed by 3. Without a whole number after the letters the
// result is empty.
QString GetFormattedLeagueNameFromAbbreviation(const QString& abbreviation) {
  static const QHash<QString, QString> terms{
      {"ll", "Misc/Stats/League Level"},
      {"sl", "Tournaments/TourneyNames/Super League"},
      {"pd", "Tournaments/TourneyNames/Premier Division"},
  };
  bool isNumber = false;
  const int division = abbreviation.mid(2).toInt(&isNumber);
  if (!isNumber) return {};
  return text(terms.value(abbreviation.left(2).toLower())) + " " + QString::number(division);
}

// Collation follows the locale's alphabet instead of character codes, so accented letters sort
// where readers look for them. Equal names give false both ways, as sorting algorithms require.
// Each call makes a new collator and so picks up the current locale.
bool IsBefore(const QString& name, const QString& other) { return QCollator{textLocale()}.compare(name, other) < 0; }

// The fallback is not null, so a country without a translation shows "Unknown" and not its key.
QString CountryName(const QString& countryCode) { return Get("Countries/Country/" + countryCode, "Unknown"); }

}  // namespace LocalizeHelper
