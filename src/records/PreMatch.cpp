#include "records/PreMatch.h"

#include "platform/Translations.h"
#include "records/ReadAsFarAsPossible.h"

namespace Zarvo {
namespace {

QString advice(const Json& preMatch) {
  const Members member(preMatch);
  QString key;
  if (!member("personnel_text_2", "text_key", key)) return text("Misc/Coming soon");
  const QString term = "Staff/Prematch/" + key;
  QString words = text(term);
  if (words.isEmpty()) return term;
  Json replacements;
  member("personnel_text_2", "replace", replacements);
  for (const auto& [name, value] : replacements.items()) {
    QString replacement = "";
    if (!value.is_null()) ::read(value, replacement);
    if (!name.empty()) words.replace(QString::fromStdString(name), replacement);
  }
  return words;
}

void readSide(const Json& preMatch, const char* key, const Json& team, MatchClub& club) {
  if (!JsonUtilityFunctions::CheckIfJTokenExists(preMatch, key)) return;
  if (!team.is_null()) read(team, club);
  const Json& side = preMatch[key];
  const Members member(side);
  if (JsonUtilityFunctions::CheckIfJTokenExists(side, "lineup")) {
    club.players = MatchPlayer::MatchPlayersFromToken(side["lineup"]);
  }
  member("attacking_style", club.matchData.attackingStyle);
  member("mentality", club.matchData.mentality);
  member("strength", club.strenght);
}

}  // namespace

PreMatch PreMatch::PreMatchFromToken(const Json& json, const Json& homeTeam, const Json& awayTeam) {
  PreMatch preMatch;
  readAsFarAsPossible("Construct PreMatches error", [&] {
    const Members member(json);
    preMatch.personnelMessage = advice(json);
    member("match_type", preMatch.matchType);
    member("match_stage", preMatch.matchStatus);
    readSide(json, "home", homeTeam, preMatch.clubs.home);
    readSide(json, "away", awayTeam, preMatch.clubs.away);
  });
  return preMatch;
}

}  // namespace Zarvo
