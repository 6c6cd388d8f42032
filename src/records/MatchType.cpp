/*
 * Turns the server's codes into a competition with its two flags, and gives each competition its
 * names, picture and page. The first step looks a code up in a map; the second takes the
 * competition as an index into the table of facts. The order of that table therefore has to follow
 * the enum, and a new competition needs a row at its own place.
 */
#include "records/MatchType.h"

#include "core/config/PageState.h"
#include "platform/Translations.h"

namespace {

/// By the codes, and by the names that the server writes out elsewhere.
const std::map<QString, MatchType> codes{{"l", {MatchType::League}},
                                         {"league", {MatchType::League}},
                                         {"c", {MatchType::Cup, false, true}},
                                         {"cup", {MatchType::Cup, false, true}},
                                         {"cl", {MatchType::ChampionsLeague, true}},
                                         {"international_cup_group", {MatchType::ChampionsLeague, true}},
                                         {"clknl", {MatchType::ChampionsLeague}},
                                         {"international_cup_knockout", {MatchType::ChampionsLeague}},
                                         {"clf", {MatchType::ChampionsLeague, false, true}},
                                         {"international_cup_final", {MatchType::ChampionsLeague, false, true}},
                                         {"fl", {MatchType::FanLeague}},
                                         {"friendly_league", {MatchType::FanLeague}},
                                         {"f", {MatchType::Friendly}},
                                         {"friendly", {MatchType::Friendly}},
                                         {"wt2", {MatchType::WorldTour}},
                                         {"wt", {MatchType::EarlierWorldTour}},
                                         {"ld", {MatchType::Ladder}}};

// The two names are keys of translations, not the words themselves; the picture and the page are
// handed out as they stand.
struct Facts {
  const char* name;
  const char* matchName;
  const char* picture;
  PageState page;
};

using enum PageState;
// For competitions without a key of their own for their matches.
constexpr auto match = "Matches/Match";

/// In the order of the competitions.
constexpr std::array<Facts, MatchType::Unknown + 1> facts{{
    {"Tournaments/TourneyNames/League", "Matches/MatchType/LeagueMatch", "trophies/league", Page_League_Redirect},
    {"Tournaments/TourneyNames/Cup", "Matches/MatchType/CupMatch", "trophies/cup", Page_Tournaments_Cup},
    {"Tournaments/TourneyNames/Champions League", "Matches/MatchType/CLMatch", "trophies/champions",
     Page_Tournaments_ChampionsLeagueHub},
    {"Tournaments/TourneyNames/Fan League", "Matches/MatchType/FanLeagueMatch", "icons/fans", Page_Fan_League},
    {"Tournaments/TourneyNames/Friendly", "Matches/MatchType/FriendlyMatch", "icons/swords", Page_Empty},
    {"Tournaments/TourneyNames/World Tour", match, "icons/worldTour", Page_New_World_Tour},
    {"Tournaments/TourneyNames/World Tour", match, "icons/worldTour", Page_World_Tour},
    {"Tournaments/TourneyNames/Ladder Match", match, "icons/ranking", Page_Ladder_Match},
    {"Tournaments/TourneyNames/Pre-Season Tournament", match, "trophies/cup", Page_Empty},
    {match, match, "icons/nextMatch", Page_Empty},
}};

}  // namespace

MatchType MatchType::of(const QString& code) {
  // The keys of the map have to be in lower case, as the code is lowered before the search: "CLF"
  // is found as "clf".
  const auto known = codes.find(code.toLower());
  return known == codes.end() ? MatchType{} : known->second;
}

QString MatchType::name() const { return text(facts[competition].name); }

QString MatchType::shortName() const {
  // Only these ask for the key with ".abbr" added, so a new one here needs such a text.
  constexpr std::array shortened{League, ChampionsLeague, WorldTour, EarlierWorldTour};
  const bool isLong = std::ranges::find(shortened, competition) != shortened.end();
  return isLong ? text(facts[competition].name + QString(".abbr")) : name();
}

QString MatchType::matchName() const { return text(facts[competition].matchName); }
// The plural is a key of its own: "Matches/MatchType/CupMatch" becomes
// "Matches/MatchType/CupMatches".
QString MatchType::matchesName() const { return text(facts[competition].matchName + QString("es")); }
const char* MatchType::picture() const { return facts[competition].picture; }
PageState MatchType::page() const { return facts[competition].page; }

void read(const Json& json, MatchType& type) {
  QString code;
  read(json, code);
  // Replaces the flags as well, so none is left from an earlier type.
  type = MatchType::of(code);
}

bool isFinal(const MatchType& type, const Json& tournament) {
  // Only a code marked as knock-out can be a final: "clknl" is not, whatever its stage says.
  if (!type.isKnockOut || !tournament.is_object()) return false;
  QString cupRound, championsStage;
  const Members member(tournament);
  // The competitions tell it under different keys; either is enough, but the word has to be
  // exactly "final".
  member("round_name", cupRound);
  member("int_cup", championsStage);
  return cupRound == "final" || championsStage == "final";
}
